namespace Brindlemoor.Game.Battle;

/// <summary>The animation that a notice is about.</summary>
public readonly record struct AnimationTrack(string Name);

/// <summary>A named moment of an animation ("attack").</summary>
public readonly record struct AnimationEvent(string Name);

public delegate void AnimationDelegate(AnimationTrack track);
public delegate void AnimationEventDelegate(AnimationTrack track, AnimationEvent e);

/// <summary>The one door through which a fight plays an agent's animations and hears of their moments.</summary>
public interface IAnimation : IEngine
{
    /// <summary>What plays, or played last; empty before the first.</summary>
    string? CurrentAnimationName { get; }
    /// <summary>Also true before anything played.</summary>
    bool IsCurrentAnimationComplete { get; }
    bool FlipX { get; }
    bool FlipY { get; }
    float TimeScale { get; }

    void SetFlipX(bool flip);
    void SetFlipY(bool flip);
    void SetTimeScale(float timeScale);

    void SubscribeStart(AnimationDelegate listener);
    void UnsubcribeStart(AnimationDelegate listener);
    void SubscribeComplete(AnimationDelegate listener);
    void UnsubcribeComplete(AnimationDelegate listener);
    void SubscribeEvent(AnimationEventDelegate listener);
    void UnsubcribeEvent(AnimationEventDelegate listener);

    bool HasAnimation(string animName);
    bool IsPlaying(string animName);
    void Play(string animName, bool loop, bool restart = false);
    /// <summary>Plays it unless it does already, which alone is answered with true: so a caller can ask on every step.</summary>
    bool EnsurePlay(string animName, bool loop, bool restart = false);
    void Pause();
    void Resume();
    /// <summary>Ends everything that plays and stands at rest.</summary>
    void Stop();
    void SetSkin(string skinName);
}

public sealed class NullAnimation : NullEngine, IAnimation
{
    public string? CurrentAnimationName => null;
    public bool IsCurrentAnimationComplete => false;
    public bool FlipX => false;
    public bool FlipY => false;
    public float TimeScale => 0;

    public void SetFlipX(bool flip) { }
    public void SetFlipY(bool flip) { }
    public void SetTimeScale(float timeScale) { }
    public void SubscribeStart(AnimationDelegate listener) { }
    public void UnsubcribeStart(AnimationDelegate listener) { }
    public void SubscribeComplete(AnimationDelegate listener) { }
    public void UnsubcribeComplete(AnimationDelegate listener) { }
    public void SubscribeEvent(AnimationEventDelegate listener) { }
    public void UnsubcribeEvent(AnimationEventDelegate listener) { }
    public bool HasAnimation(string animName) => false;
    public bool IsPlaying(string animName) => false;
    public void Play(string animName, bool loop, bool restart) { }
    public bool EnsurePlay(string animName, bool loop, bool restart) => false;
    public void Pause() { }
    public void Resume() { }
    public void Stop() { }
    public void SetSkin(string skinName) { }
}
