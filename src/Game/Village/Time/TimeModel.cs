namespace Brindlemoor.Game;

/// <summary>A time of the village's day, and what is done from then on.</summary>
public sealed class TimeModel
{
    const int Day = 24 * 60;

    public long TotalMinutes;
    public int Hour;
    public int Minute;
    public StateType State;

    /// <summary>How long the player waits for a day to pass.</summary>
    public static double MinutesOf(GameConfig config) => Day * config.Time_SecondsGameMinutesInGame / 60.0;

    /// <summary>What the village's clock shows when the player has waited for so many minutes, to ten of its own.</summary>
    public static TimeModel After(double minutes)
    {
        var time = DataManager.Save.TimeModel.Model!.Clone();
        time.AddMinutes((int)(minutes * 60 / DataManager.Live.Config.Time_SecondsGameMinutesInGame));
        time.AddMinutes(-time.Minute % 10);
        return time;
    }

    public TimeModel() { }

    public TimeModel(long value)
    {
        TotalMinutes = value;
        Calculator();
    }

    /// <summary>Hour and minute from the total.</summary>
    public void Calculator() => (Hour, Minute) = ((int)(TotalMinutes / 60), (int)(TotalMinutes % 60));

    /// <summary>The total from hour and minute.</summary>
    public void Convert() => TotalMinutes = Hour * 60 + Minute;

    public void SetState(StateType value) => State = value;

    public void AddMinutes(int value = 1)
    {
        TotalMinutes = (TotalMinutes + value) % Day;
        Calculator();
    }

    public override string ToString() => $"{Hour:00}:{Minute:00}";
    public TimeModel Clone() => (TimeModel)MemberwiseClone();
}
