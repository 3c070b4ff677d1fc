/*
 * Sells days without scenes in two places and confirms them in a third. The shelf in the shop and
 * the window both hold UIRemoveAdOffers, which does the buying. After a purchase the offers open
 * UIRemoveAdBuySuccess with a QuietDays record, from which that window fills itself.
 */
using Brindlemoor.Game;

/// <summary>Days without scenes, in the shop. Whoever wants them finds them: nobody is told that they are a gift.</summary>
public sealed class UIRemoveAd : UIShopItem
{
    public override void Enter()
    {
        base.Enter();
        // Whoever has not seen a scene yet does not find the shelf. It is asked at each Enter, so
        // the shelf can appear later.
        Object.Active = DataManager.Save.Ad.HasSeenScene;
    }

    public static SceneObject Build()
    {
        var shelf = new UIRemoveAd();
        return ShopLayout.BoothOf(shelf, ShopStatus.RemoveAd, "Ads/Quiet", 1,
            [ShopLayout.Seller(new FigureGraphic("Show/Fiddler") { Animation = "Wave" }, -130), ShopLayout.Seller(new FigureGraphic("Show/Goat"), 150, 2.6f, 60),
                ShopLayout.Says(Ui.Term("Ads/Quiet Desc", 32, ink: true), 120)],
            UIRemoveAdOffers.BuildAt(ShopLayout.Booth - 10).At(Align.LowerCenter, 0, 2));
    }
}

/// <summary>The same in a window. It closes when such days begin or end.</summary>
public sealed class UIInfoRemoveAd : UIView
{
    public override void Show(object? data)
    {
        base.Show(data);
        Hear(EventID.GameChangeRemoveAd, HideAnimated);
    }

    /// <summary>
    /// High comes to 656, so the window is 656 + 160 = 816 high and has room for the scene, one
    /// note and both cards.
    /// </summary>
    [Template("Views/UIInfoRemoveAd")]
    static SceneObject Build() => Kit.Popup(new UIInfoRemoveAd(), "Ads/Quiet", 1032, UIRemoveAdOffers.High + 160, UIRemoveAdOffers.Build().At(Align.UpperCenter));
}

/// <summary>Days without scenes that have just begun, and what came with them.</summary>
sealed record QuietDays(RemoveAdType Type, int Days, IReadOnlyList<LootData> Gifts);

/// <summary>Says how many days they are.</summary>
public sealed class UIRemoveAdBuySuccess : UIView
{
    const float Beside = 150;

    internal Label _bonusDuration = null!;
    internal UIReward _gifts = null!;
    internal SceneObject _picture = null!;
    internal Image _sign = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        // Other data leaves the window as it was built, without a number of days.
        if (data is not QuietDays days) return;
        _sign.Sprite = Sprites.Find(UIRemoveAdOffers.PictureOf(days.Type));
        _bonusDuration.Text = Localisation.Get("Duration", days.Days);
        _gifts.Set(days.Gifts);
        // Picture and gifts stand 150 to either side of the middle; without gifts the picture
        // takes the middle. Both cases set the place, so an earlier showing leaves no shift
        // behind.
        _picture.At(Align.UpperCenter, days.Gifts.Count > 0 ? -Beside : 0, -70);
    }

    [Template("Views/UIRemoveAdBuySuccess")]
    static SceneObject Build()
    {
        var view = new UIRemoveAdBuySuccess();
        var picture = Kit.Shining("Shop/QuietMonth", 230).Keep(out view._picture);
        // Looks the image up by the name from the picture's path, so the two strings have to
        // change together.
        view._sign = picture.Find("QuietMonth")!.Get<Image>()!;
        return Kit.Popup(view, "Ads/Quiet", 800, 790,
            picture, LootRow.Build(out view._gifts, 1.2f).At(Align.UpperCenter, Beside, -90),
            Ui.Text("", 54, ink: true).Keep(out view._bonusDuration).At(Align.UpperCenter, 0, -320).Size(680, 70),
            Ui.Term("Ads/Quiet Taken", 34, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter, 0, -394).Size(680, 90),
            Ui.Button("Green", "Continue", view.HideAnimated).At(Align.LowerCenter, 0, 10));
    }
}
