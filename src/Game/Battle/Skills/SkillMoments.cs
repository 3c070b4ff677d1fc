namespace Brindlemoor.Game.Battle;

/// <summary>Knows the moments in which a skill decides something: it saves a friend, stops somebody who casts, or finishes one off.</summary>
static class SkillMoments
{
    const float Need = 0.45f;

    public static bool IsNow(Agent hero, int skill)
    {
        if (DataManager.Base.SkillShape.Get(skill) is not { } shape || hero.Identifier.Team is not { } team) return false;
        if (shape.Archetype == SkillArchetype.Gift) return team.Allies.Exists(static friend => IsLeader(friend) && friend.HealthEngine.HealthPercentage < Need);
        var blow = BlowOf(hero, shape);
        foreach (var enemy in team.Enemies)
            if (IsLeader(enemy) && (enemy.HealthEngine.CurrentHealth < blow || SkillKinds.Stops(shape) && enemy.SkillCaster.GetSkillById(0) is { IsExecuting: true })) return true;
        return false;
    }

    /// <summary>What his skill takes from one whom it meets.</summary>
    public static float BlowOf(Agent agent, SkillShape shape) =>
        agent.StatEngine.GetValue(Stat.Damage) * agent.StatEngine.GetValue(Stat.SkillDamage) * shape.Share * Math.Max(1, shape.Hits);

    static bool IsLeader(Agent agent) => agent != null && !agent.IsDead && !agent.HasTag(Tagger.Troop);
}
