/*
 * Checks the order in which tasks and an actor's states begin and end, using two small tasks as
 * probes. Note writes its start and end to _log, which the tests compare, and Restless asks for
 * another state when it is left. xUnit creates a new instance for each test, so actor and log
 * start fresh.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>How tasks are put together.</summary>
[Collection("Game")]
public class TaskTests
{
    readonly NullActor _actor = new();
    readonly List<string> _log = [];

    public TaskTests()
    {
        _ = new SceneObject("Somebody") { Components = { _actor } };
        // He is in no scene, which would give him his events.
        Assets.Fill(_actor);
    }

    [Fact]
    public void A_loop_begins_anew_and_each_task_is_ended_before_the_next_one()
    {
        var tree = new SequenceTask(new Note("a", _log), new Note("b", _log)) { IsLoop = true };
        tree.Init(_actor);
        // Four frames and the final Exit leave three whole entries: a, b, and a again from the
        // loop.
        for (var i = 0; i < 4; i++) tree.Execute();
        tree.Exit();

        Assert.Equal("a+ a- b+ b- a+ a-", string.Join(" ", _log));
    }

    [Fact]
    public void A_state_that_is_left_cant_choose_the_next_one()
    {
        _actor.State.Add(new BaseActivityTask(StateType.Work, _ => new SequenceTask(new Restless())));
        _actor.State.Add(new BaseActivityTask(StateType.Idle, _ => new Note("idle", _log)));
        _actor.State.Add(new BaseActivityTask(StateType.Eat, _ => new Note("eat", _log)));

        _actor.State.Set(StateType.Work);
        _actor.State.Execute();
        // Leaving Work makes Restless ask for Idle in the middle of the change. If that got
        // through, idle+ would be in the log.
        _actor.State.Set(StateType.Eat);

        Assert.Equal(StateType.Eat, _actor.State.Type);
        Assert.Equal(["eat+"], _log);
    }

    [Fact]
    public void A_mistake_in_a_tree_ends_the_tree_alone()
    {
        _actor.State.Add(new BaseActivityTask(StateType.Work, _ => new DoTask(_ => throw new InvalidOperationException("on purpose"))));
        _actor.State.Add(new BaseActivityTask(StateType.Idle, _ => new Note("idle", _log)));

        _actor.State.Set(StateType.Work);
        // The exception must not come out of Execute, and the actor must still be able to enter
        // Idle afterwards.
        _actor.State.Execute();
        _actor.State.Set(StateType.Idle);

        Assert.Equal(["idle+"], _log);
    }

    /// <summary>Wants to rest afterwards, whatever comes.</summary>
    sealed class Restless : BaseTask
    {
        protected override void OnExitSuccess() => Actor.State.Set(StateType.Idle);
    }

    /// <summary>Writes down when it begins and ends, and needs one frame.</summary>
    sealed class Note(string name, List<string> log) : BaseTask
    {
        protected override void OnInit() => log.Add(name + "+");
        protected override void OnExecute() => IsDone = true;
        protected override void OnExit() => log.Add(name + "-");
    }
}
