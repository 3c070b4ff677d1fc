namespace Brindlemoor.Game.Battle;

/// <summary>Walks the heroes who still stand back to their places when a wave is won.</summary>
public sealed class BRAgentTeamNavigation : MonoEntity
{
    /// <summary>One for each place of the formation.</summary>
    internal Transform[] _spawnPosition = [];
    internal float _moveSpeed = 5;

    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    readonly List<Agent> _heroes = [];

    /// <summary>They are on their way.</summary>
    public bool RebuidingNavigation { get; private set; }

    public void Enter() => Hear(_evtAgentSpawn, OnSpawn);

    public void Exit() => RebuidingNavigation = false;

    public void Rebuild() => RebuidingNavigation = true;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!RebuidingNavigation) return;
        _heroes.RemoveAll(static hero => hero == null || hero.IsDead);
        var isDone = true;
        foreach (var hero in _heroes) isDone &= Walk.Towards(hero, PlaceOf(hero), _moveSpeed * Time.Delta);
        if (!isDone) return;
        RebuidingNavigation = false;
        // They look at the gate again.
        foreach (var hero in _heroes) hero.MovementEngine.LookAt(hero.Transform.Position + Vector3.UnitX);
    }

    void OnSpawn(AgentSpawnArgs? args)
    {
        if (args?.Agent is { } agent && agent.HasTag(Tagger.Hero)) _heroes.Add(agent);
    }

    /// <summary>Where the line-up has him now, as he may have been carried since he came.</summary>
    Vector3 PlaceOf(Agent hero) =>
        DataManager.Save.BossRaid.TryGetHero(hero.Identifier.Id, out var place) && place.Slot >= 0 && place.Slot < _spawnPosition.Length ? _spawnPosition[place.Slot].Position : hero.Transform.Position;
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
