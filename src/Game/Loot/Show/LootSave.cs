/// <summary>Rewards that were granted but not shown yet.</summary>
public class LootSave : BaseDataSave
{
    public List<LootData> Data = [];
    /// <summary>What failed while it was granted. It is kept for whoever can mend it, and never tried again by itself.</summary>
    public List<LootData> Aside = [];
    public Location Location;
    public string Source = "";

    public override void Fix()
    {
        base.Fix();
        Data ??= [];
        Aside ??= [];
        Source ??= "";
        FixVersion(1, Clear);
    }

    public override void Clear()
    {
        base.Clear();
        Data.Clear();
    }

    public void Cache(LootData loot) => Cache([loot]);

    public void Cache(IEnumerable<LootData> loots)
    {
        Data.AddRange(loots);
        Dirty();
    }

    public void SetLocation(Location location)
    {
        Location = location;
        Dirty();
    }

    public void SetSource(string source)
    {
        Source = source;
        Dirty();
    }

    public void Merge()
    {
        if (Data.Count == 0) return;
        Data = Data.Merge();
        Dirty();
    }
}

/// <summary>The same of the side village.</summary>
public sealed class LootSaveUniverse : LootSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}
