/*
 * Holds the table of named scenery, such as trees, rocks, fires, pools and snow, and draws many of
 * its pieces. A maker paints a body around (0, 0), up being negative and later shapes covering
 * earlier ones. It then mostly passes the body to Still, Lit or the tree form of Grown, which add
 * shadow and outline. Pieces with fire, steam or a need for space also carry named points. Air
 * chooses by the piece's name whether the finished SVG text is recoloured, so names in the table
 * matter beyond lookup.
 */
using System.Text.RegularExpressions;

namespace Brindlemoor.Art;

/// <summary>What lies and grows between the houses. Each piece stands at (0, 0), with its own shadow.</summary>
public static partial class Land
{
    /// <summary>
    /// Both pines end in the same #193F50, which keeps their darkest parts alike where they stand
    /// together in a wood. Bush takes Pine1 as well.
    /// </summary>
    static readonly Tone Pine1 = new("#5FB08C", "#33836F", "#235F62", "#193F50"), Pine2 = new("#58A79B", "#2F7577", "#22566A", "#193F50");
    static readonly Tone Larch = new("#F2C166", "#D9963F", "#A96A35", "#6B4030");

    /// <summary>
    /// Built at the first read and kept. The entries written out here are functions, so a piece is
    /// drawn only when its Make is called, and anew each time. Air compares names by their
    /// beginning: "Torch3" counts as "Torch" and keeps its colours, while "FieldLamp" does not
    /// begin with "Lamp" and needs its own word in Prominent. A new name that fits none of them is
    /// paled.
    /// </summary>
    public static (string Name, Func<Pic> Make)[] All => field ??=
    [
        .. Landmarks, .. Picnics, .. Neighbours, .. Company, .. Bamboo, .. Nooks, .. Corners,
        .. Borders, .. Groves, .. Ground.Farm(), .. Ground.Crossings(), .. Ground.Flowerbeds(),
        .. FriendsGarden.Sleepers, .. FriendsGarden.CarvedPumpkins(false), ("Boat", Ground.Boat),
        ("Pine0", () => Pine(0)), ("Pine1", () => Pine(1)), ("Pine2", () => Pine(1, 0.78)), ("Larch", () => Pine(2, 0.92)), ("DeadTree", DeadTree),
        ("Rowan", () => Berries(Pal.Red)), ("Sloe", () => Berries(Pal.Blue)),
        ("BramblesWest", () => Brambles(Heartwood, Pal.Red)), ("BramblesEast", () => Brambles(Spruce, Pal.Blue)),
        ("Wood0", () => Wood(Pine(0), Pine(1), Pine(0), Pine(0, 0.8), Pine(1), Bush())), ("Wood1", () => Wood(Pine(1), Pine(0), Pine(1, 0.86), Pine(1), Bush(), Pine(0, 0.8))),
        ("Wood2", () => Wood(Pine(2), Pine(1), Pine(2, 0.9), Pine(2), Bush(true), Pine(1, 0.8))), ("Wood3", () => Wood(Crag(), Pine(1), DeadTree(), Boulder(1), Pine(1, 0.8), Boulder(0.7))),
        ("Bush0", () => Bush()), ("Bush1", () => Bush(true)),
        ("Rock0", () => Boulder(1)), ("Rock1", () => Boulder(0.66)), ("Rock2", Crag), ("Ice", IceSpikes), ("Stump", Stump), ("Grass", Grass), ("Reeds", Reeds),
        ("Fence0", Fence), ("Lamp", () => Lit(new Pic().Lamp(0, 0, 92))), ("FieldLamp", () => Lit(new Pic().Lamp(0, 0, 92))), ("Torch", () => Torch(Pal.DarkWood)),
        ("Torch1", () => Roomy(Torch(Pal.Wood))), ("Torch2", Pillar), ("Torch3", () => Roomy(Shell())), ("Torch4", Firebowl), ("Cabin", Cabin),
        ("Snowman", Snowman), ("Sledge", Sledge),
        ("Well", Well), ("Haycart", Haycart), ("Haywain", Haywain), ("Rick", () => Rick(0.88)),
        ("Barrels", () => Still(new Pic().Barrel(-12, 10, 1).Barrel(24, 0, 1).Barrel(2, -28, 0.9))),
        ("Crates", () => Still(new Pic().Crate(-32, 0, 40).Crate(12, -10, 36).Crate(-20, -42, 32))), ("Campfire", () => Campfire()),
        ("Bonfire", () => Campfire(Part.Flame(0.8))), ("Spring", () => Spring(Pal.Clay, Pal.Teal)),
        ("Mound0", () => Mound(1)), ("Mound1", () => Mound(0.68)), ("Mound2", LongDrift), ("Twigs", Twigs), ("Sapling", () => Pine(1, 0.48)),
        // for the side villages
        ("Palm", Palm), ("Lava", () => Spring(Pal.Iron, new("#FFF2A0", "#FFB03A", "#F2602C", "#8A2A26"))), ("Bones", () => Still(new Pic().Add(Buildings.Bone(), 0, -10, -16))), ("Cloud", Cloud),
        ("Pond", () => Spring(Pal.Stone, Pal.Blue)), ("Blossom", () => Pine(3)), ("Pumpkins", () => Grown("Pumpkin")), ("Toadstool", () => Grown("Mushroom")),
        ("Sunflower", () => Grown("SunFlowerGarden")), ("Rose", () => Grown("GrowRose")), ("Iris", () => Grown("GrowIris")),
        ("Wood4", () => Wood(Palm(), Bush(), Palm(), Boulder(0.7), Palm(), Bush())), ("Wood5", () => Wood(Pine(3), Pine(1), Pine(3, 0.9), Pine(3), Bush(true), Pine(3, 0.8))),
    ];

    /// <summary>
    /// The scale applies inside the body, before Still draws its outline, so the line stays 2.6
    /// wide and needs no division by the scale as it does for trees.
    /// </summary>
    static Pic Grown(string type) => Still(new Pic().Add(Buildings.Shown(type), 0, 0, scale: 0.66));

    /// <summary>Around what grows and lies about: softer than the ink of houses and people, so that those are looked at.</summary>
    internal const string SoftInk = "#5768A0";

    /// <summary>Landmarks, lights, and what somebody lives in or sits at.</summary>
    static readonly string[] Prominent = ["GreatFir", "Windmill", "Sails", "Poplar", "Quarrellers", "Windbreak", "NorthernLight",
        "Sleeper", "Torch", "Lamp", "FieldLamp", "YoungFir", "Arch", "Lampfirs", "Crest",
        "StoneLight", "PaperLight", "SnowLight", "Campfire", "Bonfire", "Benches",
        "Lagoon", "TeaDeck", "Orchard", "LawnTree", "Hammock",
        "Crowns", "Baths", "Bathers", "Guests", "Anglers", "Rail", "Bridge", "Cocoa", "Toys", "Bakery", "KitchenGarden", "Goose", "Wheat",
        "Asleep3", "Haywain", "Paling", "Hurdle", "FoldGate", "Copse", "Maples", "SnowWar", "GreatBell", "GreatHorn",
        "Snowdrops", "Crocuses", "Elders", "Sledge", "Slope", "Hill", "Igloo", "Playground", "Snowman", "Spruce", "Rowan", "Sloe", "Covert",
        "Firewood", "Firs", "Cabin", "Deer", "Fox", "Hares", "Lamb", "Farmyard", "Scarecrow", "Picnic",
        "Wellspring", "Bamboo", "Thicket", "Flowerbed", "Blossoms", "Russets", "Brambles", "Avenue", "Rink", "IceGate",
        "Gifts", "RedFence", "RedPales", "Quickset", "Stall", "Washing", "Farhouse", "SnowCapybara", "Kindling", "Weeding", "Playmate"];

    /// <summary>A little air lies before all that only decorates: people and houses come first.</summary>
    public static Func<string, string>? Air(string piece) => piece is "PaperLight" or "Baths1" or "Orchard" or "Blossoms" ? Unlit : Array.Exists(Prominent, name => piece.StartsWith(name, StringComparison.Ordinal)) ? null : Distant;

    /// <summary>By day one sees the paper alone.</summary>
    static string Unlit(string svg) => svg.Replace(Pal.FireYellow, "#FF9A74").Replace(Pal.FireOrange, "#F7745A");

    /// <summary>
    /// Works on the finished text: whatever reads as # with six hex digits is mixed with the pale
    /// blue. Colours written by name or with three digits stay as they are.
    /// </summary>
    public static string Distant(string svg) => Regex.Replace(svg, "#[0-9A-Fa-f]{6}", colour => Pal.Mix(colour.Value, "#D6E2F4", 0.26));

    /// <summary>An outlined thing and its shadow.</summary>
    static Pic Still(Pic body) => new Pic().Cast(body).Add(body.Outline(2.6, SoftInk), 0, 0);

    /// <summary>A lamp hangs on it, which leaves it no shadow by night; by day the sun throws one.</summary>
    static Pic Lamplit(Pic body, double outline = 2.6, string ink = SoftInk) => new Pic().Rest(body, Iso.AtFoot).Add(body.Outline(outline, ink), 0, 0);

    /// <summary>A tree with boughs in rows, so many units to each side and so high.</summary>
    static Pic Grown(Pic tree, double half, double high, double s) =>
        new Pic().Add(new Pic().Cast(new Pic().Fill(Cone(half, high), Pal.Ink)).Add(tree.Outline(2.6 / s, SoftInk), 0, 0), 0, 0, scale: s);

    /// <summary>What gives light stands in it, and throws no shadow.</summary>
    static Pic Lit(Pic body) => new Pic().Fill(G.Ellipse(0, 2, 20, 8), Iso.ShadowTone, 0.3).Fill(G.Ellipse(2, 2, 14, 6), Iso.ContactTone, Iso.Contact)
        .Add(body.Outline(2.6, SoftInk), 0, 0);

    /// <summary>One skirt of a pine with its snow.</summary>
    public static Pic Boughs(Pic p, double y, double w, double h, Tone t, string? snow = null)
    {
        // w is half the width, and y is the height of the lowest boughs at the sides; the middle
        // hangs 11 lower and the top is at y - h.
        p.Two(G.Round(0.55, new(0, y - h), new(w * 0.55, y - h * 0.42), new(w, y), new(w * 0.5, y + 7), new(0, y + 11), new(-w * 0.5, y + 7), new(-w, y), new(-w * 0.55, y - h * 0.42)), t, 8);
        // The snow ends above the hem, at the lowest 0.13 h over y, so that green shows below it.
        // It reaches 0.66 w to the left but only 0.45 w to the right.
        string cover = G.Round(0.9, new(0, y - h - 2), new(w * 0.45, y - h * 0.5), new(w * 0.4, y - h * 0.33), new(w * 0.24, y - h * 0.27), new(w * 0.06, y - h * 0.42),
            new(-w * 0.14, y - h * 0.22), new(-w * 0.38, y - h * 0.13), new(-w * 0.66, y - h * 0.29));
        // The rim grows with the skirt up to 6: the three skirts of a pine, 66, 58 and 54 high,
        // get 6, 5.8 and 5.4.
        Capped(p, cover, Math.Min(6, h * 0.1), t, snow);
        // the sun stands on the left, and what lies beyond the trunk is blue
        return snow == null ? p.Inside(cover, G.Round(0.6, new(w * 0.04, y - h - 9), new(w * 0.12, y - h * 0.62), new(w * 0.02, y - h * 0.2), new(w, y), new(w, y - h)), Pal.Snow.Shade) : p;
    }

    /// <summary>Snow on a tree. Without a rim in the shade its edge would be hard beside dark leaves.</summary>
    static Pic Capped(Pic p, string cover, double rim, Tone leaves, string? snow = null) => p.Fill(cover, snow == null ? Pal.Snow.Shade : Pal.Mix(snow, leaves.Base, 0.4))
        .Shifted(cover, -1.5, -rim, snow ?? Pal.Snow.Light);

    /// <summary>Two green pines, a larch that kept its gold, and one in blossom.</summary>
    public static Pic Pine(int kind, double s = 1)
    {
        var p = new Pic().Two(G.Rect(-9, -26, 18, 28, 4), Pal.DarkWood, 4);
        // From the lowest skirt to the highest, since each one covers the top of the one before;
        // the trunk is already there and vanishes behind them. A kind outside 0 to 3 gets the
        // Spruce colours.
        foreach (var (y, w, h) in new[] { (-18.0, 52.0, 66.0), (-58, 42, 58), (-94, 31, 54) }) Boughs(p, y, w, h, kind switch { 0 => Pine1, 1 => Pine2, 2 => Larch, 3 => Pal.Pink, _ => Spruce });
        // The shadow comes from a plain cone, 46 to each side and 146 high, a little less than the
        // tree's own 52 and 148. Grown divides the outline by s before it scales: at 0.78 a line
        // of 3.33 shrinks back to 2.6.
        return Grown(p, 46, 146, s);
    }

    /// <summary>A group of six, as one picture: a whole forest is then a few dozen.</summary>
    static Pic Wood(params Pic[] six)
    {
        // One place for each argument, in the same order. Zip stops at the shorter list, so a
        // seventh picture would be dropped, and fewer than six leave places empty.
        P[] places = [new(-58, -58), new(34, -70), new(-104, -14), new(-14, -18), new(78, -22), new(30, 22)];
        var p = new Pic();
        // What stands further back has the smaller y and must be painted first. The order is
        // second, first, fifth, fourth, third, sixth, so the last argument always stands in front.
        foreach (var (tree, at) in six.Zip(places).OrderBy(t => t.Second.Y)) p.Add(tree, at.X, at.Y);
        return p;
    }

    static Pic DeadTree()
    {
        var p = new Pic().Two(G.Round(0.5, new(-13, 2), new(-8, -46), new(-12, -84), new(-4, -120), new(4, -118), new(6, -80), new(12, -46), new(15, 2)), Pal.DarkWood, 5);
        // Start, end and thickness of each bough. The second and fourth begin on the one listed
        // before them: (-30, -84) lies two thirds along the first. When a bough moves, its side
        // bough has to follow.
        foreach (var (a, b, w) in new[] { (new P(-6, -60), new P(-42, -96), 9.0), (new P(-30, -84), new P(-34, -112), 6), (new P(6, -74), new P(40, -104), 9),
            (new P(26, -92), new P(50, -92), 6), (new P(0, -112), new P(14, -142), 7) })
        {
            p.Rod(a, b, w, Pal.DarkWood);
            // Snow lies on the upper edge, half a thickness above the middle line, and starts a
            // quarter of the way out, which keeps it off the trunk. On the first bough it begins
            // at (-15, -73.5).
            p.Line(G.Line(P.Mix(a, b, 0.25) - new P(0, w * 0.5), b - new P(0, w * 0.5)), Pal.Snow.Light, 5);
        }
        return Still(p);
    }

    /// <summary>Even the birds of Quarrel take sides: rowans grow in the west, and sloes in the east.</summary>
    static Pic Berries(Tone berry)
    {
        var p = new Pic().Two(G.Round(0.5, new(-10, 2), new(-6, -40), new(-9, -76), new(8, -78), new(7, -40), new(13, 2)), Pal.DarkWood, 4);
        (P Tip, double Wide)[] boughs = [(new(-46, -92), 8), (new(44, -96), 8), (new(-30, -134), 7), (new(26, -140), 7), (new(-2, -154), 7), (new(-58, -116), 5), (new(58, -122), 5)];
        // Boughs leave the trunk near its top, and higher tips leave it higher: the tip at (-46,
        // -92) starts from (-3.7, -75.2), the one at -154 from -81.4.
        foreach (var (tip, wide) in boughs) p.Rod(new(tip.X * 0.08, -66 + 0.1 * tip.Y), tip, wide, Pal.DarkWood);
        foreach (var (i, (x, y)) in new[] { (-56.0, -112.0), (-30, -94), (-34, -136), (-4, -116), (-2, -156), (28, -94), (30, -140), (56, -118) }.Index())
        {
            // Each berry is three circles, the smaller ones moved up and to the left, where the
            // light comes from.
            foreach (var (dx, dy) in new[] { (-9.0, 4.0), (9, 5), (0, 13), (0, -2) }) p.Fill(G.Circle(x + dx, y + dy, 8.4), berry.Shade)
                .Fill(G.Circle(x + dx - 1, y + dy - 1.4, 6.8), berry.Base).Fill(G.Circle(x + dx - 3, y + dy - 4, 2.2), berry.Light);
            // After the berries, because this snow lies on top of its bunch.
            Capped(p, G.Blob(new(x - 17, y - 1), new(x - 9, y - 13), new(x + 8, y - 13), new(x + 17, y - 1), new(x + 5, y - 3), new(x - 5, y - 1)), 3, berry);
        }
        // the shade of so thin a trunk is lost on the snow, and that of the crown would lie there alone
        return new Pic().Fill(G.Blob(new(-17, 1), new(-2, -6), new(14, -3), new(62, 18), new(84, 34), new(58, 34), new(12, 10), new(-8, 8)), Iso.ShadowTone, 0.3, solid: false).Add(Still(p), 0, 0);
    }

    /// <summary>They fill a hollow in which nothing else grows, and are as high as a child.</summary>
    static Pic Brambles(Tone leaves, Tone berry)
    {
        var p = new Pic();
        // The two bushes at the back come first, and the one in the middle last, before them both.
        foreach (var (x, y, s) in new[] { (-40.0, -16.0, 0.9), (34, -18, 1.0), (92, -4, 0.62), (-92, 0, 0.6), (-4, 0, 0.8) })
        {
            // Measures within one bush, with up counted as positive: in the bush at (-4, 0) with
            // size 0.8, Q(20, 44) is (12, -35.2).
            P Q(double across, double up) => new(x + across * s, y - up * s);
            p.Two(G.Blob(Q(-44, 0), Q(-40, 30), Q(-12, 48), Q(20, 44), Q(42, 24), Q(44, -2), Q(0, -8)), leaves, 8);
            Capped(p, G.Blob(Q(-38, 32), Q(-12, 53), Q(22, 48), Q(38, 30), Q(20, 31), Q(6, 24), Q(-8, 33), Q(-22, 25)), 4, leaves);
            // Only the places shrink with the bush. The berries keep a radius of 6, so that they
            // can still be seen in the bush of size 0.6.
            foreach (var (across, up) in new[] { (-24.0, 12.0), (2, 14), (24, 8) })
                p.Fill(G.Circle(Q(across, up).X, Q(across, up).Y, 6), berry.Shade).Fill(G.Circle(Q(across, up).X - 1, Q(across, up).Y - 1.4, 4.6), berry.Light);
        }
        return Still(p);
    }

    public static Pic Bush(bool berries = false)
    {
        var p = new Pic().Two(G.Blob(new(-40, -4), new(-36, -32), new(-10, -46), new(22, -42), new(42, -20), new(36, 0), new(0, 6)), Pine1, 8);
        p.Fill(G.Blob(new(-34, -30), new(-10, -52), new(24, -46), new(38, -26), new(20, -30), new(6, -24), new(-8, -32), new(-22, -22)), Pal.Snow.Light);
        // The berries lie between -10 and -14, below the lowest corner of the snow at -22, so none
        // is on top of it.
        if (berries) foreach (var (x, y) in new[] { (-20.0, -12.0), (4, -10), (24, -14) }) p.Fill(G.Circle(x, y, 5.4), Pal.Red.Base);
        return Still(p);
    }

    static Pic Boulder(double s) => Still(new Pic().Rock(0, 0, s));

    static Pic Crag()
    {
        var p = new Pic().Rock(34, 10, 0.9);
        // The whole outline in the middle tone. The lit and the shaded face below are laid over it
        // and repeat its outer corners, so a corner that is moved here must be moved there too, or
        // a strip of this tone shows.
        p.Fill(G.Poly(new(-58, 4), new(-50, -66), new(-24, -118), new(10, -104), new(30, -40), new(36, 10), new(-10, 18)), Pal.Stone.Base);
        p.Fill(G.Poly(new(-50, -66), new(-24, -118), new(-16, -60), new(-30, 0), new(-58, 4)), Pal.Stone.Light)
            .Fill(G.Poly(new(10, -104), new(30, -40), new(36, 10), new(-10, 18), new(2, -50)), Pal.Stone.Shade);
        return Still(p.Fill(G.Blob(new(-44, -84), new(-26, -126), new(14, -110), new(18, -84), new(2, -92), new(-10, -78), new(-26, -92)), Pal.Snow.Light));
    }

    static Pic IceSpikes()
    {
        var p = new Pic();
        // The outer spikes first, and the tallest last, before both. Each is drawn around its own
        // foot at 0, which Add then sets at x.
        foreach (var (x, h, w, r) in new[] { (-22.0, 66.0, 15.0, -14.0), (22, 58, 14, 16), (0, 92, 18, 2) })
            p.Add(new Pic().Fill(G.Poly(new(-w, 0), new(-w * 0.5, -h * 0.8), new(0, -h), new(w, -h * 0.3), new(w, 4)), Pal.Ice.Base)
                .Fill(G.Poly(new(0, -h), new(w, -h * 0.3), new(w, 4), new(2, 4)), Pal.Ice.Shade)
                .Fill(G.Poly(new(-w * 0.6, -8), new(-w * 0.4, -h * 0.7), new(-2, -h * 0.84), new(-4, -12)), Pal.Ice.Light),
                x, 0, r);
        // The heap comes last and hides the feet of the spikes.
        return Still(p.Two(G.Blob(new(-46, 2), new(-20, -13), new(8, -9), new(44, -4), new(30, 10), new(-26, 11)), Pal.Snow, 4));
    }

    static Pic Stump() => Still(Cut());
    /// <summary>
    /// The bare body, without shadow or outline. Still adds both, so within a larger picture that
    /// is finished by Still this is the one to use, or the stump would be outlined twice.
    /// </summary>
    static Pic Cut() => new Pic().Two(G.Round(0.4, new(-22, -26), new(22, -26), new(28, 2), new(10, 6), new(-12, 6), new(-30, 2)), Pal.DarkWood, 5)
        .Fill(G.Ellipse(0, -27, 22, 10), Pal.Hide.Light).Line(G.Ellipse(0, -27, 11, 5), Pal.Wood.Base, 3)
        .Fill(G.Blob(new(-24, -30), new(-8, -40), new(6, -36), new(-4, -27)), Pal.Snow.Light);

    static Pic Grass()
    {
        var p = new Pic();
        // A blade is rooted at half its x and ends at 1.6 times x, which spreads the tuft like a
        // fan: the one at 18 stands between 4 and 14 and has its tip at (28.8, -34).
        foreach (var (x, h) in new[] { (-20.0, 32.0), (18, 34), (-9, 48), (8, 44), (0, 30) }) p.Two(
            G.Round(0.8, new(x * 0.5 - 5, 2), new(x - 3, -h * 0.6), new(x * 1.6, -h), new(x + 4, -h * 0.5), new(x * 0.5 + 5, 2)), Pal.Straw, 3);
        return Still(p.Fill(G.Blob(new(-24, 2), new(-10, -9), new(10, -8), new(24, 2), new(0, 8)), Pal.Snow.Light));
    }

    static Pic Reeds()
    {
        var p = new Pic();
        foreach (var (x, h, head) in new[] { (-16.0, 54.0, true), (-4, 76, true), (10, 62, true), (20, 40, false), (-26, 38, false) })
        {
            // The stem is a thin line on a thick one: 10 less 4.4 leaves 2.8 of ink on each side.
            // Its foot is at 0.4 x, so the reeds lean apart.
            p.Line(G.Line(new(x * 0.4, 0), new(x, -h)), Pal.Ink, 10).Line(G.Line(new(x * 0.4, 0), new(x, -h)), Pal.Green.Shade, 4.4);
            // The head begins 16 above the end of the stem and is 24 long, so it covers the last 8
            // of it.
            if (head) p.Two(G.Rect(x - 5.5, -h - 16, 11, 24, 5.5), Pal.Wood, 3);
        }
        return Still(p);
    }

    static Pic Fence() => Still(new Pic().Rail(-70, 0, 70, 0));

    /// <summary>An iron basket on a post. Its fire comes and goes.</summary>
    static Pic Torch(Tone wood)
    {
        var p = new Pic().Rod(new(0, 2), new(0, -62), 11, wood).Rod(new(-15, 3), new(0, -14), 6, wood).Rod(new(15, 3), new(0, -14), 6, wood);
        // The basket reaches down to -56 and so hides the top of the post at -62.
        p.Two(G.Round(0.2, new(-20, -80), new(20, -80), new(13, -56), new(-13, -56)), Pal.Iron, 4).Rod(new(-23, -79), new(23, -79), 7, Pal.Iron);
        return Burning(p, -80);
    }

    /// <summary>Nobody stands or walks so near that its flame would burn in his face.</summary>
    static Pic Roomy(Pic torch)
    {
        // Writes the point into the picture it was given and returns that same one, no copy.
        torch.Points["Room"] = new(46, 56);
        return torch;
    }

    /// <summary>Quarrel's: a pillar of cut stone with a bowl of iron.</summary>
    static Pic Pillar()
    {
        // Three blocks, each set on the top of the one below: 0 to 10, 10 to 60 and 60 to 68. A
        // new height for one of them moves the start of all above it.
        var p = new Pic().Box(Pal.Stone, -19, -19, 0, 38, 38, 10).Box(Pal.Stone, -12, -12, 10, 24, 24, 50).Box(Pal.Stone, -17, -17, 60, 34, 34, 8);
        return Burning(p.Two(G.Round(0.5, new(-24, -78), new(24, -78), new(12, -60), new(-12, -60)), Pal.Iron, 4), -78);
    }

    /// <summary>Warmwater's: a dish of glazed clay on a low foot.</summary>
    static Pic Shell()
    {
        var p = new Pic().Drum(Pal.Stone, 0, 0, 0, 16, 8).Drum(Pal.Teal, 0, 0, 8, 9, 24);
        return Burning(p.Two(G.Round(0.7, new(-34, -46), new(34, -46), new(20, -27), new(-20, -27)), Pal.Clay, 5).Line(G.Line(new(-29, -44), new(29, -44)), Pal.Yellow.Light, 5), -46);
    }

    /// <summary>An iron bowl on three legs, as wide as a hearth: it burns all night.</summary>
    static Pic Firebowl()
    {
        // The leg at the back stands higher on the picture, at -8, and is drawn before the other
        // two and the bowl.
        var p = new Pic().Rod(new(0, -30), new(0, -8), 8, Pal.Iron);
        foreach (int side in new[] { -1, 1 }) p.Rod(new(side * 17, -34), new(side * 25, 2), 8, Pal.Iron);
        p.Two(G.Round(0.6, new(-36, -58), new(36, -58), new(27, -34), new(0, -26), new(-27, -34)), Pal.Iron, 5).Rod(new(-39, -58), new(39, -58), 8, Pal.Iron);
        // The logs rise from -60 to -72, just over the rim at -58, and the fire point at -62 lies
        // among them.
        foreach (var (x, turn) in new[] { (-16.0, -12.0), (2, 6), (18, 16) }) p.Rod(new(x - turn, -60), new(x + turn * 0.4, -72), 9, Pal.DarkWood);
        var bowl = Burning(p, -62);
        // Set here and not through Roomy, because this bowl asks for less space than a torch: 30
        // and 16 against 46 and 56.
        bowl.Points["Room"] = new(30, 16);
        return bowl;
    }

    /// <summary>Somebody lives out there among the trees, and his lamp is lit.</summary>
    static Pic Cabin() => new Pic().Add(Buildings.Cottage(1), 0, 0);

    static Pic Burning(Pic p, double fire)
    {
        // Lit returns a new picture around the body, and the point goes on that one, since it is
        // what the caller receives. The fire is given as a height, up being negative, and is
        // always in the middle.
        var whole = Lit(p);
        whole.Points["Fire"] = new(0, fire);
        return whole;
    }

    /// <summary>Heaps of snow that the wind has left at the foot of something, each half as wide as it says.</summary>
    static void Banked(this Pic piece, params ReadOnlySpan<(double X, double Y, double Half)> heaps)
    {
        foreach (var (x, y, half) in heaps)
            piece.Add(new Pic().Two(G.Blob([.. HeapEdge.Select(edge => new P(x + half * edge.X, y + half * edge.Y))]), Pal.Snow, 5), 0, 0);
    }

    /// <summary>
    /// Outline of a heap with half width 1, which Banked multiplies and moves: with a half of 40 it
    /// rises 20 above its place and reaches 12 below it.
    /// </summary>
    static readonly P[] HeapEdge = [new(-1, 0.1), new(-0.6, -0.36), new(0, -0.5), new(0.6, -0.34), new(1, 0.12), new(0.4, 0.3), new(-0.5, 0.28)];

    /// <summary>Snow that the wind has piled up: no ink, or it would be a stone.</summary>
    static Pic Mound(double s)
    {
        // Drawn without Still, so it has neither outline nor shadow; only the fading colours give
        // it form.
        string back = G.Blob(new(-76, 12), new(-44, -9), new(-8, -28), new(30, -20), new(58, -3), new(82, 13), new(2, 20));
        // its foot is one with the snow around it
        var p = new Pic().Fill(back, Defs.Along(new(0, -28), new(0, 18), (0, Pal.Snow.Light, 1), (0.5, Pal.Snow.Base, 0.9), (1, Pal.Snow.Base, 0)));
        // Inside keeps the shade within the heap, on its right. It has faded at 16, a little
        // before the snow itself at 18, so no blue is left over at the foot.
        return new Pic().Add(p.Inside(back, G.Blob(new(-2, -34), new(40, -24), new(90, 10), new(40, 22), new(10, 0)),
            Defs.Along(new(0, -28), new(0, 16), (0, Pal.Snow.Shade, 0.8), (1, Pal.Snow.Shade, 0))),
            0, 0, scale: s);
    }

    /// <summary>Where the wind meets a wall it leaves a long round back.</summary>
    static Pic LongDrift()
    {
        string back = G.Blob(new(-136, 14), new(-118, -12), new(-84, -34), new(-30, -40), new(30, -40), new(84, -32), new(118, -10),
            new(138, 14), new(60, 20), new(-60, 20));
        // Almost solid down to -4, which is 0.6 of the way from -40 to 20, and then it fades into
        // the ground.
        return new Pic().Fill(back, Defs.Along(new(0, -40), new(0, 20), (0, Pal.Snow.Light, 1), (0.6, Pal.Snow.Light, 0.96), (1, Pal.Snow.Light, 0)));
    }

    static Pic Twigs()
    {
        var p = new Pic();
        // The side twigs start on the main ones: (-11, -21) is the middle of the first, and (4,
        // -30) lies on the third. Move them together.
        foreach (var (a, b) in new[] { (new P(0, 0), new P(-22, -42)), (new P(-11, -21), new P(-30, -22)), (new P(1, 0), new P(6, -54)), (new P(4, -30), new P(20, -48)),
            (new P(2, 0), new P(30, -26)) }) p.Rod(a, b, 5, Pal.DarkWood);
        return Still(p.Fill(G.Blob(new(-24, 2), new(-8, -9), new(12, -8), new(26, 2), new(0, 8)), Pal.Snow.Light));
    }

    internal static Pic Snowman() => Still(Snowed());

    /// <summary>
    /// The body alone, which Still completes in Snowman.
    /// </summary>
    static Pic Snowed()
    {
        Tone white = new("#FFFFFF", "#F1F6FF", "#C3D6F2", "#86AEDB");
        var p = new Pic().Two(G.Circle(0, -24, 30), white, 8).Two(G.Circle(0, -66, 22), white, 6);
        // The balls overlap between -54 and -44. The scarf runs from -54 to -43 and hides the
        // seam, so it has to follow them, and the arms too.
        p.Rod(new(20, -40), new(50, -62), 5, Pal.DarkWood).Rod(new(-20, -40), new(-48, -58), 5, Pal.DarkWood).Two(G.Rect(-20, -54, 40, 11, 5), Pal.Red, 3).Two(G.Rect(6, -50, 11, 28, 4), Pal.Red, 3);
        p.Two(G.Round(0.3, new(-19, -84), new(18, -86), new(16, -108), new(-16, -106)), Pal.Iron, 4).Rod(new(-26, -84), new(25, -86), 7, Pal.Iron);
        // Eyes and nose sit left of the middle, which turns the face to the left.
        return p.Fill(G.Circle(-11, -71, 3.4), Pal.Ink).Fill(G.Circle(4, -71, 3.4), Pal.Ink).Fill(G.Poly(new(-6, -66), new(-30, -61), new(-5, -59)), Pal.Orange.Base);
    }

    /// <summary>Laden for the next village, with a lantern for the way.</summary>
    internal static Pic Sledge()
    {
        var p = new Pic();
        void Runner(double y)
        {
            // Flat on the ground for most of its length, then bent upwards at the left end, which
            // is the front.
            string way = G.Curve(Iso.At(74, y, 3), Iso.At(0, y, 3), Iso.At(-66, y, 3), Iso.At(-92, y, 14), Iso.At(-88, y, 38));
            p.Line(way, Pal.Red.Shade, 10).Line(way, Pal.Red.Base, 6);
            foreach (double x in new[] { -48.0, 52 }) p.Rod(Iso.At(x, y, 4), Iso.At(x, y, 20), 7, Pal.DarkWood);
        }
        // The far runner first, then the near one, and the deck after both. The struts end at 20,
        // where the deck begins; it is 8 thick, so the load and the lamp post stand at 28.
        Runner(28);
        Runner(-28);
        p.Box(Pal.Wood, -70, -34, 20, 146, 68, 8);
        foreach (var (x, y, w, t) in new[] { (40.0, 10.0, 30.0, Pal.Hide), (-22, 4, 27, Pal.Straw) })
        {
            P at = Iso.At(x, y, 28);
            // Measured from the foot of the sack, with up as positive. The cord at 41 lies where
            // body and tied top meet, between 40 and 42.
            P Q(double dx, double up) => at + new P(dx, -up);
            p.Two(G.Round(0.7, Q(-w, -6), Q(-w * 0.96, 26), Q(-9, 42), Q(9, 42), Q(w * 0.96, 26), Q(w, -6)), t, 7)
                .Two(G.Round(0.4, Q(-8, 40), Q(-17, 58), Q(0, 52), Q(17, 58), Q(8, 40)), t, 3).Line(G.Line(Q(-9, 41), Q(9, 41)), Pal.Red.Base, 6);
        }
        P front = Iso.At(-66, -20, 28);
        p.Rod(front, front - new P(0, 74), 7, Pal.DarkWood).Rod(front - new P(0, 72), front - new P(22, 74), 6, Pal.DarkWood);
        StableLamp(p, front - new P(20, 72));
        var whole = new Pic().Fill(G.Blob(Iso.At(-96, -40, 0), Iso.At(80, -40, 0), Iso.At(150, -6, 0), Iso.At(130, 40, 0), Iso.At(-60, 40, 0)), Iso.ShadowTone, 0.34, solid: false).Add(Proud(p), 0, 0);
        // The lamp hangs 20 to the left and 72 up, and the point for its light is 18 below that
        // hook. Whoever moves the hook must move this too.
        return Lantern(whole, front + new P(-20, -54));
    }

    static Pic Well()
    {
        var p = new Pic().Drum(Pal.Stone, 0, 0, 0, 34, 32).Fill(G.Ellipse(0, -26, 25, 14), Pal.Blue.Deep);
        // The posts stand at 29, within the wall's radius of 34, and run up to -94, where the roof
        // drawn next covers their ends.
        p.Rod(new(-29, -18), new(-29, -94), 8, Pal.Wood).Rod(new(29, -18), new(29, -94), 8, Pal.Wood).Rod(new(-32, -74), new(34, -74), 6, Pal.DarkWood);
        p.Two(G.Round(0.3, new(-48, -86), new(0, -126), new(48, -86), new(40, -78), new(0, -108), new(-40, -78)) , Pal.Red, 5);
        return Still(p.Fill(G.Blob(new(-40, -94), new(-20, -116), new(0, -132), new(22, -114), new(36, -96), new(18, -104), new(0, -114), new(-18, -102)), Pal.Snow.Light)
            .Two(G.Round(0.3, new(-9, -62), new(9, -62), new(7, -44), new(-7, -44)), Pal.Wood, 3));
    }

    static Pic Haycart()
    {
        var p = new Pic().Rod(new(-86, 4), new(-30, -22), 7, Pal.Wood).Add(Wares.Hay(), 6, -26, scale: 0.92);
        // The box comes after the hay and hides its lower part.
        p.Box(Pal.Wood, -46, -20, 18, 100, 40, 18);
        // At y -22, just before the front of the box at -20, so the wheel is outside it.
        P hub = Iso.At(8, -22, 16);
        p.Fill(G.Circle(hub.X, hub.Y, 23), Pal.DarkWood.Shade).Fill(G.Circle(hub.X, hub.Y, 16), Pal.Hide.Base);
        // 1.047 is a third of pi, so three lines through the hub make six spokes, 60 degrees
        // apart. They are 17 long and end on the rim, which begins at 16.
        for (int i = 0; i < 3; i++) { P u = new P(Math.Cos(i * 1.047), Math.Sin(i * 1.047)) * 17; p.Line(G.Line(hub - u, hub + u), Pal.DarkWood.Base, 5); }
        return Still(p.Fill(G.Circle(hub.X, hub.Y, 5), Pal.Yellow.Base));
    }

    /// <summary>Cold, unless there is a flame that nobody has to light.</summary>
    static Pic Campfire(Pic? flame = null)
    {
        var p = new Pic();
        // Eight stones on a flattened ring, 31 to each side and 18 up and down, raised by 4: the
        // first is at (31, -4), the third at (0, 14).
        for (int i = 0; i < 8; i++) { double a = Math.Tau * i / 8; p.Two(G.Ellipse(Math.Cos(a) * 31, Math.Sin(a) * 18 - 4, 10, 8), Pal.Stone, 3); }
        p.Rod(new(-20, 2), new(16, -14), 9, Pal.Wood).Rod(new(20, 2), new(-16, -14), 9, Pal.Wood);
        if (flame is not null) p.Add(flame, 0, -2);
        var whole = Still(p);
        // Set with or without a flame, so that a fire lit later finds the same place as one that
        // burns already.
        whole.Points["Fire"] = new(0, -4);
        return whole;
    }

    /// <summary>A round pool with a rim: hot water, cold water, or something that nobody bathes in.</summary>
    static Pic Spring(Tone rim, Tone water)
    {
        // One outline in several sizes around the same middle. Rim and water are this shape at
        // 1.12, 0.96 and 0.86, so they stay parallel: on the right they reach 100.8, 86.4 and
        // 77.4.
        string Pool(double k) => G.Blob(new(-88 * k, -2 * k), new(-54 * k, -34 * k), new(6 * k, -42 * k), new(64 * k, -32 * k), new(90 * k, 4 * k), new(50 * k, 34 * k),
            new(-10 * k, 40 * k), new(-62 * k, 28 * k));
        var p = new Pic().Two(Pool(1.12), rim, 7).Fill(Pool(0.96), water.Shade).Fill(Pool(0.86), water.Base).Shifted(Pool(0.86), 6, 12, water.Light);
        foreach (var (x, y, r) in new[] { (-30.0, 2.0, 6.0), (20, -10, 8), (38, 14, 5), (-4, 18, 4) }) p.Line(G.Ellipse(x, y, r, r * 0.6), "#FFFFFF", 3);
        var whole = new Pic().Add(p.Outline(4), 0, 0);
        // Pal.Blue stands for cold water. "Spring" and "Lava" get a point for steam, "Pond" gets
        // none, and any other new water would steam as well.
        if (water != Pal.Blue) whole.Points["Smoke"] = new(0, -6);
        return whole;
    }

    static Pic Palm()
    {
        var p = new Pic().Two(G.Round(0.6, new(-12, 2), new(-4, -50), new(8, -100), new(20, -100), new(10, -50), new(12, 2)), Pal.Wood, 5);
        // The rings follow the lean of the trunk, 0.12 to the right for each unit up: the one at
        // -84 runs from about 5 to 19.
        foreach (double y in new[] { -20.0, -42, -64, -84 }) p.Line(G.Line(new(-5 - y * 0.12, y), new(9 - y * 0.12, y + 3)), Pal.Wood.Deep, 3.4);
        // Tips of the leaves, all of which grow from (14, -106). The two corners between lie 0.4
        // and 0.5 of the way out, one above and one below: for the tip (74, -78) at (38, -96.4)
        // and (44, -80.8).
        foreach (var (x, y) in new[] { (-62.0, -84.0), (74, -78), (-46, -128), (60, -128), (10, -146), (-30, -62) })
            p.Two(G.Round(0.8, new(14, -106), new(14 + (x - 14) * 0.4, -116 + (y + 106) * 0.7), new(x, y), new(14 + (x - 14) * 0.5, -92 + (y + 106) * 0.4)), Pal.Green, 4);
        return Still(p.Two(G.Circle(6, -96, 8), Pal.DarkWood, 3).Two(G.Circle(22, -94, 8), Pal.DarkWood, 3));
    }

    /// <summary>
    /// An outline but no shadow, since it does not stand on the ground.
    /// </summary>
    static Pic Cloud() =>
        new Pic().Add(new Pic().Two(G.Blob(new(-70, 0), new(-58, -26), new(-30, -30), new(-8, -50), new(26, -42), new(40, -24), new(68, -18), new(72, 4), new(20, 12),
            new(-40, 12)),
            Pal.Snow, 9).Outline(4), 0, 0);
}
