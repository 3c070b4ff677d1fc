namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class CampaignScreenTests : IDisposable
{
    const int Haymoor = 1;

    readonly Village _village = new(map: Haymoor);

    Harness.GameRun Run => _village.Run;

    static GameScene Scene => GameScene.Instance!;
    static DatasaveManager Save => DataManager.Save;
    static double Tickets => Save.BattleCollect.Ticket[BattleType.Campaign].Value;

    public void Dispose() => _village.Dispose();

    /// <summary>From the village to the line-up of the next fight.</summary>
    void GoToFight()
    {
        Scene.Show<UISelectMap>();
        Run.Run(0.5);
        Run.Tap("Fight");
        Run.RunUntil(Arrived);
        Run.Run(1);
    }

    /// <summary>On the way somebody may be told that there is no network.</summary>
    static bool Arrived()
    {
        if (Scene.IsShow<UICheckInternet>()) Scene.Hide<UICheckInternet>();
        return Scene is BattleScene;
    }

    void Fight()
    {
        Run.Tap("Fight");
        Run.RunUntil(static () => Scene.IsShow<UIBattleWin>() || Scene.IsShow<UIBattleLose>(), 120);
    }

    [Fact]
    public void From_the_village_a_fight_is_found_won_and_followed_by_the_next()
    {
        Run.Run(4);
        Run.Tap("UIButtonBattleMode");
        Run.Run(0.5);
        Run.Tap("Menu/CAMPAIGN");
        Assert.True(Scene.IsShow<UISelectMap>());
        Scene.Hide<UISelectMap>();
        Assert.True(Scene.IsShow<UIGameMode>());

        GoToFight();
        Run.Tap("Fight");
        Assert.False(Scene.IsShow<UIBattle>(), "nobody was picked");
        Run.Tap("Best Team");
        Run.Run(1);
        var (tickets, stars) = (Tickets, Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value);
        Fight();
        Assert.True(Scene.IsShow<UIBattleWin>());
        Assert.Equal((0, 1, tickets - 1), (Save.BattleMap.Map, Save.BattleMap.Level, Tickets));
        Assert.True(Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value > stars);

        while (Scene.IsShow<UINewHero>()) Leave<UINewHero>();
        Run.Tap("Forward");
        Run.Run(1);
        Assert.True(Scene.IsShow<UIMainPreBattle>());
        Assert.Equal("1-2", Scene.View<UIMainBattleFix>()!._nameBattleNormal.Text);
        Run.Tap("Home");
        Run.RunUntil(static () => Scene is NormalScene && Scene.IsShow<UIGameMode>());
    }

    void Leave<V>() where V : UIView
    {
        Run.Run(2);
        Scene.Hide<V>();
    }
}
