/// <summary>New outfits of heroes.</summary>
public sealed class UINewSkinHero : UINewReveal<SkinHeroData>
{
    SOSkinHeroData _heroSkin = null!;

    [Template("Views/UINewSkinHero")]
    static SceneObject Build() => Build(new UINewSkinHero(), "New Outfit");

    /// <summary>
    /// The name needs both tables: the outfit's own name is a text with the hero's name put into
    /// it.
    /// </summary>
    protected override void Render(SkinHeroData shown)
    {
        var hero = Localisation.Get($"Hero_Name/{shown.HeroId}");
        // When the lookup fails, the page still shows the hero, under his name alone; skin is read
        // without a null check only where isKnown is true.
        var isKnown = _heroSkin.GetSkinHeroBase(shown.HeroId, shown.SkinId, out var skin);
        Wear($"Stage/{shown.HeroId}", skin?.SkinKey ?? "");
        _set.Place = PosterGrade.PlaceOf(shown.HeroId);
        _txtName.Text = isKnown ? Localisation.Get("Skin_Name/" + skin!.SkinName, hero) : hero;
    }
}

/// <summary>New outfits for villagers.</summary>
public sealed class UINewSkinVillager : UINewReveal<SkinVillagerData>
{
    [Template("Views/UINewSkinVillager")]
    static SceneObject Build() => Build(new UINewSkinVillager(), "New Outfit/Villagers");

    protected override void Render(SkinVillagerData shown)
    {
        // Men and women share this one stage; just the key of the outfit differs. The name comes
        // from the same text key as on the cards of the collection.
        Wear("Stage/Villager", DataManager.Base.SkinVillager.GetKeySkin(shown.SkinId));
        _txtName.Text = Localisation.Get($"Skin_Name/Villager{shown.SkinId}");
    }
}
