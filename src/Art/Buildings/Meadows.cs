namespace Brindlemoor.Art;

/// <summary>Farm land in the middle of the village: a green that is mown, and the fence of those who live on its hay.</summary>
public sealed partial class Ground
{
    sealed record Meadow(P At, double Rx, double Ry);

    /// <summary>All that lies within the ring road.</summary>
    Meadow[] Meadows => _map == 1 ?
    [
        new(new(120, 120), 700, 510),
    ] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room) || InAcre(q, room);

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

    /// <summary>What the game stands on the fields: fences and wheat.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))),
            .. LowFences.Select((posts, i) => ($"Hurdle{i}", (Func<Pic>)(() => Hurdle(posts)))), ("FoldGate", FoldGate), ("Wheat", Ripe)];
    }

    /// <summary>A few posts to each piece.</summary>
    P[][] Fences => _fences ??= [.. (_map == 1 ? new[] { Fold(1), Fold(-1) } : []).SelectMany(static posts => Pieces([.. posts]))];
    P[][]? _fences;

    static P[][] LowFences => [.. Pieces(Hurdles(1)), .. Pieces(Hurdles(-1))];
    static IEnumerable<P[]> Pieces(P[] posts) => Enumerable.Range(0, (posts.Length + 2) / 4).Select(i => posts.Skip(4 * i).Take(5).ToArray());

    static Pic Paling(P[] posts)
    {
        var p = new Pic();
        P[] at = [.. posts.Select(q => q - posts[0])];
        Rails(p, at);
        // each piece has one lantern
        P lit = at[at.Length / 2] - new P(0, 34);
        p.Two(G.Rect(lit.X - 9, lit.Y - 12, 18, 24, 5), Pal.Iron, 3).Fill(G.Rect(lit.X - 6, lit.Y - 8, 12, 16, 4), Pal.FireYellow);
        var whole = Alongside(at).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
        whole.Points["Lantern0"] = lit;
        return whole;
    }

    IEnumerable<(string Kind, P At)> OnFields() => _map != 1 ? [] : Fences.Select((posts, i) => ($"Paling{i}", posts[0])).Concat(LowFences.Select((posts, i) => ($"Hurdle{i}", posts[0])));
}
