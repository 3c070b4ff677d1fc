namespace Brindlemoor.Game;

/// <summary>
/// Plays steps one after another to bring a panel in or out: fades, sizes, sparks, pauses. Only pauses hold up the next step.
/// </summary>
public sealed class UIAnimationSequencer : MonoEntity
{
    /// <summary>Prepares and plays each time the object becomes active.</summary>
    internal bool _isEnable;
    internal UIAnimationSequencerAction[] _sequencerActions = [];
    readonly List<TaskHandle> _runs = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var step in _sequencerActions) step.Initialize(Object);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_isEnable) return;
        Init();
        InitializeShowSequence();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var run in _runs) run.Stop();
        _runs.Clear();
    }

    /// <summary>Puts everything into its state before the first step.</summary>
    public void Init()
    {
        foreach (var step in _sequencerActions) step.InitAction();
    }

    /// <summary>Begins a run, beside one that may still be going on.</summary>
    public void InitializeShowSequence()
    {
        _runs.RemoveAll(static run => !run.IsRunning);
        _runs.Add(Scheduler.Shared.Start(Run()));
    }

    IEnumerator<Wait> Run()
    {
        foreach (var step in _sequencerActions)
        {
            var part = step.ShowSequence(this);
            while (part.MoveNext()) yield return part.Current;
        }
    }
}

/// <summary>One step of a sequence.</summary>
public abstract class UIAnimationSequencerAction : MonoEntity
{
    public abstract IEnumerator<Wait> ShowSequence(UIAnimationSequencer sequencer);
    public virtual void Initialize(SceneObject owner) { }
    public virtual void InitAction() { }
    public virtual void Clear() { }
}

/// <summary>A step that lets a value glide.</summary>
public abstract class UIAnimationSequencerActionTween : UIAnimationSequencerAction
{
    /// <summary>Switched off, it stops on its way.</summary>
    internal bool _isDisable;
    /// <summary>Stands at its start from the beginning on.</summary>
    internal bool _isSetupAtShow;
    /// <summary>Runs while the game stands still.</summary>
    internal bool _isSetUpgrade;
    /// <summary>Isn't there before its turn.</summary>
    internal bool _hideOnInit;
    internal Ease _motionEase = Ease.Linear;
    internal Action? _completeMotionCallBack;

    public Tween? MotionTween { get; protected set; }

    public override void InitAction()
    {
        if (_isSetupAtShow) Begin();
        Object.Active = !_hideOnInit;
    }

    public override IEnumerator<Wait> ShowSequence(UIAnimationSequencer sequencer)
    {
        Object.Active = true;
        Begin();
        MotionTween = DoAnimationTween().SetEase(_motionEase).SetRealTime(_isSetUpgrade).OnComplete(() => _completeMotionCallBack?.Invoke());
        yield return Wait.Step;
    }

    public override void Clear() => MotionTween?.Kill();

    protected abstract Tween DoAnimationTween();
    /// <summary>Puts it at its start.</summary>
    protected virtual void Begin() { }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_isDisable) Clear();
    }
}

/// <summary>Fades a graphic.</summary>
public sealed class UIAnimationSequencerActionFade : UIAnimationSequencerActionTween
{
    internal Graphic _graphic = null!;
    internal float _startFadeValue, _endFadeValue, _duration;

    protected override void Begin() => _graphic.Color = _graphic.Color.WithAlpha(_startFadeValue);
    protected override Tween DoAnimationTween() => _graphic.TweenAlpha(_endFadeValue, _duration);
}

/// <summary>Grows or shrinks something.</summary>
public sealed class UIAnimationSequencerActionScaleObject : UIAnimationSequencerActionTween
{
    internal Transform _containMotion = null!;
    internal Vector3 _start = Vector3.Zero, _finish = Vector3.One;
    internal float _duration = 0.25f;

    protected override void Begin() => _containMotion.LocalScale = _start;

    protected override Tween DoAnimationTween()
    {
        MotionTween?.Kill();
        return _containMotion.TweenScale(_finish, _duration);
    }
}

/// <summary>Lets an effect burst.</summary>
public sealed class UIAnimationSequencerActionPlayParticle : UIAnimationSequencerAction
{
    internal Template<AutoDestroyObject> _particleTemplate = null!;
    internal SceneObject _container = null!;
    /// <summary>Switched off, it takes the effect with it.</summary>
    internal bool _isDisable;
    AutoDestroyObject? _particle;

    public override IEnumerator<Wait> ShowSequence(UIAnimationSequencer sequencer)
    {
        _particle = Pool.Shared.Spawn(_particleTemplate, _container).Get<AutoDestroyObject>();
        yield return Wait.Step;
    }

    public override void Clear()
    {
        if (_particle != null && _particle.IsExist) _particle.ForceDestroy();
        _particle = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_isDisable) Clear();
    }
}

/// <summary>A pause.</summary>
public sealed class UIAnimationSequencerActionWait : UIAnimationSequencerAction
{
    internal float _waitTime = 1;

    public override IEnumerator<Wait> ShowSequence(UIAnimationSequencer sequencer)
    {
        yield return Wait.For(_waitTime);
    }
}
