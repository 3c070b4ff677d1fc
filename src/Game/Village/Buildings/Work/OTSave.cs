/// <summary>Buildings that work overtime.</summary>
public abstract class OTSave : BaseDataSave
{
    public Dictionary<int, bool> OT = [];
    /// <summary>Those that were asked for one night only.</summary>
    public List<int> Tonight = [];
    /// <summary>When they were asked. Who comes back after hours finds the clock as he left it, but that night is over.</summary>
    public DateTime Asked;

    public override void Fix()
    {
        base.Fix();
        OT ??= [];
        Tonight ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        OT.Clear();
        Tonight.Clear();
    }

    public void Toggle(int id)
    {
        OT[id] = !GetOT(id);
        Tonight.Remove(id);
        Dirty();
    }

    /// <summary>Overtime that is on ends with this night.</summary>
    public void EndAfterTonight(int id)
    {
        Tonight.Add(id);
        Asked = DateTimeManager.NowUtc;
        Dirty();
    }

    public bool GetOT(int id) => OT.GetValueOrDefault(id);
}

/// <summary>Overtime ends with the map.</summary>
public sealed class OTNormalSave : OTSave, IChangeMap
{
    public void ChangeMap(int from, int to) => Clear();
}
