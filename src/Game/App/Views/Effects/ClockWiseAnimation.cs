/*
 * Swings an object to and fro around a resting angle, once or in repeated bursts. Enabling the
 * object calls Play if autoPlay is set, and disabling it calls Stop. Play first stops what runs
 * and sets the resting angle, then leaves the rest to StartRotate: the single form wiggles at
 * once, the looping one waits, then lets a tick start its wiggles.
 */
namespace Brindlemoor.Game;

/// <summary>A movement that goes on by itself while its object is there.</summary>
public abstract class LoopAnimation : MonoEntity
{
    internal bool autoPlay = true;

    public abstract void Play();
    public abstract void Stop();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (autoPlay) Play();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }
}

/// <summary>Wiggles like a bell that was struck.</summary>
public abstract class ClockWiseAnimation : LoopAnimation
{
    /// <summary>Between the second swing and the way back to rest.</summary>
    const float BeforeRest = 0.2f;

    internal float _defaultZ, _timeDo = 0.5f, _angle = 15;
    internal Ease _ease = Ease.InOutSine;
    Transform _rect = null!;
    Tween? _currentSeq;

    public float TimeDo => _timeDo;
    /// <summary>
    /// The looping form keeps its pause here, where Stop of the base class can kill it.
    /// </summary>
    public Tween? DelayTween { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        _rect = Transform;
    }

    public override void Play()
    {
        Stop();
        _rect.LocalAngle = _defaultZ;
        StartRotate();
    }

    public override void Stop()
    {
        DelayTween?.Kill();
        _currentSeq?.Kill();
    }

    protected abstract void StartRotate();

    protected void Rotate()
    {
        _rect.LocalAngle = _angle;
        // The times count from the start of the sequence: with _timeDo at 0.5 the swings begin at
        // 0, 0.5 and 0.7 seconds and the last ends at 1.2. The way back thus sets in while the
        // second swing still runs.
        _currentSeq = Tweens.Sequence(this).Insert(0, Swing(-_angle)).Insert(_timeDo, Swing(_angle)).Insert(_timeDo + BeforeRest, Swing(_defaultZ));
    }

    Tween Swing(float to) => _rect.TweenTurn(to, _timeDo).SetEase(_ease);
}

/// <summary>Wiggles once.</summary>
public sealed class ClockWiseOnceAnimation : ClockWiseAnimation
{
    protected override void StartRotate() => Rotate();
}

/// <summary>Wiggles a few times, pauses, and begins again.</summary>
public sealed class ClockWiseLoopAnimation : ClockWiseAnimation
{
    internal int multiple = 2;
    internal float delayVibrate = 4;
    readonly TickData _tickRotate = new();
    int _count;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Worked out once, at creation: 0.75 seconds for a _timeDo of 0.5. A later change of
        // _timeDo doesn't reach it.
        _tickRotate.Delay = _timeDo + 0.25f;
        _tickRotate.Action = Burst;
    }

    public override void Stop()
    {
        base.Stop();
        _tickRotate.UnRegister();
    }

    protected override void StartRotate() => Pause();

    void Pause() => DelayTween = Tweens.Wait(delayVibrate).SetOwner(this).OnComplete(BeginBurst);

    void BeginBurst()
    {
        // Each wiggle starts a pause of its own. With two in a burst, the first one's pause ends
        // first and leads here, and the second's is killed so that it can't start the count again.
        DelayTween?.Kill();
        _count = 0;
        _tickRotate.Register();
    }

    void Burst()
    {
        // With multiple at 2, two ticks wiggle and the third only ends the ticking.
        if (_count >= multiple)
        {
            _tickRotate.UnRegister();
            return;
        }
        _count++;
        Pause();
        Rotate();
    }
}
