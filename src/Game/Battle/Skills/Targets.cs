namespace Brindlemoor.Game.Battle;

/// <summary>Ways to choose among the agents of a side.</summary>
public static class Targets
{
    /// <summary>The nearest living one, with any of the tags if there are some; of equally near ones the first.</summary>
    public static Agent? FindNearest(this List<Agent> agents, Vector3 from, List<string>? tags = null)
    {
        Agent? nearest = null;
        var least = float.MaxValue;
        foreach (var agent in agents)
        {
            if (!agent.CanBeHit() || tags is not null && !tags.Exists(agent.HasTag)) continue;
            var distance = Vector3.DistanceSquared(agent.Transform.Position, from);
            if (distance >= least) continue;
            (nearest, least) = (agent, distance);
        }
        return nearest;
    }

    /// <summary>Stands on the field and lives.</summary>
    public static bool CanBeHit(this Agent? agent) => agent != null && !agent.IsDead && agent.Object.IsActive;

    public static bool HasTag(this Agent agent, string tag) => agent.Identifier.Tagger?.HasTag(tag) == true;
}
