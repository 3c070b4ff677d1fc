namespace Brindlemoor.Game;

/// <summary>What people wear in a side village: what the player chose, or what its theme asks for.</summary>
public enum SkinEventType
{
    Save = 0, Default = 1,
}

/// <summary>The outfits of a side village.</summary>
public sealed class SkinEventEntity(DB_SkinEvent row)
{
    public RemoteEventType Type { get; } = Read.Member<RemoteEventType>(row.EventType);
    public SkinEventType SkinType { get; } = Read.Member<SkinEventType>(row.DontOwn);
    public Dictionary<int, SkinEventData> SkinsHero { get; } =
        row.SkinsHero.Where(text => text.Length > 0).Select(text => new SkinEventData(text)).ToDictionary(skin => skin.HeroID);
    public int[] SkinsVillage { get; } = row.SkinsVillage;
}

/// <summary>The outfits of all side villages.</summary>
public sealed class SkinEventTable : BaseDataBase
{
    public OrderedDictionary<RemoteEventType, SkinEventEntity> SkinUniverse { get; } = [];

    public override void InitDatabase() => DB_SkinEvent.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(SkinEventEntity entity) => SkinUniverse.TryAdd(entity.Type, entity);

    /// <summary>What a hero wears in the side village that the player visits.</summary>
    public int GetSkinHeroEvent(int idHero) =>
        SkinUniverse.TryGetValue(DataManager.Live.Local.Event, out var skins) && skins.SkinsHero.TryGetValue(idHero, out var skin) ? skin.HeroSkin : 0;
}
