using Brindlemoor.Game;

/// <summary>VIP days, where another screen has just said what they would change.</summary>
public sealed class UIBuyVip : UIView
{
    const int Reveals = 500;

    internal Label _txtDuration = null!;
    internal UITimeRemaining _time = null!;
    internal UIButtonObtain _obtain = null!;

    protected override void Init()
    {
        base.Init();
        _txtDuration.Text = $"+{DataManager.Live.Config.Vip_DurationDay}{Localisation.Get("Market/days")}";
        _obtain.Set(Products.Vip);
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
        SetSorting(-1);
    }

    void Refresh() => _time.Set(() => DataManager.Save.Vip.TimeRemainVip);

    void OnTaken()
    {
        Refresh();
        if (GameScene.Instance?.Show<UIVipBuySuccess>() is { } success && Canvas is { OverridesOrder: true, Order: > Reveals }) success.SetSorting(Canvas.Order + 1);
    }

    [Template("Views/UIBuyVip")]
    static SceneObject Build()
    {
        var view = new UIBuyVip();
        return Kit.Popup(view, "Shop/Vip", 860, 1130,
            Ui.Picture("Shop/Vip").At(Align.UpperCenter, 0, 10).Size(190, 190),
            Ui.Text("", 44, ink: true).Keep(out view._txtDuration).At(Align.UpperCenter, 0, -206).Size(500, 56),
            VipPerks.Build().At(Align.UpperCenter, 0, -276),
            UITimeRemaining.Build(out view._time).At(Align.LowerCenter, 0, 136),
            Kit.Obtain(out view._obtain, 420, "Green_Large").At(Align.LowerCenter, 0, 0));
    }
}

/// <summary>Says that VIP days have begun.</summary>
public sealed class UIVipBuySuccess : UIView
{
    internal Label _txtDuration = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _txtDuration.Text = string.Format(Localisation.Get("Duration"), DataManager.Live.Config.Vip_DurationDay);
    }

    public override void Hide()
    {
        base.Hide();
        SetSorting(-1);
    }

    [Template("Views/UIVipBuySuccess")]
    static SceneObject Build()
    {
        var view = new UIVipBuySuccess();
        return Kit.Popup(view, "Shop/Vip", 800, 1150,
            Ui.Picture("Kit/Shine").Size(380, 380).With(new Turning { DegreesPerSecond = 10 }).At(Align.UpperCenter, 0, 30),
            Ui.Picture("Shop/Vip").At(Align.UpperCenter, 0, -50).Size(220, 220),
            Ui.Text("", 44, ink: true).Keep(out view._txtDuration).At(Align.UpperCenter, 0, -300).Size(500, 56),
            VipPerks.Build().At(Align.UpperCenter, 0, -376),
            Ui.Button("Green", "Continue", view.HideAnimated).At(Align.LowerCenter, 0, 10));
    }
}
