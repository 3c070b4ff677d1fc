using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The campaign's field, as the player finds it who comes with these heroes.</summary>
sealed class CampaignFight : IDisposable
{
    readonly TempFolder _folder = new();

    public CampaignFight(int level, params int[] heroes)
    {
        Open();
        foreach (var hero in heroes)
        {
            var save = Save.HeroNormal.Dictionary[hero];
            (save.IsUnlocked, save.IsCollected, save.Fragment, save.Level) = (true, true, 0, level);
        }
        Save.HeroNormal.Dirty();
    }

    public GameRun Run { get; private set; } = null!;
    public static DatasaveManager Save => DataManager.Save;
    public static LocationManager Field => LocationManager.Instance!;
    public static BattleGameScene Scene => (BattleGameScene)BaseGameScene.Instance!;
    public static double Tickets => Save.BattleCollect.Ticket[BattleType.Campaign].Value;

    public static int Count(int team) => BaseGameScene.Instance!.TeamManager.GetTeam(team).Allies.Count;
    public static T Get<T>() where T : SOEntity => Assets.Get<T>();

    public void Select(params int[] heroes)
    {
        foreach (var hero in heroes) Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
        Run.RunUntil(() => Field.IsReady);
    }

    /// <summary>The power goes, and the player comes back to the same place.</summary>
    public void Restart()
    {
        Run.Kill();
        Open();
    }

    /// <summary>He closes the window and opens it again, at once or after that time.</summary>
    public void Reopen(TimeSpan away = default)
    {
        var now = Run.UtcNow;
        Run.Dispose();
        Open(now + away);
    }

    public void Dispose()
    {
        Run.Dispose();
        _folder.Dispose();
    }

    void Open(DateTime? now = null)
    {
        Run = GameRun.Start(_folder.Path, now, scene: SceneNames.Battle);
        Run.Run(0.5);
    }
}
