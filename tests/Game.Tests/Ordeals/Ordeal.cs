using System.Text.Json.Nodes;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What can happen to a save.</summary>
enum Harm
{
    /// <summary>The power goes at any moment.</summary>
    Kill,
    /// <summary>Entries are cut, altered or sealed with another password.</summary>
    Entry,
    /// <summary>Entries can be read, but what stands in them can't be played with.</summary>
    Value,
    /// <summary>The database has bad bytes or pages, is cut or gone.</summary>
    File,
    /// <summary>Entries are damaged, and no copy is left.</summary>
    Alone,
}

/// <summary>
/// Harms the save of a village in which people live and work, and opens the whole village after it, twice. OrdealTests has the
/// short form; "dotnet Brindlemoor.Game.Tests.dll HARM TIMES [SEED]" goes on for as long as one likes.
/// </summary>
sealed class Ordeal : IDisposable
{
    const string Saves = "com.zelbor.brindlemoor/Save/";
    /// <summary>Gems and time tickets change places all the time; together they stay as many.</summary>
    const int Wealth = 1000;

    readonly TempFolder _folder = new();
    readonly Random _random;
    readonly Dictionary<string, byte[]> _whole;
    readonly int _people, _buildings, _copied;
    DateTime _now = new(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc);

    public Ordeal(int seed)
    {
        _random = new Random(seed);
        using (var game = Open())
        {
            SettledVillage.Settle(10, seconds => game.Run(seconds, 0.05));
            SettledVillage.Staff();
            Share(_copied = 300);
            game.Run(1, 0.05);
            // One from the time when the village was still filling may lie there already, or be on its way: then the first of these waits for that.
            Save.Copy().Wait();
            Save.Copy().Wait();
            if (Preferences.Shared.Copies.All().Count == 0) throw new InvalidOperationException("There is no copy.");
            Share(700);
            game.Run(60, 0.05);
            (_people, _buildings) = (Save.Worker.Alive.Count, Built);
        }
        _whole = Directory.GetFiles(_folder.Path, "*.db", SearchOption.AllDirectories).ToDictionary(file => file, File.ReadAllBytes);
    }

    static DatasaveManager Save => DataManager.Save;
    static int Built => Save.Construction.Dictionary.Values.Count(building => !building.Lock);
    static double Gems => Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    public void Dispose() => _folder.Dispose();

    /// <summary>Does it once. Answers what went wrong; nothing mostly.</summary>
    public string Try(Harm harm)
    {
        var done = harm == Harm.Kill ? "killed" : Damage(harm);
        try
        {
            using (var game = Open())
            {
                if (WhatIsWrong(harm) is { } wrong || harm == Harm.Kill && (wrong = game.Errors.FirstOrDefault()) is not null) return $"{done}: {wrong}{Told(game)}";
                if (harm == Harm.Kill) Play(game);
                game.Kill();
            }
            // Whoever was killed comes back with the next kill.
            if (harm == Harm.Kill) return "";
            using var again = Open();
            if (again.Errors.Count > 0) return $"{done}: errors at the second start{Told(again)}";
            return WhatIsWrong(harm) is { } late ? $"{done}: at the second start {late}" : "";
        }
        catch (Exception error)
        {
            return $"{done}: {error}";
        }
    }

    static string Told(GameRun game) => string.Concat(game.Errors.Select(line => "\n    " + line[..Math.Min(line.Length, 700)]));

    GameRun Open()
    {
        var game = GameRun.Start(_folder.Path, _now, scene: SceneNames.Normal);
        game.Run(0.3, 0.05);
        _now = game.UtcNow.AddSeconds(_random.Next(100));
        return game;
    }

    /// <summary>Trades to and fro until the power goes.</summary>
    void Play(GameRun game)
    {
        for (var i = _random.Next(20); i >= 0; i--)
        {
            Share(_random.Next(Wealth));
            if (_random.Next(3) == 0) game.Frame(_random.NextDouble() * 0.1);
        }
    }

    static void Share(int gems)
    {
        Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value = gems;
        Save.MaterialInventory.Dirty();
        Save.TimeTicket.Data.Value = Wealth - gems;
        Save.TimeTicket.Dirty();
    }

    string? WhatIsWrong(Harm harm)
    {
        if (Scenes.Active.Name != SceneNames.Normal) return $"the player is in {Scenes.Active.Name}";
        if (SOConstruction.Instance!.All.Count != Save.Construction.Dictionary.Count) return $"{SOConstruction.Instance.All.Count} buildings stand of {Save.Construction.Dictionary.Count}";
        if (harm is Harm.Value or Harm.Alone) return null;
        if (Save.Worker.Alive.Count < _people || Built < _buildings) return $"{Save.Worker.Alive.Count} of {_people} people and {Built} of {_buildings} buildings are there";
        if (Gems + Save.TimeTicket.Data.Value != Wealth) return $"{Gems} gems and {Save.TimeTicket.Data.Value} tickets aren't {Wealth}";
        return harm != Harm.Kill && Gems != _copied && Gems != 700 ? $"{Gems} gems are from no time" : null;
    }

    /// <summary>Damages the whole save anew, and says how.</summary>
    string Damage(Harm harm)
    {
        foreach (var old in Directory.GetFiles(_folder.Path, "*.db*", SearchOption.AllDirectories)) File.Delete(old);
        Directory.CreateDirectory(Path.Combine(_folder.Path, "copies"));
        foreach (var (file, bytes) in _whole) File.WriteAllBytes(file, bytes);
        if (harm == Harm.File) return DamageFile(Path.Combine(_folder.Path, "preferences.db"));
        if (harm == Harm.Alone) Directory.Delete(Path.Combine(_folder.Path, "copies"), true);
        using var store = new Preferences(_folder.Path);
        var keys = store.Keys(Saves).ToArray();
        _random.Shuffle(keys);
        var done = new List<string>();
        for (var i = harm == Harm.Value ? 1 : _random.Next(1, 4); i > 0; i--)
        {
            var key = keys[i];
            var (text, how) = harm == Harm.Value ? Alter(store.GetText(key)) : Break(store.GetText(key));
            store.SetText(key, text);
            done.Add($"{key[Saves.Length..]} {how}");
        }
        store.Flush();
        return string.Join(", ", done);
    }

    string DamageFile(string file)
    {
        var bytes = File.ReadAllBytes(file);
        var page = _random.Next(bytes.Length / 4096) * 4096;
        var how = _random.Next(6);
        switch (how)
        {
            case 0: bytes[_random.Next(bytes.Length)] ^= (byte)(1 << _random.Next(8)); break;
            case 1: bytes.AsSpan(page, 4096).Clear(); break;
            case 2: _random.NextBytes(bytes.AsSpan(page, 4096)); break;
            case 3: bytes = bytes[.._random.Next(bytes.Length)]; break;
            case 4: bytes.AsSpan(_random.Next(bytes.Length / 4096) * 4096, 4096).CopyTo(bytes.AsSpan(page)); break;
            default: File.Delete(file); return "the file gone";
        }
        File.WriteAllBytes(file, bytes);
        return $"the file, way {how}, page {page / 4096}";
    }

    (string Text, string How) Break(string entry)
    {
        switch (_random.Next(4))
        {
            case 0: return (entry[.._random.Next(entry.Length)], "cut");
            case 1: return ("", "empty");
            case 2: return (new SimpleEncoder("amber-frost").Encode(Encoder.Decode(entry)), "sealed otherwise");
            default:
                var text = Encoder.Decode(entry);
                return (Encoder.Encode(text[..(text.Length / 2)]), "half there");
        }
    }

    static SimpleEncoder Encoder => new(SaveSettings.Instance.Password);

    /// <summary>Puts something else in one place of the text, of the kind that stood there or nothing at all.</summary>
    (string Text, string How) Alter(string entry)
    {
        var root = JsonNode.Parse(Encoder.Decode(entry)[1..])!;
        var places = Places(root).ToArray();
        if (places.Length == 0) return (entry, "left alone");
        var place = places[_random.Next(places.Length)];
        JsonNode? other = _random.Next(4) == 0 ? null : place.GetValueKind() switch
        {
            System.Text.Json.JsonValueKind.Number => (int[])[-1, 0, 1, 7, 100, 12345, int.MaxValue, int.MinValue] is var numbers ? numbers[_random.Next(numbers.Length)] : 0,
            System.Text.Json.JsonValueKind.String => DateTime.TryParse(place.GetValue<string>(), out _) ? "9999-12-31T23:59:59.0000000Z" : place.GetValue<string>(),
            System.Text.Json.JsonValueKind.True => false,
            System.Text.Json.JsonValueKind.False => true,
            System.Text.Json.JsonValueKind.Array => new JsonArray(),
            _ => new JsonObject(),
        };
        var how = $"{place.GetPath()} {(place.ToJsonString() is var was && was.Length > 40 ? was[..40] : was)} -> {other?.ToJsonString() ?? "null"}";
        place.ReplaceWith(other);
        return (Encoder.Encode('\uFEFF' + root.ToJsonString()), how);
    }

    static IEnumerable<JsonNode> Places(JsonNode from)
    {
        var below = from switch
        {
            JsonObject fields => fields.Where(field => field.Key is not ("$type" or "key" or "version" or "$id" or "$ref")).Select(field => field.Value),
            JsonArray items => items,
            _ => [],
        };
        return below.OfType<JsonNode>().SelectMany(node => Places(node).Prepend(node));
    }
}
