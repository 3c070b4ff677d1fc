namespace Brindlemoor.Game;

/// <summary>What a storm takes from the work, and what a hot fire keeps of it and burns for that: in plain numbers, before it comes and after it.</summary>
sealed class StormToll
{
    const double Minute = 60;

    SOTemperature _temperature = null!;
    SOTemperatureSnowStorm _storm = null!;
    SOConstructionTrackingProduction _made = null!;
    MaterialType _good;
    double _kept, _lost, _burnt;

    /// <summary>Nobody thanks a fire for work that was done anyway.</summary>
    public bool IsKept => _kept >= 1;
    public bool IsLost => !IsKept && _lost >= 1;

    public void Clear() => (_good, _kept, _lost, _burnt) = (Good, 0, 0, 0);

    /// <summary>A second passes. Who sleeps or eats loses nothing, but some may work on by night.</summary>
    public void Look()
    {
        if (_storm.Share >= 0 || Furnace is not { } furnace) return;
        var isHot = DataManager.Save.Furnace.State == FurnaceType.Boost;
        if (isHot) _burnt += furnace.Supply(FurnaceType.Normal).Value;
        if (DataManager.Save.TimeModel.Model is not { State: var activity }) return;
        var (now, made) = (_temperature.GetStat(StatType.Temperature), Made(_good, activity));
        _lost += made * (Missing(now) - Missing(now - _storm.Share));
        if (isHot) _kept += made * (Missing(furnace.WarmthAt(FurnaceType.Normal)) - Missing(now));
    }

    /// <summary>Told when it is over: one sees whether one was right. Nothing if nobody has felt it.</summary>
    public string Tell()
    {
        if (Furnace is not { } furnace || !IsKept && !IsLost) return "";
        if (IsKept) return Localisation.Get("SnowStorm/Kept", Show(_good, _kept), Show(furnace.Supply(FurnaceType.Normal).Type, _burnt));
        var wasPlain = DataManager.Save.Furnace.State == FurnaceType.Normal;
        return Localisation.Get(wasPlain ? "SnowStorm/LostToSmallFire" : "SnowStorm/Lost", Show(_good, _lost), Show(Burns(furnace)));
    }

    /// <summary>What the rest of it will take with such a fire.</summary>
    public double Takes(FurnaceConstruction furnace, FurnaceType fire)
    {
        var warmth = furnace.WarmthAt(fire);
        return Sum(change => Missing(warmth + change));
    }

    /// <summary>The largest share of their work that anybody loses with such a fire. It can be none though it gets cold, while all rest.</summary>
    public double Worst(FurnaceConstruction furnace, FurnaceType fire)
    {
        var (warmth, worst) = (furnace.WarmthAt(fire), 0.0);
        foreach (var (change, activity) in _storm.Ahead)
            if (activity == StateType.Work || activity == StateType.Sleep && NightWork.IsPlanned) worst = Math.Max(worst, Missing(warmth + change));
        return worst;
    }

    /// <summary>How much less that is with a hot one.</summary>
    public double Keeps(FurnaceConstruction furnace)
    {
        var (plain, hot) = (furnace.WarmthAt(FurnaceType.Normal), furnace.WarmthAt(FurnaceType.Boost));
        return Sum(change => Missing(plain + change) - Missing(hot + change));
    }

    /// <summary>Whether a hot fire keeps more than it burns for that. Where it burns something else, nobody but the player can say.</summary>
    public bool IsWorthIt(FurnaceConstruction furnace) => Burns(furnace) is var burnt && (burnt.Type != Good || Keeps(furnace) > burnt.Value);

    /// <summary>Of all that is made until it is over.</summary>
    double Sum(Func<double, double> share)
    {
        var (good, last, made, sum) = (Good, StateType.None, 0.0, 0.0);
        foreach (var (change, activity) in _storm.Ahead)
        {
            if (activity != last) made = Made(good, last = activity);
            if (made > 0) sum += made * share(change);
        }
        return sum;
    }

    public string Show(double taken) => Show(Good, taken);
    public static string Show(MaterialData burnt) => Show(burnt.Type, burnt.Value);

    /// <summary>What a hot fire burns beyond a plain one until it is over. Before it comes nobody needs one.</summary>
    public static MaterialData Burns(FurnaceConstruction furnace)
    {
        var burnt = furnace.Supply(FurnaceType.Normal);
        burnt.Value *= DataManager.Save.Temperature is { SnowStormStatus: TemperatureSnowStormStatus.Doing, ExecuteSecondsSnowStorm: var left }
            ? left : DataManager.Live.Config.Temperature_SnowStorm_TimeDurationSeconds;
        return burnt;
    }

    static string Show(MaterialType good, double amount) => $"{Math.Ceiling(amount).Show()} <sprite name=Material/{good.ToIcon()}>";

    /// <summary>Nearly all is paid with logs. Where nobody saws, it is told in what is made there.</summary>
    MaterialType Good => _made.GetProductionAtWork(MaterialType.Wood) > 0 ? MaterialType.Wood : Other;

    /// <summary>Apart from the question, which nearly always ends with wood and is asked all the time.</summary>
    MaterialType Other => _made.Production.Keys.FirstOrDefault(good => _made.GetProductionAtWork(good) > 0, MaterialType.Wood);

    /// <summary>In a second of a day on which nobody is cold, or of its night.</summary>
    double Made(MaterialType good, StateType activity) => ShareOf(good, activity) * _made.GetProductionAtWork(good) / Minute / _temperature.GetStat(StatType.Profit);

    /// <summary>Of what is made at work, as much as those make who work on by night.</summary>
    double ShareOf(MaterialType good, StateType activity) => activity switch
    {
        StateType.Work => 1,
        StateType.Sleep when _made.GetProduction(good, StateType.Work) is > 0 and var byDay => _made.GetProduction(good, StateType.Sleep) / byDay,
        _ => 0,
    };

    internal static FurnaceConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    /// <summary>How much of the work isn't done for the cold.</summary>
    internal static double Missing(double warmth) => Math.Max(0, -FurnaceConstruction.ProfitAt(warmth));

    internal static string ShowShare(double share) => $"{share * 100:0.#}%";
}
