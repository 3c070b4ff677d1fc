namespace Brindlemoor.Art;

/// <summary>What newcomers do on their posters: each what suits him and what he holds. Whoever fights aims at something on the left.</summary>
static class Feats
{
    /// <param name="Points">Where what he holds points: 90 to the left, 180 up.</param>
    sealed record Feat(Pose Pose, double Points)
    {
        /// <summary>What he holds here isn't always what he works with.</summary>
        public string? Held { get; init; }
        /// <summary>In his other hand, and where that points.</summary>
        public string? Other { get; init; }
        public double OtherPoints { get; init; } = 200;
        /// <summary>The ground is a habit.</summary>
        public bool Floats { get; init; }
        /// <summary>How he throws himself into it, if not as everybody does.</summary>
        public Blow? Blow { get; init; }
    }

    /// <summary>What he does for it: so he gathers himself, and so far he goes for a moment.</summary>
    /// <param name="Trails">How much what he holds lags behind his hand then.</param>
    sealed record Blow(Func<Pose, Pose> Winds, Func<Pose, Pose> Strikes, double Trails = 70);

    static readonly Pose
        // the string at the chin, aiming down from a height: so bow, string and arrow are free of the head
        Aim = new() { Near = 74, NearLong = 1.04, Far = 70, FarLong = 0.5, Body = 8, Head = -6, LegNear = 34, LegFar = -22, Look = 3 },
        Aloft = new() { Near = 127, NearLong = 1.06, Far = -26, FarLong = 0.72, Body = 5, Head = 6, LegNear = 16, LegFar = -18, Look = 2 },
        Lunge = new() { Near = 98, NearLong = 1.06, Far = -104, FarLong = 0.95, Body = -8, Head = 7, LegNear = 42, LegFar = -38, X = -5, Y = 3, Look = 3 },
        Leap = new() { Near = 136, NearLong = 1.06, Far = -124, FarLong = 1.04, Body = -9, Head = 8, LegNear = 58, LegFar = -46, Y = -17, Look = 3 },
        Shouldered = new() { Near = 104, NearLong = 0.62, Far = -30, FarLong = 0.7, Body = 6, Head = 3, LegNear = 20, LegFar = -8, Look = 1 },
        Planted = new() { Near = 84, NearLong = 0.9, Far = -116, FarLong = 1.04, Body = -3, Head = 5, LegNear = 14, LegFar = -22, Look = 3 },
        Offering = new() { Near = 112, NearLong = 1.02, Far = -58, FarLong = 0.6, Body = -11, Head = 12, LegNear = 10, LegFar = -34, Look = 2 },
        Hurling = new() { Near = 90, NearLong = 1.04, Far = -142, FarLong = 1.02, Body = 15, Head = -8, LegNear = 52, LegFar = -12, Look = 3 },
        Crouched = new() { Near = 66, NearLong = 1.04, Far = -136, FarLong = 1.04, Body = -24, Head = 20, LegNear = 54, LegFar = -52, Y = 7, Breath = 0.95, Look = 3 },
        // both hands on what he holds
        Sworn = new() { Near = 56, NearLong = 0.92, Far = 62, FarLong = 1.04, Head = 3, LegNear = 18, LegFar = -20, Look = 2 },
        Dancing = new() { Near = 128, NearLong = 0.92, Far = -96, FarLong = 0.9, Body = 10, Head = -7, LegNear = 4, LegFar = -62, Look = 2 };

    /// <summary>From behind his back over his head, with all his weight.</summary>
    static readonly Blow Swings = new(
        static pose => pose with { Near = pose.Near + 100, NearLong = 0.86, Far = 40, FarLong = 0.8, Body = 15, Head = -8, LegNear = 6, LegFar = -10, X = 5, Y = 8, Breath = 0.9 },
        static pose => pose with { Near = pose.Near - 16, NearLong = 1.12, Far = pose.Far - 18, Body = pose.Body - 12, Head = pose.Head + 6, LegNear = pose.LegNear + 10,
            LegFar = pose.LegFar - 12, X = -7, Breath = 1.08 });

    /// <summary>Up from below, until the string is at his chin.</summary>
    static readonly Blow Draws = new(
        static pose => pose with { Near = 14, NearLong = 0.8, Far = 30, FarLong = 0.9, Body = -20, Head = 16, LegNear = 10, LegFar = -14, Y = 9, Breath = 0.9 },
        static pose => pose with { Near = pose.Near + 9, NearLong = 1.12, Far = pose.Far - 6, FarLong = 0.42, Body = pose.Body + 11, Head = pose.Head - 5,
            LegNear = pose.LegNear + 10, LegFar = pose.LegFar - 8, X = 4, Breath = 1.08 },
        -50);

    static readonly Blow
        // out of the hay below and up with it
        Scoops = new(static pose => pose with { Near = 34, NearLong = 1.06, Far = 52, FarLong = 0.9, Body = -30, Head = 20, LegNear = 30, LegFar = -30, Y = 9, Breath = 0.92 },
            static pose => pose with { Near = pose.Near + 22, NearLong = 1.12, Far = pose.Far - 20, Body = 14, Head = -8, LegNear = pose.LegNear + 8, Y = -9, Breath = 1.1, Shadow = 0.8 }, -90),
        // down to whoever lies there, and up with him
        Lifts = new(static pose => pose with { Near = 30, Far = -24, FarLong = 1.06, Body = 6, Head = 10, LegNear = 34, LegFar = -34, Y = 13, Breath = 0.8 },
            static pose => pose with { Near = pose.Near + 14, Far = pose.Far - 38, FarLong = 1.12, Body = pose.Body + 7, Head = -6, Y = -6, Breath = 1.12, Shadow = 0.85 }, 14),
        // both out of her belt at once
        Bares = new(static pose => pose with { Near = 24, NearLong = 0.66, Far = 26, FarLong = 0.66, Body = -20, Head = 18, LegNear = 12, LegFar = -14, Y = 10, Breath = 0.88 },
            static pose => pose with { Near = pose.Near + 20, NearLong = 1.12, Far = pose.Far - 24, FarLong = 1.12, Body = 6, Head = -7, LegNear = pose.LegNear + 10,
                LegFar = pose.LegFar - 10, Y = -8, Breath = 1.1, Shadow = 0.8 },
            -80),
        // once all around
        Ladles = new(static pose => pose with { Near = pose.Near + 190, NearLong = 1, Far = 60, FarLong = 0.9, Body = 20, Head = -10, LegNear = 4, LegFar = -16, X = 7, Y = 9, Breath = 0.9 },
            static pose => pose with { Near = pose.Near - 14, NearLong = 1.14, Far = pose.Far - 22, Body = pose.Body - 13, Head = pose.Head + 8,
                LegNear = pose.LegNear + 10, LegFar = pose.LegFar - 14, X = -10, Breath = 1.06 },
            180),
        // down among the bushes, then up, and there is the string at his chin
        Hunts = new(static pose => pose with { Near = 40, NearLong = 0.62, Far = 46, FarLong = 0.8, Body = -32, Head = 26, LegNear = 44, LegFar = -42, Y = 13, Breath = 0.86 },
            static pose => pose with { Near = pose.Near + 12, NearLong = 1.14, Far = pose.Far - 8, FarLong = 0.4, Body = pose.Body + 12, Head = pose.Head - 5,
                LegNear = pose.LegNear + 12, LegFar = pose.LegFar - 10, X = 5, Y = -4, Breath = 1.1 },
            -34),
        // held to her heart, and then under everybody's nose
        Prescribes = new(static pose => pose with { Near = 48, NearLong = 0.5, Far = 44, FarLong = 0.6, Body = 17, Head = -10, LegNear = 4, LegFar = -8, X = 6, Y = 7, Breath = 0.9 },
            static pose => pose with { Near = pose.Near + 8, NearLong = 1.3, Far = pose.Far - 34, FarLong = 1, Body = -20, Head = 16, LegNear = 30, LegFar = -40, X = -9, Breath = 1.06 }, 52);

    static readonly Dictionary<int, Feat> Own = new()
    {
        // the bottle is free of her head
        [0] = new(Offering with { Near = 88, NearLong = 1.3, Body = -3, Head = 4 }, 128) { Blow = Prescribes },
        [1] = new(Aim with { LegNear = 44, LegFar = -40, Body = 12, Y = 2 }, 62) { Held = "FireBow" }, [2] = new(Leap with { Near = 128 }, 160) { Blow = Scoops },
        [3] = new(Planted with { Near = 48 }, 178) { Blow = Lifts }, [4] = new(Leap, 165) { Blow = Bares },
        [5] = new(Planted, 176), [6] = new(Leap, 158) { Held = "LitBomb" }, [7] = new(Lunge with { Near = 118, Far = -128, Body = 15, Head = -12 }, 150) { Blow = Ladles },
        [8] = new(Aim, 66) { Held = "DrawnBow", Blow = Hunts }, [9] = new(Lunge, 112),
        [10] = new(Crouched, 96), [11] = new(Dancing, 176), [12] = new(Aloft, 168), [13] = new(Leap, 150) { Floats = true }, [14] = new(Crouched, 150),
        [15] = new(Planted with { Far = -26, FarLong = 0.72, Body = 6, Head = -5 }, 176), [16] = new(Leap, 150), [17] = new(Dancing, 150),
        [18] = new(Hurling, 90) { Held = "", Other = "Tongs", OtherPoints = 210 }, [19] = new(Lunge with { Near = 118 }, 140),
        [20] = new(Leap, 175), [21] = new(Sworn, 2), [22] = new(Dancing, 172), [23] = new(Offering, 172), [24] = new(Leap with { Near = 112, Far = -112 }, 128),
        [25] = new(Dancing, 150) { Other = "Fan", OtherPoints = 260 }, [26] = new(Aloft with { Near = 112 }, 116), [27] = new(Lunge, 96),
        [28] = new(Planted with { Far = -22, FarLong = 0.74, Body = 7, Head = -4, LegFar = -30 }, 182), [29] = new(Leap, 160),
        [30] = new(Aim with { Near = 100, NearLong = 1.1, Far = -20, FarLong = 0.8, Body = 4 }, 92),
        [31] = new(Offering with { Near = 100, Far = -16, FarLong = 0.66, Body = -21, Head = 19, LegFar = -44 }, 150),
        [32] = new(Aim with { LegNear = 8, LegFar = -58, Body = -4, Head = 4 }, 78) { Held = "DrawnBow" }, [33] = new(Leap with { Near = 108 }, 130) { Floats = true },
        [34] = new(Aloft with { Near = 112, Far = -136, FarLong = 1.04, LegFar = -50 }, 140),
        [35] = new(Dancing with { Near = 104 }, 150), [36] = new(Crouched, 118), [37] = new(Aloft, 176), [38] = new(Dancing, 168),
        [39] = new(Hurling, 90) { Held = "", Other = "Trunk", OtherPoints = 205 },
        [40] = new(Lunge, 112), [41] = new(Crouched, 130), [42] = new(Offering, 120), [43] = new(Aloft, 160), [44] = new(Dancing with { Near = 74 }, 2),
        [45] = new(Crouched, 90) { Other = "Dagger", OtherPoints = 230 }, [46] = new(Leap, 130),
        [47] = new(Sworn with { Near = 98, NearLong = 1, Far = -118, FarLong = 0.98, Body = 9, Head = -7 }, 138), [48] = new(Offering, 176), [49] = new(Crouched, 128),
    };

    /// <summary>What he does on his poster, and how he gets there.</summary>
    public static Movement[] Of(Hero hero)
    {
        // Friends from the garden strike nobody: they show what they have.
        var feat = Own.GetValueOrDefault(hero.Id) ?? new(Offering, 168) { Blow = Prescribes };
        string held = feat.Held ?? hero.Weapon;
        Pose Hold(Pose pose, double trails = 0) => pose with
        {
            Hand = Turned(held, feat.Points + trails) - pose.Near - pose.Body, HandFar = feat.Other == null ? 0 : Turned(feat.Other, feat.OtherPoints + trails) - pose.Far - pose.Body,
        };
        bool floats = feat.Floats && feat.Pose.Y < -9;
        var stands = feat.Pose.Y < -9 && !floats ? Landed(feat.Pose) : feat.Pose;
        var pose = Hold(hero.Look.LegLong < 1 && !floats ? Upright(stands) : stands);
        return [.. new[] { floats ? Floating(pose) : Tense(pose), Habit(pose, held),
            Flourish(pose, feat.Blow ?? (held.EndsWith("Bow", StringComparison.Ordinal) ? Draws : Swings),
                Hold) }.Select(move => move with { Tool = held, ToolFar = feat.Other })];
    }

    /// <summary>He gathers himself and throws himself into it. The game counts on the moment of the blow; what comes after it swings out.</summary>
    static Movement Flourish(Pose pose, Blow blow, Func<Pose, double, Pose> hold)
    {
        const double seconds = 1.2, strikes = 0.36;
        var (winds, full) = (hold(blow.Winds(pose), blow.Trails), hold(blow.Strikes(pose), -12));
        Pose Between(double part) => pose with
        {
            Near = pose.Near + part * (full.Near - pose.Near), Far = pose.Far + part * (full.Far - pose.Far), Body = pose.Body + part * (full.Body - pose.Body),
            Head = pose.Head + part * (full.Head - pose.Head), Breath = 1 + part * 0.07,
        };
        return new("Flourish", seconds, (0, pose), (0.2 / seconds, winds), ((strikes - 0.07) / seconds, winds with { Body = winds.Body * 1.15, Y = winds.Y + 1 }),
            (strikes / seconds, full), ((strikes + 0.08) / seconds, full),
            (0.62 / seconds, Between(-0.45)), (0.82 / seconds, Between(0.22)), (1, pose)) { Face = "Face_Glad" };
    }

    /// <summary>What goes to somebody's mouth, be it to taste or to blow.</summary>
    static readonly string[] Tasted = ["Ladle", "Bottle", "Flask", "Carrot", "BubbleRing"];

    /// <summary>What he does whenever he is pleased with himself: he tastes what he has, salutes with his free hand, or has a look at what he works with and puts it over his shoulder.</summary>
    static Movement Habit(Pose pose, string held)
    {
        Pose Hold(Pose how, double points) => how with { Hand = Turned(held, points) - how.Near - how.Body };
        var (first, then) = 0 switch
        {
            _ when Tasted.Contains(held) => (Hold(new() { Near = 92, NearLong = 0.98, Far = -18, FarLong = 0.8, Body = 3, Head = 6, LegNear = 8, LegFar = -8 }, 208),
                Hold(new() { Near = 112, NearLong = 1.05, Far = -124, FarLong = 1.04, Body = 5, Head = -4, Y = -7, LegNear = 16, LegFar = -26, Breath = 1.08, Shadow = 0.85 }, 168)),
            _ when held.Length == 0 || held.EndsWith("Bow", StringComparison.Ordinal) =>
                (Hold(new() { Near = 40, Far = 40, Body = -16, Head = 12, LegNear = 10, LegFar = -12, Y = 5, Breath = 0.94 }, 60),
                Hold(new() { Near = 52, NearLong = 1.04, Far = -158, FarLong = 0.92, Body = 7, Head = -3, LegNear = 12, LegFar = -14, Breath = 1.05 }, 70)),
            _ => (Hold(new() { Near = 82, NearLong = 0.9, Far = -20, FarLong = 0.8, Body = -8, Head = 8, LegNear = 10, LegFar = -10, Y = 2 }, 176),
                Hold(new() { Near = 122, NearLong = 0.88, Far = -34, FarLong = 0.66, Body = 10, Head = 1, LegNear = 28, LegFar = -10, Breath = 1.06 }, 190)),
        };
        return new("Habit", 1.15, (0, pose), (0.16, first), (0.42, first with { Nod = 1.5, Breath = first.Breath + 0.03 }), (0.54, then),
            (0.86, then with { Breath = then.Breath + 0.02 }), (1, pose)) { Face = Tasted.Contains(held) ? "Face_Sleep" : "Face_Glad" };
    }

    /// <summary>How a thing must be turned to point there. Bows are drawn aiming to the left, feathers point back, all else points down.</summary>
    static double Turned(string thing, double points) => Tools.All.FirstOrDefault(tool => tool.Name == thing) is not { } held
        ? 0 : points - held.Turn - (thing.EndsWith("Bow", StringComparison.Ordinal) ? 90 : held.Turn < 0 ? 180 : 0);

    static Movement Floating(Pose pose) => Movement.Loop("Feat", 2.8, (0, pose with { Shadow = 0.8 }),
        (0.5, pose with { Y = pose.Y - 5, Near = pose.Near + 4, Far = pose.Far - 5, LegNear = pose.LegNear - 8, LegFar = pose.LegFar + 8, Pack = 9,
            Shadow = 0.7 })) with { Face = "Face_Glad" };

    /// <summary>With short legs below long clothes: in a wide stride one would see nothing of a boot but its tips.</summary>
    static Pose Upright(Pose pose) => pose with { Body = Math.Clamp(pose.Body * 0.6, -6, 9), Head = Math.Clamp(pose.Head * 0.6, -8, 6),
        LegNear = Math.Min(pose.LegNear, 17), LegFar = Math.Max(pose.LegFar, -17), Y = Math.Min(pose.Y, 0.5) };

    /// <summary>Whoever leaps has come down, and stands there as wide as he leapt.</summary>
    static Pose Landed(Pose pose) => pose with { Y = 4, LegNear = 40, LegFar = -38 };

    /// <summary>He holds the moment and breathes. Then he has a look at what is told about him, and a free hand or a foot has something to say to it.</summary>
    static Movement Tense(Pose pose)
    {
        var full = pose with { Near = pose.Near + 6, Hand = pose.Hand - 4, Far = pose.Far - 5, Body = pose.Body * 1.15, Pack = 7, Breath = pose.Breath + 0.035, Head = pose.Head - 2 };
        // what he holds is in his way of saying it
        var plays = full with { Near = pose.Near - 5, Hand = pose.Hand + 13, Nod = pose.Nod + 1.5 };
        var isFree = pose.Far < -20;
        var glance = pose with { Look = -3, Head = pose.Head + 6, Nod = pose.Nod - 1, Far = isFree ? pose.Far + 12 : pose.Far };
        var says = glance with { Far = isFree ? pose.Far - 20 : pose.Far, LegFar = isFree ? pose.LegFar : pose.LegFar - 12, Breath = pose.Breath + 0.02 };
        return Movement.Loop("Feat", 6.4, (0, pose), (0.125, full), (0.25, pose), (0.31, plays), (0.36, full), (0.41, plays), (0.5, pose), (0.56, glance), (0.62, says),
            (0.68, glance), (0.74, says), (0.82, glance), (0.88, pose), (0.94, full)) with { Face = "Face_Glad" };
    }
}
