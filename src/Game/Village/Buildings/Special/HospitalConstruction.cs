namespace Brindlemoor.Game;

/// <summary>
/// Takes in those whom the cold has felled. The nurse carries them to a bed, the doctor goes from one to the next. After a
/// restart whoever has a bed already lies in it.
/// </summary>
public sealed class HospitalConstruction : BaseConstruction
{
    readonly Queue<WorkerActor> _carrying = new();
    readonly List<WorkerActor> _cured = [];
    [Authored] internal HeroConstruction heroes = null!;

    /// <summary>Whom the doctor is with.</summary>
    public WorkerActor? CuredActive { get; private set; }
    public HeroActor? Doctor => heroes.Actors(0);
    public HeroActor? Nurse => heroes.Actors(1);

    /// <summary>Whoever has fallen still lies there to be seen; then the nurse fetches him.</summary>
    public bool IsNurseHeld
    {
        get;
        set
        {
            field = value;
            CheckCarrying();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        heroes.Joined += CheckStaff;
    }

    /// <summary>Keeps a bed for somebody and sends for him.</summary>
    public void Carrying(WorkerActor actor, int bed)
    {
        actor.GetWorkConstruction()?.RemoveActor(actor);
        InviteActor(actor, bed);
        _carrying.Enqueue(actor);
        CheckCarrying();
    }

    public void CheckCarrying()
    {
        if (IsNurseHeld || Nurse is not { State.Type: StateType.Idle } nurse || !_carrying.TryDequeue(out var patient)) return;
        Send(nurse, patient);
    }

    /// <summary>A patient lies in his bed.</summary>
    public void CarryingDone(WorkerActor actor)
    {
        actor.Place(Positions[actor.Save.WorkPosition].TranWork.Position.XY());
        if (Nurse is { } nurse) Release(nurse);
        if (!_cured.Contains(actor)) _cured.Add(actor);
        CheckCured();
    }

    public void CheckCured()
    {
        if (_cured.Count == 0) CuredActive = null;
        else if (Doctor is { State.Type: StateType.Idle } doctor) Send(doctor, CuredActive = _cured[0]);
    }

    public bool IsCured(WorkerActor actor) => _cured.Contains(actor);

    /// <summary>He is well and goes home.</summary>
    public void CuredDone(WorkerActor actor)
    {
        if (!_cured.Remove(actor)) return;
        actor.Save.ExhaustedProcess.SetTime(0);
        DataManager.Save.Worker.RemoveExhaustedTemperature(actor.Save.Id);
        RemoveActor(actor);
        if (CuredActive != actor || Doctor is not { } doctor) return;
        // He may still be on his way.
        doctor.State.Set(StateType.Idle);
        Release(doctor);
        CheckCured();
    }

    public override int InviteActor(Actor actor, int index)
    {
        var bed = base.InviteActor(actor, index);
        if (bed < 0) return bed;
        ((WorkerActor)actor).Save.InviteWork(Save.Id, bed);
        actor.Shared.SetShared(SharedKey.HospitalConstruction, this);
        actor.Shared.SetShared(SharedKey.WorkPosition, Positions[bed]);
        return bed;
    }

    public override void RemoveActor(Actor actor)
    {
        base.RemoveActor(actor);
        actor.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition)?.ActorLeft();
        ((WorkerActor)actor).Save.UnInviteWork();
        actor.Shared.Removed(SharedKey.WorkPosition);
        actor.Shared.Removed(SharedKey.HospitalConstruction);
    }

    void CheckStaff()
    {
        CheckCarrying();
        CheckCured();
    }

    void Send(HeroActor hero, WorkerActor patient)
    {
        hero.Shared.SetShared(SharedKey.WorkPosition, Positions[patient.Save.WorkPosition]);
        hero.Shared.SetShared(SharedKey.TargetActor, patient);
        hero.State.Set(StateType.Work);
    }

    static void Release(HeroActor hero)
    {
        hero.Shared.Removed(SharedKey.WorkPosition);
        hero.Shared.Removed(SharedKey.TargetActor);
    }
}
