namespace Brindlemoor.Game;

/// <summary>
/// The colours of a day: the sun goes down, lamps come on, and by night each land has a sky of its own. At noon the snow is white everywhere.
/// </summary>
static class Skies
{
    /// <summary>When the sun lies lowest, as a share of the day.</summary>
    const float Lowest = 0.79f;

    /// <param name="Dawn">From the end of the night to the morning.</param>
    /// <param name="Dusk">From the afternoon to the blue hour.</param>
    /// <param name="Rise">The low sun, with its strength.</param>
    /// <param name="Afterglow">In the west, until the night has come.</param>
    sealed record Hours(string Night, string Late, string[] Dawn, string Day, string[] Dusk, string Rise, string Fall, string Afterglow, Sky Sky)
    {
        /// <summary>As far as the day is bright around the fire: beyond lies blue shade, and the woods.</summary>
        public float Glade { get; init; } = 24;
        /// <summary>The sun that finds its way to the fire by day.</summary>
        public string Noon { get; init; } = "#FFF0C480";
        public string Afternoon { get; init; } = "#FFE0B4E0";
        /// <summary>The last of the sun.</summary>
        public required string Last { get; init; }
        /// <summary>The air over far land in the last sun.</summary>
        public string Dusky { get; init; } = "#8878F060";
        /// <summary>By day, over all that is far away, and over the houses that don't stand beside the fire.</summary>
        public string Far { get; init; } = "#A8C4FF40";
        public string Near { get; init; } = "#E4ECFF38";
        /// <summary>Over those houses while the sun goes down.</summary>
        public (string Early, string Late) Evening { get; init; } = ("#FFC8A010", "#8878D028");
        /// <summary>And by night.</summary>
        public string Asleep { get; init; } = "#1C2E8838";
        /// <summary>How far aside shadows reach at least.</summary>
        public float LongFall { get; init; }
        /// <summary>And at most.</summary>
        public float MostFall { get; init; } = float.PositiveInfinity;
        /// <summary>How far the sun reaches at least.</summary>
        public float LeastReach { get; init; }
    }

    static Hours Of(int map) => map switch
    {
        // gold is seen best beside blue, by night too
        1 => new("#2C48AA", "#3A56B8", ["#A0AEF0", "#E4C8F8", "#FFECEC"], "#FFFDFA", ["#FFF0E0", "#CCC4F2", "#7884E4", "#5C6CD0"],
            "#FFBCB4A8", "#D8CCFFF8", "#F878A4B0", new()
        {
            Glow = 0.42f, NightReach = 0.66f, Distant = new(0.32f, 0.42f, 0.68f), Moon = Color.Hex("#A8CCFF"), North = Color.Hex("#A4BCFF"), OtherNorth = Color.Hex("#98CCFF"),
            Shade = Color.Hex("#D4E0FF"),
            // rosy gold: under a yellow sun snow would be sand
            Evening = Color.Hex("#CCC8FF"), LongShadows = 1, EveningShadow = Color.Hex("#7C90FF"),
            // straw stays gold in it
            Clear = 0.25f, Shadows = 0.54f,
        })
        {
            Glade = 36, Noon = "#FFFAF0F0", LongFall = 0.7f, MostFall = 0.8f, LeastReach = 23,
            Last = "#D8D0FFF8", Dusky = "#D8C0EC14", Far = "#9CC0FF20", Near = "#E8F0FF14", Evening = ("#FFC8B010", "#9484DC10"), Asleep = "#1C2E8818",
        },
        // blue snow between dark rock, on which warm steps and ways are seen
        2 => new("#2E46AA", "#3C56BA", ["#A4A8EC", "#F4D8EE", "#FFF0F0"], "#FFFFFF", ["#F8F0FC", "#A8B0F4", "#6070DC", "#5068D0"],
            "#FFD0C4A0", "#F4DCECC0", "#B078D070", new()
        {
            // red and blue roofs keep their colours, or both would be lavender
            Clear = 0.7f,
            Glow = 0.34f, Distant = new(0.26f, 0.31f, 0.54f), Moon = Color.Hex("#B4CCFF"), North = Color.Hex("#C8B0F0"), OtherNorth = Color.Hex("#A0CCFF"), IsSplit = true,
            // it sets in the red half, and leaves the blue one to the evening
            Evening = Color.Hex("#F4DCF0"), LongShadows = 0.7f,
            NightReach = 0.57f, Shade = Color.Hex("#D8DCF8"),
        }) { Glade = 38, Noon = "#FFF2D8B8", Last = "#FFE0CCF8", Far = "#D8E2FF24", MostFall = 0.85f },
        // steam and northern lights; the snow is paler than the water, so that only the pools are turquoise, and would be green under a yellow sun
        3 => new("#264A98", "#3056A8", ["#A4CCE4", "#DCF4EA", "#F8FCFA"], "#FFFFFF", ["#F4F4FF", "#B0C0F8", "#647CDC", "#607CD8"],
            "#FFECF090", "#F8E4F8B8", "#D0A4E880", new()
        {
            Glow = 0.28f, Distant = new(0.36f, 0.46f, 0.68f), Moon = Color.Hex("#B0D4FF"), North = Color.Hex("#A8E8EC"), OtherNorth = Color.Hex("#B4DCFF"),
            Flame = Color.Hex("#FFF0DC"), LongShadows = 0.8f, Evening = Color.Hex("#F0D4F8"), EveningShadow = Color.Hex("#6C88F4"),
            NightReach = 0.86f, Shade = Color.Hex("#B4CCF8"),
        }) { Glade = 30, Noon = "#FFF8F4B0", Afternoon = "#FFF2F0C8", Far = "#88A8F044", MostFall = 0.9f, Last = "#DCB0ECB0", Dusky = "#6C70DC38" },
        // embers in the deep blue of the woods
        _ => new("#2A48A8", "#3352B0", ["#94A8EC", "#FCD4D0", "#FFF0E4"], "#FFFFFF", ["#F4F2FF", "#98A8FC", "#5C68DC", "#5C6CD4"],
            "#FFC4A8A0", "#DCC8FF88", "#5C84FFB0", new()
        {
            Distant = new(0.34f, 0.44f, 0.68f), Shade = Color.Hex("#9CB6F4"), Moon = Color.Hex("#9CCBFF"),
            North = Color.Hex("#7CB8FF"), OtherNorth = Color.Hex("#9CA8FF"),
            // lilac: under an orange sun all snow would be sand, and no lamp would be seen on it
            Evening = Color.Hex("#E0D4FF"), LongShadows = 0.9f, EveningShadow = Color.Hex("#6C84F4"),
        }) { Glade = 22, Noon = "#FFFAF0C0", Afternoon = "#FFECECC0", Far = "#88A8F020", Near = "#E4ECFF10", LongFall = 1.2f, MostFall = 1.25f,
            Last = "#C8B4FC90", Dusky = "#5C68DC38", Evening = ("#FFC8A010", "#5068D818") },
    };

    internal static SceneObject Daylight(MapEntity map)
    {
        var hours = Of(map.MapId);
        var (night, late, day) = (Color.Hex(hours.Night), Color.Hex(hours.Late), Color.Hex(hours.Day));
        var (rise, noon, fall, afterglow) = (Color.Hex(hours.Rise), Color.Hex(hours.Noon), Color.Hex(hours.Fall), Color.Hex(hours.Afterglow));
        Color Dawn(int i) => Color.Hex(hours.Dawn[i]);
        Color Dusk(int i) => Color.Hex(hours.Dusk[i]);
        return new("Daylight")
        {
            Components =
            {
                new Light { IsGlobal = true, OuterRadius = hours.Glade, Sky = hours.Sky },
                new GlobalLight2D
                {
                    _longFall = hours.LongFall,
                    _mostFall = hours.MostFall,
                    _leastReach = hours.LeastReach,
                    // rosy in the morning, gold around the fire by day, honey in the afternoon
                    _sun = new((0.225f, rise.WithAlpha(0)), (0.285f, rise), (0.345f, Color.Hex("#FFDCC8A0")), (0.385f, noon), (0.67f, noon),
                        (0.7f, Color.Hex(hours.Afternoon)), (0.73f, fall), (Lowest, Color.Hex(hours.Last)),
                        (0.8f, afterglow.WithAlpha(0)), (0.82f, afterglow), (0.84f, afterglow), (0.92f, afterglow.WithAlpha(0))),
                    gradientLight = new((0, night), (0.19f, late), (0.24f, Dawn(0)), (0.28f, Dawn(1)), (0.31f, Dawn(2)), (0.35f, day),
                        (0.66f, day), (0.7f, Dusk(0)), (0.73f, Dusk(1)), (Lowest + 0.005f, Dusk(2)), (0.81f, Dusk(3)),
                        (0.9f, late), (1, night)),
                },
            },
        };
    }

    /// <summary>Below the land's middle, so that it lies above the snow.</summary>
    static readonly Vector2 Western = new(-24, -0.1f);

    /// <summary>
    /// Snow is blue by itself, and would swallow the last sun: it turns white from the west, and leaves the east to the evening.
    /// Kindle's drifts and rocks would be lost in all of it.
    /// </summary>
    internal static SceneObject Sunset(MapEntity map)
    {
        var strength = Color.White.WithAlpha(map.MapId switch { 0 or 3 => 0.3f, 1 => 0.2f, _ => 0.5f });
        // in Haymoor the snow is white on that side at noon too
        var byDay = Color.Hex("#FCFCFF").WithAlpha(map.MapId == 1 ? 0.9f : 0);
        return new("Sunset")
        {
            Transform = { LocalPosition = Western.At(0) },
            Components =
            {
                new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = new(110, 76), Order = MapLayout.Snow, Color = Color.Clear },
                new Sundown { _inStorm = Color.White.WithAlpha(0),
                    _colors = new((0, Color.Clear), (0.3f, byDay.WithAlpha(0)), (0.36f, byDay), (0.66f, byDay), (0.69f, Color.Hex("#FFF0D8B0") * strength),
                        (0.72f, Color.Hex("#FFF0F4D8") * strength), (Lowest + 0.005f + GlobalLight2D.Lingers, Color.Hex("#F8E8FAD0") * strength),
                        (0.805f + GlobalLight2D.Lingers, Color.Hex("#FFD8E800")), (1, Color.Clear)) },
            },
        };
    }

    /// <summary>Quarrel's snow takes sides too: it is rosy in the west and blue in the east. In Haymoor the fields stay golden at any hour, and by night its ways lead warm to the fire.</summary>
    internal static SceneObject[] Tints(MapEntity map) => map.MapId switch
    {
        // in Kindle the moon finds the open snow in the east too, which is blue by day
        0 => [Mist(new(0, 9), new(78, 8), "#D4E2FF90", "#C0A0E870", "#3C5CC448"),
            Moonshine[0], Tint(new(20.4f, -0.6f), new(23, 17), "#6C94E868", "#9CC0FF00", "#9CC0FF60"),
            // it hangs between the trees in the east
            Mist(new(22.6f, -11.7f), new(15, 4), "#D4E2FF00", "#C8A0E030", "#7C9CF060"),
            // pink where the sun has gone down, and blue on the other side
            Afterglow(new(-25.5f, 1), new(38, 56), "#FFA8D430"), Afterglow(new(22, -2), new(24, 44), "#3C5CE050"),
            // the last of it lies on the drifts before the eastern woods
            Afterglow(new(16, -8), new(26, 12), "#FFA49C90"),
            // the market is the second place to which everybody looks, and whoever queues stands in the light of the kitchen
            Hearth(new(9.4f, 1.7f), new(11, 6.4f)), Hearth(new(-8.2f, -6.6f), new(7, 3.2f)),
            // and before the homes on the hill
            .. new Vector2[] { new(7.4f, 4.9f), new(10.4f, 4.6f), new(13, 5), new(15.6f, 4.6f) }.Select(static at => Tint(at, new(5, 2.2f), "#FFB45800", "#FFB45858", "#FFB458D0"))],
        1 =>
        [
            // before it the wheat stands out
            .. Moonshine, Mist(new(0, 9.5f), new(78, 7), "#DCE8FF38", "#FFB0A884", "#5078DC84"),
            Tinted(new(1.875f, -1.25f), new SpriteRenderer { Sprite = Sprites.Find("Ground/1/Gold") }, "#FFF4D484", "#D0A090D0", "#F4B068A8"),
            Tinted(Vector2.Zero, new SpriteRenderer { Sprite = Sprites.Find("Ground/1/Evening") }, "#FFFFFF00", "#FFFFFFFF", "#FFFFFF00"),
            Hearthlight("#FFC84C28", new(27, 16.5f)), Hearthlight("#FFD84CA0", new(18, 11.4f)), Hearthlight("#FFE06890", new(11, 7)), Deck(),
            // the last sun lies on the western snow, and leaves the eastern farms to their lamps
            Afterglow(new(-19, -5), new(46, 34), "#FFE4E450"), Afterglow(new(6, -12.4f), new(30, 10), "#8C9CF870"),
            Afterglow(new(24, 0), new(30, 46), "#3C5CE030"),
            // but for a last touch of it on the snow before them
            Afterglow(new(13, -10), new(30, 13), "#FFB09C90"), Afterglow(new(20, -5), new(24, 14), "#FFB09CA0"),
            Afterglow(new(20, 3.4f), new(22, 8), "#FFB0A484"),
            // at noon white roofs stand before blue snow
            Shaded(new(-18.5f, 2.6f), new(20, 14)), Shaded(new(-19, -5), new(17, 10)), Shaded(new(-20, 9.4f), new(26, 9)), Shaded(new(17, -12), new(26, 9)),
            Shaded(new(19, 0.6f), new(19, 16)),
            // and the sun lies on the green
            Tint(new(-3.6f, 1.6f), new(17, 9.4f), "#FFF08C58", "#FFF08C00", "#FFF08C00"),
            // where no lantern reaches, what was mown is as blue as the night: half lit, gold is brown
            ByNight(new(-7, -14), new(20, 15)),
            // and the land is darkest where nobody lives
            .. new Vector2[] { new(-25, 7.6f), new(25, 11), new(30, -14), new(-25, -4) }.Select(static at => Tint(at, new(24, 14), "#18287C00", "#18287C00", "#18287CB0")),
            // whoever has a bale to sit on sits in the brightest place but one
            Tint(new(2.2f, -5.9f), new(9, 5.4f), "#FFD46C00", "#FFD46CA0", "#FFC45CD0"),
            OverGrass(new()),
        ],
        // it hangs between the spruces behind Quarrel: towers and roofs stand clear before it
        2 => [Mist(new(0, 7.1f), new(78, 9.4f), "#DCE6FFB8", "#B4A0E888", "#3C5CC478"), Tint(new(-23, -1), new(38, 66), "#FFE8D018", "#C0384810", "#F0503C58"),
            Tint(new(23, -1), new(38, 66), "#78A8FF28", "#E8D4FC48", "#84A8F418"), Hearthlight("#FFDC6878", new(19, 12)),
            // beside the lawn deep blue would be a lake: the evening leaves the snow of the terrace pale
            Tint(new(15.4f, 1.2f), new(19, 12.5f), "#FFF0F400", "#FFF0F4FF", "#94A8F048"),
            // by day the west is cream as far as its woods
            Tint(new(-30, -1), new(36, 66), "#FFECDCA0", "#FFECDC00", "#FFECDC00"),
            // reindeer are brown, and so would be their straw
            Tint(new(-20, -8.3f), new(11, 7), "#FFE4A800", "#FFE4A8FF", "#FFE4A880"),
            // red walls are red before blue snow
            Tint(new(-11.6f, -1.2f), new(24, 9), "#98A8F000", "#98A8F090", "#98A8F000"), Tint(new(-12, 5.6f), new(22, 9), "#98A8F000", "#98A8F060", "#98A8F000"),
            // blue walls before snow in the sun
            Tint(new(16.6f, 0.6f), new(13, 8), "#FFF4E078", "#FFF4E000", "#FFF4E000"),
            // the way to the fire is warm on both sides, down to where the children play
            Hearth(new(-1.5f, -7.1f), new(3, 8.4f)), Hearth(new(1.45f, -7.1f), new(3, 8.4f)),
            // where it begins, the torches at the gate light the snow on which everybody comes in
            Hearth(new(-0.15f, -12.5f), new(8, 4.4f)),
            // around the little one supper is eaten, and at the other one it is cooked
            Hearth(new(-6.5f, -9.1f), new(8.6f, 5)), Hearth(new(5.4f, -9.6f), new(8, 4)),
            // before blue walls blue snow would swallow both; gold on it would be grey
            Tint(new(18, -2.9f), new(8.4f, 3.6f), "#FF8C6400", "#FF8C6468", "#FF8C6484"),
            // the sun goes down on the red side, of course
            Afterglow(new(-26.5f, 7), new(33, 30), "#F4B0D038"), Afterglow(new(-16, -8), new(34, 22), "#E0C8FC48"), Afterglow(new(22, -2), new(34, 44), "#3C58E060")],
        // and the moon finds its open snow in the east, which would be a dark hole
        3 => [Hearthlight("#F8D06088", new(23, 14)), Tinted(Vector2.Zero, new SpriteRenderer { Sprite = Sprites.Find("Ground/3/Evening") }, "#FFFFFF00", "#FFFFFFFF", "#FFFFFF00"), Hearth(new(16.6f, 8.4f), new(9, 5)),
            Tint(new(20.5f, -8), new(19, 18), "#9CC0FF00", "#9CC0FF00", "#9CC0FF60"), Tint(new(1.5f, -12), new(22, 8), "#9CC0FF00", "#9CC0FF00", "#9CC0FF70"),
            Tint(new(-19, -3), new(12, 14), "#9CC0FF00", "#9CC0FF00", "#9CC0FF50"),
            // by day a breath of air lies before the gardens far from it
            Tint(new(21, -0.8f), new(17, 10), "#C8DCFF50", "#C8DCFF00", "#C8DCFF00"), Tint(new(16.6f, 8.6f), new(14, 8), "#C8DCFF50", "#C8DCFF00", "#C8DCFF00"),
            // white spout and handle stand before dark grass, over which fireflies go by night
            Tint(new(0, 4.4f), new(11, 6), "#1C704C70", "#1C704C00", "#1C704C00"), OverGrass(new(3)),
            // far from the fire grass would be as dark as a hole: the last sun still finds it
            Tint(new(11.4f, 4), new(12, 13), "#5CA0AC00", "#5CA0AC00", "#5CA0AC60"),
            Tint(new(9.8f, 2.2f), new(9, 5), "#D8F05C00", "#D8F05C70", "#D8F05C00"), Tint(new(12.4f, 5), new(8, 5), "#B8E06400", "#B8E06498", "#B8E06400"),
            // by day the spring behind the fire stands back
            Tint(new(-1.6f, 9.4f), new(11, 8), "#E8F4F420", "#E8F4F400", "#E8F4F400"),
            // there the bath shines on the snow before it, and the way past the vines is as warm as the others
            Tint(new(7.6f, -8.4f), new(23, 10), "#40D0E800", "#40D0E830", "#40D0E850"), Hearth(new(13.3f, -8), new(5.4f, 5)),
            Hearth(new(17, -8.9f), new(9, 4.2f)), Hearth(new(12, -11.4f), new(7, 3.4f)), LastSunOnGrass(),
            // and so are the garden above it and the walk that leads there from the fire
            Hearth(new(8.6f, -2.6f), new(11, 6)), Hearth(new(7, 1.6f), new(6.4f, 4)),
            // gold lies before each door behind which something burns: kiln, kitchen, healers
            .. new Vector2[] { new(-16.7f, -3.3f), new(-3.6f, -9.2f), new(-13.4f, 3.7f) }.Select(static at => Hearth(at, new(6.4f, 3))),
            // rosy where the sun has gone down, and violet on the other side; between them the one turns into the other
            Afterglow(new(-25.5f, 1), new(34, 56), "#E898D848"), Afterglow(new(-13, -13), new(44, 18), "#C898F440"),
            Afterglow(new(22, -2), new(24, 44), "#5C60E030"), Afterglow(new(16, -4), new(16, 20), "#F0A8D058"),
            Afterglow(new(5, -13.5f), new(40, 13), "#B8A4F460"), Afterglow(new(8, 11), new(40, 9), "#B8A4F460")],
        _ => [],
    };

    static SceneObject OverGrass(Fireflies fireflies)
    {
        (fireflies.Order, fireflies.IsBright, fireflies.Color) = (-1, true, Color.Clear);
        return new("Fireflies") { Components = { fireflies, new Sundown { _inStorm = Color.White.WithAlpha(0),
            _colors = new((0, Color.White), (0.24f, Color.White), (0.28f, Color.White.WithAlpha(0)), (0.74f, Color.White.WithAlpha(0)), (0.77f, Color.White), (1, Color.White)) } } };
    }

    /// <summary>The lawn behind Quarrel's castle has its share of the fire, as far as it reaches: it would be grey there.</summary>
    internal static SceneObject BehindCastle =>
        Tinted(Vector2.Zero, new SpriteRenderer { Sprite = Sprites.Find("Ground/2/Firelit") }, "#D8B85800", "#D8B8586C", "#1C808C78");

    /// <summary>Over the great stairs of Quarrel when the lamps come on. What those lay on the stones is added to it.</summary>
    internal static Sundown OnStairs => new() { _inStorm = Color.Hex("#A0A0E0"),
        _colors = new((0, Violet), (0.24f, Violet), (0.3f, Lilac.WithAlpha(0)), (0.7f, Lilac.WithAlpha(0)), (0.735f, Lilac), (0.78f, Lilac),
            (0.83f, Violet), (1, Violet)) };
    static readonly Color Lilac = Color.Hex("#CCB8D4"), Violet = Color.Hex("#8C84B4");

    /// <summary>Before all that stands behind a line across the land.</summary>
    static SceneObject Mist(Vector2 at, Vector2 size, string inSun, string inDusk, string byNight)
    {
        var mist = Tint(new(0, 2.7f), size, inSun, inDusk, byNight);
        mist.Get<SpriteRenderer>()!.Order = 0;
        return new SceneObject("Mist") { Transform = { LocalPosition = at.At(0) }, Components = { new SortingGroup() } }.With(mist);
    }

    /// <summary>Where so much else shines, gold in Haymoor, lamps in Quarrel and water in Warmwater, the one fire still lights more of the land than anything.</summary>
    static SceneObject Hearthlight(string color, Vector2 size)
    {
        // behind the lamps, the brook and the carpet, which keep their colours
        var light = SpotLight2D.Aura(size, new(0, 0.1f), color);
        return new SceneObject("Hearthlight") { Components = { new Fire { objs = [light] } } }.With(light);
    }

    /// <summary>
    /// Grass turns to gold when snow turns rosy, and is as cool as the shade once that is violet, or both would be grey.
    /// Above what the fire does to it, and below all ways.
    /// </summary>
    static SceneObject LastSunOnGrass() => new("Evening")
    {
        Transform = { LocalPosition = new(0, -0.02f, 0) },
        Components = { new SpriteRenderer { Sprite = Sprites.Find("Ground/3/Green"), Order = -203, Color = Color.Clear },
            new Sundown { _inStorm = Color.White.WithAlpha(0), _colors = new((0, Gold.WithAlpha(0)), (0.69f, Gold.WithAlpha(0)), (0.74f, Gold.WithAlpha(0.5f)),
                (0.77f, Gold.WithAlpha(0.4f)), (0.8f, Cool.WithAlpha(0.7f)), (0.83f, Cool.WithAlpha(0.6f)), (0.88f, Cool.WithAlpha(0)), (1, Cool.WithAlpha(0))) } },
    };
    static readonly Color Gold = Color.Hex("#A0F0B8"), Cool = Color.Hex("#74F0E0");

    /// <summary>Around Haymoor's furnace, above all that its fire lays on the ground.</summary>
    static SceneObject Deck()
    {
        var boards = new SceneObject("Boards") { Transform = { LocalPosition = new(0, -0.5f, 0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Ground/1/Deck"), Order = -1, IsBright = true }, new Lamplight() } };
        return new SceneObject("Deck") { Components = { new Fire { objs = [boards] } } }.With(boards);
    }

    /// <summary>The moon stands in the north-west: there snow is paler by night, and violet where the land turns away from it.</summary>
    static SceneObject[] Moonshine => [Tint(new(-19, 6), new(44, 34), "#9CC0FF00", "#9CC0FF00", "#9CC0FF58"), Tint(new(20, -4.6f), new(46, 38), "#6C94F000", "#6C94F000", "#6C94F058")];

    /// <summary>On snow alone: grass would be brown in it.</summary>
    static SceneObject Afterglow(Vector2 at, Vector2 size, string color)
    {
        var (full, none) = (Color.Hex(color), Color.Hex(color).WithAlpha(0));
        return new("Afterglow")
        {
            Transform = { LocalPosition = at.At(0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = size, Order = -1, IsBright = true, Color = Color.Clear },
                new Sundown { _inStorm = Color.White.WithAlpha(0), _colors = new((0, none), (0.74f, none), (0.785f, full), (0.815f, full), (0.87f, none), (1, none)) } },
        };
    }

    static SceneObject Hearth(Vector2 at, Vector2 size) => Tint(at, size, "#FFB45800", "#FFB45880", "#FFB458A0");

    static SceneObject Shaded(Vector2 at, Vector2 size) => Tint(at, size, "#6C94E868", "#6C94E800", "#6C94E800");

    static SceneObject ByNight(Vector2 at, Vector2 size) => Tint(at, size, "#3044B800", "#3044B800", "#3044B8F0");

    /// <summary>In storms there is none.</summary>
    static SceneObject Tint(Vector2 at, Vector2 size, string inSun, string inDusk, string byNight) =>
        Tinted(at, new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = size }, inSun, inDusk, byNight);

    static SceneObject Tinted(Vector2 at, SpriteRenderer picture, string inSun, string inDusk, string byNight)
    {
        var (day, dusk, night) = (Color.Hex(inSun), Color.Hex(inDusk), Color.Hex(byNight));
        (picture.Order, picture.IsBright, picture.Color) = (-1, true, Color.Clear);
        return new("Tint")
        {
            Transform = { LocalPosition = at.At(0) },
            Components = { picture, new Sundown { _inStorm = Color.White.WithAlpha(0),
                _colors = new((0, night), (0.24f, night), (0.34f, day), (0.68f, day), (0.74f, dusk), (0.795f, dusk), (0.83f, night), (1, night)) } },
        };
    }

    /// <summary>Far from the village the air itself is seen, in the colour of the hour.</summary>
    internal static SceneObject Distance(MapEntity map, Vector2 land)
    {
        const string night = "#2E48A870", evening = "#3C54B870";
        var (day, dusky) = (Of(map.MapId).Far, Of(map.MapId).Dusky);
        return new("Distance")
        {
            Components =
            {
                new FarAir(land, map.MapId == 1 ? 0.56f : 0.3f) { IsBright = true, Color = Color.Clear },
                new Sundown { _colors = new((0, Color.Hex(night)), (0.24f, Color.Hex("#7C94E860")), (0.3f, Color.Hex("#D8C0F448")), (0.36f, Color.Hex(day)),
                    (0.66f, Color.Hex(day)), (0.72f, Color.Hex("#F4C8E058")), (0.77f + GlobalLight2D.Lingers, Color.Hex(dusky)), (0.82f + GlobalLight2D.Lingers, Color.Hex(evening)),
                    (1, Color.Hex(night))) },
            },
        };
    }

    /// <summary>Many houses stand around the fire, which is to be seen first: their lamps burn low there, and the air behind it glows.</summary>
    internal static bool IsCrowded(int map) => map < 2;

    /// <summary>Where it is crowded, a breath of air lies before all houses but those beside the fire.</summary>
    internal static SceneObject[] Calm(MapEntity map) => !IsCrowded(map.MapId) ? [] :
    [
        new("Calm")
        {
            Transform = { LocalPosition = new(1, 0, 0) },
            Components =
            {
                new StillAir(Sprites.Find(map.MapId == 1 ? "Effect/Clearing1" : "Effect/Clearing")!, new(150, 96)) { IsBright = true, Color = Color.Clear },
                new Sundown { _colors = new((0, Color.Hex(Of(map.MapId).Asleep)), (0.24f, Color.Hex(Of(map.MapId).Asleep)), (0.36f, Color.Hex(Of(map.MapId).Near)),
                    (0.66f, Color.Hex(Of(map.MapId).Near)), (0.74f, Color.Hex(Of(map.MapId).Evening.Early)), (0.775f, Color.Hex(Of(map.MapId).Evening.Late)),
                    (0.82f, Color.Hex(Of(map.MapId).Asleep)), (1, Color.Hex(Of(map.MapId).Asleep))) },
            },
        },
    ];

    /// <summary>By day they lie in the same shade as the woods of the land itself. The moon finds their tops where the village's lights end: the land goes on there.</summary>
    internal static Sundown Woods(int map) => new() { _inStorm = Color.Hex("#7C90D8"),
        _colors = new((0, Moonlit), (0.19f, Moonlit), (0.24f, Color.Hex("#7C90E0")), (0.28f, Color.Hex("#B8B0E4")), (0.35f, Hazy(map)), (0.66f, Hazy(map)),
            // in Kindle they are still green when the snow is rosy
            (0.705f, Color.Hex(map == 0 ? "#E4D0E8" : "#B4B4F4")), (0.738f, Color.Hex(map == 0 ? "#C8B4D8" : "#98A4F0")),
            (0.785f + GlobalLight2D.Lingers, Color.Hex(map == 0 ? "#9C90CC" : "#6886E0")),
            (0.815f + GlobalLight2D.Lingers, Color.Hex("#5478D4")), (0.9f, Moonlit), (1, Moonlit)) };
    static readonly Color Moonlit = Color.Hex("#3654A6");

    /// <summary>Over the spruces around Quarrel: their snow is rosy in the west and lilac in the east when the sun goes down. By night one moon shines on all of Kindle's.</summary>
    internal static Sundown Spruces(Vector2 at)
    {
        var east = Math.Clamp(at.X / 26 + 0.5f, 0, 1);
        var map = DataManager.Base.Map.Data.MapId;
        // past those in Quarrel's front corner, and past the largest of Kindle, one looks at the bright village
        var near = map switch { 0 => Math.Clamp(-at.Y / 5 - 1.1f, 0, 1), 2 => Math.Clamp(-at.Y / 4 - 2.2f, 0, 1), _ => 0 };
        Color Between(string west, string other) => Color.Lerp(Color.Hex(west), Color.Hex(other), east) * Color.Lerp(Color.White, Foreground, near);
        var (day, low, last, blue, night) = (Between("#FFE8EC", "#CCDCFF"), Between("#FCDCE8", "#DCD8FC"), Between("#E0A4C8", "#9890E0"), Between("#8C78C8", "#6C80D8"), map == 2 ? Between("#803C84", "#344C9C") : Color.Hex("#344C9C"));
        return new() { _inStorm = Color.Hex("#7C90D8"),
            _colors = new((0, night), (0.19f, night), (0.24f, blue), (0.29f, last), (0.35f, day), (0.67f, day), (0.73f, low),
                (0.78f + GlobalLight2D.Lingers, last), (0.81f + GlobalLight2D.Lingers, blue), (0.9f, night), (1, night)) };
    }

    static readonly Color Foreground = Color.Hex("#7E98C4");

    /// <summary>Over the old trees that frame Haymoor: one colour for all of them, or the low sun would turn the snow on some to sand.</summary>
    internal static Sundown Framing => new() { _inStorm = Color.Hex("#7C90D8"),
        _colors = new((0, Plum), (0.19f, Plum), (0.24f, Color.Hex("#6C78C0")), (0.28f, Color.Hex("#A898C8")), (0.35f, Color.Hex("#DCC8E0")),
            (0.66f, Color.Hex("#DCC8E0")), (0.73f, Color.Hex("#D0ACC0")), (0.785f, Color.Hex("#AC84B4")), (0.82f, Color.Hex("#6C5C9C")), (0.9f, Plum), (1, Plum)) };
    static readonly Color Plum = Color.Hex("#50488C");

    /// <summary>Over those between its fields, which are a deep russet before blue snow.</summary>
    internal static Sundown Leaves => new() { _inStorm = Color.Hex("#A0A0E0"),
        _colors = new((0, Mulberry), (0.19f, Mulberry), (0.3f, Color.Hex("#E0B8C0")), (0.36f, Color.Hex("#DCD0E0")), (0.68f, Color.Hex("#DCD0E0")), (0.735f, Color.Hex("#FFCCB0")),
            (0.79f, Color.Hex("#F0B094")), (0.83f, Color.Hex("#8C6C94")), (0.9f, Mulberry), (1, Mulberry)) };
    static readonly Color Mulberry = Color.Hex("#74609C");

    /// <summary>Haymoor's wheat is the last to keep the sun, and then goes to sleep before the village does.</summary>
    internal static Sundown Ears => Straw("#F8D4B0", "#E4B490", Color.Hex("#8070A4"));
    /// <summary>What stands before it is nearer to the fire.</summary>
    internal static Sundown Sheaves => Straw("#F8DCC8", "#ECC8C0", Color.Hex("#806068"));

    /// <summary>What lies beside a fire burns in its colour all night.</summary>
    internal static Sundown Hay => Straw("#F8DCBC", "#F0C8A4", Color.Hex("#E4B890"));

    static Sundown Straw(string inDusk, string late, Color asleep) => new() { _inStorm = Windswept,
        // what shines on it by night comes and goes slowly
        _colors = new((0, asleep), (0.2f, asleep), (0.245f, Color.Hex("#B49CA8")), (0.29f, Color.Hex("#F8CCB8")), (0.32f, Color.White),
            (0.69f, Color.White), (0.735f, Color.Hex(inDusk)), (0.785f, Color.Hex(late)), (0.826f, Color.Hex("#8C7490")), (0.86f, asleep), (1, asleep)) };

    /// <summary>But for the ears and leaves that the last sun still finds.</summary>
    internal static SceneObject LastSun(string piece) => new("Rim")
    {
        Components = { new SpriteRenderer { Sprite = Sprites.Find($"Land/{piece}/Rim"), Order = 2, IsBright = true, Color = Color.Clear },
            new Sundown { _inStorm = Unseen, _colors = new((0, Unseen), (0.69f, Unseen), (0.74f, Rim), (0.8f, Rim), (0.84f, Unseen), (1, Unseen)) } },
    };
    static readonly Color Unseen = Color.White.WithAlpha(0), Rim = Color.White.WithAlpha(0.3f);
    static readonly Color Windswept = Color.Hex("#7C7094");

    /// <summary>The colours of what isn't to take those of the sky around it, from sunrise on.</summary>
    static Sundown Own(string early, Color byDay, string inDusk, string late, (float From, string Color) last, (float From, string Color) night)
    {
        var dark = Color.Hex(night.Color);
        return new() { _inStorm = Color.Hex("#A0A0E0"), _colors = new((0, dark), (0.19f, dark), (0.3f, Color.Hex(early)), (0.36f, byDay), (0.69f, byDay),
            (0.74f, Color.Hex(inDusk)), (0.785f, Color.Hex(late)), (last.From, Color.Hex(last.Color)), (night.From, dark), (1, dark)) };
    }

    /// <summary>Over the cherries beside Warmwater's bath: a low sun would turn one side of them to orange, and the shade the other to violet.</summary>
    internal static Sundown Petals => Own("#F0D0E8", Color.White, "#ECC0D0", "#D8A0C8", (0.81f, "#B890CC"), (0.86f, "#6C60AC"));

    /// <summary>Over the animals at the edge of Kindle's woods, which keep their own colours when the snow around them is violet.</summary>
    internal static Sundown Furs => Own("#F0D0D8", Color.White, "#FFDCCC", "#F4C0B4", (0.82f, "#C8A0BC"), (0.88f, "#8C84C0"));

    /// <summary>Over those who fish on Kindle's lake: they are lit by their own lantern, and blue only by night.</summary>
    internal static Sundown Fishing => Own("#FCE4E4", Color.White, "#FFECE4", "#F8DCDC", (0.82f, "#E4CCD8"), (0.88f, "#C8BCD8"));

    /// <summary>Over Warmwater's baths, and all who sit in them.</summary>
    internal static Sundown Soaking(Color byDay) => Own("#E0D0E0", byDay, "#E4D0DC", "#B8B0DC", (0.81f, "#9C98D0"), (0.86f, "#7C84C4"));

    /// <summary>Nearly white by day, lilac while the sun is low, and blue in the moonlight.</summary>
    internal static Sundown OnHeights => new() { _inStorm = Color.White.WithAlpha(0),
        _colors = new((0, Color.Hex("#A8C4FFE0")), (0.24f, Color.Hex("#A8C4FFE0")), (0.29f, Color.Hex("#FFD8D8D8")), (0.36f, Color.Hex("#FFFAF080")),
            (0.66f, Color.Hex("#FFFAF080")),
            (0.73f, Color.Hex("#ECDCFCC0")), (0.79f, Color.Hex("#DCC8F8C0")), (0.83f, Color.Hex("#A8C4FFE0")), (1, Color.Hex("#A8C4FFE0"))) };

    /// <summary>The village lies in the sun, and the woods around it in the shade: rosy before golden leaves, and green where the ground is warm.</summary>
    internal static Color Shade(int map) => Color.Hex(map switch { 1 => "#C8BCE0", 3 => "#B4CCF2", _ => "#A9BCEE" });
    static Color Hazy(int map) => Color.Hex(map switch { 1 => "#DCC6DC", 3 => "#CCE0F6", 0 => "#F0F4FF", 2 => "#DCE6FF", _ => "#9CBAFF" });

    static bool IsEast(Vector2 at) => at.X > 0;

    /// <summary>In Quarrel nobody wants the lamps that they have across the stream: amber in the west, gold in the east.</summary>
    internal static Color Lamp(Vector2 at) => Color.Hex(IsEast(at) ? "#FFD08A" : "#FFAC74");
    internal static Color Flame(Vector2 at) => Color.Hex(IsEast(at) ? "#FFE8A8F0" : "#FFC088F0");
}
