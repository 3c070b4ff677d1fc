/*
 * Runs whole fights without the campaign around them: plain fighters until one side has fallen,
 * two archers who can't die, and full teams whose course is written down and compared. The last
 * proves that a seed alone decides a fight, whatever the frame rate, the speed or whether it is
 * seen.
 */
using System.Text;
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FightTests
{
    [Fact]
    public void Two_groups_meet_and_fight_until_one_has_fallen()
    {
        using var game = GameRun.Bare();
        var fight = Open();
        fight.Begin();
        // HasWon stays null until the fight is decided; 120 seconds are the limit.
        game.RunUntil(() => fight.HasWon is not null, 120);
        Assert.True(fight.HasWon);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Plain_arrows_fly_again_and_again_also_for_the_other_side()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] archers = [TrialLineup.Add(fight, TrialFight.Ours, 1, new(-2, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 1, new(2, 0))];
        // With skill 0 locked only plain arrows fly, and nobody dies before the thirty seconds are
        // over.
        foreach (var archer in archers) (archer.SkillCaster.GetSkillById(0)!.IsLocked, archer.HealthEngine.DenyDeath) = (true, true);
        fight.Begin();
        game.Run(30);
        // Inactive arrows count as well. At most four after thirty seconds of shooting means that
        // they are used again and not made anew for each shot.
        Assert.InRange(Scenes.FindAll<Bullet2D>(inactive: true).Count, 1, 4);
        Assert.All(archers, archer => Assert.True(archer.HealthEngine.HealthPercentage < 0.5f));
        Assert.Empty(game.Errors);
    }

    /// <summary>Frames of 30 and 144 a second, speeds as players choose them, and nobody who looks on.</summary>
    [Theory]
    [InlineData(1 / 30.0, 1, true)]
    [InlineData(1 / 144.0, 1.3f, true)]
    [InlineData(1 / 20.0, 20, false)]
    public void The_same_seed_gives_the_same_fight_at_any_frame_rate_and_speed_seen_or_not(double frame, float speed, bool isSeen)
    {
        // Each case is compared with a fight at 60 frames, speed 4 and seen.
        Assert.Equal(Log(1 / 60.0, 4, true), Log(frame, speed, isSeen));

        static string Log(double frame, float speed, bool isSeen)
        {
            using var game = GameRun.Bare();
            DataManager.Init();
            BaseGameScene.IsSeen = isSeen;
            Time.Scale = speed;
            // The seed is set before the fight is opened and the sides are placed, so that a draw
            // made there would be repeated too.
            Chance.Seed(7);
            var fight = TrialFight.Open();
            TrialRound.Place(fight, TrialFight.Ours, new TrialSide([3, 16, 26, 37, 40], Troops: 3));
            TrialRound.Place(fight, TrialFight.Theirs, new TrialSide([4002, 4005, 4008, 4014, 4017], Troops: 3));
            var log = new StringBuilder();
            Assets.Get<Event<AgentDieArgs>>("eventAgentDie").AddListener(args =>
            {
                // Each death writes the time, the place and everybody's health, so a small drift
                // shows at the next death and not only in the outcome.
                log.AppendLine($"{fight.Seconds}: {args.Agent.Name} fell at {args.Agent.Transform.Position}");
                foreach (var agent in fight.Agents) log.Append($" {agent.HealthEngine.CurrentHealth}");
            });
            fight.Begin();
            while (fight.HasWon is null) game.Frame(frame);
            return log.ToString();
        }
    }

    /// <summary>
    /// Five rows, at heights -2 to 2, face each other from -4 and 4.
    /// </summary>
    static TrialFight Open()
    {
        var fight = TrialFight.Open();
        for (var i = 0; i < 5; i++)
        {
            PlainFighter.Add(fight, TrialFight.Ours, new Vector2(-4, i - 2));
            PlainFighter.Add(fight, TrialFight.Theirs, new Vector2(4, i - 2), damage: 8);
        }
        return fight;
    }
}
