namespace Brindlemoor.Game;

/// <summary>A switch of the furnace: one lights its fire, the other makes it burn twice as much for more warmth.</summary>
public sealed class UIUpgradeItemFurnace : UIUpgradeItem
{
    static readonly IReadOnlyDictionary<FurnaceType, int> Lessons = new Dictionary<FurnaceType, int> { [FurnaceType.Normal] = Lesson.FirstFire, [FurnaceType.Boost] = Lesson.HotterFire };

    internal Image _imgFuel = null!, _flame = null!, _ground = null!;
    internal LocalisedLabel _txtDesc = null!;
    /// <summary>What it does for the work, and what it takes until the next morning.</summary>
    internal Label _txtGain = null!, _txtCost = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    internal Toggle _objToggle = null!;
    /// <summary>While there is no fire, the one thing to do.</summary>
    internal SceneObject _light = null!;
    internal Action<bool, bool> _arrange = null!;
    SOTemperatureTutorial _lesson = null!;
    readonly StormToll _toll = new();
    FurnaceType _furnaceType;
    bool _isAlone;

    FurnaceConstruction Furnace => (FurnaceConstruction)_construction;
    FurnaceType State => Furnace.FurnaceSave.State;

    public override void Set(BaseConstruction construction)
    {
        base.Set(construction);
        Hear(EventID.FurnaceChangeState, OnChangeState);
    }

    public void Set(FurnaceType type, bool isAlone)
    {
        (_furnaceType, _isAlone) = (type, isAlone);
        TutorialManager.Instance.RegisterNext(Lessons[type], 1, Raycast);
    }

    public override void SetUI()
    {
        base.SetUI();
        _arrange(State == FurnaceType.Off && _furnaceType == FurnaceType.Normal, _isAlone);
        _txtDesc.Key = $"Fires/{_furnaceType}";
        _flame.Sprite = Sprites.Find("Furnace", $"{_furnaceType}");
        // The fire that burns now is the one that stands out.
        _ground.Sprite = Sprites.Find(State == _furnaceType ? "Kit/Well_Gift" : "Kit/Well");
        SetToggle();
        _tick.Action = ShowWorth;
        _tick.Register();
        ShowWorth();
    }

    void ShowWorth()
    {
        var (isHot, burnt) = (_furnaceType == FurnaceType.Boost, Furnace.BurntInAMinute(_furnaceType));
        (_txtGain.Text, _txtGain.Color) = isHot ? HotGain() : Gain();
        _txtGain.Object.Active = _txtGain.Text.Length > 0;
        var fuel = (isHot ? burnt.Value - Furnace.BurntInAMinute(FurnaceType.Normal).Value : burnt.Value) * MinutesToMorning;
        _imgFuel.Sprite = Sprites.Find("Material", burnt.Type.ToIcon());
        _txtCost.Text = Localisation.Get(isHot ? "Fires/CostsMore" : "Fires/Costs", Math.Ceiling(fuel).Show());
        if (SOTemperatureSnowStorm.IsNear) ShowStorm(isHot);
    }

    /// <summary>Before a storm and in it the fire says what that takes as it burns now, and the hot one what it keeps of it, if they differ in that.</summary>
    void ShowStorm(bool isHot)
    {
        var (plain, hot) = (_toll.Takes(Furnace, FurnaceType.Normal), _toll.Takes(Furnace, FurnaceType.Boost));
        if (plain - hot < 1) return;
        var burnsHot = State == FurnaceType.Boost;
        var taken = burnsHot ? hot : plain;
        var isWorthIt = !isHot || _toll.IsWorthIt(Furnace);
        (_txtGain.Text, _txtGain.Color) = !isWorthIt ? (Localisation.Get("Fires/Waste"), PanelParts.Worse)
            : isHot ? (Localisation.Get("Fires/Saves", _toll.Show(plain - hot)), PanelParts.Better)
            : taken >= 1 ? (Localisation.Get("Fires/Storm", _toll.Show(taken)), PanelParts.Worse)
            // Logs are what it is told in, but others may be cold.
            : _toll.Worst(Furnace, State) is > 0 and var share ? (Localisation.Get("Fires/StormShare", StormToll.ShowShare(share)), PanelParts.Worse)
            : (Localisation.Get("Fires/NoStorm"), PanelParts.Better);
        _txtGain.Object.Active = true;
        if (!isHot) return;
        var burnt = Math.Ceiling(StormToll.Burns(Furnace).Value).Show();
        _txtCost.Text = isWorthIt ? Localisation.Get("Fires/StormCosts", burnt) : Localisation.Get("Fires/WasteCosts", burnt, Math.Ceiling(plain - hot).Show());
    }

    /// <summary>Whoever has made the fire smaller in a storm, or just before one, sees what that costs him.</summary>
    void TellLoss()
    {
        if (State == FurnaceType.Boost || !SOTemperatureSnowStorm.IsNear || _toll.Takes(Furnace, FurnaceType.Normal) is not (>= 1 and var taken)) return;
        GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Fires/Smaller", _toll.Show(taken)), ToastType.Normal);
    }

    /// <summary>Each fire says how all work at it, not what it adds to the other: else a warmer furnace would seem to make the large one worse.</summary>
    (string, Color) Gain() => State == FurnaceType.Boost ? ("", PanelParts.Soft) : FurnaceConstruction.ProfitAt(Furnace.WarmthAt(FurnaceType.Normal)) switch
    {
        < 0 and var less => (Localisation.Get("Fires/Cold", Warmth.Share(less)), PanelParts.Worse),
        > 0 and var more => (Localisation.Get("Fires/Warm", Warmth.Share(more)), PanelParts.Better),
        _ => (Localisation.Get("Fires/Keeps"), PanelParts.Better),
    };

    /// <summary>Whoever is warm enough at the small fire gains nothing by the large one.</summary>
    (string, Color) HotGain()
    {
        var (small, large) = (Furnace.WarmthAt(FurnaceType.Normal), Furnace.WarmthAt(FurnaceType.Boost));
        var (warmer, work) = (Warmth.ShowMore(large - small + _lesson.Relief), FurnaceConstruction.ProfitAt(large));
        if (work <= FurnaceConstruction.ProfitAt(small)) return (Localisation.Get("Fires/NoMore", warmer), PanelParts.Soft);
        var lasts = SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!.TotalMinutes) || FurnaceConstruction.ProfitAt(large + SOTemperatureTime.At(0)) >= work;
        return (work == 0 ? Localisation.Get("Fires/Full", warmer) : Localisation.Get(lasts ? "Fires/More" : "Fires/ByDay", warmer, Warmth.Share(work)), work < 0 ? PanelParts.Soft : PanelParts.Better);
    }

    /// <summary>Of the player's time.</summary>
    static double MinutesToMorning =>
        (Assets.Get<SOTimeModel>().Morning - DataManager.Save.TimeModel.Model!.TotalMinutes + SOTimeModel.MinutesOfDay) % SOTimeModel.MinutesOfDay * DataManager.Live.Config.Time_SecondsGameMinutesInGame / 60;

    public void Toggle()
    {
        if (DataManager.Save.Tutorial.CurTut != 0) TutorialManager.TopUp(Furnace.Supply(_furnaceType));
        var wasHot = State == FurnaceType.Boost;
        if (Furnace.Supply().IsEnough()) Furnace.Toggle(_furnaceType);
        else GameScene.Instance?.View<UIToast>()?.ShowI2("Not Enough Materials");
        SetToggle();
        if (wasHot) TellLoss();
    }

    /// <summary>A tap beside the switch never makes the fire smaller: who closes a tip there doesn't mean that.</summary>
    public void Light()
    {
        if (State < _furnaceType) Toggle();
    }

    public void Raycast() => Manager.UI?.PointAt(_light.Active ? _light : _objToggle.Object);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
        TutorialManager.Instance.UnRegisterNext(Lessons[_furnaceType], 1, Raycast);
    }

    void SetToggle() => _objToggle.SetSilently(State >= _furnaceType);

    void OnChangeState()
    {
        SetUI();
        foreach (var lesson in Lessons.Values) TutorialManager.Instance.Next(lesson, 2);
    }
}

/// <summary>The village's furnace as it burns now, and how people are at it. It tells for how long there is fuel, and how warm it is.</summary>
public sealed class UIUpgradePanelFurnace : UIUpgradePanel
{
    const double Hour = 60, Day = 24 * Hour, Endless = 999 * Day;

    /// <summary>From the middle of the picture, beside the words, and how large: the nearer, the larger. Below 0 they look the other way.</summary>
    internal static readonly Vector3[] People = [new(198, 44, 1.3f), new(312, 44, -1.3f), new(98, 14, -1.45f), new(418, 14, 1.5f)];
    /// <summary>What they do while it is out, while it is too cold for them, at a quiet fire and at a great one.</summary>
    static readonly string[] Frozen = ["Huddle", "Huddle", "Huddle", "Huddle"], Cold = ["Shiver", "Blow", "Stamp", "Shiver"],
        Calm = ["Warm", "Listen", "Warm", "Talk"], Merry = ["Cheer", "Wave", "Laugh", "Cheer"];

    internal Label txtEnergy = null!, _txtLeft = null!;
    internal Image _fuel = null!, _land = null!, _glow = null!;
    internal readonly FigureGraphic[] _crowd = new FigureGraphic[People.Length];
    internal SceneObject _words = null!, _sparks = null!;
    internal Action<bool> _arrange = null!;
    SOTemperature temperature = null!;
    SOTemperatureFurnace _fire = null!;
    SOTemperatureTime _night = null!;
    SOTemperatureWorker _people = null!;
    SOTemperatureSnowStorm _storm = null!;
    Event evtTimeState = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);

    FurnaceConstruction Furnace => (FurnaceConstruction)construction;

    /// <summary>From there on nobody works more slowly for the cold.</summary>
    static double Enough => DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit >= 0).Environment;

    /// <summary>What the warmth now adds to all work.</summary>
    double Work => DataManager.Live.Config.GetTemperatureProfit(temperature.GetStat(StatType.Temperature)).Profit;

    /// <summary>More people want more warmth: whoever wonders why it got colder reads it here.</summary>
    public void Explain()
    {
        var land = temperature.GetStat(StatType.Temperature) - _fire.Share - _night.Share - _people.Share - _storm.Share;
        var shares = Localisation.Get("Furnace/Shares", Warmth.ShowGain(land), Warmth.ShowGain(_fire.Share), Warmth.ShowGain(_night.Share), Warmth.ShowGain(_people.Share));
        if (_storm.Share != 0) shares += $"\n{Localisation.Get("Furnace/Storm", Warmth.ShowGain(_storm.Share))}";
        GameScene.Instance?.View<UIHint>()?.Show(txtEnergy.Transform.Position,
            new HintContent("", $"{Warmth.Work(Work)}\n{shares}\n{Localisation.Get("Warmth/Enough", Warmth.Show(Enough))}")
            {
                Width = 480, IsBelow = true,
                // Nobody puts out his fire while he reads about it.
                Spares = static hit => hit.GetInParent<UIUpgradeItemFurnace>() != null,
            });
    }

    protected override void Init()
    {
        StatType = StatType.Temperature;
        _tick.Action = ShowLeft;
        _tick.Register();
        Hear(EventID.FurnaceChangeState, Set);
        Hear(evtTimeState, Set);
    }

    protected override void Set()
    {
        // Whoever has never seen a fire needs no figures to light one.
        var isFirst = Furnace.FurnaceSave.State == FurnaceType.Off && !DataManager.Save.Tutorial.Has(Lesson.FirstFire);
        _words.Active = !isFirst;
        _arrange(construction.UpgradeTier?.Entity is null);
        Draw();
        var now = temperature.GetStat(StatType.Temperature);
        txtEnergy.Text = Localisation.Get("Furnace/Here", Warmth.Show(now));
        txtEnergy.Color = Work < 0 ? PanelParts.Alarming : Color.White;
        _fuel.Sprite = Sprites.Find("Material", Furnace.BurntInAMinute(Furnace.Lit).Type.ToIcon());
        ShowLeft();
    }

    void Draw()
    {
        var state = Furnace.FurnaceSave.State;
        var isHot = state == FurnaceType.Boost;
        _land.Sprite = Sprites.Find(isHot ? "Kit/Sky_Blaze" : state == FurnaceType.Off ? "Kit/Sky_Sleep" : TimeStage.SkyOf(DataManager.Save.TimeModel.Model!.State));
        (_glow.Object.Active, _sparks.Active) = (state != FurnaceType.Off, isHot);
        _glow.Object.Size(1200, isHot ? 520 : 300);
        var acts = state == FurnaceType.Off ? Frozen : FurnaceConstruction.ProfitAt(Furnace.WarmthAt(state)) < 0 ? Cold : isHot ? Merry : Calm;
        foreach (var (who, figure) in _crowd.Index()) figure.Animation = acts[who];
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>Nothing lasts that is out: there it is only told how much there is to burn.</summary>
    void ShowLeft() => _txtLeft.Text = Furnace.FurnaceSave.State == FurnaceType.Off ? Localisation.Get("Furnace/Fuel", Span(Furnace.Left)) : Lasts(Furnace.Left);

    internal static string Lasts(double left) => double.IsPositiveInfinity(left) ? Localisation.Get("Furnace/StaysLit") : Localisation.Get("Furnace/Lasts", Span(left));

    /// <summary>The village has a clock of its own, and hours of that would be over in minutes.</summary>
    internal static string Span(double left)
    {
        if (left < Hour) return Localisation.Get("Furnace/Minutes", Math.Floor(left));
        var minutes = Math.Min(left, Endless);
        // A hoard needs no hours.
        var unit = minutes < Day ? 1 : Day;
        return Localisation.Get("Furnace/RealTime", TimeSpan.FromMinutes(Math.Floor(minutes / unit) * unit).Show());
    }
}

/// <summary>The furnace's next tier: the price, what it lets the village build, and what it burns and gives.</summary>
public sealed class UIUpgradeTierFurnace : UIUpgradeTier
{
    internal UIUpgradeTierFurnaceUnlock newUnlock = null!;
    internal UIUpgradeTierFurnaceReward reward = null!;
    internal SceneObject _fuel = null!, _rest = null!;
    internal UIHeroJob _uiHeroJob = null!;
    bool _wasBegun;

    public override void Set(BaseConstruction construction, Action callback)
    {
        _wasBegun = construction.Save.IsInUpgrade;
        base.Set(construction, callback);
        reward.Set(construction);
        _uiHeroJob.SetOf(construction.Data.Hero);
    }

    /// <summary>Once the work has begun, only its end matters. What the tier opens stays for whoever has just begun it: nothing moves under his hand.</summary>
    protected override void UpdateUI()
    {
        base.UpdateUI();
        _fuel.Active = !_construction.Save.IsInUpgrade;
        _rest.Active = !_wasBegun && !_fuel.Active;
        newUnlock.Object.Active = !_wasBegun;
        if (!_wasBegun) newUnlock.Show(_construction);
    }
}

/// <summary>Says before the furnace's next tier is begun whether enough is made of what it will burn. If not, one tap sends somebody there, or leads to where more can be made.</summary>
public sealed class UINextFuel : MonoEntity
{
    /// <summary>Minutes, about as many as a day of the village has: a store that is gone by then was no store.</summary>
    const double Soon = 24;

    internal Label _says = null!;
    internal LocalisedLabel _does = null!;
    internal SceneObject _help = null!;
    internal LayoutElement _room = null!;
    internal const float HelpWidth = 150;
    FuelShortage? _shortage;

    public void Show(FurnaceConstruction furnace)
    {
        // Before that lesson nobody is troubled with it.
        Object.Active = !furnace.Save.IsInUpgrade && DataManager.Save.Tutorial.Has(Lesson.MoreBeds);
        if (!Object.Active) return;
        _shortage = FuelShortage.OfNext(furnace);
        _help.Active = _shortage is not null;
        _room.MaxWidth = TierLayout.Beside - (_help.Active ? HelpWidth + 14 : 0);
        (_says.Text, _says.Color) = _shortage is { } lack ? (lack.Text, PanelParts.Worse) : Enough(furnace);
        if (_shortage is not null) _does.Key = NextJob.HelpAt(_shortage.Maker);
    }

    /// <summary>What is made, and whether the store makes up for the rest. The fire burns by night, too.</summary>
    static (string, Color) Enough(FurnaceConstruction furnace)
    {
        var burnt = furnace.BurntByNext(furnace.Lit);
        var lasts = furnace.Forecast(burnt, FuelShortage.SpentOnNext(furnace));
        if (lasts < Soon) return (Localisation.Get(lasts < 1 ? "Fire/Gone" : "Fire/Soon", burnt.Type.ToNameText(), TimeModel.After(lasts)), PanelParts.Worse);
        var made = FuelShortage.MadeOf(burnt.Type);
        // How long a hoard lasts nobody could tell from what burns in a minute.
        if (made < 1) return (Localisation.Get("Fire/Store", burnt.Type.ToNameText()), PanelParts.Better);
        return (Localisation.Get(double.IsPositiveInfinity(lasts) ? "Fire/Many" : "Fire/Hoard", made.Show()), PanelParts.Better);
    }

    internal void Help()
    {
        if (_shortage is not { Maker: var maker }) return;
        if (!NextJob.Staff(maker)) Way.To(maker.Save.Lock ? Way.Build(maker) : Way.Look(maker))();
    }
}

/// <summary>Buildings that the furnace's next tier allows to be built or raised.</summary>
public sealed class UIUpgradeTierFurnaceUnlock : MonoEntity
{
    internal SceneObject content = null!;
    internal Template unlockPrb = TierParts.Unlock;
    readonly List<SceneObject> _items = [];

    public void Show(BaseConstruction construction)
    {
        foreach (var item in _items) Pool.Shared.Despawn(item);
        _items.Clear();
        var next = construction.Save.Tier + 1;
        var rows = DataManager.Base.Map.Data.Construction.Values;
        bool Needs(UpgradeConstructionData? need) => need is not null && need.Construction == construction.Save.Id && need.Tier == next;
        foreach (var kind in rows.Where(row => Needs(row.Build.Build)).GroupBy(static row => row.Type)) Add(kind.First()).SetNew(kind.Count());
        // What is new says more than that its like can be raised.
        foreach (var row in rows.Where(row => row.Tier.Exists(tier => Needs(tier.Build))).DistinctBy(static row => row.Type).ToArray())
            if (!rows.Any(other => other.Type == row.Type && Needs(other.Build.Build))) Add(row).SetUp();
        Object.Active = _items.Count > 0;
        foreach (var item in _items) item.Get<UIConstructionUnlock>()!.Fit(_items.Count);
    }

    UIConstructionUnlock Add(ConstructionEntity row)
    {
        var item = Pool.Shared.Spawn(unlockPrb, content);
        _items.Add(item);
        var unlock = item.Get<UIConstructionUnlock>()!;
        unlock.Set(row);
        return unlock;
    }
}

/// <summary>One of these buildings: new, or with a further tier.</summary>
public sealed class UIConstructionUnlock : MonoEntity
{
    internal const float High = 180;

    internal UIIconConstruction _iconConstruction = null!;
    internal Image _house = null!;
    internal SceneObject objUp = null!, objNew = null!;
    internal Label txtNew = null!, _txtName = null!;

    public void Set(ConstructionEntity row)
    {
        _iconConstruction.Set(row.Id);
        _house.Sprite = ConstructionLayout.LookOf(row.Type);
        _txtName.Text = Localisation.Get($"Name_Construction/{row.Type}");
    }

    /// <summary>Among few there is room for a name on one line, and for a larger house above it.</summary>
    internal void Fit(int count)
    {
        var (width, name) = count <= 4 ? (226, 40) : (150, 62);
        Object.Size(width, High).Set<LayoutElement>(room => room.PreferredWidth = width);
        _house.Object.Fill(6, name, 6);
        _txtName.Object.Stretch(Align.LowerCenter, name);
    }

    public void SetUp() => (objUp.Active, objNew.Active) = (true, false);

    public void SetNew(int amount)
    {
        (objUp.Active, objNew.Active) = (false, true);
        txtNew.Text = Localisation.Get("New") + (amount > 1 ? $" x{amount}" : "");
    }
}

/// <summary>How much warmer the next tier makes it, what it burns now and then, and what it takes.</summary>
public sealed class UIUpgradeTierFurnaceReward : MonoEntity
{
    internal Label txtAfTemperator = null!, txtSupply = null!, txtAfSupply = null!;
    internal Image _currentSupply = null!, _afSupply = null!;
    internal Label _txtNext = null!;
    /// <summary>Beyond the warmth: it comes first, as that alone is no reason to burn twice as much.</summary>
    internal Label _txtPrize = null!;
    internal UIGrowth? _growth;
    /// <summary>What it costs, where nothing else says so.</summary>
    internal UIMaterialItem[] _price = [];
    /// <summary>Says what they are.</summary>
    internal SceneObject _costs = null!;
    /// <summary>Where the tier can be begun.</summary>
    internal UINextFuel? _nextFuel;
    /// <summary>In its place: what has to come first.</summary>
    internal Label? _txtFirst;
    Event<int> evtUpgradeConstruction = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);
    FurnaceConstruction? _furnace;

    public void Set(BaseConstruction construction)
    {
        _furnace = (FurnaceConstruction)construction;
        if (_growth is { } growth) growth.Show(_furnace);
        if (_nextFuel is { } fuel) fuel.Object.Active = false;
        Show();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Show;
        _tick.Register();
        Hear(EventID.FurnaceChangeState, Show);
        // Its price has been taken just before.
        Hear(evtUpgradeConstruction, _ => Show());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Show()
    {
        if (_furnace == null) return;
        txtAfTemperator.Text = Warmth.ShowTier(_furnace.Save);
        _txtNext.Text = Localisation.Get(_nextFuel is null ? "Tier/Brings" : "Tier/Name", _furnace.Save.Tier + 2);
        (_txtPrize.Text, _txtPrize.Object.Active) = Warmth.Prize(_furnace.Save.Tier + 1) is { } prize ? (prize, true) : ("", false);
        ShowFuel();
        if (_nextFuel is { } fuel) fuel.Show(_furnace);
        var need = _furnace.UpgradeTier!.Entity?.Build;
        var isOpen = UtilityHelper.IsBuild(need);
        // What is being built is paid.
        var isBegun = _furnace.Save.IsInUpgrade;
        if (_txtFirst is { } first) (first.Object.Active, first.Text) = (isBegun || !isOpen, isBegun ? Localisation.Get("Mission/ReadyIn", _furnace.Save.Remaining.Show()) : isOpen ? "" : BuildText.Need(need!));
        var goods = isOpen && !isBegun ? _furnace.UpgradeTier.MaterialRequire : [];
        if (_price.Length > 0) _costs.Active = goods.Count > 0;
        for (var i = 0; i < _price.Length; i++)
        {
            // While something is missing, only that is to be read: the button beside it gets more of it.
            _price[i].Object.Active = i < goods.Count && (goods.IsEnough() || !goods[i].IsEnough());
            if (i >= goods.Count) continue;
            _price[i].Set(goods[i]);
            _price[i].SetValue(goods[i].IsEnough() ? goods[i].Value.Show() : UtilityHelper.ShowPrice(goods[i], Ui.Ink));
            _price[i].txtValue!.Color = goods[i].IsEnough() ? PanelParts.Better : Ui.Ink;
        }
    }

    /// <summary>Both as the fire is set now: whoever compares them with what it burns finds the same figure.</summary>
    void ShowFuel()
    {
        var (now, then) = (_furnace!.BurntInAMinute(_furnace.Lit), _furnace.BurntByNext(_furnace.Lit));
        (_currentSupply.Sprite, _afSupply.Sprite) = (Sprites.Find("Material", now.Type.ToIcon()), Sprites.Find("Material", then.Type.ToIcon()));
        (txtSupply.Text, txtAfSupply.Text) = ($"{now.Value.Show()}/m", $"{then.Value.Show()}/m");
    }
}

static class Warmth
{
    /// <summary>What the cold takes from all work, or the warmth adds to it: everywhere the same figure.</summary>
    public static string Work(double profit) => profit == 0 ? Localisation.Get("Warmth/Normal") : $"{Localisation.Get("Warmth/Work")} {Share(profit)}";

    public static string Share(double profit) => $"{(profit > 0 ? "+" : "")}{profit * 100:0.#}%";

    /// <summary>How warm it is, in the player's degrees: everywhere the same figure.</summary>
    public static string Show(double celsius) => $"{UtilityHelper.GetShownClimate(celsius):0.#} {UtilityHelper.GetShownTemperatureUnit()}";

    /// <summary>What a fire brings beyond its few degrees; none where nobody has told it.</summary>
    internal static string? Prize(int tier) => $"Fire/Brings/{DataManager.Save.Map.Id}/{tier}" is var told && Localisation.Has(told) ? Localisation.Get(told) : null;

    /// <summary>Each tier of the furnace adds as much as the one before.</summary>
    public static double OfTier(ConstructionSave furnace) => OfTier(furnace, furnace.Tier);
    static double OfTier(ConstructionSave furnace, int from) => UtilityHelper.GetBaseTemperature(furnace, from + 1) - UtilityHelper.GetBaseTemperature(furnace, from);

    public static string ShowTier(ConstructionSave furnace) => ShowMore(OfTier(furnace));
    /// <summary>What the tier has brought that the furnace has now.</summary>
    public static string ShowReached(ConstructionSave furnace) => ShowMore(OfTier(furnace, furnace.Tier - 1));
    public static string ShowMore(double gain) => $"{ShowGain(gain)} {UtilityHelper.GetShownTemperatureUnit()}";

    /// <summary>By how much it has got colder, in words: beside a temperature nobody takes it for another one.</summary>
    public static string ShowFall(double change) => Localisation.Get("Cold/Colder", $"{-UtilityHelper.GetShownTemperatureMod(change):0.#}");

    public static string ShowRise(double change) => Localisation.Get("Cold/Warmer", $"{UtilityHelper.GetShownTemperatureMod(change):0.#}");

    /// <summary>By how much something makes it warmer.</summary>
    public static string ShowGain(double celsius) => UtilityHelper.GetShownTemperatureMod(celsius) is var shown && shown > 0 ? $"+{shown:0.#}" : $"{shown:0.#}";
}
