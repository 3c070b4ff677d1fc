namespace Brindlemoor.Art;

/// <summary>Heads as those see them who walk behind: all hair and hat, and no face.</summary>
public static class Napes
{
    /// <summary>From behind, hats come down lower, and hair that hangs at one side lies in the middle.</summary>
    const double Drop = 18;
    /// <summary>Lamps, goggles, peaks and carved faces are on the other side.</summary>
    static readonly Dictionary<Feature, Feature> Rears = new() { [Hats.Helmet] = Hats.Shell, [Hats.Goggles] = Hats.Strap, [Hats.Cap] = Hats.Peakless,
        [Villagers.Pumpkin] = Villagers.Rind, [Villagers.Snorkel] = Villagers.Tube };
    static readonly Dictionary<Feature, P> Middle = new() { [Hair.Tail] = new(-62, 0), [Hair.OnePlait] = new(-64, 6), [Hair.Bun] = new(-32, 26) };

    static readonly string
        Full = G.Round(0.95, new(-60, -8), new(-58, -48), new(-34, -72), new(2, -80), new(40, -70), new(60, -46), new(64, -6), new(58, 34), new(38, 60), new(18, 56),
            new(0, 66), new(-18, 57), new(-36, 60), new(-56, 32)),
        Crown = G.Round(0.95, new(-42, -54), new(-30, -73), new(2, -81), new(38, -72), new(48, -54), new(30, -38), new(2, -32), new(-25, -38)),
        Bald = G.Round(0.95, new(-60, -8), new(-58, -48), new(-34, -72), new(2, -80), new(40, -70), new(60, -46), new(64, -6), new(56, 32), new(34, 56), new(2, 64),
            new(-30, 56), new(-53, 32)),
        Stubble = G.Round(0.95, new(-61, -2), new(-59, -48), new(-34, -73), new(2, -81), new(40, -71), new(61, -46), new(65, -2), new(50, 24), new(26, 36), new(2, 42),
            new(-22, 36), new(-46, 24)),
        Comb = G.Round(0.9, new(-26, -82), new(4, -92), new(34, -82), new(32, -30), new(22, 16), new(4, 54), new(-14, 16), new(-24, -30));

    public static void Draw(Pic p, Person k)
    {
        if (k.Behind == Hats.HoodBack)
        {
            // its fur is seen all round
            if (k.Hat == Hats.HoodRing) k.Hat(p, k);
            Place(p, k, Hats.HoodBack, new(0, 4), 0.88);
            p.Line(G.Curve(new(2, -78), new(8, -24), new(4, 60)), k.HatTone.Deep, 5, 0.7);
            return;
        }
        k.Shape(p, k);
        if (k.Cut == Hair.Mohawk) Shorn(p, k);
        else
        {
            k.Cut?.Invoke(p, k);
            // strands as long as the hair: below a hat two short ones would be a pair of eyes
            p.Two(Full, k.Hair, 8).Line(G.Curve(new(-38, -46), new(-22, -60), new(0, -66)), k.Hair.Light, 6)
                .Line(G.Curve(new(-14, -40), new(-36, 4), new(-37, 58)) + G.Curve(new(-4, -40), new(-14, 8), new(-18, 55))
                    + G.Curve(new(8, -40), new(18, 8), new(18, 54))
                    + G.Curve(new(16, -40), new(40, 4), new(39, 58)), k.Hair.Deep, 4.6, 0.6);
            // what one has left hangs down from there: higher up than a beard does
            if (k.Cut == Hair.Sides) p.Two(Crown, k.Skin, 6);
        }
        k.Back?.Invoke(p, k);
        if (k.Behind is { } hair) Place(p, k, hair, Middle.GetValueOrDefault(hair));
        if (k.Hat is { } hat) Place(p, k, Rears.GetValueOrDefault(hat, hat), new(0, Drop));
    }

    /// <summary>One crest from the forehead down to the neck, and what grows again beside it.</summary>
    static void Shorn(Pic p, Person k)
    {
        string Grown(string skin, string hair) => Pal.Mix(skin, hair, 0.66);
        Tone stubble = new(Grown(k.Skin.Light, k.Hair.Light), Grown(k.Skin.Base, k.Hair.Base), Grown(k.Skin.Shade, k.Hair.Shade), k.Hair.Deep);
        // ears tell it from a face
        p.Two(G.Ellipse(-63, 6, 13, 17) + G.Ellipse(67, 6, 13, 17), k.Skin, 5).Two(Bald, k.Skin, 8).Two(Stubble, stubble, 8);
        Hair.Mohawk(p, k);
        p.Two(Comb, k.Hair, 8).Line(G.Curve(new(-12, -74), new(-12, -34), new(-4, 4)), k.Hair.Light, 6)
            .Line(G.Curve(new(6, -70), new(8, -20), new(4, 36)) + G.Curve(new(22, -66), new(20, -28), new(14, 4)), k.Hair.Deep, 4.6, 0.6);
    }

    static void Place(Pic p, Person k, Feature feature, P at, double scale = 1)
    {
        var part = new Pic();
        feature(part, k);
        p.Add(part, at.X, at.Y, scale: scale);
    }
}
