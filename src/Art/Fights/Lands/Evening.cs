namespace Brindlemoor.Art;

/// <summary>What makes a place of the land: its evening, the lights in it, and the rail behind which others look on.</summary>
partial record BattleLand
{
    /// <summary>The light that is left of the day. Lamps and windows outshine it.</summary>
    string Evening { get; init; } = "#9CA4EA";
    /// <summary>The posts of the rail, and what hangs between them.</summary>
    (Tone Post, Tone Rope) Fence { get; init; } = (Pal.DarkWood, Pal.Hide);

    const double Lamps = 432, RailHeight = 330, RailFoot = 270;

    string InEvening(string color) => Pal.Lit(color, Evening);

    /// <summary>Stands between those who fight and those who look on, with a lamp on each second post.</summary>
    public Pic Rail()
    {
        var (post, rope) = Fence;
        var all = new Pic();
        var ropes = new Pic();
        for (double x = -Lamps; x < Width + Lamps; x += Lamps / 2)
            foreach (double y in new[] { RailFoot - 74, RailFoot - 40 })
                for (int part = 0; part < 4; part++)
                {
                    P At(double share) => new(x + share * Lamps / 2, y + 16 * 4 * share * (1 - share));
                    ropes.Rod(At(part / 4.0), At((part + 1) / 4.0 + 0.01), 9, rope);
                }
        all.Add(ropes.Outline(3.6), 0, 0);
        for (int i = 0; i <= 2 * Width / Lamps; i++)
        {
            double x = i * Lamps / 2;
            all.Fill(G.Ellipse(x + 10, RailFoot + 4, 34, 10), Dark, 0.4);
            var one = new Pic().Rod(new(0, 4), new(0, -92), 20, post).Two(G.Rect(-16, -102, 32, 16, 6), post, 4);
            if (IsSnowy) one.Fill(G.Blob(new(-18, -99), new(-8, -112), new(10, -113), new(19, -99), new(0, -95)), Pal.Snow.Light);
            all.Add(one.Outline(4), x, RailFoot);
            if (i % 2 == 0) all.Fill(G.Circle(x, RailFoot - 138, 105), Pal.Halo, solid: false).Add(LoadingArt.Lantern(), x, RailFoot - 104, scale: 0.42);
        }
        return new Pic(Width, RailHeight).Clipped(all, 0, 0, G.Rect(0, 0, Width, RailHeight));
    }

    const string Dark = "#241C54";

    /// <summary>All light comes to where they fight: from the lamps along the rail, and from above.</summary>
    void Illuminate(Pic all)
    {
        const double middle = Height / 2;
        all.Fill(G.Rect(0, middle + Foot, Width, Height), Defs.Down((0, Dark, 0.36), (0.1, Dark, 0), (0.3, Dark, 0), (0.5, Dark, 0.34), (1, Dark, 0.5)), solid: false);
        for (double x = 0; x <= Width; x += Lamps) all.Fill(G.Ellipse(x, middle + Foot + 60, 230, 110), Pal.Halo, 0.75, solid: false);
    }

    /// <summary>The colours of what is drawn on the ground where they fight, from its rim to its heart.</summary>
    string[] Ring { get; init; } = ["#F4FBFF"];

    /// <summary>The middle of the field in the light of all lamps. Where it lies depends on the window.</summary>
    public Pic Stage()
    {
        const double wide = 780, deep = 290;
        var all = new Pic(2 * wide, 2 * deep);
        string Round(double part) => G.Ellipse(wide, deep, wide * part, deep * part);
        foreach (var (i, color) in Ring.Index()) all.Fill(Round(0.72 * (1 - i / (double)Ring.Length)), color, 0.5, solid: false);
        // Warm light would turn their cool ground grey.
        var light = Pal.Mix(Ring[^1], "#FFFFFF", 0.5);
        return all.Fill(Round(1), Defs.Radial((0, light, 0.5), (0.5, light, 0.2), (1, light, 0)), solid: false).Line(Round(0.76), light, 14, 0.9);
    }

    /// <summary>Small lamps on a cord from pole to pole.</summary>
    static void Bulbs(Pic p, double y, double step = 360)
    {
        string[] colors = ["#FFE58A", "#FF9A8A", "#8AE8FF", "#FFC46A", "#B7F58A"];
        Repeat(step, (x, i) =>
        {
            P At(double share) => new(x + (share - 0.5) * step, y + 46 * 4 * share * (1 - share));
            p.Line(G.Curve([.. Enumerable.Range(0, 7).Select(part => At(part / 6.0))]), Pal.Ink, 4);
            for (int n = 0; n < 7; n++)
            {
                var at = At((n + 0.5) / 7);
                string color = colors[(n + i * 2) % colors.Length];
                p.Fill(G.Circle(at.X, at.Y + 9, 30), Defs.Radial((0, color, 0.8), (1, color, 0)), solid: false).Add(new Pic().Fill(G.Ellipse(0, 10, 8, 10), color).Outline(2.6), at.X, at.Y);
            }
        });
    }
}
