/*
 * Holds the loot records of the moon shrine: crystals of a numbered slot, and three kinds that are
 * a bare amount. Each can be made empty, as LootRecords.Create does before calling Set, or
 * directly from a text or from fields that are already split.
 */
namespace Brindlemoor.Game;

/// <summary>Crystals of one slot of the moon shrine.</summary>
public sealed partial class MoonPriestessSlotData : BaseLootData<MoonPriestessSlotData>
{
    public int Id { get; set; }

    public MoonPriestessSlotData() { }
    public MoonPriestessSlotData(string? text, int start = 0) => Parse(text, start);
    /// <summary>
    /// Start is the index of the slot number, so a caller with longer rows can point into the
    /// middle of one.
    /// </summary>
    public MoonPriestessSlotData(string[] fields, int start) => Set(fields, start);

    protected override LootType Kind => LootType.MoonPriestess;

    /// <summary>
    /// "3;50" is fifty crystals of slot 3.
    /// </summary>
    public override void Set(string[] fields, int start)
    {
        Id = Read.Int(Field(fields, start));
        Value = Read.Double(Field(fields, start + 1));
    }

    /// <summary>
    /// Crystals are summed only within one slot. LootExtension.AfterCheckShow hides amounts below
    /// 1, so fractions merged beforehand may show where single ones would not.
    /// </summary>
    public override bool Same(MoonPriestessSlotData target) => target.Id == Id;
}

/// <summary>Minutes of work on all crystals.</summary>
public sealed partial class MoonPriestessMixedData : BaseLootData<MoonPriestessMixedData>
{
    public MoonPriestessMixedData() { }
    public MoonPriestessMixedData(string? text, int start = 0) => Parse(text, start);
    public MoonPriestessMixedData(string[] fields, int start) => Set(fields, start);

    protected override LootType Kind => LootType.MoonPriestessMixed;

    /// <summary>
    /// The amount is the only field; no slot is read, unlike with MoonPriestessSlotData.
    /// </summary>
    public override void Set(string[] fields, int start) => Value = Read.Double(Field(fields, start));
}

/// <summary>Turns that draw crystals.</summary>
public sealed partial class MoonPriestessRandomData : BaseLootData<MoonPriestessRandomData>
{
    public MoonPriestessRandomData() { }
    public MoonPriestessRandomData(string? text, int start = 0) => Parse(text, start);
    public MoonPriestessRandomData(string[] fields, int start) => Set(fields, start);

    protected override LootType Kind => LootType.MoonPriestessRandom;

    public override void Set(string[] fields, int start) => Value = Read.Double(Field(fields, start));
}

/// <summary>Ghosts of the moon shrine.</summary>
public sealed partial class MoonPriestessGhostData : BaseLootData<MoonPriestessGhostData>
{
    public MoonPriestessGhostData() { }
    public MoonPriestessGhostData(string? text, int start = 0) => Parse(text, start);
    public MoonPriestessGhostData(string[] fields, int start) => Set(fields, start);

    protected override LootType Kind => LootType.MoonPriestessGhost;

    /// <summary>
    /// Reads a single field, the number of ghosts, as a double, so fractions are kept.
    /// </summary>
    public override void Set(string[] fields, int start) => Value = Read.Double(Field(fields, start));
}
