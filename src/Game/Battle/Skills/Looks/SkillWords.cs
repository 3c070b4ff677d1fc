namespace Brindlemoor.Game.Battle;

/// <summary>Says in a word or two what a skill does, for those who see it for a second.</summary>
static class SkillWords
{
    /// <summary>A shorter hold is only felt.</summary>
    const float Held = 0.5f;

    /// <summary>Whoever is casting when it meets him has to begin anew.</summary>
    public static bool Stops(SkillShape shape) => KindOf(shape) is "Pull" or "Freeze" or "Hold" or "Silence" or "Push";

    /// <summary>
    /// What a condition makes of whoever suffers from it; none for those that one sees anyway. What helps is told by him who does it,
    /// and all who have it wear its picture.
    /// </summary>
    public static string? Of(StatusBase status) => status switch
    {
        Silent => Localisation.Get("Battle/IsSilent"),
        Freeze => Localisation.Get("Battle/IsFrozen"),
        Stun { Duration.Value: >= Held } => Localisation.Get("Battle/IsHeld"),
        Knockback => Localisation.Get("Battle/IsPushed"),
        ATKSpeed => Localisation.Get("Battle/IsSlow"),
        StatStatus { ModifierData: var change } when KindOf(status) == StreakKind.Harm => Of(change.StatName),
        _ => null,
    };

    public static StreakKind KindOf(StatusBase status) => status switch
    {
        HealStatus => StreakKind.Heal,
        ShieldStatus or ShieldBlockHit => StreakKind.Guard,
        StatStatus { ModifierData: var change } when change.Modifier.Value > 0 != (change.StatName == Stat.AttackSpeed) => StreakKind.Guard,
        _ => StreakKind.Harm,
    };

    /// <summary>What a skill does to somebody besides his wounds, where no condition tells it.</summary>
    public static string? OnVictim(SkillShape shape) => shape switch
    {
        { Archetype: SkillArchetype.Pull } => Localisation.Get("Battle/IsPulled"),
        { Aim: SkillAim.Follow } => Localisation.Get("Battle/IsPoisoned"),
        { Archetype: SkillArchetype.Patch, Aim: SkillAim.Target, Hits: > 1 } => Localisation.Get("Battle/IsBurning"),
        _ => null,
    };

    static string? Of(string stat) => stat switch
    {
        Stat.AttackSpeed => Localisation.Get("Battle/IsSlow"),
        Stat.Damage => Localisation.Get("Battle/IsWeak"),
        Stat.DamageReduction => Localisation.Get("Battle/IsSoft"),
        _ => null,
    };

    /// <summary>Whoever strikes and helps is known by his strike.</summary>
    static string KindOf(SkillShape shape) =>
        shape.Archetype == SkillArchetype.Gift ? Help([.. shape.Friends.Select(static text => text[(text.IndexOf(';') + 1)..])]) : Harm(shape);

    static string Harm(SkillShape shape)
    {
        if (shape.Archetype == SkillArchetype.Pull) return "Pull";
        if (shape.Aim == SkillAim.Follow) return "Poison";
        foreach (var status in shape.OnHit)
        {
            var parts = status.Split(';');
            if (parts[0] == nameof(Stun) && Read.Float(parts[1]) < Held) continue;
            return parts[0] switch { nameof(Freeze) => "Freeze", nameof(Stun) => "Hold", nameof(Silent) => "Silence", nameof(Knockback) => "Push", nameof(ATKSpeed) => "Slow", _ => "Weaken" };
        }
        return shape.Archetype switch
        {
            SkillArchetype.Blow => "Smash",
            SkillArchetype.Cuts => "Slash",
            SkillArchetype.Box => "Sweep",
            SkillArchetype.Cone or SkillArchetype.Burst => "Blast",
            SkillArchetype.Lance => "Pierce",
            SkillArchetype.Dash => "Dash",
            SkillArchetype.Patch => "Fall",
            _ => "Strike",
        };
    }

    static string Help(string[] friends)
    {
        bool Has(string kind) => Array.Exists(friends, text => text.StartsWith(kind, StringComparison.Ordinal));
        return Has(nameof(HealingByDamage)) ? "Heal" : Has(nameof(DamageShield)) || Has(nameof(ShieldBlockHit)) ? "Shield"
            : Array.Exists(friends, static text => text.Contains(Stat.AttackSpeed, StringComparison.Ordinal)) ? "Hurry" : "Strengthen";
    }
}
