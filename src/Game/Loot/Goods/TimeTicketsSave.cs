/// <summary>Tickets that shorten building times.</summary>
public sealed class TimeTicketsSave : BaseDataSave
{
    public TimeTicketData Data = new();

    public override void Fix()
    {
        // A save that holds no ticket data gets a new one here, so that the methods below can use
        // it without a null check.
        base.Fix();
        Data ??= new TimeTicketData();
    }

    public void Increase(Location location, string source, TimeTicketData item)
    {
        Data.Increase(item.Value, true);
        Dirty();
        this.PostEvent(EventID.TimeTicketChange);
        // The entry carries the amount and the balance after the change, so it has to be made
        // after the tickets are added.
        ResourceReport.OnEarn.Value?.Invoke(new ResourceEntry(LootType.TimeTicket, item.Value, Data.Value, location, source));
    }

    public void Increase(Location location, string source, IEnumerable<TimeTicketData> items)
    {
        foreach (var item in items) Increase(location, source, item);
    }

    public void Subtract(Location location, string source, TimeTicketData item)
    {
        Data.Subtract(item.Value, true);
        Dirty();
        this.PostEvent(EventID.TimeTicketChange);
        // The mission advances by one for each call, not for each ticket: one item of five tickets
        // counts once, while a list of three items counts three times.
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.SkipTime, 1));
        ResourceReport.OnSpend.Value?.Invoke(new ResourceEntry(LootType.TimeTicket, item.Value, Data.Value, location, source));
    }

    public void Subtract(Location location, string source, IEnumerable<TimeTicketData> items)
    {
        foreach (var item in items) Subtract(location, source, item);
    }
}
