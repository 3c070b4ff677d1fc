/*
 * Drives a figure's skeleton for the agent and passes its start, completion and event signals on
 * to subscribers. Calls reach the skeleton through the Skeleton property, which notices when the
 * figure has a different one and attaches to it before use. Listeners are therefore kept here and
 * not on the skeleton, so they survive a reload. The time scale is kept here too, and pausing is
 * nothing but a scale of zero.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Plays the movements of the agent's figure, in the fight's own steps: a blow lands when it lands, at any frame rate.</summary>
public sealed class SkeletalAnimation : BaseEngine, IAnimation
{
    /// <summary>The nearest figure on the object or below it, unless the layout names one.</summary>
    internal Figure _figure = null!;

    readonly CallbackList<AnimationDelegate> _startCallbacks = new(), _completeCallbacks = new();
    readonly CallbackList<AnimationEventDelegate> _eventCallbacks = new();
    Skeleton? _heard;
    float _timeScale = 1, _cacheTimeScale;
    bool _isPaused;

    public string CurrentAnimationName => Skeleton.CurrentAnimation;
    /// <summary>
    /// Also true when nothing is playing, since a missing current animation doesn't match the
    /// pattern.
    /// </summary>
    public bool IsCurrentAnimationComplete => Skeleton.Current is not { IsComplete: false };
    public bool FlipX => Skeleton.FlipX;
    public bool FlipY => Skeleton.FlipY;
    public float TimeScale => _timeScale;

    /// <summary>The figure's skeleton; it gets a new one when it is loaded anew, and that one is heard as well.</summary>
    public Skeleton Skeleton
    {
        get
        {
            var skeleton = _figure.Skeleton;
            if (!ReferenceEquals(skeleton, _heard)) Hear(skeleton);
            return skeleton;
        }
    }

    protected override void OnInit()
    {
        if (_figure == null) _figure = GetInChildren<Figure>(true) ?? Object.AddComponent<Figure>();
        _figure.IsFixed = true;
        // Goes through the Skeleton property, so the first skeleton is already heard before
        // anything is played.
        SetTimeScale(1);
    }

    public bool HasAnimation(string animName) => Skeleton.Rig.HasAnimation(animName);
    public bool IsPlaying(string animName) => Skeleton.Current is not null && CurrentAnimationName == animName;

    public void Play(string animName, bool loop, bool restart) => EnsurePlay(animName, loop, restart);

    /// <summary>
    /// True means that the animation was already current and was left alone; the call that starts
    /// it returns false, as does a locked engine or an unknown name. AgentDieState relies on this:
    /// its first call starts the fall and yields false, so the completion of the animation before
    /// it isn't taken for the end of the fall.
    /// </summary>
    public bool EnsurePlay(string animName, bool loop, bool restart)
    {
        if (Locked || !HasAnimation(animName)) return false;
        if (!restart && IsPlaying(animName)) return true;
        // The skeleton lets a loop run on that is asked for again.
        if (restart && loop) Skeleton.Play(0, animName, loop, Skeleton.MixSeconds);
        else Skeleton.SetAnimation(animName, loop, force: true);
        return false;
    }

    public void SetTimeScale(float timeScale) => Skeleton.TimeScale = _timeScale = timeScale;

    public void Pause()
    {
        if (_isPaused) return;
        _isPaused = true;
        // Saved before the scale becomes zero. The guard above keeps a second pause from saving
        // that zero, which would leave the figure frozen after Resume.
        _cacheTimeScale = _timeScale;
        SetTimeScale(0);
    }

    public void Resume()
    {
        if (!_isPaused) return;
        _isPaused = false;
        SetTimeScale(_cacheTimeScale);
    }

    public void Stop() => Skeleton.Reset();
    public void SetSkin(string skinName) => Skeleton.SetSkin(skinName);
    public void SetFlipX(bool flip) => Skeleton.FlipX = flip;
    public void SetFlipY(bool flip) => Skeleton.FlipY = flip;

    public void SubscribeStart(AnimationDelegate listener) => _startCallbacks.Add(listener);
    public void UnsubcribeStart(AnimationDelegate listener) => _startCallbacks.Remove(listener);
    public void SubscribeComplete(AnimationDelegate listener) => _completeCallbacks.Add(listener);
    public void UnsubcribeComplete(AnimationDelegate listener) => _completeCallbacks.Remove(listener);
    public void SubscribeEvent(AnimationEventDelegate listener) => _eventCallbacks.Add(listener);
    public void UnsubcribeEvent(AnimationEventDelegate listener) => _eventCallbacks.Remove(listener);

    void Hear(Skeleton skeleton)
    {
        _heard = skeleton;
        // A skeleton that arrives during a pause takes over the zero scale and stands still as
        // well.
        skeleton.TimeScale = _timeScale;
        skeleton.Started += playing => Tell(_startCallbacks, playing);
        skeleton.Completed += playing => Tell(_completeCallbacks, playing);
        // A static lambda can't capture anything, so track and event travel together in one tuple.
        skeleton.Signalled += (playing, name) => _eventCallbacks.Call((new AnimationTrack(playing.Name), new AnimationEvent(name)), static (listener, e) => listener(e.Item1, e.Item2));
    }

    static void Tell(CallbackList<AnimationDelegate> listeners, Playing playing) =>
        listeners.Call(new AnimationTrack(playing.Name), static (listener, track) => listener(track));
}
