/// <summary>A mark that old saves hold.</summary>
public sealed class PremiumSave : BaseDataSave
{
    public bool IsClaimed = true;

    public void Claim()
    {
        IsClaimed = true;
        Dirty();
    }
}
