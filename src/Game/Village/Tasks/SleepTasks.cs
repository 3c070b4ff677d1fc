/*
 * Restores villagers who lie down, by sleep in a bed or by recovery where they collapsed.
 * SleepTask has no step of its own: the village clock's event drives OnChangeTime, which fills the
 * bed's progress and the Physical stat until the night is done. RecoverTask instead counts down
 * the saved ExhaustedProcess at each step, and on leaving settles what the collapse costs and
 * which state follows.
 */
namespace Brindlemoor.Game;

/// <summary>Lies in bed until he has slept enough. The bed remembers how much of the night is done.</summary>
public sealed class SleepTask : BaseTask<WorkerActor>
{
    SOTimeManager _clock = null!;
    Event evtTimeChange = null!;
    readonly TickData _tickToast = new();
    BaseConstruction? _home;
    WorkPosition? _bed;
    double _timer;

    static GameConfig Config => DataManager.Live.Config;

    protected override void OnInit()
    {
        Role.Rig.SetAnimation("Sleep", true);
        Role.UI.SetLying(true);
        Role.Stat.ForceShowBar(StatType.Physical);
        _home = Role.GetGeneratorConstruction();
        _bed = Role.Shared.GetShared<WorkPosition>(SharedKey.SleepPosition);
        Role.Movement.Face(Direction.Left);
        // Who has no home lies down all the same; it does him no good.
        if (_home == null || _bed == null) return;
        Role.Place(_bed.TranWork.Position.XY());
        _bed.Enter();
        _timer = _bed.Save.TimeWorking;
        // Only someone with both home and bed gets this far, so the two handlers may use _home and
        // _bed without a null check. Without them nothing here sets IsDone.
        evtTimeChange.AddListener(OnChangeTime);
        (_tickToast.Segment, _tickToast.Delay, _tickToast.Action) = (Segment.RealtimeUpdate, Config.Activity_Physical_TimeToast, OnToastEffect);
        _tickToast.Register();
    }

    protected override void OnExit()
    {
        Role.Stat.KillForceShowBar(StatType.Physical);
        Role.UI.SetLying(false);
        evtTimeChange.RemoveListener(OnChangeTime);
        _tickToast.UnRegister();
        if (_bed != null) _bed.Exit();
    }

    void OnChangeTime()
    {
        // While the clock stands, nobody has slept his fill: he would work through the night that follows.
        if (IsDone || _clock.IsHeld) return;
        var (time, physical) = (_home!.Data.GetStat(StatType.TimeWork), _home.Data.GetStat(StatType.Physical));
        _timer += Config.Time_SecondsGameMinutesInGame;
        // A full night adds a hundredth of the stat. With time 300, physical 50 and steps of 1,
        // each call gives 50 / 30000, and 300 calls give 0.5.
        Role.Stat.ChangeStat(StatType.Physical, physical * Config.Time_SecondsGameMinutesInGame / (time * 100));
        _bed!.Progress(_timer, time, true);
        if (_timer < time) return;
        _bed.Done(true);
        DataManager.Save.Generator.AddWakeUp(Role.Save.Id);
        IsDone = true;
    }

    void OnToastEffect()
    {
        // The test for a positive time guards the division. The figure leaves out the hundredth
        // used in OnChangeTime, so a gain of 0.01 is shown as 1; the toast itself changes no stat.
        if (_home!.Data.GetStat(StatType.TimeWork) is > 0 and var time) Role.UI.Toast(StatType.Physical, _home.Data.GetStat(StatType.Physical) * Config.Activity_Physical_TimeToast / time);
    }
}

/// <summary>Stays where he fell until he can get up.</summary>
public sealed class RecoverTask : BaseTask<WorkerActor>
{
    bool _isRecovered;

    ExhaustedProcess Process => Role.Save.ExhaustedProcess;

    protected override void OnInit() => Role.UI.SetLying(!Role.IsFrozen);

    protected override void OnExecute()
    {
        if (Process.Type == StatType.Temperature && !DataManager.Save.Tutorial.Has(Lesson.FirstFire)) return;
        // Tested before counting, so a process that starts at zero ends at the first step, and one
        // that reaches zero ends at the step after.
        if (Process.Time <= 0) IsDone = true;
        else
        {
            Process.Process(Time.Delta);
            DataManager.Save.Worker.Dirty();
        }
    }

    protected override void OnExit()
    {
        Role.UI.SetLying(false);
        // Kept for OnExitSuccess, which relies on OnExit having run first. Time left over means he
        // was interrupted, and then Physical gets only the RecoverMin amount.
        _isRecovered = Process.Time <= 0;
        var config = DataManager.Live.Config;
        if (Process.Type == StatType.Hungry) Role.Save.DontSleepHungry(config.Activity_Exhausted_Hungry_SecondsDontSleep);
        if (Process.Type == StatType.Physical) Role.Stat.ChangeStat(StatType.Physical, _isRecovered ? config.Activity_Exhausted_Physical_Recover : config.Activity_Exhausted_Physical_RecoverMin);
    }

    protected override void OnExitSuccess()
    {
        if (Process.Type == StatType.Temperature) DataManager.Save.Worker.RemoveExhaustedTemperature(Role.Save.Id);
        // Only exhaustion by Temperature can lead to Die, and only if CanDie agrees once the entry
        // above is removed; the others rise to Idle.
        if (_isRecovered) Role.State.Set(Process.Type == StatType.Temperature && Role.Save.CanDie(StatType.Temperature) ? StateType.Die : StateType.Idle);
    }
}
