using SkiaSharp;

namespace Brindlemoor.Art;

/// <summary>Panels, buttons, bars and counters. The game draws its own texts; here they are shapes, so that a mock needs no font where it is shown.</summary>
public static class Ui
{
    public static SKTypeface Face { get; set; } = SKTypeface.Default;
    public static readonly Tone Paper = new("#FFFFFF", "#EAF3FF", "#C2D7F2", "#6E8CBF");

    /// <summary>Text by its middle (align 0), left (-1) or right edge (1); y is the middle of its capitals.</summary>
    public static Pic Text(this Pic p, string text, double x, double y, double size, string color = "#FFFFFF", double ink = 0, int align = 0, string? inkColor = null)
    {
        using var font = new SKFont(Face, (float)size) { Subpixel = true };
        float w = font.MeasureText(text);
        using var path = font.GetTextPath(text, new SKPoint((float)(x - (align + 1) * w / 2), (float)(y + size * 0.355)));
        var t = new Pic().Fill(path.ToSvgPathData(), color);
        return p.Add(ink > 0 ? t.Outline(ink, inkColor) : t, 0, 0);
    }

    /// <summary>A button is a body on a lip: the lip (8) is what goes away when it is pressed.</summary>
    public static Pic Button(double w, double h, Tone t, string text = "", double size = 34, Pic? icon = null, double iconScale = 0.5)
    {
        double r = Math.Min(26, h * 0.34);
        var p = new Pic(w, h);
        p.Add(new Pic().Fill(G.Rect(0, 0, w, h, r), t.Shade).Outline(4), 0, 0);
        p.Fill(G.Rect(0, 0, w, h - 8, r), t.Base).Inside(G.Rect(5, 5, w - 10, h - 18, r - 5), G.Rect(0, 0, w, h * 0.42, 0), t.Light, 0.75);
        double tx = w / 2;
        if (icon != null && text != "")
        {
            using var font = new SKFont(Face, (float)size);
            double tw = font.MeasureText(text), iw = 110 * iconScale;
            p.Add(icon, w / 2 - tw / 2 - 3, h / 2 - 4, scale: iconScale);
            tx = w / 2 + iw / 2 + 2;
        }
        else if (icon != null) p.Add(icon, w / 2, h / 2 - 4, scale: iconScale);
        return text == "" ? p : p.Text(text, tx, h / 2 - 4, size, ink: 3.5, inkColor: t.Deep);
    }

    public static Pic Panel(double w, double h, string title, Tone? head = null)
    {
        head ??= Pal.Blue;
        var p = new Pic(w, h).Add(new Pic().Fill(G.Rect(0, 0, w, h, 34), Paper.Shade).Outline(4), 0, 0);
        p.Fill(G.Rect(0, 0, w, h - 8, 34), Paper.Base).Inside(G.Rect(0, 0, w, h - 8, 34), G.Rect(0, 0, w, 76), head.Base).Inside(G.Rect(0, 0, w, h - 8, 34), G.Rect(0, 0, w, 34), head.Light, 0.55);
        p.Fill(G.Rect(0, 72, w, 6), head.Shade);
        p.Add(new Pic().Fill(G.Circle(0, 0, 27), Pal.Red.Shade).Fill(G.Circle(0, -3, 26), Pal.Red.Base).Line(G.Line(new(-9, -12), new(9, 6)), "#FFFFFF", 7)
            .Line(G.Line(new(9, -12), new(-9, 6)), "#FFFFFF", 7).Outline(4),
            w - 34, 32);
        return p.Text(title, w / 2, 40, 40, ink: 4, inkColor: head.Deep);
    }

    public static Pic Bar(double w, double h, double part, Tone t, string text = "")
    {
        var p = new Pic(w, h).Add(new Pic().Fill(G.Rect(0, 0, w, h, h / 2), "#3A3F6E").Outline(4), 0, 0);
        string inner = G.Rect(3, 3, w - 6, h - 6, h / 2);
        p.Inside(inner, G.Rect(0, 0, Math.Max(h, w * part), h, h / 2), t.Base).Inside(inner, G.Rect(8, 6, Math.Max(h, w * part) - 16, h * 0.26, h * 0.13), t.Light);
        return text == "" ? p : p.Text(text, w / 2, h / 2, h * 0.66, ink: 3);
    }

    /// <summary>A counter of the top bar: dark, so that white figures read on any ground.</summary>
    public static Pic Counter(double w, Pic icon, string text, bool plus = false, double iconScale = 0.62)
    {
        var p = new Pic(w, 56).Add(new Pic().Fill(G.Rect(0, 0, w, 56, 28), "#343A6B").Outline(4), 0, 0).Fill(G.Rect(4, 4, w - 8, 22, 14), "#4B5390", 0.7);
        p.Text(text, (w + (plus ? 8 : 44)) / 2, 28, 33, ink: 2.5).Add(icon, 22, 27, scale: iconScale);
        return plus ? p.Add(new Pic().Fill(G.Circle(0, 0, 20), Pal.Green.Shade).Fill(G.Circle(0, -2, 19), Pal.Green.Base).Add(Mark.Plus(r: 11), 0, -2).Outline(4), w - 22, 28) : p;
    }

    /// <summary>A price: what it costs, in green when the player has enough, in red when not.</summary>
    public static Pic Price(double w, Pic icon, string text, bool enough = true) =>
        new Pic(w, 62).Fill(G.Rect(0, 0, w, 62, 18), Paper.Shade, 0.75).Add(icon, 38, 31, scale: 0.52).Text(text, w / 2 + 26, 31, 32, enough ? "#2C7A45" : "#C2303B");

    /// <summary>What a construction has ready: the player takes it with a touch.</summary>
    public static Pic Bubble(Pic icon) => new Pic().Add(new Pic().Fill(G.Circle(0, -58, 38) + "M-12 -26L0 -4L12 -26Z", "#FFFFFF").Fill(G.Circle(0, -58, 38), "#FFFFFF")
        .Outline(3.5),
        0, 0).Add(icon, 0, -58, scale: 0.54);

    public static Pic Badge(string text = "!") => new Pic().Add(new Pic().Fill(G.Circle(0, 0, 17), Pal.Red.Base).Outline(3.5), 0, 0)
        .Fill(G.Ellipse(-3, -7, 9, 5), Pal.Red.Light, 0.8).Text(text, 0, 0, 25);

    /// <summary>A round or square feature button with its name below.</summary>
    public static Pic Feature(Pic icon, Tone t, string name, string? badge = null, double scale = 0.66)
    {
        var p = new Pic().Add(Button(96, 96, t, icon: icon, iconScale: scale), -48, -48).Text(name, 0, 56, 23, ink: 3.5);
        return badge == null ? p : p.Add(Badge(badge), 42, -42);
    }

    /// <summary>What floats over a construction: its name and tier, and the work under way.</summary>
    public static Pic Label(string text, int tier, double part = -1, Pic? icon = null)
    {
        using var font = new SKFont(Face, 25);
        double w = font.MeasureText(text) + 62;
        var p = new Pic().Add(new Pic().Fill(G.Rect(-w / 2, -19, w, 38, 19), "#343A6B").Outline(3), 0, 0).Text(text, 15, 0, 25);
        p.Add(new Pic().Fill(G.Circle(0, 0, 20), Pal.Yellow.Base).Fill(G.Ellipse(-2, -8, 12, 7), Pal.Yellow.Light).Outline(3), -w / 2 + 15, 0).Text(tier.ToString(), -w / 2 + 15, 0, 27, "#5C2A3D");
        if (part >= 0) p.Add(Bar(124, 22, part, Pal.Green), -52, 27);
        return icon == null ? p : p.Add(icon, -58, 38, scale: 0.46);
    }
}
