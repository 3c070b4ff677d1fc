namespace Brindlemoor.Art;

/// <summary>What the harvest has left on Haymoor's fields, and the old woods around them.</summary>
public static partial class Land
{
    /// <summary>At the edge of the fields stand the trees that nobody felled: old maples, red and orange, for the frost came before their leaves could fall.</summary>
    static readonly (double X, double Y, double High, Kin Kind)[][] Left =
    [
        [(-12, -36, 310, Kin.Maple), (130, -20, 224, Kin.Beech), (-134, -14, 206, Kin.Beech), (58, 12, 124, Kin.Maple)],
        [(32, -36, 296, Kin.Beech), (-108, -24, 244, Kin.Maple), (144, -10, 190, Kin.Maple), (-20, 12, 120, Kin.Beech)],
    ];

    /// <summary>Clear colours: whatever is near to green or brown looks sick on blue snow.</summary>
    static readonly Tone Scarlet = new("#F4A488", "#DC7460", "#AE5050", "#703248"), Amber = new("#FAD098", "#F2AE68", "#CE8258", "#7E4840");

    /// <summary>Behind them the wild woods lie in the air, as copper does that nobody polishes.</summary>
    static readonly Tone CopperMist = new("#E4B694", "#BC8470", "#9A6A6C", "#6E4C60");

    internal static IEnumerable<(string Name, Func<Pic> Make)> Copses => Left.Select((trees, i) => ($"Copse0{"ab"[i]}", (Func<Pic>)(() => Autumn(trees))))
        .Concat(Avenue.Select((trees, i) => ($"Avenue0{"ab"[i]}", (Func<Pic>)(() => Hedge(trees)))))
        .Concat(Enumerable.Range(0, 2).Select(static i => ($"Quickset{i}", (Func<Pic>)(() => Quickset(i)))))
        .Append(("Stook0", () => Stook(true))).Append(("Stook1", () => Stook(false)))
        .Concat(Ancient.Select((_, i) => ($"Maples{i}", (Func<Pic>)(() => Framing(i)))));

    static Pic Hedge((double X, double Y, double High, Kin Kind)[] trees) =>
        Group(Places(trees), false, (high, _, i) => InLeaf(trees[i].Kind, high, 0), isOne: true);

    /// <summary>A piece of a hedge that runs towards whoever looks at it.</summary>
    static Pic Quickset(int seed)
    {
        var p = new Pic();
        for (int i = 0; i < 4; i++)
        {
            double wide = 36 + 9 * Ground.Halton(4 * seed + i + 1, 3), high = 27 + 9 * Ground.Halton(4 * seed + i + 1, 2);
            Clump(p, new(11 * i - 16, 27 * i - 48 - high, wide, high, i % 2 == seed), (i + seed) % 3 == 0 ? Amber : Scarlet, 0.8, 13, 4 * seed + i);
        }
        return Still(p);
    }

    /// <summary>The last load, as high as it will go, and who has pulled every load since he was young. Its lantern is lit already.</summary>
    static Pic Haywain()
    {
        var p = new Pic();
        Tone hay = Pal.Mix(Ground.Ripened, Pal.Orange, 0.2);
        void Wheel(double x, double y, double r)
        {
            P hub = Iso.At(x, y, r);
            p.Fill(G.Ellipse(hub.X, hub.Y, r * 0.92, r), Pal.DarkWood.Base).Fill(G.Ellipse(hub.X + 2, hub.Y, r * 0.66, r * 0.74), Pal.DarkWood.Deep);
            for (int i = 0; i < 3; i++) { P u = new P(Math.Cos(i * 1.047 + 0.3), Math.Sin(i * 1.047 + 0.3)) * (r * 0.76); p.Line(G.Line(hub - u, hub + u), Pal.Wood.Light, 6); }
            p.Fill(G.Circle(hub.X, hub.Y, 8), Pal.Red.Base);
        }
        // the far shaft, then the horse between both
        p.Rod(Iso.At(-98, 26, 44), Iso.At(-360, 26, 72), 8, Pal.DarkWood);
        P hooves = Iso.At(-304, 0, 0);
        p.AddOn(Horse(), hooves, new(1.25, 0.4), new(0, 1.3));
        Wheel(62, 44, 34);
        p.Box(Pal.Red, -104, -40, 34, 208, 80, 42);
        // it bulges over the boards on all sides
        P On(double x, double y, double z) => Iso.At(x, y, z);
        p.Two(G.Round(0.7, On(-106, -42, 72), On(-72, -52, 62), On(-30, -46, 76), On(10, -54, 62), On(56, -46, 76), On(106, -46, 62), On(134, -14, 84), On(130, 24, 116),
            On(102, 24, 150), On(62, 16, 172), On(34, 12, 196), On(0, 4, 188), On(-34, 0, 204), On(-70, -6, 172), On(-106, -14, 160), On(-128, -20, 112)),
            hay, 15);
        foreach (var (x, z) in new[] { (-84.0, 118.0), (-52, 92), (-22, 134), (12, 98), (44, 130),
            (76, 100) }) p.Line(G.Curve(On(x, -50, z + 14), On(x - 3, -53, z), On(x + 1, -54, z - 18)), hay.Shade, 6);
        foreach (var (x, z) in new[] { (-86.0, 146.0), (-46, 160), (-2, 158) }) p.Line(G.Line(On(x, -34, z), On(x + 22, -34, z + 3)), hay.Light, 8);
        p.Fill(G.Blob(On(-58, -4, 180), On(-34, 0, 207), On(0, 4, 191), On(34, 12, 199), On(54, 14, 176), On(24, 0, 172), On(-4, -6, 178), On(-30, -8, 166)), Pal.Snow.Light);
        // whoever is light enough rides on top
        P seat = On(30, -16, 178);
        p.Add(Human.Still(Grandchild with { Hat = Hats.Straw, HatTone = Pal.Straw, Cloth = Pal.Blue, Scarf = Pal.Red },
            new() { LegNear = 62, LegFar = 50, Near = 40, Far = 30, Body = -3, Head = -4 }, mood: "Glad"),
            seat.X, seat.Y, scale: 0.88);
        p.Rod(Iso.At(-98, -30, 44), hooves + new P(-62, -80), 9, Pal.Wood);
        Wheel(-62, -46, 38);
        Wheel(66, -46, 38);
        // high on a crook between the horse and the hay, as he will drive all night
        P crook = On(-112, -44, 60), lamp = crook + new P(-34, -128);
        p.Rod(crook, crook - new P(0, 136), 8, Pal.DarkWood).Rod(crook - new P(0, 134), lamp - new P(2, 0), 7, Pal.DarkWood);
        // smaller than a barn, and as strongly drawn
        const double size = 0.8;
        p.Add(StableLamp(new Pic(), default), lamp.X, lamp.Y, scale: 1.7);
        // it stands aslant on the field, and a shadow laid from one foot would leave the others in the air
        var shadow = new Pic().Fill(G.Blob(hooves + new P(-70, -12), hooves + new P(0, -8), hooves + new P(88, 8), hooves + new P(104, 26), hooves + new P(20, 22),
            hooves + new P(-56, 6)),
            Iso.ShadowTone, 0.4, solid: false)
            .Fill(G.Round(0.5, On(-104, -52, 0), On(92, -54, 0), On(150, -30, 0), On(160, 40, 0), On(-80, 44, 0)), Iso.ShadowTone, 0.4, solid: false);
        return Lantern(new Pic().Add(shadow, 0, 0, scale: size).Add(Sized(p, size).Outline(4), 0, 0), (lamp + new P(0, 29)) * size);
    }

    /// <summary>What found no room below a roof: trodden down around a pole, and tied, so that the wind leaves it there.</summary>
    static Pic Rick(double size)
    {
        Tone hay = Pal.Mix(Pal.Straw, Ground.Thatch, 0.6);
        string body = G.Round(0.7, new(-74, -2), new(-88, -40), new(-84, -76), new(-52, -122), new(-16, -154), new(14, -154), new(52, -120), new(84, -74), new(88, -38), new(74, -2), new(0, 14));
        var p = new Pic().Rod(new(0, -140), new(0, -190), 8, Pal.DarkWood).Two(body, hay, 13);
        // in layers, as it was forked up
        foreach (var (y, half) in new[] { (-28.0, 86.0), (-66, 84), (-102, 62) })
            p.Inside(body, G.Curve(new(-half, y - 12), new(-half * 0.5, y + 5), new(0, y + 10), new(half * 0.5, y + 4), new(half, y - 12)) + G.Curve(new(half, y - 7),
                new(half * 0.5, y + 11), new(0, y + 17), new(-half * 0.5, y + 12), new(-half, y - 7)).Replace('M', 'L') + "Z",
                hay.Shade);
        string straws = "";
        for (int i = 0; i < 16; i++)
            if (new P(-66 + 124 * Ground.Halton(i + 1, 2), -12 - 92 * Ground.Halton(i + 1, 3)) is var at && Math.Abs(at.X) < 78 + 0.34 * at.Y) straws += G.Line(at, at + new P(3, 13));
        p.Line(straws, hay.Deep, 3.4, 0.6);
        foreach (int side in new[] { -1, 1 })
            p.Line(G.Curve(new(side * 6, -146), new(side * 40, -104), new(side * 56, -34)), Pal.DarkWood.Base, 5).Two(G.Ellipse(side * 57, -26, 10, 12), Pal.Stone, 3);
        p.Fill(G.Blob(new(-56, -112), new(-34, -142), new(-10, -164), new(12, -164), new(38, -138), new(58, -110), new(40, -104), new(26, -116), new(8, -98),
            new(-10, -112), new(-32, -100), new(-42, -112)),
            Pal.Snow.Light);
        var whole = Still(Sized(p, size));
        whole.Points["Room"] = new(92 * size, 30 * size);
        return whole;
    }

    /// <summary>Sheaves lean on each other until somebody comes for them.</summary>
    static Pic Stook(bool isLarge) => Still(Leaning(isLarge, Ground.Ripened, "#8A6048"));

    /// <summary>By night they are a dusky gold, as the wheat is.</summary>
    static Pic StookByNight(bool isLarge) => new Pic { Shines = true }.Add(Leaning(isLarge, Ground.Dreaming with { Light = "#D0B488" }, "#000000"), 0, 0);

    static Pic Leaning(bool isLarge, Tone straw, string edge)
    {
        var p = new Pic();
        foreach (var (x, y, lean) in new[] { (-20.0, -10.0, 12.0), (22, -12, -12), (-34, 0, 20), (36, -2, -18), (0, 6, 2) }.Skip(isLarge ? 0 : 2))
            p.Add(Ground.Sheaf(straw).Outline(2, edge), x, y, lean, 1.5);
        return Sized(p, 0.84);
    }

    static Pic Horse()
    {
        Tone coat = new("#EBAA70", "#C67E48", "#935632", "#5A3424"), mane = new("#FFF8E6", "#F6E4C2", "#D2B690", "#8C705A");
        var p = new Pic();
        void Leg(double x, double y, Tone t) => p.Rod(new(x, y - 46), new(x - 1, y - 8), 17, t)
            .Two(G.Round(0.6, new(x - 14, y + 1), new(x - 10, y - 21), new(x + 9, y - 21), new(x + 12, y + 1)), mane, 4);
        Leg(-22, -7, coat with { Base = coat.Shade });
        Leg(36, -7, coat with { Base = coat.Shade });
        p.Two(G.Round(0.8, new(56, -84), new(78, -74), new(84, -38), new(72, -12), new(64, -36), new(54, -60)), mane, 6);
        p.Two(G.Blob(new(-48, -60), new(-38, -86), new(0, -90), new(40, -93), new(62, -74), new(60, -46), new(30, -35), new(-24, -35)), coat, 10);
        Leg(-36, 2, coat);
        Leg(48, 2, coat);
        // its blanket was somebody's curtain
        p.Two(G.Round(0.3, new(-14, -93), new(36, -96), new(40, -50), new(-16, -48)), Pal.Red, 7).Line(G.Line(new(-14, -56), new(38, -58)), Pal.Yellow.Base, 5);
        p.Two(G.Round(0.75, new(-14, -90), new(-36, -118), new(-52, -130), new(-70, -124), new(-96, -96), new(-94, -82), new(-80, -80), new(-62, -92), new(-54, -74),
            new(-48, -48), new(-28, -46)),
            coat, 8);
        p.Two(G.Blob(new(-100, -92), new(-90, -104), new(-78, -92), new(-82, -78), new(-95, -78)), mane, 4).Fill(G.Circle(-94, -90, 2.6), Pal.Ink, solid: false)
            .Fill(G.Circle(-70, -110, 4), Pal.Ink, solid: false);
        p.Two(G.Round(0.4, new(-58, -126), new(-56, -146), new(-44, -126)), coat, 3)
            .Two(G.Round(0.8, new(-68, -124), new(-54, -138), new(-36, -126), new(-18, -102), new(-8, -88), new(-24, -84), new(-40, -102),
                new(-54, -118), new(-70, -112)),
                mane, 5);
        // its collar, to which the shafts are tied, and a bell
        return p.Line(G.Curve(new(-18, -92), new(-30, -70), new(-40, -48)), Pal.DarkWood.Deep, 15)
            .Line(G.Curve(new(-18, -92), new(-30, -70), new(-40, -48)), Pal.Red.Base, 9).Fill(G.Circle(-42, -44, 6), Pal.Yellow.Base);
    }
}
