/// <summary>Skills of the side village.</summary>
public sealed partial class SkillUniverseSave : BaseDataSave, IUniverse, IFixUniverse
{
    public Dictionary<int, SkillUniverseItemSave> Data = [];

    public override void Fix()
    {
        base.Fix();
        Data ??= [];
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
        DataManager.Save.SkillUniverse.Save();
    }
}
