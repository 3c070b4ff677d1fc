/*
 * Builds one picture of a round ice rink from back to front, so the order of the calls decides
 * what hides what: snow, the far half of the kerb, the ice with its marks, two skaters, then the
 * near kerb over them. Rings, skate marks and kerb blocks are all measured from the same two
 * radii, so they stay aligned when those change. The kerb helper draws into the shared picture and
 * also records its lamps there as named points.
 */
namespace Brindlemoor.Art;

/// <summary>What Quarrel's east does with its winter: it skates in a ring, to the left.</summary>
public static partial class Land
{
    static readonly Tone Frost = new("#F4FCFF", "#C4EBFF", "#86C6FA", "#2F66C4");

    static Pic Rink()
    {
        const double rx = 168, ry = 58;
        string Ring(double k, double down = 0) => G.Ellipse(0, down, rx * k, ry * k);
        var whole = new Pic().Fill(Ring(1.25, 9), "#8FAEE6", 0.5, solid: false).Fill(Ring(1.22, 2), "#FFFFFF", solid: false);
        // Angles run clockwise from the right because y points down, so π to 2π is the far side;
        // drawn later, it would cover the ice and the skaters.
        Kerb(Math.PI, Math.Tau);
        var ice = new Pic { Shines = true }.Fill(Ring(1), Frost.Deep).Shifted(Ring(1), 0, 5, Frost.Shade).Inside(Ring(1), Ring(0.94, 9), Frost.Base);
        // the sky lies on it in bands, and their skates have drawn on it
        foreach (var (x, wide) in new[] { (-92.0, 34.0), (-40, 14), (62, 26) }) ice.Inside(Ring(0.97, 5),
            G.Poly(new(x + 34, -70), new(x + 34 + wide, -70), new(x - 34 + wide, 70), new(x - 34, 70)), Frost.Light, 0.75);
        // Fifteen points 0.36 apart span 5.04 radians, so each track stays open instead of closing
        // into a ring.
        foreach (double k in new[] { 0.74, 0.6 })
            ice.Line(G.Curve([.. Enumerable.Range(0, 15).Select(i => 0.3 + 0.36 * i + k).Select(turn => new P(Math.Cos(turn) * rx * k, 8 + Math.Sin(turn) * ry * k))]),
                "#FFFFFF", 3.4, 0.9);
        whole.Add(ice, 0, 0);
        whole.Add(Skating(Pal.Yellow, new() { Near = 84, Far = -96, LegNear = -8, LegFar = -46, Body = 14 }), -54, -2)
            .Add(Skating(Pal.White, new() { Near = 128, Far = -118, LegNear = 16, LegFar = -20, Body = -8 }), 62, 18, flip: true);
        // The near side leaves 1.16 to 1.98 free, an entrance centred on π/2, straight towards the
        // viewer.
        Kerb(0.12, 1.16);
        Kerb(1.98, Math.PI - 0.12);
        whole.Points["Room"] = new(rx * 1.42, ry * 1.34);
        return whole;

        // blocks that were sawn out of it, each as long as the next, and a light in every third
        void Kerb(double from, double to)
        {
            // About 4.2 blocks to a radian, rounded so that whole blocks fill the arc: 13 for the
            // far half, 4 for each near piece.
            int blocks = (int)Math.Round((to - from) * 4.2);
            var wall = new Pic();
            for (int i = 0; i < blocks; i++)
            {
                double start = (i + 0.05) / blocks, end = (i + 0.95) / blocks;
                wall.Fill(G.Poly(On(start, 13, 0), On(end, 13, 0), On(end, 13, 16), On(start, 13, 16)), Ground.Glacier.Shade)
                    .Fill(G.Poly(On(start, 0, 0), On(end, 0, 0), On(end, 0, 16), On(start, 0, 16)), Ground.Glacier.Base)
                    .Fill(G.Poly(On(start, 0, 16), On(end, 0, 16), On(end, 13, 16), On(start, 13, 16)), i % 2 == 0 ? "#FFFFFF" : Ground.Glacier.Light);
                if (i % 3 != 1) continue;
                P lamp = On((start + end) / 2, 7, 22);
                wall.Add(new Pic { Shines = true }.Two(G.Circle(lamp.X, lamp.Y, 8), new("#FFFFFF", "#A8E4FF", "#58B4FF", "#2F66C4"), 3), 0, 0);
                // The count grows with each lamp, which keeps the names distinct across all three
                // calls.
                whole.Points[$"LanternBlue{whole.Points.Count}"] = lamp;
            }
            whole.Add(wall.Outline(2.6, SoftInk), 0, 0);

            P On(double along, double outside, double up)
            {
                // Takes a share of the arc from 0 to 1, so callers needn't know its angles.
                double turn = from + (to - from) * along;
                return new(Math.Cos(turn) * (rx + outside), Math.Sin(turn) * (ry + outside * 0.7) - up);
            }
        }

        static Pic Skating(Tone scarf, Pose pose) =>
            Human.Still(Chatting with { Eyes = Faces.Plain, Hat = Hats.Beanie, HatTone = scarf, Cloth = Ground.SmithBlue, Scarf = scarf, Hands = scarf }, pose,
                mood: "Glad") is var who ? new Pic().Fill(G.Ellipse(6, 3, 24, 7), "#2F66C4", 0.4, solid: false).Add(new Pic { Shines = true }.Add(who, 0, 0, scale: 0.78), 0, 0) : who;
    }
}
