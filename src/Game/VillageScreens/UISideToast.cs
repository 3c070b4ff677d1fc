namespace Brindlemoor.Game;

/// <summary>News that slide in above the village and leave again. Each second they are asked anew.</summary>
public abstract class UISideToast : UIButtonItem
{
    const float Duration = 0.5f;
    /// <summary>Its way in. It ends before the buttons at the left.</summary>
    const float Way = 48;
    /// <summary>Seconds for which a line is kept that nobody could read: later it is no news any more.</summary>
    protected const double Fresh = 20;
    /// <summary>Its width goes in such steps, or it would tremble with each second that it counts.</summary>
    const float Step = 24;

    readonly CanvasGroup _content = new();
    internal Label _text = null!;
    internal SceneObject _plate = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    int? _shown;
    double _seen, _newSince;
    Tween? _tween;

    protected bool IsThere => _shown is not null;

    /// <summary>Whoever could read the news for a moment needn't be told again.</summary>
    protected bool IsRead => _seen >= Glance;

    /// <summary>Something has happened that nobody knows yet.</summary>
    protected void Renew() => (_seen, _newSince) = (0, Time.Now);

    /// <summary>Seconds in which it is read, and for which it can be told later.</summary>
    protected virtual double Glance => 2.5;
    protected virtual double Keeps => Fresh;

    /// <summary>What there is to say, and a number by which one piece of news differs from the next; none for nothing.</summary>
    protected abstract (int News, string Text)? Say();

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(false);
        _tick.Action = Refresh;
        _tick.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tween?.Kill();
        _tick.UnRegister();
    }

    /// <summary>Another line is being read, or a window. What can be told a little later waits for that.</summary>
    protected virtual void Wait() { }

    /// <summary>News that are over leave before the next come in.</summary>
    protected void Refresh()
    {
        var isBehind = Notice.IsBehind(Object);
        // What has just been finished is looked at first.
        var isEarly = _shown is null && Time.Now < ToastMotion.PraiseFrom;
        if ((isBehind || isEarly || GameScene.Instance is { CountPopup: > 0 }) && !IsRead && Time.Now < _newSince + Keeps) Wait();
        if (isBehind)
        {
            // The line that is to be read needs its place at once.
            _tween?.Kill();
            if (_shown is not null) Leave();
            return;
        }
        if (isEarly || _tween is { IsRunning: true }) return;
        var news = Say();
        if (_shown is not null && news?.News != _shown)
        {
            // Behind a window nobody sees it go, only what would be left of it after that.
            if (GameScene.Instance is { CountPopup: > 0 }) Leave();
            else Slide(1, 0, Leave);
            return;
        }
        if (news is not { } now) return;
        _text.Text = now.Text;
        if (_shown is null)
        {
            _shown = now.News;
            Show(true);
            Slide(0, 1, null);
        }
        Narrow();
    }

    /// <summary>Two of them never stand below each other.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (_shown is null) return;
        if (GameScene.Instance is { CountPopup: 0 }) _seen += Time.Delta;
        if (Notice.IsBehind(Object)) Refresh();
    }

    /// <summary>No wider than its words and what stands beside them: it covers less of the village.</summary>
    void Narrow()
    {
        var beside = -_text.Object.Rect.SizeDelta.X;
        var size = _size with { X = Math.Min(_size.X, MathF.Ceiling((beside + _text.Measure().X) / Step) * Step) };
        if (Object.Rect.Size != size) Object.Rect.Size = size;
    }

    void Leave()
    {
        _tween = null;
        _shown = null;
        Show(false);
        Refresh();
    }

    void Slide(float from, float to, Action? then)
    {
        Move(from);
        _tween = Tweens.Value(from, to, Duration, Move).SetOwner(this);
        if (then is not null) _tween.OnComplete(then);
    }

    /// <summary>From the left, out of nothing.</summary>
    void Move(float share)
    {
        (_content.Alpha, _content.BlocksTaps) = (share, share >= 1);
        _plate.Rect.AnchoredPosition = _plate.Rect.AnchoredPosition with { X = (share - 1) * Way };
    }

    /// <summary>All of them, the gravest first.</summary>
    public static SceneObject Build() => new SceneObject("News").With(new ColumnLayout { Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
        .With(Build(new UIToastWorkerDie(), "Sign/Heart"), Build(new UIToastWorker(), "Sign/Person"), Build(new UIToastSnowStorm(), "Sign/Snow"), Build(new UIToastMore(), "Sign/List"));

    static SceneObject Build(UISideToast toast, string icon)
    {
        toast._size = Notice.Room();
        var plate = Notice.Plate(out var picture, out toast._text, 24);
        picture.Sprite = Sprites.Find(icon);
        if (toast is UIToastWorker newcomers) newcomers._picture = picture;
        if (toast is UIToastSnowStorm storm)
        {
            plate.With(Ui.Button("Yellow_Small", "Fires/Boost", storm.BurnHot, Notice.Answer).Named("StormAct").Keep(out storm._act).At(Align.MiddleRight, -10));
            storm._act.Active = false;
            plate.Set<Image>(static ground => ground.TakesTaps = true).With(new Button { Clicked = UIToastSnowStorm.ToFire });
        }
        return new SceneObject(toast.GetType().Name).Size(toast._size.X, toast._size.Y).With(toast, toast._content).With(plate.Keep(out toast._plate));
    }
}

/// <summary>Announces a storm before it comes, counts it down while it rages and says whether the fire is hot enough for it.</summary>
public sealed class UIToastSnowStorm : UISideToast
{
    const double FarewellSeconds = 8, StormMinutes = 3;

    SOTemperature _temperature = null!;
    SOTemperatureSnowStorm _storm = null!;
    Event _evtTemperatureSnowStormChangeStatus = null!;
    SOWorker _people = null!;
    /// <summary>The one tap that helps, where there is one.</summary>
    internal SceneObject _act = null!;
    readonly TickData _watch = new(Segment.Update, 1);
    readonly StormToll _toll = new();
    double _overUntil;

    static TemperatureSave Save => DataManager.Save.Temperature;

    public static bool IsHere => Save.SnowStormStatus == TemperatureSnowStormStatus.Doing;
    public static bool IsComing => SOTemperatureSnowStorm.IsAnnounced;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(_evtTemperatureSnowStormChangeStatus, OnChangeStatus);
        _watch.Action = _toll.Look;
        _watch.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _watch.UnRegister();
    }

    internal void BurnHot()
    {
        StormToll.Furnace?.SetState(FurnaceType.Boost);
        Refresh();
    }

    /// <summary>Whoever taps what speaks of the cold wants to do something about it.</summary>
    internal static void ToFire()
    {
        if (StormToll.Furnace is { } furnace) Way.To(Way.Look(furnace))();
    }

    /// <summary>Whoever reads something else hears of the end afterwards.</summary>
    protected override void Wait()
    {
        if (!IsHere && Time.Now < _overUntil) _overUntil = Time.Now + FarewellSeconds;
    }

    void OnChangeStatus()
    {
        // Its countdown may have stood behind another line.
        if (IsHere) _toll.Clear();
        else
        {
            _overUntil = Time.Now + FarewellSeconds;
            Remark();
        }
        Renew();
        Refresh();
    }

    /// <summary>Somebody whom the player sees, unless all are asleep.</summary>
    void Remark()
    {
        if (GameScene.Instance is not { CountPopup: 0 } || DataManager.Save.TimeModel.Model is not { State: not StateType.Sleep }) return;
        var remark = _toll.IsKept ? "SnowStorm/Remark/Kept" : _toll.IsLost ? "SnowStorm/Remark/Lost" : "SnowStorm/Remark";
        foreach (var villager in _people.All)
            if (villager.State.Type is not (StateType.Exhausted or StateType.Die) && villager.UI.Say(Localisation.Get(remark))) return;
    }

    protected override (int News, string Text)? Say()
    {
        if (IsHere)
        {
            _overUntil = Time.Now + FarewellSeconds;
            return (1, Count("SnowStormDoing", TimeSpan.FromSeconds(Save.ExecuteSecondsSnowStorm)));
        }
        if (IsComing) return (0, Count("SnowStormPreview", Save.TimeOpenSnowStorm));
        Offer(false);
        return Time.Now < _overUntil ? (2, WithLine(Localisation.Get("SnowStorm/Over"), _toll.Tell())) : null;
    }

    string Count(string term, TimeSpan left)
    {
        var (advice, figures) = Advise();
        Offer(advice == "BurnHot");
        return WithLine($"{Localisation.Get(term)} {left.Show()}", Localisation.Get($"SnowStorm/{advice}", figures));
    }

    static string WithLine(string news, string more) => more.Length == 0 ? news : $"{news}\n<size=26>{more}</size>";

    void Offer(bool isOffered)
    {
        if (_act.Active == isOffered) return;
        _act.Active = isOffered;
        _text.Object.Fill(Notice.Beside, 4, isOffered ? Notice.Answer + 20 : 24, 4);
    }

    /// <summary>What the player can do about the worst that is still to come. Where he has to choose, both prices stand beside each other.</summary>
    (string Advice, object[] Figures) Advise()
    {
        var worse = _storm.Worsening;
        var (furnace, isHot) = (StormToll.Furnace, DataManager.Save.Furnace.State == FurnaceType.Boost);
        var coldest = StormToll.Missing(_temperature.GetStat(StatType.Temperature) + worse);
        if (coldest == 0 && (!isHot || furnace == null || StormToll.Missing(furnace.WarmthAt(FurnaceType.Normal) + worse) == 0)) return ("Warm", []);
        // Nobody loses any work in bed.
        if (furnace != null && _toll.Worst(furnace, FurnaceType.Normal) == 0) return ("Rest", []);
        var missing = furnace == null ? coldest : _toll.Worst(furnace, DataManager.Save.Furnace.State);
        object[] share = [StormToll.ShowShare(missing)];
        // A larger fire that then goes out would be the worst of all.
        if (furnace == null || !isHot && !IsLasting(furnace)) return ("Coldest", share);
        if (isHot && missing > 0)
        {
            var canRise = furnace.UpgradeTier?.Entity is not null && Lasts(furnace, furnace.BurntByNext(FurnaceType.Boost), FuelShortage.SpentOnNext(furnace));
            return (canRise ? "Cold" : "Coldest", share);
        }
        var saved = _toll.Keeps(furnace);
        if (saved < 1) return isHot ? ("Warm", []) : ("Coldest", share);
        if (!isHot && !_toll.IsWorthIt(furnace)) return ("SitOut", [_toll.Show(_toll.Takes(furnace, FurnaceType.Normal))]);
        return (!isHot ? "BurnHot" : _toll.IsWorthIt(furnace) ? "Hot" : "Waste", [_toll.Show(saved), StormToll.Show(StormToll.Burns(furnace))]);
    }

    /// <summary>While it rages, there need only be enough until it is over.</summary>
    static bool IsLasting(FurnaceConstruction furnace) =>
        IsHere && furnace.Minutes(FurnaceType.Boost) >= StormMinutes || Lasts(furnace, furnace.BurntInAMinute(FurnaceType.Boost));

    /// <summary>Whoever follows the advice isn't told at once that his fuel runs out.</summary>
    static bool Lasts(FurnaceConstruction furnace, MaterialData burnt, double price = 0) => furnace.Forecast(burnt, price) > DataManager.Live.Config.Furnace_WarningMinutes;
}

/// <summary>Says when the next villager arrives, and then who he is.</summary>
public sealed class UIToastWorker : UISideToast
{
    const double GreetingSeconds = 6, LeavingSeconds = 1.5;
    /// <summary>Whoever arrives is to be seen.</summary>
    const float Sign = 56, Face = 138, Tall = 152;
    /// <summary>So many live in the first village when everybody has read what a newcomer does to the warmth.</summary>
    const int Explained = 7;
    /// <summary>Seconds before his arrival from which on nobody begins to count, nor goes on behind a window: the greeting would take the line's place at once.</summary>
    const int Near = 3;
    static readonly RunStatic<double> Until = new();

    internal Image _picture = null!;
    SOWorker _people = null!;
    SOTemperature _temperature = null!;
    /// <summary>Who came since the last greeting was read.</summary>
    readonly List<WorkerActor> _newcomers = [];

    /// <summary>No question comes between a newcomer and those who greet him.</summary>
    public static bool IsGreeting => Time.Now < Until.Value;
    /// <summary>The greeting fades: whatever took its place by then would lie below it.</summary>
    public static bool IsLeaving => !IsGreeting && Time.Now < Until.Value + LeavingSeconds;
    /// <summary>A face and two names: whoever opens a window then isn't told the same again behind it.</summary>
    protected override double Glance => 0.6;

    static WorkerSpawnSave Save => DataManager.Save.WorkerSpawn;

    /// <summary>A greeting is short; who is still on the way is no news beside a storm.</summary>
    static bool IsAnnounced => Save.IsComing && !UIToastSnowStorm.IsComing && DataManager.Save.Temperature.SnowStormStatus != TemperatureSnowStormStatus.Doing;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(EventID.WorkerSpawn, Greet);
    }

    protected override (int News, string Text)? Say()
    {
        var newcomer = IsGreeting ? _newcomers.LastOrDefault() : null;
        var isHere = newcomer != null;
        // What fades stays as it was.
        if (!isHere && (!IsAnnounced || Save.CurrentTime <= Near && (!IsThere || GameScene.Instance is { CountPopup: > 0 }))) return null;
        _picture.Sprite = Sprites.Find(isHere ? Faces.Of(newcomer) : "Sign/Person");
        _picture.Object.Size(isHere ? Face : Sign, isHere ? Face : Sign).At(Align.MiddleLeft, 18);
        _text.Object.Fill(isHere ? Face + 36 : Notice.Beside, 4, 24, 4);
        _size = isHere ? new(Notice.Width, Tall) : Notice.Room();
        // Whoever else comes joins the greeting.
        if (isHere) return (1 + _newcomers[0].Save.Id, $"<size=44><color=#FFD45E>{Welcome(newcomer!)}</color></size>\n{Home}");
        return (0, $"{Localisation.Get("A new villager arrives in")} {Save.CurrentTime}s");
    }

    protected override void Wait()
    {
        if (IsGreeting) Stay();
    }

    string Welcome(WorkerActor newcomer) => _newcomers.Count == 1 ? Localisation.Get("Villager/New", Faces.NameOf(newcomer.Save))
        : Localisation.Get("Villager/NewMany", Faces.NameOf(newcomer.Save), _newcomers.Count == 2 ? Faces.NameOf(_newcomers[0].Save) : Localisation.Get("Villager/Others", _newcomers.Count - 1));

    /// <summary>The first ones explain why it gets colder with each of them; later that is spoken of only where people feel it more than before.</summary>
    string Home => DataManager.Save.Map.Id == 0 && _people.All.Count <= Explained
        ? Localisation.Get("Villager/Hands", Warmth.ShowMore(_newcomers.Count * SOTemperatureWorker.OfOne))
        : Localisation.Get(IsColder ? "Villager/Colder" : "Villager/Home", _people.All.Count);

    bool IsColder
    {
        get
        {
            var (config, now) = (DataManager.Live.Config, _temperature.GetStat(StatType.Temperature));
            return config.GetTemperatureProfit(now).Profit < Math.Min(0, config.GetTemperatureProfit(now - _newcomers.Count * SOTemperatureWorker.OfOne).Profit);
        }
    }

    void Greet()
    {
        if (!IsGreeting) _newcomers.Clear();
        Renew();
        _newcomers.Add(_people.All[^1]);
        Until.Value = Time.Now + GreetingSeconds;
        Refresh();
        Stay();
    }

    static void Stay() => Until.Value = Time.Now + GreetingSeconds;
}

/// <summary>Says of what somebody died: each by himself, however many there are.</summary>
public sealed class UIToastWorkerDie : UISideToast
{
    const double IdleSeconds = 3;

    /// <summary>Nobody is lost without a word.</summary>
    protected override double Keeps => double.PositiveInfinity;

    readonly Queue<StatType> _queue = [];
    double _until;
    int _count;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear<StatType>(EventID.WorkerDead, OnWorkerDead);
    }

    protected override (int News, string Text)? Say()
    {
        if (_queue.Count > 0 && _until > 0 && Time.Now >= _until)
        {
            _queue.Dequeue();
            (_until, _count) = (0, _count + 1);
        }
        if (_queue.Count == 0) return null;
        if (_until == 0)
        {
            _until = Time.Now + IdleSeconds;
            Renew();
        }
        return (_count, Localisation.Get($"Die_{_queue.Peek()}"));
    }

    protected override void Wait()
    {
        if (_until > 0) _until = Time.Now + IdleSeconds;
    }

    void OnWorkerDead(StatType cause)
    {
        _queue.Enqueue(cause);
        Refresh();
    }
}
