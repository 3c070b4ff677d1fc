namespace Brindlemoor.Art;

/// <summary>What newcomers do on their posters. Everybody aims at something on the left: he draws his bow, swings what he has, casts or is about to throw.</summary>
static class Feats
{
    /// <summary>What they throw isn't what they work with.</summary>
    static readonly Dictionary<int, string> Thrown = new() { [1] = "FireBow", [6] = "LitBomb" };

    public static Movement Of(Hero hero) => Thrown.GetValueOrDefault(hero.Id, hero.Weapon == "Bow" ? "DrawnBow" : hero.Weapon) is var held && hero.Weapon == "Bow" ? Tense(Drawn) with { Tool = held }
        : Tense(Pointing(hero.Style == Style.Cast ? Cast : Swung, held)) with { Tool = held };

    static readonly Pose Drawn = new() { Near = 74, Hand = 18, NearLong = 1.04, Far = 62, FarLong = 0.62, Body = 9, Head = -7, Nod = -2, LegNear = 26, LegFar = -22, Look = 3 };
    static readonly Pose Swung = new() { Near = 118, NearLong = 1.04, Far = -74, FarLong = 0.9, Body = -14, Head = 9, LegNear = 34, LegFar = -32, X = -3, Y = 2, Look = 3 };
    static readonly Pose Cast = new() { Near = 100, NearLong = 1.04, Far = -58, FarLong = 0.84, Body = -10, Head = 7, LegNear = 26, LegFar = -24, X = -2, Look = 3 };

    /// <summary>However a weapon lies in the hand, it points up to the left. What isn't held by its lower end points back.</summary>
    static Pose Pointing(Pose pose, string weapon) => Tools.All.First(tool => tool.Name == weapon).Turn is var turn && turn < 0 ? pose with { Hand = -22 - pose.Near - turn } : pose with { Hand = 158 - pose.Near - turn };

    /// <summary>He holds the moment.</summary>
    static Movement Tense(Pose pose) => Movement.Loop("Feat", 1.6, (0, pose), (0.5, pose with { Near = pose.Near + 3, Hand = pose.Hand - 2, Far = pose.Far - 2, Body = pose.Body * 1.12, Breath = 1.02, Head = pose.Head - 1 })) with { Face = "Face_Glad" };
}
