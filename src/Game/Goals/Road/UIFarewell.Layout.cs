/*
 * Lays out the farewell view and fits its card of gifts to what is on it. Build makes the tree
 * with empty texts and hands the parts that change to the view's fields, which Show fills later.
 * FillCard has to run after Show has set the tallies, because it counts the lines that are still
 * active. Places that differ between a wide and a narrow window are set in the callback given to
 * WidePage.Build.
 */
using Brindlemoor.Game;

partial class UIFarewell
{
    /// <summary>How near they stand, on each side of the square.</summary>
    const float Near = 2.1f;
    /// <summary>
    /// So many figures are built on each side, and Gather switches off those for whom there is
    /// nobody. Of twelve villagers who stay five are seen, while the tally still says twelve.
    /// </summary>
    const int Side = 5;
    /// <summary>What one keeps is more to look at than what stays.</summary>
    const float Stays = 412, Comes = 604, CardHeight = 258, Answer = 400;
    const float High = 48;
    /// <summary>Room for one thing that comes along. More than a few stand in two columns.</summary>
    static readonly Vector2 Cell = new(324, 56), Alone = new(284, 56);
    const int Few = 3;
    /// <summary>How much larger a few lines are, to fill the card.</summary>
    const float Large = 1.4f;

    /// <summary>As large as the card has room for.</summary>
    void FillCard()
    {
        var (lines, count) = (_along.Get<GridLayout>()!, _along.Children.Count(static line => line.Active));
        (lines.Columns, lines.Cell) = count > Few ? (2, Cell) : (1, Alone);
        // Rounds up: seven lines in two columns need (7 + 1) / 2 = 4 rows.
        var rows = (count + lines.Columns - 1) / lines.Columns;
        // The title takes 64 at the top and the lines stand 18 above the bottom, so 174 of the
        // card's height are left, and 564 of its width.
        var room = new Vector2(Comes - 40, CardHeight - 84);
        // The tighter direction decides. Seven lines have 564 / 648 = 0.87 across and 174 / 224 =
        // 0.78 down, so they shrink to 0.78. Two lines could grow to 1.55 but stop at Large.
        var scale = Math.Min(Large, Math.Min(room.X / (lines.Columns * lines.Cell.X), room.Y / (rows * lines.Cell.Y)));
        // Divided by the scale, so that the grid covers just the room once it is scaled.
        _along.Size(room.X / scale, room.Y / scale).Transform.LocalScale = new(scale, scale, 1);
    }

    [Template("Views/UIFarewell")]
    static SceneObject Build()
    {
        var view = new UIFarewell { Mask = MaskType.None };
        // Collected into arrays at once: the objects are walked through several times below, and a
        // lazy query would build new figures each time.
        SceneObject[] staying = [.. Enumerable.Range(0, Side).Select(_ => UIVillager.Build(out var one, Near))], going = [.. Enumerable.Range(0, Side).Select(_ => Hero())];
        (view._staying, view._going) = ([.. staying.Select(static one => one.Get<UIVillager>()!)], [.. going.Select(static one => one.Get<UIHero>()!)]);
        var stays = Card("Kit/Recipe", Stays, out var home, Ui.Text("", 40, ink: true).Keep(out view._stays),
            Count("CommonIcon/Worker_On", "Road/People", out view._people),
            Ui.Text("", 36, ink: true).Keep(out view._goods),
            Ui.Term("Road/AreWell", 32, ink: true).Set<Label>(static text => (text.Wrap, text.Align) = (true, TextAlign.Start)).Room(340, 84));
        // Starts 66 below the card's top, just under the title, which ends at 64.
        home.With(new ColumnLayout { Align = Align.UpperLeft }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).At(Align.UpperLeft, 40, -66);
        var comes = Card("Kit/Well_Gift", Comes, out view._along, Ui.Term("Road/Comes", 40, ink: true),
            Line(PanelParts.Icon("CommonIcon/Worker_On", High), Ui.Text("", 32, ink: true).Keep(out view._friends)),
            // The longest words stand at the card's edge.
            Count("GearSlot/Weapon", "Road/Gear", out view._gear), Count("FeatureUnlockIcon/HEROES", "Road/Team", out view._heroes),
            Count("Material/Gem", "Gem", out view._gems),
            Count("Material/YellowStar", "YellowStar", out view._elixir), Count("TimeTicket/0", "Road/Tickets", out view._tickets),
            Count("CommonIcon/Goods", "Road/Boost", out view._boost));
        // FillCard looks for this grid on the object that holds the lines, and fails if it isn't
        // there.
        view._along.With(new GridLayout { Align = Align.MiddleCenter }).At(Align.LowerCenter, 0, 18);
        var ahead = Ui.Box("Ahead").With(
            Kit.Glow("#FFC95AD0", 1000, 800).At(Align.MiddleCenter),
            Ui.Still("MapVisual/0", "Village").Keep(out view._next).Size(566, 424).At(Align.MiddleCenter));
        var ribbon = Feast.Ribbon(Ui.Text("", 72).Keep(out view._title));
        static SceneObject Plate(string name, float width, SceneObject words) =>
            Ui.Picture("Kit/Label", name).Size(width, 68).With(words.Set<Label>(static text => text.MinSize = 26).Fill(30, 8, 30, 6));
        var news = Plate("News", 780, Ui.Text("", 42).Keep(out view._news));
        var warning = Plate("Warning", 920, Ui.Term("Road/NoWayBack", 36));
        // Only Yes reaches the action that Show was given; OnLeave hides the view before calling
        // it.
        var (no, yes) = (Ui.Button("Blue_Large", "Road/NotYet", view.HideAnimated, Answer).Named("No"), Ui.Button("Green_Large", "Road/SetOut", view.OnLeave, Answer).Named("Yes"));
        var promise = Kit.Speech(470, 84, Ui.Term("Road/Promise", 34, ink: true), 190);
        return Kit.View(view, Feast.Square(), WidePage.Build(isWide =>
        {
            ribbon.At(Align.UpperCenter, 0, isWide ? -24 : -110);
            news.At(Align.UpperCenter, 0, isWide ? -190 : -276);
            ahead.At(Align.MiddleCenter, 0, isWide ? 30 : 346).Transform.LocalScale = new Vector3(1.15f);
            promise.At(Align.LowerCenter, isWide ? -800 : -290, isWide ? 500 : 960);
            foreach (var (i, one) in staying.Index()) Stand(one, i, -1, isWide);
            foreach (var (i, one) in going.Index()) Stand(one, i, 1, isWide);
            // In a wide window there is room in the sky.
            stays.At(Align.LowerCenter, isWide ? -715 : -Comes / 2 - 6, isWide ? 640 : 290);
            // In a narrow window the two cards are centred as a pair: the left one spans -514 to
            // -102, this one -90 to 514, with 12 between them.
            comes.At(Align.LowerCenter, isWide ? 725 : Stays / 2 + 6, isWide ? 640 : 290);
            warning.At(Align.LowerCenter, 0, isWide ? 176 : 210);
            no.At(Align.LowerCenter, -Answer / 2 - 16, isWide ? 40 : 60);
            yes.At(Align.LowerCenter, Answer / 2 + 16, isWide ? 40 : 60);
        }, [ahead, .. Behind(staying), .. Behind(going), .. Before(staying), .. Before(going), ribbon, news, promise, stays, comes, warning, no, yes]));
    }

    /// <summary>On his side of the square, every other one a step behind.</summary>
    static void Stand(SceneObject one, int place, int side, bool isWide) =>
        one.At(Align.LowerCenter, side * ((isWide ? 562 : 72) + place * (isWide ? 104 : 92)), (isWide ? 90 : 570) + place % 2 * 74);

    /// <summary>
    /// Odd places are the ones Stand raises by 74, so both must split the people alike. Together
    /// with Before each figure is listed once.
    /// </summary>
    static IEnumerable<SceneObject> Behind(SceneObject[] people) => people.Where(static (_, place) => place % 2 > 0);
    static IEnumerable<SceneObject> Before(SceneObject[] people) => people.Where(static (_, place) => place % 2 == 0);

    static SceneObject Hero()
    {
        var one = UIHero.Build(out var hero, Near);
        // The negative width mirrors the hero, and Near keeps him as large as he was built.
        hero.Figure.Skeleton.Scale = new(-Near, Near);
        return one;
    }

    /// <summary>
    /// Hands back the object that holds the lines without any layout, so the caller has to add one.
    /// The title keeps to the narrower card's width on both cards.
    /// </summary>
    static SceneObject Card(string ground, float width, out SceneObject lines, SceneObject title, params SceneObject[] counts) =>
        Ui.Picture(ground, "Card").Size(width, CardHeight).With(
        title.Set<Label>(static title => title.MinSize = 26).At(Align.UpperCenter, 0, -8).Size(Stays - 30, 56),
        new SceneObject("Lines").With(counts).Keep(out lines));

    static SceneObject Count(string icon, string word, out Tally tally)
    {
        // The tally sits on the whole line, so a count below one hides icon, number and word
        // together, and FillCard then leaves the line out.
        tally = new Tally();
        return Line(PanelParts.Icon(icon, High), Ui.Text("", 36, ink: true).Keep(out tally._txtCount), Ui.Term(word, 32, ink: true)).With(tally);
    }

    static SceneObject Line(params SceneObject[] parts) => Ui.Row(10, parts).Set<RowLayout>(static row => row.Align = Align.MiddleLeft);
}
