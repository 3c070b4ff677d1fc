namespace Brindlemoor.Game.Battle;

/// <summary>Lets the player carry a hero with his followers from one place of the formation to another; who stands there changes with him.</summary>
public sealed class DragAndDropHeroLocation : MonoEntity
{
    /// <summary>Where a carried hero is seen beside the finger.</summary>
    static readonly Vector2 Variance = new(0.2f, -0.2f);

    internal LocationManager _locationManager = null!;

    Event _evtBattleNextSuccess = null!, _evtBattleRetry = null!, _evtBattleStart = null!;
    readonly Collider[] _touched = new Collider[64];
    LocationPlayerBattle? _locationPlayerDrag;
    bool _isActiveDragAndDrop = true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Input.FingerDown, OnFingerDown);
        Hear(Input.FingerMoved, OnFingerMoved);
        Hear(Input.FingerUp, OnFingerUp);
        Hear(_evtBattleNextSuccess, () => _isActiveDragAndDrop = true);
        Hear(_evtBattleRetry, () => _isActiveDragAndDrop = true);
        Hear(_evtBattleStart, Stop);
    }

    void OnFingerDown(Finger finger)
    {
        // Who is on his way has no place to be carried from.
        if (!_isActiveDragAndDrop || finger.StartedOverInterface && !SwapLesson.IsDragging || _locationPlayerDrag != null || !_locationManager.IsReady) return;
        if (FindByFighter(Point(finger), null) is not { PlayerAgent: not null } place) return;
        _locationPlayerDrag = place;
        place.DragHero();
    }

    void OnFingerMoved(Finger finger)
    {
        if (_locationPlayerDrag != null && _locationPlayerDrag.PlayerAgent is { } hero && hero != null) hero.Transform.Position = (Point(finger) + Variance).At(0);
    }

    void OnFingerUp(Finger finger)
    {
        var from = _locationPlayerDrag;
        if (from == null) return;
        _locationPlayerDrag = null;
        from.DropHero();
        if ((FindByFighter(Point(finger), from) ?? FindByMarker(Point(finger))) is { } to && !ReferenceEquals(to, from) && SwapLesson.Allows(to))
        {
            from.Swap(to);
            TutorialManager.Instance.Next(Lesson.SwapHeroes, 1);
        }
        else from.ResetPositionHero();
    }

    /// <summary>A fight begins: whoever is in the air stands in his place again.</summary>
    void Stop()
    {
        _isActiveDragAndDrop = false;
        if (_locationPlayerDrag == null) return;
        _locationPlayerDrag.DropHero();
        _locationPlayerDrag.ResetPositionHero();
        _locationPlayerDrag = null;
    }

    /// <summary>The place whose hero, or one of his followers, is touched there.</summary>
    LocationPlayerBattle? FindByFighter(Vector2 point, LocationPlayerBattle? except)
    {
        var count = Physics.FindAt(point, _touched, 1 << Layers.Player);
        for (var i = 0; i < count; i++)
        {
            var agent = _touched[i].Get<Agent>();
            foreach (var place in _locationManager.Players)
                if (!ReferenceEquals(place, except) && place.IsDragDrop(agent)) return place;
        }
        return null;
    }

    LocationPlayerBattle? FindByMarker(Vector2 point) => Physics.FindAt(point, 1 << Layers.HeroBattlePoint)?.Get<LocationPlayerBattle>();

    static Vector2 Point(Finger finger) => Camera.Main is { } camera ? camera.ScreenToWorld(finger.Position) : default;
}
