/*
 * Turns a JSON list of sprites and one file of deflated pixels into named sprites. The constructor
 * reads the list, opens the pixel file and gives each sprite a texture that holds only a way to
 * load itself, so a lookup costs no reading. When a texture's pixels are needed, it runs Load on a
 * pool thread, which reads the packed bytes at the entry's offset and unpacks them. A texture can
 * drop its pixels and load them again, so the file handle stays open until disposal.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Numerics;
using System.Text.Json;
using Microsoft.Win32.SafeHandles;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>
/// All drawn pictures by name ("Material/Wood"), from the folder art/ beside the program. Their pixels are read when they
/// are first drawn.
/// </summary>
public sealed class Sprites : IDisposable
{
    const string ListFile = "sheets.json";

    static readonly RunStatic<string> ArtFolder = new(() => Path.Combine(AppContext.BaseDirectory, "art"));
    static readonly RunStatic<Sprites> Instance = new(() => new Sprites(ArtFolder.Value));
    /// <summary>
    /// Keyed by the full path, so another folder gets a list of its own. Lazy lets Preload and the
    /// constructor share one reading, and a failure is kept and thrown again to whoever asks next.
    /// </summary>
    [OutlivesRuns("What stands in a file doesn't change.")]
    static readonly ConcurrentDictionary<string, Lazy<SpriteSheet>> Lists = new();

    readonly Dictionary<string, Sprite> _byName = [];
    readonly HashSet<string> _missing = [];
    readonly SafeFileHandle? _pixels;

    Sprites(string folder)
    {
        var file = Path.Combine(folder, ListFile);
        try
        {
            var sheet = ListIn(file).Value;
            // From here on an error in the log names the pixel file and no longer the list.
            file = Path.Combine(folder, sheet.File);
            _pixels = File.OpenHandle(file);
            var textures = new Dictionary<long, Texture>(sheet.Sprites.Count);
            // Names with the same offset share one texture. The first of them supplies its size
            // and its loading, so the others must agree with it in both.
            foreach (var entry in sheet.Sprites)
            {
                // Some pictures have several names.
                if (!textures.TryGetValue(entry.At, out var texture))
                    textures[entry.At] = texture = new Texture(SpriteSheet.WithMargins(entry.Width), SpriteSheet.WithMargins(entry.Height), () => Load(entry));
                _byName[entry.Name] = Make(entry, texture);
            }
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

    /// <summary>Begins to read the list of pictures on another thread.</summary>
    public static void Preload()
    {
        var list = ListIn(Path.Combine(Folder, ListFile));
        // A failure goes unnoticed here; the constructor meets the same exception in the Lazy and
        // logs it.
        Task.Run(() => list.Value);
    }

    public static IReadOnlyCollection<string> Names => Instance.Value._byName.Keys;
    /// <summary>The pictures that were drawn so far.</summary>
    public static IEnumerable<string> Fetched => Instance.Value._byName.Values.Where(sprite => sprite.Texture.IsFetched).DistinctBy(sprite => sprite.Texture).Select(sprite => sprite.Name);
    public static bool Has(string name) => Instance.Value._byName.ContainsKey(name);

    /// <summary>The picture of that name, or none, which is logged once.</summary>
    public static Sprite? Find(string name)
    {
        var all = Instance.Value;
        if (all._byName.TryGetValue(name, out var sprite)) return sprite;
        if (all._missing.Add(name)) Log.Error($"[Sprites] There is no picture \"{name}\".");
        return null;
    }

    public static Sprite? Find(string atlas, string name)
    {
        // Screens ask for the same few in each frame, so the whole name is no new text.
        Span<char> whole = stackalloc char[atlas.Length + 1 + name.Length];
        // The span has exactly the length of the text, so the writing can't fail. Only a name that
        // isn't found becomes a string, for the log and the set of missing ones.
        whole.TryWrite($"{atlas}/{name}", out _);
        return Instance.Value._byName.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(whole, out var sprite) ? sprite : Find(whole.ToString());
    }

    static Lazy<SpriteSheet> ListIn(string file) => Lists.GetOrAdd(file, static f => new Lazy<SpriteSheet>(() => ReadList(f)));

    static SpriteSheet ReadList(string file)
    {
        using var text = File.OpenRead(file);
        return JsonSerializer.Deserialize(text, ArtFiles.Default.SpriteSheet) ?? throw new JsonException("It is empty.");
    }

    void IDisposable.Dispose()
    {
        // A shared texture comes up once for each of its names, which its Dispose bears.
        foreach (var sprite in _byName.Values) sprite.Texture.Dispose();
        _pixels?.Dispose();
    }

    /// <summary>
    /// Pixels become units, and y is turned over. With 100 x 100 pixels and a scale of 2 the size
    /// is 50 x 50; the texture is 112 wide, so u runs from 4/112 to 104/112. A PivotY of 25 from
    /// the top becomes 0.75 from the bottom.
    /// </summary>
    static Sprite Make(SheetSprite entry, Texture texture)
    {
        var unit = 1 / entry.Scale;
        var (width, height) = ((float)entry.Width, (float)entry.Height);
        return new Sprite
        {
            Name = entry.Name,
            Texture = texture,
            Uv = new Vector4(SpriteSheet.Margin, SpriteSheet.Margin, SpriteSheet.Margin + width,
                SpriteSheet.Margin + height) / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height),
            Size = new Vector2(width, height) * unit,
            Pivot = new Vector2(entry.PivotX / width, 1 - entry.PivotY / height),
            Border = entry.Border is { } b ? new Vector4(b.Left, b.Top, b.Right, b.Bottom) * unit : default,
            Points = entry.Points?.ToDictionary(p => p.Key, p => new Vector2(p.Value.X, -p.Value.Y) * unit) ?? Sprite.NoPoints,
        };
    }

    unsafe SKBitmap Load(SheetSprite entry)
    {
        var pixels = new SKBitmap(Texture.Format(SpriteSheet.WithMargins(entry.Width), SpriteSheet.WithMargins(entry.Height)));
        // The pool may lend a longer array, so both uses below keep to entry.Bytes.
        var packed = ArrayPool<byte>.Shared.Rent(entry.Bytes);
        try
        {
            ReadPacked(packed.AsSpan(0, entry.Bytes), entry.At);
            using var unpacked = new DeflateStream(new MemoryStream(packed, 0, entry.Bytes), CompressionMode.Decompress);
            // The unpacked data must fill the whole bitmap, margins included: 112 x 112 x 4 =
            // 50176 bytes for a picture of 100 x 100. Less throws EndOfStreamException, an
            // IOException, which is handled below.
            unpacked.ReadExactly(new Span<byte>((void*)pixels.GetPixels(), pixels.ByteCount));
        }
        catch (ObjectDisposedException)
        {
            // The run has ended, and nobody will see the picture.
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"[Sprites] The picture \"{entry.Name}\" can't be read: {error.Message}");
            // Unpacking may have stopped halfway; whoever waits for the picture gets an empty one
            // instead of an exception.
            pixels.Erase(SKColors.Transparent);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(packed);
        }
        return pixels;
    }

    /// <summary>The system may hand over less than it was asked for.</summary>
    void ReadPacked(Span<byte> into, long at)
    {
        while (into.Length > 0)
        {
            // Each read names its own offset, so pictures can load on several threads without
            // sharing a file position.
            var read = RandomAccess.Read(_pixels!, into, at);
            // Nothing read means the end of the file; without this the loop would never finish.
            if (read == 0) throw new EndOfStreamException("The file ends too early.");
            into = into[read..];
            at += read;
        }
    }
}
