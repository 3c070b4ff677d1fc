namespace Brindlemoor.Art;

/// <summary>Quarrel's feud goes on in its gardens: all that blooms west of the fire is red, and all that blooms east of it is blue.</summary>
public sealed partial class Ground
{
    /// <summary>Behind the last homes of each side lies its garden. They have been measured, more than once: both are the same.</summary>
    static readonly P RedGarden = new(-846, -150), BlueGarden = new(892, -146);

    /// <summary>What grows wild took sides by itself.</summary>
    /// <param name="Half">Half its width where it is widest.</param>
    readonly record struct Wildflowers(double Half, params P[] Spine)
    {
        /// <summary>At its far end: there the snow goes last.</summary>
        public P Foot => new(Spine.Average(static q => q.X), Spine.Min(static q => q.Y));
    }

    static readonly Wildflowers FarPoppies = new(30, new(-280, -540), new(-282, -450), new(-288, -350)),
        NearPoppies = new(36, new(-292, -330), new(-318, -240), new(-352, -160), new(-386, -70)),
        Cornflowers = new(54, new(296, -520), new(330, -430), new(420, -360), new(530, -320));

    /// <summary>They bloom as soon as the snow has gone.</summary>
    internal static (string Name, Func<Pic> Make)[] Flowerbeds() =>
    [
        ("FlowerbedRed", static () => Parterre(Scarlet)), ("FlowerbedBlue", static () => Parterre(Azure)),
        ("FlowerbedFar", static () => Wild(FarPoppies, Scarlet)), ("FlowerbedNear", static () => Wild(NearPoppies, Scarlet)),
        ("FlowerbedWild", static () => Wild(Cornflowers, Azure)),
    ];

    static (string Kind, P At)[] Gardens =>
        [("FlowerbedRed", RedGarden), ("FlowerbedBlue", BlueGarden), ("FlowerbedFar", FarPoppies.Foot),
            ("FlowerbedNear", NearPoppies.Foot), ("FlowerbedWild", Cornflowers.Foot)];

    static readonly Tone Hedge = new("#A2DA78", "#5FB45C", "#35835A", "#23604E");

    /// <summary>Three rows in a hedge with a ball at each corner. It stands as the houses do.</summary>
    static Pic Parterre(Tone dye)
    {
        const double wide = 280, deep = 104, thick = 15, high = 17;
        const int rows = 3, plants = 10;
        double left = -wide / 2, front = -deep / 2;
        var body = new Pic().Face(new("#B98A68", "#A47656", "#8C6248", "#5E4238"), new(left, front, 0), new(-left, front, 0), new(-left, -front, 0), new(left, -front, 0))
            .Box(Hedge, left, -front - thick, 0, wide, thick, high).Box(Hedge, left, front, 0, thick, deep, high);
        for (int row = rows - 1; row >= 0; row--)
            for (int i = 0; i < plants; i++)
                Flower(body, Iso.At(left + thick + (i + 0.6) * (wide - 2 * thick) / plants, front + thick + (row + 0.5) * (deep - 2 * thick) / rows, 9), 11.5, dye);
        body.Box(Hedge, -left - thick, front, 0, thick, deep, high).Box(Hedge, left, front, 0, wide, thick, high);
        foreach (var (x, y) in new[] { (left, -front), (-left, -front), (left, front), (-left, front) })
            if (Iso.At(x - Math.Sign(x) * thick / 2, y - Math.Sign(y) * thick / 2, high + 9) is var ball) body.Two(G.Circle(ball.X, ball.Y, 15), Hedge, 6);
        return InSpring(new Pic().Cast(body).Add(body.Outline(2.6, Art.Land.SoftInk), 0, 0));
    }

    /// <summary>Dense in the middle, and fewer and fewer towards its edge.</summary>
    static Pic Wild(Wildflowers strip, Tone dye)
    {
        P[] middle = [.. Along(strip.Spine, 12).Select(q => q - strip.Foot)];
        int count = (int)(0.0054 * strip.Half * Length(strip.Spine));
        var p = new Pic();
        var places = Enumerable.Range(0, count).Select(i => (I: i, T: Halton(i + 3, 2), Aside: 2 * Halton(i + 3, 3) - 1))
            .Select(one => middle[(int)(one.T * (middle.Length - 1))]
                + new P(one.Aside, 0.5 * Math.Sin(one.I * 2.4)) * (strip.Half * (0.35 + 0.65 * Math.Sin(Math.PI * one.T))));
        P[] flowers = [.. places.OrderBy(static q => q.Y)];
        foreach (P at in flowers) p.Fill(G.Ellipse(at.X + 3, at.Y + 8, 17, 8), "#2F8A5C", 0.55, solid: false);
        foreach (var (i, at) in flowers.Index())
        {
            Tuft(p, at + new P(i % 2 == 0 ? 8 : -8, 8), 0.62, "#4FA05C");
            Flower(p, at, 8.5 + 3 * Halton(i + 1, 5), dye);
        }
        return InSpring(p);
    }

    static void Flower(Pic p, P at, double size, Tone dye) =>
        p.Fill(G.Circle(at.X + 1, at.Y + 2, size), dye.Shade).Fill(G.Circle(at.X, at.Y, size * 0.9), Pal.Mix(dye.Base, dye.Light, 0.45))
            .Fill(G.Circle(at.X - size * 0.2, at.Y - size * 0.2, size * 0.34), "#FFE6A8");

    static Pic InSpring(Pic p)
    {
        p.Points["Buried"] = default;
        return p;
    }
}
