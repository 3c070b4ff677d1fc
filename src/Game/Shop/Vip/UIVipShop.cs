/*
 * Runs the shelf where VIP days are taken, and holds the table of perks that the popups share with
 * it. Enter draws the shelf and starts listening, Exit stops that; in between, a change of VIP
 * redraws it and a purchase of VIP days opens the view that celebrates them. The perks read the
 * game's tuning each time they are enabled, so the builders need no numbers.
 */
namespace Brindlemoor.Game;

/// <summary>The shelf of VIP days: what they bring, how long they last, and the button that takes them.</summary>
public sealed class UIVipShop : UIShopItem
{
    internal Label _txtDuration = null!, _txtValue = null!;
    internal UITimeRemaining _time = null!;
    internal UIButtonObtain _obtain = null!;

    static VipSave Save => DataManager.Save.Vip;

    public override bool HasGift => Store.IsReady(Products.Vip);
    /// <summary>
    /// Points at the shelf only while there is something to take.
    /// </summary>
    public override SceneObject? Pick => HasGift ? Object : null;
    /// <summary>
    /// Whoever has the days or can take them now reads why they are good; anyone else reads that
    /// they come later.
    /// </summary>
    public override string? Reason => Save.IsVip || HasGift ? Localisation.Get("Shop/VipWhy") : Localisation.Get("Shop/VipLater", DataManager.Live.Config.Vip_DurationDay);

    public override void Init()
    {
        base.Init();
        var config = DataManager.Live.Config;
        _txtValue.Text = $"{config.Vip_Value}%";
        // Once is enough: the button keeps the product and asks the store itself at every refresh.
        _obtain.Set(Products.Vip);
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        Hear(EventID.GameChangeVip, Refresh);
        // Covers purchases of other products too, so the handler sorts them out.
        Hear<string>(EventID.GamePurchaseSuccess, VipPerks.OnTaken);
    }

    public override void Exit()
    {
        // Takes off the same handlers that Enter put on, and does so before the base leaves.
        StopHearing(EventID.GameChangeVip, Refresh);
        StopHearing(EventID.GamePurchaseSuccess, VipPerks.OnTaken);
        base.Exit();
    }

    void Refresh()
    {
        // Passes itself on for the end of the time, so the duration comes back without a visit to
        // another shelf.
        _time.Set(() => Save.TimeRemainVip, Refresh);
        // The button would notice at its next tick anyway; this way it changes together with the
        // rest.
        _obtain.Refresh();
        // Reads what Set has just decided: either the countdown or the duration shows, not both.
        _txtDuration.Object.Active = !_time.Object.Active;
        _txtDuration.Text = ShopLayout.Days(DataManager.Live.Config.Vip_DurationDay, HasGift);
    }

    public static SceneObject Build()
    {
        var shelf = new UIVipShop();
        // Built ahead of the booth, because the badge has to be hung on one of the tiles first.
        var perks = VipPerks.Build();
        // It says how many more sites there are.
        perks.Find(VipPerks.Sites)!.With(Ui.Still("Kit/Badge_Green", "Value").Size(106, 46).With(Ui.Text("", 30).Keep(out shelf._txtValue).Fill(8, 3, 8, 5)).At(Align.UpperRight, -8, -12));
        return ShopLayout.BoothOf(shelf, ShopStatus.Vip, "Shop/Vip", 0, [ShopKeeper.Build(-190, 0, 640).Fill(0, 0, 0, 72)],
            Ui.Still("Shop/Vip").Size(230, 230).At(Align.LowerCenter, 150, ShopLayout.Top - 24),
            // What they bring is read before they can be had, too.
            perks.At(Align.LowerCenter, 0, 124),
            ShopLayout.Foot(Ui.Text("", 40, ink: true).Keep(out shelf._txtDuration), UITimeRemaining.BuildSign(out shelf._time, "Shop/Left", 262), Kit.Obtain(out shelf._obtain, 346, isQuiet: true)));
    }
}

/// <summary>What VIP days bring, in the numbers of the game's tuning: as it is, and as it will be.</summary>
static class VipPerks
{
    /// <summary>
    /// Two tiles and one gap each way: 2 * 330 + 14 = 674 wide and 2 * 128 + 14 = 270 high. The
    /// popup takes its own width from this.
    /// </summary>
    public const float Width = 2 * Tile + Gap, Height = 2 * High + Gap;
    /// <summary>
    /// Names the tile and, behind "Shop/", its text. The shelf finds the tile by it, so both have
    /// to use this constant.
    /// </summary>
    internal const string Sites = "PerkBuild";
    const float Tile = 330, High = 128, Gap = 14;

    static GameConfig Config => DataManager.Live.Config;

    /// <summary>
    /// Each pair is what holds without VIP and what holds with it. Minutes become whole hours by
    /// integer division, so 90 would read as 1. For sites the VIP number is an addition: 2 and 1
    /// more read as 2 and 3. The speeds need at least two entries in their list.
    /// </summary>
    public static SceneObject Build() => new SceneObject("Perks").Size(Width, Height).With(new GridLayout { Cell = new(Tile, High), Spacing = new(Gap, Gap), Columns = 2 }).With(
        Perk("Sign/Bed", "PerkAway", static () => (Hours(Config.Offline_MaxHoursNormal), Hours(Config.Vip_MaxHoursOffline))),
        Perk("Material/YellowStar", "PerkElixir", static () => (Hours(Config.IdleElixir_MaxMinutesNormal / 60), Hours(Config.Vip_MaxMinutesIdleElixir / 60))),
        Perk("Sign/Build", Sites, static () => (Config.Construction_MaxProgress.Show(), (Config.Construction_MaxProgress + Config.Vip_MaxProgressConstruction).Show())),
        Perk("Sign/Sword", "PerkFight", static () => ($"x{Config.Battle_SpeedUp[0]}", $"x{Config.Battle_SpeedUp[1]}")));

    /// <summary>The crown, and those who give it.</summary>
    public static SceneObject Celebrated(float width, float height) => Vignette.Build(width, height, Kit.Shining("Shop/Vip", height - 60).At(Align.MiddleCenter),
        Vignette.Villager("0.3", "Cheer", -height / 200, -width * 0.34f), Vignette.Villager("1.1", "Cheer", height / 200, width * 0.34f)).At(Align.UpperCenter);

    public static void OnTaken(string productId)
    {
        // Purchases of anything else are passed over, and without a scene nothing is shown.
        if (productId == Products.Vip) GameScene.Instance?.Show<UIVipBuySuccess>();
    }

    static string Hours(int hours) => $"{hours}{Localisation.Get("HOURS")}";

    /// <summary>
    /// The values come as a function, not as texts, so that they are worked out when the tile is
    /// enabled and not while it is built.
    /// </summary>
    static SceneObject Perk(string icon, string name, Func<(string, string)> values)
    {
        // The texts begin at 84 + 26 = 110, which clears the round picture that ends at 14 + 84 =
        // 98.
        const float face = 84, left = face + 26;
        var perk = new UIVipPerk { _values = values };
        return Ui.Picture("Kit/Well", name).With(perk).With(
            Ui.Picture("Kit/Round").Size(face, face).Set<Image>(image => image.Color = Color.Hex("#3F8BE8")).With(PanelParts.Icon(icon, face - 20).At(Align.MiddleCenter)).At(Align.MiddleLeft, 14),
            Ui.Row(8, Ui.Text("", 34, ink: true).Keep(out perk._before).Set<Label>(static text => text.Color = PanelParts.Soft),
                PanelParts.Icon("Sign/Right", 26).Set<Image>(static sign => sign.Color = PanelParts.Soft),
                Ui.Text("", 50, ink: true).Keep(out perk._after).Set<Label>(static text => text.Color = PanelParts.Better)).At(Align.UpperLeft, left, -12),
            Ui.Term("Shop/" + name, 28, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.Start)).Fill(left, 14, 12, 74));
    }
}

/// <summary>One of them. It is written when it is seen, as it stands then.</summary>
public sealed class UIVipPerk : MonoEntity
{
    /// <summary>
    /// Until a function is set both texts are null.
    /// </summary>
    internal Func<(string Before, string After)> _values = static () => default;
    internal Label _before = null!, _after = null!;

    protected override void OnEnabled()
    {
        // One call gives both, so they come from the same reading. They are not renewed while the
        // tile stays enabled.
        base.OnEnabled();
        (_before.Text, _after.Text) = _values();
    }
}

/// <summary>Groups it, as scenes list managers.</summary>
public sealed class SOVipManager : SOManager;

/// <summary>Tells the end of VIP days.</summary>
public sealed class SOVip() : SOEnd(EventID.GameChangeVip)
{
    /// <summary>
    /// Read from the save at each call, so days that were added later move the end along.
    /// </summary>
    protected override DateTime Last => DataManager.Save.Vip.LastTimeVip;
}
