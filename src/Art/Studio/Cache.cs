using System.Security.Cryptography;

namespace Brindlemoor.Art;

/// <summary>
/// Finished files, shared by all checkouts of this machine. The key is the studio's own program: pictures are code, so the
/// same program draws the same files.
/// </summary>
static class Cache
{
    const int Kept = 20;

    static string Root => Path.Combine(Environment.GetEnvironmentVariable("BRINDLEMOOR_CACHE") is { Length: > 0 } set ? set : UsersCache(), "art");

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
        string done = Path.Combine(Root, key);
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
        var unused = new DirectoryInfo(Root).GetDirectories().OrderByDescending(d => d.LastWriteTimeUtc).Skip(Kept)
            .Where(d => d.LastWriteTimeUtc < DateTime.UtcNow.AddHours(-1));
        foreach (var folder in unused)
        {
            try { folder.Delete(true); }
            catch (IOException) { /* another build deletes it too */ }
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
