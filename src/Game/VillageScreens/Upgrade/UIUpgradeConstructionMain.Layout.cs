namespace Brindlemoor.Game;

partial class UIUpgradeConstructionMain
{
    const float Head = 84, Gap = 14, Wide = 250;

    [Template("UI/UpgradeConstruction/Normal")]
    static SceneObject Normal()
    {
        var (progress, tier) = (new UIProgressUpgradeConstruction(), Ui.Text("", 32, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 24)));
        // On a light ground, as a dark one looks like a button, and not on white, as that looks like a field to write in.
        var done = Ui.Picture("Kit/Round", "Fill").Set<Image>(static part => (part.Color, part.TakesTaps) = (Color.Hex("#FFDF8A"), false)).Fill(5, 5, 5, 5);
        var bar = Ui.Picture("Kit/Input", "Bar").Set<Image>(static ground => (ground.Color, ground.TakesTaps) = (Color.Hex("#D3DEF0"), false)).With(progress, progress._bar = new CanvasGroup(), progress.fill = new ProgressBar { Fill = done.Get<Image>() })
            .With(done, Ui.Text("", 28, ink: true).Set<Label>(static text => text.MinSize = 20).Keep(out progress.txtLevel).Fill(16, 3));
        var way = Ui.Box("Bar", new UIUpgradeConstructionBaseConstruction()).With(tier.Keep(out progress._txtTier), bar,
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (Constant.NotEnough, 22)).Keep(out progress._txtMissing).At(Align.MiddleLeft, UIProgressUpgradeConstruction.Edge, -18).Size(2 * UIProgressUpgradeConstruction.Words, 40));
        return Sheet(new UIUpgradeConstructionMain(), TierLine(way), isPartOfNow: true);
    }

    /// <summary>The furnace has no machines but fires, side by side, and says below them what its next tier brings.</summary>
    [Template("UI/UpgradeConstruction/Furnace")]
    static SceneObject Furnace()
    {
        var main = new UIUpgradeConstructionMain { _machines = new SceneObject("Fires").With(new RowLayout { Spacing = Gap, ExpandsWidth = true }), _next = new UIUpgradeTierFurnaceReward() };
        return Sheet(main, TierLine(Ui.Box("Next").With(TierLayout.Warmer(main._next).At(Align.MiddleLeft, 26, 3)), 124).Set<Image>(static ground => ground.Color = Color.White));
    }

    /// <summary>Where dragons hatch, a building is one number: its level.</summary>
    [Template("UI/UpgradeConstruction/Dragon")]
    static SceneObject Dragon() => Sheet(new UIUpgradeConstructionMain(), null, lines: LevelLayout.Build());

    /// <summary>A sheet at the lower edge, as high as what it holds, so that the building above it stays in sight. A tap beside it closes it, and one on a plot leads there at once.</summary>
    /// <param name="isPartOfNow">The way to the next tier stands with the present figures, not below the machines.</param>
    static SceneObject Sheet(UIUpgradeConstructionMain main, SceneObject? way, bool isPartOfNow = false, params ReadOnlySpan<SceneObject> lines)
    {
        (main.choose, main._way) = (new UIChooseConstruction(), way);
        main._machines ??= Column("Machines");
        var now = Ui.Picture("Kit/Well", "Now").With(new ColumnLayout { ExpandsWidth = true }).With(Column("Figures").Keep(out main.container));
        if (way is not null && isPartOfNow) now.With(way);
        var sheet = Ui.Picture("Kit/Window", "Sheet").Stretch(Align.LowerCenter, 600, 14).Keep(out main._bodyUpgrade)
            .With(new ColumnLayout { Padding = new Edges(26, Head + 20, 26, 42), Spacing = Gap, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred }, main.choose)
            .With(HeadOf(main), UIUpgradeHeroInMain.Build(out main._hero).At(Align.UpperLeft, 20, 120).Set<LayoutElement>(static place => place.Ignored = true), Column("Above").Keep(out main.rectTop), now,
                WorkerRows.People(out main.pick, out main.ot).Keep(out main._people), main._machines).With(lines);
        if (way is not null && !isPartOfNow) sheet.With(way);
        sheet.With(Column("Below").Keep(out main.rectBot));
        main.rectTop.Active = main.rectBot.Active = false;
        sheet.With(new CoversSigns(), new HushesSigns(), new KeepsTop()).With(PanelParts.BesideWhenWide(sheet));
        return Ui.Box("Body", main).With(Ui.Box("Beside", new Image { Color = Color.Clear }, new BesideSheet(main)), sheet);
    }

    static SceneObject HeadOf(UIUpgradeConstructionMain main) =>
        Ui.Head().With(new LayoutElement { Ignored = true }).With(
            Ui.IconButton("Kit/Arrow_Left", main.choose.Previous).Named("PreviousBuilding").Size(46, 52).At(Align.MiddleLeft, 26),
            Ui.Row(18, Ui.Text("", 44).Keep(out main.txtName), Ui.Text("", 36).Set<Label>(static text => text.Color = Color.Hex("#FFE98A")).Keep(out main.txtLevel)).At(Align.MiddleCenter, 0, 2),
            Ui.IconButton("Kit/Arrow_Right", main.choose.Next).Named("NextBuilding").Size(46, 52).At(Align.MiddleRight, -96),
            Ui.IconButton("Kit/Close", main.Close).At(Align.UpperRight, 10, 10));

    static SceneObject Column(string name) => new SceneObject(name).With(new ColumnLayout { Spacing = Gap, ExpandsWidth = true });

    /// <summary>What there is to say of the next tier, and the button that leads there.</summary>
    static SceneObject TierLine(SceneObject way, float height = 88)
    {
        var button = new UIButtonUpgradeConstruction { _spReady = Sprites.Find("Kit/Button_Green_Small"), spActive = Sprites.Find("Kit/Button_Pale_Small"), spInActive = Sprites.Find("Kit/Button_Disabled_Small"), _spGo = Sprites.Find("Kit/Button_Blue_Small") };
        var face = Ui.Row(8, PanelParts.Icon("Sign/Up", 34), Ui.Term("Tier/Up", 30)).At(Align.MiddleCenter, 0, 4);
        var go = Ui.Term("Go", 34).At(Align.MiddleCenter, 0, 4);
        var up = Ui.Button("Pale_Small", face, button.OnClick).Set<Button>(static tap => tap.Feedback = Feedback.Scale).With(button).Keep(out button.image).With(go, Kit.Badge().Keep(out button.objNoti)).Named("Tier");
        var line = PanelParts.Strip("TierLine", height).Set<Image>(static ground => ground.Color = Color.Clear).With(way, up);
        button._highLightFx = PanelParts.Pulsing(line);
        button._shape = (isOpen, isBarred) =>
        {
            (face.Active, go.Active, button.image.Color) = (isOpen && !isBarred, isBarred, isOpen ? Color.White : Color.Clear);
            way.Fill(right: isOpen ? Wide + 14 : 0);
            if (isOpen) up.At(Align.MiddleRight, -14, 2).Size(Wide, 68);
            else up.Fill();
        };
        button._shape(true, false);
        return line;
    }
}

/// <summary>A sheet that gets shorter while it is open leaves its upper edge where it was: the player's finger lies on what stands there.</summary>
sealed class KeepsTop : MonoEntity
{
    float _tallest;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tallest = 0;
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
