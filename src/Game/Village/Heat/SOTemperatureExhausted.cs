namespace Brindlemoor.Game;

/// <summary>
/// Counts how long people work in bitter cold, and lets some of them collapse. Who warms the village in time begins to count
/// anew.
/// </summary>
public sealed class SOTemperatureExhausted : SOEntity
{
    readonly TickData _tick = new(Segment.Update, 1);
    SOTemperature _data = null!;
    SOWorkerExhausted _workerExhausted = null!;
    SOTimeManager _clock = null!;

    int _timerExhausted, _timerReset, _timerOutRange, _indexExhausted, _countExhausted;
    // The second at which the next ones collapse, -1 for none.
    float _timeExhausted;

    static GameConfig Config => DataManager.Live.Config;

    public override void Init()
    {
        base.Init();
        _timerExhausted = _timerReset = _timerOutRange = 0;
        _indexExhausted = _countExhausted = -1;
        _timeExhausted = -1;
        _tick.Action = Tick;
    }

    public override void Enter()
    {
        base.Enter();
        _tick.Register();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        base.Exit();
    }

    void Tick()
    {
        // Before this lesson nobody collapses.
        if (_clock.IsHeld || !DataManager.Save.Tutorial.Has(Lesson.CarryHim) || DataManager.Save.TimeModel.Model!.State != StateType.Work) return;
        if (_data.GetStat(StatType.Temperature) > Config.Temperature_Exhausted_Milestone) WarmSecond();
        else ColdSecond();
    }

    void WarmSecond()
    {
        if (++_timerReset <= Config.Temperature_SecondsReset) return;
        _timerExhausted = _timerReset = 0;
        // Who escaped the cold doesn't collapse of it later.
        _indexExhausted = _countExhausted = -1;
        _timeExhausted = -1;
    }

    void ColdSecond()
    {
        _timerExhausted++;
        _timerReset = 0;
        if (_timeExhausted >= 0 && _timeExhausted <= _timerExhausted)
        {
            _timeExhausted = -1;
            _workerExhausted.Exhausted(_countExhausted);
        }
        var reached = _indexExhausted;
        var count = Config.GetTemperatureExhausted(_timerExhausted, ref _indexExhausted);
        if (count == -1) LastingCold();
        else if (count > 0 && _indexExhausted != reached) Schedule(count);
    }

    /// <summary>Somewhere in the present row's time.</summary>
    void Schedule(int count)
    {
        var rows = Config.Temperature_Exhausted;
        if (_indexExhausted + 1 >= rows.Count) return;
        _timeExhausted = MathExtension.Random(rows[_indexExhausted].Seconds, rows[_indexExhausted + 1].Seconds);
        _countExhausted = count;
    }

    void LastingCold()
    {
        if (++_timerOutRange <= Config.Temperature_OutRangeSeconds) return;
        _timerOutRange = 0;
        if (MathExtension.RandomInRange(Config.Temperature_OutRangeRate)) _workerExhausted.Exhausted(1);
    }
}
