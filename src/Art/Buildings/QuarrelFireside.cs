namespace Brindlemoor.Art;

/// <summary>Below Quarrel's rock both sides eat at one little fire. It has a round of its own: even paving, and a hedge parts it from the open snow.</summary>
public sealed partial class Ground
{
    /// <summary>The middle of the round, and half its width and depth.</summary>
    static readonly P Hearthside = new(-496, 720);
    /// <summary>So much more room there is before the fire than behind it.</summary>
    static readonly P Before = new(0, 16);
    const double Gathered = 206, GatheredDeep = 146;

    void Fireside(Pic p, P at)
    {
        P Q(double turn, double far) => at + new P(Math.Cos(turn * Math.Tau) * Gathered * far, Math.Sin(turn * Math.Tau) * GatheredDeep * far);
        string Round(double far, double down = 0) => G.Ellipse(at.X, at.Y + down, Gathered * far, GatheredDeep * far);
        // a ring of stones keeps the ashes together
        p.Fill(Round(0.36, 2), Pal.Mix(Flagging.Shade, Flagging.Deep, 0.6));
        var kerb = new Pic { Shines = _isByNight };
        for (int i = 0; i < 12; i++)
        {
            double[] arc = [.. Enumerable.Range(0, 4).Select(k => (i + 0.05 + 0.3 * k) / 12)];
            string colour = Pal.Mix(Flagging.Base, Flagging.Light, Chance(i + 2600));
            kerb.Fill(G.Poly([.. arc.Select(turn => Q(turn, 0.35)), .. arc.Reverse().Select(turn => Q(turn, 0.26))]),
                _isByNight ? Pal.Mix("#000000", Pal.Mix(colour, "#FF9C50", 0.5), 0.5) : colour);
        }
        p.Add(kerb, 0, 0).Fill(Round(0.25, 2), Pal.Mix(Flagging.Shade, "#8C7890", 0.6));
        // from the way to the quarry to where the children play, and each side has hung its own berries on it
        Clipped(p, part => Q(0.2 + 0.21 * part, 1.2), Scarlet);
    }

    /// <summary>A hedge as high as a bench.</summary>
    /// <param name="along">Where it stands, from 0 at one end to 1 at the other.</param>
    /// <param name="berries">Every other one; the rest are blue.</param>
    void Clipped(Pic p, Func<double, P> along, Tone berries)
    {
        string Along(double up, double aside = 0) => G.Curve([.. Enumerable.Range(0, 15).Select(i => along(i / 14.0) + new P(aside, 1.5 * Wave(i * 0.9, 3) - up))]);
        p.Line(Along(-8, 12), Pal.Mix(_land.Clear, "#4A63B4", 0.6), 40, 0.6).Line(Along(12), Art.Land.SoftInk, 40).Line(Along(40), Art.Land.SoftInk, 36)
            .Line(Along(12), Evergreen.Shade, 34).Line(Along(26), Evergreen.Shade, 34).Line(Along(24, -2), Evergreen.Base, 26);
        foreach (int i in Enumerable.Range(0, 13))
            if (along((i + 0.5) / 13) + new P(0, -6 - 11 * (i % 2)) is var q)
                p.Fill(G.Ellipse(q.X - 5, q.Y + 4, 11, 6), Evergreen.Light, 0.7).Fill(G.Circle(q.X, q.Y, 5.4), (i % 2 == 0 ? berries : Azure).Base);
        p.Line(Along(37), Pal.Mix(_land.Clear, Shaded, 0.6), 29).Line(Along(40, -1), "#FFFFFF", 26);
        if (_isByNight) p.Add(new Pic { Shines = true }.Line(Along(24, -2), "#14302C", 26).Line(Along(40, -1), "#2C3054", 26), 0, 0);
    }

    static readonly Tone Evergreen = new("#62A894", "#3C8074", "#2A6064", "#1D4350");
}
