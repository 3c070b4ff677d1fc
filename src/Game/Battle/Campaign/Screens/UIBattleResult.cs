using Brindlemoor.Game;

/// <summary>After a fight: those who fought, a way to the next one and a way home.</summary>
public abstract class UIBattleResult : UIView, IGround
{
    /// <summary>Who presses Back sooner meant the fight.</summary>
    internal const double Settled = 2;

    /// <summary>It leads to a fight, and looks closed while there is no ticket.</summary>
    internal Image _btnForward = null!;
    internal LocalisedLabel _headline = null!;
    /// <summary>When it opens again.</summary>
    internal Label _txtTicket = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    /// <summary>The first stands in the middle.</summary>
    internal UIHero _hero = null!;
    internal UIHero[] _team = [];
    Sprite? _imgActive;
    double _shownAt;
    protected SOBattleSettingExit _soBattleSettingExit = null!;
    Event _eventZoomOutCameraBattle = null!;

    internal static BattleTicketData Ticket => new() { Type = BattleType.Campaign, Value = 1 };

    /// <summary>What the heroes do.</summary>
    protected abstract string Mood { get; }
    public virtual float SeenSeconds => IGround.Glance;

    public override void Show(object? data)
    {
        base.Show(data);
        _shownAt = Time.RealNow;
        _eventZoomOutCameraBattle.Raise();
        _imgActive ??= _btnForward.Sprite;
        BattleResultLayout.Gather(_hero, _team, DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), Mood);
        ShowTicket();
        Hear<BattleType>(EventID.IncreaseBattleTicket, OnTicket);
        Hear<BattleType>(EventID.SubtractBattleTicket, OnTicket);
    }

    public override void Hide()
    {
        _tick.UnRegister();
        base.Hide();
    }

    protected override void OnDestroyed()
    {
        _tick.UnRegister();
        base.OnDestroyed();
    }

    public sealed override void Back()
    {
        if (Time.RealNow - _shownAt >= Settled) OnHome();
    }

    public virtual void OnHome() => _soBattleSettingExit.Action();

    /// <summary>False, with a word to the player, when he has no ticket for another fight.</summary>
    protected static bool HasTicket()
    {
        if (Ticket.IsEnough()) return true;
        GameScene.Instance?.View<UIToast>()?.Show(TicketCounter.WhyNone, ToastType.Normal);
        return false;
    }

    void ShowTicket()
    {
        _tick.UnRegister();
        var isOpen = Ticket.IsEnough();
        _btnForward.Sprite = isOpen ? _imgActive : Sprites.Find("Kit/Button_Disabled_Large");
        _txtTicket.Object.Active = !isOpen;
        if (isOpen) return;
        _tick.Action = () => _txtTicket.Text = TicketCounter.WhyNone;
        _tick.Register();
    }

    void OnTicket(BattleType type)
    {
        if (type == BattleType.Campaign) ShowTicket();
    }
}
