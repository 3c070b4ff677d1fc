using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The largest fight that the campaign can have: how soon both sides stand, and whether any frame of it is held up.</summary>
static class CampaignBench
{
    /// <summary>Other programs disturb and code is compiled on its way: of each frame the best round counts.</summary>
    const int Rounds = 10, Crowd = 12, Deploying = 60, Fighting = 240;
    const float FastestFight = 4;
    /// <summary>One with five enemies.</summary>
    static readonly (int Map, int Level) FullFight = (7, 14);
    /// <summary>Nobody falls while the frames are measured.</summary>
    const float Endless = 1e9f;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        using (var loop = new GameLoop())
        using (var window = new GameWindow("Bench", (720, 1280)))
        {
            loop.Present += window.Show;
            (App.DataFolder, App.IsOnline) = (folder, false);
            SendCrowds();
            Start.Run(SceneNames.Normal);
            GameHost.Run(loop, 1);
            GatherHeroes();
            var (village, fight) = (double.MaxValue, double.MaxValue);
            for (var i = 0; i < 2 * Rounds; i++)
            {
                village = Math.Min(village, Enter(loop, SceneNames.Normal, static () => true));
                fight = Math.Min(fight, Enter(loop, SceneNames.Battle, Stand));
            }
            yield return new Measured($"campaign: until {Fighters} fighters stand, to the village's scene", fight / village, 1.5);
            yield return new Measured("campaign: longest frame of a quick deploy", Longest(() => Deploy(loop)), 2);
            yield return new Measured($"campaign: longest frame of {Fighters} who fight at speed {FastestFight}", Longest(() => Fight(loop)), 2);
        }
        Directory.Delete(folder, true);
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

    static double Enter(GameLoop loop, string scene, Func<bool> isReady)
    {
        GameManager.Instance.KillAll();
        return DrawingBench.Seconds(() =>
        {
            MonoScene.Instance.Load(scene);
            do loop.Frame(GameHost.OffscreenFrame);
            while (!isReady());
        });
    }

    static bool Stand() => LocationManager.Instance is { IsReady: true };

    static double[] Deploy(GameLoop loop)
    {
        foreach (var place in LocationManager.Instance!.Players.Skip(1)) place.UnselectHero();
        GameHost.Run(loop, 1);
        return Frames(loop, Deploying, LocationManager.Instance.QuickDeploy);
    }

    static double[] Fight(GameLoop loop)
    {
        Assets.Get<Event>("evtBattleRetry").Raise();
        while (!Stand()) loop.Frame(GameHost.OffscreenFrame);
        Assets.Get<Event>("evtBattleStart").Raise();
        var sides = BaseGameScene.Instance!.TeamManager.GetTeam(0);
        foreach (var agent in sides.Allies.Concat(sides.Enemies)) (agent.HealthEngine.MaxHealth, agent.HealthEngine.CurrentHealth) = (Endless, Endless);
        Chance.Seed(1);
        Time.Scale = FastestFight;
        GameHost.Run(loop, 1);
        return Frames(loop, Fighting, static () => { });
    }

    static double[] Frames(GameLoop loop, int count, Action first) => [.. Enumerable.Range(0, count).Select(i => DrawingBench.Seconds(() =>
    {
        if (i == 0) first();
        loop.Frame(GameHost.OffscreenFrame);
    }))];

    /// <summary>As a ratio to the median.</summary>
    static double Longest(Func<double[]> measure)
    {
        double[][] rounds = [.. Enumerable.Range(0, Rounds).Select(_ => measure())];
        double[] best = [.. Enumerable.Range(0, rounds[0].Length).Select(i => rounds.Min(round => round[i]))];
        return best.Max() / DrawingBench.Median([.. best]);
    }
}
