namespace Brindlemoor.Game.Battle;

/// <summary>Makes the conditions that skills put on others, from the way in which the tables write them: "Stun;1.5".</summary>
static class SkillStatuses
{
    const string Folder = "Battle/Status/";

    /// <summary>The skill decides what it looks like.</summary>
    public static Template Find(int skill, string text) => Templates.Find($"{Folder}{skill}/{text}")!;

    [Template(Folder + "*")]
    static SceneObject? Build(string name)
    {
        var parts = name[(name.IndexOf('/') + 1)..].Split(';');
        return parts.Length < 2 ? null : new SceneObject(parts[0]).With(Make(parts[0], Read.Float(parts[1]), parts[2..]));
    }

    static StatusBase Make(string kind, float seconds, string[] values)
    {
        var duration = new Stat(seconds);
        float Number(int index) => Read.Float(values[index]);
        return kind switch
        {
            nameof(Stun) => new Stun { Duration = duration },
            nameof(Freeze) => new Freeze { Duration = duration },
            nameof(Silent) => new Silent { Duration = duration },
            nameof(Knockback) => new Knockback { Duration = duration, _distance = Number(0) },
            nameof(ATKSpeed) => new ATKSpeed { Duration = duration, _speedPercentage = Number(0) },
            nameof(StatStatus) => new StatStatus
            {
                // One of each giver, beside those of others.
                Duration = duration, Override = false, MaxStack = 1, ModifierData = new(values[0], new(Number(2), Read.Member<StatModType>(values[1]), null)),
            },
            nameof(HealingByDamage) => new HealingByDamage { Duration = duration, HealthPercentage = Number(0) },
            nameof(DamageShield) => new DamageShield { Duration = duration, _shieldHpPercentage = Number(0) },
            nameof(ShieldBlockHit) => new ShieldBlockHit { Duration = duration },
            _ => throw new FormatException($"\"{kind}\" is no status"),
        };
    }
}
