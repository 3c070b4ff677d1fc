using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The largest fight that the campaign can have: how soon both sides stand, and whether any frame of it is held up.</summary>
static class CampaignBench
{
    const int Rounds = 10, Entries = 60, Crowd = 12, Deploying = 60, Fighting = 240;
    const float FastestFight = 4;
    /// <summary>One with five enemies.</summary>
    static readonly (int Map, int Level) FullFight = (7, 14);
    /// <summary>Nobody falls while the frames are measured.</summary>
    const float Endless = 1e9f;

    public static IEnumerable<Measured> Measure()
    {
        SendCrowds();
        using var game = new MeasuredGame(SceneNames.Normal);
        GatherHeroes();
        var (village, fight) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Entries; i++)
        {
            village = Math.Min(village, Enter(game, SceneNames.Normal, static () => true));
            fight = Math.Min(fight, Enter(game, SceneNames.Battle, Stand));
        }
        yield return new Measured($"campaign: until {Fighters} fighters stand, to the village's scene", fight / village, 1.5);
        yield return new Measured("campaign: longest frame of a quick deploy", Longest(() => Deploy(game)), 2);
        yield return new Measured($"campaign: longest frame of {Fighters} who fight at speed {FastestFight}", Longest(() => Fight(game)), 2);
    }

    static int Fighters => BaseGameScene.Instance!.TeamManager.GetTeam(0) is var team ? team.Allies.Count + team.Enemies.Count : 0;

    /// <summary>Every enemy brings as many followers as there are places for.</summary>
    static void SendCrowds() => DB_BattleMapSetup.ForEachEntity(static row => row.EnemyTroopCount = Crowd);

    /// <summary>As many heroes as quick deploy looks at and more, all raised to the end.</summary>
    static void GatherHeroes()
    {
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Values.Where(hero => DataManager.Base.HeroBattle.GetHeroById(hero.Id) is not null))
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level, hero.Star) = (true, true, 0, hero.MaxLevel, hero.MaxStar);
        (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level) = FullFight;
        foreach (var (place, hero) in DataManager.Save.BattleLocation.Location.Zip(Assets.Get<SOBattleQuickDeploy>().GetFiveListHeroBattleSortByRole())) place.SetHero(hero);
    }

    static double Enter(MeasuredGame game, string scene, Func<bool> isReady)
    {
        GameManager.Instance.KillAll();
        // What the scene before leaves behind isn't this one's burden. By chance one of them was spared it, and the other not.
        GC.Collect();
        return DrawingBench.Seconds(() =>
        {
            MonoScene.Instance.Load(scene);
            do game.Frame();
            while (!isReady());
        });
    }

    static bool Stand() => LocationManager.Instance is { IsReady: true };

    static double[] Deploy(MeasuredGame game)
    {
        foreach (var place in LocationManager.Instance!.Players.Skip(1)) place.UnselectHero();
        game.Run(1);
        return game.Frames(Deploying, static () => LocationManager.Instance!.QuickDeploy());
    }

    static double[] Fight(MeasuredGame game)
    {
        Assets.Get<Event>("evtBattleRetry").Raise();
        while (!Stand()) game.Frame();
        Assets.Get<Event>("evtBattleStart").Raise();
        var sides = BaseGameScene.Instance!.TeamManager.GetTeam(0);
        foreach (var agent in sides.Allies.Concat(sides.Enemies)) (agent.HealthEngine.MaxHealth, agent.HealthEngine.CurrentHealth) = (Endless, Endless);
        Chance.Seed(1);
        Time.Scale = FastestFight;
        game.Run(1);
        return game.Frames(Fighting);
    }

    static double Longest(Func<double[]> measure) => MeasuredGame.Longest([.. Enumerable.Range(0, Rounds).Select(_ => measure())]);
}
