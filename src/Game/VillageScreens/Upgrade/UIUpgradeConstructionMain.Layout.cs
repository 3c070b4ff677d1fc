namespace Brindlemoor.Game;

partial class UIUpgradeConstructionMain
{
    const float Head = 84, Gap = 14, Wide = 216, Line = 176, Look = 290, Priced = 320;

    [Template("UI/UpgradeConstruction/Normal")]
    static SceneObject Normal()
    {
        var (progress, tier) = (new UIProgressUpgradeConstruction(), Ui.Text("", 40, ink: true)
            .Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)));
        // A slim one with its words beside it: a thick one looks like a button.
        var bar = new SceneObject("Levels").With(new RowLayout { Spacing = 18, Align = Align.MiddleLeft }, progress, progress._bar = new CanvasGroup())
            .With(Ui.Text("", 32, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (20, PanelParts.Soft)).With(new LayoutElement { MaxWidth = 400 })
                    .Keep(out progress.txtLevel),
                Ui.Bar("Green", 200, small: true).Keep(out progress.fill).With(new LayoutElement { PreferredWidth = 200, PreferredHeight = 26, FlexibleWidth = 1 }));
        const float left = Look + 38, edge = 24, below = 18, thick = 50;
        var way = Ui.Box("Bar", new UIUpgradeConstructionBaseConstruction())
            .With(tier.Fill(left, below + thick + 4, edge, 12).Keep(out progress._txtTier), Growth(out progress._growth),
                Ui.Box("Below").Fill(left, below, edge, Line - below - thick).With(bar.Fill(),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Align, text.Color, text.MinSize) = (TextAlign.Start, PanelParts.Soft, 20)).Keep(out progress._txtMissing).Fill()));
        return Sheet(new UIUpgradeConstructionMain(), TierLine(way));
    }

    /// <summary>The furnace has no machines but fires, side by side, and says below them what its next tier brings.</summary>
    [Template("UI/UpgradeConstruction/Furnace")]
    static SceneObject Furnace()
    {
        var main = new UIUpgradeConstructionMain { _machines = new SceneObject("Fires").With(new RowLayout { Spacing = Gap, ExpandsWidth = true }), _next = new UIUpgradeTierFurnaceReward() };
        return Sheet(main, TierLine(Ui.Box("Next").With(Growth(out main._next._growth, Priced), TierLayout.Warmer(main._next).Fill(Look + 32, 0, 14, 0)), Priced));
    }

    static SceneObject Growth(out UIGrowth growth, float line = Line) => UIGrowth.Build(out growth).Size(Look, line - 28).At(Align.MiddleLeft, 14);

    /// <summary>Where dragons hatch, a building is one number: its level.</summary>
    [Template("UI/UpgradeConstruction/Dragon")]
    static SceneObject Dragon() => Sheet(new UIUpgradeConstructionMain(), null, lines: LevelLayout.Build());

    /// <summary>A sheet at the lower edge, as high as what it holds, so that the building above it stays in sight. A tap beside it closes it, and one on a plot leads there at once.</summary>
    static SceneObject Sheet(UIUpgradeConstructionMain main, SceneObject? way, params ReadOnlySpan<SceneObject> lines)
    {
        (main.choose, main._way) = (new UIChooseConstruction(), way);
        main._machines ??= Column("Machines");
        SceneObject[] now = [Ui.Box("Makes").With(new ColumnLayout { ExpandsWidth = true }, new LayoutElement { FlexibleWidth = 1 })
            .With(Column("Figures").Keep(out main.container)),
            WorkerRows.People(out main.pick, out main.ot)];
        // Who looks after a fire sees it beside the sheet, and everybody around it.
        main._now = main._next != null ? new SceneObject("Now").With(new RowLayout()).With(now) : WorkStage.Build(out main._stage, now);
        var sheet = Ui.Picture("Kit/Window", "Sheet").Stretch(Align.LowerCenter, 600, 14).Keep(out main._bodyUpgrade)
            .With(new ColumnLayout { Padding = new Edges(26, Head + 20, 26, 42), Spacing = Gap, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred }, main.choose)
            .With(HeadOf(main), UIUpgradeHeroInMain.Build(out main._hero).At(Align.UpperLeft, 20, 120).Set<LayoutElement>(static place => place.Ignored = true),
                main._now, AtBest().Keep(out main._best),
                Column("Next").Keep(out main.rectBot), main._machines).With(lines);
        // What is under way there needs no look before the fires.
        if (main._next != null)
        {
            main.rectBot.SiblingIndex = sheet.Children.Count - 1;
            // Its switches stand above the picture that they change, however high that is.
            main._machines.SiblingIndex = main._now.SiblingIndex;
        }
        // Elsewhere the way stands among the machines, below the large one.
        if (way is not null) (main._next != null ? sheet : main._machines).With(way);
        // How people are may change at any time, and moves nothing that is tapped.
        sheet.With(More(main), CareLine.Build(main.ot, out main._care));
        main.rectBot.Active = false;
        sheet.With(main._care, new CoversSigns { Ahead = 30 }, new HushesSigns(), new KeepsTop(), new StepsBack()).With(PanelParts.BesideWhenWide(sheet));
        return Ui.Box("Body", main).With(BesideSheet.Build(), sheet);
    }

    static SceneObject HeadOf(UIUpgradeConstructionMain main) =>
        Ui.Head().With(new LayoutElement { Ignored = true }).With(
            Ui.IconButton("Kit/Arrow_Left", main.choose.Previous).Named("PreviousBuilding").Size(46, 52).At(Align.MiddleLeft, 26),
            Ui.Row(18, Ui.Text("", 44).Keep(out main.txtName), Ui.Text("", 36).Set<Label>(static text => text.Color = Color.Hex("#FFE98A")).Keep(out main.txtLevel)).At(Align.MiddleCenter, 0, 2),
            Ui.IconButton("Kit/Arrow_Right", main.choose.Next).Named("NextBuilding").Size(46, 52).At(Align.MiddleRight, -96),
            Ui.IconButton("Kit/Close", main.Close).At(Align.UpperRight, 10, 10));

    /// <summary>Where nothing is left to raise, a line says so.</summary>
    static SceneObject AtBest() => PanelParts.Strip("Best", 84, "Kit/Well_Gift")
        .With(Ui.Row(18, Star(), Ui.Term("Machine/Best", 42, ink: true), Star()).At(Align.MiddleCenter, 0, 3));

    static SceneObject Star() => PanelParts.Icon("Sign/Star", 52).Set<Image>(static star => star.Color = Color.Hex("#F5A623"));

    /// <summary>A quiet line: whoever looks for more finds it there.</summary>
    static SceneObject More(UIUpgradeConstructionMain main) => PanelParts.Strip("MoreUpgrades", 56).Set<Image>(static ground => ground.Color = Color.Clear)
        .With(new Button { Clicked = main.ShowAll }).Keep(out main._more)
        .With(Ui.Row(14, Ui.Text("", 32, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out main._txtMore),
            PanelParts.Icon("Sign/Down", 28).Set<Image>(static sign => sign.Color = PanelParts.Soft)).At(Align.MiddleCenter));

    static SceneObject Column(string name) => new SceneObject(name).With(new ColumnLayout { Spacing = Gap, ExpandsWidth = true });

    /// <summary>What there is to say of the next tier, and the button that leads there.</summary>
    static SceneObject TierLine(SceneObject way, float height = Line)
    {
        var isBeside = height < Priced;
        // The furnace has room for a large one.
        var (size, letters, kind) = isBeside ? (new Vector2(Wide, 76), 30, "_Small") : (new Vector2(TierLayout.TierButton, 98), 38, "");
        Sprite? Look(string color) => Sprites.Find($"Kit/Button_{color}{kind}");
        var button = new UIButtonUpgradeConstruction { spActive = Look("Blue"), spInActive = Look("Disabled") };
        var face = Ui.Row(8, Ui.Term("Tier/Next", letters), PanelParts.Icon("Sign/Right", letters - 4)).At(Align.MiddleCenter, 0, 4);
        var up = Ui.Button("Blue_Small", face, button.OnClick).Set<Button>(static tap => tap.Feedback = Feedback.Scale).With(button).Keep(out button.image)
            .With(Kit.Badge().Keep(out button.objNoti)).Named("Tier");
        // Who wants to know what it takes and how it will look taps the words.
        way.With(new Image { Color = Color.Clear }, new Button { Clicked = button.Open, Feedback = Feedback.None });
        var line = PanelParts.Strip("TierLine", height).With(way, up);
        button._highLightFx = PanelParts.Pulsing(line);
        button._shape = isOpen =>
        {
            (face.Active, button.image.Color) = (isOpen, isOpen ? Color.White : Color.Clear);
            way.Fill(right: isOpen && isBeside ? Wide : 0);
            if (!isOpen) up.Fill();
            else if (isBeside) up.At(Align.MiddleRight, -18, -14).Size(size.X, size.Y);
            // On all sheets it is as far below their head.
            else up.At(Align.UpperRight, -18, -30).Size(size.X, 98);
        };
        button._shape(true);
        return line;
    }
}

/// <summary>
/// A sheet's upper edge is at the same place for every building and plot, and whatever it shows: the player's finger lies on the cross there, or on the arrows that lead from one to the next.
/// </summary>
sealed class KeepsTop : MonoEntity
{
    float _tallest;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tallest = SheetPlace.Highest;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var sheet = Object.Rect;
        sheet.LayOut();
        _tallest = MathF.Max(_tallest, sheet.Size.Y);
        if (sheet.Size.Y > 0) sheet.Pivot = sheet.Pivot with { Y = 1 - _tallest / sheet.Size.Y };
    }
}
