namespace Brindlemoor.Game.Battle;

/// <summary>Frames a fight: the whole field while the player chooses, closer while they fight, as near as all leaders who stand allow.</summary>
public sealed class BattleCamera : MonoEntity
{
    /// <summary>Room around the leaders, so that their arms and signs are seen too.</summary>
    const float Beside = 1.4f, Below = 0.6f, Nearest = 0.6f, Quick = 1.6f;
    /// <summary>Parts of the picture's height that the screen covers above and below.</summary>
    internal float _top = 0.185f, _bottom = 0.235f;
    const float Verdict = 0.3f;
    /// <summary>In a wide window the screen covers as much in any fight.</summary>
    const float WideTop = 0.195f, WideBottom = 0.24f;

    /// <summary>Smallest and largest view.</summary>
    internal (float Least, float Most) _clampSize = (8.5f, 17.8f);
    /// <summary>A boss at the edge needs more room.</summary>
    const float Wide = 0.95f;
    internal float _zoomPercent = 0.9f, _zoomDuration = 0.5f;
    /// <summary>The screens of a fight leave another part of the picture free than those of the line-up.</summary>
    internal float _zoomHeight = 1.2f;
    internal Camera _camera = null!;
    internal Action? _zoomInDoneCameraEvent, _zoomOutCameraEvent;

    Event _eventZoomCameraBattle = null!, _eventZoomOutCameraBattle = null!;
    Tween? _zoomCameraTween;
    float _usual, _largest;
    bool _isFraming, _isOver, _isFight;

    float Top => _isOver ? Math.Max(_top, Verdict) : WidePage.IsWide ? WideTop : _top;
    float Bottom => WidePage.IsWide ? WideBottom : _bottom;
    /// <summary>How near a fight usually is.</summary>
    float Usual => WidePage.IsWide ? WaitingField.Size * 1.2f : _usual;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_eventZoomCameraBattle, ZoomCamera);
        Hear(_eventZoomOutCameraBattle, ZoomOutCamera);
        Hear(Screen.WindowChanged, () =>
        {
            if (!_isFight) ZoomOutCamera();
        });
        _usual = Math.Clamp(_camera.Size, _clampSize.Least, _clampSize.Most);
        ZoomOutCamera();
    }

    public void ZoomCamera()
    {
        var hasGiant = BaseGameScene.Instance is { } scene && scene.TeamManager.GetTeam(1).Allies.Exists(FighterLooks.IsGiant);
        _largest = Usual * (hasGiant ? Wide : _zoomPercent);
        Move(_camera.Transform.Position.XY() with { Y = _zoomHeight }, _largest, _zoomDuration);
        (_isFraming, _isOver, _isFight) = (true, false, true);
        _zoomInDoneCameraEvent?.Invoke();
    }

    public void ZoomOutCamera()
    {
        _isFraming = _isFight = false;
        _zoomCameraTween?.Kill();
        _zoomOutCameraEvent?.Invoke();
        _camera.Size = WidePage.IsWide ? WaitingField.Size : _usual;
        MoveCameraToDefault();
    }

    /// <summary>Goes near the place of the last blow.</summary>
    public void LookAt(Vector2 place)
    {
        const float share = 0.45f, near = 0.8f, seconds = 0.2f;
        _isFraming = false;
        _zoomOutCameraEvent?.Invoke();
        Move(Vector2.Lerp(_camera.Transform.Position.XY(), place, share), Math.Min(_camera.Size, Usual * near), seconds);
    }

    /// <summary>Frames those who are left, below the word of their victory.</summary>
    public void LookAtWinners()
    {
        (_isFraming, _isOver) = (true, true);
        _zoomInDoneCameraEvent?.Invoke();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (!_isFraming || _zoomCameraTween is { IsRunning: true } || FindLeaders() is not { } seen) return;
        // Before the next wave comes, its gate is seen too.
        var isAwaiting = !_isOver && BaseGameScene.Instance is BossRaidGameScene raid && raid.TeamManager.GetTeam(1).Allies.Count == 0;
        var size = isAwaiting ? _largest : Math.Clamp(Math.Max(seen.Width * Painter.Height / Screen.Window.Width, seen.Height / (1 - Top - Bottom)) / 2, Usual * Nearest, _largest);
        var share = Math.Min(1, (_isOver ? 2 : 1) * Quick * Time.Delta);
        _camera.Size += (size - _camera.Size) * share;
        var here = _camera.Transform.Position;
        _camera.Transform.Position = here with { Y = here.Y + (seen.Center.Y + (Top - Bottom) * size - here.Y) * share };
    }

    /// <summary>All who lead and stand, with their heads and bars.</summary>
    static Rect? FindLeaders()
    {
        if (BaseGameScene.Instance is not { } scene) return null;
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var side = 0; side < 2; side++)
            foreach (var agent in scene.TeamManager.GetTeam(side).Allies)
            {
                if (agent == null || agent.HasTag(Tagger.Troop)) continue;
                var feet = ElbowRoom.PlaceOf(agent).XY();
                least = Vector2.Min(least, feet - new Vector2(Beside, Below));
                most = Vector2.Max(most, feet + new Vector2(Beside, FighterLooks.TopOf(agent)));
            }
        return least.X > most.X ? null : new Rect(least.X, least.Y, most.X - least.X, most.Y - least.Y);
    }

    void Move(Vector2 to, float size, float seconds)
    {
        _zoomCameraTween?.Kill();
        var (from, old) = (_camera.Transform.Position, _camera.Size);
        _zoomCameraTween = Tweens.Value(0f, 1f, seconds, share =>
        {
            _camera.Size = old + (size - old) * share;
            _camera.Transform.Position = Vector3.Lerp(from, to.At(from.Z), share);
        });
    }

    public void MoveCameraToDefault() => _camera.Transform.Position = new Vector3(0, WidePage.IsWide ? WaitingField.Middle : 0, -10);
}

/// <summary>Keeps the picture on the middle of those who fight, from side to side. It stands beside the camera.</summary>
public sealed class BattleCameraFilter : MonoEntity
{
    const float LookSeconds = 0.25f;

    internal float _maxSizeLeft = -2.6f, _maxSizeRight = 2.6f, _moveDuration = 5;

    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event<int> _eventUnselectHero = null!;
    readonly List<Agent> _cameraTargets = [];
    readonly TickData _filterTickData = new(Segment.LateUpdate);
    float _delayMoveTime, _movePosition;

    public void StartFilter()
    {
        _delayMoveTime = 0;
        _filterTickData.Register();
    }

    public void StopFilter() => _filterTickData.UnRegister();

    protected override void OnCreated()
    {
        base.OnCreated();
        _filterTickData.Action = FilterCamera;
        Hear(_evtAgentSpawn, OnHeroAgentSpawn);
        Hear(_eventUnselectHero, UnselectHero);
    }

    protected override void OnDestroyed()
    {
        StopFilter();
        base.OnDestroyed();
    }

    void OnHeroAgentSpawn(AgentSpawnArgs? args)
    {
        if (args?.Agent is { } agent && !agent.HasTag(Tagger.Troop)) _cameraTargets.Add(agent);
    }

    void UnselectHero(int id)
    {
        if (_cameraTargets.Find(agent => agent != null && agent.Identifier.Id == id) is { } gone) _cameraTargets.Remove(gone);
    }

    void FilterCamera()
    {
        if (_delayMoveTime <= 0)
        {
            _delayMoveTime = LookSeconds;
            _movePosition = FindMiddle();
        }
        var here = Transform.Position;
        var share = Math.Clamp(Time.Delta * _moveDuration, 0, 1);
        Transform.Position = here with { X = here.X + (_movePosition - here.X) * share };
        _delayMoveTime -= Time.Delta;
    }

    /// <summary>Between those who stand farthest apart, so that nobody is cut off. Without anybody the camera stays where it is.</summary>
    float FindMiddle()
    {
        _cameraTargets.RemoveAll(static agent => agent == null || agent.IsDead);
        // Whoever comes through the gate next is awaited.
        if (BaseGameScene.Instance is BossRaidGameScene && _cameraTargets.TrueForAll(static agent => agent.Identifier.TeamId == 0)) return 0;
        return _cameraTargets.Count == 0
            ? Transform.Position.X
            : Math.Clamp((_cameraTargets.Min(static agent => ElbowRoom.PlaceOf(agent).X) + _cameraTargets.Max(static agent => ElbowRoom.PlaceOf(agent).X)) / 2,
                _maxSizeLeft, _maxSizeRight);
    }
}
