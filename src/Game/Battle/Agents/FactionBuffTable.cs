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
    const int SmallestGroup = 3;

    public List<FactionBuffEntity> List { get; } = [];

    public override void InitDatabase() => DB_FactionBuff.ForEachEntity(row => List.Add(new(row, List.Count)));

    public HeroBattleFaction GetFactionWithId(int id, bool isHero) =>
        (isHero ? DataManager.Base.HeroBattle.GetHeroById(id)?.Faction : DataManager.Base.EnemyBattle.GetEnemyById(id)?.Faction) ?? HeroBattleFaction.None;

    /// <summary>The last entry that the line-up fulfils, -1 for none.</summary>
    public int GetIndexFactionBuff(List<int> listId, bool isHero)
    {
        int[] groups =
        [
            .. listId.Select(id => GetFactionWithId(id, isHero)).Where(faction => faction != HeroBattleFaction.None)
                .CountBy(faction => faction).Select(group => group.Value).OrderDescending(),
        ];
        if (groups is [] or [< SmallestGroup, ..]) return -1;
        return List.FindLastIndex(buff => groups.AsSpan().StartsWith(buff.ConditionSameNumberOfHeroes));
    }

    public FactionBuffEntity? GetFactionBuff(List<int> listId, bool isHero) =>
        GetIndexFactionBuff(listId, isHero) is var index and >= 0 ? List[index] : null;
}
