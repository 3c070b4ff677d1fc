/// <summary>How far a goal is.</summary>
public enum MissionState
{
    /// <summary>On the way.</summary>
    Process = 0,
    /// <summary>Reached; the reward waits.</summary>
    Complete = 1,
    Received = 2,
}

/// <summary>The player's standing on one goal of a table.</summary>
public abstract partial class MissionModel
{
    public MissionState State;
    public double Process;
    /// <summary>The goal's row.</summary>
    public int Index;
    /// <summary>What is asked; -1 until it is known.</summary>
    public double max = -1;

    public double Max => max;

    /// <summary>The section that holds the record.</summary>
    public abstract BaseDataSave Save { get; }

    /// <summary>The goal.</summary>
    protected abstract RequireData Mission { get; }

    public void Clear()
    {
        State = MissionState.Process;
        Process = 0;
        max = -1;
    }

    public void Received()
    {
        State = MissionState.Received;
        Save.Dirty();
    }

    public void CopyFrom(MissionModel? other)
    {
        if (other is not null) (State, Process, max) = (other.State, other.Process, other.max);
    }

    /// <summary>Counts what was done, or with 0 looks only how things stand. Who has reached the goal keeps it.</summary>
    public virtual void UpdateProcess(double value)
    {
        if (State != MissionState.Process && max != -1) return;
        if (!Measure(Mission, value)) return;
        Save.Dirty();
        if (!(Process >= max)) return;
        Process = max;
        State = MissionState.Complete;
        OnComplete();
    }

    /// <summary>The goal was reached just now.</summary>
    protected virtual void OnComplete() { }
}

/// <summary>The same for the rows of one kind of table.</summary>
public abstract class MissionModel<T> : MissionModel where T : MissionEntity
{
    public abstract IReadOnlyList<T> Data { get; }
    protected override RequireData Mission => Data[Index].Mission;
}
