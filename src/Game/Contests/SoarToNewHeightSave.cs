/// <summary>The balloon that rises with tasks done in the side village.</summary>
public sealed class SoarToNewHeightSave : BaseDataSave, IUniverse, IFixUniverse
{
    public double CurrentPoint;
    /// <summary>Where the player last saw the balloon.</summary>
    public double PositionBalon;
    public bool IsFirstOpen;
    public List<int> Claimed = [];

    public override void Fix()
    {
        base.Fix();
        Claimed ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        IsFirstOpen = false;
        Claimed.Clear();
        CurrentPoint = PositionBalon = 0;
    }

    public void UniverseClear() => Clear();

    public void Open()
    {
        CheckFirstOpen();
        CheckPositionBalon();
    }

    public void CheckFirstOpen()
    {
        if (IsFirstOpen) return;
        IsFirstOpen = true;
        Dirty();
    }

    public void CheckPositionBalon()
    {
        // Exact comparison is enough, as the position is copied from CurrentPoint and not
        // computed. After DoneTask(20) on 30 points the two are 50 and 30 until this runs.
        if (PositionBalon == CurrentPoint) return;
        PositionBalon = CurrentPoint;
        Dirty();
    }

    public void DoneTask(double point)
    {
        CurrentPoint += point;
        Dirty();
        // Posted last, so that listeners read the new total.
        this.PostEvent(EventID.SoarNewHeightChange);
    }

    public bool ClaimReward(int idReward)
    {
        // An id is taken at most once: a repeat changes nothing and posts no event, while true
        // tells the caller that the claim is new.
        if (Claimed.Contains(idReward)) return false;
        Claimed.Add(idReward);
        Dirty();
        this.PostEvent(EventID.SoarNewHeightClaim);
        return true;
    }
}
