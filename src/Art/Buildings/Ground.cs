using System.Globalization;

namespace Brindlemoor.Art;

/// <summary>
/// The ground of a village, drawn for the places of its buildings: drifts and hollows, a plaza around the furnace, streets
/// before the doors. Its points say what stands on it: "Pine0 17" is a Land/Pine0.
/// </summary>
public sealed partial class Ground
{
    /// <summary>Pixels of a world unit.</summary>
    const double Unit = 80;
    /// <summary>Land beyond the outermost houses, so that the camera never sees the end.</summary>
    const double Margin = 900;
    /// <summary>From the middle of a house to the street before it.</summary>
    const double Front = 128;

    /// <summary>What gives each land its own face.</summary>
    /// <param name="Clear">The ground of the village.</param>
    /// <param name="Trees">The trees of the land, the one that stands for it first.</param>
    /// <param name="Woods">Whole groups, for the land around.</param>
    /// <param name="Finds">Pieces that stand alone here and there.</param>
    /// <param name="Small">What is found between them all.</param>
    public sealed record Land(string Clear, string Drift, string Hollow, string Path, string PathEdge, string[] Trees, string[] Woods, string[] Finds, string[] Small)
    {
        /// <summary>The land around where it isn't the village's own colour in the dusk.</summary>
        public string? Far { get; init; }
        /// <summary>Stands beside the furnace, in the first picture that anybody sees of the village.</summary>
        public string? Landmark { get; init; }
        /// <summary>Larger things that the land itself has put between the houses.</summary>
        public string[] Clusters { get; init; } = [];
        /// <summary>How many of its open places are large enough to be seen from afar.</summary>
        public int Glades { get; init; }
        /// <summary>Hot water lies around the plaza.</summary>
        public bool Moat { get; init; }
        /// <summary>What homes are covered with, where it isn't what the first village had. Nothing else in the village is.</summary>
        public Tone? Roof { get; init; }
        /// <summary>What every other home is covered with, where neighbours can't agree.</summary>
        public Tone? OtherRoof { get; init; }
        /// <summary>The roofs below which people work, eat and are healed.</summary>
        public Tone Work { get; init; } = Pal.Red;
        /// <summary>What lies under the snow, and what blooms there.</summary>
        public string Grass { get; init; } = "";
        public string Mud { get; init; } = "";
        public string[] Blooms { get; init; } = [];

        /// <summary>The land around, as far as anybody looks: it lies in the dusk, and the village in its own light.</summary>
        public string Plain => Far ?? Pal.Mix(Clear, Clear[1] > Clear[5] ? Pal.Ink : "#3E68BE", Clear[1] > Clear[5] ? 0.24 : 0.4);
    }

    /// <summary>In Quarrel half of them wanted the one colour and half the other.</summary>
    internal static readonly Tone Scarlet = new("#F58B78", "#D3443F", "#98303F", "#5A1D38"), Azure = new("#8EC0FF", "#417FE2", "#2C59B2", "#213A7C");
    /// <summary>Over the homes of the east: deep enough to be seen between the snow on them and the snow around.</summary>
    internal static readonly Tone EastRoof = new("#5C8AE4", "#2C58B4", "#21438C", "#1A2E68");
    /// <summary>The one thing that both sides use; neither gave way, so it is both colours at once.</summary>
    static readonly Tone Plum = new("#D9A6DC", "#A566B4", "#75468F", "#472B62");
    /// <summary>Workshops lean to the side on which they stand.</summary>
    internal static readonly Tone WestWork = Pal.Mix(Plum, Scarlet, 0.62), EastWork = Pal.Mix(Plum, Azure, 0.62);
    /// <summary>The two smiths of the east share a yard, and would have no other colour.</summary>
    internal static readonly Tone SmithBlue = new("#5E8EF0", "#2B58BD", "#20428F", "#1B2F6C");
    /// <summary>What Haymoor paints its houses with.</summary>
    internal static readonly Tone HouseRed = new("#D47C6C", "#B04A48", "#82343F", "#562035");

    /// <summary>Haymoor sleeps under straw that many winters have browned, works under boards that still smell of resin, and gets well under copper that has long been green.</summary>
    internal static readonly Tone Thatch = new("#E8CFA0", "#C69C68", "#9C7454", "#5E4444") { IsThatch = true }, WorkRoof = new("#E8C8A0", "#CC9A6E", "#A06C4C",
        "#6A4234"), OldCopper = new("#A8D4C8", "#6CA8A2", "#4A7F8A", "#33586C");
    /// <summary>Every other home there is as white as milk.</summary>
    internal static readonly Tone HouseWhite = new("#FFFBEE", "#F6E6CE", "#B8A0AC", "#75586A");

    public static readonly Dictionary<int, Land> Lands = new()
    {
        [0] = new("#DCE7F6", "#FBFCFF", "#AFC9E8", "#DDC5AE", "#A7A2B4", ["Elder"], ["Wood30", "Wood31"], [], ["Mound0", "Mound1"])
            { Landmark = "GreatFir", Glades = 1, Clusters = ["Firs0a", "Firs0b", "Firs1a", "Firs1b", "Firs2a", "Firs2b"], Grass = "#A3D07C", Mud = "#B0A090", Far = "#A4B6DF" },
        [1] = new("#E5EAF3", "#FFFEFC", "#D3DFEE", "#DDBF9C", "#AD9682", ["Poplar1"], ["Wood6", "Wood7"], [], ["Mound1", "Mound0"])
            { Landmark = "Windmill", Clusters = ["Poplars0a", "Poplars0b", "Poplars1a", "Poplars1b", "Poplars2a", "Poplars2b"], Grass = "#B9D070", Mud = "#C2AA84",
                Far = "#9DADD8", Roof = Thatch, Work = OldCopper },
        [2] = new("#DFE7F7", "#FBFDFF", "#B4C4EC", "#D0B099", "#A18FA6", ["Spruce2", "Spruce"], ["Wood32", "Wood33"], [], ["Mound1", "Mound0"])
            { Landmark = "Quarrellers", Glades = 1, Clusters = ["Spruces0a", "Spruces0b", "Spruces1a", "Spruces1b", "Spruces2a", "Spruces2b"], Grass = "#A8D67E",
                Mud = "#B9A79C", Far = "#B4C6E8", Roof = Scarlet, OtherRoof = EastRoof, Work = Plum, Blooms = ["Heather"] },
        [3] = new("#DEEBF8", "#FBFDFF", "#B0CEF0", "#E2C4A6", "#AE9CA6", ["Willow2"], ["Wood34", "Wood35"], [], ["Mound1", "Mound0"])
            { Landmark = "Blossoms", Clusters = ["Crowns0a", "Crowns0b", "Crowns0c", "Crowns1a", "Crowns1b", "Crowns1c", "Crowns2a", "Crowns2b", "Crowns2c"], Moat = true,
                Grass = "#8CCB7E", Mud = "#B3A586", Far = "#B2CBEC", Roof = new("#F9AC7C", "#E27A48", "#AE543C", "#6E322E"),
                Work = new("#4E9FB4", "#257088", "#18506C", "#113850") },
        [100] = new("#BCC77E", "#CBD490", "#A9B56C", "#E0C797", "#A39A63", ["Larch", "Bush1", "Larch", "Pine0"], ["Wood2"],
            ["Pumpkins", "Haycart", "Sunflower", "Fence0", "Stump", "Larch", "Barrels"], ["Grass", "Bush1", "Mound1", "Grass"]),
        [200] = new("#8D7F8B", "#9B8D98", "#7C6E7C", "#B59A90", "#6B5C6B", ["Rock2", "DeadTree", "Rock0"], ["Wood3"],
            ["Lava", "Rock0", "Bones", "Lava", "Rock2", "Crates"], ["Rock1", "Mound1", "Twigs", "Rock1"]),
        [300] = new("#BBE0B4", "#CDEBC6", "#A5D0A4", "#EBD9C3", "#93B59C", ["Pine1", "Cloud", "Bush1", "Blossom"], ["Wood5", "Wood1"],
            ["Cloud", "Pond", "Cloud", "Rock1", "Iris", "Cloud"], ["Mound0", "Bush1", "Mound1", "Iris"]),
        [400] = new("#EBD6A6", "#F4E3BC", "#DDC48E", "#C9A679", "#B39A72", ["Palm", "Bush0", "Palm", "Rock1"], ["Wood4"],
            ["Pond", "Barrels", "Palm", "Rock0", "Crates", "Reeds"], ["Mound0", "Grass", "Rock1", "Mound1"]),
        [500] = new("#86A177", "#94AE83", "#748F68", "#B3A287", "#647B5C", ["Pine0", "DeadTree", "Bush1", "Pine1"], ["Wood0", "Wood1"],
            ["Toadstool", "Pumpkins", "Stump", "Toadstool", "DeadTree", "Pond"], ["Grass", "Bush1", "Mound1", "Toadstool"]),
        [600] = new("#A9ADE0", "#B9BCEA", "#989CD2", "#D9C6DC", "#8487BD", ["Blossom", "Bush1", "Blossom", "Pine1"], ["Wood5"],
            ["Rose", "Iris", "Pond", "Rose", "Blossom", "Lamp"], ["Bush1", "Mound0", "Iris", "Mound1"]),
        [700] = new("#BC8A78", "#C99A87", "#A87766", "#DDBB9C", "#8C6158", ["Rock2", "DeadTree", "Rock0"], ["Wood3"],
            ["Bones", "Lava", "Rock0", "Bones", "Rock1", "Lava"], ["Rock1", "Mound1", "Twigs", "Rock1"]),
    };

    /// <summary>Side villages are numbered in steps of a hundred, in the order of the themes.</summary>
    public static string? Theme(int map) => map < 100 ? null : Pal.Themes[map / 100 - 1].Name;

    readonly P[] _houses, _homes, _gardens, _mills, _barns;
    readonly List<P[]> _streets = [];
    int[] _busy = [];
    readonly Land _land;
    readonly double _w, _h;
    readonly int _map;

    Ground(int map, (string Kind, P At)[] houses)
    {
        (_map, _land) = (map, Lands[map]);
        _houses = [.. houses.Select(h => h.At)];
        _homes = [.. houses.Where(h => Furnished.Contains(h.Kind) || map < 2 && h.Kind == Pasture).Select(h => h.At)];
        _mills = map == 0 ? [.. houses.Where(h => h.Kind == Sawmill).Select(h => h.At)] : [];
        _barns = [.. houses.Where(h => h.Kind == HayBarn).Select(h => h.At)];
        _gardens = [.. houses.Where(h => h.Kind == Garden).Select(h => h.At + FriendsGarden.Middle)];
        _w = 2 * (_houses.Max(p => Math.Abs(p.X)) + Margin);
        _h = 2 * (_houses.Max(p => Math.Abs(p.Y)) + Margin);
        Streets();
    }

    /// <summary>The numbers of those kinds of buildings in the table of places.</summary>
    const string Garden = "136", Sawmill = "2", Pasture = "6", Canteen = "4", HayBarn = "9", StonePit = "15";
    /// <summary>Homes, the canteen and the hospital, with beds and benches around them.</summary>
    static readonly string[] Furnished = ["3", "4", "8"];

    /// <summary>The places of a map's buildings with their ids and kinds, in pixels from the middle, y down.</summary>
    public static IEnumerable<(int Id, string Kind, P At)> Places(int map)
    {
        using var stream = typeof(Ground).Assembly.GetManifestResourceStream("Tables/BuildConstruction.csv") ?? throw new InvalidOperationException("The table of places is missing.");
        using var text = new StreamReader(stream);
        string[] head = [.. text.ReadLine()!.Split(',').Select(c => c.Split(':')[0])];
        int Column(string name) => Array.IndexOf(head, name);
        while (text.ReadLine() is { Length: > 0 } line)
        {
            string[] cells = line.Split(',');
            if (cells[Column("MapId")] != map.ToString(CultureInfo.InvariantCulture)) continue;
            double[] at = [.. cells[Column("Position")].Split(';').Select(v => double.Parse(v, CultureInfo.InvariantCulture))];
            yield return (int.Parse(cells[Column("ConstructionId")], CultureInfo.InvariantCulture), cells[Column("Source")], new P(at[0] * Unit, -at[1] * Unit));
        }
    }

    public static Pic Draw(int map) => Of(map).Draw();

    /// <summary>In the order of their ids: the land stays as it is when they are built in another one.</summary>
    static Ground Of(int map) => new(map, [.. Places(map).OrderBy(static p => p.Id).Select(static p => (p.Kind, p.At))]);

    /// <summary>
    /// The colour of the land around, as a swatch to be stretched. Its points are the paths, for those who walk on them:
    /// "Way 3 0", "Way 3 1" and on lie along the fourth, measured from the middle of the map; "Cliff 0 0" and on along rock that nobody climbs, through wheat that nobody treads down, and along the walls of fields and the fence of the sheep;
    /// "Water 0 0" and on lie around water on which nobody can walk; snow glitters at each "Glint".
    /// </summary>
    public static Pic Plain(int map)
    {
        const double size = 16;
        var p = new Pic(size, size).Fill(G.Rect(0, 0, size, size), Lands[map].Plain);
        var ground = Of(map);
        var ways = ground._streets.Select(ground.Climb).Concat(ground._houses.Select(h => new[] { h + new P(-40, 50), h + new P(-24, Front) }))
            .Select(static way => Along(way).ToArray()).SelectMany(way => new[] { way.TakeWhile(q => !ground.IsBehindRoof(q)), way.SkipWhile(q => !ground.IsBehindRoof(q))
                .SkipWhile(ground.IsBehindRoof) }).Select(static way => way.ToArray()).Where(static way => way.Length > 0);
        foreach (var (way, steps) in ways.Index())
            for (int i = 0; i < steps.Length; i++) p.Points[$"Way {way} {i}"] = steps[i] + new P(size / 2, size / 2);
        foreach (var (n, edge) in ground.Cliffs.SelectMany(cliff => new[] { 0.16, 0.8 }.Select(down => cliff.Select(q => q + new P(0, Drop * down)).ToArray()))
            .Concat(ground.Waters()).Concat(ground.Untrodden).Concat(ground.Pales).Concat(ground.Steep).Concat(ground.Steam).Concat(ground.Walls).Index())
            for (int i = 0; i < edge.Length; i++) p.Points[$"Cliff {n} {i}"] = edge[i] + new P(size / 2, size / 2);
        foreach (var (n, shore) in ground.Shores.Index())
            for (int i = 0; i < shore.Length; i++) p.Points[$"Water {n} {i}"] = shore[i] + new P(size / 2, size / 2);
        // it glitters most where the sun falls on a slope
        foreach (var (n, (at, half, seed)) in ground.Dunes.Index())
            for (int k = 0; k < 5; k++)
            {
                double t = 0.3 * k - 0.7;
                P back = at + new P(half * t, -0.3 * half * Swell(t) - 10 - 36 * ground.Chance(seed + k * 7));
                if (!IsMelted(back)) p.Points[$"Glint {n} {k}"] = back + new P(size / 2, size / 2);
            }
        for (int i = 0; i < 300 && map < 100; i++)
        {
            P q = new((Halton(i + 5, 2) - 0.5) * (ground._w - 900), (Halton(i + 5, 3) - 0.5) * (ground._h - 700));
            if (ground.IsOpenSnow(q) && !IsMelted(q)) p.Points[$"Glint {i}"] = q + new P(size / 2, size / 2);
        }
        return p;
    }

    /// <summary>Where the furnace leaves no snow that could glitter.</summary>
    static bool IsMelted(P q) => new P(q.X / 720, q.Y / 520).Length <= 1;

    /// <summary>Places on the curve that is drawn through the points.</summary>
    internal static IEnumerable<P> Along(P[] p, int steps = 5)
    {
        yield return p[0];
        for (int i = 0; i + 1 < p.Length; i++)
        {
            P a = p[Math.Max(0, i - 1)], b = p[i], c = p[i + 1], d = p[Math.Min(p.Length - 1, i + 2)];
            for (int n = 1; n <= steps; n++)
            {
                double t = (double)n / steps;
                yield return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5;
            }
        }
    }

    /// <summary>Snow on which people come and go.</summary>
    const string Trodden = "#D5DDEF";

    /// <summary>Trodden snow around a house, with the steps of those who come and go; where the furnace has melted it, beaten earth.</summary>
    public static Pic Yard(int map, bool isBare)
    {
        var land = Lands[map];
        // rock and water leave less room in Quarrel and Warmwater
        double wide = map switch { 2 => 0.86, 3 => 0.76, _ => 1 };
        P at = new(290, 150);
        // in Haymoor it runs out into the fields
        void Layer(Pic p, double more, P moved, int seed, string colour) =>
            p.Fill(Rough(at + moved, (206 + more) * wide, (92 + more * 0.5) * wide, seed, 0.07),
                map == 1 ? Defs.Radial((0, colour, 1), (0.6, colour, 0.9), (1, colour, 0)) : colour);
        var yard = new Pic(2 * at.X, 2 * at.Y);
        if (isBare && map == 1)
        {
            // trodden by all who come and go, and strewn with straw
            P before = at + new P(30, 26);
            yard.Fill(Rough(before, 218, 108, 3, 0.05), "#C49A70").Fill(Rough(before + new P(0, 3), 212, 104, 3, 0.05), land.Path);
            Straws(yard, 60, (turn, far) => before + new P(Math.Cos(turn * Math.Tau) * 186, Math.Sin(turn * Math.Tau) * 88) * far);
            return yard;
        }
        // in Kindle the fire lays no earth bare
        if (isBare && map > 0 || map >= 100)
        {
            Layer(yard, -26, new(6, 12), map + 2, Pal.Mix(land.Path, land.PathEdge, 0.35));
            Layer(yard, -34, new(8, 16), map + 5, map < 100 ? Pal.Mix(land.Path, land.Clear, 0.2) : land.Path);
            return yard;
        }
        // Quarrel's lie on rosy snow as well as on blue
        var (trodden, step) = map == 2 ? ("#E4DAE9", "#BCB2DA") : (Trodden, "#AEBFE4");
        Layer(yard, -6, new(8, 14), map + 5, trodden);
        for (int i = 0; i < 26; i++)
        {
            double turn = i * 2.4, far = 0.9 + 0.3 * Halton(i + 3, 3);
            P on = at + new P(8 + Math.Cos(turn) * 206 * wide * far, 14 + Math.Sin(turn) * 90 * wide * far);
            // beside Haymoor's hospital the lawn begins
            if (map == 1 && Math.Sin(turn) < 0.4) continue;
            yard.Fill(Rough(on, 26 + 16 * Halton(i + 1, 2), 9, i, 0.1), trodden);
            foreach (int foot in new[] { -1, 1 }) yard.Fill(G.Ellipse(on.X + foot * 9, on.Y + foot * 4, 6.4, 4), step);
        }
        return yard;
    }

    /// <summary>Where the landmark stands: beside the furnace, in everybody's first view, and where no path leads.</summary>
    P Outlook => _map switch { 1 => new(604, 138), 2 => new(356, -24), 3 => new(866, 436), _ => new(392, -34) };

    /// <summary>The landmark keeps clear of the furnace and of the roofs behind it.</summary>
    P Apart => _map switch { 0 => new(50, -124), 1 => new(-114, 102), 2 => new(110, -78), _ => new(0, 0) };

    /// <summary>What grows there would look out from behind the landmark, or from behind Haymoor's weathercock.</summary>
    bool BehindLandmark(P q) => _map == 1 && Math.Abs(q.X) < 130 && q.Y is > -600 and < -200 || _map == 2 && q.X is > -686 and < 300 && q.Y is > -760 and < -190
        || _land.Landmark != null && Math.Abs(q.X - Outlook.X) < 170 && q.Y - Outlook.Y is > -370 and < 60;

    double Chance(int i) { uint h = (uint)(i * 2654435761 + _map * 40503 + 977); h ^= h >> 15; h *= 2246822519; h ^= h >> 13; return h % 100000 / 100000.0; }

    /// <summary>
    /// Paths from door to door. They pass before the houses and through the gaps between them; of all possible ways people
    /// wore the shortest by which everybody reaches everybody.
    /// </summary>
    void Streets()
    {
        P[] doors = [.. _houses.Select(h => h + new P(-24, Front))];
        if (_map is 0 or 2)
        {
            if (_map == 0) Lanes(doors);
            else Terraced(doors);
            return;
        }
        int fire = Array.FindIndex(_houses, h => h.Length < 10);
        List<(double Weight, P[] Way, int A, int B)> ways = [];
        for (int a = 0; a < doors.Length; a++)
            for (int b = 0; b < doors.Length; b++)
            {
                P d = doors[b] - doors[a];
                double lane = (Chance(a * 13 + b) - 0.5) * 50, side = d.X < 0 ? -1 : 1;
                // to the next house of the row, with a bend where the row leaves room
                if (Math.Abs(d.Y) < 0.36 * d.X && d.X < 760)
                    ways.Add((0.4 + Chance(a * 31 + b), [doors[a], P.Mix(doors[a], doors[b], 0.32) - new P(0, 26),
                        P.Mix(doors[a], doors[b], 0.6) - new P(0, 62 * Chance(a + b * 7)), doors[b]],
                        a, b));
                // down the gap, then aside to the next row
                if (d.Y > 180 && d.Y < (_map == 3 && (a == fire || b == fire) ? 720 : 620) && Math.Abs(d.X) > 100 && Math.Abs(d.X) < (_map == 1 ? 700 : 640))
                    ways.Add((0.5 + Chance(a * 17 + b * 3), [doors[a], new(doors[a].X + 14 + lane, doors[a].Y + d.Y * 0.46),
                        new(doors[a].X + d.X * 0.3 + lane, doors[a].Y + d.Y * 0.86), doors[b]],
                        a, b));
                // round a house that stands right below
                if (d.Y is > 300 and < 620 && Math.Abs(d.X) <= 100)
                    ways.Add((0.7 + Chance(a * 17 + b * 3), [doors[a], new(doors[a].X + side * 250, doors[a].Y + d.Y * 0.34),
                        new(doors[a].X + side * 270 + lane, doors[a].Y + d.Y * 0.72), doors[b]],
                        a, b));
            }
        if (_map == 3)
        {
            // from the potato field past the furnace to the fire, where its bridge is seen; past the vines to the garden. Both roads from the west share a bridge, and one of them leads round a tub. Whoever comes to a bridge turns to where it leads
            ways.RemoveAll(w => (w.A, w.B) is (3, 1) or (4, 1) or (0, 1) or (23, 4) or (1, 5) or (6, 1) or (3, 6) or (6, 7) or (7, 18) or (7, 9));
            ways.AddRange([(-9, [doors[4], new(-628, -410), new(-640, -350), new(-640, -290), new(-632, -190), new(-576, 0), new(-540, 110), new(-506, 178),
                new(-450, 192), new(-394, 141), new(-338, 90), new(-250, 82), doors[fire]],
                4, fire), (-9, [doors[0], new(-640, 186), new(-530, 202), new(-450, 192), new(-394, 141), new(-338, 90), new(-250, 82), doors[fire]], 0, fire),
                (-9, [doors[23], new(-900, -740), new(-896, -560), new(-800, -452), doors[4]], 23, 4),
                (-9, [doors[3], new(340, -256), new(352, -188), new(300, -138), new(246, -88), new(222, 40), doors[fire]], 3, fire),
                (-9, [doors[18], new(1262, 270), new(1150, 398), new(1066, 550), new(1062, 700), new(1050, 930), doors[15]], 18, 15),
                (-9, [doors[fire], new(12, 176), new(16, 220), new(0, 260), new(-10, 304), new(-10, 360),
                    new(-16, 420), new(-52, 500), new(-120, 590), new(-170, 700), doors[5]], fire, 5),
                (-9, [doors[3], new(340, -386), new(480, -412), doors[6]], 3, 6), (-9, [doors[6], new(690, -410), new(790, -290), new(880, -214), doors[7]], 6, 7),
                (-9, [doors[7], new(1180, -100), new(1222, 20), new(1268, 128), doors[18]], 7, 18),
                (-9, [doors[7], new(1156, -188), new(1230, -184), new(1316, -190), doors[9]], 7, 9)]);
        }
        ways.RemoveAll(w => _houses.Index().Any(h => Distance(h.Item - new P(0, 20), w.Way) < (h.Index == w.A || h.Index == w.B ? 90 : 175)));
        int[] part = [.. Enumerable.Range(0, doors.Length)];
        List<(int A, int B)> links = [];
        foreach (var (weight, way, a, b) in ways.OrderBy(w => (_map == 3 && (w.A == fire || w.B == fire) ? -2 : 0) + (_map < 100
            ? Length(w.Way) / (Math.Abs(doors[w.A].X - doors[w.B].X) > 100 ? 500 : 620) : 0) + 0.45 * w.Weight))
        {
            int from = part[a], to = part[b];
            if (from == to && (_map < 100 || weight > 0.56) || _land.Landmark is not null && Distance(Outlook - new P(0, 66), way) < 120 ) continue;
            _streets.Add(way);
            links.Add((a, b));
            for (int i = 0; i < part.Length; i++) if (part[i] == to) part[i] = from;
        }
        _busy = [.. links.Select((link, i) => Homes(links, i, fire))];
        if (_map == 3)
        {
            _busy[_streets.FindIndex(way => way[^1] == doors[9])] = 5;
            // everybody eats
            _busy[_streets.FindIndex(way => way[0] == doors[fire] && way[^1] == doors[5])] = 20;
        }
        if (_land.Moat)
        {
            // everybody goes for a walk beside the warm water, from one road to the next, and others past the tea and below the cherries to the bath
            _streets.AddRange([[.. Enumerable.Range(0, 8).Select(i => Promenade(-0.4735 - 0.0386 * i))], GardenWalk]);
            _busy = [.. _busy, 20, 12];
        }
        if (_map != 1) return;
        // round the wheat, which nobody treads down
        _streets[links.IndexOf((16, 4))] = [doors[16], new(430, -984), new(680, -940), new(812, -820), new(800, -660), new(690, -480), new(580, -324)];
        // it bends before the eastern homes; beyond them one goes round their yard
        int east = links.IndexOf((3, 10));
        _streets[east] = [.. _streets[east].SkipLast(1), new(866, 600)];
        _streets[links.IndexOf((6, 10))] = [doors[6], new(862, 56), new(884, 170), new(890, 300), new(886, 420), new(864, 520), new(806, 588), new(690, 602)];
        _streets[links.IndexOf((10, 14))] = [new(874, 590), new(950, 616), new(1046, 640), new(1170, 618), new(1320, 566), doors[14]];
        // whoever comes from the quarry turns off to the fire before he reaches the hospital
        _streets[links.IndexOf((11, 8))] = [new(-1090, -396), new(-1092, -310), new(-1074, -200), new(-1036, -70), new(-986, 60), new(-900, 146)];
        // beyond the wheat it runs on past the door
        _streets[links.IndexOf((13, 16))] = [doors[13], new(-290, -898), new(-120, -926), new(60, -950), doors[16]];
        _streets[links.IndexOf((12, 13))] = [doors[12], new(-820, -890), new(-640, -884), new(-500, -893), doors[13]];
        // one road goes all round the green, and another leads to its fire
        _streets.AddRange([[new(-706, 196), new(-590, 206), new(-470, 176), new(-320, 110), new(-60, 40)], [doors[5], new(-140, 640), new(90, 648), doors[3]],
            [doors[4], new(500, -352), new(620, -250), new(676, -142), new(744, -60), doors[6]]]);
        _busy = [.. links.Select((link, i) => Ring.Contains(link.A) && Ring.Contains(link.B) ? Ring.Length : _busy[i]), Ring.Length, Ring.Length, Ring.Length];
        foreach (P door in doors) Straighten(door);
    }

    /// <summary>A road that passes a door runs on there without a bend.</summary>
    void Straighten(P door)
    {
        int[] passing = [.. Enumerable.Range(0, _streets.Count).Where(i => _busy[i] == Ring.Length && (_streets[i][0] == door || _streets[i][^1] == door))];
        if (passing.Length != 2) return;
        P Next(int i) => (_streets[i][0] == door ? _streets[i][1] : _streets[i][^2]) - door;
        P on = Next(passing[1]) - Next(passing[0]), step = on * (56 / on.Length);
        // where both lead the same way it ends
        if (Next(passing[0]).X * Next(passing[1]).X > 0) return;
        foreach (var (i, beside) in new[] { (passing[0], door - step), (passing[1], door + step) })
            _streets[i] = _streets[i][0] == door ? [door, beside, .. _streets[i][1..]] : [.. _streets[i][..^1], beside, door];
    }

    /// <summary>
    /// Kindle has one road: it comes out of the woods, turns round the fire and runs down to the lake, and the eye goes with it.
    /// Lanes that only neighbours use branch off to the doors.
    /// </summary>
    void Lanes(P[] doors)
    {
        const int road = 20, lane = 4, path = 1;
        P bend = new(-262, -318), west = new(-330, 150), east = new(640, 300), shore = new(766, 566);
        foreach (var (busy, way) in new (int, P[])[]
        {
            (road, [doors[11], new(-24, -790), new(-12, -650), new(-22, -570), new(-66, -486), new(-150, -402),
                bend, new(-334, -212), new(-352, -80), new(-306, 50), new(-200, 118), doors[1]]),
            (road, [doors[1], new(206, 146), new(430, 216), east, new(752, 420), shore]),
            (lane, [doors[2], new(-350, -330), bend]), (lane, [doors[4], new(546, -250), new(560, -110), new(450, -40), new(310, -8), new(190, 60), doors[1]]),
            (lane, [doors[1], west, new(-500, 160), doors[0]]),
            (lane, [doors[0], new(-840, 156), doors[7]]), (lane, [doors[7], new(-1200, 320), new(-1170, 520), doors[10]]), (path, [doors[10], new(-860, 664), new(-660, 650), doors[3]]),
            (lane, [doors[3], new(-340, 680), new(-70, 700), new(150, 622), doors[5]]), (lane, [doors[5], new(480, 616), new(620, 596), shore]),
            (path, [doors[8], new(-980, -260), new(-880, -60), new(-840, 156)]), (lane, [east, new(800, 236), doors[6]]),
            (lane, [shore, doors[12], new(1040, 650), doors[16]]), (lane, [doors[4], new(740, -350), doors[15]]),
            (lane, [doors[9], new(-460, -920), new(-280, -950), doors[11]]), (path, [doors[11], new(80, -900), new(280, -930), doors[13]]),
            (path, [doors[17], new(-520, 1540), new(-260, 1510), doors[14]]),
        })
        {
            _streets.Add(way);
            _busy = [.. _busy, busy];
        }
    }

    static readonly P[] GardenWalk = [new(352, -188), new(450, -172), new(560, -116), new(662, -26), new(742, 74), new(816, 146), new(910, 186), new(1016, 244),
        new(1086, 340), new(1092, 450), new(1066, 550)];

    /// <summary>On Warmwater's walk, so many turns from the right by way of the front.</summary>
    static P Promenade(double turn) => new(600 * Math.Cos(turn * Math.Tau), 26 + 430 * Math.Sin(turn * Math.Tau));

    /// <summary>The buildings of Haymoor that its ring road passes.</summary>
    static readonly int[] Ring = [2, 4, 6, 10, 3, 5, 0, 8, 11, 9];

    /// <summary>How many houses lie beyond a way, seen from the furnace.</summary>
    int Homes(List<(int A, int B)> links, int without, int fire)
    {
        HashSet<int> near = [fire];
        for (int round = 0; round < _houses.Length; round++)
            foreach (var (i, (a, b)) in links.Index())
                if (i != without && (near.Contains(a) || near.Contains(b))) { near.Add(a); near.Add(b); }
        return _houses.Length - near.Count;
    }

    static double Length(P[] way) => Enumerable.Range(1, way.Length - 1).Sum(i => (way[i] - way[i - 1]).Length);

    Pic Draw()
    {
        P mid = new(_w / 2, _h / 2);
        var p = new Pic(_w, _h);
        p.Fill(G.Ellipse(mid.X, mid.Y, _w / 2, _h / 2), Defs.Radial((0, _land.Clear, 1), (0.42, _land.Clear, 0.94), (0.72, _land.Clear, 0.42), (1, _land.Clear, 0)), solid: false);
        // the snow has its drifts
        int patches = _map < 100 ? 0 : (int)(_w * _h / 420_000);
        for (int i = 0; i < patches; i++)
        {
            double rx = 240 + 300 * Chance(i * 5 + 1), ry = rx * (0.28 + 0.14 * Chance(i * 5 + 2)), x = rx * 1.2 + (_w - rx * 2.4) * Chance(i * 5 + 3), y = ry * 1.3 + (_h - ry * 2.6) * Chance(i * 5 + 4);
            string patch = G.Blob(new(x - rx, y), new(x - rx * 0.5, y - ry), new(x + rx * 0.2, y - ry * 0.8), new(x + rx, y - ry * 0.2), new(x + rx * 0.6, y + ry * 0.8), new(x - rx * 0.3, y + ry));
            double far = Math.Clamp(Math.Pow((x - mid.X) / mid.X, 2) + Math.Pow((y - mid.Y) / mid.Y, 2), 0, 1);
            p.Fill(patch, i % 3 == 0 ? _land.Hollow : _land.Drift, (i % 3 == 0 ? 0.7 : 0.9) * (1 - far) + 0.08);
        }
        // the sun lies on Haymoor's last farms too
        double sunny = _map == 1 ? 1.3 : 1;
        if (_map == 0)
            p.Fill(G.Ellipse(mid.X, mid.Y + 60, 1500, 860),
                Defs.Radial((0, Sunny, 0.9), (0.35, Sunny, 0.6), (0.65, Sunny, 0.16), (1, Sunny, 0)), solid: false);
        else p.Fill(G.Ellipse(mid.X - 160, mid.Y - 60, 1700 * sunny, 1020 * sunny), Defs.Radial((0, Sunny, 0.95), (0.65, Sunny, 0.72), (1, Sunny, 0)), solid: false);
        if (_land.Moat) Warmed(p, mid);
        (string Name, P At)[] stands = [.. Chosen().Where(piece => !InGarden(piece.At))];
        if (_map != 2) Relief(p, mid);
        // the woods go on beyond this picture, and their shade would end in a line
        Pic floor = new(_w, _h);
        Floor(floor, mid, stands);
        p.Fading(floor, Margin / 2);
        // rock and slopes run on into the woods, where nobody sees them end
        Pic slopes = new(_w, _h);
        Paint(slopes, mid, isBare: false);
        p.Fading(slopes, Margin - 100);
        Hollow(p, mid);
        if (_land.Moat) Calm(p, mid);
        if (_map == 1) Shelved(p, mid, Steps);
        Yards(p, mid);
        Ways(p, mid, isBare: false);
        Strew(p, mid);
        Enclosures(p, mid, isBare: false);
        // in Quarrel woods take sides, too
        foreach (var (name, at) in stands) p.Points[_map == 2 && at.X < -620 ? name.Replace("Spruces", "Russets", StringComparison.Ordinal) : name] = at + mid;
        return p;
    }

    /// <summary>Around each pool the snow is as warm as cream.</summary>
    void Warmed(Pic p, P mid)
    {
        foreach (var (at, rx) in new[] { (Lagoon.At, Lagoon.Rx) }.Concat(Corners.Where(static one => one.Kind == "Baths1").Select(static one => (one.At, 150.0))))
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, rx + 300, 0.62 * rx + 190), Defs.Radial((0, "#FFF5E4", 0.9), (0.5, "#FFF5E4", 0.7), (1, "#FFF5E4", 0)), solid: false);
        // far from them it lies in the blue shade of the hills
        const string shade = "#6F97DC";
        p.Fill(G.Ellipse(mid.X, mid.Y, _w / 2, 1750), Defs.Radial((0, shade, 0), (0.48, shade, 0), (0.74, shade, 0.4), (0.94, shade, 0.56), (1, shade, 0)), solid: false);
    }

    /// <summary>How far the furnace can lay the land bare, in pixels: the paths within are drawn once more, above the bare ground.</summary>
    const double Warmest = 1150;

    /// <summary>As large as what lies above the bare ground: the first spots that open far outside lie below the snow that rock keeps, and Warmwater is green as far as its water runs.</summary>
    Pic Blank() => new((Cliffs.Length > 0 ? 3 : _land.Moat ? 3.2 : 2) * Warmest, (_land.Moat ? 2 : Cliffs.Length > 0 ? 1.9 : 1.4) * Warmest);

    /// <summary>The paths around the furnace alone, with the fields and rocks between them.</summary>
    public static Pic Ways(int map)
    {
        var ground = Of(map);
        var p = ground.Blank();
        P mid = new(p.W / 2, p.H / 2);
        ground.Paint(p, mid, isBare: true);
        ground.Ways(p, mid, isBare: true);
        ground.Enclosures(p, mid, isBare: true);
        // in the last sun snow and ways beyond are paler
        if (ground.Cliffs.Length == 0) return ground.Blank().Fading(p, map == 1 ? 190 : 300, ground._land.Moat ? 150 : 0);
        // the furnace warms its own terrace: below the rock the snow stays, and on its edge it lies in tongues
        static double Tongue(double x) => -30 - 26 * Wave(x / 120, 3);
        p.CutOut(new Pic().Fill(G.Rect(0, 0, p.W, p.H), ground._land.Plain).Add(ground.Draw(), mid.X - ground._w / 2, mid.Y - ground._h / 2),
            G.Round(0.9, [new(-90, p.H + 90), .. ground.Cliffs[0].Select(q => q + mid + new P(0, Tongue(q.X))).Where(q => q.X > -60 && q.X < p.W + 60),
                new(p.W + 90, p.H + 90)]));
        // their edges would be seen on stone as a thin line
        ground.Built(p, mid);
        return ground.Blank().Fading(p, 300, 270);
    }

    /// <summary>Snow in the sun, and the side of it that the sun doesn't reach.</summary>
    string Sunlit => Pal.Mix(_land.Drift, "#FFFDFA", 0.75);
    string Shaded => Pal.Mix(_land.Clear, "#5576BE", 0.44);
    /// <summary>Where it lies towards the sun.</summary>
    string Sunny => _map switch { 0 => "#FEFDFE", 1 => "#FFFDF8", 3 => "#FFFCF4", _ => "#FFFAEC" };
    /// <summary>The clear blue of a slope that only the sky lights. Between warm pools it is never deep.</summary>
    string Lee => Pal.Mix(_land.Clear, "#6C94E4", _map == 3 ? 0.42 : 0.62);

    static double Ease(double t) => Math.Clamp(t, 0, 1) is var k ? k * k * (3 - 2 * k) : 0;
    static double Distance(P q, P[] way) => Enumerable.Range(0, way.Length - 1).Min(i => Distance(q, way[i], way[i + 1]));

    /// <summary>Free ground: away from houses, what their roofs hide, their yards and the streets.</summary>
    bool Free(P q, double room)
    {
        if (_houses.Any(h => { P d = q - h; return Math.Abs(d.X - 10) < 210 + room && d.Y > -300 - room && d.Y < 150 + room; })) return false;
        return !OnPlaza(q) && !BehindLandmark(q) && !BeforeField(q, 0) && !OnCliff(q, 24) && Clear(q, 58 + room);
    }

    /// <summary>Friends stand there, and nothing may hide them.</summary>
    bool InGarden(P q) => _gardens.Any(garden => Math.Abs(q.X - garden.X) < FriendsGarden.HalfWidth + 40 && q.Y - garden.Y is > -FriendsGarden.HalfDepth - 120 and < FriendsGarden.HalfDepth + 130);

    /// <summary>Where beds, benches and tables stand.</summary>
    bool BesideHouse(P q) => InBeds(q) || _houses.Any(h => Math.Abs(q.X - h.X) < 225 && q.Y - h.Y is > -105 and < 165);

    bool InBeds(P q) => _homes.Any(h => q.Y - h.Y is > -125 and < 165 && Math.Abs(q.X - h.X) < 295);

    /// <summary>How far it is to where the village ends.</summary>
    double Outside(P q) => _houses.Min(h => new P(q.X - h.X, (q.Y - h.Y + 60) * 1.25).Length) - 430;

    static bool OnPlaza(P q) => Math.Pow(q.X / 440, 2) + Math.Pow((q.Y - 10) / 370, 2) < 1;

    /// <summary>What Haymoor mows, as far as its ring road.</summary>
    static bool OnGreen(P q) => Math.Pow(q.X / 700, 2) + Math.Pow((q.Y - 20) / 500, 2) < 1;

    /// <summary>No path within the distance.</summary>
    bool Clear(P q, double distance) => _streets.All(s => Distance(q, s) >= distance);

    static double Distance(P q, P a, P b)
    {
        P ab = b - a, aq = q - a;
        double t = Math.Clamp((aq.X * ab.X + aq.Y * ab.Y) / Math.Max(1, ab.X * ab.X + ab.Y * ab.Y), 0, 1);
        return (q - P.Mix(a, b, t)).Length;
    }
}
