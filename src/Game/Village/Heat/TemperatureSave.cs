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

    public TimeSpan TimeOpenSnowStorm => LastTimeOpenSnowStorm - DateTimeManager.NowUtc;

    /// <summary>A storm that was left long ago has passed.</summary>
    public override void Fix()
    {
        base.Fix();
        var config = DataManager.Live.Config;
        if (LastTimeExecuteSnowStorm == default) return;
        if ((DateTimeManager.NowUtc - LastTimeExecuteSnowStorm).TotalHours >= config.Temperature_SnowStorm_CDTimeHours)
            CloseSnowStorm(config.Temperature_SnowStorm_TimePreviewSeconds);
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
