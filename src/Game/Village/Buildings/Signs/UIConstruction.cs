namespace Brindlemoor.Game;

/// <summary>
/// What stands above a building: its tier and name, or how long the work on it still takes; and in their place or above them a
/// bubble with the first thing that it wants from the player.
/// </summary>
public sealed partial class UIConstruction : MonoEngine<BaseConstruction>
{
    const float AboveBar = 44;

    Event<int> evtBuildDoneConstruction = null!, evtUpgradeDoneConstruction = null!;
    internal SceneObject posLevel = null!, posBubble = null!, _sign = null!;
    /// <summary>Figures below the sign, which wait while it has something to say.</summary>
    readonly List<CanvasGroup> _figures = [];
    /// <summary>An alarm that the building shows in place of a bubble.</summary>
    internal SceneObject? posAlarm;
    internal UILevelConstruction level = null!;
    internal UIProgressConstruction progress = null!;
    /// <summary>What somebody with a name does here, or could do.</summary>
    internal UIHeroJob _heroJob = null!;
    /// <summary>What it may want, the most urgent first.</summary>
    internal UINotificationConstruction[] notifications = [];
    BaseConstruction _construction = null!;
    UIBubbleConstruction? _bubble;

    /// <summary>What the sign says now.</summary>
    internal string? Told => posBubble.Active ? Array.Find(notifications, static notification => notification.IsNotification)?.NameIcon : null;
    bool _isWatching;
    SceneObject? _arrow;

    public override void Init(BaseConstruction data)
    {
        _construction = data;
        posLevel.Active = posBubble.Active = progress.Object.Active = false;
        _sign.Get<SignClearOfBars>()!._named = (data, posLevel);
        Hear(evtBuildDoneConstruction, OnDone);
        Hear(evtUpgradeDoneConstruction, OnDone);
    }

    public override void Exit()
    {
        base.Exit();
        foreach (var notification in notifications) notification.Exit();
        _isWatching = false;
    }

    /// <summary>How high above the ground the roof ends.</summary>
    internal float Roof { get; private set; }

    /// <summary>Puts the sign where the roof ends now.</summary>
    public void Place(Vector2 top) => (_sign.Transform.LocalPosition, Roof) = (top.At(0), top.Y);

    /// <summary>An arrow hops where the sign hangs while the building's sheet is open. Lessons point with a hand of their own.</summary>
    public void Point(bool isOpen)
    {
        if (isOpen && DataManager.Save.Tutorial.CurTut == 0)
        {
            if (_arrow == null) _arrow = Pool.Shared.Spawn(Arrow, _construction.Object);
            _arrow.Transform.LocalPosition = _sign.Transform.LocalPosition;
        }
        else if (_arrow != null)
        {
            Pool.Shared.Despawn(_arrow);
            _arrow = null;
        }
    }

    /// <summary>The building stands: from now on it can want something.</summary>
    public void ShowLevel()
    {
        if (_isWatching || _construction.Save.Lock) return;
        level.Set(_construction);
        _heroJob.SetOf(_construction.Data.Hero);
        foreach (var notification in notifications) notification.Init(_construction);
        _isWatching = true;
        CheckBubble();
    }

    /// <param name="sum">Seconds that the whole work takes.</param>
    public void ShowProgress(double sum)
    {
        progress.Object.Active = true;
        progress.Set(_construction.Save, sum);
        CheckBubble();
    }

    /// <summary>It may want somebody now, or nobody any more.</summary>
    internal void CheckWorkers()
    {
        if (!_isWatching) return;
        foreach (var wish in notifications.OfType<UINotificationAssignWorkerConstruction>()) wish.OnChange();
    }

    /// <summary>Shows the most urgent wish.</summary>
    public void CheckBubble()
    {
        if (!_isWatching) return;
        var first = Array.Find(notifications, static notification => notification.IsNotification);
        var isBusy = progress.Object.Active;
        posBubble.Active = first is { HasBubble: true };
        // A wish that waits until a tap can help leaves the building its name.
        var isFree = !isBusy && (!posBubble.Active || _bubble != null && !_bubble!.IsCalling) && (first is null || posAlarm is null);
        posLevel.Active = _sign.Get<SignClearOfBars>()!.IsName = isFree;
        posBubble.Rect.AnchoredPosition = new(0, isBusy ? AboveBar : 0);
        foreach (var figures in _figures) figures.Alpha = isFree ? 1 : 0;
        if (posAlarm is { } alarm) alarm.Rect.AnchoredPosition = posBubble.Rect.AnchoredPosition;
        if (posBubble.Active)
        {
            if (_bubble == null)
            {
                _bubble = Pool.Shared.Spawn(UIBubbleConstruction.Template, posBubble).Get<UIBubbleConstruction>()!;
                (_bubble.Clicked, _bubble.Calmed) = (Open, CheckBubble);
                Carry(_bubble);
            }
            _bubble.Set(first!);
        }
        else if (_bubble != null)
        {
            Carry(null);
            _bubble.LeaveTrace();
            Pool.Shared.Despawn(_bubble.Object);
            _bubble = null;
        }
    }

    void Carry(UIBubbleConstruction? bubble)
    {
        var place = _sign.Get<SignClearOfBars>()!;
        (place._plate, place._button) = bubble == null ? (null, null) : (bubble._plate.Object.Rect, bubble._group);
        place._nameBuilding = bubble == null ? null : bubble.NameBuilding;
    }

    /// <summary>Gives somebody work there, and tells who goes where. While people eat or sleep nobody is seen to come.</summary>
    /// <param name="isTold">Another line says already where he goes.</param>
    public static bool Send(WorkerActor villager, BaseConstruction workshop, bool isTold = false)
    {
        if (workshop.InviteActor(villager, -1) < 0) return false;
        var isSeen = DataManager.Save.TimeModel.Model is { State: StateType.Work };
        var comes = new TimeModel(Assets.Get<SOTimeModel>().Next(StateType.Work) % SOTimeModel.MinutesOfDay);
        if (!isTold)
            GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get(isSeen ? "Villager/Sent" : "Villager/SentLater", Faces.NameOf(villager.Save),
                BuildText.Name(workshop.Entity), comes),
                ToastType.Normal);
        if (isSeen && workshop.Ui is { } sign) sign.notifications.OfType<UINotificationComesConstruction>().FirstOrDefault()?.Tell(villager);
        return true;
    }

    /// <summary>The player has just tapped the sign that offers the next tier.</summary>
    public bool IsAskedForTier { get; private set; }

    void Open()
    {
        if (_construction.Press is not { } press) return;
        IsAskedForTier = _bubble != null && _bubble.Shown is UINotificationUpgradeConstruction;
        press.Click();
        IsAskedForTier = false;
    }

    void OnDone(int id)
    {
        if (id != _construction.Save.Id) return;
        progress.Object.Active = false;
        ShowLevel();
        CheckBubble();
    }
}

/// <summary>Counts down above a building until the work on it is done.</summary>
public sealed class UIProgressConstruction : UIProgressTime
{
    readonly TimeTicketData _one = new() { Value = 1 };
    /// <summary>Whoever has one sees where it would help: a tap on the site offers it.</summary>
    internal SceneObject _ticket = null!;

    protected override void Tick()
    {
        base.Tick();
        var isOffered = TimeTicketData.IsWorth(Offset) && _one.IsEnough();
        if (_ticket.Active != isOffered) _ticket.Active = isOffered;
    }

    protected override void Done()
    {
        base.Done();
        Object.Active = false;
    }
}

/// <summary>The building's tier and name, for whoever points at it or looks around from near. Else they make room for the village.</summary>
public sealed class UILevelConstruction : MonoEntity
{
    const float FadeSeconds = 0.25f;
    static readonly Color Tier = Color.Hex("#FFD45E");

    Event<int> evtUpgradeDoneConstruction = null!;
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<bool> evtShowLevelConstruction = null!;
    internal Label txtName = null!;
    internal CanvasGroup canvasGroup = null!;
    internal UILevelConstructionBoost _boost = null!;
    internal RowLayout _strip = null!;
    internal SceneObject _complete = null!;
    BaseConstruction construction = null!;

    bool _areShown;

    public BaseConstruction Construction => construction;

    internal bool IsPointed
    {
        get;
        set
        {
            field = value;
            Fade();
        }
    }

    /// <summary>Nothing is left to raise here.</summary>
    bool IsMax => construction.Save.Tier >= construction.Entity.Tier.Count
        && construction.Entity.Machine.All(machine => construction.Save.Machines.GetValueOrDefault(machine.Key) >= machine.Value.Count);

    public void Set(BaseConstruction construction)
    {
        this.construction = construction;
        ShowLevel();
        _boost.Set(this);
        Lasting.Hear(evtUpgradeDoneConstruction, OnUpgradeDone);
        Lasting.Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        Lasting.Hear(evtShowLevelConstruction, Show);
    }

    void ShowLevel()
    {
        // Some are complete as they stand.
        var (isMax, tier) = (IsMax && construction.Entity is not { Tier.Count: 0, Machine.Count: 0 }, construction.Save.Tier);
        _complete.Active = isMax;
        // The name stands in the middle of what is left beside the star.
        _strip.Padding = new Edges(isMax ? 54 : 20, 4, 20, 4);
        // A number alone would be taken for that of the house.
        var name = BuildText.Name(construction.Entity);
        txtName.Text = isMax || tier == 0 ? name : $"{name} <size=80%><color={Tier}>{Localisation.Get("Tier/Name", tier + 1)}</color></size>";
    }

    /// <summary>All names at once.</summary>
    void Show(bool areShown)
    {
        _areShown = areShown;
        Fade();
    }

    void Fade()
    {
        Tweens.Kill(canvasGroup.Object);
        canvasGroup.TweenAlpha(_areShown || IsPointed ? 1 : 0, FadeSeconds);
    }

    void OnUpgradeDone(int id)
    {
        if (id == construction.Save.Id) ShowLevel();
    }

    /// <summary>Only a last level changes what it says.</summary>
    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction == construction.Save.Id && upgraded.Level >= construction.Entity.Machine[upgraded.Machine].Count) ShowLevel();
    }
}

/// <summary>
/// A sign above a building with the first thing that it wants, as a picture and a word. All of them shake now and then; a tap
/// leads to the building.
/// </summary>
public sealed class UIBubbleConstruction : MonoEntity
{
    /// <summary>Of what can wait, news come after everything that a tap helps with.</summary>
    const float News = 1e6f, Nearer = 10, Empty = 1e4f;
    const float FadeSeconds = 0.2f;
    /// <summary>Seconds after which a sign has been noticed, and for which it then stays when something else would call: a hand may be on its way.</summary>
    const float Noticed = 0.5f, Staying = 4;
    static readonly Color Gold = Color.Hex("#FFD45E");
    /// <summary>One at a time calls the player to something that can wait.</summary>
    static readonly RunStatic<List<UIBubbleConstruction>> Patient = new(() => []);

    Event _evtShakeBubbleConstruction = null!, evtChangeMoveCamera = null!;
    Event<int> evtMissionReceived = null!;
    internal CanvasGroup _group = null!;
    internal FigureGraphic _figure = null!;
    internal Image _plate = null!, _imageIcon = null!;
    internal Label _textWord = null!;
    UINotificationConstruction? _shown;
    internal UINotificationConstruction? Shown => _shown;
    bool _isLively = true;
    bool _isNaming;
    float _away;
    double _callsFrom = double.PositiveInfinity;
    readonly InvokeKey _leave = new();
    bool _hasStayed;

    internal static readonly Template Template = new("UI/Construction/Bubble", static () =>
    {
        var bubble = new UIBubbleConstruction { _figure = new FigureGraphic("Kit/Bubble") { Animation = "Idle", TakesTaps = false } };
        var plate = Plate("Kit/Sign_Offer", Ui.Picture("Bubble/New", "Icon").Set<Image>(static icon => icon.KeepsAspect = true).Size(56, 56).Keep(out bubble._imageIcon),
            Ui.Text("", 39).Keep(out bubble._textWord));
        var held = new SceneObject("Held").Size(10, 10).With(new BoneFollower { Bone = "Bubble", FollowsTurn = true })
            .With(plate.With(new Button { Clicked = bubble.OnClick, Feedback = Feedback.None }).Keep(out bubble._plate).At(Align.LowerCenter, 0, 33));
        return new SceneObject("Bubble").Size(120, 130).With(bubble, bubble._group = new CanvasGroup(), new Image { Color = Color.Clear },
            new Button { Clicked = bubble.OnClick, Feedback = Feedback.None })
            .With(new SceneObject("Figure").Size(10, 10).With(bubble._figure).At(Align.LowerCenter).With(held));
    });

    internal Action? Clicked { get; set; }
    /// <summary>It begins to call, or leaves that to another one.</summary>
    internal Action? Calmed { get; set; }
    internal bool IsCalling => _isLively;

    /// <summary>The ground of a sign, as wide as what stands on it.</summary>
    internal static SceneObject Plate(string sprite, params ReadOnlySpan<SceneObject> parts) => Ui.Picture(sprite, "Plate")
        .With(new RowLayout { Padding = new Edges(22, 6, 24, 8), Spacing = 8, Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred }).With(parts);

    public void Set(UINotificationConstruction wish)
    {
        _imageIcon.Sprite = Sprites.Find(wish.Picture);
        Say(wish);
        _plate.Sprite = Sprites.Find($"Kit/Sign_{wish.Kind}");
        (_plate.Color, _textWord.Color) = wish.IsOnlyTold ? (Color.Clear, Gold) : (Color.White, Color.White);
        Point();
        if (wish == _shown && _figure.Skin == $"{wish.Kind}") return;
        _shown = wish;
        _figure.Skin = $"{wish.Kind}";
        Patient.Value.Remove(this);
        StopCalling();
        if (wish.Kind != SignKind.Trouble) Patient.Value.Add(this);
        Calm();
        // Whoever called before may have to wait now.
        foreach (var other in Patient.Value.ToArray()) other.Calm();
    }

    /// <summary>Whose building lies behind a bar names it: nobody sees there what it is about.</summary>
    internal void NameBuilding(bool isHidden)
    {
        if (isHidden == _isNaming) return;
        _isNaming = isHidden;
        if (_shown == null) return;
        Say(_shown!);
        Point();
    }

    /// <summary>The point belongs to the plate; below that of a hidden building stands another one, which isn't meant.</summary>
    void Point() => _figure.Color = _isNaming ? Color.Clear : _plate.Color;

    void Say(UINotificationConstruction wish) => _textWord.Text = _isNaming ? Localisation.Get("Bubble/Hidden", BuildText.Name(wish.Construction.Entity), wish.Word) : wish.Word;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtShakeBubbleConstruction, Shake);
        Hear(evtChangeMoveCamera, Calm);
        Hear<int>(EventID.MissionComplete, _ => Calm());
        Hear(evtMissionReceived, _ => Calm());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Patient.Value.Remove(this);
        StopCalling();
        (_shown, _isNaming) = (null, false);
    }

    void Calm()
    {
        _away = _shown == null ? 0 : Distance(_shown!);
        var isFirst = _shown == null || _shown!.Kind == SignKind.Trouble || _away < float.PositiveInfinity && IsFirst();
        if (isFirst) _leave.UnRegister();
        var isLively = isFirst || Stays;
        if (!isLively) StopCalling();
        else if (_callsFrom == double.PositiveInfinity) _callsFrom = Time.Now;
        if (isLively == _isLively) return;
        if (!isLively) LeaveTrace();
        _isLively = _group.BlocksTaps = isLively;
        Tweens.Kill(_group.Object);
        _group.TweenAlpha(isLively ? 1 : 0, FadeSeconds);
        // Who hears of it may calm it again at once, and that has to last: a sign that is only seen answers no tap.
        Calmed?.Invoke();
    }

    /// <summary>The player has seen it there, and looks for it at the same place.</summary>
    bool IsNoticed => Time.Now > _callsFrom + Noticed && Object.GetInParent<SignClearOfBars>() is { IsClear: true };

    /// <summary>It makes room a little later.</summary>
    bool Stays
    {
        get
        {
            if (_hasStayed || !_leave.IsRunning && !IsNoticed) return false;
            if (!_leave.IsRunning) _leave.Register(Leave, Staying);
            return true;
        }
    }

    void Leave()
    {
        // Behind an open window nobody sees it.
        if (GameScene.Instance is { CountPopup: > 0 })
        {
            _leave.Register(Leave, Staying);
            return;
        }
        _hasStayed = true;
        Calm();
        foreach (var other in Patient.Value.ToArray()) other.Calm();
    }

    void StopCalling()
    {
        _leave.UnRegister();
        (_callsFrom, _hasStayed) = (double.PositiveInfinity, false);
    }

    internal void OnClick()
    {
        if (_shown != null) Clicked?.Invoke();
    }

    /// <summary>Whoever taps where the sign has just gone means it, and never the house behind. Of what is done with nothing is left to tap.</summary>
    internal void LeaveTrace()
    {
        if (!_isLively || _shown == null || Clicked is not { } open || Object.GetInParent<SignClearOfBars>() is not { IsClear: true }) return;
        var wish = _shown!;
        SignTrace.Leave(_plate.Object.Rect, () =>
        {
            if (wish.IsNotification) open();
        });
    }

    /// <summary>How far it is from where the player looks. What the next task is about counts as nearer, and a workshop in which nobody works while somebody could.</summary>
    float Distance(UINotificationConstruction wish)
    {
        var away = Camera.Main is { } camera ? Vector2.DistanceSquared(Transform.Position.XY(), camera.Transform.Position.XY()) : 0;
        // It answers whoever has just tapped there.
        if (wish is UINotificationComesConstruction) return -1;
        // Everybody works for the next fire, and hears of it whatever else there is to do.
        var isFire = wish is UINotificationUpgradeConstruction { Construction: FurnaceConstruction };
        if (wish is UINotificationAssignWorkerConstruction { Construction.Actors.Count: 0 } && Camera.Main is { VisibleArea: var view }
            && view.Contains(Transform.Position.XY())) return away / Empty;
        if (!isFire && wish.Kind == SignKind.Offer && DataManager.Save.MissionNormal.IsRewardCalling) return float.PositiveInfinity;
        return wish.Kind == SignKind.News ? away + News : wish.Construction == SOConstruction.Instance?.Asked ? away / Nearer : away;
    }

    bool IsFirst()
    {
        foreach (var other in Patient.Value)
            if (other._away < _away || other != this && _callsFrom == double.PositiveInfinity && _away >= 0 && other.IsNoticed) return false;
        return true;
    }

    void Shake()
    {
        Calm();
        _figure.Skeleton.SetAnimation("Atk_Loop", false, true);
        _figure.Skeleton.Queue(0, "Idle", true);
    }
}
