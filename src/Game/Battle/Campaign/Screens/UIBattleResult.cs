using Brindlemoor.Game;

/// <summary>After a fight: how it went, who did how much, and where to go from here.</summary>
public abstract class UIBattleResult : UIView, IGround
{
    /// <summary>Who presses Back sooner meant the fight.</summary>
    internal const double Settled = 2;

    internal SceneObject _btnForward = null!, _btnHome = null!;
    /// <summary>Says what is missing while there is no ticket.</summary>
    internal Image _imgForward = null!;
    Sprite? _open;
    double _shownAt;
    readonly TickData _wait = new(Segment.RealtimeUpdate, 1);
    protected SOBattleSettingExit _soBattleSettingExit = null!;
    Event _eventZoomOutCameraBattle = null!;
    SOSkinHeroData _skinHero = null!;

    internal static BattleTicketData Ticket => new() { Type = BattleType.Campaign, Value = 1 };

    /// <summary>What the button says that leads to a fight.</summary>
    protected abstract string Forward { get; }
    /// <summary>What comes before that fight and needs no ticket.</summary>
    protected virtual string? First => null;
    protected virtual bool IsHomeOpen => true;

    protected static FightDeeds Deeds => GameScene.Instance!.View<UIMainBattleFix>()!.Deeds;

    public override void Show(object? data)
    {
        base.Show(data);
        _shownAt = Time.RealNow;
        _eventZoomOutCameraBattle.Raise();
        _open ??= _imgForward.Sprite;
        ShowTicket();
        _wait.Action = CountDown;
        _wait.Register();
        Hear<BattleType>(EventID.IncreaseBattleTicket, OnTicket);
        Hear<BattleType>(EventID.SubtractBattleTicket, OnTicket);
    }

    public override void Hide()
    {
        _wait.UnRegister();
        base.Hide();
    }

    protected override void OnDestroyed()
    {
        _wait.UnRegister();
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

    /// <summary>The first stands in the middle.</summary>
    /// <param name="size">How much larger than the others he is.</param>
    protected void ShowTeam(IReadOnlyList<int> heroes, UIHero first, UIHero[] others, string pose, float size = BattleResultLayout.First)
    {
        foreach (var (place, figure) in others.Append(first).Reverse().Index())
        {
            figure.Object.Active = place < heroes.Count;
            if (!figure.Object.Active) continue;
            figure.Load(heroes[place]);
            if (_skinHero.GetAnimNameCurrentSkinHero(heroes[place], out var outfit)) figure.SetSkin(outfit);
            WornGear.Show(figure.Figure.Skeleton, heroes[place]);
        }
        BattleResultLayout.Pose(first, pose, size);
    }

    protected void ShowTicket()
    {
        var first = First;
        (_imgForward.Sprite, _btnForward.GetInChildren<Label>(true)!.Text) =
            first is not null ? (_open, first) : Ticket.IsEnough() ? (_open, Localisation.Get(Forward)) : (Sprites.Find("Kit/Button_Disabled_Large"), Localisation.Get("Battle/NoTicket", DataManager.Save.BattleCollect.Cooldown.Show2()));
        // A way home that led to a box first would be none.
        _btnHome.Active = IsHomeOpen;
    }

    void CountDown()
    {
        if (!Ticket.IsEnough()) ShowTicket();
    }

    void OnTicket(BattleType type)
    {
        if (type == BattleType.Campaign) ShowTicket();
    }
}
