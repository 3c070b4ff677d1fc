namespace Brindlemoor.Game;

/// <summary>The way from a good to one that is made of it. Its colour says whether the first keeps up; arrows run while both are made.</summary>
public sealed class UIProductionChainLine : MonoEntity
{
    internal UIProductionChainItem startItem = null!, endItem = null!;
    internal List<UIProductionChainLineItem> lines = [];
    /// <summary>What tells of it and marks it while more goes this way than comes in.</summary>
    internal SceneObject _few = null!, _mark = null!;

    public void Enter()
    {
        endItem.EvtLock += OnLock;
        startItem.EvtEnough += SetUI;
    }

    public void Exit()
    {
        endItem.EvtLock -= OnLock;
        startItem.EvtEnough -= SetUI;
    }

    void SetUI()
    {
        var isShort = startItem.IsEnough == false;
        foreach (var line in lines) line.Show(isShort ? "NotEnough" : endItem.IsLock == false ? "Normal" : "Lock");
        _few.Active = _mark.Active = isShort && endItem.IsLock == false;
        // The ways of a recipe share their arrow, and what is short colours it.
        Object.SiblingIndex = isShort ? Object.Parent!.Children.Count - 1 : 0;
    }

    void OnLock()
    {
        SetUI();
        if (endItem.IsLock != false) return;
        foreach (var line in lines) line.Effect();
    }
}

/// <summary>A straight piece of a way. The first one sends an arrow now and then, the others pass it on.</summary>
public sealed class UIProductionChainLineItem : MonoEntity
{
    const float Pause = 1.1f;
    static readonly Template<UIProductionChainArrow> Arrow = new("UI/ProductionChain/Arrow", static () =>
        Ui.Picture("Kit/Round", "Arrow").Size(14, 14).Set<Image>(static image => (image.TakesTaps, image.Color) = (false, Color.Hex("#FFC93C"))).With(new UIProductionChainArrow()).OnChain());

    internal Image image = null!;
    /// <summary>On its card.</summary>
    internal Vector2 startPoint, endPoint;
    internal UIProductionChainLineItem? previous, next;
    readonly TickData _tick = new(Segment.FixedUpdate, Pause);
    bool _isEffect;

    bool IsHorizontal => startPoint.Y == endPoint.Y;
    int Direction => (IsHorizontal ? endPoint.X > startPoint.X : endPoint.Y > startPoint.Y) ? 1 : -1;

    public void Show(string state) => image.Sprite = Sprites.Find("ProductionChain", state);

    public void Effect()
    {
        _isEffect = true;
        if (_tick.IsRunning || previous is not null) return;
        Send();
        Run();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isEffect && previous is null) Run();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Run()
    {
        _tick.Action = Send;
        _tick.Register();
    }

    void Send()
    {
        var arrow = Pool.Shared.Spawn(Arrow, Object.Parent).Get<UIProductionChainArrow>()!;
        arrow.Set(IsHorizontal, Direction, startPoint.X, startPoint.Y, endPoint.X, endPoint.Y, next is { } following ? following.Send : null);
    }
}

/// <summary>Runs along a straight way, says when it is there, and is gone.</summary>
public sealed class UIProductionChainArrow : MonoEntity
{
    const float Step = 1.8f, Near = 10;
    /// <summary>On the shortest way too it is seen for a moment.</summary>
    const int LeastSteps = 5;

    readonly TickData _tick = new(Segment.FixedUpdate);
    Action? _callback;
    bool _isHorizontal, _isRunning;
    int _direction, count;
    Vector2 _end;

    public void Set(bool isHorizontal, int direction, float startX, float startY, float endX, float endY, Action? callback)
    {
        (_isHorizontal, _direction, _end, _callback, count, _isRunning) = (isHorizontal, direction, new(endX, endY), callback, 0, true);
        Transform.LocalScale = new(direction, 1, 1);
        Transform.LocalAngle = isHorizontal ? 0 : 90;
        Object.Rect.AnchoredPosition = new(startX, startY);
        _tick.Action = Tick;
        _tick.Register();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isRunning) _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Tick()
    {
        var rect = Object.Rect;
        rect.AnchoredPosition += (_isHorizontal ? Vector2.UnitX : Vector2.UnitY) * _direction * Step;
        var (now, end) = _isHorizontal ? (rect.AnchoredPosition.X, _end.X) : (rect.AnchoredPosition.Y, _end.Y);
        var isThere = _direction < 0 ? now <= end + Near : now + Near >= end;
        if (isThere && count++ >= LeastSteps) Arrive();
        else if (!isThere) count++;
    }

    void Arrive()
    {
        _isRunning = false;
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
        Pool.Shared.Despawn(Object);
    }
}
