namespace Brindlemoor.Game;

/// <summary>How likely a fragment has so many stars, and how many pieces it is worth.</summary>
public sealed class PuzzleFragmentEntity(DB_PuzzleFragment row, int star)
{
    public int Star { get; } = star;
    public float Ratio { get; } = row.Ratio;
    public int Pice { get; } = row.Pice;
}

/// <summary>The collections of pictures.</summary>
public sealed class PuzzleTable : BaseDataBase
{
    IReadOnlyList<float> _ratioFragment = [];

    public OrderedDictionary<int, PuzzleCollectEntity> Collect { get; } = [];
    /// <summary>By stars, from 1.</summary>
    public OrderedDictionary<int, PuzzleFragmentEntity> Fragment { get; } = [];

    /// <summary>The collection of the running event.</summary>
    public PuzzleCollectEntity Active => Collect[DataManager.Save.RemotePuzzleEvent.Data.Id];

    public override void InitDatabase()
    {
        DB_PuzzleCollect.ForEachEntity(row =>
        {
            if (!Collect.TryGetValue(row.PuzzleId, out var collection)) Collect.Add(row.PuzzleId, collection = new(row.PuzzleId));
            collection.AddImage(row);
        });
        DB_PuzzleMilestone.ForEachEntity(row => Collection(row.PuzzleId).AddMilestone(row));
        DB_PuzzleExchange.ForEachEntity(row => Collection(row.PuzzleId).AddExchange(row));
        DB_PuzzleBox.ForEachEntity(row => Collection(row.PuzzleId).AddBox(row));
        DB_PuzzleFragment.ForEachEntity(row => Fragment.Add(Fragment.Count + 1, new(row, Fragment.Count + 1)));
        _ratioFragment = MathExtension.ToRateArray([.. Fragment.Values.Select(star => star.Ratio)]);
    }

    /// <summary>Draws how many stars a fragment has.</summary>
    public PuzzleFragmentEntity Gacha() => Fragment[MathExtension.RandomIndexRateArray(_ratioFragment) + 1];

    PuzzleCollectEntity Collection(int id) => Collect.GetValueOrDefault(id) ?? throw new FormatException($"there is no collection {id}");
}
