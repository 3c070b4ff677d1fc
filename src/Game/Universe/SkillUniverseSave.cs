/// <summary>Skills of the side village.</summary>
public sealed class SkillUniverseSave : BaseDataSave, IUniverse, IFixUniverse
{
    public Dictionary<int, SkillUniverseItemSave> Data = [];

    public override void Fix()
    {
        base.Fix();
        Data ??= [];
    }

    /// <summary>A level for each branch of each skill.</summary>
    public void Init()
    {
        var rows = DataManager.Base.Map.Data.SkillUniverse;
        for (var i = 0; i < rows.Count; i++)
        {
            Data.TryAdd(i, new SkillUniverseItemSave());
            if (Data[i].Pool.FillTo(rows[i].Upgrade.Count, _ => -1)) Dirty();
        }
    }

    public override void Clear()
    {
        base.Clear();
        Data.Clear();
    }

    public void UniverseClear() => Clear();
}

/// <summary>One skill: a level for each of its branches, -1 where it isn't open.</summary>
public sealed class SkillUniverseItemSave
{
    public List<int> Pool = [];

    public void Upgrade(int pool)
    {
        Pool[pool]++;
        DataManager.Save.SkillUniverse.Dirty();
    }
}
