namespace Brindlemoor.Art;

/// <summary>The parts of a figure that turn, each drawn around its joint, and the head at the figure's size.</summary>
public static class Limbs
{
    /// <summary>Heads are drawn for portraits; this makes them fit on shoulders.</summary>
    public const double HeadScale = 0.42;
    const double Line = 3.2;
    /// <summary>Whoever is much larger than others has the same line around him as they.</summary>
    static double Inked(Person k) => k.Size > 1.3 ? 2.3 : Line;

    public static Pic Leg(Person k)
    {
        if (k.IsNear) return Near.Leg(k);
        var p = new Pic().Two(G.Rect(-7.5, -4, 15, 22, 6), k.Legs, 3);
        k.Shoe(p, k);
        return p.Outline(Inked(k));
    }

    /// <summary>From the shoulder to the elbow.</summary>
    static readonly string Upper = G.Blob(new(-7.4, -4), new(0, -8), new(7.4, -4), new(8, 6), new(7.3, 16), new(0, 21), new(-7.3, 16), new(-8, 6));

    /// <summary>Arms are drawn twice: behind the body in ink, for the outline of the whole figure, and before it with fine lines in their own colours.</summary>
    const double Seam = 1.8;

    public static Pic Shoulder(Person k) => new Pic().Fill(Upper, (k.Sleeves ?? k.Cloth).Shade).Outline(Inked(k));
    public static Pic Wrist(Person k, bool open = false) => new Pic().Fill(Sleeve + (open ? Opened(k.IsNear) : Fist + Thumb), (k.Sleeves ?? k.Cloth).Shade).Outline(Inked(k));

    /// <summary>Without a line at its ends the sleeve grows out of the coat and bends into the forearm.</summary>
    public static Pic UpperArm(Person k)
    {
        var sleeve = k.Sleeves ?? k.Cloth;
        var arm = new Pic().Line(G.Curve(new(-7.4, 3), new(-8, 7), new(-7.8, 12)), sleeve.Deep, Seam * 2).Line(G.Curve(new(7.4, 3), new(8, 7), new(7.8, 12)), sleeve.Deep, Seam * 2)
            .Fill(Upper, sleeve.Base).Inside(Upper, G.Blob(new(5, -4), new(12, -4), new(12, 18), new(4, 18), new(5.4, 7)), sleeve.Shade);
        return k.IsNear ? arm.Line(G.Curve(new(-4.6, 10.6), new(-1, 12.6), new(3, 11.4)), sleeve.Deep, 2, 0.7) : arm;
    }

    static readonly string Sleeve = G.Blob(new(-7.3, -3), new(0, -7.4), new(7.3, -3), new(7.8, 9), new(0, 10), new(-7.8, 9)),
        Fist = G.Blob(new(-7.4, 10), new(6.8, 10), new(8.6, 15.5), new(7, 21.5), new(0, 23.6),
            new(-7, 21.6)), Thumb = G.Blob(new(-4, 10.5), new(-9.6, 12), new(-10.4, 17), new(-6.6, 19), new(-3.6, 15.5));

    static readonly string Palm = G.Blob(new(-7, 10), new(6.6, 10), new(8, 15), new(6.6, 19.6), new(0, 20.6), new(-6.6, 19.6));
    static readonly string[] Spread = [.. new[] { (-6.6, 24.4), (-2.2, 26.6), (2.2, 26.4),
        (6.4, 23.8) }.Select(static tip => G.Blob(new(tip.Item1 * 0.85 - 2.3, 16), new(tip.Item1 * 0.85 + 2.3, 16), new(tip.Item1 + 2.1, tip.Item2 - 1.6),
            new(tip.Item1, tip.Item2), new(tip.Item1 - 2.1, tip.Item2 - 1.6)))];

    /// <summary>From the elbow on: sleeve, cuff and a fist that closes around what it holds, or an open hand.</summary>
    public static Pic Forearm(Person k, bool open = false)
    {
        var sleeve = k.Sleeves ?? k.Cloth;
        var arm = new Pic().Two(Sleeve, sleeve, 3);
        if (sleeve != k.Skin) arm.Two(G.Rect(-9, 4.5, 18, 7.6, 3.8), k.Trim, 2);
        return new Pic().Add(Hand(k.Hands ?? k.Skin, open, k.IsNear), 0, 0).Add(arm.Outline(Seam, sleeve.Deep), 0, 0);
    }

    static string Opened(bool isNear) => Palm + string.Concat(isNear ? Near.Fingers : Spread) + (isNear ? Near.Thumb : Thumb);

    static Pic Hand(Tone hand, bool open, bool isNear = false)
    {
        var fist = new Pic();
        if (open) foreach (string finger in isNear ? Near.Fingers : Spread) fist.Add(new Pic().Two(finger, hand, 1.4).Outline(1.1, hand.Deep), 0, 0);
        return fist.Two(open ? Palm : Fist, hand, 3).Two(open && isNear ? Near.Thumb : Thumb, hand, 2).Outline(Seam, hand.Deep);
    }

    static readonly string Cuff = G.Rect(-9.4, 3, 18.8, 9.4, 4);

    /// <summary>Fits any hand to a hair and hides the cuff of the sleeve.</summary>
    public static Pic Glove(Tone cloth, bool open = false, bool isNear = false) => new Pic().Add(Hand(cloth, open, isNear), 0, 0).Add(new Pic().Two(Cuff, cloth, 2.4).Outline(Seam, cloth.Deep), 0, 0);

    /// <summary>The same behind the body, for the outline of the whole figure.</summary>
    public static Pic GloveEdge(bool open = false, bool isNear = false) => new Pic().Fill((open ? Opened(isNear) : Fist + Thumb) + Cuff, Pal.Ink).Outline(Line);

    /// <summary>Four fingers around what the hand holds, across a handle that points down.</summary>
    public static Pic Fingers(Person k) => Fingers(k.Hands ?? k.Skin);
    public static Pic Fingers(Tone hand)
    {
        var p = new Pic();
        foreach (var (y, wide) in new[] { (-7.6, 11.0), (-3.4, 12.6), (0.8, 12.4), (4.8, 10.6) }) p.Add(new Pic().Two(G.Rect(-wide / 2, y, wide, 4.8, 2.4), hand, 1.6).Outline(1.1, hand.Deep), 0.4, 0);
        return p;
    }

    /// <summary>A sleeve with nobody in it, and a knot.</summary>
    public static Pic Stump(Person k)
    {
        var cloth = k.Sleeves ?? k.Cloth;
        return new Pic().Two(Ends, cloth, 2.4).Two(Short, cloth, 2.4).Line(G.Curve(new(-3, 7), new(-1.6, 12), new(-1.4, 17)), cloth.Deep, 1.6)
            .Line(G.Curve(new(3.6, 8), new(2, 13), new(1.6, 17)), cloth.Deep, 1.6)
            .Two(Knot, cloth, 2).Line(Knot, cloth.Deep, 1.8);
    }

    /// <summary>The same behind the body, for its outline.</summary>
    public static Pic StumpShoulder(Person k) => new Pic().Fill(Empty, (k.Sleeves ?? k.Cloth).Shade).Outline(Line);

    static readonly string Short = G.Round(0.6, new(-8.4, -5), new(0, -9), new(8.4, -5), new(7.8, 7), new(4, 19), new(-4, 19), new(-7.8, 7)), Knot = G.Ellipse(0, 20.5, 6.6, 5.4),
        Ends = G.Round(0.3, new(-1, 20), new(-12, 31), new(-5, 38), new(1, 24)) + G.Round(0.3, new(1, 20), new(0, 25), new(6, 38), new(13, 31)), Empty = Short + Knot + Ends;

    public static Pic Torso(Person k)
    {
        var p = new Pic();
        k.Garment.Torso(p, k);
        if (k.IsNear) Near.Drape(p, Garments.Body);
        return p.Outline(Inked(k));
    }

    /// <summary>The same from behind, with what is carried there.</summary>
    public static Pic Rear(Person k)
    {
        var p = new Pic();
        k.Garment.Rear(p, k);
        p.Outline(Line);
        return k.Pack == null ? p : p.Add(Pack(k), 6, -30);
    }

    /// <summary>Head and shoulders, as small as a sign needs them.</summary>
    public static Pic Badge(Person k, string mood = "Normal")
    {
        var p = new Pic();
        if (k.Back != null) p.Add(BackHair(k), 0, 26);
        return p.Two(G.Round(0.8, new(-25, 46), new(-20, 28), new(0, 22), new(20, 28), new(25, 46)), k.Cloth, 4).Outline(Line).Add(Head(k), 0, 30).Add(Face(k, mood), 0, 30);
    }

    /// <summary>Where people stand about a fire; the warmer the hour, the farther its light reaches.</summary>
    public static Pic Fireside(Kit.Hour hour)
    {
        var p = Kit.Outside(hour, 300, 150, 92, 150);
        var view = G.Rect(4, 4, 292, 142, 18);
        if (hour == Kit.Hour.Night)
            for (int i = 0; i < 12; i++) p.Inside(view, G.Poly(new(i * 27 - 8, 0), new(i * 27 + 18, 0), new(i * 27 + 5, 18 + i * 7 % 5 * 7)), "#CFE4FF", 0.9);
        return hour != Kit.Hour.Evening ? p : p.Inside(view, G.Ellipse(150, 92, 190, 110), Defs.Radial((0, Pal.FireYellow, 0.85), (0.5, Pal.FireOrange, 0.35), (1, Pal.FireOrange, 0)));
    }

    /// <summary>The same in a block of ice, with snow on it.</summary>
    public static Pic Frozen(Person k)
    {
        var (block, snow) = (G.Round(0.3, new(-41, -38), new(41, -38), new(45, 49), new(-45, 49)), G.Blob(new(-46, -36), new(-36, -48), new(0, -52), new(38, -48),
            new(47, -34), new(34, -28), new(20, -35), new(4, -27), new(-14, -35), new(-32, -25)));
        return new Pic().Add(new Pic().Fill(block, Pal.Ice.Light).Outline(Line), 0, 0).Add(Badge(k with { Skin = Folk.Frost }, "Cold"), 0, 6, scale: 1.08).Fill(block, Pal.Ice.Base, 0.26)
            .Line(G.Line(new(-34, 8), new(-34, 38)), Pal.White.Light, 6, 0.9).Line(G.Line(new(-24, 26), new(-24, 39)), Pal.White.Light, 5, 0.9)
            .Line(G.Line(new(33, -16), new(22, 2)), Pal.White.Light, 5, 0.7)
            .Add(new Pic().Two(snow, Pal.Snow, 5).Outline(Line), 0, 0);
    }

    /// <summary>The head without its face, around the neck.</summary>
    public static Pic Head(Person k) => new Pic().Add(Portraits.Skull(k), -2, -25, scale: HeadScale).Outline(Inked(k));

    /// <summary>The head from behind.</summary>
    public static Pic Nape(Person k)
    {
        var p = new Pic();
        Napes.Draw(p, k);
        return new Pic().Add(p, -2, -25, scale: HeadScale).Outline(Line);
    }

    public static Pic Face(Person k, string mood) => new Pic().Add(Faces.Make(k, mood), -2, -25, scale: HeadScale);

    public static Pic BackHair(Person k)
    {
        var p = new Pic();
        k.Back!(p, k);
        return new Pic().Add(p, -2, -25, scale: HeadScale).Outline(Inked(k));
    }

    public static Pic Pack(Person k)
    {
        var p = new Pic();
        k.Pack!(p, k);
        return p.Outline(Inked(k));
    }

    /// <summary>Soft around him, and dark right below his soles.</summary>
    public static Pic Shadow(double wide = 1) => new Pic().Fill(G.Ellipse(6, 0, 30 * wide, 8 * wide + 2), "#5B7FC0", 0.38)
        .Fill(G.Ellipse(3, 1, 23 * wide, 5 * wide + 2), Iso.ContactTone, Iso.Contact);
}

/// <summary>Portraits of 256 x 256: a bust in a frame of its rarity. The bust is drawn around the middle of the face.</summary>
public static class Portraits
{
    const double Line = 5;

    /// <summary>Everything on the neck but the face, in the order in which it lies.</summary>
    public static Pic Skull(Person k)
    {
        if (k.Twin == null) return Worn(k, k.Behind, k.Shape, k.Beard, k.Cut, k.Hat, k.Mark);
        var both = Heads.Each(k with { Mark = null }, Skull);
        k.Mark?.Invoke(both, k);
        return both;
    }

    static Pic Worn(Person k, params Feature?[] features)
    {
        var p = new Pic();
        foreach (var feature in features) feature?.Invoke(p, k);
        return p;
    }

    public static Pic Bust(Person k)
    {
        var p = new Pic();
        void Layer(Feature? part, double wide = 1)
        {
            if (part == null) return;
            var layer = new Pic();
            part(layer, k);
            p.AddOn(layer.Outline(Line), default, new(wide, 0), new(0, 1));
        }
        Layer(k.Back);
        Layer(k.Garment.Bust, k.Wide);
        p.Add(Skull(k).Outline(Line), 0, 0);
        return p.Add(Faces.Make(k, "Normal"), 0, 0);
    }

    public static Pic Make(Person k, Tone rarity, double drop = 0, double scale = 1) => Framed(Bust(k), rarity, drop, scale);

    public static Pic Framed(Pic bust, Tone rarity, double drop = 0, double scale = 1)
    {
        string frame = G.Rect(10, 10, 236, 236, 40), inner = G.Rect(20, 20, 216, 216, 32);
        var p = new Pic(256, 256);
        p.Add(new Pic().Fill(frame, rarity.Base).Outline(Line), 0, 0);
        p.Fill(G.Rect(10, 10, 236, 120, 40), rarity.Light, 0.9).Fill(inner, Defs.Down((0, rarity.Light, 1), (1, rarity.Shade, 1)));
        for (int i = 0; i < 8; i++)
        {
            double a = i * Math.PI / 4 + 0.2, b = a + 0.36;
            p.Inside(inner, G.Poly(new(128, 120), new(128 + Math.Cos(a) * 240, 120 + Math.Sin(a) * 240), new(128 + Math.Cos(b) * 240, 120 + Math.Sin(b) * 240)), "#FFFFFF", 0.13);
        }
        // the bust is cut by the frame below, yet may rise over its upper edge
        return p.Clipped(new Pic().Add(bust, 0, 0, scale: scale), 130, 126 + drop, "M12 -60H244V60H236V204A32 32 0 0 1 204 236H52A32 32 0 0 1 20 204V60H12Z");
    }
}
