namespace Brindlemoor.Game;

/// <summary>Crystals of the moon shrine.</summary>
public sealed class SOLootSaveMoonPriestess : SOLootSaveBase<MoonPriestessSlotData>
{
    public override LootType Type => LootType.MoonPriestess;

    protected override List<LootData>? LootSuccess(MoonPriestessSlotData data, Location location, string source)
    {
        DataManager.Save.MoonPriestessCollection.Increase(location, source, data);
        return null;
    }
}

/// <summary>Minutes of work on all crystals.</summary>
public sealed class SOLootSaveMoonPriestessMixed : SOLootSaveBase<MoonPriestessMixedData>
{
    SOLootSaveMoonPriestess _soLootSaveMoonPriestess = null!;

    public override LootType Type => LootType.MoonPriestessMixed;

    protected override List<LootData> LootSuccess(MoonPriestessMixedData data, Location location, string source) =>
        Each(_soLootSaveMoonPriestess, data.ToMoonPriestessSlot(), location, source);
}

/// <summary>Crystals that are drawn.</summary>
public sealed class SOLootSaveMoonPriestessRandom : SOLootSaveBase<MoonPriestessRandomData>
{
    SOLootSaveMoonPriestess _soLootSaveMoonPriestess = null!;

    public override LootType Type => LootType.MoonPriestessRandom;

    protected override List<LootData> LootSuccess(MoonPriestessRandomData data, Location location, string source) =>
        Each(_soLootSaveMoonPriestess, data.ToMoonPriestessSlot(), location, source);
}

/// <summary>Ghosts for the moon shrine.</summary>
public sealed class SOLootSaveMoonPriestessGhost : SOLootSaveBase<MoonPriestessGhostData>
{
    Event evtAddGhost = null!;

    public override LootType Type => LootType.MoonPriestessGhost;

    protected override List<LootData>? LootSuccess(MoonPriestessGhostData data, Location location, string source)
    {
        DataManager.Save.MoonPriestessGhost.IncreaseGhost(data.Value.ToInt());
        evtAddGhost.Raise();
        return null;
    }
}
