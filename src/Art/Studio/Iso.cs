namespace Brindlemoor.Art;

/// <summary>A point of the village: x to the right along a building's front, y away from the viewer, z up.</summary>
public readonly record struct V(double X, double Y, double Z)
{
    public static V operator +(V a, V b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static V operator -(V a, V b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static V operator *(V a, double k) => new(a.X * k, a.Y * k, a.Z * k);
    public static V Mix(V a, V b, double t) => a + (b - a) * t;
    public static V Cross(V a, V b) => new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
    public double Dot(V b) => X * b.X + Y * b.Y + Z * b.Z;
    public V Unit() => this * (1 / Math.Sqrt(Dot(this)));
}

/// <summary>The one camera and the one sun. Solids are given as points; which faces show, and how light they are, follows.</summary>
public static class Iso
{
    static readonly double Yaw = 33 * Math.PI / 180, Pitch = 36 * Math.PI / 180;
    /// <summary>How much lower than wide a circle on the ground appears.</summary>
    public static readonly double Flat = Math.Sin(Pitch);
    /// <summary>How much shorter what stands upright appears.</summary>
    public static readonly double Upright = Math.Cos(Pitch);
    static readonly V ToCamera = new V(Math.Sin(Yaw) * Math.Cos(Pitch), -Math.Cos(Yaw) * Math.Cos(Pitch), Math.Sin(Pitch)).Unit();
    static readonly V ToSun = new V(-0.62, -0.42, 0.80).Unit();

    public static P At(V v) => new(
        v.X * Math.Cos(Yaw) + v.Y * Math.Sin(Yaw),
        v.X * Math.Sin(Yaw) * Math.Sin(Pitch) - v.Y * Math.Cos(Yaw) * Math.Sin(Pitch) - v.Z * Math.Cos(Pitch));
    public static P At(double x, double y, double z) => At(new V(x, y, z));

    /// <summary>Where the shadow of a thing's top falls on the picture, for each pixel of its height.</summary>
    public static readonly P Away = new(0.76, 0.27);
    public const string ShadowTone = "#3C68CC";
    /// <summary>Faint: by day the sun lays a longer one over it.</summary>
    public const double ShadowStrength = 0.22, HouseShadow = 0.2;

    /// <summary>Right below a thing the ground gets hardly any light, whatever its colour is: nearly black, it lets that through.</summary>
    public const string ContactTone = "#141D48";
    public const double Contact = 0.44, ContactRim = 3;
    /// <summary>How far it is seen beyond the thing's own foot; what is higher up has none.</summary>
    public static readonly P Below = new(4, 8);
    public static readonly string AtFoot = G.Rect(-900, -22, 1800, 900);

    /// <summary>The sun stands low enough for a shadow so many times as long as the thing is high; the eaves lie at this share of a house's height.</summary>
    const double Long = 1.5, Eaves = 0.52;

    static string ToneOf(Tone t, V n) { double l = n.Dot(ToSun); return l > 0.72 ? t.Light : l > 0.2 ? t.Base : t.Shade; }
    static V Normal(V[] f) => V.Cross(f[1] - f[0], f[2] - f[0]).Unit();
    public static bool Seen(params V[] f) => Normal(f).Dot(ToCamera) > 0.001;

    /// <summary>One flat face, its points counter-clockwise when seen from outside. A face turned away is not drawn.</summary>
    public static Pic Face(this Pic p, Tone t, params V[] f)
    {
        if (!Seen(f)) return p;
        return p.Fill(G.Poly([.. f.Select(At)]), ToneOf(t, Normal(f)));
    }

    public static Pic Box(this Pic p, Tone t, double x, double y, double z, double w, double d, double h, Tone? top = null)
    {
        V a = new(x, y, z), b = new(x + w, y, z), c = new(x + w, y + d, z), e = new(x, y + d, z), up = new(0, 0, h);
        p.Face(t, a, b, b + up, a + up).Face(t, b, c, c + up, b + up);
        return p.Face(top ?? t, a + up, b + up, c + up, e + up);
    }

    /// <summary>An upright round body: a barrel, a tower, a boiler, a chimney pot.</summary>
    public static Pic Drum(this Pic p, Tone t, double x, double y, double z, double r, double h, double rTop = -1, Tone? top = null)
    {
        if (rTop < 0) rTop = r;
        P a = At(x, y, z), b = At(x, y, z + h);
        double k = Math.Sin(Pitch);
        string body = $"M{G.N(a.X - r)} {G.N(a.Y)}A{G.N(r)} {G.N(r * k)} 0 0 0 {G.N(a.X + r)} {G.N(a.Y)}L{G.N(b.X + rTop)} {G.N(b.Y)}A{G.N(rTop)} {G.N(rTop * k)} 0 0 1 {G.N(b.X - rTop)} {G.N(b.Y)}Z";
        p.Fill(body, t.Base);
        p.Inside(body, G.Poly(new(a.X + r * 0.30, a.Y + r), new(a.X + r * 2, a.Y + r), new(b.X + r * 2, b.Y - r), new(b.X + rTop * 0.30, b.Y - r)), t.Shade);
        p.Inside(body, G.Poly(new(a.X - r * 0.75, a.Y + r), new(a.X - r * 0.48, a.Y + r), new(b.X - rTop * 0.48, b.Y - r), new(b.X - rTop * 0.75, b.Y - r)), t.Light);
        return p.Fill(G.Ellipse(b.X, b.Y, rTop, rTop * k), (top ?? t).Light);
    }

    /// <summary>Puts a flat part (window, door, sign) on the front wall; at is the place of its pivot.</summary>
    public static Pic OnFront(this Pic p, Pic part, V at)
    {
        if (part.Shines && at.Z < High) p.Panes.Add((part, At(at.X, at.Y - Sill, 0), At(1, 0, 0), At(Slant, Throw, 0)));
        return p.AddOn(part, At(at), At(1, 0, 0), At(0, 0, -1));
    }

    public static Pic OnSide(this Pic p, Pic part, V at)
    {
        return p.AddOn(part, At(at), At(0, 1, 0), At(0, 0, -1));
    }

    /// <summary>A window's light begins below the wall, and is longer than the window by this; it leans aside a little.</summary>
    const double Sill = -14, Throw = 3, Slant = 0.2;
    /// <summary>From here on a window shines too far away to leave a mark.</summary>
    const double High = 48;

    /// <summary>The shadow that a body of this height throws on the snow: away from the sun, one colour, one strength.</summary>
    public static Pic Shadow(this Pic p, double x, double y, double w, double d, double h)
    {
        P[] b = [At(x, y, 0), At(x + w, y, 0), At(x + w, y + d, 0), At(x, y + d, 0)];
        p.Foot.AddRange(b[..3]);
        return p.Laid(b, [P.Mix(b[0], b[3], 0.5), P.Mix(b[1], b[2], 0.5)], h);
    }

    /// <summary>That of a round body, so many units to each side.</summary>
    public static Pic Shadow(this Pic p, double r, double h)
    {
        P[] b = [.. Enumerable.Range(0, 20).Select(i => new P(r * Math.Cos(Math.Tau * i / 20), r * Flat * Math.Sin(Math.Tau * i / 20)))];
        p.Foot.AddRange(b[..11].Reverse());
        return p.Laid(b, [.. b.Select(static q => q * 0.3)], h);
    }

    /// <summary>The shape of a house with its roof. It goes out before its far end, which would lie as a straight edge beside the shadow that the sun lays there.</summary>
    static Pic Laid(this Pic p, P[] foot, P[] ridge, double high) =>
        p.Fill(G.Round(0.12, Hull([.. foot, .. foot.Select(q => q + Away * (high * Eaves * Long)), .. ridge.Select(q => q + Away * (high * Long))])),
            Defs.Along(foot[1], foot[1] + Away * (high * Long), (0.1, ShadowTone, 1), (0.75, ShadowTone, 0)), HouseShadow, solid: false);

    static P[] Hull(P[] pts)
    {
        var s = pts.OrderBy(p => p.X).ThenBy(p => p.Y).ToArray();
        static double C(P o, P a, P b) => (a.X - o.X) * (b.Y - o.Y) - (a.Y - o.Y) * (b.X - o.X);
        List<P> Half(IEnumerable<P> q)
        {
            var h = new List<P>();
            foreach (var p in q) { while (h.Count > 1 && C(h[^2], h[^1], p) <= 0) h.RemoveAt(h.Count - 1); h.Add(p); }
            h.RemoveAt(h.Count - 1);
            return h;
        }
        return [.. Half(s), .. Half(s.Reverse())];
    }
}
