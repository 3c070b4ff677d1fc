/*
 * Builds one table of movements for each pair of fighting style and stance, and looks it up.
 * Movements list Pose records against moments from 0 to 1 and vary them using `with`, so a value
 * not named carries over. Common holds what the styles share; Swinging, Shooting and Casting each
 * add an "Attack" and a "Skill". Fighting joins these lists per style, All adds what Bearing.Moves
 * gives for the stance, and Of reads the result. The static fields build on one another from top
 * to bottom, so their order in the text matters.
 */
namespace Brindlemoor.Art;

/// <summary>How heroes stand, strike and fall. The blow lands, or the missile leaves, at the event "attack".</summary>
public static class BattleMoves
{
    /// <summary>
    /// The blows start from this pose and return to it, so one can follow another without a jump.
    /// Its six values equal the resting pose that Bearing.Poses gives for Stance.Ready; change one
    /// and the other has to follow.
    /// </summary>
    static readonly Pose Ready = new() { Near = 34, Far = -16, Hand = 18, LegNear = 8, LegFar = -8, Body = -2 };

    /// <summary>
    /// "Soar" holds this from 0.26 to 0.6 with little drift, Y going from -30 to -36, so that he
    /// seems to hang in the air. A negative Y lifts him.
    /// </summary>
    static readonly Pose Flying = new() { Near = 118, Hand = -56, Far = -96, FarLong = 0.95, Y = -30, LegNear = 34, LegFar = -30, Body = 7, Head = 4, Breath = 1.05, Shadow = 0.7 };
    /// <summary>
    /// The crouch after the fall: from Y -36 to Y 6 within a tenth of "Soar", 0.6 to 0.7. The event
    /// "attack" stands at the same 0.7, so key and event have to be moved together.
    /// </summary>
    static readonly Pose Landed = new() { Near = 52, Hand = -26, Far = -60, Body = -22, Head = 9, LegNear = 26, LegFar = -28, X = -9, Y = 6, Breath = 0.93 };

    /// <summary>
    /// Movements made with `new` spell out their key at 1, while the loops stop before it. "Hit"
    /// and "Soar" come back to Ready, but "Dead" ends lying at 87. Entries with Pose.Rest at both
    /// ends, such as "Gasp" or "Blink", hold one pose and differ by their Face. In "Run" the arms
    /// swing against each other: at t = 0.25 Near is 58 and Far is -60.
    /// </summary>
    static readonly Movement[] Common =
    [
        Movement.Gait("Walk", 0.5, 31, 0.52, 6, 2.4, -3, (t, q) => q with { Near = 30 + 8 * Math.Sin(Math.Tau * t), Hand = 18 }),
        Movement.Gait("Run", 0.42, 38, 0.36, 10, 6, -12, (t, q) => q with { Near = 44 + 14 * Math.Sin(Math.Tau * t), Far = -40 - 20 * Math.Sin(Math.Tau * t), Hand = 30 }),
        new("Hit", 0.4, (0, Ready), (0.2, new() { Near = 70, Far = -62, Body = 16, Head = 10, X = 8, LegNear = 22, LegFar = 4, Breath = 0.95 }),
            (0.5, new() { Near = 54, Far = -40, Body = 9, Head = 4, X = 5, LegNear = 16, LegFar = 0 }), (1, Ready)) { Face = "Face_Cold" },
        new("Dead", 0.9, (0, new() { Near = 70, Far = -62, Body = 12, Head = 8, X = 4, LegNear = 18 }),
            (0.25, new() { Near = 110, Far = -90, Lie = 24, Slide = new(6, -12), Head = 8, LegNear = 24, LegFar = 8 }),
            (0.55, new() { Near = 128, Far = -70, Lie = 88, Slide = new(-50, -12), LegNear = 16, LegFar = -6, Shadow = 1.7 }),
            (0.68, new() { Near = 120, Far = -60, Lie = 80, Slide = new(-50, -16), LegNear = 12, LegFar = -4, Shadow = 1.7 }),
            (1, new() { Near = 124, Far = -56, Lie = 87, Slide = new(-50, -12), LegNear = 8, LegFar = -4, Shadow = 1.8 })) { Face = "Face_Sleep" },
        Movement.Loop("Cheer", 0.7, (0, new() { Near = 128, Far = -112, Hand = -20, Breath = 0.95 }),
            (0.25, new() { Near = 146, Far = -136, Hand = -20, Y = -13, Breath = 1.05, LegNear = 14, LegFar = -14, Head = 4 }),
            (0.5, new() { Near = 128, Far = -112, Hand = -20, Breath = 0.95 }),
            (0.75, new() { Near = 146, Far = -136, Hand = -20, Y = -13, Breath = 1.05, LegNear = -10, LegFar = 10, Head = -4 })) with { Face = "Face_Glad" },
        Movement.Loop("Wave", 0.8, (0, new() { Far = -108, FarLong = 1.06, Near = 12, Head = 3 }), (0.5, new() { Far = -142, FarLong = 1.06, Near = 14, Head = -1 })) with { Face = "Face_Glad" },
        // at a workplace: a nod, and a hand that says how it is done
        Movement.Loop("Work", 2, (0, Ready), (0.2, Ready with { Far = -78, FarLong = 0.95, Head = -5, Body = -4 }),
            (0.4, Ready with { Far = -92, FarLong = 0.95, Head = -4, Body = -3 }), (0.55, Ready with { Far = -74, FarLong = 0.95, Head = -5, Nod = 2, Body = -5 }),
            (0.75, Ready with { Far = -30, Nod = 2, Head = 2 })) with { Events = [(0.4, "attack")] },
        // up into the light, where one sees all of him for a moment, and down with everything
        new("Soar", 1.7, (0, Ready), (0.08, new() { Near = 20, Far = -30, Y = 8, Breath = 0.9, LegNear = 20, LegFar = -18, Body = -12 }), (0.26, Flying),
            (0.6, Flying with { Y = -36, Near = 124, LegNear = 38 }), (0.7, Landed), (0.86, Landed with { Far = 44, Y = 5 }),
            (1, Ready)) { Events = [(0.7, "attack")], Face = "Face_Glad" },
        new("Gasp", 1, (0, Pose.Rest), (1, Pose.Rest)) { Face = "Face_Fear" }, new("Glad", 0.8, (0, Pose.Rest), (1, Pose.Rest)) { Face = "Face_Glad" },
        new("Ouch", 0.8, (0, Pose.Rest), (1, Pose.Rest)) { Face = "Face_Hurt" },
        // with more above his head than he can carry
        Movement.Loop("Lift", 0.22, (0, new() { Near = 164, Far = -164, NearLong = 1.06, FarLong = 1.06, LegNear = 16, LegFar = -16, Body = -1 }),
            (0.5, new() { Near = 168, Far = -160, NearLong = 1.06, FarLong = 1.06, LegNear = 17, LegFar = -15, Body = 1, X = 1 })),
        // over whoever looks on, a moment before his weapon comes down
        Movement.Loop("Loom", 2, (0, new() { Near = 114, NearLong = 1.1, Hand = -42, Far = -72, Body = -6, Head = 8, LegNear = 26, LegFar = -22, Y = 3 }),
            (0.5, new() { Near = 122, NearLong = 1.14, Hand = -36, Far = -80, Body = -2, Head = 5, LegNear = 26, LegFar = -22, Y = 2, Breath = 1.04 })),
        // against something that is heavier than he is
        Movement.Loop("Brace", 0.2,
            (0, new() { Near = 92, NearLong = 0.9, Hand = 40, Far = 96, FarLong = 1.06, LegNear = 30, LegFar = -44, Body = -14, Head = 9, Y = 4 }),
            (0.5, new() { Near = 95, NearLong = 0.87, Hand = 40, Far = 99, FarLong = 1.03, LegNear = 31, LegFar = -43, Body = -13, Head = 11, X = 1,
                Y = 4 })) with { Face = "Face_Cold" },
        // after a fall, until he is himself again
        Movement.Loop("Sit", 2.4, (0, ShowMoves.Seated), (0.5, ShowMoves.Seated with { Breath = 1.02, Near = 24, Head = 5, Nod = 2 })) with { Face = "Face_Hurt" },
        // in somebody's claws
        Movement.Loop("Hang", 0.8, (0, new() { Near = 24, Far = -40, LegNear = 30, LegFar = -14, Head = 4, Shadow = 0 }),
            (0.5, new() { Near = 34, Far = -30, LegNear = -10, LegFar = 26, Head = 4, Shadow = 0 })),
        // a cup, or whatever he likes
        Movement.Loop("Sip", 2.4, (0, new() { Near = 128, NearLong = 0.86, Far = -14, Body = 2, Head = 6 }),
            (0.5, new() { Near = 130, NearLong = 0.86, Far = -14, Body = 4, Head = 9 })) with { Face = "Face_Sleep" },
        Movement.Loop("Toast", 2.4, (0, new() { Near = 100, NearLong = 1.04, Far = -10, Body = 3, Head = 3, LegNear = 6, LegFar = -8 }),
            (0.5, new() { Near = 104, NearLong = 1.04, Far = -16, Body = 4, Head = 5, LegNear = 6, LegFar = -8, Breath = 1.02 })) with { Face = "Face_Glad" },
        new("Blink", 0.14, (0, Pose.Rest), (1, Pose.Rest)) { Face = "Face_Sleep" },
        Movement.Loop("Look", 2.8, (0, Ready with { Head = -7 }), (0.35, Ready with { Head = -8 }), (0.5, Ready with { Head = 8 }), (0.85, Ready with { Head = 7 })),
    ];

    /// <summary>
    /// The top of the swing. "Attack" reaches it at 0.3 and lets Near creep from 140 to 146 until
    /// 0.4, a short wait that makes the blow readable before it falls.
    /// </summary>
    static readonly Pose Raised = new() { Near = 140, Far = 40, Hand = -20, Body = 12, Head = -4, LegNear = 18, LegFar = -10, X = 3 };
    /// <summary>
    /// Where the weapon comes down: in "Attack" Near drops from 146 to 56 between 0.4 and 0.5, and
    /// Body tips from 12 to -20.
    /// </summary>
    static readonly Pose Struck = new() { Near = 56, Far = -44, Hand = -30, Body = -20, Head = 8, LegNear = 24, LegFar = -26, X = -9, Y = 2 };

    /// <summary>
    /// Each event carries the number of the key that first shows Struck, 0.5 in "Attack" and 0.62
    /// in "Skill". Shift one alone and the hit would land before or after the weapon does.
    /// </summary>
    static readonly Movement[] Swinging =
    [
        new("Attack", 0.62, (0, Ready), (0.3, Raised), (0.4, Raised with { Near = 146 }), (0.5, Struck), (0.68, Struck with { Near = 44 }), (1, Ready)) { Events = [(0.5, "attack")] },
        // a leap, and down with everything
        new("Skill", 1.0, (0, Ready), (0.16, new() { Near = 20, Far = -30, Y = 7, Breath = 0.92, LegNear = 20, LegFar = -16, Body = -10 }),
            (0.42, Raised with { Near = 152, Far = 120, Y = -34, LegNear = 34, LegFar = 14, Body = 16 }),
            (0.52, Raised with { Near = 156, Far = 124, Y = -36, LegNear = 30, LegFar = 10, Body = 17 }),
            (0.62, Struck with { Far = 50, Y = 6, Body = -28, Breath = 0.94 }), (0.8, Struck with { Far = 46, Y = 5, Body = -25 }),
            (1, Ready)) { Events = [(0.62, "attack")] },
    ];

    /// <summary>
    /// The shots are variations of this pose. In "Attack" the far arm is drawn in from FarLong 0.9
    /// to 0.62 at 0.48, then springs to 0.86 at 0.55, where the event stands.
    /// </summary>
    static readonly Pose Aim = new() { Near = 88, Far = 76, Hand = 2, FarLong = 0.9, Body = 2, LegNear = 14, LegFar = -12 };

    /// <summary>
    /// The same two names as for the blows, so a caller can ask for "Attack" or "Skill" without
    /// knowing the style.
    /// </summary>
    static readonly Movement[] Shooting =
    [
        new("Attack", 0.72, (0, Ready), (0.25, Aim), (0.48, Aim with { Far = 58, FarLong = 0.62, Body = 6 }),
            (0.55, Aim with { Far = 30, FarLong = 0.86, Body = 3, Near = 92 }), (0.75, Aim with { Far = 20, Near = 86 }), (1, Ready)) { Events = [(0.55, "attack")] },
        new("Skill", 1.1, (0, Ready), (0.3, Aim with { Near = 118, Far = 100, Body = 12, Head = 5 }),
            (0.55, Aim with { Near = 120, Far = 86, FarLong = 0.6, Body = 17, Head = 7, Y = 3 }), (0.62, Aim with { Near = 124, Far = 30, Body = 12, Head = 6, Y = -4 }),
            (0.82, Aim with { Near = 112, Far = 16, Body = 9, Head = 4 }), (1, Ready)) { Events = [(0.62, "attack")] },
    ];

    /// <summary>
    /// "Attack" throws the raised arm forward, Near 128 to 78, with the event on that key at 0.5.
    /// "Skill" has its event at 0.6, just ahead of the highest pose at 0.62.
    /// </summary>
    static readonly Movement[] Casting =
    [
        new("Attack", 0.66, (0, Ready), (0.32, new() { Near = 128, Far = 30, Hand = -6, Body = 9, Head = -3, LegNear = 12, LegFar = -8 }),
            (0.5, new() { Near = 78, Far = -40, Hand = -20, NearLong = 1.06, Body = -13, Head = 5, LegNear = 20, LegFar = -18, X = -6 }),
            (0.7, new() { Near = 72, Far = -36, Hand = -20, Body = -10, Head = 4, LegNear = 18, LegFar = -16, X = -5 }), (1, Ready)) { Events = [(0.5, "attack")] },
        new("Skill", 1.1, (0, Ready), (0.2, new() { Near = 50, Far = 44, Y = 5, Breath = 0.94, Head = -6, Body = -6 }),
            (0.5, new() { Near = 136, Far = -132, Y = -12, Breath = 1.05, Head = 8, Body = 4, LegNear = 8, LegFar = -8 }),
            (0.62, new() { Near = 142, Far = -138, Y = -15, Breath = 1.06, Head = 9, Body = 5, LegNear = 10, LegFar = -10 }),
            (0.85, new() { Near = 120, Far = -112, Head = 3, Breath = 0.97 }), (1, Ready)) { Events = [(0.6, "attack")] },
    ];

    /// <summary>
    /// No name occurs both in Common and in a style's own list, so nothing is overridden. A new
    /// Style needs an entry here, since All is built from these keys.
    /// </summary>
    static readonly Dictionary<Style, Repertoire> Fighting = new() { [Style.Swing] = new([.. Common, .. Swinging]), [Style.Shoot] = new([.. Common, .. Shooting]),
        [Style.Cast] = new([.. Common, .. Casting]) };
    /// <summary>
    /// Crosses three styles with eight stances into 24 finished repertoires when the class is
    /// initialised. It reads Fighting and must stay below it, or the query would start from null
    /// and the type would fail to initialise.
    /// </summary>
    static readonly Dictionary<(Style, Stance), Repertoire> All = (from style in Fighting from stance in Enum.GetValues<Stance>() select (Key: (style.Key, stance),
        Value: style.Value.With(Bearing.Moves(stance)))).ToDictionary(static all => all.Key, static all => all.Value);

    /// <summary>
    /// Throws KeyNotFoundException for a pair that is not in All, such as a style without an entry
    /// in Fighting.
    /// </summary>
    public static Repertoire Of(Style style, Stance stance = Stance.Ready) => All[(style, stance)];
}
