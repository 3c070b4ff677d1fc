using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;
using Brindlemoor.Engine;
using SkiaSharp;

namespace Brindlemoor.Art;

/// <summary>Faults in the studio's own declarations, each with the name of the picture, figure or sound.</summary>
sealed class FaultsException(IReadOnlyList<string> faults) : Exception(string.Join(Environment.NewLine, faults))
{
    public IReadOnlyList<string> Faults => faults;
}

/// <summary>Turns everything that the studio declares into the files that the game loads.</summary>
static class Production
{
    public static void Write(string folder, IEnumerable<Family> families, IEnumerable<RigData> rigs, IEnumerable<(string Name, Voice[] Voices)> sounds)
    {
        Family[] all = [.. families];
        List<RigData> figures = [.. rigs];
        var faults = Check(all, figures);
        var cuts = Draw(all, faults);
        if (faults.Count > 0) throw new FaultsException(faults);

        var sheet = Pictures(folder, all, cuts);
        using (var file = File.Create(Path.Combine(folder, "sheets.json"))) JsonSerializer.Serialize(file, sheet, ArtFiles.Default.SpriteSheet);
        using (var file = File.Create(Path.Combine(folder, "rigs.json"))) JsonSerializer.Serialize(file, Once(figures), ArtFiles.Default.ListRigData);
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        Parallel.ForEach(sounds, s => Sounds.Wav(Path.Combine(folder, "sounds", s.Name + ".wav"), Sounds.Render(s.Voices)));
    }

    /// <summary>Movements that many figures share stand with the first of them; the others keep only their own.</summary>
    static List<RigData> Once(List<RigData> rigs)
    {
        var first = new Dictionary<RigAnimation, RigData>(ReferenceEqualityComparer.Instance);
        return [.. rigs.Select(rig =>
        {
            if (rig.Animations.Find(first.ContainsKey) is { } shared && first[shared] is var other && other.Animations.All(theirs => rig.Animations.Exists(own => own.Name == theirs.Name)))
                return rig with { Animations = [.. rig.Animations.Except(other.Animations)], MovesLike = other.Name };
            foreach (var movement in rig.Animations) first.TryAdd(movement, rig);
            return rig;
        })];
    }

    /// <summary>What can be seen without drawing: names given twice, figures that wear or do what doesn't exist.</summary>
    static List<string> Check(Family[] families, List<RigData> rigs)
    {
        var names = families.SelectMany(f => f.Drawings).Select(d => d.Name).ToList();
        var known = names.ToHashSet();
        return
        [
            .. names.CountBy(n => n).Where(n => n.Value > 1).Select(n => $"{n.Key}: drawn {n.Value} times"),
            .. rigs.SelectMany(r => r.Also.Prepend(r.Name)).CountBy(n => n).Where(r => r.Value > 1).Select(r => $"{r.Key}: a figure declared {r.Value} times"),
            .. from rig in rigs
               from skin in rig.Skins
               from part in skin.Attachments
               where !known.Contains(part.Sprite)
               group part by (Rig: rig.Name, part.Sprite) into missing
               select $"{missing.Key.Rig}: wears the missing picture {missing.Key.Sprite}",
            .. Movements.Missing(rigs),
        ];
    }

    /// <summary>All pictures in the order of their declaration; those that fail are reported and left out.</summary>
    static Cut?[] Draw(Family[] families, List<string> faults)
    {
        var drawings = families.SelectMany(f => f.Drawings).ToArray();
        var cuts = new Cut?[drawings.Length];
        var failed = new ConcurrentBag<string>();
        Parallel.For(0, drawings.Length, i =>
        {
            try { cuts[i] = drawings[i].Draw(); }
            catch (Exception e) { failed.Add($"{drawings[i].Name}: {e.Message}"); }
        });
        faults.AddRange(failed.Order(StringComparer.Ordinal));
        return cuts;
    }

    /// <summary>All pictures one behind another in a file, each packed for itself: the game reads only those that it shows.</summary>
    static SpriteSheet Pictures(string folder, Family[] families, Cut?[] cuts)
    {
        const string name = "pictures.bin";
        int[] once = Once([.. cuts.Select(c => c!.Pixels)]);
        var packed = new byte[cuts.Length][];
        Parallel.For(0, cuts.Length, i => { if (once[i] == i) packed[i] = Pack(cuts[i]!.Pixels); });
        var places = new (long At, int Bytes)[cuts.Length];
        using var file = File.Create(Path.Combine(folder, name));
        for (int i = 0; i < cuts.Length; i++)
        {
            places[i] = once[i] == i ? (file.Position, packed[i].Length) : places[once[i]];
            if (once[i] == i) file.Write(packed[i]);
        }
        return new(name, [.. families.SelectMany(f => f.Drawings).Select((d, i) => d.Entry(cuts[i]!, places[i]))]);
    }

    /// <summary>The pixels as the game holds them in memory, with their margins.</summary>
    static byte[] Pack(SKBitmap picture)
    {
        using var whole = new SKBitmap(new SKImageInfo(SpriteSheet.WithMargins(picture.Width), SpriteSheet.WithMargins(picture.Height), SKColorType.Rgba8888, SKAlphaType.Premul));
        whole.Erase(SKColors.Transparent);
        Sheet.CopyInto(whole, picture, SpriteSheet.Margin, SpriteSheet.Margin);
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal)) deflate.Write(whole.GetPixelSpan());
        return packed.ToArray();
    }

    /// <summary>For each picture the first that has the same pixels: a picture with several names is kept once.</summary>
    static int[] Once(SKBitmap[] pictures)
    {
        var keys = pictures.AsParallel().AsOrdered().Select(p => (p.Width, Convert.ToHexString(SHA256.HashData(p.GetPixelSpan())))).ToArray();
        var first = new Dictionary<(int, string), int>();
        return [.. keys.Select((key, i) => first.TryAdd(key, i) ? i : first[key])];
    }
}
