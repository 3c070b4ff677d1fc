/*
 * Checks the parts of a fighter around the fight itself: its engines, health, limited lifetime,
 * team membership and health bars. The tests run on a bare GameRun, and only the one about bars
 * loads the game data and opens a TrialFight. Time passes only through _game, whose Errors collect
 * what was reported on the way.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class AgentTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Who_lacks_a_part_still_answers_for_it()
    {
        var agent = new Agent();
        Scenes.Active.Add(new SceneObject("Bare") { Components = { agent } });
        _game.Run(0.1);
        // An agent with no other components still hands out engines. They refuse with false or
        // null instead of throwing, and the test ends by asking that no error was reported.
        Assert.False(agent.MovementEngine.MoveTo(Vector3.One) || agent.SkillCaster.CastSkillById(0) || agent.StateMachine.ChangeState<AgentIdleState>());
        Assert.Null(agent.StatusEngine.AddStatus(agent, null));
        Assert.Same(agent.StatEngine, agent.GetEngine<IStats>());
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Health_follows_the_stats_of_the_last_fight_only()
    {
        var agent = Fighters.Stand((Stat.MaxHp, 100));
        agent.Initialize();
        // A PercentMul of 2 doubles the maximum from 100 to 200, while the current health stays at
        // 100.
        agent.StatEngine.AddModifier(Stat.MaxHp, new(2, StatModType.PercentMul, null), this);
        Assert.Equal((200, 100), (agent.HealthEngine.MaxHealth, agent.HealthEngine.CurrentHealth));
        // Setting the base value of Hp moves the current health: 150 of 200 is 0.75.
        agent.StatEngine.SetBaseValue(Stat.Hp, 150);
        Assert.Equal(0.75f, agent.HealthEngine.HealthPercentage);
    }

    [Fact]
    public void Borrowed_time_runs_out_once()
    {
        var ends = 0;
        Scenes.Active.Add(new SceneObject("Guest") { Components = { new LifeTimeAgent { LifeTime = 0.5f, _onEndLifeTime = () => ends++,
            _endLifeTimeState = typeof(AgentEndState) },
            new StateMachine { _initStateType = typeof(AgentIdleState) }, new AgentIdleState(), new AgentEndState() } });
        _game.Run(0.4);
        Assert.Equal(0, ends);
        // Now 2.4 s have passed, several times the lifetime of 0.5 s, and the end must still have
        // been told just once.
        _game.Run(2);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Of_two_with_one_number_the_other_takes_the_place_of_the_fallen()
    {
        var teams = new TeamManager();
        var (ours, theirs) = (new Team(0, 10), new Team(1, 11));
        // A team is its own ally only by this call. The other side is given ours as an enemy,
        // which is why GetEnemy on it finds our fighters.
        ours.AddAllyTeam(ours);
        theirs.AddEnemyTeam(ours);
        teams.AddTeam(ours);
        teams.AddTeam(theirs);
        var (one, other) = (Fighters.Stand(), Fighters.Stand());
        foreach (var agent in new[] { one, other })
        {
            agent.Identifier.SetId(7);
            teams.AddAgent(0, agent);
        }
        Assert.Same(one, theirs.GetEnemy(7));
        // Both carry the number 7. Removing the first must not remove the entry of the second with
        // it.
        teams.RemoveAgent(0, one);
        Assert.Same(other, theirs.GetEnemy(7));
        other.Object.Destroy();
        _game.Frame();
        // The first is removed for the second time, which does no harm. The other was destroyed
        // and never removed by a call, and yet must not remain among the allies.
        teams.RemoveAgent(0, one);
        Assert.Empty(ours.Allies);
        // Team 9 was never added. Asking for it still gives a team, neutral to ours, while adding
        // a fighter to it reports one error and doesn't throw.
        Assert.True(teams.GetTeam(9).IsNeutral(0));
        teams.AddAgent(9, one);
        Assert.Equal("Team does not exist 9", Assert.Single(_game.Errors));
    }

    [Fact]
    public void A_bar_comes_with_the_first_loss_and_a_small_one_only_for_a_moment()
    {
        DataManager.Init();
        var fight = TrialFight.Open();
        var leader = TrialLineup.Add(fight, TrialFight.Ours, 2, new(-2, 0));
        var other = TrialLineup.Add(fight, TrialFight.Ours, 3, new(-3, 0));
        _game.Run(0.1);
        var (large, small) = (leader.GetInChildren<HealthBar>()!, other.GetInChildren<HealthBar>()!);
        // Makes the bar of the second fighter one that shows itself only for a while after a loss.
        small._alwaysActive = false;
        Assert.False(large.IsShown || small.IsShown);
        // A quarter of the health is left, which brings up both bars. After 1.1 s without a
        // further loss only the first is still shown.
        foreach (var agent in fight.Agents) agent.HealthEngine.CurrentHealth /= 4;
        Assert.Equal((0.25f, 0.25f, true), (large.Share, small.Share, small.IsShown));
        _game.Run(1.1);
        Assert.Equal((true, false), (large.IsShown, small.IsShown));
    }
}
