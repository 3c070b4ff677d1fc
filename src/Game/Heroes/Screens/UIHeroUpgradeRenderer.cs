/*
 * Chooses what the foot of a hero's page offers and keeps it up to date. Init takes the hero, and
 * Render picks the panel by his save: where to find him, the way to the chests, the summons for
 * garden heroes, raising him, or the note that he is at his limit. Hero events heard in Enter lead
 * back to Render when they name this hero. UISummonHeroGarden looks after the garden fragments
 * itself: it draws itself again when their number changes and starts the crafting on a tap.
 */
namespace Brindlemoor.Game;

/// <summary>The foot of a hero's page: how to win him, or how to raise him. Friends of the garden are called for their fragments.</summary>
public sealed class UIHeroUpgradeRenderer : MonoEngine<Hero>
{
    /// <summary>The page opens first.</summary>
    const float HandSeconds = 0.5f;
    /// <summary>It sells chests, where there is one.</summary>
    const string Shop = "UIMarket";
    /// <summary>What leads on when a star is due takes a line more.</summary>
    const float Height = 150, DueHeight = 216;

    internal SceneObject notUnlockedPanel = null!, toBeCollectedPanel = null!, maxUpgradePanel = null!, _shop = null!, _toFight = null!;
    internal Label _notMet = null!;
    internal LayoutElement _room = null!;
    internal UILevelUpHero levelUpPanel = null!;
    internal UISummonHeroGarden _summonPanel = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtCollectHero = null!, _evtUnlockHero = null!;
    Event _evtRequireUpgradeLevelHero = null!;
    /// <summary>
    /// Names the delayed highlight, so Exit can call it off if the page goes before it runs.
    /// </summary>
    readonly InvokeKey _invokeKeyHighLight = new();
    Hero? targetHero;

    public override void Init(Hero hero)
    {
        base.Init(hero);
        targetHero = hero;
        Render();
        // The panel is kept from hero to hero, so a highlight asked for with the last one has to
        // go.
        levelUpPanel.UnHighLight();
        TutorialManager.Instance.RegisterNext(Lesson.WimsPlace, 3, PointAtButton);
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_evtLevelUpHero, OnChange);
        Hear(_evtStarUpHero, OnChange);
        Hear(_evtCollectHero, OnChange);
        Hear(_evtUnlockHero, OnChange);
        // This event names no hero and goes straight to the panel, past OnChange.
        Hear(_evtRequireUpgradeLevelHero, levelUpPanel.HighLight);
    }

    public override void Exit()
    {
        _invokeKeyHighLight.UnRegister();
        base.Exit();
    }

    void Render()
    {
        var (save, isGarden) = (targetHero!.HeroSave!, targetHero.HeroEntity!.Job == Job.Garden);
        // Both limits must be reached: a hero at his level limit with stars still to gain keeps
        // the level-up panel.
        var isMax = save is { IsCollected: true, IsReachedStarCapacity: true, IsReachedLevelCapacity: true };
        notUnlockedPanel.Active = !save.IsUnlocked;
        if (!save.IsUnlocked) ShowWhere(HeroSource.Of(targetHero.HeroEntity.Id));
        // For an unlocked hero exactly one of four panels shows: not collected, this one or, with
        // a garden job, the summons; collected, the maximum or the level-up panel.
        toBeCollectedPanel.Active = save is { IsUnlocked: true, IsCollected: false } && !isGarden;
        _shop.Active = ShopQuestions.IsOpen;
        _summonPanel.Object.Active = save is { IsUnlocked: true, IsCollected: false } && isGarden;
        maxUpgradePanel.Active = isMax;
        levelUpPanel.Object.Active = save.IsCollected && !isMax;
        if (_summonPanel.Object.Active) _summonPanel.Set(targetHero);
        else if (save.IsCollected && !isMax) levelUpPanel.GenerateUI(targetHero);
        // Comes after GenerateUI has taken this hero, as IsStarDue is asked of the same panel: 216
        // with a star due, 150 otherwise.
        _room.PreferredHeight = levelUpPanel.Object.Active && levelUpPanel.IsStarDue ? DueHeight : Height;
    }

    /// <summary>The map of fights is near; whoever prepares for one has it behind him already.</summary>
    void ShowWhere(HeroSource source)
    {
        // A text written for this very hero wins; without one the general text is used.
        var own = $"NotMet/{targetHero!.HeroEntity!.Id}";
        _notMet.Text = $"{Localisation.Get(Localisation.Has(own) ? own : "Hero/NotMet")}\n{Localisation.Get("Hero/LookFor", source.Where)}";
        // The scene is tested before GameScene.Instance is used, so in another scene the instance
        // isn't asked at all.
        _toFight.Active = source.IsOnMap && Scenes.Active.Name == SceneNames.Normal && !GameScene.Instance!.IsShow<UIMainPreBattle>();
        // The button is 280 wide, so 320 on its side keeps the text 40 clear of it; without the
        // button both sides leave 30.
        _notMet.Object.Fill(30, 10, _toFight.Active ? 320 : 30, 10);
    }

    void OnChange(int heroId)
    {
        if (heroId == targetHero!.HeroData.HeroId) Render();
    }

    void PointAtButton()
    {
        // Waits HandSeconds, then takes the highlight off before setting it, so that it begins
        // anew.
        _invokeKeyHighLight.Register(() =>
        {
            levelUpPanel.UnHighLight();
            levelUpPanel.HighLight();
        }, HandSeconds, Segment.Update);
        var button = levelUpPanel.btnLevelUp.Object;
        // The level named is one above the configured one: 4 would read as 5.
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(button).ShowSuggest("41_3", DataManager.Live.Config.Tutorial_LevelHeroInUpgradeTut + 1).ShowHand(button, new(0, -30, 0));
    }

    internal static SceneObject Build()
    {
        var made = new UIHeroUpgradeRenderer();
        return new SceneObject("Upgrade").Size(996, Height).With(made._room = new LayoutElement { PreferredWidth = 996, PreferredHeight = Height }, made).With(
            Ui.Box("NotMet").Keep(out made.notUnlockedPanel).With(Ui.Text("", 38, ink: true).Keep(out made._notMet).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)),
                Ui.Button("Green_Large", "Go", UISelectMap.Open, 280).Named("ToFight").Keep(out made._toFight).At(Align.MiddleRight)),
            Ui.Box("Near").Keep(out made.toBeCollectedPanel).With(Ui.Row(20, Ui.Term("Hero/Near", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).Room(640, 140),
                Ui.Button("Green_Large", "Hero/ToChests", static () => GameScene.Open(Shop), 300).Keep(out made._shop)).At(Align.MiddleCenter)),
            Ui.Box("Max").With(Ui.Button("Yellow_Large", "MAX", static () => GameScene.Instance?.View<UIToast>()?.ShowI2("MaxUpgradeNotifi"), 400).At(Align.MiddleCenter))
                .Keep(out made.maxUpgradePanel),
            UISummonHeroGarden.Build(out made._summonPanel), UILevelUpHero.Build(out made.levelUpPanel));
    }
}

/// <summary>Calls a friend of the garden once there are all his fragments.</summary>
public sealed class UISummonHeroGarden : MonoEntity
{
    internal UIRequireHeroFragment _requireHero = null!;
    internal UIButtonGetMore _btnGetMore = null!;
    internal SceneObject _btnSummon = null!;
    /// <summary>Where his pieces are, while there are no fights yet.</summary>
    internal Label _txtLater = null!;
    SOSummonHeroNormal _summonHeroNormal = null!;
    Hero? _hero;

    public void Set(Hero hero)
    {
        _hero = hero;
        Render();
    }

    public void OnClickSummon()
    {
        // Asks the save again at the tap and doesn't rely on the button having been hidden;
        // without a hero, or with too few fragments, nothing happens.
        if (_hero is { HeroSave: { } save, HeroEntity: { } row } && save.IsEnough(row.Craft)) _summonHeroNormal.CraftHero(row.Id);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<int>(EventID.ChangeHeroFragment, heroId =>
        {
            // Before Set there is no hero, and null equals no id, so an early event passes by.
            if (heroId == _hero?.HeroData.HeroId) Render();
        });
    }

    void Render()
    {
        var row = _hero!.HeroEntity!;
        var price = new HeroFragmentData { Hero = row.Id, Rarity = row.Rarity, Value = row.Craft };
        // Set fills the price plate, and its answer decides the button: the summons if true,
        // otherwise the way to more fragments.
        _btnSummon.Active = _requireHero.Set(price);
        if (_btnSummon.Active) _btnGetMore.Hide();
        else _btnGetMore.Show([price]);
        // Stands in for the buttons when the summons is hidden and there is no way to get more
        // yet.
        _txtLater.Object.Active = !_btnSummon.Active && !UIButtonGetMore.IsThere;
        if (_txtLater.Object.Active) _txtLater.Text = Localisation.Get("Garden/Later", Localisation.Get("Name_Village/1"));
    }

    internal static SceneObject Build(out UISummonHeroGarden panel)
    {
        var made = panel = new UISummonHeroGarden();
        made._btnGetMore = new UIButtonGetMore();
        return Ui.Box("Summon", made).With(
            PriceParts.Require(out made._requireHero, 320).At(Align.MiddleLeft, 90),
            Ui.Button("Yellow_Large", "Garden/Find", null, 380).With(made._btnGetMore).Named("GetFragments").At(Align.MiddleRight, -90),
            Ui.Text("", 36, ink: true).Keep(out made._txtLater).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).At(Align.MiddleRight, -60).Size(440, 110),
            Ui.Button("Green_Large", "Hero/Summon", made.OnClickSummon, 380).Keep(out made._btnSummon).At(Align.MiddleRight, -90));
    }
}
