namespace Brindlemoor.Game;

/// <summary>One of the furnace's fires, or none: of these choices one is always taken.</summary>
public sealed class UIUpgradeItemFurnace : UIUpgradeItem
{
    static readonly IReadOnlyDictionary<FurnaceType, (int Lesson, int Step)[]> Pointers = new Dictionary<FurnaceType, (int, int)[]>
    {
        [FurnaceType.Off] = [],
        [FurnaceType.Normal] = [(Lesson.FirstFire, 1), (Lesson.WhoIsCold, 4)],
        [FurnaceType.Boost] = [(Lesson.HotterFire, 1), (Lesson.WhoIsCold, 4)],
    };
    static readonly (int Lesson, int Step)[] Switched = [(Lesson.FirstFire, 2), (Lesson.HotterFire, 2), (Lesson.WhoIsCold, 5)];

    internal Image _imgIcon = null!, _place = null!, _fuel = null!;
    internal Image[] _faces = [];
    internal Label _txtBurns = null!, _txtGives = null!;
    internal LocalisedLabel _txtName = null!;
    /// <summary>Says that this fire is the one to burn now.</summary>
    internal SceneObject _best = null!;
    internal Toggle _objToggle = null!;
    SOTemperature _temperature = null!;
    SOTemperatureSnowStorm _storm = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    FurnaceType _furnaceType;

    FurnaceConstruction Furnace => (FurnaceConstruction)_construction;

    public override void Set(BaseConstruction construction)
    {
        base.Set(construction);
        Hear(EventID.FurnaceChangeState, OnChangeState);
        _tick.Action = ShowGives;
        _tick.Register();
    }

    public void Set(FurnaceType type)
    {
        _furnaceType = type;
        foreach (var (lesson, step) in Pointers[type]) TutorialManager.Instance.RegisterNext(lesson, step, Raycast);
    }

    public override void SetUI()
    {
        base.SetUI();
        _imgIcon.Sprite = Sprites.Find("Furnace", $"{_furnaceType}Item");
        _txtName.Key = $"Fires/{_furnaceType}";
        ShowGives();
        SetToggle();
    }

    /// <summary>The hot fire that he chose burns low while nobody needs it.</summary>
    bool IsResting => _furnaceType == FurnaceType.Boost && Furnace.Chosen != State;

    /// <summary>What people have of it, two of them who show the same, and what it burns: no two fires say the same.</summary>
    void ShowGives()
    {
        var gain = _furnaceType == FurnaceType.Boost ? Furnace.GainOfHotFire(_temperature) : HotGain.Work;
        var lost = LostInStorm;
        var waits = lost == null && (IsResting || _furnaceType == FurnaceType.Boost && Furnace.IsHotForLater && DataManager.Save.Tutorial.CurTut == 0);
        var (word, faces) = lost == null ? Effect(gain, waits) : lost > 0 ? (UIToastSnowStorm.IsHere ? "Storm/Slows" : "Storm/WillSlow", _furnaceType == FurnaceType.Boost && Furnace.HelpsInStorm ? "Chilly" : "Cold") : ("Storm/IsWarm", "Warm");
        (_txtGives.Text, _txtGives.Color) = (Localisation.Get(word, $"{100 * lost:0}"), lost > 0 || faces is "Frozen" or "Cold" ? PanelParts.Worse : PanelParts.Better);
        _place.Sprite = Sprites.Find($"AtFire/{(faces == "Chilly" ? "Warm" : faces)}");
        for (var i = 0; i < _faces.Length; i++) _faces[i].Sprite = Sprites.Find($"AtFire/{faces}{i}");
        _best.Active = DataManager.Save.Tutorial.CurTut == 0 && Advised == _furnaceType;
        // As long as all are warm a low fire looks good enough, and the other one needs its reason.
        if (_best.Active) _best.GetInChildren<LocalisedLabel>(true)!.Key = lost == null || UIToastSnowStorm.IsHere ? "Fire/Best" : Furnace.FurnaceSave.StaysHot && State != FurnaceType.Boost ? "Fire/LightsItself" : "Fire/BestInStorm";
        _fuel.Sprite = Sprites.Find("Material", Furnace.Supply(_furnaceType).Type.ToIcon());
        // Each tier burns far more in a storm. Who has plenty doesn't feel it, and isn't to be alarmed.
        _txtBurns.Text = lost != null ? _furnaceType == FurnaceType.Boost && UIToastSnowStorm.FuelFor(Furnace) is var fuel && !UIToastSnowStorm.IsPlenty(fuel) ? Localisation.Get("Storm/Burning", fuel.Value.Show()) : Localisation.Get(_furnaceType == FurnaceType.Boost && Furnace.FurnaceSave.StaysHot ? "Fire/Rests/None" : $"Fire/Burns/{_furnaceType}")
            : Ends() is { Length: > 0 } end ? end : Localisation.Get(IsResting ? $"Fire/Rests/{Furnace.Missed}" : waits ? "Fire/Burns/Cold" : $"Fire/Burns/{_furnaceType}");
    }

    /// <summary>While a storm rages or is at the door, that is what the fire is chosen for: the share of the work that it will take at its worst with this one.</summary>
    double? LostInStorm => _furnaceType != FurnaceType.Off && DataManager.Save.Tutorial.CurTut == 0 && (UIToastSnowStorm.IsHere || UIToastSnowStorm.IsComing)
        ? _storm.Threat(0, Furnace.WarmthWith(_furnaceType, _temperature) - _temperature.GetStat(StatType.Temperature)).Shown : null;

    /// <summary>What a fire does for the day and the night is told at any hour in the same words. Where even the hot one leaves people cold, it is still the best they can have.</summary>
    (string Word, string Faces) Effect(HotGain gain, bool waits)
    {
        if (_furnaceType == FurnaceType.Off) return ("Fire/Freeze", "Frozen");
        var (isHot, band) = (_furnaceType == FurnaceType.Boost, DataManager.Live.Config.GetTemperatureProfit(Furnace.WarmthWith(waits && Furnace.IsHotForLater ? FurnaceType.Normal : _furnaceType, _temperature)));
        if (gain == HotGain.Health) return ("Fire/Health", band.Profit < 0 ? "Chilly" : "Warm");
        if (UIUpgradeConstructionMain.KnowsHotFire && Furnace.WorkOnCalmDay(FurnaceType.Normal) >= 1 && Furnace.WorkByNight(FurnaceType.Normal) < 1)
            return !isHot ? ("Fire/Night", "Cold") : Furnace.WorkByNight(FurnaceType.Boost) >= 1 ? ("Fire/WarmNight", "Warm") : ("Fire/Eases", "Chilly");
        return band.Profit >= 0 ? (Key(band), "Warm") : isHot ? ("Fire/Eases", "Chilly") : (Key(band), "Cold");
    }

    /// <summary>How people do at that warmth.</summary>
    internal static string Key(TemperatureToProfit band) => $"Warmth/{band.Type}";

    /// <summary>Only who has never seen an evening, or lets people work in the cold, is told which one helps. All others see what each does.</summary>
    FurnaceType? Advised => UIToastFirstEvening.IsDusk || Furnace.HelpsInStorm ? FurnaceType.Boost : DataManager.Live.Config.GetTemperatureProfit(Furnace.WarmthWith(State, _temperature)).Profit < 0 ? Furnace.Best : null;

    /// <summary>What ends by itself says so, and any fire with little fuel says when.</summary>
    string Ends() => (_furnaceType, Furnace.FurnaceSave.Until) switch
    {
        (FurnaceType.Off, _) => "",
        (FurnaceType.Boost, HotFire.Night or HotFire.Cold) when Furnace.FireByDay != FurnaceType.Boost => Localisation.Get("Fire/Burns/Cold"),
        // The storm is on all sides, and nobody has to be told that it ends.
        (FurnaceType.Boost, HotFire.Storm) => "",
        _ => Furnace.IsShorterThanDay(Furnace.Minutes(_furnaceType)) ? Localisation.Get("Fire/Lasts", Furnace.TimeLeftWith(_furnaceType)) : "",
    };

    public override void HighLight()
    {
        if (!TutorialManager.Instance.Save.IsAt(Lesson.WhoIsCold, 5)) base.HighLight();
    }

    /// <summary>The player wants this one, whatever burns now.</summary>
    public void Toggle()
    {
        if (DataManager.Save.Tutorial.CurTut != 0) TutorialManager.TopUp(Furnace.Supply(_furnaceType));
        if (_furnaceType <= State || Furnace.Supply(_furnaceType).IsEnough()) Choose();
        else GetMore.Open([Furnace.Supply(_furnaceType).ToLootData()]);
        SetToggle();
    }

    void Choose()
    {
        if (_furnaceType == FurnaceType.Off)
        {
            if (State != FurnaceType.Off) Furnace.Toggle(FurnaceType.Normal);
        }
        else if (_furnaceType == FurnaceType.Normal) Furnace.FurnaceSave.TurnDown();
        // Also who was led to it has a fire that looks after itself: nobody burns twice the fuel for days without knowing.
        else if (State != FurnaceType.Boost) Furnace.ChooseHot();
    }

    public void Raycast()
    {
        // Who is cold at a burning fire needs the hotter one.
        var isBurning = State != FurnaceType.Off;
        if (TutorialManager.Instance.Save.CurTut != Lesson.WhoIsCold || isBurning == (_furnaceType == FurnaceType.Boost)) Manager.UI?.PointAt(_objToggle.Object);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
        foreach (var (lesson, step) in Pointers[_furnaceType]) TutorialManager.Instance.UnRegisterNext(lesson, step, Raycast);
    }

    FurnaceType State => Furnace.FurnaceSave.State;

    void SetToggle() => _objToggle.SetSilently(State == _furnaceType);

    void OnChangeState()
    {
        SetUI();
        foreach (var (lesson, step) in Switched) TutorialManager.Instance.Next(lesson, step);
    }
}

/// <summary>How warm the village is, and how long the fire's fuel lasts.</summary>
public sealed class UIUpgradePanelFurnace : UIUpgradePanel
{
    internal Label txtEnergy = null!, _txtWork = null!, _txtLeft = null!;
    internal Image _fuel = null!;
    internal LocalisedLabel _txtLasts = null!;
    SOTemperature temperature = null!;
    SOTemperatureFurnace _fire = null!;
    SOTemperatureTime _night = null!;
    SOTemperatureWorker _people = null!;
    SOTemperatureSnowStorm _storm = null!;
    Event _evtFuelChange = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);

    /// <summary>From there on nobody works more slowly for the cold.</summary>
    static double Enough => DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit >= 0).Environment;

    /// <summary>More people want more warmth: whoever wonders why it got colder reads it here.</summary>
    public void Explain()
    {
        var land = temperature.GetStat(StatType.Temperature) - _fire.Share - _night.Share - _people.Share - _storm.Share;
        var shares = Localisation.Get("Furnace/Shares", Warmth.ShowGain(land), Warmth.ShowGain(_fire.Share), Warmth.ShowGain(_night.Share), Warmth.ShowGain(_people.Share));
        if (_storm.Share != 0) shares += $"\n{Localisation.Get("Furnace/Storm", Warmth.ShowGain(_storm.Share))}";
        GameScene.Instance?.View<UIHint>()?.Show(_txtWork.Transform.Position, new HintContent("", $"{_txtWork.Text}\n{shares}\n{Localisation.Get("Warmth/Enough", Warmth.Show(Enough))}") { Width = 480, IsBelow = true });
    }

    /// <summary>What it burns, and why that can be more than lies there.</summary>
    public void ExplainFuel()
    {
        var furnace = (FurnaceConstruction)construction;
        var burnt = furnace.Supply(furnace.Lit);
        GameScene.Instance?.View<UIHint>()?.ShowText(_txtLasts.Transform.Position, $"{Localisation.Get("Furnace/Burns", (60 * burnt.Value).Show(), burnt.Type.ToNameText())}\n{Localisation.Get("Furnace/Counts")}\n{Localisation.Get("Furnace/Away")}", 640);
    }

    protected override void Init()
    {
        StatType = StatType.Temperature;
        // A storm that ends takes its share of the fuel along.
        _tick.Action = Refresh;
        _tick.Register();
        Hear(EventID.FurnaceChangeState, Refresh);
        Hear(_evtFuelChange, ShowLeft);
    }

    protected override void Set()
    {
        var now = temperature.GetStat(StatType.Temperature);
        txtEnergy.Text = Localisation.Get("Furnace/Here", Warmth.Show(now, "0"));
        var work = DataManager.Live.Config.GetTemperatureProfit(now).Profit;
        (_txtWork.Text, _txtWork.Color) = (Warmth.Work(work), work < 0 ? PanelParts.Alarming : PanelParts.Fine);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>How long the fire goes on, or would if it was lit.</summary>
    void ShowLeft()
    {
        var furnace = (FurnaceConstruction)construction;
        var (state, minutes) = (furnace.FurnaceSave.State, furnace.Minutes(furnace.Lit));
        (_txtLeft.Text, _txtLeft.Color) = (furnace.TimeLeftWith(furnace.Lit), furnace.IsTooLittle(minutes) ? PanelParts.Alarming : furnace.IsShorterThanDay(minutes) ? Color.White : PanelParts.Fine);
        _fuel.Sprite = Sprites.Find("Material", furnace.Supply(furnace.Lit).Type.ToIcon());
        _txtLasts.Key = state == FurnaceType.Off ? "Furnace/WouldLast" : "Furnace/Lasts";
    }

    void Refresh()
    {
        Set();
        ShowLeft();
    }
}

/// <summary>The furnace's next tier: the price, what it lets the village build, and what it burns and gives.</summary>
public sealed class UIUpgradeTierFurnace : UIUpgradeTier
{
    internal UIUpgradeTierFurnaceUnlock newUnlock = null!;
    internal UIUpgradeTierFurnaceReward reward = null!;
    /// <summary>How long it burns then.</summary>
    internal SceneObject _fuel = null!;
    internal UIHeroJob _uiHeroJob = null!;

    public override void Set(BaseConstruction construction, Action callback)
    {
        base.Set(construction, callback);
        reward.Set(construction);
        _uiHeroJob.SetOf(construction.Data.Hero);
    }

    /// <summary>Once the work has begun, only its end matters.</summary>
    protected override void UpdateUI()
    {
        base.UpdateUI();
        _fuel.Active = !_construction.Save.IsInUpgrade;
        newUnlock.Show(_construction);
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
        Object.Active = !construction.Save.IsInUpgrade;
        if (!Object.Active) return;
        var next = construction.Save.Tier + 1;
        var rows = DataManager.Base.Map.Data.Construction.Values;
        bool Needs(UpgradeConstructionData? need) => need is not null && need.Construction == construction.Save.Id && need.Tier == next;
        foreach (var kind in rows.Where(row => Needs(row.Build.Build)).GroupBy(static row => row.Type)) Add(kind.First()).SetNew(kind.Count());
        // What is new says more than that its like can be raised.
        foreach (var row in rows.Where(row => row.Tier.Exists(tier => Needs(tier.Build))).DistinctBy(static row => row.Type).ToArray())
            if (!rows.Any(other => other.Type == row.Type && Needs(other.Build.Build))) Add(row).SetUp();
        Object.Active = _items.Count > 0;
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
    internal UIIconConstruction _iconConstruction = null!;
    internal SceneObject objUp = null!, objNew = null!;
    internal Label txtNew = null!, _txtName = null!;

    public void Set(ConstructionEntity row)
    {
        _iconConstruction.Set(row.Id);
        _txtName.Text = Localisation.Get($"Name_Construction/{row.Type}");
    }

    public void SetUp() => (objUp.Active, objNew.Active) = (true, false);

    public void SetNew(int amount)
    {
        (objUp.Active, objNew.Active) = (false, true);
        txtNew.Text = Localisation.Get("New") + (amount > 1 ? $" x{amount}" : "");
    }
}

/// <summary>Warmth and fuel as the next tier makes them. A cold furnace tells what lighting it would bring.</summary>
public sealed class UIUpgradeTierFurnaceReward : MonoEntity
{
    internal Label txtAfTemperator = null!;
    internal Label? _txtNext;
    internal UIGrowth? _growth;
    /// <summary>What gets worse with it, or helps in the storm that is near; else whether it will do for the night.</summary>
    internal Label? _txtAdvice;
    /// <summary>What it costs, where nothing else says so.</summary>
    internal UIMaterialItem[] _price = [];
    /// <summary>In its place: what has to come first.</summary>
    internal Label? _txtPrice;
    /// <summary>When all of it will be there, or how long the work takes that can begin now.</summary>
    internal Label? _txtReady;
    SOTemperature _temperature = null!;
    SOTemperatureTime _night = null!;
    Event<StatData> evtChangeTemperature = null!;
    Event _evtFuelChange = null!;
    Event<int> evtUpgradeConstruction = null!;
    FurnaceConstruction? _furnace;

    public void Set(BaseConstruction construction)
    {
        _furnace = (FurnaceConstruction)construction;
        if (_growth is { } growth) growth.Show(_furnace);
        Show();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(evtChangeTemperature, OnChangeTemperature);
        Hear(EventID.FurnaceChangeState, Show);
        Hear(_evtFuelChange, Show);
        // Its price has been taken just before.
        Hear(evtUpgradeConstruction, _ => Show());
    }

    void OnChangeTemperature(StatData stat)
    {
        if (stat.Type == StatType.Temperature) Show();
    }

    internal void Explain(SceneObject at) => GameScene.Instance?.View<UIHint>()?.ShowText(at.Transform.Position, About(), 560);

    /// <summary>What the warmth does for the work, what it burns on a calm day, and what the evening takes.</summary>
    internal string About()
    {
        if (_furnace == null) return "";
        var furnace = _furnace;
        var (now, next) = Warmths(furnace);
        var config = DataManager.Live.Config;
        var (before, after) = (WorkAt(now), WorkAt(next));
        // Who pays for warmth without more work reads how much warmer it has to be.
        var work = after > before ? Localisation.Get("Tier/Work", Warmth.Work(after), Warmth.Share(before))
            : after < 0 ? Localisation.Get("Tier/SameWork", Warmth.Share(after), Warmth.Show(config.EndOf(config.GetTemperatureProfit(next)), "0")) : "";
        var (burns, burnt) = (furnace.NextSupply(furnace.Lit), furnace.Supply(furnace.Lit));
        string[] lines = [work, Localisation.Get("Tier/Burns", (60 * burns.Value).Show(), burns.Type.ToNameText(), (60 * burnt.Value).Show()), Evening(furnace, next)];
        return string.Join('\n', lines.Where(static line => line != ""));

        double WorkAt(double warmth) => config.GetTemperatureProfit(warmth).Profit;
    }

    /// <summary>By day nobody sees what the evening will take: the price for warmth is another one then.</summary>
    string Evening(FurnaceConstruction furnace, double warmth)
    {
        var config = DataManager.Live.Config;
        var evening = warmth + config.Temperature_Night * config.Temperature_Rate - _night.Share;
        if (furnace.Lit != FurnaceType.Normal || _night.Share != 0 || config.GetTemperatureProfit(evening).Profit >= 0) return "";
        return Localisation.Get(DataManager.Save.Furnace.StaysHot ? "Tier/EveningHot" : "Tier/Evening", Warmth.Show(evening, "0.#"), (60 * furnace.NextSupply(FurnaceType.Boost).Value).Show());
    }

    (double Now, double Next) Warmths(FurnaceConstruction furnace)
    {
        var now = furnace.WarmthWith(furnace.Lit, _temperature);
        return (now, now + Warmth.OfTier(furnace.Save));
    }

    /// <summary>Of the hottest fire that the player knows: that one is burnt in the cold.</summary>
    static (string Text, Color Color) Night(FurnaceConstruction furnace)
    {
        var fire = UIUpgradeConstructionMain.KnowsHotFire ? FurnaceType.Boost : FurnaceType.Normal;
        if (furnace.WorkByNight(fire) >= 1) return (Localisation.Get(fire == FurnaceType.Boost && furnace.WorkByNight(FurnaceType.Normal) < 1 ? "Tier/HotNightIsWarm" : "Tier/NightIsWarm"), PanelParts.Soft);
        if (furnace.WorkByNight(fire, 1) >= 1) return (Localisation.Get(furnace.MayRiseBeforeNight ? "Tier/WarmTonight" : "Tier/WarmNights"), PanelParts.Better);
        for (var more = 2; furnace.Save.Tier + more <= furnace.Entity.Tier.Count; more++)
            if (furnace.WorkByNight(fire, more) >= 1) return (Localisation.Get("Tier/NightsLater", furnace.Save.Tier + more + 1), PanelParts.Worse);
        return (Localisation.Get("Tier/ColdNights", Warmth.Share(furnace.WorkByNight(fire, 1) - 1)), PanelParts.Worse);
    }

    void Show()
    {
        if (_furnace == null) return;
        var (tier, lit) = (_furnace.Save.Tier, _furnace.Lit);
        // By the time it burns, newcomers may want their share: only what the tier itself adds is sure.
        txtAfTemperator.Text = Localisation.Get("Tier/Warmer", Warmth.ShowTier(_furnace.Save));
        if (_txtNext is { } next) next.Text = Localisation.Get("Tier/Name", tier + 2);
        var need = _furnace.UpgradeTier!.Entity?.Build;
        var isOpen = UtilityHelper.IsBuild(need);
        if (_txtPrice is { } first) (first.Object.Active, first.Text) = (!isOpen, isOpen ? "" : BuildText.Need(need!, _furnace.UpgradeTier.MaterialRequire).KeepLastWordsTogether());
        var goods = isOpen ? _furnace.UpgradeTier.MaterialRequire : [];
        for (var i = 0; i < _price.Length; i++)
        {
            // While something is missing, only that is to be read: the button beside it gets more of it.
            _price[i].Object.Active = i < goods.Count && (goods.IsEnough() || !goods[i].IsEnough());
            if (i >= goods.Count) continue;
            _price[i].Set(goods[i]);
            _price[i].SetValue(goods[i].IsEnough() ? goods[i].Value.Show() : UtilityHelper.ShowPrice(goods[i], Ui.Ink));
            _price[i].txtValue!.Color = goods[i].IsEnough() ? PanelParts.Better : Ui.Ink;
        }
        if (_txtReady is { } ready) ready.Text = !isOpen ? "" : goods.IsEnough() ? Localisation.Get("Tier/Takes", _furnace.UpgradeTier.TimeRequire.Show()) : DataManager.Save.Map.Id < 1 ? "" : Arrival.Say(goods) ?? "";
        if (_txtAdvice is not { } advice) return;
        var (plain, hot) = (_furnace.MinutesWithNextTier(), _furnace.MinutesWithNextTier(FurnaceType.Boost));
        // While he still saves for it nobody knows what will be left.
        var isLittle = _furnace.IsTooLittle(plain);
        var goesOut = isLittle && isOpen && goods.IsEnough();
        var isShort = goesOut || !isLittle && _furnace.IsShorterThanDay(hot);
        // Warmth that eats a hoard is a choice, and nobody should find that out afterwards.
        var isDearer = !isLittle && !isShort && _furnace.IsDearNextTier;
        // Of storms one wants to hear while one is near.
        var isStorm = (UIToastSnowStorm.IsHere || UIToastSnowStorm.IsComing) && _furnace.LossInStorms(0) > 0;
        var loses = isStorm ? _furnace.LossInStorms(1) : 0;
        var isEnough = isStorm && loses == 0;
        var (fuel, now) = (_furnace.NextSupply(lit).Type, _furnace.Supply(lit).Type);
        var news = goesOut ? Localisation.Get(fuel != now ? "Tier/NewFuelGoesOut" : "Tier/GoesOut", fuel.ToNameText(), FurnaceConstruction.Say(plain))
            : fuel != now ? Localisation.Get("Tier/NewFuel", fuel.ToNameText(), now.ToNameText())
            : isShort ? Localisation.Get("Tier/HotLasts", FurnaceConstruction.Say(hot))
            : isDearer ? Localisation.Get("Tier/LastsLess", _furnace.TimeLeftWithNextTier())
            : isEnough ? Localisation.Get("Tier/BeatsStorms", _furnace.WarmInStorms(1))
            : isStorm ? Localisation.Get(loses < _furnace.LossInStorms(0) ? "Tier/EasesStorms" : "Tier/SameStorms", $"{100 * loses:0}") : null;
        (advice.Text, advice.Color) = news is null ? Night(_furnace) : (news, isShort ? Constant.NotEnough : isDearer ? PanelParts.Worse : isEnough ? PanelParts.Better : PanelParts.Soft);
    }
}

static class Warmth
{
    /// <summary>What the cold takes from all work, or the warmth adds to it: everywhere the same figure.</summary>
    public static string Work(double profit) => profit == 0 ? Localisation.Get("Warmth/Normal") : $"{Localisation.Get("Warmth/Work")} {Share(profit)}";

    public static string Share(double profit) => $"{(profit > 0 ? "+" : "")}{profit * 100:0.#}%";

    /// <summary>What makes it colder than it could be with this fire, if that costs work.</summary>
    public static string? Cause()
    {
        if (DataManager.Live.Config.GetTemperatureProfit(Assets.Get<SOTemperature>().GetStat(StatType.Temperature)).Profit >= 0) return null;
        if (DataManager.Save.Furnace.State == FurnaceType.Off) return Localisation.Get("Warmth/Because/Fire");
        var (cause, cold) = new[] { ("Storm", Assets.Get<SOTemperatureSnowStorm>().Share), ("Night", Assets.Get<SOTemperatureTime>().Share), ("People", Assets.Get<SOTemperatureWorker>().Share) }.MinBy(static share => share.Item2);
        return cold < 0 ? Localisation.Get($"Warmth/Because/{cause}", $"{ShowLoss(cold)} {UtilityHelper.GetShownTemperatureUnit()}") : null;
    }

    /// <summary>How warm it is, in the player's degrees.</summary>
    public static string Show(double celsius, string format = "0.##")
    {
        var shown = UtilityHelper.GetShownClimate(celsius);
        // What is just too cold for full work must not read like the line itself.
        if (format == "0") shown = Math.Floor(shown);
        return $"{(shown > 0 ? "+" : "")}{shown.ToString(format)} {UtilityHelper.GetShownTemperatureUnit()}";
    }

    /// <summary>Each tier of the furnace adds as much as the one before, and the last one more.</summary>
    public static double OfTier(ConstructionSave furnace) => OfTier(furnace, furnace.Tier);
    static double OfTier(ConstructionSave furnace, int from) => UtilityHelper.GetBaseTemperature(furnace, from + 1) - UtilityHelper.GetBaseTemperature(furnace, from);

    public static string ShowTier(ConstructionSave furnace) => ShowMore(OfTier(furnace));
    /// <summary>What the tier has brought that the furnace has now.</summary>
    public static string ShowReached(ConstructionSave furnace) => ShowMore(OfTier(furnace, furnace.Tier - 1));
    static string ShowMore(double gain) => $"{ShowGain(gain)} {UtilityHelper.GetShownTemperatureUnit()}";

    /// <summary>By how much something makes it colder, where the words say so: with a sign it reads like a temperature.</summary>
    static string ShowLoss(double celsius) => $"{-UtilityHelper.GetShownTemperatureMod(celsius):0.#}";

    /// <summary>By how much something makes it warmer.</summary>
    public static string ShowGain(double celsius) => UtilityHelper.GetShownTemperatureMod(celsius) is var shown && shown > 0 ? $"+{shown:0.#}" : $"{shown:0.#}";
}
