namespace Brindlemoor.Art;

/// <summary>Kindle's neighbours live out of doors: the snow between their doors is trodden, and warm as the ways that lead there.</summary>
public sealed partial class Ground
{
    /// <summary>Doors that open on the same yard, and how far it reaches.</summary>
    static readonly (P At, double Wide, double Deep)[] Neighbours =
    [
        (new(-830, 128), 350, 104), (new(-250, 590), 500, 128), (new(840, -372), 330, 84), (new(-640, -340), 360, 92),
        (new(900, 570), 330, 96), (new(-1010, 590), 220, 90),
    ];

    /// <summary>By night the light of their windows lies on it, from one door to the next.</summary>
    static void LitYards(Pic p, P mid)
    {
        foreach (var (at, wide, deep) in Neighbours)
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, 1.2 * wide, 1.25 * deep),
                Defs.Radial((0, "#FFAC54", 0.5), (0.5, "#FFA04C", 0.34), (1, "#FFA04C", 0)), solid: false);
    }

    void Shared(Pic p, P at, double wide, double deep)
    {
        string warm = Pal.Mix(_land.Path, "#FFFFFF", 0.42), step = Pal.Mix(_land.Path, _land.PathEdge, 0.4);
        foreach (var (more, strong) in new[] { (1.12, 0.3), (1, 0.45), (0.84, 0.4) }) p.Fill(Rough(at, wide * more, deep * more, wide, 0.06), warm, strong);
        for (int i = 0; i < wide / 11; i++)
        {
            double turn = i * 2.4, far = Math.Sqrt(Halton(i + 3, 3));
            P q = at + new P(Math.Cos(turn) * wide * far, Math.Sin(turn) * deep * far);
            foreach (int foot in new[] { -1, 1 }) p.Fill(G.Ellipse(q.X + foot * 9, q.Y + foot * 4, 6.4, 4), step, 0.4);
        }
    }
}
