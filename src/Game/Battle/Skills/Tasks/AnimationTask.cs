namespace Brindlemoor.Game.Battle;

/// <summary>
/// Acts at a keyed moment of a movement of its fighter, as often as the movement has one, and is over with it. When something
/// else moves the fighter meanwhile, a stun above all, the rest is lost. Without a movement, or with a figure that doesn't know
/// it, it acts at once.
/// </summary>
public abstract class AnimationTask : SkillTask
{
    internal string _animationName = "";
    /// <summary>Raised before it acts.</summary>
    internal Action? _onAttack;
    /// <summary>Told every keyed moment, whichever it is.</summary>
    internal Action<string>? _onEvent;
    internal Action? _onComplete;

    // Kept, so that a blow makes no new one.
    readonly AnimationEventDelegate _onAnimationEvent;
    IAnimation? _animation;

    protected AnimationTask() => _onAnimationEvent = OnAnimationEvent;

    /// <summary>The moment at which it acts.</summary>
    protected internal abstract string EventName { get; }
    protected virtual bool Loops => false;

    protected abstract void Attack();
    /// <summary>Makes ready for the blow, before the movement begins.</summary>
    protected virtual void Prepare() { }

    protected virtual void BeginWithoutAnimation()
    {
        _onAttack?.Invoke();
        Attack();
        IsCompleted = true;
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        Prepare();
        if (_agent == null || !_agent.AnimationEngine.HasAnimation(_animationName))
        {
            BeginWithoutAnimation();
            return;
        }
        _animation = _agent.AnimationEngine;
        _animation.SubscribeEvent(_onAnimationEvent);
        // The last blow's movement may still be the figure's current one.
        _animation.Play(_animationName, Loops, restart: true);
    }

    protected override void OnRun()
    {
        if (IsCompleted || _animation is not { } animation || animation.IsPlaying(_animationName) && !animation.IsCurrentAnimationComplete) return;
        IsCompleted = true;
        _onComplete?.Invoke();
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        _animation?.UnsubcribeEvent(_onAnimationEvent);
        _animation = null;
    }

    void OnAnimationEvent(AnimationTrack track, AnimationEvent e)
    {
        if (!IsRunning || track.Name != _animationName) return;
        _onEvent?.Invoke(e.Name);
        if (e.Name != EventName) return;
        _onAttack?.Invoke();
        Attack();
    }
}
