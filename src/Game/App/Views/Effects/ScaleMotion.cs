namespace Brindlemoor.Game;

/// <summary>How long a pulse goes on.</summary>
public enum CheckType { Time = 0, Forever = 1 }

/// <summary>Pulses between two sizes, to draw the eye to a button or a good: so many times, or without end.</summary>
public sealed class ScaleMotion : MonoEntity
{
    internal CheckType check = CheckType.Time;
    /// <summary>Pulses each time the object becomes active.</summary>
    internal bool enable = true;
    /// <summary>Switched off, it stands at its large size.</summary>
    internal bool _isDisable = true;
    internal bool _isEnableClear = true;
    /// <summary>How often it grows.</summary>
    internal int count = 1;
    internal Vector3 start = Vector3.Zero, finish = Vector3.One;
    internal float duration = 0.25f;
    internal bool _startWithFinish;
    int _c;
    Tween? _tw1, _tw2;

    public Vector3 StartSize { set => start = value; }
    public int Count { set => count = value; }
    public bool Enable { set => enable = value; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isEnableClear) Clear();
        if (enable) Grow();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!_isDisable) return;
        Clear();
        ForceSize();
    }

    public void Enter()
    {
        Clear();
        if (_startWithFinish) Shrink();
        else Grow();
    }

    /// <summary>Stops it at the size that it has.</summary>
    public void Clear()
    {
        _c = 0;
        _tw1?.Kill();
        _tw2?.Kill();
    }

    public void ForceSize() => Transform.LocalScale = finish;

    public ScaleMotion Resize()
    {
        Transform.LocalScale = start;
        return this;
    }

    void Grow()
    {
        _tw1?.Kill();
        Resize();
        _tw1 = Transform.TweenScale(finish, duration).SetRealTime().OnComplete(Grown);
    }

    void Grown()
    {
        _c++;
        if (check == CheckType.Forever || _c < count) Shrink();
    }

    void Shrink()
    {
        ForceSize();
        _tw2?.Kill();
        _tw2 = Transform.TweenScale(start, duration).SetRealTime().OnComplete(Grow);
    }
}
