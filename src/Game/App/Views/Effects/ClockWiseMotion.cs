namespace Brindlemoor.Game;

/// <summary>A movement of some content that is repeated after a pause until somebody stops it; then all is as it was.</summary>
public abstract class RepeatedMotion : MonoEntity
{
    internal RectTransform _content = null!;
    internal float _delayPerTurn;
    bool _isPlay, _isInit;
    Tween? _sequence;

    public void Play()
    {
        if (!_isInit) ReadRest();
        _isInit = true;
        if (_isPlay) return;
        _isPlay = true;
        _sequence?.Kill();
        var turn = Tweens.Sequence(this);
        Fill(turn);
        _sequence = turn.SetLoops(-1).SetDelay(_delayPerTurn);
    }

    public void Play(bool isPlay)
    {
        if (isPlay) Play();
        else Stop();
    }

    public void Stop()
    {
        _sequence?.Kill();
        if (_isInit && !_content.Object.IsDestroyed)
        {
            Rest();
            Tweens.Kill(_content);
        }
        _isPlay = false;
    }

    /// <summary>Remembers how the content stands, at the first play.</summary>
    protected abstract void ReadRest();
    protected abstract void Rest();
    /// <summary>Adds the steps of one turn.</summary>
    protected abstract void Fill(Sequence turn);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }
}

/// <summary>Swings to and fro, so many times a turn.</summary>
public class ClockWiseMotion : RepeatedMotion
{
    internal float _duration = 0.1f;
    internal int _angle = 8, _numberLoop = 2;
    float _localRotation;

    protected override void ReadRest() => _localRotation = _content.Angle;
    protected override void Rest() => _content.Angle = _localRotation;

    protected override void Fill(Sequence turn)
    {
        for (var i = 0; i < _numberLoop; i++) turn.Append(Turn(_localRotation + _angle)).Append(Turn(_localRotation - _angle));
        turn.Append(Turn(_localRotation));
    }

    Tween Turn(float to) => _content.TweenTurn(to, _duration).SetEase(Ease.Linear);
}

/// <summary>The same under the name by which layouts of rising things know it.</summary>
public sealed class PositionUpLoopMotion : ClockWiseMotion;

/// <summary>Hops like something that can't wait: squash, up, down, squash.</summary>
public sealed class JumpButtonMotion : RepeatedMotion
{
    const float Back = 0.1f;

    internal bool _isPlayOnEnable;
    internal float _durationFirstScale = 0.1f, _durationJumpUp = 0.18f, _forceJump = 36, _durationJumpDown = 0.2f, _durationSecondScale = 0.08f;
    internal Vector3 _firstScale = new(1.12f, 0.86f, 1), _secondScale = new(1.1f, 0.9f, 1);
    internal Ease _easeJumpDown = Ease.InQuad, _easeScaleEnd = Ease.OutBack;
    Vector3 _localScale;
    Vector2 _localPosition;

    public void Test()
    {
        Stop();
        Play();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isPlayOnEnable) Play();
    }

    protected override void ReadRest() => (_localScale, _localPosition) = (_content.LocalScale, _content.AnchoredPosition);
    protected override void Rest() => (_content.LocalScale, _content.AnchoredPosition) = (_localScale, _localPosition);

    protected override void Fill(Sequence turn) => turn
        .Append(Scale(_firstScale, _durationFirstScale)).Append(Scale(_localScale, Back))
        .Append(Move(_forceJump, _durationJumpUp, Ease.Linear)).Append(Move(0, _durationJumpDown, _easeJumpDown))
        .Append(Scale(_secondScale, _durationSecondScale)).Append(Scale(_localScale, Back).SetEase(_easeScaleEnd));

    Tween Scale(Vector3 to, float seconds) => _content.TweenScale(to, seconds).SetEase(Ease.Linear);
    Tween Move(float up, float seconds, Ease ease) => _content.TweenAnchored(_localPosition + new Vector2(0, up), seconds).SetEase(ease);
}
