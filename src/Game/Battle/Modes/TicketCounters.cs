namespace Brindlemoor.Game;

/// <summary>How many tickets there are, of how many, and when the next one comes. It only tells.</summary>
public abstract class UICDTimeTicket : MonoEntity
{
    internal UIBattleTicketItem _battleTicketItem = null!;
    /// <summary>Without one only the number is told.</summary>
    internal Label? _txtCooldown;
    /// <summary>The words around that time, where there is room for them.</summary>
    internal string _termCooldown = "";
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    public BattleTicketData Consume { get; internal init; } = new() { Type = BattleType.Campaign, Value = 1 };
    public double CurrentTicket => Consume.Save.Value;
    public int MaxTicket => Constant.GetBattleTicketMaximum(Consume.Type);

    protected abstract TimeSpan Cooldown { get; }
    protected abstract bool IsCooldown { get; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _battleTicketItem.Set(Consume.ToLootData());
        SetValue();
        SetCooldown();
        Hear<BattleType>(EventID.IncreaseBattleTicket, OnChange);
        Hear<BattleType>(EventID.SubtractBattleTicket, OnChange);
    }

    protected override void OnDisabled()
    {
        _tick.UnRegister();
        base.OnDisabled();
    }

    protected void OnChange(BattleType type)
    {
        if (type != Consume.Type) return;
        SetValue();
        SetCooldown();
    }

    void SetValue() => _battleTicketItem.SetAmount($"{CurrentTicket.Show()}/{MaxTicket}");

    void SetCooldown()
    {
        _tick.UnRegister();
        if (_txtCooldown is not { } text) return;
        // Where words have room, it says of what there is enough.
        text.Object.Active = IsCooldown || _termCooldown != "";
        if (!IsCooldown)
        {
            text.Text = Localisation.Get($"Tooltip_Description/{Consume.Type}");
            return;
        }
        _tick.Action = TickCooldown;
        _tick.Register();
    }

    void TickCooldown()
    {
        if (Cooldown <= TimeSpan.Zero) _tick.UnRegister();
        // Among words there is no room for seconds that nobody waits for.
        _txtCooldown!.Text = _termCooldown == "" ? Cooldown.Show2() : Localisation.Get(_termCooldown, Cooldown.TotalHours >= 1 ? TimeSpan.FromHours(Math.Ceiling(Cooldown.TotalHours)).Show() : Cooldown.Show2());
    }
}

/// <summary>Tickets that come back one by one.</summary>
public sealed class UICDTimeTicketCampaign : UICDTimeTicket
{
    SOBattleCooldownTicket _soBattleCooldownTicket = null!;
    Event<BattleType> _evtCooldownRegister = null!, _evtCooldownUnRegister = null!;

    protected override TimeSpan Cooldown => DataManager.Save.BattleCollect.Cooldown;
    protected override bool IsCooldown => _soBattleCooldownTicket.IsCooldown;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtCooldownRegister, OnChange);
        Hear(_evtCooldownUnRegister, OnChange);
    }
}

/// <summary>Tickets that come back with the day.</summary>
public sealed class UICDTimeTicketNextDay : UICDTimeTicket
{
    protected override TimeSpan Cooldown => DataManager.Save.Day.Next;
    protected override bool IsCooldown => CurrentTicket < MaxTicket;
}

static class TicketCounter
{
    /// <summary>What somebody reads who wants to fight in the campaign and has no ticket.</summary>
    public static string WhyNone => Localisation.Get("GameMode/Not enough ticket", DataManager.Save.BattleCollect.Cooldown.Show2());

    /// <param name="isShort">Without the time to the next one.</param>
    /// <param name="isAbove">With that time below the number.</param>
    /// <param name="isTold">With words around it, beside the number.</param>
    public static SceneObject Build(BattleType type, bool ink = true, bool isShort = false, bool isAbove = false, bool isTold = false)
    {
        UICDTimeTicket counter = type == BattleType.Campaign ? new UICDTimeTicketCampaign() : new UICDTimeTicketNextDay { Consume = new() { Type = type, Value = 1 } };
        var item = counter._battleTicketItem = new UIBattleTicketItem { type = LootType.BattleTicket, rsIcon = "BattleTicket" };
        var number = Ui.Picture("Kit/Counter", "Tickets").Size(200, 56).Room().With(item).With(
            Ui.Picture($"BattleTicket/{type}").Size(72, 72).Set<Image>(icon => (item.imgIcon, icon.KeepsAspect) = (icon, true)).At(Align.MiddleLeft, -10),
            Ui.Text("", 34).Set<Label>(text => item.txtAmount = text).Fill(62, 3, 14, 3));
        if (isShort) return Ui.Row(0, number).With(counter);
        if (isAbove || isTold) counter._termCooldown = "GameMode/NextTicket";
        var time = Ui.Text("", 32, ink).Set<Label>(text => counter._txtCooldown = text);
        return (isAbove ? Ui.Column(-2, number, time) : Ui.Row(14, number, time)).With(counter);
    }
}
