namespace Brindlemoor.Game;

/// <summary>An outfit for villagers.</summary>
public sealed class SkinVillagerEntity(DB_SkinVillager row)
{
    public int SkinId { get; } = row.SkinId;
    public Gender Gender { get; } = Read.Member<Gender>(row.Gender);
    /// <summary>The player has it from the start.</summary>
    public bool Owned { get; } = row.Owned;
    /// <summary>What the figure wears.</summary>
    public string SkinKey { get; } = row.SkinKey;
    public SkinRequireData? Require { get; } = row.Require.Length == 0 ? null : new(row.Require);
    /// <summary>The boxes in which the outfit can be.</summary>
    public int[] SkinBoxOpen { get; } = row.SkinBoxOpen;

    public LootData ConvertToLootData() => new($"{LootType.SkinVillager};{SkinId};1");
}

/// <summary>The outfits for villagers; 0 is the plain one of men, 1 that of women.</summary>
public sealed class SkinVillagerTable : BaseDataBase
{
    public OrderedDictionary<int, SkinVillagerEntity> SkinDictionary { get; } = [];

    public override void InitDatabase() => DB_SkinVillager.ForEachEntity(row =>
    {
        var skin = new SkinVillagerEntity(row);
        SkinDictionary.Add(skin.SkinId, skin);
    });

    public bool HaveSkin(int skinId) => SkinDictionary.ContainsKey(skinId);
    public Gender GetGender(int skinID) => SkinDictionary.GetValueOrDefault(skinID)?.Gender ?? Gender.None;
    public string GetKeySkin(int skinID) => SkinDictionary.GetValueOrDefault(skinID)?.SkinKey ?? "0";
    public bool HasKey(string key) => SkinDictionary.Values.Any(skin => skin.SkinKey == key);
    public bool GetDataSkin(int skinID, out SkinVillagerEntity? data) => SkinDictionary.TryGetValue(skinID, out data);
    public SkinRequireData? GetRequireData(int skinID) => SkinDictionary.GetValueOrDefault(skinID)?.Require;
}
