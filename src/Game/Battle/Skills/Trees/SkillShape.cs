namespace Brindlemoor.Game.Battle;

/// <summary>The kinds of trees from which all skills are made.</summary>
public enum SkillArchetype
{
    Blow, Cuts, Box, Cone, Burst, Arrow, Lance, Boomerang, Volley, Salvo, Chain, Beast, Patch, Pull, Dash, Gift,
}

/// <summary>Whom a skill looks for.</summary>
public enum SkillAim
{
    /// <summary>Whom the fighter fights.</summary>
    Target,
    /// <summary>The same, and it stays with him.</summary>
    Follow,
    Random, Weakest,
    /// <summary>No troops while a leader stands.</summary>
    Leader,
    /// <summary>Leaders who shoot or help before all others.</summary>
    Back,
    All, Self,
}

/// <summary>
/// What a skill is like: its tree, its sizes and what rides along. Lengths are units of the world, times seconds. An enemy's row
/// names a skill that he borrows and says only what is different.
/// </summary>
public sealed class SkillShape
{
    readonly string _look;

    public SkillShape(DB_SkillShape row, SkillShape? borrowed)
    {
        Id = row.Id;
        Archetype = Read.Member<SkillArchetype>(row.Archetype);
        Plain = Read.Member<SkillArchetype>(row.Plain);
        Aim = Read.Member<SkillAim>(row.Aim);
        Count = Or(row.Count, borrowed?.Count);
        Hits = Or(row.Hits, borrowed?.Hits);
        Share = Or(row.Share, borrowed?.Share);
        Period = Or(row.Period, borrowed?.Period);
        Delay = Or(row.Delay, borrowed?.Delay);
        Range = Or(row.Range, borrowed?.Range);
        Width = Or(row.Width, borrowed?.Width);
        Radius = Or(row.Radius, borrowed?.Radius);
        Angle = Or(row.Angle, borrowed?.Angle);
        Speed = Or(row.Speed, borrowed?.Speed);
        Arc = Or(row.Arc, borrowed?.Arc);
        OnHit = row.OnHit.Length > 0 ? row.OnHit : borrowed?.OnHit ?? [];
        Friends = row.Friends.Length > 0 ? row.Friends : borrowed?.Friends ?? [];
        Missile = row.Missile;
        (Way, Seconds, TraceSeconds) = (Read.Member<SightWay>(row.Way), row.Seconds, row.TraceSeconds);
        // Who borrows a skill turns fire and straw to ice, unless he has something of his own.
        _look = row.Look.Length > 0 ? row.Look : borrowed is null ? $"{Id}" : $"{row.Skill}_Ice";
        Sound = row.Sound.Length > 0 ? row.Sound : borrowed?.Sound ?? [];
    }

    public int Id { get; }
    public SkillArchetype Archetype { get; }
    /// <summary>The normal attack: a blow or an arrow.</summary>
    public SkillArchetype Plain { get; }
    public SkillAim Aim { get; }
    /// <summary>Missiles, hops, dashes or friends; 0: everybody in the area.</summary>
    public int Count { get; }
    /// <summary>Strikes that each one takes.</summary>
    public int Hits { get; }
    /// <summary>The part of the skill's strength that one strike has.</summary>
    public float Share { get; }
    /// <summary>Between two strikes, hops or dashes.</summary>
    public float Period { get; }
    /// <summary>From the fighter's movement to the strike.</summary>
    public float Delay { get; }
    public float Range { get; }
    public float Width { get; }
    public float Radius { get; }
    /// <summary>Degrees.</summary>
    public float Angle { get; }
    public float Speed { get; }
    /// <summary>Height of a flight as a part of its length.</summary>
    public float Arc { get; }
    /// <summary>Statuses of those who are struck.</summary>
    public string[] OnHit { get; }
    /// <summary>Statuses of friends, each with its receivers in front.</summary>
    public string[] Friends { get; }
    /// <summary>At the fighter's movement, and where it lands.</summary>
    public string[] Sound { get; }

    /// <summary>The picture of a plain missile.</summary>
    public string Missile { get; }
    public SightWay Way { get; }
    /// <summary>How long its picture and its trace can be seen.</summary>
    public float Seconds { get; }
    public float TraceSeconds { get; }
    /// <summary>One of the eight who end a land. All that they do is larger and seen coming.</summary>
    public bool IsBoss => Id is > 4100 and < 5000;
    public string Picture => "Skill/" + _look;
    public string Trace => "SkillTrace/" + _look;

    static float Or(float own, float? borrowed) => own != 0 ? own : borrowed ?? 0;
    static int Or(int own, int? borrowed) => own != 0 ? own : borrowed ?? 0;
}

/// <summary>What the skills are like: by their own number, by the enemy who borrows one, and by the troop for its blows.</summary>
public sealed class SkillShapeTable : BaseDataBase
{
    public OrderedDictionary<int, SkillShape> Shapes { get; } = [];

    public override void InitDatabase() =>
        DB_SkillShape.ForEachEntity(row => Shapes.Add(row.Id, new(row, row.Skill == row.Id || row.Skill < 0 ? null : Of(row.Skill))));

    public SkillShape? Get(int id) => Shapes.GetValueOrDefault(id);

    SkillShape Of(int skill) => Get(skill) ?? throw new FormatException($"there is no skill {skill} to borrow");
}
