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
    bool _isWatching;

    public override void Init(BaseConstruction data)
    {
        _construction = data;
        posLevel.Active = posBubble.Active = progress.Object.Active = false;
        Hear(evtBuildDoneConstruction, OnDone);
        Hear(evtUpgradeDoneConstruction, OnDone);
    }

    public override void Exit()
    {
        base.Exit();
        foreach (var notification in notifications) notification.Exit();
        _isWatching = false;
    }

    /// <summary>Puts the sign where the roof ends now.</summary>
    public void Place(Vector2 top) => _sign.Transform.LocalPosition = top.At(0);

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

    /// <summary>Shows the most urgent wish.</summary>
    public void CheckBubble()
    {
        if (!_isWatching) return;
        var first = Array.Find(notifications, static notification => notification.IsNotification);
        var isBusy = progress.Object.Active;
        (posLevel.Active, posBubble.Active) = (first is null && !isBusy, first is { HasBubble: true });
        posBubble.Rect.AnchoredPosition = new(0, isBusy ? AboveBar : 0);
        if (posAlarm is { } alarm) alarm.Rect.AnchoredPosition = posBubble.Rect.AnchoredPosition;
        if (posBubble.Active)
        {
            if (_bubble == null)
            {
                _bubble = Pool.Shared.Spawn(UIBubbleConstruction.Template, posBubble).Get<UIBubbleConstruction>()!;
                _bubble.Clicked = Press;
            }
            _bubble.Set(first!.NameIcon, first.Amount, first.Head);
        }
        else if (_bubble != null)
        {
            Pool.Shared.Despawn(_bubble.Object);
            _bubble = null;
        }
    }

    void Press()
    {
        if (Array.Find(notifications, static notification => notification.IsNotification) is { } wish && wish.Help()) return;
        if (_construction.Press is { } press) press.Click();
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
    protected override void Done()
    {
        base.Done();
        Object.Active = false;
    }
}

/// <summary>The building's tier and name. They are read while the player looks around, and then make room for the village.</summary>
public sealed class UILevelConstruction : MonoEntity
{
    const float FadeSeconds = 0.25f;

    Event<int> evtUpgradeDoneConstruction = null!;
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<bool> evtShowLevelConstruction = null!;
    internal Label txtLevel = null!, txtName = null!;
    internal CanvasGroup canvasGroup = null!;
    internal UILevelConstructionBoost _boost = null!;
    BaseConstruction construction = null!;

    public BaseConstruction Construction => construction;

    /// <summary>Nothing is left to raise here.</summary>
    bool IsMax => construction.Save.Tier >= construction.Entity.Tier.Count
        && construction.Entity.Machine.All(machine => construction.Save.Machines.GetValueOrDefault(machine.Key) >= machine.Value.Count);

    public void Set(BaseConstruction construction)
    {
        this.construction = construction;
        txtName.Text = BuildText.Name(construction.Entity);
        // Some are complete as they stand.
        txtLevel.Object.Parent!.Active = construction.Entity is not { Tier.Count: 0, Machine.Count: 0 };
        ShowLevel();
        _boost.Set(this);
        Lasting.Hear(evtUpgradeDoneConstruction, OnUpgradeDone);
        Lasting.Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        Lasting.Hear(evtShowLevelConstruction, Show);
    }

    void ShowLevel() => txtLevel.Text = IsMax ? Localisation.Get("MAX") : $"{construction.Save.Tier + 1}";

    void Show(bool isShown)
    {
        Tweens.Kill(canvasGroup.Object);
        canvasGroup.TweenAlpha(isShown ? 1 : 0, FadeSeconds);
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

/// <summary>A bubble above a building with what it wants. All of them shake now and then; a tap leads to the building.</summary>
public sealed class UIBubbleConstruction : MonoEntity
{
    const int MostLively = 3;
    const float Small = 0.68f;
    /// <summary>They call the player to something that can wait.</summary>
    static readonly RunStatic<List<UIBubbleConstruction>> Patient = new(() => []);

    Event _evtShakeBubbleConstruction = null!;
    internal FigureGraphic _figure = null!;
    internal Image _imageIcon = null!;
    internal Label _textAmount = null!;
    string _iconName = "";
    bool _isPatient, _isPromise;

    internal static readonly Template Template = new("UI/Construction/Bubble", static () =>
    {
        var bubble = new UIBubbleConstruction { _figure = new FigureGraphic("Kit/Bubble") { Animation = "Idle", TakesTaps = false } };
        var held = new SceneObject("Held").Size(10, 10).With(new BoneFollower { Bone = "Bubble", FollowsTurn = true }).With(
            Ui.Picture("Bubble/New", "Icon").Size(74, 74).Keep(out bubble._imageIcon).At(Align.LowerCenter, 0, 26),
            Ui.Text("", 36).Keep(out bubble._textAmount).At(Align.LowerCenter, 50, 74).Size(80, 46));
        return new SceneObject("Bubble").Size(120, 130).With(bubble, new Image { Color = Color.Clear }, new Button { Clicked = () => bubble.Clicked?.Invoke(), Feedback = Feedback.None })
            .With(new SceneObject("Figure").Size(10, 10).With(bubble._figure).At(Align.LowerCenter).With(held));
    });

    internal Action? Clicked { get; set; }

    public void Set(string name, int amount, string? head = null)
    {
        _textAmount.Text = amount < 0 ? "" : $"+{amount}";
        var picture = head ?? "Bubble/" + name;
        if (picture == _iconName) return;
        _iconName = picture;
        _imageIcon.Sprite = Sprites.Find(picture);
        _figure.Skin = name is "Upgrade" or "WarningFurnace" ? name : "default";
        (_isPatient, _isPromise) = (name is "Upgrade" or "New", name is "NewWorker");
        Patient.Value.Remove(this);
        if (_isPatient) Patient.Value.Add(this);
        Calm();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtShakeBubbleConstruction, Shake);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Patient.Value.Remove(this);
        _iconName = "";
    }

    /// <summary>
    /// Where much could be done, the signs nearest to what the player looks at call him; the others just say so, as do those that
    /// only promise something for later.
    /// </summary>
    void Calm()
    {
        var isLively = !_isPromise && (!_isPatient || Patient.Value.Count(other => other.Away < Away) < MostLively);
        _figure.Skeleton.TimeScale = isLively ? 1 : 0;
        _figure.Transform.LocalScale = isLively || _isPromise ? Vector3.One : new(Small, Small, 1);
    }

    float Away => Camera.Main is { } camera ? Vector2.DistanceSquared(Transform.Position.XY(), camera.Transform.Position.XY()) : 0;

    void Shake()
    {
        Calm();
        _figure.Skeleton.SetAnimation("Atk_Loop", false, true);
        _figure.Skeleton.Queue(0, "Idle", true);
    }
}
