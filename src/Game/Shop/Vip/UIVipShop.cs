namespace Brindlemoor.Game;

/// <summary>The shelf of VIP days: what they bring, how long they last, and the button that takes them.</summary>
public sealed class UIVipShop : UIShopItem
{
    internal Label _txtDuration = null!;
    internal UITimeRemaining _time = null!;
    internal UIButtonObtain _obtain = null!;
    internal SceneObject _paper = null!;

    static VipSave Save => DataManager.Save.Vip;

    public override bool HasGift => Store.IsReady(Products.Vip);
    public override SceneObject? Pick => HasGift ? _paper : null;

    public override void Init()
    {
        base.Init();
        var config = DataManager.Live.Config;
        _txtDuration.Text = $"+{config.Vip_DurationDay}{Localisation.Get("Market/days")}";
        _obtain.Set(Products.Vip);
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        Hear(EventID.GameChangeVip, Refresh);
        Hear<string>(EventID.GamePurchaseSuccess, VipPerks.OnTaken);
    }

    public override void Exit()
    {
        StopHearing(EventID.GameChangeVip, Refresh);
        StopHearing(EventID.GamePurchaseSuccess, VipPerks.OnTaken);
        base.Exit();
    }

    void Refresh()
    {
        _time.Set(() => Save.TimeRemainVip, Refresh);
        _obtain.Refresh();
    }

    public static SceneObject Build()
    {
        var shelf = new UIVipShop();
        return ShopLayout.Shelf(shelf, ShopStatus.Vip, "Shop/Vip", ShopLayout.Paper(620).Keep(out shelf._paper).With(
            Ui.Picture("Shop/Vip").At(Align.UpperLeft, 40, -40).Size(180, 180),
            Ui.Text("", 40, ink: true).Keep(out shelf._txtDuration).At(Align.UpperLeft, 30, -232).Size(200, 50),
            VipPerks.Build().At(Align.UpperRight, -36, -34),
            UITimeRemaining.Build(out shelf._time).At(Align.LowerLeft, 60, 44),
            Kit.Obtain(out shelf._obtain, 380).At(Align.LowerRight, -40, 34)));
    }
}

/// <summary>What VIP days bring, a line each, in the numbers of the game's tuning.</summary>
static class VipPerks
{
    static GameConfig Config => DataManager.Live.Config;

    public static SceneObject Build() => new SceneObject("Perks").Size(660, 440).With(new ColumnLayout { Spacing = 12 }).With(
        Line("Sign/Bed", "Shop/PerkAway", static () => [Config.Vip_MaxHoursOffline, Config.Offline_MaxHoursNormal]),
        Line("Sign/Build", "Shop/VipBuild", static () => [Config.Vip_MaxProgressConstruction]),
        Line("Material/YellowStar", "Shop/PerkElixir", static () => [Config.Vip_MaxMinutesIdleElixir / 60, Config.IdleElixir_MaxMinutesNormal / 60]),
        Line("Sign/Sword", "Shop/VipFight", static () => [Config.Battle_SpeedUp[1]]));

    public static void OnTaken(string productId)
    {
        if (productId == Products.Vip) GameScene.Instance?.Show<UIVipBuySuccess>();
    }

    static SceneObject Line(string icon, string term, Func<object[]> values)
    {
        var line = new UIVipPerk { _term = term, _values = values };
        return Ui.Picture("Kit/Well").Size(660, 98).With(new LayoutElement { PreferredWidth = 660, PreferredHeight = 98 }).With(line).With(
            Ui.Picture("Kit/Round").Size(72, 72).Set<Image>(image => image.Color = Color.Hex("#3F8BE8")).With(Ui.Picture(icon).Set<Image>(image => image.KeepsAspect = true).Fill(10, 10, 10, 10)).At(Align.MiddleLeft, 14),
            Ui.Text("", 32, ink: true).Keep(out line._text).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 20, TextAlign.Start)).Fill(104, 8, 16, 8));
    }
}

/// <summary>One of these lines. It is written when it is seen, in the language of the player.</summary>
public sealed class UIVipPerk : MonoEntity
{
    internal string _term = "";
    internal Func<object[]> _values = static () => [];
    internal Label _text = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _text.Text = string.Format(Localisation.Get(_term), _values());
    }
}

/// <summary>Groups it, as scenes list managers.</summary>
public sealed class SOVipManager : SOManager;

/// <summary>Tells the end of VIP days.</summary>
public sealed class SOVip() : SOEnd(EventID.GameChangeVip)
{
    protected override DateTime Last => DataManager.Save.Vip.LastTimeVip;
}
