/*
 * Presents one kind of gear box with its contents and one button to open it, chosen by whether its
 * row has a price. Show finds the row and fills the view, ShowPrice picks the button, and OpenBox
 * and Buy both lead to UIShopGearBoxItem.Open, which counts the box in the save and then raises an
 * event. OnOpened hears that and closes the view or refreshes the button. Left reads the save anew
 * at each use, through the row, so the row must be set first.
 */
using Brindlemoor.Game;

/// <summary>Says what a box of gear holds for sure and what perhaps, with the odds, and opens it: for nothing, for a scene or for its price.</summary>
public sealed class UIInfoShopGearBox : UIView
{
    internal Label _textTitle = null!;
    internal FigureGraphic _item = null!;
    internal UIReward _uiReward = null!, _uiPossibleReward = null!;
    internal Label[] _names = [], _namesPossible = [];
    internal UIButtonObtain _open = null!;
    internal UIButtonMaterial _buttonConsumeMaterial = null!;
    Event<GearBoxRarity> _evtOpenGearBox = null!;
    GearBoxEntity _gearBoxEntity = null!;

    static GearBoxesSave Saves => DataManager.Save.GearBoxes;
    int Left => Saves.Box.GetValueOrDefault(_gearBoxEntity.Rarity);
    bool IsLast => Left == 1 && DataManager.Save.Ad.IsShowReward;

    /// <summary>The data are its kind.</summary>
    public override void Show(object? data)
    {
        // Data of another type or a rarity without a row ends here, before base.Show, and the
        // former row stays.
        if (data is not GearBoxData { Rarity: var rarity } || !DataManager.Base.Gear.Box.TryGetValue(rarity, out var row)) return;
        _gearBoxEntity = row;
        base.Show(data);
        _textTitle.Text = GearText.Box(rarity);
        _item.Skin = $"{rarity}";
        _item.Skeleton.SetAnimation("Shake", true);
        UIChestDetail.Fill(_uiReward.Object.Parent!, _uiReward, _names, row.GuaranteedReward, static (loot, _) => UIChestDetail.NameOf(loot.Data));
        // The index finds the chance belonging to each reward, since ConvertAll keeps the order; a
        // chance of 0.125 reads "12.5%".
        UIChestDetail.Fill(_uiPossibleReward.Object.Parent!, _uiPossibleReward, _namesPossible, row.PossibleReward.ConvertAll(static possible => possible.Data),
            (loot, i) => $"{row.PossibleReward[i].Chance * 100:0.#}% - {UIChestDetail.NameOf(loot.Data)}");
        ShowPrice();
        Hear(_evtOpenGearBox, OnOpened);
    }

    /// <summary>Behind the last one there would be nothing left to do.</summary>
    void OnOpened(GearBoxRarity rarity)
    {
        // The count has gone down before the event comes. Endless is -2, not 0, so such a box
        // keeps the view open.
        if (Left == 0) Hide();
        else ShowPrice();
    }

    public override void Hide()
    {
        _uiReward.Clear();
        _uiPossibleReward.Clear();
        base.Hide();
    }

    void ShowPrice()
    {
        var price = UIShopGearBoxItem.PriceOf(_gearBoxEntity);
        (_open.Object.Active, _buttonConsumeMaterial.Object.Active) = (price is null, price is not null);
        if (price is not null)
        {
            // PriceOf hands out the object held by the table's row, so the button gets a clone.
            _buttonConsumeMaterial.Set((MaterialData)price.Clone(), Buy);
            return;
        }
        _open.HasScene = () => IsLast;
        // With one left, the scene decides between Watch and OpenMore; 3 left, or none, gives
        // OpenFree.
        _open.Term = IsLast ? "Shop/Watch" : Left == 1 ? "Shop/OpenMore" : "Shop/OpenFree";
        _open.Set(() => Left > 0 ? TimeSpan.Zero : DataManager.Save.Day.Next, OpenBox);
    }

    bool OpenBox()
    {
        // OpenNext opens at once while more than one is left; the last goes through a reward video
        // and opens only if that was earned.
        if (Left > 0) UIShopGearBoxItem.OpenNext(_gearBoxEntity);
        else UIToast.Say("Function not ready");
        return false;
    }

    void Buy()
    {
        if (!IsShow) return;
        // Stock is checked before Consume, so an empty shelf costs nothing. 0 is refused, while 1
        // and Endless (-2) pass.
        if (Left is not UIShopGearBoxItem.Endless and < 1)
        {
            UIToast.Say("OutOfStock");
            return;
        }
        _buttonConsumeMaterial.Consume(Location.ShopGearBox, $"{_gearBoxEntity.Rarity}");
        UIShopGearBoxItem.Open(_gearBoxEntity);
    }

    [Template("Views/UIInfoShopGearBox")]
    static SceneObject Build()
    {
        var view = new UIInfoShopGearBox { _item = new FigureGraphic("GearBox") { TakesTaps = false } };
        view._item.Skeleton.Scale = new Vector2(1.5f);
        const float line = UIChestDetail.Line, foot = UIChestDetail.Foot, scene = 500;
        var sight = Vignette.Shaped(new(808, scene), new(1128, scene), Ui.Still("Kit/Shine").Size(800, 800).With(new Turning { DegreesPerSecond = 10 }).At(Align.LowerCenter, 0, -150),
            new SceneObject("Box").Size(10, 10).With(view._item).At(Align.LowerCenter, 0, 40));
        var (sure, perhaps) = (UIChestDetail.Row("GuaranteedRewards", 2, out view._uiReward, out view._names),
            UIChestDetail.Row("PossibleRewards", 2, out view._uiPossibleReward, out view._namesPossible));
        sight.With(new WhenWide(isWide =>
        {
            // Narrow, the sure rewards stand one line above the possible ones; wide, they share a
            // line, 270 to either side, which is why SizedWhenWide takes one line less height.
            sure.At(Align.LowerCenter, isWide ? -270 : 0, isWide ? foot : foot + line);
            perhaps.At(Align.LowerCenter, isWide ? 270 : 0, foot);
        }));
        var popup = Kit.Popup(view, "Gear/Title", 880, scene + 2 * line + UIChestDetail.Frame, sight.At(Align.UpperCenter), sure, perhaps,
            Kit.Obtain(out view._open, 440, "Green_Large").Named("OpenBox").At(Align.LowerCenter, 0, 6),
            Kit.Price(view._buttonConsumeMaterial = new UIButtonMaterial(), 440, "Green_Large")
                .Set<UIButtonMaterial>(static button => button.spInActive = Sprites.Find("Kit/Button_Disabled_Large")).Named("BuyBox").At(Align.LowerCenter, 0, 6))
            .SizedWhenWide(1200, scene + line + UIChestDetail.Frame);
        // The title is found by name inside the finished popup; renaming Window, Head or Title
        // there breaks this.
        view._textTitle = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<Label>()!;
        return popup.With(new ViewCounters { _types = [FixType.Gem] });
    }
}
