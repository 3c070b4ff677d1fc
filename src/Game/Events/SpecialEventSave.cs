/// <summary>How far the player is in the event of special offers.</summary>
public sealed class SpecialEventSave : BaseDataSave, ISpecialEvent
{
    public int CurrentMilestone;

    public void UpdateMilestone(int milestone)
    {
        CurrentMilestone = milestone;
        Dirty();
    }

    public void SpecialClear() => UpdateMilestone(0);
}
