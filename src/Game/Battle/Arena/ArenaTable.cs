namespace Brindlemoor.Game;

/// <summary>What places of a medal pay at the end of the season.</summary>
public sealed class ArenaRankEntity
{
    public float Percent { get; }
    public List<LootData> RewardSeason { get; init; } = [];
    /// <summary>The same as one text, for the mail.</summary>
    public string RewardSeasonString { get; } = "";
    /// <summary>The places that the row covers, counted from 1: "4-10", or a single one.</summary>
    public string Pool { get; } = "";
    public List<int> Ranges { get; init; } = [];

    public ArenaRankEntity() { }

    public ArenaRankEntity(DB_ArenaRank row)
    {
        Percent = row.Percent;
        RewardSeason = row.RewardSeason.Loots();
        RewardSeasonString = string.Join('|', row.RewardSeason);
        Pool = row.Pool;
        Ranges = Places(Pool);
    }

    internal static List<int> Places(string text) => text.Length == 0 ? [] : [.. text.Split('-').Select(Read.Int)];

    internal static bool Covers(List<int> ranges, int position) =>
        ranges is [var first, ..] && position >= first && position <= (ranges.Count > 1 ? ranges[1] : first);
}

/// <summary>What places of a medal pay each day.</summary>
public sealed class ArenaDailyRankEntity(DB_ArenaRankDaily row)
{
    public List<LootData> RewardDaily { get; } = row.RewardSeason.Loots();
    /// <summary>The same as one text, for the mail.</summary>
    public string RewardDailyString { get; } = string.Join('|', row.RewardSeason);
    public List<int> Ranges { get; } = ArenaRankEntity.Places(row.Rank);

    /// <summary>For lists that show rewards of the season and of the day alike.</summary>
    public ArenaRankEntity ToArenaRankEntity() => new() { RewardSeason = RewardDaily, Ranges = Ranges };
}

/// <summary>What a battle pays.</summary>
public sealed class ArenaRewardWinLoseEntity(DB_ArenaRewardWinLose row)
{
    public List<LootData> RewardWin { get; } = row.RewardWin.Loots();
    public List<LootData> RewardLose { get; } = row.RewardLose.Loots();
}

/// <summary>An offer of the arena's shop that changes each day.</summary>
public sealed class ArenaShopDailyEntity(DB_ShopArenaDaily row, int index)
{
    public int Index { get; } = index;
    public LootData Loot { get; } = new(row.Loot);
    public string Background { get; } = row.Background;
    public double Cost { get; } = row.Cost;
    public int Limit { get; } = row.Limit;
}

/// <summary>A lasting offer of the arena's shop.</summary>
public sealed class ArenaShopExclusiveEntity(DB_ShopArenaExclusive row, int index)
{
    public int Index { get; } = index;
    public LootData Loot { get; } = new(row.Loot);
    public string Background { get; } = row.Background;
    public double Cost { get; } = row.Cost;
}

/// <summary>The rewards and shops of the arena.</summary>
public sealed class ArenaTable : BaseDataBase
{
    public OrderedDictionary<RankArena, List<ArenaRankEntity>> DictionaryRankType { get; } = [];
    public OrderedDictionary<RankArena, List<ArenaDailyRankEntity>> DictionaryRankDailyType { get; } = [];
    public OrderedDictionary<RankArena, ArenaRewardWinLoseEntity> DictionaryRewardWinLose { get; } = [];
    public List<ArenaShopDailyEntity> ShopDaily { get; } = [];
    public List<ArenaShopExclusiveEntity> ShopExclusive { get; } = [];

    public override void InitDatabase()
    {
        DB_ArenaRank.ForEachEntity(row => DictionaryRankType.ListOf(Read.Member<RankArena>(row.RankType)).Add(new(row)));
        DB_ArenaRankDaily.ForEachEntity(row => DictionaryRankDailyType.ListOf(Read.Member<RankArena>(row.RankType)).Add(new(row)));
        DB_ArenaRewardWinLose.ForEachEntity(row => DictionaryRewardWinLose.TryAdd(Read.Member<RankArena>(row.RankType), new(row)));
        DB_ShopArenaDaily.ForEachEntity(row => ShopDaily.Add(new(row, ShopDaily.Count)));
        DB_ShopArenaExclusive.ForEachEntity(row => ShopExclusive.Add(new(row, ShopExclusive.Count)));
    }

    /// <summary>What a rank, counted from 0, pays at the end of the season.</summary>
    public ArenaRankEntity? GetEntitySeasonByRank(RankArena medal, int rank) =>
        Find(DictionaryRankType, medal, band => ArenaRankEntity.Covers(band.Ranges, rank + 1));

    /// <summary>What a rank, counted from 0, pays each day.</summary>
    public ArenaDailyRankEntity? GetEntityDailyByRank(RankArena medal, int rank) =>
        Find(DictionaryRankDailyType, medal, band => ArenaRankEntity.Covers(band.Ranges, rank + 1));

    public List<LootData> GetRewardWinByMedal(RankArena medal) => DictionaryRewardWinLose.GetValueOrDefault(medal)?.RewardWin ?? [];
    public List<LootData> GetRewardLoseByMedal(RankArena medal) => DictionaryRewardWinLose.GetValueOrDefault(medal)?.RewardLose ?? [];

    // Places behind all bands, and players without a medal, get the last one.
    static T? Find<T>(OrderedDictionary<RankArena, List<T>> medals, RankArena medal, Predicate<T> covers) where T : class =>
        medals.TryGetValue(medal, out var bands) ? (medal == RankArena.None ? null : bands.Find(covers)) ?? bands[^1] : null;
}
