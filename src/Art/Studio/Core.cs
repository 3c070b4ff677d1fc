using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Brindlemoor.Art;

/// <summary>A point of a picture, in pixels of the 1080 x 1920 reference screen; y grows downward.</summary>
public readonly record struct P(double X, double Y)
{
    public static P operator +(P a, P b) => new(a.X + b.X, a.Y + b.Y);
    public static P operator -(P a, P b) => new(a.X - b.X, a.Y - b.Y);
    public static P operator *(P a, double k) => new(a.X * k, a.Y * k);
    public double Length => Math.Sqrt(X * X + Y * Y);
    public static P Mix(P a, P b, double t) => a + (b - a) * t;
}

/// <summary>Path texts ("d" attributes). Every shape is a path, so that it can be filled, clipped and outlined alike.</summary>
public static class G
{
    public static string N(double v) => Math.Round(v, 2).ToString(CultureInfo.InvariantCulture);
    static string S(P p) => N(p.X) + " " + N(p.Y);

    public static string Poly(params P[] pts) => "M" + string.Join("L", pts.Select(S)) + "Z";
    public static string Line(params P[] pts) => "M" + string.Join("L", pts.Select(S));
    public static string Ellipse(double cx, double cy, double rx, double ry) =>
        $"M{N(cx - rx)} {N(cy)}A{N(rx)} {N(ry)} 0 1 1 {N(cx + rx)} {N(cy)}A{N(rx)} {N(ry)} 0 1 1 {N(cx - rx)} {N(cy)}Z";
    public static string Circle(double cx, double cy, double r) => Ellipse(cx, cy, r, r);
    public static string Rect(double x, double y, double w, double h, double r = 0)
    {
        r = Math.Min(r, Math.Min(w, h) / 2);
        if (r <= 0) return $"M{N(x)} {N(y)}h{N(w)}v{N(h)}h{N(-w)}Z";
        string a = $"a{N(r)} {N(r)} 0 0 1 ";
        return $"M{N(x + r)} {N(y)}h{N(w - 2 * r)}{a}{N(r)} {N(r)}v{N(h - 2 * r)}{a}{N(-r)} {N(r)}h{N(2 * r - w)}{a}{N(-r)} {N(-r)}v{N(2 * r - h)}{a}{N(r)} {N(-r)}Z";
    }

    /// <summary>A smooth closed outline through the points: the tool for snow, hair, fur, flames and cloth.</summary>
    public static string Blob(params P[] p) => Smooth(p, true, 1);
    public static string Round(double tension, params P[] p) => Smooth(p, true, tension);
    public static string Curve(params P[] p) => Smooth(p, false, 1);

    static string Smooth(P[] p, bool closed, double k)
    {
        int n = p.Length;
        P At(int i) => closed ? p[(i % n + n) % n] : p[Math.Clamp(i, 0, n - 1)];
        var s = new StringBuilder("M" + S(p[0]));
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            P a = At(i - 1), b = At(i), c = At(i + 1), d = At(i + 2);
            s.Append("C" + S(b + (c - a) * (k / 6)) + " " + S(c - (d - b) * (k / 6)) + " " + S(c));
        }
        return s + (closed ? "Z" : "");
    }
}

/// <summary>Gradients and clips, named by a hash of their content: the same picture always gives the same text.</summary>
public static class Defs
{
    static readonly Dictionary<string, string> All = [];

    static string Add(string body, Func<string, string> make)
    {
        string id = "i" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(body)))[..10];
        lock (All) All.TryAdd(id, make(id));
        return $"url(#{id})";
    }

    static string Stops((double At, string Color, double Opacity)[] s) => string.Concat(s.Select(x =>
        $"<stop offset='{G.N(x.At)}' stop-color='{x.Color}' stop-opacity='{G.N(x.Opacity)}'/>"));

    public static string Radial(params (double At, string Color, double Opacity)[] stops) =>
        Add("r" + Stops(stops), id => $"<radialGradient id='{id}'>{Stops(stops)}</radialGradient>");
    public static string Down(params (double At, string Color, double Opacity)[] stops) =>
        Add("d" + Stops(stops), id => $"<linearGradient id='{id}' x1='0' y1='0' x2='0' y2='1'>{Stops(stops)}</linearGradient>");
    /// <summary>From one place of the picture to another.</summary>
    public static string Along(P from, P to, params (double At, string Color, double Opacity)[] stops) =>
        Add($"l{from}{to}{Stops(stops)}",
            id => $"<linearGradient id='{id}' gradientUnits='userSpaceOnUse' x1='{G.N(from.X)}' y1='{G.N(from.Y)}' x2='{G.N(to.X)}' y2='{G.N(to.Y)}'>{Stops(stops)}</linearGradient>");
    /// <summary>From a place of the picture outwards, the same for all that is painted with it.</summary>
    public static string Around(P middle, double rx, double ry, params (double At, string Color, double Opacity)[] stops) =>
        Add($"o{middle}{rx} {ry}{Stops(stops)}",
            id => $"<radialGradient id='{id}' gradientUnits='userSpaceOnUse' cx='0' cy='0' r='1' gradientTransform='translate({G.N(middle.X)} {G.N(middle.Y)}) scale({G.N(rx)} {G.N(ry)})'>{Stops(stops)}</radialGradient>");
    public static string Clip(string d) =>
        Add("c" + d, id => $"<clipPath id='{id}'><path d='{d}'/></clipPath>");
    /// <summary>What lies in the shape is seen, of a picture that large.</summary>
    public static string Within(string d, double width, double height) =>
        Add($"w{width} {height} {d}", id => $"<mask id='{id}' maskUnits='userSpaceOnUse' x='0' y='0' width='{G.N(width)}' height='{G.N(height)}'><path d='{d}' fill='#FFF'/></mask>");
    /// <summary>Only what lies in the shape is hidden.</summary>
    public static string Beyond(string d, double width, double height) =>
        Add($"b{width} {height} {d}", id => $"<mask id='{id}' maskUnits='userSpaceOnUse' x='0' y='0' width='{G.N(width)}' height='{G.N(height)}'><rect width='{G.N(width)}' height='{G.N(height)}' fill='#FFF'/><path d='{d}' fill='#000'/></mask>");
    /// <summary>All is seen in the middle of so wide a picture, and nothing at its left and right ends, or at any of its ends.</summary>
    public static string Ends(double width, double height, double fade, double upright) =>
        Add($"m{width} {height} {fade} {upright}",
            id => $"<linearGradient id='{id}u' x1='0' y1='0' x2='0' y2='1'>{Stops([(upright / height / 5, "#000", 1), (upright / height, "#000", 0),
                (1 - upright / height, "#000", 0),
                (1 - upright / height / 5, "#000", 1)])}</linearGradient><linearGradient id='{id}f'>{Stops([(fade / width / 5, "#000", 1), (fade / width, "#FFF", 1),
                    (1 - fade / width, "#FFF", 1), (1 - fade / width / 5, "#000", 1)])}</linearGradient>"
            + $"<mask id='{id}' maskUnits='userSpaceOnUse' x='0' y='0' width='{G.N(width)}' height='{G.N(height)}'><rect width='{G.N(width)}' height='{G.N(height)}' fill='url(#{id}f)'/>{(upright > 0 ? $"<rect width='{G.N(width)}' height='{G.N(height)}' fill='url(#{id}u)'/>" : "")}</mask>");

    /// <summary>The same paint in other colours. What gives light keeps its own, unless it is out.</summary>
    public static string Dyed(string paint, Func<string, string> dye, bool isOut = false)
    {
        if (!isOut && (Pal.IsLight(paint) || paint.Contains(Pal.Halo))) return paint;
        string In(string text) => Regex.Replace(text, "#[0-9A-Fa-f]{6}(?![0-9A-Fa-f])", colour => dye(colour.Value));
        return Regex.Replace(In(paint), @"url\(#(\w+)\)", name =>
        {
            string id = name.Groups[1].Value, body;
            lock (All) body = In(All[id]);
            return Add(body, made => body.Replace(id, made));
        });
    }

    public static string UsedBy(string svg)
    {
        var ids = Regex.Matches(svg, @"url\(#(\w+)\)").Select(m => m.Groups[1].Value).Distinct().Order(StringComparer.Ordinal);
        lock (All) return string.Concat(ids.Select(i => All[i]));
    }
}

/// <summary>
/// A picture or a part of one: shapes in painting order, a size and a pivot (the point that is put at a position
/// and turned around). With an outline, its solid shapes are first painted together, swollen, in ink.
/// </summary>
public sealed class Pic(double w = 0, double h = 0, double px = 0, double py = 0)
{
    public double W { get; } = w;
    public double H { get; } = h;
    public P Pivot { get; set; } = new(px, py);
    /// <summary>Named places on the picture where the game puts moving things, measured from (0, 0).</summary>
    public Dictionary<string, P> Points { get; } = [];
    /// <summary>What shines in its walls, and how it lies on the ground before them.</summary>
    public List<(Pic Pane, P At, P U, P V)> Panes { get; } = [];
    /// <summary>Where the walls meet the ground: the corners that are seen, from the left on.</summary>
    public List<P> Foot { get; } = [];
    /// <summary>The glow around a lamp: nothing of it is seen by day.</summary>
    public bool IsGlow { get; init; }
    bool _shines;
    double _outline;
    string _ink = Pal.Ink;

    abstract record Node;
    sealed record Shape(string D, string Paint, bool Solid, string? Xf = null, string? Clip = null) : Node;
    sealed record Child(Pic Pic, string Xf, double Scale, double Opacity, string? Clip = null, string? Mask = null) : Node;
    record Laid(Pic Pic) : Node;
    sealed record Resting(Pic Pic, string Ground) : Laid(Pic);
    readonly List<Node> _nodes = [];

    public Pic Outline(double width, string? ink = null) { _outline = width; _ink = ink ?? Pal.Ink; return this; }

    /// <summary>A filled shape; it counts for the outline unless it is translucent.</summary>
    public Pic Fill(string d, string fill, double opacity = 1, string? xf = null, bool? solid = null)
    {
        _nodes.Add(new Shape(d, $"fill='{fill}'" + (opacity < 1 ? $" opacity='{G.N(opacity)}'" : ""), solid ?? opacity >= 1, xf));
        return this;
    }

    /// <summary>A drawn line: for seams, boards and faces. It never widens the outline.</summary>
    public Pic Line(string d, string color, double width, double opacity = 1, string? xf = null)
    {
        _nodes.Add(new Shape(d, $"fill='none' stroke='{color}' stroke-width='{G.N(width)}' stroke-linecap='round' stroke-linejoin='round'" + (opacity < 1
            ? $" opacity='{G.N(opacity)}'" : ""),
            false, xf));
        return this;
    }

    /// <summary>A thick line that counts as a body (a rope, a stick, an arm).</summary>
    public Pic Rod(P a, P b, double width, Tone t)
    {
        P u = b - a, n = new P(-u.Y, u.X) * (width / 2 / Math.Max(u.Length, 0.01));
        if (n.Y < 0 || (n.Y == 0 && n.X < 0)) n *= -1;
        Fill(G.Poly(a + n, b + n, b - n, a - n), t.Base);
        return Fill(G.Poly(a + n, b + n, b + n * 0.1, a + n * 0.1), t.Shade);
    }

    /// <summary>The house shading: the shape in its shade tone, the same shape moved towards the light in its base tone, clipped.</summary>
    public Pic Two(string d, Tone t, double depth = 5)
    {
        Fill(d, t.Shade).Shifted(d, -depth, -depth * 0.8, t.Base);
        return this;
    }

    /// <summary>The same shape once more, moved and seen only inside itself: a soft rim is left where it moved away.</summary>
    public Pic Shifted(string d, double dx, double dy, string fill)
    {
        _nodes.Add(new Shape(d, $"fill='{fill}'", false, $"translate({G.N(dx)} {G.N(dy)})", Defs.Clip(d)));
        return this;
    }

    /// <summary>A shape that is seen only inside another one.</summary>
    public Pic Inside(string clip, string d, string fill, double opacity = 1)
    {
        _nodes.Add(new Shape(d, $"fill='{fill}'" + (opacity < 1 ? $" opacity='{G.N(opacity)}'" : ""), false, null, Defs.Clip(clip)));
        return this;
    }

    /// <summary>Puts a part so that its pivot lies at the point.</summary>
    public Pic Add(Pic part, double x, double y, double turn = 0, double scale = 1, bool flip = false, double opacity = 1)
    {
        var s = new StringBuilder($"translate({G.N(x)} {G.N(y)})");
        if (turn != 0) s.Append($"rotate({G.N(turn)})");
        if (scale != 1 || flip) s.Append($"scale({G.N(flip ? -scale : scale)} {G.N(scale)})");
        if (part.Pivot != default) s.Append($"translate({G.N(-part.Pivot.X)} {G.N(-part.Pivot.Y)})");
        _nodes.Add(new Child(part, s.ToString(), scale, opacity));
        return this;
    }

    /// <summary>Puts a part of which only what lies inside the shape is seen.</summary>
    public Pic Clipped(Pic part, double x, double y, string clip)
    {
        _nodes.Add(new Child(part, $"translate({G.N(x)} {G.N(y)})", 1, 1, Defs.Clip(clip)));
        return this;
    }

    /// <summary>Cuts it out as one picture: on the edge of a clipped part all its layers would be seen as a thin line.</summary>
    public Pic CutOut(Pic part, string shape)
    {
        _nodes.Add(new Child(part, "translate(0 0)", 1, 1, Mask: Defs.Within(shape, W, H)));
        return this;
    }

    /// <summary>Puts a part as large as this picture that is hidden where the shape stands before it.</summary>
    public Pic Behind(Pic part, string shape)
    {
        _nodes.Add(new Child(part, "translate(0 0)", 1, 1, Mask: Defs.Beyond(shape, W, H)));
        return this;
    }

    /// <summary>Puts a part as large as this picture that goes out towards the left and the right end, and where asked also towards the upper and the lower one.</summary>
    public Pic Fading(Pic part, double fade, double upright = 0)
    {
        _nodes.Add(new Child(part, "translate(0 0)", 1, 1, Mask: Defs.Ends(W, H, fade, upright)));
        return this;
    }

    /// <summary>Puts a flat part on a wall: x runs along u, y along v.</summary>
    public Pic AddOn(Pic part, P at, P u, P v)
    {
        string m = $"matrix({G.N(u.X)} {G.N(u.Y)} {G.N(v.X)} {G.N(v.Y)} {G.N(at.X)} {G.N(at.Y)})translate({G.N(-part.Pivot.X)} {G.N(-part.Pivot.Y)})";
        _nodes.Add(new Child(part, m, 1, 1));
        return this;
    }

    /// <summary>The shadow of a standing part on the ground, away from the sun: its own shape, laid down.</summary>
    public Pic Lay(Pic part)
    {
        _nodes.Add(new Laid(part));
        return this;
    }

    /// <summary>The same with the dark line at its foot.</summary>
    public Pic Cast(Pic part) => Lay(part).Rest(part, Iso.AtFoot);

    /// <summary>The narrow dark line below a standing part, where it touches the ground within that shape.</summary>
    public Pic Rest(Pic part, string ground)
    {
        _nodes.Add(new Resting(part, ground));
        return this;
    }

    public bool IsEmpty => _nodes.Count == 0;

    /// <summary>Whether there is snow on it, and something below.</summary>
    public bool Melts => Bare().Body() is var bare && bare != Body() && bare.Contains("<path", StringComparison.Ordinal);

    /// <summary>The same without snow, as it stands beside a fire.</summary>
    public Pic Bare()
    {
        var p = new Pic(W, H, Pivot.X, Pivot.Y) { _outline = _outline, _ink = _ink, IsGlow = IsGlow };
        foreach (var (name, at) in Points) p.Points.Add(name, at);
        foreach (var node in _nodes)
            if (node is Child c) p._nodes.Add(c with { Pic = c.Pic.Bare() });
            else if (node is Laid l) p._nodes.Add(l with { Pic = l.Pic.Bare() });
            else if (!Pal.IsSnow(((Shape)node).Paint)) p._nodes.Add(node);
        return p;
    }

    /// <summary>Its shape in one colour and its snow in another, without any line: what stands behind others.</summary>
    public Pic Flat(string colour, string snow)
    {
        var p = new Pic(W, H, Pivot.X, Pivot.Y);
        foreach (var node in _nodes)
            if (node is Child c) p._nodes.Add(c with { Pic = c.Pic.Flat(colour, snow) });
            else if (node is Shape { Solid: true } shape) p._nodes.Add(shape with { Paint = $"fill='{(Pal.IsSnow(shape.Paint) ? snow : colour)}'" });
        return p;
    }

    /// <summary>The same within finer outlines and with finer seams, for what is seen from near.</summary>
    public Pic Fine(double by)
    {
        // Broader strokes are bodies: a rope, a ring.
        const double seam = 4;
        string Thin(Match width) => double.Parse(width.Groups[1].Value) is var wide and <= seam ? $"stroke-width='{G.N(wide * by)}'" : width.Value;
        var p = new Pic(W, H, Pivot.X, Pivot.Y) { _outline = _outline * by, _ink = _ink, IsGlow = IsGlow };
        p._nodes.AddRange(_nodes.Select(node => node switch
        {
            Child c => c with { Pic = c.Pic.Fine(by) },
            Shape shape => shape with { Paint = Regex.Replace(shape.Paint, "stroke-width='([0-9.]+)'", Thin) },
            _ => node,
        }));
        return p;
    }

    /// <summary>Whether anything on it gives light: a window, a flame.</summary>
    public bool Shines { get => _shines || _nodes.Exists(static node => node is Shape shape ? Pal.IsLight(shape.Paint) : node is Child child && child.Pic.Shines); set => _shines = value; }

    /// <summary>All that gives no light in black, so that only the light remains to be seen and what stands before it still hides it.</summary>
    public Pic Dark()
    {
        if (IsGlow) return Seen();
        if (_shines) return this;
        var p = new Pic(W, H, Pivot.X, Pivot.Y) { _outline = _outline, _ink = "#000000" };
        foreach (var node in _nodes)
            if (node is Child c) p._nodes.Add(c with { Pic = c.Pic.Dark() });
            else if (node is Shape shape) p._nodes.Add(Pal.IsLight(shape.Paint) ? shape : shape with { Paint = Pal.InBlack(shape.Paint) });
        return p;
    }

    /// <summary>The same with its windows dark and its fires out.</summary>
    public Pic Unlit()
    {
        var p = new Pic(W, H, Pivot.X, Pivot.Y) { _outline = _outline, _ink = _ink };
        if (!IsGlow) p._nodes.AddRange(_nodes.Select(node => node switch
        {
            Child c => c with { Pic = c.Pic.Unlit() },
            Shape shape when _shines => shape with { Paint = Pal.Cold(shape.Paint) },
            Shape shape when Pal.IsLight(shape.Paint) => shape with { Paint = "fill='#3A4478'" },
            _ => node,
        }));
        return p;
    }

    /// <summary>The same cast in gold; snow stays on it.</summary>
    public Pic Gilded()
    {
        var p = new Pic(W, H, Pivot.X, Pivot.Y) { _outline = _outline, _ink = _ink };
        p._nodes.AddRange(_nodes.Select(static node => node switch
        {
            Child c => c with { Pic = c.Pic.Gilded() },
            Shape shape when !Pal.IsSnow(shape.Paint) => shape with { Paint = Pal.InGold(shape.Paint) },
            _ => node,
        }));
        return p;
    }

    /// <summary>The same in another light, which its own lamps and windows outshine, unless they are out.</summary>
    public Pic Dyed(Func<string, string> dye, bool isOut = false)
    {
        var p = new Pic(W, H, Pivot.X, Pivot.Y) { _outline = _outline, _ink = dye(_ink), IsGlow = IsGlow };
        // a shadow that gives no light isn't laid at all
        p._nodes.AddRange(_nodes.Where(node => node is not Laid || dye(Iso.ShadowTone) != "#000000").Select(node => node switch
        {
            Child c => c with { Pic = c.Pic.Dyed(dye, isOut) },
            Shape shape => shape with { Paint = Defs.Dyed(shape.Paint, dye, isOut) },
            _ => node,
        }));
        return p;
    }

    Pic Seen()
    {
        var p = new Pic();
        p._nodes.AddRange(_nodes);
        return p;
    }

    /// <summary>What gives light, without all that stands before it.</summary>
    public Pic Light()
    {
        var p = new Pic(W, H, Pivot.X, Pivot.Y);
        foreach (var node in _nodes)
            if (node is Child c) p._nodes.Add(c with { Pic = c.Pic.Light() });
            else if (node is Shape shape && Pal.IsLight(shape.Paint)) p._nodes.Add(node);
        return p;
    }

    void Write(StringBuilder s)
    {
        if (_outline > 0)
        {
            s.Append($"<g fill='{_ink}' stroke='{_ink}' stroke-linejoin='round' stroke-width='{G.N(_outline * 2)}'>");
            WriteInk(s, _outline);
            s.Append("</g>");
        }
        foreach (var n in _nodes)
        {
            if (n is Shape sh)
            {
                if (sh.Clip != null) s.Append($"<g clip-path='{sh.Clip}'>");
                s.Append($"<path d='{sh.D}' {sh.Paint}{(sh.Xf == null ? "" : $" transform='{sh.Xf}'")}/>");
                if (sh.Clip != null) s.Append("</g>");
            }
            else if (n is Child { Pic.IsGlow: false } c)
            {
                if (c.Clip != null) s.Append($"<g clip-path='{c.Clip}'>");
                if (c.Mask != null) s.Append($"<g mask='{c.Mask}'>");
                s.Append($"<g transform='{c.Xf}'{(c.Opacity < 1 ? $" opacity='{G.N(c.Opacity)}'" : "")}>");
                c.Pic.Write(s);
                s.Append("</g>");
                if (c.Mask != null) s.Append("</g>");
                if (c.Clip != null) s.Append("</g>");
            }
            else if (n is Resting r)
            {
                s.Append($"<g clip-path='{Defs.Clip(r.Ground)}'>");
                s.Append($"<g fill='{Iso.ContactTone}' stroke='{Iso.ContactTone}' stroke-linejoin='round' stroke-width='{G.N(2 * Iso.ContactRim)}'");
                s.Append($" opacity='{G.N(Iso.Contact)}' transform='translate({G.N(Iso.Below.X)} {G.N(Iso.Below.Y)})'>");
                r.Pic.WriteInk(s, Iso.ContactRim);
                s.Append("</g></g>");
            }
            else if (n is Laid l)
            {
                s.Append($"<g fill='{Iso.ShadowTone}' opacity='{G.N(Iso.ShadowStrength)}' transform='matrix(1 0 {G.N(-Iso.Away.X)} {G.N(-Iso.Away.Y)} 0 0)'>");
                l.Pic.WriteInk(s, 0);
                s.Append("</g>");
            }
        }
    }

    void WriteInk(StringBuilder s, double width)
    {
        foreach (var n in _nodes)
        {
            if (n is Shape { Solid: true } sh) s.Append($"<path d='{sh.D}'{(sh.Xf == null ? "" : $" transform='{sh.Xf}'")}/>");
            else if (n is Child c && c.Opacity >= 1)
            {
                s.Append($"<g transform='{c.Xf}'{(c.Scale == 1 ? "" : $" stroke-width='{G.N(width * 2 / c.Scale)}'")}>");
                c.Pic.WriteInk(s, width / c.Scale);
                s.Append("</g>");
            }
        }
    }

    public string Body() { var s = new StringBuilder(); Write(s); return s.ToString(); }

    public string Svg()
    {
        string body = Body();
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{G.N(W)}' height='{G.N(H)}' viewBox='0 0 {G.N(W)} {G.N(H)}'><defs>{Defs.UsedBy(body)}</defs>{body}</svg>";
    }
}
