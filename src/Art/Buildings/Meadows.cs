namespace Brindlemoor.Art;

/// <summary>Farmland below the village, from which the hay was cut. All rows run towards the fire, and the snow lies between them.</summary>
public sealed partial class Ground
{
    sealed record Meadow(P At, double Rx, double Ry);

    /// <summary>Where all rows would meet, far behind the fire.</summary>
    const double Meeting = -700;

    /// <summary>From one row to the next, a thousand pixels before they meet.</summary>
    const double Furrow = 50;

    /// <summary>One before the fire and one on each side: together they frame the village from below.</summary>
    Meadow[] Meadows => _map == 1 ? [new(new(-1190, 830), 560, 190), new(new(1190, 800), 600, 230), new(new(100, 810), 420, 130)] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>How much farther apart the rows are there than at the middle of a field.</summary>
    static double Spread(Meadow meadow, double y) => (y - Meeting) / (meadow.At.Y - Meeting);

    /// <summary>How far a place lies within what was cut; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        double wide = Spread(meadow, q.Y), x = Math.Abs(q.X / wide - meadow.At.X) / meadow.Rx, y = Math.Abs(q.Y - meadow.At.Y) / meadow.Ry;
        // corners are round, and the snow has reached in here and there
        double far = Math.Pow(Math.Pow(x, 4) + Math.Pow(y, 4), 0.25) + 0.03 * Math.Sin(q.X / 90 + meadow.At.X) + 0.03 * Math.Sin(q.Y / 60);
        return far > 1.6 ? -meadow.Ry : Math.Min((1 - far) * meadow.Ry, Room(q));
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

    /// <summary>A place in a field: so far across the rows and along them, from -1 to 1.</summary>
    static P Along(Meadow meadow, double across, double down) => meadow.At.Y + down * meadow.Ry is var y ? new((meadow.At.X + across * meadow.Rx) * Spread(meadow, y), y) : default;

    void Stubble(Pic p, Meadow meadow, P mid, int n)
    {
        string earth = n == Cabbages ? "#D8AE84" : "#FACA6C", low = n == Cabbages ? "#A97C5C" : "#E8AC52";
        P[] round = [.. Round(meadow).Select(q => q + mid)];
        string edge = G.Blob(round);
        // the snow around it is a hand deep
        p.Line(edge, "#FFFFFF", 22).Fill(edge, Pal.Mix(earth, Side, 0.55)).Shifted(edge, 0, 9, earth);
        p.Clipped(Rows(meadow, mid, n, low, "#FFDE90", "#FFFFFF", Pal.Mix(earth, Side, 0.4)), 0, 0, edge);
    }

    /// <summary>The straw of all fields as the moon shows it: under the blue light of the night its gold would be mud.</summary>
    public static Pic Moonlit(int map)
    {
        const string earth = "#DE9F3C", snow = "#A4A2E0";
        var ground = Of(map);
        var p = ground.Farmland();
        P mid = new(p.W / 2, p.H / 2);
        foreach (var (i, meadow) in ground.Meadows.Index().Where(static field => field.Index != Cabbages))
        {
            P[] round = ground.Round(meadow);
            // the snow around it throws a shadow
            string edge = G.Blob([.. round.Select(q => q + mid)]), lit = G.Blob([.. round.Select(q => P.Mix(q, meadow.At, 0.025) + mid + new P(0, 14))]);
            p.Clipped(new Pic().Fill(lit, earth).Clipped(ground.Rows(meadow, mid, i, "#A4662E", "#FFCB5C", snow, snow), 0, 0, lit), 0, 0, edge);
        }
        return p;
    }

    /// <summary>Frost makes them sweet, so they still stand in the field before the fire.</summary>
    const int Cabbages = 2;

    static void Cabbage(Pic p, P at, double size, string earth, string snow)
    {
        string Leaves(P moved, double wide) => G.Ellipse(at.X + moved.X * size, at.Y + moved.Y * size, wide * size, wide * 0.72 * size);
        p.Fill(Leaves(new(4, 5), 17), earth).Fill(Leaves(default, 17), Pal.Green.Shade).Fill(Leaves(new(-1, -2), 14), Pal.Green.Base).Fill(Leaves(new(-2, -3), 8), Pal.Green.Light).Fill(Leaves(new(-3, -8), 9), snow);
    }

    /// <summary>What the scythe has left of a handful of wheat.</summary>
    static readonly P[] Ears = [new(-9, 4), new(-13, -9), new(-7, -3), new(-6, -18), new(-1, -4), new(4, -23), new(5, -3), new(9, -12), new(8, 4)];

    /// <param name="low">The foot of the straw.</param>
    /// <param name="under">The shaded side of the snow.</param>
    Pic Rows(Meadow meadow, P mid, int n, string low, string straw, string snow, string under)
    {
        const int Heaps = 22;
        string thin = Defs.Radial((0, snow, 0.95), (0.45, snow, 0.8), (1, snow, 0));
        var rows = new Pic();
        int row = n * 700;
        double apart = Furrow * (meadow.At.Y - Meeting) / 1000;
        for (double across = -1.2; across < 1.2; across += apart / meadow.Rx, row++)
        {
            P At(double down, double aside) => Along(meadow, across, down) is var q ? q + new P(aside * Spread(meadow, q.Y) + 5 * Math.Sin(down * 4 + row * 0.4) + 24 * Math.Sin(down * 2 + meadow.At.X), 0) + mid : default;
            // each row swells and thins as it goes, and never breaks off
            string Band(double left, double right) => G.Blob([.. Enumerable.Range(0, 17).Select(i => At(i * 0.15 - 1.2, left - 4 * Chance(row * 31 + i))), .. Enumerable.Range(0, 17).Select(i => At(1.2 - i * 0.15, right + 4 * Chance(row * 37 + i)))]);
            rows.Fill(Band(-apart * 0.24, apart * 0.28), low, 0.55);
            for (double down = -1.15 + 0.1 * Chance(row + 4300); down < 1.15; down += (n == Cabbages ? 2 : 1) * (20 + 12 * Chance(row * 41 + (int)(down * 90) + 4400)) / meadow.Ry)
            {
                P at = At(down, apart * 0.3 * (Chance(row * 43 + (int)(down * 90) + 4500) - 0.5));
                double size = Spread(meadow, at.Y - mid.Y) * (0.9 + 0.5 * Chance(row * 47 + (int)(down * 90) + 4600));
                if (n == Cabbages)
                {
                    Cabbage(rows, at, size, low, snow);
                    continue;
                }
                // no two of them lean alike
                double lean = 0.7 * (Chance(row * 53 + (int)(down * 90) + 4700) - 0.5), side = Chance(row * 59 + (int)(down * 90) + 4800) < 0.5 ? -size : size;
                string Handful(P moved) => G.Poly([.. Ears.Select(q => at + moved + new P(q.X * side + q.Y * lean, q.Y * size))]);
                rows.Fill(Handful(new(3, 4)), low).Fill(Handful(default), straw);
            }
            // thin snow has stayed in the furrow
            for (double down = -1.1 + 0.5 * Chance(row + 4000); down < 1.1; down += 0.5 + 0.8 * Chance(row * 13 + (int)(down * 50) + 4100))
            {
                double half = 50 + 70 * Chance(row * 17 + (int)(down * 50) + 4200);
                P at = At(down, apart / 2), ahead = At(down + 0.05, apart / 2) - at;
                rows.Fill(G.Ellipse(0, 0, half, 14), thin, xf: $"translate({G.N(at.X)} {G.N(at.Y)})rotate({G.N(Math.Atan2(ahead.Y, ahead.X) * 180 / Math.PI)})", solid: false);
            }
        }
        // no field ends at a line: what the wind has blown back lies in round heaps along the border
        P[] round = Round(meadow);
        for (int i = 0; i < Heaps; i++)
        {
            double size = 34 + 90 * Math.Pow(Chance(n * 40 + i + 2600), 2);
            P at = round[(int)(72 * (i + 0.7 * Chance(n * 40 + i + 2500)) / Heaps)] + mid;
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
            // a cart stands ready beside the cabbages
            if (n == Cabbages)
            {
                yield return ("Haycart", meadow.At + new P(240, -76));
                yield break;
            }
            P? bales = null;
            foreach (int i in Enumerable.Range(n * 70, 60))
            {
                P q = meadow.At + new P((Chance(i) - 0.5) * 1.3 * meadow.Rx, (Chance(i + 3000) - 0.5) * 1.2 * meadow.Ry);
                if (Cut(meadow, q) < 80 || !Seen(q)) continue;
                yield return (n == 1 ? "Scarecrow" : "Bales", q);
                if (n == 0) yield return ("Lamp", q + new P(112, 20));
                bales = q;
                break;
            }
            // the others were brought in before the snow came
            if (n != 1) continue;
            foreach (double down in new[] { -0.5, 0.1 })
                for (double across = -0.8; across < 0.9 - 0.8 * (down + 0.5); across += 210 / meadow.Rx)
                {
                    P q = Along(meadow, across, down);
                    if (Cut(meadow, q) > 76 && Seen(q) && (bales is not { } taken || new P(q.X - taken.X, (q.Y - taken.Y) * 1.6).Length > 190)) yield return ("Sheaves", q);
                }
        }
    }
}
