namespace Brindlemoor.Art;

public enum HairCut { Swept, Fringe, Bald, Wild }
public enum HairBack { None, Long, Bun, Tail }
public enum Crown { None, FurHood, Goggles, Circlet, Horns }
public enum Dress { FurCoat, Leather, Robe, Armour }
public enum Mood { Calm, Grin, Stern }

public sealed record HeroLook(Tone Skin, Tone Hair, HairCut Cut, HairBack Back, Crown Crown, Dress Dress, Tone Cloth, Tone Accent, string Eyes, Mood Mood, bool Beard = false, bool Lashes = false, bool Wide = false, bool Scar = false);

/// <summary>Portraits of 256 x 256: a bust in a frame of its rarity. The bust is drawn around the middle of the face.</summary>
public static class Heroes
{
    const double Line = 5;

    public static readonly (string Name, HeroLook Look, Tone Rarity)[] All =
    [
        ("Hero_Ranger", new(Folk.Pale, Folk.Blond, HairCut.Swept, HairBack.None, Crown.FurHood, Dress.FurCoat, Pal.Blue, Pal.Orange, "#37A6E8", Mood.Calm, Lashes: true), Pal.Purple),
        ("Hero_Smith", new(Folk.Tan, Folk.Ginger, HairCut.Bald, HairBack.None, Crown.Goggles, Dress.Leather, Pal.Hide, Pal.Red, "#5FB548", Mood.Grin, Beard: true, Wide: true, Scar: true), Pal.Blue),
        ("Hero_Priestess", new(Folk.Brown, Pal.Purple, HairCut.Fringe, HairBack.Bun, Crown.Circlet, Dress.Robe, Pal.White, Pal.Teal, "#FFC93C", Mood.Calm, Lashes: true), Pal.Yellow),
    ];

    /// <summary>Looks drawn by lot from the parts: shows how far they reach before new parts are needed.</summary>
    public static IEnumerable<(string Name, HeroLook Look, Tone Rarity)> Sample(int n)
    {
        var r = new Random(7);
        T One<T>(params T[] a) => a[r.Next(a.Length)];
        for (int i = 0; i < n; i++)
        {
            bool woman = i % 2 == 0;
            var cut = woman ? One(HairCut.Swept, HairCut.Fringe) : One(HairCut.Swept, HairCut.Bald, HairCut.Wild, HairCut.Fringe);
            yield return ($"Hero_{i}", new(One(Folk.Pale, Folk.Tan, Folk.Brown), One(Folk.Ginger, Folk.Black, Folk.Grey, Folk.Blond, Folk.Chestnut, Pal.Teal, Pal.Pink), cut, woman ? One(HairBack.Long, HairBack.Bun, HairBack.Tail) : HairBack.None,
                One(Crown.None, Crown.None, Crown.FurHood, Crown.Goggles, Crown.Circlet, Crown.Horns), One(Dress.FurCoat, Dress.Leather, Dress.Robe, Dress.Armour), One(Pal.Red, Pal.Blue, Pal.Green, Pal.Purple, Pal.Hide, Pal.White, Pal.Iron), One(Pal.Orange, Pal.Teal, Pal.Yellow, Pal.Red),
                One("#37A6E8", "#5FB548", "#B0703A", "#8E5BE0"), One(Mood.Calm, Mood.Grin, Mood.Stern), !woman && i % 4 != 3, woman, !woman && i % 3 == 0, i % 7 == 0), One(Pal.Green, Pal.Blue, Pal.Purple, Pal.Yellow));
        }
    }

    public static Pic Portrait(HeroLook k, Tone rarity)
    {
        string frame = G.Rect(10, 10, 236, 236, 40), inner = G.Rect(20, 20, 216, 216, 32);
        var p = new Pic(256, 256);
        p.Add(new Pic().Fill(frame, rarity.Base).Outline(5), 0, 0);
        p.Fill(G.Rect(10, 10, 236, 120, 40), rarity.Light, 0.9).Fill(inner, Defs.Down((0, rarity.Light, 1), (1, rarity.Shade, 1)));
        for (int i = 0; i < 8; i++)
        {
            double a = i * Math.PI / 4 + 0.2, b = a + 0.36;
            p.Inside(inner, G.Poly(new(128, 120), new(128 + Math.Cos(a) * 240, 120 + Math.Sin(a) * 240), new(128 + Math.Cos(b) * 240, 120 + Math.Sin(b) * 240)), "#FFFFFF", 0.13);
        }
        // the bust is cut by the frame below, yet may rise over its upper edge
        p.Clipped(Bust(k), 130, k.Crown == Crown.Goggles ? 116 : 126, "M12 -60H244V60H236V204A32 32 0 0 1 204 236H52A32 32 0 0 1 20 204V60H12Z");
        return p;
    }

    /// <summary>The same hero as a figure: one look gives the portrait and the body, so that they cannot drift apart.</summary>
    public static Look Figure(HeroLook k, Tool tool) => new(k.Cloth, k.Dress == Dress.FurCoat ? Folk.Fur : k.Accent,
        k.Crown switch { Crown.FurHood => Hat.Hood, Crown.Goggles => Hat.Goggles, Crown.Circlet => Hat.Circlet, Crown.Horns => Hat.Horns, _ => Hat.None },
        k.Cloth, k.Skin, k.Hair, k.Accent, tool, k.Beard, k.Back is HairBack.Long or HairBack.Tail, Bald: k.Cut == HairCut.Bald);

    public static Pic Bust(HeroLook k)
    {
        if (k.Crown == Crown.FurHood) k = k with { Back = HairBack.None, Cut = k.Cut == HairCut.Bald ? HairCut.Bald : HairCut.Swept }; // nothing sticks through a hood
        var p = new Pic();
        if (k.Back == HairBack.Long) p.Add(new Pic().Two(G.Blob(new(0, -64), new(58, -46), new(74, 10), new(78, 84), new(40, 110), new(-46, 106), new(-74, 70), new(-66, 0), new(-52, -46)), k.Hair, 9).Outline(Line), 0, 0);
        if (k.Back == HairBack.Bun) p.Add(new Pic().Two(G.Circle(34, -74, 30), k.Hair, 9).Line(G.Curve(new(18, -84), new(32, -92), new(48, -84)), k.Hair.Light, 5).Outline(Line), 0, 0);
        if (k.Back == HairBack.Tail) p.Add(new Pic().Two(G.Blob(new(40, -60), new(84, -58), new(96, -6), new(84, 50), new(66, 10)), k.Hair, 9).Outline(Line), 0, 0);
        if (k.Crown == Crown.FurHood) p.Add(new Pic().Two(G.Blob(new(2, -98), new(60, -84), new(92, -30), new(86, 34), new(50, 78), new(-50, 78), new(-86, 30), new(-88, -30), new(-56, -82)), k.Cloth, 10).Outline(Line), 0, 0);
        p.Add(Clothes(k), 0, 0).Add(HeadOf(k), 0, 0);
        return p;
    }

    static Pic Clothes(HeroLook k)
    {
        double w = k.Wide ? 1.16 : 1;
        P q(double x, double y) => new(x * w, y);
        var p = new Pic();
        p.Two(G.Rect(-22, 34, 44, 50, 12), k.Skin, 8);
        p.Two(G.Round(0.9, q(-100, 170), q(-94, 104), q(-62, 74), q(-24, 66), q(0, 84), q(26, 66), q(64, 76), q(96, 106), q(102, 170)), k.Cloth, 9);
        switch (k.Dress)
        {
            case Dress.FurCoat:
                p.Two(G.Blob(q(-64, 62), q(-40, 56), q(-14, 70), q(0, 80), q(16, 70), q(42, 56), q(68, 64), q(72, 84), q(44, 94), q(18, 104), q(0, 110), q(-20, 104), q(-46, 94), q(-70, 82)), Folk.Fur, 7);
                p.Two(G.Blob(q(-40, 60), q(0, 76), q(42, 60), q(44, 76), q(2, 96), q(-42, 76)), k.Accent, 7);
                break;
            case Dress.Leather:
                p.Two(G.Poly(q(-58, 170), q(-46, 96), q(46, 96), q(58, 170)), Pal.DarkWood, 8);
                p.Line(G.Line(q(-62, 74), q(-44, 98)), Pal.DarkWood.Base, 15).Line(G.Line(q(64, 76), q(44, 98)), Pal.DarkWood.Shade, 15);
                p.Fill(G.Circle(-46 * w, 98, 7), Pal.Yellow.Base).Fill(G.Circle(46 * w, 98, 7), Pal.Yellow.Base);
                break;
            case Dress.Robe:
                p.Two(G.Round(0.9, q(-78, 74), q(-40, 62), q(0, 108), q(42, 62), q(80, 76), q(62, 100), q(0, 152), q(-60, 98)), k.Accent, 8);
                p.Add(Gem(Pal.Yellow, 15), 0, 118);
                break;
            case Dress.Armour:
                p.Two(G.Blob(q(-104, 100), q(-76, 66), q(-44, 82), q(-52, 118), q(-92, 128)), Pal.Stone, 8).Two(G.Blob(q(106, 100), q(78, 66), q(46, 82), q(54, 118), q(94, 128)), Pal.Stone, 8);
                break;
        }
        return p.Outline(Line);
    }

    static Pic HeadOf(HeroLook k)
    {
        var p = new Pic();
        double j = k.Wide ? 6 : 0;
        p.Two(G.Ellipse(56, 6, 13, 17), k.Skin, 5);
        string face = G.Blob(new(0, -66), new(40, -54), new(57, -14), new(50 + j, 22), new(28 + j, 48), new(-4, 58 + j / 2), new(-36 - j, 46), new(-54 - j, 18), new(-57, -16), new(-40, -54));
        p.Two(face, k.Skin, 8);
        p.Inside(face, G.Ellipse(-38, 24, 13, 8), "#F2726B", 0.42).Inside(face, G.Ellipse(26, 24, 14, 8), "#F2726B", 0.42);
        if (k.Beard)
            p.Two(G.Blob(new(-62, -6), new(-46, 14), new(-26, 22), new(-6, 20), new(18, 22), new(40, 14), new(58, -12), new(66, 30), new(48, 70), new(20, 92), new(-6, 104), new(-32, 90), new(-58, 62), new(-68, 26)), k.Hair, 9)
             .Line(G.Curve(new(-34, 62), new(-28, 76), new(-18, 84)), k.Hair.Light, 5).Line(G.Curve(new(10, 84), new(24, 74), new(32, 58)), k.Hair.Deep, 4, 0.6);
        Features(p, k);
        Hair(p, k);
        Wear(p, k);
        return p.Outline(Line);
    }

    static void Features(Pic p, HeroLook k)
    {
        foreach (double x in new[] { -31.0, 17.0 })
        {
            double r = x < 0 ? 9.5 : 10.5;
            p.Fill(G.Ellipse(x, 2, r, 13.5), Pal.Ink).Fill(G.Ellipse(x, 7, r * 0.72, 7), k.Eyes);
            p.Fill(G.Circle(x - 3.5, -4, 4.2), "#FFFFFF").Fill(G.Circle(x + 4, 8, 2), "#FFFFFF", 0.8);
            if (k.Lashes) p.Line(x < 0 ? G.Curve(new(x - r - 5, -7), new(x - r, -6), new(x - 2, -12), new(x + r, -6)) : G.Curve(new(x - r, -6), new(x + 2, -12), new(x + r, -6), new(x + r + 5, -7)), Pal.Ink, 4);
            double tilt = k.Mood == Mood.Stern ? (x < 0 ? 7 : -7) : x < 0 ? -3 : 3;
            p.Line(G.Curve(new(x - 12, -21 - tilt), new(x, -28), new(x + 12, -21 + tilt)), k.Hair.Deep, k.Lashes ? 4.5 : 8);
        }
        if (k.Scar) p.Line(G.Line(new(30, -32), new(38, 24)), k.Skin.Light, 4);
        p.Line(G.Curve(new(-14, 12), new(-19, 21), new(-10, 24)), k.Skin.Deep, 4, 0.75);
        if (k.Beard) p.Two(G.Blob(new(-8, 24), new(14, 24), new(36, 38), new(12, 42), new(-7, 36), new(-26, 42), new(-48, 36), new(-28, 24)), k.Hair, 4);
        if (k.Mood == Mood.Grin) p.Fill(G.Round(0.8, new(-24, 42), new(-6, 45), new(14, 42), new(8, 55), new(-6, 59), new(-20, 54)), "#5B1A2E").Fill(G.Rect(-17, 43, 24, 6, 2), "#FFFFFF");
        else if (k.Mood == Mood.Calm) p.Line(G.Curve(new(-18, 36), new(-8, 41), new(6, 36)), k.Skin.Deep, 4.6);
        else p.Line(G.Curve(new(-18, 40), new(-7, 36), new(5, 40)), k.Skin.Deep, 4.6);
    }

    static void Hair(Pic p, HeroLook k)
    {
        switch (k.Cut)
        {
            case HairCut.Swept:
                p.Two(G.Round(0.95, new(-60, -2), new(-64, -40), new(-40, -72), new(4, -82), new(46, -68), new(66, -30), new(62, 14), new(50, -8), new(38, -34), new(12, -30), new(-10, -44), new(-28, -26), new(-48, -22)), k.Hair, 8);
                p.Line(G.Curve(new(-44, -48), new(-24, -62), new(2, -68)), k.Hair.Light, 6);
                break;
            case HairCut.Fringe:
                p.Two(G.Round(0.95, new(-62, 14), new(-66, -34), new(-42, -70), new(2, -82), new(46, -70), new(68, -32), new(66, 22), new(54, 6), new(48, -24), new(34, -18), new(22, -28), new(6, -18), new(-8, -28), new(-24, -18), new(-36, -26), new(-50, -16), new(-54, 4)), k.Hair, 8);
                p.Line(G.Curve(new(-46, -44), new(-26, -60), new(0, -66)), k.Hair.Light, 6);
                break;
            case HairCut.Wild:
                p.Two(G.Round(0.7, new(-60, 0), new(-76, -30), new(-58, -44), new(-62, -76), new(-30, -72), new(-12, -98), new(12, -78), new(44, -92), new(48, -64), new(76, -52), new(62, -26), new(66, 8), new(48, -20), new(26, -32), new(4, -22), new(-18, -34), new(-40, -20)), k.Hair, 8);
                break;
        }
    }

    static void Wear(Pic p, HeroLook k)
    {
        switch (k.Crown)
        {
            case Crown.Goggles:
                p.Line(G.Curve(new(-60, -30), new(0, -46), new(58, -28)), Pal.DarkWood.Base, 13);
                foreach (double x in new[] { -27.0, 19.0 }) p.Fill(G.Circle(x, -44, 20), Pal.Yellow.Shade).Fill(G.Circle(x - 1, -45, 17), Pal.Yellow.Base).Fill(G.Circle(x, -44, 13), Pal.Blue.Deep).Fill(G.Circle(x - 3, -47, 8), Pal.Ice.Base).Fill(G.Circle(x - 5, -49, 3.4), "#FFFFFF");
                break;
            case Crown.Circlet:
                p.Line(G.Curve(new(-60, -30), new(-8, -44), new(60, -30)), Pal.Yellow.Shade, 11).Line(G.Curve(new(-60, -32), new(-8, -46), new(60, -32)), Pal.Yellow.Base, 7);
                p.Add(Gem(Pal.Teal, 13), -8, -46);
                break;
            case Crown.Horns:
                p.Two(G.Blob(new(-52, -44), new(-78, -64), new(-84, -100), new(-62, -82), new(-36, -62)), Folk.Fur, 6).Two(G.Blob(new(52, -44), new(78, -64), new(84, -100), new(62, -82), new(36, -62)), Folk.Fur, 6);
                break;
            case Crown.FurHood:
                // one ring of soft tufts, wide at the cheeks; the hole is wound the other way round
                P[] ring = [.. Enumerable.Range(0, 26).Select(i => { double a = Math.Tau * i / 26, r = i % 2 == 0 ? 1.04 : 0.97; return new P(2 + Math.Cos(a) * 92 * r, 2 + Math.Sin(a) * 90 * r); })];
                P[] hole = [.. Enumerable.Range(0, 12).Select(i => { double a = -Math.Tau * i / 12; return new P(-4 + Math.Cos(a) * 60, 0 + Math.Sin(a) * 62); })];
                p.Two(G.Blob(ring) + G.Blob(hole), Folk.Fur, 8);
                break;
        }
    }

    public static Pic Gem(Tone t, double r)
    {
        var p = new Pic();
        p.Fill(G.Poly(new(0, -r * 1.2), new(r, 0), new(0, r * 1.2), new(-r, 0)), t.Base);
        p.Fill(G.Poly(new(0, -r * 1.2), new(0, 0), new(-r, 0)), t.Light).Fill(G.Poly(new(0, r * 1.2), new(0, 0), new(r, 0)), t.Shade);
        return p.Outline(3.5);
    }
}
