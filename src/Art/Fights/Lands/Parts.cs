namespace Brindlemoor.Art;

/// <summary>What several lands need.</summary>
partial record BattleLand
{
    const double Left = -Width / 2, Top = -Height / 2;

    static double Chance(int i) => Math.Abs(Math.Sin(i * 12.9898 + 4.1) * 43758.5453) % 1;
    static Pic Piece(string name) => Land.All.First(piece => piece.Name == name).Make();
    static void Ground(Pic p, string color) => p.Fill(G.Rect(Left, Top, Width, Height), color);
    static Pic Inked(Pic p, double width = 4) => new Pic().Add(p.Outline(width), 0, 0);
    static void Shine(Pic p, double x, double y, double r, double strength = 0.9) => p.Fill(G.Ellipse(x, y, r, r * 0.8), Pal.Halo, strength, solid: false);

    /// <summary>Flat patches over the whole ground: snow, moss, worn places.</summary>
    static void Patches(Pic p, string color, int count, double size, int seed, double opacity = 1)
    {
        for (int i = 0; i < count; i++)
        {
            double x = Left + Width * ((i + 0.5) / count), y = Top + Height * (i * 0.618 + Chance(seed) * 0.7) % Height, w = size * (0.6 + 0.8 * Chance(seed + i)), h = w * 0.36;
            y = Top + (y - Top) % Height;
            p.Fill(G.Blob(new(x - w, y), new(x - w * 0.4, y - h), new(x + w * 0.3, y - h * 0.7), new(x + w, y - h * 0.1), new(x + w * 0.4, y + h * 0.9),
                new(x - w * 0.5, y + h * 0.7)),
                color, opacity);
        }
    }

    /// <summary>Something small at many places of the ground, in rows that nobody notices.</summary>
    static void Strew(Pic p, int columns, int rows, int seed, Action<Pic, double, double, int> one)
    {
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int i = seed + row * columns + column;
                one(p, Left + Width * (column + 0.5 * (row % 2) + 0.6 * Chance(i)) / columns, Top + Height * (row + 0.7 * Chance(i + 500)) / rows, i);
            }
    }

    static readonly Tone[] Planks = [new("#DDA873", "#C58A56", "#9C6540", "#6E452F"), new("#D19A66", "#B87C4B", "#915C39", "#6E452F"), new("#E0B080", "#CC9461", "#A56F48", "#6E452F")];

    /// <summary>From the foot of the wall towards whoever looks, wider and wider.</summary>
    static string Lane(double x, double half, double rim = 0) => Along(x, wide => -half * wide - rim, wide => half * wide + rim);

    /// <summary>What a wheel left in it, so far from its middle.</summary>
    static string Rut(double x, double half, double at) => Along(x, wide => half * wide * (at - 0.09), wide => half * wide * (at + 0.09));

    static string Along(double x, Func<double, double> left, Func<double, double> right)
    {
        (double Y, double Sway, double Wide)[] bends = [(Foot - 10, 0, 1), (Foot + 130, 16, 1.25), (Foot + 330, -22, 1.7), (Foot + 600, 26, 2.3), (Rim + 40, -10, 3.1), (Rim + 400, 0, 3.8)];
        return G.Round(0.8, [.. bends.Select(at => new P(x + at.Sway + left(at.Wide), at.Y)), .. bends.Reverse().Select(at => new P(x + at.Sway + right(at.Wide), at.Y))]);
    }

    /// <summary>Hills far away, so high and higher by so much in places. At the end they are as high as where they began.</summary>
    static void Hills(Pic p, string color, double high, double more, int seed)
    {
        const int bends = 8;
        P[] line = [.. Enumerable.Range(0, bends + 1).Select(i => new P(Left + i * Width / bends, -high - more * Chance(seed + i % bends)))];
        p.Fill(G.Curve(line) + $"V20H{G.N(line[0].X)}Z", color);
    }

    /// <summary>What gives its light to the whole land.</summary>
    static void Orb(Pic p, double x, double y, double r)
    {
        Shine(p, x, y, r * 5.5);
        p.Fill(G.Circle(x, y, r), Pal.FireWhite);
    }

    static void Repeat(double step, Action<double, int> one)
    {
        for (int i = 0; i < Width / step - 0.01; i++) one(Left + step * (i + 0.5), i);
    }

    /// <summary>Snow that lies along the foot of a wall.</summary>
    static void Drift(Pic p, string color, double height = 26)
    {
        List<P> line = [];
        for (int i = 0; i <= 19; i++) line.Add(new(Left - 60 + i * 120, (i % 2 == 0 ? -0.4 : -1) * height));
        // It thins out towards the field.
        for (int i = 0; i <= 24; i++) line.Add(new(-Left + 60 - i * 95, i % 2 == 0 ? 34 : 8 + 14 * Chance(i)));
        p.Fill(G.Round(0.8, [.. line]), color);
    }
}
