/*
 * Puts together the movements that ShowCast gives to its people: some borrowed by name from the
 * village, then those made here. A movement is a list of keys, each a moment and a Pose, and poses
 * needed more than once are fields that the movements vary. Static fields are filled from top to
 * bottom, so the poses must stand above Own, and Own, Borrowed and Things above All; otherwise
 * they would still be null when read.
 */
namespace Brindlemoor.Art;

/// <summary>How people act at the market's cart. What is in their hands is chosen by the scene.</summary>
static class ShowMoves
{
    /// <summary>
    /// Bow starts and ends with it. Between them two equal keys keep him bent from 0.525 to 0.975
    /// of its 1.5 seconds.
    /// </summary>
    static readonly Pose Stand = new();

    /// <summary>
    /// Moments are shares of the whole length, not seconds: the second key of Dread, at 0.5 of 0.24
    /// seconds, comes after 0.12.
    /// </summary>
    static Movement Loop(string name, double seconds, params (double, Pose)[] keys) => Movement.Loop(name, seconds, keys);
    /// <summary>One pose that breathes.</summary>
    static Movement Hold(string name, Pose pose, double seconds = 1.8) =>
        Loop(name, seconds, (0, pose), (0.5, pose with { Breath = pose.Breath * 1.02, Nod = pose.Nod - 1, Near = pose.Near + 2, Far = pose.Far - 2 }));

    /// <summary>
    /// SitGlad and SitOffer change only arms, head and body, so legs, height and shadow stay the
    /// same when one follows the other.
    /// </summary>
    internal static readonly Pose Seated = new() { LegNear = 84, LegFar = 76, StepNear = new(-5, 8), StepFar = new(-7, 8), Y = 13, Near = 20, Far = -16, Shadow = 1.2 };
    static readonly Pose Flat = new() { Lie = -84, Slide = new(58, -14), Near = 30, Far = 24, LegNear = 5, LegFar = -4, Head = 6, Shadow = 1.9 };
    static readonly Pose Deaf = new() { Near = 160, Far = -166, NearLong = 1.06, FarLong = 1.02, Head = 0, Nod = 1 };
    /// <summary>
    /// Float swings the legs against each other, 16 and -6 to -4 and 14, and sets Shadow to 0 in
    /// both keys; a key that left it out would get the Shadow of a new Pose.
    /// </summary>
    static readonly Pose Hugging = new() { Near = 74, Far = 66, FarLong = 0.9, NearLong = 0.96 };
    /// <summary>
    /// Fiddle swaps Near 74 and Hand 60 for Near 100 and Hand 34, each stroke a quarter of 1.12
    /// seconds. Both pairs add up to 134; change them together.
    /// </summary>
    static readonly Pose Stringed = new() { Near = 74, Hand = 60, Far = 98, FarLong = 0.9, Head = 10, Body = 3 };

    /// <summary>
    /// Hold adds the second key itself, halfway: Near of Show goes from 106 to 108 after 0.9
    /// seconds while Hand stays at -106. Where Hand is the negative of Near, as in Offer, Under or
    /// Stamp, the two add up to 0 in the written pose, so a change to one needs the other.
    /// </summary>
    static readonly Movement[] Own =
    [
        Hold("Show", new() { Near = 106, Hand = -106, NearLong = 1.08, Body = 3, Head = 3 }),
        Hold("Offer", new() { Near = 78, Hand = -78, Body = -5, Head = 2 }),
        Loop("Scratch", 1.1, (0, new() { Near = 152, NearLong = 1.04, Far = -10, Head = 8, Body = 3 }), (0.5, new() { Near = 163, NearLong = 1.04, Far = -10, Head = 5, Body = 3 })),
        Hold("Shrug", new() { Near = 62, Far = -62, NearLong = 0.84, FarLong = 0.84, Head = 12, Nod = 2, Breath = 1.03 }),
        Hold("Point", new() { Near = 94, Body = -3, Head = -3 }),
        Hold("Sad", new() { Near = 2, Far = -2, Body = -8, Head = -16, Nod = 3 }, 2.4),
        Hold("Glad", new() { Near = 60, Far = -60, Body = 5, Head = 10, Breath = 1.04 }, 0.6),
        Hold("Gasp", new() { Near = 70, Far = -70, Body = 12, Head = 8, LegNear = 12, LegFar = -8, X = 4 }),
        Loop("Dread", 0.24, (0, new() { Near = 146, Far = -146, Body = 9, Head = 8, X = 3, LegNear = 10, LegFar = -8 }),
            (0.5, new() { Near = 152, Far = -152, Body = 9, Head = 8, X = 4.4, LegNear = 10, LegFar = -8 })) with { Face = "Face_Cold" },
        Hold("Ears", Deaf) with { Face = "Face_Cold" },
        Hold("EarsGlad", Deaf with { Head = 5 }, 0.9),
        new("Bow", 1.5, (0, Stand), (0.35, new() { Near = 50, Far = -40, Body = -38, Head = -10, LegNear = 4, X = 6 }),
            (0.65, new() { Near = 50, Far = -40, Body = -38, Head = -10, LegNear = 4, X = 6 }), (1, Stand)),
        Movement.Gait("Tiptoe", 1.0, 20, 0.56, 17, 4, -9,
            (t, q) => q with { Near = 66 + 6 * Math.Sin(Math.Tau * t), Far = 52 - 6 * Math.Sin(Math.Tau * t), NearLong = 0.84, FarLong = 0.84, Head = 6 }),
        Loop("Ring", 0.7, (0, new() { Near = 78, Hand = -62, Far = -24, Body = -6, Head = 8, Breath = 0.97, LegNear = 6 }),
            (0.5, new() { Near = 112, Hand = -128, Far = -44, Body = 7, Head = -5, Breath = 1.03, LegFar = -8 })),
        Hold("Blow", new() { Near = 104, NearLong = 0.9, Hand = 26, Body = 12, Head = 8, Breath = 1.05 }),
        Loop("Reach", 0.62, (0, new() { Near = 150, Far = 140, Y = 6, Breath = 0.93, LegNear = 10, LegFar = -10 }),
            (0.45, new() { Near = 172, Far = 164, NearLong = 1.1, FarLong = 1.1, Y = -26, Breath = 1.07, Head = 10, LegNear = 8, LegFar = -14 })),
        Hold("Sit", Seated, 2.4),
        Hold("SitGlad", Seated with { Near = 66, Far = -60, Head = 10, Body = 4 }, 0.8),
        Hold("SitOffer", Seated with { Near = 70, Hand = -70, Body = -6 }, 2.2),
        Loop("Nap", 3, (0, Flat), (0.5, Flat with { Breath = 1.06, Head = 3 })) with { Face = "Face_Sleep" },
        Hold("Hug", Hugging, 1.6),
        Loop("Float", 2, (0, Hugging with { LegNear = 16, LegFar = -6, Body = 4, Shadow = 0 }), (0.5, Hugging with { LegNear = -4, LegFar = 14, Body = -3, Shadow = 0 })),
        Loop("Drift", 3, (0, new() { Near = 30, Far = -50, LegNear = 20, LegFar = 10, Body = -4, Shadow = 0 }), (0.5, new() { Near = 38, Far = -58, LegNear = 26, LegFar = 4, Body = -1, Shadow = 0 })),
        // He sways with the tune, a stroke to each side, and taps his foot.
        Loop("Fiddle", 1.12, (0, Stringed with { Body = 9, Head = 16, LegFar = -5 }),
            (0.25, Stringed with { Near = 100, Hand = 34, Body = 3, Head = 8, Breath = 0.96, LegNear = 3 }),
            (0.5, Stringed with { Body = -6, Head = 2, LegNear = 13 }),
            (0.75, Stringed with { Near = 100, Hand = 34, Body = 1, Head = 13, Breath = 0.96 })),
        Loop("Stamp", 0.62, (0, new() { Near = 118, Hand = -118, Far = 40, Body = 5 }), (0.45, new() { Near = 58, Hand = -58, Far = 44, Body = -14, Head = 5, Nod = 2 }),
            (0.6, new() { Near = 60, Hand = -60, Far = 44, Body = -13, Head = 5, Nod = 2 })),
        Loop("Toss", 0.7, (0, new() { Near = -20, Body = 6 }), (0.35, new() { Near = 130, Body = -10, Head = 4, LegNear = 12, LegFar = -8 }), (0.6, new() { Near = 104, Body = -8 })),
        Hold("Crouch", new() { Near = 60, Hand = -40, Far = 40, Body = -34, Head = 16, LegNear = 12, LegFar = -12, Y = 5 }),
        Hold("Under", new() { Near = 158, Hand = -158, NearLong = 1.1, Head = 2 }),
        Hold("Stretched", new() { Near = 92, Far = -92, Body = -2, Head = -4 }),
        Hold("Cosy", new() { Near = 70, Far = 60, NearLong = 0.8, FarLong = 0.8, Body = -8, Head = -4 }, 1.2),
    ];

    /// <summary>
    /// All joins this list and Own without looking for duplicates, so a name must not stand in
    /// both.
    /// </summary>
    static readonly string[] Borrowed = ["Idle", "Walk", "Run", "Cheer", "Wave", "Warm", "Look", "Shiver", "Tired", "Pull", "Push", "Cook"];
    /// <summary>
    /// Not movements: Stamp here is a thing and shares nothing but its name with the movement in
    /// Own.
    /// </summary>
    static readonly string[] Things = ["Mitten", "Ladle", "Bell", "Umbrella", "Parcel", "Stamp", "Violin", "Carrot", "Lantern", "Torch", "Door", "Snuffer", "Sword", "Flask", "Bowl", "Stick"];

    public static readonly Repertoire All = new([.. VillageMoves.Named(Borrowed), .. Own]) { Also = Things };
}
