using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>
/// A picture in memory, its colours multiplied with their opacity. It belongs to no painter: each brings it to where it draws
/// when it is first needed, and again what has changed.
/// </summary>
public sealed class Texture : IDisposable
{
    Task<SKBitmap>? _loading;
    SKBitmap? _pixels;

    /// <summary>An empty picture to be filled by <see cref="Update"/>.</summary>
    public Texture(int width, int height)
    {
        (Width, Height) = (width, height);
        // Memory that the system clears itself, and only when it is written to.
        _pixels = new SKBitmap(Format(width, height), SKBitmapAllocFlags.ZeroPixels);
        // The card doesn't clear its own, and what lies beside a letter would be seen at its edges.
        Changed = new SKRectI(0, 0, width, height);
    }

    /// <summary>A picture whose pixels are still on their way; who draws it first waits for them.</summary>
    internal Texture(int width, int height, Func<SKBitmap> load)
    {
        (Width, Height) = (width, height);
        Load = load;
        IsShrunk = true;
        Changed = new SKRectI(0, 0, width, height);
    }

    Texture(int width, int height, List<Arrival> arriving) => (Width, Height, IsShrunk, Arriving) = (width, height, true, arriving);

    /// <summary>A page for the painter on the screen, which brings pictures from files together on it.</summary>
    internal static Texture Shared(int width, int height) => new(width, height, []);

    public int Width { get; }
    public int Height { get; }

    /// <summary>Whether it is often drawn much smaller than it is, so that smaller copies of it pay.</summary>
    internal bool IsShrunk { get; }
    Func<SKBitmap>? Load { get; }
    internal bool IsFromFile => Load is not null;

    /// <summary>Pictures that the card still has to fetch onto this page, and where they belong.</summary>
    internal List<Arrival> Arriving { get; } = [];
    /// <summary>The page that holds this picture from a file, once it was drawn on the screen.</summary>
    internal CardPlace? Place { get; set; }
    /// <summary>How many of its parts the card still has to fetch.</summary>
    internal int Missing { get; set; }

    /// <summary>What the painter that draws on the screen still has to fetch.</summary>
    internal SKRectI Changed { get; set; }
    /// <summary>Counts the changes, for those who keep copies.</summary>
    internal int Version { get; private set; }
    /// <summary>Number in the memory of the graphics card; 0: not there.</summary>
    internal uint Card { get; set; }
    internal bool IsDisposed { get; private set; }

    /// <summary>Whether somebody has needed it so far.</summary>
    internal bool IsFetched { get; private set; }

    /// <summary>The pixels, once they are there.</summary>
    internal SKBitmap Pixels
    {
        get
        {
            if (_pixels is not null) return _pixels;
            ObjectDisposedException.ThrowIf(IsDisposed, this);
            StartLoading();
            return _pixels = _loading!.GetAwaiter().GetResult();
        }
    }

    /// <summary>Whether nobody has to wait for the pixels.</summary>
    internal bool IsRead => _pixels is not null || _loading is { IsCompleted: true };

    /// <summary>Begins to fetch the pixels on another thread.</summary>
    internal void FetchAhead()
    {
        if (_pixels is null) StartLoading();
    }

    /// <summary>The screen's painter has everything now. Pixels that can be had again from their file are forgotten.</summary>
    internal void Taken()
    {
        Changed = SKRectI.Empty;
        if (Load is null) return;
        _pixels?.Dispose();
        (_pixels, _loading) = (null, null);
    }

    /// <summary>
    /// Replaces a part of the picture: four bytes a pixel, red first, rows from the top. What this frame has drawn from that
    /// part already may change with it.
    /// </summary>
    public void Update(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (x < 0 || y < 0 || x + width > Width || y + height > Height) throw new ArgumentOutOfRangeException(nameof(x), "The part lies outside the picture.");
        var target = Writable(Pixels);
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width * 4, width * 4).CopyTo(target[(((y + row) * Width + x) * 4)..]);
        var part = new SKRectI(x, y, x + width, y + height);
        Changed = Changed.IsEmpty ? part : SKRectI.Union(Changed, part);
        Version++;
    }

    /// <summary>Takes away all that is on it.</summary>
    public void Clear()
    {
        Pixels.Erase(SKColors.Transparent);
        Changed = new SKRectI(0, 0, Width, Height);
        Version++;
    }

    void StartLoading()
    {
        IsFetched = true;
        _loading ??= Task.Run(Load!);
    }

    static unsafe Span<byte> Writable(SKBitmap bitmap) => new((void*)bitmap.GetPixels(), bitmap.ByteCount);

    public void Dispose()
    {
        IsDisposed = true;
        _pixels?.Dispose();
        _pixels = null;
    }

    internal static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
