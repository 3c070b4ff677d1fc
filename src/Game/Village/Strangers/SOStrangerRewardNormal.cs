namespace Brindlemoor.Game;

/// <summary>
/// What a stranger has with him: mostly what workshops of the village make, now and then gems; and to those who are hungry, tired
/// or short of fuel what they lack.
/// </summary>
public sealed class SOStrangerRewardNormal : SOEntity
{
    const int Count = 3;
    const double Small = 1000;
    /// <summary>In the first village stores are small: a whole gift would be worth more there than all that the player has built up.</summary>
    const double AtFirst = 0.5;
    /// <summary>
    /// Later the stores are full of all that is neither burnt nor eaten: of that he brings so much more, or nobody would notice. Wood is what everything waits for, and
    /// its prices count on his.
    /// </summary>
    const double Armful = 5;
    /// <summary>What would fill its store so much less than something else would fill another isn't offered beside that.</summary>
    const float Trifle = 0.1f;
    const string FirstGift = "Material;Wood;500";

    static readonly string[] More = ["Stat;Physical;10", "Stat;Hungry;10"];
    /// <summary>Nobody carries soup about.</summary>
    static readonly ConstructionType[] _cantProduct = [ConstructionType.Canteen];

    SOGardenStat _soGardenStat = null!;
    SOConstruction _soConstruction = null!;
    SOWorker _soWorker = null!;
    Event<int> _evtStrangerRewardTick = null!;
    readonly TickData _tick = new(Segment.Update, 5);
    readonly List<LootData> _cache = [];
    int _village = -1;

    public static StrangerDailyEntity DailyEntity => DataManager.Base.StrangerDaily.GetEntity(Save.Receive);
    public static AdsStrangerConfigEntity AdsConfig => DataManager.Base.StrangerDaily.GetEntityConfig(Save.Receive);
    /// <summary>The reward that is on show now; they take turns.</summary>
    public int Index { get; private set; }

    /// <summary>The picture of that reward.</summary>
    internal Sprite? Shown => GetRewards() is { Count: > 0 } rewards ? PictureOf(rewards[Index % rewards.Count]) : null;

    static StrangerNormalSave Save => DataManager.Save.StrangerNormal;
    static GameConfig Config => DataManager.Live.Config;

    public override void Init()
    {
        base.Init();
        // Whoever waits while the player fights keeps what he has.
        if (_village != DataManager.Save.Map.Id) Forget();
        _village = DataManager.Save.Map.Id;
    }

    public override void Enter()
    {
        base.Enter();
        _tick.Action = Step;
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    /// <summary>The same until the stranger has gone.</summary>
    public IReadOnlyList<LootData> GetRewards()
    {
        if (_cache.Count == 0) SetupRewards();
        return _cache;
    }

    public void OnReceivedReward() => Save.Received();

    /// <summary>The next one's time is counted from here: the player may leave the village before this one has.</summary>
    public void OnStrangerLeave()
    {
        Save.SetLastTimeRespawn(AdsConfig.Cooldown);
        Forget();
    }

    /// <summary>The first ones bring a single thing.</summary>
    public bool IsRandomReward() => DataManager.Save.Map.Id == 0 && (Save.IsFirstTime || IsWoodshedMissing);

    internal static bool IsWoodshedMissing => SOConstruction.Instance?.GetOnly(ConstructionType.ChopWood) is { Save.Lock: true };

    void Forget()
    {
        _cache.Clear();
        Index = 0;
    }

    void Step()
    {
        if (_cache.Count == 0) return;
        Index = (Index + 1) % _cache.Count;
        _evtStrangerRewardTick.Raise(Index);
    }

    void SetupRewards()
    {
        if (DataManager.Save.Map.Id == 0 && IsWoodshedMissing)
        {
            _cache.Add(new LootData(FirstGift));
            return;
        }
        // These rows are for all villages of the road.
        var rows = DataManager.Base.Map.Dictionary[0].StrangerRewardConfig;
        var factor = ((MaterialData)rows[0].Reward[0].Data!).Value;
        var workshops = _soConstruction.All.Where(CanGive).ToList();
        var most = workshops.Select(workshop => Need(Product(workshop, factor))).DefaultIfEmpty().Max();
        workshops.RemoveAll(workshop => !NextJob.IsShort(workshop) && Need(Product(workshop, factor)) < Trifle * most);
        foreach (var row in Draw(rows))
        {
            if (row == rows[0]) AddProduct(workshops, factor);
            else if (row == rows[^2]) AddFuel(((MaterialData)row.Reward[0].Data!).Value);
            else foreach (var loot in row.Reward) AddReward(loot);
        }
        foreach (var loot in More)
            if (_cache.Count < Count) AddReward(new LootData(loot));
        if (_cache.Count < 2 || !IsRandomReward()) return;
        var only = _cache.Random()!;
        _cache.Clear();
        _cache.Add(only);
    }

    /// <summary>Goods of several workshops may come together, all else comes once.</summary>
    List<StrangerRewardConfigEntity> Draw(List<StrangerRewardConfigEntity> rows)
    {
        var odds = rows.Select(row => row == rows[0] ? row.Rate : Odds(rows, row)).ToArray();
        List<StrangerRewardConfigEntity> drawn = [];
        while (drawn.Count < Count && odds.Sum() > 0)
        {
            var index = MathExtension.RandomIndexRate(odds);
            drawn.Add(rows[index]);
            if (index > 0) odds[index] = 0;
        }
        return drawn;
    }

    /// <summary>By how many hundredths more of their gifts are gems if so much is added to the odds, while nobody is in need.</summary>
    internal static double MoreGems(double added)
    {
        var rows = DataManager.Base.Map.Dictionary[0].StrangerRewardConfig;
        var (goods, gems) = (rows[0].Rate, rows[^1].Rate);
        return 100 * ((gems + added) / (goods + gems + added) * (goods + gems) / gems - 1);
    }

    float Odds(List<StrangerRewardConfigEntity> rows, StrangerRewardConfigEntity row)
    {
        if (row == rows[^1]) return row.Rate + Math.Max(0, 100 * (float)_soGardenStat.GetStatValue(StatType.RatioStrangeGem));
        if (row == rows[^2]) return IsFuelLow() ? row.Rate : 0;
        return row.Reward[0].Data is StatData need && Config.Stranger_RewardStatMilestone.Exists(limit => limit.Type == need.Type && _soWorker.StatPercent(need.Type) < limit.Value) ? row.Rate : 0;
    }

    static FurnaceConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;
    static FurnaceType Fire => DataManager.Save.Furnace.State == FurnaceType.Off ? FurnaceType.Normal : DataManager.Save.Furnace.State;
    static bool IsFuelLow() => Furnace is { } furnace && furnace.Minutes(Fire) < Config.Stranger_RewardFurnaceSupplyMilestone;

    void AddFuel(double minutes)
    {
        if (Furnace is not { } furnace) return;
        var fuel = furnace.Supply(Fire);
        fuel.Multiply(60 * minutes);
        AddReward(fuel.ToLootData());
    }

    /// <summary>So many minutes of a workshop in which everybody works; never of the same one twice. What something waits for comes before all else, then mostly what is short.</summary>
    void AddProduct(List<BaseConstruction> workshops, double factor)
    {
        if (workshops.Count == 0) return;
        var isAnythingShort = DataManager.Save.Map.Id > 0 && workshops.Exists(NextJob.IsShort);
        var workshop = workshops[Math.Max(0,
            MathExtension.RandomIndexRate([.. workshops.Select(workshop => isAnythingShort && !NextJob.IsShort(workshop)
                ? 0 : workshop.Entity.Stranger * Need(Product(workshop, factor)))]))];
        workshops.Remove(workshop);
        if (Product(workshop, factor) is not { Value: > 0 } product) return;
        // Nobody brings a part of a ham.
        product.Value = Math.Max(1, Math.Round(product.Value));
        AddReward(product.ToLootData());
    }

    MaterialData? Product(BaseConstruction workshop, double factor)
    {
        var product = _soConstruction.GetProduct(workshop, DailyEntity.Minutes, DailyEntity.Rate, true);
        product?.Multiply(factor * WorkShare.InPlay(workshop) * (DataManager.Save.Map.Id == 0 ? AtFirst : IsBurntOrEaten(workshop) ? 1 : Armful));
        // Hunters bring theirs home at once, and everybody has seen how much that is.
        if (product is not null && workshop is HuntingConstruction) product.Value = Math.Max(product.Value, workshop.Data.GetProduct(workshop.MaxActor())?.Value ?? 0);
        return product;
    }

    bool IsBurntOrEaten(BaseConstruction workshop) => Furnace?.Supply(Fire).Type == workshop.Entity.Product?.Type || _soConstruction.GetRawFoodConstruction().Contains(workshop);

    /// <summary>How much of a store would come from the gift.</summary>
    static float Need(MaterialData? gift) => gift is { Value: > 0 } ? (float)(gift.Value / (gift.Value + Math.Max(0, gift.Save.Value))) : 0;

    static bool CanGive(BaseConstruction workshop) =>
        !workshop.Save.Lock && !_cantProduct.Contains(workshop.Entity.Type) && workshop.Entity.Stranger > 0 && workshop.Data.GetBaseProduct() is { Value: not 0 };

    void AddReward(LootData loot)
    {
        var (gift, factor) = (loot.Clone(), _soGardenStat.GetStatValue(StatType.ProfitAds));
        gift.Multiply(factor);
        if (factor != 1 && gift.Value <= Small) gift.SetValue(Math.Floor((float)gift.Value));
        // Nobody chooses between much wood and less of it.
        var twin = gift.Data is MaterialData good ? _cache.FindIndex(other => other.Data is MaterialData { Type: var type } && type == good.Type) : -1;
        if (twin < 0) _cache.Add(gift);
        else if (_cache[twin].Value < gift.Value) _cache[twin] = gift;
    }

    static Sprite? PictureOf(LootData loot) => loot.Data switch
    {
        MaterialData material => Sprites.Find("Material", material.Type.ToIcon()),
        StatData stat => Sprites.Find("Stat", stat.Type.ToString()),
        _ => null,
    };
}
