namespace Brindlemoor.Game;

/// <summary>
/// A building of the village: its state, its places to work and who belongs there. What else it can do (be built, grow, work
/// overtime) are parts beside it; each kind of building has the ones that its layout gives it, and they live in that order.
/// </summary>
public class BaseConstruction : MonoEntity
{
    /// <summary>Seconds in which a finger can't have followed the village yet.</summary>
    const double Slide = 0.5;
    /// <summary>What stands no farther out than this share of the view is seen well, with room for words beside it.</summary>
    const float WellSeen = 0.3f;
    /// <summary>Where the game took the player last, and when.</summary>
    static readonly RunStatic<(BaseConstruction? Place, double Since)> Visited = new();

    protected SOCameraFocusConstruction focusConstruction = null!;
    protected SOCameraFocusConstruction FocusConstruction => focusConstruction;
    /// <summary>Places to work, by their number.</summary>
    internal List<WorkPosition> _positions = [];
    /// <summary>The ground that nobody walks over, once it is built.</summary>
    internal LinesModify? _wall;
    [Authored] internal Transform _posStart = null!;
    /// <summary>From the building to the middle of the view when the player looks at it.</summary>
    internal Vector3 _offsetPosition = new(0, -2, 0);
    internal List<Transform> _random = [];
    readonly ConstructionData data = new();
    readonly List<Actor> _actors = [];
    readonly List<IEntity<BaseConstruction>> _parts = [];
    readonly InvokeKey _pointing = new();

    public ConstructionData Data => data;
    public ConstructionEntity Entity => data.Entity;
    public ConstructionSave Save => data.Save;
    public IReadOnlyList<WorkPosition> Positions => _positions;
    public LinesModify? Wall => _wall;
    /// <summary>Before the door.</summary>
    public Transform PosStart => _posStart;
    /// <summary>Spots around the building for those who have nothing to do.</summary>
    public IReadOnlyList<Transform> Random => _random;
    /// <summary>Who works or lives here.</summary>
    public IReadOnlyList<Actor> Actors => _actors;
    /// <summary>Somebody came to work or live here, or left.</summary>
    public event Action? ActorsChanged;
    public virtual Vector3 GetFocusPosition => Transform.Position + _offsetPosition;

    /// <summary>The parts; none where the building hasn't got one.</summary>
    public LockConstruction? Lock { get; private set; }
    public PressConstruction? Press { get; private set; }
    public BuildConstruction? Build { get; private set; }
    public UpgradeTierConstruction? UpgradeTier { get; private set; }
    public UpgradeMachineConstructionManage? UpgradeMachine { get; private set; }
    public ReviewConstruction? Review { get; private set; }
    public OTConstruction? Ot { get; private set; }
    public UIConstruction? Ui { get; private set; }

    /// <summary>Which other building still has to come before this one, or before its next tier.</summary>
    public UpgradeConstructionData? Barrier
    {
        get
        {
            UpgradeConstructionData? need = null;
            if (Save.Lock && Build != null) need = Build!.BuildRequire;
            else if (!Save.Lock && UpgradeTier != null) need = UpgradeTier!.Entity?.Build;
            return UtilityHelper.IsBuild(need) ? null : need;
        }
    }

    /// <summary>What it takes to build it, or its next tier.</summary>
    public IReadOnlyList<MaterialData> NextPrice => (Save.Lock ? Build?.MaterialRequire : UpgradeTier?.MaterialRequire) ?? [];
    /// <summary>The same, but for a tier at which the builders are: that is paid.</summary>
    public IReadOnlyList<MaterialData> UnpaidPrice => Save.IsUpgrading ? Entity.Tier.ElementAtOrDefault(Save.Tier + 1)?.Material ?? [] : NextPrice;

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.GetAll(_parts);
        Lock = GetInChildren<LockConstruction>(true);
        (Press, Build, UpgradeTier, UpgradeMachine) = (Get<PressConstruction>(), Get<BuildConstruction>(), Get<UpgradeTierConstruction>(), Get<UpgradeMachineConstructionManage>());
        (Review, Ot, Ui) = (Get<ReviewConstruction>(), Get<OTConstruction>(), Get<UIConstruction>());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (data.Entity is null) return;
        foreach (var part in _parts) part.Exit();
    }

    /// <summary>Becomes the building of that id of the map.</summary>
    public virtual void Init(int id)
    {
        data.Init(id);
        foreach (var part in _parts) part.Init(this);
        for (var i = _positions.Count - 1; i >= Entity.Build.Slot; i--)
        {
            _positions[i].ForceLock();
            _positions.RemoveAt(i);
        }
        Name = $"{id} - {Entity.Type} - {Entity.Build.Source}";
        if (Lock != null) Lock.Set(this);
        Setup();
    }

    /// <summary>At the start, and when it has been built.</summary>
    public virtual void Setup()
    {
        if (Lock != null) Lock.Object.Active = Save.Lock;
        if (UpgradeTier != null) UpgradeTier.Setup();
    }

    /// <summary>The village is complete: what was under way goes on.</summary>
    public virtual void Enter()
    {
        foreach (var part in _parts) part.Enter();
    }

    /// <summary>The first free place; -1 when there is none, -2 when the leading hero is too weak for those that are free.</summary>
    public int FindAvailable()
    {
        var found = -1;
        for (var i = 0; i < _positions.Count; i++)
        {
            if (i >= Save.Positions.Count || Save.Positions[i] is { Join: true } or { Lock: true }) continue;
            if (LevelMissing(i) is null) return i;
            found = -2;
        }
        return found;
    }

    /// <summary>How many places can be used.</summary>
    public int MaxActor()
    {
        var count = 0;
        for (var i = 0; i < Math.Min(_positions.Count, Save.Positions.Count); i++)
            if (!Save.Positions[i].Lock && LevelMissing(i) is null) count++;
        return count;
    }

    /// <summary>The level that the leading hero still lacks for a place; none when he lacks none, or couldn't gain any.</summary>
    public int? LevelMissing(int place)
    {
        if (!Features.IsBuilt(Feature.Heroes) || Entity.WorkerSlotRequire is not { Length: > 0 } levels) return null;
        var level = levels[Math.Min(place, levels.Length - 1)];
        return (data.Hero.HeroSave?.Level ?? 0) < level ? level : null;
    }

    /// <summary>Gives somebody a place, the first free one below 0. Answers which; -1 or less when there is none.</summary>
    public virtual int InviteActor(Actor actor, int index)
    {
        if (index < 0) index = FindAvailable();
        if (index < 0 || index >= _positions.Count) return Math.Min(index, -1);
        AddActor(actor);
        _positions[index].ActorJoin(actor, true);
        return index;
    }

    public void AddActor(Actor actor)
    {
        if (_actors.Contains(actor)) return;
        _actors.Add(actor);
        ActorsChanged?.Invoke();
    }

    public virtual void RemoveActor(Actor actor)
    {
        if (_actors.Remove(actor)) ActorsChanged?.Invoke();
    }

    /// <summary>The player's finger is on it: what its sign offers may be done at once, without a window.</summary>
    internal virtual bool Answer() => false;

    /// <summary>The player tapped it.</summary>
    public virtual void Click()
    {
        if (!Save.Lock) ShowTier();
        else if (Lock != null && Lock!.CanShowBuild) ShowBuild();
    }

    public void ShowGetMore()
    {
        if (Save.Lock) ShowBuild();
        else ShowTier();
    }

    public void ProActive() => this.PostEvent(EventID.ConstructionProActive, Save.Id);

    /// <summary>Its sheet opens.</summary>
    public void Focus() => focusConstruction.FocusBesideSheet(Seen, DataManager.Live.Config.Camera_ZoomFocusConstruction);

    /// <summary>What stands above its sheet.</summary>
    protected virtual Rect Seen => Extent;

    /// <summary>From those who work before it to the arrow above its roof.</summary>
    internal Rect Extent
    {
        get
        {
            const float aside = 2.6f, before = 1.4f, arrow = 0.9f, low = 2.5f;
            var (place, roof) = (Transform.Position.XY(), Ui != null ? MathF.Max(Ui.Roof, low) : low);
            return new(place.X - aside, place.Y - before, 2 * aside, before + roof + arrow);
        }
    }

    /// <summary>Shows it to the player, unless a lesson leads him.</summary>
    /// <param name="isFeast">The whole village celebrates it.</param>
    public void Visit(bool isFeast = false)
    {
        if (TutorialManager.UI is not (null or { LockType: LockType.None })) return;
        Visited.Value = (this, Time.Now);
        focusConstruction.Visit(Extent, isFeast);
    }

    /// <summary>The village has just begun to slide towards another one, and the finger meant what stood here before.</summary>
    internal bool IsSlidingPast => Visited.Value is ({ } place, var since) && place != this && Time.Now - since < Slide;

    public void ReleaseFocus(Action? callback = null) => focusConstruction.Release(callback);

    /// <summary>Where a lesson points.</summary>
    public virtual Transform GetTransformTutorial() => Transform;

    /// <summary>Until then it is celebrated that it stands, and nothing is asked of the player.</summary>
    public double FeastUntil { get; set; }

    /// <summary>Takes the player to the building and lets him touch nothing else.</summary>
    public void FocusTutorial()
    {
        if (TutorialManager.UI is { LockType: LockType.None } overlay) overlay.ShowLock(LockType.Transparent);
        // Who has understood needn't wait for the camera.
        GestureManager.Instance.Enable(true);
        TutorialManager.UI?.ShowRaycast(Object, 10);
        var (lesson, step) = (DataManager.Save.Tutorial.CurTut, DataManager.Save.Tutorial.CurStep);
        // What the player sees already needn't slide away from under his finger.
        var target = Camera.Main is { } eye && Vector2.Abs(Transform.Position.XY() - eye.VisibleArea.Center) is var away && away.X < WellSeen * eye.VisibleArea.Width
            && away.Y < WellSeen * eye.VisibleArea.Height
            ? eye.Transform.Position : GetFocusPosition;
        focusConstruction.Focus(target, -1, () =>
        {
            if (FeastUntil > Time.Now) _pointing.Register(Point, (float)(FeastUntil - Time.Now));
            else Point();
        });

        void Point()
        {
            if (lesson != 0 && !DataManager.Save.Tutorial.IsAt(lesson, step)) return;
            TutorialManager.UI?.HideRaycast().ShowLock(LockType.Black).ShowRaycast(Object, 10).ShowHand(GetTransformTutorial().Object, default);
        }
    }

    /// <summary>Opens the next place to work. Who asks writes the section.</summary>
    public void AddNewSlot()
    {
        var next = _positions.FindIndex(static position => position.Save is { Lock: true });
        if (next >= 0) AddSlot(next);
    }

    public virtual void AddSlot(int index)
    {
        _positions[index].Unlock();
        this.PostEvent(EventID.ConstructionNewWorkPosition, Save.Id);
    }

    /// <summary>What a level of a machine brings besides: further places to work, and gifts for the player.</summary>
    public virtual void Bonus(List<LootData> loots)
    {
        foreach (var loot in loots)
            if (loot is { Type: LootType.Stat, Data: StatData { Type: StatType.Slot } slots })
                for (var i = 0; i < slots.Value; i++) AddNewSlot();
        var gifts = loots.FindAll(static loot => loot.Type != LootType.Stat);
        if (gifts.Count > 0) SOLootShow.Instance?.Loot(gifts, Location.UpgradeMachine, DataManager.Live.Local.Location + "Bonus");
    }

    public void HighLightWorkPosition()
    {
        foreach (var position in _positions)
            if (position.Save is { Lock: false }) position.Highlight();
    }

    /// <summary>It has just been built.</summary>
    public virtual void BuildSuccess() { }

    /// <summary>It has just grown.</summary>
    public virtual void UpgradeTierSuccess() { }

    void ShowBuild()
    {
        if (Build != null) Build.Show();
    }

    void ShowTier()
    {
        if (UpgradeTier != null) UpgradeTier.Show();
    }
}
