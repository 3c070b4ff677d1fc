namespace Brindlemoor.Game;

/// <summary>Crystals of one slot of the moon shrine.</summary>
public sealed partial class MoonPriestessSlotData : NumberedLootData<MoonPriestessSlotData>
{
    public MoonPriestessSlotData() { }
    public MoonPriestessSlotData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.MoonPriestess;
}

/// <summary>Minutes of work on all crystals.</summary>
public sealed partial class MoonPriestessMixedData : BaseLootData<MoonPriestessMixedData>
{
    protected override LootType Kind => LootType.MoonPriestessMixed;
}

/// <summary>Turns that draw crystals.</summary>
public sealed partial class MoonPriestessRandomData : BaseLootData<MoonPriestessRandomData>
{
    protected override LootType Kind => LootType.MoonPriestessRandom;
}

/// <summary>Ghosts of the moon shrine.</summary>
public sealed class MoonPriestessGhostData : BaseLootData<MoonPriestessGhostData>
{
    protected override LootType Kind => LootType.MoonPriestessGhost;
}

/// <summary>Crystals of the moon shrine that come or go.</summary>
public readonly record struct MoonPriestessChangeData(MoonPriestessSlotData Data, ChangeType Type);
