/*
 * Puts loot of the moon shrine into the save. Crystals and ghosts go straight to their sections,
 * while minutes of work and random turns are first turned into crystals and then handed one by one
 * to the crystal saver. That conversion needs the running SOMoonPriestessProduction; while there
 * is none, it gives an empty list.
 */
namespace Brindlemoor.Game;

/// <summary>Crystals of the moon shrine.</summary>
public sealed class SOLootSaveMoonPriestess : SOLootSaveStock<MoonPriestessSlotData>
{
    protected override void Keep(MoonPriestessSlotData data, Location location, string source) => DataManager.Save.MoonPriestessCollection.Increase(location, source, data);
}

/// <summary>Minutes of work on all crystals.</summary>
public sealed class SOLootSaveMoonPriestessMixed : SOLootSaveBase<MoonPriestessMixedData>
{
    SOLootSaveMoonPriestess _soLootSaveMoonPriestess = null!;

    /// <summary>
    /// A Value of 2 becomes 120 seconds of work for each open slot, with the ghosts now at work
    /// there.
    /// </summary>
    protected override List<LootData> LootSuccess(MoonPriestessMixedData data, Location location, string source) =>
        Each(_soLootSaveMoonPriestess, data.ToMoonPriestessSlot(), location, source);
}

/// <summary>Crystals that are drawn.</summary>
public sealed class SOLootSaveMoonPriestessRandom : SOLootSaveBase<MoonPriestessRandomData>
{
    SOLootSaveMoonPriestess _soLootSaveMoonPriestess = null!;

    protected override List<LootData> LootSuccess(MoonPriestessRandomData data, Location location, string source) =>
        Each(_soLootSaveMoonPriestess, data.ToMoonPriestessSlot(), location, source);
}

/// <summary>Ghosts for the moon shrine.</summary>
public sealed class SOLootSaveMoonPriestessGhost : SOLootSaveStock<MoonPriestessGhostData>
{
    Event evtAddGhost = null!;

    protected override void Keep(MoonPriestessGhostData data, Location location, string source)
    {
        // Added before the event is raised, so listeners read the new count.
        DataManager.Save.MoonPriestessGhost.IncreaseGhost(data.Value.ToInt());
        evtAddGhost.Raise();
    }
}
