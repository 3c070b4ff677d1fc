namespace Brindlemoor.Art;

/// <summary>Farm land in the middle of the village: a green with some winter rye, and large rolls of hay.</summary>
public sealed partial class Ground
{
    /// <param name="Rolls">Where hay lies, from -1 to 1 across and down.</param>
    sealed record Meadow(P At, double Rx, double Ry, params (double U, double V)[] Rolls);

    /// <summary>All that lies within the ring road.</summary>
    Meadow[] Meadows => _map == 1 ?
    [
        new(new(120, 120), 700, 510),
    ] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>How far a place lies within what was sown; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        double x = Math.Abs(q.X - meadow.At.X) / meadow.Rx, y = Math.Abs(q.Y - meadow.At.Y) / meadow.Ry;
        // its corners are round
        double far = Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0);
        return far > 1.6 ? -meadow.Ry : Math.Min((1 - far) * meadow.Ry, Room(q));
    }

    /// <summary>How much land there is around a place before a way or a yard begins.</summary>
    double Room(P q)
    {
        // the cart road to the fire leads over the field, and hay is kept where it grew
        P fire = new(-24, Front);
        double room = _streets.Index().Where(s => s.Item[0] != fire && s.Item[^1] != fire).Min(s => Distance(q, s.Item) - Wide(s.Index) - 36);
        foreach (P h in _houses.Where(h => h.Length > 10 && !_barns.Contains(h)))
        {
            bool home = _homes.Contains(h);
            P d = q - h - new P(0, 26);
            double x = Math.Abs(d.X) / (home ? 305 : 205), y = Math.Abs(d.Y) / (home ? 140 : 122);
            room = Math.Min(room, (Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0) - 1) * 170);
        }
        foreach (P g in _gardens) room = Math.Min(room, (new P((q - g).X / (FriendsGarden.HalfWidth + 60), (q - g).Y / (FriendsGarden.HalfDepth + 60)).Length - 1) * 200);
        return room;
    }

    /// <summary>Winter rye comes up in two corners of the green, between the fire and the houses: barely darker than the grass, and thinner towards its edges.</summary>
    static void Rye(Pic p, P mid)
    {
        const double apart = 46, plant = 24;
        var (leaves, tips) = ("", "");
        foreach (var (at, half) in new[] { (new P(-350, -150), new P(190, 96)), (new P(390, 236), new P(170, 100)) })
            for (double y = -half.Y; y <= half.Y; y += apart)
                for (double x = -half.X; x <= half.X; x += plant)
                {
                    double thin = new P(x / half.X, y / half.Y).Length + 0.2 * Wave(x / 44, y);
                    if (thin > 1) continue;
                    P q = mid + at + Fall(x + 6 * Wave(x, y), y);
                    P Q(double across, double up) => q + new P(across, -up) * (1.1 - 0.5 * thin);
                    leaves += G.Curve(Q(-2, 0), Q(-7, 11), Q(-13, 18)) + G.Curve(Q(3, 0), Q(9, 10), Q(14, 16));
                    tips += G.Curve(Q(0, 0), Q(1, 13), Q(3, 25));
                }
        p.Line(leaves, "#6CA44C", 6, 0.5).Line(tips, "#8CC45A", 6, 0.7);
    }

    /// <summary>What the game stands on the fields: a fence towards the road, and the hay.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), ("FoldGate", FoldGate), ("HayRoll", () => HayRoll(true)), ("HayRoll1", () => HayRoll(false)), ("Stook0", () => Stook(1.3)), ("Stook1", () => Stook(1)), ("Stook2", () => Stook(0.8))];
    }

    /// <summary>Posts along the road, a few to each piece.</summary>
    P[][] Fences => _fences ??= [.. Meadows.SelectMany(meadow => new[] { Posts(meadow), Fold(1), Fold(-1) }).Select(static posts => posts.ToArray()).SelectMany(posts => Enumerable.Range(0, (posts.Length + 2) / 4).Select(i => posts.Skip(4 * i).Take(5).ToArray()))];
    P[][]? _fences;

    IEnumerable<P> Posts(Meadow meadow)
    {
        const double apart = 74;
        for (double x = meadow.At.X - meadow.Rx * 0.64; x < meadow.At.X + meadow.Rx * 0.48; x += apart)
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

    /// <summary>Rolled up where it was mown.</summary>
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
        return p;
    }

    /// <summary>Whoever rolled it left a lantern there, on a crook before it.</summary>
    static Pic HayRoll(bool isLit)
    {
        var p = HayRoll();
        if (isLit) p.Add(Crook(), -108, 34, scale: 1.25);
        var whole = new Pic().Add(new Pic().Cast(p).Add(p.Outline(5, Art.Land.SoftInk), 0, 0), 0, 0, scale: Bale);
        if (!isLit) return whole;
        whole.Points["Lantern"] = new P(-140, -66) * Bale;
        whole.Points["Glow"] = new P(-138, 34) * Bale;
        return whole;
    }

    static Pic Crook()
    {
        var p = new Pic().Rod(new(0, 4), new(0, -118), 11, Pal.DarkWood).Rod(new(4, -116), new(-32, -122), 10, Pal.DarkWood).Rod(new(-26, -118), new(-26, -106), 4, Pal.Iron);
        return p.Two(G.Rect(-44, -106, 36, 46, 8), Pal.Iron, 4).Fill(G.Rect(-38, -97, 24, 30, 6), Pal.FireOrange).Fill(G.Ellipse(-26, -80, 9, 12), Pal.FireYellow);
    }

    /// <summary>As high as whoever rolled it.</summary>
    const double Bale = 0.54;

    IEnumerable<(string Kind, P At)> OnFields() =>
        [.. Fences.Select((posts, i) => ($"Paling{i}", posts[0])), .. Meadows.SelectMany(meadow => meadow.Rolls.Select((roll, i) => (i == 0 ? "HayRoll" : "HayRoll1", meadow.At + new P(roll.U * meadow.Rx, roll.V * meadow.Ry))))];
}
