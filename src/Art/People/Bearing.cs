/*
 * Gives heroes a build and a way of standing, and turns a stance into movements. Own maps ids 0 to
 * 49 to a stance and four factors; Of applies them, with shoes and matching boots, to the hero's
 * look and outfits. Separately, Poses picks a resting and a proud pose for a stance, and Moves
 * makes the loops "Idle" and "Pride" of them through Breathing, for BattleMoves to join to its
 * fighting movements. The two halves meet in the Stance that Of stores on the hero.
 */
namespace Brindlemoor.Art;

/// <summary>How somebody stands when he has nothing to do, and when he is looked at.</summary>
public enum Stance { Ready, Hip, Leaning, Musing, Bent, Heavy, Eager, Shouldered }

/// <summary>Nobody is built or stands quite like another.</summary>
public sealed record Bearing(Stance Stance, double Size = 1, double Wide = 1, double Legs = 1, double Head = 1)
{
    /// <summary>Heroes by their numbers; all others are of middling build and ready.</summary>
    static readonly Dictionary<int, Bearing> Own = new()
    {
        [0] = new(Stance.Bent, 0.96), [1] = new(Stance.Eager, 0.95), [2] = new(Stance.Shouldered, 1, 0.9, 1.25, 0.95), [3] = new(Stance.Heavy, 1.08, 1.22, 1.05, 0.88),
        [4] = new(Stance.Shouldered, 1, 0.95, 1.15),
        [5] = new(Stance.Leaning, 1.02, 0.92, 1.45, 0.9), [6] = new(Stance.Eager, 0.92, 0.95, 0.9, 1.08), [7] = new(Stance.Hip, 1, 1.28, 0.95, 0.95),
        [8] = new(Stance.Bent, 0.95, 0.95), [9] = new(Stance.Musing, 1.03, 0.98, 1.4, 0.9),
        [10] = new(Stance.Heavy, 0.9, 1.25, 0.85, 1.05), [11] = new(Stance.Hip, 1.04, 0.9, 1.4, 0.9), [12] = new(Stance.Leaning, 1, 1.12, 1.1),
        [13] = new(Stance.Leaning, 1.05, 0.9, 1.5, 0.88), [14] = new(Stance.Bent, 1.06, 0.86, 1.45, 0.92),
        [15] = new(Stance.Hip, 0.98, 0.92, 1.2), [16] = new(Stance.Eager, 0.88, 1.05, 0.85, 1.08), [17] = new(Stance.Musing, 1.05, 0.88, 1.5, 0.88),
        [18] = new(Stance.Heavy, 1.06, 1.25, 1.1, 0.88), [19] = new(Stance.Shouldered, 0.96, 1, 1.1),
        [20] = new(Stance.Heavy, 0.88, 1.35, 0.8, 1.05), [21] = new(Stance.Ready, 1.08, 1.08, 1.35, 0.9), [22] = new(Stance.Leaning, 1, 0.92, 1.35, 0.92),
        [23] = new(Stance.Musing, 1.02, 0.86, 1.45, 0.92), [24] = new(Stance.Eager, 0.9, 1.05, 0.85, 1.06),
        [25] = new(Stance.Hip, 1.04, 1.08, 1.35, 0.92), [26] = new(Stance.Eager, 0.94, 0.9, 1.1), [27] = new(Stance.Hip, 1.05, 0.98, 1.4, 0.88),
        [28] = new(Stance.Leaning, 1, 1.05, 1.1), [29] = new(Stance.Eager, 0.98, 1.15, 1.2),
        [30] = new(Stance.Shouldered), [31] = new(Stance.Bent, 0.86, 1.1, 0.85, 1.05), [32] = new(Stance.Shouldered, 1.02, 0.94, 1.35, 0.92),
        [33] = new(Stance.Eager, 1.04, 0.98, 1.4, 0.9), [34] = new(Stance.Eager, 0.92, 0.9, 1.1), [35] = new(Stance.Bent, 0.9, 1.15, 0.85, 1.02),
        [36] = new(Stance.Musing, 1.02, 0.88, 1.4, 0.92), [37] = new(Stance.Bent, 0.98, 1.15), [38] = new(Stance.Hip, 1.02, 0.95, 1.3, 0.92),
        [39] = new(Stance.Heavy, 1.02, 1, 1.1, 0.92), [40] = new(Stance.Hip, 0.98, 1.05, 1.15),
        [41] = new(Stance.Leaning, 1, 1.1, 0.8), [42] = new(Stance.Hip, 0.96, 0.95, 1.15), [43] = new(Stance.Hip, 1.04, 1.15, 1.25, 0.92),
        [44] = new(Stance.Shouldered, 1, 1.2, 1.05, 0.96), [45] = new(Stance.Musing, 1, 0.84, 1.45, 0.95),
        [46] = new(Stance.Eager, 0.95, 0.88, 1.25), [47] = new(Stance.Leaning, 1.02, 1.1, 1.2, 0.95), [48] = new(Stance.Musing, 1.06, 0.88, 1.5, 0.9), [49] = new(Stance.Hip, 1.04, 0.84, 1.5, 0.9),
    };

    /// <summary>
    /// Picked by hero.Id modulo 5, so order and length both count: adding a shoe or swapping two
    /// changes what heroes wear.
    /// </summary>
    static readonly Feature[] Footwear = [Shoes.Furred, Shoes.Boots, Shoes.Wellies, Shoes.Buckled, Shoes.Curled];
    /// <summary>Boots go with the scarf or the hat, and are never lost below a coat of the same colour.</summary>
    static Tone Matching(Person k) => (k.Scarf ?? (k.Hat != null ? k.HatTone : k.Trim)) is var tone && tone != k.Cloth && tone != Pal.White && tone != Folk.Fur
        && tone != Folk.White ? tone : Pal.DarkWood;

    /// <summary>The hero as he really is, in all his clothes.</summary>
    public static Hero Of(Hero hero)
    {
        // A hero without an entry comes back as the same object, with shoes, size and stance as
        // they were.
        if (!Own.TryGetValue(hero.Id, out var own)) return hero;
        // Size and Wide multiply what the person already has, while LegLong and HeadSize replace
        // it. Of should therefore see a hero once: hero 3 has the factor 1.08, and a second pass
        // would make it 1.1664. The shoe follows from the id, 7 % 5 = 2 giving Wellies; this needs
        // ids of zero or more, which the keys of Own ensure. Boots are matched for each look by
        // itself, from its own scarf, hat or trim.
        Person Built(Person k) => k with { Shoe = Footwear[hero.Id % Footwear.Length], Boots = Matching(k), Size = k.Size * own.Size, Wide = k.Wide * own.Wide,
            LegLong = own.Legs, HeadSize = own.Head };
        // Each outfit keeps its Skin and gets the same build as the main look, so changing clothes
        // does not change his figure.
        return hero with { Stance = own.Stance, Look = Built(hero.Look), Outfits = [.. hero.Outfits.Select(o => (o.Skin, Built(o.Look)))] };
    }

    /// <summary>At rest, and as he shows himself. What he holds points upward in both.</summary>
    static (Pose Still, Pose Proud, double Seconds) Poses(Stance stance) => stance switch
    {
        Stance.Hip => (new() { Near = 34, Hand = 18, Far = -13, FarLong = 0.8, LegNear = 6, LegFar = -6 }, new() { Near = 104, Hand = -46, Far = -13, FarLong = 0.8,
            LegNear = 10, LegFar = -10, Body = 2, Head = 4 },
            2.2),
        // a hand on top of the other, the weight on what stands there
        Stance.Leaning => (new() { Near = 58, Hand = 0, NearLong = 0.86, Far = 62, FarLong = 0.98, Body = -5, Head = 4, LegNear = 4, LegFar = 10 }, new() { Near = 78,
            Hand = -20, NearLong = 0.95, Far = -128, FarLong = 0.95, Body = 1, Head = -3, LegFar = -8 },
            2.8),
        // a hand at the chin
        Stance.Musing => (new() { Near = 26, Hand = 24, Far = 70, FarLong = 0.74, LegNear = 8, LegFar = -8, Body = 3, Head = -3 }, new() { Near = 96, Hand = -38,
            Far = 72, FarLong = 0.74, LegNear = 11, LegFar = -9, Body = 5, Head = 3 },
            3),
        Stance.Bent => (new() { Near = 62, Hand = -2, NearLong = 0.88, Far = 8, FarLong = 0.86, Body = -13, Head = 11, Nod = 2, LegNear = 5, LegFar = -3,
            X = 2 },
            new() { Near = 92, Hand = -24, Far = -24, FarLong = 0.84, Body = -8, Head = 10, LegNear = 6, LegFar = -4, X = 1 }, 3.2),
        Stance.Heavy => (new() { Near = 30, Hand = 10, Far = -34, FarLong = 0.96, LegNear = 15, LegFar = -15, Y = 1 }, new() { Near = 92, Hand = -34, NearLong = 0.8,
            Far = -84, FarLong = 0.62, LegNear = 17, LegFar = -17, Y = 1, Head = 3 },
            2.6),
        Stance.Eager => (new() { Near = 52, Hand = 4, NearLong = 0.84, Far = -52, FarLong = 0.84, LegNear = 7, LegFar = -9, Y = -1, Body = -3,
            Head = 3 },
            new() { Near = 118, Hand = -62, Far = -126, LegNear = 6, LegFar = -48, Y = -2, Head = -4, Body = 9 }, 1.1),
        // across the shoulder, as one comes home from work
        Stance.Shouldered => (new() { Near = 112, Hand = 8, NearLong = 0.56, Far = -12, LegNear = 6, LegFar = -8, Body = 1 }, new() { Near = 114, Hand = -16,
            NearLong = 0.88, Far = -40, FarLong = 0.8, LegNear = 12, LegFar = -12, Body = -6, Head = 5 },
            2.2),
        _ => (new() { Near = 34, Far = -16, Hand = 18, LegNear = 8, LegFar = -8, Body = -2 }, new() { Near = 146, Hand = -66, Far = -28, FarLong = 0.86, LegNear = 16,
            LegFar = -14, Body = -5, Head = 4 },
            1.9),
    };

    /// <summary>
    /// A loop of two keys: the pose itself and, halfway, the same pose moved by small amounts. For
    /// Stance.Hip at rest Near goes from 34 to 37, Hand from 18 to 16 and Far from -13 to -16.
    /// These shifts are relative, so they suit any pose, but Breath is set outright to 1.025 and
    /// would replace a value of the pose's own.
    /// </summary>
    static Movement Breathing(string name, Pose pose, double seconds) =>
        Movement.Loop(name, seconds, (0, pose),
            (0.5, pose with { Near = pose.Near + 3, Hand = pose.Hand - 2, Far = pose.Far - 3, Breath = 1.025, Nod = pose.Nod - 1, Head = pose.Head - 1 }));

    /// <summary>
    /// BattleMoves calls this for each style and stance while it fills its table. Its own lists
    /// hold neither "Idle" nor "Pride", so a stance has to bring both.
    /// </summary>
    public static Movement[] Moves(Stance stance)
    {
        // Both loops run for the same time, such as 1.1 seconds for Eager and 3.2 for Bent. Ready
        // has no arm of its own in Poses and takes the last one, as would a new stance without an
        // arm.
        var (still, proud, seconds) = Poses(stance);
        return [Breathing("Idle", still, seconds), Breathing("Pride", proud, seconds) with { Face = "Face_Glad" }];
    }
}
