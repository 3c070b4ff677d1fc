namespace Brindlemoor.Art;

/// <summary>Beside Warmwater's garden walk somebody has had his bath and his tea, and won't be back before supper.</summary>
public static partial class Land
{
    /// <summary>They stand just far enough from each other.</summary>
    static Pic LawnTree() => Grove(() => Cushioned(Moss), (12, -64, 222), (-104, -8, 206), (104, -12, 222));

    /// <summary>It hangs between them, on ropes that end at their trunks.</summary>
    static Pic Hammock()
    {
        // its cloth is so many pixels below the ropes where it hangs deepest
        P On(double x, double deep) => new(x, -56 + deep * (1 - x * x / 3600));
        P[] along = [new(-60, 0), new(-34, 0), new(0, 0), new(34, 0), new(60, 0)];
        string Cloth(double upper, double lower) => G.Round(0.8, [.. along.Select(q => On(q.X, upper)), .. along.Reverse().Select(q => On(q.X, lower))]);
        var bed = new Pic().Rod(new(-98, -66), On(-60, 0), 2.6, Pal.Hide).Rod(new(98, -68), On(60, 0), 2.6, Pal.Hide).Fill(Cloth(12, 44), Pal.Pink.Shade)
            .Two(G.Blob(On(-52, 10), On(-30, 6), On(0, 12), On(26, 16), On(20, 40), On(-40, 34)), Pal.Teal, 5);
        // he looks up into the leaves, if he looks at all
        Person sleeper = new() { Skin = Folk.Tan, Hair = Folk.Chestnut, Cut = Hair.Crop };
        bed.Add(new Pic().Add(Limbs.Head(sleeper), 0, 0).Add(Limbs.Face(sleeper, "Sleep"), 0, 0), 18, -30, 52, 0.8);
        string near = Cloth(28, 52);
        bed.Fill(near, Paper.Base);
        foreach (double x in new[] { -50.0, -18, 14, 46 }) bed.Inside(near, G.Rect(x - 8, -70, 16, 80), Pal.Pink.Base);
        var p = new Pic().Fill(G.Ellipse(6, 8, 78, 15), Iso.ShadowTone, 0.34, solid: false).Add(bed.Outline(2.8), 0, 0);
        // nobody hangs it up over snow
        p.Points["Buried"] = default;
        return p;
    }
}
