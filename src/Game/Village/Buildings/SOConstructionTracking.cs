namespace Brindlemoor.Game;

/// <summary>The share of its time in which a building really works, as the books count it.</summary>
static class WorkShare
{
    public static double Of(BaseConstruction construction)
    {
        var config = DataManager.Live.Config;
        if (construction.Entity.Type == ConstructionType.Furnace || DataManager.Live.Local.Mode != GameMode.Normal) return 1;
        if (construction is HuntingConstruction) return InPlay(construction) / SOConstruction.MeatShare;
        var share = DataManager.Save.OT.GetOT(construction.Entity.Id) ? config.Statistic_OTProductModifier : config.Statistic_NormalProductModifier;
        return construction.Entity.Type == ConstructionType.Canteen ? Math.Min(share, Cooking(construction)) : share;
    }

    /// <summary>The same while people work. Hunters and cooks work by the meal and not by the hour.</summary>
    public static double AtWork(BaseConstruction construction) =>
        construction.Entity.Type == ConstructionType.Canteen || construction is HuntingConstruction ? Of(construction) : 1;

    /// <summary>The same at one time of the day: who has to work on does so by night too, and gets less done.</summary>
    public static double During(StateType activity, BaseConstruction construction) =>
        activity == StateType.Work || construction is HuntingConstruction || construction.Entity.Type is ConstructionType.Canteen or ConstructionType.Furnace ? AtWork(construction)
        : activity == StateType.Sleep && DataManager.Save.OT.GetOT(construction.Entity.Id) ? Assets.Get<SOGardenStat>().NightProfit : 0;

    /// <summary>How much more often a piece of work is done while somebody plays than its row says: hunters come home from a round twice a day.</summary>
    public static double InPlay(BaseConstruction construction) =>
        construction is HuntingConstruction && DataManager.Live.Local.Mode == GameMode.Normal ? construction.Data.GetStat(StatType.TimeWork) / HuntingConstruction.RoundSeconds : 1;

    /// <summary>Those who cook there have time left when everybody has a meal: one more would only stand beside them.</summary>
    public static bool FeedsAll(BaseConstruction construction) =>
        construction is CanteenConstruction { Actors.Count: > 0 } && Cooking(construction) < DataManager.Live.Config.Statistic_NormalProductModifier;

    /// <summary>Cooks rest as soon as there is a meal for everybody.</summary>
    static double Cooking(BaseConstruction canteen)
    {
        if (SOConstruction.Instance?.GetProduct(canteen, 1, 1, false) is not { Value: > 0 } cooked) return 1;
        var eaten = DataManager.Save.Worker.Alive.Count * Assets.Get<SOTimeModel>().Model.Count(static part => part.State == StateType.Eat);
        return eaten / TimeModel.MinutesOf(DataManager.Live.Config) / cooked.Value;
    }
}

/// <summary>Keeps the books on what the village makes in a minute.</summary>
public sealed class SOConstructionTrackingProduction : SOEntity
{
    SOConstruction _sOConstruction = null!;
    Variable<bool> varBoost = null!;
    internal List<MaterialType> _excludeMats = [];

    /// <summary>Who makes what, whether built or not.</summary>
    public OrderedDictionary<MaterialType, List<BaseConstruction>> Production { get; } = [];

    public override void Init()
    {
        base.Init();
        Production.Clear();
        foreach (var construction in _sOConstruction.All)
            if (construction.Entity.Product is { Type: var type } && IsTrackingMaterial(type)) Production.ListOf(type).Add(construction);
    }

    public override void Exit()
    {
        base.Exit();
        Production.Clear();
    }

    public bool IsTrackingMaterial(MaterialType type) => !_excludeMats.Contains(type) && !DataManager.Base.Map.Data.Infinity.Contains(type);

    /// <summary>On the average of day and night.</summary>
    public double GetProduction(MaterialType type) => GetProduction(type, 0, static (_, maker) => WorkShare.Of(maker));

    /// <summary>While people work, by day: so it can be planned with at any hour.</summary>
    public double GetProductionAtWork(MaterialType type) => GetProduction(type, this, static (books, maker) => books.ShareAtWork(maker));

    /// <summary>The same of one building.</summary>
    public double GetProductionAtWork(BaseConstruction maker) => (InAMinute(maker) * ShareAtWork(maker)).ToDouble();

    /// <summary>As its own window tells it: what is doubled for some minutes is no measure of who works there.</summary>
    public double GetUsualProduction(BaseConstruction maker) => (InAMinute(maker) * PaceAtWork(maker)).ToDouble();

    /// <summary>Cooks are told by what they could cook: they stop when everybody has a meal.</summary>
    static double PaceAtWork(BaseConstruction maker) => maker.Entity.Type == ConstructionType.Canteen ? 1 : WorkShare.AtWork(maker);

    double ShareAtWork(BaseConstruction maker) => PaceAtWork(maker) * (varBoost.Value && Constant.CanX2Boost(maker.Entity.Type) ? DataManager.Live.Config.Boost_XValue : 1);

    /// <summary>At one time of the day.</summary>
    public double GetProduction(MaterialType type, StateType activity) => GetProduction(type, activity, WorkShare.During);

    /// <summary>Somebody could make it, but nobody works there.</summary>
    public bool IsUnstaffed(MaterialType type) => Production.GetValueOrDefault(type) is { } makers && makers.Exists(static maker => !maker.Save.Lock)
        && makers.TrueForAll(static maker => maker.Actors.Count == 0);

    /// <summary>A storm asks for it all the time: closures would be garbage.</summary>
    double GetProduction<T>(MaterialType type, T at, Func<T, BaseConstruction, double> share)
    {
        if (!Production.TryGetValue(type, out var makers)) return 0;
        var sum = 0.0;
        foreach (var maker in makers) sum += InAMinute(maker) * share(at, maker);
        return sum.ToDouble();
    }

    double InAMinute(BaseConstruction maker) => _sOConstruction.GetProduct(maker, 1, 1, false)?.Value ?? 0;

    public List<MaterialData> GetProductions() => [.. Production.Keys.Select(type => new MaterialData { Type = type, Value = GetProduction(type) })];
}

/// <summary>Keeps the books on what the village uses up in a minute.</summary>
public sealed class SOConstructionTrackingConsumption : SOEntity
{
    SOConstruction _sOConstruction = null!;
    Event<int> _evtUpgradeDoneConstruction = null!;
    Event<Vector2> _evtUpdateTrackingConsumptionTable = null!;
    internal List<MaterialType> _excludeMats = [];

    /// <summary>Who needs what, whether built or not.</summary>
    public OrderedDictionary<MaterialType, List<BaseConstruction>> Consumption { get; } = [];
    public BaseConstruction? Furnace { get; private set; }

    public override void Init()
    {
        base.Init();
        Consumption.Clear();
        Furnace = _sOConstruction.GetOnly(ConstructionType.Furnace);
        foreach (var construction in _sOConstruction.All)
            foreach (var type in GetConsumptionTypes(construction))
                if (IsTrackingMaterial(type)) AddTracking(type, construction);
        Hear(_evtUpgradeDoneConstruction, OnConstructionUpgradeDone);
    }

    public bool IsTrackingMaterial(MaterialType type) => !_excludeMats.Contains(type);
    public bool IsTrackingConstruction(BaseConstruction? construction) => construction is BaseWorkingConstruction || construction != null && construction!.Entity.Type == ConstructionType.Furnace;

    public List<MaterialType> GetConsumptionTypes(BaseConstruction? construction)
    {
        if (!IsTrackingConstruction(construction)) return [];
        if (construction!.Entity.Type == ConstructionType.Furnace) return [.. construction.Data.GetSupply(1).Select(static fuel => fuel.Type)];
        return construction.Entity.Product is { } product ? [.. DataManager.Base.Material.Get(product.Type).Source.Select(static part => part.Type)] : [];
    }

    public void AddTracking(MaterialType type, BaseConstruction construction) => Consumption.ListOf(type).Add(construction);

    public void RemoveTracking(MaterialType type, BaseConstruction construction)
    {
        if (Consumption.TryGetValue(type, out var users)) users.Remove(construction);
    }

    /// <summary>What each building uses of a material; one that isn't built uses none.</summary>
    public Dictionary<BaseConstruction, double> GetConsumptions(MaterialType type) => GetConsumptions(type, WorkShare.Of);

    Dictionary<BaseConstruction, double> GetConsumptions(MaterialType type, Func<BaseConstruction, double> share)
    {
        var used = new Dictionary<BaseConstruction, double>();
        foreach (var user in Consumption.GetValueOrDefault(type, []))
            used[user] = (_sOConstruction.GetConsumption(user, 1, 1, false) ?? []).Where(part => part.Type == type).Sum(part => part.Value * share(user)).ToDouble();
        return used;
    }

    /// <summary>On the average of day and night.</summary>
    public double GetConsumption(MaterialType type) => GetConsumptions(type).Values.Sum().ToDouble();

    /// <summary>At one time of the day.</summary>
    public double GetConsumption(MaterialType type, StateType activity) => GetConsumptions(type, user => WorkShare.During(activity, user)).Values.Sum().ToDouble();

    /// <summary>While people work.</summary>
    public Dictionary<BaseConstruction, double> GetConsumptionsAtWork(MaterialType type) => GetConsumptions(type, WorkShare.AtWork);

    public List<MaterialData> GetConsumptions() =>
        [.. Consumption.Keys.Except(DataManager.Base.Map.Data.Infinity).Select(type => new MaterialData { Type = type, Value = GetConsumption(type) })];

    /// <summary>The furnace may burn something else from now on.</summary>
    void OnConstructionUpgradeDone(int id)
    {
        if (Furnace == null || id != Furnace!.Save.Id) return;
        var map = DataManager.Base.Map.Data;
        var (old, now) = (map.FuelOf(Furnace.Save.Tier - 1).Type, map.FuelOf(Furnace.Save.Tier).Type);
        if (old == now) return;
        RemoveTracking(old, Furnace);
        AddTracking(now, Furnace);
        _evtUpdateTrackingConsumptionTable.Raise(new((int)old, (int)now));
    }
}

/// <summary>Notes, before the player leaves for an adventure, what a minute of work at home is worth: that is found on the way.</summary>
public sealed class SOMaterialConstructionProduct : SOEntity
{
    SOConstruction _soConstruction = null!;
    SOMaterial _materialProduction = null!;
    readonly List<float> _cacheRate = [];

    public void CacheMaterialProductionInOneMinute()
    {
        _materialProduction.All.Clear();
        var ids = new List<int>();
        foreach (var construction in _soConstruction.GetAllProductionConstruction())
        {
            if (_soConstruction.GetProduct(construction, 1, DataManager.Live.Config.Construction_OTRatioOrangeElixir.Y, false) is not { } product) continue;
            ids.Add(construction.Entity.Id);
            _materialProduction.All.Add(product);
        }
        Cache(ids);
    }

    /// <summary>How likely each of these buildings is drawn. The last one, the village's best, can have a bonus.</summary>
    public void Cache(List<int> idConstructions)
    {
        _cacheRate.Clear();
        var rows = DataManager.Base.Map.DataNormal.DictionaryConfigRewardMaterialMap;
        foreach (var id in idConstructions)
        {
            var row = rows.GetValueOrDefault(id);
            var isBest = id == idConstructions[^1] && row?.TriggerBonusType == TriggerBonusType.HighestBuilding;
            _cacheRate.Add((row?.Rate ?? 0) + (isBest ? row!.BonusRate : 0));
        }
    }

    /// <summary>The place of one of them in the list; -1 when there is none.</summary>
    public int GetRandomConstructionIndex() => MathExtension.RandomIndexRateArray(MathExtension.ToRateArray(_cacheRate));
}

/// <summary>Amounts of materials that scenes hand to each other.</summary>
public sealed class SOMaterial : Asset
{
    public List<MaterialData> All { get; } = [];
}

/// <summary>Tells whether paying a price would leave the furnace without fuel in a few minutes.</summary>
public sealed class SOConstructionWarningFurnace : SOEntity
{
    SOConstruction _soConstruction = null!;

    /// <param name="isForFurnace">Its next tier is paid, which may burn something else.</param>
    public bool IsWarning(IReadOnlyList<MaterialData> materials, bool isForFurnace = false)
    {
        // Until the player has tasks, the fire costs nothing.
        if (DataManager.Save is not { Tutorial: var had, Furnace: { State: not FurnaceType.Off, DontShowWarningAgain: false } } || !had.Has(Lesson.Tasks)
            || _soConstruction.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction furnace) return false;
        var (fuel, least) = (furnace.Supply().Type, DataManager.Live.Config.Furnace_WarningUpgradeMinutes);
        // Asked for each level while a button is held.
        for (var i = 0; i < materials.Count; i++)
            if (materials[i].Type == fuel && furnace.MinutesToEnd(materials[i].Value) <= least) return true;
        return isForFurnace && furnace.MinutesToEndOfNext(materials) <= least;
    }
}
