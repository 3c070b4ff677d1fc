namespace Brindlemoor.Art;

/// <summary>Kindle's hill belongs to whoever is small enough to go up again.</summary>
public static partial class Land
{
    /// <summary>Up again, with the sledge on its rope.</summary>
    static Pic Climbing()
    {
        P sledge = new(-66, 22), hand = new(-15, -25);
        var child = Human.Still(Grandchild with { Hat = Hats.Beanie, HatTone = Pal.Green, Scarf = Pal.Yellow },
            new() { LegNear = 30, LegFar = -28, Near = 44, Far = -36, Body = -8 });
        return new Pic().Add(Toboggan(Pal.Yellow), sledge.X, sledge.Y, scale: 0.9)
            .Line(G.Curve(sledge + new P(30, -16), P.Mix(sledge, hand, 0.66) + new P(6, 4), hand), Pal.DarkWood.Deep, 3).Add(child, 0, 0, scale: 0.66, flip: true);
    }
}
