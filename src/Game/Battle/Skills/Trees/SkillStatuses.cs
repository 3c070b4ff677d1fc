namespace Brindlemoor.Game.Battle;

/// <summary>Makes the conditions that skills put on others, from the way in which the tables write them: "Stun;1.5".</summary>
static class SkillStatuses
{
    const string Folder = "Battle/Status/";
    /// <summary>Through a shield one would see him badly.</summary>
    const int Behind = -1;

    /// <summary>The skill decides what it looks like.</summary>
    public static Template Find(int skill, string text) => Templates.Find($"{Folder}{skill}/{text}")!;

    [Template(Folder + "*")]
    static SceneObject? Build(string name)
    {
        var parts = name[(name.IndexOf('/') + 1)..].Split(';');
        if (parts.Length < 2) return null;
        var status = Make(parts[0], Read.Float(parts[1]), parts[2..]);
        var made = new SceneObject(parts[0]) { Components = { status } };
        if (!BaseGameScene.IsSeen) return made;
        var isGift = int.TryParse(name[..name.IndexOf('/')], out var skill) && DataManager.Base.SkillShape.Get(skill) is { Archetype: SkillArchetype.Gift };
        status._onBegin += () => Tell(status, isGift);
        if (Look(status) is not { } look) return made;
        status._placement = new StatusByHeight { _place = look.Place };
        return made.With(status._placement, new SpriteRenderer { Sprite = Sprites.Find("Condition/" + look.Picture), Order = status is ShieldStatus or ShieldBlockHit ? Behind : 5 });
    }

    /// <summary>Lets one see who gave it to whom. What a strike brings along for friends is told by their signs alone.</summary>
    static void Tell(StatusBase status, bool isGift)
    {
        if (SkillKinds.IsHold(status) && status.Agent.GetInChildren<HitTexts>() is { } texts && texts != null)
        {
            BossMark.Answer(status, texts);
            if (status is Silent) texts.ShowSilenced();
        }
        var kind = SkillKinds.KindOf(status);
        if (kind == StreakKind.Heal || kind == StreakKind.Guard && isGift)
        {
            SkillStreak.Meet(status.Source, status.Agent, kind);
            GiftLight.Show(status, kind);
        }
        if (status.Agent.GetInChildren<FighterRing>() is { } ring && ring != null) ring.Meet();
    }

    static readonly (string, Vector2) Weaker = ("Down", new(-0.34f, 0.08f));

    /// <summary>What one sees of it as long as it lasts, and where. What helps stands at one foot, what harms at the other: his face stays free.</summary>
    static (string Picture, Vector2 Place)? Look(StatusBase status) => status switch
    {
        Freeze => ("Ice", new(0, 0.5f)),
        Stun => ("Stars", new(0, 1.04f)),
        Silent => ("Mute", new(-0.34f, 0.95f)),
        ShieldStatus or ShieldBlockHit => ("Shield", new(0, 0.5f)),
        ATKSpeed => Weaker,
        StatStatus { ModifierData: var change } => change.Modifier.Value > 0 != (change.StatName == Stat.AttackSpeed) ? ("Up", new(0.34f, 0.08f)) : Weaker,
        _ => null,
    };

    static StatusBase Make(string kind, float seconds, string[] values)
    {
        var duration = new Stat(seconds);
        float Number(int index) => Read.Float(values[index]);
        return kind switch
        {
            // The short stop that a hard hit brings doesn't free whom a trap holds.
            nameof(Stun) => new Stun { Duration = duration, Override = false, MaxStack = 1 },
            nameof(Freeze) => new Freeze { Duration = duration, Override = false, MaxStack = 1 },
            nameof(Silent) => new Silent { Duration = duration, Override = false, MaxStack = 1 },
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
