/*
 * Forms the names of pictures from enums and from the machine texts and asks Sprites for each,
 * then measures the sound files. The picture tests first gather the names and then look for one
 * that is missing, so a failure shows which. An empty list would pass that search, so they also
 * check that there was something to look for.
 */
using System.Runtime.InteropServices;

namespace Brindlemoor.Game.Tests;

/// <summary>What the studio draws and plays is asked for by name, so each name that code can form must exist.</summary>
public class StudioTests
{
    static IEnumerable<string> Names<T>() where T : struct, Enum => Enum.GetNames<T>().Where(n => n != "None");

    [Fact]
    public void Every_good_building_and_stat_has_its_picture()
    {
        string[] themes = [.. Names<RemoteEventType>().Where(t => Sprites.Has("Material/Cash" + t))];
        // Includes each theme with each of six goods, 42 names for seven themes.
        string[] asked =
        [
            .. Names<MaterialType>().Select(m => "Material/" + m), .. Names<ConstructionType>().Select(c => "ConstructionIcon/" + c), .. Names<StatType>().Select(s => "Stat/" + s),
            .. Names<ChestType>().Select(c => "Chest/" + c), .. Names<Rarity>().SelectMany(r => new[] { "Frame/" + r, "Frame/Random" + r }),
            .. Enum.GetValues<GearRarity>().SelectMany(r => new[] { "Frame/" + UIGearLootItem.Ground(r), "Frame/" + UIGearLootItem.Ground(r, isRandom: true) }),
            .. from theme in themes from good in new[] { "Cash", "OrangeElixir", "MagicOrb", "Hammer", "Certificate", "Dollar" } select $"Material/{good}{theme}",
        ];

        // A theme is found by its Cash picture, so one that lost it would drop out of the search
        // unseen; the fixed count prevents that.
        Assert.Equal(7, themes.Length);
        Assert.DoesNotContain(asked, name => !Sprites.Has(name));
    }

    [Fact]
    public void Every_machine_that_has_a_name_has_a_picture()
    {
        const string key = "Name_Machine/";
        var texts = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content/texts/en/machines.csv"));
        // Takes what stands between the key and the first comma: a line "Name_Machine/X,Text" asks
        // for the picture Upgrade/X.
        string[] machines = [.. texts.Where(line => line.StartsWith(key, StringComparison.Ordinal)).Select(line => "Upgrade/" + line[key.Length..line.IndexOf(',')])];

        Assert.NotEmpty(machines);
        Assert.DoesNotContain(machines, name => !Sprites.Has(name));
    }

    [Fact]
    public void Sounds_are_equally_loud_whole_and_end_in_silence()
    {
        string[] endless = ["Fire", "Wind"];
        var files = Directory.GetFiles(Path.Combine(Sprites.Folder, "sounds"), "*.wav");
        Assert.NotEmpty(files);
        foreach (string file in files)
        {
            string name = Path.GetFileNameWithoutExtension(file);
            // Skips the 44 bytes of a plain WAV header and reads the rest as 16-bit samples,
            // scaled to -1 up to 1. A file with a longer header or another sample size would be
            // misread.
            var wave = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(44)).ToArray().Select(s => s / 32768.0).ToArray();
            Assert.True(wave.Max(Math.Abs) < 0.9, $"{name} is cut off");
            // Takes the root mean square of each 2205 samples and keeps the loudest. A shorter
            // last part is still divided by 2205, so it counts as quieter than it is.
            double loudest = wave.Chunk(2205).Max(part => Math.Sqrt(part.Sum(x => x * x) / 2205));
            Assert.True(loudest is > 0.1 and < 0.2, $"{name} has a loudness of {loudest:0.000}");
            // A jump at either end is heard as a click, so both ends must be near 0, the last
            // sample more strictly; the two endless sounds are excused.
            if (!endless.Contains(name)) Assert.True(Math.Abs(wave[0]) < 0.02 && Math.Abs(wave[^1]) < 0.005, $"{name} clicks");
        }
    }
}
