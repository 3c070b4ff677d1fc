/*
 * Looks up the display priority of a reward by its loot text without the amount. InitDatabase
 * fills the dictionary from the table rows and has to run before GetPriority, which builds the key
 * with GetKey.
 */
namespace Brindlemoor.Game;

/// <summary>The place of a kind of reward among others.</summary>
public sealed class RewardPriorityEntity(DB_RewardPriority row)
{
    /// <summary>A loot text without its amount.</summary>
    public string Reward { get; } = row.Reward;
    public int Priority { get; } = row.Priority;
}

/// <summary>In which order rewards are shown.</summary>
public sealed class RewardPriorityTable : BaseDataBase
{
    const int Last = 999;

    public OrderedDictionary<string, RewardPriorityEntity> Dictionary { get; } = [];

    /// <summary>
    /// Add throws on a repeated key, so each reward may have only one row.
    /// </summary>
    public override void InitDatabase() => DB_RewardPriority.ForEachEntity(row => Dictionary.Add(row.Reward, new(row)));

    public string GetKey(LootData lootData)
    {
        if (string.IsNullOrEmpty(lootData.Content))
        {
            Log.Warning($"[RewardPriorityTable] Key null: {lootData.Data}");
            return "";
        }
        // By default the last field is cut off: "A;B;5" becomes "A;B", and a text without a
        // semicolon becomes empty.
        return lootData.Data switch
        {
            SkinHeroData or SkinVillagerData => lootData.Type.ToString(),
            SkinBoxData box => $"{lootData.Type};{box.Type}",
            _ => lootData.Content[..Math.Max(lootData.Content.LastIndexOf(';'), 0)],
        };
    }

    public int GetPriority(LootData lootData) => Dictionary.TryGetValue(GetKey(lootData), out var found) ? found.Priority : Last;
}
