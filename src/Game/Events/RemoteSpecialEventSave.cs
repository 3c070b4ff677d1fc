/// <summary>The event of special offers that runs or came last.</summary>
public sealed class RemoteSpecialEventSave : BaseDataSave
{
    public SpecialEventData Data = new();

    public override void Fix()
    {
        base.Fix();
        Data ??= new SpecialEventData();
    }

    public void SetData(SpecialEventData data)
    {
        Data = data;
        Dirty();
    }

    public void CheckStatus()
    {
        Data.CheckStatus();
        Dirty();
    }
}
