/*
 * Remembers who received statuses since Begin, so that the giver's fall can clear them; Begin must
 * precede Give, as it sets the giver and empties the list, while End only stops listening and
 * leaves the statuses on.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Whom a task gave statuses. They lose them when the giver falls while the task's step runs.</summary>
sealed class Buffs
{
    readonly List<Agent> _buffedTargets = [];
    readonly Action<AgentArgs> _onHealthZero;
    Event<AgentArgs> _eventHealthZero = null!;
    Agent _giver = null!;

    public Buffs() => _onHealthZero = OnHealthZero;

    public void Begin(Agent giver)
    {
        _giver = giver;
        _buffedTargets.Clear();
        _eventHealthZero.AddListener(_onHealthZero);
    }

    public void Give(Agent agent, Template?[] statuses)
    {
        agent.StatusEngine.AddStatuses(_giver, statuses);
        _buffedTargets.Add(agent);
    }

    public void End() => _eventHealthZero.RemoveListener(_onHealthZero);

    void OnHealthZero(AgentArgs args)
    {
        // Other agents' deaths arrive here too and change nothing.
        if (args.Agent != _giver) return;
        foreach (var agent in _buffedTargets)
            if (agent != null) agent.StatusEngine.ClearStatuses(_giver, false);
    }
}
