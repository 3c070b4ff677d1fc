namespace Brindlemoor.Game.Battle;

/// <summary>Brings something of a bullet in line with it when it starts.</summary>
public abstract class BehaviourAdapter : MonoEntity, IAdapter
{
    public abstract void Apply();
}

public interface IAdapter
{
    void Apply();
}

/// <summary>Base of the adapters that hand on what a bullet knows.</summary>
public abstract class BulletAdapter : BehaviourAdapter
{
    internal Bullet2D _bullet2D = null!;
}

/// <summary>Lets a dealer in the bullet's tree strike as hard as the bullet.</summary>
public sealed class BulletDamageDealerAdapter : BulletAdapter
{
    internal DamageDealer _damageDealer = null!;

    public override void Apply() => _damageDealer.CopyData(_bullet2D.Damage);
}

/// <summary>Lets a task on its own object touch whom the bullet may touch.</summary>
public sealed class BulletTargetMaskAdapter : BulletAdapter
{
    public override void Apply()
    {
        if (Get<ITargetMask>() is { } task) task.TargetMask = _bullet2D.TargetLayer;
    }
}

/// <summary>Lets a task act for the bullet's owner.</summary>
public sealed class SkillTaskBulletAdapter : BulletAdapter
{
    internal SkillTask _skillTask = null!;

    public override void Apply() => _skillTask.Agent = _bullet2D.Owner!;
}

/// <summary>Lets the bullet step a tree.</summary>
public sealed class TaskRunnerBulletAdapter : BulletAdapter
{
    internal TaskExecutor _taskExecutor = null!;

    public override void Apply() => _taskExecutor.TaskRunner = _bullet2D.TaskRunner;
}
