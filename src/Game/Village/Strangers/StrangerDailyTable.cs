namespace Brindlemoor.Game;

/// <summary>What strangers bring: the first value while advertisements show, the second once they don't.</summary>
public sealed class StrangerDailyEntity(DB_StrangerDaily row)
{
    readonly int[] _minutes = row.Minutes;
    readonly int[] _cooldown = row.Cooldown;
    readonly float[] _rate = row.Rate;

    public int Count { get; } = row.Count;
    public bool IsShowReward => DataManager.Save.Ad.IsShowReward;
    /// <summary>Minutes of the village's work that a gift is worth.</summary>
    public int Minutes => _minutes[Choice];
    public float Rate => _rate[Choice];
    public int Cooldown => _cooldown[Choice];

    int Choice => IsShowReward ? 0 : 1;
}

/// <summary>How long a stranger waits, and how long until the next one comes.</summary>
public sealed class AdsStrangerConfigEntity(DB_AdsStrangerConfig row)
{
    public int Duration { get; } = row.Duration;
    public int Cooldown { get; } = row.Cooldown;
}

/// <summary>The visits of strangers.</summary>
public sealed class StrangerDailyTable : BaseDataBase
{
    public OrderedDictionary<GameMode, List<StrangerDailyEntity>> Dictionary { get; } = [];
    /// <summary>Entry n is for the visit after n gifts.</summary>
    public OrderedDictionary<GameMode, List<AdsStrangerConfigEntity>> DictionaryConfig { get; } = [];

    static GameMode Mode => DataManager.Live.Local.Mode;

    public override void InitDatabase()
    {
        DB_AdsStrangerConfig.ForEachEntity(row => DictionaryConfig.ListOf(Read.Member<GameMode>(row.GameMode)).Add(new(row)));
        DB_StrangerDaily.ForEachEntity(row => Dictionary.ListOf(Read.Member<GameMode>(row.Mode)).Add(new(row)));
    }

    /// <summary>What gifts are worth where the player is, however many there were.</summary>
    public StrangerDailyEntity GetEntity(int count) => Dictionary[Mode][0];

    public AdsStrangerConfigEntity GetEntityConfig(int count)
    {
        var visits = DictionaryConfig[Mode];
        return visits[Math.Min(count, visits.Count - 1)];
    }
}

/// <summary>Something that strangers may bring.</summary>
public sealed class StrangerRewardConfigEntity : IWeightable
{
    public List<LootData> Reward { get; private init; } = [];
    public float Rate { get; set; }
    float IWeightable.Weight => Rate;

    public StrangerRewardConfigEntity() { }
    public StrangerRewardConfigEntity(DB_StrangerRewardConfig row) => (Reward, Rate) = (row.Reward.Loots(), row.Rate);

    /// <summary>For a draw that changes the odds. The rewards themselves are shared.</summary>
    public StrangerRewardConfigEntity Clone2Gacha() => new() { Reward = Reward, Rate = Rate };
}
