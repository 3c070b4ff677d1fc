using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class RaidTests : IDisposable
{
    readonly GameRun _run = GameRun.Start(scene: SceneNames.BossRaid);

    static DatasaveManager Save => DataManager.Save;
    static BossRaidGameScene Raid => (BossRaidGameScene)BaseGameScene.Instance!;
    static double Tickets => Save.BattleCollect.Ticket[BattleType.BossRaid].Value;

    public RaidTests()
    {
        _run.Run(0.5);
        foreach (var hero in new[] { 2, 9, 1 })
        {
            var save = Save.HeroNormal.Dictionary[hero];
            (save.IsUnlocked, save.IsCollected, save.Fragment, save.Level) = (true, true, 0, 60);
            Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
        }
        _run.RunUntil(static () => Raid.Arrivals.AreOver);
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void The_same_heroes_fight_wave_after_wave_and_pay_a_ticket_at_the_end()
    {
        var (hero, tickets) = (Raid.TeamManager.GetTeam(0).Allies[0], Tickets);
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.RunUntil(static () => Save.BossRaid.Wave == 1, 60);
        Assert.False(Raid.IsBattle);
        _run.RunUntil(static () => Raid.IsBattle, 20);
        Assert.False(hero == null);
        _run.RunUntil(static () => GameScene.Instance!.IsShow<UIBossRaidWin>(), 120);
        Assert.Equal((1, 0, 0, tickets - 1), (Save.BossRaid.Map, Save.BossRaid.MapSuccess, Save.BossRaid.Wave, Tickets));
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void The_gate_is_open_only_while_a_wave_walks_in()
    {
        Assert.True(IsShut());
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.RunUntil(static () => Scenes.Find<BREnemyAgentTeamPlacement>()!.MoveToDefaultPosition, 60);
        _run.Run(0.6);
        Assert.False(IsShut());
        _run.RunUntil(static () => Raid.IsBattle, 20);
        Assert.True(IsShut());

        static bool IsShut() => Scenes.Find<RaidGate>()!._bars.Transform.LocalScale.Y > 0.9f;
    }

    [Fact]
    public void Whose_time_is_up_begins_anew_and_has_paid_nothing()
    {
        var tickets = Tickets;
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.RunUntil(static () => Save.BossRaid.Wave == 1 && Raid.IsBattle, 60);
        Assets.Get<Event>("eventBossRaidTimeUp").Raise();
        Assert.True(GameScene.Instance!.IsShow<UIBossRaidLose>());
        Assert.Equal((0, 0, tickets), (Save.BossRaid.Map, Save.BossRaid.Wave, Tickets));
        Assets.Get<Event>("eventBossRaidRetry").Raise();
        _run.RunUntil(static () => Raid.Arrivals.AreOver);
        Assert.Equal((3, false), (Raid.TeamManager.GetTeam(0).Allies.Count, Raid.IsBattle));
    }
}
