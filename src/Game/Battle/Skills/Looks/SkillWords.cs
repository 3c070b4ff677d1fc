namespace Brindlemoor.Game.Battle;

/// <summary>Says in a word or two what a skill does, for those who see it for a second.</summary>
static class SkillWords
{
    const string Folder = "Battle/Does";
    /// <summary>A shorter hold is only felt.</summary>
    const float Held = 0.5f;

    public static string Of(SkillShape shape) => Localisation.Get(Folder + KindOf(shape));

    /// <summary>Whoever is casting when it meets him has to begin anew.</summary>
    public static bool Stops(SkillShape shape) => KindOf(shape) is "Pull" or "Freeze" or "Hold" or "Silence" or "Push";

    /// <summary>What a hindrance does to whom it strikes; none for those that one sees anyway.</summary>
    public static string? Of(StatusBase status) => status switch
    {
        Silent => Localisation.Get("Battle/IsSilent"),
        Freeze => Localisation.Get("Battle/IsFrozen"),
        Stun { Duration.Value: >= Held } => Localisation.Get("Battle/IsHeld"),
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
