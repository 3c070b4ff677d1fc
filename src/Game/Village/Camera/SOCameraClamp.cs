namespace Brindlemoor.Game;

/// <summary>
/// Keeps the camera over the village: the farther away it is, the nearer to the middle, so that the end of the land is never
/// seen, and houses fill the view and not the woods behind them.
/// </summary>
public sealed class SOCameraClamp : SOEntity
{
    /// <summary>So much of the woods is seen beside the last house, less the farther away the camera is: above an open screen that house needs room below it.</summary>
    const float Woods = 22, LessWoods = 1.5f, LeastWoods = 3;
    /// <summary>At the sides stand the buttons.</summary>
    const float Buttons = 2;
    /// <summary>So far to the side a drag always leads.</summary>
    const float Play = 2;
    /// <summary>So high above their doors houses end.</summary>
    const float Roof = 4.5f;

    /// <summary>In an upright window the card of tasks covers so much of its lower end.</summary>
    const float Tasks = 280;

    SOMap _soMap = null!;
    SOCamera _soCamera = null!;
    Event _evtChangeZoomCamera = null!;
    internal bool _isHorizontal = true, _isVertical = true;
    /// <summary>How near to the middle of the screen the outermost point of the map may come, in units of the play area.</summary>
    internal Vector2 _offsetConstant = new(500, 900);
    AxisLimit? _x, _y;
    /// <summary>From the first house to the last, built or not.</summary>
    Rect _houses;
    /// <summary>What else one wants to see whole.</summary>
    Rect _sights;
    /// <summary>Where the view has to go besides for the sake of an open sheet, and how much of that counts: 1 while it is open.</summary>
    Rect _reached;
    float _reach;
    /// <summary>From farther away than this the same is seen without going so far.</summary>
    float _reachedSize;
    Tween? _opening;

    public override void Init()
    {
        base.Init();
        if (_soMap.Data == null || _soCamera.Camera == null) return;
        (_houses, _sights) = (_soMap.Data!.Doors, _soMap.Data!.Sights);
        _soCamera.FixedClamp = _soMap.Data!.FixClamp.Position.XY();
        var camera = _soCamera.Camera!.Object;
        (_x, _y) = (camera.AddComponent<AxisLimit>(), camera.AddComponent<AxisLimit>());
        _y.IsVertical = true;
        SetClamp();
        Hear(_evtChangeZoomCamera, SetClamp);
        Hear(Screen.WindowChanged, SetClamp);
    }

    public override void Exit()
    {
        base.Exit();
        _opening?.Kill();
        (_x, _y, _reach) = (null, null, 0);
    }

    /// <summary>The outermost houses, too, are seen whole beside their sheet. Without a place the view comes back over the village.</summary>
    /// <param name="size">From so far away it is looked at, if that isn't nearer than now.</param>
    public void Reach(Vector2? place, float size = 0)
    {
        // A sheet that closes because the village is left changes no view any more.
        if (_x == null) return;
        if (place is { } there && _soCamera.Camera != null)
        {
            var here = _soCamera.Camera!.Transform.Position.XY();
            (_reached, _reachedSize) = (Rect.Between(Vector2.Min(here, there), Vector2.Max(here, there)), MathF.Max(size, _soCamera.Camera.Camera.Size));
        }
        _opening?.Kill();
        _opening = Tweens.Value(_reach, place is null ? 0 : 1, DataManager.Live.Config.Camera_Duration, share =>
        {
            _reach = share;
            SetClamp();
        });
    }

    public void SetClamp()
    {
        var camera = _soCamera.Camera!.Camera;
        var corner = camera.ScreenToWorld(camera.WorldToScreen(_soMap.Data!.Bound.Position.XY()) - _offsetConstant);
        var clamp = Vector2.Max(corner, Vector2.Zero);
        if (!_isHorizontal) clamp.X = _soCamera.FixedClamp.X;
        if (!_isVertical) clamp.Y = _soCamera.FixedClamp.Y;
        _soCamera.Clamp = clamp;
        var (woods, seen) = (MathF.Max(Woods - LessWoods * camera.Size, 0), camera.VisibleArea);
        var beyond = MathF.Max(woods, LeastWoods) + Buttons - seen.Width / 2;
        var (nearWest, nearEast) = (_sights.X + seen.Width / 2, _sights.Right - seen.Width / 2);
        Keep(_x!, clamp.X, Math.Min(Math.Min(_houses.X - beyond, nearWest), -Play), Math.Max(Math.Max(_houses.Right + beyond, nearEast), Play));
        // Nothing is seen whole behind the counters. From as far away as one can go there is room for all, and both ends change places.
        var counters = seen.Top - camera.ScreenToWorld(new(0, SheetPlace.Free.Top)).Y;
        var tasks = SheetPlace.IsAside ? 0 : camera.ScreenToWorld(new(0, Tasks)).Y - seen.Y;
        var (lowest, highest) = (Math.Min(_houses.Y - woods, _sights.Y - tasks) + seen.Height / 2, _houses.Top + Roof + counters + woods - seen.Height / 2);
        Keep(_y!, clamp.Y, Math.Min(lowest, highest), Math.Max(lowest, highest));
        var nearer = MathF.Max(0, 1 - _reachedSize / camera.Size) * seen.Size / 2;
        Widen(_x!, _reached.X + nearer.X, _reached.Right - nearer.X);
        Widen(_y!, _reached.Y + nearer.Y, _reached.Top - nearer.Y);
    }

    void Widen(AxisLimit axis, float least, float most)
    {
        axis.Least -= _reach * MathF.Max(0, axis.Least - least);
        axis.Most += _reach * MathF.Max(0, most - axis.Most);
    }

    static void Keep(AxisLimit axis, float clamp, float least, float most) => (axis.Least, axis.Most) = (Math.Max(-clamp, least), Math.Min(clamp, most));
}
