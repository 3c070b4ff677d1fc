namespace Brindlemoor.Game;

/// <summary>The strips of figures on the upgrade screen, by the names that the table of sources gives them.</summary>
static class PanelLayout
{
    internal const float Height = 282;

    [Template("UI/UpgradePanel/Normal")]
    static SceneObject Normal()
    {
        var about = Ui.Text("", 36).Set<Label>(static text => text.MinSize = 26).With(new LayoutElement { Ignored = true }).Fill(20, 10, 20, 10);
        return Build(new UIUpgradePanelNormal { _txtAbout = about.Get<Label>() }, about);
    }

    [Template("UI/UpgradePanel/Autumn")]
    static SceneObject Autumn() => Build(new UIUpgradePanelAutumn());

    [Template("UI/UpgradePanel/SkyIsland")]
    static SceneObject SkyIsland() => Build(new UIUpgradePanelSkyIsland());

    [Template("UI/UpgradePanel/Generator")]
    static SceneObject Generator()
    {
        var panel = new UIUpgradePanelGenerator { stats = [StatType.Physical], productPrb = PanelParts.Until, worker = new UIWorkerGenerator() };
        var people = Ui.Row(30, Ui.Row(2).Keep(out panel.worker.content), PanelParts.Lines(Ui.Text("", 52).Keep(out panel.worker.txtAmount), Ui.Term("Beds", 30))).With(panel.worker);
        var line = Build(panel, people);
        // A home is those who live in it.
        people.SiblingIndex = 0;
        panel.tranStat.SiblingIndex = 1;
        return line;
    }

    [Template("UI/UpgradePanel/Hospital")]
    static SceneObject Hospital()
    {
        var panel = new UIUpgradePanelHospital { _statItemTemperature = new() };
        return WithPeople(Build(panel, PanelParts.StatOnStage(panel._statItemTemperature)), Healer(0, -250), Healer(3, -110));
    }

    [Template("UI/UpgradePanel/Tower")]
    static SceneObject Tower()
    {
        var panel = new UIUpgradePanelTower { _statItemSpeed = new() };
        return WithPeople(Build(panel, PanelParts.StatOnStage(panel._statItemSpeed)), Runner("3", -360), Runner("1", -230), Runner("7", -100));
    }

    [Template("UI/UpgradePanel/Canteen")]
    static SceneObject Canteen()
    {
        var panel = new UIUpgradePanelCanteen();
        var line = Build(panel);
        panel.tranOutput.With(Ui.Picture("Kit/Badge_Blue", "Menu").Size(230, 50).Keep(out panel._menu).At(Align.MiddleLeft, 0, UIUpgradePanelNormal.OnBoard)
            .With(new LayoutElement { Ignored = true }, new RowLayout { Padding = new(20, 2, 22, 4), Align = Align.MiddleCenter },
                new SizeFitter { Width = Fit.Preferred }, new Button { Clicked = panel.OpenMenu }).With(Ui.Term("Canteen/Menu", 32)));
        return line;
    }

    /// <summary>The fire itself burns beside the sheet: here is only what one can't see of it.</summary>
    [Template("UI/UpgradePanel/Furnace")]
    static SceneObject Furnace()
    {
        var panel = new UIUpgradePanelFurnace();
        return PanelParts.Strip("Panel", 100).Set<Image>(static ground => ground.Color = Color.Clear).With(panel).With(
            Half(PanelParts.Icon("Stat/Temperature", 60), Ui.Text("", 50).Keep(out panel._txtWork), Ui.Text("", 32).Keep(out panel.txtEnergy))
                .With(new Button { Clicked = panel.Explain }).With(Ui.Still("Kit/Info").Size(36, 36).At(Align.MiddleRight, -12)).At(Align.MiddleLeft),
            Half(PanelParts.Icon("Material/Wood", 68).Keep(out panel._fuel), Ui.Text("", 50).Keep(out panel._txtBurns), Ui.Text("", 32).Keep(out panel._txtLeft)).At(Align.MiddleRight));
    }

    /// <summary>A figure and what it says beside it. Snow behind them would swallow light letters.</summary>
    static SceneObject Half(SceneObject picture, SceneObject figure, SceneObject words) => Ui.Picture("Kit/Counter", "Half")
        .Set<Image>(static plate => plate.Color = Color.White.WithAlpha(0.88f)).Size(493, 100).With(
        picture.At(Align.MiddleLeft, 14), Ui.Row(14, figure.Set<Label>(static text => text.MinSize = 32).With(new LayoutElement { MaxWidth = 188 }),
            words.Set<Label>(static text => text.MinSize = 24).With(new LayoutElement { MaxWidth = 152 })).At(Align.MiddleLeft, 86));

    /// <summary>From the lower edge of a panel to the feet of whoever stands before the place.</summary>
    const float Feet = 34;

    static SceneObject Person(FigureGraphic figure)
    {
        (figure.TakesTaps, figure.IsRealTime) = (false, true);
        return new SceneObject("Person").Size(10, 10).With(new LayoutElement { Ignored = true }).With(figure);
    }

    static SceneObject Runner(string who, float x) => Person(new FigureGraphic("Worker/0") { Skin = who, Animation = "Walk", Skeleton = { Scale = new(1.3f) } }).At(Align.LowerRight, x, Feet);
    static SceneObject Healer(int hero, float x) => Person(new FigureGraphic($"Stage/{hero}") { Animation = "Idle", Skeleton = { Scale = new(1.3f) } }).At(Align.LowerRight, x, Feet);

    /// <summary>What is said stands on the left, before whoever is there.</summary>
    static SceneObject WithPeople(SceneObject line, params ReadOnlySpan<SceneObject> people) => line.Set<RowLayout>(static row => row.Align = Align.MiddleLeft).With(people);

    /// <summary>From left to right: what goes in and comes out, how long it takes, and what else there is to say.</summary>
    static SceneObject Build(UIUpgradePanelNormal panel, params ReadOnlySpan<SceneObject> more) => Line().With(panel).With(
        Ui.Row(14).Keep(out panel.tranOutput).With(Uses(panel).At(Align.MiddleLeft, 0, UIUpgradePanelNormal.OnBoard)), PanelParts.Icon("Stat/ProfitOt", 48).Keep(out panel._objOt),
        Ui.Row(14).Keep(out panel.tranTime),
        Ui.Row(24).Keep(out panel.tranStat)).With(more);

    /// <summary>On the board below what comes out.</summary>
    static SceneObject Uses(UIUpgradePanelNormal panel) => new SceneObject("Uses").Keep(out panel._uses)
        .With(new LayoutElement { Ignored = true }, new RowLayout { Spacing = 10, Align = Align.MiddleLeft },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
        .With(Ui.Term("Machine/Uses", 34), PanelParts.Lines().Keep(out panel.tranInput));

    static SceneObject Line(float height = Height) => PanelParts.Strip("Panel", height).Set<Image>(static ground => ground.Color = Color.Clear)
        .With(new RowLayout { Spacing = UIUpgradePanelNormal.Gap, Align = Align.MiddleCenter });
}
