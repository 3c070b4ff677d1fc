namespace Brindlemoor.Game.Battle;

/// <summary>What skills and the conditions that they leave behind do to somebody.</summary>
static class SkillKinds
{
    /// <summary>A shorter hold is only felt.</summary>
    const float Held = 0.5f;

    /// <summary>Whoever is casting when it meets him has to begin anew.</summary>
    public static bool Stops(SkillShape shape) => shape.Archetype == SkillArchetype.Pull || shape.Archetype != SkillArchetype.Gift && shape.Aim != SkillAim.Follow &&
        shape.OnHit.Select(static status => status.Split(';'))
            .FirstOrDefault(static status => status[0] != nameof(Stun)
                || Read.Float(status[1]) >= Held) is [nameof(Freeze) or nameof(Stun) or nameof(Silent) or nameof(Knockback), ..];

    /// <summary>The same of what it leaves behind.</summary>
    public static bool IsHold(StatusBase status) => status is Silent || status is Stun && status.Duration.Value >= Held;

    /// <summary>The two or three words that tell what a tap on his card does. No two heroes have the same.</summary>
    public static string CallOf(int hero) => Localisation.Get($"Call_Skill/{DataManager.Base.HeroBattle.Dictionary[hero].SkillId}");

    public static bool IsHealing(SkillShape? shape) => shape is not null && WordOf(shape) == "Heal";

    /// <summary>One casts it for their sake.</summary>
    public static bool IsForFriends(SkillShape shape) => FindWord(shape.Friends, ForFriends) is not null;

    /// <summary>The one thing for which one casts it.</summary>
    public static string WordOf(SkillShape shape) => shape.Archetype == SkillArchetype.Pull ? "Pull"
        : FindWord(shape.Friends, ForFriends) ?? (Stops(shape) ? FindWord(shape.OnHit, Holds) : FindWord(shape.OnHit, Weakens)) ?? (MeetsMany(shape) ? "HitMany" : "Hit");

    /// <summary>What friends get is why one casts it, also if it hits somebody besides. What he keeps for himself isn't.</summary>
    static readonly (string Status, string Word)[] ForFriends =
    [
        (nameof(HealingByDamage), "Heal"), (nameof(DamageShield), "Shield"), (nameof(ShieldBlockHit), "Shield"), (Stat.AttackSpeed, "Faster"), (Stat.Damage, "Stronger"),
    ];

    static readonly (string Status, string Word)[] Holds = [(nameof(Knockback), "Push"), (nameof(Silent), "Silence"), (nameof(Freeze), "Freeze"), (nameof(Stun), "Stun")];
    static readonly (string Status, string Word)[] Weakens = [(nameof(ATKSpeed), "Slow"), (nameof(StatStatus), "Weaken")];

    static string? FindWord(string[] statuses, (string Status, string Word)[] words) =>
        words.FirstOrDefault(word => Array.Exists(statuses, status => status.Split(';') is var parts && parts.Contains(word.Status) && (parts[0] != "Self" || parts[1] == nameof(DamageShield)))).Word;

    static bool MeetsMany(SkillShape shape) => shape.Aim == SkillAim.All || shape.Count > 1 || shape.Radius > 0.7f
        || shape.Archetype is SkillArchetype.Lance or SkillArchetype.Boomerang or SkillArchetype.Box or SkillArchetype.Cone or SkillArchetype.Burst;

    public static StreakKind KindOf(StatusBase status) => status switch
    {
        HealStatus => StreakKind.Heal,
        ShieldStatus or ShieldBlockHit => StreakKind.Guard,
        StatStatus { ModifierData: var change } when change.Modifier.Value > 0 != (change.StatName == Stat.AttackSpeed) => StreakKind.Guard,
        _ => StreakKind.Harm,
    };
}
