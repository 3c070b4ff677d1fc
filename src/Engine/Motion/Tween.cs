using System.Runtime.CompilerServices;

namespace Brindlemoor.Engine;

/// <summary>
/// Something that runs over a time and then ends: a value on its way, or a sequence of them. It can be awaited: true when it
/// arrived, false when it was killed or what it moved has gone.
/// </summary>
public abstract class Tween
{
    // Both decide where in its time it stands after a frame or step; the clock is that of the moment of its start.
    double _clock = Time.Now, _elapsed;
    float _delay, _pace = 1;
    int _loops = 1;
    bool _yoyo, _realTime, _begun, _arrived;
    Ease _ease = Ease.OutQuad;
    Curve? _curve;
    Action? _onStart, _onComplete;
    Action<float>? _onUpdate;
    TaskCompletionSource<bool>? _end;

    private protected Tween(object? target, float seconds)
    {
        Target = target;
        Owner = target is Transform transform ? transform.Object : target as EngineObject;
        Seconds = Math.Max(0, seconds);
        Tweens.Shared.Add(this);
    }

    public bool IsRunning { get; private set; } = true;
    /// <summary>What it moves; <see cref="Tweens.Kill"/> finds it by this.</summary>
    public object? Target { get; }
    /// <summary>Whose end ends the tween too.</summary>
    internal EngineObject? Owner { get; private set; }
    /// <summary>Length of one pass.</summary>
    private protected float Seconds { get; set; }
    internal bool IsFixed { get; private set; }
    double Now => IsFixed ? Time.FixedNow : _realTime ? Time.RealNow : Time.Now;
    /// <summary>A sequence moves it.</summary>
    internal bool IsOwned { get; private set; }
    /// <summary>From the start to the end, all passes included; infinite when it never ends.</summary>
    internal float Length => (_delay + (_loops < 0 ? float.PositiveInfinity : Seconds * _loops)) / _pace;

    public Tween SetEase(Ease ease)
    {
        _ease = ease;
        _curve = null;
        return this;
    }

    /// <summary>Follows a curve of its own, whose last value is where it ends: 1 is the end value, 0 the start.</summary>
    public Tween SetEase(Curve curve)
    {
        _curve = curve;
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        _delay = Math.Max(0, seconds);
        return this;
    }

    /// <summary>How often it runs, -1 without end; each time from the start, or there and back.</summary>
    public Tween SetLoops(int count, bool yoyo = false)
    {
        _loops = count == 0 ? 1 : count;
        _yoyo = yoyo;
        return this;
    }

    /// <summary>Reads the time that was given as units a second, measured from where the value stands now.</summary>
    public Tween SetBySpeed()
    {
        Seconds = Seconds > 0 ? Way / Seconds : 0;
        return this;
    }

    /// <summary>Runs so many times as fast.</summary>
    public Tween SetPace(float pace)
    {
        _pace = pace;
        return this;
    }

    /// <summary>Runs on while the game stands still.</summary>
    public Tween SetRealTime(bool real = true)
    {
        if (_realTime == real) return this;
        _realTime = real;
        _clock = Now;
        return this;
    }

    /// <summary>Moves in fixed steps: what depends on it comes out the same at any frame rate.</summary>
    public Tween SetFixed()
    {
        IsFixed = true;
        _clock = Now;
        return this;
    }

    /// <summary>Ends without a word when the owner is destroyed.</summary>
    public Tween SetOwner(EngineObject owner)
    {
        Owner = owner;
        return this;
    }

    /// <summary>After the delay, before the first value.</summary>
    public Tween OnStart(Action action)
    {
        _onStart += action;
        return this;
    }

    /// <summary>After each value, with the share of the pass that has gone by; the last time with the end value.</summary>
    public Tween OnUpdate(Action<float> action)
    {
        _onUpdate += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        _onComplete += action;
        return this;
    }

    /// <summary>Leaps to so many seconds after its start, unless it is further. What lies between happens in the next frame.</summary>
    public void SkipTo(float seconds) => _elapsed = Math.Max(_elapsed, seconds);

    /// <summary>Stops it where it is, or at its end; only then is it told as complete.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsRunning) return;
        if (complete) Finish();
        else End(false);
    }

    public TaskAwaiter<bool> GetAwaiter()
    {
        // Whoever waits goes on after the frame's tweens, not in the middle of them.
        _end ??= new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        if (!IsRunning) _end.TrySetResult(_arrived);
        return _end.Task.GetAwaiter();
    }

    /// <summary>Takes it out of the frame: a sequence says from now on what its time is.</summary>
    internal void GiveTo(Tween sequence)
    {
        if (IsOwned) throw new InvalidOperationException("A tween has one place in one sequence.");
        if (float.IsInfinity(Length)) throw new InvalidOperationException("A sequence can't hold what never ends; let the sequence itself loop.");
        IsOwned = true;
        // One whose owner is gone ends; it isn't handed on.
        if (ReferenceEquals(Owner, null)) Owner = sequence.Owner;
    }

    internal void Run()
    {
        var now = Now;
        _elapsed += now - _clock;
        _clock = now;
        GoTo(_elapsed);
    }

    /// <summary>Puts it at a moment after its start.</summary>
    internal void GoTo(double time)
    {
        if (!IsRunning) return;
        if (Owner is { IsDestroyed: true })
        {
            End(false);
            return;
        }
        if (time * _pace < _delay) return;
        var after = time * _pace - _delay;
        // A hair of tolerance, as time is a sum of frames. Without a length it can only be at its end.
        if (Seconds <= 0 || _loops > 0 && after >= (double)Seconds * _loops - 1e-5)
        {
            Finish();
            return;
        }
        Start();
        if (!IsRunning) return;
        var pass = (int)Math.Min(after / Seconds, int.MaxValue);
        Place(pass, (float)(after - (double)pass * Seconds));
    }

    /// <summary>Back to before its start, for another pass of its sequence.</summary>
    internal void Rewind()
    {
        if (_begun) Show(0, 0, true);
        // One that was killed stays out.
        if (_arrived) IsRunning = true;
    }

    /// <summary>Shows a moment of a sequence that runs backwards; nobody is told.</summary>
    internal void ShowBack(double time)
    {
        if (!_begun) return;
        var after = Math.Clamp(time * _pace - _delay, 0, (double)Seconds * _loops);
        var pass = Seconds <= 0 ? 0 : Math.Min((int)(after / Seconds), _loops - 1);
        var inPass = (float)(after - (double)pass * Seconds);
        Show(pass, IsBack(pass) ? Seconds - inPass : inPass, true);
    }

    /// <summary>How far it has to go.</summary>
    private protected virtual float Way => throw new InvalidOperationException($"A {GetType().Name} has no speed.");
    /// <summary>Reads where it starts.</summary>
    private protected abstract void Begin();
    /// <summary>Shows a moment of a pass. Back: time runs towards the start.</summary>
    private protected abstract void Show(int pass, float seconds, bool back);
    /// <summary>It runs no more, whether it has arrived or not.</summary>
    private protected virtual void Ended() { }

    private protected float Eased(float seconds)
    {
        var share = Seconds <= 0 ? 1 : seconds / Seconds;
        return _curve is null ? _ease.At(share) : _curve.At(share);
    }

    void Start()
    {
        if (_begun) return;
        _begun = true;
        Begin();
        _onStart?.Invoke();
    }

    void Finish()
    {
        Start();
        if (!IsRunning) return;
        Place(Math.Max(0, _loops - 1), Seconds);
        // The update may have killed it.
        if (!IsRunning) return;
        End(true);
        _onComplete?.Invoke();
    }

    void Place(int pass, float seconds)
    {
        var back = IsBack(pass);
        Show(pass, back ? Seconds - seconds : seconds, back);
        _onUpdate?.Invoke(Seconds <= 0 ? 1 : seconds / Seconds);
    }

    void End(bool arrived)
    {
        IsRunning = false;
        _arrived = arrived;
        Ended();
        _end?.TrySetResult(arrived);
    }

    bool IsBack(int pass) => _yoyo && (pass & 1) == 1;
}

/// <summary>How values of a kind are mixed and measured.</summary>
sealed record Mixer<T>(Func<T, T, float, T> Mix, Func<T, T, float> Distance);

/// <summary>One value on its way from where it is to where it shall be.</summary>
sealed class ValueTween<TTarget, T> : Tween
{
    readonly TTarget _target;
    readonly Func<TTarget, T> _read;
    readonly Action<TTarget, T> _write;
    readonly Mixer<T> _mixer;
    readonly T _to;
    T _from = default!;

    public ValueTween(object? target, TTarget typed, Func<TTarget, T> read, Action<TTarget, T> write, Mixer<T> mixer, T to, float seconds) : base(target, seconds)
    {
        (_target, _read, _write, _mixer, _to) = (typed, read, write, mixer, to);
    }

    private protected override float Way => _mixer.Distance(_read(_target), _to);

    private protected override void Begin() => _from = _read(_target);

    private protected override void Show(int pass, float seconds, bool back)
    {
        var share = Eased(seconds);
        _write(_target, share == 1 ? _to : share == 0 ? _from : _mixer.Mix(_from, _to, share));
    }
}
