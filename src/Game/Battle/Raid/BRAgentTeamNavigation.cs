namespace Brindlemoor.Game.Battle;

/// <summary>Walks the heroes who still stand back to their places when a wave is won.</summary>
public sealed class BRAgentTeamNavigation : MonoEntity
{
    internal BRPlayerAgentTeamPlacement _placement = null!;
    internal float _moveSpeed = 5;

    /// <summary>They are on their way.</summary>
    public bool RebuidingNavigation { get; private set; }

    public void Exit() => RebuidingNavigation = false;

    public void Rebuild() => RebuidingNavigation = true;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!RebuidingNavigation) return;
        var isDone = true;
        foreach (var place in _placement.AgentLocations)
            if (place.HumanAgent is { } hero && hero != null && !hero.IsDead) isDone &= Walk.Towards(hero, place.HumanSpawnPoint.Position, _moveSpeed * Time.Delta);
        if (!isDone) return;
        RebuidingNavigation = false;
        // They look at the gate again.
        foreach (var place in _placement.AgentLocations)
            if (place.HumanAgent is { } hero && hero != null && !hero.IsDead) hero.MovementEngine.LookAt(hero.Transform.Position + Vector3.UnitX);
    }
}

/// <summary>A piece of the raid's scenery that stands before those who come in, and behind those who fight.</summary>
public sealed class BossRaidMapOrderGate : MonoEntity
{
    /// <summary>Above all who stand there.</summary>
    public const int Before = 10;

    internal SortingGroup _sortingGroup = null!;

    [Asset("eventBossRaidRetry")] Event _evtBossRaidRetry = null!;
    Event _eventBossRaidNextMap = null!, _eventBossRaidNextWave = null!;
    [Asset("evtBattleStart")] Event _evtBeginStage = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var change in new[] { _evtBossRaidRetry, _eventBossRaidNextMap, _eventBossRaidNextWave }) Hear(change, () => _sortingGroup.Order = Before);
        Hear(_evtBeginStage, () => _sortingGroup.Order = 0);
    }
}
