namespace Brindlemoor.Art;

/// <summary>Quarrel lies on a hillside: edges of rock run through the whole village, and houses stand above and below them.</summary>
public sealed partial class Ground
{
    /// <summary>From the edge to the foot of the rock; from there to the uppermost step, and from that to the lowest.</summary>
    const double Drop = 164, Sill = 6, Rise = Drop + 6;
    const int Column = 48;
    /// <summary>A tread has so much of each step.</summary>
    const double Tread = 0.58;

    P[][]? _cliffs;
    P[][] Cliffs
    {
        get
        {
            if (_cliffs != null) return _cliffs;
            _cliffs = _map == 2 ? [Brow] : [];
            // the edge is level where steps begin, and the ways find them there
            foreach (var climb in _cliffs.Length > 0 ? Climbs() : [])
                if (_cliffs.First(cliff => Meets(cliff, climb)) is var cliff && Edge(cliff, climb.Top.X) is var level)
                    for (int i = 0; i < cliff.Length; i++) cliff[i] = cliff[i] with { Y = level + (cliff[i].Y - level) * Beside(climb, cliff[i].X) };
            _trails = null;
            return _cliffs;
        }
    }

    /// <summary>Whether steps lead down there.</summary>
    static bool Meets(P[] cliff, (P Top, double Wide) climb) => Math.Abs(climb.Top.Y - Edge(cliff, climb.Top.X)) < 60;

    /// <summary>From 0 where the rock makes room for steps to 1 where it goes its own way.</summary>
    static double Beside((P Top, double Wide) climb, double x) => Ease((Math.Abs(x - climb.Top.X) - climb.Wide - (climb.Top.Length < 500 ? 132 : 36)) / 140);

    P[][]? _hills;
    /// <summary>Elsewhere the land climbs in soft waves that nobody has to walk around.</summary>
    P[][] Hills => _hills ??= _land.Moat ? [.. FindHills()] : [];

    /// <summary>Whether the place lies on the rock or so close to it.</summary>
    bool OnCliff(P q, double room) => Cliffs.Any(cliff => q.X > cliff[0].X - room && q.X < cliff[^1].X + room
        && Edge(cliff, q.X) is var edge && q.Y > edge - room && q.Y < edge + Drop + room);

    static double Edge(P[] cliff, double x)
    {
        double at = Math.Clamp((x - cliff[0].X) / Column, 0, cliff.Length - 1.001);
        return P.Mix(cliff[(int)at], cliff[(int)at + 1], at % 1).Y;
    }

    /// <summary>From one end of the land to the other, past yards and squares; ways are crossed where they climb anyway.</summary>
    IEnumerable<P[]> FindHills()
    {
        const int down = 16, rows = 190;
        // a soft wave is lower than rock; a house with one behind it has some ground there
        const double drop = 108, above = 190, below = 180;
        int columns = (int)(_w / Column) - 6;
        P Place(int column, int row) => new((column - columns / 2) * Column, (row - rows / 2) * down);
        List<P[]> cliffs = [];
        foreach (double goal in new[] { -420.0, 640, -1150, 1250 })
        {
            var cost = new double[columns, rows];
            var back = new int[columns, rows];
            for (int c = 0; c < columns; c++)
                for (int r = 0; r < rows; r++)
                {
                    P q = Place(c, r);
                    double here = Math.Abs(q.Y + 0.2 * q.X - goal) / 260 + (cliffs.Any(one => Math.Abs(one[c].Y - q.Y) < 460) ? 30 : 0);
                    foreach (P h in _houses)
                        // a pit has no roof that a slope would hide behind
                        if (Math.Abs(q.X - h.X) < (_homes.Contains(h) ? 310 : 230) && q.Y - h.Y > (Pits.Contains(h) ? -200 : -above) && q.Y - h.Y < below) here += 9;
                    if (Math.Pow(q.X / 400, 2) + Math.Pow((q.Y + drop / 2 - 26) / 252, 2) < 1 || Math.Abs(q.X - Outlook.X) < 170
                        && q.Y - Outlook.Y is > -130 and < 50 || InGarden(q) || InGarden(q + new P(0, drop))) here += 12;
                    // a way along the edge would fall down
                    foreach (var s in _streets)
                        for (int i = 1; i < s.Length; i++)
                            if (Math.Abs(s[i].Y - s[i - 1].Y) < Math.Abs(s[i].X - s[i - 1].X)
                                && Distance(q + new P(0, drop / 2), s[i - 1], s[i]) < 88) here += 2.5;
                    (back[c, r], double before) = c == 0 ? (r, 0)
                        : Enumerable.Range(Math.Max(0, r - 2), Math.Min(rows - 1, r + 2) - Math.Max(0, r - 2) + 1)
                        .Select(from => (from, cost[c - 1, from] + 0.5 * Math.Abs(from - r))).MinBy(from => from.Item2);
                    cost[c, r] = before + here;
                }
            var cliff = new P[columns];
            for (int c = columns - 1, at = Enumerable.Range(0, rows).MinBy(r => cost[columns - 1, r]); c >= 0; at = back[c, at], c--)
                cliff[c] = Place(c, at);
            cliffs.Add(cliff);
            for (int round = 0; round < 2; round++)
                cliff = [.. cliff.Select((q, i) =>
                    q with { Y = (cliff[Math.Max(0, i - 1)].Y + 2 * q.Y + cliff[Math.Min(columns - 1, i + 1)].Y) / 4 })];
            yield return cliff;
        }
    }

    /// <summary>The mountain's rock: warm where it is near, ever paler the higher it stands, so that whoever looks knows what is up and
    /// what is down.</summary>
    static readonly Tone Rock = new("#B79BAA", "#8E748E", "#6C567C", "#48386A"), Haze = new("#E0E6F6", "#C6CFE9", "#A9B6DC", "#8795C4");

    /// <summary>The west is red and the east is blue, down to the rock: old ice lies in it.</summary>
    internal static readonly Tone Sandstone = new("#EE7C66", "#C4473F", "#90303E", "#5C1E38"), Glacier = new("#BCE4FF", "#64AEFA", "#3A7CE0", "#234E9E");

    /// <summary>Red rock with much air before it.</summary>
    internal static readonly Tone Rosy = new("#FBE4E2", "#F2CBC8", "#DFABB0", "#B88498");

    /// <summary>The same in the wall below the terrace, where there is so much of it: quieter than the castle and the houses above.</summary>
    static readonly Tone RedWall = new("#DE8C7A", "#B0574F", "#83404C", "#522640"), BlueWall = new("#8DB4E6", "#5480C4", "#3B5EA2", "#263F78");

    /// <summary>The land breaks off in one long wall of rock below an unbroken edge of snow.</summary>
    /// <param name="isBare">Drawn once more above the bare ground: the light on the land is there already.</param>
    void Ledge(Pic p, P[] cliff, P mid, bool isBare)
    {
        P[] run = [.. cliff.Select(q => q + mid)];
        string Band(Func<double, double> top, Func<double, double> foot) =>
            G.Blob([.. run.Select(q => q + new P(0, top(q.X - mid.X))), .. run.Reverse().Select(q => q + new P(0, foot(q.X - mid.X)))]);
        // thin snow would be a film on grass
        foreach (var (back, strong) in isBare ? [(20, 1)] : new[] { (96.0, 0.3), (56, 0.5), (20, 1) })
            p.Fill(Band(x => -back - 0.4 * back * Wave(x / 210, back), _ => 30), "#FFFFFF", strong);
        Wall(p, cliff, mid);
        Banners(p, cliff, mid);
    }

    /// <summary>Snow on the edge of a rock: by night it is hardly lighter than the snow around, or it would be a river.</summary>
    void Snowed(Pic p, string cap, P mid, double thick = 7)
    {
        p.Fill(cap, Pal.Mix(_land.Clear, Shaded, _isByNight ? 0.8 : thick > 7 ? 0.9 : 0.3)).Shifted(cap, -2, -thick, "#FFFFFF");
        if (!_isByNight) return;
        // a heap has the last light on its back, and none on the side that it turns away
        p.Add(thick > 7 ? new Pic { Shines = true }.Fill(cap, "#2C2858").Shifted(cap, -9, -thick, Sided(mid, "#6C5C90", "#5C64A0"))
                .Shifted(cap, -32, -thick - 3, Sided(mid, "#C4A8B4", "#A4A4CC"))
            : new Pic { Shines = true }.Fill(cap, Sided(mid, "#70648E", "#5C689C")).Shifted(cap, -2, -11, Sided(mid, "#38304C", "#2A2E4C")), 0, 0);
    }

    /// <summary>So far beyond the houses people still hang lamps on the rock.</summary>
    const double LampsReach = 240;

    /// <summary>A block of the wall: the sun falls on its left side, and its corner stands out so far.</summary>
    readonly record struct Bastion(double From, double Corner, double To, double Before);

    /// <summary>Broad blocks, each with a side in the sun and one in the shade, below one even edge of snow. A drift lies along their foot, and where the wall ends it sinks into the ground.</summary>
    void Wall(Pic p, P[] cliff, P mid)
    {
        const double step = 7, lip = 27;
        List<Bastion> pieces = [];
        for (double x = cliff[0].X; x < cliff[^1].X; x = pieces[^1].To)
            if (pieces.Count is var n && 330 + 190 * Chance(n + 1300) is var wide)
                pieces.Add(new(x, x + wide * (0.56 + 0.14 * Chance(n + 1340)), x + wide, 26 + 22 * Chance(n + 1380)));
        var steps = Climbs().FindAll(climb => Meets(cliff, climb));
        // beside steps the rock is as high as they are
        double Free(double x, double much) => steps.Aggregate(much, (one, climb) => one * Beside(climb, x));
        double Before(double x)
        {
            var on = pieces[Math.Max(0, pieces.FindIndex(one => x < one.To))];
            return Free(x, on.Before * (x < on.Corner ? (x - on.From) / (on.Corner - on.From) : (on.To - x) / (on.To - on.Corner)));
        }
        P Rim(double x) => mid + new P(x, Edge(cliff, x) - 6);
        double High(double x) => 1 - Free(x, Sunk(x));
        P Foot(double x) => mid + new P(x, Edge(cliff, x) + Drop + Before(x) * High(x));
        P Top(double x) => P.Mix(Foot(x), Rim(x), High(x));
        P On(double x, double down) => P.Mix(Top(x), Foot(x), down);
        double[] across = [.. Enumerable.Range(0, (int)((cliff[^1].X - cliff[0].X) / step) + 1).Select(i => cliff[0].X + i * step)];
        string Each(Func<double[], string> shape, double from = 0.14) => string.Concat(Runs(across, x => High(x) > from).Select(shape));
        string Stretch(Func<double, P> top, Func<double, P> foot, double from = 0.14) => Each(run => G.Poly([.. run.Select(top), .. run.Reverse().Select(foot)]), from);
        string wall = Stretch(Top, Foot);
        Gullies(p, across, Foot, Rim);
        // it throws its shade on the snow below
        foreach (var (deep, strong) in new[] { (104.0, 0.34), (66, 0.4), (38, 0.66) })
            p.Fill(Stretch(Foot, x => Foot(x) + new P(deep / 2, deep) * High(x)), Sided(mid, "#9A90C8", "#6F88D0"), strong);
        p.Line(wall, Sided(mid, RedWall.Deep, BlueWall.Deep), 6).Fill(wall, Sided(mid, RedWall.Shade, BlueWall.Shade));
        foreach (var piece in pieces)
        {
            Tone stone = StoneOf(piece.Corner);
            double sunny = piece.Corner - piece.From, gloomy = piece.To - piece.Corner;
            string lit = Pal.Mix(stone.Base, stone.Light, 0.26), dim = Pal.Mix(stone.Shade, stone.Deep, 0.06);
            Face(lit, 0.46, Seam(piece.From, -0.8), Seam(piece.Corner, -0.8), Seam(piece.Corner, 1.6), Seam(piece.From, 1.6));
            Face(dim, 0.05, Seam(piece.Corner, -0.8), Seam(piece.To, -0.8), Seam(piece.To, 1.6), Seam(piece.Corner, 1.6));
            // it has broken off aslant, and each break has a tone between those of both sides
            Face(Pal.Mix(lit, dim, 0.5), 0.24, Seam(piece.Corner - 0.3 * sunny, -0.3), Seam(piece.Corner, -0.3), Seam(piece.Corner, 1.3));
            Face(Pal.Mix(lit, dim, 0.42), 0.26, Seam(piece.From, 0.2), On(piece.From + 0.42 * sunny, 1.3), Seam(piece.From, 1.3));
            Face(Pal.Mix(lit, stone.Light, 0.42), 0.72, On(piece.From + 0.14 * sunny, -0.3), On(piece.From + 0.62 * sunny, -0.3), On(piece.From + 0.44 * sunny, 0.66));
            Face(Pal.Mix(dim, stone.Deep, 0.34), 0, On(piece.To - 0.6 * gloomy, 1.3), Seam(piece.To, 0.16), Seam(piece.To, 1.3));
            Face(Pal.Mix(dim, lit, 0.32), 0.18, On(piece.Corner + 0.2 * gloomy, -0.3), On(piece.Corner + 0.7 * gloomy, -0.3), On(piece.Corner + 0.4 * gloomy, 0.6));
            // its edges hold at any hour
            foreach (double x in new[] { piece.From, piece.Corner }) p.Inside(wall, Crack(Seam(x, 0), Seam(x, 1)), stone.Deep, 0.6);
        }
        // its foot is dark, and stands firmly on the snow
        foreach (double from in new[] { 0.7, 0.84 })
            p.Inside(wall, Stretch(x => On(x, from + 0.03 * Wave(x / 60, 0)), x => On(x, 1.3)), Sided(mid, RedWall.Deep, BlueWall.Deep), 0.3);
        foreach (var (i, piece) in pieces.Index()) Shelf(piece, i);
        foreach (var piece in pieces) Icicles(piece.Corner);
        // where the rock lies below the drift its snow would be a bar
        const double ledge = 0.2;
        string Cap(double down) => Stretch(x => Top(x) + new P(0, down - 26) * High(x), x => Top(x) + new P(0, down + lip + 4 * Wave(x / 70, 0)) * High(x), ledge);
        p.Inside(wall, Cap(14), Rock.Deep, 0.42);
        Snowed(p, Cap(3), mid);
        // it goes on behind the edge without a seam
        if (!_isByNight) p.Line(Each(run => G.Line([.. run.Select(x => Top(x) - new P(0, 24) * High(x))]), ledge), "#FFFFFF", 16);
        Garlands(p, cliff, mid, Top);
        // where it ends the drift has buried it
        double Buried(double high) => Ease(high / 0.14) * (1 - Ease((high - 0.2) / 0.5));
        string Bank(double up, double down) => Stretch(x => Foot(x) - new P(0, (up + 5 * Wave(x / 110, 7)) * (0.4 + Free(x, 0.6)) * High(x) + 24 * Buried(High(x))),
            x => Foot(x) + new P(0, (down + 5 * Wave(x / 90, 2)) * (0.4 + Free(x, 0.6)) * High(x) + 8 * Buried(High(x))), 0.01);
        string drift = Pal.Mix(_land.Clear, "#FFFFFF", 0.6);
        p.Fill(Bank(14, 20), Pal.Mix(_land.Clear, Shaded, 0.5)).Fill(Bank(17, 12), Sided(mid, Pal.Mix(drift, "#FFFBFB", 0.8), drift));
        Fallen(p, mid, across, High, x => Foot(x) - mid, StoneOf);

        // only the furnace has these colours pure
        Tone StoneOf(double x) => Ease((x + 120) / 240) is var east
            ? Pal.Mix(Pal.Mix(Rock, Pal.Mix(RedWall, BlueWall, east), 0.6), Pal.Mix(Rosy, Haze, east),
                0.12 + 0.04 * Aloof(On(x, 0.5) - mid)) : Rock;

        // no two faces meet in an upright line
        P Seam(double x, double down) => On(x, down) + new P((Chance((int)x + 1500) < 0.5 ? -26 : 26) * (0.5 - down), 0);

        static string Crack(P top, P foot) => G.Poly(top - new P(2.6, 0), top + new P(2.6, 0), foot + new P(1.4, 0), foot - new P(1.4, 0));

        // they hang where the rock stands out, and melt first
        void Icicles(double x)
        {
            foreach (var (aside, half, length) in new[] { (-34.0, 5.0, 24.0), (-20, 6.5, 42), (-5, 5, 28), (9, 6, 36), (22, 4.5, 18) })
                if (Top(x + aside) + new P(0, lip - 6) is var root && High(x + aside) > 0.9)
                    p.Fill(G.Poly(root - new P(half, 0), root + new P(half, 0), root + new P(0, length)), Pal.Ice.Light)
                        .Fill(G.Poly(root + new P(half * 0.2, 0), root + new P(half, 0), root + new P(0, length)), Pal.Ice.Base);
        }

        void Face(string colour, double lamplit, params P[] corners)
        {
            string face = G.Poly(corners);
            p.Inside(wall, face, colour);
            // by night the lamps on its edge find what the sun finds by day, and below that it is darker; but it is never anything else than red or blue
            if (!_isByNight) return;
            P middle = new(corners.Average(static q => q.X), mid.Y + Edge(cliff, corners.Average(static q => q.X) - mid.X));
            double near = 1 - 0.4 * Ease(Outside(corners[1] - mid) / LampsReach);
            string own = Pal.Mix(colour, middle.X < mid.X ? "#A03C40" : "#4E6AA4", 0.5);
            string Shown(double strong) => Pal.Mix("#000000", own, strong * near * (0.32 + 0.72 * lamplit));
            p.Add(new Pic { Shines = true }.Inside(wall, face, Defs.Along(middle, middle + new P(0, Drop),
                (0.2, Shown(1), 1), (0.55, Shown(0.7), 1), (1, Shown(0.34), 1))), 0, 0);
        }

        // where a block has broken off below its lamps snow lies on what is left
        void Shelf(Bastion piece, int seed)
        {
            const int steps = 10;
            double wide = piece.To - piece.From, from = piece.From + (0.1 + 0.12 * Chance(seed + 1420)) * wide,
                to = piece.Corner + (0.1 + 0.14 * Chance(seed + 1460)) * wide;
            if (new[] { from, piece.Corner, to }.Any(x => High(x) < 0.95)) return;
            P At(int i, double down) => On(from + (to - from) * i / steps, 0.64 + 0.05 * Wave(i * 0.4, seed))
                + new P(0, down * Math.Pow(Math.Sin(Math.PI * Math.Clamp(i, 0.3, steps - 0.3) / steps), 0.4));
            string Along(double top, double foot) =>
                G.Poly([.. Enumerable.Range(0, steps + 1).Select(i => At(i, top)), .. Enumerable.Range(0, steps + 1).Reverse().Select(i => At(i, foot))]);
            Tone stone = StoneOf(piece.Corner);
            p.Inside(wall, Along(0, 34), stone.Deep, 0.5).Inside(wall, Along(0, 15), Pal.Mix(stone.Base, stone.Light, 0.3))
                .Inside(wall, Along(-12, 9), Pal.Mix(_land.Clear, Shaded, 0.6)).Inside(wall, Along(-13, 3), "#FFFFFF");
            if (_isByNight) p.Add(new Pic { Shines = true }.Inside(wall, Along(0, 34), "#000000").Inside(wall, Along(-13, 7), Sided(mid, "#7C6C90", "#6478B4")), 0, 0);
        }
    }

    /// <summary>One colour in the west and another in the east.</summary>
    static string Sided(P mid, string west, string east) => Defs.Along(mid - new P(140, 0), mid + new P(140, 0), (0, west, 1), (1, east, 1));

    /// <summary>From 0 beside the furnace to 1 where nothing may compete with it.</summary>
    static double Aloof(P q) => Ease((q.Length - 500) / 400);

    /// <summary>So much of the rock beside the steps to the square is hung with them.</summary>
    const double Bannered = 160;

    /// <summary>Beside the steps to the square each side has hung its own colour over the edge, exactly as low as the other's.</summary>
    void Banners(Pic p, P[] cliff, P mid)
    {
        foreach (var (top, wide) in Climbs()
            .Where(climb => climb.Top.Length < 500 && Meets(cliff, climb)))
        {
            double aside = wide + 134, foot = Edge(cliff, top.X) + 186;
            foreach (int side in new[] { -1, 1 })
            {
                P at = mid + new P(top.X + side * aside, foot);
                Tone cloth = side > 0 ? Azure : Scarlet;
                P Q(double x, double up) => at + new P(x, -up);
                string flag = G.Poly(Q(-34, 184), Q(34, 184), Q(34, 108), Q(0, 128), Q(-34, 108));
                // its shade on the rock
                p.Fill(G.Poly(Q(-24, 184), Q(48, 184), Q(48, 100), Q(14, 120), Q(-20, 100)), Pal.Ink, 0.25);
                foreach (double x in new[] { -26, 26 }) p.Line(G.Line(Q(x, 188), Q(x, 208)), Pal.Ink, 9);
                p.Line(G.Line(Q(-42, 188), Q(42, 188)), Pal.Ink, 15).Line(G.Line(Q(-42, 188), Q(42, 188)), Pal.Wood.Light, 8);
                p.Line(flag, Pal.Ink, 8).Fill(flag, cloth.Base).Fill(G.Poly(Q(17, 184), Q(34, 184), Q(34, 108), Q(17, 118)), cloth.Shade)
                    .Line(G.Line(Q(-31, 116), Q(0, 135), Q(31, 116)), "#FFE6A8", 6);
                if (_isByNight) p.Add(new Pic { Shines = true }.Fill(flag, Pal.Mix("#000000", cloth.Base, 0.6)), 0, 0);
                p.Fill(side > 0 ? G.Circle(at.X, at.Y - 159, 13) : G.Poly(Q(0, 176), Q(15, 159), Q(0, 142), Q(-15, 159)), "#FFE6A8");
                foreach (double x in new[] { -44, 44 }) p.Fill(G.Circle(at.X + x, at.Y - 188, 11), Pal.Ink).Fill(G.Circle(at.X + x, at.Y - 188, 7), Pal.Yellow.Base);
            }
        }
    }

    /// <summary>Each side has hung lamps along its rock, where neither steps nor water break it. Red ones would be lost on red rock, and blue ones on blue:
    /// all are gold, and both sides say that theirs were first.</summary>
    /// <param name="top">Where the wall begins below its snow.</param>
    void Garlands(Pic p, P[] cliff, P mid, Func<double, P> top)
    {
        const double span = 184, sag = 30;
        const int bulbs = 4;
        var glass = new Pic { Shines = true };
        for (double x = cliff[0].X + span; x < cliff[^1].X - 2 * span; x += span)
        {
            P from = top(x) + new P(0, 42), to = top(x + span) + new P(0, 42);
            P middle = P.Mix(from, to, 0.5) - mid;
            if (Math.Abs(from.Y - to.Y) > span
                || Climbs().Any(climb => Math.Abs(climb.Top.X - middle.X) < climb.Wide + (climb.Top.Length < 500 ? Bannered : 0) + 0.6 * span
                    && Math.Abs(climb.Top.Y - middle.Y) < 200)
                || Outside(middle) > LampsReach || IsFilled(middle.X, 1.4 * span) || Sunk(middle.X) > 0.3 || OnStream(middle, 130)) continue;
            P Hung(double t) => P.Mix(from, to, t) + new P(0, sag * 4 * t * (1 - t));
            Tone side = middle.X < 0 ? Scarlet : Azure;
            string cord = G.Curve([.. Enumerable.Range(0, 9).Select(i => Hung(i / 8.0))]);
            P[] hung = [.. Enumerable.Range(1, bulbs - 1).Select(i => Hung((double)i / bulbs) + new P(0, 9))];
            string posts = string.Concat(new[] { from, to }.Select(static peg => G.Line(peg - new P(0, 40), peg + new P(0, 4))));
            if (!_isByNight)
            {
                p.Line(cord, side.Deep, 3.6);
                foreach (P at in hung) PaperLantern(p, at, side);
                p.Line(posts, side.Deep, 15).Line(posts, Pal.Wood.Light, 8);
                foreach (P peg in new[] { from, to }) p.Fill(G.Ellipse(peg.X, peg.Y - 43, 11, 7), "#FFFFFF");
                continue;
            }
            // they lead to the fire, and are brightest there
            double glow = 1 - 0.3 * Ease((Math.Abs(middle.X) - 300) / 1000);
            string Shown(string colour, double strong = 1) => Pal.Mix("#000000", colour, strong * glow);
            // the rock around and below each is warm, and so is the snow at its foot
            glass.Fill(G.Ellipse(middle.X + mid.X, middle.Y + mid.Y + Drop + 26, 170, 40),
                Defs.Radial((0, "#FFB45C", 0.2 * glow), (0.5, "#FFA450", 0.1 * glow), (1, "#FF9C48", 0)), solid: false);
            foreach (P at in hung)
                // gold that fades over blue is grey: it ends close to the paper
                glass.Fill(G.Ellipse(at.X, at.Y + 2, 38, 42),
                    Defs.Radial((0, "#FFD070", 1), (0.5, "#FFB040", 0.9 * glow), (0.74, "#FF9430", 0.4 * glow), (1, "#FF8A28", 0)), solid: false);
            glass.Line(posts, "#000000", 14).Line(posts, Shown(Pal.Wood.Light, 0.8), 8).Line(cord, "#000000", 9).Line(cord, Shown("#FFDCA4", 0.86), 4.6);
            foreach (P at in hung)
                // a darker rim parts it from its own light
                glass.Fill(G.Ellipse(at.X, at.Y, 18, 21), "#8A4A20").Fill(G.Ellipse(at.X, at.Y, 15, 18), "#FFC444").Fill(G.Ellipse(at.X - 1, at.Y - 1, 10, 13), "#FFF6C8");
        }
        p.Add(glass, 0, 0);
    }

    /// <summary>By day it is pale paper with two folds between a lid and a foot in the colour of its side.</summary>
    static void PaperLantern(Pic p, P at, Tone side)
    {
        string paper = G.Round(0.5, at + new P(-9, -13), at + new P(9, -13), at + new P(15, 0), at + new P(9, 13), at + new P(-9, 13), at + new P(-15, 0));
        p.Line(paper, side.Deep, 6).Fill(paper, "#FFEBC6").Inside(paper, G.Rect(at.X + 5, at.Y - 16, 14, 32), "#F2CFA0");
        foreach (int fold in new[] { -5, 5 }) p.Line(G.Line(at + new P(-12, fold), at + new P(12, fold)), "#D8A878", 2.4);
        foreach (int end in new[] { -14, 14 }) p.Line(G.Line(at + new P(-8, end), at + new P(8, end)), side.Deep, 6);
    }

    /// <summary>The line between them leads from the fire's mouth over the square and down the stairs as a carpet. Everybody steps across.</summary>
    void Border(Pic p, P mid)
    {
        if (_map != 2) return;
        double top = Edge(Cliffs[0], 0) + Sill;
        Weave(p, mid, [.. Enumerable.Range(0, 17).Select(i => mid + new P(0, 40 + (top - 28) * i / 16))]);
        Runner(p, mid, top + Rise);
        Folded(p, mid, top);
    }

    /// <summary>Where a way meets the edge it turns straight down.</summary>
    P[] Climb(P[] way)
    {
        foreach (var cliff in Cliffs)
        {
            P[] q = [.. Along(way, 10)];
            int i = Enumerable.Range(1, q.Length - 1)
                .FirstOrDefault(i => q[i].Y > Edge(cliff, q[i].X) + Drop / 2 != q[i - 1].Y > Edge(cliff, q[i - 1].X) + Drop / 2);
            if (i == 0 || IsFilled(q[i].X, 0)) continue;
            P top = new(q[i].X, Edge(cliff, q[i].X) - 34), foot = new(q[i].X, top.Y + Drop + 74);
            bool down = q[i].Y > q[i - 1].Y;
            way = [.. q.Take(i).Where((a, n) => n % 5 == 0
                && (n == 0 || a.Y < top.Y - 20 == down && (a - (down ? top : foot)).Length > 60)), down ? top : foot,
                P.Mix(top, foot, 0.5), down ? foot : top,
                .. q.Skip(i).Reverse().Where((a, n) => n % 5 == 0
                    && (n == 0 || a.Y > foot.Y + 20 == down && (a - (down ? foot : top)).Length > 60)).Reverse()];
        }
        return way;
    }

    /// <summary>Wherever a way climbs: the middle of the uppermost step, and half the width of all. Ways that climb side by side share
    /// them.</summary>
    List<(P Top, double Wide)> Climbs()
    {
        List<(P Top, double Wide)> found = [];
        foreach (var (way, half, _) in Trails.OrderByDescending(trail => trail.Half))
            foreach (var cliff in Cliffs)
            {
                P[] q = [.. Along(way, 14)];
                int i = Enumerable.Range(1, q.Length - 1)
                    .FirstOrDefault(i => q[i].Y > Edge(cliff, q[i].X) + Drop / 2 != q[i - 1].Y > Edge(cliff, q[i - 1].X) + Drop / 2);
                if (i > 0 && !IsFilled(q[i].X, 0) && new P(q[i].X, Edge(cliff, q[i].X) + Sill) is var top && found.All(other => (other.Top - top).Length > 80))
                    found.Add((top, Math.Max(half, 32) + (top.Length < 500 ? 80 : 32)));
            }
        return found;
    }

    void Stairs(Pic p, P mid)
    {
        foreach (var (top, wide) in Climbs())
        {
            GreatStairs(p, top + mid, wide);
            foreach (int side in new[] { -1, 1 }) Shoulder(p, mid, top, wide, side);
        }
    }
}
