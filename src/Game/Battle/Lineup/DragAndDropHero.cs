namespace Brindlemoor.Game.Battle;

/// <summary>Lets the player carry a hero from one place of the formation to another before a fight; who stands there changes with him.</summary>
[CallbackBase]
public abstract class DragAndDropHero<T> : MonoEntity where T : HeroLocation
{
    /// <summary>Where a carried hero is seen beside the finger.</summary>
    static readonly Vector2 Variance = new(0.2f, -0.2f);
    /// <summary>Whoever moves his finger less means the hero, not another place.</summary>
    const float Tap = 16;

    T? _locationPlayerDrag;
    Agent? _heroSelected;
    bool _isActiveDragAndDrop = true;

    protected abstract IEnumerable<T> Places { get; }
    protected virtual bool IsReady => true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Input.FingerDown, OnFingerDown);
        Hear(Input.FingerMoved, OnFingerMoved);
        Hear(Input.FingerUp, OnFingerUp);
    }

    /// <summary>The next fight is prepared.</summary>
    protected void Begin() => _isActiveDragAndDrop = true;

    /// <summary>A fight begins: whoever is in the air stands in his place again.</summary>
    protected void Stop()
    {
        _isActiveDragAndDrop = false;
        if (_locationPlayerDrag == null) return;
        Drop(_locationPlayerDrag);
        PutBack(_locationPlayerDrag);
        _locationPlayerDrag = null;
    }

    protected abstract bool IsAt(T place, Agent agent);
    protected virtual bool Takes(Finger finger) => !finger.StartedOverInterface;
    protected virtual void Lift(T place) { }
    protected virtual void Drop(T place) { }
    /// <summary>He was tapped and not carried anywhere.</summary>
    protected virtual void Tapped(T place) { }
    protected abstract void PutBack(T place);
    /// <summary>Answers whether the two may change places, and did.</summary>
    protected abstract bool Swap(T from, T to);

    /// <summary>Whoever was sent home meanwhile leaves the hand empty, and who came for him stays where he is.</summary>
    bool IsCarrying => _locationPlayerDrag != null && _heroSelected != null && ReferenceEquals(_locationPlayerDrag.HumanAgent, _heroSelected);

    void OnFingerDown(Finger finger)
    {
        if (!_isActiveDragAndDrop || _locationPlayerDrag != null || !IsReady || !Takes(finger) || FindByFighter(Point(finger), null) is not { } place) return;
        (_locationPlayerDrag, _heroSelected) = (place, place.HumanAgent);
        if (_heroSelected != null) _heroSelected.GetInChildren<BattleUpgrade>()?.Choose();
        Lift(place);
    }

    void OnFingerMoved(Finger finger)
    {
        if (IsCarrying) _heroSelected!.Transform.Position = WaitingField.Real(Point(finger) + Variance).At(0);
    }

    void OnFingerUp(Finger finger)
    {
        var (from, isCarrying) = (_locationPlayerDrag, IsCarrying);
        _locationPlayerDrag = null;
        if (from == null || !isCarrying) return;
        Drop(from);
        if (Vector2.Distance(finger.Position, finger.StartPosition) < Tap)
        {
            PutBack(from);
            Tapped(from);
            return;
        }
        var to = FindByFighter(Point(finger), from) ?? Physics.FindAt(WaitingField.Real(Point(finger)), 1 << Layers.HeroBattlePoint)?.Get<T>();
        if (to == null || ReferenceEquals(to, from) || !Swap(from, to)) PutBack(from);
    }

    /// <summary>The place whose hero, or one of his followers, is seen there.</summary>
    T? FindByFighter(Vector2 point, T? except)
    {
        foreach (var agent in BaseGameScene.Instance!.TeamManager.GetTeam(0).Allies)
        {
            var aside = agent.Object.Find("Body")!.Transform.Position - agent.Transform.Position;
            if (agent.Get<Collider>() is not { } body || !body.Contains(point - aside.XY())) continue;
            foreach (var place in Places)
                if (!ReferenceEquals(place, except) && IsAt(place, agent)) return place;
        }
        return null;
    }

    static Vector2 Point(Finger finger) => Camera.Main is { } camera ? camera.ScreenToWorld(finger.Position) : default;
}
