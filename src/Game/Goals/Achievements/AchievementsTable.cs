namespace Brindlemoor.Game;

/// <summary>Heroes to be collected, and what the whole group pays.</summary>
public sealed class AchievementsHeroEntity(DB_AchievementsHero row, int index)
{
    public int Index { get; } = index;
    public string Id { get; } = row.AchievementsHeroId;
    public List<LootData> Collect { get; } = row.Collect.Loots();
    public LootData Reward { get; } = new(row.Reward);
}

/// <summary>Outfits to be collected, and what the whole group pays.</summary>
public sealed class AchievementsSkinEntity(DB_AchievementsSkin row, int index)
{
    public int Index { get; } = index;
    public string Id { get; } = row.AchievementsSkinId;
    public List<LootData> Collect { get; } = row.Collect.Loots();
    public LootData Reward { get; } = new(row.Reward);
    public RemoteEventType EventType { get; } = Read.Member<RemoteEventType>(row.EventType);
}

/// <summary>The collections.</summary>
public sealed class AchievementsTable : BaseDataBase
{
    public OrderedDictionary<string, AchievementsSkinEntity> Skin { get; } = [];
    public OrderedDictionary<string, AchievementsHeroEntity> Hero { get; } = [];

    public override void InitDatabase()
    {
        DB_AchievementsSkin.ForEachEntity(row => Skin.Add(row.AchievementsSkinId, new(row, Skin.Count)));
        DB_AchievementsHero.ForEachEntity(row => Hero.Add(row.AchievementsHeroId, new(row, Hero.Count)));
    }
}
