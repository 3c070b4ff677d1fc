/*
 * Checks the counting behind missions, the season pass and contest places on the saved data
 * itself, without opening a screen. The mission tests close tasks with Received or report deeds
 * through Goals.Done, then read Top, List and Process to see what moved. The season tests set an
 * event with a chosen start, feed it points or ask for the week, and compare levels, weeks and
 * purchases.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class GoalTests : SectionTests
{
    [Fact]
    public void Of_each_chain_one_mission_is_open_and_the_next_follows_it()
    {
        var missions = Save.Mission;
        // Top holds indexes, which serve both Table.Data and List; there is one open index for
        // each chain, so its length equals Table.Size.
        Assert.Equal(missions.Table!.Size, missions.Top.Count);
        var first = missions.Top[0];
        missions.Received(first);

        Assert.Equal(1, missions.Process);
        Assert.DoesNotContain(first, missions.Top);
        Assert.Equal(missions.Table.Size, missions.Top.Count);
        // Sorted here and after the restart, so the same missions must be open again but their
        // order may differ.
        var top = missions.Top.Order().ToArray();
        missions.Save();
        _game.Restart();
        Assert.Equal((1, MissionState.Received), (Save.Mission.Process, Save.Mission.List[first].State));
        Assert.Equal(top, Save.Mission.Top.Order());
    }

    [Fact]
    public void All_missions_of_a_village_can_be_received()
    {
        while (Save.Mission.Top.Count > 0)
        {
            // Read afresh on each pass, because Received takes this index out and may add its
            // successor.
            var index = Save.Mission.Top[^1];
            Save.Mission.Received(index);
        }
        Assert.True(Save.Mission.IsFinishAllMissions);
    }

    [Fact]
    public void A_mission_counts_only_what_it_asks_for()
    {
        var missions = Save.Mission;
        // A function rather than a value, since each Received changes Top and so the answer.
        MissionEntity? Goal() => missions.Top.Select(index => missions.Table!.Data[index]).FirstOrDefault(row => row.Mission.Type == RequireType.Loot);
        while (Goal() is null) missions.Received(missions.Top[0]);
        var asked = (MaterialData)((LootData)Goal()!.Mission.Data!).Data!;
        var mission = missions.List[missions.Top.First(index => missions.Table!.Data[index] == Goal())];
        // Must differ from what is asked, whichever that is.
        var other = asked.Type == MaterialType.Food ? MaterialType.Wood : MaterialType.Food;

        // Right deed with the wrong goods, then right goods with the wrong deed. Either would fill
        // the bar if it counted, yet only the single unit after them shows.
        Goals.Done(RequireType.Loot, Goods(other, 1e9), 1e9);
        Goals.Done(RequireType.Consume, asked, 1e9);
        Goals.Done(RequireType.Loot, asked, 1);
        Assert.Equal((1.0, MissionState.Process), (mission.Process, mission.State));
        // The first of three calls completes the mission; the other two must not announce it
        // again.
        var told = Heard(EventID.MissionComplete, () =>
        {
            for (var i = 0; i < 3; i++) Goals.Done(RequireType.Loot, asked, 1e9);
        });
        Assert.Equal(MissionState.Complete, mission.State);
        Assert.Single(told);
    }

    [Fact]
    public void Points_of_the_season_become_levels()
    {
        // At 100 points a level, 30 + 250 = 280 gives two levels and leaves 80; 20 more make
        // exactly 100, so a third level and 0 left.
        DataManager.Live.Config.BattlePass_MaxExpLevel = 100;
        Save.RemoteBattlePass.SetData(new BattlePassEventData { Id = 7, Status = RemoteBattlePassEventStatus.Go, Start = DateTimeManager.NowUtc.AddDays(-1), Duration = 800 });
        var level = Save.BattlePassMilestone.CurrentLevel;
        Save.BattlePassMain.IncreasePoint(new BattlePassPointData { Value = 30 });
        Save.BattlePassMain.IncreasePoint(new BattlePassPointData { Value = 250 });
        Assert.Equal((80, 2), (Save.BattlePassMain.Point.Value, Save.BattlePassMilestone.CurrentLevel - level));
        Save.BattlePassMain.IncreasePoint(new BattlePassPointData { Value = 20 });
        Assert.Equal((0, 3), (Save.BattlePassMain.Point.Value, Save.BattlePassMilestone.CurrentLevel - level));
    }

    [Theory]
    [InlineData(6.9, 0)]
    [InlineData(20, 2)]
    [InlineData(21, 3)]
    public void Weekly_tasks_follow_the_start_of_the_season(double days, int week)
    {
        // Only whole weeks count: 6.9 / 7 gives 0, 20 / 7 gives 2, and exactly 21 days already
        // give 3.
        Save.RemoteBattlePass.SetData(new BattlePassEventData { Id = 7, Status = RemoteBattlePassEventStatus.Go, Start = DateTimeManager.NowUtc.AddDays(-days), Duration = 800 });
        Save.BattlePassModel.Weekly.CalculatorWeek();
        Assert.Equal(week, Save.BattlePassModel.Weekly.Week);
    }

    [Fact]
    public void Both_tracks_are_bought_one_by_one_or_together()
    {
        Save.InitBattlePassEvent();
        Assert.Empty(Save.BattlePassMilestone.RewardsCanClaim(BattlePassRewardRankType.Premium, BattlePassType.Premium));
        Save.BattlePassMilestone.PurchaseBattlePass(BattlePassType.Premium);
        Assert.Equal(BattlePassType.Seriority, Save.BattlePassMilestone.GetBattlePassBoth());
        Save.BattlePassMilestone.PurchaseBattlePass(BattlePassType.Both);
        Assert.All(Save.BattlePassMilestone.RankPurchase.Values, Assert.True);
    }

    [Fact]
    public void The_best_place_in_a_contest_is_kept()
    {
        Save.AchievementsEvent.EndEvent(RemoteEventType.Sea, 500, 7);
        Save.AchievementsEvent.EndEvent(RemoteEventType.Sea, 300, 3);
        var sea = Save.AchievementsEvent.Items[RemoteEventType.Sea];
        // Score and place are kept apart: 500 comes from the first contest, place 3 from the
        // second, where the lower number is the better.
        Assert.Equal((500.0, 3, true), (sea.HighScore, sea.HighRank, sea.IsConfirmRank));
        sea.CheckConfirmRank();
        Assert.False(sea.IsConfirmRank);
    }
}
