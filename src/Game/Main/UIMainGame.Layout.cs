partial class UIMainGame
{
    /// <summary>As far as the edges of a screen of 21 to 9.</summary>
    const float Farthest = 1760;

    // Every part of the game adds its button here, in the order in which they stand. Beside the village stays what is needed on
    // every visit; the rest lies in the drawer. What a later village adds stands below what the hand knows.
    static IEnumerable<Func<UIButtonItem>> LeftButtons => IsEvent ? [MissionButtons.Universe, UIButtonWorkerManagement.Build] :
        [MissionButtons.Normal, UIButtonWorkerManagement.Build, HeroButtons.Normal, BattleButtons.Modes];

    static IEnumerable<Func<UIButtonItem>> RightButtons => IsEvent ? [] : [UIButtonShop.Build, UIButtonBoostRuns.Build, UIButtonStranger.Build, UIButtonBalloon.Build];

    // The drawer has what brings something, and below it what tells something. Each keeps its place in all villages: what comes
    // later or goes again stands behind, or the finger would find its neighbour.
    static IEnumerable<Func<UIButtonItem>> Gifts => IsEvent ? [UIButtonMailReward.Build] :
        // The first fills while one is away, and is lost when it is full.
        [UIButtonIdleElixir.Build, UIButtonMailReward.Build, UIButtonSideQuest.Build, UIButtonBoost.Build, .. Presents];

    static IEnumerable<Func<UIButtonItem>> Presents => ShopQuestions.IsOpen ? [] : [UIButtonPackage.Presents];

    static IEnumerable<Func<UIButtonItem>> Books => IsEvent ? [UIButtonSetting.Build] :
        [MissionButtons.Road, UIButtonProgressConstruction.Build, UIButtonAchievements.Build, UIButtonSetting.Build, UIButtonGarden.Build];

    static IEnumerable<Func<UIButtonItem>> BottomButtons => IsEvent ? [] : [MissionButtons.Next];

    static bool IsEvent => DataManager.Live.Local.Mode == GameMode.Universe;

    [Template("Views/UIMainGame")]
    internal static SceneObject Build()
    {
        var view = new UIMainGame { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var drawer = new UIDrawer();
        var (shelf, notices) = (Drawer(drawer), Notice.All());
        var (task, above) = (new CanvasGroup(), new Canvas());
        var bottom = Panel(BottomButtons, new RowLayout { Spacing = 24 }).With(new CoversSigns(), task, above, new BehindTheTalk(task));
        if (bottom.GetInChildren<UIButtonNextMission>(true) is { } next) bottom.With(new BesideBuilding(task, above, next));
        var (left, right) = (Strip(LeftButtons), Strip([() => UIDrawer.Build(drawer), .. RightButtons]));
        var screen = Kit.View(view, UIMainFix.Shade(), Ui.Box("Direction").With(view.cgDirection = new CanvasGroup()).With(
            // The open drawer dims them with the village, and their dots too.
            Ui.Box("Everyday", new WholeWindow { Farthest = Farthest }).With(left, bottom),
            Ui.Box("Veil", new Image { Color = Color.Hex("#1C2068").WithAlpha(0.36f), TakesTaps = false }).FillWindow().Keep(out drawer._veil),
            // All that is told has one place: in a wide window beside the buttons, where the forest is, and not over the upper houses.
            Ui.Box("News", new WholeWindow { Farthest = Farthest }).With(notices.With(new ShapedByWindow(isRow =>
                notices.At(isRow ? Align.UpperLeft : Align.UpperCenter, isRow ? Notice.BesideButtons : 0, isRow ? -164 : -172).Transform.LocalScale = new(WidePage.WordScale, WidePage.WordScale, 1)))),
            // In a wide window they stand at its edges and leave the village free. The open drawer leaves free what is told.
            Ui.Box("Sides", new WholeWindow { Farthest = Farthest }).With(
                right, shelf.With(new ShapedByWindow(isRow =>
                {
                    var top = isRow ? -24 : -180;
                    var scale = isRow ? UIMainFix.WideScale : 1;
                    left.At(Align.UpperLeft, 6, top + 8);
                    right.At(Align.UpperRight, -6, top + 8);
                    shelf.At(Align.UpperRight, -146 * scale, isRow ? -290 : top - 122);
                    drawer._size = scale;
                    // The middle below is the village's. The card stands on the window's edge, or a sliver of snow would show below it.
                    bottom.At(isRow ? Align.LowerLeft : Align.LowerCenter, isRow ? 6 : 0, isRow ? 0 : 30);
                    foreach (var part in new[] { left, right, shelf, bottom }) part.Transform.LocalScale = new(scale, scale, 1);
                })))));
        view._content.Active = true;
        // The shop always has something to tell. A full jar in the drawer would wait behind it for ever, so the drawer calls first, until one has looked.
        var (more, others) = (right.Get<UIDirectionItem>()!._items[0], right.Get<UIDirectionItem>()!._items[1..]);
        return screen.With(new OneDot(left.Get<UIDirectionItem>()!._items), new OneDot([more, .. others]));
    }

    static SceneObject Panel(IEnumerable<Func<UIButtonItem>> buttons, LayoutGroup layout)
    {
        var items = buttons.Select(build => build()).ToArray();
        return new SceneObject("Panel").With(layout, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new UIDirectionItem { _items = items })
            .With([.. items.Select(item => item.Object)]);
    }

    /// <summary>Buttons below one another on a ground of their own, so that no roof shows between them.</summary>
    static SceneObject Strip(IEnumerable<Func<UIButtonItem>> buttons) => Panel(buttons, new ColumnLayout { Spacing = 14, Padding = new(12, 14) })
        .With(new Image { Sprite = Sprites.Find("Kit/Panel_Dark"), Color = Color.White.WithAlpha(0.72f), TakesTaps = false }, new CoversSigns());

    /// <summary>What lies in the drawer is looked for by its picture, and by what somebody does there.</summary>
    static readonly IReadOnlyDictionary<Type, (string? Picture, string Does)> Pictures = new Dictionary<Type, (string?, string)>
    {
        [typeof(UIButtonMapProgress)] = ("MapVisual/Lamp_Lit", "Read"), [typeof(UIButtonMailReward)] = ("Mail/Box", "Wave"),
        [typeof(UIButtonSetting)] = ("Material/Gear", "Hammer"), [typeof(UIButtonAchievements)] = ("CommonIcon/CompleteEventRacingRank", "Cheer"),
        [typeof(UIButtonSideQuest)] = ("Mail/Board", "Look"), [typeof(UIButtonBoost)] = ("CommonIcon/Goods", "Stretch"),
        [typeof(UIButtonGarden)] = ("Construction/Garden/Lv1", "Wave"),
        [typeof(UIButtonProgressConstruction)] = ("Construction/Generator/Site", "Hammer"),
    };

    /// <summary>A tile of the drawer; a wide window has room for larger ones, and for all of a kind side by side.</summary>
    const float TileWidth = 276, WideTile = 312, TileHeight = 290;

    static SceneObject Drawer(UIDrawer drawer)
    {
        SceneObject[] kinds = [Kind("Menu/Gifts", Gifts), Kind("Menu/Books", Books)];
        drawer._items = [.. kinds.SelectMany(static kind => kind.GetInChildren<UIDirectionItem>(true)!._items)];
        drawer._gifts = kinds[0].GetInChildren<UIDirectionItem>(true)!._items;
        foreach (var (place, item) in drawer._items.Index())
        {
            var (picture, does) = Pictures.GetValueOrDefault(item.GetType(), (null, "Wave"));
            item._size = new(TileWidth, TileHeight);
            Kit.Tile(item, picture, place, does);
        }
        foreach (var gift in drawer._items.OfType<UIButtonPackage>()) gift.TellTimeInWords();
        drawer._group = new CanvasGroup();
        var shelf = new SceneObject("Drawer").With(new ColumnLayout { Spacing = 12, Align = Align.UpperCenter, Padding = new(30, 100, 30, 44) },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(kinds);
        shelf.Rect.Pivot = new(1, 1);
        return shelf.With(new Image { Sprite = Sprites.Find("Kit/Window") }, drawer._group, drawer)
            .With(Ui.Head().With(new LayoutElement { Ignored = true }).With(Ui.Term("Menu/MORE", 46).Fill(80, 8, 80, 4)),
                Ui.IconButton("Kit/Close", drawer.Close).With(new LayoutElement { Ignored = true }).At(Align.UpperRight, 10, 10));
    }

    /// <summary>What brings something has a row of its own, and what tells something.</summary>
    static SceneObject Kind(string term, IEnumerable<Func<UIButtonItem>> buttons)
    {
        const int wide = 4, narrow = 3;
        var grid = new GridLayout { FillsLastRow = true, Spacing = new(12, 12), Align = Align.UpperCenter };
        var tiles = Panel(buttons, grid)
            .With(new ShapedByWindow(isRow => (grid.Columns, grid.Cell) = isRow
                ? (wide, new Vector2(WideTile, TileHeight)) : (narrow, new Vector2(TileWidth, TileHeight))));
        return new SceneObject("Kind").With(new ColumnLayout { Spacing = 4, Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
            .With(Ui.Term(term, 36, ink: true).Size(600, 48), tiles);
    }
}
