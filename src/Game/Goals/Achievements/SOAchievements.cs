namespace Brindlemoor.Game;

/// <summary>Opens the collections: from the third village on, once its furnace is large enough.</summary>
public sealed class SOAchievementsManager : SOManager
{
    const int Map = 2, Tier = 3;

    Event<int> evtUpgradeDoneConstruction = null!;
    Event _evtAchievementsUnlock = null!;

    /// <summary>The player may look at them.</summary>
    public bool Enable { get; private set; }

    static int Village => DataManager.Save.MapNormal.Id;
    static bool IsLargeEnough => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } furnace && furnace.Save is { Lock: false, Tier: >= Tier };

    public override void Init()
    {
        Enable = false;
        Entities = [];
        if (!Features.IsBuilt(Feature.Achievements) || Village < Map) return;
        base.Init();
        Enable = Village > Map || IsLargeEnough;
        if (!Enable) Hear(evtUpgradeDoneConstruction, OnUpgraded);
    }

    void OnUpgraded()
    {
        if (Enable || !IsLargeEnough) return;
        Enable = true;
        _evtAchievementsUnlock.Raise();
    }
}

/// <summary>
/// Keeps the collections in step with what the player owns. Whatever a table adds or drops later, who owns a thing has it in
/// every collection, and what was paid once stays paid.
/// </summary>
public sealed class SOAchievementsCollect : SOEntity
{
    Event<EventLootData> _evtLoot = null!;
    Event<int> _evtCollectHero = null!;
    Event<AchievementsEntity> _evtAchievementsCollect = null!;

    static AchievementsTable Table => DataManager.Base.Achievements;

    public override void Init()
    {
        base.Init();
        foreach (var folk in Table.Hero.Values)
        {
            // The tables outlive the scene.
            if (folk.Collect.Count == 0) folk.Collect.AddRange(DataManager.Base.HeroBattle.Dictionary.Values.Where(hero => hero.Faction == folk.Faction)
                .Select(static hero => new LootData(LootType.HeroFragment, new HeroFragmentData { Hero = hero.HeroId, Value = 1 })));
            Agree(folk, Of(DataManager.Save.AchievementsHero.Collects, folk));
        }
        foreach (var outfits in Table.Shown(isHeroes: false)) Agree(outfits, Of(DataManager.Save.AchievementsSkin.Collects, outfits));
        Look();
        Hear(_evtLoot, Look);
        Hear(_evtCollectHero, Look);
    }

    static T Of<T>(Dictionary<string, T> saves, AchievementsEntity collection) where T : AchievementsCollectSave, new() =>
        saves.TryGetValue(collection.Id, out var known) ? known : saves[collection.Id] = new T();

    /// <summary>Things that a collection no longer asks for don't hold it up.</summary>
    static void Agree(AchievementsEntity collection, AchievementsCollectSave save)
    {
        var wanted = collection.Collect.ConvertAll(AchievementsEntity.KeyOf);
        foreach (var key in wanted)
            if (save.Item.TryAdd(key, new AchievementsSkinItemSave { Id = key })) save.Dirty();
        foreach (var key in save.Item.Keys.Except(wanted).ToArray())
        {
            save.Item.Remove(key);
            save.Dirty();
        }
    }

    void Look()
    {
        foreach (var folk in Table.Hero.Values) Look(folk);
        foreach (var outfits in Table.Shown(isHeroes: false)) Look(outfits);
    }

    void Look(AchievementsEntity collection)
    {
        var save = collection.Save!;
        var isNew = false;
        foreach (var thing in collection.Collect)
        {
            if (save.Item[AchievementsEntity.KeyOf(thing)] is not { IsLock: true } item || !IsOwned(thing)) continue;
            item.UnLock();
            isNew = true;
        }
        if (!isNew) return;
        save.Dirty();
        _evtAchievementsCollect.Raise(collection);
    }

    static bool IsOwned(LootData thing) => thing.Data switch
    {
        HeroFragmentData hero => DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(hero.Hero) is { IsUnlocked: true, IsCollected: true },
        SkinHeroData skin => DataManager.Save.SkinHero.GetListSkinHero(skin.HeroId, out var owned) && owned.ListSkinOwned.Contains(skin.SkinId),
        SkinVillagerData skin => DataManager.Save.SkinVillager.HaveSkin(skin.SkinId),
        _ => false,
    };
}

/// <summary>Questions of the red dots: they allocate nothing.</summary>
static class CollectionQuestions
{
    /// <summary>A collection whose name begins so has something new to look at, or a reward.</summary>
    public static bool HasNews(string kind) => IsAny(kind, static save => save.HasNews);

    /// <summary>One whose name begins so is whole, and nobody has looked at it since.</summary>
    public static bool HasReward(string kind = "") => IsAny(kind, static save => save.HasReward);

    static bool IsAny(string kind, Predicate<AchievementsCollectSave> holds) => Assets.Get<SOAchievementsManager>() is { Enable: true }
        && (IsAny(DataManager.Save.AchievementsHero.Collects, kind, holds) || IsAny(DataManager.Save.AchievementsSkin.Collects, kind, holds));

    static bool IsAny<T>(Dictionary<string, T> collections, string kind, Predicate<AchievementsCollectSave> holds) where T : AchievementsCollectSave
    {
        foreach (var (id, save) in collections)
            if (holds(save) && id.StartsWith(kind, StringComparison.Ordinal)) return true;
        return false;
    }

    /// <summary>A better place than the player has seen.</summary>
    public static bool HasCup()
    {
        foreach (var result in DataManager.Save.AchievementsEvent.Items.Values)
            if (result.IsConfirmRank) return true;
        return false;
    }
}
