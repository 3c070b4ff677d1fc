/// <summary>Time machines that the player owns.</summary>
public sealed class TimeMachinesSave : BaseDataSave
{
    public Dictionary<int, TimeMachineData> Dictionary = [];

    /// <summary>
    /// Gives each device of the table an entry, which the methods below rely on because they index
    /// by id without asking. Amounts already there stay, and the save is marked only when an entry
    /// was added.
    /// </summary>
    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        foreach (var id in DataManager.Base.TimeMachine.Dictionary.Keys)
            if (Dictionary.TryAdd(id, new TimeMachineData { Id = id })) Dirty();
    }

    public void Increase(TimeMachineData item)
    {
        Dictionary[item.Id].Increase(item.Value, true);
        Dirty();
        this.PostEvent(EventID.TimeMachineChange, item.Id);
        // The cloud is told the gem price of a single device of this kind, whatever the amount in
        // the item.
        DataManager.Save.Cloud.Trigger(DataManager.Base.TimeMachine.Dictionary[item.Id].Gem.Value);
    }

    public void Increase(Location location, string source, TimeMachineData item) => Increase(item);

    /// <summary>
    /// Goes item by item, so each one raises its own change event and its own cloud trigger.
    /// </summary>
    public void Increase(IEnumerable<TimeMachineData> items)
    {
        foreach (var item in items) Increase(item);
    }

    public void Subtract(TimeMachineData item)
    {
        Dictionary[item.Id].Subtract(item.Value, true);
        Dirty();
        this.PostEvent(EventID.TimeMachineChange, item.Id);
    }

    public void Subtract(IEnumerable<TimeMachineData> items)
    {
        foreach (var item in items) Subtract(item);
    }
}
