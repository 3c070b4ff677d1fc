/*
 * Builds the screen of one collection: a head with name, place, progress bar, reward and turn
 * buttons, above a scrolling grid of cells. The grid starts empty; the view's Set spawns the cells
 * and then calls Arrange, which also runs from WhenWide. A clear layer named Block comes last,
 * over everything, and is active while a reward waits to be paid.
 */
using Brindlemoor.Game;

partial class UIAchievementsInfo
{
    const int Columns = 3;
    const float Gap = 16;

    [Template("Views/UIAchievementsInfo")]
    static SceneObject Build()
    {
        // The motion is created before the bar, since the bar's fill and figure are assigned to it
        // while the tree is built.
        var view = new UIAchievementsInfo { _progress = new UIProgressMotion { time = 0.4f, bigNumber = false } };
        return Kit.WidePage(view, "Menu/ACHIEVEMENTS", 1990,
            Ui.Picture("Kit/Well_Deep", "Head").Stretch(Align.UpperCenter, 200).With(
                Ui.Text("", 46, ink: true).Keep(out view._txtName).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 30)).At(Align.UpperLeft, 32, -14).Size(580, 58),
                Ui.Text("", 32, ink: true).Keep(out view._txtWhere).Set<Label>(static where => (where.Align, where.MinSize) = (TextAlign.Left, 26)).At(Align.UpperLeft, 32, -72).Size(580, 42),
                Ui.Bar("Yellow", 580).With(view._progress).Set<ProgressBar>(bar => view._progress.image = bar.Fill!)
                    .With(Ui.Text("", 34).Set<Label>(figure => view._progress.text = figure).Fill(0, 4)).At(Align.LowerLeft, 32, 24),
                LootRow.Build(out view._reward, 1.05f).At(Align.MiddleRight, -216), Ui.Still("Kit/Check_On").Size(80, 80).Keep(out view._claimed).At(Align.MiddleRight, -236),
                Turn("Previous", "Left", view.Previous).Keep(out view._previous).At(Align.MiddleRight, -112),
                Turn("Next", "Right", view.Next).Keep(out view._next).At(Align.MiddleRight, -20)),
            Ui.Scroll(new SceneObject("Cells").Keep(out view._cells)
                .With(new GridLayout { Cell = new(UIAchievementsInfoItem.Width, UIAchievementsInfoItem.Height), Spacing = new(Gap, Gap), Align = Align.UpperCenter,
                    Padding = new Edges(8, 12) },
                new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new WhenWide(_ => view.Arrange()))).Keep(out view._scroll).Fill(0, 0, 0, 214),
            Ui.Box("Block", new Image { Color = Color.Clear }).Keep(out view._block));
    }

    /// <summary>
    /// The side only picks the arrow picture; the direction lies in the action passed in.
    /// </summary>
    static SceneObject Turn(string name, string side, Action clicked) =>
        Ui.Button("Blue_Small", Ui.Picture($"Kit/Arrow_{side}").Size(40, 40).At(Align.MiddleCenter, 0, 4), clicked, 84).Named(name);

    /// <summary>Eight stand in two even rows, with the room that six in a row would take.</summary>
    void Arrange() => _cells.Set<GridLayout>(grid =>
    {
        // The columns depend on the number of items, so Arrange has to run after the cells are
        // filled in.
        const int few = 8;
        var columns = !WidePage.IsWide ? Columns : _items.Count <= few ? few / 2 : 2 * Columns;
        // Every layout fills the same room for its window. Wide: 6 * (304 + 16) - 16 = 1904, so
        // four columns get cells of 1920 / 4 - 16 = 464 and six get 304. Upright: 944, with three
        // cells of 304.
        var room = (WidePage.IsWide ? 2 : 1) * Columns * (UIAchievementsInfoItem.Width + Gap) - Gap;
        (grid.Columns, grid.Cell) = (columns, new((room + Gap) / columns - Gap, UIAchievementsInfoItem.Height));
    });
}
