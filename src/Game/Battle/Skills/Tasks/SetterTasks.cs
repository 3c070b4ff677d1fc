namespace Brindlemoor.Game.Battle;

/// <summary>Holds the fighter where he is, or lets him go. A stopped skill lets him go.</summary>
public sealed class SetLockMovement : SkillTask
{
    internal bool _lock;

    protected override void OnBegin()
    {
        base.OnBegin();
        _agent.MovementEngine.SetLock(_lock);
        IsCompleted = true;
    }

    protected override void Interrupt()
    {
        if (_agent != null) _agent.MovementEngine.SetLock(false);
    }
}

/// <summary>Makes the fighter invincible, or not. A stopped skill leaves him vulnerable.</summary>
public sealed class SetInvincible : SkillTask
{
    internal bool _invincible;

    protected override void OnBegin()
    {
        base.OnBegin();
        _agent.HealthEngine.Invincible = _invincible;
        IsCompleted = true;
    }

    protected override void Interrupt()
    {
        if (_agent != null) _agent.HealthEngine.Invincible = false;
    }
}

/// <summary>Switches objects of the skill on or off.</summary>
public sealed class SetActiveSceneObjectsTask : Task
{
    internal bool _active;
    internal SceneObject[] _sceneObjects = [];

    protected override void OnBegin()
    {
        foreach (var thing in _sceneObjects) thing.Active = _active;
        IsCompleted = true;
    }
}

/// <summary>Keeps something on whom the fighter fights, as long as the step runs.</summary>
public sealed class SetPositionAtTarget : SkillTask
{
    internal Transform _transform = null!;
    internal Vector3 _offset;

    protected override void OnBegin()
    {
        base.OnBegin();
        Place();
        IsCompleted = true;
    }

    protected override void OnRun() => Place();

    void Place()
    {
        if (Target is { } target) _transform.Position = target.Transform.Position + _offset;
    }
}

/// <summary>Keeps something turned to whom the fighter fights, as long as the step runs.</summary>
public sealed class SetRotationToTargetTask : SkillTask
{
    internal Transform _transform = null!;

    protected override void OnBegin()
    {
        base.OnBegin();
        Turn();
        IsCompleted = true;
    }

    protected override void OnRun() => Turn();

    void Turn()
    {
        if (Target is { } target) _transform.LookAt2D(target.Transform.Position - _agent.Transform.Position);
    }
}

/// <summary>Turns something.</summary>
public sealed class SetRotationTask : Task
{
    internal Vector3 _angle;
    internal Transform _trans = null!;

    protected override void OnBegin()
    {
        _trans.LocalEuler = _angle;
        IsCompleted = true;
    }
}

/// <summary>Makes something larger or smaller, at once or over a while.</summary>
public sealed class SetScaleTask : Task
{
    internal Transform _transform = null!;
    internal Vector3 _scale = Vector3.One;
    internal float _duration;
    Vector3 _from;
    float _timer;

    protected override void OnBegin()
    {
        (_from, _timer) = (_transform.LocalScale, 0);
        if (_duration <= 0) Finish();
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        _timer += Time.FixedDelta;
        if (_timer >= _duration) Finish();
        else _transform.LocalScale = Vector3.Lerp(_from, _scale, _timer / _duration);
    }

    void Finish()
    {
        _transform.LocalScale = _scale;
        IsCompleted = true;
    }
}

/// <summary>Lets time pass.</summary>
public sealed class WaitForSecondsTask : Task
{
    internal float _duration;
    internal Action? _callBack;
    StepTimer _timer;

    public float Duration => _duration;

    protected override void OnBegin() => _timer = default;

    protected override void OnRun()
    {
        if (IsCompleted || !_timer.Passes(_duration)) return;
        IsCompleted = true;
        _callBack?.Invoke();
    }
}

/// <summary>Waits twice as long as an effect lasts.</summary>
public sealed class WaitParticleCompleteTask : Task
{
    internal Particles _particle = null!;
    StepTimer _timer;

    protected override void OnBegin() => _timer = default;

    protected override void OnRun()
    {
        if (!IsCompleted) IsCompleted = _timer.Passes(2 * _particle.Duration);
    }
}
