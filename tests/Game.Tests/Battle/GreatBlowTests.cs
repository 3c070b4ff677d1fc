/*
 * Plays out the marked blow of one boss, the words shown to whoever holds an enemy meanwhile, and
 * some campaign fights and raids with fixed teams. The tests of the blow build a line-up by hand
 * and go through RaiseWeapon, which forces the cast and returns as soon as Marks finds something,
 * so whatever they run afterwards is counted from the first mark. The other tests leave the whole
 * fight to TrialCampaign and look only at who won. A bare game has to run and DataManager.Init has
 * to be done before data or fights are touched.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A boss is seen coming: the mark lies where his blow will land, and whoever stops him is safe.</summary>
[Collection("Game")]
public sealed class GreatBlowTests
{
    const int Landlord = 4108;

    /// <summary>
    /// Both cases share one course and part only at second 1 after the mark appears, when the cast
    /// is broken off or left alone.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_lands_where_the_mark_lies_unless_somebody_stops_it(bool isStopped)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var boss = TrialLineup.Add(fight, TrialFight.Theirs, Landlord, new(4, 0));
        Agent[] heroes = [.. new[] { 2, 7, 8 }.Select((hero, i) => TrialLineup.Add(fight, TrialFight.Ours, hero, new(-4, 2 * i - 2)))];
        RaiseWeapon(game, fight, boss);
        var mark = Assert.Single(Marks());
        // The heroes are added 2 apart, at y -2, 0 and 2, so a tolerance of 0.5 tells them apart.
        var meant = Assert.Single(heroes, hero => Vector3.Distance(ElbowRoom.PlaceOf(hero), mark.Transform.Position) < 0.5f);
        game.Run(1);
        if (isStopped) boss.SkillCaster.InterruptAllSkills();
        game.Run(3);

        Assert.Empty(Marks());
        // The whole list of the hurt is compared: the one under the mark and nobody beside him, or
        // nobody at all after an interruption.
        Assert.Equal(isStopped ? [] : [meant], heroes.Where(hero => hero.HealthEngine.HealthPercentage < 1));
        Assert.Empty(game.Errors);
    }

    /// <summary>Nobody else does anything meanwhile.</summary>
    static void RaiseWeapon(GameRun game, TrialFight fight, Agent boss)
    {
        fight.Begin();
        // With all brains locked, health that a hero loses can be put down to the forced cast.
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        game.Run(0.3);
        boss.SkillCaster.GetSkillById(0)!.ResetCooldown();
        boss.SkillCaster.ForceCastSkillById(0);
        // Stops at the first mark, so callers count their time from its appearance. The 10 limits
        // the wait.
        game.RunUntil(() => Marks().Count > 0, 10);
    }

    /// <param name="after">Seconds since he began to raise his weapon.</param>
    [Theory]
    [InlineData("Stun;1.5", 1, true, "Battle/IsStopped")]
    [InlineData("Silent;5", 1, true, "Battle/IsLate")]
    [InlineData("Stun;1.5", 2.6, true, "Battle/IsLate")]
    [InlineData("Stun;1.5", 1, false, "Battle/IsOther")]
    [InlineData("Stun;0.12", 1, false, null)]
    public void Whoever_holds_somebody_meanwhile_is_told_what_comes_of_it(string status, double after, bool isBoss, string? word)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var (boss, other, hero) = (TrialLineup.Add(fight, TrialFight.Theirs, Landlord, new(4, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 4001, new(2, 1)),
            TrialLineup.Add(fight, TrialFight.Ours, 2, new(-4, 0)));
        RaiseWeapon(game, fight, boss);
        // Together with the 0.2 below, the labels are read 1.2 seconds after the mark in the cases
        // with 1, and 2.8 after it in the case with 2.6.
        game.Run(after);
        (isBoss ? boss : other).StatusEngine.AddStatus(hero, SkillStatuses.Find(2, status));
        game.Run(0.2);
        // Any label in the scene counts, found by its localised text. The result keeps the order
        // of the three terms, and a null word means that none of them may be shown.
        string[] words = [.. new[] { "Battle/IsStopped", "Battle/IsLate", "Battle/IsOther" }.Where(static term => Scenes.FindAll<Label>().Exists(label => label.Text == Localisation.Get(term)))];
        Assert.Equal(word is null ? [] : [word], words);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The scene is searched anew at each call. There is one entry for each matching picture, not
    /// for each parent, so a mark made of two such pictures would be counted twice.
    /// </summary>
    static List<SceneObject> Marks() => [.. Scenes.FindAll<SpriteRenderer>().Where(picture => picture.Sprite?.Name == $"BossMark/{Landlord}").Select(picture => picture.Object.Parent!)];

    /// <summary>
    /// The lesson of the first battle leaves a new player alone with Wim; a second hero comes with the first rewards. Before the first elite
    /// both can be raised twice for half of what was won.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(1, 0, 2)]
    [InlineData(2, 0, 2)]
    [InlineData(3, 0, 2, 8)]
    [InlineData(4, 2, 2, 8)]
    public void The_first_fights_are_won_by_whom_one_has(int fight, int level, params int[] heroes)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var outcome = TrialCampaign.Fight(1, DataManager.Base.BattleMap.Dictionary[0].List[fight], [.. heroes.Select(hero => new TrialHero(hero, level, 0))]);
        Assert.True(outcome.HasWon);
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(0, false)]
    public void A_raid_asks_for_heroes_of_its_strength(int level, bool isWon)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var outcome = TrialCampaign.Raid(1, DataManager.Base.BossRaid.Dictionary[0], [.. new[] { 10, 4, 1, 6, 0 }.Select(hero => new TrialHero(hero, level, 0))]);
        // HasWon can be null, and the comparison counts that as not won.
        Assert.Equal(isWon, outcome.HasWon == true);
    }

    /// <summary>Heroes with whom the last fight of the campaign is won are enough for each raid.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(17)]
    [InlineData(18)]
    [InlineData(19)]
    public void Whoever_has_finished_the_campaign_can_win_the_last_raids(int raid)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        TrialHero[] team = [new(38, 68, 8, 2), new(41, 68, 7, 2), new(20, 68, 7, 2), new(18, 65, 6, 2), new(16, 58, 5, 2)];
        // Chance has a part in a fight, so one win among the seeds 0 to 4 is enough.
        Assert.Contains(Enumerable.Range(0, 5), seed => TrialCampaign.Raid(seed, DataManager.Base.BossRaid.Dictionary[raid], team).HasWon == true);
    }
}
