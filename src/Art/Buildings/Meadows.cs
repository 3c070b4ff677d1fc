namespace Brindlemoor.Art;

/// <summary>Hay land below the village: a mown field with large rolls of hay on it.</summary>
public sealed partial class Ground
{
    /// <param name="Rolls">Where hay lies, from -1 to 1 across and down.</param>
    sealed record Meadow(P At, double Rx, double Ry, params (double U, double V)[] Rolls);

    /// <summary>Beside the open snow before the fire.</summary>
    Meadow[] Meadows => _map == 1 ?
    [
        new(new(1160, 775), 470, 160, (-0.6, 0), (-0.34, -0.2)),
    ] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>How far a place lies within what was cut; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        double x = Math.Abs(q.X - meadow.At.X) / meadow.Rx, y = Math.Abs(q.Y - meadow.At.Y) / meadow.Ry;
        // its corners are round
        double far = Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0);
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

    /// <summary>All fields of a land, apart from its ground: they keep their colour by night.</summary>
    public static Pic Fields(int map)
    {
        var ground = Of(map);
        var p = ground.Farmland();
        P mid = new(p.W / 2, p.H / 2);
        ground.Soil(p, mid);
        return p;
    }

    /// <summary>Stubble as deep below the snow as that lies high, in rows that run as the green is mown.</summary>
    void Soil(Pic p, P mid)
    {
        const double deep = 24;
        string bank = Pal.Mix(_land.Clear, "#5F7FCC", 0.55), shade = "#BFA084", gold = "#F3D080";
        foreach (var meadow in Meadows)
        {
            P at = meadow.At + mid;
            string Edge(double more, double down = 0) => G.Blob([.. Enumerable.Range(0, 44).Select(i =>
            {
                double turn = Math.Tau * i / 44, far = 1;
                while (far > 0.3 && Cut(meadow, meadow.At + Along(turn, far)) < 0) far -= 0.03;
                return at + Along(turn, far + 0.035 * Wave(i / 2.2, meadow.Rx)) + new P(Math.Cos(turn) * more, Math.Sin(turn) * more * 0.6 + down);
            })]);
            P Along(double turn, double far) => new(Math.Cos(turn) * meadow.Rx * 1.12 * far, Math.Sin(turn) * meadow.Ry * 1.12 * far);
            string field = Edge(0);
            // the snow bends down to its edge, and its far bank is seen
            p.Fill(Edge(30, 4), Shaded, 0.14).Fill(Edge(20), "#FFFFFF").Fill(field, bank).Shifted(field, 5, deep, shade);
            var stubble = new Pic().Fill(Edge(0, deep + 18), gold);
            Stubble(stubble, at, meadow.Rx * 1.2, meadow.Ry * 1.5);
            stubble.Fill(Edge(0, deep + 18), Defs.Down((0, "#FFF3C4", 0.35), (0.5, "#FFF3C4", 0), (1, "#C98F4A", 0.22)), solid: false);
            p.Clipped(new Pic().Clipped(stubble, 0, 0, Edge(-6, deep + 18)), 0, 0, field);
            for (int i = 0; i < 9; i++)
            {
                double turn = Math.Tau * (i + 0.7 * Chance(i + 1800)) / 9;
                if (Math.Sin(turn) > -0.2) Heap(p, at + new P(Math.Cos(turn) * meadow.Rx * 0.99, Math.Sin(turn) * meadow.Ry * 1.02), 30 + 40 * Chance(i + 1820));
            }
        }
    }

    /// <summary>What the game stands on the fields: a fence towards the road, and the hay.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), ("HayRoll", HayRoll)];
    }

    /// <summary>Posts along the road, a few to each piece.</summary>
    P[][] Fences => _fences ??= [.. Meadows.Select(meadow => Posts(meadow).ToArray()).SelectMany(posts => Enumerable.Range(0, (posts.Length + 2) / 4).Select(i => posts.Skip(4 * i).Take(5).ToArray()))];
    P[][]? _fences;

    IEnumerable<P> Posts(Meadow meadow)
    {
        const double apart = 74;
        for (double x = meadow.At.X - meadow.Rx * 0.76; x < meadow.At.X + meadow.Rx * 0.76; x += apart)
        {
            double y = meadow.At.Y - meadow.Ry;
            while (y < meadow.At.Y && Cut(meadow, new(x, y)) < 4) y += 6;
            yield return new(x, y - 14);
        }
    }

    static Pic Paling(P[] posts)
    {
        var p = new Pic();
        P[] at = [.. posts.Select(q => q - posts[0])];
        foreach (var (from, to) in at.Zip(at.Skip(1)))
            foreach (double high in new[] { 17.0, 37 }) p.Rod(from - new P(0, high), to - new P(0, high), 9, Pal.Wood);
        foreach (P q in at) p.Rod(q, q - new P(0, 52), 12, Pal.DarkWood).Fill(G.Ellipse(q.X, q.Y - 54, 10, 7), Pal.Snow.Light);
        // each piece has one lantern
        P lit = at[at.Length / 2] - new P(0, 34);
        p.Two(G.Rect(lit.X - 9, lit.Y - 12, 18, 24, 5), Pal.Iron, 3).Fill(G.Rect(lit.X - 6, lit.Y - 8, 12, 16, 4), Pal.FireYellow);
        var whole = new Pic().Cast(p).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
        whole.Points["Lantern0"] = lit;
        return whole;
    }

    /// <summary>Rolled up where it was mown, higher than whoever rolled it.</summary>
    static Pic HayRoll()
    {
        const double rx = 52, ry = 60;
        P near = new(-30, -ry + 10), far = new(44, -ry - 14);
        P Rim(P mid, double turn, double k = 1) => mid + new P(Math.Cos(turn * Math.Tau) * rx * k, Math.Sin(turn * Math.Tau) * ry * k);
        P[] Arc(P mid, double from, double to, double k = 1) => [.. Enumerable.Range(0, 13).Select(i => Rim(mid, from + (to - from) * i / 12, k))];
        // seen from its end, with its length going away to the right
        var p = new Pic().Two(G.Poly([.. Arc(near, 0.2, 0.7), .. Arc(far, 0.7, 1.2)]), Pal.Straw, 12);
        foreach (double along in new[] { 0.36, 0.7 }) p.Line(G.Curve(Arc(P.Mix(near, far, along), 0.76, 1.18)), Pal.Straw.Deep, 4);
        p.Fill(G.Poly([.. Arc(near, 0, 1)]), Pal.Straw.Shade).Fill(G.Poly([.. Arc(near, 0, 1, 0.92)]), Pal.Straw.Light);
        p.Line(G.Curve([.. Enumerable.Range(0, 34).Select(i => Rim(near, i / 12.0, 0.08 + 0.021 * i))]), Pal.Straw.Shade, 6);
        p.Fill(G.Round(0.8, [.. Arc(near, 0.66, 0.86).Select(q => q + new P(0, -3)), Rim(P.Mix(near, far, 0.4), 0.86) + new P(4, 6), Rim(P.Mix(near, far, 0.7), 0.88), .. Arc(far, 0.89, 0.7).Select(q => q + new P(0, -4))]), Pal.Snow.Light);
        // whoever rolled it left a lantern at its foot
        p.Two(G.Rect(-98, -14, 20, 28, 5), Pal.Iron, 3).Fill(G.Rect(-94, -10, 12, 19, 4), Pal.FireYellow);
        var whole = new Pic().Cast(p).Add(p.Outline(3.4), 0, 0);
        whole.Points["Lantern"] = new(-88, 0);
        whole.Points["Glow"] = new(-40, 24);
        return whole;
    }

    IEnumerable<(string Kind, P At)> OnFields() =>
        [.. Fences.Select((posts, i) => ($"Paling{i}", posts[0])), .. Meadows.SelectMany(meadow => meadow.Rolls.Select(roll => ("HayRoll", meadow.At + new P(roll.U * meadow.Rx, roll.V * meadow.Ry))))];
}
