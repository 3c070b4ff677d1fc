using System.Numerics;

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

/// <summary>Where the screen's painter keeps a picture: the page, and the part of it as a place and a size, 0 to 1.</summary>
sealed record CardPlace(CardPage Page, Vector2 At, Vector2 Size);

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
    /// <summary>How long an unused page is kept: half a minute, as a rule.</summary>
    const int KeptFrames = 1800;

    readonly List<CardPage> _pages = [];
    long _frame;

    public CardPlace Find(Texture picture)
    {
        var place = picture.Place;
        if (place is null || place.Page.Texture.IsDisposed) picture.Place = place = Settle(picture);
        place.Page.LastDrawn = _frame;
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
        var (page, x, y) = FindRoom(picture.Width, picture.Height);
        page.Texture.Arriving.Add((picture, x, y));
        var size = new Vector2(page.Texture.Width, page.Texture.Height);
        return new CardPlace(page, new Vector2(x, y) / size, new Vector2(picture.Width, picture.Height) / size);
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
