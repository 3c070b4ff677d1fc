using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>
/// A moment of a movement. Turns in degrees, clockwise; a limb at 0 hangs straight down and swings forward (left) with growing
/// numbers. Near is the arm that holds the tool.
/// </summary>
public sealed record Pose
{
    public static readonly Pose Rest = new();

    public double Near { get; init; } = 8;
    public double Far { get; init; } = -8;
    /// <summary>How far the hand is from the shoulder, against a straight arm: the elbow gives way.</summary>
    public double NearLong { get; init; } = 1;
    public double FarLong { get; init; } = 1;
    /// <summary>How the tool lies in the hand, from its usual place.</summary>
    public double Hand { get; init; }
    public double HandFar { get; init; }
    public double LegNear { get; init; }
    public double LegFar { get; init; }
    /// <summary>How far his soles turn back towards the ground: 1 is flat on it.</summary>
    public double Level { get; init; }
    public P StepNear { get; init; }
    public P StepFar { get; init; }
    public double Body { get; init; }
    public double Head { get; init; }
    /// <summary>The head nods by moving down, too.</summary>
    public double Nod { get; init; }
    /// <summary>How far his eyes have turned away from us, to the left.</summary>
    public double Look { get; init; }
    /// <summary>And how far they have risen: he looks into the sky.</summary>
    public double Lift { get; init; }
    /// <summary>Where the hips are, from their usual place; y grows downward.</summary>
    public double X { get; init; }
    public double Y { get; init; }
    /// <summary>Turn of the whole figure around its feet, and where it then lies: falling, sleeping.</summary>
    public double Lie { get; init; }
    public P Slide { get; init; }
    /// <summary>Height of the body against its own; its breadth gives way.</summary>
    public double Breath { get; init; } = 1;
    public double Pack { get; init; }
    public double Shadow { get; init; } = 1;

    /// <summary>He turns his back on us: both elbows stand out beside him, and his hands are before him.</summary>
    public bool IsAway { get; init; }

    public Reach ArmNear => IsAway ? Reach.To(-Near, NearLong).Mirrored : Reach.To(Near, NearLong);
    public Reach ArmFar => Reach.To(Far, FarLong);
}

/// <summary>An arm whose hand is in a direction and at a distance: how the shoulder turns, and from there the elbow.</summary>
public readonly record struct Reach(double Shoulder, double Elbow)
{
    public const double Upper = 14, Lower = 15;
    /// <summary>Nobody stands with his arms quite straight.</summary>
    const double Loose = 0.965, Nearest = 0.4;

    public static Reach To(double turn, double length)
    {
        double far = (Upper + Lower) * Math.Clamp(length * Loose, Nearest, 1);
        double bend = Math.Acos(Math.Clamp((far * far - Upper * Upper - Lower * Lower) / (2 * Upper * Lower), -1, 1)), lead = Math.Asin(Lower * Math.Sin(bend) / far);
        // an elbow hangs below the hand: forward it bends one way, and behind a raised shoulder the other
        double way = Math.Clamp((turn + 55) / 25, -1, 1) * 180 / Math.PI;
        return new(turn - way * lead, way * bend);
    }

    public Reach Mirrored => new(-Shoulder, -Elbow);

    /// <summary>What brings a hand into its own direction again.</summary>
    public double Level(double turn) => turn - Shoulder - Elbow;
}

/// <summary>One movement as poses in time, with what the figure holds and the moments that the game waits for.</summary>
public sealed record Movement(string Name, double Seconds, params (double At, Pose Pose)[] Keys)
{
    /// <summary>"" for an empty hand.</summary>
    public string? Tool { get; init; }
    public string? ToolFar { get; init; }
    public string? Load { get; init; }
    public string? Hold { get; init; }
    public string? Pack { get; init; }
    public string? Face { get; init; }
    /// <summary>When the tool leaves the hand, as a part of the movement.</summary>
    public double? Thrown { get; init; }
    public RigCurve Curve { get; init; } = RigCurve.Smooth;
    public (double At, string Name)[] Events { get; init; } = [];

    /// <summary>The bone of whoever turns his face.</summary>
    public const string Gaze = "Gaze";
    /// <summary>Only who is seen from near has ankles.</summary>
    public const string NearFoot = "FootNear", FarFoot = "FootFar";

    static readonly (string Bone, Func<Pose, double> Value)[] Turns =
    [
        ("ArmNear", q => q.ArmNear.Shoulder), ("ElbowNear", q => q.ArmNear.Elbow), ("Hand", q => q.ArmNear.Level(q.Near + q.Hand)),
        ("ArmFar", q => q.ArmFar.Shoulder), ("ElbowFar", q => q.ArmFar.Elbow), ("HandFar", q => q.ArmFar.Level(q.Far + q.HandFar)), ("LegNear", q => q.LegNear), ("LegFar", q => q.LegFar),
        (NearFoot, q => -q.Level * q.LegNear), (FarFoot, q => -q.Level * q.LegFar),
        ("Body", q => q.Body), ("Head", q => q.Head), ("Figure", q => q.Lie), ("Pack", q => q.Pack),
    ];

    static readonly (string Bone, Func<Pose, P> Value)[] Moves = [("Figure", q => q.Slide), ("Hip", q => new(q.X, q.Y)), ("LegNear", q => q.StepNear),
        ("LegFar", q => q.StepFar), ("Head", q => new(0, q.Nod)), (Gaze, q => new(-q.Look, -q.Lift))];

    static readonly (string Bone, Func<Pose, P> Value)[] Scales =
    [
        ("Body", q => new(2 - q.Breath, q.Breath)), ("Shadow", q => new(q.Shadow, 1)),
    ];

    /// <summary>The movement as keys of the figure's bones. A bone that stays at rest has none.</summary>
    public RigAnimation Build()
    {
        var bones = new Dictionary<string, RigBoneKeys>();
        RigBoneKeys Of(string bone) => bones.TryGetValue(bone, out var b) ? b : bones[bone] = new(bone);
        foreach (var (bone, value) in Turns)
            if (Keys.Any(k => value(k.Pose) != value(Pose.Rest)))
                Of(bone).Turn.AddRange(Keys.Select(k => new RigKey(At(k.At), Short(value(k.Pose) - value(Pose.Rest)), Curve)));
        foreach (var (bone, value) in Moves)
            if (Keys.Any(k => value(k.Pose) != default))
                Of(bone).Move.AddRange(Keys.Select(k => new RigKey2(At(k.At), Short(value(k.Pose).X), Short(value(k.Pose).Y), Curve)));
        foreach (var (bone, value) in Scales)
            if (Keys.Any(k => value(k.Pose) != new P(1, 1)))
                Of(bone).Scale.AddRange(Keys.Select(k => new RigKey2(At(k.At), Short(value(k.Pose).X), Short(value(k.Pose).Y), Curve)));
        return new(Name, (float)Seconds, [.. bones.Values])
        {
            Slots = [.. Shown()],
            Events = [.. Events.Select(e => new RigEvent(At(e.At), e.Name))],
        };
    }

    /// <summary>Finer than anybody sees, and half as long in the file.</summary>
    public static float Short(double value) => (float)Math.Round(value, 2);

    float At(double part) => (float)Math.Round(part * Seconds, 3);

    IEnumerable<RigSlotKeys> Shown()
    {
        foreach (var (slot, name) in new[] { ("Tool", Tool), ("ToolFar", ToolFar), ("Load", Load), ("Hold", Hold), ("Pack", Pack), ("Face_Normal", Face) })
            if (name != null) yield return new(slot) { Attachments = slot == "Tool" && Thrown is { } gone ? [new(0, name), new(At(gone), null)] : [new(0, name.Length > 0 ? name : null)] };
    }

    /// <summary>The same by somebody who looks where he goes, or at whom he talks to, and not at us.</summary>
    public Movement Aside(double look) => this with { Keys = [.. Keys.Select(key => (key.At, key.Pose with { Look = key.Pose.Look + look }))] };

    /// <summary>The same by somebody who stands on his soles.</summary>
    public Movement Planted() => this with { Keys = [.. Keys.Select(static key => (key.At, key.Pose with { Level = Near.Level }))] };

    /// <summary>A movement that ends where it began, so that it can go on for ever.</summary>
    public static Movement Loop(string name, double seconds, params (double At, Pose Pose)[] keys) => new(name, seconds, [.. keys, (1, keys[0].Pose)]);

    /// <summary>
    /// Walking and running. A foot on the ground moves back evenly, as fast as the figure goes forward, so it never slides;
    /// in the air it swings ahead. `stride` is how far it moves on the ground, `ground` the share of the cycle it spends there.
    /// </summary>
    public static Movement Gait(string name, double seconds, double stride, double ground, double lift, double bob, double lean, Func<double, Pose, Pose>? arms = null)
    {
        const int steps = 16;
        const double Leg = 22;
        var keys = new (double, Pose)[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            double t = (double)i / steps, s = Math.Sin(Math.Tau * (t - ground / 2)), up = Math.Cos(2 * Math.Tau * (t - ground / 2));
            double hip = -bob * (0.5 + 0.5 * up);
            var (near, nearStep) = Foot(t, Leg, stride, ground, lift, hip);
            var (far, farStep) = Foot((t + 0.5) % 1, Leg, stride, ground, lift, hip);
            var pose = new Pose { LegNear = near, StepNear = nearStep, LegFar = far, StepFar = farStep, Y = hip, Body = lean + 1.2 * s, Head = -lean * 0.6 - 1.4 * s,
                Nod = 0.8 * up, Near = 13 + 19 * s, Far = -13 - 19 * s, Pack = 3 * up };
            keys[i] = (t, arms?.Invoke(t, pose) ?? pose);
        }
        return new(name, seconds, keys) { Curve = RigCurve.Linear };
    }

    /// <summary>Where a foot is at a moment of its cycle: half by turning the leg, the rest by moving it, so that the sole stays nearly flat.</summary>
    public static (double Turn, P Step) Foot(double t, double leg, double stride, double ground, double lift, double hip, double share = 0.7)
    {
        double x, y = 0;
        if (t < ground) x = -stride / 2 + stride * t / ground;
        else
        {
            double u = (t - ground) / (1 - ground), ease = u * u * (3 - 2 * u);
            x = stride / 2 - stride * ease;
            y = -lift * Math.Sin(Math.PI * u);
        }
        double turn = Math.Asin(Math.Clamp(-x * share / leg, -0.95, 0.95));
        return (turn * 180 / Math.PI, new(x + leg * Math.Sin(turn), y - hip + leg - leg * Math.Cos(turn)));
    }
}

/// <summary>All that somebody can do. Figures with the same repertoire share its keys.</summary>
public sealed class Repertoire(params IEnumerable<Movement> movements)
{
    public List<RigAnimation> Built { get; private init; } = [.. movements.Select(m => m.Build())];

    /// <summary>The same but for a few movements that are somebody's own.</summary>
    public Repertoire With(params Movement[] own) => new() { Built = [.. Built.Where(move => own.All(o => o.Name != move.Name)), .. own.Select(static o => o.Build())],
        Also = [.. Things, .. own.SelectMany(static o => new[] { o.Tool, o.ToolFar }).OfType<string>()] };

    readonly string[] _things = [.. movements.SelectMany(m => new[] { m.Tool, m.ToolFar, m.Load, m.Hold, m.Pack }).OfType<string>().Distinct()];
    /// <summary>What the game puts into their hands besides.</summary>
    public IReadOnlyList<string> Also { get; init; } = [];
    /// <summary>What is held or carried in them.</summary>
    public IEnumerable<string> Things => _things.Union(Also);
}
