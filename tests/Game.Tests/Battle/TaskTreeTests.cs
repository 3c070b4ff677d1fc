/*
 * Drives a TaskExecutor and its TaskRunner by hand and checks the order in which tasks begin and
 * end. Tree puts both into the active scene with the given steps as children, and each Teller
 * writes to _heard what happens to it. RunTask begins the first step at once; after that a tree
 * moves on only when a test calls runner.OnExecute, so the number of passes is part of each
 * expectation. Take empties _heard as it reads, so a later Take shows only what came since.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;
using Task = Brindlemoor.Game.Battle.Task;

namespace Brindlemoor.Game.Tests;

/// <summary>Trees of tasks: what follows what, what runs together, and how it all ends.</summary>
[Collection("Game")]
public sealed class TaskTreeTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();
    readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    /// <summary>Tells what is done with it and is over after so many steps.</summary>
    sealed class Teller(List<string> heard, string name, int steps = 1) : Task
    {
        int _left;

        protected override void OnBegin()
        {
            // Set here and not in the field, so that a task which begins a second time counts its
            // steps afresh.
            _left = steps;
            heard.Add($"{name} begins");
        }

        protected override void OnRun()
        {
            // Completing and ending are different passes: a Teller of 1 step completes in the
            // first pass, and its end is heard in the second.
            if (--_left == 0) isCompleted = true;
        }

        protected override void OnEnd() => heard.Add($"{name} ends");
    }

    SceneObject Step(string name, int steps = 1, params SceneObject[] beside) =>
        new SceneObject(name) { Components = { new Teller(_heard, name, steps) } }.With(beside);

    (TaskExecutor Executor, TaskRunner Runner) Tree(params SceneObject[] steps)
    {
        var (executor, runner) = (new TaskExecutor(), new TaskRunner());
        Scenes.Active.Add(new SceneObject { Components = { executor, runner }, Children = { steps } });
        executor.TaskRunner = runner;
        executor.OnComplete += () => _heard.Add("over");
        return (executor, runner);
    }

    string Take()
    {
        var heard = string.Join(", ", _heard);
        _heard.Clear();
        return heard;
    }

    [Fact]
    public void Steps_follow_one_another_and_what_stands_below_one_runs_with_it()
    {
        // a1 has 9 steps but ends with a after the second pass, as what stands below a step
        // doesn't hold it up. b then needs two passes to run and a third to end.
        var (executor, runner) = Tree(Step("a", 1, Step("a1", 9)), Step("b", 2));
        executor.RunTask();
        Assert.Equal("a begins, a1 begins", Take());
        runner.OnExecute();
        Assert.Equal("", Take());
        runner.OnExecute();
        Assert.Equal("a ends, a1 ends, b begins", Take());
        for (var i = 0; i < 3; i++) runner.OnExecute();
        Assert.Equal("b ends, over", Take());
        Assert.False(executor.IsRunning);
    }

    [Fact]
    public void A_group_is_over_when_all_of_its_others_are()
    {
        // b completes in the third pass and the fourth is still silent; only the fifth ends the
        // group. a, complete since the first, isn't heard to end before that either.
        var group = new SceneObject("group") { Components = { new Task { completeWhenAllChildrenStop = true } }, Children = { Step("a", 1), Step("b", 3) } };
        var (executor, runner) = Tree(group, Step("c"));
        executor.RunTask();
        for (var i = 0; i < 4; i++) runner.OnExecute();
        Assert.Equal("a begins, b begins", Take());
        runner.OnExecute();
        Assert.Equal("a ends, b ends, c begins", Take());
    }

    [Fact]
    public void Ignored_steps_are_passed_over_however_many_there_are()
    {
        SceneObject Ignored(string name)
        {
            var step = Step(name);
            step.Get<Task>()!.ignore = true;
            return step;
        }
        var (executor, runner) = Tree(Step("a"), Ignored("b"), Ignored("c"), Step("d"));
        executor.RunTask();
        // a takes two passes and d takes two, so the ignored steps between them must not cost a
        // pass of their own.
        for (var i = 0; i < 4; i++) runner.OnExecute();
        Assert.Equal("a begins, a ends, d begins, d ends, over", Take());
    }

    [Fact]
    public void A_tree_that_ends_in_a_pass_costs_nobody_his_turn()
    {
        var (first, runner) = Tree(Step("a"));
        var (second, _) = Tree(Step("b"));
        // Both trees now hang on the first runner. The first ends during the second pass, and b
        // must still end in that same pass.
        second.TaskRunner = runner;
        first.RunTask();
        second.RunTask();
        runner.OnExecute();
        runner.OnExecute();
        Assert.Equal("a begins, b begins, a ends, over, b ends, over", Take());
    }

    [Fact]
    public void One_task_can_stop_the_whole_tree_and_it_can_begin_again()
    {
        var (executor, runner) = Tree(Step("a", 9), Step("b"));
        executor.RunTask();
        // a has 9 steps and b hasn't begun, yet one pass ends the tree, and OnComplete is still
        // raised.
        executor.CurrentTask!.ForceInterruptTask = true;
        runner.OnExecute();
        Assert.Equal("a begins, a ends, over", Take());
        // Tree subscribed first, so "over" is heard before this handler starts the tree anew.
        // Clear ends the running tree, and the one begun from within it must be left running,
        // which is why the last thing heard is "a begins".
        executor.OnComplete += executor.RunTask;
        executor.RunTask();
        runner.Clear();
        Assert.Equal("a begins, a ends, over, a begins", Take());
    }
}
