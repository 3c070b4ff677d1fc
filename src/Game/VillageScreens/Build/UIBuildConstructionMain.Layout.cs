namespace Brindlemoor.Game;

partial class UIBuildConstructionMain
{
    [Template("UI/BuildConstruction/Normal")]
    static SceneObject Layout()
    {
        var main = new UIBuildConstructionMain
        {
            spActive = Sprites.Find("Kit/Button_Green_Large"), spInActive = Sprites.Find("Kit/Button_Disabled_Large"),
            _buttonGetMore = new UIButtonGetMore(), progress = new UIProgressBuild(), _product = new UIMaterialItem { type = LootType.Material },
        };
        const float sight = 420, words = 560, whole = sight + words + 24, longest = 592;
        var build = Ui.Button("Green_Large", "Build", main.Build, whole).Set<Button>(static tap => tap.Feedback = Feedback.Scale).Keep(out main._btnBuild).Named("Build");
        main._highLightFx = PanelParts.Pulsing(build);
        var more = UIButtonGetMore.Build(main._buttonGetMore, "Yellow_Large", whole);
        more.Active = false;
        var go = Ui.Button("Blue_Large", "Go", main.OnClickBuildFalse, whole).Keep(out main._btnMoveFurnace);
        foreach (var act in new[] { more, build, go }) act.With(new LayoutElement { FlexibleWidth = 1 });
        var acts = new SceneObject("Acts").With(new RowLayout { Spacing = 14 }).With(more, build, go).Keep(out main._acts);
        var price = new SceneObject("Price").With(new ColumnLayout { Spacing = 18, Align = Align.UpperLeft }).Keep(out main.objRequire).With(
            Ui.Term("Free", 40, ink: true).Set<Label>(static text => text.Color = PanelParts.Better).Keep(out main._free),
            (main._price = new UIRequireList { Room = words, IsInRows = true }).Build(),
            Ui.Text("", 34, ink: true).Set<Label>(static text => text.Color = Constant.NotEnough).Keep(out main._txtRequireBuild));
        var makes = Ui.Column(6, PanelParts.Told(main._product, "Material", 84),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Soft, 22)).Keep(out main._txtOf).With(new LayoutElement { MaxWidth = words })).Set<ColumnLayout>(static lines => lines.Align = Align.UpperLeft).Keep(out main._makes);
        var progress = TierParts.ProgressInColumn(main.progress, words);
        var about = new SceneObject("About").With(new ColumnLayout { Spacing = 18, Align = Align.UpperLeft }).With(
            Ui.Picture("Kit/Speech", "Says").With(new ColumnLayout { Padding = new Edges(28, 20, 28, 26), Align = Align.MiddleCenter }).With(
                Ui.Text("", 34, ink: true).Set<Label>(static text => text.Wrap = true).Keep(out main.txtDescription).With(new LayoutElement { MinWidth = words - 56, MaxWidth = words - 56 }), Kit.Tail(-90, Align.MiddleLeft, 4).With(new LayoutElement { Ignored = true })), makes, price, progress);
        // What will stand there, and who is glad of it.
        var house = Ui.Picture("ConstructionIcon/WoodCutter").Set<Image>(static house => (house.CutsShadow, house.TakesTaps) = (true, false)).Keep(out main._look).Size(sight * 0.82f, sight * 0.82f).At(Align.LowerCenter, -10, Vignette.Ground + 6);
        var view = Vignette.Build(sight, longest, Ui.Picture("Effect/Glow", "Light").Set<Image>(static light => (light.Color, light.TakesTaps) = (Color.Hex("#FFCE80D0"), false)).Size(sight * 1.3f, sight * 0.9f).At(Align.LowerCenter, 0, -20), house, Vignette.Villager("1", "Wave", 0.95f, 140), Vignette.Villager("7", "Wave", -0.95f, -160))
            .Room(sight);
        // Beside the village it is as high as the longest words next to it: the button below is at the same place for every building.
        view.With(new ShapedByWindow(_ => view.Get<LayoutElement>()!.PreferredHeight = SheetPlace.IsAside ? longest : sight));
        var sheet = Ui.Picture("Kit/Window", "Sheet").Stretch(Align.LowerCenter, 500, 14)
            .With(new ColumnLayout { Padding = new Edges(24, 110, 24, 46), Spacing = 22, Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred })
            .With(Ui.Head().With(new LayoutElement { Ignored = true }).With(
                    Ui.Text("", 44).Keep(out main.txtName).Fill(80, 8, 80, 4), Ui.IconButton("Kit/Close", main.Close).At(Align.UpperRight, 10, 10)),
                Ui.Row(24, view, about), acts);
        sheet.With(new CoversSigns { Ahead = 30 }, new HushesSigns(), new KeepsTop(), new StepsBack()).With(PanelParts.BesideWhenWide(sheet));
        return Ui.Box("Body", main).With(BesideSheet.Build(), sheet);
    }
}
