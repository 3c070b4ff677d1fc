namespace Brindlemoor.Game;

/// <summary>The furnace. It eats its fuel second by second and goes out when there is none left.</summary>
public sealed partial class FurnaceConstruction : BaseConstruction
{
    const int SecondsOfMinute = 60;
    /// <summary>Minutes of fire that nobody counts any more.</summary>
    const double Endless = 1e6, Soon = 2, Hour = 60, Foreseeable = 24 * Hour;
    /// <summary>The share of the fuel that comes or goes before all who tell how long it lasts look again.</summary>
    const double Notable = 0.05;
    /// <summary>In the village's minutes.</summary>
    public const int Day = 24 * 60;
    /// <summary>In the same: how closely one looks ahead.</summary>
    const int Step = 10;

    SOConstruction _registry = null!;
    SOTimeManager _clock = null!;
    SOTimeModel _soTimeModel = null!;
    SOGardenStat _soGardenStat = null!;
    SOTemperature _temperature = null!;
    SOTemperatureTime _night = null!;
    SOTemperatureSnowStorm _storm = null!;
    Event _evtFuelChange = null!;
    Event<string> _evtFireNews = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    internal UIWarningFurnaceConstruction uiFurnace = null!;
    /// <summary>What it burns, and how much of it there was when that was last told.</summary>
    MaterialType _fuel;
    double _stock;

    public FurnaceSave FurnaceSave => DataManager.Save.Furnace;

    public override void Enter()
    {
        base.Enter();
        uiFurnace.Set(this);
        _fuel = Supply(FurnaceType.Normal).Type;
        // At first not all that warms the village is there yet: it would seem cold.
        _tick.Action = Burn;
        _tick.Register();
        _tick.Action = () =>
        {
            if (_clock.IsHeld) return;
            Tend();
            Burn();
        };
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    public override void UpgradeTierSuccess()
    {
        base.UpgradeTierSuccess();
        if (Supply(FurnaceType.Normal).Type is var fuel && fuel != _fuel) Tell(Localisation.Get("Fire/NewFuel", fuel.ToNameText(), _fuel.ToNameText()));
        if (FurnaceSave.State == FurnaceType.Boost) EnjoyedUntil = Time.Now + Enjoyed * DataManager.Live.Config.Time_SecondsGameMinutesInGame;
    }

    /// <summary>What it burns in a second.</summary>
    public MaterialData Supply() => Supply(FurnaceSave.State);
    public MaterialData Supply(FurnaceType state) => Data.GetSupply((double)state / SecondsOfMinute)[0];
    public MaterialData BurntInAMinute(FurnaceType state) => Data.GetSupply((double)state)[0];

    internal static bool IsStorm => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing;

    /// <summary>
    /// When the fire goes out, with all that the village adds to its fuel by then; without end when it adds enough, or when
    /// nothing burns.
    /// </summary>
    public double Minutes() => Minutes(FurnaceSave.State);

    /// <summary>The same in words.</summary>
    public string TimeLeftWith(FurnaceType state) => SayLeft(Supply(state), state, 0);

    /// <summary>
    /// Where more comes in than burns, or nearly so much that each worker's step would change it by weeks, it says that. Only a hoard tells for how
    /// many days it would last alone.
    /// </summary>
    string SayLeft(MaterialData burnt, FurnaceType state, double price, int tiers = 0)
    {
        if (Minutes(burnt, state, price, tiers) is var minutes && minutes <= Foreseeable) return Say(minutes);
        // It could last longer than any clock can tell.
        var alone = burnt.Value > 0 ? Math.Min((burnt.Save.Value - price) / burnt.Value / SecondsOfMinute, Endless) : Endless;
        return alone < Foreseeable ? Localisation.Get("Furnace/ComesIn") : Localisation.Get("Furnace/Over", Say(Math.Floor(alone / Foreseeable) * Foreseeable));
    }

    /// <summary>Wherever the village tells how long its fuel lasts, it says the same; the seconds only when they matter.</summary>
    public static string Say(double minutes) => TimeSpan.FromMinutes(minutes < Soon ? minutes : Math.Floor(minutes)).Show();

    /// <param name="price">Fuel that is about to be spent on something else.</param>
    public double Minutes(FurnaceType state, double price = 0) => Minutes(Supply(state), state, price);

    /// <summary>What it burns in a second when it has its next tier.</summary>
    public MaterialData NextSupply(FurnaceType state)
    {
        var (fuels, burnt) = (DataManager.Base.Map.Data.FurnaceSupply, Supply(state));
        // Less what a hero saves.
        var (now, next) = (fuels[Math.Min(Save.Tier, fuels.Count - 1)].Material, fuels[Math.Min(Save.Tier + 1, fuels.Count - 1)].Material);
        return new MaterialData { Type = next.Type, Value = burnt.Value / now.Value * next.Value };
    }

    /// <summary>When the fire goes out once the next tier is paid and burns, or a cold furnace is lit with it.</summary>
    public double MinutesWithNextTier() => MinutesWithNextTier(Lit);

    /// <summary>The same if it burnt so.</summary>
    public double MinutesWithNextTier(FurnaceType state)
    {
        var burnt = NextSupply(state);
        return Minutes(burnt, state, PriceIn(burnt.Type), 1);
    }

    /// <summary>Fuel that lasts as long as anybody can foresee would then come to an end.</summary>
    public bool IsDearNextTier => Minutes(Lit) > Foreseeable && MinutesWithNextTier() <= Foreseeable;

    /// <summary>The same in words, as the furnace tells it afterwards.</summary>
    public string TimeLeftWithNextTier()
    {
        var burnt = NextSupply(Lit);
        return SayLeft(burnt, Lit, PriceIn(burnt.Type), 1);
    }

    /// <summary>What the next tier takes of it, unless that is paid already.</summary>
    double PriceIn(MaterialType fuel) => Save.IsUpgrading ? 0 : UpgradeTier!.MaterialRequire.Where(price => price.Type == fuel).Sum(static price => price.Value);

    /// <summary>With so little fuel the fire goes out before people work again, or in a few minutes.</summary>
    public bool IsTooLittle(double minutes) => minutes <= Enough;

    /// <summary>Fuel that doesn't last from one morning to the next.</summary>
    public bool IsShorterThanDay(double minutes) => minutes <= Day * MinuteLength;

    /// <summary>What there should be in store where it lasts only for so many minutes, for a fire from one morning to the next.</summary>
    /// <param name="burnt">What that fire takes in a second.</param>
    public MaterialData NeedForDay(double minutes, MaterialData burnt)
    {
        return new MaterialData { Type = burnt.Type, Value = Math.Ceiling(burnt.Save.Value + burnt.Value * SecondsOfMinute * Math.Max(1, Day * MinuteLength - minutes)) };
    }

    /// <summary>What must stay in store for the fire to burn until people work again.</summary>
    public double Reserve => -ChangeUntil(Enough, Supply(Lit), Lit, 0).Lowest;

    static double Least => DataManager.Live.Config.Furnace_WarningUpgradeMinutes;
    double Enough => Math.Max(Least, MinutesToMorning());

    /// <summary>What there will be of its fuel in so many minutes.</summary>
    public double StockIn(double minutes)
    {
        var burnt = Supply(Lit);
        return burnt.Save.Value + ChangeUntil(minutes, burnt, Lit, 0).Last;
    }

    /// <summary>By how much the fuel will have changed, and by how much at the worst moment before.</summary>
    (double Last, double Lowest) ChangeUntil(double end, MaterialData burnt, FurnaceType state, int tiers)
    {
        var (change, minute) = (Changes(burnt, state, tiers), MinuteLength);
        var (left, lowest) = (0.0, 0.0);
        for (var ahead = 0; ahead * minute < end; ahead += Step)
        {
            left += change(ahead) * Math.Min(Step * minute, end - ahead * minute);
            lowest = Math.Min(lowest, left);
        }
        return (left, lowest);
    }

    /// <summary>By how much its fuel grows or shrinks in a minute, on the average of the day and the night to come, with a storm if one is due: by day alone nobody sees what hot fires take.</summary>
    /// <param name="tiers">How many more the furnace has.</param>
    public double Growth(int tiers = 0)
    {
        var (state, end) = (Chosen == FurnaceType.Off ? FurnaceType.Normal : Chosen, Day * MinuteLength);
        return ChangeUntil(end, tiers > 0 ? NextSupply(state) : Supply(state), state, tiers).Last / end;
    }

    /// <summary>As it burns now, or would if it was lit.</summary>
    public FurnaceType Lit => FurnaceSave.State == FurnaceType.Off ? FurnaceType.Normal : FurnaceSave.State;

    double MinutesToMorning() =>
        (_soTimeModel.Morning - DataManager.Save.TimeModel.Model!.TotalMinutes + Day) % Day * MinuteLength;

    /// <summary>How long one of the village's minutes takes, in real ones.</summary>
    static double MinuteLength => (double)DataManager.Live.Config.Time_SecondsGameMinutesInGame / SecondsOfMinute;

    /// <summary>Fuel that lasts until builders have raised the fire to one that burns something else is no worry: from then on that counts.</summary>
    double Minutes(MaterialData burnt, FurnaceType state, double price, int tiers = 0)
    {
        var left = MinutesAsItIs(burnt, state, price, tiers);
        return tiers == 0 && Save.IsUpgrading && Save.Remaining.TotalMinutes is var wait && left > wait && NextSupply(state) is var next && next.Type != burnt.Type ? wait + MinutesAsItIs(next, state, 0, 1) : left;
    }

    /// <param name="tiers">How many more the furnace has by then.</param>
    double MinutesAsItIs(MaterialData burnt, FurnaceType state, double price, int tiers)
    {
        if (burnt.Value == 0) return double.PositiveInfinity;
        var (change, minute) = (Changes(burnt, state, tiers), MinuteLength);
        var stock = Math.Max(burnt.Save.Value - price, 0);
        // The days after one with a storm are calm.
        var (left, end) = (stock, _storm.Comes.Until > 0 ? 2 * Day : Day);
        for (var ahead = 0; ahead < end; ahead += Step)
        {
            if (ahead == end - Day) stock = left;
            var now = change(ahead);
            if (left + now * Step * minute < 0) return ahead * minute - left / now;
            left += now * Step * minute;
        }
        return left < stock ? (end - Day + Day * stock / (stock - left)) * minute : double.PositiveInfinity;
    }

    /// <summary>
    /// By how much the fuel grows or shrinks in a real minute, so many of the village's minutes from now. Whoever is warmer makes more of it. A
    /// storm, also one that is still to come, slows people down.
    /// </summary>
    /// <param name="tiers">How many more the furnace has by then.</param>
    Func<int, double> Changes(MaterialData burnt, FurnaceType state, int tiers)
    {
        var (now, pace) = (DataManager.Save.TimeModel.Model!.TotalMinutes, _temperature.GetStat(StatType.Profit));
        var (byDay, byNight) = (Gain(burnt.Type, 1, 1) / pace, Gain(burnt.Type, 0, _soGardenStat.NightProfit) / pace);
        // Whoever chooses it in the cold has it until that is over.
        var warmsSleep = WarmsSleep || (FurnaceSave.State == FurnaceType.Boost ? FurnaceSave.Until == HotFire.Cold : IsCold);
        var (warmth, plain) = (CalmWith(state, tiers), CalmWith(FurnaceType.Normal, tiers));
        var isSteady = state != FurnaceType.Boost || IsSteady(state);
        var (second, storm) = (DataManager.Live.Config.Time_SecondsGameMinutesInGame, _storm.Comes);
        return ahead =>
        {
            var (time, isStorm) = ((now + ahead) % Day, ahead * second >= storm.From && ahead * second < storm.Until);
            var isHot = isSteady || isStorm || Serves(time, plain, warmth) && (warmsSleep || !IsSleep(time));
            // A plain fire burns half as much as a hot one.
            return GainAt(time, (isHot ? warmth : plain) + SOTemperatureTime.At(time) + (isStorm ? SOTemperatureSnowStorm.ColdAt(ahead * second - storm.From) : 0)) - burnt.Value * SecondsOfMinute * (isHot ? 1 : 0.5);
        };

        double GainAt(long time, double warmth)
        {
            if (!_soTimeModel.IsUnderWay(time)) return 0;
            var activity = _soTimeModel.GetActivity(time);
            var gain = activity == StateType.Work ? byDay : activity == StateType.Sleep ? byNight : 0;
            return gain * WorkAt(warmth);
        }
    }

    /// <summary>How warm the village would be now if it burnt so.</summary>
    public double WarmthWith(FurnaceType state, SOTemperature temperature)
    {
        var config = DataManager.Live.Config;
        // The frost of a lesson ends with the greater fire that it asks for.
        var frost = state > FurnaceSave.State ? Assets.Get<SOTemperatureTutorial>().Share : 0;
        return temperature.GetStat(StatType.Temperature) - frost + config.GetFurnaceHeat(state, Save.Tier) - config.GetFurnaceHeat(FurnaceSave.State, Save.Tier);
    }

    /// <summary>What people would have of a hot fire, as against a plain one.</summary>
    public HotGain GainOfHotFire(SOTemperature temperature)
    {
        var (config, plain, hot) = (DataManager.Live.Config, WarmthWith(FurnaceType.Normal, temperature), WarmthWith(FurnaceType.Boost, temperature));
        var goods = config.GetTemperatureProfit(plain).Profit;
        if (config.GetTemperatureProfit(hot).Profit > goods) return HotGain.Work;
        if (goods >= 0) return HotGain.None;
        return KeepsOnFeet(plain, hot) ? HotGain.Health : HotGain.TooLittle;
    }

    public void SetState(FurnaceType state) => FurnaceSave.SetState(state);

    /// <summary>A switch that is on is switched off, and the boost falls back to the normal fire.</summary>
    public void Toggle(FurnaceType requested)
    {
        if ((requested, FurnaceSave.State) == (FurnaceType.Boost, FurnaceType.Boost)) FurnaceSave.TurnDown();
        else SetState(requested == FurnaceType.Boost ? FurnaceType.Boost : FurnaceSave.State == FurnaceType.Off ? FurnaceType.Normal : FurnaceType.Off);
    }

    /// <summary>What the village makes of a good in a minute. Workshops need what they make it of.</summary>
    /// <param name="mul">The share of it that is made now, and the same where people work at night.</param>
    public double Made(MaterialType good, double mul = 1, double mulOt = 1)
    {
        var made = 0.0;
        for (var i = 0; i < _registry.All.Count; i++)
            if (_registry.All[i] is var maker && maker.Entity.Product?.Type == good && maker.Data.GetSupply(1).IsEnough()) made += _registry.GetProduct(maker, 1, ShareOf(maker, mul, mulOt), false)?.Value ?? 0;
        return made;
    }

    /// <summary>The same, less what its workshops take. Each price is weighed so, so it looks only at those who have to do with the good.</summary>
    double Gain(MaterialType good, double mul, double mulOt)
    {
        var gain = Made(good, mul, mulOt);
        for (var i = 0; i < _registry.All.Count; i++)
        {
            var user = _registry.All[i];
            if (user.Entity.Type == ConstructionType.Canteen || !IsMadeOf(user, good) || _registry.GetConsumption(user, 1, ShareOf(user, mul, mulOt), false) is not { } parts) continue;
            foreach (var part in parts)
                if (part.Type == good) gain -= part.Value;
        }
        return gain;
    }

    static double ShareOf(BaseConstruction building, double mul, double mulOt) => building.Ot is { Choose: true } ? mulOt : mul;

    static bool IsMadeOf(BaseConstruction workshop, MaterialType good)
    {
        if (workshop.Entity.Product is not { } product) return false;
        foreach (var part in DataManager.Base.Material.Get(product.Type).Source)
            if (part.Type == good) return true;
        return false;
    }

    /// <summary>To look a day ahead is too much for each log, but a load of them can't wait for the next look.</summary>
    void OnMaterialChange(MaterialType good)
    {
        if (good != _fuel) return;
        var stock = DataManager.Save.MaterialCollect(good).GetMaterial(good).Value;
        if (Math.Abs(stock - _stock) <= Notable * _stock) return;
        _stock = stock;
        _evtFuelChange.Raise();
    }

    void Burn()
    {
        if (FurnaceSave.State == FurnaceType.Off) return;
        var need = Supply();
        // A higher furnace may burn something else.
        _fuel = need.Type;
        if (!need.IsEnough())
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Out of heating materials");
            FurnaceSave.GoOut();
        }
        // Until the player has tasks, the fire costs nothing.
        else if (DataManager.Save.Tutorial.Has(Lesson.Tasks)) need.Saves.Subtract(need);
    }

    /// <summary>The player has just arrived in a village where no lesson tells him to light it, and that comes before all else.</summary>
    public static bool IsAwaited => DataManager.Save is { Map.Id: > 1, Furnace: { State: FurnaceType.Off, WentOut: false } } && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { Save.Tier: 0 };
}
