/// <summary>The gift for the first thing that the player gets in the shop.</summary>
public sealed class FirstPurchaseSave : BaseDataSave
{
    /// <summary>It was granted.</summary>
    public bool IsSuccess;
    /// <summary>It is due.</summary>
    public bool IsClaim;

    public override void Clear()
    {
        base.Clear();
        IsSuccess = false;
    }

    public void SetSuccess(bool value)
    {
        IsSuccess = value;
        Dirty();
    }

    public void SetClaim(bool value)
    {
        IsClaim = value;
        Dirty();
    }
}
