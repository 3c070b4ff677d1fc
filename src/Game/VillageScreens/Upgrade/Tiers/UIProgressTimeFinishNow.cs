namespace Brindlemoor.Game;

/// <summary>A countdown with two ways to be done sooner: gems end the work, a ticket shortens it. Work that is over by itself takes neither.</summary>
[CallbackBase]
public abstract class UIProgressTimeFinishNow : UIProgressTime
{
    readonly MaterialData _gem = new() { Type = MaterialType.Gem, Value = 1 };
    readonly TimeTicketData _ticket = new() { Value = 1 };
    internal UIButtonConsumeMaterial _buttonConsumeMaterial = null!;
    internal UIButtonConsumeTimeTicket _buttonConsumeTimeTicket = null!;
    protected BaseConstruction construction = null!;
    /// <summary>What the ticket's button says: one ends the work. Nothing before the first look.</summary>
    bool? _isTicketEnough;
    /// <summary>One offer is enough: where a ticket of the player's own ends the work, gems stand aside.</summary>
    internal Action<bool> _arrange = null!;
    bool? _isAside;

    static bool HasTickets => TimeTicketData.HasUse;

    protected override void Prepare()
    {
        _buttonConsumeMaterial.Init().SetLocation(Location.FinishNow).OnSuccess(FinishNow).SetCondition(IsOver);
        _buttonConsumeMaterial.SetData(_gem);
        _buttonConsumeTimeTicket.Object.Active = HasTickets;
        if (!HasTickets) return;
        _buttonConsumeTimeTicket.Init().SetLocation(Location.ReduceTime).OnSuccess(ReduceTime).SetCondition(IsOver);
        _buttonConsumeTimeTicket.SetData(_ticket);
    }

    /// <summary>What the books say about gems and tickets spent here.</summary>
    protected void Set(Location location)
    {
        var source = $"{DataManager.Live.Local.Location}{save.Tier}";
        _buttonConsumeMaterial.SetLocation(location).SetSource(source).Enter();
        if (!HasTickets) return;
        _buttonConsumeTimeTicket.SetSource(source).Enter();
        _isTicketEnough = null;
    }

    protected override void Tick()
    {
        base.Tick();
        var gems = Math.Round((float)Math.Max(Offset.TotalMinutes / DataManager.Live.Config.Time_MinutesToGem, 1));
        if (gems != _gem.Value) _buttonConsumeMaterial.SetValue(gems);
        var isEnough = Offset.TotalMinutes <= DataManager.Live.Config.TimeTicket_Minute;
        var isAside = HasTickets && isEnough && _ticket.IsEnough();
        if (isAside != _isAside) _arrange(isAside);
        _isAside = isAside;
        if (!HasTickets) return;
        _buttonConsumeTimeTicket._spActive = Sprites.Find(TimeTicketData.IsWorth(Offset) ? "Kit/Button_Green" : "Kit/Button_Pale");
        _buttonConsumeTimeTicket.SetUICondition();
        if (isEnough == _isTicketEnough) return;
        _isTicketEnough = isEnough;
        _buttonConsumeTimeTicket.GetInChildren<UITimeTicketItem>()!.Tell(isEnough);
    }

    protected override void OnDisabled()
    {
        _buttonConsumeMaterial.Exit();
        _buttonConsumeTimeTicket.Exit();
        base.OnDisabled();
    }

    bool IsOver() => save.Time <= DateTimeManager.NowUtc;

    void FinishNow() => Reduce(-1);
    void ReduceTime() => Reduce(DataManager.Live.Config.TimeTicket_Minute * 60);

    void Reduce(double seconds)
    {
        save.ReduceTime(seconds, true);
        if (IsOver()) GameScene.Instance?.Hide<UIInfoProgressConstruction>();
    }
}

/// <summary>Counts down to a new building.</summary>
public sealed class UIProgressBuild : UIProgressTimeFinishNow
{
    public void Set(BaseConstruction construction)
    {
        this.construction = construction;
        Set(construction.Save, construction.Entity.Build.Time.TotalSeconds);
        Set(Location.BuildConstruction);
    }
}

/// <summary>Counts down to a building's next tier. Friends in the garden can shorten the whole work meanwhile.</summary>
public sealed class UIProgressUpgradeTier : UIProgressTimeFinishNow
{
    Event<int> _evtTimeUpgradeTierChange = null!;

    public void Set(BaseConstruction construction)
    {
        this.construction = construction;
        Start();
        Hear(_evtTimeUpgradeTierChange, OnTimeChange);
    }

    void Start()
    {
        Set(construction.Save, construction.UpgradeTier!.TimeRequire.TotalSeconds);
        Set(Location.UpgradeTier);
    }

    void OnTimeChange(int id)
    {
        if (id == construction.Save.Id && construction.Save.IsInUpgrade) Start();
    }
}
