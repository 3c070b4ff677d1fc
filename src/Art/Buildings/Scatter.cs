namespace Brindlemoor.Art;

/// <summary>What stands on the land, and where.</summary>
public sealed partial class Ground
{
    /// <summary>How high the trees of a land are, from the tallest on.</summary>
    static readonly double[] Tall = [265, 155, 120, 90, 70, 45];

    /// <summary>Something that high would stand before a house, on a path or before those who walk there.</summary>
    bool Hides(P q, double high)
    {
        bool Covers(P house, double aside, double over) => Math.Abs(q.X - house.X) < aside && q.Y > house.Y - 60 && q.Y - high < house.Y + over;
        if (_map is 2 or 3 && Math.Abs(q.X - Outlook.X) < 150 && q.Y > Outlook.Y && q.Y - high < Outlook.Y + 30) return true;
        if (_houses.Any(h => Covers(h, 150, 70)) || _homes.Any(h => Covers(h, 330, 50))) return true;
        if (q.Y > 0 && OnPlaza(q - new P(0, high * 0.8))) return true;
        return !Clear(q, 62) || !Clear(q - new P(0, high * 0.5), 54) || !Clear(q - new P(0, high), 20);
    }

    /// <summary>A house is so near.</summary>
    bool HasHouse(P q, double aside, double behind, double before) => _houses.Any(h => Math.Abs(q.X - h.X) < aside && q.Y - h.Y > -behind && q.Y - h.Y < before);

    /// <summary>Open snow below the square, for the eye, and beside the kitchen for those who wait for their supper.</summary>
    bool IsQuiet(P q)
    {
        if (_map >= 100) return false;
        var (wide, deep) = _map switch { 0 => (760.0, 660.0), 1 => (800, 560), 3 => (620, 1000), _ => (620, 400) };
        if (Math.Pow((q.X - 40) / wide, 2) + Math.Pow((q.Y - 640) / deep, 2) < 1) return true;
        var (aside, half, behind, before) = _map switch { 0 => (260.0, 560.0, 280.0, 420.0), 2 => (300, 900, 60, 640), _ => (260, 560, 60, 420) };
        return Places(_map).Any(place => place.Kind == Canteen && Math.Abs(q.X - place.At.X + aside) < half && q.Y - place.At.Y > -behind && q.Y - place.At.Y < before);
    }

    /// <summary>The first half of them stand in front, the others behind.</summary>
    string Wood(bool isFront, double chance)
    {
        int front = (_land.Woods.Length + 1) / 2;
        string[] row = isFront || front == _land.Woods.Length ? _land.Woods[..front] : _land.Woods[front..];
        return row[(int)(chance * row.Length)];
    }

    /// <summary>Where fires stand around the square, as shares of a turn from the right by way of the front.</summary>
    double[] Torches => _map switch { 0 => [0.2, 0.3, 0.44, 0.6], 1 => [0.12, 0.21, 0.29, 0.38], 2 => [0.19, 0.31], 3 => [0.58, 0.92], _ => [0.16, 0.36, 0.64, 0.84] };

    string Streetlight => _map switch { 2 => "StoneLight", 3 => "PaperLight", _ => "Lamp" };

    /// <summary>Quarrel's rock is busy enough: lights stand only beside its steps, and every other heather is left out. Nothing moves up into their places.</summary>
    IEnumerable<(string Name, P At)> Chosen()
    {
        P[] steps = [.. Climbs().Select(static climb => climb.Top + new P(0, Drop + 44))];
        return Scatter().Where((piece, i) => _map != 2 || piece.Name.Split(' ')[0] switch { "StoneLight" => steps.Any(step => (step - piece.At).Length < 120), "Heather" => i % 2 == 0, _ => true });
    }

    IEnumerable<(string Name, P At)> Scatter()
    {
        List<P> taken = [];
        int n = 0, found = 0;
        if (_land.Landmark is { } landmark) yield return Take(landmark, Outlook);
        if (_map == 2) yield return Take("Icefall", Icefall);
        foreach (var (top, wide) in Climbs())
            foreach (int side in new[] { -1, 1 })
                yield return Take("StoneLight", top + new P(side * (wide + 26), Drop + 44));
        // a few lanterns stand evenly along the walk
        if (_land.Moat)
            for (int i = 2; i < 6; i++)
                if (Promenade(-0.13 - 0.148 * i) is var q && (q + (q - new P(0, 26)) * 0.1) is var beside && Trails.All(t => Distance(beside, t.Way) > t.Half + 10) && !OnStream(beside, 50) && !BesideHouse(beside) && _houses.All(h => Math.Abs(h.X - beside.X) > 110 || h.Y - beside.Y is < 0 or > 340)) yield return Take(Streetlight, beside);
        // a lamp at every other way down, a tree or a bush behind most houses
        foreach (var way in _streets.Where(w => _map > 0 && w[^1].Y - w[0].Y > 200))
        {
            P q = way[1] + new P(58, 10);
            if ((_map != 1 || !OnGreen(q)) && taken.All(t => (t - q).Length > (_map == 2 ? 420 : 620)) && Free(q, -14) && !OnCliff(q, 14)) yield return Take(Streetlight, q);
        }
        // a row of them beside the road that everybody takes
        foreach (var trail in Trails.Where(t => _map is 1 or 2 && t.Half > 17))
            foreach (var (i, on) in Along(trail.Way, 5).Index())
            {
                P q = on + new P(0, (i % 2 == 0 ? -1 : 1) * (trail.Half + 17));
                if (q.Length > 460 && taken.All(t => (t - q).Length > (_map == 1 ? 620 : 280)) && !BehindLandmark(q) && !OnCliff(q, 14) && !OnField(q, 0) && Trails.All(t => Distance(q, t.Way) > t.Half + 13) && !BesideHouse(q) && !InGarden(q)) yield return Take(Streetlight, q);
            }
        foreach (var way in _streets.Where(w => _map > 0 && w[^1].Y - w[0].Y < 100))
        {
            P q = P.Mix(way[1], way[2], 0.5) + new P(0, -58);
            if ((_map != 3 || Corners.All(corner => (corner.At - q).Length > 260)) && taken.All(t => (t - q).Length > (_map == 2 ? 330 : 620)) && Free(q, -22)) yield return Take(Streetlight, q);
        }
        if (_map < 100)
            foreach (double turn in Torches)
            {
                // beside the ways, not on them
                P q = new[] { 0, 0.02, -0.02, 0.04, -0.04, 0.06, -0.06 }.Select(aside => (turn + aside) * Math.Tau).Select(a => new P(364 * Math.Cos(a), 30 + 232 * Math.Sin(a))).FirstOrDefault(q => Clear(q, _map == 0 ? 34 : 44));
                if (q != default) yield return Take(_map == 0 ? "Torch" : $"Torch{_map}", q);
            }
        // supper is eaten around it, before the square and in everybody's first view
        if (_map is 0 or 1 or 3)
        {
            P fire = _map switch { 0 => new(-150, 566), 3 => Shore, _ => new(20, 450) };
            yield return Take("Campfire", fire);
            yield return Take(_map == 1 ? "Benches1" : "Benches", fire - new P(0, 6));
        }
        // children play in sight of everybody, and beside the fir there is something hot
        if (_map == 0)
        {
            yield return Take("Playground", new(-290, 790));
            yield return Take("Cocoa", new(700, -96));
        }
        // in the water, and not below a bridge
        if (_land.Moat)
        {
            yield return Take("Bathers", new(-214, 266));
            yield return Take("Lagoon", Lagoon.At);
        }
        foreach (var glade in Glades)
            foreach (var (kind, at) in Furniture(glade)) yield return Take(kind, at);
        foreach (var (kind, at) in OnFields()) yield return Take(kind, at);
        if (_land.Clusters.Length > 0)
        {
            foreach (var (kind, at) in Groups(taken).Concat(Frame(taken))) yield return Take(kind, at);
        }
        else
        {
            for (int i = 0; i < 5000; i++)
            {
                P q = new((Chance(i * 4 + 1) - 0.5) * (_w - 400), (Chance(i * 4 + 2) - 0.5) * (_h - 300));
                // woods close in on the village from outside, in bays and capes; inside much of the ground is left quiet
                double outside = Outside(q) + 66 * Math.Sin(q.X / 310 + _map) + 66 * Math.Sin(q.Y / 260 + 2 * _map);
                bool deep = outside > 150, tree = outside > -60;
                double gap = deep ? 225 : tree ? 205 : 340;
                if (!Free(q, deep ? 70 : 60) || BesideHouse(q) || IsCrowded(q, gap)) continue;
                if (deep) yield return Take(Wood(outside < 420, Chance(n * 7 + 5)), q);
                else if (tree || Chance(n * 5 + 2) < 0.5)
                    foreach (var one in Grove(q, tree ? 5 : 4)) yield return one;
                else if (_houses.All(h => Math.Abs(q.X - h.X) > 380 || q.Y - h.Y is < -320 or > 300)) yield return Take(_land.Finds[found++ % _land.Finds.Length], q);
            }
        }
        foreach (var (kind, at) in Corners) yield return Take(kind, at);
        for (int i = 0; i < 1200; i++)
        {
            P q = new((Chance(i * 4 + 7001) - 0.5) * (_w - 2 * Margin + 500), (Chance(i * 4 + 7002) - 0.5) * (_h - 2 * Margin + 500));
            if (HasRoom(q)) yield return Take(_land.Small[(int)(Chance(n * 7 + 5) * _land.Small.Length)], q);
        }
        // under the snow, until the furnace is warm enough
        for (int i = 0; i < 900 && _land.Blooms.Length > 0; i++)
        {
            P q = new((Chance(i * 4 + 9001) - 0.5) * 2 * Warmest, (Chance(i * 4 + 9002) - 0.5) * 1.4 * Warmest);
            if (Blooms(q)) yield return Take(_land.Blooms[n % _land.Blooms.Length], q);
        }
        if (Brooks.Length > 0)
            foreach (var (x, y) in new[] { (-134.0, 30.0), (-104, 50) }) yield return Take("Reeds", Pond + new P(x, y));
        if (_map == 1) yield return Take("HayHorse", new(-370, 12));

        bool IsCrowded(P q, double apart) => taken.Any(t => Math.Pow((t - q).X, 2) + Math.Pow((t - q).Y * 1.5, 2) < apart * apart);

        // for something small beside the ways
        bool HasRoom(P q) => Free(q, -30) && !Hides(q, 60) && !BesideHouse(q) && !HasHouse(q, 300, 170, 200) && !OnStream(q, 70) && !Glades.Any(g => g.Holds(q, 40)) && !IsCrowded(q, _map == 3 ? 700 : 350);

        bool Blooms(P q)
        {
            if (!Clear(q, 52) || OnStream(q, 72) || OnCliff(q, 20) || BeforeField(q, 0) || OnPlaza(q * (_land.Moat ? 1 : 1.32))) return false;
            if (BehindLandmark(q) || BesideHouse(q) || HasHouse(q, 150, 150, 110)) return false;
            // on the terrace with the furnace alone
            if (Cliffs.Length > 0 && (q.Y > Edge(Cliffs[0], q.X) || q.Y < Edge(Cliffs[1], q.X) + Drop)) return false;
            // in patches
            if (_map is 1 or 2 or 3 && Wave(q.X / 130, 3) + Wave(q.Y / 90, 5) < (_map == 3 ? 1 : 0.3)) return false;
            double apart = _map is 1 or 3 ? 58 : 90;
            return taken.All(t => Math.Pow((t - q).X, 2) + Math.Pow(t.Y - 40 - q.Y, 2) >= apart * apart);
        }

        // the tallest in the middle, younger ones and bushes at its foot
        IEnumerable<(string, P)> Grove(P at, int trees)
        {
            double turn = Math.Tau * Chance(n * 11 + 7);
            for (int i = 0; i < trees; i++)
            {
                P q = i == 0 ? at : at + new P(Math.Cos(turn + i * 2.4) * (62 + 9 * i), Math.Sin(turn + i * 2.4) * (34 + 6 * i));
                int kind = i == 0 ? 0 : 1 + (i * 2 + n) % (_land.Trees.Length - 1);
                if (!Hides(q, Tall[Math.Min(kind, Tall.Length - 1)]) && !OnPlaza(q) && !BehindLandmark(q) && !BesideHouse(q) && !BeforeField(q, 150)) yield return Take(_land.Trees[kind], q);
            }
        }

        (string, P) Take(string kind, P at)
        {
            taken.Add(at);
            return ($"{kind} {n++}", at);
        }
    }
}
