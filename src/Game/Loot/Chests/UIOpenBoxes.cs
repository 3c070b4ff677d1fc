/// <summary>Opens a box of gear, a card for each piece.</summary>
public sealed class UIOpenGearBox : UIOpenCards
{
    [Template("Views/UIOpenGearBox")]
    static SceneObject Build() => Build(new UIOpenGearBox(), "GearBox");

    protected override (List<LootData>, string) Open(object data)
    {
        var open = (GearBoxOpenData)data;
        // Only gear gets a card; without any, Show hides the view at once. The rarity's name is
        // the box's skin, and Show falls back to "None" if the rig lacks it.
        return (open.Loot.Where(loot => loot.Type == LootType.Gear).Extract(), open.Box.Rarity.ToString());
    }

    /// <summary>The first gear of all is looked at piece by piece.</summary>
    protected override bool IsSmall(object data, List<LootData> cards) =>
        ((GearBoxOpenData)data).Box.Rarity == GearBoxRarity.Common && DataManager.Save.Gear.GearCollect.Count > cards.Count;

    /// <summary>
    /// A card without gear data falls to the last case too. Skin_8 and Skin_10 have yellow and red
    /// ribbons, so these cards wait for a tap instead of moving on by themselves.
    /// </summary>
    protected override (string, string) Look(LootData card) => ((card.Data as GearData)?.Rarity switch
    {
        GearRarity.Uncommon => "Skin_5",
        GearRarity.Rare => "Skin_6",
        GearRarity.Epic => "Skin_7",
        GearRarity.Legendary => "Skin_8",
        GearRarity.Ultimate => "Skin_10",
        _ => "Skin_9",
    }, Spawn);
}

/// <summary>Opens a box of outfits.</summary>
public sealed class UIOpenSkinBox : UIOpenCards
{
    SOLootNewSkinHero _lootNewSkinHero = null!;
    SOLootNewSkinVillager _lootNewSkinVillager = null!;
    Event<UIView> _evtHideView = null!;

    [Template("Views/UIOpenSkinBox")]
    static SceneObject Build() => Build(new UIOpenSkinBox(), "SkinBox");

    public override void Show(object? data)
    {
        base.Show(data);
        // The base hides the view again when there are no cards, so it listens only if it is still
        // shown.
        if (IsShow) Hear(_evtHideView, OnHideView);
    }

    /// <summary>Who has seen an outfit on its poster has seen its card.</summary>
    void OnHideView(UIView view)
    {
        // GoOnSoon waits a moment, so the check for the foremost view is not made in the middle of
        // the poster's own hiding.
        if (view is UINewSkinHero or UINewSkinVillager) GoOnSoon();
    }

    protected override (List<LootData>, string) Open(object data)
    {
        var open = (SkinBoxOpenData)data;
        // Other loot in the box gets no card here.
        return (open.Loot.Where(loot => loot.Type is LootType.SkinHero or LootType.SkinVillager).Extract(), UISkinBoxItem.SkinOf(open.Box));
    }

    /// <summary>
    /// An outfit takes the colour of its hero's rarity, so one for a legendary hero also comes with
    /// the epic animation. Villagers have one look.
    /// </summary>
    protected override (string, string) Look(LootData card) =>
        card.Data is SkinHeroData skin ? UIOpenChest.Of(DataManager.Base.Hero.Data[RemoteEventType.None][skin.HeroId].Rarity) : ("Skin_1", Spawn);

    protected override void OnOpened(LootData card)
    {
        // Called when the box has finished its opening animation, while the card lies there.
        // Heroes are looked up by hero id, villagers by outfit id; whatever is already in the
        // cache gets no poster.
        switch (card.Data)
        {
            case SkinHeroData skin when !_lootNewSkinHero.Cache.ContainsKey(skin.HeroId):
                _lootNewSkinHero.Confirm(skin.HeroId, skin.SkinId);
                Present<UINewSkinHero>(new List<SkinHeroData> { skin });
                break;
            case SkinVillagerData skin when !_lootNewSkinVillager.Cache.Contains(skin.SkinId):
                _lootNewSkinVillager.Confirm(skin.SkinId);
                Present<UINewSkinVillager>(new List<SkinVillagerData> { skin });
                break;
        }
    }
}

/// <summary>Opens a box of the picture puzzle.</summary>
public sealed class UIOpenPuzzleBox : UIOpenCards
{
    [Template("Views/UIOpenPuzzleBox")]
    static SceneObject Build() => Build(new UIOpenPuzzleBox(), "SkinBox");

    /// <summary>
    /// OpenCard starts this wait with the last card, and until it is over OnClick ignores taps.
    /// </summary>
    protected override float EndSeconds => 0.6f;

    protected override (List<LootData>, string) Open(object data)
    {
        var open = (PuzzleBoxOpenData)data;
        return (open.Loot.Where(loot => loot.Type == LootType.PuzzleFragment).Extract(), UIPuzzleBoxItem.SkinOf(open.Box));
    }

    /// <summary>
    /// Both skins have a green ribbon, so even a legendary fragment moves on by itself; it differs
    /// by the animation, which brings confetti and the rare sound.
    /// </summary>
    protected override (string, string) Look(LootData card) =>
        card.Data is PuzzleFragmentData fragment && UIPuzzleFragmentItem.IsLegendary(fragment.FragmentSetup.Star) ? ("Skin_11", SpawnEpic) : ("Skin_1", Spawn);
}
