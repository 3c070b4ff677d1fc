namespace Brindlemoor.Game;

/// <summary>Everybody concerned hears when somebody lies on the ground, and when he gets up.</summary>
public sealed class ExhaustedWorkerTask(Func<Actor, BaseTask> resource) : BaseActivityTask(StateType.Exhausted, resource)
{
    protected override void OnInit()
    {
        base.OnInit();
        ((WorkerActor)Actor).TellExhausted(true);
    }

    protected override void OnExit()
    {
        base.OnExit();
        ((WorkerActor)Actor).TellExhausted(false);
    }
}

/// <summary>A villager is lost to the cold. Somebody else will come for his bed.</summary>
public sealed class DestroyWorkerTask : BaseTask<WorkerActor>
{
    SOWorker _data = null!;

    protected override void OnInit()
    {
        var worker = Role;
        var cause = worker.Save.ExhaustedProcess.Type;
        worker.Die();
        _data.Remove(worker);
        this.PostEvent(EventID.WorkerDead, cause);
        SOWorkerSpawn.Instance?.Respawn(worker.Save.Id);
        IsDone = true;
        Pool.Shared.Despawn(worker.Object);
    }
}
