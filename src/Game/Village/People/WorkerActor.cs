namespace Brindlemoor.Game;

/// <summary>
/// A villager. He looks at the clock, his plate, his bed and himself, and does what follows from it.
/// </summary>
public sealed partial class WorkerActor : Actor
{
    /// <summary>Whoever has eaten by then goes back to work; later it isn't worth it.</summary>
    const int LastHourAfterMeal = 18;
    /// <summary>He thinks about what to do next only in every so many frames, and others in the frames between.</summary>
    const int FramesOfThought = 8;
    internal const string Shiver = "Shiver", Huddle = "Huddle";
    /// <summary>Where the breath of one who sits in the snow is seen, and how much higher that of all others.</summary>
    static readonly Vector2 Mouth = new(-0.42f, 0.62f), Upright = new(0, 0.28f);
    /// <summary>Seconds in which somebody new is greeted, or not any more; and in how many ways.</summary>
    const double Newness = 15;
    /// <summary>Who sees the light at last hurries towards it.</summary>
    const double Hurry = 1.9;
    internal const int Greetings = 12;
    /// <summary>What he shows from before and from behind. His arms are then behind his body.</summary>
    static readonly (string Slot, string? Front, string? Back)[] Sides =
    [
        ("Torso", "Torso", "Back"), ("Head", "Head", null), ("Nape", null, "Back"), ("Fingers", "Fingers", null), ("ForeNear", "Fore", null), ("ForeFar", "Fore", null),
        ("ArmNear", "Arm", null), ("ArmFar", "Arm", null), ("BehindForeNear", null, "Back"), ("BehindForeFar", null, "Back"),
        ("BehindArmNear", null, "Back"), ("BehindArmFar", null, "Back"),
    ];
    /// <summary>By night the fire before him shines round him.</summary>
    static readonly (Color, float) Firelight = (Color.Hex("#FFC468C8"), 2.4f);
    /// <summary>One of so many has a pack on his back when work is done.</summary>
    const int Laden = 4;

    SOConstruction _construction = null!;
    Event evtTimeChange = null!, _evtChangeWorkerSkin = null!;
    Event<WorkerActor> _evtExhaustedInitWorker = null!, _evtExhaustedExitWorker = null!;
    Variable<bool> _varBoost = null!;
    SOWorkerSkin _soWorkerSkin = null!;
    SOSoundVillage _soSoundVillage = null!;
    SOPathGrid _ground = null!;
    SOWorker _all = null!;
    BaseConstruction? _tower;
    readonly Trail _trail = new();
    double _isNewUntil, _greetsUntil;
    bool _showsBack, _isLaden, _isLit;

    public WorkerActor()
    {
        Stat = new(this);
        WorkState = new(this);
        Manners = new(this);
    }

    public override ActorType Type => ActorType.Worker;
    public WorkerSave Save { get; private set; } = null!;
    public UIActor UI { get; private set; } = null!;
    /// <summary>Whose head he has, among those who wear the same: "Head/..." shows it.</summary>
    public string Face { get; private set; } = "0";
    public StatEngine Stat { get; }
    public WorkStateEngine WorkState { get; }
    internal Manners Manners { get; }

    internal override double SpeedMove => Stat.GetStat(StatType.SpeedMove);
    /// <summary>How many times as fast everybody walks thanks to the watchtower.</summary>
    internal static double SpeedBy(BaseConstruction tower) => tower.Save.Lock ? 1 : tower.Data.GetBaseStat(StatType.SpeedMove) + tower.Data.GetExtras(StatType.SpeedMove) - 1;
    internal override double Haste => ((_tower != null ? SpeedBy(_tower) : 1) + (_varBoost.Value ? DataManager.Live.Config.Boost_IncreaseSpeed : 0)) * (IsNew ? Hurry : Manners.Pace);
    internal override Vector2 Round(Vector2 target) => Manners.Round(target, _ground);
    /// <summary>He comes through the snow and hasn't greeted anybody yet.</summary>
    internal bool IsNew => Time.Now < _isNewUntil;
    /// <summary>The cold has felled him.</summary>
    internal bool IsFrozen => Save.ExhaustedProcess.Type == StatType.Temperature;

    public BaseConstruction? GetWorkConstruction() => Save.WorkConstruction == -1 ? null : _construction.Get(Save.WorkConstruction);
    public BaseConstruction? GetGeneratorConstruction() => Save.GeneratorConstruction == -1 ? null : _construction.Get(Save.GeneratorConstruction);

    protected override void OnCreated()
    {
        base.OnCreated();
        UI = Get<UIActor>()!;
        foreach (var state in WorkerTrees.States()) State.Add(state);
    }

    /// <summary>Becomes the villager of that record.</summary>
    public void SetActorSave(WorkerSave save)
    {
        Save = save;
        Name = $"Worker {save.Id}";
    }

    public override void Init()
    {
        base.Init();
        _tower = _construction.GetOnly(ConstructionType.Tower);
    }

    public override void Enter()
    {
        Load($"Worker/{Save.Skin}");
        UpdateSkin();
        Rig.Signalled += Sound;
        base.Enter();
        Stat.Enter();
        evtTimeChange.AddListener(Stat.OnChangeTime);
        _evtChangeWorkerSkin.AddListener(ChangeClothes);
        if (Save.ExhaustedProcess.Time <= 0)
        {
            State.Set(StateType.Idle);
            return;
        }
        State.Set(StateType.Exhausted);
        if (Save.ExhaustedProcess.Type == StatType.Temperature && GetWorkConstruction() is HospitalConstruction hospital) hospital.CarryingDone(this);
    }

    public override void Exit()
    {
        evtTimeChange.RemoveListener(Stat.OnChangeTime);
        _evtChangeWorkerSkin.RemoveListener(ChangeClothes);
        base.Exit();
        Rig.Signalled -= Sound;
        Stat.Exit();
        UI.Clear();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Turn();
        if (IsNew) _trail.Go(Position);
        if ((Time.Frame + Save.Id) % FramesOfThought != 0) return;
        Manners.Look(_all.All);
        if (IsNew) Greet();
        if (!IsGreeting) Choose();
    }

    /// <summary>
    /// Who goes away from us or looks at a fire behind him shows us his back. Nobody works or greets like that. And some carry home
    /// what they have found on the way.
    /// </summary>
    void Turn()
    {
        var isAbout = Rig.CurrentAnimation is "Walk" or "Run" || Pastime.IsStanding(Rig.CurrentAnimation);
        var showsBack = Movement.IsAway && (isAbout || Rig.CurrentAnimation == "Sit_Away") && !IsGreeting;
        // he keeps it on when he sits down, and takes it off in bed
        var isLaden = Save.Id % Laden == 1 && (State.Type is StateType.Free or StateType.Eat || State.Type == StateType.Sleep && isAbout);
        var isLit = showsBack && (Rig.CurrentAnimation == "Sit_Away" || Rig.CurrentAnimation is not ("Walk" or "Run") && Spot.Of(this) is { Company.IsAtFurnace: true })
            && SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!.TotalMinutes);
        if (isLit != _isLit)
        {
            _isLit = isLit;
            Get<Figure>()!.Rim = isLit ? Firelight : default;
        }
        if (showsBack == _showsBack && isLaden == _isLaden) return;
        (_showsBack, _isLaden) = (showsBack, isLaden);
        Rig.ShowAttachment("Pack", !isLaden ? "Pack" : showsBack ? null : "Backpack");
        Rig.ShowAttachment("Load", isLaden && showsBack ? "Pack" : null);
        foreach (var (slot, front, back) in Sides) Rig.ShowAttachment(slot, showsBack ? back : front);
    }

    /// <summary>Stands there. Without a fire one sees how cold it is.</summary>
    internal void Rest(string how = "Idle") => Rig.SetAnimation(IsGreeting ? "Wave" : Stat.IsFreezing ? Shiver : Movement.IsAway ? Pastime.FromBehind(how) : how, true);

    bool IsGreeting => Time.Now < _greetsUntil;

    /// <summary>Whoever is new comes in where his greeting can be read, on his way home.</summary>
    internal void ComeIntoSight()
    {
        _isNewUntil = Time.Now + Newness;
        if (GetGeneratorConstruction() is not { } home) return;
        var (from, to) = (Position, home.PosStart.Position.XY());
        var steps = (int)Vector2.Distance(from, to);
        for (var i = 0; i < steps; i++)
        {
            var (at, next) = (Vector2.Lerp(from, to, (float)i / steps), Vector2.Lerp(from, to, (i + 1f) / steps));
            if (!Speech.HasRoom(next + Vector2.UnitY) || i > 0 && !_ground.IsGood(at)) continue;
            if (i > 0) Place(at);
            break;
        }
        _trail.Begin(Position);
    }

    /// <summary>Stops where he is well seen, waves and says why he came.</summary>
    void Greet()
    {
        if (State.Type is StateType.Exhausted or StateType.Die || GameScene.Instance is { CountPopup: > 0 } || !_ground.IsGood(Position) || !UI.CanSay
            || !UI.Say(Localisation.Get($"Villager/Hello_{Save.Id % Greetings}"))) return;
        (_isNewUntil, _greetsUntil) = (0, Time.Now + Speech.Seconds);
        State.Exit();
        State.Set(StateType.Idle);
    }

    /// <summary>A need is down: he collapses, or dies if he has done so too often.</summary>
    public void Exhausted(StatType stat)
    {
        Save.SetExhausted(stat);
        if (!Save.CanExhausted(stat))
        {
            State.Set(StateType.Die);
            return;
        }
        Save.StartExhausted(stat, Transform.Position.X, Transform.Position.Y, Transform.Position.Z);
        State.Set(StateType.Exhausted);
        this.PostEvent(EventID.ExhaustedStatusChange, Save.WorkConstruction);
    }

    /// <summary>Leaves work, bed and life.</summary>
    public void Die()
    {
        GetGeneratorConstruction()?.RemoveActor(this);
        GetWorkConstruction()?.RemoveActor(this);
        Save.Dead();
    }

    internal void TellExhausted(bool begins)
    {
        UI.SetTrouble(UIActor.Sick, begins);
        (begins ? _evtExhaustedInitWorker : _evtExhaustedExitWorker).Raise(this);
    }

    /// <summary>Whoever wears the same is somebody else: first another person, then another head on other shoulders. And some are taller.</summary>
    void UpdateSkin()
    {
        var clothes = _soWorkerSkin.GetSkin(this);
        var kinds = 1;
        while (Rig.Rig.HasSkin(Kind(kinds))) kinds++;
        var before = DataManager.Save.Worker.Dictionary.Values.Count(other => other.Id < Save.Id && other.Clothes == Save.Clothes);
        var (round, who) = Math.DivRem(before, kinds);
        Face = Kind(who);
        if (kinds > 1) Rig.SetSkins(Kind(who), $"{Kind((who + 5 * round) % kinds)} clothes");
        else Rig.SetSkin(clothes);
        _showsBack = _isLaden = false;
        Transform.LocalScale = new(0.78f + 0.035f * (Save.Id * 3 % 5)) { Z = 1 };

        string Kind(int number) => number > 0 ? $"{clothes}.{number}" : clothes;
    }

    void ChangeClothes()
    {
        UpdateSkin();
        Stat.Show();
    }

    void Sound(Playing playing, string moment)
    {
        _soSoundVillage.Stroke(playing.Name, Position);
        if (playing.Name == Huddle) Breathe(Effects.Breath, Mouth);
        else if (playing.Name is "Blow" or "Talk" or "Eat_Blow") Breathe(Effects.Word, Mouth + Upright);
    }

    void Breathe(Template breath, Vector2 mouth) => Pool.Shared.Spawn(breath).Transform.Position = (Position + mouth with { X = mouth.X * (int)Movement.Direction }).At(0);

    void Choose()
    {
        var now = State.Type;
        if (now == StateType.Die || now == StateType.None) return;
        var wish = now == StateType.Exhausted ? WishOfExhausted() : Wish();
        if (wish == now) return;
        State.Set(wish);
        if (wish == StateType.Work && !WorkState.CanWork) WorkState.LookAgain();
    }

    /// <summary>Who has collapsed gets up for meals and for bed, except from the cold.</summary>
    StateType WishOfExhausted()
    {
        var phase = Phase;
        var stays = phase == StateType.Work || Save.ExhaustedProcess.Type == StatType.Temperature || phase == StateType.Eat && HasEaten || phase == StateType.Sleep && HasSlept;
        return stays ? StateType.Exhausted : phase;
    }

    StateType Wish()
    {
        switch (Phase)
        {
            case StateType.Work:
                if (Stat.IsExhaust() is not { } need) return WorkOrFree;
                Exhausted(need);
                return State.Type;
            case StateType.Eat:
                if (IsNeededAtStove) return StateType.Work;
                if (!HasEaten) return StateType.Eat;
                return DataManager.Save.TimeModel.Model!.Hour <= LastHourAfterMeal ? WorkOrFree : StateType.Free;
            case StateType.Sleep:
                if (Save.WorkConstruction != -1 && DataManager.Save.OT.GetOT(Save.WorkConstruction) && !NeedsBed) return StateType.Work;
                return HasSlept ? WorkOrFree : StateType.Sleep;
            default: return Phase;
        }
    }

    /// <summary>Where others work through the night, whoever would faint before the next meal sleeps first, and gets up when he is fresh.</summary>
    bool NeedsBed => DataManager.Save.Tutorial.Has(Lesson.CarryHim)
        && !Stat.CanWorkFor(Assets.Get<SOTimeModel>().Until(StateType.Eat, DataManager.Save.TimeModel.Model!), isFresh: State.Type == StateType.Sleep);

    static StateType Phase => DataManager.Save.TimeModel.Model!.State;
    bool HasEaten => DataManager.Save.Canteen.Eated.Contains(Save.Id);
    bool HasOrdered => DataManager.Save.Canteen.Ordered.Contains(Save.Id);
    bool HasSlept => DataManager.Save.Generator.WakeUps.Contains(Save.Id);
    bool IsNeededAtStove => GetWorkConstruction() is CanteenConstruction canteen && (HasEaten ? canteen.IsMealMissing : canteen.IsCookNeeded && !HasOrdered);
    StateType WorkOrFree => Save.WorkConstruction == -1 ? StateType.Free : StateType.Work;
}
