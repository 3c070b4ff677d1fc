/// <summary>Crystals of the moon shrine, a slot for each kind.</summary>
public sealed class MoonPriestessCollectionSave : BaseDataSave, IUniverse, IFixUniverse
{
    public List<MoonPriestessSlotItemSave> Slot = [];

    public override void Fix()
    {
        base.Fix();
        Slot ??= [];
        var slots = DataManager.Base.Map.Data.MoonPriestess?.Slot.Count ?? 0;
        // Other methods look a slot up as Slot[item.Id], so an entry's position and its Id have to
        // agree. On a map without a shrine the wanted count is 0.
        if (Slot.FillTo(slots, id => new MoonPriestessSlotItemSave { Data = new MoonPriestessSlotData { Id = id } })) Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Slot.Clear();
    }

    public void UniverseClear() => Clear();

    public void Increase(MoonPriestessSlotData item)
    {
        Slot[item.Id].Data.Increase(item.Value, true);
        Dirty();
        // The event carries the amount that came in, not the new total, and it follows the change
        // so that a listener reading Slot finds the total already raised.
        this.PostEvent(EventID.MoonPriestessCrystalChange, new MoonPriestessChangeData(item, ChangeType.Increase));
    }

    public void Increase(IEnumerable<MoonPriestessSlotData> items)
    {
        foreach (var item in items) Increase(item);
    }

    /// <summary>
    /// Location and source aren't used here; the call ends in the plain Increase, event included.
    /// </summary>
    public void Increase(Location location, string source, MoonPriestessSlotData item) => Increase(item);
    public void Increase(Location location, string source, IEnumerable<MoonPriestessSlotData> items) => Increase(items);

    /// <summary>Without telling anybody.</summary>
    public void Subtract(MoonPriestessSlotData item)
    {
        Slot[item.Id].Data.Subtract(item.Value, true);
        Dirty();
    }

    public void Subtract(IEnumerable<MoonPriestessSlotData> items)
    {
        foreach (var item in items) Subtract(item);
    }

    /// <summary>
    /// Unlike the overload without a location, this one posts the change, and the list form below
    /// posts once per item.
    /// </summary>
    public void Subtract(Location location, string? source, MoonPriestessSlotData item)
    {
        Subtract(item);
        this.PostEvent(EventID.MoonPriestessCrystalChange, new MoonPriestessChangeData(item, ChangeType.Subtract));
    }

    public void Subtract(Location location, string? source, IEnumerable<MoonPriestessSlotData> items)
    {
        foreach (var item in items) Subtract(location, source, item);
    }

    /// <summary>
    /// Gives -1 while none is open. The random draw adds 1 to it: with slots 0 and 1 open it draws
    /// from 0 to 2, with none open only from slot 0.
    /// </summary>
    public int GetLastUnlock() => Slot.FindLastIndex(s => s.IsUnlock);
    /// <summary>
    /// The first locked slot. FindIndex gives -1 once all are open, which becomes 0, so 0 alone
    /// doesn't tell that case from a locked first slot.
    /// </summary>
    public int CurrentSlotUnlock() => Math.Max(0, Slot.FindIndex(s => !s.IsUnlock));
}

/// <summary>One kind of crystal.</summary>
public sealed class MoonPriestessSlotItemSave
{
    /// <summary>Ghosts at work.</summary>
    public int Ghost;
    public bool IsUnlock;
    public MoonPriestessSlotData Data = new();

    public void Dirty() => DataManager.Save.MoonPriestessCollection.Dirty();

    public void Unlock()
    {
        IsUnlock = true;
        Dirty();
    }

    public void SetGhost(int value)
    {
        Ghost = value;
        Dirty();
    }
}
