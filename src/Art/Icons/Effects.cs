namespace Brindlemoor.Art;

/// <summary>
/// Light and motion have no ink outline: a white heart, a clear colour around it, a soft end. Things that fly are
/// things, and keep theirs. All point to the left, as the figures do, with (0, 0) where they hit.
/// </summary>
public static class Effects
{
    public static readonly (string Name, Func<Pic> Make)[] All =
        [("Arrow", Arrow), ("Fireball", Fireball), ("IceShard", IceShard), ("Slash", Slash), ("Hit", () => Hit(Pal.Yellow)), ("Heal", Heal), ("Puff", Puff), ("Ring", Ring)];

    static string Glow(string c) => Defs.Radial((0, "#FFFFFF", 0.9), (0.35, c, 0.6), (1, c, 0));

    public static Pic Arrow() => new Pic().Rod(new(10, 0), new(62, 0), 5, Pal.Wood).Fill(G.Poly(new(0, 0), new(17, -8), new(13, 0), new(17, 8)), Pal.White.Base).Fill(G.Poly(new(52, 0), new(60, -9), new(74, -9), new(66, 0), new(74, 9), new(60, 9)), Pal.Red.Base).Outline(3.2);
    public static Pic Fireball() => new Pic().Fill(G.Ellipse(30, 0, 74, 44), Glow(Pal.FireOrange), solid: false)
        .Fill(G.Blob(new(-2, 0), new(10, -22), new(36, -20), new(84, -15), new(62, -5), new(96, 3), new(60, 9), new(76, 19), new(34, 21), new(10, 20)), Pal.FireRed)
        .Fill(G.Blob(new(2, 0), new(12, -16), new(32, -14), new(64, -6), new(48, 2), new(58, 11), new(30, 14), new(12, 14)), Pal.FireOrange).Fill(G.Ellipse(20, 0, 15, 11), Pal.FireYellow).Fill(G.Ellipse(16, -1, 9, 7), Pal.FireWhite);
    public static Pic IceShard() => new Pic().Fill(G.Poly(new(0, 0), new(30, -13), new(76, -5), new(70, 8), new(28, 12)), Pal.Ice.Base).Fill(G.Poly(new(0, 0), new(30, -13), new(76, -5), new(32, -2)), Pal.Ice.Light).Outline(3.2);
    public static Pic Slash() => new Pic().Fill(G.Round(0.9, new(10, -64), new(-26, -44), new(-42, 0), new(-26, 44), new(10, 64), new(-12, 36), new(-20, 0), new(-12, -36)), Pal.Ice.Base, 0.65).Fill(G.Round(0.9, new(2, -56), new(-28, -36), new(-39, 0), new(-28, 36), new(2, 56), new(-20, 32), new(-28, 0), new(-20, -32)), "#FFFFFF", 0.95);
    public static Pic Hit(Tone t) => new Pic().Fill(G.Circle(0, 0, 62), Glow(t.Base), solid: false).Fill(Spikes(9, 50, 22), t.Base).Fill(Spikes(9, 33, 15), "#FFFFFF");
    public static Pic Heal()
    {
        var p = new Pic().Fill(G.Ellipse(0, 0, 60, 60), Glow(Pal.Green.Base), 0.8, solid: false);
        foreach (var (x, y, s) in new[] { (-22.0, 14.0, 13.0), (16.0, -8.0, 18.0), (-8, -34, 11), (28, 28, 10) }) p.Add(Mark.Plus(Pal.Green.Base, s + 3), x, y).Add(Mark.Plus("#FFFFFF", s - 3), x, y);
        return p;
    }
    public static Pic Puff()
    {
        var p = new Pic();
        foreach (var (x, y, r) in new[] { (-30.0, 4.0, 17.0), (28, 6, 19), (0, -6, 25), (-14, 12, 16), (14, 14, 17) }) p.Fill(G.Circle(x, y, r), Pal.Snow.Shade, 0.9);
        foreach (var (x, y, r) in new[] { (-32.0, 0.0, 14.0), (26, 2, 16), (-2, -10, 21), (10, 8, 12) }) p.Fill(G.Circle(x, y, r), "#FFFFFF");
        return p;
    }
    public static Pic Ring() => new Pic().Fill(G.Ellipse(0, 0, 66, 30), Defs.Radial((0.55, "#FFE98A", 0), (0.8, "#FFC93C", 0.75), (0.9, "#FFFFFF", 0.95), (1, "#FFC93C", 0)), solid: false);

    static string Spikes(int n, double r, double inner) => G.Poly([.. Enumerable.Range(0, n * 2).Select(i => { double a = Math.PI * i / n + 0.2, q = i % 2 == 0 ? r * (i % 4 == 0 ? 1 : 0.76) : inner; return new P(Math.Cos(a) * q, Math.Sin(a) * q); })]);
}
