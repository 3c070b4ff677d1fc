namespace Brindlemoor.Art;

/// <summary>One page while it is being filled: for each column the height that is taken (a skyline of level pieces).</summary>
sealed class Page(int width, int height)
{
    List<(int X, int Y, int Width)> _line = [(0, 0, width)];

    public int Used => _line.Max(s => s.Y);

    Page Copy() => new(width, height) { _line = [.. _line] };

    /// <summary>Places all boxes or none; the places come in the order of the boxes.</summary>
    public (int X, int Y)[]? PlaceAll(IReadOnlyList<(int W, int H)> boxes)
    {
        var trial = Copy();
        var at = new (int, int)[boxes.Count];
        foreach (int i in Enumerable.Range(0, boxes.Count).OrderByDescending(i => boxes[i].H).ThenByDescending(i => boxes[i].W))
        {
            if (trial.Place(boxes[i].W, boxes[i].H) is not { } p) return null;
            at[i] = p;
        }
        _line = trial._line;
        return at;
    }

    /// <summary>The lowest place where a box fits, or none.</summary>
    (int X, int Y)? Place(int w, int h)
    {
        (int X, int Y)? best = null;
        for (int i = 0; i < _line.Count && _line[i].X + w <= width; i++)
        {
            int y = 0;
            for (int j = i; j < _line.Count && _line[j].X < _line[i].X + w; j++) y = Math.Max(y, _line[j].Y);
            if (y + h <= height && (best is null || y < best.Value.Y)) best = (_line[i].X, y);
        }
        if (best is { } b) Raise(b.X, b.Y + h, w);
        return best;
    }

    void Raise(int x, int y, int w)
    {
        List<(int X, int Y, int Width)> line = [];
        foreach (var s in _line)
        {
            int end = s.X + s.Width;
            if (s.X < x) line.Add((s.X, s.Y, Math.Min(end, x) - s.X));
            if (s.X <= x && x < end) line.Add((x, y, w));
            if (end > x + w) line.Add((Math.Max(s.X, x + w), s.Y, end - Math.Max(s.X, x + w)));
        }
        _line = line;
    }
}

/// <summary>Distributes pictures over pages so that what is drawn together lies together.</summary>
static class Packer
{
    public const int Size = 4096;
    const int Gap = 2;

    /// <summary>Where one picture lies.</summary>
    public readonly record struct Place(int Page, int X, int Y);

    /// <summary>
    /// Pictures of one group stay on one page. If they need more than a whole one, each atlas stays together, the small ones
    /// first: they are what most screens show. The first page is the interface's.
    /// </summary>
    public static (Place[] Places, int[] Heights) Pack(IReadOnlyList<(int W, int H, string Group, string Atlas)> boxes)
    {
        var places = new Place[boxes.Count];
        List<Page> pages = [];
        long Area(IEnumerable<int> items) => items.Sum(i => (long)boxes[i].W * boxes[i].H);
        var groups = Enumerable.Range(0, boxes.Count).GroupBy(i => boxes[i].Group)
            .OrderByDescending(g => g.Key == Family.Interface).ThenByDescending(Area).ThenBy(g => g.Key, StringComparer.Ordinal);
        foreach (var group in groups)
        {
            int first = group.Key == Family.Interface ? 0 : 1;
            if (Together([.. group], first)) continue;
            foreach (var atlas in group.GroupBy(i => boxes[i].Atlas).OrderBy(Area).ThenBy(a => a.Key, StringComparer.Ordinal)) Put([.. atlas], first);
        }
        return (places, [.. pages.Select(p => Math.Max(1, p.Used - Gap))]);

        bool Together(int[] items, int first)
        {
            var sizes = items.Select(i => (boxes[i].W + Gap, boxes[i].H + Gap)).ToArray();
            while (pages.Count < first) pages.Add(new(Size + Gap, Size + Gap));
            for (int n = first; n <= pages.Count; n++)
            {
                var page = n < pages.Count ? pages[n] : new Page(Size + Gap, Size + Gap);
                if (page.PlaceAll(sizes) is not { } at) continue;
                if (n == pages.Count) pages.Add(page);
                for (int i = 0; i < items.Length; i++) places[items[i]] = new(n, at[i].X, at[i].Y);
                return true;
            }
            return false;
        }

        void Put(int[] items, int first)
        {
            if (Together(items, first)) return;
            if (items.Length == 1) throw new InvalidOperationException($"larger than a page of {Size} pixels");
            Put(items[..(items.Length / 2)], first);
            Put(items[(items.Length / 2)..], first);
        }
    }
}
