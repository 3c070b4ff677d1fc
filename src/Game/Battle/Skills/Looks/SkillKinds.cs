namespace Brindlemoor.Game.Battle;

/// <summary>What skills and the conditions that they leave behind do to somebody.</summary>
static class SkillKinds
{
    /// <summary>A shorter hold is only felt.</summary>
    const float Held = 0.5f;

    /// <summary>Whoever is casting when it meets him has to begin anew.</summary>
    public static bool Stops(SkillShape shape) => shape.Archetype == SkillArchetype.Pull || shape.Archetype != SkillArchetype.Gift && shape.Aim != SkillAim.Follow &&
        shape.OnHit.Select(static status => status.Split(';')).FirstOrDefault(static status => status[0] != nameof(Stun) || Read.Float(status[1]) >= Held) is [nameof(Freeze) or nameof(Stun) or nameof(Silent) or nameof(Knockback), ..];

    /// <summary>The one word that tells what a tap on his card does.</summary>
    public static string CallOf(SkillShape shape) => Localisation.Get("Battle/Call_" + (shape.Archetype switch
    {
        SkillArchetype.Gift => shape.Friends.Any(static gift => gift.Contains(nameof(HealingByDamage))) ? "Heal" : "Shield",
        SkillArchetype.Pull => "Pull",
        _ when !Stops(shape) => MeetsMany(shape) ? "HitMany" : "Hit",
        _ => shape.OnHit.Any(static status => status.StartsWith(nameof(Knockback))) ? "Push" : shape.OnHit.Any(static status => status.StartsWith(nameof(Silent))) ? "Silence" : "Stun",
    }));

    static bool MeetsMany(SkillShape shape) => shape.Aim == SkillAim.All || shape.Count > 1 || shape.Radius > 0.7f || shape.Archetype is SkillArchetype.Lance or SkillArchetype.Boomerang or SkillArchetype.Box or SkillArchetype.Cone or SkillArchetype.Burst;

    public static StreakKind KindOf(StatusBase status) => status switch
    {
        HealStatus => StreakKind.Heal,
        ShieldStatus or ShieldBlockHit => StreakKind.Guard,
        StatStatus { ModifierData: var change } when change.Modifier.Value > 0 != (change.StatName == Stat.AttackSpeed) => StreakKind.Guard,
        _ => StreakKind.Harm,
    };
}
