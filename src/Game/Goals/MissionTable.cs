namespace Brindlemoor.Game;

/// <summary>A mission: something to do and what it pays.</summary>
public class MissionEntity(int index, RequireData mission, List<LootData> reward, int pool)
{
    /// <summary>Its place in the list that owns it.</summary>
    public int Index { get; } = index;
    public RequireData Mission { get; } = mission;
    public List<LootData> Reward { get; } = reward;
    /// <summary>The chain it belongs to: missions of a chain come one after another.</summary>
    public int Pool { get; } = pool;
    /// <summary>Its place in the chain, where the list counts it.</summary>
    public int Order { get; init; }
}

/// <summary>Missions in the order of the table, and the chains that they form.</summary>
public class MissionPools
{
    public List<MissionEntity> Data { get; } = [];
    /// <summary>For each chain the places of its missions in <see cref="Data"/>.</summary>
    public OrderedDictionary<int, List<int>> Pool { get; } = [];

    internal void Add(MissionEntity mission)
    {
        Pool.ListOf(mission.Pool).Add(mission.Index);
        Data.Add(mission);
    }

    /// <summary>How many missions a chain has so far.</summary>
    internal int Length(int pool) => Pool.TryGetValue(pool, out var missions) ? missions.Count : 0;
}

/// <summary>The missions of a map.</summary>
public sealed class MissionMap : MissionPools
{
    public int Size => Pool.Count;

    public void AddMission(DB_Mission row) =>
        Add(new(Data.Count, new(row.Mission), row.Reward.Loots(), row.Pool) { Order = Length(row.Pool) });

    /// <summary>The place within the chain of the next mission that is neither done nor offered already; -1 for none.</summary>
    public int FindNextMissionInPool(int pool)
    {
        var save = DataManager.Save.Mission;
        return Pool[pool].FindIndex(mission => save.List[mission].State != MissionState.Received && !save.Top.Contains(mission));
    }

    /// <summary>The next mission for a place on the list: from its own chain, else from the first that has one; -1 for none.</summary>
    public int FindNextMission(int pool)
    {
        foreach (var chain in Pool.Keys.Where(other => other != pool).Prepend(pool))
            if (FindNextMissionInPool(chain) is var place and >= 0) return Pool[chain][place];
        return -1;
    }
}

/// <summary>The side quests of a map, each a chain.</summary>
public sealed class SideQuestMap : MissionPools
{
    public void AddMission(DB_SideQuestMission row) => Add(new(Data.Count, new(row.Mission), row.Reward.Loots(), row.Pool));
}

/// <summary>The icon of missions of one kind; empty for none.</summary>
public sealed class MissionTypeEntity(DB_MissionType row)
{
    public RequireType Type { get; } = Read.Member<RequireType>(row.Type);
    public string Icon { get; } = row.Icon;
}

/// <summary>The icons of missions.</summary>
public sealed class MissionTypeTable : BaseDataBase
{
    public OrderedDictionary<RequireType, MissionTypeEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_MissionType.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(MissionTypeEntity entity) => Dictionary.Add(entity.Type, entity);
}
