/*
 * Builds the page's objects and hands the ones that change later to the tab and to its three
 * needs, whose fields stay null until this has run. Build makes the needs, lays each one out
 * through Need, and puts the lines, the button and the description below them. Sizes hang on the
 * window's shape: callbacks given to ShapedByWindow switch the grids and each need between upright
 * and wide. Texts and pictures are mostly left empty here, and the tab's SetUI fills them in.
 */
namespace Brindlemoor.Game;

/// <summary>The page about how the villagers are.</summary>
static class AttributesPage
{
    const float Width = 930, Gap = 14;
    /// <summary>A need is a line in an upright window, and one of three cards side by side in a wide one.</summary>
    static readonly Vector2 AsLine = new(Width, 292);
    /// <summary>
    /// Three cards and two gaps are as wide as two lines of Width and one gap: (1860 - 14) / 3 is
    /// about 615.3, and three of those with 28 make 1874.
    /// </summary>
    internal static readonly Vector2 AsCard = new((2 * Width - Gap) / 3, 756);
    /// <summary>What the cards have below their picture, and more of the page where nothing stands below them.</summary>
    const float Told = 304;
    /// <summary>
    /// SetUI adds this to the height of a card while the help button is hidden, so 756 becomes 856.
    /// </summary>
    internal const float More = 100;

    public static SceneObject Build(UIAttributesWorkerTab tab)
    {
        // The order counts twice: it is the order on the page, and of two needs with equally empty
        // bars the earlier one stands out.
        var needs = new (UIWorkerSatisfactionBase Need, StatType Stat, ConstructionType Place)[]
        {
            (new UISatisfactionTemperature(), StatType.Temperature, ConstructionType.Furnace), (new UISatisfactionFoods(), StatType.Hungry, ConstructionType.Canteen),
            (new UISatisfactionPhysics(), StatType.Physical, ConstructionType.Generator),
        };
        // The tab refreshes the very objects that Need puts on the page below, so both must come
        // from this one array.
        tab._lstSatisfaction = [.. needs.Select(static need => need.Need)];
        return Ui.Scroll(Ui.Column(Gap,
            Grid(3, AsLine, AsCard).Keep(out tab._needs).With([.. needs.Select(static need => Need(need.Need, need.Stat, need.Place))]),
            NotInTalks(Grid(2, new(Width, 118), new(Width, 100))).With(
                Line("CommonIcon/Sick", Ui.Text("", 42, ink: true).Keep(out tab._sick)).Set<SceneObject>(line => tab._sickMark = line.Children[0].Get<Image>()!),
                Line("CommonIcon/Worker_On", Ui.Text("", 42, ink: true).Keep(out tab._cooldown))),
            NotInTalks(Ui.Button("Blue", "Attributes/Help", tab.ShowStatusVillager, 460)).Keep(out tab._btnAttribute),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Wrap, text.Color) = (true, PanelParts.Soft)).Keep(out tab._cooldownDescription).Size(Width - 60, 90).Room()));
    }

    /// <summary>Who explains the page stands at its foot, and no button there would answer while he talks.</summary>
    static SceneObject NotInTalks(SceneObject line)
    {
        // One group goes to the line and to its watcher, so what the watcher does to the group
        // reaches the whole line.
        var group = new CanvasGroup();
        return line.With(group, new BehindTheTalk(group, isInWindow: true));
    }

    /// <summary>
    /// Upright there is one column whatever the number across. Columns and cell change together, or
    /// cards would be laid out at the size of lines.
    /// </summary>
    static SceneObject Grid(int across, Vector2 upright, Vector2 wide)
    {
        var grid = new GridLayout { Spacing = new(Gap, Gap) };
        return new SceneObject("Lines").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            new ShapedByWindow(isRow => (grid.Columns, grid.Cell) = isRow ? (across, wide) : (1, upright)));
    }

    /// <summary>It shows the place that meets the need. Where something is wrong, it says what helps most.</summary>
    static SceneObject Need(UIWorkerSatisfactionBase need, StatType stat, ConstructionType place)
    {
        // ShowPlace looks up the building by this, so it has to be set before the page is shown.
        need._place = place;
        // It shares the bottom strip with the description that follows. Its text leaves 160 free
        // at the right for the button of 150.
        var way = Ui.Box("Way").Stretch(Align.LowerCenter, 108).With(
            Ui.Text("", 32, ink: true).Keep(out need._way).Set<Label>(static text => (text.Wrap, text.Align, text.MinSize) = (true, TextAlign.Start, 24)).Fill(0, 0, 160, 0),
            NotInTalks(Ui.Button("Green_Small", "Go", need.Go, 150)).Named("Help").Keep(out need._go).At(Align.MiddleRight));
        var about = Ui.Term($"Attributes/{stat}", 30, ink: true).Stretch(Align.LowerCenter, 108)
            .Set<Label>(static text => (text.Wrap, text.Align, text.Color) = (true, TextAlign.Start, PanelParts.Soft));
        // Just one of the two is seen at a time, as they lie on the same spot. InitData calls this
        // on each refresh.
        need._shape = hasWay => (way.Active, about.Active) = (hasWay, !hasWay);
        // The size is that of the picture on a card: 615.3 - 28 by 756 - 304, about 587 by 452.
        var sight = Vignette.Build(AsCard.X - 28, AsCard.Y - Told, Ui.Picture("Effect/Glow").Set<Image>(static glow => glow.Color = Color.Hex("#FFB84A90")).Fill(-40, -60, -40, -20),
            Ui.Still("Effect/Glow", "Shadow").Set<Image>(static shadow => shadow.Color = Color.Hex("#2B2448B0")).Stretch(Align.LowerCenter, 200, 40),
            PanelParts.Icon($"Construction/{place}/Lv2", 0).Set<Image>(static house => (house.Stands, house.CutsShadow) = (true, true)).Keep(out need._sight).Fill(8, 34, 8, 12),
            Vignette.Villager(Kit.Visitor((int)stat), "Wave", -1.4f, -214), Vignette.Villager(Kit.Visitor((int)stat + 3), "Cheer", 1.4f, 214));
        // Found by its position, so it depends on the order in which Vignette.Build nests its
        // parts.
        var land = sight.Children[0].Children[0];
        // The order matters: InitData lets the first one wave and the others cheer.
        need._people = [.. sight.GetAllInChildren<FigureGraphic>(inactive: true)];
        var words = Ui.Box("Words").With(
            PanelParts.Icon($"Stat/{stat}", 96).At(Align.UpperLeft),
            PanelParts.Caption($"Name_Stat/{stat}", 32).At(Align.UpperLeft, 112, 2),
            Ui.Text("", 30, ink: true).Keep(out need._profit).At(Align.UpperRight),
            Ui.Text("", 50, ink: true).Set<Label>(static text => text.MinSize = 28).Keep(out need._statusSatisfaction).At(Align.UpperLeft, 112, -38).Size(450, 60),
            Ui.Bar("Green", AsCard.X - 48).Keep(out need._progress).At(Align.UpperLeft, 0, -108), about, way);
        // The words keep their size in both shapes, and only the picture moves and shrinks.
        return Ui.Picture("Kit/Well", "Line").Keep(out need._ground).With(need, new ShapedByWindow(isRow =>
        {
            // On a card the picture ends 290 above the foot and the words reach up to 272. In a
            // line the picture ends at 324 from the left, and the words begin at about 339.
            if (isRow) sight.Fill(14, Told - 14, 14, 14);
            else sight.At(Align.UpperLeft, 14, -14).Size(310, AsLine.Y - 32);
            // A small picture shows the land up to the mountains, too.
            land.Transform.LocalScale = new Vector3(isRow ? 1 : 0.58f);
            words.At(Align.LowerRight, -24, 12).Size(AsCard.X - 48, 260);
        })).With(sight, words);
    }

    /// <summary>
    /// The icon has to stay the first child, because Build takes Children[0] of the first line as
    /// the tab's _sickMark.
    /// </summary>
    static SceneObject Line(string icon, SceneObject text) => Ui.Picture("Kit/Well", "Line")
        .With(PanelParts.Icon(icon, 88).At(Align.MiddleLeft, 45), text.Set<Label>(static label => (label.Align, label.Size) = (TextAlign.Start, 36)).Fill(164, 0, 20, 0));
}
