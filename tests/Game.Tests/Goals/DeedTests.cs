/*
 * Checks which lists of missions count a deed: the seven-day rush, the weekly missions, the season
 * and the missions of a village. The constructor opens the season, the rush and the week before
 * each test, as xUnit creates the class anew for each case. The table Deeds pairs an act with the
 * progress expected in three of these lists, and one theory compares them before and after the
 * act. The other tests follow a single mission where it matters which village the deed happens in
 * or whether a good can be made yet.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What the player does counts wherever it is asked for, and nowhere else.</summary>
[Collection("Game")]
public sealed class DeedTests : SectionTests
{
    public DeedTests()
    {
        OpenSeason();
        Save.OpenSevenDay();
        Save.OpenWeekly();
        Save.UnlockFeature.Unlock(FeatureUnlockType.SevenDay);
        Save.UnlockFeature.Unlock(FeatureUnlockType.Weekly);
    }

    /// <summary>
    /// Each row names a kind of goal, an act, and the progress that the act must bring to the rush,
    /// the week and the season. Zeros are claims too: a victory in the arena counts as WinBattle
    /// for the rush only, and as WinArena for the season only. The acts are lambdas, so they reach
    /// for Save when the test runs and not when the table is built.
    /// </summary>
    static readonly (RequireType Deed, Action Do, int Rush, int Week, int Season)[] Deeds =
    [
        (RequireType.WinBattle, () => Save.BattleMap.NextLevel(), 1, 1, 1),
        (RequireType.WinBattle, () => Save.Arena.AttackSuccess(true), 1, 0, 0),
        (RequireType.WinArena, () => Save.Arena.AttackSuccess(true), 0, 0, 1),
        (RequireType.LevelUpAnyHero, () => Save.Hero.Dictionary.Values.First().LevelUp(), 0, 1, 1),
        (RequireType.LevelUpAnyHero, () => { GoTo(RemoteEventType.Autumn); Save.Hero.Dictionary.Values.First().LevelUp(); }, 0, 0, 0),
        (RequireType.BuildOrUpgradeAnyConstruction, () => Save.Construction.Dictionary.Values.First().DoneBuild(true), 0, 0, 1),
        (RequireType.BuildOrUpgradeAnyConstruction, () => Save.Construction.Dictionary.Values.First().DoneBuild(false), 0, 0, 0),
        (RequireType.Consume, () => Save.MaterialInventory.Subtract(Goods(MaterialType.Gem, 3)), 3, 0, 3),
        (RequireType.Consume, () => Save.MaterialProduct.Subtract(Goods(MaterialType.Wood, 3)), 0, 0, 0),
        (RequireType.Consume, () => Save.BattleCollect.Subtract(new BattleTicketData { Type = BattleType.Campaign, Value = 2 }), 0, 2, 0),
        (RequireType.Consume, () => Save.BattleCollect.Subtract(new BattleTicketData { Type = BattleType.Arena, Value = 2 }), 0, 0, 0),
    ];

    /// <summary>
    /// Hands out positions instead of rows, because the rows hold delegates, which xUnit can't
    /// serialize to list them as separate cases.
    /// </summary>
    public static TheoryData<int> Places => [.. Enumerable.Range(0, Deeds.Length)];

    [Theory, MemberData(nameof(Places))]
    public void A_deed_counts_where_it_is_asked_for(int place)
    {
        // Counted reads all three lists again at each call. The season has a daily and a weekly
        // list, and the further of the two counts. Most pairs table and list by position and gives
        // 0 when no goal has this kind, so a list that doesn't ask for the deed looks like one
        // that didn't count it.
        var (deed, act, rush, week, season) = Deeds[place];
        (double, double, double) Counted() => (
            Most(Save.SevenDayMission.Table, Save.SevenDayMission.List, deed), Most(Save.WeeklyMission.Table, Save.WeeklyMission.List, deed),
            Math.Max(Most(Save.BattlePassModel.Daily.Table.Data, Save.BattlePassModel.Daily.List, deed), Most(Save.BattlePassModel.Weekly.Table.Data, Save.BattlePassModel.Weekly.List, deed)));
        // With everything at zero beforehand, the numbers after the act are its own effect and
        // need no subtraction.
        Assert.Equal((0, 0, 0), Counted());
        act();
        Assert.Equal((rush, week, season), Counted());
    }

    [Fact]
    public void A_finished_building_counts_for_the_missions_of_its_village()
    {
        GoTo(RemoteEventType.Autumn);
        var missions = Save.Mission;
        // Gives the index of a building mission among those on top, or -1. The loop receives the
        // first mission until one has come up; should the list run out before that, Top[0] throws
        // and the test fails.
        int Asked() => missions.Top.Where(index => missions.Table!.Data[index].Mission.Type == RequireType.BuildOrUpgradeAnyConstruction).DefaultIfEmpty(-1).First();
        while (Asked() < 0) missions.Received(missions.Top[0]);
        var mission = missions.List[Asked()];
        Save.Construction.Dictionary.Values.First().DoneBuild(true);
        Assert.Equal(1, mission.Process);
    }

    /// <summary>Some heroes live in side villages too, with levels of their own.</summary>
    [Fact]
    public void The_rush_looks_at_the_heroes_of_the_main_village()
    {
        var place = Save.SevenDayMission.Table.First(row => row.Mission.Type == RequireType.UpgradeHero).Index;
        var mission = Save.SevenDayMission.List[place];
        // The hero may have levels already, so progress is compared with what it was before and
        // not with zero.
        var (goal, before) = ((UpgradeHeroData)mission.Data[place].Mission.Data!, mission.Process);
        GoTo(RemoteEventType.Autumn);
        // As many levels as the goal asks for, but on the side village's hero: the mission must
        // not move. The single level through HeroNormal then counts as one.
        for (var i = 0; i < goal.Level; i++) Save.Hero.Dictionary[goal.Hero].LevelUp();
        Assert.Equal((MissionState.Process, before), (mission.State, mission.Process));
        Save.HeroNormal.Dictionary[goal.Hero].LevelUp();
        Assert.Equal(before + 1, mission.Process);
    }

    /// <summary>The amount is worked out once somebody can make the good.</summary>
    [Fact]
    public void Goods_in_minutes_of_work_count_once_somebody_can_make_them()
    {
        var perMinute = 0;
        // The lambda reads the variable and not its value of now, so setting perMinute to 10
        // further down is enough to start production.
        MaterialMinuteData.Production.Value = (_, _, _) => perMinute;
        var place = Save.SevenDayMission.Table.First(row => row.Mission.Type == RequireType.Loot).Index;
        var mission = Save.SevenDayMission.List[place];
        var minutes = ((LootData)mission.Data[place].Mission.Data!).Value;

        Save.MaterialProduct.Increase(Goods(MaterialType.Wood, 5));
        // While nothing is produced, the minutes can't be turned into an amount, and these five
        // wood are not counted later either.
        Assert.Equal((MissionState.Process, 0), (mission.State, mission.Process));
        perMinute = 10;
        Save.MaterialProduct.Increase(Goods(MaterialType.Wood, 5));
        Save.MaterialProduct.Increase(Goods(MaterialType.Stone, 5));
        // Only the second five wood count, neither the first nor the stone. The goal is now
        // minutes times 10, so 30 minutes would ask for 300 wood.
        Assert.Equal((MissionState.Process, 5, minutes * 10), (mission.State, mission.Process, mission.Max));
        // With the five from before this goes over the goal, so the mission has to be complete.
        Save.MaterialProduct.Increase(Goods(MaterialType.Wood, minutes * 10));
        Assert.Equal(MissionState.Complete, mission.State);
    }

    internal static void OpenSeason()
    {
        // The start lies fifty days back, so the season is already under way. The data is set
        // before InitBattlePassEvent, which opens the season from it.
        Save.RemoteBattlePass.SetData(new BattlePassEventData { Id = 7, Status = RemoteBattlePassEventStatus.Go, Start = DateTimeManager.NowUtc.AddDays(-50), Duration = 5000 });
        Save.InitBattlePassEvent();
        Save.UnlockFeature.Unlock(FeatureUnlockType.HeroGarden);
    }

    /// <summary>The progress of whatever goal of the kind is furthest.</summary>
    static double Most(IEnumerable<MissionEntity> table, IEnumerable<MissionModel> list, RequireType deed) => table.Zip(list)
        .Where(goal => goal.First.Mission.Type == deed)
        .Select(goal => goal.Second.Process).DefaultIfEmpty().Max();
}
