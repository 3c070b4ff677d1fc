/*
 * Pairs each kind of requirement that ends at a screen with a test of whether it is open and a
 * function that builds the callback. SODirectionFactory.Init adds the table to the ways from the
 * scene, and SODirectionManager then finds a way by its type. Asking only builds a GoCallback;
 * screens open, close or highlight when the caller runs its Success or Fail. Conditions outside
 * those actions are therefore judged when the button asks, those inside when it is run. ToHave and
 * ToSpend are not used by the table: they choose a screen by the goods a goal names.
 */
namespace Brindlemoor.Game;

/// <summary>A way that needs no object of its own: where it leads, once that is built.</summary>
sealed record ScreenWay(RequireType Type, Func<RequireData, bool> IsOpen, Func<RequireData, GoCallback> Leads) : IRequireDirection
{
    /// <summary>
    /// The lambda asks Features anew at each call, so a feature built after the table was made
    /// opens its ways at once.
    /// </summary>
    public ScreenWay(RequireType type, Feature feature, Func<RequireData, GoCallback> leads) : this(type, _ => Features.IsBuilt(feature), leads) { }

    /// <summary>
    /// A closed way gives default, with both actions null, which callers read as nowhere to go.
    /// Leads can therefore rely on the test having passed.
    /// </summary>
    public GoCallback Go(RequireData require) => IsOpen(require) ? Leads(require) : default;
    /// <summary>
    /// Answers for the test alone. Leads may still return default, as OpenChest does while IsAway
    /// holds, so a caller must handle an empty callback even after true.
    /// </summary>
    public bool CanGo(RequireData require) => IsOpen(require);
}

/// <summary>All ways that lead to a screen and not to a building.</summary>
static class Ways
{
    const int ArenaMap = 2;

    static readonly Feature[] SideVillages = [Feature.Autumn, Feature.Forge, Feature.SkyIsland, Feature.Sea, Feature.Forest, Feature.Wish, Feature.Dragon];

    /// <summary>
    /// A type may stand here only once, and not also among the scene's ways, because the factory
    /// fills its dictionary with Add, which throws on a second key. The goal's Data must fit its
    /// type: UpgradeHero casts it outright, while Hero turns anything but an int into -1.
    /// </summary>
    public static readonly IReadOnlyList<ScreenWay> All =
    [
        // The side village that is open now
        new(RequireType.Event, IsAnyVillage, _ => ToEvent(isFromTop: false)),
        new(RequireType.CompleteEventRank, IsAnyVillage, _ => ToEvent()),
        new(RequireType.CompleteEventRacingRank, IsAnyVillage, _ => ToEvent()),
        new(RequireType.MilestoneEvent, IsAnyVillage, _ => ToEvent()),
        new(RequireType.CompleteWish, Feature.Wish, _ => IsAway ? Open("UIMoonPriestess") : default),
        new(RequireType.OpenEventUniverse, Feature.SevenDay, _ => IsShown("UISevenDay") ? new(static () => Find("UISevenDay")?.Hide()) : default),

        // Tasks and days
        new(RequireType.CompleteMission, static goal => !IsOfVillage(goal) || IsAnyVillage(goal), static goal => IsOfVillage(goal) ? ToEvent() : new(ToTasks)),
        new(RequireType.Login, Feature.DailyReward, _ => Open("UIDailyReward")),
        new(RequireType.SkipXMinMainVillage, Feature.Village, _ => new(static () => Close(IsAway ? null : "UIMainGame"))),

        // Fights
        new(RequireType.WinBattle, Feature.Campaign, _ => Open(nameof(UISelectMap))),
        new(RequireType.ClaimIdle, Feature.Campaign, _ => Open(nameof(UIGameMode))),
        new(RequireType.SpeedIdle, Feature.Campaign, _ => Open(nameof(UIGameMode))),
        new(RequireType.KillBossBossRaid, Feature.BossRaid, _ => ToMode(GameModeStatus.BossRaid)),
        new(RequireType.WinStageAdventure, Feature.Adventure, _ => ToMode(GameModeStatus.Adventure)),
        new(RequireType.WinArena, Feature.Arena, _ => ToArena()),
        new(RequireType.BattleXTimesArena, Feature.Arena, _ => ToArena()),

        // Heroes
        new(RequireType.Hero, Feature.Heroes, static goal => ToHero(goal.Data as int? ?? -1)),
        new(RequireType.UpgradeHero, Feature.Heroes, static goal => ToHero(((UpgradeHeroData)goal.Data!).Hero, static () => Assets.Get<Event>("evtRequireUpgradeLevelHero").Raise())),
        new(RequireType.LevelUpAnyHero, Feature.Heroes, _ => ToLevels()),
        new(RequireType.StarUpAnyHero, Feature.Heroes, _ => ToHeroes()),
        new(RequireType.UpgradeLevelSomeHero, Feature.Heroes, _ => ToLevels()),
        new(RequireType.NewHero, Feature.Heroes, _ => ToHeroes()),

        // Shop
        new(RequireType.Ads, Feature.Shop, _ => ToShop(ShopStatus.None)),
        new(RequireType.OpenChest, Feature.Shop, _ => IsAway ? default : ToShop(ShopStatus.Chest)),
        new(RequireType.AnyPurchase, Feature.Shop, _ => ToShop(ShopStatus.Package)),
        new(RequireType.TimeMachine, Feature.Shop, _ => ToShop(ShopStatus.TimeMachine)),
        new(RequireType.AnyTimeMachine, Feature.Shop, _ => ToShop(ShopStatus.TimeMachine)),
        new(RequireType.SkipXMinTimeMachine, Feature.Shop, _ => ToShop(ShopStatus.TimeMachine)),
        new(RequireType.OpenPuzzleBox, Feature.Puzzle, _ => IsAway ? default : Open("UIMarket", "Puzzle")),
        new(RequireType.OpenPuzzleBoxFixed, Feature.Puzzle, _ => IsAway ? default : Open("UIMarket", "Puzzle")),
    ];

    static bool IsAway => DataManager.Live.Local.Mode == GameMode.Universe;

    /// <summary>Where something can be had that no building makes.</summary>
    public static GoCallback ToHave(RequireData goal) => goal.Data is LootData loot ? loot.Data switch
    {
        AutoHeroFragmentData => ToShop(ShopStatus.Chest),
        MaterialData { Type: MaterialType.OrangeElixir } or MaterialMinuteData { Type: MaterialType.OrangeElixir } => ToShop(ShopStatus.Resources),
        MaterialData { Type: MaterialType.Gem } or MaterialMinuteData { Type: MaterialType.Gem } => ToShop(ShopStatus.GemPack),
        _ => default,
    } : default;

    /// <summary>Where something can be spent that no building takes.</summary>
    public static GoCallback ToSpend(RequireData goal) => goal.Data is LootData loot ? loot.Data switch
    {
        MaterialData { Type: MaterialType.MagicOrb } or MaterialMinuteData { Type: MaterialType.MagicOrb } => ToWheel(),
        MaterialData { Type: MaterialType.YellowStar or MaterialType.RedStar } when Features.IsBuilt(Feature.Heroes) => ToHeroes(),
        MaterialData { Type: MaterialType.Gem } or MaterialMinuteData { Type: MaterialType.Gem } => ToShop(ShopStatus.None),
        TimeMachineData => ToShop(ShopStatus.TimeMachine),
        MiningToolData when Features.IsBuilt(Feature.Mining) => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Mining) ? Open("UIMining") : ToMode(GameModeStatus.Mining),
        BattleTicketData { Type: BattleType.Adventure } when Features.IsBuilt(Feature.Adventure) => ToMode(GameModeStatus.Adventure),
        BattleTicketData { Type: BattleType.Campaign } when Features.IsBuilt(Feature.Campaign) => Open(nameof(UISelectMap)),
        _ => default,
    } : default;

    /// <summary>
    /// The view goes by its class name, so renaming a class breaks the ways that spell it as plain
    /// text. Without a scene the action does nothing.
    /// </summary>
    static GoCallback Open(string view, object? data = null) => new(() => GameScene.Instance?.Show(view, data));

    /// <summary>A shelf that isn't there now leads to the top of the shop.</summary>
    static GoCallback ToShop(ShopStatus shelf) => !Features.IsBuilt(Feature.Shop) ? default : new(() =>
    {
        // Whether packages are active is asked when the action runs, since they may end after the
        // button was drawn. With none active, Package opens the Privilege page; with one or more
        // it goes to its own shelf like the rest.
        if (shelf == ShopStatus.GemPack) UIMarket.OpenGems();
        else if (shelf == ShopStatus.Package && Assets.Get<SOPackageActive>().Active.Count == 0) UIMarket.Open(MarketStatus.Privilege);
        else UIMarket.Open(MarketStatus.Chest, shelf, static found =>
        {
            // Only chests and time machines are highlighted. For another shelf, or none found, the
            // shop just stays open.
            if (found is UIChests chests) chests.HighLight();
            else if (found is UITimeMachine machines) machines.HighLight();
        });
    });
    /// <summary>
    /// Leads to the list of modes and points at one; it doesn't enter the mode.
    /// </summary>
    static GoCallback ToMode(GameModeStatus mode) => new(() => GameScene.Instance?.Show<UIGameMode>()?.OnHighlight(mode));

    /// <summary>Until the arena is open, to what will open it.</summary>
    static GoCallback ToArena()
    {
        var map = DataManager.Save.MapNormal.Id;
        // && binds before ||: map 3 is open outright, map 2 only with an unlocked Tower, map 1 not
        // at all. A missing scene object or Tower fails the pattern and counts as closed.
        var isOpen = map > ArenaMap || map == ArenaMap && SOConstruction.Instance?.GetOnly(ConstructionType.Tower) is { Save.Lock: false };
        return isOpen ? Open("UIArenaMain") : ToMode(GameModeStatus.Arena);
    }

    /// <summary>
    /// The navigation is searched among inactive children too, so it is found even while its object
    /// is switched off.
    /// </summary>
    static GoCallback ToHeroes() => IsAway ? Open("UIHeroCollectionUniverse") : new(static () =>
        GameScene.Instance?.Show<UIHeroCollectionNormal>()?.Object.GetInChildren<UIHeroCollectMainNavigation>(inactive: true)?.SetStatus(HeroCollectMainStatus.HeroNormal));

    /// <summary>To whoever can be raised. While that is nobody, their page says what is missing and where it comes from.</summary>
    static GoCallback ToLevels() => IsAway ? ToHeroes() : new(static () =>
    {
        // Both branches of ToHeroes give a Success, so the ! holds. It runs first to put the page
        // on HeroNormal, the status whose view is asked for below.
        ToHeroes().Success!();
        if (HeroQuestions.IsAnybody(HeroQuestions.Any))
        {
            // Prefers somebody who matches LevelUp. Any is the fallback, and the check above has
            // shown that it matches somebody.
            GameScene.Instance?.View<UIHeroCollectionNormal>()?.Navigation.GetView<UIHeroCollectMainNormal>(HeroCollectMainStatus.HeroNormal)?.Find(HeroQuestions.IsAnybody(HeroQuestions.LevelUp) ? HeroQuestions.LevelUp : HeroQuestions.Any);
            return;
        }
        var all = Assets.Get<SOHero>();
        Hero[] heroes = [.. all.CollectedHeroes.Select(id => all.Get(id)!).Where(static hero => hero.HeroEntity!.Job != Job.Garden)];
        // Heroes below their level capacity come first, the cheapest by the first material asked:
        // of 300 and 120, the one with 120. Only when all have reached that capacity does the one
        // lacking the fewest pieces for a star count. MinBy gives null for an empty list, so if
        // neither group has anybody, just the heroes' page stays open.
        if (heroes.Where(static hero => !hero.HeroSave!.IsReachedLevelCapacity).MinBy(static hero => hero.GetLevelUpMatsReq()[0].Value) is { } cheapest) GetMore.ForLevel(cheapest);
        else if (heroes.Where(static hero => !hero.HeroSave!.IsReachedStarCapacity).MinBy(static hero => StarLack.Of(hero).Pieces) is { } nearest) UIStarUpHero.TellMissing(nearest);
    });

    /// <summary>One who isn't there yet is found among the others: there it says who brings him.</summary>
    static GoCallback ToHero(int id, Action? then = null) => Assets.Get<SOHero>().Get(id) is { } hero ? new(() =>
    {
        // The screen is shown before the follow-up runs, so the event that UpgradeHero raises
        // comes after the request to open the details.
        GameScene.Instance?.Show(IsAway ? "UIHeroDetailUniverse" : nameof(UIHeroDetailNormal), hero);
        then?.Invoke();
    }) : default;

    /// <summary>
    /// While away the wheel is a building, and its own click is used if it has a Press. At home the
    /// way goes through the side village and needs Autumn built.
    /// </summary>
    static GoCallback ToWheel() => IsAway ? SOConstruction.Instance?.GetOnly(ConstructionType.SlotMachine) is { } wheel && wheel.Press != null ? new(wheel.Press!.Click) : default
        : Features.IsBuilt(Feature.Autumn) ? ToEvent() : default;

    static void ToTasks()
    {
        Close(nameof(UIMissionNormal));
        GameScene.Instance?.Get<UIMissionNormal>();
    }

    /// <summary>To what there is to know about the side village. It lies below the screens that lead to it.</summary>
    static GoCallback ToEvent(bool isFromTop = true)
    {
        // Neither action is given here, so the player doesn't even get the "Coming soon" message.
        if (!DataManager.Save.RemoteEvent.EventUnlock) return default;
        // Decides both what is shown and whether it counts as Success or Fail. Missing data, type
        // None and a status up to ComingSoon all mean off.
        var isOn = DataManager.Save.RemoteEvent.Data is { Type: not RemoteEventType.None, Status: > RemoteEventStatus.ComingSoon };
        Action lead = isOn ? static () =>
        {
            // An info screen that is already open is hidden first, so that Show starts it afresh.
            Find("UIInfoEvent")?.Hide();
            GameScene.Instance?.Show("UIInfoEvent");
        } : static () => GameScene.Instance?.View<UIToast>()?.ShowI2("Coming soon");
        Action whole = () =>
        {
            TutorialManager.Instance.Next(Lesson.FindFragments, 2);
            // Must come before lead, or the screens above would still cover what it shows. The
            // Event goal passes false and leaves them open.
            if (isFromTop) Close("UIInfoEvent");
            lead();
        };
        // The same steps run either way, but under Fail the caller knows that the player was told
        // why not and was led nowhere.
        return isOn ? new(whole) : new(Fail: whole);
    }

    /// <summary>
    /// One built side village is enough. The goal is ignored and is there only to fit the signature
    /// of the table's test.
    /// </summary>
    static bool IsAnyVillage(RequireData goal) => SideVillages.Any(Features.IsBuilt);
    static bool IsOfVillage(RequireData goal) => goal.Data is GameModeRequireData { Mode: GameMode.Universe };

    /// <summary>
    /// Compares the exact class name, so a subclass of the view isn't found, and a hidden view
    /// counts as absent.
    /// </summary>
    static UIView? Find(string view) => GameScene.Instance?.Views.FirstOrDefault(other => other != null && other.IsShow && other.GetType().Name == view);
    static bool IsShown(string view) => Find(view) != null;

    /// <summary>Closes what lies above a view.</summary>
    static void Close(string? view)
    {
        // Null closes nothing: SkipXMinMainVillage passes it while away, so its button still has a
        // Success, but one without effect.
        if (view is not null) GameScene.Instance?.GetEngine<HideViewEngine>()?.HideUntil(view);
    }
}
