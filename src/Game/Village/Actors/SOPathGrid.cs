namespace Brindlemoor.Game;

/// <summary>
/// The ground as those who walk see it: closed below houses and trees, deep snow elsewhere, and trodden paths, which are worth
/// a detour.
/// </summary>
public sealed class SOPathGrid : Asset
{
    const float Step = 0.35f;
    /// <summary>What a step costs. Rock is worth any detour to the nearest stairs, and where something hides them people go only if they must.</summary>
    const byte Closed = 0, Trodden = 2, Snow = 3, Hidden = 7, Busy = 12, Rock = 105;
    const int Straight = 10, Slanted = 14;
    /// <summary>Fields that all walkers together look at in one frame. Who comes too late goes on looking in the next one.</summary>
    const int MostFields = 12000;
    /// <summary>Beyond the land that the camera shows, where people come from.</summary>
    const float Beyond = 7;
    const float PathWidth = 0.55f, StepWidth = 0.3f, SpotWidth = 0.5f, TrunkWidth = 0.3f, CliffWidth = 0.5f;
    /// <summary>Half the breadth of a walker, in fields.</summary>
    const float Touch = 0.2f;
    /// <summary>What is so broad is a house. It is higher than broad, and signs hang above its roof that reach beyond it on both sides.</summary>
    const float House = 2, Sign = 1.2f, Beside = 0.4f;
    /// <summary>On both sides of the furnace's mouth, where the square is open, whatever stands in front of it.</summary>
    static readonly Rect[] Square = [new(-4, -2.2f, 2.8f, 2.2f), new(1.2f, -2.2f, 2.8f, 2.2f)];
    /// <summary>On their right homes grow a wing, which hides whoever stands behind it.</summary>
    const float Wing = 1;
    /// <summary>Who works at a wall steps off the open ground for it, but no farther.</summary>
    const float LastStep = 1.3f;

    static readonly (int X, int Y, int Cost)[] Ways =
        [(1, 0, Straight), (0, 1, Straight), (-1, 0, Straight), (0, -1, Straight), (1, 1, Slanted), (-1, 1, Slanted), (-1, -1, Slanted), (1, -1, Slanted)];

    SOMap map = null!;
    SOClosedGround ground = null!;
    readonly PriorityQueue<int, int> _open = new();
    readonly List<int> _route = [];
    Map? _known;
    int _version, _width, _height;
    Vector2 _corner;
    byte[] _fields = [];
    bool[] _isHidden = [];
    // Of the search that is numbered _search; older entries don't count.
    int[] _costs = [], _from = [], _mark = [];
    int _search, _looked;
    long _frame;

    /// <summary>
    /// Adds the corners of the best way to the path. One that can't be reached leads to the nearest place that can. False when
    /// others have used up this frame's time.
    /// </summary>
    public bool Find(Vector2 from, Vector2 to, Vector2 lane, List<Vector2> path)
    {
        if (_frame != Time.Frame) (_frame, _looked) = (Time.Frame, 0);
        if (_looked > MostFields) return false;
        Refresh();
        var (start, end) = (Nearest(from), Nearest(to));
        if (start >= 0 && end >= 0 && start != end) Walk(Search(start, end), lane, path);
        if (path.Count == 0 || Vector2.Distance(path[^1], to) < LastStep || start == end) path.Add(to);
        return true;
    }

    /// <summary>Whether somebody can walk there.</summary>
    public bool IsOpen(Vector2 at)
    {
        Refresh();
        return IsOpen(At(at));
    }

    /// <summary>Whether somebody would stay there: neither on a cliff nor in water.</summary>
    public bool IsFirm(Vector2 at) => IsOpen(at) && _fields[At(at)] != Rock;

    /// <summary>Whether the player would see somebody who stays there, too.</summary>
    public bool IsGood(Vector2 at) => IsFirm(at) && !_isHidden[At(at)];

    bool IsOpen(int field) => field >= 0 && _fields[field] != Closed;

    /// <summary>The field that was reached: the end, or the one nearest to it.</summary>
    int Search(int start, int end)
    {
        _search++;
        _open.Clear();
        var (best, bestLeft) = (start, Left(start, end));
        Reach(start, start, 0, bestLeft);
        while (_open.TryDequeue(out var field, out var expected))
        {
            if (field == end) return end;
            var cost = _costs[field];
            var left = Left(field, end);
            // A shorter way to it was found since.
            if (cost + left < expected) continue;
            _looked++;
            if (left < bestLeft) (best, bestLeft) = (field, left);
            foreach (var way in Ways)
            {
                var next = Neighbour(field, way.X, way.Y);
                if (!IsOpen(next) || way is { X: not 0, Y: not 0 } && !(IsOpen(Neighbour(field, way.X, 0)) && IsOpen(Neighbour(field, 0, way.Y)))) continue;
                var sum = cost + way.Cost * (_fields[field] + _fields[next]) / 2;
                if (_mark[next] != _search || sum < _costs[next]) Reach(next, field, sum, Left(next, end));
            }
        }
        return best;
    }

    void Reach(int field, int from, int cost, int left)
    {
        (_mark[field], _from[field], _costs[field]) = (_search, from, cost);
        _open.Enqueue(field, cost + left);
    }

    /// <summary>What is left at best: all of it on paths.</summary>
    int Left(int field, int end)
    {
        var (x, y) = (Math.Abs(field % _width - end % _width), Math.Abs(field / _width - end / _width));
        return (Straight * Math.Max(x, y) + (Slanted - Straight) * Math.Min(x, y)) * Trodden;
    }

    int Neighbour(int field, int x, int y)
    {
        var (column, row) = (field % _width + x, field / _width + y);
        return column >= 0 && column < _width && row >= 0 && row < _height ? row * _width + column : -1;
    }

    /// <summary>Leaves out the corners that one needn't take.</summary>
    void Walk(int last, Vector2 lane, List<Vector2> path)
    {
        _route.Clear();
        for (var field = last; _from[field] != field; field = _from[field]) _route.Add(field);
        _route.Reverse();
        for (var i = 0; i < _route.Count; i++)
        {
            var from = i == 0 ? _from[_route[0]] : _route[i - 1];
            while (i + 1 < _route.Count && CostOfLine(from, _route[i + 1]) <= _costs[_route[i + 1]] - _costs[from]) i++;
            var corner = Middle(_route[i]);
            // On steps and bridges all keep to the middle: beside it are rock and rails.
            path.Add(IsFirm(corner + 2 * lane) ? corner + lane : corner);
        }
    }

    /// <summary>What it costs to go straight from one field to another; too much if something stands between them.</summary>
    int CostOfLine(int from, int to)
    {
        var (x, y) = (to % _width - from % _width, to / _width - from / _width);
        var steps = Math.Max(Math.Abs(x), Math.Abs(y)) * 2;
        var sum = 0;
        // On both sides: a line that touches a corner leads into it.
        var side = Vector2.Normalize(new(-y, x)) * Touch;
        for (var i = 1; i <= steps; i++)
        {
            var at = new Vector2(x, y) * ((float)i / steps);
            var (left, right) = (_fields[Near(from, at + side)], _fields[Near(from, at - side)]);
            if (left == Closed || right == Closed) return int.MaxValue;
            sum += Math.Max(left, right);
        }
        return (int)(sum * Straight * MathF.Sqrt(x * x + y * y) / steps);
    }

    int Near(int field, Vector2 way) => Neighbour(field, (int)MathF.Round(way.X), (int)MathF.Round(way.Y)) is var near and >= 0 ? near : field;

    /// <summary>The field of a place, or the open one that is nearest to it; -1 when there is none.</summary>
    int Nearest(Vector2 at)
    {
        var column = Math.Clamp((int)((at.X - _corner.X) / Step), 0, _width - 1);
        var row = Math.Clamp((int)((at.Y - _corner.Y) / Step), 0, _height - 1);
        var field = row * _width + column;
        if (IsOpen(field)) return field;
        for (var radius = 1; radius < Math.Max(_width, _height); radius++)
        {
            var (best, bestDistance) = (-1, float.MaxValue);
            for (var y = -radius; y <= radius; y++)
                for (var x = -radius; x <= radius; x += Math.Abs(y) == radius ? 1 : 2 * radius)
                {
                    var near = Neighbour(field, x, y);
                    if (!IsOpen(near) || Vector2.DistanceSquared(Middle(near), at) is var distance && distance >= bestDistance) continue;
                    (best, bestDistance) = (near, distance);
                }
            if (best >= 0) return best;
        }
        return -1;
    }

    int At(Vector2 place)
    {
        var (column, row) = ((int)MathF.Floor((place.X - _corner.X) / Step), (int)MathF.Floor((place.Y - _corner.Y) / Step));
        return column >= 0 && column < _width && row >= 0 && row < _height ? row * _width + column : -1;
    }

    Vector2 Middle(int field) => _corner + new Vector2(field % _width + 0.5f, field / _width + 0.5f) * Step;

    /// <summary>Looks at the ground again when the land has changed or something was built.</summary>
    void Refresh()
    {
        if (ReferenceEquals(_known, map.Data) && _version == ground.Version) return;
        if (!ReferenceEquals(_known, map.Data)) Measure();
        (_known, _version) = (map.Data, ground.Version);
        Array.Fill(_fields, Snow);
        Array.Clear(_isHidden);
        foreach (var area in ground.Areas)
            if (area.Width >= House)
            {
                Hide(new(area.X - Beside, area.Top, area.Width + 2 * Beside, area.Width + Sign));
                Cover(new(area.Right, area.Y, Wing, area.Height + Wing));
            }
        foreach (var crowns in Crowns()) Cover(new(crowns.X - Beside, crowns.Y, crowns.Width + 2 * Beside, crowns.Height));
        foreach (var screened in Sails().Concat(Screens())) Hide(screened);
        foreach (var field in Square.SelectMany(Within)) _isHidden[field] = false;
        foreach (var way in Lines("Way")) Tread(way, PathWidth, Trodden);
        foreach (var edge in Lines("Cliff")) Tread(edge, CliffWidth, Rock);
        foreach (var shore in Lines("Water")) Flood(shore);
        foreach (var way in Lines("Way")) Tread(way, StepWidth, Trodden);
        // whoever stands there is seen, and not one who passes right before him
        foreach (var place in Taken()) Mark(place, SpotWidth, Busy);
        foreach (var trunk in Trunks()) Mark(trunk, TrunkWidth, Closed);
        foreach (var area in ground.Areas) Close(area);
    }

    void Measure()
    {
        var half = map.Data != null ? Vector2.Abs(map.Data.Bound.Position.XY()) + new Vector2(Beyond) : Vector2.Zero;
        _corner = -half;
        (_width, _height) = ((int)(half.X * 2 / Step) + 1, (int)(half.Y * 2 / Step) + 1);
        (_fields, _isHidden, _costs, _from, _mark) = (new byte[_width * _height], new bool[_width * _height], new int[_width * _height], new int[_width * _height], new int[_width * _height]);
        _search = 0;
    }

    void Tread(Vector2[] line, float radius, byte cost)
    {
        for (var i = 1; i < line.Length; i++) Tread(line[i - 1], line[i], radius, cost);
    }

    void Tread(Vector2 from, Vector2 to, float radius, byte cost)
    {
        var steps = (int)(Vector2.Distance(from, to) / Step) + 1;
        for (var i = 0; i <= steps; i++) Mark(Vector2.Lerp(from, to, (float)i / steps), radius, cost);
    }

    /// <summary>A road behind a house is no better than the snow there: who walks on it seems to stand on the roof.</summary>
    void Mark(Vector2 middle, float radius, byte cost)
    {
        var most = (int)(2 * radius / Step);
        for (var row = 0; row <= most; row++)
            for (var column = 0; column <= most; column++)
                if (At(middle + new Vector2(column - most / 2f, row - most / 2f) * Step) is var field and >= 0
                    && (cost != Trodden || _fields[field] != Hidden)) _fields[field] = cost;
    }

    void Hide(Rect area)
    {
        foreach (var field in Within(area)) (_fields[field], _isHidden[field]) = (Hidden, true);
    }

    /// <summary>Nobody stays there, but all may pass.</summary>
    void Cover(Rect area)
    {
        foreach (var field in Within(area)) _isHidden[field] = true;
    }

    void Close(Rect area)
    {
        foreach (var field in Within(area)) _fields[field] = Closed;
    }

    void Flood(Vector2[] shore)
    {
        var water = new Outline(shore, 0);
        foreach (var field in Within(water.Bounds))
            if (water.Contains(Middle(field))) _fields[field] = Closed;
    }

    /// <summary>Those whose middle lies there.</summary>
    IEnumerable<int> Within(Rect area)
    {
        var (from, to) = ((area.Min - _corner) / Step, (area.Max - _corner) / Step);
        for (var y = Math.Max(0, (int)from.Y - 1); y <= Math.Min(_height - 1, (int)to.Y + 1); y++)
            for (var x = Math.Max(0, (int)from.X - 1); x <= Math.Min(_width - 1, (int)to.X + 1); x++)
                if (y * _width + x is var field && area.Contains(Middle(field))) yield return field;
    }

    /// <summary>The paths, cliffs or shores that are drawn on the ground. See "Ground" among the pictures.</summary>
    internal static IEnumerable<Vector2[]> Lines(string kind)
    {
        if (Sprites.Find($"Ground/{DataManager.Base.Map.Data.MapId}/Plain") is not { } plain) yield break;
        for (var line = 0; plain.Points.ContainsKey($"{kind} {line} 0"); line++)
            yield return [.. Enumerable.Range(0, plain.Points.Count).Select(i => $"{kind} {line} {i}").TakeWhile(plain.Points.ContainsKey).Select(name => plain.Points[name] / Sprite.PixelsPerUnit)];
    }

    IEnumerable<Vector2> Trunks() => Land.Where(static piece => !LandKind.IsCrossed(piece.Name)).Select(static piece => piece.Transform.Position.XY());

    /// <summary>Where people stand and sit: who has the choice goes round them.</summary>
    IEnumerable<Vector2> Taken()
    {
        if (map.Data != null)
        {
            yield return map.Data!.Guest;
            foreach (var spot in map.Data.Companies.SelectMany(static company => company.Spots)) yield return spot.Position;
        }
        foreach (var building in SOConstruction.Instance?.All ?? [])
        {
            if (building.Save.Lock) continue;
            foreach (var place in building.Positions)
                if (place is CraftPosition) yield return place.TranWork.Position.XY();
            if (building is not CanteenConstruction canteen) continue;
            for (var i = 0; i < WaitLine.Queue; i++) yield return canteen.WaitLine.Point(i);
            foreach (var seat in canteen.tables.Where(static table => table.Object.Active).SelectMany(static table => table.eatSeats)) yield return seat.Transform.Position.XY();
        }
    }

    IEnumerable<Rect> Crowns() => Land.Select(static piece => MapLayout.CrownsOf(piece.Name, piece.Transform.Position.XY())).OfType<Rect>();

    /// <summary>Behind turning sails somebody would be seen only now and then.</summary>
    IEnumerable<Rect> Sails()
    {
        const float length = 2.2f, head = 1.2f;
        foreach (var mill in Land)
            if (mill.Find("Sails")?.Transform.Position.XY() is { } hub)
                yield return Rect.Between(new(hub.X - length, MathF.Max(mill.Transform.Position.Y, hub.Y - length - head)), hub + new Vector2(length));
    }

    /// <summary>Behind firs, stalls and posts one wouldn't see the face of somebody who passes.</summary>
    IEnumerable<Rect> Screens()
    {
        const float chin = 0.65f, most = 0.8f, soles = 0.25f, shoulder = 0.3f;
        foreach (var piece in Land)
        {
            var kind = LandKind.Of(piece.Name);
            if (kind is { IsFlat: true, Gateway: 0 } || kind.IsFar || LandKind.IsCrossed(piece.Name) || piece.Get<SpriteRenderer>()!.Sprite is not { } sprite) continue;
            var (foot, scale) = (piece.Transform.Position.XY(), kind.Size / Sprite.PixelsPerUnit);
            var (half, high) = (MathF.Min(-sprite.Rect.X, sprite.Rect.Right) * most * scale, sprite.Rect.Top * scale - chin);
            // in straw somebody is buried as soon as his legs are
            if (piece.Name.StartsWith("Stook", StringComparison.Ordinal)) (half, high) = (half + shoulder, high + chin + soles);
            if (high <= 0) continue;
            yield return Rect.Between(foot - new Vector2(half, 0), foot + new Vector2(-kind.Gateway, high));
            yield return Rect.Between(foot + new Vector2(kind.Gateway, 0), foot + new Vector2(half, high));
        }
    }

    IEnumerable<SceneObject> Land => map.Data != null && map.Data.Object.Find("Land") is { } land ? land.Children : [];
}
