/*
 * Checks the order in which GameScene works off its queued actions. An action is chosen by
 * priority and, among equals, by the order of adding; it keeps its turn until it is done. Tests
 * add named entries through Queue, let the scene run and compare the names collected in _ran with
 * the expected order.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class QueueTests : IDisposable
{
    readonly OpenScene _scene = new();
    readonly List<string> _ran = [];

    GameScene Root => _scene.Root;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void The_highest_priority_runs_first_and_equals_in_their_order()
    {
        // Added first and yet last to run, because Tutorial ranks below the default and Camera
        // above it.
        Queue("lesson", Priority.Tutorial);
        Queue("a");
        Queue("b");
        Queue("camera", Priority.Camera);
        _scene.Run(1);

        Assert.Equal(["camera", "a", "b", "lesson"], _ran);
    }

    [Fact]
    public void What_runs_is_never_overtaken()
    {
        // Without isDoneContinue the action keeps its turn after its body has run, until Done is
        // called on what AddAction returned.
        var first = Root.AddAction(() => _ran.Add("first"));
        _scene.Run(0.2);
        Queue("late");
        Queue("urgent", Priority.NextMap);
        _scene.Run(0.5);
        Assert.Equal(["first"], _ran);

        first.Done();
        _scene.Run(0.5);
        Assert.Equal(["first", "urgent", "late"], _ran);
    }

    [Fact]
    public void Nothing_starts_while_a_popup_is_open()
    {
        Root.Show<First>();
        Root.Show<Second>();
        Queue("reward");
        _scene.Run(1);
        // One popup is still open, so the queue has to go on waiting.
        Root.Hide<First>();
        _scene.Run(1);
        Assert.Empty(_ran);

        Root.Hide<Second>();
        _scene.Run(0.1);
        Assert.Equal(["reward"], _ran);
    }

    [Fact]
    public void A_queued_view_holds_the_others_until_it_closes()
    {
        Root.AddViewAction<First>(Priority.Reward);
        Queue("next");
        _scene.Run(1);
        Assert.True(Root.IsShow<First>());
        Assert.Empty(_ran);

        Root.Hide<First>();
        _scene.Run(0.2);
        Assert.Equal(["next"], _ran);
    }

    [Fact]
    public void A_view_that_is_missing_or_an_action_that_fails_holds_nobody_up()
    {
        Root.AddViewAction<Missing>(Priority.Camera);
        // The throw leaves nobody to call Done, so the queue itself has to pass on the turn.
        Root.AddAction(() => throw new InvalidOperationException("on purpose"), Priority.Reward);
        Queue("next");
        _scene.Run(1);

        Assert.Equal(["next"], _ran);
    }

    [Fact]
    public void What_is_removed_just_before_it_runs_leaves_its_turn_to_the_next()
    {
        var removed = Root.AddAction(() => _ran.Add("removed"));
        // The queue has picked it and takes its breath.
        _scene.Run(0.04);
        removed.Remove();
        Queue("next");
        _scene.Run(0.5);

        Assert.Equal(["next"], _ran);
    }

    /// <summary>
    /// With isDoneContinue the turn ends as soon as the name is noted, so these entries don't need
    /// a call to Done.
    /// </summary>
    void Queue(string name, Priority priority = Priority.Default) => Root.AddAction(() => _ran.Add(name), priority, isDoneContinue: true);
}
