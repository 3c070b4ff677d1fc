/*
 * Builds the library of named movements for villagers, out of poses set at moments of a cycle.
 * Shared poses come first, and the movements vary them using "with", either directly or through
 * the helpers Swing, Rub, Strewing and Trembling. They are gathered in the arrays Life, Carrying
 * and Trades, from which All, Visiting and Named choose. Static fields are set from top to bottom,
 * so a pose must stand above the movements that use it, and the arrays above the repertoires.
 * Names are plain strings that Visiting and Named compare exactly.
 */
namespace Brindlemoor.Art;

/// <summary>What villagers do all day. Every work strikes with the event "attack", at which dust, sparks and chips fly.</summary>
public static class VillageMoves
{
    /// <summary>
    /// The number before each pose is a share of the whole length, not a time in seconds: in Sleep,
    /// which lasts 3.4 seconds, the key at 0.5 comes after 1.7. Events and Thrown use the same
    /// shares, so a change of length moves them along with the poses. Keys are listed in rising
    /// order from 0. Loops give no key at 1, whereas the movements made with "new" do. Callers add
    /// tools, face and events afterwards through "with", which yields a changed copy.
    /// </summary>
    static Movement Loop(string name, double seconds, params (double, Pose)[] keys) => Movement.Loop(name, seconds, keys);

    /// <summary>
    /// The pose with nothing set, so it holds whatever Pose takes as its defaults. Idle, Collapse,
    /// Peek, Plant, Stretch and Snowball begin with it, which lets them follow one another without
    /// a jump. Changing it shifts the start of them all. It has to come before the fields that read
    /// it, since an initializer further up would find it not yet set.
    /// </summary>
    static readonly Pose Stand = new();

    /// <summary>
    /// Two keys are enough for quiet breathing: at 0.5, after 1.3 seconds, the chest is at its
    /// widest, the arms are spread by 11 to either side and the head has sunk by a degree. The same
    /// movement goes plain into Visiting, but into All only after Aside has been applied, so the
    /// two repertoires hold different versions under one name.
    /// </summary>
    public static readonly Movement Idle = Loop("Idle", 2.6,
        (0, Stand), (0.5, new() { Breath = 1.02, Near = 11, Far = -11, Nod = -1, Head = -1 }));

    /// <summary>Suits a speed of 1.5 units a second.</summary>
    public static readonly Movement Walk = Movement.Gait("Walk", 0.4, 23.6, 0.5, 5, 2, -5);
    /// <summary>Suits a speed of 2.8 units a second.</summary>
    public static readonly Movement Run = Movement.Gait("Run", 0.32, 28, 0.4, 7, 2.6, -14,
        (t, q) => q with { Near = 30 + 44 * Math.Sin(Math.Tau * (t - 0.18)), Far = 14 - 44 * Math.Sin(Math.Tau * (t - 0.18)), NearLong = 0.86, FarLong = 0.86 });

    /// <summary>Up, a short wait, and down with the whole body; the blow lands at half time.</summary>
    static Movement Swing(string name, string tool, double seconds, Pose up, Pose down, string? far = null) => Loop(name, seconds,
        (0, up with { Body = up.Body * 0.5, Near = up.Near - 18 }), (0.3, up), (0.4, up with { Near = up.Near + 6 }), (0.5, down),
        (0.6, down with { Near = down.Near + 5, Breath = 0.98 }), (0.72, down))
        with { Tool = tool, ToolFar = far, Events = [(0.5, "attack")] };

    /// <summary>To and fro at something in front.</summary>
    static Movement Rub(string name, string tool, double seconds, Pose one, Pose other, string? far = null) =>
        Loop(name, seconds, (0, one), (0.5, other)) with { Tool = tool, ToolFar = far, Events = [(0.5, "attack")] };

    /// <summary>
    /// The raised end of a blow, for Split and Mine. Swing makes further keys from such a pose: for
    /// Mine it starts with Body halved from 8 to 4 and Near at 136 - 18 = 118, reaches this pose at
    /// 0.3, draws back to 142 at 0.4 and strikes at 0.5, which is 0.6 seconds into its 1.2. The
    /// small extra lift just before the blow gives it weight. A change here therefore shows in
    /// several keys of both movements.
    /// </summary>
    static readonly Pose AxeUp = new() { Near = 136, Far = 122, Hand = -30, Body = 8, Head = 2, LegNear = 9, LegFar = -9, Y = -1 };
    /// <summary>
    /// The landed end of the blow. In Split the axe rebounds from Near 52 to 58 after each of the
    /// first two blows; the third is raised higher, to 150, and goes deeper, with Body at -20 and
    /// Near at 46. Its blows fall at 0.21, 0.49 and 0.82 of 2.7 seconds, that is after about 0.57,
    /// 1.32 and 2.21. Each of these shares stands once as a key and once as an event, so move both
    /// together, or the chips will fly before or after the axe lands.
    /// </summary>
    static readonly Pose AxeDown = new() { Near = 52, Far = 62, Hand = -42, Body = -15, Head = 6, Nod = 2, LegNear = 12, LegFar = -10, Y = 2, Breath = 0.98 };

    /// <summary>Splitting a log on the block: two blows, and a third that parts it.</summary>
    static readonly Movement Split = Loop("BoCui", 2.7,
        (0, AxeDown with { Near = 60 }), (0.13, AxeUp), (0.17, AxeUp with { Near = 141 }), (0.21, AxeDown), (0.27, AxeDown with { Near = 58 }),
        (0.41, AxeUp), (0.45, AxeUp with { Near = 141 }), (0.49, AxeDown), (0.55, AxeDown with { Near = 58 }),
        (0.72, AxeUp with { Near = 146, Y = -4, Body = 12 }), (0.78, AxeUp with { Near = 150, Y = -5, Body = 13 }), (0.82, AxeDown with { Body = -20, Near = 46, Y = 4 }),
        (0.9, AxeDown with { Y = 3 }))
        with { Tool = "Axe", Events = [(0.21, "attack"), (0.49, "attack"), (0.82, "attackMax")] };

    /// <summary>
    /// The pose of rest with a spear: Throw begins and ends in it, and Idle_Spear and Idle_Crook
    /// breathe around it. Those two raise Near from 52 to 55 and lower Hand from 34 to 31, so the
    /// sum stays 86 while the arm moves. Keep that balance when you change one of the two numbers.
    /// Since Throw returns to this very pose, it passes into Idle_Spear without a jerk.
    /// </summary>
    static readonly Pose SpearReady = new() { Near = 52, Far = -14, Hand = 34, LegNear = 4, LegFar = -4 };

    /// <summary>
    /// Played once rather than looped, so it is made with "new" and its keys run right up to 1,
    /// back in SpearReady. The arm draws back until 0.42 and whips forward by 0.52, while Body
    /// turns from 17 to -16. The spear leaves at 0.5, after 0.45 seconds, when most of that stroke
    /// is done. Thrown and the event both carry this share, and both must stay between those two
    /// keys for the spear to part from a moving hand. Hand takes back nearly all of Near up to
    /// there: 132 - 132, 138 - 140, 78 - 78.
    /// </summary>
    static readonly Movement Throw = new("PhiGiao", 0.9,
        (0, SpearReady), (0.3, new() { Near = 132, Far = 84, Hand = -132, Body = 15, Head = -6, LegNear = 22, LegFar = -12, X = 4 }),
        (0.42, new() { Near = 138, Far = 90, Hand = -140, Body = 17, Head = -7, LegNear = 24, LegFar = -12, X = 5 }),
        (0.52, new() { Near = 78, Far = -30, Hand = -78, Body = -16, Head = 6, LegNear = 20, LegFar = -24, X = -7 }),
        (0.7, new() { Near = 42, Far = -34, Body = -14, Head = 5, LegNear = 18, LegFar = -20, X = -6 }), (1, SpearReady))
        { Tool = "Spear", Thrown = 0.5, Events = [(0.5, "attack")] };

    /// <summary>On the back, along a bed: its head end is on the right and nearer to the viewer.</summary>
    static readonly Pose InBed = new() { Lie = -69, Slide = new(44, -12), Near = -36, Far = 38, LegNear = 2, LegFar = -4, Head = -7, Shadow = 0 };

    /// <summary>
    /// Flat on the ground, unlike InBed, which lies less steeply and has no shadow. DuocCong lifts
    /// it by changing Slide from -14 to -52 and -56 and drops the shadow, as the body is then off
    /// the ground. Collapse reaches it at 0.7, springs back to -78 at 0.8 and settles again, which
    /// reads as a small bounce. Its last key, with Near 48 and Far 10, is also the first of Faint,
    /// so that one can follow the other unnoticed. Change those numbers in both.
    /// </summary>
    static readonly Pose Lying = new() { Lie = -84, Slide = new(58, -14), Near = 22, Far = 16, LegNear = 5, LegFar = -4, Head = 5, Shadow = 1.9 };

    /// <summary>On the ground with the knees drawn up and the arms around them, in the snow that has drifted over him.</summary>
    static readonly Pose Huddled = new() { Near = -50, Far = 54, LegNear = 66, LegFar = 58, StepNear = new(-2, 4), StepFar = new(-4, 4), Y = 13, Body = -3, Head = -7, Nod = 5, Shadow = 1.2 };

    /// <summary>Trembles, and stops for a breath that one sees.</summary>
    static IEnumerable<(double, Pose)> Trembling()
    {
        // The shakes fill the first 0.7 of the cycle. With 14 of them they come 0.05 apart, from 0
        // to 0.65, which is one every 0.12 seconds in the 2.4 seconds of Huddle. Whatever the
        // number, the last one stays below 0.7 and so ahead of the key at 0.78. Keep it even, so
        // that the sides alternate right through to the last shake, which is then on the right.
        const int shakes = 14;
        // Even steps lean to -1.1 with the head at -5, odd ones to 1.1 with the head at -9, so
        // head and body never shake quite alike. The product 0.7 * i is worked out first and is a
        // double; written as i / shakes, the division would be between whole numbers and give 0
        // each time, putting all the shakes at the start.
        for (var i = 0; i < shakes; i++) yield return (0.7 * i / shakes, Huddled with { X = i % 2 == 0 ? -1.1 : 1.1, Head = i % 2 == 0 ? -5 : -9, Breath = 0.98 });
        // The trembling stops here: X is no longer set, so the body returns to the middle, the
        // chest fills to 1.05 and the head comes up to 2. Huddle sends its "breath" event at 0.8,
        // just 0.05 seconds later, when the chest begins to empty. Shift the two together, or the
        // cloud will come out while he is still breathing in.
        yield return (0.78, Huddled with { Breath = 1.05, Head = 2, Nod = 1 });
        // Breathed out, with the head sinking again. The remaining 0.08 of the cycle, about 0.19
        // seconds, leads back to the first shake. Keys have to be yielded in rising order, because
        // the spread in Huddle copies them into its array just as they come.
        yield return (0.92, Huddled with { Breath = 0.97, Head = -6 });
    }

    /// <summary>
    /// The legs of somebody on a stool, for Eat_Blow, Sit_Talk, Sit_Laugh and Sit_Listen. Eat and
    /// Sit write the same legs, steps, Y and Shadow out in full, so a stool of another height needs
    /// changes there too. Keys that leave NearLong and FarLong alone keep the shortened arms of
    /// 0.8. In Eat_Blow the breath leaves at 0.22 and 0.58, each time between a full chest, at 0.14
    /// and 0.5, and an empty one, at 0.34 and 0.7.
    /// </summary>
    static readonly Pose Sitting = new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, NearLong = 0.8, FarLong = 0.8, Body = -3 };

    /// <summary>The weight on one leg and a hand on the hip; an arm that shows the way; the face in the falling snow.</summary>
    static readonly Pose Easy = new() { Near = 30, NearLong = 0.92, Far = 16, FarLong = 0.58, Body = 7, LegNear = 18, LegFar = -3, X = 2 },
        Showing = new() { Near = 108, NearLong = 1.06, Far = 16, FarLong = 0.58, Body = 7, Head = -8, LegNear = 14, LegFar = -8, Look = 2 },
        Skyward = new() { Near = 118, Far = -38, Body = 11, Head = 12, LegNear = 10, LegFar = -8, Lift = 4 },
        Cupping = new() { Near = 60, Far = 64, NearLong = 0.7, FarLong = 0.74, Hand = -60, Body = -3, Head = -4, LegNear = 8, LegFar = -4 },
        Drinking = new() { Near = 96, Far = 96, NearLong = 0.58, FarLong = 0.62, Hand = -120, Body = 7, Head = 9, LegNear = 8, LegFar = -4, Lift = 1 },
        Away = new() { IsAway = true, Near = -16, Far = 16, NearLong = 0.45, FarLong = 0.45 },
        Behind = Away with { StepNear = new(1, -9), StepFar = new(-1, -9), Y = -1, Shadow = 0 },
        Hoping = new() { Near = 84, Hand = -66, Far = 16, FarLong = 0.58, Body = -6, Head = -4, LegNear = 8, LegFar = -8 },
        Low = new() { LegNear = 74, LegFar = 56, StepNear = new(-2, 6), StepFar = new(-6, 6), Y = 11, Body = -9, Near = 82, Far = 76, Head = 2, Shadow = 1.15 };

    /// <summary>The arms around himself, and both hands before the mouth.</summary>
    static readonly Pose Hugging = new() { Near = -52, Far = 56, Head = 2, Nod = 1 }, AtMouth = new() { Near = 92,
        Far = 92, NearLong = 0.56, FarLong = 0.6, Body = -3, Head = -2, Nod = 1 };

    /// <summary>
    /// Slump changes only head, nod and breath, so legs and back stay still against whatever he
    /// leans on. The head drops from 20 to 25 as the chest fills to 1.05 at 0.5, and the breath is
    /// sent at that moment, 1.7 seconds into the cycle of 3.4. A changed Body or Y would break the
    /// contact with the thing behind him.
    /// </summary>
    static readonly Pose Slumped = new() { LegNear = 80, LegFar = 62, StepNear = new(-5, 8), StepFar = new(-7, 8), Y = 13, Body = 16, Head = 20, Nod = 4,
        Near = 26, Far = -52, Shadow = 1.3 };
    /// <summary>
    /// Both belong to Stuck, in 3 seconds: the arms are held out to either side until 0.36, then
    /// one hand goes to the head by 0.5 and moves between 152 and 163 twice, at 0.6 and 0.8. Shrug
    /// has the arms as mirror images, 64 and -64, and Scratching lets the far one drop to -12. The
    /// way back to the shrug is the last 0.2 of the loop, so keep that stretch free for the arm to
    /// come down.
    /// </summary>
    static readonly Pose Shrug = new() { Near = 64, Far = -64, NearLong = 0.86, FarLong = 0.86, Body = 3, Head = 10, Nod = 2, Breath = 1.03 },
        Scratching = new() { Near = 152, NearLong = 1.04, Far = -12, Head = -9, Body = -4 };
    /// <summary>
    /// Starve holds the empty bowl out in one hand and moves the other over the belly: Far goes
    /// from 38 to 52 and back twice in a cycle, once every 1.3 seconds. Halfway through, Near falls
    /// to 74 and Hand to -70, so their sum drops from 18 to 4 and the bowl sinks with the head. The
    /// keys at 0.25 and 0.75 return to this pose in all but Far.
    /// </summary>
    static readonly Pose Hollow = new() { Near = 80, Hand = -62, Far = 38, FarLong = 0.7, Body = -11, Head = -12, Nod = 3, LegNear = 5, LegFar = -5 };
    /// <summary>
    /// In Doze he sinks slowly and wakes with a start: Body goes from -15 to -19 and Head from -18
    /// to -24 over the first 0.6, about two seconds, and then both spring up to -6 and -4 within a
    /// third of a second. From 0.8 on he begins to nod off again, which leads back into this pose.
    /// The keys leave both arms and Hand as they are here, so the grip on the broom does not change
    /// while the body sways.
    /// </summary>
    static readonly Pose Dozing = new() { Near = 78, NearLong = 0.94, Hand = -84, Far = 74, FarLong = 0.92, Body = -15, Head = -18, Nod = 5, LegNear = 12, LegFar = -4 };

    /// <summary>
    /// Stooping to the ground, as a base for Dig, Plant and Snowball, each of which goes deeper in
    /// its own way: Body reaches -26 in Dig and -36 in Plant, while Snowball only lowers Y to 5 to
    /// pick up the snow. A larger Y is further down, and negative ones lift the body, as in Cheer,
    /// where he jumps to -13. Plant lets its event come at 0.45, between its two deepest keys, and
    /// Dig at 0.25, right on the deepest one.
    /// </summary>
    static readonly Pose Bend = new() { Near = 40, Far = 36, Body = -20, Head = 10, LegNear = 8, LegFar = -10, Y = 2 };

    /// <summary>
    /// What people do when they are not at work or carrying. Visiting picks five of these by name
    /// and Named picks whichever it is asked for; a renamed movement would just be missing there,
    /// with no error. All the poses used here stand above, because they are read as soon as this
    /// array is built. Where breath shows, its event should fall as the chest empties or is full,
    /// and a thrown thing should leave while the arm comes forward: in Snowball at 0.58, between
    /// Near 138 at 0.5 and Near 60 at 0.6.
    /// </summary>
    static readonly Movement[] Life =
    [
        Loop("Sleep", 3.4, (0, InBed), (0.5, InBed with { Breath = 1.045, Near = -33, Far = 35, Head = -6 })) with { Face = "Face_Sleep", Hold = "Blanket", Events = [(0.5, "breath")] },
        // carried in somebody's arms, legs and one arm dangling
        Loop("DuocCong", 1, (0, Lying with { Slide = new(46, -52), Near = 64, LegNear = 26, LegFar = 14, Head = -6, Shadow = 0 }),
            (0.5, Lying with { Slide = new(46, -56), Near = 54, LegNear = 20, LegFar = 18, Head = -9, Shadow = 0 })) with { Face = "Face_Cold" },
        // on a stool, which is as high as the hips
        Loop("Eat", 1.5,
            (0, new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, Near = 48, Far = 56, FarLong = 0.8, NearLong = 0.85,
                Hand = -50, Body = -4, Head = 4 }),
            (0.36, new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, Near = 112, Far = 56, FarLong = 0.8,
                NearLong = 0.74, Hand = -60, Body = -1, Head = -3, Nod = 1 }),
            (0.5, new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, Near = 112, Far = 56, FarLong = 0.8,
                NearLong = 0.74, Hand = -66, Body = -1, Head = -4 }),
            (0.8, new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, Near = 50, Far = 56, FarLong = 0.8,
                NearLong = 0.85, Hand = -50, Body = -4, Head = 5, Nod = 1 })) with { Tool = "Spoon", ToolFar = "Bowl", Events = [(0.36, "bite")] },
        // the soup is hot
        Loop("Eat_Blow", 2.2, (0, Sitting with { Near = 100, Far = 56, NearLong = 0.72, Hand = -58, Head = -2 }),
            (0.14, Sitting with { Near = 104, Far = 56, NearLong = 0.72, Hand = -60, Head = 5, Breath = 1.04 }),
            (0.34, Sitting with { Near = 100, Far = 56, NearLong = 0.74, Hand = -58, Head = -6, Nod = 1, Breath = 0.97 }),
            (0.5, Sitting with { Near = 104, Far = 56, NearLong = 0.72, Hand = -60, Head = 4, Breath = 1.03 }),
            (0.7, Sitting with { Near = 100, Far = 56, NearLong = 0.74, Hand = -58, Head = -6, Nod = 1, Breath = 0.97 })) with { Tool = "Spoon", ToolFar = "Bowl",
                Events = [(0.22, "breath"), (0.58, "breath")] },
        // there too, with the hands held out to the fire
        Loop("Sit", 3.2,
            (0, new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, Near = 70, Far = 62, NearLong = 0.84, FarLong = 0.8,
                Body = -3, Head = 2 }),
            (0.5, new() { LegNear = 62, LegFar = 52, StepNear = new(-8, 6), StepFar = new(-10, 6), Y = -1, Shadow = 0, Near = 78, Far = 54, NearLong = 0.84,
                FarLong = 0.8, Body = -5, Head = -3, Nod = 1 })),
        Loop("Shiver", 0.36, (0, new() { Near = -52, Far = 56, Body = -4, Head = -5, Nod = 3, X = -0.8, LegNear = -3, LegFar = 3 }),
            (0.25, new() { Near = -49, Far = 53, Body = -5, Head = -4, Nod = 3.4, X = 0.8, LegNear = -3, LegFar = 3 }),
            (0.5, new() { Near = -52, Far = 56, Body = -4, Head = -6, Nod = 3, X = -0.8, LegNear = -3, LegFar = 3 }),
            (0.75, new() { Near = -49, Far = 53, Body = -3.4, Head = -4, Nod = 3.6, X = 0.8, LegNear = -3, LegFar = 3 })) with { Face = "Face_Cold" },
        new("Collapse", 1.1, (0, Stand), (0.22, new() { Near = 20, Far = 10, Body = 6, Head = 10, LegNear = 8, LegFar = -4, X = 3 }),
            (0.42, new() { Near = 40, Far = -30, Body = -6, Head = -12, LegNear = 30, LegFar = 14, Y = 5 }), (0.7, Lying with { Near = 70, Far = -20 }),
            (0.8, Lying with { Lie = -78, Near = 52, Far = 4 }), (1, Lying with { Near = 48, Far = 10 })) { Face = "Face_Sleep", Events = [(0.66, "fall")] },
        new("Sink", 0.9, (0, new() { Near = -52, Far = 56, Body = -5, Head = -5, Nod = 3 }),
            (0.3, new() { Near = -50, Far = 52, Body = -12, Head = -10, LegNear = 16, LegFar = 4, Y = 4, Nod = 4 }), (0.65, Huddled with { Y = 16, Breath = 0.94 }),
            (1, Huddled)) { Face = "Face_Cold" },
        Loop("Huddle", 2.4, [.. Trembling()]) with { Face = "Face_Cold", Hold = "Drift", Events = [(0.8, "breath")] },
        Loop("Faint", 3.2, (0, Lying with { Near = 48, Far = 10 }), (0.45, Lying with { Near = 52, Far = 14, Breath = 1.07, Head = 8 })) with { Face = "Face_Sleep", Events = [(0.5, "breath")] },
        Loop("Tired", 2.2, (0, new() { Near = 3, Far = -3, Body = -7, Head = -10, Nod = 2 }),
            (0.5, new() { Near = 7, Far = 0, Body = -10, Head = -14, Nod = 4, Breath = 0.97 })) with { Face = "Face_Metmoi_02" },
        Loop("Cheer", 0.7, (0, new() { Near = 118, Far = -118, Y = 0, Breath = 0.95 }),
            (0.25, new() { Near = 140, Far = -140, Y = -13, Breath = 1.05, LegNear = 14, LegFar = -14, Head = 4 }),
            (0.5, new() { Near = 118, Far = -118, Y = 0, Breath = 0.95 }),
            (0.75, new() { Near = 140, Far = -140, Y = -13, Breath = 1.05, LegNear = -10, LegFar = 10, Head = -4 })),
        Loop("Wave", 0.8, (0, new() { Near = 104, NearLong = 1.06, Far = -10, Head = 4, Body = 3 }), (0.5, new() { Near = 142, NearLong = 1.06, Far = -12, Head = 0, Body = 4 })),
        Loop("Warm", 1.6, (0, new() { Near = 78, Far = 74, NearLong = 0.84, Body = -3, Head = 2 }), (0.5, new() { Near = 86, Far = 66, NearLong = 0.84, Body = -4, Head = -2 })),
        // with his back to us: one sees his elbows, and what his hands do by them
        Loop("Warm_Away", 2.2, (0, Away), (0.3, Away with { Near = -26, Far = 8, Head = 3, Body = 1 }),
            (0.6, Away with { Near = -8, Far = 26, Head = -3, Body = -1, Breath = 1.02 })),
        Loop("Sip_Away", 3.2, (0, Away), (0.3, Away with { Head = -3, Nod = 2 }), (0.45, Away with { Near = 10, Head = 5, Nod = -3 }),
            (0.65, Away with { Near = 14, Head = 6, Nod = -4, Breath = 1.04 }), (0.8, Away with { Head = 2, Breath = 0.98 })),
        Loop("Laugh_Away", 0.6, (0, Away with { Body = 3, Head = 4, Y = 2, Breath = 0.95 }), (0.5, Away with { Body = 8, Head = 8, Y = -4, Nod = -2, Breath = 1.05 })),
        Loop("Look", 2.8, (0, new() { Near = -26, Far = 26, Head = -7, Body = -3 }), (0.35, new() { Near = -26, Far = 26, Head = -8, Body = -4 }),
            (0.5, new() { Near = -26, Far = 26, Head = 8, Body = 3 }), (0.85, new() { Near = -26, Far = 26, Head = 7, Body = 3 })),
        // against whatever stands behind him, with no strength left to hold up his head
        Loop("Slump", 3.4, (0, Slumped), (0.5, Slumped with { Head = 25, Nod = 6, Breath = 1.05 })) with { Face = "Face_Sleep", Events = [(0.5, "breath")] },
        // what now?
        Loop("Stuck", 3, (0, Shrug), (0.36, Shrug with { Head = 13, Y = -2 }), (0.5, Scratching), (0.6, Scratching with { Near = 163 }),
            (0.7, Scratching), (0.8, Scratching with { Near = 163 })) with { Face = "Face_Sad" },
        Loop("Starve", 2.6, (0, Hollow), (0.25, Hollow with { Far = 52 }), (0.5, Hollow with { Near = 74, Hand = -70, Nod = 4, Head = -15 }), (0.75, Hollow with { Far = 52 }))
            with { Tool = "EmptyBowl", Face = "Face_Sad" },
        // on his feet, as long as the broom holds him
        Loop("Doze", 3.4, (0, Dozing), (0.6, Dozing with { Body = -19, Head = -24, Nod = 7, X = -2 }),
            (0.7, Dozing with { Body = -6, Head = -4, Nod = 0 }), (0.8, Dozing with { Body = -8, Head = -9, Nod = 2 }))
            with { Tool = "Broom", Face = "Face_Sleep" },
        // with others: what one tells, how the next one takes it, and what all do against the cold
        Loop("Talk", 2.3, (0, new() { Near = 48, Far = 14, FarLong = 0.6, NearLong = 0.86, Head = 6, Body = -4, LegNear = 12, LegFar = -6 }),
            (0.15, new() { Near = 116, Far = 14, FarLong = 0.6, Head = -8, Nod = -1, Body = -9, LegNear = 14, LegFar = -8 }),
            (0.32, new() { Near = 66, Far = -34, NearLong = 0.84, Head = 8, Body = 4, LegNear = 8, LegFar = -4 }),
            (0.5, new() { Near = 112, Far = -108, Head = -4, Nod = -2, Body = 5, Breath = 1.04, LegNear = 8, LegFar = -10 }),
            (0.62, new() { Near = 104, Far = -98, Head = 7, Body = 2, LegNear = 8, LegFar = -10 }),
            (0.8, new() { Near = 62, Far = -20, NearLong = 0.8, Head = -5, Nod = 1, Body = -6, LegNear = 12, LegFar = -6 })) with { Events = [(0.2, "breath")] },
        Loop("Listen", 3.4, (0, Easy with { Head = -11 }), (0.3, Easy with { Head = -3, Body = 9 }), (0.4, Easy with { Head = -7, Nod = 3.5, Body = 8 }),
            (0.5, Easy with { Head = -3, Body = 9 }), (0.6, Easy with { Head = -7, Nod = 3.5, Body = 7 }), (0.7, Easy with { Head = -9, Breath = 1.02 })),
        Loop("Laugh", 0.6, (0, new() { Near = 50, Far = 46, NearLong = 0.62, FarLong = 0.62, Body = 8, Head = 8, Y = 2, Breath = 0.95, LegNear = 10, LegFar = -4 }),
            (0.5, new() { Near = 58, Far = 54, NearLong = 0.6, FarLong = 0.6, Body = 18, Head = 15, Y = -4, Nod = -2, Breath = 1.05, LegNear = 16, LegFar = -4 }))
            with { Face = "Face_Glad" },
        // over there!
        Loop("Point", 3, (0, Showing with { Near = 100 }), (0.2, Showing), (0.3, Showing with { Near = 102 }), (0.42, Showing),
            (0.62, Showing with { Head = 8, Look = -3 }), (0.82, Showing with { Head = 7, Look = -3 })) with { Face = "Face_Glad" },
        // the first flakes, or the stars
        Loop("Gaze", 3.6, (0, Skyward), (0.35, Skyward with { Near = 122, Head = 15, Body = 8 }), (0.55, Skyward with { Near = 126, Head = 9, Y = -2 }),
            (0.75, Skyward with { Near = 116, Head = 13 })),
        // something hot, with both hands round it
        Loop("Sip", 3.2, (0, Cupping), (0.3, Cupping with { Head = -7, Nod = 1 }), (0.45, Drinking), (0.65, Drinking with { Head = 11, Breath = 1.04 }),
            (0.8, Cupping with { Head = 3, Breath = 0.98 })) with { Tool = "Mug", Events = [(0.15, "breath")] },
        // as near to the embers as one gets
        Loop("Crouch", 2.4, (0, Low), (0.4, Low with { Near = 88, Far = 72, Head = 5 }), (0.7, Low with { Near = 76, Far = 84, Head = -4, Breath = 1.02 })),
        // from one foot to the other
        Loop("Hop", 0.9, (0, Hugging with { LegNear = 26, LegFar = -4, Body = 9, Head = -6, Y = 1 }),
            (0.25, Hugging with { LegNear = 10, LegFar = -10, Y = -9, Breath = 1.04 }),
            (0.5, Hugging with { LegNear = 4, LegFar = -26, Body = -9, Head = 8, Y = 1 }), (0.75, Hugging with { LegNear = 10, LegFar = -10, Y = -9, Breath = 1.04 })),
        // the arms beat around himself, too
        Loop("Stamp", 1.2, (0, Hugging with { LegNear = 44, StepNear = new(-3, -10), Body = 8, Y = -1 }), (0.2, new() { Near = 76, Far = -76, Y = 2, Head = -5 }),
            (0.5, Hugging with { LegFar = -40, StepFar = new(3, -10), Body = -9, Y = -1 }), (0.7, new() { Near = 76, Far = -76, Y = 2, Head = 5 })),
        Loop("Blow", 2.4, (0, AtMouth), (0.2, AtMouth with { Breath = 1.05, Head = 6, Nod = -1 }), (0.45, AtMouth with { Breath = 0.97, Head = -6, Nod = 2, Body = -5 }),
            (0.62, AtMouth with { Near = 96, Far = 88, Head = -2 }), (0.72, AtMouth with { Near = 88, Far = 96 }),
            (0.82, AtMouth with { Near = 96, Far = 88 })) with { Events = [(0.3, "breath")] },
        // how far is it to the pot?
        Loop("Peek", 2.6, (0, Stand), (0.22, new() { Near = -24, Far = 24, Body = -11, Head = -10, X = -3, Y = -4, LegNear = 8, LegFar = 3 }),
            (0.62, new() { Near = -24, Far = 24, Body = -13, Head = -6, X = -4, Y = -5, LegNear = 10, LegFar = 3 }), (0.8, Stand)),
        Loop("Sit_Talk", 2.3, (0, Sitting with { Near = 50, Far = 42, Head = 3 }), (0.2, Sitting with { Near = 96, Far = 44, Head = -4, Nod = -1, Body = -6 }),
            (0.42, Sitting with { Near = 58, Far = 50, Head = 5, Body = 1 }), (0.6, Sitting with { Near = 100, Far = 82, Head = -2, Body = -5 }),
            (0.8, Sitting with { Near = 62, Far = 46, Head = 4 })),
        Loop("Sit_Laugh", 0.6, (0, Sitting with { Near = 46, Far = 42, NearLong = 0.66, FarLong = 0.66, Body = 7, Head = 7 }),
            (0.5, Sitting with { Near = 50, Far = 46, NearLong = 0.64, FarLong = 0.64, Body = 11, Head = 11, Nod = -2, Breath = 1.03 })) with { Face = "Face_Glad" },
        Loop("Sit_Listen", 3.6, (0, Sitting with { Near = 34, Far = 30, Head = -5, Body = -7 }), (0.45, Sitting with { Near = 36, Far = 32, Head = 4, Body = -5 }),
            (0.55, Sitting with { Near = 36, Far = 32, Head = 2, Nod = 3, Body = -5 }), (0.65, Sitting with { Near = 36, Far = 32, Head = 4, Body = -5 })),
        // before the fire, with his back to us
        Loop("Sit_Away", 2.6, (0, Behind), (0.3, Behind with { Near = -26, Far = 8, Head = -5, Body = -3 }),
            (0.6, Behind with { Near = -8, Far = 26, Head = 6, Body = 3, Breath = 1.02 })),
        // at the pot: that's for me
        Loop("Order", 1.8, (0, Hoping), (0.4, Hoping with { Near = 92, Head = -8, Nod = 1 }), (0.6, Hoping with { Near = 92, Head = -2, Body = -9, Y = -3 }))
            with { Tool = "EmptyBowl" },
        Loop("Stretch", 2, (0, Stand), (0.35, new() { Near = 134, Far = -134, Breath = 1.07, Head = 9, Body = 4, Y = -2 }),
            (0.6, new() { Near = 140, Far = -140, Breath = 1.08, Head = 10, Body = 5, Y = -2 })) with { Face = "Face_Sleep" },
        Loop("Snowball", 1.7, (0, Stand), (0.2, Bend with { Y = 5 }), (0.5, new() { Near = 138, Far = 60, Body = 12, Head = -4, LegNear = 18 }),
            (0.6, new() { Near = 60, Far = -30, Body = -14, LegNear = 16, LegFar = -18, X = -4 })) with { Tool = "Snowball", Thrown = 0.58 },
    ];

    /// <summary>
    /// Most of these are gaits whose last argument takes the finished pose q at share t of the
    /// cycle and replaces the arms, leaving the legs to the gait. A sine of Tau * t swings once in
    /// a cycle, one of 2 * Tau * t twice, once for each step: the log in Carry bobs between 149 and
    /// 155. In Carry_Bucket, Hand works against Near, 14 and -18 at a quarter, 2 and 2 at three
    /// quarters, so the bucket hangs almost straight. Walk_Spear and Walk_Crook repeat the numbers
    /// of Walk and so suit the same speed; change them together.
    /// </summary>
    static readonly Movement[] Carrying =
    [
        Movement.Gait("Carry", 0.58, 28, 0.56, 5, 2, -5, (t, q) => q with { Near = 152 + 3 * Math.Sin(2 * Math.Tau * t), Far = -146, NearLong = 0.74, FarLong = 0.74 }) with { Load = "Log" },
        Movement.Gait("Carry_Crate", 0.58, 28, 0.56, 5, 2, 4, (t, q) => q with { Near = 36, Far = 30, FarLong = 0.9 }) with { Hold = "Crate" },
        Movement.Gait("Carry_Sack", 0.58, 28, 0.56, 5, 2, 3, (t, q) => q with { Near = 38, Far = 28, FarLong = 0.9 }) with { Hold = "Sack" },
        // home from the hunt
        Movement.Gait("Carry_Meat", 0.52, 30, 0.53, 6, 2.4, -4, (t, q) => q with { Near = 112 + 4 * Math.Sin(2 * Math.Tau * t), Hand = 10 }) with { Tool = "Meat" },
        Movement.Gait("Carry_Pack", 0.56, 29, 0.54, 5, 2, -11, (t, q) => q with { Near = 30 + 5 * Math.Sin(Math.Tau * t), Far = 20 - 5 * Math.Sin(Math.Tau * t) }) with { Pack = "Backpack" },
        Movement.Gait("Carry_Bucket", 0.54, 29, 0.54, 5, 2, -2,
            (t, q) => q with { Near = 8 + 6 * Math.Sin(Math.Tau * t), Far = -20, Hand = -8 - 10 * Math.Sin(Math.Tau * t) }) with { Tool = "Bucket" },
        Movement.Gait("Walk_Spear", 0.4, 23.6, 0.5, 5, 2, -5, (t, q) => q with { Near = 58 + 4 * Math.Sin(2 * Math.Tau * t), Hand = 44 }) with { Tool = "Spear" },
        Loop("Idle_Spear", 2.4, (0, SpearReady), (0.5, SpearReady with { Near = 55, Hand = 31, Breath = 1.02, Nod = -1 })) with { Tool = "Spear" },
        // with Haymoor's sheep
        Movement.Gait("Walk_Crook", 0.4, 23.6, 0.5, 5, 2, -5, (t, q) => q with { Near = 58 + 4 * Math.Sin(2 * Math.Tau * t), Hand = 8 }) with { Tool = "Crook" },
        Loop("Idle_Crook", 2.4, (0, SpearReady), (0.5, SpearReady with { Near = 55, Hand = 31, Breath = 1.02, Nod = -1 })) with { Tool = "Crook" },
        // hauling a rope hand over hand
        Loop("Pull", 1.1, (0, new() { Near = 84, Hand = -84, Far = 80, Body = -8, LegNear = 18, LegFar = -14, X = -3 }),
            (0.5, new() { Near = 56, Hand = -60, Far = 62, Body = 16, Head = -6, LegNear = 30, LegFar = -4, X = 6, Y = 2 }),
            (0.62, new() { Near = 54, Hand = -58, Far = 60, Body = 17, Head = -6, LegNear = 30, LegFar = -4, X = 6,
                Y = 2 })) with { Tool = "Rope", Events = [(0.5, "attack")] },
        Loop("Push", 0.9, (0, new() { Near = 80, Far = 76, Body = -17, Head = 8, LegNear = 20, LegFar = -26 }),
            (0.5, new() { Near = 88, Far = 84, Body = -20, Head = 10, LegNear = 4, LegFar = -14, X = -3 })) with { Events = [(0.5, "attack")] },
    ];

    /// <summary>
    /// Each trade of the first villages has its own: WoodCutter Chop, ChopWood BoCui, StoneDigging Mine, ArrowMaking Carve, ChickenCop
    /// Feed, GrassCutter Reap, RopeMaking Pull, StoneAxeMaking Hammer, BeeHiveMaking Saw, HoneyMaking Pour, BowMaking Plane,
    /// WoodenPlankMaking Push, LeatherMaking Knead, ChiselMaking Forge, TroughMaking Knock, NeedleMaking Turn, GarmentMaking Sew,
    /// RollerMaking Paint, ScissorMaking Pump, ClayMine Dig, ClayPotMaking Mould, GrowPotato Hoe, HerbGarden Water, MedicineMaker
    /// Grind, GrowGrape Pluck, WineBarrelMaking Wine, WoodenBarrelMaking Knock, WoolMaking Shear, ClothMaking Weave,
    /// PineResinHarvesting Hammer, PineGlueMaking and Canteen Cook, PillowMaking Stuff, FlyingDinosaur and Hunting PhiGiao.
    /// </summary>
    static readonly Movement[] Trades =
    [
        Split, Throw,
        Swing("Chop", "Axe", 1.1, new() { Near = 118, Far = 96, Hand = 26, Body = 12, Head = -4, LegNear = 12, LegFar = -10, X = 2 },
            new() { Near = 78, Far = 84, Hand = -16, Body = -13, Head = 5, LegNear = 14, LegFar = -12, X = -3 }),
        Swing("Mine", "Pick", 1.2, AxeUp, AxeDown with { Body = -18 }),
        Swing("Hammer", "Hammer", 0.8, new() { Near = 118, Far = 58, Hand = -14, Body = 3, Head = -3 }, new() { Near = 60, Far = 54, Hand = -38, Body = -8, Head = 3, Nod = 1 }, "Chisel"),
        Swing("Forge", "Hammer", 1.0, new() { Near = 134, Far = 62, Hand = -34, Body = 8, LegNear = 8, LegFar = -8 },
            new() { Near = 58, Far = 58, Hand = -36, Body = -13, Head = 5, Nod = 2, LegNear = 10, LegFar = -8 }, "Tongs"),
        Swing("Knock", "Mallet", 0.7, new() { Near = 104, Far = 50, Hand = 4 }, new() { Near = 62, Far = 50, Hand = -28, Body = -6, Nod = 1 }),
        Loop("Dig", 1.3, (0, Bend with { Near = 34, Far = 62, Hand = 6 }), (0.25, Bend with { Near = 26, Far = 52, Hand = 6, Body = -26, Y = 4 }),
            (0.55, new() { Near = 66, Far = 84, Hand = 28, Body = 6, Head = -3, LegNear = 8, LegFar = -10 }),
            (0.7, new() { Near = 74, Far = 92, Hand = 46, Body = 9, Head = -4, LegNear = 8, LegFar = -10 })) with { Tool = "Shovel", Events = [(0.25, "attack")] },
        Rub("Saw", "Saw", 0.7, new() { Near = 74, Far = 44, Hand = -42, Body = -14, Head = 8, LegNear = 12, LegFar = -10, X = -2 },
            new() { Near = 30, Far = 40, Hand = 0, Body = -6, Head = 4, LegNear = 12, LegFar = -10, X = 2 }),
        Rub("Plane", "Plane", 0.8, new() { Near = 80, Far = 72, Hand = -80, Body = -18, Head = 9 }, new() { Near = 36, Far = 30, Hand = -36, Body = -4, Head = 3 }),
        Loop("Cook", 1.2, (0, new() { Near = 58, Far = -16, Hand = -62, Body = -5, Head = 3 }),
            (0.25, new() { Near = 72, Far = -18, Hand = -70, NearLong = 0.94, Body = -8, Head = 4 }),
            (0.5, new() { Near = 84, Far = -16, Hand = -86, NearLong = 0.82, Body = -5, Head = 1 }),
            (0.75, new() { Near = 70, Far = -14, Hand = -80, NearLong = 0.8, Body = -3, Head = 2 })) with { Tool = "Ladle", Events = [(0.5, "attack")] },
        Loop("Grind", 0.9, (0, new() { Near = 46, Far = 44, Hand = -46, NearLong = 0.86, Body = -6 }),
            (0.5, new() { Near = 60, Far = 54, Hand = -60, NearLong = 0.74, Body = -10, Head = 3, Nod = 2 })) with { Tool = "Pestle", Events = [(0.5, "attack")] },
        Rub("Knead", "Roller", 0.9, new() { Near = 76, Far = 74, Body = -16, Head = 7 }, new() { Near = 42, Far = 40, Body = -4, Head = 2 }),
        // drawing on a table, seen over the shoulder
        Loop("VeBanDo", 1.8, (0, new() { Near = 50, Far = 48, NearLong = 0.86, Body = -13, Head = -3, Nod = 2 }),
            (0.2, new() { Near = 62, Far = 48, NearLong = 0.86, Body = -13, Head = -5, Nod = 2 }),
            (0.4, new() { Near = 52, Far = 48, NearLong = 0.8, Body = -14, Head = -4, Nod = 3 }),
            (0.6, new() { Near = 68, Far = 48, NearLong = 0.9, Body = -14, Head = -6, Nod = 2 }),
            (0.8, new() { Near = 60, Far = 50, NearLong = 0.84, Body = -9, Head = 4 })) with { Tool = "Quill", Events = [(0.2, "attack"), (0.6, "attackMax")] },
        Loop("Sew", 1.1, (0, new() { Near = 52, Far = 58, NearLong = 0.82, FarLong = 0.8, Hand = -20, Body = -5, Head = -4, Nod = 2 }),
            (0.5, new() { Near = 104, Far = 58, NearLong = 0.86, FarLong = 0.8, Hand = -40, Body = -2, Head = 2 })) with { Tool = "Needle", Events = [(0.5, "attack")] },
        Loop("Weave", 1, (0, new() { Near = 96, Far = 44, Body = -4, Head = 3 }), (0.5, new() { Near = 50, Far = 92, Body = -6, Head = -3 })) with { Events = [(0.5, "attack")] },
        Loop("Reap", 1.2, (0, new() { Near = 100, Far = 70, Hand = 10, Body = -8, Head = 2 }), (0.3, new() { Near = 110, Far = 74, Hand = 20, Body = -6 }),
            (0.5, new() { Near = 22, Far = 46, Hand = -20, Body = -22, Head = 9, Y = 3, LegNear = 12, LegFar = -10 }),
            (0.7, new() { Near = 10, Far = 40, Hand = -20, Body = -18, Head = 8, Y = 2, LegNear = 12,
                LegFar = -10 })) with { Tool = "Sickle", Events = [(0.45, "attack")] },
        Swing("Hoe", "Hoe", 1.1, new() { Near = 120, Far = 104, Hand = 0, Body = 4 }, new() { Near = 48, Far = 56, Hand = -34, Body = -17, Head = 8, Y = 2 }),
        Loop("Plant", 1.5, (0, Stand), (0.3, Bend with { Body = -34, Head = 16, Near = 52, Far = 14, Y = 6 }),
            (0.5, Bend with { Body = -36, Head = 17, Near = 44, Far = 12, Y = 6 }),
            (0.75, new() { Near = 30, Far = 26, Body = -6 })) with { ToolFar = "Basket", Events = [(0.45, "attack")] },
        Loop("Pluck", 1.3, (0, new() { Near = 40, Far = 20, Body = -3 }), (0.35, new() { Near = 138, Far = 20, Body = -2, Head = 6, Y = -2, Breath = 1.03 }),
            (0.5, new() { Near = 132, Far = 20, Body = 3, Head = 4 })) with { ToolFar = "Basket", Events = [(0.5, "attack")] },
        Loop("Water", 1.6, (0, new() { Near = 66, Far = 26, Hand = 10, Body = -4 }), (0.35, new() { Near = 78, Far = 30, Hand = -58, Body = -10, Head = 4 }),
            (0.75, new() { Near = 82, Far = 30, Hand = -64, Body = -11, Head = 4 })) with { Tool = "WateringCan", Events = [(0.5, "attack")] },
        Rub("Sweep", "Broom", 0.9, new() { Near = 58, Far = 70, Hand = -12, Body = -10, Head = 4 }, new() { Near = 20, Far = 40, Hand = 12, Body = -2, Head = -2 }),
        Loop("Pump", 0.9, (0, new() { Near = 74, Far = 62, Hand = -78, Body = -8 }),
            (0.5, new() { Near = 50, Far = 48, Hand = -56, Body = -16, Head = 5, Y = 3, NearLong = 0.9 })) with { Tool = "Bellows", Events = [(0.5, "attack")] },
        Loop("Turn", 1, (0, new() { Near = 50, Far = 46, Body = -12, Y = 2 }), (0.25, new() { Near = 86, Far = 82, Body = -14 }),
            (0.5, new() { Near = 106, Far = 100, Body = -2, NearLong = 0.86, FarLong = 0.86, Y = -1 }),
            (0.75, new() { Near = 70, Far = 64, Body = 0, NearLong = 0.74, FarLong = 0.74 })) with { Events = [(0.5, "attack")] },
        Loop("Paint", 1.2, (0, new() { Near = 84, Far = 20, Body = -3 }), (0.25, new() { Near = 110, Far = 20, Head = 3 }),
            (0.5, new() { Near = 84, Far = 20, Body = -5 }),
            (0.75, new() { Near = 100, Far = 20, NearLong = 0.85, Body = -3 })) with { Tool = "Brush", Events = [(0.5, "attack")] },
        Loop("Pour", 1.8, (0, new() { Near = 60, Far = 60, Hand = -40 }), (0.4, new() { Near = 92, Far = 88, Hand = 24, Body = -6 }),
            (0.7, new() { Near = 96, Far = 92, Hand = 36, Body = -7 })) with { Tool = "Bucket", Events = [(0.5, "attack")] },
        // a stick turns white under a knife
        Loop("Carve", 0.9, (0, new() { Near = 46, Far = 60, NearLong = 0.84, FarLong = 0.9, Hand = 6, Body = -6, Head = -3, Nod = 2 }),
            (0.5, new() { Near = 84, Far = 56, NearLong = 0.96, FarLong = 0.9, Hand = -18, Body = -7, Head = -2,
                Nod = 2 })) with { Tool = "Knife", ToolFar = "Stick", Events = [(0.5, "attack")] },
        // to hens, and to animals that nobody hears over it
        Strewing("Feed"), Strewing("Fodder"),
        // both hands round a turning pot
        Loop("Mould", 1.4, (0, new() { Near = 68, Far = 66, Body = -14, Head = 4, Nod = 2 }),
            (0.25, new() { Near = 74, Far = 58, NearLong = 1.04, Body = -15, Head = 6, Nod = 2 }),
            (0.5, new() { Near = 78, Far = 72, NearLong = 0.94, Body = -12, Head = 3 }),
            (0.75, new() { Near = 66, Far = 74, Body = -14, Head = 1, Nod = 2 })) with { Events = [(0.5, "attack")] },
        Loop("Shear", 0.5, (0, new() { Near = 62, Far = 56, Hand = -46, Body = -15, Head = 6, Nod = 2 }),
            (0.5, new() { Near = 70, Far = 56, Hand = -62, Body = -15, Head = 7, Nod = 2 })) with { Tool = "Shears", Events = [(0.5, "attack")] },
        Loop("Stuff", 0.8, (0, new() { Near = 84, Far = 60, Hand = -60, Body = -6 }), (0.3, new() { Near = 96, Far = 56, Hand = -60, Body = -2, Head = -2 }),
            (0.5, new() { Near = 58, Far = 60, Hand = -40, Body = -15, Head = 6, Nod = 2 })) with { Tool = "Feathers", Events = [(0.5, "attack")] },
        // grapes are trodden first, and pressed when there is a press
        Movement.Gait("Wine_01", 0.8, 2, 0.5, 12, 7, 0,
            (t, q) => q with { Near = 46, Far = -46, NearLong = 0.72, FarLong = 0.72,
                Head = 4 * Math.Sin(Math.Tau * t) }) with { Events = [(0.25, "attack"), (0.75, "attack")] },
        Loop("Wine_02", 1.2, (0, new() { Near = 104, Far = 98, Body = 4, Y = -2 }),
            (0.5, new() { Near = 62, Far = 58, Body = -18, Head = 6, Y = 4, Breath = 0.97 })) with { Events = [(0.5, "attack")] },
        Loop("Read", 2.4, (0, new() { Near = 46, Far = 40, NearLong = 0.84, FarLong = 0.84, Head = -5, Nod = 1 }),
            (0.5, new() { Near = 48, Far = 42, NearLong = 0.84, FarLong = 0.84, Head = -2, Nod = 2 })) with { Hold = "Map" },
    ];

    /// <summary>
    /// Gives Feed and Fodder the same motion under two names, so that each can be told apart by
    /// name while a change here reaches both. The near hand dips to 20 at 0.3, as if into the bowl
    /// in the other hand, and flings out to 96 at 0.5, when the event lets the grain fly, 0.65
    /// seconds into the cycle. The far arm hardly moves, 48 to 50, to keep the bowl steady. As a
    /// method it may stand below Trades, which calls it; a field could not.
    /// </summary>
    static Movement Strewing(string name) => Loop(name, 1.3, (0, new() { Near = 34, Far = 48, FarLong = 0.8, NearLong = 0.8, Body = -3 }),
        (0.3, new() { Near = 20, Far = 48, FarLong = 0.8, NearLong = 0.8, Body = 2 }), (0.5, new() { Near = 96, Far = 50, FarLong = 0.8, Body = -8, Head = 3 }),
        (0.7, new() { Near = 88, Far = 50, FarLong = 0.8, Body = -7, Head = 3 })) with { ToolFar = "Bowl", Events = [(0.5, "attack")] };

    /// <summary>What people do who only come by.</summary>
    public static readonly Repertoire Visiting = new([Idle, Walk, Run, .. Life.Where(m => m.Name is "Wave" or "Cheer" or "Look" or "Warm" or "Shiver")]);

    /// <summary>How far people look to the side to which they turn, while they have time.</summary>
    const double Aside = 4;

    /// <summary>
    /// Only Idle, Walk, Run and Life are passed through Aside; those who carry or work keep their
    /// eyes on what they do. It must stay below the three arrays, since it reads them at once,
    /// whereas the constant Aside could stand anywhere. Named searches the same movements but takes
    /// them without Aside. It yields them in the order of the arrays and not of the names asked
    /// for, leaves out names it does not find, and searches anew each time its result is run
    /// through.
    /// </summary>
    public static readonly Repertoire All = new([.. new[] { Idle, Walk, Run }.Concat(Life).Select(static move => move.Aside(Aside)), .. Carrying, .. Trades]);

    /// <summary>Some of them, for others who can do more.</summary>
    public static IEnumerable<Movement> Named(params string[] names) => new[] { Idle, Walk, Run }.Concat(Life).Concat(Carrying).Concat(Trades).Where(m => names.Contains(m.Name));
}
