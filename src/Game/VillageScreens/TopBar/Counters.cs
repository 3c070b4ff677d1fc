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
        _activity.Text = _clock.IsLed ? Localisation.Get("UIClock/Fast") : now.State == StateType.Sleep && NightWork.People is > 0 and var awake ? Localisation.Get("UIClock/WorkOn", awake) : now.State != StateType.None ? $"{Localisation.Get($"UIClock/{now.State}")} {until}" : until;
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

/// <summary>The way to all goods.</summary>
public sealed class UIFixGoods : UIMaterial
{
    Event<int> _evtBuildDoneConstruction = null!;
    int _kinds;

    public override void Set()
    {
        var goods = StockedGoods.All.ToList();
        _kinds = goods.Count;
        (txtValue.Text, imgValue.Sprite, txtName!.Text) = (Localisation.Get("Goods/Stocks"), Sprites.Find("CommonIcon/Goods"), goods is [var only] ? only.ToNameText() : Localisation.Get("Goods/Count", _kinds));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBuildDoneConstruction, _ => Set());
    }

    /// <summary>At first the village doesn't stand yet.</summary>
    protected override bool Counts(MaterialType good) => _kinds == 0;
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
        var (alive, all) = (villagers.Alive.Count, villagers.Dictionary.Count);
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

/// <summary>How warm the village is, how the furnace burns, and what both do to its work.</summary>
public sealed class UIFixTemperature : MonoEntity
{
    static readonly Emitter Fire = Emitters.Sparks with { Burst = 0, Rate = 2.5f, Area = new(18, 6), Speed = new(34, 60), Pull = default, Size = new(4, 7), Most = 6 };
    static readonly Emitter Blaze = Fire with { Rate = 9, Speed = new(50, 90), Most = 14 };
    /// <summary>Of so many degrees at once it says for so many seconds where they come from.</summary>
    const double Leap = 5;
    const float Telling = 6;
    /// <summary>At nightfall the fire may grow with the cold.</summary>
    const float Together = 0.3f;

    SOConstruction manager = null!;
    SOTemperature temperature = null!;
    SOTemperatureProfit temperatureProfit = null!;
    SOTemperatureFurnace _fire = null!;
    SOTemperatureTime _hour = null!;
    SOTemperatureSnowStorm _storm = null!;
    readonly InvokeKey _leap = new(), _told = new();
    /// <summary>What the fire, the hour and the weather did when that was looked at last.</summary>
    double[] _shares = [];
    string _cause = "";
    Event<StatData> evtChangeTemperature = null!;
    Event evtTempMeasureUnitChanged = null!, evtTimeState = null!;
    internal Image imgIcon = null!;
    internal Label txtValue = null!, txtSpeed = null!;
    /// <summary>That all are warm, in the words of the furnace.</summary>
    internal SceneObject _title = null!;
    /// <summary>Rises from the furnace while it burns.</summary>
    internal ParticleGraphic _eff = null!;
    internal Color clIncrease = Color.Hex("#A6DE62"), clSubtract = Color.Hex("#FF8C6B");

    /// <summary>Whoever wonders why it has got colder hears it on the way to the fire.</summary>
    public void OnClick()
    {
        manager.GetOnly(ConstructionType.Furnace)?.Press?.Click();
        if (DataManager.Save.Tutorial.CurTut == 0 && Warmth.Cause() is { } cause) GameScene.Instance?.View<UIToast>()?.Show(cause, ToastType.Normal);
    }

    void SetState()
    {
        var state = DataManager.Save.Furnace.State;
        imgIcon.Sprite = Sprites.Find("Furnace", $"{state}");
        _eff.Emitter = state == FurnaceType.Boost ? Blaze : Fire;
        if (state != FurnaceType.Off) _eff.Play();
    }

    /// <summary>Rounded down: what is just too cold for full work must not read like the line itself.</summary>
    internal int Degrees => (int)Math.Floor(UtilityHelper.GetShownClimate(temperature.GetStat(StatType.Temperature)));

    void SetValue() => txtValue.Text = $"{Degrees} {UtilityHelper.GetShownTemperatureUnit()}";

    void SetBand()
    {
        var band = temperatureProfit.Profit;
        var words = _cause.Length > 0 ? _cause : band.Profit == 0 && IsStormRising ? Localisation.Get("Warmth/SoonColder") : "";
        (_title.Active, txtSpeed.Object.Active) = (band.Profit == 0 && words.Length == 0, band.Profit != 0 || words.Length > 0);
        // The loss stands beside the cold that causes it. Where nothing can be done about that, nobody is alarmed.
        var loss = manager.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace && furnace.FurnaceSave.State >= furnace.Best && !Proposal.CanBegin(furnace) ? Color.White : clSubtract;
        txtValue.Color = band.Profit < 0 ? loss : Color.White;
        (txtSpeed.Text, txtSpeed.Color) = (words, Color.White);
        if (words.Length > 0 || band.Profit == 0) return;
        // From which degree on nothing is lost is told by the furnace, which a tap opens.
        txtSpeed.Text = Warmth.Work(band.Profit);
        txtSpeed.Color = band.Profit > 0 ? clIncrease : loss;
    }

    /// <summary>It rages already, and people are still warm: not for long.</summary>
    bool IsStormRising => _storm.Phase == 0 && manager.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace && UIToastSnowStorm.ThreatAt(furnace, FurnaceType.Boost).Worst > 0;

    double[] Shares() => [_fire.Share, _hour.Share, _storm.Share];

    /// <summary>Whoever sees the number leap reads why.</summary>
    void FindCause()
    {
        var (now, before) = (Shares(), _shares);
        _shares = now;
        if (before.Length == 0) return;
        var changes = now.Zip(before, static (now, before) => now - before).ToArray();
        var change = changes.Sum();
        if (Math.Abs(change) < Leap) return;
        var most = Array.IndexOf(changes, change > 0 ? changes.Max() : changes.Min());
        var cause = (most, change > 0) switch { (0, true) => "Fire", (0, false) => "LowFire", (1, true) => "Day", (1, false) => "Night", (_, true) => "Calm", _ => "Storm" };
        Tell(Localisation.Get($"Warmth/By/{cause}", $"{Warmth.ShowGain(Math.Abs(change)).TrimStart('+')} {UtilityHelper.GetShownTemperatureUnit()}"));
        _told.Register(() => Tell(""), Telling);
    }

    void Tell(string cause)
    {
        _cause = cause;
        SetBand();
    }

    void OnFurnace()
    {
        SetState();
        SetBand();
    }

    void OnStat(StatData stat)
    {
        if (stat.Type == StatType.Temperature)
        {
            SetValue();
            if (!_leap.IsRunning) _leap.Register(FindCause, Together);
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
        // At first all of them are still adding their shares.
        (_shares, _cause) = ([], "");
        _leap.Register(FindCause, Together);
        SetState();
        SetBand();
        SetValue();
        Hear(EventID.FurnaceChangeState, OnFurnace);
        Hear(evtChangeTemperature, OnStat);
        Hear(evtTempMeasureUnitChanged, SetValue);
        Hear(evtTimeState, SetBand);
        Hear(Localisation.Changed.Value, OnLanguage);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _leap.UnRegister();
        _told.UnRegister();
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
