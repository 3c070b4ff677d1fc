/// <summary>Fragments of buildings of the side village.</summary>
public sealed class ConstructionFragmentSave : BaseDataSave, IUniverse, IFixUniverse
{
    public Dictionary<int, ConstructionFragmentData> Fragment = [];

    public override void Fix()
    {
        base.Fix();
        Fragment ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Fragment.Clear();
    }

    public void UniverseClear() => Clear();

    public ConstructionFragmentData GetFragment(int id)
    {
        // An unknown building gets an entry at once, so callers never receive null and a change to
        // the result is a change to the save.
        if (!Fragment.TryGetValue(id, out var held)) Fragment[id] = held = new ConstructionFragmentData { Construction = id };
        return held;
    }

    /// <summary>
    /// Changes the amount and tells listeners which building it was, without a resource report. The
    /// overloads with a location add that.
    /// </summary>
    public void IncreaseFragment(ConstructionFragmentData item)
    {
        GetFragment(item.Construction).Increase(item.Value, true);
        Dirty();
        this.PostEvent(EventID.IncreaseConstructionFragment, item.Construction);
    }

    public void SubtractFragment(ConstructionFragmentData item)
    {
        GetFragment(item.Construction).Subtract(item.Value, true);
        Dirty();
        this.PostEvent(EventID.SubtractConstructionFragment, item.Construction);
    }

    public void Increase(Location location, string source, ConstructionFragmentData item)
    {
        IncreaseFragment(item);
        // Reported after the change, because the entry carries the new balance: with 5 held and 3
        // earned it names 3 and 8.
        ResourceReport.OnEarn.Value?.Invoke(Entry(location, source, item));
    }

    public void Increase(Location location, string source, IEnumerable<ConstructionFragmentData> items)
    {
        // Each item gets its own event and report, even where two belong to the same building.
        foreach (var item in items) Increase(location, source, item);
    }

    public void Subtract(Location location, string source, ConstructionFragmentData item)
    {
        SubtractFragment(item);
        // The amount spent is reported as it was given, without a minus; OnSpend is what tells it
        // from earnings.
        ResourceReport.OnSpend.Value?.Invoke(Entry(location, source, item));
    }

    public void Subtract(Location location, string source, IEnumerable<ConstructionFragmentData> items)
    {
        foreach (var item in items) Subtract(location, source, item);
    }

    ResourceEntry Entry(Location location, string source, ConstructionFragmentData item) =>
        new(LootType.ConstructionFragment, item.Value, GetFragment(item.Construction).Value, location, source, $"{item.Construction}");
}
