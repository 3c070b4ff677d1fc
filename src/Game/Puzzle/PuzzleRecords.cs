/*
 * Holds the kinds of puzzle loot and reads each from text fields, beginning at a given start. In
 * most of them the leading fields are optional: Set counts what is left from start on, reads the
 * optional ones first and moves its position along, so short and long forms share one method. A
 * Collect of -1 means that no collection is named. Same tells whether two entries are the same
 * loot, and leaves the amount in Value out of it.
 */
namespace Brindlemoor.Game;

/// <summary>Fragments of one place in one picture.</summary>
public sealed partial class PuzzleFragmentData : BaseLootData<PuzzleFragmentData>
{
    public int Collect { get; set; } = -1;
    public int Image { get; set; }
    public int Index { get; set; }

    protected override LootType Kind => LootType.PuzzleFragment;

    public override void Set(string[] fields, int start)
    {
        var at = start;
        // With four fields the first is the collection: 2, 0, 4, 1 is collection 2, image 0, index
        // 4, value 1. With three, 0, 4, 1, the position stays put and Collect keeps the value it
        // had.
        if (fields.Length - start >= 4) Collect = Read.Int(Field(fields, at++));
        Image = Read.Int(Field(fields, at));
        Index = Read.Int(Field(fields, at + 1));
        Value = Read.Double(Field(fields, at + 2));
    }

    public override bool Same(PuzzleFragmentData target) => target.Collect == Collect && target.Image == Image && target.Index == Index;

    public bool IsCollect => Collect != -1;
}

/// <summary>Fragments of a star class (-1: drawn too), with a leaning towards new ones and a chance of the best.</summary>
public sealed partial class PuzzleFragmentRandomData : BaseLootData<PuzzleFragmentRandomData>
{
    /// <summary>
    /// -1 leaves the star class open as well; IsRandom tests for it.
    /// </summary>
    public int Star { get; set; } = -1;
    public int Collect { get; set; } = -1;
    public float New { get; set; }
    public float Legend { get; set; }

    protected override LootType Kind => LootType.PuzzleFragmentRandom;

    public override void Set(string[] fields, int start)
    {
        var count = fields.Length - start;
        var at = start;
        // Each longer form adds one field before the star: 3, 2 is star 3 and value 2; 7, 3, 2
        // puts collection 7 in front; 7, 0.5, 3, 2 adds New; 7, 0.5, 0.1, 3, 2 adds Legend as
        // well. The tests must stay in this order, since each one read moves the position for the
        // next.
        if (count >= 3) Collect = Read.Int(Field(fields, at++));
        if (count >= 4) New = Read.Float(Field(fields, at++));
        if (count >= 5) Legend = Read.Float(Field(fields, at++));
        Star = Read.Int(Field(fields, at));
        Value = Read.Double(Field(fields, at + 1));
    }

    public override bool Same(PuzzleFragmentRandomData target) => target.Star == Star;

    public bool IsCollect => Collect != -1;
    public bool IsRandom => Star == -1;
}

/// <summary>Boxes that open into fragments.</summary>
public sealed partial class PuzzleBoxData : BaseLootData<PuzzleBoxData>
{
    public int Collect { get; set; } = -1;
    public int Id { get; set; }

    public PuzzleBoxData() { }
    public PuzzleBoxData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.PuzzleBox;

    public override void Set(string[] fields, int start)
    {
        var at = start;
        // Two fields are Id and value; a third goes in front as the collection.
        if (fields.Length - start >= 3) Collect = Read.Int(Field(fields, at++));
        Id = Read.Int(Field(fields, at));
        Value = Read.Double(Field(fields, at + 1));
    }

    public override bool Same(PuzzleBoxData target) => target.Collect == Collect && target.Id == Id;

    public bool IsCollect => Collect != -1;
}

/// <summary>Pieces: what fragments that one has already are worth.</summary>
public sealed partial class PuzzlePiceData : BaseLootData<PuzzlePiceData>
{
    public int Collect { get; set; } = -1;

    protected override LootType Kind => LootType.PuzzlePice;

    public override void Set(string[] fields, int start)
    {
        var at = start;
        // A single field is the value alone, so 50 is fifty pieces with no collection named.
        if (fields.Length - start >= 2) Collect = Read.Int(Field(fields, at++));
        Value = Read.Double(Field(fields, at));
    }

    public override bool Same(PuzzlePiceData target) => target.Collect == Collect;

    public bool IsCollect => Collect != -1;
}

/// <summary>A whole picture of a collection.</summary>
public sealed partial class PuzzleImageData : BaseLootData<PuzzleImageData>
{
    public int Collect { get; set; } = -1;
    public int Id { get; set; }
    public bool IsRoyal { get; set; }

    /// <summary>
    /// All three fields have fixed places here, with the collection always first. IsRoyal isn't
    /// among them and has to be set by the caller.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Collect = Read.Int(Field(fields, start));
        Id = Read.Int(Field(fields, start + 1));
        Value = Read.Double(Field(fields, start + 2));
    }

    /// <summary>
    /// The royal and the ordinary form of one picture count as different loot.
    /// </summary>
    public override bool Same(PuzzleImageData target) => target.Collect == Collect && target.Id == Id && target.IsRoyal == IsRoyal;

    public bool IsCollect => Collect != -1;
}
