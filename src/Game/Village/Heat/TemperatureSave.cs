/// <summary>Snow storms, and how the player reads temperatures.</summary>
public sealed class TemperatureSave : BaseDataSave, IChangeMap
{
    public TempMeasureUnit TempMeasureUnit = TempMeasureUnit.Celsius;
    /// <summary>"1" where people read Fahrenheit; kept from the first answer on.</summary>
    public string IsUSLocation = "";
    /// <summary>When the next storm begins.</summary>
    public DateTime LastTimeOpenSnowStorm;
    public TemperatureSnowStormStatus SnowStormStatus = TemperatureSnowStormStatus.Finish;
    public int ExecuteSecondsSnowStorm;
    public DateTime LastTimeExecuteSnowStorm;

    /// <summary>Whoever is away for so many hours comes back to another sky.</summary>
    const double Passing = 1;

    public TimeSpan TimeOpenSnowStorm => LastTimeOpenSnowStorm - DateTimeManager.NowUtc;

    /// <summary>A storm that was left long ago has passed, and the next one comes when it would have.</summary>
    public override void Fix()
    {
        base.Fix();
        var config = DataManager.Live.Config;
        if (LastTimeExecuteSnowStorm == default) return;
        var away = (DateTimeManager.NowUtc - LastTimeExecuteSnowStorm).TotalHours;
        if (away >= config.Temperature_SnowStorm_CDTimeHours) CloseSnowStorm(config.Temperature_SnowStorm_TimePreviewSeconds);
        else if (away >= Passing && SnowStormStatus == TemperatureSnowStormStatus.Doing) CloseSnowStorm((config.Temperature_SnowStorm_CDTimeHours - away) * 3600);
    }

    /// <summary>It rages on while the player fights elsewhere.</summary>
    public void Pass(double seconds)
    {
        if (SnowStormStatus != TemperatureSnowStormStatus.Doing) return;
        ExecuteSecondsSnowStorm = Math.Max(0, ExecuteSecondsSnowStorm - (int)Math.Round(seconds));
        LastTimeExecuteSnowStorm = DateTimeManager.NowUtc;
        Dirty();
    }

    public void CloseSnowStorm(double seconds)
    {
        SnowStormStatus = TemperatureSnowStormStatus.Finish;
        LastTimeOpenSnowStorm = DateTimeManager.NowUtc.AddSeconds(seconds);
        Dirty();
    }

    public void OpenSnowStorm(int seconds)
    {
        SnowStormStatus = TemperatureSnowStormStatus.Doing;
        ExecuteSecondsSnowStorm = seconds;
        LastTimeExecuteSnowStorm = DateTimeManager.NowUtc;
        Dirty();
    }

    public void TickExecuteSecondsSnowStorm()
    {
        ExecuteSecondsSnowStorm--;
        LastTimeExecuteSnowStorm = DateTimeManager.NowUtc;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        LastTimeOpenSnowStorm = LastTimeExecuteSnowStorm = default;
        SnowStormStatus = TemperatureSnowStormStatus.Finish;
        ExecuteSecondsSnowStorm = 0;
    }

    public void ChangeMap(int from, int to) => Clear();

    public void ChangeTempMeasureUnit()
    {
        TempMeasureUnit = TempMeasureUnit == TempMeasureUnit.Celsius ? TempMeasureUnit.Fahrenheit : TempMeasureUnit.Celsius;
        Dirty();
    }

    public void SetUsLocation(string content)
    {
        if (IsUSLocation.IsNotNullEmpty()) return;
        IsUSLocation = content;
        TempMeasureUnit = content == "1" ? TempMeasureUnit.Fahrenheit : TempMeasureUnit.Celsius;
        Dirty();
    }
}

/// <summary>How temperatures are shown.</summary>
public enum TempMeasureUnit
{
    Fahrenheit = 0, Celsius = 1,
}

/// <summary>Whether a snow storm is raging.</summary>
public enum TemperatureSnowStormStatus
{
    Doing = 0, Finish = 1,
}
