namespace Brindlemoor.Game.Battle;

/// <summary>Lets the player carry a hero to another place of the raid's formation before a fight; who stands there changes with him.</summary>
public sealed class DragAndDropHeroBossRaid : MonoEntity
{
    /// <summary>Where a carried hero is seen beside the finger.</summary>
    static readonly Vector2 Variance = new(0.2f, -0.2f);

    internal BRPlayerAgentTeamPlacement _placement = null!;

    [Asset("evtBattleStart")] Event _evtBeginStage = null!;
    [Asset("eventBossRaidRetry")] Event _evtBossRaidRetry = null!;
    Event _eventBossRaidNextMap = null!;
    readonly Collider[] _touched = new Collider[32];
    LocationPlayerBossRaid? _locationPlayerDrag;
    bool _isActiveDragAndDrop = true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Input.FingerDown, OnFingerDown);
        Hear(Input.FingerMoved, OnFingerMoved);
        Hear(Input.FingerUp, OnFingerUp);
        Hear(_evtBossRaidRetry, () => _isActiveDragAndDrop = true);
        Hear(_eventBossRaidNextMap, () => _isActiveDragAndDrop = true);
        Hear(_evtBeginStage, Stop);
    }

    void OnFingerDown(Finger finger)
    {
        if (_isActiveDragAndDrop && !finger.StartedOverInterface && _locationPlayerDrag == null && FindByFighter(Point(finger), null) is { } place) _locationPlayerDrag = place;
    }

    void OnFingerMoved(Finger finger)
    {
        if (_locationPlayerDrag != null && _locationPlayerDrag.HumanAgent is { } hero && hero != null) hero.Transform.Position = (Point(finger) + Variance).At(0);
    }

    void OnFingerUp(Finger finger)
    {
        var from = _locationPlayerDrag;
        if (from == null) return;
        _locationPlayerDrag = null;
        var to = FindByFighter(Point(finger), from) ?? Physics.FindAt(Point(finger), 1 << Layers.HeroBattlePoint)?.Get<LocationPlayerBossRaid>();
        if (to != null && !ReferenceEquals(to, from)) Swap(from, to);
        else PutBack(from);
    }

    /// <summary>A fight begins: whoever is in the air stands in his place again.</summary>
    void Stop()
    {
        _isActiveDragAndDrop = false;
        if (_locationPlayerDrag != null) PutBack(_locationPlayerDrag);
        _locationPlayerDrag = null;
    }

    void Swap(LocationPlayerBossRaid from, LocationPlayerBossRaid to)
    {
        var (hero, other, save) = (from.HeroId, to.HeroId, DataManager.Save.BossRaid);
        save.SetSlotHero(hero, SlotOf(to));
        if (other != -1) save.SetSlotHero(other, SlotOf(from));
        to.Place(hero);
        from.Place(other);
    }

    static void PutBack(LocationPlayerBossRaid place)
    {
        if (place.HumanAgent is { } hero && hero != null) hero.Transform.Position = place.HumanSpawnPoint.Position;
    }

    int SlotOf(LocationPlayerBossRaid place) => _placement.AgentLocations.Index().First(one => ReferenceEquals(one.Item, place)).Index;

    LocationPlayerBossRaid? FindByFighter(Vector2 point, LocationPlayerBossRaid? except)
    {
        var count = Physics.FindAt(point, _touched, 1 << Layers.Player);
        for (var i = 0; i < count; i++)
        {
            var agent = _touched[i].Get<Agent>();
            foreach (var place in _placement.AgentLocations)
                if (!ReferenceEquals(place, except) && agent != null && ReferenceEquals(place.HumanAgent, agent)) return place;
        }
        return null;
    }

    static Vector2 Point(Finger finger) => Camera.Main is { } camera ? camera.ScreenToWorld(finger.Position) : default;
}
