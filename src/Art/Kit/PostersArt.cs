/*
 * Paints the wide scenes behind the heroes, one for each entry of All, and cuts smaller cards out
 * of the numbered ones in Cards. An entry picks a Light and gives a function that calls scene
 * helpers from back to front: sky, land, and often something in the air at the end. Of lays the
 * sky under that, moves the scene from hero-centred coordinates to the page and clips it, and
 * hands Light.On over as the recolouring. On goes by the spelling of a colour: capitals take the
 * hour's light, a small letter keeps a colour as it is. Scattered things get their places from
 * Any, which holds no state, so they fall the same way each time.
 */
using System.Text.RegularExpressions;

namespace Brindlemoor.Art;

/// <summary>
/// What stands behind each hero on his poster: the place of his trade, in a light of its own. (0, 0) is where he stands. Beside him
/// it is seen to both sides; further to the right his name is read, and the land is quiet.
/// </summary>
static partial class PostersArt
{
    /// <summary>
    /// Scenes run from -1400 to 1400 in x and from -1160 at the top to 100 at the bottom in y,
    /// which grows downwards. High less Above gives those 100 units below his feet. Helpers may
    /// draw past the edges, as Of cuts the page out at the end.
    /// </summary>
    const double Wide = 2800, High = 1260, Above = 1160, Left = -Wide / 2;

    /// <summary>An hour of the day. What it shines on is drawn in its own colours; the sky is written in small letters and stays as it is.</summary>
    sealed record Light(string Top, string Middle, string Low, string Tint, string Air, double Mist)
    {
        /// <summary>
        /// These keep their colour in each light, so windows and fire stay bright at night. The
        /// look-up is by exact text and On asks it only about matches in capitals, so an entry with
        /// a small letter would never be found. Everything else is lit by Tint and then mixed with
        /// Air by Mist; Ink gets 0.32 more, which makes 0.36 by Day and 0.46 by Night.
        /// </summary>
        static readonly HashSet<string> Lamps = ["#FFE58A", "#FFAF3D", "#FFE38A", "#FFE3A6", "#FFCB85", "#FFB870", Pal.Glare, Pal.FireWhite, Pal.FireYellow, Pal.FireOrange, Pal.FireRed];

        /// <summary>Outlines are paler than his own, so that he stands out.</summary>
        public string On(string svg) => Colour().Replace(svg, found => Lamps.Contains(found.Value) ? found.Value
            : Pal.Mix(Pal.Lit(found.Value, Tint), Air, found.Value == Pal.Ink ? Mist + 0.32 : Mist));
    }

    /// <summary>
    /// Only capitals match, and that is how a helper keeps a colour out of the light: "#ffffff"
    /// stays as it is where "#FFFFFF" is tinted. A colour of digits alone has no letter to write
    /// small, so it is always matched.
    /// </summary>
    [GeneratedRegex("#[0-9A-F]{6}")]
    private static partial Regex Colour();

    /// <summary>
    /// The order is Top, Middle, Low, Tint, Air, Mist. Each of the three sky colours has at least
    /// one small letter, which On needs to pass it over; a new light must keep to this, or its sky
    /// is tinted by its own light.
    /// </summary>
    static readonly Light Dawn = new("#5d7be0", "#f2a8c4", "#ffe0b0", "#FFE6DE", "#FFC9C0", 0.1), Day = new("#2f86ea", "#7cc4fb", "#e6f7ff", "#FFFFFF", "#DDF1FF", 0.04),
        Gold = new("#f08a3c", "#ffbe62", "#fff0c0", "#FFDDA6", "#FFC878", 0.12), Dusk = new("#3b2a86", "#c8508f", "#ffae5e", "#F0B4CC", "#E0607E",
            0.08), Night = new("#0c1244", "#243a8e", "#6d8fdc", "#8CA2EC", "#2A3C90", 0.14),
        North = new("#06122f", "#10506a", "#4fc7b0", "#86C4D6", "#1D6B80", 0.14), Storm = new("#2b4fb4", "#5fa4ee", "#d4f2ff", "#C2DCFF", "#8CC0F4",
            0.14), Ember = new("#2a0e24", "#8a2626", "#ff8a35", "#E3A094", "#7A2430", 0.1),
        Moss = new("#2a6a66", "#7fc49c", "#f2f4bc", "#CBE8BE", "#A8DCA8", 0.14), Rose = new("#7a4fc0", "#f08cc0", "#ffe0dc", "#FFD0E4", "#F4A0CC",
            0.12), Sand = new("#3aa6d8", "#a8e0e4", "#fff2c8", "#FFF4DC", "#FFE2A0", 0.06),
        Violet = new("#170c3c", "#4a2a94", "#b07af0", "#A890E6", "#4A2C90", 0.12), Indoors = new("#3a1e30", "#8a5a3a", "#c48a58", "#FFF3E0", "#FFD9A0", 0.05);

    /// <summary>
    /// The number becomes the end of the name, as in Poster/12, and Cards knows the heroes by that
    /// last digit. A page in words whose name ended in a digit would be taken for a hero too.
    /// </summary>
    static Drawing Of(int hero, Light light, Action<Pic> draw) => Of($"{hero}", light, draw);

    /// <summary>On a high page the snow before him goes on below.</summary>
    static Drawing Of(string name, Light light, Action<Pic> draw) => new($"Poster/{name}", () =>
    {
        // The sky goes in first, so that all that draw adds lies over it. Both use the scene's own
        // coordinates; only the return moves them by (1400, 1160), which is where his place (0, 0)
        // lands on the page.
        var drawn = new Pic().Fill(G.Rect(Left, -Above, Wide, High), Defs.Down((0, light.Top, 1), (0.5, light.Middle, 1), (0.9, light.Low, 1)));
        draw(drawn);
        return new Pic(Wide, High).Clipped(new Pic().Add(drawn, Wide / 2, Above), 0, 0, G.Rect(0, 0, Wide, High));
    }) { Whole = true, Scale = 0.85f, Recolour = light.On, Border = (0, High - 24, 0, 8) };

    /// <summary>What of each is seen behind a hero on his card.</summary>
    public static IEnumerable<Drawing> Cards
    {
        get
        {
            // foot is what remains below his feet. The shifts are (1240 - 2800) / 2 = -780 and 780
            // - 40 - 1160 = -420, so his place goes from (1400, 1160) on the poster to (620, 740),
            // the middle of the card.
            const double wide = 1240, high = 780, foot = 40;
            // A card shows the scene from -620 to 620 in x and from -740 to 40 in y. Of a sun at
            // (-300, -850) with radius 150, only the lowest 40 units of the disc remain. What is
            // not set here is copied from the poster, Recolour included, so both have the same
            // light.
            return All.Where(static poster => char.IsDigit(poster.Name[^1])).Select(static poster => poster with
            {
                Name = poster.Name.Replace("Poster/", "HeroPlace/"), Scale = 0.3f, Border = null,
                Make = () => new Pic(wide, high).Clipped(new Pic().Add(poster.Make(), (wide - Wide) / 2, high - foot - Above), 0, 0, G.Rect(0, 0, wide, high, 50)),
            });
        }
    }

    /// <summary>
    /// Nothing is painted here: each entry holds a function, and the list is built anew on every
    /// read. Inside a function the order is the depth, so Fireworks come before the harbour and
    /// Rain after it. Homes after Peaks lays its hill over the mountains' feet and their snow. The
    /// seeds vary the same helper from hero to hero.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        Of("Home", Day, static p => { Clouds(p, 3); Pines(p, 7); Homes(p, "Generator", "Canteen"); }),
        Of("Wardrobe", Indoors, WardrobeArt.Draw),
        Of(0, Night, static p => { Moon(p, 250, -760, 130); Coast(p); Homes(p, "Hospital", "Generator"); }),
        Of(1, North, static p => { Curtains(p); Peaks(p, 1); Lamps(p); }),
        Of(2, Gold, static p => { Sun(p, 120, -560, 330); Farm(p); Homes(p, "GrassCutter", "Generator"); }),
        Of(3, Dawn, static p => { Sun(p, -230, -480, 210); Clouds(p, 1); Peaks(p, 2, 0.7); Homes(p, "Hospital", "Canteen"); }),
        Of(4, Day, static p => { Clouds(p, 2); Pines(p, 1); Homes(p, "WoodCutter", "ChopWood"); }),
        Of(5, Moss, static p => { Sun(p, 200, -640, 240); Grove(p); Homes(p, "ChickenCop", "Garden"); }),
        Of(6, Dusk, static p => { Sun(p, 0, -420, 360); Peaks(p, 3, 0.6); Homes(p, "RollerMaking", "ChiselMaking"); }),
        Of(7, Gold, static p => { Sun(p, 240, -420, 240); Coast(p); Homes(p, "Canteen", "WineBarrelMaking"); }),
        Of(8, Dawn, static p => { Sun(p, 60, -560, 300); DeepWood(p); }),
        Of(9, Ember, static p => Forge(p, 0)),
        Of(10, Day, static p => { Clouds(p, 3); Peaks(p, 4); Homes(p, "StoneDigging", "StoneAxeMaking"); }),
        Of(11, Rose, static p => { Sun(p, -60, -560, 320); Farm(p); Homes(p, "GrowGrape", "WineBarrelMaking"); }),
        Of(12, Dawn, static p => { Sun(p, 280, -700, 170); Pines(p, 2); Homes(p, "WoodenPlankMaking", "WoodenBarrelMaking"); }),
        Of(13, Rose, static p => { Sun(p, 0, -620, 380); Isles(p); }),
        Of(14, Moss, static p => { Moon(p, -240, -760, 110); DeepWood(p); Homes(p, "MedicineMaker", "HerbGarden"); }),
        Of(15, Violet, static p => { Moon(p, 60, -640, 330); DeepWood(p, isMagic: true); }),
        Of(16, Night, static p => Mine(p, Pal.Ice, 1)),
        Of(17, Ember, static p => { Moon(p, -40, -600, 290); Pines(p, 3); Homes(p, "ChopWood", "PineResinHarvesting"); Sparks(p); }),
        Of(18, Ember, static p => Forge(p, 1)),
        Of(19, Dusk, static p => { Sun(p, 220, -560, 230); FolkLandsArt.Mountain(p); }),
        Of(20, Violet, static p => Forge(p, 2)),
        Of(21, Gold, static p => { Sun(p, 0, -600, 400); Clouds(p, 4); FolkLandsArt.Mountain(p); }),
        Of(22, Rose, static p => { Sun(p, 250, -780, 150); Grove(p); Birds(p); }),
        Of(23, Violet, static p => { Moon(p, 260, -740, 170); Roofs(p); }),
        Of(24, Storm, static p => { Peaks(p, 5, 1.2); Snowfall(p); }),
        Of(25, Rose, static p => { Clouds(p, 1); Coast(p); Homes(p, "ClothMaking", "GarmentMaking"); Birds(p); }),
        Of(26, Day, static p => { Clouds(p, 5); FolkLandsArt.Harbour(p); }),
        Of(27, Ember, static p => { Sun(p, -20, -560, 420); Grove(p, isBare: true); }),
        Of(28, Sand, static p => { Sun(p, 240, -800, 130); Dunes(p); }),
        Of(29, Dawn, static p => { Clouds(p, 3); FolkLandsArt.Harbour(p); Bubbles(p); }),
        Of(30, Dusk, static p => { Sun(p, 100, -460, 260); Pines(p, 4); Homes(p, "ArrowMaking", "BowMaking"); }),
        Of(31, Day, static p => { Sun(p, -300, -850, 150); Peaks(p, 6, 0.8); Homes(p, "Tower", "Generator"); }),
        Of(32, Dawn, static p => { Sun(p, 60, -330, 300); IceSea(p); }),
        Of(33, Day, static p => { Clouds(p, 2); Isles(p); Birds(p); }),
        Of(34, Night, static p => { Fireworks(p); FolkLandsArt.Harbour(p); }),
        Of(35, Gold, static p => { Clouds(p, 5); Farm(p); Homes(p, "WoolMaking", "ClothMaking"); }),
        Of(36, North, static p => { Curtains(p); IceSea(p); }),
        Of(37, Storm, static p => { FolkLandsArt.Harbour(p); Rain(p); }),
        Of(38, North, static p => { Moon(p, -80, -620, 250); Clockwork(p); }),
        Of(39, Moss, static p => { Sun(p, -40, -700, 260); DeepWood(p, isMagic: true); }),
        Of(40, Dusk, static p => { Clouds(p, 4); Peaks(p, 7, 0.9); Homes(p, "NeedleMaking", "ScissorMaking"); }),
        Of(41, Violet, static p => Mine(p, Pal.Purple, 2)),
        Of(42, Dawn, static p => { Sun(p, 120, -620, 260); FolkLandsArt.Wood(p); }),
        Of(43, Dusk, static p => { Sun(p, 40, -330, 340); FolkLandsArt.Harbour(p); }),
        Of(44, Day, static p => { Clouds(p, 1); Farm(p); Homes(p, "GrowPotato", "ChickenCop"); }),
        Of(45, Night, static p => { Moon(p, 20, -640, 360); Roofs(p); }),
        Of(46, Dawn, static p => { Clouds(p, 5); Pines(p, 5); Homes(p, "Hunting", "Hunting"); }),
        Of(47, Gold, static p => { Sun(p, -200, -700, 200); Pines(p, 6); Homes(p, "ClayPotMaking", "ClayMine"); }),
        Of(48, North, static p => { Moon(p, 0, -660, 280); Court(p); }),
        Of(49, Rose, static p => { Sun(p, 260, -600, 180); Homes(p, "ScissorMaking", "GarmentMaking"); }),
        Of(100, Night, static p => { Moon(p, 260, -700, 190); Roofs(p); }),
        Of(101, North, static p => Mine(p, Pal.Teal, 3)),
        Of(102, Day, static p => { Clouds(p, 4); Clockwork(p); }),
        Of(103, Dawn, static p => { Sun(p, 160, -620, 260); Grove(p, isBlossom: true); }),
        Of(104, Gold, static p => { Sun(p, 60, -380, 320); Farm(p); Birds(p); }),
        Of(105, Violet, static p => { Moon(p, 30, -640, 350); Peaks(p, 8, 0.8); }),
        Of(106, Dawn, static p => { Clouds(p, 2); FolkLandsArt.Mountain(p); }),
        Of(107, Rose, static p => { Sun(p, 220, -700, 170); Pines(p, 8); Homes(p, "Canteen", "HoneyMaking"); }),
        Of(108, Dusk, static p => { Moon(p, 0, -660, 260); Isles(p); }),
        Of(109, Rose, static p => { Sun(p, -40, -600, 340); Grove(p, isBare: true); }),
        Of(110, Dusk, static p => { Sun(p, 40, -560, 280); Clockwork(p); }),
    ];

    /// <summary>
    /// A scatter without chance: the fraction left of i * part + 0.37, which for i = 0, 1, 2, 3
    /// gives 0.37, 0.988, 0.606 and 0.224. It stays from 0 up to, but not including, 1 as long as i
    /// is not negative; -1 would give -0.248. Callers that need x and y for one i pass another part
    /// for y, or all points would lie on one slanting line.
    /// </summary>
    static double Any(int i, double part = 0.618034) => (i * part + 0.37) % 1;

    /// <summary>He stands before it, dark against light.</summary>
    static void Sun(Pic p, double x, double y, double r)
    {
        // The glow fades to nothing at 2.6 times the radius, and the disc then covers its middle.
        // Land drawn later hides what hangs low: a sun at -330 with radius 300 reaches down to
        // -30, but IceSea covers it from -290.
        p.Fill(G.Circle(x, y, r * 2.6), Defs.Radial((0, "#fff6d8", 0.85), (0.4, "#ffeab0", 0.35), (1, "#ffeab0", 0)), solid: false);
        p.Fill(G.Circle(x, y, r), "#fffbe8", 0.92);
    }

    static void Moon(Pic p, double x, double y, double r)
    {
        // Stars fill the full width and the upper 900 units, down to -260. They come before the
        // moon, so that its disc hides those behind it.
        for (int i = 0; i < 120; i++) p.Fill(G.Circle(Left + Any(i) * Wide, -Above + Any(i, 0.7548777) * 900, 1.6 + i % 4), "#fff9e4", 0.35 + i % 3 * 0.22);
        p.Fill(G.Circle(x, y, r * 2.4), Defs.Radial((0, "#dfe6ff", 0.75), (0.42, "#cfdcff", 0.3), (1, "#cfdcff", 0)), solid: false).Fill(G.Circle(x, y, r), "#f6f1ff");
        // The spots are given as parts of r, so they grow with the moon. The farthest reaches
        // about 0.72 of the radius, so none breaks the rim.
        foreach (var (ax, ay, ar) in new[] { (-0.45, -0.3, 0.17), (0.3, -0.52, 0.12), (0.46, 0.1, 0.2), (-0.2, 0.4, 0.13),
            (-0.62, 0.12, 0.09) }) p.Fill(G.Circle(x + ax * r, y + ay * r, ar * r), "#d9d8f4");
    }

    static void Clouds(Pic p, int seed)
    {
        for (int i = 0; i < 7; i++)
        {
            // Seven slots of 400 make up the width of 2800, and each cloud is moved only within
            // its own slot, so they cannot all gather in one place. seed * 7 gives each seed its
            // own run of numbers: 7 to 13 for seed 1, 14 to 20 for seed 2.
            double x = Left + (i + Any(i + seed * 7)) * 400, y = -960 + 420 * Any(i * 3 + seed, 0.7548777), s = 0.8 + 0.8 * Any(i + seed);
            var cloud = new Pic();
            foreach (var (aside, up, r) in new[] { (-130.0, 42.0, 62.0), (-40, 84, 92), (60, 70, 84), (140, 40, 56), (0, 40, 70) }) cloud.Fill(G.Circle(aside, -up, r), "#ffffff");
            // The opacity is given to the whole cloud; circles made translucent one by one would
            // show where they overlap.
            p.Add(cloud, x, y, scale: s, opacity: 0.8);
        }
    }

    static void Curtains(Pic p)
    {
        // Moon is called for its stars as well as for a small moon, and first, so that the aurora
        // hangs in front of both.
        Moon(p, -330, -860, 60);
        RevealArt.Aurora(p, (Left, Wide), -420, 620, "#54f0c0", "#9a5cff", 0.9, 0.8);
        RevealArt.Aurora(p, (Left, Wide), -620, 520, "#7af0ff", "#ff7ad0", 2.2, 0.6);
    }

    static void Birds(Pic p)
    {
        // A bird is two curves that meet at (x, y), its lowest point. s scales wings and stroke
        // together: at 1.3 it spans 88 * 1.3, about 114 units.
        foreach (var (x, y, s) in new[] { (-520.0, -760.0, 1.3), (-430, -860, 0.9), (-570, -900, 0.8), (380, -880, 1.1), (470, -800, 0.8), (700, -930, 1) })
            p.Line(G.Curve(new(x - 44 * s, y - 14 * s), new(x - 20 * s, y - 28 * s), new(x, y)), "#ffffff", 11 * s)
                .Line(G.Curve(new(x, y), new(x + 20 * s, y - 28 * s), new(x + 44 * s, y - 14 * s)), "#ffffff", 11 * s);
    }

    static void Snowfall(Pic p)
    {
        // High - 60 lets the flakes fall to 40 below his feet. Radius goes by i % 5 and opacity by
        // i % 3, so 15 flakes pass before a pair comes again.
        for (int i = 0; i < 190; i++) p.Fill(G.Circle(Left + Any(i) * Wide, -Above + Any(i, 0.7548777) * (High - 60), 4 + i % 5 * 2.6), "#ffffff", 0.4 + i % 3 * 0.2);
    }

    static void Rain(Pic p)
    {
        foreach (var (x, y, s) in new[] { (-620.0, -850.0, 2.2), (-140, -960, 2.4), (420, -880, 2.3), (980, -930, 2.6) })
            p.Fill(G.Blob(new(x - 190 * s, y), new(x - 120 * s, y - 60 * s), new(x - 20 * s, y - 90 * s), new(x + 90 * s, y - 64 * s), new(x + 200 * s, y), new(x, y + 26 * s)), "#54688c", 0.92);
        // The streaks start between -880 and -50 and fall 84 units, so the lowest ends at 34. Each
        // ends 26 to the left of its start, and all lie over the clouds drawn above.
        for (int i = 0; i < 170; i++)
        {
            double x = Left + Any(i) * Wide, y = -880 + Any(i, 0.7548777) * 830;
            p.Line(G.Line(new(x, y), new(x - 26, y + 84)), "#eaf6ff", 6, 0.55);
        }
    }

    static void Sparks(Pic p)
    {
        // Kept to 700 on either side of him instead of the full width. Pal.FireYellow is one of
        // the lamp colours, so the sparks glow alike in every light.
        for (int i = 0; i < 90; i++) p.Fill(G.Circle(-700 + Any(i) * 1400, -980 + Any(i, 0.7548777) * 960, 4 + i % 4 * 3), Pal.FireYellow, 0.5 + i % 3 * 0.25);
    }

    static void Bubbles(Pic p)
    {
        for (int i = 0; i < 22; i++)
        {
            // The radii go in five steps from 18 to 86. The glint is placed by parts of r, so it
            // sits at the upper left of a bubble of any size.
            double x = -640 + Any(i) * 1180, y = -960 + Any(i, 0.7548777) * 800, r = 18 + i % 5 * 17;
            p.Fill(G.Circle(x, y, r), "#c8f4ff", 0.4).Line(G.Circle(x, y, r), "#ffffff", 6, 0.9).Fill(G.Ellipse(x - r * 0.35, y - r * 0.4, r * 0.26, r * 0.18), "#ffffff");
        }
    }

    static void Fireworks(Pic p)
    {
        // Again for the stars; the moon itself is small and stands aside at 620.
        Moon(p, 620, -900, 50);
        foreach (var (x, y, r, color) in new[] { (-400.0, -760.0, 240.0, "#ff7ab8"), (330, -640, 210, "#7df0d0"), (20, -900, 190, "#ffd24f"), (900, -800, 200, "#a98cff") })
        {
            p.Fill(G.Circle(x, y, r * 1.3), Defs.Radial((0, color, 0.6), (1, color, 0)), solid: false);
            for (int i = 0; i < 18; i++)
                foreach (var (from, to, width) in new[] { (0.25, 0.62, 9.0), (0.72, 1, 13) })
                {
                    // way has length 1 and turns by 20 degrees from ray to ray. Each ray is two
                    // dashes with a gap between them: for r = 240 they run from 60 to about 149
                    // and from about 173 to 240, the outer one wider.
                    P way = new(Math.Cos(i * Math.Tau / 18), Math.Sin(i * Math.Tau / 18));
                    p.Line(G.Line(new P(x, y) + way * (r * from), new P(x, y) + way * (r * to)), color, width);
                }
        }
    }

    static void Ground(Pic p, params double[] heights) => p.Fill(RevealArt.Ridge(1, heights), "#FFFFFF");

    static void Snow(Pic p, int seed = 0)
    {
        // Two banks from eleven heights each: the rear one between 66 and 110, the front one
        // between 6 and 36. The front starts four numbers later, so that its bumps do not follow
        // those behind. The scenes that use it call it after their trees and houses, whose feet it
        // covers.
        p.Fill(RevealArt.Ridge(1, [.. Enumerable.Range(seed, 11).Select(static i => 66 + 44 * Any(i))]), "#D6E4F6")
            .Fill(RevealArt.Ridge(1, [.. Enumerable.Range(seed + 4, 11).Select(static i => 6 + 30 * Any(i))]), "#FFFFFF");
    }

    static void Peaks(Pic p, int seed, double high = 1)
    {
        // Far mountains stand 440 apart across the whole width. high stretches only the heights,
        // not the widths: Clockwork passes 0.25 and gets a far range of 130 to 205 instead of 520
        // to 820.
        for (int i = 0; i < 7; i++) FolkLandsArt.Peak(p, -1350 + i * 440 + 90 * Any(i + seed), (520 + 300 * Any(i * 2 + seed)) * high, 380, FolkLandsArt.FarRock);
        // Two nearer peaks in a stronger rock stand to his left and right, at -460 to -520 and 430
        // to 520, which leaves the sky free behind him.
        FolkLandsArt.Peak(p, -460 - 60 * Any(seed), (820 + 170 * Any(seed, 0.7)) * high, 360, FolkLandsArt.Rock);
        FolkLandsArt.Peak(p, 430 + 90 * Any(seed + 1), (700 + 200 * Any(seed + 2)) * high, 350, FolkLandsArt.Rock);
        for (int i = 0; i < 12; i++) p.Add(FolkLandsArt.Pine(180 + 110 * Any(i + seed), FolkLandsArt.Needles), -1320 + i * 232 + 60 * Any(i * 5 + seed), -14);
        Snow(p, seed);
    }

    /// <summary>Somebody has gone before him and left lights.</summary>
    static void Lamps(Pic p)
    {
        // Smaller lamps stand higher up in the picture, so each row seems to lead away: from size
        // 1 at -30 to size 0.5 at -80. The flame colours belong to the set in Light that is never
        // tinted, while the posts are tinted like everything else. That set is also called Lamps,
        // but has no other tie to this method.
        foreach (var (x, y, s) in new[] { (-560.0, -30.0, 1.0), (-400, -60, 0.7), (-300, -80, 0.5), (330, -60, 0.75), (480, -20, 1.1) })
            p.Fill(G.Circle(x, y - 150 * s, 170 * s), Defs.Radial((0, Pal.FireYellow, 0.75), (1, Pal.FireOrange, 0)), solid: false)
                .Line(G.Line(new(x, y + 16), new(x, y - 120 * s)), Pal.DarkWood.Deep, 12 * s)
                .Fill(G.Rect(x - 22 * s, y - 176 * s, 44 * s, 56 * s, 10 * s), Pal.FireWhite).Line(G.Rect(x - 22 * s, y - 176 * s, 44 * s, 56 * s, 10 * s), Pal.DarkWood.Deep, 8 * s);
    }

    static void Pines(Pic p, int seed)
    {
        // The rear row is close, 113 apart and paler, and with 26 trees it runs from edge to edge;
        // the 9 trees in front are larger and 330 apart, so that the others show between them.
        for (int i = 0; i < 26; i++) p.Add(FolkLandsArt.Pine(330 + 190 * Any(i + seed), FolkLandsArt.Far), Left + i * 113, -40 - 30 * Any(i * 3 + seed));
        for (int i = 0; i < 9; i++) p.Add(FolkLandsArt.Pine(520 + 330 * Any(i * 2 + seed), FolkLandsArt.Needles), -1300 + i * 330 + 90 * Any(i + seed), -20);
        Snow(p, seed);
    }

    static void Coast(Pic p)
    {
        p.Fill(G.Rect(Left, -250, Wide, 400), FolkLandsArt.Sea.Base).Fill(G.Rect(Left, -250, Wide, 34), FolkLandsArt.Sea.Light);
        // Drawn after the sea, with their feet at -246, four units below the horizon at -250, so
        // that no sky shows between land and water.
        foreach (var (x, high, wide) in new[] { (-1150.0, 240.0, 330.0), (-600, 150, 300), (260, 190, 330), (900, 170, 320) }) p.Fill(
            G.Poly(new(x - wide, -246), new(x - wide * 0.5, -246 - high * 0.8), new(x, -246 - high), new(x + wide * 0.5, -246 - high * 0.5), new(x + wide, -246)),
            FolkLandsArt.FarRock.Light);
        for (int i = 0; i < 34; i++)
        {
            double x = Left + Any(i) * Wide, y = -200 + Any(i, 0.7548777) * 150;
            p.Line(G.Curve(new(x - 40, y), new(x, y - 7), new(x + 40, y)), FolkLandsArt.Sea.Light, 9);
        }
        Snow(p, 3);
    }

    /// <summary>Behind him lies his village: the house where he works on one side, and a neighbour's on the other.</summary>
    static void Homes(Pic p, string own, string other)
    {
        // The name must match a building exactly: First throws when there is none, and since this
        // runs only while a poster is drawn, a misspelt name in All goes unnoticed until then.
        static Pic House(string name, int tier) => Buildings.All.First(house => house.Name == name).Make(tier);
        static void Glow(Pic p, double x, double y, double r) => p.Fill(G.Circle(x, y, r), Defs.Radial((0, "#ffd27a", 0.55), (0.5, "#ffb04a", 0.2), (1, "#ffb04a", 0)), solid: false);
        // From here on everything is laid from far to near: hill, pines, the five houses of the
        // village, the neighbour's, his own, snow. The hill is 260 to 290 high and covers the
        // lower part of whatever was drawn earlier, such as Peaks or DeepWood.
        p.Fill(RevealArt.Ridge(1, 262, 284, 260, 272, 290, 266, 260, 280, 264, 284, 262), "#E4EDFA");
        foreach (var (x, y, size) in new[] { (-1240.0, -190.0, 300.0), (-1010, -170, 380), (-690, -180, 330), (-160, -205, 250), (-60, -215, 210), (90, -210, 240),
            (660, -180, 340), (1080, -170, 360) }) p.Add(FolkLandsArt.Pine(size, FolkLandsArt.Needles), x, y);
        foreach (var (x, y, size, name) in new[] { (-1130.0, -150.0, 1.0, "Generator"), (-820, -140, 1.1, "Canteen"), (180, -190, 0.62, "Generator"),
            (860, -140, 1.1, "Generator"), (1230, -130, 1.2, "Canteen") })
        {
            p.Add(House(name, 2), x, y, scale: size);
            // After its house, so that the light lies over the walls too. Its colours have small
            // letters and therefore stay warm by night.
            Glow(p, x - 20, y - 40, 150 * size);
        }
        p.Add(House(other, 2), 410, -130, scale: 1.1);
        Glow(p, 400, -170, 180);
        // His own house is the largest and of tier 3, the neighbour's of tier 2, so the order of
        // the two names in All matters. Both stand within the 620 units that a card shows on each
        // side.
        p.Add(House(own, 3), -390, -120, scale: 1.35);
        Glow(p, -410, -170, 220);
        Snow(p, 7);
    }

    static void Farm(Pic p)
    {
        p.Fill(RevealArt.Ridge(1, 210, 260, 230, 290, 250, 210, 260, 300, 240, 260, 220), "#CFE0F4").Fill(RevealArt.Ridge(1, 130, 150, 180, 150, 120, 160, 190, 150, 130, 160, 140), "#F2CF7A");
        // The steps shrink from 120 at the near end to 112 at the far end, so the furrows draw
        // together in the distance: the first runs from -1380 to -1290, the last from 1380 to
        // 1286.
        for (int i = 0; i < 24; i++) p.Line(G.Curve(new(-1380 + i * 120, 20), new(-1340 + i * 116, -90), new(-1290 + i * 112, -150)), "#D9A44E", 12, 0.8);
        for (int i = 0; i < 10; i++) p.Add(FolkLandsArt.Pine(170 + 90 * Any(i), FolkLandsArt.Far), Left + i * 290 + 80 * Any(i * 3), -200);
        // (x, y) is where the bale touches the ground, so its centre is lifted by r. The two rings
        // are parts of r and stay in the middle.
        foreach (var (x, y, r) in new[] { (620.0, -70.0, 60.0), (780, -50, 74), (1080, -60, 66), (-700, -60, 70) }) p.Two(G.Circle(x, y - r, r), Pal.Straw, 12)
            .Line(G.Circle(x, y - r, r * 0.6), Pal.Straw.Shade, 8).Line(G.Circle(x, y - r, r * 0.25), Pal.Straw.Shade, 8);
        Snow(p, 2);
    }

    /// <summary>Old trees with light between them.</summary>
    static void Grove(Pic p, bool isBare = false, bool isBlossom = false)
    {
        // Blossom goes before bare if both are asked for. isBare does not take the crowns away; it
        // makes them red.
        var crown = isBlossom ? Pal.Pink : isBare ? Pal.Red : FolkLandsArt.Needles;
        p.Fill(RevealArt.Ridge(1, 200, 260, 220, 300, 260, 230, 260, 320, 240, 260, 220), "#CFE6E4");
        // No tree stands between -520 and 470, so his place stays open. s scales a tree, but its
        // foot stays at 10, under the snow that comes last.
        foreach (var (x, s) in new[] { (-1180.0, 0.8), (-840, 0.9), (-520, 1.35), (470, 1.2), (800, 0.8), (1120, 1), (1340, 0.8) })
        {
            p.Two(G.Round(0.5, new(x - 60 * s, 10), new(x - 30 * s, -160 * s), new(x - 40 * s, -420 * s), new(x + 36 * s, -420 * s), new(x + 30 * s, -160 * s),
                new(x + 64 * s, 10)),
                FolkLandsArt.Trunk, 12 * s)
                .Line(G.Curve(new(x, -280 * s), new(x + 80 * s, -340 * s), new(x + 130 * s, -430 * s)), FolkLandsArt.Trunk.Base, 24 * s);
            foreach (var (ax, ay, r) in new[] { (-130.0, -440.0, 130.0), (140, -450, 120), (0, -560, 170), (10, -420, 120) })
                p.Two(G.Blob(new(x + (ax - r) * s, (ay + r * 0.2) * s), new(x + (ax - r * 0.7) * s, (ay - r * 0.6) * s), new(x + ax * s, (ay - r * 0.86) * s),
                    new(x + (ax + r * 0.7) * s, (ay - r * 0.6) * s), new(x + (ax + r) * s, (ay + r * 0.2) * s), new(x + ax * s, (ay + r * 0.55) * s)),
                    crown, 18 * s);
        }
        // Loose leaves in the light tone of the crowns, so they change with them: pink, red or
        // green as the trees are.
        for (int i = 0; i < 40; i++) p.Fill(G.Ellipse(-700 + Any(i) * 1300, -900 + Any(i, 0.7548777) * 880, 9 + i % 3 * 4, 6 + i % 3 * 2), crown.Light, 0.9);
        Snow(p, 5);
    }

    /// <summary>Trunks taller than the picture, the nearest almost black.</summary>
    static void DeepWood(Pic p, bool isMagic = false)
    {
        // The top at -1200 lies 40 above the page, so one never sees where a trunk ends. The foot
        // at 40 spreads to three times wide and is covered by the snow.
        void Trunk(double x, double wide, Tone t)
        {
            p.Two(G.Round(0.4, new(x - wide * 1.5, 40), new(x - wide * 0.6, -140), new(x - wide * 0.5, -700), new(x - wide * 0.6, -1200), new(x + wide * 0.6, -1200),
                new(x + wide * 0.5, -700), new(x + wide * 0.6, -140), new(x + wide * 1.5, 40)),
                t, wide * 0.16);
            // i % 2 * 2 - 1 gives -1, 1, -1, so the three branches go left, right, left, each 190
            // above the last.
            for (int i = 0; i < 3; i++)
                p.Line(G.Curve(new(x, -420 - i * 190), new(x + (i % 2 * 2 - 1) * wide * 1.5, -520 - i * 190), new(x + (i % 2 * 2 - 1) * wide * 2.6, -660 - i * 200)),
                    t.Base, wide * 0.26);
        }
        // Three ranks, each darker and thicker than the one behind it. The ridge between the first
        // and the second keeps the far trunks apart from the near ones.
        for (int i = 0; i < 13; i++) Trunk(Left + i * 225 + 90 * Any(i), 34 + 20 * Any(i * 3), FolkLandsArt.Far);
        p.Fill(RevealArt.Ridge(1, 90, 130, 100, 140, 120, 100, 120, 140, 110, 120, 100), "#BFE0DC");
        foreach (var (x, wide) in new[] { (-1220.0, 80.0), (-860, 66), (720, 56), (1010, 74), (1320, 66) }) Trunk(x, wide, new Tone("#7FA09A", "#5F8686", "#486C74", "#34525E"));
        foreach (var (x, wide) in new[] { (-560.0, 110.0), (480, 96) }) Trunk(x, wide, new Tone("#5C6F7C", "#435669", "#314257", "#222F44"));
        Snow(p, 6);
        // The undergrowth comes after the snow, so it stands on it, and leaves him free between
        // -370 and 390. With magic it is glowing mushrooms, written in small letters to keep their
        // colour; without it, bushes that only change form where s is above 1.
        foreach (var (x, y, s) in new[] { (-640.0, -16.0, 1.3), (-430, -6, 0.9), (-370, 6, 0.6), (390, -8, 1), (560, 2, 1.3), (640, 8, 0.8) })
            if (isMagic)
                p.Fill(G.Circle(x, y - 60 * s, 130 * s), Defs.Radial((0, "#8effe0", 0.7), (1, "#8effe0", 0)), solid: false)
                    .Fill(G.Rect(x - 12 * s, y - 56 * s, 24 * s, 60 * s, 10 * s), "#eafff6")
                    .Fill(G.Round(0.8, new(x - 52 * s, y - 46 * s), new(x - 34 * s, y - 92 * s), new(x + 34 * s, y - 92 * s), new(x + 52 * s, y - 46 * s)), "#5eeac8")
                    .Fill(G.Circle(x - 14 * s, y - 70 * s, 8 * s), "#eafff6").Fill(G.Circle(x + 18 * s, y - 62 * s, 6 * s), "#eafff6");
            else p.Add(Land.Bush(s > 1), x, y, scale: 1.3 * s);
        // The drifting lights belong to the magic wood alone; anything meant for both kinds must
        // go above this line.
        if (!isMagic) return;
        for (int i = 0; i < 36; i++) p.Fill(G.Circle(-680 + Any(i) * 1240, -900 + Any(i, 0.7548777) * 860, 5 + i % 3 * 3), "#d6fff0", 0.8);
    }

    /// <summary>Rock all around, and what grows in it.</summary>
    static void Mine(Pic p, Tone ore, int seed)
    {
        // it shines by itself
        ore = new(ore.Light.ToLowerInvariant(), ore.Base.ToLowerInvariant(), ore.Shade.ToLowerInvariant(), ore.Deep.ToLowerInvariant());
        // With its letters made small, ore is passed over by Light.On, so glow, crystals and dust
        // keep their own colour while the rock around them is tinted.
        p.Fill(G.Circle(0, -430, 900), Defs.Radial((0, ore.Light, 0.95), (0.4, ore.Base, 0.6), (1, ore.Deep, 0)), solid: false);
        // A crystal is drawn upright with its foot at (0, 0) and only then turned and moved, so it
        // leans about its foot. A light face on the left and a shaded one on the right lie over
        // the full shape and use its corners; change them together.
        void Crystal(double x, double y, double high, double wide, double turn) =>
            p.Add(new Pic().Fill(G.Poly(new(-wide, 0), new(-wide, -high * 0.7), new(0, -high), new(wide, -high * 0.74), new(wide, 0)), ore.Base)
                .Fill(G.Poly(new(-wide, 0), new(-wide, -high * 0.7), new(0, -high), new(-wide * 0.1, 0)), ore.Light)
                .Fill(G.Poly(new(wide * 0.5, 0), new(wide * 0.4, -high * 0.8), new(wide, -high * 0.74), new(wide, 0)), ore.Shade),
                x, y, turn);
        // A low row across the whole width, each leaning by up to 16 degrees either way; the six
        // large ones after it flank him from 360 outwards.
        for (int i = 0; i < 16; i++) Crystal(Left + i * 186, -30, 190 + 220 * Any(i + seed), 34 + 22 * Any(i * 2 + seed), -16 + 32 * Any(i * 3 + seed));
        foreach (var (x, high, wide, turn) in new[] { (-640.0, 420.0, 66.0, -20.0), (-500, 620, 80, -6), (-370, 360, 54, 14), (360, 340, 56, -12), (470, 560, 74, 7),
            (600, 380, 60, 22) }) Crystal(x, 0, high, wide, turn);
        Tone rock = new("#6C719C", "#4E5382", "#3A3E6A", "#272A4E");
        // The roof reaches beyond the page at the top and on both sides, so only its ragged lower
        // edge is seen. It comes after the crystals and cuts off those that grow too high.
        p.Two(G.Round(0.5, new(Left - 100, -1300), new(1500, -1300), new(1500, -700), new(1250, -830), new(980, -760), new(700, -900), new(420, -860), new(180, -960),
            new(-60, -930), new(-300, -900), new(-470, -790), new(-660, -830), new(-840, -640), new(-1060, -720), new(-1500, -560)),
            rock, 26);
        for (int i = 0; i < 9; i++) p.Two(G.Poly(new(-1200 + i * 290 - 50, -860), new(-1200 + i * 290 + 50, -860), new(-1200 + i * 290 + 6, -640 + 130 * Any(i + seed))), rock, 10);
        p.Fill(RevealArt.Ridge(1, 70, 40, 60, 30, 20, 14, 20, 40, 30, 50, 60), rock.Light).Fill(RevealArt.Ridge(1, 10, 0, 14, 0, -10, 0, 10, 0, 14, 0, 10), "#8A8FBC");
        Lamps(p);
        for (int i = 0; i < 50; i++) p.Fill(G.Circle(-700 + Any(i) * 1400, -900 + Any(i, 0.7548777) * 860, 3 + i % 4 * 2.5), ore.Light, 0.9);
    }

    /// <summary>A fire as large as a house behind him.</summary>
    static void Forge(Pic p, int seed)
    {
        Tone wall = new("#8E6272", "#6C485E", "#50344E", "#36233C");
        // The wall hides the sky of the Light completely; of the hour only Tint, Air and Mist are
        // still felt here.
        p.Fill(G.Rect(Left, -Above, Wide, High), wall.Base);
        // Every other row is moved by 90, about half a brick. One brick in four is light, and the
        // light one moves on by one from row to row: 0, 4, 8 in the first, 1, 5, 9 in the second.
        for (int row = 0; row < 11; row++)
            for (int i = 0; i < 16; i++) p.Fill(G.Rect(Left + i * 186 + row % 2 * 90, -Above + row * 108, 172, 94, 16), (i * 5 + row * 3) % 4 == 0 ? wall.Light : wall.Shade, 0.5);
        // There are three layouts, so seed must be 0, 1 or 2; another one runs off the arrays.
        // Seed 0 gives a mouth from -510 to 430 whose arch ends at -480 - 470 = -950.
        double x = new[] { -40.0, 130, -150 }[seed], r = new[] { 470.0, 400, 430 }[seed];
        // One outline serves for the stone, its rims, the fire and the cut of the flames, so they
        // always fit. The fire is filled after the two strokes and covers their inner halves, so a
        // light rim of 25 and a darker one of 17 remain outside.
        string mouth = G.Round(0.6, new(x - r, 20), new(x - r, -480), new(x - r * 0.6, -480 - r * 0.75), new(x, -480 - r), new(x + r * 0.6, -480 - r * 0.75), new(x + r, -480), new(x + r, 20));
        p.Fill(G.Circle(x, -450, r * 2.1), Defs.Radial((0, Pal.FireYellow, 0.9), (0.5, Pal.FireOrange, 0.5), (1, Pal.FireRed, 0)), solid: false)
            .Add(new Pic().Fill(mouth, Pal.Stone.Base), x * 0, 0).Line(mouth, Pal.Stone.Shade, 84).Line(mouth, Pal.Stone.Light, 50)
            .Fill(mouth, Defs.Down((0, Pal.FireRed, 1), (0.5, Pal.FireOrange, 1), (1, Pal.FireWhite, 1)));
        for (int i = 0; i < 9; i++)
        {
            // The mouth is shared into nine strips, with a flame in the middle of each. At 180
            // units a flame is wider than its strip, so neighbours overlap, and Inside cuts off
            // what would burn over the stone.
            double at = x - r + (i + 0.5) * 2 * r / 9, high = 300 + 420 * Any(i + seed);
            p.Inside(mouth, G.Round(0.8, new(at - 90, 30), new(at - 70, -high * 0.5), new(at + 10, -high), new(at + 66, -high * 0.45), new(at + 90, 30)),
                i % 2 == 0 ? Pal.FireYellow : Pal.FireWhite, 0.85);
        }
        foreach (var (ax, high, hook) in new[] { (-620.0, 520.0, true), (-560, 330, false), (500, 460, true), (640, 300, false), (900, 420, true) })
        {
            // One link for each 44 units begun: 520 gives 12 links, 330 gives 8. The hook is
            // placed by high, so it follows a longer chain.
            for (int i = 0; i * 44 < high; i++) p.Line(G.Ellipse(ax, -Above + 40 + i * 44, 11, 22), Pal.Iron.Deep, 9);
            if (hook) p.Line(G.Curve(new(ax, -Above + high + 20), new(ax + 34, -Above + high + 74), new(ax - 6, -Above + high + 104), new(ax - 38, -Above + high + 70)), Pal.Iron.Deep, 20);
        }
        // where the iron is struck
        foreach (var (ax, s) in new[] { (-540.0, 1.3), (470, 1.1) })
            p.Two(G.Round(0.2, new(ax - 70 * s, 20), new(ax - 56 * s, -110 * s), new(ax + 56 * s, -110 * s), new(ax + 70 * s, 20)), Pal.DarkWood, 10)
                .Two(G.Round(0.3, new(ax - 170 * s, -200 * s), new(ax + 110 * s, -200 * s), new(ax + 110 * s, -150 * s), new(ax + 50 * s, -104 * s),
                    new(ax - 60 * s, -104 * s), new(ax - 90 * s, -150 * s)),
                    Pal.Iron, 12).Fill(G.Rect(ax - 60 * s, -222 * s, 120 * s, 22 * s, 6), Pal.FireYellow);
        p.Fill(RevealArt.Ridge(1, 12, 16, 10, 14, 12, 10, 14, 12, 16, 10, 12), "#C09AA0");
        Sparks(p);
    }

    /// <summary>Above the streets by night.</summary>
    static void Roofs(Pic p)
    {
        Tone slate = new("#8FA0E0", "#6676BE", "#4B5899", "#343E74");
        void Roof(double x, double foot, double wide, double high, double s)
        {
            // The wall goes down 1.9 times high below foot, so no gap opens under a house; nearer
            // roofs cover the rest.
            p.Two(G.Rect(x - wide * 0.42, foot - high * 0.5, wide * 0.84, high * 2.4), new Tone("#A99AC8", "#8678AE", "#655A90", "#473F6C"), 14 * s);
            // Three columns in two rows. As i * 7 leaves the same remainder by 3 as i, one whole
            // column stays dark, chosen by x: at -1080 it is the first, at -560 the second. The
            // lit ones have a lamp colour and are not dimmed.
            for (int i = 0; i < 6; i++) if ((i * 7 + (int)Math.Abs(x)) % 3 > 0)
                p.Fill(G.Rect(x - wide * 0.3 + i % 3 * wide * 0.24, foot - high * 0.2 + i / 3 * 100 * s, 46 * s, 64 * s, 16 * s), "#FFE38A");
            // The chimney comes before the roof, which hides its lower part. Its top at 1.5 times
            // high rises above the ridge at 1.36.
            p.Two(G.Rect(x + wide * 0.16, foot - high * 1.5, 60 * s, high, 6), Pal.Brick, 8 * s).Fill(G.Rect(x + wide * 0.16 - 8 * s, foot - high * 1.5 - 16 * s, 76 * s, 30 * s, 10), "#FFFFFF")
                .Two(G.Poly(new(x - wide * 0.56, foot - high * 0.4), new(x - wide * 0.16, foot - high * 1.36), new(x + wide * 0.16, foot - high * 1.36),
                    new(x + wide * 0.56, foot - high * 0.4)),
                    slate, 14 * s)
                .Fill(G.Round(0.5, new(x - wide * 0.4, foot - high * 0.78), new(x - wide * 0.16, foot - high * 1.44), new(x + wide * 0.17, foot - high * 1.44),
                    new(x + wide * 0.36, foot - high * 0.9), new(x + wide * 0.16, foot - high * 1.04), new(x, foot - high * 0.86), new(x - wide * 0.2, foot - high)),
                    "#FFFFFF");
        }
        for (int i = 0; i < 8; i++) Roof(-1320 + i * 380, -190, 360, 150 + 90 * Any(i), 0.7);
        foreach (var (x, wide, high) in new[] { (-1080.0, 460.0, 240.0), (-560, 520, 330), (500, 470, 290), (980, 460, 230), (1370, 440, 270) }) Roof(x, -40, wide, high, 1);
        // The roof on which he stands, drawn last and beyond both sides, so it closes the picture
        // below.
        p.Two(G.Poly(new(Left - 60, 200), new(Left - 60, -6), new(1460, -6), new(1460, 200)), slate, 14).Fill(RevealArt.Ridge(1, 20, 34, 18, 30, 20, 16, 22, 34, 18, 30, 20), "#FFFFFF");
    }

    /// <summary>Land that floats, with what grows on it.</summary>
    static void Isles(Pic p)
    {
        void Isle(double x, double y, double s, int tier)
        {
            // Rock first, then the snow cap over its upper edge. Trees and cottage are set at up
            // to 20 * s above y, inside the cap, so they seem to stand in the snow.
            p.Two(G.Round(0.5, new(x - 240 * s, y), new(x + 240 * s, y), new(x + 130 * s, y + 130 * s), new(x + 30 * s, y + 260 * s), new(x - 50 * s, y + 170 * s),
                new(x - 150 * s, y + 110 * s)),
                FolkLandsArt.Rock, 20 * s)
                .Fill(G.Blob(new(x - 256 * s, y + 6 * s), new(x - 120 * s, y - 40 * s), new(x + 120 * s, y - 40 * s), new(x + 256 * s, y + 6 * s),
                    new(x + 90 * s, y + 40 * s), new(x - 60 * s, y + 30 * s)),
                    "#FFFFFF")
                .Add(FolkLandsArt.Pine(240 * s, FolkLandsArt.Needles), x + 130 * s, y - 10 * s)
                .Add(FolkLandsArt.Pine(170 * s, FolkLandsArt.Needles), x - 170 * s, y - 6 * s).Add(Buildings.Cottage(tier), x - 20 * s, y - 20 * s, scale: 0.95 * s);
        }
        Isle(-470, -560, 0.95, 3);
        Isle(420, -700, 0.62, 1);
        Isle(860, -420, 0.7, 2);
        Isle(1250, -760, 0.5, 3);
        // A sea of clouds instead of ground. The rows come forward from bluish to white, each 90
        // lower and moved by 60, so the circles of one fill the dips of another.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 19; i++)
                p.Fill(G.Circle(Left + i * 156 + row * 60, -120 + row * 90 - 70 * Any(i + row * 5), 130 + 40 * Any(i * 3 + row)),
                    row switch { 0 => "#DCE6FA", 1 => "#EEF4FF", _ => "#FFFFFF" });
    }

    static void IceSea(Pic p)
    {
        p.Fill(G.Rect(Left, -290, Wide, 460), FolkLandsArt.Sea.Base).Fill(G.Rect(Left, -290, Wide, 40), FolkLandsArt.Sea.Light);
        // The light and the shaded face reuse corners of the full outline; a change to one point
        // must be made in both, or the faces no longer meet the edge.
        void Berg(double x, double high, double wide) =>
            p.Fill(G.Poly(new(x - wide, -240), new(x - wide * 0.7, -240 - high * 0.6), new(x - wide * 0.2, -240 - high), new(x + wide * 0.3, -240 - high * 0.7),
                new(x + wide * 0.6, -240 - high * 0.8), new(x + wide, -240)),
                Pal.Ice.Base)
            .Fill(G.Poly(new(x - wide, -240), new(x - wide * 0.7, -240 - high * 0.6), new(x - wide * 0.2, -240 - high), new(x - wide * 0.3, -240)), Pal.Ice.Light)
                .Fill(G.Poly(new(x + wide * 0.3, -240 - high * 0.7), new(x + wide * 0.6, -240 - high * 0.8), new(x + wide, -240), new(x + wide * 0.4, -240)),
                    Pal.Ice.Shade);
        foreach (var (x, high, wide) in new[] { (-1200.0, 300.0, 260.0), (-470, 560, 300), (430, 420, 240), (860, 240, 220), (1220, 360, 260) }) Berg(x, high, wide);
        for (int i = 0; i < 26; i++)
        {
            double x = Left + Any(i) * Wide, y = -190 + Any(i, 0.7548777) * 170, wide = 70 + i % 4 * 34;
            // The same floe twice: the shaded one lies 6 to 10 units lower, and what the white one
            // leaves uncovered is the thickness of the ice.
            p.Fill(G.Blob(new(x - wide, y + 8), new(x - wide * 0.4, y - 14), new(x + wide * 0.6, y - 12), new(x + wide, y + 10), new(x, y + 26)), Pal.Ice.Shade)
                .Fill(G.Blob(new(x - wide, y), new(x - wide * 0.4, y - 20), new(x + wide * 0.6, y - 18), new(x + wide, y + 2), new(x, y + 16)), "#FFFFFF");
        }
        Snow(p, 9);
    }

    static void Dunes(Pic p)
    {
        p.Fill(RevealArt.Ridge(1, 300, 380, 300, 420, 360, 280, 340, 430, 330, 400, 320), "#F7D48A").Fill(RevealArt.Ridge(1, 200, 160, 280, 220, 150, 210, 300, 230, 160, 220, 180), "#F0BC62");
        // The tents stand between the two far dunes and the two near ones drawn at the end, whose
        // crests can cover their feet.
        foreach (var (x, y, s, tone) in new[] { (-520.0, -130.0, 1.5, Pal.Red), (-300, -170, 0.9, Pal.Teal), (420, -150, 1.3, Pal.Purple), (900, -170, 0.9, Pal.Orange) })
        {
            p.Two(G.Round(0.2, new(x - 170 * s, y + 20), new(x - 120 * s, y - 110 * s), new(x, y - 260 * s), new(x + 120 * s, y - 110 * s), new(x + 170 * s, y + 20)),
                tone, 14 * s).Fill(G.Poly(new(x - 46 * s, y + 20), new(x, y - 150 * s), new(x + 46 * s, y + 20)), tone.Deep)
                .Line(G.Line(new(x, y - 250 * s), new(x, y - 310 * s)), Pal.DarkWood.Base, 10 * s)
                .Fill(G.Poly(new(x, y - 312 * s), new(x + 70 * s, y - 290 * s), new(x, y - 268 * s)), Pal.Yellow.Base);
            // Runs for -1 and 1 only: one stripe down each side of the tent.
            for (int i = -1; i < 2; i += 2) p.Line(G.Curve(new(x + i * 20 * s, y - 210 * s), new(x + i * 76 * s, y - 100 * s), new(x + i * 108 * s, y + 14)), tone.Light, 12 * s);
        }
        p.Fill(RevealArt.Ridge(1, 70, 120, 60, 40, 90, 60, 30, 60, 120, 60, 80), "#F9CF7C").Fill(RevealArt.Ridge(1, 10, 40, 10, 20, 6, 0, 14, 30, 10, 30, 10), "#FFE4A6");
    }

    static void Clockwork(Pic p)
    {
        static void Wheel(Pic p, double x, double y, double r, Tone t, int teeth)
        {
            var rim = new List<P>();
            // Four points make a tooth, two on the outer radius and two at 0.86 of it. With 18
            // teeth that is 72 points, one every 5 degrees.
            for (int i = 0; i < teeth * 4; i++) rim.Add(new P(x, y) + new P(Math.Cos(i * Math.Tau / teeth / 4), Math.Sin(i * Math.Tau / teeth / 4)) * (i % 4 < 2 ? r : r * 0.86));
            p.Two(G.Poly([.. rim]), t, r * 0.05).Fill(G.Circle(x, y, r * 0.62), t.Deep).Fill(G.Circle(x, y, r * 0.2), t.Light);
            // x is added to the angle as radians, so that wheels in different places are not all
            // turned the same way. The spokes reach 0.7 of r, past the dark disc at 0.62, and so
            // join the rim.
            for (int i = 0; i < 5; i++) p.Line(G.Line(new(x, y), new P(x, y) + new P(Math.Cos(i * Math.Tau / 5 + x), Math.Sin(i * Math.Tau / 5 + x)) * (r * 0.7)), t.Base, r * 0.13);
        }
        Wheel(p, -520, -620, 330, Pal.Yellow, 18);
        Wheel(p, 440, -700, 250, Pal.Clay, 15);
        Wheel(p, 900, -420, 330, Pal.Steel, 20);
        Wheel(p, 1290, -860, 240, Pal.Yellow, 14);
        Wheel(p, -1080, -380, 360, Pal.Steel, 20);
        Wheel(p, -260, -240, 190, Pal.Teal, 12);
        Wheel(p, 430, -240, 220, Pal.Yellow, 14);
        // Last, so that a low range and its snow cover the feet of the wheels and give him ground
        // to stand on.
        Peaks(p, 3, 0.25);
    }

    /// <summary>The halls from which the cold is ruled.</summary>
    static void Court(Pic p)
    {
        for (int i = 0; i < 9; i++)
        {
            // A pillar with its point is at most 620 + 330 + 210 = 1160 high, just the room above
            // the ground, so no point is cut off.
            double x = -1320 + i * 330, high = 620 + 330 * Any(i * 2);
            p.Two(G.Poly(new(x - 84, 0), new(x - 84, -high), new(x, -high - 210), new(x + 84, -high), new(x + 84, 0)), i % 2 == 0 ? Pal.Ice : FolkLandsArt.FarRock, 16)
                .Fill(G.Round(0.6, new(x - 34, -high * 0.5), new(x - 34, -high * 0.8), new(x, -high * 0.92), new(x + 34, -high * 0.8), new(x + 34, -high * 0.5)), "#E8FBFF");
        }
        // Two large pillars with banners, one on each side of him, over the smaller row behind.
        foreach (double x in new[] { -560.0, 470 })
        {
            p.Two(G.Poly(new(x - 130, 20), new(x - 110, -980), new(x + 110, -980), new(x + 130, 20)), Pal.Ice, 24).Two(G.Rect(x - 150, -80, 300, 100, 14), Pal.Ice, 14)
                .Two(G.Poly(new(x - 66, -860), new(x + 66, -860), new(x + 66, -420), new(x, -350), new(x - 66, -420)), Pal.Blue, 10).Fill(Icons.StarPath(x, -640, 46, 0.42), "#FFFFFF");
        }
        // The icicles start at -1170, ten units above the page, so their flat upper ends are never
        // seen.
        for (int i = 0; i < 16; i++) p.Fill(G.Poly(new(-1360 + i * 180 - 34, -1170), new(-1360 + i * 180 + 34, -1170), new(-1360 + i * 180, -1060 + 170 * Any(i))), "#E8FBFF");
        Snow(p, 8);
    }
}
