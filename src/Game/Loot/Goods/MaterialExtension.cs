using System.Collections.Frozen;

namespace Brindlemoor.Game;

/// <summary>What materials and other rewards are called in pictures, in texts and on the server.</summary>
public static class MaterialExtension
{
    /// <summary>Screens name goods all the time.</summary>
    static readonly FrozenDictionary<MaterialType, string> Names = Enum.GetValues<MaterialType>().ToFrozenDictionary(static type => type, static type => $"Name_Material/{type}");
    /// <summary>What the server keeps count of.</summary>
    static readonly MaterialType[] CloudSave = [MaterialType.Gem, MaterialType.RedStar, MaterialType.YellowStar];

    /// <summary>The name of its picture and, after "Name_Material/", of its text. Some look different in each side village.</summary>
    public static string ToIcon(this MaterialType type) => IsThemed(type) ? $"{type}{DataManager.Save.RemoteEvent.Data.Type}" : type.ToString();

    public static string ToNameText(this MaterialType type) => Localisation.Get(IsThemed(type) ? "Name_Material/" + type.ToIcon() : Names[type]);

    /// <summary>What stands behind a number: "1 Hot Meal", "2 Hot Meals". Some goods aren't counted in pieces.</summary>
    public static string ToNameText(this MaterialType type, string count) =>
        count == "1" && $"One_Material/{type}" is var one && Localisation.Has(one) ? Localisation.Get(one) : type.ToNameText();

    static bool IsThemed(MaterialType type) => type is MaterialType.Hammer or MaterialType.Certificate or MaterialType.Dollar
        || type is >= MaterialType.Cash and <= (MaterialType)99 && DataManager.Save.RemoteEvent.Data.Type != RemoteEventType.None;

    /// <summary>Whether the present village never runs out of it.</summary>
    public static bool IsInfinityMaterial(this MaterialType type) => DataManager.Base.Map.Data.Infinity.Contains(type);

    /// <summary>Whether a reward in minutes of production pays the same goods as one that is counted.</summary>
    public static bool CheckConvertMaterialMinute(LootData dataSource, LootData data) =>
        dataSource.Type == LootType.Material && data is { Type: LootType.MaterialMinute, Data: MaterialMinuteData minutes } && dataSource.Same(minutes.ToMaterialData().ToLootData());

    /// <summary>Minutes of work become what they are worth at this moment; all else is copied.</summary>
    public static List<LootData> InGoods(this IEnumerable<LootData> loots) =>
        [.. loots.Select(static loot => loot.Data is MaterialMinuteData minutes ? SOLootSaveMaterialMinute.Worth(minutes).ToLootData() : loot.Clone())];

    public static string ToName(this MaterialType type) => type switch
    {
        MaterialType.RedStar => "red_elixir",
        MaterialType.YellowStar => "blue_elixir",
        MaterialType.ArenaCoin => "arena_token",
        _ => type.ToString().ToLowerInvariant(),
    };

    public static string ToType(this MaterialType type) => type switch
    {
        MaterialType.Gem => "hard",
        MaterialType.RedStar or MaterialType.YellowStar => "evolve",
        _ => "soft",
    };

    public static string ToName(this LootType type) => type switch
    {
        LootType.TimeTicket => "time_ticket",
        LootType.PuzzleFragment => "puzzle_piece",
        LootType.PuzzlePice => "puzzle_dust",
        _ => type.ToString().ToLowerInvariant(),
    };

    public static string ToType(this LootType _) => "other";

    /// <summary>What the player has of the currencies that the server counts, as "gem;150|red_elixir;3".</summary>
    public static string GetCloudSave() => string.Join('|', CloudSave
        .Select(type => (Name: type.ToName(), DataManager.Save.MaterialInventory.GetMaterial(type).Value))
        .Where(held => held.Value > 0)
        .Select(held => $"{held.Name};{held.Value}"));
}
