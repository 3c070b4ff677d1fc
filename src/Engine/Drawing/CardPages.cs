using System.Numerics;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>A page while it is being filled: for each column the height that is taken, a skyline of level pieces.</summary>
sealed class Skyline(int width, int height)
{
    readonly List<(int X, int Y, int Width)> _line = [(0, 0, width)];

    /// <summary>The lowest place where a box fits, or none.</summary>
    public (int X, int Y)? Place(int w, int h)
    {
        (int X, int Y)? best = null;
        for (var i = 0; i < _line.Count && _line[i].X + w <= width; i++)
        {
            var y = 0;
            for (var j = i; j < _line.Count && _line[j].X < _line[i].X + w; j++) y = Math.Max(y, _line[j].Y);
            if (y + h <= height && (best is null || y < best.Value.Y)) best = (_line[i].X, y);
        }
        if (best is { } b) Raise(b.X, b.Y + h, w);
        return best;
    }

    void Raise(int x, int y, int w)
    {
        var end = x + w;
        var first = _line.FindIndex(piece => piece.X == x);
        var last = first;
        while (last + 1 < _line.Count && _line[last + 1].X < end) last++;
        var over = _line[last];
        _line.RemoveRange(first, last - first + 1);
        if (over.X + over.Width > end) _line.Insert(first, (end, over.Y, over.X + over.Width - end));
        _line.Insert(first, (x, y, w));
    }
}

/// <summary>
/// Where the screen's painter keeps a picture: the page, and the part of it as a place and a size, 0 to 1. A large one has
/// several places; each shows its own part of the picture and lies a little over its neighbours.
/// </summary>
sealed record CardPlace(CardPage Page, Vector2 At, Vector2 Size)
{
    public Rect Part { get; init; }
    public CardPlace? Next { get; init; }
}

/// <summary>A picture that is to be fetched onto a page, or a part of one.</summary>
readonly record struct Arrival(Texture Picture, SKRectI Part, int X, int Y);

/// <summary>One texture of the card that many pictures share.</summary>
sealed class CardPage(int width, int height)
{
    public Texture Texture { get; } = Texture.Shared(width, height);
    public Skyline Room { get; } = new(width, height);
    public long LastDrawn { get; set; }
}

/// <summary>
/// Brings pictures from files together on pages in the card's memory when they are first drawn: only what is seen takes
/// room there, and many pictures share a draw. A page that nobody draws from any more is given back.
/// </summary>
sealed class CardPages : IDisposable
{
    const int Size = 1024;
    /// <summary>Larger pictures are cut, as the card would stand still while it makes room for a whole one.</summary>
    const int MostPixels = Size * Size, Piece = 768;
    /// <summary>What the smallest copies of a piece need of its neighbours.</summary>
    const int Lap = 8;
    /// <summary>How long an unused page is kept: half a minute, as a rule.</summary>
    const int KeptFrames = 1800;

    readonly List<CardPage> _pages = [];
    long _frame;

    public CardPlace Find(Texture picture)
    {
        var place = picture.Place;
        if (place is null || place.Page.Texture.IsDisposed) picture.Place = place = Settle(picture);
        for (var part = place; part is not null; part = part.Next) part.Page.LastDrawn = _frame;
        return place;
    }

    public void BeginFrame()
    {
        _frame++;
        for (var i = _pages.Count - 1; i >= 0; i--)
        {
            if (_frame - _pages[i].LastDrawn < KeptFrames) continue;
            _pages[i].Texture.Dispose();
            _pages.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var page in _pages) page.Texture.Dispose();
        _pages.Clear();
    }

    CardPlace Settle(Texture picture)
    {
        // On another thread, side by side with the others that this frame brings.
        picture.FetchAhead();
        if (picture.Width * picture.Height > MostPixels) return Cut(picture);
        picture.Missing = 1;
        var (page, x, y) = FindRoom(picture.Width, picture.Height);
        page.Texture.Arriving.Add(new(picture, new(0, 0, picture.Width, picture.Height), x, y));
        var size = new Vector2(page.Texture.Width, page.Texture.Height);
        return new CardPlace(page, new Vector2(x, y) / size, new Vector2(picture.Width, picture.Height) / size);
    }

    CardPlace Cut(Texture picture)
    {
        CardPlace? places = null;
        var whole = new Vector2(picture.Width, picture.Height);
        var (columns, rows) = (Pieces(picture.Width), Pieces(picture.Height));
        foreach (var (top, bottom) in rows)
            foreach (var (left, right) in columns)
            {
                var part = new SKRectI(Math.Max(0, left - Lap), Math.Max(0, top - Lap), Math.Min(picture.Width, right + Lap), Math.Min(picture.Height, bottom + Lap));
                var page = new CardPage(part.Width, part.Height);
                // Else the next small picture would come to lie on it.
                page.Room.Place(part.Width, part.Height);
                _pages.Add(page);
                page.Texture.Arriving.Add(new(picture, part, 0, 0));
                var size = new Vector2(part.Width, part.Height);
                places = new CardPlace(page, -new Vector2(part.Left, part.Top) / size,
                    whole / size) { Part = Rect.Between(new Vector2(left, top) / whole, new Vector2(right, bottom) / whole), Next = places };
            }
        picture.Missing = columns.Length * rows.Length;
        return places!;
    }

    /// <summary>Alike, and whole in an eighth of their size.</summary>
    static (int From, int To)[] Pieces(int length)
    {
        var count = (length + Piece - 1) / Piece;
        var piece = (length / count + 7) / 8 * 8;
        return [.. Enumerable.Range(0, count).Select(i => (i * piece, Math.Min(length, (i + 1) * piece)))];
    }

    (CardPage Page, int X, int Y) FindRoom(int width, int height)
    {
        // What covers half a screen is a draw by itself.
        var isLarge = width > Size / 2 || height > Size / 2;
        if (!isLarge)
            foreach (var page in _pages)
                if (page.Room.Place(width, height) is { } place) return (page, place.X, place.Y);
        var made = isLarge ? new CardPage(width, height) : new CardPage(Size, Size);
        _pages.Add(made);
        var (x, y) = made.Room.Place(width, height)!.Value;
        return (made, x, y);
    }
}
