/// <summary>The wheel of fortune of the side village.</summary>
public sealed class SlotMachineSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>The chosen stake.</summary>
    public int Index;
    /// <summary>Turns since the guaranteed prize last came.</summary>
    public int Spin;

    public void SetIndex(int index)
    {
        Index = index;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Index = Spin = 0;
    }

    public void UniverseClear() => Clear();
}
