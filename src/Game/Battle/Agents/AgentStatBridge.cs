namespace Brindlemoor.Game.Battle;

/// <summary>Lets an agent's health follow his stats.</summary>
sealed class AgentStatBridge : IDisposable
{
    readonly Agent _agent;

    public AgentStatBridge(Agent agent)
    {
        _agent = agent;
        var (health, stats) = (agent.HealthEngine, agent.StatEngine);
        // The most there can be comes first: it bounds what there is.
        stats.AddListener(Stat.MaxHp, FollowMaximum);
        stats.AddListener(Stat.Hp, Follow);
        health.Reset();
        health.MaxHealth = stats.GetValue(Stat.MaxHp);
        health.CurrentHealth = stats.GetValue(Stat.Hp);
        health.Initialized = true;
    }

    public void Dispose()
    {
        _agent.StatEngine.RemoveListener(Stat.MaxHp, FollowMaximum);
        _agent.StatEngine.RemoveListener(Stat.Hp, Follow);
    }

    void FollowMaximum(StatChangeInfo change) => _agent.HealthEngine.MaxHealth = change.Current;
    void Follow(StatChangeInfo change) => _agent.HealthEngine.CurrentHealth = change.Current;
}
