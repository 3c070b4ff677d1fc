using Brindlemoor.Game;

partial class UIHeroGearEvolve
{
    /// <summary>How high is what is told about the merging, with the bench above it.</summary>
    const float Chosen = 720, Told = 442;
    const float Inner = 968, Face = 230;
    /// <summary>In a wide window the bag lies beside the bench, and one sees the whole workshop.</summary>
    const float Between = 24, WideBench = 490;
    /// <summary>Above each kind of pieces stands what it is; below them is room for the button that merges everything.</summary>
    const float Head = 56, Foot = 118;

    [Template("Views/UIHeroGearEvolve")]
    static SceneObject Build()
    {
        var view = new UIHeroGearEvolve();
        view._pieces = new UIGearItem[SOGearUpgrade.Needed];
        var bench = Vignette.Framed(Inner, Chosen - Told, [Ui.Still("Room/Workshop").At(Align.LowerCenter)]);
        var chosen = Ui.Box("Chosen").With(
            bench.At(Align.UpperCenter),
            Ui.Picture("Kit/Recipe", "Told").Stretch(Align.LowerCenter, Told - 8).With(
                Ui.Term("Gear/MergeNothing", 42, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 30)).Keep(out view._nothing).At(Align.UpperCenter, 0, -16).Size(880, 290),
                Ui.Box("Content").Keep(out view._chosenContent).With(
                    Ui.Still("Hero/0", "Who").Size(Face, Face).Set<Image>(static who => who.KeepsAspect = true).Keep(out view._who).At(Align.UpperLeft, 20, -18),
                    Line(out view._txtName, 48, -28), Line(out view._txtOutcome, 76, -100), Line(out view._txtBonus, 38, -194).Size(Inner - Face - 72, 68).Set<Label>(static text => text.Wrap = true),
                    Ui.Text("", 40, ink: true).Keep(out view._txtMissing).At(Align.LowerCenter, 0, 122).Size(900, 56),
                    Ui.Row(14, Step("Minus", view.SubtractEvolve).Named("Less").Keep(out view._less), Priced(out view._txtNumber, out view._txtPrice, view.Evolve, 420).Named("Merge").Keep(out view._btnEvolve),
                        Step("Plus", view.AddEvolve).Named("More").Keep(out view._more)).At(Align.LowerCenter, 0, 18)),
                Ui.Button("Green", Ui.Text("", 40).Keep(out view._txtGet).Fill(20, 16, 20, 16), view.GetMoreGear, 420).Named("Get").Keep(out view._btnGet).At(Align.LowerCenter, 0, 18)));
        // They lie on the bench.
        bench.With(Ui.Row(16, [.. Pieces(view), Ui.Picture("Kit/Next").Size(72, 86), Result(view)]).At(Align.LowerCenter, 0, 30));
        var bag = Ui.Box("Bag").With(
            UIHeroGear.Board(out _).Keep(out view._board).Fill(0, Foot, 0, 0),
            Ui.Box("Ready").Keep(out view._readyPlace).With(Heading("Gear/Ready"), UIGearGrid.Build(out view._ready).Fill(14, 0, 0, Head)),
            Ui.Box("Few").Keep(out view._fewPlace).With(Heading("Gear/Few").Keep(out view._txtFew), UIGearGrid.Build(out view._few, isSmall: true).Fill(14, 0, 0, Head)),
            Priced(out view._txtAll, out view._txtAllPrice, view.EvolveAll, 520).Named("All").Keep(out view._btnAll).At(Align.LowerCenter));
        var popup = Kit.Popup(view, "Gear/Merge", 1040, 1600, chosen, bag).SizedWhenWide(72 + 2 * Inner + Between, 1084).With(new ViewCounters { _types = [FixType.GearCoin] });
        // It belongs to the wardrobe beside which it opens.
        var window = view._content.Find("Window")!.Set<Image>(static wood => wood.Sprite = Sprites.Find("Kit/Pantry"));
        window.Find("Land")!.Active = false;
        return popup.With(new WhenWide(isWide =>
        {
            if (isWide) chosen.Stretch(Align.MiddleLeft, Inner);
            else chosen.Stretch(Align.UpperCenter, Chosen);
            bench.Size(Inner, isWide ? WideBench : Chosen - Told);
            bag.Fill(isWide ? Inner + Between : 0, 0, 0, isWide ? 0 : Chosen + 16);
            view.Arrange();
        }));
    }

    SceneObject _readyPlace = null!, _fewPlace = null!, _board = null!;

    /// <summary>What is ready takes the room that it needs, as far as the others leave it. Where there is more, half a row shows that it goes on.</summary>
    void Arrange()
    {
        const float most = 1.4f, mostWide = 2.4f, row = UIGearItem.Size + UIGearGrid.Gap;
        var few = _few.Gears.Count == 0 ? 0 : Head + Rows(_few, UIGearGrid.SmallColumns) * (UIGearGrid.Small + UIGearGrid.Gap);
        float rows = Rows(_ready, UIGearGrid.Columns);
        if (Head + rows * row + few + Foot > _readyPlace.Parent!.Rect.Size.Y) rows = Math.Min(rows, WidePage.IsWide ? mostWide : most);
        var high = rows == 0 ? 0 : Head + rows * row;
        _readyPlace.Stretch(Align.UpperCenter, high).Active = rows > 0;
        _fewPlace.Fill(0, Foot, 0, high).Active = _few.Gears.Count > 0;
        // Below few pieces there is room for other clothes.
        _board.Active = rows <= (WidePage.IsWide ? 1 : 0) && _few.Gears.Count <= UIGearGrid.SmallColumns;
        _txtFew.Text = Localisation.Get(rows > 0 ? "Gear/Few" : "Gear/OnlyFew");
    }

    static int Rows(UIGearGrid grid, int columns) => (grid.Gears.Count + columns - 1) / columns;

    static SceneObject Heading(string term) => Ui.Term(term, 38, ink: true).Set<Label>(static text => text.MinSize = 28).At(Align.UpperCenter).Size(Inner - 40, Head - 8);

    /// <summary>Beside the face of whoever wears it.</summary>
    static SceneObject Line(out Label line, int size, float y) =>
        Ui.Text("", size, ink: true).Keep(out line).Set<Label>(static text => text.MinSize = 26).At(Align.UpperLeft, Face + 48, y).Size(Inner - Face - 72, size * 1.25f);

    static SceneObject Step(string sign, Action clicked) => Ui.Button("Blue_Small", Ui.Picture($"Sign/{sign}").Size(40, 40).At(Align.MiddleCenter, 0, 4), clicked, 84);

    static SceneObject Priced(out Label what, out Label price, Action clicked, float width) =>
        Ui.Button("Green", Ui.Row(8, Ui.Text("", 40).Keep(out what), Ui.Picture("Material/GearCoin").Size(50, 50), Ui.Text("", 40).Keep(out price)).At(Align.MiddleCenter, 0, 5), clicked, width);

    static IEnumerable<SceneObject> Pieces(UIHeroGearEvolve view)
    {
        for (var i = 0; i < view._pieces.Length; i++) yield return UIGearItem.Build(out view._pieces[i], 180);
    }

    static SceneObject Result(UIHeroGearEvolve view)
    {
        var glow = Ui.Still("Kit/Glow").Fill(-16, -16, -16, -16);
        var result = UIGearItem.Build(out view._result, 220).With(glow, Ui.Text("?", 110).Keep(out view._unknown).Fill());
        // What it says of itself lies above the glow.
        glow.SiblingIndex = 0;
        return result;
    }
}
