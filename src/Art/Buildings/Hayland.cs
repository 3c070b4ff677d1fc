namespace Brindlemoor.Art;

/// <summary>Haymoor's fields: before the village they sleep under the snow.</summary>
public sealed partial class Ground
{
    /// <summary>A field lies along the village: its edge towards the fire, and the other one, both from the left on.</summary>
    sealed record Acre(P[] Near, P[] Far)
    {
        readonly P[] _near = [.. Along(Near, Fine)], _far = [.. Along(Far, Fine)];
        const int Fine = 12;

        static P On(P[] line, double along)
        {
            double at = Math.Clamp(along, 0, 1) * (line.Length - 1);
            int i = Math.Min((int)at, line.Length - 2);
            return P.Mix(line[i], line[i + 1], at - i);
        }

        /// <summary>From 0 at its left end to 1, and from 0 at its near edge to 1.</summary>
        public P At(double along, double deep) => P.Mix(On(_near, along), On(_far, along), deep);

        public P[] Corners { get; } = [.. Near, .. Far.Reverse()];
    }

    /// <summary>The last load stands before the village.</summary>
    static readonly P Wagon = new(690, 930);

    /// <summary>Whether a place lies in one of them, or so near.</summary>
    bool InAcre(P q, double room) => _map == 1 && new[] { Mown, Wheat }.Select(static acre => acre.Corners)
        .Any(corners => Inside(corners, q) || room > 0 && corners.Select((a, i) => Distance(q, a, corners[(i + 1) % corners.Length])).Min() < room);

    static bool Inside(P[] corners, P q) =>
        corners.Select((a, i) => (A: a, B: corners[(i + 1) % corners.Length]))
            .Count(side => side.A.Y > q.Y != side.B.Y > q.Y && q.X < side.A.X + (q.Y - side.A.Y) * (side.B.X - side.A.X) / (side.B.Y - side.A.Y)) % 2 == 1;

    /// <summary>Slopes, walls and cart tracks, above the snow that the last sun whitens: they would be lost in it.</summary>
    public static Pic Farmland()
    {
        var land = Of(1);
        Pic whole = new(4400, 2360), fields = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        land.Bowl(fields, mid);
        // where carts come in they have worn its edge away
        string earth = land._land.Path;
        fields.Fill(Strip([.. Cartway.Select(q => q + mid)], 20, 0.13, 4),
            Defs.Along(mid + Cartway[0], mid + Cartway[^1], (0.3, earth, 1), (0.6, earth, 0.8), (1, earth, 0)), solid: false);
        Straws(fields, 26, (turn, far) => mid + Wagon + new P(90 + Math.Cos(turn * Math.Tau) * 330 * far, 30 + Math.Sin(turn * Math.Tau) * 90 * far));
        foreach (var (at, wide, deep) in Farmyards) Farmyard(fields, mid + at, wide, deep);
        land.Enclosures(fields, mid, isBare: false);
        land.Stubbly(fields, mid);
        return whole.Fading(fields, 200);
    }

    /// <summary>Where neighbours share one yard: between the homes and the sheep in the west, and around the hens in the east.</summary>
    static readonly (P At, double Wide, double Deep)[] Farmyards = [(new(-1400, 560), 400, 120), (new(1420, 516), 330, 104)];

    /// <summary>Trodden all day, and strewn with straw so that nobody slips.</summary>
    static void Farmyard(Pic p, P at, double wide, double deep)
    {
        string edge = Rough(at, wide, deep, at.X, 0.06);
        // what they have swept aside lies around it
        p.Line(edge, Shady, 26, 0.3, xf: "translate(3 5)").Line(edge, "#FFFFFF", 20).Line(edge, "#D4B898", 5).Fill(edge, "#F8E8CC");
        // carts have turned there
        foreach (int wheel in new[] { 0, 24 })
            p.Line(G.Curve([.. new[] { (-0.8, 0.1), (-0.3, 0.34), (0.3, 0.2), (0.86, -0.2) }.Select(on => at + new P(on.Item1 * wide, on.Item2 * deep + wheel))]), "#CCAA84", 8, 0.7);
        Straws(p, 60, (turn, far) => at + new P(Math.Cos(turn * Math.Tau) * 0.8 * wide * far, Math.Sin(turn * Math.Tau) * 0.8 * deep * far));
    }

    /// <summary>By which the last load will come home.</summary>
    static readonly P[] Cartway = [new(214, 650), new(240, 720), new(262, 800), new(330, 880), new(450, 940)];

    /// <summary>What the light finds on the land, to be laid over it in the colour of the hour: blue light alone would turn gold to mud. The farther from the fire, the less is seen.</summary>
    public static Pic Gold()
    {
        var p = new Pic(3800, 2500);
        var land = Of(1);
        // its middle, from that of the land
        P mid = new P(p.W / 2, p.H / 2) - new P(150, 100), fire = mid + new P(0, 60);
        p.Fill(land.BrimOutside(land.Everywhere, -1, mid + new P(0, 6)),
            Defs.Around(fire, 2300, 1500, (0.1, "#FFDCA4", 0.95), (0.3, "#FFDCA4", 0.9), (0.44, "#FFC070", 0.3), (0.6, "#FFC070", 0)));
        land.LitWalls(p, mid, Defs.Around(fire, 1640, 1240, (0.25, "#FFCB90", 0.4), (0.6, "#FFCB90", 0.24), (1, "#FFCB90", 0)),
            Defs.Around(fire, 1720, 1400, (0.4, "#FFFFFF", 0.6), (0.75, "#FFFFFF", 0.5), (1, "#FFFFFF", 0)));
        P manger = InFold(0, 0) + mid;
        p.Fill(G.Ellipse(manger.X, manger.Y, 180, 114), Defs.Around(manger, 180, 114, (0, "#FFD890", 0.6), (0.5, "#FFD890", 0.5), (1, "#FFD890", 0)));
        return p;
    }
}
