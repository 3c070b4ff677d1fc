namespace Brindlemoor.Game;

/// <summary>
/// What the village could do otherwise in the next hours, while there is something to be said for both: burn hot or save the fuel, work
/// through the night or sleep. One tap does it. Whoever lets it pass is not asked again until the next time.
/// </summary>
public sealed partial class Proposal : MonoEntity
{
    /// <summary>Seconds for which it waits for an answer, from one look to the next, and at night from an answer to the next question.</summary>
    const float Patience = 25, Step = 0.5f, Breath = 15;
    /// <summary>Whoever does something else has read it: each touch is worth so many seconds of waiting.</summary>
    const float Unminded = 5;
    /// <summary>Seconds without a touch after which somebody has time for what can wait.</summary>
    const float Leisure = 8;
    /// <summary>Minutes for which the great fire should have fuel.</summary>
    const double Fuel = 3;
    /// <summary>How rested people are who need no more sleep than others.</summary>
    internal const double Rested = 0.35;
    /// <summary>Seconds for which a question that has lost its point can still be answered: a finger may be on its way.</summary>
    internal const double Parting = 1.5;
    const string Hot = "Fire/Boost", Moon = "Sign/Moon", WorkOnce = "Night/Work";
    /// <summary>Nobody hears a question sooner again that he let pass.</summary>
    static readonly TimeSpan Night = OTSave.LongestNight;
    /// <summary>After a question nobody hears sooner of what can wait.</summary>
    static readonly TimeSpan Peace = TimeSpan.FromMinutes(3);

    /// <param name="Text">What speaks for it and what against it.</param>
    /// <param name="No">The answer that leaves all as it is.</param>
    sealed record Idea(string Text, string Button, string No, string Picture, Action Act)
    {
        /// <summary>What either answer costs, to be read below its button.</summary>
        public string Price { get; init; } = "";
        public string NoPrice { get; init; } = "";
        public bool IsPriced => Price.Length + NoPrice.Length > 0;
        /// <summary>By what it is known when it was let pass.</summary>
        public string What { get; init; } = Button;
        /// <summary>Of which place it speaks, where it could be another one a moment later.</summary>
        public string About { get; init; } = "";
        /// <summary>People's health hangs on it, or all that a workshop could make: it doesn't wait until a reward is taken.</summary>
        public bool IsUrgent { get; init; }
        /// <summary>What the other answer does, if that isn't nothing.</summary>
        public Action? Otherwise { get; init; }
    }

    /// <summary>The questions that were let pass, on which of the village's days and when, wherever the player has been since.</summary>
    static readonly RunStatic<Dictionary<string, (int Day, DateTime At)>> Passed = new(static () => []);

    static readonly RunStatic<bool> Asking = new();

    /// <summary>A question is open.</summary>
    public static bool IsAsking => Asking.Value;

    SOConstruction _buildings = null!;
    SOTemperature _temperature = null!;
    Event<UIView> _evtHideView = null!;
    readonly TickData _tick = new(Segment.Update, Step);
    internal SceneObject _plate = null!, _place = null!;
    internal Image _icon = null!;
    internal Label _text = null!, _does = null!, _doesNot = null!, _price = null!, _noPrice = null!;
    readonly CanvasGroup _coming = new();
    Idea? _idea;
    float _waited;
    double _asksFrom, _touchedAt, _rightUntil;

    static FurnaceSave Fire => DataManager.Save.Furnace;
    static int Today => DataManager.Save.TimeModel.Day;

    internal static SceneObject Build(out SceneObject place)
    {
        var proposal = new Proposal();
        var notice = Notice.Build(proposal, "Green_Small", "Propose", proposal.OnClick, out proposal._plate, out proposal._icon, out proposal._text, out proposal._does, out _);
        Notice.Refuse(proposal._plate, "Refuse", proposal.Refuse, out proposal._doesNot).With(proposal._coming);
        proposal._price = Notice.Price(proposal._does);
        proposal._noPrice = Notice.Price(proposal._doesNot);
        place = proposal._place = new SceneObject("Question").With(proposal._plate);
        return notice;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Look;
        _tick.Register();
        Hear(evtUpgradeMachineConstruction, _ => _raisedAt = Time.Now);
        Hear(varProgressConstruction, Count);
        Hear(Input.FingerDown, Touch);
        Hear(_evtHideView, _ => Look());
        _touchedAt = Time.Now;
        Look();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.Action = KeepPromise;
        Asking.Value = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    /// <summary>The fire that was announced for a storm is lit also while a window hides the questions, or somebody is greeted.</summary>
    void KeepPromise()
    {
        if (IsStorm && DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save.Tutorial.CurTut == 0 && _buildings.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace) Storm(furnace);
    }

    void Touch(Finger finger)
    {
        _touchedAt = Time.Now;
        if (_plate.Active && GameScene.Instance is { CountPopup: 0 } && !_plate.Rect.Rect.Through(_plate.Rect.Matrix).Contains(finger.Position)) _waited = Math.Max(_waited, Math.Min(_waited + Unminded, Patience - (float)Parting));
    }

    void Look()
    {
        var isFree = DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save.Tutorial.CurTut == 0 && !UIToastWorker.IsGreeting && !UIToastWorker.IsLeaving && !HeroActor.IsIntroduced;
        // What a storm's fire costs is weighed as soon as there is room for it: until then nobody takes the warmth away.
        if (isFree || !IsStorm) CalmDown();
        GoHome();
        // Behind a window nobody reads a question: what is worth one is weighed when it closes.
        var isCovered = isFree && GameScene.Instance is { CountPopup: > 0 };
        if (!isFree || isCovered)
        {
            KeepPromise();
            // Who has just come back to the village has something in mind.
            _touchedAt = Time.Now;
        }
        if (isCovered) return;
        var idea = isFree ? Think() : null;
        var isBehind = Notice.IsBehind(Object);
        // Who is about to answer must not find another question under his finger.
        if (_plate.Active && idea is not null && !IsAsked(idea)) idea = null;
        if (idea is not null) _rightUntil = Time.Now;
        else if (_plate.Active && DataManager.Save.Tutorial.CurTut == 0 && Time.Now < _rightUntil + Parting) idea = _idea;
        if (idea?.What != _idea?.What) _waited = 0;
        else if (!isBehind) _waited += Step;
        _idea = idea;
        if (_waited >= Patience)
        {
            Remember(idea);
            if (idea is not null) Pass(idea.What);
        }
        var wasActive = _plate.Active;
        // In a wide window it stands elsewhere, and the news needn't wait for it.
        Notice.Show(Object, _plate, idea is not null && !isBehind && _waited < Patience, UIMainFix.IsRow ? null : idea is { IsPriced: true } ? Notice.Tall : Notice.Height);
        Asking.Value = _plate.Active;
        if (!_plate.Active) return;
        if (!wasActive) Come();
        (_text.Text, _does.Text, _doesNot.Text, _icon.Sprite) = (idea!.Text, Localisation.Get(idea.Button), Localisation.Get(idea.No), Sprites.Find(idea.Picture));
        (_price.Text, _noPrice.Text) = (idea.Price, idea.NoPrice);
        _does.Object.Parent!.Repaint(UIButtonNextMission.IsCalling ? "Blue_Small" : "Green_Small");
        // To sleep is always the left answer, whichever of the two is proposed.
        Notice.Arrange(_place, _text, _icon, _does, _doesNot, idea.IsPriced, idea.Button == "Night/Sleep");
    }

    /// <summary>A finger on its way was meant for what stood there before: until the question is seen in full, its answers hear nothing.</summary>
    void Come()
    {
        foreach (var answer in _plate.GetAllInChildren<Button>()) answer.Renew();
        _coming.Alpha = 0;
        _coming.TweenAlpha(1, (float)Button.Unread).SetOwner(this).SetRealTime();
    }

    /// <summary>Who has a storm to think of is asked nothing else, but one that costs little takes nobody's minutes. An empty workshop loses more than any storm takes.</summary>
    Idea? Think() => !IsStorm && !UIToastSnowStorm.IsComing ? Choose(ThinkOfTheDay().Prepend(Fresh(BurnHot())))
        : _buildings.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace ? Storm(furnace) ?? Choose(UIToastSnowStorm.ThreatAt(furnace, FurnaceType.Boost).IsMild ? ThinkOfTheDay() : _people.IsAnybodyFree ? [] : [Hire()]) : null;

    /// <summary>The most useful first. One that is being read stays until it is answered or no longer true.</summary>
    Idea? Choose(IEnumerable<Idea?> ideas)
    {
        var isRewardFirst = Tasks.IsRewardCalling && !_plate.Active;
        Idea? first = null;
        foreach (var idea in ideas)
        {
            if (idea is null || isRewardFirst && !idea.IsUrgent) continue;
            if (!_plate.Active || IsAsked(idea)) return idea;
            first ??= idea;
        }
        return first;
    }

    /// <summary>Also with the same answers.</summary>
    bool IsAsked(Idea idea) => (idea.What, idea.About, idea.Button, idea.No) == (_idea?.What, _idea?.About, _idea?.Button, _idea?.No);

    /// <summary>An answer that can be read names it: it stays one as long as that is right.</summary>
    bool IsNamed(BaseConstruction place) => _plate.Active && _idea is { } asked && (place.Name == asked.About || NameOf(place) == asked.Button || NameOf(place) == asked.No);

    /// <summary>First what is lost with each minute. All else waits until the player looks on and was asked nothing lately; what he reads already stays.</summary>
    IEnumerable<Idea?> ThinkOfTheDay()
    {
        var hasTime = Time.Now > _touchedAt + Leisure && !Passed.Value.Values.Any(static last => DateTimeManager.NowUtc - last.At < Peace);
        return ThinkOfNow().Concat(ThinkAhead().Where(idea => hasTime || idea is not null && _plate.Active && IsAsked(idea)));
    }

    /// <summary>Shortly before morning the night is no question any more.</summary>
    IEnumerable<Idea?> ThinkOfNow()
    {
        yield return Hire();
        if (DataManager.Save.TimeModel.Model is not { State: StateType.Sleep, Hour: < 4 } || DataManager.Save is { OT.IsTonightOver: true, Offline.IsReward: true } || Time.Now < _asksFrom) yield break;
        yield return Fresh(Sleep());
        yield return Fresh(WorkOn());
    }

    IEnumerable<Idea?> ThinkAhead()
    {
        // Whoever hears that his fire goes out is told nothing else than what brings it fuel.
        var isFireLow = _buildings.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace && furnace.IsTooLittle(furnace.Minutes());
        yield return WalkOn();
        yield return WakeFriend();
        var isWork = DataManager.Save.TimeModel.Model!.State == StateType.Work;
        if (isWork) yield return MakeMore();
        if (isWork || isFireLow || Time.Now < _asksFrom) yield break;
        yield return Fresh(BuildOn());
        yield return Fresh(Improve());
    }

    List<BaseConstruction> NightShift => _buildings.Ot.Where(static place => place is { Save.Lock: false, Ot.Choose: true, Actors.Count: > 0 }).ToList();

    static Idea? Fresh(Idea? idea) => idea is not null && HasPassed(idea.What) ? null : idea;
    static bool HasPassed(string what) => DataManager.Save.OT.IsSettled(what, Today) || Passed.Value.TryGetValue(what, out var last) && (last.Day == Today || DateTimeManager.NowUtc - last.At < Night);
    /// <summary>Some news is told once in a village.</summary>
    static bool WasTold(string what) => DataManager.Save.OT.Settled.ContainsKey(what);
    static void Pass(string what) => Pass(what, Today);

    /// <summary>That holds also for who goes and comes back: he finds the clock as he left it.</summary>
    static void Pass(string what, int day)
    {
        Passed.Value[what] = (day, DateTimeManager.NowUtc);
        DataManager.Save.OT.Settle(what, day);
    }

    /// <summary>Whoever has just sent people to bed himself isn't asked in the night that follows.</summary>
    internal static void LetSleep(BaseConstruction workshop) => Pass(WorkIn(workshop), Today + 1);
    static string WorkIn(BaseConstruction workshop) => $"Night/Work{workshop.Save.Id}";

    /// <summary>One workshop after the other, until half of them work on.</summary>
    Idea? WorkOn()
    {
        if (!DataManager.Save.Tutorial.Has(Lesson.FirstOvertime)) return null;
        var staffed = _buildings.Ot.Where(static place => place is { Save.Lock: false, Actors.Count: > 0 }).ToList();
        if (staffed.Count(static place => place.Ot!.Choose) * 2 >= staffed.Count) return null;
        if (staffed.Where(static place => !place.Ot!.Choose && RestOf(place) > Rested && !HasPassed(WorkIn(place)) && place.Actors.Any(IsAsleep) && !NightWork.StarvesFire(place)).MaxBy(place => (IsNamed(place), NightWork.FeedsFire(place), place.Actors.Count)) is not { } workshop) return null;
        return new(Localisation.Get("Night/Offer", BuildText.Name(workshop.Entity)), WorkOnce, "Night/Sleep", Moon, () =>
        {
            if (Switch(workshop, isOn: true)) DataManager.Save.OT.EndAfterTonight(workshop.Save.Id);
        }) { About = workshop.Name, Price = GainOf(workshop), NoPrice = Localisation.Get("Night/Rested") };
    }

    /// <summary>Whoever is up again works anyway.</summary>
    static bool IsAsleep(Actor villager) => villager is WorkerActor { Save.Id: var id } && !DataManager.Save.Generator.WakeUps.Contains(id);

    /// <summary>What it will have made by morning.</summary>
    string GainOf(BaseConstruction workshop)
    {
        if (workshop.Data.GetProduct(workshop.Actors.Count) is not { } made) return "";
        return Localisation.Get("Night/Brings", Math.Max(1, Math.Floor(made.Value * NightWork.Rounds(workshop))).Show(), $"<sprite name=Material/{made.Type.ToIcon()}>");
    }

    /// <summary>Who was asked to work for a night sleeps in the next. What they made while the player was away is counted first.</summary>
    void GoHome()
    {
        var overtime = DataManager.Save.OT;
        var now = DataManager.Save.TimeModel.Model!.State;
        // They may have been asked in the evening.
        if (overtime.Tonight.Count == 0 || DataManager.Save.Offline.IsReward || now != StateType.Work && !overtime.IsTonightOver) return;
        EndOvertime();
        // They did so while the player was away, and he isn't asked for the rest of it.
        if (now == StateType.Sleep) Pass(WorkOnce);
    }

    void EndOvertime()
    {
        var tonight = DataManager.Save.OT.Tonight;
        foreach (var id in tonight.ToArray()) _buildings.Get(id)?.Ot?.Toggle();
        tonight.Clear();
    }

    Idea? Sleep()
    {
        if (NightShift.Where(static place => RestOf(place) <= Rested).MaxBy(IsNamed) is not { } workshop) return null;
        return new(Localisation.Get("Night/Tired", BuildText.Name(workshop.Entity)), "Night/Sleep", "Night/Work", Moon, () => Switch(workshop, isOn: false)) { About = workshop.Name, IsUrgent = true };
    }

    /// <summary>Only where people feel the difference; while they sleep only who has plenty of fuel.</summary>
    Idea? BurnHot()
    {
        if (Fire is not { State: FurnaceType.Normal, StaysHot: false } || !DataManager.Save.Tutorial.Has(Lesson.ColdEvening)) return null;
        if (_buildings.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction { IsWanted: true } furnace || furnace.Minutes(FurnaceType.Boost) < Fuel) return null;
        var (plain, hot) = (OutputWith(furnace, FurnaceType.Normal), OutputWith(furnace, FurnaceType.Boost));
        var (fuel, more, end) = (furnace.Supply(FurnaceType.Normal), furnace.Supply(FurnaceType.Boost), furnace.EndOfCold());
        // For the last moments of the cold nobody is asked.
        if (SecondsTo(end) < Patience) return null;
        var price = Math.Ceiling((more.Value - fuel.Value) * SecondsTo(end));
        return new(Localisation.Get("Fire/Offer", end), Hot, "Fire/Stay", "Furnace/Boost", () =>
        {
            Fire.StaysHot = true;
            furnace.BurnThroughCold();
        }) { Price = Localisation.Get(hot > plain ? "Fire/Brings" : "Fire/BringsHealth", $"{100 * (hot - plain):0}", price.Show(), $"<sprite name=Material/{fuel.Type.ToIcon()}>"), NoPrice = Localisation.Get("Fire/Saves"), IsUrgent = true };
    }

    /// <summary>By how much the cold takes from all work, or warmth adds to it, if the furnace burns so.</summary>
    double OutputWith(FurnaceConstruction furnace, FurnaceType fire) => DataManager.Live.Config.GetTemperatureProfit(furnace.WarmthWith(fire, _temperature)).Profit;

    internal static double SecondsTo(TimeModel time) =>
        (time.TotalMinutes - DataManager.Save.TimeModel.Model!.TotalMinutes + FurnaceConstruction.Day) % FurnaceConstruction.Day * DataManager.Live.Config.Time_SecondsGameMinutesInGame;

    internal static double RestOf(BaseConstruction workshop) => workshop.Actors.OfType<WorkerActor>().Select(static worker => worker.Save.GetStat(StatType.Physical)).DefaultIfEmpty(1).Average();

    /// <summary>Answers whether that was still to be done.</summary>
    static bool Switch(BaseConstruction workshop, bool isOn)
    {
        if (workshop.Ot!.Choose == isOn) return false;
        workshop.Ot.Toggle();
        GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get(isOn ? "Night/Done" : "Night/Sleeps", BuildText.Name(workshop.Entity)), ToastType.Normal);
        return true;
    }

    void Refuse()
    {
        _waited = _idea?.Otherwise is null ? Patience : 0;
        _idea?.Otherwise?.Invoke();
        _rightUntil = double.NegativeInfinity;
        Look();
    }

    void OnClick()
    {
        Remember(_idea);
        _idea?.Act();
        _waited = 0;
        _asksFrom = Time.Now + Breath;
        _rightUntil = double.NegativeInfinity;
        Look();
    }
}
