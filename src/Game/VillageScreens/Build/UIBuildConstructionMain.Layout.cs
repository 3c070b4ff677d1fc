/*
 * Builds the body of the build popup and ties its pieces to the fields through which the rest of
 * the class fills, switches and recolours them. Layout works from the inside out: the three
 * buttons, the price row, the two gain tiles, the progress and the picture with its speech, then
 * the sheet that stacks them. The pieces for all states are made at once and share their places.
 * SetVisualBuild and TickRequire later choose which are active, so no state needs a new layout.
 */
namespace Brindlemoor.Game;

partial class UIBuildConstructionMain
{
    [Template("UI/BuildConstruction/Normal")]
    static SceneObject Layout()
    {
        // Comes first, because the buttons below take its methods as handlers and Keep writes into
        // its fields.
        var main = new UIBuildConstructionMain
        {
            spActive = Sprites.Find("Kit/Button_Green_Large"), spInActive = Sprites.Find("Kit/Button_Disabled_Large"),
            _buttonGetMore = new UIButtonGetMore(), progress = new UIProgressBuild(), _product = new UIMaterialItem { type = LootType.Material },
        };
        const float whole = Whole, sight = 530;
        // Kept as an Image because TickRequire only swaps its sprite between green and grey. A
        // grey button still takes taps, and Build answers them with what is missing.
        var build = Ui.Button("Green_Large", "Build", main.Build, whole).Set<Button>(static tap => tap.Feedback = Feedback.Scale).Keep(out main._btnBuild).Named("Build");
        main._highLightFx = PanelParts.Pulsing(build);
        var more = UIButtonGetMore.Build(main._buttonGetMore, "Yellow_Large", whole);
        // Hidden until TickRequire finds goods missing. ShowMainAct then takes the build button
        // away.
        more.Active = false;
        var go = Ui.Button("Blue_Large", "Go", main.OnClickBuildFalse, whole).Keep(out main._btnMoveFurnace);
        // Equal shares of the row. If another building has to come first and goods are missing as
        // well, more and go can stand side by side.
        foreach (var act in new[] { more, build, go }) act.With(new LayoutElement { FlexibleWidth = 1 });
        var acts = new SceneObject("Acts").With(new RowLayout { Spacing = 14 }).With(more, build, go).Keep(out main._acts);
        // The Free tile stands only for an empty price list. Beside a gain tile, SetRequire leaves
        // the list 1004 - (430 + Gap) - (FreeWidth + Gap), and as FreeWidth is 287 - Gap, that is
        // 287 - Gap again: two equal halves.
        var price = Ui.Row(UIRequireList.Gap,
            Ui.Still("Kit/Well", "Free").Size(FreeWidth, Tile).Room()
                .With(Ui.Term("Free", 48, ink: true).Set<Label>(static text => text.Color = PanelParts.Better).Fill(12, 8, 12, 8)).Keep(out main._free),
            (main._price = new UIRequireList { TileHeight = Tile }).Build()).Named("Price").Keep(out main.objRequire);
        // Empty until SetVisualBuild or TickRequire writes the reason. Build also shows this text
        // as its toast, so it has to be set even while the label is hidden.
        var lacks = Ui.Text("", 34, ink: true).Set<Label>(static text => text.Color = Constant.NotEnough).Keep(out main._txtRequireBuild);
        var who = Ui.Text("", 34, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out main._txtWho);
        var made = PanelParts.Told(main._product, "Material", 74, 40);
        main._product.positiveValueColor = PanelParts.Better;
        main._product.txtName!.MinSize = 18;
        // At most 430 - 142 = 288 wide, which holds a long name inside the gain tile.
        main._product.txtName.Object.With(new LayoutElement { MaxWidth = Gains - 142 });
        // Keep stands outside Gain, so _makes is the whole tile with its well. Switching it off
        // gives its width back to the price.
        var makes = Gain(Ui.Column(2, made,
            Ui.Text("", 28, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Soft, 18)).Keep(out main._txtOf)
                .With(new LayoutElement { MaxWidth = Gains - 40 })).Set<ColumnLayout>(static lines => lines.Align = Align.UpperLeft)).Keep(out main._makes);
        // Takes the same place as the goods tile, but only for a Generator that is not yet being
        // built.
        var people = Gain(Ui.Row(14, PanelParts.Icon("CommonIcon/Worker_On", 108),
            PanelParts.Lines(Ui.Text("", 52, ink: true).Set<Label>(static text => text.Color = PanelParts.Better).Keep(out main._txtPeople),
                PanelParts.Caption("Build/People", 28),
                Ui.Text("", 24, ink: true).Set<Label>(static text => (text.Color, text.Align, text.MinSize) = (PanelParts.Soft, TextAlign.Start, 18))
                    .With(new LayoutElement { MaxWidth = Gains - 162 }).Keep(out main._txtColder)))).Keep(out main._people);
        var progress = TierParts.ProgressInColumn(main.progress, Whole);
        // The price and the progress are never active together. The minimum height keeps this row
        // at least 160 high whichever of them stands there.
        var about = new SceneObject("About").With(new RowLayout { Spacing = UIRequireList.Gap, Align = Align.MiddleCenter }, new LayoutElement { MinHeight = Tile })
            .With(makes, people, price, progress);
        // What will stand there, and who is glad of it.
        var says = Ui.Still("Kit/Speech", "Says").Size(376, 250).With(
            Ui.Text("", 36, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Keep(out main.txtDescription).Fill(26, 18, 26, 14),
            Kit.Tail(-90, Align.MiddleLeft, 4, -30)).At(Align.UpperLeft, 180, -34);
        // The house drawn here only holds the place: Enter replaces its sprite with the look of
        // the chosen building, and the speech gets its text there too.
        var view = Vignette.Outside("Work", whole, sight,
            Kit.Glow("#FFCE80D0", 520, 360).At(Align.LowerRight, 60, -20),
            Ui.Still("ConstructionIcon/WoodCutter", "House").Set<Image>(static house => (house.KeepsAspect, house.CutsShadow) = (true, true)).Keep(out main._look)
                .Size(440, 440).At(Align.LowerRight, -10, 14),
            Vignette.Villager("7", "Wave", -1.75f, -390), says).Room();
        // The height follows the rows that are active. The head is left out of the column, and the
        // upper padding of 110 keeps room for it.
        var sheet = Ui.Picture("Kit/Window", "Sheet").Stretch(Align.LowerCenter, 500, 14)
            .With(new ColumnLayout { Padding = new Edges(24, 110, 24, 46), Spacing = 22, Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred })
            .With(Ui.Head().With(new LayoutElement { Ignored = true }).With(
                    Ui.Text("", 44).Keep(out main.txtName).Fill(80, 8, 80, 4), Ui.IconButton("Kit/Close", main.Close).At(Align.UpperRight, 10, 10)),
                // Below the button: what is missing may change at any moment, and moves nothing that is tapped.
                view, about, who, acts, lacks);
        sheet.With(new CoversSigns { Ahead = 30 }, new HushesSigns(), new KeepsTop(), new StepsBack()).With(PanelParts.BesideWhenWide(sheet));
        return Ui.Box("Body", main).With(BesideSheet.Build(), sheet);
    }

    /// <summary>What the building gives and what it takes are tiles of one height, which fill the sheet from side to side.</summary>
    const float Whole = 1004, Gains = 430, Tile = 160, FreeWidth = (Whole - Gains) / 2 - UIRequireList.Gap;

    /// <summary>
    /// Returns the well and not what was put in it, so whoever keeps the result switches both
    /// together.
    /// </summary>
    static SceneObject Gain(SceneObject gain) => Ui.Picture("Kit/Well_On", "Gives").Size(Gains, Tile).Room().With(gain.At(Align.MiddleLeft, 20));
}
