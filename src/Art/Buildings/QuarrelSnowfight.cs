namespace Brindlemoor.Art;

/// <summary>Quarrel's children take after their parents: each side has a wall of its own, and nobody owns the snow between them.</summary>
public static partial class Land
{
    static readonly P[] Forts = [new(-208, 0), new(208, 0)];

    /// <summary>Half of a wall on the ground, how thick it is as a share of that, and how high.</summary>
    const double FortWide = 92, FortDeep = 50, FortThick = 0.34, FortHigh = 34;

    /// <summary>They have stood since the first snow: it has drifted against them, and lies in the ground, as dark by night as all around. Measured from where they stand together.</summary>
    internal static IEnumerable<(P At, double Wide)> FortDrifts(double size) =>
        from fort in Forts
        from heap in new[] { (X: -62.0, Y: 34.0, Wide: 34.0), (4, 52, 44), (66, 32, 30) }
        select ((fort + new P(heap.X, heap.Y)) * size, heap.Wide * size);

    static Pic SnowWar()
    {
        var whole = Corner((Fort(-1, "Red", Ground.Scarlet), Forts[0].X, Forts[0].Y), (Fort(1, "Blue", Ground.Azure), Forts[1].X, Forts[1].Y));
        // from where a ball flies
        foreach (var (side, name) in new[] { (-1, "Red"), (1, "Blue") }) whole.Points[$"Throw{name}"] = new(side * 168, -62);
        return whole;
    }

    static Pic Fort(int side, string name, Tone cloth)
    {
        Tone snow = Pal.Mix(Pal.Snow with { Base = "#EEF4FD" }, cloth, 0.82) with { Light = Pal.Mix("#FFFFFF", cloth.Light, 0.12) };
        const int blocks = 9;
        // from behind the thrower by way of the middle of the field to the front
        double Turn(double i) => side < 0 ? -1 + 3.5 * i / blocks : Math.PI + 1 - 3.5 * i / blocks;
        P On(double turn, double far, double up) => new(Math.Cos(turn) * FortWide * far, Math.Sin(turn) * FortDeep * far - up);
        var (back, front) = (new Pic(), new Pic());
        foreach (int i in Enumerable.Range(0, blocks).OrderBy(i => Math.Sin(Turn(i + 0.5))))
            Block(Math.Sin(Turn(i + 0.5)) < 0 ? back : front, Turn(i), Turn(i + 1), FortHigh + (i % 2 == 0 ? 13 : 0));
        // a candle burns in its own side's wall
        P niche = On(Math.PI / 2, 1, FortHigh * 0.42);
        front.Fill(G.Round(0.8, niche + new P(-11, 11), niche + new P(-10, -8), niche + new P(0, -14), niche + new P(10, -8), niche + new P(11, 11)), cloth.Deep)
            .Add(new Pic { Shines = true }.Fill(G.Round(0.8, niche + new P(-7, 9), niche + new P(-6, -5), niche + new P(0, -9), niche + new P(6, -5), niche + new P(7, 9)), Pal.FireYellow), 0, 0);

        P pole = new(side * 74, -8);
        var flag = new Pic().Rod(pole, pole - new P(0, 128), 7, Pal.DarkWood)
            .Two(G.Round(0.4, pole + new P(3, -126), pole + new P(34, -120), pole + new P(64, -124), pole + new P(52, -106), pole + new P(64, -86), pole + new P(32, -84),
                pole + new P(3, -88)),
                cloth, 5);
        flag.Fill(side > 0 ? G.Circle(pole.X + 27, pole.Y - 104, 9) : G.Poly(pole + new P(16, -105), pole + new P(27, -116), pole + new P(38, -105), pole + new P(27, -94)), "#FFE6A8");
        // beside whoever throws, or nobody would see him in the evening
        P hung = pole + new P(side * 26, -62);
        flag.Rod(pole - new P(0, 78), hung - new P(0, 16), 5, Pal.DarkWood).Fill(G.Rect(hung.X - 11, hung.Y - 15, 22, 29, 6), Pal.Iron.Deep)
            .Fill(G.Rect(hung.X - 7, hung.Y - 10, 14, 19, 4), Pal.FireYellow);
        var whole = new Pic().Add(Built(flag), 0, 0).Add(Built(back), 0, 0)
            .Add(Human.Still(Grandchild with { Hat = Hats.Beanie, HatTone = cloth, Cloth = cloth, Scarf = Pal.White, Hands = Pal.White,
                Skin = side < 0 ? Folk.Pale : Folk.Tan, Hair = side < 0 ? Folk.Ginger : Folk.Black },
                new() { Near = 70, Far = -150, Body = 8 }, mood: "Glad"), side * 6, 22, scale: 0.74, flip: side < 0)
            .Add(Built(front), 0, 0);
        (whole.Points[$"Lantern{name}"], whole.Points["LanternHung"]) = (niche, hung);
        return whole;

        void Block(Pic p, double from, double to, double high)
        {
            const double inner = 1 - FortThick;
            if (from > to) (from, to) = (to, from);
            double middle = (from + to) / 2;
            string lit = Math.Cos(middle) < -0.3 ? Pal.Mix(snow.Base, snow.Light, 0.4) : Math.Cos(middle) > 0.45 ? snow.Shade : snow.Base;
            double far = Math.Sin(middle) > 0 ? 1 : inner;
            p.Fill(G.Poly(On(from, far, 0), On(to, far, 0), On(to, far, high), On(from, far, high)), far < 1 ? snow.Shade : lit);
            // and where a lower one stands beside it one sees its end
            foreach (double end in new[] { from, to }) p.Fill(G.Poly(On(end, inner, 0), On(end, 1, 0), On(end, 1, high), On(end, inner, high)), snow.Shade);
            p.Fill(G.Poly(On(from, far, 0), On(to, far, 0), On(to, far, high), On(from, far, high)), far < 1 ? snow.Shade : lit);
            string top = G.Round(0.35, On(from, 1.03, high), On(middle, 1.05, high), On(to, 1.03, high), On(to, inner - 0.03, high), On(middle, inner - 0.03, high), On(from, inner - 0.03, high));
            p.Fill(top, Pal.Snow.Shade).Shifted(top, 0, -4, "#FFFFFF").Line(G.Line(On(to, far, 2), On(to, far, high - 4)), snow.Deep, 2.4, 0.5);
        }

        // in the line of the houses around
        static Pic Built(Pic body) => new Pic().Cast(body).Add(body.Outline(3.4), 0, 0);
    }

    /// <summary>It flies to the right, and loses snow on its way: lying still it would be a white ball on the stones.</summary>
    static Pic Thrown()
    {
        var p = new Pic().Fill(G.Poly(new(-2, -11), new(-2, 11), new(-74, 2), new(-74, -2)),
            Defs.Along(new(-74, 0), new(0, 0), (0, "#FFFFFF", 0), (1, "#FFFFFF", 0.85)), solid: false);
        foreach (var (x, y, r) in new[] { (-30.0, 9.0, 4.0), (-44, -7, 3.4), (-62, 6, 2.6) }) p.Fill(G.Circle(x, y, r), "#FFFFFF", solid: false);
        return p.Add(new Pic().Two(G.Circle(0, 0, 13), Pal.Snow, 5).Outline(3), 0, 0);
    }
}
