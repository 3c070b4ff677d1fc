/*
 * Offers VIP days in a popup and, once they are taken, replaces it with a second one that names
 * their length and end. Init binds the button to the product, and each Show looks anew at how much
 * time is left. The first view hands its sorting order on to the second, and both give theirs up
 * when they hide.
 */
using System.Globalization;
using Brindlemoor.Game;

/// <summary>VIP days, where another screen has just said what they would change.</summary>
public sealed class UIBuyVip : UIView
{
    /// <summary>
    /// Orders above this belong to popups that were opened over the reveals, as from the gains of
    /// an absence with 501.
    /// </summary>
    const int Reveals = 500;

    internal Label _txtDuration = null!;
    internal UITimeRemaining _time = null!;
    internal UIButtonObtain _obtain = null!;

    protected override void Init()
    {
        base.Init();
        _txtDuration.Text = $"+{DataManager.Live.Config.Vip_DurationDay}{Localisation.Get("Market/days")}";
        _obtain.Set(Products.Vip);
        // The button calls this only after the goods were given, so the next view can already read
        // the new end.
        _obtain.Taken = OnTaken;
    }

    public override void Show(object? data)
    {
        base.Show(data);
        Refresh();
    }

    public override void Hide()
    {
        base.Hide();
        // Otherwise a raised order would last into the next showing from an ordinary screen.
        SetSorting(-1);
    }

    /// <summary>Whoever has such days sees how many are left.</summary>
    void Refresh()
    {
        // When the time runs out this runs once more, and by then the countdown is hidden.
        _time.Set(static () => DataManager.Save.Vip.TimeRemainVip, Refresh);
        // Both texts stand on the same spot. Set has just decided whether the countdown shows, so
        // this has to come after it.
        _txtDuration.Object.Active = !_time.Object.Active;
    }

    /// <summary>It has done its work, and whoever goes on finds himself where he came from.</summary>
    void OnTaken()
    {
        // Has to be read before Hide, which resets it. An order of 501 gives 502; 500 or less, or
        // no order of its own, gives -1.
        var order = Canvas is { OverridesOrder: true, Order: > Reveals } ? Canvas.Order + 1 : -1;
        Hide();
        GameScene.Instance?.Show<UIVipBuySuccess>()?.SetSorting(order);
    }

    [Template("Views/UIBuyVip")]
    static SceneObject Build()
    {
        var view = new UIBuyVip();
        return Kit.Popup(view, "Shop/Vip", VipPerks.Width + 100, 926,
            VipPerks.Celebrated(VipPerks.Width + 28, 230),
            Ui.Text("", 56, ink: true).Keep(out view._txtDuration).At(Align.UpperCenter, 0, -248).Size(500, 66),
            Ui.Term("Shop/VipGift", 32, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Soft, 22)).At(Align.UpperCenter, 0, -310).Size(VipPerks.Width, 42),
            VipPerks.Build().At(Align.UpperCenter, 0, -372),
            UITimeRemaining.Build(out view._time, size: 50).Set<UITimeRemaining>(static time => time._term = "Shop/Left").At(Align.UpperCenter, 0, -248),
            Kit.Obtain(out view._obtain, 420, "Green_Large", isQuiet: true).At(Align.LowerCenter));
    }
}

/// <summary>Says that VIP days have begun.</summary>
public sealed class UIVipBuySuccess : UIView
{
    internal Label _txtDuration = null!, _txtEnd = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _txtDuration.Text = string.Format(Localisation.Get("Duration"), DataManager.Live.Config.Vip_DurationDay);
        // The end is turned into the player's local time, as the day may differ there, and the
        // month is named in his language.
        _txtEnd.Text = Localisation.Get("Shop/VipUntil", DataManager.Save.Vip.LastTimeVip.ToLocalTime().ToString("d MMMM", CultureInfo.CurrentCulture));
    }

    public override void Hide()
    {
        base.Hide();
        // Undoes the order that the first popup may have passed on.
        SetSorting(-1);
    }

    [Template("Views/UIVipBuySuccess")]
    static SceneObject Build()
    {
        var view = new UIVipBuySuccess();
        return Kit.Popup(view, "Shop/Vip", 720, 760,
            VipPerks.Celebrated(648, 310),
            new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti }).At(Align.UpperCenter, 0, 200),
            Ui.Text("", 64, ink: true).Keep(out view._txtDuration).At(Align.UpperCenter, 0, -330).Size(600, 76),
            Ui.Text("", 36, ink: true).Keep(out view._txtEnd).Set<Label>(static text => text.Color = PanelParts.Soft).At(Align.UpperCenter, 0, -404).Size(600, 48),
            Ui.Button("Green", "Continue", view.HideAnimated, 320).At(Align.LowerCenter, 0, 10));
    }
}
