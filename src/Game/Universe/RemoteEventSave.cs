/// <summary>The event with a side village that runs or came last, and the result that waits to be claimed.</summary>
public sealed class RemoteEventSave : BaseDataSave
{
    public EventData Data = new();
    public EndEventData End = new();
    public bool EventUnlock;

    /// <summary>Hours until its board opens.</summary>
    public double TimeLeft => DataManager.Live.Config.LeaderBoard_EnableClickHours - (DateTimeManager.NowUtc - Data.Start).TotalHours;
    /// <summary>
    /// The board opens only once TimeLeft has dropped below 0: with a setting of 5 hours and a
    /// start 6 hours ago it is -1, and the board is open if the other conditions hold.
    /// </summary>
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
        // End isn't replaced here, so that a result still waiting to be claimed outlives the
        // event's data.
        Data = new EventData();
    }

    public void SetData(EventData data)
    {
        Data = data;
        // Called after Data is replaced, so that the check runs against the new event.
        DataManager.Save.MapUniverse.CheckId();
        Dirty();
    }

    public void CheckStatus()
    {
        Data.CheckStatus();
        Dirty();
    }

    /// <summary>Keeps the result of a side village before its sections are cleared.</summary>
    public void EndEvent(LeaderBoardUserData player)
    {
        var milestone = DataManager.Save.CurrencyMilestone;
        // Has to run while the milestones still hold the event's progress. The claim lists are
        // copied, since a shared list would lose its entries here when the milestone section
        // empties its own.
        End = new EndEventData
        {
            Type = Data.Type,
            Milestone = milestone.Current,
            Claim = [.. milestone.Claim],
            ClaimPremium = [.. milestone.ClaimPremium],
            Rank = player.Rank,
            Season = Data.Season,
            Machine = Summary(),
            isPremium = milestone.BuyPremium,
            ProductId = ProductData.IdOf($"milestone_{Data.Type.ToString().ToLowerInvariant()}"),
        };
        var tutorial = DataManager.Save.Tutorial;
        // Except keeps lessons that are already complete from being added twice.
        tutorial.Complete.AddRange(Constant.TutorialCompleteEvent.GetValueOrDefault(Data.Type, []).Except(tutorial.Complete));
        // Removal comes after adding, so a lesson named in both tables ends up not complete.
        tutorial.Complete.RemoveAll(Constant.TutorialResetEvent.GetValueOrDefault(Data.Type, []).Contains);
        tutorial.Dirty();
        Dirty();
        DataManager.Save.AchievementsEvent.EndEvent(End.Type, player.Score, End.Rank);
    }

    /// <summary>"12_3_5_4,13_1_2": buildings with their tier and the levels of their machines.</summary>
    static string Summary()
    {
        const int most = 99;
        var rows = DataManager.Base.Map.DataUniverse.Construction;
        // Locked buildings, canteens, those without a product and those with no row on the side
        // village's map are left out.
        var text = string.Join(',', DataManager.Save.ConstructionUniverse.Dictionary.Values
            .Where(c => !c.Lock && rows.GetValueOrDefault(c.Id) is { Product: not null, Type: not ConstructionType.Canteen })
            .Select(c => string.Join('_', [c.Id, c.Tier, .. c.Machines.Values])));
        // The cut goes by characters, not by entries, so a long summary can end in the middle of a
        // building or a number.
        return text.Length < most ? text : text[..most];
    }

    public void ClaimEndEvent()
    {
        // A fresh object drops the claimed result as a whole: rank back to -1, claim lists empty.
        End = new EndEventData();
        Dirty();
    }

    public void UnlockEvent()
    {
        // Later calls return early and don't mark the section as changed again.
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
    /// <summary>
    /// Stays -1 until EndEvent writes the player's rank.
    /// </summary>
    public int Rank = -1;
    public int Season;
    /// <summary>Tiers and machines of its buildings.</summary>
    public string Machine = "";
    public bool isPremium;
    public string ProductId = "";

    public bool IsValid => Type != RemoteEventType.None;

    public EndEventData Clone()
    {
        // MemberwiseClone copies only the references to the lists, so both are rebuilt below;
        // otherwise a claim added to the copy would show up in the source too. The strings can be
        // shared because they never change.
        var copy = (EndEventData)MemberwiseClone();
        copy.Claim = [.. Claim];
        copy.ClaimPremium = [.. ClaimPremium];
        return copy;
    }
}
