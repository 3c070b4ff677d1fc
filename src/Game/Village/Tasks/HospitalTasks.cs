/*
 * Brings a patient to a hospital bed and sees him through his stay. A hero runs CarryingTask and
 * CuredTask and finds the patient under SharedKey.TargetActor, while the patient himself runs
 * RecuperateTask. They meet through HospitalConstruction: the carrier reports his arrival with
 * CarryingDone, the patient his end with CuredDone, and CuredTask asks IsCured at each step.
 */
namespace Brindlemoor.Game;

/// <summary>Carries a patient in his arms to the bed that waits for him.</summary>
public sealed class CarryingTask() : MoveToPositionTask(Places.Work)
{
    /// <summary>Just before him, so that one sees who it is.</summary>
    static readonly Vector2 Arms = new(0.1f, -0.03f);

    WorkerActor _target = null!;
    HospitalConstruction? _hospital;

    protected override void OnInit()
    {
        _target = Actor.Shared.GetShared<WorkerActor>(SharedKey.TargetActor)!;
        _hospital = ((HeroActor)Actor).Construction as HospitalConstruction;
        _target.Rig.SetAnimation("DuocCong", true);
        // The fields above must be filled first: if the bed is within Distance (0.3), the base
        // calls Done at once, and that hands _target to the hospital.
        base.OnInit();
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        // The base may have arrived in this very call and handed the patient over through Done;
        // placing him now would pull him back into the arms.
        if (IsDone) return;
        _target.Place(Actor.Position + Arms with { X = Arms.X * (int)Actor.Movement.Direction });
        _target.Movement.Face(Actor.Movement.Direction);
    }

    protected override void OnExitSuccess()
    {
        base.OnExitSuccess();
        Actor.State.Set(StateType.Idle);
        if (_hospital != null) _hospital.CheckCarrying();
    }

    protected override void Done()
    {
        base.Done();
        if (_hospital != null) _hospital.CarryingDone(_target);
    }
}

/// <summary>Stays with a patient until he is well.</summary>
public sealed class CuredTask : BaseTask
{
    HospitalConstruction? _hospital;
    WorkerActor _target = null!;

    protected override void OnInit()
    {
        _hospital = ((HeroActor)Actor).Construction as HospitalConstruction;
        _target = Actor.Shared.GetShared<WorkerActor>(SharedKey.TargetActor)!;
        Actor.Movement.LookAt(_target.Position);
        Actor.Rig.SetAnimation("Idle", true);
    }

    /// <summary>
    /// He stays as long as IsCured answers true and leaves at the first false, or at once without a
    /// hospital.
    /// </summary>
    protected override void OnExecute() => IsDone = _hospital == null || !_hospital.IsCured(_target);

    protected override void OnExitSuccess()
    {
        Actor.State.Set(StateType.Idle);
        if (_hospital != null) _hospital.CheckCured();
    }
}

/// <summary>Gets warm in a bed of the hospital, faster while the doctor is there.</summary>
public sealed class RecuperateTask : BaseTask<WorkerActor>
{
    WorkPosition _bed = null!;
    HospitalConstruction _hospital = null!;
    double _timer;

    protected override void OnInit()
    {
        _hospital = Role.Shared.GetShared<HospitalConstruction>(SharedKey.HospitalConstruction)!;
        _bed = Role.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition)!;
        _bed.Enter();
        _timer = _bed.Save.TimeWorking;
        Role.Movement.Face(Direction.Left);
        Role.Rig.SetAnimation("Sleep", true);
    }

    protected override void OnExecute()
    {
        var data = _hospital.Data;
        var whole = data.GetBaseStat(StatType.TimeWork);
        // Progress is counted against whole, so length only sets the pace. With whole 60 and
        // length 30 a second counts as 2 and he is done after 30; with length 120 it counts as
        // 0.5. Warmth is divided by length too, so a full stay gives a hundredth of the stat
        // either way.
        var length = _hospital.CuredActive == Role ? data.GetStat(StatType.TimeWork) : whole * data.GetExtras(StatType.TimeWork);
        _timer += whole / length * Time.Delta;
        Role.Stat.ChangeStat(StatType.Temperature, data.GetStat(StatType.Temperature) * Time.Delta / (length * 100));
        _bed.Progress(_timer, whole, true);
        if (_timer < whole) return;
        _bed.Done(true);
        _hospital.CuredDone(Role);
        IsDone = true;
    }

    protected override void OnExit() => _bed.Exit();
}
