/// <summary>How much the player has earned in the side village, and what was claimed for it.</summary>
public sealed class CurrencyMilestonesSave : BaseDataSave, IUniverse, IFixUniverse
{
    public int Current;
    public List<int> Claim = [];
    public List<int> ClaimPremium = [];
    public bool BuyPremium;
    public MaterialData Data = new() { Type = MaterialType.Cash };

    /// <summary>Looks whether a milestone was passed. The track of milestones sets it.</summary>
    internal Action? UpdateTracking { get; set; }

    public override void Fix()
    {
        base.Fix();
        Claim ??= [];
        ClaimPremium ??= [];
        Data ??= new MaterialData { Type = MaterialType.Cash };
        // Comes last, since CountAgain reads Data and clears both lists, which a loaded save may
        // have left null.
        FixVersion(1, CountAgain);
    }

    /// <summary>Two villages got other milestones; what is reached can be claimed again.</summary>
    void CountAgain()
    {
        var theme = DataManager.Live.Local.Event;
        if (theme is not (RemoteEventType.SkyIsland or RemoteEventType.Sea)) return;
        // Stops at the first milestone out of reach, so the list has to ascend. With 10, 50 and
        // 200 required and 60 earned, two are passed and Current becomes 1; with none passed it
        // stays at 0 instead of -1.
        var passed = DataManager.Base.Map.Dictionary[(int)theme * 100].CurrencyMilestone.TakeWhile(m => m.MaterialRequire.Value <= Data.Value).Count();
        Current = Math.Max(0, passed - 1);
        // Both tracks open again, while a premium track that was bought stays bought.
        Claim.Clear();
        ClaimPremium.Clear();
    }

    public override void Clear()
    {
        base.Clear();
        Current = 0;
        Data.Value = 0;
        Claim.Clear();
        ClaimPremium.Clear();
        BuyPremium = false;
    }

    public void UniverseClear() => Clear();

    public void Tracking(MaterialData earn)
    {
        if (earn.Type == Data.Type) Tracking(earn.Value);
    }

    public void Tracking(double earn)
    {
        // The total has to grow before the track is asked to look, or it would miss a milestone
        // reached by this very sum. With no track set, the earnings are just stored.
        Data.Increase(earn);
        Dirty();
        UpdateTracking?.Invoke();
    }

    public void SetMilestone(int milestone)
    {
        Current = milestone;
        Goals.Done(RequireType.MilestoneEvent);
        Dirty();
    }

    public void Claimed(int index)
    {
        Claim.Add(index);
        Dirty();
    }

    public void ClaimedPremium(int index)
    {
        ClaimPremium.Add(index);
        Dirty();
    }

    public void BuyPremiumMilestone()
    {
        BuyPremium = true;
        Dirty();
    }

    public void EndWithoutCheckin()
    {
        // Without a bought premium track there is nothing to end, and the save isn't marked.
        if (!BuyPremium) return;
        BuyPremium = false;
        Dirty();
    }
}
