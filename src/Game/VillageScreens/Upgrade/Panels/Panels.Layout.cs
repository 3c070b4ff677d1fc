namespace Brindlemoor.Game;

/// <summary>The strips of figures on the upgrade screen, by the names that the table of sources gives them.</summary>
static class PanelLayout
{
    const float Height = 172;

    [Template("UI/UpgradePanel/Normal")]
    static SceneObject Normal()
    {
        var about = Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 20).With(new LayoutElement { Ignored = true }).Fill(20, 10, 20, 10);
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
        static SceneObject Around(string part) => Ui.Still(part).With(new LayoutElement { Ignored = true });
        // They lie side by side under one quilt.
        var bed = Ui.Row(0, Around("Kit/Bed").Fill(-26, -18, -26, -12), Ui.Row(4).Keep(out panel.worker.content), Around("Kit/Quilt").Stretch(Align.LowerCenter, 54, -30).Set<SceneObject>(static quilt => quilt.Rect.AnchoredPosition = new(0, -26)));
        var people = Ui.Row(44, bed, PanelParts.Lines(Ui.Text("", 44, ink: true).Keep(out panel.worker.txtAmount), PanelParts.Caption("Beds", 28))).With(panel.worker);
        var line = Build(panel, people);
        // A home is those who live in it.
        people.SiblingIndex = 0;
        panel.tranStat.SiblingIndex = 1;
        return line;
    }

    [Template("UI/UpgradePanel/Hospital")]
    static SceneObject Hospital()
    {
        var panel = new UIUpgradePanelHospital { _statItemTemperature = new UIStatItem { type = LootType.Stat } };
        return Build(panel, PanelParts.Told(panel._statItemTemperature, "Stat"));
    }

    [Template("UI/UpgradePanel/Tower")]
    static SceneObject Tower()
    {
        var panel = new UIUpgradePanelTower { _statItemSpeed = new UIStatItem { type = LootType.Stat } };
        return Build(panel, PanelParts.Told(panel._statItemSpeed, "Stat"));
    }

    [Template("UI/UpgradePanel/Canteen")]
    static SceneObject Canteen() => Build(new UIUpgradePanelCanteen());

    [Template("UI/UpgradePanel/Furnace")]
    static SceneObject Furnace()
    {
        var panel = new UIUpgradePanelFurnace();
        return PanelParts.Strip("Panel", 140).Set<Image>(static ground => ground.Color = Color.Clear).With(panel).With(
            Half(PanelParts.Icon("Stat/Temperature", 84), Ui.Text("", 72, ink: true).Keep(out panel.txtEnergy), Ui.Row(10, Ui.Text("", 30, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out panel._txtFullWork), Ui.Picture("Kit/Info").Size(36, 36))).With(new Button { Clicked = panel.Explain }).At(Align.MiddleLeft),
            Half(PanelParts.Icon("Material/Wood", 84).Keep(out panel._fuel), Ui.Text("", 52, ink: true).Set<Label>(static text => text.MinSize = 30).Keep(out panel._txtLeft), Ui.Row(10, PanelParts.Caption("Furnace/Lasts", 30).Keep(out panel._txtLasts), Ui.Picture("Kit/Info").Size(36, 36))).With(new Button { Clicked = panel.ExplainFuel }).At(Align.MiddleRight));
    }

    /// <summary>One of two large figures beside its picture, and below it what it says.</summary>
    static SceneObject Half(SceneObject picture, SceneObject figure, SceneObject words) => new SceneObject("Half").Size(490, 140)
        .With(picture.At(Align.MiddleLeft, 18, 2), figure.At(Align.UpperLeft, 112, -6).Size(366, 80), words.At(Align.LowerLeft, 112, 12));

    /// <summary>From left to right: what comes out, what goes in, how long it takes, and what else there is to say.</summary>
    static SceneObject Build(UIUpgradePanelNormal panel, params ReadOnlySpan<SceneObject> more) => Line().With(panel).With(
        Ui.Row(14).Keep(out panel.tranOutput), PanelParts.Lines(PanelParts.Caption("Machine/Uses", 30), PanelParts.Lines().Keep(out panel.tranInput)).Keep(out panel._uses), PanelParts.Icon("Stat/ProfitOt", 48).Keep(out panel._objOt),
        Ui.Row(14).Keep(out panel.tranTime),
        Ui.Row(24).Keep(out panel.tranStat)).With(more);

    static SceneObject Line(float height = Height) => PanelParts.Strip("Panel", height).Set<Image>(static ground => ground.Color = Color.Clear).With(new RowLayout { Spacing = UIUpgradePanelNormal.Gap, Align = Align.MiddleCenter });
}
