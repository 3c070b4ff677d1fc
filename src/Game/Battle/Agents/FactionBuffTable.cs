namespace Brindlemoor.Game;

/// <summary>What a line-up gains when its people come from the same folk.</summary>
public sealed class FactionBuffEntity(DB_FactionBuff row, int id)
{
    public int Id { get; } = id;
    /// <summary>How many of each folk, the largest group first.</summary>
    public int[] ConditionSameNumberOfHeroes { get; } = row.Condition;
    public BattleStats BonusStatsHero { get; } = row.BonusStatsHero.BattleStats();
    /// <summary>Further troops, as a share of those there are.</summary>
    public float BonusTroop { get; } = row.BonusTroop;
}

/// <summary>What line-ups gain by their folks.</summary>
public sealed class FactionBuffTable : BaseDataBase
{
    const int Folks = 3, SmallestGroup = 3;

    public List<FactionBuffEntity> List { get; } = [];

    public override void InitDatabase() => DB_FactionBuff.ForEachEntity(row => List.Add(new(row, List.Count)));

    public HeroBattleFaction GetFactionWithId(int id, bool isHero) =>
        (isHero ? DataManager.Base.HeroBattle.GetHeroById(id)?.Faction : DataManager.Base.EnemyBattle.GetEnemyById(id)?.Faction) ?? HeroBattleFaction.None;

    /// <summary>The last entry that the line-up fulfils, -1 for none.</summary>
    public int GetIndexFactionBuff(List<int> listId, bool isHero)
    {
        // Whoever looks for the best line-up asks this of hundreds.
        Span<int> groups = stackalloc int[Folks];
        foreach (var id in listId)
            if (GetFactionWithId(id, isHero) is not HeroBattleFaction.None and var folk) groups[(int)folk]++;
        groups.Sort(static (one, other) => other.CompareTo(one));
        if (groups[0] < SmallestGroup) return -1;
        for (var i = List.Count - 1; i >= 0; i--)
            if (groups.StartsWith(List[i].ConditionSameNumberOfHeroes)) return i;
        return -1;
    }

    public FactionBuffEntity? GetFactionBuff(List<int> listId, bool isHero) =>
        GetIndexFactionBuff(listId, isHero) is var index and >= 0 ? List[index] : null;
}
