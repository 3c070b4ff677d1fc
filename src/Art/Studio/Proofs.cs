using System.Text.RegularExpressions;
using SkiaSharp;

namespace Brindlemoor.Art;

/// <summary>Pictures for the people who draw: what they made, next to each other and in its place.</summary>
static class Proofs
{
    /// <summary>One sheet for each family, or for those that are named.</summary>
    public static void Contact(string folder, string[] only)
    {
        Lettering();
        foreach (var family in Studio.Families.Where(f => f.Drawings.Count > 0 && (only.Length == 0 || only.Contains(f.Name))))
        {
            var cuts = family.Drawings.AsParallel().AsOrdered().Select(d => d.Draw()).ToArray();
            Sheet.Contact(Path.Combine(folder, family.Name + ".png"), cuts, family.Columns);
            Console.WriteLine($"{family.Name}: {cuts.Length} pictures; most alike: {Alike(cuts, family.Apart)}");
        }
    }

    /// <summary>The name without tier or outfit: looks of one thing may be alike.</summary>
    static string Thing(string name) => Regex.Replace(name, @"(/Lv\d+|_\d+)$", "");

    static string Alike(Cut[] cuts, double limit)
    {
        var pairs = from i in Enumerable.Range(0, cuts.Length)
                    from j in Enumerable.Range(i + 1, cuts.Length - i - 1)
                    where Thing(cuts[i].Name) != Thing(cuts[j].Name)
                    select (Apart: Sheet.Apart(cuts[i], cuts[j]), A: cuts[i].Name, B: cuts[j].Name);
        var near = pairs.OrderBy(p => p.Apart).ToArray();
        int shown = Math.Max(6, near.Count(p => p.Apart < limit));
        return string.Join(", ", near.Take(shown).Select(p => $"{p.A}~{p.B} {p.Apart:0.0}{(p.Apart < limit ? " TOO ALIKE" : "")}"));
    }

    /// <summary>The screen that a player sees first, by day and night, and each whole village from above with its houses at all stages.</summary>
    public static void Village(string folder)
    {
        Lettering();
        const float scale = 720 / 1080f;
        var first = Houses(0).Select((h, i) => (h.Type, h.At, h.Type == "Furnace" ? 3 : i < 7 ? 1 + i % 3 : i == 8 ? -1 : 0)).ToArray();
        foreach (bool night in new[] { false, true })
        {
            using var screen = Sheet.Draw(Scene.Village(0, first, 1080, 1920, new P(0, 160)).Svg(), 720, 1280, scale);
            using var canvas = new SKCanvas(screen);
            if (night) Sheet.Over(canvas, Scene.Lights(0, first, 1080, 1920, new P(0, 160)), scale, SKBlendMode.Multiply);
            Sheet.Over(canvas, Scene.Interface(), scale);
            Sheet.Png(screen, Path.Combine(folder, night ? "village-night.png" : "village.png"));
        }
        Parallel.ForEach(Ground.Lands.Keys, map =>
        {
            var houses = Houses(map).Select((h, i) => (h.Type, h.At, h.Type == "Furnace" ? 4 + 3 * map : 1 + i % 3)).ToArray();
            string svg = Scene.Village(map, houses, 4800, 3900, people: false).Svg();
            using var all = Sheet.Draw(Ground.Theme(map) is { } theme ? Buildings.InTheme(theme)(svg) : svg, 1600, 1300, 1 / 3f);
            Sheet.Png(all, Path.Combine(folder, $"village-{map}.png"));
        });
    }

    /// <summary>Types and places of a map's buildings, from the tables of this checkout.</summary>
    static IEnumerable<(string Type, P At)> Houses(int map)
    {
        string[][] rows = [.. File.ReadLines(Path.Combine("content", "tables", "Construction.csv")).Select(l => l.Split(','))];
        int At(string column) => Array.FindIndex(rows[0], c => c.StartsWith(column + ":", StringComparison.Ordinal));
        var types = rows.Skip(1).Where(r => r[At("MapId")] == map.ToString()).ToDictionary(r => int.Parse(r[At("ConstructionId")]), r => r[At("Type")]);
        return Ground.Places(map).Select(p => (types[p.Id], p.At));
    }

    /// <summary>Letters for labels: the game's own font when it is there, else one of this machine.</summary>
    internal static void Lettering()
    {
        string[] places = [Path.Combine("content", "fonts"), "/usr/share/fonts/truetype", Environment.GetFolderPath(Environment.SpecialFolder.Fonts)];
        string? font = places.Where(Directory.Exists).SelectMany(p => Directory.EnumerateFiles(p, "*.ttf", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            .OrderByDescending(f => f.Contains("Nunito", StringComparison.Ordinal)).ThenByDescending(f => f.Contains("Bold", StringComparison.Ordinal)).FirstOrDefault();
        if (font != null) Ui.Face = SKTypeface.FromFile(font);
    }
}
