/*
 * Governs the life of a skill: when it may be cast, how its cooldown counts and how a run begins
 * and ends. Init must come first, as it sets the Agent and may start a cooldown; Execute then
 * belongs to the fixed step, since it adds Time.FixedDelta to the timer. A run ends through
 * IsExecuting, whose setter calls OnExit. TreeSkill ties that run to a TaskExecutor: the tree's
 * completion ends the run, and ending the run from elsewhere stops the tree.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>A skill with its cooldown. What it does is up to those that derive from it; a plain one runs until somebody ends it.</summary>
public class Skill : MonoEntity, ISkill
{
    internal int _id = -1;
    internal int _priority;
    internal bool _isLocked, _ignore, _isPassive, _autoCast;
    internal bool _interruptible = true;
    internal float _cooldown;
    /// <summary>Seconds of the first cooldown that have gone by when it begins.</summary>
    internal float _startingCooldown;
    internal string _castingAnimation = "";
    internal float _castingRange;
    /// <summary>While it runs and can't be interrupted, its caster is busy.</summary>
    internal bool _lockOtherSkills = true;
    /// <summary>One of its tasks says when it counts as cast, or when its cooldown begins.</summary>
    internal bool _invokeCastingSkillManually, _startCooldownManually;
    /// <summary>Told the share of the cooldown that has gone by.</summary>
    internal Action<float>? _onCooldown;
    internal Action? _onCooldownComplete, _onCasting, _onExit, _onInterrupt;

    /// <summary>
    /// Counts upwards, from 0 to _cooldown.
    /// </summary>
    float _cooldownTimer;
    bool _isCooldown, _isExecuting, _castNoCooldown;

    public int Id => _id;
    public int Priority => _priority;
    public bool Ignore { get => _ignore; set => _ignore = value; }
    public bool Interruptible { get => _interruptible; set => _interruptible = value; }
    public float Cooldown { get => _cooldown; set => _cooldown = value; }
    public bool AutoCast { get => _autoCast; set => _autoCast = value; }
    public bool IsLocked { get => _isLocked; set => _isLocked = value; }
    public bool IsCooldown => _isCooldown;
    public string CastingAnimation => _castingAnimation;
    public float CastingRange => _castingRange;
    public bool InvokeCastingSkillManually { get => _invokeCastingSkillManually; set => _invokeCastingSkillManually = value; }
    public bool StartCooldownManually { get => _startCooldownManually; set => _startCooldownManually = value; }
    public bool LockOtherSkill { get => _lockOtherSkills; set => _lockOtherSkills = value; }
    public bool IsCooldownTimerRunning { get; private set; } = true;
    public bool IsPassive { get => _isPassive; set => _isPassive = value; }
    /// <summary>
    /// Tells something only while IsCooldown is true: a ready skill has its timer at 0, so one with
    /// a cooldown of 8 gives 8 here.
    /// </summary>
    public float RemainingCooldownTime => Clamp(_cooldown - _cooldownTimer);
    public bool CanCast => !_isLocked && !_isCooldown && !_isExecuting;
    public Agent Agent { get; private set; } = null!;
    public Action? OnCastingEvent { get => _onCasting; set => _onCasting = value; }
    public Action? OnExitEvent { get => _onExit; set => _onExit = value; }

    public float StartingCooldown
    {
        get => _startingCooldown;
        // The value is time gone by, not time left: with a cooldown of 10, a value of 4 leaves 6
        // seconds. Cooldown has to be set before, because Clamp cuts the value to it.
        set
        {
            (_isCooldown, _cooldownTimer) = (true, Clamp(value));
            _startingCooldown = 0;
        }
    }

    public bool CastNoCooldown
    {
        get => _castNoCooldown;
        // Setting it also ends the present cooldown. The flag then spares one cooldown and is used
        // up by the next StartCooldown or Reset.
        set
        {
            _castNoCooldown = value;
            if (value) ResetCooldown();
        }
    }

    public bool IsExecuting
    {
        get => _isExecuting;
        set
        {
            // OnExit runs while the field is still true, so a listener that calls Cast from there
            // is refused by CanCast.
            if (_isExecuting && !value) OnExit();
            _isExecuting = value;
        }
    }

    public void Init(Agent agent)
    {
        Agent = agent;
        if (_startingCooldown > 0) StartCooldown();
        OnInit();
    }

    public void Execute()
    {
        // The cooldown goes on during a run, and CanCast needs both to be over: with a cooldown of
        // 5 and a run of 7 seconds, the next cast has to wait for 7.
        if (_isCooldown) CountCooldown();
        if (_isExecuting) OnExecuting();
    }

    public void Cast()
    {
        if (!CanCast) return;
        if (!_invokeCastingSkillManually) _onCasting?.Invoke();
        if (!_startCooldownManually) StartCooldown();
        // Must be true before OnCasting: a tree that completes within RunTask sets IsExecuting to
        // false at once, and set afterwards this would leave the skill running for good.
        _isExecuting = true;
        OnCasting();
    }

    public void InvokeCastingSkill() => _onCasting?.Invoke();
    public void SetActiveCooldownTimer(bool active) => IsCooldownTimerRunning = active;
    /// <summary>
    /// Reaching the end here tells nobody yet; the next Execute completes the cooldown and calls
    /// the listeners.
    /// </summary>
    public void FasterCooldown(float duration) => _cooldownTimer = Clamp(_cooldownTimer + duration);
    public void ResetCooldown() => (_isCooldown, _cooldownTimer) = (false, 0);

    public void StartCooldown()
    {
        if (!_castNoCooldown)
        {
            (_isCooldown, _cooldownTimer) = (true, Math.Max(0, _startingCooldown));
            _startingCooldown = 0;
        }
        _castNoCooldown = false;
    }

    /// <summary>Ends it and lets it begin a full cooldown.</summary>
    public virtual void Reset()
    {
        IsExecuting = false;
        // A pending CastNoCooldown leaves the cooldown as it stands.
        if (!_castNoCooldown) (_isCooldown, _cooldownTimer) = (true, 0);
        _castNoCooldown = false;
    }

    public virtual void Stop()
    {
        // Told before the run ends, and also when none is going on. The cooldown stays untouched.
        _onInterrupt?.Invoke();
        IsExecuting = false;
    }

    protected virtual void OnInit() { }
    protected virtual void OnCooldownComplete() { }
    protected virtual void OnCasting() { }
    protected virtual void OnExecuting() { }
    protected virtual void OnExit() => _onExit?.Invoke();

    void CountCooldown()
    {
        if (IsCooldownTimerRunning)
        {
            _cooldownTimer += Time.FixedDelta;
            // The last share can exceed 1: a cooldown of 0.05 in steps of 0.02 ends at 0.06, which
            // gives 1.2.
            _onCooldown?.Invoke(_cooldown > 0 ? _cooldownTimer / _cooldown : 1);
        }
        if (_cooldownTimer < _cooldown) return;
        // Has to precede the callbacks: they may cast again, and a later reset would wipe out the
        // cooldown which that cast began.
        ResetCooldown();
        _onCooldownComplete?.Invoke();
        OnCooldownComplete();
    }

    /// <summary>
    /// The inner Max keeps a negative cooldown from making Math.Clamp throw.
    /// </summary>
    float Clamp(float seconds) => Math.Clamp(seconds, 0, Math.Max(0, _cooldown));
}

/// <summary>A skill whose body is a tree of tasks: it is over when the tree is.</summary>
public abstract class TreeSkill : Skill
{
    protected TaskExecutor? _taskExecutor;
    IStopHandler[] _stopHandlers = [];

    public Task? CurrentTask => _taskExecutor == null ? null : _taskExecutor.CurrentTask;
    public Task[] Tasks => _taskExecutor == null ? [] : _taskExecutor.Tasks;

    public override void Reset()
    {
        base.Reset();
        StopTree();
    }

    public override void Stop()
    {
        base.Stop();
        TellStopped();
        // OnExit has stopped the tree only if the skill was executing; this reaches it in the
        // other case too.
        StopTree();
    }

    protected override void OnInit()
    {
        _stopHandlers = [.. GetAllInChildren<IStopHandler>(inactive: true)];
        _taskExecutor = Get<TaskExecutor>();
        if (_taskExecutor == null) return;
        _taskExecutor.TaskRunner = Agent.GetEngine<ITaskRunner>();
        // Each Init subscribes once more while OnDestroyed removes one, so a skill is to be
        // initialised once.
        _taskExecutor.OnComplete += OnTreeStopped;
    }

    protected override void OnDestroyed()
    {
        if (_taskExecutor != null) _taskExecutor.OnComplete -= OnTreeStopped;
    }

    protected override void OnExit()
    {
        base.OnExit();
        StopTree();
    }

    protected abstract void OnTreeStopped();

    protected void TellStopped()
    {
        foreach (var handler in _stopHandlers) handler.OnStop();
    }

    protected void StopTree()
    {
        if (_taskExecutor != null) _taskExecutor.StopTask();
    }
}

/// <summary>The usual skill: one run of its tree a cast.</summary>
public class SkillMultiTask : TreeSkill
{
    protected override void OnCasting()
    {
        // Without a TaskExecutor nothing here ends the run; it lasts until Stop, Reset or
        // IsExecuting does.
        if (_taskExecutor != null) _taskExecutor.RunTask();
    }

    protected override void OnTreeStopped() => IsExecuting = false;
}

/// <summary>The same, but no skill of a better priority cuts it short.</summary>
public sealed class ManuallyTask : SkillMultiTask;

/// <summary>Casts itself, at the beginning and after each cooldown, and keeps nobody from anything.</summary>
public sealed class SkillPassive : Skill
{
    protected override void OnInit()
    {
        (_isPassive, _autoCast, _lockOtherSkills) = (true, true, false);
        // Refused if Init has just begun a starting cooldown; the first cast then comes when that
        // is over.
        Cast();
    }

    protected override void OnCooldownComplete()
    {
        // With a cooldown of 0 it is cast once, not again at each step. The earlier run must have
        // ended, or CanCast refuses.
        if (_cooldown > 0) Cast();
    }
}
