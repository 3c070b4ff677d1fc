namespace Brindlemoor.Game;

/// <summary>What darkens everything behind a view while it is the topmost one that wants it.</summary>
public enum MaskType
{
    None = 0, Black = 1,
    /// <summary>A tap on the dark closes the view.</summary>
    BlackHide = 2,
}

/// <summary>Marks views that are parts of others: the back key and the question which view is on top pass them over.</summary>
public interface IViewComponent;

/// <summary>Marks views without which a scene would be empty: whoever clears the screen leaves them open.</summary>
public interface IGround
{
    const float Glance = 1.5f;

    /// <summary>So long one sees it before the boxes that it has brought.</summary>
    float SeenSeconds => Glance;
}

/// <summary>Marks what lies above all views and is none of them. While it is locked the back key does nothing.</summary>
public interface IOverlay
{
    bool IsLocked { get; }
    /// <summary>Somebody leads the player, and popups wait.</summary>
    bool IsLeading => false;
}

/// <summary>Marks main windows: little of the village is seen beside them.</summary>
public interface IMainWindow;

/// <summary>
/// A screen, popup or overlay. It is made when somebody first asks for it and then only shown and hidden: its content is
/// switched on and off, the object itself lives on.
/// </summary>
[CallbackBase]
public abstract class UIView : MonoEntity
{
    /// <summary>The second tap of a double one lies no farther from the first.</summary>
    const float Twice = 120;

    /// <summary>Plays before the view closes, if there is one.</summary>
    internal GUIDisableAnimation? _disableAnimation;
    internal Canvas _canvas = null!;
    internal SceneObject _content = null!;
    int _order, _showings;
    Task? _closing;
    Vector2 _closedAt;
    Hearing? _shown;

    /// <summary>The back key may close it.</summary>
    public bool IsBack { get; set; } = true;
    /// <summary>While it is open, popups that wait for their turn go on waiting.</summary>
    public bool IsPopup { get; set; } = true;
    public MaskType Mask { get; set; } = MaskType.BlackHide;

    public bool IsShow => _content != null && _content.Active;
    /// <summary>It is still seen, but on its way out.</summary>
    public bool IsClosing => _closing is { IsCompleted: false };
    public SceneObject Content => _content;
    public Canvas Canvas => _canvas;
    protected bool IsInit { get; set; }
    /// <summary>What a view begins to hear while it is shown lasts until it is hidden.</summary>
    protected sealed override Hearing Ears => _shown ?? base.Ears;

    /// <summary>Once, at the first showing: here views take the tables and saves that they read.</summary>
    protected virtual void Init()
    {
        IsInit = true;
        _order = _canvas.Order;
    }

    public void Initialize()
    {
        if (!IsInit) Init();
    }

    /// <summary>Subclasses call it first and then fill themselves from the data. Others open views through the scene root.</summary>
    public virtual void Show(object? data)
    {
        _showings++;
        _content.Active = true;
        Initialize();
        _shown ??= new();
        GameScene.Instance?.Show(this);
    }

    /// <summary>Closes at once.</summary>
    public virtual void Hide()
    {
        if (_content != null) _content.Active = false;
        GameScene.Instance?.Hide(this);
        _shown?.End();
        _shown = null;
    }

    /// <summary>A scene can end while the view is open.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _shown?.End();
    }

    /// <summary>Comes before <see cref="Hide"/> when many views are closed together: what a closing would still do can be dropped.</summary>
    public virtual void ForceHide() { }

    /// <summary>What the back key does to it.</summary>
    public virtual void Back() => HideAnimated();

    /// <summary>Closes with its animation; nobody waits for it.</summary>
    public void HideAnimated() => HideAnimatedTask().ContinueWith(static task => Log.Exception(task.Exception!, "[UIView] closing"),
        TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously);

    /// <summary>Closes with its animation. Asked again meanwhile, it still closes once.</summary>
    public Task HideAnimatedTask()
    {
        if (IsClosing) return _closing!;
        _closedAt = Input.Pointer;
        return _closing = Close();
    }

    /// <summary>While it is on its way out, a tap beside it is meant for what comes into sight there.</summary>
    internal bool MakesWay(Pointer tap)
    {
        if (!IsClosing) return false;
        if (Vector2.Distance(tap.Position, _closedAt) <= Twice) return true;
        if (IsShow) Hide();
        Taps.Shared.PassOn(tap);
        return true;
    }

    /// <summary>Plays the closing animation only; the call decides what follows.</summary>
    public async Task HideAnimatedTask(Action? callBack)
    {
        await PlayDisable();
        callBack?.Invoke();
        await Waits.Frames(1);
    }

    /// <summary>Draws it at an order of its own, above others; -1 puts it back in its place.</summary>
    public void SetSorting(int order)
    {
        if (order == _order || _order == -1 && !_canvas.OverridesOrder) return;
        _canvas.OverridesOrder = order != -1;
        _canvas.Order = order == -1 ? _order : order;
    }

    async Task Close()
    {
        var showing = _showings;
        await PlayDisable();
        // Somebody may have closed it meanwhile, or the scene, and it may be open anew.
        if (this != null && IsShow && showing == _showings) Hide();
        await Waits.Frames(1);
    }

    Task PlayDisable() => _disableAnimation != null ? _disableAnimation.Disable() : Task.CompletedTask;
}

/// <summary>
/// A view composed of engines, which take its main object. They are prepared at the first showing, entered at each and left
/// at each hiding.
/// </summary>
[CallbackBase]
public abstract class UIView<T> : UIView
{
    /// <summary>Index the engines by their class; two of one class are then a mistake of the layout.</summary>
    protected internal bool _isUnique = true;
    /// <summary>Collect engines on inactive objects too.</summary>
    protected internal bool _isIncludeActive;
    /// <summary>Every showing after the first hands out the main object anew.</summary>
    protected internal bool _isEnterReloadData;
    /// <summary>Hiding forgets the engines, so that the next showing looks for them again.</summary>
    protected internal bool _isHideResetInit;

    EngineList<T>? _engines;
    bool _isEnter;

    /// <summary>What the engines work on: mostly the view itself.</summary>
    protected abstract T Main { get; }

    protected override void Init()
    {
        base.Init();
        _engines ??= new EngineList<T>(Object, _isIncludeActive, _isUnique);
        _engines.Init(Main);
    }

    public override void Show(object? data)
    {
        base.Show(data);
        if (_isEnter && _isEnterReloadData) _engines?.Init(Main);
        Enter();
        _isEnter = true;
    }

    public override void Hide()
    {
        Exit();
        if (_isHideResetInit)
        {
            ClearItem();
            IsInit = false;
        }
        base.Hide();
    }

    protected void Enter() => _engines?.Enter();
    protected void Exit() => _engines?.Exit();
    protected void ClearItem() => _engines = null;

    /// <summary>The main object is another one now.</summary>
    protected void Reload()
    {
        Exit();
        _engines?.Init(Main);
        Enter();
    }

    /// <summary>The engine of exactly that class, else the first that is a V; none when there is none.</summary>
    public V? GetEngine<V>() where V : class => _engines?.Get<V>();
    public List<V> GetEngines<V>() => _engines?.GetAll<V>() ?? [];
}
