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
        Wreath = G.Blob(new(-62, -20), new(-50, -12), new(0, 2), new(52, -14), new(66, -20), new(62, 26), new(34, 48), new(0, 52), new(-32, 48), new(-58, 26)),
        Comb = G.Round(0.6, new(-16, -64), new(22, -64), new(24, -20), new(14, -14), new(22, 6), new(10, 12), new(12, 34), new(-6, 34), new(-8, 12), new(-18, 6), new(-10, -14), new(-20, -20));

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
        // a nape has no cheeks
        p.Two(Full, k.Skin, 8);
        if (k.Cut == Hair.Sides) p.Two(Wreath, k.Hair, 8);
        else if (k.Cut is { } cut)
        {
            cut(p, k);
            p.Two(cut == Hair.Mohawk ? Comb : Full, k.Hair, 8);
            // strands as long as the hair: below a hat two short ones would be a pair of eyes
            if (cut != Hair.Mohawk)
                p.Line(G.Curve(new(-38, -46), new(-22, -60), new(0, -66)), k.Hair.Light, 6)
                    .Line(G.Curve(new(-14, -40), new(-36, 4), new(-37, 58)) + G.Curve(new(-4, -40), new(-14, 8), new(-18, 55))
                        + G.Curve(new(8, -40), new(18, 8), new(18, 54))
                        + G.Curve(new(16, -40), new(40, 4), new(39, 58)), k.Hair.Deep, 4.6, 0.6);
        }
        k.Back?.Invoke(p, k);
        if (k.Behind is { } hair) Place(p, k, hair, Middle.GetValueOrDefault(hair));
        if (k.Hat is { } hat) Place(p, k, Rears.GetValueOrDefault(hat, hat), new(0, Drop));
    }

    static void Place(Pic p, Person k, Feature feature, P at, double scale = 1)
    {
        var part = new Pic();
        feature(part, k);
        p.Add(part, at.X, at.Y, scale: scale);
    }
}
