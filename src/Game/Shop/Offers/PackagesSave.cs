/// <summary>Offers that opened, and how often they were taken.</summary>
public abstract class PackagesBaseSave : BaseDataSave
{
    public Dictionary<PackageType, PackageSave> Dictionary = [];

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        foreach (var row in DataManager.Base.Package.Dictionary.Values)
            if (IsOurs(row) && Dictionary.TryAdd(row.Type, new PackageSave())) Dirty();
    }

    protected abstract bool IsOurs(PackageEntity row);

    public override void Clear()
    {
        base.Clear();
        foreach (var offer in Dictionary.Values) offer.Clear();
    }
}

/// <summary>Offers of the main village.</summary>
public sealed class PackagesSave : PackagesBaseSave, IPuzzle
{
    protected override bool IsOurs(PackageEntity row) => row.Event == RemoteEventType.None;

    public void PuzzleInit() { }

    public void PuzzleClear()
    {
        foreach (var (type, offer) in Dictionary)
            if (type.IsPuzzle()) offer.Clear();
        Dirty();
    }
}

/// <summary>Offers of the side village.</summary>
public sealed class PackagesUniverseSave : PackagesBaseSave, IUniverse, IFixUniverse
{
    /// <summary>Every side village has the golden boost but one, where the table decides.</summary>
    protected override bool IsOurs(PackageEntity row)
    {
        var theme = DataManager.Save.RemoteEvent.Data.Type;
        return row.Event == theme || row.Type == PackageType.GoldenBoostNew && theme != RemoteEventType.Dragon;
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
    }

    public void UniverseClear() => Clear();
}

/// <summary>One offer. It is active while it is open and neither over nor cancelled.</summary>
public sealed class PackageSave
{
    /// <summary>It has opened; it stays so when it is over.</summary>
    public bool IsOpen;
    public int Count;
    public DateTime LastTime;
    /// <summary>When it may open again.</summary>
    public DateTime LastTriggerTime;
    public bool IsCancel;
    /// <summary>A mark on a button announces it.</summary>
    public bool IsNoti;
    public bool IsFinish;

    public TimeSpan Time => LastTime - DateTimeManager.NowUtc;
    public TimeSpan TriggerTimeSpan => LastTriggerTime - DateTimeManager.NowUtc;

    public void Open(double seconds, bool isOnlyNoti)
    {
        IsOpen = true;
        IsCancel = IsFinish = false;
        if (isOnlyNoti) IsNoti = true;
        LastTime = DateTimeManager.NowUtc.AddSeconds(seconds);
        Dirty();
    }

    public void Trigger(double seconds)
    {
        LastTriggerTime = DateTimeManager.NowUtc.AddSeconds(seconds);
        Dirty();
    }

    public void Buy()
    {
        Count++;
        Dirty();
    }

    public void Cancel()
    {
        IsCancel = IsFinish = true;
        IsNoti = false;
        Dirty();
    }

    public void SetNoti(bool value)
    {
        IsNoti = value;
        Dirty();
    }

    public void SetFinish(bool value)
    {
        IsFinish = value;
        Dirty();
    }

    public void Clear()
    {
        IsOpen = IsCancel = IsNoti = IsFinish = false;
        Count = 0;
        LastTime = LastTriggerTime = default;
        Dirty();
    }

    // The record doesn't know whose it is; a section that didn't change is written once too often.
    static void Dirty()
    {
        DataManager.Save.PackageNormal.Dirty();
        DataManager.Save.PackageUniverse.Dirty();
    }
}
