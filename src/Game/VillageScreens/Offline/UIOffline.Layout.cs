partial class UIOffline
{
    const int MostRows = 3;
    const float Narrow = 900, Wide = 1400, Around = 72, Gap = 16, Few = 1.5f;
    const float Scene = 250, Above = Scene + 76, Below = 158, Choice = 462, ChoiceHeight = 124;

    protected static SceneObject Build(UIOffline view)
    {
        // There is a choice in it, and a tap beside it makes none.
        view.Mask = MaskType.Black;
        SceneObject[] inner = [Greeting("1.1", 1, 200), Greeting("1", -1, 200)];
        var words = Ui.Text("", 44).Keep(out view.txtTime).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24));
        // In a narrow window two greet, so that nobody stands behind the words.
        words.With(new WhenWide(isWide =>
        {
            foreach (var one in inner) one.Active = isWide;
            var side = isWide ? 310 : 160;
            words.Fill(side, 64, side, 10);
        }));
        var info = Ui.Picture("Kit/Info", "Pace").Size(52, 52);
        var screen = Kit.Popup(view, "Offline/Title", Narrow, 0,
            Vignette.Late(Wide, Scene, [Greeting("0", 1, 80), .. inner, Greeting("0.3", -1, 80), words]).Stretch(Align.UpperCenter, Scene),
            UIProgressOffline.Build(out view.progress, "Offline/Worked").At(Align.UpperCenter, 0, -Scene - 16).With(info.With(new Button { Clicked = () => view.Explain(info) }).At(Align.MiddleRight, 64)),
            Ui.Picture("Kit/Well_Deep", "Gains").Keep(out view._gains).With(Ui.Scroll(LootRow.Grid(out view.reward, 4, Gap).Set<UIReward>(static gains => gains.lstLootItem = LootIcons.Gains)
                .Set<GridLayout>(grid => (view._grid, grid.Cell, grid.CentresLastRow) = (grid, LootIcons.GainSize, true))).Fill(20, 20, 20, 20)),
            Buttons(UIOfflineButtonAds.Build(view, Choice), PriceParts.Button("Yellow_Large", out view._btnX3, out view._claimText, Choice)).Keep(out view._offers),
            Ui.Button("Green_Large", "Reward/Claim", view.Claim, Choice).Keep(out view._btnClaim),
            UIVip.Build(new UIVipOffline()).At(Align.LowerCenter, 0, -170));
        view._window = view._content.Children[0].With(new WhenWide(_ => view.Arrange())).Rect;
        view._window.Object.Get<LargeWhenWide>()!.Hanging = 110;
        return screen;
    }

    /// <summary>Somebody at the edge of the picture who is glad, and looks to its middle.</summary>
    static SceneObject Greeting(string who, int side, float x)
    {
        const float size = 1.2f;
        var figure = new FigureGraphic("Worker/0") { Skin = who, Animation = x > 100 ? "Wave" : "Cheer" };
        (figure.Skeleton.Scale, figure.Skeleton.TimeScale) = (new(-side * size, size), 0.8f + x / 1000);
        return Vignette.Figure(figure, 0).At(side > 0 ? Align.LowerLeft : Align.LowerRight, side * x, Vignette.Ground);
    }

    static SceneObject Buttons(params ReadOnlySpan<SceneObject> buttons) => new SceneObject("Offers")
        .With(new GridLayout { Cell = new(Choice, ChoiceHeight), Spacing = new(Gap, Gap), Columns = buttons.Length, CentresLastRow = true }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(buttons);

    /// <summary>
    /// As high as the rows of what there is, all equally long; a few things are large. Whoever takes it as it is finds his button in the same
    /// place each time, whatever is offered for gems; in a narrow window it has a line for itself.
    /// </summary>
    void Arrange()
    {
        var (width, most) = WidePage.IsWide ? (Wide, 6) : (Narrow, 4);
        var rows = Math.Clamp((_loot.Count + most - 1) / most, 1, MostRows);
        _grid.Columns = Math.Clamp((_loot.Count + rows - 1) / rows, 1, most);
        var (room, cell) = (width - Around, LootIcons.GainSize + new Vector2(Gap));
        var scale = Math.Min(Few, (room - 40) / (cell.X * _grid.Columns));
        reward.Transform.LocalScale = new(scale, scale, 1);
        var size = Math.Min(1, room / ((WidePage.IsWide ? 3 : 2) * (Choice + Gap) - Gap));
        _offers.Transform.LocalScale = _btnClaim.Transform.LocalScale = new(size, size, 1);
        var (aside, above) = WidePage.IsWide ? (size * (Choice + Gap) / 2, 0f) : (0f, size * (ChoiceHeight + Gap));
        _offers.At(Align.LowerCenter, -aside, above);
        _btnClaim.At(WidePage.IsWide ? Align.LowerRight : Align.LowerCenter);
        var below = Below + above;
        _gains.Fill(0, below, 0, Above);
        _window.Size = new(width, Around + 72 + Above + below + 24 + scale * cell.Y * rows);
    }
}
