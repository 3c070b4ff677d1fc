/// <summary>Buildings that work overtime.</summary>
public abstract class OTSave : BaseDataSave
{
    public Dictionary<int, bool> OT = [];
    public override void Fix()
    {
        base.Fix();
        // With a null dictionary, GetOT, Toggle and Clear would throw.
        OT ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        OT.Clear();
    }

    public void Toggle(int id)
    {
        // An id without an entry reads as false, so its first toggle stores true and the next one
        // false.
        OT[id] = !GetOT(id);
        Dirty();
    }

    public bool GetOT(int id) => OT.GetValueOrDefault(id);
}

/// <summary>Overtime ends with the map.</summary>
public sealed class OTNormalSave : OTSave, IChangeMap
{
    public void ChangeMap(int from, int to) => Clear();
}
