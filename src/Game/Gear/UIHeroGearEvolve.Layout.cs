/*
 * Builds the merging window and keeps its controls in the fields that the rest of the class fills.
 * Build makes the view first, since the buttons are bound to its methods, and ends with a callback
 * that arranges bench, card and bag for a narrow or a wide window. Choose calls SetRoom whenever
 * the choice changes.
 */
using Brindlemoor.Game;

partial class UIHeroGearEvolve
{
    /// <summary>How high the bench is, and what is told below it.</summary>
    const float Bench = 340, Told = 404, Chosen = Bench + Told;
    /// <summary>
    /// The popup's 1040 less 72. The wide one is 72 + 2 * 968 + 24 = 2032, one such width each for
    /// bench and bag.
    /// </summary>
    const float Inner = 968;
    /// <summary>In a wide window the bag lies beside the bench, and one sees more of the workshop.</summary>
    const float Between = 24, WideBench = 560;
    const float Piece = 158;

    [Template("Views/UIHeroGearEvolve")]
    static SceneObject Build()
    {
        var view = new UIHeroGearEvolve();
        var room = Ui.Still("Room/Workshop").At(Align.LowerCenter);
        // ShowBench fills the middle first, then left, then right: with two alike pieces the right
        // one stays a shadow.
        SceneObject[] sides = [UIGearItem.Build(out var left, Piece), UIGearItem.Build(out var right, Piece)];
        view._alike = [left, right];
        var pieces = Ui.Row(24, Ui.Row(12, sides[0], UIGearItem.Build(out view._main, Piece).With(Ui.Text("", 44).Keep(out view._valueText).At(Align.LowerCenter, 0, -56).Size(240, 54)), sides[1]),
            Ui.Picture("Kit/Next").Size(72, 86), Success(view)).At(Align.LowerCenter, 0, 66);
        var bench = Vignette.Framed(Inner, Bench, [room]).With(pieces);
        // The card is 404 - 8 = 396 high, which leaves 8 free below a bench of 340. The single
        // merge with its steps and the button for all can share the lower edge, because Choose
        // never shows both.
        var chosen = Ui.Box("Chosen").With(
            bench.At(Align.UpperCenter),
            Ui.Picture("Kit/Recipe", "Told").Stretch(Align.LowerCenter, Told - 8).With(
                Ui.Text("", 52, ink: true).Keep(out view._nameGear).Set<Label>(static text => text.MinSize = 30).At(Align.UpperCenter, 0, -18).Size(900, 64),
                Ui.Text("", 44, ink: true).Keep(out view._listInfo).Set<Label>(static text => text.Wrap = true).At(Align.UpperCenter, 0, -86).Size(900, 116),
                Ui.Row(18, Step("Minus", view.SubtractEvolve).Named("Less").Keep(out view._btnSubtract),
                    Ui.Text("", 52, ink: true).Keep(out view._numberMerge).Size(96, 64), Step("Plus", view.AddEvolve).Named("More").Keep(out view._btnPlus))
                    .Keep(out view._merge).At(Align.LowerLeft, 90, 34),
                Ui.Button("Green", Ui.Row(10, Ui.Term("Gear/Merge", 44), Ui.Picture("Material/GearCoin").Size(54, 54), Ui.Text("", 40).Keep(out view._txtPrice))
                    .At(Align.MiddleCenter, 0, 5),
                    view.Evolve, 490)
                    .Named("Merge").Keep(out view._btnEvolve).At(Align.LowerRight, -60, 22),
                Ui.Button("Green_Large", Ui.Row(12, Ui.Term("Gear/MergeAll", 50), Ui.Picture("Material/GearCoin").Size(64, 64),
                    Ui.Text("", 46).Keep(out view._txtPriceAll)).At(Align.MiddleCenter, 0, 5),
                    view.EvolveAll, 620)
                    .Named("MergeAll").Keep(out view._btnAll).At(Align.LowerCenter, 0, 40)));
        var bag = UIGearGrid.BuildBoards(out view._library);
        var popup = Kit.Popup(view, "Gear/Merge", 1040, 1750, chosen, bag).SizedWhenWide(72 + 2 * Inner + Between, 1084).With(new ViewCounters { _types = [FixType.Gem, FixType.GearCoin] });
        // It belongs to the wardrobe beside which it opens.
        var window = view._content.Find("Window")!.Set<Image>(static wood => wood.Sprite = Sprites.Find("Kit/Pantry"));
        window.Find("Land")!.Active = false;
        // Both cases set the same properties, so nothing of one layout is left over when the
        // window changes to the other.
        return popup.With(new WhenWide(isWide =>
        {
            if (isWide) chosen.Stretch(Align.MiddleLeft, Inner);
            else chosen.Stretch(Align.UpperCenter, Chosen);
            bench.Size(Inner, isWide ? WideBench : Bench);
            room.Transform.LocalScale = new(isWide ? WideBench / room.Rect.Size.Y : 1);
            view._library.Least = isWide ? 3 : 2;
            // Wide, the bag starts 968 + 24 = 992 from the left; narrow, 744 + 24 = 768 from the
            // top.
            bag.Fill(isWide ? Inner + Between : 0, 0, 0, isWide ? 0 : Chosen + 24);
        }));
    }

    /// <summary>Where nothing is chosen, what to do stands alone on the card.</summary>
    void SetRoom(bool isAlone)
    {
        // Reads whether the button for all is shown, so Choose must set that before it calls this.
        // The 190 keep the words above that button.
        if (isAlone) _listInfo.Object.Fill(40, _btnAll.Active ? 190 : 24, 40, 24);
        else _listInfo.Object.At(Align.UpperCenter, 0, -86).Size(900, 116);
    }

    /// <summary>
    /// It takes clicks even while painted as disabled: AddEvolve and SubtractEvolve check the limit
    /// themselves.
    /// </summary>
    static SceneObject Step(string sign, Action clicked) => Ui.Button("Blue_Small", Ui.Picture($"Sign/{sign}").Size(40, 40).At(Align.MiddleCenter, 0, 4), clicked, 84);

    static SceneObject Success(UIHeroGearEvolve view)
    {
        var glow = Ui.Still("Kit/Glow").Fill(-16, -16, -16, -16);
        var success = UIGearItem.Build(out view._success, 230).With(glow,
            Ui.Still("Kit/Frame", "Better").Set<Image>(static frame => frame.Color = Color.Hex("#6CCB4B")).Keep(out view._frame).Fill(-8, -8, -8, -8));
        // What it says of itself lies above the glow.
        glow.SiblingIndex = 0;
        return success;
    }
}
