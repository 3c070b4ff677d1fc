/// <summary>Opens a chest of the main game.</summary>
public sealed class UIOpenChest : UIOpenCards
{
    /// <summary>So many large ones are worth the time that they take.</summary>
    const int Large = 2;

    SOLootNewHero _lootNewHero = null!;

    [Template("Views/UIOpenChest")]
    static SceneObject Build() => Build(new UIOpenChest(), "Chest");

    /// <summary>The first chests are worth every tap.</summary>
    static bool IsKnown => DataManager.Save.Tutorial.Has(Lesson.HeroesOpen);

    protected override bool IsSmall(object data, List<LootData> cards) => IsKnown && (!IsLarge(data) || DataManager.Save.ChestNormal.LargeSeen > Large) && !cards.Exists(IsStranger);

    static bool IsLarge(object data) => ((ChestOpenData)data).Chest.Type >= ChestType.Rare;

    protected override (List<LootData>, string) Open(object data)
    {
        var open = (ChestOpenData)data;
        if (IsLarge(data)) DataManager.Save.ChestNormal.SeeLarge();
        if (_btnSkip is { } skip) skip.Active = IsKnown;
        // Chests of several kinds can hold pieces of the same hero.
        return (open.Loot.Where(static loot => loot.Type is LootType.Material or LootType.HeroFragment).Merge(), open.Chest.Type.ToString());
    }

    protected override (string, string) Look(LootData card) => card.Data switch
    {
        MaterialData => ("Skin_1", Spawn),
        HeroFragmentData hero => Of(hero.RarityShown()),
        _ => ("None", Spawn),
    };

    protected override void OnOpened(LootData card)
    {
        if (!IsStranger(card) || card.Data is not HeroFragmentData hero) return;
        _lootNewHero.Confirm(hero.Hero, hero.Value);
        Present<UINewHero>(new List<int> { hero.Hero });
    }

    /// <summary>Nobody has met him before.</summary>
    bool IsStranger(LootData card) => card.Data is HeroFragmentData hero && _lootNewHero.Cache.TryGetValue(hero.Hero, out var before) && before < 0;

    internal static (string, string) Of(Rarity rarity) => rarity switch
    {
        Rarity.Common => ("Skin_2", Spawn),
        Rarity.Rare or Rarity.Epic => ("Skin_3", Spawn),
        Rarity.Legend => ("Skin_4", SpawnEpic),
        _ => ("None", Spawn),
    };
}

/// <summary>Opens a chest of the side village that works by itself.</summary>
public sealed class UIOpenChestAutomate : UIOpenCards
{
    [Template("Views/UIOpenChestAutomate")]
    static SceneObject Build() => Build(new UIOpenChestAutomate(), "Chest");

    protected override (List<LootData>, string) Open(object data)
    {
        var open = (ChestOpenAutomateData)data;
        return (open.Loot, open.Chest.Type.ToString());
    }

    protected override (string, string) Look(LootData card) => card.Data switch
    {
        AutoHeroFragmentData hero => hero.GetRarity() == Rarity.Epic ? ("Skin_2", Spawn) : UIOpenChest.Of(hero.GetRarity()),
        _ => ("Skin_1", Spawn),
    };
}
