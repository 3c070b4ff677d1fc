using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>
/// All drawn pictures by name ("Material/Wood"), from the folder art/ beside the program. The pixels of the sheets
/// are fetched on other threads, side by side.
/// </summary>
public sealed class Sprites : IDisposable
{
    static readonly RunStatic<string> ArtFolder = new(() => Path.Combine(AppContext.BaseDirectory, "art"));
    static readonly RunStatic<Sprites> Instance = new(() => new Sprites(ArtFolder.Value));

    static readonly RunStatic<bool> Ahead = new();

    readonly Dictionary<string, Sprite> _byName = [];
    readonly HashSet<string> _missing = [];
    readonly Texture[] _pages = [];

    Sprites(string folder)
    {
        var file = Path.Combine(folder, "sheets.json");
        try
        {
            using var text = File.OpenRead(file);
            var sheet = JsonSerializer.Deserialize(text, ArtFiles.Default.SpriteSheet) ?? throw new JsonException("It is empty.");
            _pages = [.. sheet.Pages.Select(page => new Texture(page.Width, page.Height, () => Load(folder, page)))];
            foreach (var entry in sheet.Sprites) _byName[entry.Name] = Make(entry, _pages[entry.Page], sheet.Pages[entry.Page]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or ArgumentOutOfRangeException)
        {
            Log.Error($"[Sprites] {file} can't be read: {error.Message}");
        }
    }

    /// <summary>Where the pictures are; to be set, if at all, before the first is asked for.</summary>
    public static string Folder
    {
        get => ArtFolder.Value;
        set => ArtFolder.Value = value;
    }

    /// <summary>
    /// Whether a sheet is fetched as soon as one of its pictures is asked for, and not only when it is drawn. Who shows every
    /// frame wants that; a run without a screen would do it for nothing.
    /// </summary>
    internal static bool FetchesAhead { set => Ahead.Value = value; }

    public static IReadOnlyCollection<string> Names => Instance.Value._byName.Keys;
    /// <summary>One picture of each sheet that somebody needed so far.</summary>
    public static IEnumerable<string> Fetched => Instance.Value._byName.Values.Where(sprite => sprite.Texture.IsFetched).DistinctBy(sprite => sprite.Texture).Select(sprite => sprite.Name);
    public static bool Has(string name) => Instance.Value._byName.ContainsKey(name);

    /// <summary>The picture of that name, or none, which is logged once.</summary>
    public static Sprite? Find(string name)
    {
        var all = Instance.Value;
        if (all._byName.TryGetValue(name, out var sprite))
        {
            if (Ahead.Value) sprite.Texture.FetchAhead();
            return sprite;
        }
        if (all._missing.Add(name)) Log.Error($"[Sprites] There is no picture \"{name}\".");
        return null;
    }

    public static Sprite? Find(string atlas, string name) => Find($"{atlas}/{name}");

    /// <summary>The end of the run: sheets are large.</summary>
    void IDisposable.Dispose()
    {
        foreach (var page in _pages) page.Dispose();
    }

    static Sprite Make(SheetSprite entry, Texture texture, SheetPage page)
    {
        var unit = 1 / entry.Scale;
        var (width, height) = ((float)entry.Width, (float)entry.Height);
        return new Sprite
        {
            Name = entry.Name,
            Texture = texture,
            Uv = new Vector4(entry.X, entry.Y, entry.X + width, entry.Y + height) / new Vector4(page.Width, page.Height, page.Width, page.Height),
            Size = new Vector2(width, height) * unit,
            Pivot = new Vector2(entry.PivotX / width, 1 - entry.PivotY / height),
            Border = entry.Border is { } b ? new Vector4(b.Left, b.Top, b.Right, b.Bottom) * unit : default,
            Points = entry.Points?.ToDictionary(p => p.Key, p => new Vector2(p.Value.X, -p.Value.Y) * unit) ?? Sprite.NoPoints,
        };
    }

    static SKBitmap Load(string folder, SheetPage page)
    {
        var pixels = new SKBitmap(Texture.Format(page.Width, page.Height));
        var file = Path.Combine(folder, page.File);
        using var codec = SKCodec.Create(file);
        var result = codec?.GetPixels(pixels.Info, pixels.GetPixels()) ?? SKCodecResult.InvalidInput;
        if (result != SKCodecResult.Success) Log.Error($"[Sprites] {file} is no picture of {page.Width} x {page.Height}: {result}.");
        return pixels;
    }
}
