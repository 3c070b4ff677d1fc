namespace Brindlemoor.Game;

/// <summary>What is done with whole lists of amounts.</summary>
public static class LootExtension
{
    public static List<T> Clone<T>(this IEnumerable<T>? items) where T : BaseLootData => items is null ? [] : [.. items.Select(i => (T)i.Clone())];

    /// <summary>Copies in which amounts of the same kind are summed, in the order of their first appearance.</summary>
    public static List<T> Merge<T>(this IEnumerable<T>? items) where T : BaseLootData
    {
        var all = items?.ToArray() ?? [];
        var absorbed = new bool[all.Length];
        var merged = new List<T>();
        for (var i = 0; i < all.Length; i++)
        {
            if (absorbed[i]) continue;
            var sum = (T)all[i].Clone();
            for (var j = i + 1; j < all.Length; j++)
            {
                if (absorbed[j] || !all[j].Same(all[i])) continue;
                absorbed[j] = true;
                sum.Increase(all[j].Value);
            }
            merged.Add(sum);
        }
        return merged;
    }

    public static List<LootData> Extract(this IEnumerable<LootData>? items) => items is null ? [] : [.. items.SelectMany(i => i.Extract())];

    /// <summary>Multiplies the amounts themselves.</summary>
    public static void Multiply<T>(this IEnumerable<T>? items, double factor) where T : BaseLootData
    {
        if (items is null || factor == 1) return;
        foreach (var item in items) item.Multiply(factor);
    }

    /// <summary>The amounts as entries; a possible one that misses its chance is left out.</summary>
    public static List<LootData> ToLootData<T>(this IEnumerable<T>? items) where T : BaseLootData
    {
        var entries = new List<LootData>();
        foreach (var item in items ?? [])
            if ((item is PossibleLootData possible ? possible.Roll() : item.ToLootData()) is { } entry) entries.Add(entry);
        return entries;
    }

    public static List<T> ToBaseData<T>(this IEnumerable<LootData>? entries) where T : BaseLootData
    {
        var found = new List<T>();
        foreach (var entry in entries ?? [])
            if (entry.ToBaseData<T>() is { } data) found.Add(data);
        return found;
    }

    public static bool IsEnough<T>(this IEnumerable<T>? items) where T : BaseLootData => items switch
    {
        null => true,
        // Red dots ask this in the middle of play.
        List<T> list => list.TrueForAll(static item => item.IsEnough()),
        _ => items.All(static item => item.IsEnough()),
    };

    /// <summary>The entries worth showing: crystals that amount to less than one are left out, and what the player keeps for later.</summary>
    public static List<LootData> AfterCheckShow(this IEnumerable<LootData>? entries) =>
        entries is null ? [] : [.. entries.Where(e => e.Data is not MoonPriestessSlotData { Value: < 1 } && !IsForLater(e.Data))];

    /// <summary>As long as heroes can't be raised, nobody hears of what that takes. Only the first card of a hero means something: it brings him.</summary>
    static bool IsForLater(BaseLootData? data) => !Features.IsBuilt(Feature.Heroes) && data switch
    {
        MaterialData { Type: MaterialType.YellowStar or MaterialType.RedStar } => true,
        HeroFragmentData hero => hero.IsRandom || DataManager.Save.HeroNormal.Dictionary[hero.Hero].IsCollected,
        _ => false,
    };

    /// <summary>Several loot texts in one, joined by a character.</summary>
    public static List<LootData> ReadList(string text, char separator) => [.. text.Split(separator).Select(t => new LootData(t))];
}
