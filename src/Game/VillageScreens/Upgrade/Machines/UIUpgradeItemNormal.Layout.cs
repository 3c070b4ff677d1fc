/*
 * Builds the scene objects for rows of the upgrade screen and hands their labels, icons and
 * buttons to the item's fields. Each template makes its item, and Frame, with Hold and Saving
 * inside it, lays the ground they share; Forge and SkyIsland then add their goods, while Build
 * adds gains and a bonus line. Build also leaves a closure in _arrange, which UIUpgradeItemAutumn
 * calls with a new size to lay the same objects out again. Another one, _placeLater, is made in
 * Saving and has to exist before _arrange runs.
 */
namespace Brindlemoor.Game;

partial class UIUpgradeItemNormal
{
    [Template("UI/UpgradeItem/Normal")]
    static SceneObject Build() => MachineRow.Build(new UIUpgradeItemNormal());
}

/// <summary>How a machine looks on the upgrade screen.</summary>
static class MachineRow
{
    /// <summary>
    /// The picture stands 14 from the left and is 126 wide, so it ends at 140; the 34 added to
    /// Picture further down puts the words 20 behind that, at 160.
    /// </summary>
    const float Height = 164, Picture = 126, Button = 264;
    /// <summary>As much as there is between a gain's icon and the button, where the window is narrow.</summary>
    const float Words = 440;

    [Template("UI/UpgradeItem/Autumn")]
    static SceneObject Autumn() => Build(new UIUpgradeItemAutumn());

    [Template("UI/UpgradeItem/Forge")]
    static SceneObject Forge()
    {
        var item = new UIUpgradeItemForge { _primaryProduct = new UIMaterialItem { type = LootType.Material }, _bonusProduct = new UIMaterialItem { type = LootType.Material } };
        var bonus = PanelParts.Figure(item._bonusProduct, "Material", 52);
        // Figure has to bring a Button of its own here, or this line fails when the row is built.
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
        var gains = Ui.Row(10, PanelParts.Icon("Stat/Profit", 46).Keep(out item._imgReward), Ui.Text("", 36, ink: true).Keep(out item._txtReward)
            .With(new LayoutElement { PreferredWidth = Words }).Set<Label>(static words => (words.Align, words.MinSize) = (TextAlign.Start, 22)));
        var bonus = Below(PanelParts.Better).Keep(out item.txtBonus).Keep(out item._objBonus);
        // Finds the bar that Frame puts under the level's text; the item itself only sets its
        // value.
        item.imgProgress = row.GetInChildren<ProgressBar>()!;
        // Taken by position, so the order in which Frame adds picture, title and hold must stay as
        // it is.
        var (picture, title, hold) = (row.Children[0], row.Children[1], row.Children[2]);
        // A tap on the row makes this machine the chosen one. It is switched on only for a Row: a
        // Card is large already, and a Line can't be bought yet.
        var (room, ground, tap) = (row.Get<LayoutElement>()!, row.Get<Image>()!, new Button { Clicked = () => item._main.Choose(item), Feedback = Feedback.None });
        var space = item._txtReward.Object.Get<LayoutElement>()!;
        (item._txtHint.Size, item._txtHint.MinSize, item._txtHint.Wrap) = (28, 22, true);
        // Sets whatever depends on the size at each call, since the same objects go from one size
        // to another and would keep the values of the last.
        item._arrange = size =>
        {
            var (isCard, isLine) = (size == MachineSize.Card, size == MachineSize.Line);
            // Height, scale of the picture, scale of the button, and text sizes of name and gain.
            // The button's 264 becomes 316.8 on a Card and about 216 on a Row.
            var (height, look, button, name, words) = size switch { MachineSize.Card => (236f, 1.6f, 1.2f, 38f, 50f), MachineSize.Row => (108f, 0.7f, 0.82f, 34f, 34f),
                _ => (48f, 0f, 0.4f, 28f, 28f) };
            (room.MinHeight, room.PreferredHeight, tap.Enabled) = (height, height, size == MachineSize.Row);
            // What waits for something else is no more than a note.
            (ground.Color, picture.Active, item._txtHint.Object.Active) = (isLine ? Color.Clear : Color.White, !isLine, !isLine);
            (picture.Transform.LocalScale, hold.Transform.LocalScale) = (new(look, look, 1), new(button, button, 1));
            (item._txtTitle.Size, item._txtReward.Size, item.txtBonus.Size, item._txtTitle.Color) = (name, words, isCard ? 34 : 28, isLine ? PanelParts.Soft : Ui.Ink);
            // The words begin behind the scaled picture: 126 * 1.6 + 34 = 235.6 on a Card and 126
            // * 0.7 + 34 = 122.2 on a Row. A Line hides its picture and starts at 24.
            var left = isLine ? 24 : Picture * look + 34;
            var most = isCard ? 326 : Words;
            space.PreferredWidth = most;
            title.At(isLine ? Align.MiddleLeft : Align.UpperLeft, left, isCard ? -22 : isLine ? 0 : -8);
            if (isLine) gains.At(Align.MiddleRight, -24);
            else gains.At(Align.UpperLeft, left, isCard ? -72 : -54);
            item._imgReward.Object.Set<LayoutElement>(icon => icon.PreferredWidth = icon.PreferredHeight = isCard ? 66 : 46);
            // Shares its corner with the hint placed below; Fold and ShowNext ask for this line
            // only while the hint is empty.
            bonus.At(Align.LowerLeft, left, isCard ? 13 : 10).Size(isCard ? 400 : Words, isCard ? 66 : 36);
            // What is said for a moment is read in that moment.
            item._txtHint.Object.At(Align.LowerLeft, left, isCard ? 8 : 2).Size(isCard ? 400 : Words, isCard ? 74 : 64);
            item._saved.Object.At(Align.UpperCenter, 0, isCard ? 24 : -12).Size(Button, isCard ? 54 : 48);
            // Has to be set before _placeLater runs, which reads it.
            item._below = isCard ? 22 : 12;
            item._buttonGetMore!.Object.At(Align.LowerCenter, 0, -item._below);
            item._placeLater();
            item._txtReward.Align = isLine ? TextAlign.Right : TextAlign.Start;
        };
        row.With(tap);
        return row.With(gains, bonus);
    }

    /// <summary>The last line of a row.</summary>
    static SceneObject Below(Color color) => Ui.Text("", 28, ink: true).Set<Label>(text => (text.Color, text.Align, text.MinSize) = (color, TextAlign.Start, 20))
        .At(Align.LowerLeft, Picture + 34, 10).Size(Words, 36);

    /// <summary>Picture, name and level on the left, the button that is held on the right.</summary>
    static SceneObject Frame(UIUpgradeItemNormalBase item)
    {
        var row = PanelParts.Strip("Machine", Height).With(item).Keep(out item._ground);
        item._highLightFx = PanelParts.Pulsing(row);
        return row.With(
            Ui.Picture("Kit/Well", "Frame").Keep(out item._frame).Size(Picture, Picture).At(Align.MiddleLeft, 14).With(
                PanelParts.Icon("Upgrade/WoodCutter_0", 104).Keep(out item._imgMain).At(Align.MiddleCenter, 0, 10),
                PanelParts.Icon("ExtraIcon/Upgrade", 46).Keep(out item._imgExtra).At(Align.UpperRight, 8, 8),
                Ui.Bar("Green", Picture).Named("Level").At(Align.LowerCenter, 0, -4).With(Ui.Text("", 28).Set<Label>(static level => level.MinSize = 22).Keep(out item._txtLevel).Fill(6, 3, 6, 3))),
            Ui.Row(16, Ui.Text("", 36, ink: true).Keep(out item._txtTitle).Set<Label>(static name => name.MinSize = 24).With(new LayoutElement()),
                Reason().Keep(out item._first)).At(Align.UpperLeft, Picture + 34, -10),
            Hold(item).At(Align.MiddleRight, -14),
            Below(PanelParts.Better).Keep(out item._txtHint));
    }

    /// <summary>Says why one of several buttons is green.</summary>
    static SceneObject Reason() => PanelParts.Mark(Ui.Term("Machine/Task", 26));

    static SceneObject Hold(UIUpgradeItemNormalBase item)
    {
        var hold = new ButtonLongPressListener { spActive = Sprites.Find("Kit/Button_Green_Large"), spInActive = Sprites.Find("Kit/Button_Disabled_Large") };
        item._btnUpgrade = hold;
        item._materialItem = new UIMaterialItem { type = LootType.Material };
        // Leaves the number 264 - 100 = 164 at most, as the icon's 50 and the gap of 6 share the
        // button with it; a longer price may shrink down to 24.
        var price = Ui.Row(6, PanelParts.Icon("Material/Wood", 50).Set<Image>(icon => item._materialItem.imgIcon = icon).With(item._materialItem),
            Ui.Text("", 42).Keep(out item._txtMat).Set<Label>(static text => text.MinSize = 24).With(new LayoutElement { MaxWidth = Button - 100 }));
        // Inside, the hold stays 264 by 114, and _arrange scales it as a whole, so the sizes in
        // here don't depend on the row's size.
        return new SceneObject("Hold").Size(Button, 114).With(Ui.Picture("Kit/Button_Green_Large", "Upgrade").Size(Button, 114).Set<Image>(face => hold.image = face).With(hold, new Button())
            .With(Ui.Box("Face").With(Ui.Column(-12, Ui.Text("", 34).Set<Label>(name => hold._nameButton = name), price).At(Align.MiddleCenter, 0, 3)).Keep(out item._face),
                Saving(item).Keep(out item._saving)).At(Align.MiddleCenter),
            Ui.Still("Kit/Counter", "Paid").Keep(out item._paid)
                .With(Ui.Text("", 36).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Keep(out item._txtPaid).Fill(12, 5, 12, 5)));
    }

    /// <summary>As long as the price can't be paid: how much of it is there, and the button that shows ways to have it.</summary>
    static SceneObject Saving(UIUpgradeItemNormalBase item)
    {
        var price = PanelParts.Saved(Button, 54, out item._saved, out item._savedIcon, out item._txtSaved).Set<Image>(static ground => ground.TakesTaps = true)
            .With(new Button { Clicked = item.ExplainPrice, Feedback = Feedback.Scale });
        var more = UIButtonGetMore.BuildSmall(item._buttonGetMore = new UIButtonGetMore(), "Blue_Small", Button);
        more.Active = false;
        // Reads whether the saved price is shown at the moment of the call, so it has to run again
        // after a change of that or of _below.
        item._placeLater = () =>
        {
            var isAlone = !item._saved.Object.Active;
            // Alone it fills the button's 114. With the price above it, it is 68 high and hangs
            // below the edge by _below, 22 on a Card and 12 otherwise.
            item._later.Size(Button, isAlone ? 114 : 68).At(isAlone ? Align.MiddleCenter : Align.LowerCenter, 0, isAlone ? 0 : -item._below);
            (item._txtLater.Size, item._txtLater.Wrap) = (isAlone ? 36 : 30, isAlone);
        };
        return Ui.Box("Saving").With(price,
            Ui.Still("Kit/Button_Disabled_Small", "Later").Size(Button, 68)
                .With(Ui.Text(Localisation.Get("Upgrade"), 30).Set<Label>(static text => text.MinSize = 20).Keep(out item._txtLater).Fill(16, 14, 16, 6))
                .Keep(out item._later).At(Align.LowerCenter, 0, -12),
            more.At(Align.LowerCenter, 0, -12));
    }
}
