using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Brindlemoor.Art;

/// <summary>
/// What was drawn before, shared by all checkouts of this machine: whole sets of files under the studio's own program as key
/// (pictures are code, so the same program draws the same files), and single pictures under their text.
/// </summary>
static class Cache
{
    const int KeptSets = 20;
    static readonly TimeSpan KeptPictures = TimeSpan.FromDays(7);
    /// <summary>To be raised when the same text gives other pixels.</summary>
    const string Brush = "1";

    static string Root => Path.Combine(Environment.GetEnvironmentVariable("BRINDLEMOOR_CACHE") is { Length: > 0 } set ? set : UsersCache(), "art");

    static string Sets => Path.Combine(Root, "sets");
    static string Pictures => Path.Combine(Root, "pictures");

    static string UsersCache()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string folder = OperatingSystem.IsWindows() ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
            : OperatingSystem.IsMacOS() ? Path.Combine(home, "Library", "Caches")
            : Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } xdg ? xdg : Path.Combine(home, ".cache");
        return Path.Combine(folder, "brindlemoor");
    }

    /// <summary>The folder with the finished files. What is missing is made beside it and moved there whole, so another build never sees half of it.</summary>
    public static string Folder(Action<string> make)
    {
        string key = Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(typeof(Cache).Assembly.Location)))[..24];
        string done = Path.Combine(Sets, key);
        if (!Directory.Exists(done))
        {
            string work = $"{done}.{Environment.ProcessId}";
            Directory.CreateDirectory(work);
            try
            {
                make(work);
                Directory.Move(work, done);
            }
            catch (IOException) when (Directory.Exists(done))
            {
                // another build was faster and made the same files
            }
            finally
            {
                if (Directory.Exists(work)) Directory.Delete(work, true);
            }
        }
        Directory.SetLastWriteTimeUtc(done, DateTime.UtcNow);
        Forget();
        return done;
    }

    static void Forget()
    {
        var old = new DirectoryInfo(Sets).GetDirectories().OrderByDescending(d => d.LastWriteTimeUtc).Skip(KeptSets).Where(d => d.LastWriteTimeUtc < DateTime.UtcNow.AddHours(-1));
        var faded = new DirectoryInfo(Pictures).EnumerateFiles().Where(f => f.LastWriteTimeUtc < DateTime.UtcNow - KeptPictures);
        foreach (var item in old.Concat<FileSystemInfo>(faded))
        {
            try
            {
                if (item is DirectoryInfo set) set.Delete(true);
                else item.Delete();
            }
            catch (IOException) { /* another build deletes it too */ }
        }
    }

    /// <summary>A picture by its text. Most of a build's time is drawing, and most pictures are those of the last build.</summary>
    public static Cut Picture(string name, string text, Func<Cut> draw)
    {
        string file = Path.Combine(Pictures, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Brush + text)))[..32]);
        if (Read(name, file) is { } known) return known;
        var cut = draw();
        Directory.CreateDirectory(Pictures);
        string part = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
        using (var deflate = new DeflateStream(File.Create(part), CompressionLevel.Fastest))
        using (var writer = new BinaryWriter(deflate))
        {
            writer.Write(cut.Pixels.Width);
            writer.Write(cut.Pixels.Height);
            writer.Write(cut.Pivot.X);
            writer.Write(cut.Pivot.Y);
            writer.Write(cut.Pixels.GetPixelSpan());
        }
        File.Move(part, file, true);
        return cut;
    }

    static Cut? Read(string name, string file)
    {
        try
        {
            using var reader = new BinaryReader(new DeflateStream(File.OpenRead(file), CompressionMode.Decompress));
            var pixels = new SKBitmap(new SKImageInfo(reader.ReadInt32(), reader.ReadInt32(), SKColorType.Rgba8888, SKAlphaType.Premul));
            var cut = new Cut(name, pixels, new(reader.ReadSingle(), reader.ReadSingle()));
            reader.BaseStream.ReadExactly(pixels.GetPixelSpan());
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return cut;
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            // not drawn yet, or damaged: then it is drawn again
            return null;
        }
    }

    /// <summary>Brings a folder to the same content. Unchanged files keep their date, so that nothing is copied on for nothing.</summary>
    public static void Mirror(string from, string to)
    {
        var files = Directory.GetFiles(from, "*", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(from, f)).ToHashSet();
        foreach (string file in files)
        {
            string source = Path.Combine(from, file), target = Path.Combine(to, file);
            if (File.Exists(target) && File.ReadAllBytes(source).AsSpan().SequenceEqual(File.ReadAllBytes(target))) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            string part = $"{target}.{Environment.ProcessId}";
            File.Copy(source, part, true);
            File.SetLastWriteTimeUtc(part, DateTime.UtcNow);
            File.Move(part, target, true);
        }
        foreach (string old in Directory.GetFiles(to, "sheet-*.png").Concat(Directory.Exists(Path.Combine(to, "sounds")) ? Directory.GetFiles(Path.Combine(to, "sounds"), "*.wav") : []))
            if (!files.Contains(Path.GetRelativePath(to, old))) File.Delete(old);
    }
}
