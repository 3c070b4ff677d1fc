namespace Brindlemoor.Game;

/// <summary>
/// Holds the buttons of the village's screen that are seldom needed, behind a button of its own. Closed, they stay awake: they
/// still hear what may bring them back, and what they have to tell shows at the drawer.
/// </summary>
public sealed class UIDrawer : MonoEntity
{
    const float Seconds = 0.16f, Smallest = 0.9f;

    internal UIButtonItem _button = null!;
    internal CanvasGroup _group = null!;
    /// <summary>Dims the village while it lies open.</summary>
    internal SceneObject _veil = null!;
    /// <summary>Its scale while it lies open.</summary>
    internal float _size = 1;
    internal UIButtonItem[] _items = [];
    /// <summary>Those that bring something: from their windows the player comes back here while something else waits.</summary>
    internal UIButtonItem[] _gifts = [];
    Event<UIView> _evtHideView = null!;
    (UIButtonItem Gift, UIView Window)? _visit;
    UIBadge[] _dots = [];
    /// <summary>What the player has seen shining in here is no news; once it went out it may become some again.</summary>
    readonly HashSet<UIBadge> _seen = [];

    /// <summary>Told after each opening.</summary>
    public Action? Opened { get; set; }
    public bool IsOpen { get; private set; }

    /// <summary>Whether one of those that can be had now has something to tell since the drawer was open.</summary>
    public bool HasNews
    {
        get
        {
            foreach (var dot in _dots)
                if (dot.Object.GetInParent<UIButtonItem>() is { IsShow: not false } && dot.HasNoti() && !_seen.Contains(dot)) return true;
            return false;
        }
    }

    /// <summary>The closed drawer in which something lies.</summary>
    public static UIDrawer? Hiding(SceneObject target) => target.GetInParent<UIDrawer>() is { IsOpen: false } drawer ? drawer : null;

    /// <summary>Where the player finds it: the thing itself, or the button of the closed drawer in which it lies.</summary>
    public static SceneObject InSight(SceneObject target) => Hiding(target) is { } drawer ? drawer._button.Object : target;

    public void Toggle() => Open(!IsOpen);
    public void Close() => Open(false);

    /// <summary>Makes a button for it, with a dot that sums up theirs.</summary>
    internal static UIButtonItem Build(UIDrawer drawer)
    {
        drawer._dots = [.. drawer._items.SelectMany(static item => item.Object.GetAllInChildren<UIBadge>()).Where(static dot => !dot.Kind.IsSmall)];
        var button = new UIButtonMore { _drawer = drawer };
        var news = new Badge(_ => drawer.HasNews, [.. drawer._dots.SelectMany(static dot => dot.Kind.Changes)]);
        var shown = Kit.Badge();
        Kit.Side(button, "Sign/List", "Menu/MORE").Object.With(new UIBadge(news) { content = shown }).With(shown);
        return drawer._button = button;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var item in _items)
        {
            item.EventShow += _ => _button.Object.Get<UIBadge>()!.UpdateNoti();
            foreach (var tap in item.Object.GetAllInChildren<Button>()) tap.Clicked += () => Leave(item);
        }
        Lasting.Hear(_evtHideView, ComeBack);
        foreach (var dot in _dots)
            foreach (var hear in dot.Kind.Changes) hear(Lasting, () => Forget(dot));
        Set(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Input.FingerDown.RemoveListener(OnTouch);
    }

    void Leave(UIButtonItem item)
    {
        Close();
        _visit = _gifts.Contains(item) && GameScene.Instance?.TopPopup is { } window ? (item, window) : null;
    }

    void ComeBack(UIView hidden)
    {
        if (_visit is not var (gift, window) || hidden != window) return;
        _visit = null;
        if (GameScene.Instance is { CountPopup: 0 } && !BackViewEngine.IsLocked && Array.Exists(_items, other => other != gift && other.IsShow != false && IsCalling(other))) Open(true);
    }

    static bool IsCalling(UIButtonItem item) => item.Object.GetAllInChildren<UIBadge>().Exists(static dot => !dot.Kind.IsSmall && dot.HasNoti());

    void Forget(UIBadge dot)
    {
        if (!dot.HasNoti()) _seen.Remove(dot);
    }

    void Open(bool isOpen)
    {
        if (isOpen == IsOpen) return;
        Set(isOpen);
        if (GameScene.Instance is { } scene) scene.IsChoosing = isOpen;
        if (!isOpen)
        {
            Input.FingerDown.RemoveListener(OnTouch);
            return;
        }
        _seen.UnionWith(_dots.Where(static dot => dot.HasNoti() && !dot.Kind.Stays));
        _button.Object.Get<UIBadge>()!.UpdateNoti();
        Input.FingerDown.AddListener(OnTouch);
        Transform.LocalScale = new(_size * Smallest, _size * Smallest, 1);
        Transform.TweenScale(_size, Seconds).SetEase(Ease.OutBack).SetRealTime();
        Opened?.Invoke();
    }

    void Set(bool isOpen)
    {
        (IsOpen, _veil.Active, _group.Alpha, _group.BlocksTaps) = (isOpen, isOpen, isOpen ? 1 : 0, isOpen);
        foreach (var who in GetAllInChildren<FigureGraphic>(inactive: true)) who.Object.Active = isOpen;
        _button.GetInChildren<Button>()!.Object.Repaint(isOpen ? "Yellow" : "Blue");
    }

    /// <summary>A touch beside it closes it, unless a lesson keeps the player here.</summary>
    void OnTouch(Finger finger)
    {
        if (!Holds(Object, finger) && !Holds(_button.Object, finger) && !BackViewEngine.IsLocked) Close();
    }

    static bool Holds(SceneObject part, Finger finger) => part.Rect.Rect.Through(part.Rect.Matrix).Contains(finger.Position);
}

/// <summary>Opens and closes the drawer.</summary>
public sealed class UIButtonMore : UIButtonItem
{
    internal UIDrawer _drawer = null!;

    public override void OnClick() => _drawer.Toggle();
}
