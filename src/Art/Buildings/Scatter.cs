namespace Brindlemoor.Art;

/// <summary>What stands on the land, and where.</summary>
public sealed partial class Ground
{
    /// <summary>How high the trees of a land are, from the tallest on.</summary>
    static readonly double[] Tall = [265, 155, 120, 90, 70, 45];

    /// <summary>Something that high would stand before a house, on a path or before those who walk there.</summary>
    bool Hides(P q, double high)
    {
        bool Covers(P house, double aside, double over) => Math.Abs(q.X - house.X) < aside && q.Y > house.Y - 60
            && q.Y - high < house.Y + over;
        if (_map is 2 or 3 && Math.Abs(q.X - Outlook.X) < 150 && q.Y > Outlook.Y && q.Y - high < Outlook.Y + 30) return true;
        if (_houses.Any(h => Covers(h, 150, 70)) || _homes.Any(h => Covers(h, 330, 50))) return true;
        if (q.Y > 0 && OnPlaza(q - new P(0, high * 0.8))) return true;
        return !Clear(q, 62) || !Clear(q - new P(0, high * 0.5), 54) || !Clear(q - new P(0, high), 20);
    }

    /// <summary>A house is so near.</summary>
    bool HasHouse(P q, double aside, double behind, double before) => _houses.Any(h => Math.Abs(q.X - h.X) < aside && q.Y - h.Y > -behind
        && q.Y - h.Y < before);

    /// <summary>Open snow below the square, for the eye, and beside the kitchen for those who wait for their supper.</summary>
    bool IsQuiet(P q)
    {
        if (_map >= 100) return false;
        // before Kindle's lake the eye rests, as far as the three firs at its corner
        if (_map == 0 && Math.Pow((q.X - 700) / 1280, 2) + Math.Pow((q.Y - 800) / 700, 2) < 1) return true;
        var (wide, deep) = _map switch { 0 => (760.0, 660.0), 1 => (800, 560), 3 => (620, 1000), _ => (620, 400) };
        if (Math.Pow((q.X - 40) / wide, 2) + Math.Pow((q.Y - 640) / deep, 2) < 1) return true;
        var (aside, half, behind, before) = _map switch { 0 => (260.0, 560.0, 280.0, 420.0), 2 => (300, 900, 60, 640),
            _ => (260, 560, 60, 420) };
        return Places(_map).Any(place => place.Kind == Canteen && Math.Abs(q.X - place.At.X + aside) < half && q.Y - place.At.Y > -behind
            && q.Y - place.At.Y < before);
    }

    /// <summary>The first half of them stand in front, the others behind.</summary>
    string Wood(bool isFront, double chance)
    {
        int front = (_land.Woods.Length + 1) / 2;
        string[] row = isFront || front == _land.Woods.Length ? _land.Woods[..front] : _land.Woods[front..];
        return row[(int)(chance * row.Length)];
    }

    /// <summary>Where fires stand around the square, as shares of a turn from the right by way of the front.</summary>
    double[] Torches => _map switch { 0 => [], 1 => [0.12, 0.21, 0.29, 0.38], 2 => [0.135, 0.365], 3 => [0.39, 0.1],
        _ => [0.16, 0.36, 0.64, 0.84] };

    string Streetlight => _map switch { 2 => "StoneLight", 3 => "PaperLight", _ => "Lamp" };

    /// <summary>Quarrel's rock is busy enough: lights stand only beside its steps, and every other heather is left out. Nothing moves up
    /// into their places.</summary>
    IEnumerable<(string Name, P At)> Chosen()
    {
        P[] steps = [.. Climbs().Select(static climb => climb.Top + new P(0, Rise + 18))];
        return Scatter().Where(piece => !piece.Name.StartsWith(Streetlight, StringComparison.Ordinal) || !AtTables(piece.At) && !InPen(piece.At) && !BehindWall(piece.At)).Where((piece, i) => _map != 2
            || piece.Name.Split(' ')[0] switch { "StoneLight" => steps.Any(step => (step - piece.At).Length < 150), "Heather" =>
            i % 2 == 0, _ => true });
    }

    /// <summary>Around the fire and beside the canteen, where people eat as soon as there are more of them.</summary>
    bool AtTables(P q) => Supper is { } fire && (q - fire).Length < 190 || _map < 100
        && Places(_map).Any(place => place.Kind == Canteen
            && (_map is 2 or 3 ? place.At.X - q.X : q.X - place.At.X) is > -440 and < -180 && Math.Abs(q.Y - place.At.Y) < 150);

    /// <summary>Where a home of Haymoor would hide a lamp, and the lamp light nobody's way.</summary>
    bool BehindWall(P q) => _map == 1 && _homes.Any(h => q.X - h.X is > 170 and < 260 && q.Y - h.Y is > -110 and < 40);

    /// <summary>What stands already, in its order: each next thing looks for room between all before it.</summary>
    sealed class Stock
    {
        public List<(string Name, P At)> Pieces { get; } = [];
        public List<P> Taken { get; } = [];

        public void Add(string kind, P at)
        {
            Pieces.Add(($"{kind} {Pieces.Count}", at));
            Taken.Add(at);
        }

        public void Add(IEnumerable<(string Kind, P At)> pieces)
        {
            foreach (var (kind, at) in pieces) Add(kind, at);
        }

        public bool IsFar(P q, double apart) => Taken.All(t => (t - q).Length > apart);
        public bool IsCrowded(P q, double apart) => Taken.Any(t => Math.Pow((t - q).X, 2) + Math.Pow((t - q).Y * 1.5, 2) < apart * apart);
    }

    List<(string Name, P At)> Scatter()
    {
        var stock = new Stock();
        if (_land.Landmark is { } landmark) stock.Add(landmark, Outlook + Apart);
        BesideSteps(stock);
        BesideWays(stock);
        AroundSquare(stock);
        foreach (var glade in Glades) stock.Add(Furniture(glade));
        if (_map == 0) stock.Add(Masses.Concat(Avenue));
        stock.Add(OnFields());
        if (_land.Clusters.Length > 0) stock.Add(Groups(stock.Taken).Concat(Frame(stock.Taken)));
        else Wilderness(stock);
        stock.Add(Corners);
        if (_map >= 100) Trifles(stock);
        Buried(stock);
        if (Brooks.Length > 0) stock.Add([("Reeds", Pond + new P(-158, -6)), ("Reeds", Pond + new P(-182, -26))]);
        foreach (var (name, foot, _) in Bridges().Concat(NearRails())) stock.Add(name, foot);
        if (_map == 2 && Supper is { } fire) stock.Add([("Campfire", fire), ("Benches2", fire - new P(0, 6))]);
        if (_map == 2) stock.Add(Framing.Append(("Rink", new(650, 1002))));
        if (_map == 0) stock.Add(Posies);
        // the last sun finds their crests
        if (_map == 3) stock.Add(Windblown.Select(static drift => (drift.Half == WideDrift ? "Crest3" : "Crest4", drift.At)));
        return stock.Pieces;
    }

    /// <summary>In the beds around the square, where nobody walks.</summary>
    static (string Kind, P At)[] Posies =>
    [
        .. Beds.SelectMany(static bed => bed.Posies),
        // below the great fir, where it is warm
        ("Gifts", new(530, -140)),
    ];

    void BesideSteps(Stock stock)
    {
        foreach (var (top, wide) in Climbs())
            foreach (int side in new[] { -1, 1 })
                // no roof stands before it
                if (top + new P(side * (wide + 26), Rise + 18) is var q && !HasHouse(q, 130, 190, 0)) stock.Add("StoneLight", q);
    }

    void BesideWays(Stock stock)
    {
        // a lamp at every other way down
        foreach (var way in _streets.Where(w => _map > 0 && w[^1].Y - w[0].Y > 200))
        {
            P q = way[1] + new P(58, 10);
            if ((_map != 1 || !OnGreen(q) && q.Y > -700) && stock.IsFar(q, _map == 2 ? 420 : 620) && Free(q, -14) && !OnCliff(q, 14))
                stock.Add(Streetlight, q);
        }
        // a row of them beside the road that everybody takes; in the open fields on its far side, so that no post stands before a face
        foreach (var trail in Trails.Where(t => _map is 1 or 2 && t.Half > 17))
            foreach (var (i, on) in Along(trail.Way, 5).Index())
            {
                P q = on + new P(0, (i % 2 == 0 || _map == 1 ? -1 : 1) * (trail.Half + 17));
                if (q.Length > 460 && stock.IsFar(q, _map == 1 ? 620 : 280) && !BehindLandmark(q) && !OnCliff(q, 14) && !OnField(q, 0)
                    && Trails.All(t => Distance(q, t.Way) > t.Half + 13) && !BesideHouse(q) && !InGarden(q)) stock.Add(Streetlight, q);
            }
        foreach (var way in _streets.Where(w => _map > 0 && w[^1].Y - w[0].Y < 100))
        {
            P q = P.Mix(way[1], way[2], 0.5) + new P(0, -58);
            if ((_map != 3 || Corners.All(corner => (corner.At - q).Length > 260)) && stock.IsFar(q, _map == 2 ? 330 : 620) && Free(q, -22))
                stock.Add(Streetlight, q);
        }
    }

    /// <summary>Supper is eaten around a fire, before the square and in everybody's first view.</summary>
    P? Supper => _map switch { 0 => new(-84, 566), 1 => new(176, 462), 2 => Hearthside - Before, 3 => Shore, _ => null };

    /// <summary>Fires, and what people do in sight of them.</summary>
    void AroundSquare(Stock stock)
    {
        if (_map < 100)
            foreach (double turn in Torches)
            {
                // beside the ways, not on them, and on dry ground
                double far = _land.Moat ? 0.85 : 1;
                P q = new[] { 0, 0.02, -0.02, 0.04, -0.04, 0.06, -0.06 }.Select(aside => (turn + aside) * Math.Tau)
                    .Select(a => new P(364 * far * Math.Cos(a), 30 + 232 * far * Math.Sin(a))).FirstOrDefault(q => Clear(q, _map == 0 ? 34 : 44));
                if (q != default) stock.Add(_map == 0 ? "Torch" : $"Torch{_map}", q);
            }
        if (Supper is { } fire && _map != 2) stock.Add([("Campfire", fire), (_map == 0 ? "Benches" : $"Benches{_map}", fire - new P(0, 6))]);
        // children play in sight of everybody, and there is a market around the fir
        if (_map == 0)
            stock.Add([("Firewood", new(-322, 240)), ("Firewood", new(328, 240)), ("Toys", new(684, -238)),
                ("Cocoa", new(866, -168)), ("Bakery", new(772, 88))]);
        // in the water, and not below a bridge
        if (_land.Moat) stock.Add([("Bathers", new(-214, 266)), ("Guests", new(392, 84)), ("Lagoon", Lagoon.At)]);
    }

    /// <summary>Woods close in on the village from outside, in bays and capes; inside much of the ground is left quiet.</summary>
    void Wilderness(Stock stock)
    {
        int found = 0;
        for (int i = 0; i < 5000; i++)
        {
            P q = new((Chance(i * 4 + 1) - 0.5) * (_w - 400), (Chance(i * 4 + 2) - 0.5) * (_h - 300));
            double outside = Outside(q) + 66 * Math.Sin(q.X / 310 + _map) + 66 * Math.Sin(q.Y / 260 + 2 * _map);
            bool deep = outside > 150, tree = outside > -60;
            int n = stock.Pieces.Count;
            if (!Free(q, deep ? 70 : 60) || BesideHouse(q) || stock.IsCrowded(q, deep ? 225 : tree ? 205 : 340)) continue;
            if (deep) stock.Add(Wood(outside < 420, Chance(n * 7 + 5)), q);
            else if (tree || Chance(n * 5 + 2) < 0.5) Grove(stock, q, tree ? 5 : 4);
            else if (!HasHouse(q, 380, 320, 300)) stock.Add(_land.Finds[found++ % _land.Finds.Length], q);
        }
    }

    /// <summary>The tallest in the middle, younger ones and bushes at its foot.</summary>
    void Grove(Stock stock, P at, int trees)
    {
        double turn = Math.Tau * Chance(stock.Pieces.Count * 11 + 7);
        for (int i = 0; i < trees; i++)
        {
            P q = i == 0 ? at : at + new P(Math.Cos(turn + i * 2.4) * (62 + 9 * i), Math.Sin(turn + i * 2.4) * (34 + 6 * i));
            int kind = i == 0 ? 0 : 1 + (i * 2 + stock.Pieces.Count) % (_land.Trees.Length - 1);
            if (!Hides(q, Tall[Math.Min(kind, Tall.Length - 1)]) && !OnPlaza(q) && !BehindLandmark(q) && !BesideHouse(q)
                && !BeforeField(q, 150)) stock.Add(_land.Trees[kind], q);
        }
    }

    /// <summary>Something small here and there beside the ways.</summary>
    void Trifles(Stock stock)
    {
        for (int i = 0; i < 1200; i++)
        {
            P q = new((Chance(i * 4 + 7001) - 0.5) * (_w - 2 * Margin + 500), (Chance(i * 4 + 7002) - 0.5) * (_h - 2 * Margin + 500));
            if (Free(q, -30) && !Hides(q, 60) && !BesideHouse(q) && !HasHouse(q, 300, 170, 200) && !OnStream(q, 70)
                && !Glades.Any(g => g.Holds(q, 40))
                && !stock.IsCrowded(q, _map == 3 ? 700
                    : 350)) stock.Add(_land.Small[(int)(Chance(stock.Pieces.Count * 7 + 5) * _land.Small.Length)], q);
        }
    }

    /// <summary>It blooms under the snow, until the furnace is warm enough.</summary>
    void Buried(Stock stock)
    {
        for (int i = 0; i < 900 && _land.Blooms.Length > 0; i++)
        {
            P q = new((Chance(i * 4 + 9001) - 0.5) * 2 * Warmest, (Chance(i * 4 + 9002) - 0.5) * 1.4 * Warmest);
            if (Blooms(q, stock.Taken)) stock.Add(_land.Blooms[stock.Pieces.Count % _land.Blooms.Length], q);
        }
    }

    bool Blooms(P q, List<P> taken)
    {
        if (Trails.Any(trail => Distance(q, trail.Way) < trail.Half + 50) || OnStream(q, 72) || OnCliff(q, 20) || BeforeField(q, 0) || OnPlaza(q * (_land.Moat ? 1 : 1.32))) return false;
        if (BehindLandmark(q) || BesideHouse(q) || HasHouse(q, 150, 150, 110) || HasHouse(q, 150, 560, 0) && q.Length < 560) return false;
        if (_map == 2 && (Strips.Any(strip => Distance(q, strip.Spine) < strip.Half + 60)
            || new[] { RedGarden, BlueGarden }.Any(garden => (q - garden).Length < 240))) return false;
        // on the terrace with the furnace alone
        if (Cliffs.Length > 0 && q.Y > Edge(Cliffs[0], q.X)) return false;
        // in patches
        if (_map is 1 or 2 or 3 && Wave(q.X / 130, 3) + Wave(q.Y / 90, 5) < (_map == 3 ? 1 : 0.3)) return false;
        double apart = _map is 1 or 3 ? 58 : 90;
        return taken.All(t => Math.Pow((t - q).X, 2) + Math.Pow(t.Y - 40 - q.Y, 2) >= apart * apart);
    }
}
