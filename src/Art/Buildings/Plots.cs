/*
 * Draws a plot before its house is finished: Ghost shows the plan as a staked outline with the
 * house half transparent on it, and Site shows the work under way. Frosted recolours finished SVG
 * text instead of a picture, and touches only colours written with six hex digits. Site hands the
 * tower to Scaffold; both draw from back to front, then give Whole a separate shadow, the body and
 * the named points.
 */
using System.Text.RegularExpressions;

namespace Brindlemoor.Art;

/// <summary>What stands on a plot before its building does.</summary>
public static partial class Buildings
{
    /// <summary>The plan: a staked piece of ground, and on it what could stand there, as if seen through frost.</summary>
    public static Pic Ghost(Pic house)
    {
        double w = 196, d = 150;
        var p = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 34), Pal.Snow.Light, 0.55);
        P[] corners = [Iso.At(-w / 2, -d / 2, 0), Iso.At(w / 2, -d / 2, 0), Iso.At(w / 2, d / 2, 0), Iso.At(-w / 2, d / 2, 0)];
        for (int side = 0; side < 4; side++)
            for (int i = 0; i < 5; i++)
            {
                // Each side is cut into fifths, and a dash fills 0.18 to 0.74 of its fifth. The
                // first runs from 0.036 to 0.148 of the side, the last ends at 0.948, so the
                // corners stay free for the stakes.
                P a = P.Mix(corners[side], corners[(side + 1) % 4], (i + 0.18) / 5), b = P.Mix(corners[side], corners[(side + 1) % 4], (i + 0.74) / 5);
                p.Line(G.Line(a, b), Pal.Blue.Shade, 10, 0.5).Line(G.Line(a, b), "#FFFFFF", 6);
            }
        void Stake(P q) => p.Add(new Pic().Rod(q + new P(0, 5), q - new P(0, 25), 8, Pal.Wood).Fill(G.Rect(q.X - 6, q.Y - 30, 12, 9, 3), Pal.Red.Base).Outline(3), 0, 0);
        // This stake has to come before the house, which then shows over it; the other three are
        // drawn on top.
        Stake(corners[3]);
        p.Add(house, 0, 0, opacity: 0.5);
        foreach (P q in corners[..3]) Stake(q);
        return p;
    }

    /// <summary>Paler and bluer, so that a plan never looks like a house.</summary>
    public static string Frosted(string svg) =>
        Regex.Replace(svg, "#[0-9A-Fa-f]{6}", m => Pal.Mix(m.Value, "#D4E6FF", 0.42));

    /// <summary>The building site: walls up to the windows, a roof of beams, and the sign of the house waiting on its sledge.</summary>
    public static Pic Site(Construction c)
    {
        // A tower has neither gable nor sledge here, so it leaves before anything is drawn and its
        // Ware is not called.
        if (c.Name == "Tower") return Scaffold();
        var b = new Pic();
        double w = 164, d = 112, x = -w / 2, y = -d / 2, h = 46, z = 14, ridge = z + h + 78;
        b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z).Walls(Wall.Planks, Pal.Hide, x, y, z, w, d, h);
        // Set in by 8 on each side at the height of the wall tops, the dark floor leaves a rim of
        // wall and makes the house look open from above.
        b.Fill(Part.Plot(x + 8, y + 8, w - 16, d - 16, 2, z + h), Pal.DarkWood.Deep);
        void Beam(V from, V to, double width, Tone t) => b.Rod(Iso.At(from), Iso.At(to), width, t);
        foreach (double t in new[] { 0.03, 0.35, 0.67, 0.98 }) Beam(new(x + w * t, y + d - 2, z + h), new(x + w * t, 0, ridge), 10, Pal.DarkWood);
        Beam(new(x - 8, 0, ridge), new(x + w + 8, 0, ridge), 12, Pal.Wood);
        // The front rafters come after the ridge beam and end 2 higher than those behind, so they
        // lie across it.
        foreach (double t in new[] { 0.03, 0.35, 0.67, 0.98 }) Beam(new(x + w * t, y, z + h), new(x + w * t, 0, ridge + 2), 11, Pal.Wood);
        // the first boards of the roof
        foreach (double up in new[] { 0.06, 0.3 }) Beam(new(x - 6, y + d / 2 * up, z + h + (ridge - z - h) * up), new(x + w * (0.98 - up), y + d / 2 * up, z + h + (ridge - z - h) * up), 15, Pal.Hide);
        b.OnFront(new Pic().Fill(G.Rect(-20, -42, 40, 42, 2), Pal.DarkWood.Deep), new(x + w * 0.3, y, z));
        // a ladder against the wall
        P foot = Iso.At(x + w * 0.62, y - 40, 0), head = Iso.At(x + w * 0.68, y, z + h + 26);
        foreach (double s in new[] { -9.0, 9 }) b.Rod(foot + new P(s, s * 0.3), head + new P(s, s * 0.3), 6, Pal.DarkWood);
        // Six rungs at sevenths of the way, none at the very ends. The divisor must stay 7.0:
        // whole numbers would put them all at the foot.
        for (int i = 1; i < 7; i++) b.Line(G.Line(P.Mix(foot, head, i / 7.0) + new P(-9, -3), P.Mix(foot, head, i / 7.0) + new P(9, 3)), Pal.DarkWood.Light, 5);
        // the ware on its sledge
        P sledge = Iso.At(x + w + 6, y - 30, 0);
        b.Two(G.Round(0.3, sledge + new P(-56, -12), sledge + new P(52, -12), sledge + new P(60, -22), sledge + new P(58, 4), sledge + new P(-50, 4)), Pal.Red, 4);
        b.Add(c.Ware(), sledge.X, sledge.Y - 10, scale: 0.92);
        // striped boards keep children and goats out
        P l = Iso.At(x - 22, y - 34, 0), r = Iso.At(x + w * 0.32, y - 34, 0);
        foreach (P q in new[] { l + new P(10, 3), r - new P(10, 4) }) b.Rod(q + new P(0, 6), q - new P(0, 34), 8, Pal.Wood);
        // Each board begins where the last one ended, so there are no gaps, and with five of them
        // both ends are red.
        for (int i = 0; i < 5; i++)
            { P q = P.Mix(l, r, i / 5.0) - new P(0, 28), n = P.Mix(l, r, (i + 1) / 5.0) - new P(0, 28); b.Fill(G.Poly(q, n, n + new P(0, 16), q + new P(0, 16)),
                i % 2 == 0 ? Pal.Red.Base : "#FFFFFF"); }
        // "Door" is the left end of the striped boards, not the dark doorway in the wall.
        return Whole(new Pic().Shadow(x, y, w, d, h + 30), b, [("Door", l), ("Light", Iso.At(0, y, 40)), .. Yard(w, d)]);
    }

    /// <summary>The stump of a tower among poles that say how high it will be.</summary>
    static Pic Scaffold()
    {
        // The floors lie at 76 and 152, and the stump, on its footing of 16, ends between them at
        // 128. Half equals the footing's radius, R + 14, so the poles stand just clear at the
        // corners around it; change one with the other.
        const double R = 52, Half = 66, Stump = 112, Storey = 76;
        var b = new Pic();
        void Pole(double x, double y) => b.Rod(Iso.At(x, y, 0), Iso.At(x, y, 2.35 * Storey), 9, Pal.Wood);
        void Floor(double z)
        {
            b.Fill(Part.Plot(-Half - 8, -Half - 8, 2 * Half + 16, 20, 0, z), Pal.Hide.Base).Rod(Iso.At(-Half - 10, -Half - 8, z), Iso.At(Half + 10, -Half - 8, z), 9, Pal.DarkWood);
        }
        // The two poles behind and their crossbeam must be drawn before the drum, or they would
        // stand in front of the wall.
        Pole(Half, Half);
        Pole(-Half, Half);
        b.Rod(Iso.At(-Half, Half, 2 * Storey), Iso.At(Half, Half, 2 * Storey), 8, Pal.DarkWood);
        b.Drum(Pal.Stone, 0, 0, 0, R + 14, 16).Drum(Pal.Stone, 0, 0, 16, R, Stump, R * 0.94);
        P rim = Iso.At(0, 0, 16 + Stump), foot = Iso.At(0, 0, 16);
        b.Fill(G.Ellipse(rim.X, rim.Y, R * 0.78, R * 0.78 * Iso.Flat), Pal.DarkWood.Deep);
        // dx is a share of R to the side and up a share of Stump in height; the stone at 0.5 is
        // the only one in the dark tone.
        foreach (var (dx, up) in new[] { (-0.6, 0.3), (0.1, 0.62), (0.5, 0.3) }) b.Fill(G.Rect(foot.X + dx * R - 12, foot.Y + R * 0.4 - up * Stump, 24, 12, 5),
            dx < 0.3 ? Pal.Stone.Light : Pal.Stone.Deep, 0.8);
        b.Add(Part.Door(34, 48), foot.X - 8, foot.Y + R * 0.55);
        // poles before the wall, tied crosswise
        Pole(-Half, -Half);
        Pole(Half, -Half);
        b.Rod(Iso.At(-Half, -Half, Storey), Iso.At(Half, -Half, 2 * Storey), 7, Pal.DarkWood);
        Floor(Storey);
        Floor(2 * Storey);
        // The same 2.35 storeys as in Pole, or the pennant would come loose from its pole.
        P top = Iso.At(Half, -Half, 2.35 * Storey);
        b.Two(G.Round(0.5, top + new P(3, 2), top + new P(40, 10), top + new P(29, 19), top + new P(40, 30), top + new P(3, 27)), Pal.Red, 4);
        return Whole(new Pic().Shadow(-Half, -Half, 2 * Half, 2 * Half, 2 * Storey), b, [("Door", foot + new P(-8, R)), ("Light", Iso.At(0, -Half, 40)), .. Yard(2 * R, 2 * R)]);
    }
}
