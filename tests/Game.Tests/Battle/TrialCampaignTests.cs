/*
 * Sets the fights that TrialCampaign reckons beside the same fights in the real scenes, first by
 * how everybody stands at the start, then by how many are won. Stand writes Team, map and level
 * into the save, and Enter loads the battle from it and waits until the field is ready. Everybody
 * describes whichever fight BaseGameScene.Instance holds at that moment, so the real one has to be
 * read before TrialFight.Open.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The forecasts come from fights that nobody plays, so those must go as the player's own.</summary>
[Collection("Game")]
public sealed class TrialCampaignTests
{
    /// <summary>
    /// Id, level and stars. The real fights get these through the save and the trials directly, so
    /// both sides of a comparison must use this one list.
    /// </summary>
    static readonly TrialHero[] Team = [new(16, 59, 5), new(15, 49, 4), new(46, 49, 4), new(42, 49, 4), new(35, 49, 4)];

    [Theory]
    [InlineData(1, 19), InlineData(2, 19), InlineData(3, 19), InlineData(4, 19), InlineData(4, 14)]
    public void Everybody_stands_where_the_player_finds_him_and_is_as_strong(int map, int level)
    {
        using var fight = Stand(map, level);
        // Both fights are read once they have begun, this one by the event and the other by
        // trial.Begin, so that whatever the start changes is in both.
        Assets.Get<Event>("evtBattleStart").Raise();
        var real = Everybody();
        var trial = TrialFight.Open(TrialFight.Campaign);
        TrialCampaign.Place(trial, DataManager.Base.BattleMap.Level, Team);
        trial.Begin();
        Assert.Equal(real, Everybody());
    }

    /// <summary>A boss whom these beat every second time.</summary>
    [Fact]
    public void As_many_fights_are_won_as_on_the_battlefield()
    {
        const int fights = 48;
        using var fight = Stand(4, 19);
        var won = 0;
        for (var seed = 0; seed < fights; seed++)
        {
            Enter(fight);
            // Seeded after Enter, so that what loading draws doesn't shift the fight.
            Chance.Seed(seed);
            GameScene.Instance!.Show<UIBattle>();
            Assets.Get<Event>("evtBattleStart").Raise();
            Time.Scale = 1 / Time.LongestFrame;
            fight.Run.RunUntil(static () => !CampaignFight.Scene.IsBattle);
            if (CampaignFight.Count(0) > 0) won++;
            // The speed is put back before the next Enter, which runs the arrival at normal time.
            Time.Scale = 1;
        }
        // HasWon can be null, and such a fight counts as not won.
        var reckoned = Enumerable.Range(0, fights).Count(seed => TrialCampaign.Fight(seed, DataManager.Base.BattleMap.Level, Team).HasWon == true);
        // The same seeds needn't give the same single results, so only the totals are compared: 24
        // wins allow 12 to 36.
        Assert.InRange(reckoned, won - fights / 4, won + fights / 4);
    }

    [Theory]
    [InlineData(1), InlineData(5), InlineData(17)]
    public void A_raid_begins_as_the_players_own(int number)
    {
        using var folder = new TempFolder();
        using var run = GameRun.Start(folder.Path, scene: SceneNames.BossRaid);
        foreach (var hero in Team)
        {
            var save = DataManager.Save.HeroNormal.Dictionary[hero.Id];
            (save.IsUnlocked, save.IsCollected, save.Fragment, save.Level, save.Star) = (true, true, 0, hero.Level, hero.Star);
        }
        DataManager.Save.BossRaid.Map = number;
        // The run already started in this scene, but before the heroes and the map were in the
        // save; loading again lets it begin from them.
        Scenes.Load(SceneNames.BossRaid);
        run.Run(0.5);
        // The keys are copied first because unselecting a hero may change the very collection that
        // is walked.
        foreach (var hero in DataManager.Save.BossRaid.HeroSelecting.Keys.ToArray()) Assets.Get<Event<int>>("eventUnselectHero").Raise(hero);
        foreach (var hero in Team) Assets.Get<Event<int>>("eventSelectHero").Raise(hero.Id);
        run.RunUntil(static () => BaseGameScene.Instance!.Arrivals.AreOver);
        Assets.Get<Event>("evtBattleStart").Raise();
        var real = Everybody();
        var trial = TrialFight.Open(TrialFight.Campaign);
        // Waves gives one action for each wave; only the first is called, as only the beginning is
        // compared.
        TrialCampaign.Waves(trial, DataManager.Base.BossRaid.Dictionary[number], Team).First()();
        trial.Begin();
        Assert.Equal(real, Everybody());
    }

    static CampaignFight Stand(int map, int level)
    {
        var fight = new CampaignFight(0, [.. Team.Select(static hero => hero.Id)]);
        var save = CampaignFight.Save;
        (save.BattleMap.Map, save.BattleMap.Level, save.BattleMap.IsAutoActiveSkill) = (map, level, true);
        foreach (var (place, hero) in Team.Index())
        {
            (save.HeroNormal.Dictionary[hero.Id].Level, save.HeroNormal.Dictionary[hero.Id].Star) = (hero.Level, hero.Star);
            // The place is the index in Team, so the order of that list decides who stands where.
            save.BattleLocation.Location[place].HeroId = hero.Id;
        }
        Enter(fight);
        return fight;
    }

    static void Enter(CampaignFight fight)
    {
        Scenes.Load(SceneNames.Battle);
        // One frame goes by first, so that the newly loaded scene has taken a step before its
        // field is asked.
        fight.Run.Frame();
        fight.Run.RunUntil(static () => CampaignFight.Field.IsReady);
    }

    /// <summary>
    /// Each fighter becomes one line with side, place, stats and health, rounded to one decimal so
    /// that tiny differences don't count. Followers go without their id. The arrays are compared in
    /// order, so both fights must also list their fighters alike.
    /// </summary>
    static string[] Everybody() => [.. Enumerable.Range(0, 2).SelectMany(static side => BaseGameScene.Instance!.TeamManager.GetTeam(side).Allies).Select(static one =>
        $"{one.Identifier.TeamId} {(one.HasTag(Tagger.Troop)
            ? "follower" : one.Identifier.Id)} at {one.Transform.Position.X:0.0} {one.Transform.Position.Y:0.0}: {string.Join(' ',
                new[] { Stat.MaxHp, Stat.Damage, Stat.AttackSpeed, Stat.AttackRange, Stat.SkillDamage,
                    Stat.CoolDownSkill }.Select(stat => $"{one.StatEngine.GetValue(stat):0.0}"))} {one.HealthEngine.CurrentHealth:0.0}")];
}
