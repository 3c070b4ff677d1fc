/*
 * Plays the side quests of the second village through their list window: doing, claiming,
 * following a quest to where it leads, and keeping rewards over a restart or a move. OpenVillage
 * unlocks the list, Do reports a goal as done, and OpenList shows the window again so that its
 * rows reflect the save. Quests lie in chains, called pools in the table, and a row moves on to
 * the next quest of its chain once its reward is claimed. Tests that count gems take the balance
 * before the claim and compare it with the sum of the rewards.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The four chains of the second village.</summary>
[Collection("Game")]
public class SideQuestTests
{
    static SideQuestSave Quests => DataManager.Save.SideQuest;
    static double Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;
    /// <summary>
    /// Loot other than gems is left out, so the sum can be compared with the gem balance alone.
    /// </summary>
    static double GemsIn(IEnumerable<LootData> rewards) => rewards.Where(static loot => loot.Data is MaterialData { Type: MaterialType.Gem }).Sum(static loot => loot.Value);

    static Village OpenVillage()
    {
        var village = new Village(map: 1);
        // Map 1 is the second village, as maps count from 0. The feature is unlocked here by hand,
        // without playing up to it.
        DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.SideQuest2);
        return village;
    }

    static UISideQuest OpenList(GameRun run)
    {
        var list = GameScene.Instance!.ShowAgain<UISideQuest>()!;
        // The rows are read right after this, so the window gets a moment to settle first.
        run.Run(0.2);
        return list;
    }

    /// <summary>Does what the quest asks for, by the reports that play makes.</summary>
    static void Do(RequireData goal)
    {
        // A hero goal is about the level he has, so the level is set in the save before the report
        // goes out.
        if (goal.Data is UpgradeHeroData hero) DataManager.Save.HeroNormal.Dictionary[hero.Hero].Level = hero.Level;
        // Materials are reported with their own amount. A number is reported as it is, so Data of
        // 3 gives 3, and anything else, such as a hero goal, gives 1.
        if (goal.Data is LootData { Data: MaterialData good }) Goals.Done(goal.Type, good, good.Value);
        else Goals.Done(goal.Type, value: goal.Data as int? ?? 1);
    }

    /// <summary>Their rewards lay unseen for days, as they have a window of their own.</summary>
    [Fact]
    public void The_list_of_tasks_tells_which_side_tasks_are_done_and_leads_there()
    {
        using var village = OpenVillage();
        Do(Quests.Table!.Data[0].Mission);
        var tasks = GameScene.Instance!.Show<UIMissionNormal>()!;
        village.Run.Run(1);
        Assert.Equal(Localisation.Get("SideQuest/Done", 1), tasks._txtSideTasks.Text);
        village.Run.Tap("SideTasks");
        village.Run.Run(0.5);
        // There is the same number.
        var side = village.Run.Find<UISideQuest>()!;
        Assert.Equal(Localisation.Get("SideQuest/ToClaim", 1), side._txtNews.Text);
        // The claim is made in the side window while the task list stays open beneath it, so the
        // list has to change its text without being opened again.
        side.Items.First(static row => row.IsClaim).Claim();
        side.Hide();
        // One window back, where nothing waits any longer.
        Assert.True(tasks.IsShow);
        Assert.Equal(Localisation.Get("Menu/SIDEQUEST"), tasks._txtSideTasks.Text);
    }

    [Fact]
    public void Whoever_goes_where_a_side_task_leads_finds_no_list_there()
    {
        using var village = OpenVillage();
        var tasks = GameScene.Instance!.Show<UIMissionNormal>()!;
        tasks.OpenSideTasks();
        village.Run.Run(0.5);
        var side = village.Run.Find<UISideQuest>()!;
        // The quest is picked by its type, as some goals lead away without closing the window they
        // were called from.
        side.Items.First(static row => Constant.IsHideCurrentView(row.Entity.Mission.Type)).Go();
        village.Run.Run(1);
        Assert.Equal((false, false), (tasks.IsShow, side.IsShow));
    }

    [Fact]
    public void Where_a_reward_was_claimed_the_next_one_comes()
    {
        using var village = OpenVillage();
        var pools = Quests.Table!.Pool.Values.ToArray();
        foreach (var pool in pools.Take(2)) Do(Quests.Table.Data[pool[0]].Mission);
        var list = OpenList(village.Run);
        var due = list.Items.Count(static row => row.IsClaim);
        // Two chains were finished on purpose, but one report can count for goals in other chains
        // too, so up to all four rows may be due.
        Assert.InRange(due, 2, 4);
        for (; due > 0; due--)
        {
            var first = list.Items.Single(static row => row.Object.SiblingIndex == 0);
            Assert.True(first.IsClaim);
            first.Claim();
            // If the next quest of the chain was done already, the same row can be claimed again.
            // Raising the count cancels the decrement of the loop: with 2 due it goes to 3 and
            // back to 2, which leaves a pass for the extra reward.
            if (first.IsClaim) due++;
        }
    }

    [Fact]
    public void What_is_done_while_a_reward_waits_counts_for_the_next_task()
    {
        using var village = OpenVillage();
        // Each pool maps to the table rows of its chain in order, so the first value is the quest
        // the chain begins with.
        var (pool, rows) = Quests.Table!.Pool.Single(static chain => Quests.Table.Data[chain.Value[0]].Mission.Type == RequireType.WinBattle);
        Do(Quests.Table.Data[rows[0]].Mission);
        // These two wins come after the first quest is done and before its reward is received. The
        // next quest must start with both of them and still be in process.
        for (var i = 0; i < 2; i++) Goals.Done(RequireType.WinBattle, value: 1);
        Quests.Received(rows[0], pool);
        Assert.Equal((MissionState.Process, 2), (Quests.List[rows[1]].State, Quests.List[rows[1]].Process));
    }

    [Fact]
    public void All_chains_can_be_ended_and_each_quest_pays_once()
    {
        using var village = OpenVillage();
        // The sum of all rewards is taken up front, so a quest that paid twice or not at all would
        // show in the last balance.
        var (gems, due, paid) = (Gems, GemsIn(Quests.Table!.Data.SelectMany(static quest => quest.Reward)), 0);
        for (; paid < Quests.Table.Data.Count; paid++)
        {
            var list = OpenList(village.Run);
            Assert.Equal(4, list.Items.Count);
            // One quest is done in each pass, so exactly one reward is due. That is why the badge
            // must be lit before the claim and dark after it.
            Do(list.Items.First(static row => !row.IsFinish).Entity.Mission);
            list = OpenList(village.Run);
            var row = list.Items.First(static row => row.IsClaim);
            Assert.Equal(0, row.Object.SiblingIndex);
            Assert.True(Badges.SideQuests.Question(null));
            var stars = row.Stars.Count(static star => star.IsOn);
            row.btnClaim.Get<Button>()!.Click();
            // The second click comes without a frame in between. It must bring neither a second
            // star nor a second reward.
            row.btnClaim.Get<Button>()!.Click();
            Assert.Equal(stars + 1, row.Stars.Count(static star => star.IsOn));
            Assert.False(Badges.SideQuests.Question(null));
            // A chain that has ended sinks to the bottom, so open quests stay above it.
            if (row.IsFinish) Assert.Equal(list.Items.Count - 1, row.Object.SiblingIndex);
        }
        Assert.All(OpenList(village.Run).Items, static row => Assert.True(row is { IsFinish: true, IsClaim: false }));
        Assert.Equal(gems + due, Gems);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_power_cut_during_a_claim_pays_once_and_what_was_earned_stays()
    {
        using var village = OpenVillage();
        village.Run.Run(0.5);
        Do(OpenList(village.Run).Items[0].Entity.Mission);
        var row = OpenList(village.Run).Items.First(static row => row.IsClaim);
        var (gems, reward) = (Gems, GemsIn(row.Entity.Reward));
        row.Claim();
        // A single frame passes between the claim and the restart, so the payment and the claimed
        // state both have to be kept by then.
        village.Run.Frame();
        village.Restart();
        Assert.Equal(gems + reward, Gems);
        Assert.DoesNotContain(OpenList(village.Run).Items, static row => row.IsClaim);
    }

    [Fact]
    public void What_was_earned_and_not_taken_comes_along_to_the_next_village()
    {
        using var village = OpenVillage();
        village.Run.Run(0.5);
        Do(OpenList(village.Run).Items[0].Entity.Mission);
        var (gems, reward) = (Gems, GemsIn(OpenList(village.Run).Items.Single(static row => row.IsClaim).Entity.Reward));
        // The village is left with the reward still unclaimed. It must be paid after the move
        // without a tap.
        DataManager.Save.NextMap();
        GameManager.Instance.Restart();
        village.Run.RunUntil(() => Gems > gems, 30);
        // Another restart shows that the reward was kept and is not paid a second time.
        village.Restart();
        Assert.Equal((2, gems + reward), (DataManager.Save.MapNormal.Id, Gems));
    }

    [Fact]
    public void Who_is_to_fight_without_a_ticket_reads_when_the_next_one_comes()
    {
        using var village = OpenVillage();
        var tickets = DataManager.Save.BattleCollect;
        tickets.Ticket[BattleType.Campaign].Value = 0;
        tickets.SetCooldown(600);
        var rows = OpenList(village.Run).Items;
        var fights = rows.Single(static row => row.Entity.Mission.Type == RequireType.WinBattle);
        // 600 seconds are 10 minutes. Some time has passed since the cooldown was set, so the text
        // may already say 9 minutes and some seconds.
        Assert.Matches("ticket in (10m|9m )", fights.txtProcess.Text);
        Assert.DoesNotContain(rows, row => row != fights && row.txtProcess.Text.Contains("ticket", StringComparison.Ordinal));
        tickets.Ticket[BattleType.Campaign].Value = 1;
        // The list stays open, so a single frame must be enough for the row to drop the hint.
        village.Run.Frame();
        Assert.DoesNotContain("ticket", fights.txtProcess.Text);
    }

    [Fact]
    public void Two_quick_taps_lead_one_way()
    {
        using var village = OpenVillage();
        var rows = OpenList(village.Run).Items;
        rows.Single(static row => row.Entity.Mission.Type == RequireType.Serve).btnGo.Get<Button>()!.Click();
        // Both clicks fall into the same frame. The first one closes the list, and the second must
        // not open the map selection on top of where the first one leads.
        rows.Single(static row => row.Entity.Mission.Type == RequireType.WinBattle).btnGo.Get<Button>()!.Click();
        village.Run.Run(2);
        Assert.Equal((false, false), (GameScene.Instance!.IsShow<UISideQuest>(), GameScene.Instance.IsShow<UISelectMap>()));
        Assert.Empty(village.Run.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_way_to_a_hero_leaves_the_list_open_once_the_week_has_its_tasks(bool hasWeek)
    {
        using var village = OpenVillage();
        var known = DataManager.Save.UnlockFeature.UnlockData;
        if (hasWeek) known.Add(FeatureUnlockType.SevenDay);
        else known.Remove(FeatureUnlockType.SevenDay);
        // The hero's window opens in both cases; whether the list stays beneath it depends on the
        // SevenDay feature alone.
        OpenList(village.Run).Items.Single(static row => row.Entity.Mission.Type == RequireType.UpgradeHero).btnGo.Get<Button>()!.Click();
        village.Run.Run(2);
        Assert.Equal((true, hasWeek), (GameScene.Instance!.IsShow<UIHeroDetailNormal>(), GameScene.Instance.IsShow<UISideQuest>()));
    }

    [Fact]
    public void Who_needs_a_star_before_he_can_rise_so_far_is_said_to()
    {
        using var village = OpenVillage();
        var wim = DataManager.Save.HeroNormal.Dictionary[2];
        string Told(int level) => MissionGoal.Of(new RequireData(RequireType.UpgradeHero, new UpgradeHeroData { Hero = 2, Level = level }), level + 1).Title;
        // The capacity is where the text changes: a goal one level below it reads the same before
        // and after the new star, while a goal right at it reads differently once the star is
        // there.
        var level = wim.LevelCapacity(0);
        var (below, above) = (Told(level - 1), Told(level));
        wim.Star++;
        Assert.Equal(below, Told(level - 1));
        Assert.NotEqual(above, Told(level));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_village_without_side_quests_has_no_list_to_show(int map)
    {
        using var village = new Village(map: map);
        // Show is called all the same, and it must neither open a window nor log an error.
        GameScene.Instance!.Show<UISideQuest>();
        Assert.False(GameScene.Instance.IsShow<UISideQuest>());
        Assert.Empty(village.Run.Errors);
    }
}
