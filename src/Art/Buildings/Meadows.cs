namespace Brindlemoor.Art;

/// <summary>Farmland: wide slopes from which the hay was cut. Its stubble stands in rows, and the snow lies between them.</summary>
public sealed partial class Ground
{
    /// <param name="Turn">How its rows run.</param>
    sealed record Meadow(P At, double Rx, double Ry, double Turn);

    /// <summary>The widest lead the eye from one to the next; over all others the snow has closed.</summary>
    static readonly (double Rx, double Ry)[] Mown = [(620, 290), (620, 290), (480, 230)];

    /// <summary>From one row to the next.</summary>
    const double Furrow = 62;

    Meadow[]? _meadows;
    Meadow[] Meadows => _meadows ??= _map == 1 ? [.. FindMeadows()] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>The widest places that houses and ways leave free, with quiet snow between them.</summary>
    IEnumerable<Meadow> FindMeadows()
    {
        P[] places = [.. from x in Enumerable.Range(-42, 85) from y in Enumerable.Range(-32, 65) let at = new P(x * 50, y * 50) where Math.Abs(at.X) < _w / 2 - Margin + 500 && Math.Abs(at.Y) < _h / 2 - Margin + 400 orderby Math.Pow(at.X / 1.5, 2) + at.Y * at.Y select at];
        List<Meadow> found = [];
        foreach (var (rx, ry) in Mown)
        {
            bool IsFree(P at) => !found.Any(f => new P((f.At.X - at.X) / (f.Rx + rx + 160), (f.At.Y - at.Y) / (f.Ry + ry + 160)).Length < 1) && Enumerable.Range(0, 24).All(i => Room(at + new P(Math.Cos(i * Math.Tau / 12) * rx, Math.Sin(i * Math.Tau / 12) * ry) * (i < 12 ? 0.82 : 0.45)) >= 0);
            if (!places.Any(IsFree)) continue;
            P at = places.First(IsFree);
            found.Add(new(at, rx, ry, 0.16 * Math.Sin(at.X / 400 + at.Y / 300)));
        }
        return found;
    }

    /// <summary>How far a place lies within what was cut; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        P d = new((q.X - meadow.At.X) / meadow.Rx, (q.Y - meadow.At.Y) / meadow.Ry);
        double far = d.Length;
        if (far > 1.6) return -meadow.Ry;
        // wide lobes, as the snow has kept them
        double turn = Math.Atan2(d.Y, d.X), edge = 0.94 + 0.06 * Math.Sin(2 * turn + meadow.At.X) + 0.07 * Math.Sin(5 * turn + meadow.At.Y);
        return Math.Min((edge - far) * meadow.Ry, Room(q));
    }

    /// <summary>How much land there is around a place before a way, a yard or the square begins.</summary>
    double Room(P q)
    {
        double room = _streets.Index().Min(s => Distance(q, s.Item) - Wide(s.Index) - 36);
        foreach (P h in _houses)
        {
            bool home = _homes.Contains(h);
            P d = q - h - new P(0, 26);
            double x = Math.Abs(d.X) / (home ? 305 : 205), y = Math.Abs(d.Y) / (home ? 140 : 122);
            room = Math.Min(room, (Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0) - 1) * 170);
        }
        foreach (P g in _gardens) room = Math.Min(room, (new P((q - g).X / (FriendsGarden.HalfWidth + 60), (q - g).Y / (FriendsGarden.HalfDepth + 60)).Length - 1) * 200);
        return Math.Min(room, (new P(q.X / 560, (q.Y - 20) / 380).Length - 1) * 300);
    }

    /// <summary>Empty, and wide enough for all fields.</summary>
    Pic Farmland() => new(_w - 2 * Margin + 1000, _h - 2 * Margin + 800);

    /// <summary>All fields of a land, apart from its ground: the night covers them with rime.</summary>
    public static Pic Fields(int map)
    {
        var ground = Of(map);
        var p = ground.Farmland();
        foreach (var (i, meadow) in ground.Meadows.Index()) ground.Stubble(p, meadow, new(p.W / 2, p.H / 2), i);
        return p;
    }

    /// <summary>A place on a row: they run over a round back, and sway a little.</summary>
    static P Along(Meadow meadow, double u, double v) => meadow.At + new P(u * meadow.Rx, v * meadow.Ry + meadow.Turn * u * meadow.Rx - 60 * (1 - u * u) + 16 * Math.Sin(u * 3 + meadow.At.X));

    void Stubble(Pic p, Meadow meadow, P mid, int n)
    {
        const string earth = "#FACA6C";
        P[] round = [.. Round(meadow).Select(q => q + mid)];
        string edge = G.Blob(round);
        // the snow around it is a hand deep
        p.Line(edge, "#FFFFFF", 22).Fill(edge, Pal.Mix(earth, Side, 0.55)).Shifted(edge, 0, 9, earth);
        p.Clipped(Rows(meadow, mid, n, "#E8AC52", "#FFDE90", "#FFFFFF", Pal.Mix(earth, Side, 0.4)), 0, 0, edge);
        // a hedge keeps the north wind off
        Hedge(p, [.. round[38..70].Select(q => q + new P(0, -9))], 0.7);
    }

    /// <summary>The straw of all fields as the moon shows it: under the blue light of the night its gold would be mud.</summary>
    public static Pic Moonlit(int map)
    {
        const string earth = "#DE9F3C", snow = "#A4A2E0";
        var ground = Of(map);
        var p = ground.Farmland();
        P mid = new(p.W / 2, p.H / 2);
        foreach (var (i, meadow) in ground.Meadows.Index())
        {
            P[] round = ground.Round(meadow);
            // the hedge along it stays in the dark
            string edge = G.Blob([.. round.Select(q => q + mid)]), lit = G.Blob([.. round.Select(q => P.Mix(q, meadow.At, 0.025) + mid + new P(0, 14))]);
            p.Clipped(new Pic().Fill(lit, earth).Clipped(ground.Rows(meadow, mid, i, "#A4662E", "#FFCB5C", snow, snow), 0, 0, lit), 0, 0, edge);
        }
        return p;
    }

    /// <param name="low">The foot of the straw.</param>
    /// <param name="under">The shaded side of the snow.</param>
    Pic Rows(Meadow meadow, P mid, int n, string low, string straw, string snow, string under)
    {
        string thin = Defs.Radial((0, snow, 0.95), (0.45, snow, 0.8), (1, snow, 0));
        var rows = new Pic();
        int row = n * 700;
        for (double v = -1.3; v < 1.4; v += Furrow / meadow.Ry, row++)
        {
            P At(double u, double down = 0) => Along(meadow, u, v) + mid + new P(0, down);
            // each row swells and thins as it goes, and never breaks off
            string Band(double foot) => G.Blob([.. Enumerable.Range(0, 25).Select(i => At(i / 10.0 - 1.2, -9 - 4 * Chance(row * 31 + i))), .. Enumerable.Range(0, 25).Select(i => At(1.2 - i / 10.0, foot + 3 * Chance(row * 37 + i)))]);
            rows.Fill(Band(15), low, 0.5).Fill(Band(7), straw);
            // thin snow has stayed in the furrow
            for (double u = -1.1 + 0.5 * Chance(row + 4000); u < 1.1; u += 0.35 + 0.7 * Chance(row * 13 + (int)(u * 50) + 4100))
            {
                double half = 90 + 150 * Chance(row * 17 + (int)(u * 50) + 4200);
                P at = At(u, Furrow / 2), ahead = At(u + 0.05, Furrow / 2) - at;
                rows.Fill(G.Ellipse(0, 0, half, 15), thin, xf: $"translate({G.N(at.X)} {G.N(at.Y)})rotate({G.N(Math.Atan2(ahead.Y, ahead.X) * 180 / Math.PI)})", solid: false);
            }
        }
        // what the wind has blown back lies in round heaps along the border
        P[] round = Round(meadow);
        for (int i = 0; i < 4; i++)
        {
            double size = 60 + 70 * Chance(n * 9 + i + 2600);
            P at = round[(int)(72 * (i + 0.7 * Chance(n * 9 + i + 2500)) / 4)] + mid;
            rows.Fill(Rough(at + new P(3, 8), size, size * 0.42, n + i, 0.06), under).Fill(Rough(at, size, size * 0.42, n + i, 0.06), snow);
        }
        return rows;
    }

    P[] Round(Meadow meadow) => [.. Enumerable.Range(0, 72).Select(i => Border(meadow, Math.Tau * i / 72))];

    P Border(Meadow meadow, double turn)
    {
        P way = new(Math.Cos(turn) * meadow.Rx, Math.Sin(turn) * meadow.Ry);
        double far = 0.2;
        while (far < 1.2 && Cut(meadow, meadow.At + way * (far + 0.02)) > 0) far += 0.02;
        return meadow.At + way * far;
    }

    /// <summary>Whole, neither behind a roof nor before people.</summary>
    bool Seen(P q) => !Hides(q, 80) && !_houses.Any(h => Math.Abs(q.X - h.X) < 190 && q.Y - h.Y is > -350 and < 0);

    /// <summary>What was cut stands in sheaves, row behind row; bales lie where they were rolled, with a lamp beside them, and one scarecrow keeps watch.</summary>
    IEnumerable<(string Kind, P At)> OnFields()
    {
        foreach (var (n, meadow) in Meadows.Index())
        {
            P? bales = null;
            // by night one finds the way home along its edge
            foreach (double turn in new[] { 0.24, 0.44, 0.62, 0.78, 1.1, 1.9 })
                if (Border(meadow, turn * Math.PI) is var at && Clear(at, 40) && !BesideHouse(at)) yield return ("Lamp", at);
            foreach (int i in Enumerable.Range(n * 70, 60))
            {
                P q = meadow.At + new P((Chance(i) - 0.5) * 1.3 * meadow.Rx, (Chance(i + 3000) - 0.5) * 1.2 * meadow.Ry);
                if (Cut(meadow, q) < 80 || !Seen(q)) continue;
                yield return (n == 1 ? "Scarecrow" : "Bales", q);
                yield return ("Lamp", q + new P(112, 20));
                bales = q;
                break;
            }
            // the others were brought in before the snow came
            if (n != 1) continue;
            for (double v = -0.6, aside = 0; v < 0.8; v += 0.44, aside = 95 - aside)
                for (double u = aside / meadow.Rx - 0.86; u < 0.9; u += 190 / meadow.Rx)
                {
                    P q = Along(meadow, u, v);
                    if (Cut(meadow, q) > 76 && Seen(q) && (bales is not { } taken || new P(q.X - taken.X, (q.Y - taken.Y) * 1.6).Length > 190)) yield return ("Sheaves", q);
                }
        }
    }
}
