/// <summary>Ghosts of the moon shrine.</summary>
public sealed class MoonPriestessGhostSave : BaseDataSave, IUniverse, IFixUniverse
{
    public int Ghost;
    /// <summary>How many were bought, and so the price of the next.</summary>
    public int Index;

    public override void Clear()
    {
        base.Clear();
        Ghost = Index = 0;
    }

    public void UniverseClear() => Clear();

    public void IncreaseGhost(int value)
    {
        Ghost += value;
        Dirty();
    }

    public void IncreaseIndex(int value)
    {
        Index += value;
        Dirty();
    }
}
