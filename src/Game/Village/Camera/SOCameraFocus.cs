namespace Brindlemoor.Game;

/// <summary>Looks closely at a building while its screen is open, and steps back when that closes.</summary>
public sealed class SOCameraFocusConstruction : SOEntity
{
    /// <summary>Seconds in which the way back isn't over yet.</summary>
    const double Moment = 1;
    /// <summary>Whoever has opened a sheet doesn't wait longer for its building.</summary>
    const float LongestWay = 0.7f;
    /// <summary>What stands no farther from the middle than this share of the view is noticed.</summary>
    const float Noticed = 0.3f;
    /// <summary>Between a building and the edge of what its sheet leaves free, in units of the play area.</summary>
    const float Rim = 40;
    /// <summary>What hangs above a roof, in units of the world.</summary>
    const float Sign = 1.5f;

    /// <summary>The view afterwards is at most so many times the usual one.</summary>
    internal float _ratio = 2;

    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOCameraDoZoom _soCameraDoZoom = null!;
    SOCameraDoMove _soCameraDoMove = null!;
    SOCameraClamp _soCameraClamp = null!;
    float _oldZoom;
    bool _isClose;
    double _releasedAt = double.NegativeInfinity;

    /// <param name="zoom">-1 keeps the zoom.</param>
    public void Focus(Vector3 target, float zoom, Action? callback = null)
    {
        if (zoom != -1) ComeClose(zoom);
        _soCameraDoMove.Move(target, callback);
    }

    /// <summary>Looks at a building as closely as all of it is seen beside its sheet. It stays where the player tapped it, if that isn't below the sheet: so does what he wants next.</summary>
    public void FocusBesideSheet(Rect building, float closest)
    {
        if (Camera.Main is not { } eye) return;
        const float half = Painter.Height / 2;
        var free = SheetPlace.Free;
        var zoom = IsIntro ? MainCamera.StartSize : Math.Clamp(half * MathF.Max(building.Width / free.Width, building.Height / free.Height), closest, MathF.Max(closest, Config.Camera_ZoomClamp.Y));
        ComeClose(zoom);
        var (seen, room) = (eye.WorldToScreen(building.Center), Vector2.Max(Vector2.Zero, (free.Size - building.Size * (half / zoom)) / 2 - new Vector2(Rim)));
        var place = Vector2.Clamp(seen, free.Center - room, free.Center + room);
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire && !fire.Extent.Contains(building.Center))
        {
            Vector2 Shown(Vector2 point) => place + (point - building.Center) * (half / zoom);
            var most = room + new Vector2(Rim / 2);
            place += WayToSpare(Rect.Between(Shown(fire.Extent.Min), Shown(fire.Extent.Max)), free, free.Center - most - place, free.Center + most - place);
        }
        var target = building.Center - (place - Painter.Area.Center) * (zoom / half);
        _soCameraClamp.Reach(target, zoom);
        var way = Vector2.Distance(eye.Transform.Position.XY(), target) / Config.Camera_FocusSpeed;
        _soCameraDoMove.Move(target.At(0), timeDurationOffset: MathF.Min(0, LongestWay - way));
    }

    /// <summary>The shortest way after which the sheet cuts nothing off the great fire: all of it is seen, or nothing. Where that is too long, none.</summary>
    internal static Vector2 WayToSpare(Rect fire, Rect free, Vector2 least, Vector2 most)
    {
        const float longest = 460, slim = 0.2f;
        // Its top is slimmer than its foot.
        var edge = fire.Y < free.Y ? slim * fire.Width : 0;
        var (left, right) = (fire.X + edge, fire.Right - edge);
        if (left >= free.Right || right <= free.X || fire.Y >= free.Top || fire.Top <= free.Y) return default;
        Vector2 whole = new(MathF.Max(0, free.X - fire.X) + MathF.Min(0, free.Right - fire.Right), MathF.Max(0, free.Y - fire.Y) + MathF.Min(0, free.Top - fire.Top));
        Vector2[] ways = [whole, new(free.Right - left, 0), new(free.X - right, 0), new(0, free.Y - fire.Top)];
        return ways.Where(way => way.Length() <= longest && Vector2.Clamp(way, least, most) == way).OrderBy(static way => way.Length()).FirstOrDefault();
    }

    void ComeClose(float zoom)
    {
        // From one building's screen to the next he stays close, also where the first has just been closed for it.
        if (!_isClose && Time.Now - _releasedAt > Moment && Camera.Main is { } eye) _oldZoom = eye.Size;
        _isClose = true;
        if (!IsIntro) _soCameraDoZoom.Zoom(zoom, Config.Camera_Duration);
    }

    /// <summary>Shows the player a building and gives him the camera. It stays there: a view that went back by itself would slide away under his next tap.</summary>
    /// <param name="isFeast">The whole village celebrates it: it stands in the middle.</param>
    public void Visit(Rect building, bool isFeast = false)
    {
        if (Camera.Main is not { } eye) return;
        // No farther than it has to: what the player wants next stays in sight.
        var view = eye.VisibleArea;
        var (away, noticed) = (building.Center - view.Center, isFeast ? default : Noticed * view.Size);
        var way = away - Vector2.Clamp(away, -noticed, noticed);
        // Nothing is seen behind the counters, and above the roof it says how long it takes.
        way.Y = MathF.Max(way.Y, building.Top + Sign - eye.ScreenToWorld(new(0, SheetPlace.Free.Top)).Y);
        var shown = eye.Transform.Position + way.At(0);
        _soCameraClamp.Reach(shown.XY());
        Focus(shown, -1, () => ReleaseCallback(null));
    }

    /// <summary>Steps back from where it looks and gives the camera to the player; then calls.</summary>
    public void Release(Action? callback = null)
    {
        var least = Config.Camera_ZoomReleaseConstruction;
        var zoom = Math.Clamp(_oldZoom, least, least * _ratio);
        // During this lesson the player's own zoom stays.
        if (DataManager.Save.Tutorial.CurTut == Lesson.WarmHands && Camera.Main is { } camera) zoom = camera.Size;
        if (!IsIntro) _soCameraDoZoom.Zoom(zoom, Config.Camera_Duration);
        _soCameraClamp.Reach(null);
        (_isClose, _releasedAt) = (false, Time.Now);
        new InvokeKey().Register(() => ReleaseCallback(callback), Config.Camera_Duration);
    }

    public void ReleaseCallback(Action? callback)
    {
        _soCameraFingerZoom.Lock(false);
        _soCameraFingerDrag.Lock(false);
        callback?.Invoke();
    }

    static GameConfig Config => DataManager.Live.Config;
    internal static bool IsIntro => SOCameraFirstGame.Instance is { IsMotion: true };
}

/// <summary>
/// Follows somebody for a while. Who doesn't want to be taken along too often can ask for a pause afterwards, in which
/// nobody is followed.
/// </summary>
public sealed class SOCameraFocusActor : SOEntity
{
    SOCamera _soCamera = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOCameraDoZoom _soCameraDoZoom = null!;
    SOCameraDoMove _soCameraDoMove = null!;
    TaskHandle _follow, _release, _pause;
    Vector3 _oldPosition;
    float _oldZoom;

    bool IsBusy => _follow.IsRunning || _release.IsRunning || _pause.IsRunning;

    public override void Init()
    {
        base.Init();
        Stop();
    }

    public override void Exit()
    {
        base.Exit();
        Stop();
    }

    /// <param name="cache">Go back afterwards to where the camera was.</param>
    /// <param name="cdt">Follow nobody for some time afterwards.</param>
    public void Focus(SceneObject target, float duration, bool cache, bool cdt)
    {
        if (IsBusy || _soCamera.Camera == null) return;
        (_oldPosition, _oldZoom) = (_soCamera.Camera!.Transform.Position, _soCamera.Camera.Camera.Size);
        if (!SOCameraFocusConstruction.IsIntro) _soCameraDoZoom.Zoom(Config.Camera_ZoomFocusActor, Config.Camera_Duration);
        _follow = Scheduler.Shared.Start(Follow(target, duration, cache, cdt));
    }

    /// <summary>Ends a running follow.</summary>
    public void Release(bool cache, bool cdt)
    {
        if (!_follow.IsRunning) return;
        _follow.Stop();
        _release = Scheduler.Shared.Start(GiveBack(cache, cdt));
    }

    IEnumerator<Wait> Follow(SceneObject target, float duration, bool cache, bool cdt)
    {
        _soCameraFingerZoom.Lock(true);
        _soCameraFingerDrag.Lock(true);
        // Who disappears is followed no further.
        for (var time = 0f; time < duration && target != null && _soCamera.Camera != null; time += Time.Delta)
        {
            _soCamera.Camera!.Transform.Position = target!.Transform.Position;
            yield return Wait.Step;
        }
        _release = Scheduler.Shared.Start(GiveBack(cache, cdt));
    }

    IEnumerator<Wait> GiveBack(bool cache, bool cdt)
    {
        if (cache)
        {
            _soCameraDoMove.Move(_oldPosition);
            if (!SOCameraFocusConstruction.IsIntro) _soCameraDoZoom.Zoom(_oldZoom, Config.Camera_Duration);
            yield return Wait.For(Config.Camera_Duration);
        }
        _soCameraFingerZoom.Lock(false);
        _soCameraFingerDrag.Lock(false);
        if (cdt) _pause = Scheduler.Shared.Start(Pause());
    }

    static IEnumerator<Wait> Pause()
    {
        yield return Wait.For(Config.Camera_CDTimeFocus);
    }

    void Stop()
    {
        _follow.Stop();
        _release.Stop();
        _pause.Stop();
    }

    static GameConfig Config => DataManager.Live.Config;
}
