/*
 * Follows the level sign of two heroes from their spawning to the start of the battle, driven only
 * by events raised by hand. A null spawn comes first and must do no harm.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class LineupSignTests
{
    [Fact]
    public void Before_a_fight_a_hero_tells_his_level_and_follows_it()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var (hero, friend) = (TrialLineup.Add(fight, TrialFight.Ours, 2, new(-2, 0)), TrialLineup.Add(fight, TrialFight.Ours, 7, new(-2, 2)));
        var spawned = Assets.Get<Event<AgentSpawnArgs>>("evtAgentSpawn");
        spawned.Raise(null!);
        spawned.Raise(new(hero) { Level = 4 });
        spawned.Raise(new(friend) { Level = 7 });
        // Levels are stored from 0 and shown from 1, so 4 reads Lv.5.
        Assert.Equal(("Lv.5", "Lv.8"), (Level(hero), Level(friend)));

        // The event carries only the hero's id, so the new level has to be in the save before it
        // is raised.
        DataManager.Save.HeroNormal.Dictionary[2].Level = 5;
        Assets.Get<Event<int>>("evtLevelUpHero").Raise(2);
        Assert.Equal(("Lv.6", "Lv.8"), (Level(hero), Level(friend)));
        Assets.Get<Event>("evtBattleStart").Raise();
        Assert.Null(hero.GetInChildren<LineupSign>());
        Assert.Empty(game.Errors);

        static string Level(Agent agent) => agent.GetInChildren<BattleLevel>()!._level.Text;
    }
}
