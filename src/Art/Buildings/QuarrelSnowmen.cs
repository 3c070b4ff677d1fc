namespace Brindlemoor.Art;

/// <summary>Each side of Quarrel has built the taller snowman. A plank on both hats says otherwise, and one scarf was enough for two.</summary>
public static partial class Land
{
    static Pic Quarrellers() =>
        Shining(new Pic().Add(Fetched(Rolled), 0, 0).Add(Lamplit(Rivals(false), 4, Pal.Ink), 0, 0), new(0, -60), ("Lantern", Shared * Built), ("Glow", new(0, 30)));

    /// <summary>By night the lantern that they hold together lights both from the middle.</summary>
    internal static Pic LanternlitRivals() => new Pic().Add(Fetched(Dimmed), 0, 0).Add(Rivals(true).Outline(4), 0, 0);

    /// <summary>It is not what falls from the sky: they bring new snow every morning, and nobody lets his own melt.</summary>
    static readonly Tone Rolled = new("#FFFFFF", "#F2F6FF", "#BCCFF0", "#7A94CA"), Dimmed = new("#E8DCF0", "#BDB4E2", "#7A7CC4", "#34387C");

    /// <summary>What they stand on, and what was left over.</summary>
    static Pic Fetched(Tone snow)
    {
        var p = new Pic();
        foreach (var (down, colour) in new[] { (8, snow.Shade), (0, snow.Base) })
            foreach (var (x, y, wide, deep) in new[] { (0.0, 2.0, 178.0, 27.0), (-118, 12, 72, 20), (112, 14, 84, 21), (8, 22, 92, 18), (-196, 24, 20, 10),
                (206, 30, 15, 8) })
                p.Fill(G.Ellipse(x + 0.5 * down, y + down, wide, deep), colour);
        return new Pic().Add(p, 0, 0, scale: Built);
    }

    /// <summary>They are large, but the furnace is larger.</summary>
    const double Built = 0.74;

    /// <summary>Where their lantern hangs.</summary>
    static readonly P Shared = new(0, -92);

    /// <summary>The balls of one of them, from below: how far from the middle between both, how high, and how large.</summary>
    static readonly (double Aside, double Up, double Half)[] Stout = [(98, 62, 76), (84, 156, 55), (76, 230, 43)],
        Short = [(92, 92, 60), (82, 168, 48), (74, 232, 41)];

    static Pic Rivals(bool isByNight)
    {
        Tone white = isByNight ? Dimmed : Rolled;
        Tone Lit(Tone tone) => isByNight ? Pal.Mix(tone, new("#E8A070", "#8C5C80", "#4C4484", "#2C2A60"), 0.34) : tone;
        var p = new Pic();
        // who is the shorter one stands on a crate
        Tone crate = Lit(Pal.Wood);
        p.Fill(G.Poly(new(46, -52), new(138, -52), new(150, -36), new(34, -36)), crate.Light).Two(G.Rect(34, -36, 116, 46, 3), crate, 7)
            .Line(G.Line(new(37, -14), new(147, -14)), crate.Deep, 4).Line(G.Line(new(46, -33), new(46, 7)), crate.Deep, 4)
            .Line(G.Line(new(138, -33), new(138, 7)), crate.Deep, 4);
        foreach (var (side, balls, dye) in new[] { (-1, Stout, Lit(Ground.Scarlet)), (1, Short, Lit(Ground.Azure)) })
        {
            P Q(double x, double up) => new(side * x, -up);
            // with his free hand each shows how tall he is
            p.Rod(Q(balls[1].Aside + 40, balls[1].Up + 8), Q(balls[1].Aside + 84, balls[1].Up + 46), 9, Lit(Pal.DarkWood))
                .Two(G.Round(0.8, Q(balls[1].Aside + 72, balls[1].Up + 40), Q(balls[1].Aside + 70, balls[1].Up + 62), Q(balls[1].Aside + 86, balls[1].Up + 76),
                Q(balls[1].Aside + 102, balls[1].Up + 62),
                    Q(balls[1].Aside + 94, balls[1].Up + 38)), dye, 5);
            foreach (var (aside, up, half) in balls)
            {
                string ball = G.Ellipse(side * aside, -up, half, 0.95 * half);
                p.Line(ball, white.Deep, 6).Two(ball, white, 0.2 * half);
                if (isByNight) p.Inside(ball, G.Circle(Shared.X, Shared.Y - 20, 200), Defs.Radial((0, "#FFEEB8", 1), (0.5, "#FFD09A", 0.85), (1, "#D89AA8", 0)));
            }
            foreach (double up in new[] { 30.0, 4 }) p.Fill(G.Circle(side * (balls[1].Aside + 4), -balls[1].Up - up + 22, 6), Lit(Pal.Iron).Deep);
            Smirk(p, new(side * balls[2].Aside, -balls[2].Up), side, Lit);
            // the end of the scarf on his side
            p.Line(G.Curve(Q(104, 198), Q(124, 178), Q(122, 146)), Pal.Ink, 27).Line(G.Curve(Q(104, 198), Q(124, 178), Q(122, 150)), dye.Shade, 19)
                .Line(G.Line(Q(113, 160), Q(131, 160)), dye.Light, 5);
            p.Line(Wound(side), Pal.Ink, 29);
        }
        foreach (var (side, dye) in new[] { (-1, Lit(Ground.Scarlet)), (1, Lit(Ground.Azure)) })
        {
            P Q(double x, double up) => new(side * x, -up);
            p.Line(Wound(side), dye.Base, 21);
            foreach (double x in new[] { 98.0, 74, 50, 26 }) p.Line(G.Line(Q(x, 200 - 0.1 * Math.Abs(80 - x) - (x < 40 ? 10 : 4)),
                Q(x - 3, 184 - (x < 40 ? 10 : 2))), dye.Light, 5);
            // and one lantern
            p.Rod(Q(46, 150), Q(4, 122), 9, Lit(Pal.DarkWood));
        }
        p.Line(G.Line(new(0, -122), Shared - new P(0, 16)), Pal.Ink, 6)
            .Two(G.Round(0.5, Shared + new P(-20, -16), Shared + new P(0, -28), Shared + new P(20, -16)), Pal.Iron, 4)
            .Fill(G.Rect(Shared.X - 17, Shared.Y - 16, 34, 38, 6), Pal.Iron.Deep).Fill(G.Rect(Shared.X - 11, Shared.Y - 11, 22, 28, 5), Pal.FireYellow)
            .Fill(G.Ellipse(Shared.X, Shared.Y + 5, 6, 10), Pal.FireWhite).Fill(G.Rect(Shared.X - 20, Shared.Y + 18, 40, 9, 4), Pal.Iron.Base);
        Crowned(p, Lit);
        return new Pic().Add(p, 0, 0, scale: Built);
    }

    /// <summary>Half of the scarf, from the back of a neck to the middle between both.</summary>
    static string Wound(int side) =>
        G.Curve([.. new[] { (112.0, 200.0), (84, 186), (44, 192), (18, 178), (0, 172) }.Select(q => new P(side * q.Item1, -q.Item2))]);

    /// <summary>They look at each other, and neither will laugh first.</summary>
    static void Smirk(Pic p, P head, int side, Func<Tone, Tone> lit)
    {
        P Q(double x, double up) => head + new P(side * x, -up);
        string coal = Pal.Ink;
        foreach (double x in new[] { -22.0, 8 })
            p.Fill(G.Ellipse(Q(x, 0).X, Q(x, 8).Y, 6.5, 9), coal).Fill(G.Circle(Q(x, 0).X - 2, Q(x, 11).Y, 2.6), "#FFFFFF");
        // one is stern, and the other is surprised at so much obstinacy
        p.Line(side < 0 ? G.Line(Q(-32, 18), Q(-14, 25)) : G.Curve(Q(-32, 24), Q(-22, 29), Q(-13, 26)), coal, 5)
            .Line(side < 0 ? G.Line(Q(2, 25), Q(18, 22)) : G.Curve(Q(0, 27), Q(10, 30), Q(19, 24)), coal, 5)
            .Fill(G.Ellipse(Q(22, 0).X, Q(0, -8).Y, 10, 7), lit(Pal.Pink).Base, 0.6)
            .Line(G.Curve(Q(-16, -18), Q(0, -24), Q(15, -16)), coal, 5);
        string carrot = G.Round(0.5, Q(-14, 2), Q(-68, -3), Q(-73, -7), Q(-66, -10), Q(-14, -12), Q(-8, -5));
        p.Line(carrot, Pal.Ink, 5).Two(carrot, lit(Pal.Orange), 3);
    }

    /// <summary>A pail is as high as a top hat, if one pushes it up a little. The plank on both is level, and a robin has seen to it.</summary>
    static void Crowned(Pic p, Func<Tone, Tone> lit)
    {
        Tone felt = lit(Pal.Iron), tin = lit(Ground.Azure), board = lit(Pal.Wood);
        p.Two(G.Round(0.2, new(-110, -262), new(-44, -262), new(-48, -322), new(-106, -322)), felt, 7)
            .Fill(G.Poly(new(-110, -278), new(-44, -278), new(-45, -264), new(-110, -264)), lit(Ground.Scarlet).Base)
            .Two(G.Round(0.7, new(-126, -262), new(-77, -270), new(-28, -262), new(-77, -252)), felt, 4)
            .Two(G.Round(0.2, new(36, -258), new(114, -258), new(102, -322), new(48, -322)), tin, 7)
            .Line(G.Line(new(38, -263), new(112, -263)), tin.Light, 8)
            .Line(G.Line(new(43, -284), new(107, -284)), tin.Deep, 4).Line(G.Line(new(46, -306), new(104, -306)), tin.Deep, 4);
        p.Two(G.Poly(new(-138, -334), new(138, -334), new(138, -320), new(-138, -320)), board with { Base = board.Light }, 4);
        foreach (double x in new[] { -110.0, -70, -30, 30, 70, 110 }) p.Line(G.Line(new(x, -333), new(x, -327)), board.Deep, 3.4);
        Tone feathers = lit(Pal.Wood), breast = lit(Pal.Orange);
        p.Fill(G.Poly(new(16, -356), new(44, -368), new(40, -354), new(18, -344)), feathers.Shade).Two(G.Ellipse(0, -356, 23, 22), feathers, 5)
            .Fill(G.Ellipse(-8, -350, 15, 15), breast.Base).Fill(G.Poly(new(-21, -364), new(-35, -359), new(-21, -355)), lit(Pal.Yellow).Shade)
            .Fill(G.Circle(-9, -366, 4), Pal.Ink);
    }
}
