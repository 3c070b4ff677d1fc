namespace Brindlemoor.Game;

/// <summary>Heroes or outfits to be collected, and what the whole group pays.</summary>
public abstract class AchievementsEntity(int index, string id, List<LootData> collect, LootData reward)
{
    public int Index { get; } = index;
    /// <summary>Begins with the kind: "Faction" for a folk, "Hero" and "Village" for outfits.</summary>
    public string Id { get; } = id;
    public List<LootData> Collect { get; } = collect;
    public LootData Reward { get; } = reward;

    /// <summary>How far the player is; none before collections are kept.</summary>
    public abstract AchievementsCollectSave? Save { get; }

    /// <summary>The name under which a thing stands in the save.</summary>
    public static string KeyOf(LootData thing) => thing.Data switch
    {
        HeroFragmentData hero => $"{hero.Hero}",
        SkinHeroData skin => $"{skin.HeroId}_{skin.SkinId}",
        SkinVillagerData skin => $"{skin.SkinId}",
        _ => throw new FormatException($"\"{thing.Content}\" can't be collected"),
    };
}

/// <summary>A folk of heroes. Its row leaves open who belongs to it.</summary>
public sealed class AchievementsHeroEntity(DB_AchievementsHero row, int index) : AchievementsEntity(index, row.AchievementsHeroId, row.Collect.Loots(), new(row.Reward))
{
    public override AchievementsCollectSave? Save => DataManager.Save.AchievementsHero.Collects.GetValueOrDefault(Id);
    public HeroBattleFaction Faction { get; } = Read.Member<HeroBattleFaction>(row.AchievementsHeroId.Replace("Faction", ""));
}

/// <summary>A group of outfits.</summary>
public sealed class AchievementsSkinEntity(DB_AchievementsSkin row, int index) : AchievementsEntity(index, row.AchievementsSkinId, row.Collect.Loots(), new(row.Reward))
{
    public override AchievementsCollectSave? Save => DataManager.Save.AchievementsSkin.Collects.GetValueOrDefault(Id);
    public RemoteEventType EventType { get; } = Read.Member<RemoteEventType>(row.EventType);
    /// <summary>What a side village brings is shown once that can be visited.</summary>
    public bool IsOpen => EventType == RemoteEventType.None || Enum.TryParse<Feature>($"{EventType}", out var village) && Features.IsBuilt(village);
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

    /// <summary>The collections that the player can see, of heroes or of outfits.</summary>
    public List<AchievementsEntity> Shown(bool isHeroes) => [.. (isHeroes ? Hero.Values : Skin.Values.Where(static outfits => outfits.IsOpen).Cast<AchievementsEntity>())];

    /// <summary>The collection beside another one in its list, so many places on.</summary>
    public AchievementsEntity? Beside(AchievementsEntity collection, int places)
    {
        var list = Shown(collection is AchievementsHeroEntity);
        return list.ElementAtOrDefault(list.IndexOf(collection) + places);
    }
}
