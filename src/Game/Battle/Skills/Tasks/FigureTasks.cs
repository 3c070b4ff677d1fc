namespace Brindlemoor.Game.Battle;

/// <summary>Lets a figure of the skill move and hears of the movement's keyed moment.</summary>
public abstract class FigureTask : Task
{
    internal IFigure _skeletonAnimation = null!;
    internal string _animationName = "", _animationEventName = "";
    internal bool _animationLoop;
    /// <summary>Otherwise it begins the movement and is over.</summary>
    internal bool _waitingForComplete = true;
    internal Action? _onAnimationEventTrigger;

    readonly Action<Playing, string> _onSignalled;
    Skeleton? _heard;

    internal override bool CanEnd => !_waitingForComplete || !_animationLoop || _animationEventName.Length > 0;

    protected FigureTask() => _onSignalled = OnSignalled;

    protected override void OnBegin()
    {
        var skeleton = _skeletonAnimation.Skeleton;
        if (!_waitingForComplete)
        {
            skeleton.SetAnimation(_animationName, _animationLoop);
            IsCompleted = true;
        }
        if (_animationEventName.Length == 0) return;
        // The moment lies ahead only if a movement that has come to its end begins anew.
        if (skeleton.IsPlaying(_animationName) && skeleton.IsCurrentAnimationComplete()) skeleton.SetAnimation(_animationName, _animationLoop, force: true);
        _heard = skeleton;
        _heard.Signalled += _onSignalled;
    }

    protected override void OnEnd()
    {
        if (_heard is { } skeleton) skeleton.Signalled -= _onSignalled;
        _heard = null;
    }

    /// <summary>Keeps the movement going; true when it has come to its end.</summary>
    protected bool IsMovementOver()
    {
        var skeleton = _skeletonAnimation.Skeleton;
        return skeleton.EnsureSetAnimation(_animationName, _animationLoop) && _waitingForComplete && skeleton.IsCurrentAnimationComplete();
    }

    protected virtual void OnMoment() => _onAnimationEventTrigger?.Invoke();

    void OnSignalled(Playing playing, string moment)
    {
        if (IsRunning && moment == _animationEventName && playing.Name == _animationName) OnMoment();
    }
}

/// <summary>Plays a movement and is over with it, or at its keyed moment.</summary>
public sealed class PlayAnimationTask : FigureTask
{
    protected override void OnRun()
    {
        if (!IsCompleted && IsMovementOver()) IsCompleted = true;
    }

    protected override void OnMoment()
    {
        IsCompleted = true;
        base.OnMoment();
    }
}

/// <summary>Plays a movement and is over some time after it.</summary>
public sealed class PlayMultiAnimationTask : FigureTask
{
    /// <summary>So often the movement has to be found at its end.</summary>
    internal int _multiTrigger = 4;
    /// <summary>Seconds between two looks.</summary>
    internal float _periodTrigger = 0.4f;
    internal Action? _onCompleteAnimationTrigger;
    int _triggerCount;
    float _timer;

    protected override void OnBegin()
    {
        base.OnBegin();
        (_triggerCount, _timer) = (0, _periodTrigger);
    }

    protected override void OnRun()
    {
        _timer += Time.FixedDelta;
        if (IsCompleted || _timer < _periodTrigger) return;
        _timer = 0;
        if (!IsMovementOver() || ++_triggerCount < _multiTrigger) return;
        _onCompleteAnimationTrigger?.Invoke();
        IsCompleted = true;
    }
}

/// <summary>Switches the copies that a figure leaves behind it.</summary>
public sealed class SetActiveSkeletonGhosting : Task, IStopHandler
{
    internal AfterImage? _skeletonGhost;
    internal bool _active;

    public void OnStop() => Switch(false);

    protected override void OnBegin()
    {
        Switch(_active);
        IsCompleted = true;
    }

    void Switch(bool on)
    {
        if (_skeletonGhost != null) _skeletonGhost.Enabled = on;
    }
}

/// <summary>Changes how fast a figure moves; a stopped skill leaves it at its usual pace.</summary>
public sealed class SetAnimationTimeScale : Task, IStopHandler
{
    internal IFigure? _skeletonAnimation;
    internal float _timeScale;

    public void OnStop() => Set(1);

    protected override void OnBegin()
    {
        Set(_timeScale);
        IsCompleted = true;
    }

    void Set(float scale)
    {
        if (_skeletonAnimation.Exists()) _skeletonAnimation.Skeleton.TimeScale = scale;
    }
}
