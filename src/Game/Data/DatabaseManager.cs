/*
 * Creates the tables as empty objects and fills them in one pass at startup. DataManager.Init
 * calls Init after the live and saved state have been set up and before the save is repaired, so
 * that repair can rely on finished tables. Init publishes the manager, lets InitDatabase build the
 * tables in a fixed order, picks out those that can be refreshed, and ties the package table to
 * the remote configuration. LiveUpdate later refreshes just that selection.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Holds what the game makes of its tables. It is built once, at the start, and then only read.</summary>
public sealed class DatabaseManager
{
    /// <summary>
    /// Filled by InitDatabase in build order. A second Init on the same manager would append the
    /// tables again, and LiveUpdate would then refresh them twice.
    /// </summary>
    readonly List<IDataBase> _data = [];
    /// <summary>
    /// Empty until Init has built the tables, so an earlier LiveUpdate does nothing.
    /// </summary>
    List<ILiveUpdate> _live = [];

    /// <summary>
    /// The table objects exist as soon as the manager does, but hold what InitDatabase loads only
    /// after their turn in the list there. A new table needs a property here and a place in that
    /// list, or it is never built.
    /// </summary>
    public ConstructionTable Construction { get; } = new();
    public MapTable Map { get; } = new();
    public MaterialTable Material { get; } = new();
    public PuzzleTable Puzzle { get; } = new();
    public BattlePassTable BattlePass { get; } = new();
    public DailyRewardTable DailyReward { get; } = new();
    public StatTable Stat { get; } = new();
    public MonsterTable Monster { get; } = new();
    public MissionTypeTable Mission { get; } = new();
    public HeroTable Hero { get; } = new();
    public LevelUpTable LevelUp { get; } = new();
    public StarUpTable StarUp { get; } = new();
    public ChestTable Chest { get; } = new();
    public TimeMachineTable TimeMachine { get; } = new();
    public GemPackTable GemPack { get; } = new();
    public PackageTable Package { get; } = new();
    public RemoveAdTable RemoveAd { get; } = new();
    public RarityHeroTable RarityHero { get; } = new();
    public SpecialEventPackageTable SpecialEventPackage { get; } = new();
    public LeaderBoardTable LeaderBoard { get; } = new();
    public EnemyBattleTable EnemyBattle { get; } = new();
    public HeroBattleTable HeroBattle { get; } = new();
    public TroopBattleTable TroopBattle { get; } = new();
    public BattleMapTable BattleMap { get; } = new();
    public FactionBuffTable FactionBuff { get; } = new();
    public SkillTable Skill { get; } = new();
    public SkillShapeTable SkillShape { get; } = new();
    public SkinVillagerTable SkinVillager { get; } = new();
    public SkinHeroTable SkinHero { get; } = new();
    public PickOneTable PickOne { get; } = new();
    public RandomNameTable RandomName { get; } = new();
    public GoldenBoostTable GoldenBoost { get; } = new();
    public AdventureDatabase Adventure { get; } = new();
    public ArenaTable Arena { get; } = new();
    public DailyRewardRussiaTable DailyRewardRussia { get; } = new();
    public CityRaceTable CityRaceTable { get; } = new();
    public StrangerDailyTable StrangerDaily { get; } = new();
    public SkinEventTable SkinEvent { get; } = new();
    public LoadingTipsTable LoadingTips { get; } = new();
    public GearTable Gear { get; } = new();
    public AchievementsTable Achievements { get; } = new();
    public MiningTable Mining { get; } = new();
    public BossRaidTable BossRaid { get; } = new();
    public FrameAvatarTable FrameAvatar { get; } = new();
    public WeeklyTable Weekly { get; } = new();
    public SevenDayTable SevenDay { get; } = new();
    public RewardPriorityTable RewardPriority { get; } = new();
    public RewardGardenTable RewardGarden { get; } = new();

    /// <summary>Builds everything. A broken row ends it with a <see cref="TableException"/> that names the place.</summary>
    public void Init()
    {
        // Tables look into others while they are built.
        DataManager.Base = this;
        // An exception from a table passes through here: the tables after it stay unbuilt, and
        // DataManager.Init doesn't get as far as setting IsInitialized.
        InitDatabase();
        _live = [.. _data.OfType<ILiveUpdate>()];
        // Registered after the build, so that CheckTier finds the package table filled whenever a
        // fetch succeeds.
        RemoteConfigManager.Instance.RegisterFetchSuccess(Package.CheckTier);
    }

    /// <summary>Reads again what can be read again, for those who balance the game while it runs.</summary>
    public void LiveUpdate()
    {
        // Runs in build order, since the selection keeps the order of _data; a table can thus rely
        // on those before it being refreshed already.
        foreach (var table in _live) table.LiveUpdate();
    }

    /// <summary>
    /// The list decides the order, not the properties above: Map is declared second but is built
    /// after Hero, which itself follows LevelUp and StarUp.
    /// </summary>
    void InitDatabase()
    {
        // The order has a meaning: heroes ask for their levels and stars, maps for heroes, seasons for the order of rewards.
        ReadOnlySpan<IDataBase> tables =
        [
            Construction, LevelUp, StarUp, Hero, Mission, Stat, Material, Puzzle, RewardPriority, BattlePass, DailyReward, Monster,
            SkinVillager, SkinHero, Map, Chest, TimeMachine, GemPack, Package, RemoveAd, RarityHero, SpecialEventPackage,
            LeaderBoard, EnemyBattle, TroopBattle, HeroBattle, BattleMap, FactionBuff, Skill, SkillShape, RandomName, PickOne, GoldenBoost,
            Adventure, Arena, DailyRewardRussia, CityRaceTable, StrangerDaily, SkinEvent, LoadingTips, Gear, Achievements, Mining,
            BossRaid, FrameAvatar, Weekly, SevenDay, RewardGarden,
        ];
        foreach (var table in tables)
        {
            table.InitDatabase();
            // Added only once its build has succeeded.
            _data.Add(table);
        }
    }
}
