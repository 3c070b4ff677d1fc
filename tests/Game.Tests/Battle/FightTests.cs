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
        game.RunUntil(() => fight.HasWon is not null, 120);
        Assert.True(fight.HasWon);
        Assert.Empty(game.Errors);
    }

    /// <summary>Frames of 30 and 144 a second, and speeds as players choose them.</summary>
    [Theory]
    [InlineData(1 / 30.0, 1)]
    [InlineData(1 / 144.0, 1.3f)]
    [InlineData(1 / 50.0, 4)]
    public void The_same_seed_gives_the_same_fight_at_any_frame_rate_and_speed(double frame, float speed)
    {
        var expected = Log(1 / 60.0, 2);
        Assert.Equal(expected, Log(frame, speed));

        static string Log(double frame, float speed)
        {
            using var game = GameRun.Bare();
            Chance.Seed(7);
            Time.Scale = speed;
            var fight = Open();
            var log = new StringBuilder();
            Assets.Get<Event<AgentDieArgs>>("eventAgentDie").AddListener(args => log.AppendLine($"{fight.Seconds}: {args.Agent.Name} fell at {args.Agent.Transform.Position}"));
            fight.Begin();
            while (fight.HasWon is null) game.Frame(frame);
            Console.WriteLine(log);
            return log.ToString();
        }
    }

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
