/// <summary>The season that runs or came last.</summary>
public sealed class RemoteBattlePassEventSave : BaseDataSave
{
    /// <summary>
    /// BattlePassTable.Active looks its season up by Data.Id, so this id needs rows in the table
    /// for as long as no other data is set.
    /// </summary>
    const int FirstSeason = 7;

    /// <summary>When it opens to this player, by the local clock.</summary>
    public DateTime LastTimeOpen;
    public BattlePassEventData Data = new() { Id = FirstSeason };

    public TimeSpan TimeOpen => LastTimeOpen - DateTimeManager.Now;
    /// <summary>
    /// A default time means that Open has not set one. At exactly zero it is still coming, so
    /// Coming and Opened are never both true.
    /// </summary>
    public bool Coming => LastTimeOpen != default && TimeOpen >= TimeSpan.Zero && Data.Status != RemoteBattlePassEventStatus.Finish;
    public bool Opened => LastTimeOpen != default && TimeOpen < TimeSpan.Zero;

    public override void Fix()
    {
        base.Fix();
        Data ??= new BattlePassEventData { Id = FirstSeason };
    }

    public void Open(double hours)
    {
        LastTimeOpen = DateTimeManager.Now.AddHours(hours);
        Dirty();
    }

    public void SetData(BattlePassEventData data)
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
