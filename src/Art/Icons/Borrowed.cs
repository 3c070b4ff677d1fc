/*
 * Turns embedded SVG files into Pic drawings centred on (0, 0). Read loads a file once and keeps
 * its tree, which Glyph and Emoji then only read. Glyph takes the paths alone and paints them in
 * one colour; Emoji also takes circles, ellipses and rectangles, and sends each fill through the
 * caller's swaps or, failing that, to the nearest tone of the palette.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;

namespace Brindlemoor.Art;

/// <summary>Pictures of other people's free collections, taken apart into shapes, so that they get our outline, size and tones. Their licences stand in licences/.</summary>
public static class Borrowed
{
    static readonly ConcurrentDictionary<string, XElement> Files = new();

    /// <summary>
    /// Two threads may both load a file at first, but both get the one tree that was stored. A
    /// missing picture throws and stores nothing.
    /// </summary>
    static XElement Read(string name) => Files.GetOrAdd(name, n =>
    {
        using var s = typeof(Borrowed).Assembly.GetManifestResourceStream($"Icons/borrowed/{n}.svg") ?? throw new InvalidOperationException($"{n}: no such picture under Icons/borrowed.");
        return XElement.Load(s);
    });

    /// <summary>
    /// The third number of the viewBox, its width, stands for both sides: "0 0 32 32" gives 32.
    /// Centring therefore needs a square box that starts at 0 0.
    /// </summary>
    static double Size(XElement svg) => double.Parse(svg.Attribute("viewBox")!.Value.Split(' ')[2], CultureInfo.InvariantCulture);

    /// <summary>A sign in one colour, around (0, 0).</summary>
    public static Pic Glyph(string name, double size, string color = "#FFFFFF")
    {
        var svg = Read(name);
        double box = Size(svg);
        var p = new Pic();
        foreach (var path in svg.Descendants().Where(e => e.Name.LocalName == "path")) p.Fill(path.Attribute("d")!.Value, color);
        return new Pic().Add(p, -size / 2, -size / 2, scale: size / box);
    }

    /// <summary>A picture in our tones, around (0, 0).</summary>
    public static Pic Emoji(string name, double size = 112, params (string From, string To)[] swap)
    {
        var svg = Read(name);
        double box = Size(svg);
        var p = new Pic();
        foreach (var e in svg.Descendants())
        {
            string? d = e.Name.LocalName switch
            {
                "path" => e.Attribute("d")!.Value,
                "circle" => G.Circle(Num(e, "cx"), Num(e, "cy"), Num(e, "r")),
                "ellipse" => G.Ellipse(Num(e, "cx"), Num(e, "cy"), Num(e, "rx"), Num(e, "ry")),
                "rect" => G.Rect(Num(e, "x"), Num(e, "y"), Num(e, "width"), Num(e, "height"), Num(e, "rx")),
                _ => null,
            };
            // Groups, gradients and the like have no outline of their own and are passed over; the
            // shapes within them still come up, in painting order.
            if (d == null) continue;
            string fill = (e.Attribute("fill")?.Value ?? "#000000").ToUpperInvariant();
            // #FA0 becomes #FFAA00, because Parts reads six digits. Swaps must name the long form
            // too, or they match nothing.
            if (fill.Length == 4) fill = $"#{fill[1]}{fill[1]}{fill[2]}{fill[2]}{fill[3]}{fill[3]}";
            // Without a matching swap the default pair holds null, and House chooses. A swapped
            // colour is used as given, even from outside the palette.
            string to = swap.FirstOrDefault(s => s.From.Equals(fill, StringComparison.OrdinalIgnoreCase)).To ?? House(fill);
            p.Fill(d, to, e.Attribute("opacity") is { } o ? double.Parse(o.Value, CultureInfo.InvariantCulture) : 1, e.Attribute("transform")?.Value);
        }
        return new Pic().Add(p, -size / 2, -size / 2, scale: size / box);
    }

    static double Num(XElement e, string name) => double.Parse(e.Attribute(name)?.Value ?? "0", CultureInfo.InvariantCulture);

    static readonly string[] Tones = [.. new[] { Pal.White, Pal.Ice, Pal.Wood, Pal.DarkWood, Pal.Stone, Pal.Iron, Pal.Hide, Pal.Red, Pal.Orange, Pal.Yellow, Pal.Green,
        Pal.Teal, Pal.Blue, Pal.Purple, Pal.Pink, Pal.Brick }.SelectMany(t => new[] { t.Light, t.Base, t.Shade, t.Deep })];

    /// <summary>The colour of our own palette that the eye takes for the same.</summary>
    static string House(string color) => Tones.MinBy(t => Distance(color, t))!;

    /// <summary>
    /// Squared distance, weighted by the mean red r from 0 to 1. Between dark colours a difference
    /// of 10 costs about 200 in red, 400 in green and 300 in blue; at full red, red and blue change
    /// places. No root is taken, as only the order counts.
    /// </summary>
    static double Distance(string a, string b)
    {
        double[] p = Parts(a), q = Parts(b);
        double r = (p[0] + q[0]) / 510, dr = p[0] - q[0], dg = p[1] - q[1], db = p[2] - q[2];
        return (2 + r) * dr * dr + 4 * dg * dg + (3 - r) * db * db;
    }

    static double[] Parts(string c) => [.. new[] { 1, 3, 5 }.Select(i => (double)Convert.ToInt32(c.Substring(i, 2), 16))];
}
