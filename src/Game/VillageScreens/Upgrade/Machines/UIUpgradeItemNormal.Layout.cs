namespace Brindlemoor.Game;

partial class UIUpgradeItemNormal
{
    [Template("UI/UpgradeItem/Normal")]
    static SceneObject Build() => MachineRow.Build(new UIUpgradeItemNormal());
}

/// <summary>How a machine looks on the upgrade screen.</summary>
static class MachineRow
{
    const float Height = 164, Folded = 116, Picture = 136, Button = 264;

    [Template("UI/UpgradeItem/Autumn")]
    static SceneObject Autumn() => Build(new UIUpgradeItemAutumn());

    [Template("UI/UpgradeItem/Forge")]
    static SceneObject Forge()
    {
        var item = new UIUpgradeItemForge { _primaryProduct = new UIMaterialItem { type = LootType.Material }, _bonusProduct = new UIMaterialItem { type = LootType.Material } };
        var bonus = PanelParts.Figure(item._bonusProduct, "Material", 52);
        bonus.Get<Button>()!.Clicked += item.OnClickBonus;
        return Frame(item).With(Ui.Row(30, PanelParts.Figure(item._primaryProduct, "Material", 52), bonus).At(Align.LowerLeft, Picture + 34, 20));
    }

    [Template("UI/UpgradeItem/SkyIsland")]
    static SceneObject SkyIsland()
    {
        var item = new UIUpgradeItemSkyIsland { _bonusProduct = new UIMaterialItem { type = LootType.Material } };
        return Frame(item).With(PanelParts.Figure(item._bonusProduct, "Material", 44).At(Align.UpperLeft, Picture + 34, -58),
            Ui.Bar("Green", 440, small: true).Keep(out item.imgProgress).At(Align.LowerLeft, Picture + 34, 18));
    }

    public static SceneObject Build(UIUpgradeItemAutumn item)
    {
        var row = Frame(item);
        var gains = Ui.Row(10, PanelParts.Icon("Stat/Profit", 46).Keep(out item._imgReward), Ui.Text("", 36, ink: true).Set<Label>(static gain => gain.Color = PanelParts.Better).Keep(out item._txtReward));
        // It waits for the level at which the plate on the picture is full.
        var bonus = Ui.Row(10, PanelParts.Icon("Stat/Slot", 46).Keep(out item._imgBonus), Ui.Text("", 30, ink: true).Set<Label>(static gain => gain.Color = PanelParts.Soft).Keep(out item.txtBonus)).Keep(out item._objBonus);
        gains.At(Align.UpperLeft, Picture + 34, -56);
        var more = Ui.Box("More").With(bonus.At(Align.LowerLeft, Picture + 34, 12));
        item.imgProgress = row.GetInChildren<ProgressBar>()!;
        var (picture, title, hold) = (row.Children[0], row.Children[1], row.Children[2]);
        item._fold = isFolded =>
        {
            if (more.Active != isFolded) return;
            more.Active = !isFolded;
            var room = row.Get<LayoutElement>()!;
            room.MinHeight = room.PreferredHeight = isFolded ? Folded : Height;
            picture.Transform.LocalScale = hold.Transform.LocalScale = isFolded ? new(Folded / Height, Folded / Height, 1) : Vector3.One;
            var aside = (isFolded ? 1 : -1) * Picture * (Folded / Height - 1);
            title.Rect.AnchoredPosition += new Vector2(aside, 0);
            gains.Rect.AnchoredPosition += new Vector2(aside, 0);
        };
        return row.With(gains, more);
    }

    /// <summary>Picture, name and level on the left, the button that is held on the right.</summary>
    static SceneObject Frame(UIUpgradeItemNormalBase item)
    {
        var row = PanelParts.Strip("Machine", Height).With(item);
        item._highLightFx = PanelParts.Pulsing(row);
        return row.With(
            Ui.Picture("Kit/Well_Deep", "Frame").Size(Picture, Picture).At(Align.MiddleLeft, 14).With(
                PanelParts.Icon("Upgrade/WoodCutter_0", 104).Keep(out item._imgMain).At(Align.MiddleCenter, 0, 10), PanelParts.Icon("ExtraIcon/Upgrade", 46).Keep(out item._imgExtra).At(Align.UpperRight, 8, 8),
                Ui.Bar("Green", Picture).Named("Level").At(Align.LowerCenter, 0, -4).With(Ui.Text("", 28).Set<Label>(static level => level.MinSize = 22).Keep(out item._txtLevel).Fill(6, 3, 6, 3))),
            Ui.Text("", 36, ink: true).Keep(out item._txtTitle).At(Align.UpperLeft, Picture + 34, -10).Size(470, 46),
            Hold(item).At(Align.MiddleRight, -14));
    }

    static SceneObject Hold(UIUpgradeItemNormalBase item)
    {
        var hold = new ButtonLongPressListener { spActive = Sprites.Find("Kit/Button_Green_Large"), spInActive = Sprites.Find("Kit/Button_Disabled_Large") };
        item._btnUpgrade = hold;
        item._materialItem = new UIMaterialItem { type = LootType.Material };
        var price = Ui.Row(6, PanelParts.Icon("Material/Wood", 44).Set<Image>(icon => item._materialItem.imgIcon = icon).With(item._materialItem), Ui.Text("", 38).Keep(out item._txtMat));
        return Ui.Picture("Kit/Button_Green_Large", "Upgrade").Size(Button, 126).Set<Image>(face => hold.image = face).With(hold, new Button())
            .With(Ui.Box("Face").With(Ui.Text("", 36).Set<Label>(name => hold._nameButton = name).At(Align.UpperCenter, 0, -12), price.At(Align.LowerCenter, 0, 22), Ui.Picture("Sign/Lock").Size(46, 46).Keep(out item._lock).At(Align.LowerCenter, 0, 24)).Keep(out item._face),
                Saving(item).Keep(out item._saving));
    }

    /// <summary>As long as the price can't be paid: how much of it is there, and the way to the rest.</summary>
    static SceneObject Saving(UIUpgradeItemNormalBase item)
    {
        var fill = Ui.Picture("Kit/Round", "Fill").Set<Image>(static part => (part.Color, part.TakesTaps) = (Color.Hex("#FFDF8A"), false)).Fill(5, 5, 5, 5);
        var price = Ui.Picture("Kit/Input", "Price").Set<Image>(static ground => ground.TakesTaps = false).Size(Button, 54).With(new ProgressBar { Fill = fill.Get<Image>() }).Keep(out item._saved)
            .With(fill, Ui.Row(6, PanelParts.Icon("Material/Wood", 42).Keep(out item._savedIcon), Ui.Text("", 31, ink: true).Keep(out item._txtSaved)).At(Align.MiddleCenter));
        var more = Ui.Button("Yellow_Small", "Get More", null, Button).With(item._buttonGetMore = new UIButtonGetMore()).Named("GetMore");
        more.Active = false;
        return Ui.Box("Saving").With(price.At(Align.UpperCenter),
            Ui.Picture("Kit/Button_Disabled_Small", "Later").Set<Image>(static face => face.TakesTaps = false).Size(Button, 68).With(Ui.Term("Upgrade", 30).Fill(16, 14, 16, 6)).At(Align.LowerCenter), more.At(Align.LowerCenter));
    }
}
