/// <summary>Tickets to fight with.</summary>
public sealed partial class BattleCollectSave : BaseDataSave, INextDay
{
    public Dictionary<BattleType, BattleTicketData> Ticket = [];
    /// <summary>When the next ticket of the campaign comes back, by the local clock.</summary>
    public DateTime LastTime;
    /// <summary>A fight of the campaign is paid for, and neither won nor lost yet.</summary>
    public bool IsFighting;
    /// <summary>Today a ticket came back for a fight that was broken off. With more of them nobody would have to lose.</summary>
    public bool HasComeBack;

    /// <summary>The same wait when the local clock leaps to summer time.</summary>
    public TimeSpan Cooldown => LastTime.ToUniversalTime() - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        Ticket ??= [];
        foreach (var type in Enum.GetValues<BattleType>())
            if (type != BattleType.None && Ticket.TryAdd(type, new BattleTicketData { Type = type, Value = Constant.GetBattleTicketMaximum(type) })) Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        foreach (var ticket in Ticket.Values) ticket.Value = 0;
    }

    public void SetCooldown(int second)
    {
        LastTime = DateTimeManager.NowUtc.AddSeconds(second).ToLocalTime();
        Dirty();
    }

    /// <summary>Tickets of the campaign come back by the hour, these by the day.</summary>
    public void NextDay()
    {
        HasComeBack = false;
        Dirty();
        Refill(BattleType.Adventure, 1);
        Refill(BattleType.BossRaid, 1);
        Refill(BattleType.Arena, Constant.GetBattleTicketMaximum(BattleType.Arena));
    }

    public void SetFighting(bool isFighting)
    {
        IsFighting = isFighting;
        Dirty();
    }

    /// <summary>Whoever had to leave in the middle of a fight gets its ticket back.</summary>
    public void ReturnTicket()
    {
        if (!IsFighting) return;
        SetFighting(false);
        if (HasComeBack) return;
        HasComeBack = true;
        Refill(BattleType.Campaign, 1);
    }

    public void Increase(BattleTicketData item)
    {
        Ticket[item.Type].Increase(item.Value, true);
        Dirty();
        this.PostEvent(EventID.IncreaseBattleTicket, item.Type);
    }

    public void Increase(IEnumerable<BattleTicketData> items)
    {
        foreach (var item in items) Increase(item);
    }

    public void Increase(Location location, string source, BattleTicketData item) => Increase(item);
    public void Increase(Location location, string source, IEnumerable<BattleTicketData> items) => Increase(items);

    public void Subtract(BattleTicketData item)
    {
        Ticket[item.Type].Subtract(item.Value, true);
        Dirty();
        Goals.Done(RequireType.Consume, item, item.Value);
        this.PostEvent(EventID.SubtractBattleTicket, item.Type);
    }

    public void Subtract(IEnumerable<BattleTicketData> items)
    {
        foreach (var item in items) Subtract(item);
    }

    public void Subtract(Location location, string source, BattleTicketData item) => Subtract(item);
    public void Subtract(Location location, string source, IEnumerable<BattleTicketData> items) => Subtract(items);

    void Refill(BattleType type, double most)
    {
        var missing = Constant.GetBattleTicketMaximum(type) - Ticket[type].Value;
        if (missing > 0) Increase(new BattleTicketData { Type = type, Value = Math.Min(missing, most) });
    }
}
