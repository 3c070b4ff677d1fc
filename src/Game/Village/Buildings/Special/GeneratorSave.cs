/// <summary>Who has slept enough tonight. Nothing of it outlives the run.</summary>
public abstract class GeneratorSave : BaseDataSave
{
    public List<int> WakeUps { get; } = [];

    public override void Fix()
    {
        base.Fix();
        ForceFix();
    }

    public override void ForceFix()
    {
        base.ForceFix();
        WakeUps.Clear();
    }

    public override void Clear()
    {
        base.Clear();
        WakeUps.Clear();
    }

    public void AddWakeUp(int workerId)
    {
        if (!WakeUps.Contains(workerId)) WakeUps.Add(workerId);
    }

    /// <summary>A new night begins.</summary>
    public void WakeUp() => WakeUps.Clear();
}

/// <summary>The houses of the main village.</summary>
public sealed class GeneratorNormalSave : GeneratorSave, IChangeMap
{
    public void ChangeMap(int from, int to) => Clear();
}

/// <summary>The houses of the side village.</summary>
public sealed class GeneratorUniverseSave : GeneratorSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}
