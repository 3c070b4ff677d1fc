/// <summary>The village's own clock.</summary>
public abstract class TimeModelSave : BaseDataSave
{
    /// <summary>Villages begin at 7 in the morning.</summary>
    const int Morning = 7 * 60;

    public TimeModel? Model;
    /// <summary>Days that have passed on this map.</summary>
    public int Day;

    public override void Fix()
    {
        base.Fix();
        if (Model is not null and not { Hour: 0, Minute: 0, State: StateType.None }) return;
        Start();
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Start();
    }

    public void SetTime(int hour, int minutes)
    {
        Model!.Hour = hour;
        Model.Minute = minutes;
        Model.Convert();
        Dirty();
    }

    public virtual void AddMinutes(int value)
    {
        Model!.AddMinutes(value);
        Dirty();
    }

    public void NextDay()
    {
        Day++;
        Dirty();
    }

    public void SetState(StateType state)
    {
        Model!.SetState(state);
        Dirty();
    }

    void Start()
    {
        Model = new TimeModel(Morning);
        Day = 0;
    }
}

/// <summary>The main village's clock; each map begins on a new morning.</summary>
public sealed class TimeModelNormalSave : TimeModelSave, IChangeMap
{
    public void ChangeMap(int from, int to)
    {
        Clear();
        Fix();
    }
}

/// <summary>The side village's clock.</summary>
public sealed class TimeModelUniverseSave : TimeModelSave, IUniverse, IFixUniverse
{
    /// <summary>All minutes that have passed there.</summary>
    public int Sum;

    public override void AddMinutes(int value)
    {
        base.AddMinutes(value);
        Sum += value;
    }

    public override void Clear()
    {
        base.Clear();
        Sum = 0;
    }

    public void UniverseClear() => Clear();
}
