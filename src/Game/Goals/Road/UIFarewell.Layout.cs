using Brindlemoor.Game;

partial class UIFarewell
{
    /// <summary>How near they stand, on each side of the square.</summary>
    const float Near = 2.1f;
    const int Side = 5;
    /// <summary>What one keeps is more to look at than what stays.</summary>
    const float Stays = 412, Comes = 604, WideComes = 500, CardHeight = 376, Answer = 400;
    /// <summary>So high that six lines find room on a card.</summary>
    const float Line = 48;
    /// <summary>How much larger a few lines are, to fill the card.</summary>
    const float Large = 1.55f;

    /// <summary>As large as the card has room for.</summary>
    void FillCard()
    {
        var (room, lines) = (new Vector2((WidePage.IsWide ? WideComes : Comes) - 70, CardHeight - 90), _along.Get<ColumnLayout>()!);
        var scale = Math.Min(Large, Math.Min(room.X / lines.Measure(Axis.Horizontal).Preferred, room.Y / lines.Measure(Axis.Vertical).Preferred));
        _along.Transform.LocalScale = new(scale, scale, 1);
    }

    [Template("Views/UIFarewell")]
    static SceneObject Build()
    {
        var view = new UIFarewell { Mask = MaskType.None };
        SceneObject[] staying = [.. Enumerable.Range(0, Side).Select(_ => UIVillager.Build(out var one, Near))], going = [.. Enumerable.Range(0, Side).Select(_ => Hero())];
        (view._staying, view._going) = ([.. staying.Select(static one => one.Get<UIVillager>()!)], [.. going.Select(static one => one.Get<UIHero>()!)]);
        var stays = Card("Kit/Recipe", Stays, out _, Ui.Text("", 34, ink: true).Keep(out view._stays), Count("CommonIcon/Worker_On", "Road/People", out view._people),
            Ui.Text("", 36, ink: true).Keep(out view._goods),
            Ui.Term("Road/AreWell", 32, ink: true).Set<Label>(static text => (text.Wrap, text.Align) = (true, TextAlign.Start)).Room(340, 130));
        var comes = Card("Kit/Well_Gift", Comes, out view._along, Ui.Term("Road/Comes", 48, ink: true),
            Ui.Row(16, PanelParts.Icon("CommonIcon/Worker_On", Line), Ui.Text("", 32, ink: true).Keep(out view._friends)),
            Count("FeatureUnlockIcon/HEROES", "Road/Team", out view._heroes),
            Count("GearSlot/Weapon", "Road/Gear", out view._gear), Count("Material/Gem", "Gem", out view._gems),
            Count("Material/YellowStar", "YellowStar", out view._elixir), Count("TimeTicket/0", "Road/Tickets", out view._tickets));
        var ahead = Ui.Box("Ahead").With(
            Kit.Glow("#FFC95AD0", 1000, 800).At(Align.MiddleCenter),
            Ui.Still("MapVisual/0", "Village").Keep(out view._next).Size(566, 424).At(Align.MiddleCenter));
        var ribbon = Feast.Ribbon(Ui.Text("", 72).Keep(out view._title));
        static SceneObject Plate(string name, float width, SceneObject words) =>
            Ui.Picture("Kit/Label", name).Size(width, 68).With(words.Set<Label>(static text => text.MinSize = 26).Fill(30, 8, 30, 6));
        var news = Plate("News", 780, Ui.Text("", 42).Keep(out view._news));
        var warning = Plate("Warning", 920, Ui.Term("Road/NoWayBack", 36));
        var (no, yes) = (Ui.Button("Blue_Large", "Road/NotYet", view.HideAnimated, Answer).Named("No"), Ui.Button("Green_Large", "Road/SetOut", view.OnLeave, Answer).Named("Yes"));
        var promise = Kit.Speech(470, 84, Ui.Term("Road/Promise", 34, ink: true), 190);
        return Kit.View(view, Feast.Square(), WidePage.Build(isWide =>
        {
            ribbon.At(Align.UpperCenter, 0, isWide ? -24 : -110);
            news.At(Align.UpperCenter, 0, isWide ? -190 : -276);
            ahead.At(Align.MiddleCenter, 0, isWide ? 90 : 346).Transform.LocalScale = new Vector3(isWide ? 1 : 1.15f);
            promise.At(Align.LowerCenter, isWide ? -760 : -290, isWide ? 640 : 950);
            foreach (var (i, one) in staying.Index()) Stand(one, i, -1, isWide);
            foreach (var (i, one) in going.Index()) Stand(one, i, 1, isWide);
            stays.At(Align.LowerCenter, isWide ? -810 : -Comes / 2 - 6, isWide ? 30 : 300);
            comes.Size(isWide ? WideComes : Comes, CardHeight).At(Align.LowerCenter, isWide ? 800 : Stays / 2 + 6, isWide ? 30 : 300);
            warning.At(Align.LowerCenter, 0, isWide ? 176 : 210);
            no.At(Align.LowerCenter, -Answer / 2 - 16, isWide ? 40 : 60);
            yes.At(Align.LowerCenter, Answer / 2 + 16, isWide ? 40 : 60);
        }, [ahead, .. staying.Reverse(), .. going.Reverse(), ribbon, news, promise, stays, comes, warning, no, yes]));
    }

    /// <summary>On his side of the square, every other one a step behind.</summary>
    static void Stand(SceneObject one, int place, int side, bool isWide) =>
        one.At(Align.LowerCenter, side * ((isWide ? 430 : 78) + place * (isWide ? 132 : 98)), (isWide ? 262 : 560) + place % 2 * 60);

    static SceneObject Hero()
    {
        var one = UIHero.Build(out var hero, Near);
        hero.Figure.Skeleton.Scale = new(-Near, Near);
        return one;
    }

    static SceneObject Card(string ground, float width, out SceneObject lines, SceneObject title, params SceneObject[] counts) =>
        Ui.Picture(ground, "Card").Size(width, CardHeight).With(
        title.Set<Label>(static title => title.MinSize = 26).At(Align.UpperCenter, 0, -14).Size(Stays - 30, 58),
        Ui.Column(0, counts).Set<ColumnLayout>(static lines => lines.Align = Align.UpperLeft).Keep(out lines).At(Align.MiddleLeft, 40, -24));

    static SceneObject Count(string icon, string word, out Tally tally)
    {
        tally = new Tally();
        return Ui.Row(16, PanelParts.Icon(icon, Line), Ui.Text("", 36, ink: true).Keep(out tally._txtCount), Ui.Term(word, 32, ink: true)).With(tally);
    }
}
