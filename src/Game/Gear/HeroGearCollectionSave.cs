/// <summary>What each hero wears.</summary>
public sealed class HeroGearCollectionSave : BaseDataSave
{
    public Dictionary<int, Dictionary<GearSlot, GearSlotSave>> HeroGear = [];

    public override void Fix()
    {
        base.Fix();
        HeroGear ??= [];
        foreach (var id in DataManager.Base.HeroBattle.Dictionary.Keys)
            if (HeroGear.TryAdd(id, Enum.GetValues<GearSlot>().ToDictionary(slot => slot, _ => new GearSlotSave()))) Dirty();
    }

    public GearSlotSave GetGearSlotSave(int gearId, GearSlot slot) => HeroGear[gearId][slot];

    /// <summary>Numbers of all pieces that somebody wears.</summary>
    public List<int> AllGearEquipped => [.. HeroGear.Values.SelectMany(slots => slots.Values).Select(slot => slot.GetGear()).OfType<GearData>().Select(gear => gear.Index)];

    /// <summary>One entry a slot; an empty slot has a piece with id -1.</summary>
    public List<GearData> GetHeroGear(int heroId)
    {
        if (!HeroGear.TryGetValue(heroId, out var slots)) return [.. Enum.GetValues<GearSlot>().Select(static _ => Nothing())];
        var worn = new List<GearData>(slots.Count);
        foreach (var slot in slots.Values) worn.Add(slot.GetGear() ?? Nothing());
        return worn;
    }

    static GearData Nothing() => new() { Id = -1 };
}

/// <summary>One place of a hero for gear.</summary>
public sealed class GearSlotSave
{
    public int Level;
    /// <summary>The number of the piece in the collection; -1 when there is none.</summary>
    public int GearId = -1;

    public bool NullGear => GearId == -1;
    public GearData? GetGear() => DataManager.Save.Gear.GearCollect.TryGetValue(GearId, out var gear) && DataManager.Base.Gear.Gear.ContainsKey(gear.Id) ? gear : null;

    public void EquipGear(int gearId)
    {
        GearId = gearId;
        Changed();
    }

    public void UnEquipGear() => EquipGear(-1);

    public int LevelUp()
    {
        Level++;
        Changed();
        return Level;
    }

    public void Save() => DataManager.Save.HeroGear.Save();

    // Others fight against this line-up, so it has to be sent again.
    static void Changed()
    {
        DataManager.Save.Arena.DirtyFormation();
        DataManager.Save.HeroGear.Dirty();
    }
}
