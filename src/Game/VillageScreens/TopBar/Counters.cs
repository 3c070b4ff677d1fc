namespace Brindlemoor.Game;

/// <summary>The village's clock: the hour, and what the villagers do now and until when.</summary>
public sealed class UIFixTime : MonoEntity
{
    Event evtTimeChange = null!;
    SOTimeModel _soTimeModel = null!;
    SOTimeManager _clock = null!;
    internal Image clockImg = null!;
    internal Label clockTxt = null!, _activity = null!;
    string? _shown;

    public void OnClick()
    {
        GameScene.Open("UIClock");
        TutorialManager.Instance.Next(Lesson.TheClock, 1);
    }

    void Set()
    {
        if (DataManager.Save.TimeModel.Model is not { } now) return;
        clockTxt.Text = $"{now}";
        var next = _soTimeModel.Model.FirstOrDefault(part => part.TotalMinutes > now.TotalMinutes) ?? _soTimeModel.Model[0];
        var until = Localisation.Get("UIClock/Until", next);
        _activity.Text = _clock.IsLed ? Localisation.Get("UIClock/Fast") : now.State == StateType.Sleep && NightWork.People is > 0 and var awake
            ? Localisation.Get("UIClock/WorkOn", awake) : now.State != StateType.None ? $"{Localisation.Get($"UIClock/{now.State}")} {until}" : until;
        var sign = _clock.IsLed ? "ExtraIcon/Speed" : $"StateIcon/{now.State}";
        if (sign != _shown) clockImg.Sprite = Sprites.Find(_shown = sign);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TutorialManager.Instance.RegisterInit(Lesson.TheClock, PointHere);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set();
        Hear(evtTimeChange, Set);
    }

    void PointHere() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(Object, new Vector3(0, -30, 0));
}

/// <summary>The way to all goods. Nearly everything costs logs: once the furnace burns something else, they are counted here.</summary>
public sealed class UIFixGoods : UIMaterial
{
    SOConstruction _buildings = null!;
    Event<int> _evtBuildDoneConstruction = null!, _evtUpgradeDoneConstruction = null!;
    /// <summary>Beside the logs: all other goods still lie behind them.</summary>
    internal SceneObject _more = null!;
    int _kinds;

    bool IsBurnt => _buildings.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction furnace || furnace.Supply(FurnaceType.Normal).Type == type;

    public override void Set()
    {
        _more.Active = !IsBurnt;
        if (!IsBurnt)
        {
            base.Set();
            return;
        }
        var goods = StockedGoods.All.ToList();
        _kinds = goods.Count;
        (txtValue.Text, imgValue.Sprite, txtName!.Text) = (Localisation.Get("Goods/Stocks"), Sprites.Find("CommonIcon/Goods"), goods is [var only]
            ? only.ToNameText() : Localisation.Get("Goods/Count", _kinds));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBuildDoneConstruction, _ => Set());
        Hear(_evtUpgradeDoneConstruction, OnRaise);
    }

    void OnRaise(int id)
    {
        Set();
        if (GameScene.Instance is not { } scene || _buildings.GetOnly(ConstructionType.Furnace) is not { Save: var fire } || fire.Id != id) return;
        var map = DataManager.Base.Map.Data;
        var (old, now) = (map.FuelOf(fire.Tier - 1).Type, map.FuelOf(fire.Tier).Type);
        if (old == now) return;
        // While the village celebrates, or a page lies above, nobody looks there.
        if (scene.GetEngine<FinalViewEngine>()?.Final is IConstructionScreen) Welcome(old, now);
        else scene.AddAction(() => Welcome(old, now), isDoneContinue: true);
    }

    /// <summary>What was counted beside the fire comes over here before the player's eyes: else he would think that it was lost.</summary>
    void Welcome(MaterialType old, MaterialType now)
    {
        if (UIMainFix.Current is not { } strip || strip.GetInChildren<UIFixFurnace>() is not { } fuel) return;
        var stock = new MaterialData { Type = old, Value = Math.Floor(DataManager.Save.MaterialCollect(old).GetMaterial(old).Value) };
        SOLootEffect2.Instance?.Effect([stock.ToLootData()], [fuel.txtValue.Transform.Position], imgValue.Object, isMask: false);
        // Nothing was gained.
        foreach (var flying in SOLootEffect2.Instance?.Dummy ?? []) flying.HideAmount();
        strip.HighLight(FixType.Material);
        GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Goods/Moved", now.ToNameText(), old.ToNameText()), ToastType.Normal);
    }

    /// <summary>At first the village doesn't stand yet.</summary>
    protected override bool Counts(MaterialType good) => _kinds == 0 || good == type && !IsBurnt;
}

/// <summary>What the top bar shows more of as the village grows.</summary>
abstract class Growing : MonoEntity
{
    protected Event evtTimeChange = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The village may not stand yet.
        Hear(evtTimeChange, Look);
        Hear(Screen.WindowChanged, Look);
        Look();
    }

    protected abstract void Look();
}

/// <summary>
/// Keeps a counter away until somebody cooks. Before that there are neither meals nor goods but logs, and ten numbers at once are more than anybody
/// reads. In a row there is a word below each.
/// </summary>
sealed class ComesWithMeals : Growing
{
    SOConstruction _buildings = null!;

    protected override void Look()
    {
        var isWanted = UIMainFix.IsRow || _buildings.GetOnly(ConstructionType.Canteen) is { Save.Lock: false };
        var content = Object.Find("Content")!;
        if (content.Active != isWanted) content.Active = isWanted;
    }
}

/// <summary>While there are few counters, they are larger and share one row. The others are away, and what flies to them calls them.</summary>
sealed class FewAtFirst : Growing
{
    (bool, bool)? _stage;

    protected override void Look()
    {
        var stage = (UIMainFix.IsFew, UIMainFix.IsWithoutStores);
        if (stage == _stage) return;
        _stage = stage;
        foreach (var part in Object.GetAllInChildren<ShapedByWindow>(inactive: true)) part.Fit();
    }
}

/// <summary>How many villagers are well, of all.</summary>
public sealed class UIFixWorker : MonoEntity
{
    Event _evtRegisterSpawnWorker = null!;
    internal Label _txtAmount = null!;
    internal Image _imgProgress = null!, _imgHead = null!;

    public void OnClick() => GameScene.Open("UIWorkerManagement");

    void Set()
    {
        var villagers = DataManager.Save.Worker;
        var (alive, all) = (villagers.Alive.Count, villagers.Old.Count);
        _txtAmount.Text = $"{alive}/{all}";
        _imgProgress.FillAmount = all > 0 ? (float)alive / all : 0;
        // While everybody is well there is nothing to see.
        _imgProgress.Object.Parent!.Active = alive < all;
        _imgHead.Sprite = Sprites.Find(Faces.OfVillage());
    }

    void OnChange() => Set();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set();
        Hear(EventID.WorkerSpawn, OnChange);
        Hear(EventID.WorkerDead, OnChange);
        Hear(_evtRegisterSpawnWorker, Set);
    }
}

/// <summary>How warm the village is, how the furnace burns, how people feel, and what that does to their work.</summary>
public sealed class UIFixTemperature : MonoEntity
{
    static readonly Emitter Fire = Emitters.Sparks with { Burst = 0, Rate = 2.5f, Area = new(18, 6), Speed = new(34, 60), Pull = default, Size = new(4, 7), Most = 6 };
    static readonly Emitter Blaze = Fire with { Rate = 9, Speed = new(50, 90), Most = 14 };
    /// <summary>Seconds in which one sees that the number beside it has just fallen.</summary>
    const float Newness = 10;

    SOConstruction manager = null!;
    SOTemperature temperature = null!;
    SOTemperatureProfit temperatureProfit = null!;
    SOTemperatureTime _night = null!;
    SOTemperatureSnowStorm _storm = null!;
    SOTemperatureTutorial _lesson = null!;
    Event<StatData> evtChangeTemperature = null!;
    Event evtTempMeasureUnitChanged = null!, evtTimeChange = null!;
    internal Image imgIcon = null!;
    internal Label txtValue = null!, txtType = null!, txtSpeed = null!;
    /// <summary>Rises from the furnace while it burns.</summary>
    internal ParticleGraphic _eff = null!;
    internal Color clIncrease = Color.Hex("#A6DE62"), clSubtract = Color.Hex("#FF8C6B");
    readonly InvokeKey _news = new();
    /// <summary>What has just made it colder or warmer, and by how much.</summary>
    (string Why, double By) _change;
    /// <summary>What the night and the storm took when they were last looked at, and what the evening was about to.</summary>
    double _nightly, _stormy, _coming;

    public void OnClick() => manager.GetOnly(ConstructionType.Furnace)?.Press?.Click();

    void SetState()
    {
        var state = DataManager.Save.Furnace.State;
        imgIcon.Sprite = Sprites.Find("Furnace", $"{state}");
        _eff.Emitter = state == FurnaceType.Boost ? Blaze : Fire;
        if (state != FurnaceType.Off) _eff.Play();
    }

    void SetValue() => txtValue.Text = Warmth.Show(temperature.GetStat(StatType.Temperature));

    /// <summary>By day nobody would feel it.</summary>
    bool IsForTheNight => _night.Share < 0 && DataManager.Live.Config.GetTemperatureProfit(temperature.GetStat(StatType.Temperature) - _night.Share).Profit >= 0;

    void SetBand()
    {
        // Who has just raised the furnace wonders why it gets colder.
        if (_news.IsRunning) Tell(_change.Why, _change.By < 0 ? Warmth.ShowFall(_change.By) : Warmth.ShowRise(_change.By), temperatureProfit.Profit.Profit);
        // Whoever learns what a cold night is has it already, though the clock waits.
        else if (_coming < 0 && _lesson.Share == 0)
        {
            var now = temperature.GetStat(StatType.Temperature);
            var tonight = Math.Min(now, _lesson.Tonight ?? now + _coming);
            // Who sleeps loses nothing by it.
            Tell("Cold/Evening", Warmth.Show(tonight), NightWork.People > 0 ? FurnaceConstruction.ProfitAt(tonight) : 0);
        }
        else
        {
            var band = temperatureProfit.Profit;
            txtType.Text = Localisation.Get(band.Profit <= 0 && _storm.Share < 0 ? "Cold/Storm"
                : band.Profit < 0 && IsForTheNight ? "Cold/Night" : band.Profit == 0 ? "Cold/No" : $"{band.Type}");
            txtSpeed.Object.Active = band.Profit != 0;
            txtSpeed.Text = $"{Warmth.Share(band.Profit)} {Localisation.Get("Goods").ToLowerInvariant()}";
            txtSpeed.Color = band.Profit > 0 ? clIncrease : clSubtract;
        }
    }

    /// <summary>Red is only what costs work.</summary>
    void Tell(string why, string what, double profit)
    {
        (txtType.Text, txtSpeed.Text, txtSpeed.Color) = (Localisation.Get(why), what, profit < 0 ? clSubtract : Color.White);
        txtSpeed.Object.Active = true;
    }

    /// <summary>Why it has just got colder or warmer stands where one sees that it did. Of two reasons the graver one is read.</summary>
    void Explain(string why, double change)
    {
        if (change == 0 || _news.IsRunning && Math.Sign(change) == Math.Sign(_change.By) && Math.Abs(change) < Math.Abs(_change.By)) return;
        _change = (why, change);
        _news.Register(SetBand, Newness);
        SetBand();
    }

    void OnNewcomer() => Explain("Cold/Newcomer", SOTemperatureWorker.OfOne);

    void LookAtTheSky()
    {
        var (nightly, stormy) = (_nightly, _stormy);
        (_nightly, _stormy) = (_night.Share, _storm.Share);
        if (_nightly < nightly) Explain("Cold/Night", _nightly);
        else if (_nightly > nightly && !SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!.TotalMinutes)) Explain("Cold/Morning", _nightly - nightly);
        // All that it takes: of a storm that gets worse a smaller number would say that it calms down.
        if (_stormy < stormy) Explain("Cold/Storm", _stormy);
        else if (_stormy == 0 && stormy < 0) Explain("Cold/Calm", -stormy);
    }

    void OnTime()
    {
        if (_night.Coming == _coming) return;
        _coming = _night.Coming;
        SetBand();
    }

    void OnStat(StatData stat)
    {
        if (stat.Type == StatType.Temperature)
        {
            SetValue();
            LookAtTheSky();
        }
        // Also with the temperature: between two kinds of weather that cost nothing the output doesn't change.
        if (stat.Type is StatType.Temperature or StatType.Profit) SetBand();
    }

    void OnLanguage(Language _)
    {
        SetBand();
        SetValue();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_nightly, _stormy, _coming) = (_night.Share, _storm.Share, _night.Coming);
        SetState();
        SetBand();
        SetValue();
        Hear(EventID.FurnaceChangeState, SetState);
        Hear(EventID.WorkerSpawn, OnNewcomer);
        Hear(evtChangeTemperature, OnStat);
        Hear(evtTempMeasureUnitChanged, SetValue);
        Hear(evtTimeChange, OnTime);
        Hear(Localisation.Changed.Value, OnLanguage);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _news.UnRegister();
    }
}

/// <summary>Tickets for one way to fight.</summary>
public sealed class UIFixBattleTicket : MonoEntity
{
    internal Label txtValue = null!;
    internal BattleType _type = BattleType.Arena;

    public void OnClick()
    {
        if (_type == BattleType.Arena) GameScene.Open("UIArenaBuyEnergy");
    }

    void Set() => txtValue.Text = DataManager.Save.BattleCollect.Ticket[_type].Value.ShowInt();

    void OnChange(BattleType type)
    {
        if (type == _type) Set();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set();
        Hear<BattleType>(EventID.IncreaseBattleTicket, OnChange);
        Hear<BattleType>(EventID.SubtractBattleTicket, OnChange);
    }
}
