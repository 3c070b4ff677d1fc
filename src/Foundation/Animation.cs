/*
 * Moves an animation from its start to its end by advancing one time value. AnimationPlayer keeps
 * that value within the animation's duration and hands it to the animation at every change.
 * PlayAsync and Play both set up a player through Begin and leave the stepping to RunAsync, which
 * updates it once a frame with the real time that has passed.
 */
namespace Brindlemoor.Foundation;

/// <summary>Something that can show itself at any of its moments.</summary>
public interface IAnimation
{
    float Duration { get; }
    void SetTime(float time);
}

public interface IUpdatable
{
    void Update(float deltaTime);
}

/// <summary>Where one animation stands. Whoever runs it goes on while it plays.</summary>
public class AnimationPlayer : IUpdatable
{
    public AnimationPlayer(IAnimation animation)
    {
        Animation = animation;
        SetTime(0);
    }

    public IAnimation Animation { get; }
    public bool IsPlaying { get; private set; }
    public float Time { get; private set; }
    public bool IsFinished => Time >= Animation.Duration;

    public void Play() => IsPlaying = true;
    public void Stop() => IsPlaying = false;

    public void Reset()
    {
        Stop();
        SetTime(0);
    }

    public void SetTime(float time)
    {
        var duration = Animation.Duration;
        // With a duration of 2, a step from 1.9 by 0.25 lands on 2 instead of 2.15, and reaching
        // it ends the playing.
        time = Math.Max(0, Math.Min(duration, time));
        Animation.SetTime(time);
        if (time >= duration) IsPlaying = false;
        Time = time;
    }

    public virtual void Update(float deltaTime)
    {
        if (IsPlaying) SetTime(Time + deltaTime);
    }
}

/// <summary>Plays animations to their end in real time, telling how far they are from 0 to 1.</summary>
public static class AnimationExtensions
{
    public static Task PlayAsync(this IAnimation self, IProgress<float>? progress = null) => Begin(self, progress).RunAsync(progress, default);

    /// <summary>The same without waiting for it.</summary>
    public static AnimationPlayer Play(this IAnimation self, IProgress<float>? progress = null, CancellationToken cancellationToken = default)
    {
        var player = Begin(self, progress);
        _ = player.RunAsync(progress, cancellationToken);
        return player;
    }

    public static async Task RunAsync(this AnimationPlayer player, IProgress<float>? progress, CancellationToken cancellationToken)
    {
        // Stop only holds the player: the loop keeps waiting, and Play lets it go on. A cancelled
        // wait throws out of the loop and leaves the player at its last time. A duration of 0
        // counts as finished at once, so nothing is divided by it.
        while (!player.IsFinished)
        {
            await Waits.Frames(1, cancellationToken);
            player.Update(Time.RealDelta);
            progress?.Report(player.Time / player.Animation.Duration);
        }
    }

    static AnimationPlayer Begin(IAnimation animation, IProgress<float>? progress)
    {
        var player = new AnimationPlayer(animation);
        progress?.Report(0);
        player.Play();
        return player;
    }
}
