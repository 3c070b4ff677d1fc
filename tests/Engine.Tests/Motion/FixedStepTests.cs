/*
 * Checks that motion in fixed steps does not depend on the frame rate. One test logs what a
 * walker, a tween and a figure do in each step, and compares the logs of games run with different
 * frame lengths. The other measures that a StepGlide body moves evenly from frame to frame
 * although its owner moves in steps.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Motion;

/// <summary>What moves in fixed steps goes the same way at any frame rate, and is still seen to glide.</summary>
[Collection("Game")]
public sealed class FixedStepTests
{
    sealed class Walker(List<string> log, SceneObject pushed, Skeleton figure) : Component
    {
        int _steps;

        protected internal override void OnFixedStep()
        {
            // True in the third step, as the count is compared before it rises. The tween thus
            // begins inside a step, and its end is logged with the step it falls in.
            if (_steps++ == 2) pushed.Transform.TweenPosition(new Vector3(1, 0, 0), 0.15f).SetFixed().OnComplete(() => log.Add($"{_steps} arrived"));
            log.Add($"{_steps} {pushed.Transform.Position.X} {figure.Current!.Time}");
        }
    }

    [Theory]
    [InlineData(0.004)]
    [InlineData(0.033)]
    [InlineData(0.05)]
    public void Tweens_and_figures_in_fixed_steps_do_the_same_at_any_frame_rate(double frame)
    {
        Assert.Equal(Run(1 / 60.0), Run(frame));

        static string[] Run(double frame)
        {
            using var game = new GameLoop();
            Rigs.Add(new RigData("Test", [new RigBone("Root", null, 0, 0)], [], [], [new RigAnimation("Move", 1, []) { Events = [new RigEvent(0.1f, "now")] }]));
            var log = new List<string>();
            var pushed = Scenes.Active.Add(new SceneObject("Pushed"));
            var figure = new Figure("Test") { IsFixed = true };
            figure.Skeleton.SetAnimation("Move", true);
            figure.Skeleton.Signalled += (_, name) => log.Add(name);
            Scenes.Active.Add(new SceneObject("Walker") { Components = { new Walker(log, pushed, figure.Skeleton), figure } });
            while (log.Count < 30) game.Frame(frame);
            // A long frame can hold several steps and overshoot 30 entries, so both logs are cut
            // to the same length.
            return [.. log.Take(30)];
        }
    }

    sealed class Runner : Component
    {
        protected internal override void OnFixedStep() => Transform.Position += new Vector3(0.02f, 0, 0);
    }

    [Fact]
    public void A_body_glides_between_the_steps_of_its_owner_also_when_he_is_mirrored()
    {
        using var game = new GameLoop();
        var body = new SceneObject("Body") { Components = { new StepGlide() } };
        var owner = Scenes.Active.Add(new SceneObject("Owner") { Components = { new Runner() }, Children = { body } });
        // Turned about, the owner's local x points the other way, so a glide worked out without
        // the turn would run backwards.
        owner.Transform.LocalEuler = new Vector3(0, 180, 0);
        // Lets the glide settle before it is measured.
        for (var i = 0; i < 20; i++) game.Frame(0.007);
        for (var i = 0; i < 20; i++)
        {
            var before = body.Transform.Position.X;
            game.Frame(0.007);
            // The owner moves 0.02 in a step of 0.02 seconds, one unit a second, so a frame of
            // 0.007 seconds must show 0.007.
            Assert.Equal(0.007f, body.Transform.Position.X - before, 4);
        }
    }
}
