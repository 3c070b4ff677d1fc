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

    public void Clear()
    {
        State = MissionState.Process;
        Process = 0;
        max = -1;
    }

    public void Received() => State = MissionState.Received;

    public void CopyFrom(MissionModel? other)
    {
        if (other is not null) (State, Process, max) = (other.State, other.Process, other.max);
    }
}
