using System.Collections.Concurrent;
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

        var sheet = Pages(folder, all, cuts);
        using (var file = File.Create(Path.Combine(folder, "sheets.json"))) JsonSerializer.Serialize(file, sheet, ArtFiles.Default.SpriteSheet);
        using (var file = File.Create(Path.Combine(folder, "rigs.json"))) JsonSerializer.Serialize(file, Once(figures), ArtFiles.Default.ListRigData);
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        Parallel.ForEach(sounds, s => Sounds.Wav(Path.Combine(folder, "sounds", s.Name + ".wav"), Sounds.Render(s.Voices)));
    }

    /// <summary>Movements that many figures share stand with the first of them.</summary>
    static List<RigData> Once(List<RigData> rigs)
    {
        var first = new Dictionary<List<RigAnimation>, string>(ReferenceEqualityComparer.Instance);
        return [.. rigs.Select(r => first.TryAdd(r.Animations, r.Name) ? r : r with { Animations = [], MovesLike = first[r.Animations] })];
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

    static SpriteSheet Pages(string folder, Family[] families, Cut?[] cuts)
    {
        var drawings = families.SelectMany(f => f.Drawings.Select(d => (Drawing: d, f.Page))).ToArray();
        string[] groups = [.. drawings.Select((d, i) => Group(d.Drawing, d.Page, cuts[i]!.Pixels))];
        int[] once = Once([.. groups.Select((g, i) => (cuts[i]!.Pixels, g))]);
        int[] own = [.. once.Distinct()];
        var (laid, heights) = Packer.Pack([.. own.Select(i => (cuts[i]!.Pixels.Width, cuts[i]!.Pixels.Height, groups[i], drawings[i].Drawing.Atlas))]);
        var at = own.Zip(laid).ToDictionary(p => p.First, p => p.Second);
        Packer.Place[] places = [.. once.Select(i => at[i])];
        SheetPage[] pages = [.. heights.Select((h, i) => new SheetPage($"sheet-{i}.png", Packer.Size, h))];
        Parallel.For(0, pages.Length, n =>
        {
            using var bmp = new SKBitmap(new SKImageInfo(pages[n].Width, pages[n].Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            bmp.Erase(SKColors.Transparent);
            for (int i = 0; i < places.Length; i++)
                if (places[i].Page == n && once[i] == i) Sheet.CopyInto(bmp, cuts[i]!.Pixels, places[i].X, places[i].Y);
            Sheet.Png(bmp, Path.Combine(folder, pages[n].File));
        });
        return new([.. pages], [.. drawings.Select((d, i) => d.Drawing.Entry(cuts[i]!, places[i]))]);
    }

    /// <summary>A picture as large as a screen is a batch by itself, and the first page has no room for it.</summary>
    static string Group(Drawing drawing, string? page, SKBitmap pixels) => page == null || pixels.Width * pixels.Height > 500 * 500 ? drawing.Atlas : page;

    /// <summary>For each picture the first that has the same pixels: a picture with several names lies on the sheets once.</summary>
    static int[] Once((SKBitmap Pixels, string Group)[] pictures)
    {
        var keys = pictures.AsParallel().AsOrdered().Select(p => (p.Group, p.Pixels.Width, Convert.ToHexString(SHA256.HashData(p.Pixels.GetPixelSpan())))).ToArray();
        var first = new Dictionary<(string, int, string), int>();
        return [.. keys.Select((key, i) => first.TryAdd(key, i) ? i : first[key])];
    }
}
