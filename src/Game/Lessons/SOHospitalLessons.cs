using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// Somebody faints in the hay and lies there while people talk about him. Then the player sees how he is carried to a bed. The
/// clock stands and nothing else begins until he is in it.
/// </summary>
public sealed class SOHospitalLessons : SOEntity
{
    const int Morning = 6;
    const double Frozen = 0.2;
    /// <summary>Seconds, should nobody carry him.</summary>
    const float Longest = SOLessons.LongestLook;
    const float BesideTalk = 2.2f;

    Event _evtTimeChange = null!;
    SOCamera _soCamera = null!;
    SOCameraDoMove _cameraDoMove = null!;
    SOCameraDoZoom _cameraDoZoom = null!;
    readonly TickData _tick = new();
    WorkerActor? _patient;
    float _watched;
    (int Hour, int Minute) _time;

    static TutorialManager Lessons => TutorialManager.Instance;
    static GameConfig Config => DataManager.Live.Config;
    static HospitalConstruction? Hospital => SOConstruction.Instance?.GetOnly(ConstructionType.Hospital) as HospitalConstruction;

    /// <summary>Somebody who works in the meadow by day, once there is a hospital. At mealtimes nobody faints.</summary>
    public static WorkerActor? FindPatient()
    {
        if (DataManager.Save.TimeModel.Model is not { Hour: >= Morning, State: StateType.Work } || Hospital is not { Save.Lock: false }
            || SOConstruction.Instance!.GetOnly(ConstructionType.GrassCutter) is not { } meadow) return null;
        foreach (var place in meadow.Positions)
            if (place is { IsRunning: true, Actor: WorkerActor worker }) return worker;
        return null;
    }

    /// <summary>Whoever has just met the nurse sees at once what he is there for. False when nobody can faint now.</summary>
    public static bool TryBegin()
    {
        if (!Lessons.ConditionInit(SomebodyFaints) || FindPatient() == null) return false;
        Lessons.Init(SomebodyFaints);
        return true;
    }

    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id != 1) return;
        Lessons.RegisterInit(SomebodyFaints, Begin).RegisterComplete(SomebodyFaints, SendNurse).RegisterInit(CarryHim, Carry).RegisterComplete(CarryHim, () => _tick.UnRegister());
        Hear(_evtTimeChange, HoldClock);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        _patient = null;
    }

    void Begin()
    {
        _patient = FindPatient();
        var now = DataManager.Save.TimeModel.Model!;
        _time = (now.Hour, now.Minute);
        Lessons.Speak(SomebodyFaints, Faces.NameOf(_patient));
        if (_patient == null) return;
        Hospital!.IsNurseHeld = true;
        Faint(_patient!);
        // People talk about him, below him.
        _cameraDoMove.Move(_patient.Transform.Position - new Vector3(0, BesideTalk, 0));
        _cameraDoZoom.Zoom(Config.Camera_ZoomFocusActor);
    }

    static void Faint(WorkerActor worker)
    {
        worker.Stat.SetStat(StatType.Temperature, Frozen);
        DataManager.Save.Worker.AddExhaustedTemperature(worker.Save.Id);
    }

    static void SendNurse()
    {
        if (Hospital is { } hospital) hospital.IsNurseHeld = false;
    }

    void HoldClock()
    {
        if (_patient != null && (Lessons.Save.CurTut == SomebodyFaints || Lessons.Save.CurTut == CarryHim)) DataManager.Save.TimeModel.SetTime(_time.Hour, _time.Minute);
    }

    void Carry()
    {
        if (_patient == null && (_patient = FindPatient()) != null) Faint(_patient!);
        if (_patient == null)
        {
            Lessons.GiveUp(CarryHim, "nobody works in the meadow");
            return;
        }
        Manager.UI?.ShowLock(LockType.Transparent).ShowSuggest("44_0", Faces.NameOf(_patient));
        _cameraDoMove.Move(_patient.Transform.Position);
        _cameraDoZoom.Zoom(Config.Camera_ZoomFocusActor);
        _watched = 0;
        _tick.Action = Follow;
        _tick.Register();
    }

    /// <summary>First he is seen lying there; then the camera goes with the nurse.</summary>
    void Follow()
    {
        _watched += Time.Delta;
        if (Hospital is not { } hospital || _watched > Longest || hospital.IsCured(_patient!))
        {
            _tick.UnRegister();
            Lessons.Next(CarryHim, 1);
            return;
        }
        if (_watched < Config.Tutorial_HospitalFocusActor) return;
        // Whoever has seen enough taps on.
        if (Manager.UI is { IsTalking: false } overlay) overlay.ShowNextStep();
        if (hospital.Nurse is not { } nurse || _soCamera.Camera == null) return;
        var camera = _soCamera.Camera!;
        var (from, to) = (camera.Transform.Position, nurse.Transform.Position);
        var (way, step) = (Vector3.Distance(from, to), Config.Tutorial_HospitalSpeedFocusNurse * Time.Delta);
        camera.Transform.Position = way <= step ? to : Vector3.Lerp(from, to, step / way);
    }
}
