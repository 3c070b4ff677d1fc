namespace Brindlemoor.Game;

/// <summary>Does one thing at once.</summary>
public sealed class DoTask(Action<Actor> action) : BaseTask
{
    protected override void OnInit()
    {
        action(Actor);
        IsDone = true;
    }
}

/// <summary>Lets time pass: so many seconds, or a time drawn from a range.</summary>
public sealed class WaitTask(float from, float to) : BaseTask
{
    float _left;

    public WaitTask(float seconds) : this(seconds, seconds) { }

    protected override void OnInit() => _left = from == to ? from : MathExtension.Random(from, to);

    protected override void OnExecute()
    {
        _left -= Time.Delta;
        IsDone = _left <= 0;
    }
}

/// <summary>Begins a movement, one of several. A loop goes on until something else is played; the task waits for the end of any other.</summary>
public sealed class SetAnimationTask(bool isLoop, params string[] anims) : BaseTask
{
    protected override void OnInit()
    {
        Actor.Rig.SetAnimation(anims[anims.RandomIndex()], isLoop, force: true);
        // Without a figure there would never be an end.
        IsDone = isLoop || Actor.Rig.Rig.IsEmpty;
    }

    protected override void OnExecute() => IsDone = Actor.Rig.Current is { IsComplete: true };
}

/// <summary>The last task of a tree: another state begins.</summary>
public sealed class SetStateTask(StateType state) : BaseTask
{
    protected override void OnInit() => IsDone = true;
    protected override void OnExitSuccess() => Actor.State.Set(state);
}
