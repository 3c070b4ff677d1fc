/*
 * Plays whole battles between two trial sides and checks that they end, raise no errors and repeat
 * themselves for the same seed. TrialRound.Play takes a seed and both sides and hands back the
 * outcome. Where a test looks into a running fight, it takes the steps itself: seed Chance, open a
 * TrialFight, place both sides, begin, then run frames until HasWon is set. The data is loaded
 * first, because the sides are made of ids from it.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class RandomFightTests
{
    /// <summary>Others each time; a number here repeats those that went wrong.</summary>
    static readonly int Seed = Environment.TickCount;

    [Fact]
    public void Whoever_meets_whom_it_ends_within_five_minutes()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        // The sides of all fights are drawn from this one generator in turn, so fight 7 cannot be
        // rebuilt from Seed + 7 alone: the loop has to run again from 0.
        var random = new Random(Seed);
        for (var i = 0; i < 100; i++)
        {
            // Every fourth fight is one of healers alone, who could go on for ever.
            var (ours, theirs) = (Side(random, i % 4 == 0), Side(random, i % 4 == 0));
            var outcome = TrialRound.Play(Seed + i, ours, theirs);
            Assert.True(outcome.HasWon is not null, $"Seed {Seed}, fight {i} never ended: {Tell(ours)} against {Tell(theirs)}.");
            // Errors pile up over the whole run, so looking after each fight ties the first one to
            // the fight that raised it.
            Assert.True(game.Errors.Count == 0, $"Seed {Seed}, fight {i}: {string.Join('\n', game.Errors)}");
        }
    }

    [Fact]
    public void In_a_crowd_nobody_runs_on_the_spot_instead_of_striking()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        BaseGameScene.IsSeen = false;
        for (var seed = 0; seed < 5; seed++)
        {
            Chance.Seed(seed);
            var fight = TrialFight.Open();
            TrialRound.Place(fight, TrialFight.Ours, new([2, 4, 10, 36, 44], 40, 4, 4));
            TrialRound.Place(fight, TrialFight.Theirs, new([4002, 4003, 4013, 4010, 4016], 40, 4, 2));
            fight.Begin();
            var runs = new Dictionary<Agent, (Vector3 From, float Since)>();
            while (fight.HasWon is null)
            {
                GameLoop.Current.Frame(Time.FixedDelta);
                foreach (var agent in fight.Agents)
                {
                    var here = agent.Transform.Position;
                    var isRunning = agent.SkillCaster.CurrentSkill is TreeSkill { CurrentTask: MoveToTargetTask };
                    // The mark is renewed when the agent does something else or gets more than
                    // 0.15 away from it, so its age is the time spent running on the spot: marked
                    // at 12 s and still there at 13 s, he fails the test.
                    if (!isRunning || !runs.TryGetValue(agent, out var run) || Vector3.Distance(run.From, here) > 0.15f) runs[agent] = (here, fight.Seconds);
                    else Assert.True(fight.Seconds - run.Since < 1, $"{agent.Name} in fight {seed} after {run.Since} s");
                }
            }
        }
    }

    [Fact]
    public void Healers_tire()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        Assert.NotNull(TrialRound.Play(1, new([3], 96, 4, 0), new([47], 89, 11, 5)).HasWon);
        Assert.NotNull(TrialRound.Play(2, new([11, 11, 11, 11, 11], 99, 9, 0), new([11, 11, 11, 11, 11], 99, 9, 0)).HasWon);
    }

    [Fact]
    public void The_same_seed_gives_the_same_fight_with_and_without_a_picture()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        TrialSide ours = new([0, 13, 21, 34, 40], Troops: 3), theirs = new([4101, 4005, 28, 10, 47], Troops: 3);
        var reckoned = TrialRound.Play(5, ours, theirs);
        Assert.Equal(reckoned, TrialRound.Play(5, ours, theirs));

        Chance.Seed(5);
        var seen = TrialFight.Open();
        TrialRound.Place(seen, TrialFight.Ours, ours);
        TrialRound.Place(seen, TrialFight.Theirs, theirs);
        seen.Begin();
        game.RunUntil(() => seen.HasWon is not null, 300);
        // Both powers and the weight are taken from the reckoned outcome itself, so what is really
        // compared is the winner, the time, the first fall and the fallen.
        Assert.Equal(reckoned, new(seen.HasWon, seen.Seconds, seen.FirstFall, seen.Fallen, reckoned.OurPower, reckoned.TheirPower, reckoned.OurWeight));
    }

    static TrialSide Side(Random random, bool healersOnly)
    {
        // GetItems may draw the same id more than once, and Next leaves out its upper end: 1 to 5
        // leaders, levels 0 to 119, stars 0 to 11, troops 0 to 5.
        int[] all =
        [
            .. DataManager.Base.HeroBattle.Dictionary.Values.Where(hero => hero.HeroId < 100 && (!healersOnly || hero.Role == HeroBattleRole.Support)).Select(hero => hero.HeroId),
            .. DataManager.Base.EnemyBattle.Enemy.Values.Where(enemy => !healersOnly || enemy.Role == HeroBattleRole.Support).Select(enemy => enemy.EnemyId),
        ];
        // Levels and stars beyond the last are taken for the last.
        return new(random.GetItems(all, random.Next(1, 6)), random.Next(120), random.Next(12), random.Next(6));
    }

    static string Tell(TrialSide side) => $"{string.Join(' ', side.Leaders)} (level {side.Level}, star {side.Star}, troops {side.Troops})";
}
