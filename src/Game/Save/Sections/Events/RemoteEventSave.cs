/// <summary>The event with a side village that runs or came last, and the result that waits to be claimed.</summary>
public sealed partial class RemoteEventSave : BaseDataSave
{
    public EventData Data = new();
    public EndEventData End = new();
    public bool EventUnlock;

    /// <summary>Hours until its board opens.</summary>
    public double TimeLeft => DataManager.Live.Config.LeaderBoard_EnableClickHours - (DateTimeManager.NowUtc - Data.Start).TotalHours;
    public bool IsEnable => DataManager.Save.MapUniverse.Checkin && Data is { Type: not RemoteEventType.None, Status: RemoteEventStatus.Go } && TimeLeft < 0;

    public override void Fix()
    {
        base.Fix();
        Data ??= new EventData();
        End ??= new EndEventData();
    }

    public override void Clear()
    {
        base.Clear();
        Data = new EventData();
    }

    public void SetData(EventData data)
    {
        Data = data;
        DataManager.Save.MapUniverse.CheckId();
        Dirty();
    }

    public void CheckStatus()
    {
        Data.CheckStatus();
        Dirty();
    }

    public void ClaimEndEvent()
    {
        End = new EndEventData();
        Dirty();
    }

    public void UnlockEvent()
    {
        if (EventUnlock) return;
        EventUnlock = true;
        Dirty();
    }

    public bool IsNewEvent() => !EventUnlock;
}

/// <summary>How the player fared in a side village that has closed.</summary>
public sealed class EndEventData
{
    public RemoteEventType Type;
    public int Milestone;
    public List<int> Claim = [];
    public List<int> ClaimPremium = [];
    public int Rank = -1;
    public int Season;
    /// <summary>Tiers and machines of its buildings.</summary>
    public string Machine = "";
    public bool isPremium;
    public string ProductId = "";

    public bool IsValid => Type != RemoteEventType.None;

    public EndEventData Clone()
    {
        var copy = (EndEventData)MemberwiseClone();
        copy.Claim = [.. Claim];
        copy.ClaimPremium = [.. ClaimPremium];
        return copy;
    }
}
