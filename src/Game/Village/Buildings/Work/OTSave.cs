/// <summary>Buildings that work overtime.</summary>
public abstract class OTSave : BaseDataSave
{
    public Dictionary<int, bool> OT = [];
    /// <summary>Those that were asked for one night only.</summary>
    public List<int> Tonight = [];
    /// <summary>When they were asked. Who comes back after hours finds the clock as he left it, but that night is over.</summary>
    public DateTime Asked;
    /// <summary>No night lasts longer, in real time.</summary>
    public static readonly TimeSpan LongestNight = TimeSpan.FromMinutes(10);
    /// <summary>What the player was asked or told and has answered or let pass, and on which of the village's days.</summary>
    public Dictionary<string, int> Settled = [];

    public override void Fix()
    {
        base.Fix();
        OT ??= [];
        Tonight ??= [];
        Settled ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        OT.Clear();
        Tonight.Clear();
        Settled.Clear();
    }

    /// <summary>The night for which somebody was asked has passed, whatever the village's clock says.</summary>
    public bool IsTonightOver => Tonight.Count > 0 && DateTimeManager.NowUtc - Asked >= LongestNight;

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

    public bool IsSettled(string question, int day) => Settled.TryGetValue(question, out var last) && last == day;

    public void Settle(string question, int day)
    {
        Settled[question] = day;
        Dirty();
    }

    public bool GetOT(int id) => OT.GetValueOrDefault(id);
}

/// <summary>Overtime ends with the map.</summary>
public sealed class OTNormalSave : OTSave, IChangeMap
{
    public void ChangeMap(int from, int to) => Clear();
}
