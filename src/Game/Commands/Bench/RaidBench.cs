using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Whether a raid stands still for a moment when one wave is beaten and the next one comes.</summary>
static class RaidBench
{
    /// <summary>Frames from the last blow until the next wave stands, and around the moment when the fight goes on.</summary>
    const int Rounds = 8, Coming = 150, Around = 30;
    /// <summary>Nobody of ours falls, and everybody of theirs with the first blow.</summary>
    const float Endless = 1e9f, Least = 1;

    static BossRaidGameScene Raid => (BossRaidGameScene)BaseGameScene.Instance!;
    static BossRaidSave Save => DataManager.Save.BossRaid;

    public static IEnumerable<Measured> Measure()
    {
        using var game = new MeasuredGame(SceneNames.BossRaid);
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Values.Where(static hero => DataManager.Base.HeroBattle.GetHeroById(hero.Id) is not null))
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level, hero.Star) = (true, true, 0, hero.MaxLevel, hero.MaxStar);
        foreach (var hero in Assets.Get<SOBattleQuickDeploy>().GetFiveListHeroBattleSortByRole()) Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
        yield return new Measured("raid: longest frame of a wave change", MeasuredGame.Longest([.. Enumerable.Range(0, Rounds).Select(_ => ChangeWave(game))]), 2);
    }

    static double[] ChangeWave(MeasuredGame game)
    {
        while (!Raid.Arrivals.AreOver) game.Frame();
        Assets.Get<Event>("evtBattleStart").Raise();
        var sides = Raid.TeamManager.GetTeam(0);
        foreach (var agent in sides.Allies) (agent.HealthEngine.MaxHealth, agent.HealthEngine.CurrentHealth) = (Endless, Endless);
        foreach (var agent in sides.Enemies) agent.HealthEngine.CurrentHealth = Least;
        var frames = new List<double>();
        while (Save.Wave == 0) frames.Add(game.Frame());
        var beaten = frames.Count - 1;
        while (!Raid.IsBattle) frames.Add(game.Frame());
        var goesOn = frames.Count - 1;
        frames.AddRange(game.Frames(Around));
        Assets.Get<Event>("eventBossRaidRetry").Raise();
        game.Run(1);
        return [.. frames.Skip(beaten).Take(Coming), .. frames.Skip(goesOn - Around).Take(2 * Around)];
    }
}
