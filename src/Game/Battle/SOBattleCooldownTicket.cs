namespace Brindlemoor.Game;

/// <summary>Brings back the campaign's tickets one by one, those too that were due while nobody played.</summary>
public sealed class SOBattleCooldownTicket : SOEntity
{
    const string Source = "Cooldown";

    Event<BattleType> _evtCooldownRegister = null!, _evtCooldownUnRegister = null!;
    /// <summary>Looks at the calendar, as a machine that sleeps stops all other clocks.</summary>
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    public bool IsCooldown => _tick.IsRunning;

    static BattleCollectSave Save => DataManager.Save.BattleCollect;
    static int Period => DataManager.Live.Config.Battle_CDTicketSeconds;
    static double Missing => Constant.GetBattleTicketMaximum(BattleType.Campaign) - Save.Ticket[BattleType.Campaign].Value;

    public override void Init()
    {
        base.Init();
        CheckOffline();
        Save.ReturnTicket();
        Hear<BattleType>(EventID.IncreaseBattleTicket, OnIncrease);
        Hear<BattleType>(EventID.SubtractBattleTicket, OnSubtract);
    }

    public override void Enter()
    {
        base.Enter();
        CheckCooldown();
    }

    public void CheckOffline()
    {
        if (Save.LastTime == default || Save.Cooldown >= TimeSpan.Zero) return;
        var overdue = -Save.Cooldown.TotalSeconds;
        if (Missing <= 0)
        {
            Save.SetCooldown(Period);
            return;
        }
        var due = Math.Min(Math.Floor(Missing), Math.Floor(overdue / Period));
        Increase(due);
        // What is left over counts for the next one, but no clock that was wrong makes him wait for years.
        Save.SetCooldown((int)Math.Min(overdue - due * Period, int.MaxValue));
    }

    public void CheckCooldown()
    {
        if (Missing <= 0) UnRegisterCooldown();
        else RegisterCooldown();
        Save.SaveDirty();
    }

    public void RegisterCooldown()
    {
        if (IsCooldown) return;
        if (Save.LastTime == default) Save.SetCooldown(Period);
        CheckRegister();
        _evtCooldownRegister.Raise(BattleType.Campaign);
    }

    public void UnRegisterCooldown()
    {
        _tick.UnRegister();
        _evtCooldownUnRegister.Raise(BattleType.Campaign);
    }

    public void CheckRegister()
    {
        _tick.Action = Look;
        _tick.Register();
    }

    void Look()
    {
        if (Save.Cooldown <= TimeSpan.Zero) ComeBack();
        // None waits longer than a whole period: a clock that was set back would stop them for good.
        else if (Save.Cooldown.TotalSeconds > Period + 1) Save.SetCooldown(Period);
    }

    void ComeBack()
    {
        _tick.UnRegister();
        var late = Math.Floor(-Save.Cooldown.TotalSeconds / Period);
        Increase(Math.Max(1, Math.Min(1 + late, Math.Floor(Missing))));
        Save.SetCooldown(Period);
        CheckCooldown();
    }

    void OnIncrease(BattleType type)
    {
        if (type == BattleType.Campaign && IsCooldown && Missing <= 0) UnRegisterCooldown();
    }

    void OnSubtract(BattleType type)
    {
        if (type != BattleType.Campaign || IsCooldown || Missing <= 0) return;
        Save.SetCooldown(Period);
        Save.SaveDirty();
        RegisterCooldown();
    }

    static void Increase(double count) => Save.Increase(Location.Battle, Source, new BattleTicketData { Type = BattleType.Campaign, Value = count });
}
