namespace Brindlemoor.Game.Battle;

/// <summary>Knows the moments in which a skill decides something: it saves a friend, stops somebody who casts, or finishes one off.</summary>
static class SkillMoments
{
    const float Need = 0.45f;

    /// <summary>The more it decides, the more it is; 0 if it can wait. A blow is worth most when little of it is wasted.</summary>
    public static float WorthOf(Agent hero, int skill)
    {
        if (DataManager.Base.SkillShape.Get(skill) is not { } shape || hero.Identifier.Team is not { } team) return 0;
        var most = 0f;
        if (shape.Archetype == SkillArchetype.Gift)
        {
            foreach (var friend in team.Allies)
                if (IsLeader(friend) && friend.HealthEngine.HealthPercentage < Need) most = Math.Max(most, 1 - friend.HealthEngine.HealthPercentage);
            return most;
        }
        if (CanStop(hero, skill)) return 1;
        var blow = BlowOf(hero, shape);
        foreach (var enemy in team.Enemies)
        {
            if (!IsLeader(enemy)) continue;
            if (enemy.HealthEngine.CurrentHealth < blow) most = Math.Max(most, enemy.HealthEngine.CurrentHealth / blow);
        }
        return most;
    }

    /// <summary>Somebody over there is casting, and this skill would end that.</summary>
    public static bool CanStop(Agent hero, int skill)
    {
        if (DataManager.Base.SkillShape.Get(skill) is not { } shape || !SkillKinds.Stops(shape) || hero.Identifier.Team is not { } team) return false;
        foreach (var enemy in team.Enemies)
            if (IsLeader(enemy) && enemy.SkillCaster.GetSkillById(0) is { IsExecuting: true }) return true;
        return false;
    }

    /// <summary>What his skill takes from one whom it meets.</summary>
    public static float BlowOf(Agent agent, SkillShape shape) =>
        agent.StatEngine.GetValue(Stat.Damage) * agent.StatEngine.GetValue(Stat.SkillDamage) * shape.Share * Math.Max(1, shape.Hits);

    static bool IsLeader(Agent agent) => agent != null && !agent.IsDead && !agent.HasTag(Tagger.Troop);
}
