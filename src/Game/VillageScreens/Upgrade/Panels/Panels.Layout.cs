/*
 * Builds the strips of the upgrade screen and hands each panel object the labels, pictures and
 * places that it later writes to. All but the furnace go through Build, which puts the panel on a
 * row from Line and fills its fields by Keep, so whatever reads tranOutput or tranStat has to come
 * after it. The panel's Set(construction) later spawns the items and writes the figures. The
 * furnace makes its own strip and leaves its panel a delegate that arranges it.
 */
namespace Brindlemoor.Game;

/// <summary>The strips of figures on the upgrade screen, by the names that the table of sources gives them.</summary>
static class PanelLayout
{
    internal const float Height = 282;

    [Template("UI/UpgradePanel/Normal")]
    static SceneObject Normal()
    {
        // Ignored keeps the label out of the row and out of the gaps that MakeRoom counts. Init
        // shows it only when there is neither a product nor a time item; where _txtAbout stays
        // null, Init skips it.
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
        // The one entry in stats makes InitStat spawn one Until item. For Physical, 80 reads as
        // 80%, while 125 names the hour at 1/1.25 = 0.8 of the night until that is over, then
        // 100%. The worker must exist before the next lines keep objects in its fields.
        var panel = new UIUpgradePanelGenerator { stats = [StatType.Physical], productPrb = PanelParts.Until, worker = new UIWorkerGenerator() };
        // The row is itself the content in which the beds are spawned. They share 460 units: three
        // stay at full size, as 153 is more than their 140, and four shrink to 115/140, about
        // 0.82.
        var beds = Ui.Row(2).Keep(out panel.worker.content).With(panel.worker);
        var figures = Ui.Picture("Shop/Board", "Figures").With(new RowLayout { Spacing = 22, Padding = new(30, 16, 30, 24), Align = Align.MiddleCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
            .With(PanelParts.Lines(Ui.Text("", 52).Keep(out panel.worker.txtAmount), Ui.Term("Beds", 30)));
        var line = Build(panel, beds, figures);
        // A home is those who live in it.
        beds.SiblingIndex = 0;
        figures.SiblingIndex = 1;
        // Out of the row, the stat stands on the board with the number of beds; InitStat still
        // finds it through the field.
        panel.tranStat.SetParent(figures, keepWorld: false);
        return line;
    }

    [Template("UI/UpgradePanel/Hospital")]
    static SceneObject Hospital()
    {
        // This item is not in stats, so InitStat neither spawns nor despawns it. It has to exist
        // from the start, because the panel's Set writes to it.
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
        var panel = new UIUpgradePanelCanteen { _partPrefab = PanelParts.PartBesideMenu };
        var line = Build(panel);
        // Ignored, the button doesn't push the goods aside. The panel shows it only where the
        // canteen has a menu, and then hides the word for the uses and moves them 206 along to
        // clear it.
        panel.tranOutput.With(Ui.Picture("Kit/Badge_Blue", "Menu").Size(230, 50).Keep(out panel._menu).At(Align.MiddleLeft, 0, UIUpgradePanelNormal.OnBoard)
            .With(new LayoutElement { Ignored = true }, new RowLayout { Padding = new(20, 2, 22, 4), Align = Align.MiddleCenter },
                new SizeFitter { Width = Fit.Preferred }, new Button { Clicked = panel.OpenMenu }).With(Ui.Term("Canteen/Menu", 32)));
        return line;
    }

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Spark"], Rate = 14, Life = new(0.9f, 1.6f), Area = new(260, 30), Direction = new(70, 110), Speed = new(150, 340), Sway = 26, Size = new(12, 30), Most = 26,
        Colors = new((0, Color.Hex("#FFE98A")), (0.6f, Color.Hex("#FF9A3C")), (1, Color.Hex("#FF5A2C00"))),
    };

    [Template("UI/UpgradePanel/Furnace")]
    static SceneObject Furnace()
    {
        const float high = 386, low = 258, wide = 980, sky = 1.28f;
        var panel = new UIUpgradePanelFurnace();
        SceneObject Who(int who)
        {
            var (at, size) = (UIUpgradePanelFurnace.People[who].XY(), UIUpgradePanelFurnace.People[who].Z);
            // A negative Z mirrors the figure but keeps it upright: -1.1 gives a scale of -1.1 by
            // 1.1.
            panel._crowd[who] = new FigureGraphic("Worker/0") { Skin = $"{who}", Skeleton = { Scale = new(size, MathF.Abs(size)) } };
            return Vignette.Figure(panel._crowd[who], 0).At(Align.LowerCenter, at.X, at.Y);
        }
        // How warm it is stands in the top bar. Here one learns why.
        var words = PanelParts.Lines(
            Ui.Row(12, PanelParts.Icon("Material/Wood", 76).Keep(out panel._fuel),
                Ui.Text("", 44).Set<Label>(static text => text.MinSize = 32).With(new LayoutElement { MaxWidth = 380 }).Keep(out panel._txtLeft)),
            Ui.Row(12, Ui.Text("", 34).Keep(out panel.txtEnergy), Ui.Still("Kit/Info").Size(36, 36))
                .With(new Image { Color = Color.Clear }, new Button { Clicked = panel.Explain }));
        // Without a size of its own, the crowd is one point from which all four are placed, so
        // moving or scaling it carries them together.
        var crowd = new SceneObject("Crowd").Size(0, 0).With(Who(0), Who(1), Who(2), Who(3));
        // The furnace itself stands above the sheet: here one sees those whom it warms, as if one looked out of its fire.
        var scene = Vignette.Framed(wide, high, Ui.Still("Kit/Sky_Sleep", "Land").Size(800 * sky, 480 * sky).Keep(out panel._land).At(Align.LowerCenter),
            Kit.Glow("#FFB84AE0", 1200, 300).Keep(out panel._glow).At(Align.LowerCenter, 240, -150), crowd,
            new SceneObject("Sparks").Size(10, 10).With(new ParticleGraphic { Emitter = Sparks }).Keep(out panel._sparks).At(Align.LowerCenter, 240, 40),
            words.Keep(out panel._words));
        var strip = PanelParts.Strip("Panel", high).Set<Image>(static ground => ground.Color = Color.Clear).With(panel).With(scene.Fill());
        // So high that the next tier is begun at the same place as in all sheets. Where there is none, it needs no more than the people.
        panel._arrange = isFull =>
        {
            var height = isFull ? low : high;
            // Both heights change together, or the old minimum of 386 would still hold the strip
            // open when it should shrink to 258.
            strip.Set<LayoutElement>(room => room.PreferredHeight = room.MinHeight = height);
            // Feet at 100 end at 1.2 * 100 - 70 = 50 in the high strip, and stay at 100 in the low
            // one.
            crowd.At(Align.LowerCenter, isFull ? 0 : -70).Transform.LocalScale = new(isFull ? 1 : 1.2f);
            words.At(isFull ? Align.MiddleLeft : Align.UpperLeft, 22, isFull ? 4 : -12);
        };
        return strip;
    }

    /// <summary>From the lower edge of a panel to the feet of whoever stands before the place.</summary>
    const float Feet = 62;

    /// <summary>
    /// Ignored by the row, a person takes no room from the figures, but shrinks with them when
    /// MakeRoom scales the strip.
    /// </summary>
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
        .With(Ui.Term("Machine/Uses", 34).Keep(out panel._txtUses), PanelParts.Lines().Keep(out panel.tranInput));

    /// <summary>
    /// MakeRoom looks for this row on the panel's own object. Five figures measuring 1100 have four
    /// gaps and 920 to fit in: 34 - 180/4 is below 10, so the gaps become 10, the row measures
    /// 1004, and the strip is scaled by 920/1004, about 0.92.
    /// </summary>
    static SceneObject Line(float height = Height) => PanelParts.Strip("Panel", height).Set<Image>(static ground => ground.Color = Color.Clear)
        .With(new RowLayout { Spacing = UIUpgradePanelNormal.Gap, Align = Align.MiddleCenter });
}
