namespace Brindlemoor.Game;

/// <summary>News that appear above the village and go again. Each second they are asked anew.</summary>
public abstract class UISideToast : UIButtonItem
{
    const float Duration = 0.3f;
    /// <summary>Seconds for which a line is kept that nobody could read: later it is no news any more.</summary>
    protected const double Fresh = 20;
    /// <summary>Seconds after which what still goes on is known, and how wide its time is then.</summary>
    const double Known = 6;
    const float Brief = 400;
    /// <summary>Its width goes in such steps, or it would tremble with each second that it counts.</summary>
    const float Step = 24;

    readonly CanvasGroup _content = new();
    internal Label _text = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    int? _shown;
    double _seen, _newSince;
    Tween? _tween;

    /// <summary>Whoever could read the news for a moment needn't be told again.</summary>
    protected bool IsRead => _seen >= Glance;

    /// <summary>The village has told it long enough: from now on its time says all, and covers no house.</summary>
    protected bool IsKnown => _seen >= Known;

    /// <summary>The room of the line, or of its picture and a time.</summary>
    protected static Vector2 Room(bool isBrief) => isBrief ? Notice.Room() with { X = Brief } : Notice.Room();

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

    /// <summary>News that are over fade before the next come in.</summary>
    protected void Refresh()
    {
        var isBehind = Notice.IsBehind(Object);
        if ((isBehind || GameScene.Instance is { CountPopup: > 0 }) && !IsRead && Time.Now < _newSince + Keeps) Wait();
        if (isBehind)
        {
            // The line that is to be read needs its place at once.
            _tween?.Kill();
            if (_shown is not null) Leave();
            return;
        }
        if (_tween is { IsRunning: true }) return;
        var news = Say();
        if (_shown is not null && news?.News != _shown)
        {
            Fade(0, Leave);
            return;
        }
        if (news is not { } now) return;
        _text.Text = now.Text;
        if (_shown is null)
        {
            _shown = now.News;
            Show(true);
            _content.Alpha = 0;
            Fade(1, null);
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

    void Fade(float alpha, Action? then)
    {
        _tween = _content.TweenAlpha(alpha, Duration);
        if (then is not null) _tween.OnComplete(then);
    }

    /// <summary>All of them, the gravest first.</summary>
    public static SceneObject Build() => new SceneObject("News").With(new ColumnLayout { Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
        .With(Build(new UIToastWorkerDie(), "Sign/Heart"), Build(new UIToastFire(), "Furnace/Boost"), Build(new UIToastWorker(), "Sign/Person"), Build(new UIToastSnowStorm(), "Sign/Snow"), Build(new UIToastFirstEvening(), "Sign/Snow"));

    static SceneObject Build(UISideToast toast, string icon)
    {
        toast._size = Notice.Room();
        var plate = Notice.Plate(out var picture, out toast._text, toast is UIToastFirstEvening ? Notice.Answer + 20 : 24);
        picture.Sprite = Sprites.Find(icon);
        if (toast is UIToastWorker newcomers) newcomers._picture = picture;
        if (toast is UIToastSnowStorm storm) plate.Keep(out storm._plate).With(new Button { Clicked = storm.TellMore, Feedback = Feedback.None }).With(
            Ui.Still("Sign/Info", "More").Size(44, 44).Keep(out storm._info).At(Align.MiddleRight, -20), Answer("Blue_Small", "Fire/Calm", storm.BurnLess).Named("BurnLess").Keep(out storm._less), Answer("Green_Small", "Storm/Stoke", Proposal.KeepWarm).Named("BurnHot").Keep(out storm._more),
            Answer("Green_Small", "Builders/Show", storm.ShowHelp).Named("ShowHelp").Keep(out storm._help));
        if (toast is UIToastWorker greeting) plate.With(Answer("Green_Small", "Villager/Find", greeting.FindWork).Named("FindWork").Keep(out greeting._find));
        if (toast is UIToastFirstEvening evening) plate.With(Answer("Green_Small", "Builders/Show", UIToastFirstEvening.ShowFire).Named("ShowFire").Keep(out evening._show));
        return new SceneObject(toast.GetType().Name).Size(toast._size.X, toast._size.Y).With(toast, toast._content).With(plate);

        static SceneObject Answer(string color, string term, Action act) =>
            Ui.Button(color, Ui.Term(term, 28).Set<Label>(static label => label.MinSize = 22).Fill(10, 8, 10, 8), act, Notice.Answer).At(Align.MiddleRight, -10);
    }
}

/// <summary>Announces a storm before it comes, counts it down while it rages, and tells what it took. What helps it tells to whoever taps it.</summary>
public sealed class UIToastSnowStorm : UISideToast
{
    const double AfterSeconds = 12, MoreSeconds = 10;
    /// <summary>How many such fires the store must feed before nobody needs to save for one.</summary>
    const double Plenty = 4;
    /// <summary>Seconds of a storm for which nobody lights a hot fire any more.</summary>
    const int Last = 30;

    Event _evtTemperatureSnowStormChangeStatus = null!;
    SOTemperatureSnowStorm _temperatureSnowStorm = null!;
    SOTemperature _temperature = null!;
    SOConstruction _buildings = null!;
    Event _evtFuelChange = null!;
    Event<StatData> _evtChangeTemperature = null!;
    /// <summary>In the storm the hotter fire stands beside the news. The way back is there for whoever taps them: alone it would read like advice.</summary>
    internal SceneObject _less = null!, _more = null!;
    /// <summary>There is more to tell about the storm that comes.</summary>
    internal SceneObject _info = null!;
    /// <summary>The fire, or its next tier, can meet the storm that comes.</summary>
    internal SceneObject _help = null!;
    LocalisedLabel _helps = null!;
    internal Image _plate = null!;
    double _tellsUntil, _tellsMoreUntil, _warnsUntil;

    static TemperatureSave Save => DataManager.Save.Temperature;

    public static bool IsHere => Save.SnowStormStatus == TemperatureSnowStormStatus.Doing;
    public static bool IsComing => SOTemperatureSnowStorm.IsAnnounced;

    /// <summary>What the great fire burns until the storm is over.</summary>
    public static MaterialData FuelFor(FurnaceConstruction furnace)
    {
        var fuel = furnace.Supply(FurnaceType.Boost);
        fuel.Multiply(Save.SnowStormStatus == TemperatureSnowStormStatus.Doing ? Save.ExecuteSecondsSnowStorm : DataManager.Live.Config.Temperature_SnowStorm_TimeDurationSeconds);
        fuel.Value = Math.Ceiling(fuel.Value);
        return fuel;
    }

    /// <summary>Nobody has to save for such a fire, or to know what it takes.</summary>
    internal static bool IsPlenty(MaterialData fuel) => fuel.Save.Value >= Plenty * fuel.Value;

    protected override void OnStarted()
    {
        _helps = _help.GetInChildren<LocalisedLabel>(true)!;
        base.OnStarted();
        Lasting.Hear(_evtTemperatureSnowStormChangeStatus, OnChangeStatus);
        Lasting.Hear(_evtFuelChange, Refresh);
        // Not when the fire changes: the village feels it a moment later, and the line would promise the warmth of both.
        Lasting.Hear(_evtChangeTemperature, _ => Refresh());
    }

    void OnChangeStatus()
    {
        Renew();
        if (Save.SnowStormStatus == TemperatureSnowStormStatus.Finish) _tellsUntil = Time.Now + AfterSeconds;
        Refresh();
    }

    protected override void Wait()
    {
        if (Time.Now < _tellsUntil) _tellsUntil = Time.Now + AfterSeconds;
    }

    /// <summary>What comes, for how long, and what to do about it. In the storm the line itself has what can be done: a greater furnace, or where all are warm the way back from a hot fire.</summary>
    internal void TellMore()
    {
        if (Furnace is not { } furnace || !IsHere && !IsComing) return;
        var (wasAsked, wasAnswered) = (Time.Now < _tellsMoreUntil, HasAnswer);
        _tellsMoreUntil = wasAsked ? 0 : Time.Now + MoreSeconds;
        Refresh();
        // An answer that has just come up says enough.
        if (wasAnswered ? !wasAsked : !HasAnswer) GameScene.Instance?.View<UIHint>()?.Show((_info.Active ? _info : _plate.Object).Transform.Position, new HintContent("", Explain(furnace)) { Width = 560, IsBelow = true });
    }

    bool HasAnswer => _less.Active || _help.Active;

    string Explain(FurnaceConstruction furnace)
    {
        var threat = ThreatAt(furnace, FurnaceType.Boost);
        var comes = IsHere ? Localisation.Get("Storm/AboutHere", TimeSpan.FromSeconds(Save.ExecuteSecondsSnowStorm).Show())
            : Localisation.Get("Storm/About", Save.TimeOpenSnowStorm.Show(), TimeSpan.FromSeconds(DataManager.Live.Config.Temperature_SnowStorm_TimeDurationSeconds).Show());
        return threat.Worst <= 0 ? comes : string.Join('\n', comes, Localisation.Get("Storm/Colder", $"{100 * threat.Worst:0}"), Advise(furnace, threat));
    }

    /// <summary>Leads to the fires, or to a greater furnace where a hot one is not enough.</summary>
    internal void ShowHelp()
    {
        if (Furnace is not { } furnace) return;
        if (IsTooSmall(ThreatAt(furnace, FurnaceType.Boost))) Proposal.Lead(furnace);
        else UIToastFirstEvening.ShowFire();
    }

    /// <summary>Who would freeze for it reads that first.</summary>
    internal void BurnLess()
    {
        if (Time.Now >= _warnsUntil && Furnace is { } furnace && ThreatAt(furnace, FurnaceType.Normal) is var threat && threat.WorstWarmed > threat.Worst)
        {
            _warnsUntil = Time.Now + MoreSeconds;
            Refresh();
            return;
        }
        _warnsUntil = 0;
        DataManager.Save.Furnace.TurnDown();
    }

    FurnaceConstruction? Furnace => _buildings.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    protected override (int News, string Text)? Say()
    {
        var furnace = Furnace;
        var isHere = Save.SnowStormStatus == TemperatureSnowStormStatus.Doing;
        var isEnding = isHere && Save.ExecuteSecondsSnowStorm <= Last;
        var threat = isHere || IsComing ? ThreatAt(furnace, FurnaceType.Boost) : default;
        var isHot = DataManager.Save.Furnace is { State: FurnaceType.Boost, Until: HotFire.Storm };
        // While somebody explains the village none of its buttons can be tapped.
        var isFree = DataManager.Save.Tutorial.CurTut == 0;
        var isAsked = Time.Now < Math.Max(_tellsMoreUntil, _warnsUntil);
        // Where even a hot fire leaves people cold, nobody is offered a smaller one.
        _less.Active = isFree && isHot && (!isHere || isAsked && threat.Worst <= 0);
        _more.Active = isFree && isHere && !isEnding && !Proposal.IsAsking && furnace is { FurnaceSave.State: FurnaceType.Normal } && threat.WorstWarmed < threat.Worst && FuelFor(furnace).IsEnough();
        var isAnswered = _less.Active || _more.Active;
        var percent = (int)Math.Round(100 * threat.Worst);
        if (IsComing && !isHere && IsKnown) Save.Tell(percent);
        // A storm that does as little as the last one is weather: the counters tell the rest.
        var isKnown = IsKnown || threat.IsMild && Save.IsTold(percent);
        var tellsMore = isFree && !isAnswered && Time.Now >= _tellsUntil && (isHot || threat.Worst > 0 && !isEnding) && furnace != null;
        var isTooSmall = IsTooSmall(threat);
        _help.Active = tellsMore && (isTooSmall ? (isHere ? !isKnown || isAsked : IsDoneInTime(furnace!)) && Proposal.CanBegin(furnace!) : IsComing && !isHot && threat.Worst > 0);
        _helps.Key = isTooSmall ? "Tier/Up" : "Builders/Show";
        var isBrief = isKnown && (isHere || IsComing) && !isAnswered && !_help.Active;
        _size = Room(isBrief);
        _info.Active = tellsMore && !_help.Active && !isBrief;
        _text.Object.Fill(Notice.Beside, 4, isAnswered || _help.Active ? Notice.Answer + 20 : _info.Active ? 74 : 24, 4);
        if (!isHere && Time.Now < _tellsUntil) return (2, _less.Active ? Localisation.Get("Storm/StillHot") : Tell(_temperatureSnowStorm.Toll));
        _plate.Sprite = Sprites.Find(IsGrave(isHere, threat) ? "Kit/Panel_Alarm" : "Kit/Panel_Dark");
        if (!isHere && !IsComing) return null;
        if (isBrief) return (isHere ? 1 : 0, isHere ? Localisation.Get("Storm/Left", TimeSpan.FromSeconds(Save.ExecuteSecondsSnowStorm).Show()) : Save.TimeOpenSnowStorm.Show());
        return (isHere ? 1 : 0, _less.Active && Time.Now < _warnsUntil ? WarnOfLess(furnace!) : _less.Active && isHere ? Localisation.Get("Storm/IsHot") : Count(isHere, threat));
    }

    /// <summary>No fire of this furnace keeps so many people warm.</summary>
    static bool IsTooSmall(StormHarm threat) => threat.Worst > 0 && threat.WorstWarmed >= threat.Worst;

    static bool IsGrave(bool isHere, StormHarm threat) => (isHere || IsComing) && threat is { Worst: > 0, IsMild: false };

    /// <summary>What is said holds until the storm is over, whoever works or sleeps then: it is the loss that the village's own counter will show.</summary>
    string Count(bool isHere, StormHarm threat)
    {
        // The cold stays for a moment when the wind has dropped.
        var now = LossAt(_temperature.GetStat(StatType.Temperature));
        var worst = isHere ? Math.Max(threat.Worst, now) : threat.Worst;
        var (harm, isWorse) = ($"{100 * worst:0}", worst > now);
        var enough = IsTooSmall(threat) ? Furnace?.EnoughAgainstStorms : null;
        if (!isHere) return Localisation.Get(threat.Worst <= 0 ? "Storm/Harmless" : enough is not null ? "Storm/SoonTooSmall" : !isWorse ? "Storm/Same" : "Storm/Soon", Save.TimeOpenSnowStorm.Show(), harm, enough?.Tier, enough?.People);
        return Localisation.Get("Storm/Here", Localisation.Get("SnowStormDoing"), TimeSpan.FromSeconds(Save.ExecuteSecondsSnowStorm).Show(), Localisation.Get(worst <= 0 ? "Storm/AllWarm" : now > 0 && enough is not null ? "Storm/TooSmall" : isWorse ? "Storm/Grows" : "Storm/Takes", harm, enough?.Tier, enough?.People));
    }

    /// <summary>Nobody is sent to build for a storm that will be over by then.</summary>
    static bool IsDoneInTime(FurnaceConstruction furnace) => furnace.UpgradeTier!.TimeRequire <= Save.TimeOpenSnowStorm;

    /// <summary>The share of the work that the counter above the village shows as lost.</summary>
    static double LossAt(double temperature) => Math.Max(0, -DataManager.Live.Config.GetTemperatureProfit(temperature).Profit);

    /// <summary>As the fire will burn in the storm, and at its worst with this one: a fire that was lit for the day burns low when the storm comes, unless one for storms follows.</summary>
    internal static StormHarm ThreatAt(FurnaceConstruction? furnace, FurnaceType fire)
    {
        var (storm, temperature) = (Assets.Get<SOTemperatureSnowStorm>(), Assets.Get<SOTemperature>());
        if (furnace == null) return storm.Threat(0);
        var then = furnace.WarmthWith(FireIn(furnace), temperature);
        return storm.Threat(furnace.WarmthWith(fire, temperature) - then, then - temperature.GetStat(StatType.Temperature));
    }

    static FurnaceType FireIn(FurnaceConstruction furnace) => !IsHere && Proposal.LightsItself(FuelFor(furnace)) ? FurnaceType.Boost : EndsBefore ? FurnaceType.Normal : furnace.FurnaceSave.State;

    /// <summary>The share of the work that each storm will take from now on if so many more come to live here; none where it would take as much without them.</summary>
    internal static double? LossWith(int newcomers, FurnaceConstruction furnace)
    {
        if (newcomers == 0 || Save.LastTimeOpenSnowStorm == default) return null;
        var (storm, temperature) = (Assets.Get<SOTemperatureSnowStorm>(), Assets.Get<SOTemperature>());
        var fire = furnace.WarmthWith(FireIn(furnace), temperature) - temperature.GetStat(StatType.Temperature);
        return storm.AtWorst(fire + newcomers * SOTemperatureWorker.OfOne) is var worst && worst > storm.AtWorst(fire) ? worst : null;
    }

    static bool EndsBefore => DataManager.Save.Furnace is { State: FurnaceType.Boost, Until: HotFire.Night or HotFire.Cold };

    string WarnOfLess(FurnaceConstruction furnace) =>
        Localisation.Get("Storm/Less", Warmth.Show(furnace.WarmthWith(FurnaceType.Normal, _temperature), "0"), $"{100 * ThreatAt(furnace, FurnaceType.Normal).WorstWarmed:0}");

    /// <summary>What can be done against the cold. A hotter fire is one tap away, and a better furnace takes days.</summary>
    string Advise(FurnaceConstruction furnace, StormHarm threat)
    {
        var fuel = FuelFor(furnace);
        var stock = fuel.Save.Value;
        if (furnace.FurnaceSave.State == FurnaceType.Boost && !EndsBefore || threat.WorstWarmed >= threat.Worst)
        {
            var saved = LossAt(_temperature.GetStat(StatType.Temperature)) - LossAt(furnace.WarmthWith(FurnaceType.Boost, _temperature));
            if (saved > 0 && stock >= fuel.Value) return Localisation.Get("Storm/HotNow", $"{100 * saved:0}");
            return furnace.EnoughAgainstStorms is { } enough ? Localisation.Get("Storm/Hot", enough.Tier, enough.People) + (furnace.Barrier is { } first ? $"\n{BuildText.Need(first)}" : "") : Localisation.Get("Storm/Crowd");
        }
        return Localisation.Get(IsPlenty(fuel) ? "Storm/Ready" : stock >= fuel.Value ? "Storm/Save" : "Storm/Keep", fuel.Value.Show(), fuel.Type.ToNameText());
    }

    /// <summary>Whoever got ready reads what it was good for.</summary>
    static string Tell(StormToll toll) => Localisation.Get(toll.SavedWork >= StormHarm.Little && toll.SavedWork > toll.LostWork ? "Storm/Saved" : toll.LostWork >= StormHarm.Little ? "Storm/Cold" : toll.LostWork >= 1 || toll.WasCold ? "Storm/Little" : "Storm/Warm",
        toll.Fuel.Value.ShowCount(), toll.Fuel.Type.ToNameText(), TimeSpan.FromSeconds(Math.Floor(toll.LostWork)).Show());
}

/// <summary>Warns of the first cold evening while there is time to burn hot before it comes.</summary>
public sealed class UIToastFirstEvening : UISideToast
{
    const int Warns = 17 * 60, Sunset = 19 * 60 + 31, Told = 30;

    /// <summary>Leads to the furnace, as long as there is something to do.</summary>
    internal SceneObject _show = null!;

    /// <summary>Until then the furnace has no need of its hot fire.</summary>
    public static bool IsNear => IsDusk && !DataManager.Save.Tutorial.Has(Lesson.ColdEvening);

    /// <summary>Also when it burns hot already.</summary>
    public static bool IsDusk => DataManager.Save is { Map.Id: 0, TimeModel: { Day: 0, Model.TotalMinutes: >= Warns and < Sunset }, Tutorial: var had } && had.Has(Lesson.MoreBeds);

    internal static void ShowFire() => Way.To(new RequireData(RequireType.Furnace, 1))();

    /// <summary>What was announced is named when it comes: whoever has just got a better furnace would think that it had failed. Whoever burns hot hears that he did right.</summary>
    protected override (int News, string Text)? Say()
    {
        if (DataManager.Save is not { Map.Id: 0, TimeModel: { Day: 0, Model.TotalMinutes: var now }, Tutorial.CurTut: 0 }) return null;
        if (IsNear) return (0, Localisation.Get("Warmth/Evening", TimeSpan.FromSeconds((Sunset - now) * DataManager.Live.Config.Time_SecondsGameMinutesInGame).Show()));
        if (now is < Sunset or >= Sunset + Told) return null;
        _show.Active = DataManager.Save.Furnace.State != FurnaceType.Boost || Warmth.Cause() is not null;
        _text.Object.Fill(Notice.Beside, 4, _show.Active ? Notice.Answer + 20 : 24, 4);
        return (1, _show.Active ? Localisation.Get("Warmth/Nightfall", $"{Warmth.ShowGain(SOTemperatureTime.At(now))} {UtilityHelper.GetShownTemperatureUnit()}") : Localisation.Get("Warmth/NightfallHot"));
    }
}

/// <summary>Says when the next villager arrives, and then who he is, where he lives and what he does.</summary>
public sealed class UIToastWorker : UISideToast
{
    const double GreetingSeconds = 6, LeavingSeconds = 1.5;
    /// <summary>Who is offered something has time to take it.</summary>
    const double OfferSeconds = 15;
    /// <summary>Whoever arrives is to be seen.</summary>
    const float Sign = 56, Face = 138, Tall = 152;
    static readonly RunStatic<double> Until = new();

    internal Image _picture = null!;
    /// <summary>Leads to where a newcomer without work could have some.</summary>
    internal SceneObject _find = null!;
    SOWorker _people = null!;
    SOConstruction _buildings = null!;
    /// <summary>Who came since the last greeting was read.</summary>
    readonly List<WorkerActor> _newcomers = [];
    bool _isSending;

    /// <summary>No question comes between a newcomer and those who greet him.</summary>
    public static bool IsGreeting => Time.Now < Until.Value;
    /// <summary>The greeting fades: whatever took its place by then would lie below it.</summary>
    public static bool IsLeaving => !IsGreeting && Time.Now < Until.Value + LeavingSeconds;
    /// <summary>A face and two names: whoever opens a window then isn't told the same again behind it. An offer of work waits for him.</summary>
    protected override double Glance => _find.Active ? GreetingSeconds : 0.6;

    static WorkerSpawnSave Save => DataManager.Save.WorkerSpawn;

    /// <summary>A greeting is short; who is still on the way is no news beside a storm.</summary>
    static bool IsAnnounced => Save.IsComing && !UIToastSnowStorm.IsComing && DataManager.Save.Temperature.SnowStormStatus != TemperatureSnowStormStatus.Doing;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(EventID.WorkerSpawn, Greet);
        Lasting.Hear<InviteConstructionData>(EventID.WorkerInvite, OnInvite);
    }

    protected override (int News, string Text)? Say()
    {
        var newcomer = IsGreeting ? _newcomers.LastOrDefault() : null;
        var isHere = newcomer != null;
        // What fades stays as it was.
        if (!isHere && !IsAnnounced) return null;
        _picture.Sprite = Sprites.Find(isHere ? Faces.Of(newcomer) : "Sign/Person");
        _picture.Object.Size(isHere ? Face : Sign, isHere ? Face : Sign).At(Align.MiddleLeft, 18);
        _find.Active = isHere && DataManager.Save.Tutorial.CurTut == 0 && _newcomers.Exists(SeeksWork) && NextJob.Begin(_buildings) is { Save.IsBuilding: false };
        _text.Object.Fill(isHere ? Face + 36 : Notice.Beside, 4, _find.Active ? Notice.Answer + 20 : 24, 4);
        _size = isHere ? new(Notice.Width, Tall) : Room(IsKnown);
        // Whoever else comes joins the greeting: its button stays where a finger may be on its way to it.
        if (isHere) return (1 + _newcomers[0].Save.Id, $"<size={(_find.Active ? 38 : 44)}><color=#FFD45E>{Welcome(newcomer!)}</color></size>\n{Tell(newcomer!)}");
        return (0, IsKnown ? $"{Save.CurrentTime}s" : $"{Localisation.Get("A new villager arrives in")} {Save.CurrentTime}s");
    }

    protected override void Wait()
    {
        if (IsGreeting) Stay();
    }

    string Welcome(WorkerActor newcomer) => _newcomers.Count == 1 ? Localisation.Get("Villager/New", Faces.NameOf(newcomer.Save))
        : Localisation.Get("Villager/NewMany", Faces.NameOf(newcomer.Save), _newcomers.Count == 2 ? Faces.NameOf(_newcomers[0].Save) : Localisation.Get("Villager/Others", _newcomers.Count - 1));

    string Tell(WorkerActor newcomer) =>
        _newcomers.Count > 1 ? _find.Active ? Localisation.Get("Villager/Seek", _newcomers.Count(SeeksWork)) : Localisation.Get("Villager/Count", _people.All.Count)
        : newcomer.GetWorkConstruction() is { } work ? Localisation.Get(work.Ot is { IsGetProfit: true } ? "Villager/WorksNow" : "Villager/Works", BuildText.Name(work.Entity))
        : NextJob.Begin(_buildings) is { Save.IsBuilding: true } site ? Localisation.Get("Workers/Idle/Soon", BuildText.Name(site.Entity))
        : newcomer.GetGeneratorConstruction() is { } home ? Localisation.Get("Villager/Lives", BuildText.Name(home.Entity)) : Localisation.Get("Villager/Free");

    static bool SeeksWork(WorkerActor newcomer) => newcomer.GetWorkConstruction() is null;

    /// <summary>Sends each of them where he is needed most, after those who wait for work already, and the greeting stays until that is read. Where no place is free it leads to what opens one.</summary>
    internal void FindWork()
    {
        var isAnybodySent = false;
        _isSending = true;
        while (_newcomers.Exists(SeeksWork) && _people.GetFree() is { } next && NextJob.Free(_buildings) is { } place && UIConstruction.Send(next, place, isTold: _newcomers.Contains(next))) isAnybodySent = true;
        _isSending = false;
        if (isAnybodySent)
        {
            Until.Value = Time.Now + GreetingSeconds;
            Refresh();
        }
        else if (NextJob.Begin(_buildings) is { } way)
        {
            Way.To(new RequireData(RequireType.Construction, way.Entity.Id))();
            // On a sheet that is full nobody would find what opens a place.
            GameScene.Instance?.View<UIToast>()?.Show(UIIdleVillagers.NextPlace(_buildings).Words, ToastType.Normal);
        }
    }

    /// <summary>Whom the player has given work elsewhere he knows already.</summary>
    void OnInvite(InviteConstructionData invited)
    {
        if (_isSending || _newcomers.RemoveAll(one => one.Save.Id == invited.IdWorker) == 0) return;
        if (_newcomers.Count == 0) Until.Value = 0;
        Refresh();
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

    void Stay() => Until.Value = Time.Now + (_find.Active ? OfferSeconds : GreetingSeconds);
}

/// <summary>Says something once, and not before somebody new has been greeted. What nobody could read in time is no news any more.</summary>
public abstract class UIToastNews : UISideToast
{
    const double Seconds = 5;

    string _news = "";
    int _count;
    double _until;
    bool _isTold;

    protected void Tell(string news)
    {
        (_news, _count, _until, _isTold) = (news, _count + 1, Time.Now + Fresh, false);
        Refresh();
    }

    protected sealed override (int News, string Text)? Say()
    {
        if (GameScene.Instance is not { CountPopup: 0 } || Time.Now >= _until || !_isTold && UIToastWorker.IsGreeting) return null;
        if (!_isTold) (_isTold, _until) = (true, Time.Now + Seconds);
        return (_count, _news);
    }
}

/// <summary>Tells what the fire does by itself.</summary>
public sealed class UIToastFire : UIToastNews
{
    Event<string> _evtFireNews = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(_evtFireNews, Tell);
    }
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
