namespace Brindlemoor.Game;

/// <summary>The furnace. It eats its fuel second by second and goes out when there is none left.</summary>
public sealed class FurnaceConstruction : BaseConstruction
{
    const int SecondsOfMinute = 60;
    /// <summary>Days of the village for which it is worked out how long a store lasts.</summary>
    const int Farthest = 100;

    SOTimeManager _clock = null!;
    SOTimeModel _soTimeModel = null!;
    SOConstructionTrackingProduction _made = null!;
    SOConstructionTrackingConsumption _used = null!;
    SOTemperature _temperature = null!;
    SOTemperatureFurnace _fire = null!;
    SOTemperatureTime _night = null!;
    SOTemperatureSnowStorm _storm = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    internal UIWarningFurnaceConstruction uiFurnace = null!;

    public FurnaceSave FurnaceSave => DataManager.Save.Furnace;

    /// <summary>As it burns now, or would if it was lit.</summary>
    public FurnaceType Lit => FurnaceSave.State == FurnaceType.Off ? FurnaceType.Normal : FurnaceSave.State;

    /// <summary>How much is made on a calm day as against now. Night and storms last only while somebody is in the village: work done without him knows neither.</summary>
    public double Calm => (1 + ProfitAt(_temperature.GetStat(StatType.Temperature) - _night.Share - _storm.Share)) / _temperature.GetStat(StatType.Profit);

    /// <summary>With the torches around it: of one that is half behind the sheet only a flame would look out.</summary>
    protected override Rect Seen
    {
        get
        {
            const float torches = 1.8f;
            var fire = Extent;
            return fire with { Y = fire.Y - torches, Height = fire.Height + torches };
        }
    }

    public override void Enter()
    {
        base.Enter();
        uiFurnace.Set(this);
        _tick.Action = Burn;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>What it burns in a second.</summary>
    public MaterialData Supply() => Supply(FurnaceSave.State);
    public MaterialData Supply(FurnaceType state) => Data.GetFuel((double)state / SecondsOfMinute);
    public MaterialData BurntInAMinute(FurnaceType state) => Data.GetFuel((double)state);

    /// <summary>For how long there is fuel.</summary>
    public double Minutes() => Minutes(FurnaceSave.State);
    public double Minutes(FurnaceType state) => BurntInAMinute(state) is { Value: > 0 } burnt ? burnt.Save.Value / burnt.Value : double.PositiveInfinity;

    /// <summary>When it goes out if all go on with what they do now; never where they make as much as is used, or get up again before that.</summary>
    /// <param name="price">Fuel that is about to be spent on something else.</param>
    public double MinutesToEnd(double price = 0) => MinutesToEnd(Supply().Type, price, 0);

    /// <summary>The same while people rest, when nobody knows yet what their work will add; for ever where that is enough. A cold furnace tells of the fire that it could have.</summary>
    public double Left => FurnaceSave.State == FurnaceType.Off ? Minutes(Lit) : MinutesToEnd() is var left && double.IsFinite(left) ? left : Forecast(BurntInAMinute(FurnaceSave.State));

    /// <summary>What a price leaves for the fire, if it takes fuel and the rest would be burnt in a few minutes.</summary>
    public double? Scraps(MaterialData price)
    {
        var burnt = BurntInAMinute(FurnaceSave.State);
        var left = burnt.Save.Value - price.Value;
        return price.Type == burnt.Type && left >= 0 && left < burnt.Value * DataManager.Live.Config.Furnace_WarningUpgradeMinutes ? left : null;
    }

    /// <summary>The same of the next tier, if it burns something else; none if it doesn't.</summary>
    /// <param name="prices">What the tier costs.</param>
    public double? MinutesToEndOfNext(IReadOnlyList<MaterialData> prices) => BurntByNext(FurnaceSave.State) is var next && next.Type == Supply().Type ? null
        : MinutesToEnd(next.Type, prices.Where(price => price.Type == next.Type).Sum(static price => price.Value).ToDouble(), next.Value);

    /// <summary>What a minute burns with the next tier.</summary>
    public MaterialData BurntByNext(FurnaceType state)
    {
        var (now, next) = (DataManager.Base.Map.Data.FuelOf(Save.Tier), DataManager.Base.Map.Data.FuelOf(Save.Tier + 1));
        return new MaterialData { Type = next.Type, Value = BurntInAMinute(state).Value / now.Value * next.Value };
    }

    /// <param name="more">What is burnt in a minute besides all that is used now.</param>
    double MinutesToEnd(MaterialType fuel, double price, double more)
    {
        var now = DataManager.Save.TimeModel.Model!;
        var lost = FurnaceSave.State == FurnaceType.Off ? 0 : more + _used.GetConsumption(fuel, now.State) - _made.GetProduction(fuel, now.State);
        if (lost <= 0) return double.PositiveInfinity;
        var left = Math.Max(0, new MaterialData { Type = fuel }.Save.Value - price) / lost;
        var rest = _soTimeModel.Until(StateType.Work, now) * (double)DataManager.Live.Config.Time_SecondsGameMinutesInGame / SecondsOfMinute;
        return now.State != StateType.Work && left > rest ? double.PositiveInfinity : left;
    }

    /// <summary>For how many minutes there would be fuel for such a fire, the nights counted in which nobody makes any; for ever where a whole day makes as much as it burns.</summary>
    /// <param name="burnt">In a minute.</param>
    /// <param name="price">Fuel that is spent before.</param>
    public double Forecast(MaterialData burnt, double price = 0)
    {
        var day = _soTimeModel.DayFrom(DataManager.Save.TimeModel.Model!).ConvertAll(part => (part.Minutes, Lost: burnt.Value - _made.GetProduction(burnt.Type, part.Activity)));
        var (left, lasted, isLess) = (Math.Max(0, burnt.Save.Value - price), 0.0, day.Sum(static part => part.Minutes * part.Lost) > 0);
        for (var days = 0; days < (isLess ? Farthest : 1); days++)
            foreach (var (minutes, lost) in day)
            {
                if (lost * minutes > left) return lasted + left / lost;
                left -= lost * minutes;
                lasted += minutes;
            }
        return isLess ? lasted : double.PositiveInfinity;
    }

    /// <summary>Whether nobody would work more slowly for the cold, as it is now, at such a fire.</summary>
    public bool IsEnough(FurnaceType state) => ProfitAt(WarmthAt(state)) >= 0;

    /// <summary>How warm the village would be at once.</summary>
    public double WarmthAt(FurnaceType state) => _temperature.GetStat(StatType.Temperature) - _fire.Share + DataManager.Live.Config.GetFurnaceHeat(state, Save.Tier);

    internal static double ProfitAt(double warmth) => DataManager.Live.Config.GetTemperatureProfit(warmth).Profit;

    public void SetState(FurnaceType state) => FurnaceSave.SetState(state);

    /// <summary>Whoever taps "Light the fire" finds no window that asks him the same.</summary>
    internal override bool Answer()
    {
        if (!IsWaiting) return false;
        SetState(FurnaceType.Normal);
        return true;
    }

    /// <summary>A switch that is on is switched off, and the boost falls back to the normal fire.</summary>
    public void Toggle(FurnaceType requested) => SetState((requested, FurnaceSave.State) switch
    {
        (FurnaceType.Boost, not FurnaceType.Boost) => FurnaceType.Boost,
        (FurnaceType.Boost, _) or (_, FurnaceType.Off) => FurnaceType.Normal,
        _ => FurnaceType.Off,
    });

    void Burn()
    {
        if (FurnaceSave.State == FurnaceType.Off || _clock.IsHeld) return;
        var need = Supply();
        if (!need.IsEnough())
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Out of heating materials");
            FurnaceSave.GoOut();
        }
        // Until the player has tasks, the fire costs nothing.
        else if (DataManager.Save.Tutorial.Has(Lesson.Tasks)) need.Saves.Subtract(need);
    }

    /// <summary>It is cold though there is something to burn: before anything else the player should light it. The first time a lesson says so.</summary>
    public static bool IsWaiting => DataManager.Save is { Furnace.State: FurnaceType.Off, Tutorial: { CurTut: 0 } lessons } && lessons.Has(Lesson.FirstFire)
        && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace && furnace.Minutes(FurnaceType.Normal) >= 1;

    /// <summary>The player has just arrived in a village where no lesson tells him to light it, and that comes before all else.</summary>
    public static bool IsAwaited => DataManager.Save is { Map.Id: > 0, Furnace: { State: FurnaceType.Off, WentOut: false } }
        && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { Save.Tier: 0 };
}
