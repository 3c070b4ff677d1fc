using Brindlemoor.Game;

partial class UIMarket
{
    [Template("Views/UIMarket")]
    static SceneObject Layout()
    {
        var view = new UIMarket { Mask = MaskType.None };
        var close = Ui.IconButton("Kit/Close", view.HideAnimated);
        view._place = Ui.Box("Body");
        var gems = HeroCounters.Good(MaterialType.Gem).Keep(out view._gems);
        var square = Feast.QuietSquare();
        return Kit.View(view,
            square, WidePage.Build(isWide =>
            {
                // Between the tables of an upright one the houses are seen, and not the feet of the mountains. Over a counter only these rise, and no roof.
                square.Transform.LocalScale = new Vector3(isWide ? 1 : 1.2f);
                square.Find("Land")!.At(Align.MiddleCenter, 0, isWide ? -150 : 138);
                // Above an upright one there is room for what the player can pay.
                var above = isWide ? 0 : 104;
                view._place.Fill(0, 0, 0, above);
                close.At(Align.UpperRight, -14, -26 - above);
                gems.At(Align.UpperRight, isWide ? -120 : -40, isWide ? -22 : -30);
            },
            view._place, gems, close)).With(new ViewCounters { _types = [FixType.Gem] });
    }
}

/// <summary>How the village's shop is put up.</summary>
static class ShopLayout
{
    public const float Width = 1000;
    const float Awning = 1100;

    /// <summary>Pages below an awning, each with its sign on the cloth; what is scrolled goes below it.</summary>
    public static SceneObject Body(params ReadOnlySpan<(MarketStatus Status, SceneObject[] Shelves)> pages)
    {
        var navigation = new UIMarketNavigation();
        var body = Ui.Box("Market", navigation);
        var signs = Ui.Row(14);
        var awning = Ui.Box("Awnings");
        // It goes on beyond the play area.
        foreach (var side in new[] { -1, 0, 1 }) awning.With(Ui.Picture("Shop/Awning_On").Size(Awning + 1, 170).At(Align.UpperCenter, side * Awning, 0));
        foreach (var (status, shelves) in pages)
        {
            body.With(Page(status, shelves));
            signs.With(Sign(status));
        }
        return body.With(Posts(), awning, signs.At(Align.UpperCenter, 0, -44));
    }

    /// <summary>They hang in the sky that a wide window leaves above what is sold.</summary>
    static SceneObject Lights()
    {
        const float below = 128;
        var lights = Ui.Box("Lights").With(new CanvasGroup { BlocksTaps = false });
        foreach (var side in new[] { -1, 0, 1 }) lights.With(Ui.Still("Shop/Lights").At(Align.UpperCenter, side * Awning, -below));
        return lights.With(new WhenWide(isWide =>
        {
            foreach (var bow in lights.Children) bow.Active = isWide;
        }));
    }

    /// <summary>They carry the awning at both edges of a wide window.</summary>
    static SceneObject Posts()
    {
        const float outside = 72, top = -150;
        var posts = Ui.Box("Posts").With(Ui.Still("Shop/Post").At(Align.UpperLeft, -outside, top), Ui.Still("Shop/Post").At(Align.UpperRight, outside, top));
        return posts.With(new WhenWide(isWide =>
        {
            foreach (var post in posts.Children) post.Active = isWide;
        }));
    }

    /// <summary>Things with their name above them. Their height follows what stands on it.</summary>
    public static SceneObject Shelf(UIShopItem shelf, ShopStatus status, string term, params SceneObject[] goods) => Shelf(shelf, status,
        [Ui.Term(term, 46).Named("Name").Set<Label>(static text => text.MinSize = 28).Room(900, NameHeight), .. goods]);

    /// <summary>The same for what needs no name.</summary>
    public static SceneObject Shelf(UIShopItem shelf, ShopStatus status, params SceneObject[] goods)
    {
        shelf._status = status;
        return new SceneObject(status.ToString()).Size(Width, 100).With(shelf, new ColumnLayout { Spacing = Gap, Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred })
            .With(goods).Set<SceneObject>(static shelf => shelf.With(new WhenWide(isWide => shelf.Get<ColumnLayout>()!.Padding = new(0, 0, 0, isWide ? Below : 0))));
    }

    /// <summary>How high a table is on which things stand, and all of it with them.</summary>
    public const float Top = 420, Stall = 750;
    /// <summary>What a table without a name has more, so that it stands in one row with others.</summary>
    public const float Unnamed = NameHeight + Gap;
    const float Gap = 14, NameHeight = 62;
    /// <summary>A few things at a time: what comes next begins at the edge of a wide window.</summary>
    const float Below = 64;

    /// <summary>Things side by side on a table, with their names and prices before it. Two tables make a long one.</summary>
    public static SceneObject Table(params SceneObject[] wares) => new SceneObject("Table").Size(Width, Stall).Room().With(Cloth(), Ui.Row(0, wares).At(Align.LowerCenter));

    /// <param name="far">How large the table is in an upright window.</param>
    public static SceneObject Cloth(float x = 0, float far = 1) => Ui.Still("Shop/Table", "Cloth").With(new TableCloth(x, far)).With(Ui.Still("Shop/Leg").At(Align.LowerRight, 22));

    /// <summary>Three of these have room side by side in a wide window, where their cloth hangs to the ground.</summary>
    public const float Booth = 674;
    const float BoothHigh = 940, BoothGap = 20;

    /// <summary>Somebody offers one kind of thing there, and says what it is good for.</summary>
    /// <param name="place">From the left of three.</param>
    /// <param name="behind">Who stands behind the table, and what he says.</param>
    /// <param name="goods">What stands on it, and hangs before it.</param>
    public static SceneObject BoothOf(UIShopItem shelf, ShopStatus status, string term, int place, SceneObject[] behind, params ReadOnlySpan<SceneObject> goods)
    {
        const float toGround = 600;
        shelf._status = status;
        var cloth = Cloth();
        return new SceneObject(status.ToString()).Size(Booth, BoothHigh).Room().With(shelf)
            .With(Ui.Term(term, 50).Named("Name").Set<Label>(static text => text.MinSize = 30).At(Align.UpperCenter).Size(Booth, 64))
            .With(behind).With(cloth).With(goods)
            .With(new WhenWide(isWide => cloth.Get<TableCloth>()!.Hang(isWide ? toGround : 0, place - 1, step: Booth + BoothGap, tables: 3)));
    }

    /// <summary>What a seller says below his booth's name.</summary>
    public static SceneObject Says(SceneObject words, float speaker) => Kit.Speech(Booth - 44, 104, words, speaker).At(Align.UpperCenter, 0, -76);

    /// <summary>Somebody behind a table: what is below its top isn't seen.</summary>
    public static SceneObject Seller(FigureGraphic figure, float x, float size = 3.4f, float hidden = 110)
    {
        (figure.TakesTaps, figure.IsRealTime, figure.Skeleton.Scale) = (false, true, new(size));
        return new SceneObject("Figure").Size(10, 10).With(figure).At(Align.LowerCenter, x, Top - hidden);
    }

    /// <summary>How many such days there are for the taking. Those that come only later would look as if one had them.</summary>
    public static string Days(int count, bool isReady) =>
        isReady ? $"+{count}{Localisation.Get("Market/days")}" : Localisation.Get("Shop/Left", $"0{Localisation.Get("Market/days")}");

    /// <summary>Along the foot of a booth: how long it lasts, and the button.</summary>
    public static SceneObject Foot(SceneObject duration, SceneObject time, SceneObject button) => Ui.Still("Shop/Niche", "About").Size(Booth - 10, 112).At(Align.LowerCenter, 0, 2).With(
        duration.At(Align.MiddleLeft, 36).Size(200, 50), time.At(Align.MiddleLeft, 30), button.At(Align.MiddleRight, -16));

    /// <summary>Hangs before the table's cloth: what stands above it, and a line about that.</summary>
    public static SceneObject Label(float width, SceneObject name, SceneObject about) => Label(width).With(Lines(width, name, about));

    /// <summary>The same for several, each with lines of its own.</summary>
    public static SceneObject Label(float width) => Ui.Still("Shop/Niche", "Label").Size(width, 158).At(Align.LowerCenter, 0, 214);

    public static SceneObject Lines(float width, SceneObject name, SceneObject about) => new SceneObject("Lines").Size(width, 158).With(
        name.At(Align.UpperCenter, 0, -14).Size(width - 40, 62), about.At(Align.LowerCenter, 0, 20));

    /// <summary>One of so many on a table. A tap anywhere on it counts.</summary>
    public static SceneObject Ware(string name, int count, Action clicked) =>
        new SceneObject(name).Size(Width / count, Stall).Room().With(new Image { Color = Color.Clear }, new Button { Clicked = clicked, Feedback = Feedback.Scale });

    /// <summary>Where something stands on a table, it takes the light from the cloth.</summary>
    public static SceneObject Shade(float wide) => Kit.Glow("#4A0C34", wide, 46).At(Align.LowerCenter, 8, Top - 32);

    /// <summary>A sheet of paper as long as the shelf.</summary>
    public static SceneObject Paper(float height, string name = "Paper") => Ui.Picture("Shop/Niche", name).Size(960, height).Room();

    /// <summary>One thing on a strip of paper: its picture, a line about it, what it gives, and the button.</summary>
    public static SceneObject Strip(string picture, string term, SceneObject reward, SceneObject button) =>
        Paper(176).With(
            Ui.Picture(picture).Set<Image>(image => image.KeepsAspect = true).At(Align.MiddleLeft, 24).Size(140, 130),
            Ui.Term(term, 34, ink: true).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 22, TextAlign.Start)).At(Align.MiddleLeft, 184).Size(340, 130),
            reward.At(Align.MiddleLeft, 540), button.At(Align.MiddleRight, -28));

    /// <summary>Cards side by side, on a plank as long as the shop.</summary>
    public static SceneObject Cards(int columns, Vector2 size, params SceneObject[] cards) =>
        new SceneObject("Cards").With(new GridLayout { Cell = size, Spacing = new(16, 20), Columns = columns, Align = Align.UpperCenter, CentresLastRow = true },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(cards);

    static SceneObject Page(MarketStatus status, SceneObject[] shelves)
    {
        var page = new UIMarketTabView { _status = status };
        // What is free there is marked above its card, as there is no board.
        var list = new SceneObject("Shelves").Size(Width, 100)
            .With(page._shelves = new ShelfLayout { Column = Width, Spacing = 44, Align = Align.UpperCenter,
                Padding = new(0, status == MarketStatus.GearBox ? 74 : 30, 0, 120) },
                new SizeFitter { Height = Fit.Preferred }).With(shelves);
        var scroll = Ui.Scroll(list).Fill(40, 0, 40, 140).Set<Mask>(static mask => mask.Padding = new Edges(-60, 0));
        page._scroll = new UIScrollViewMotion { _scrollRect = scroll.Get<ScrollView>()!, _container = list.Rect, _percentScroll = 0 };
        var dusk = Dusk();
        var made = Ui.Box(status.ToString(), page).With(scroll.With(page._scroll), dusk, ShopPick.Build(out page._pick));
        made.Active = false;
        var lights = Lights();
        made.With(lights, status != MarketStatus.Privilege ? FirstRow(page, list, dusk, lights.Get<CanvasGroup>()!) : Ui.Box("Booths").With(new WhenWide(isWide =>
            (page._shelves.Column, page._shelves.Spacing, page._shelves.Padding) = isWide ? (Booth, BoothGap, new Edges(0, 116, 0, 0)) : (Width, 44, new Edges(0, 30, 0, 120)))));
        lights.SiblingIndex = 0;
        if (status != MarketStatus.GearBox) return made;
        // Its few things have the whole width for themselves, else a board with as much gear below them as there is room for.
        var gear = Display(2 * Awning, new[] { 1, 4, 6, 11, 2 }.Select(static id => $"Gear/{id}")).At(Align.LowerCenter, 0, 6);
        made.With(gear).With(new WhenWide(isWide => (page._shelves.Column, gear.Active) = (isWide ? 2 * Width - 100 : Width, !isWide)));
        gear.SiblingIndex = 0;
        return made;
    }

    /// <summary>
    /// A wide window shows the first tables alone, unless it is high enough for more: their cloth goes on to its edges, and a board before it
    /// has something of all that is sold elsewhere.
    /// </summary>
    static SceneObject FirstRow(UIMarketTabView page, SceneObject list, SceneObject dusk, CanvasGroup lights)
    {
        const float head = 140, table = Stall + Unnamed, most = 520, gone = 200;
        // So far the prices stand above a table's foot, with a mark below the best of them.
        const float clear = 90 - 44;
        var seen = new CanvasGroup();
        var more = ShopBoard.Build(page).With(seen);
        page._scroll.ScrollRect.Scrolled = _ => Look();
        return Ui.Box("FirstRow").With(more).With(new WhenWide(isWide =>
        {
            var window = Screen.Window.Height / WidePage.Scale - head;
            var free = isWide && window - table is > 0 and < most ? window - table : 0;
            more.Active = free > 0;
            if (list.GetInChildren<UIShopGearCoins>(inactive: true) is { } coins) coins.HasSign = free > 0;
            page._shelves.Padding = page._shelves.Padding with { Top = Math.Max(30, free * 0.4f) };
            page._shelves.First = free > 0 ? window : 0;
            var lower = Math.Max(0, free - page._shelves.Padding.Top);
            more.Get<ShopBoard>()!.Fit(lower + clear);
            foreach (var (i, cloth) in list.Children.Take(2)
                .SelectMany(static shelf => shelf.Children.Select(static part => part.GetAllInChildren<TableCloth>(inactive: true))
                    .FirstOrDefault(static cloths => cloths.Any()) ?? []).Index())
                cloth.Hang(lower, i == 0 ? -1 : 1, isAlone: page._status == MarketStatus.Chest && !DataManager.Save.Tutorial.Has(Lesson.HeroesOpen));
            // A shelf may have a second table, which begins there, too.
            foreach (var second in list.Children.SelectMany(static shelf => shelf.Children.Where(static part => part.Name == "Table").Skip(1)))
                second.Size(Width, Stall + (free > 0 ? window - table + Unnamed : 0)).Set<LayoutElement>(room => room.PreferredHeight = second.Rect.Size.Y);
            Look();
        }));

        // Who is on his way down needs no sign, and reads what comes without lamps behind it.
        void Look()
        {
            var down = Math.Clamp(list.Rect.AnchoredPosition.Y / gone, 0, 1);
            (seen.Alpha, seen.BlocksTaps, lights.Alpha, dusk.Active) = (1 - down, down < 1, 1 - down, !more.Active || down == 1);
        }
    }

    /// <summary>What goes on below the window's edge goes out softly there.</summary>
    static SceneObject Dusk() => Ui.Picture("Kit/Fade_Panel").With(new GoesOn()).Set<Image>(static dark => (dark.TakesTaps, dark.Color) = (false, Color.Hex("#5B2A5E")))
        .Stretch(Align.LowerCenter, 100, -40).Set<SceneObject>(static dark => dark.Rect.AnchoredPosition = new(0, -36));

    /// <summary>Things on a board along the wall.</summary>
    public static SceneObject Display(float width, IEnumerable<string> things)
    {
        const float board = 64, thing = 130, height = board + thing;
        return new SceneObject("Display").Size(width, height).Room().With(
            Ui.Picture("Kit/Shelf", "Board").Size(width, board).At(Align.LowerCenter),
            Ui.Row(66, [.. things.Select(static name => PanelParts.Icon(name, thing).Set<Image>(static picture => picture.TakesTaps = false))]).At(Align.LowerCenter, 0, board - 14));
    }

    static SceneObject Sign(MarketStatus status)
    {
        var sign = status == MarketStatus.GearBox ? new UIMarketDirectionGear() : new UIMarketDirection();
        sign._status = status;
        var lit = Ui.Picture("Shop/Board_On").Set<Image>(image => image.TakesTaps = false).Fill();
        lit.Active = false;
        sign._objActives = [lit];
        var board = Ui.Picture("Shop/Board", $"To{status}").Size(250, 84).Room().With(sign, new Button { Clicked = sign.OnClick })
            .With(lit, Ui.Term($"Market/{status}", 36).Set<Label>(label => label.MinSize = 20).Fill(30, 12, 30, 8));
        return status switch
        {
            MarketStatus.Chest => board.Badged(Badges.ShopWares),
            MarketStatus.GearBox => board.Badged(Badges.ShopGear),
            MarketStatus.Privilege => board.Badged(Badges.ShopExtras),
            _ => board,
        };
    }
}

/// <summary>The cloth of a table. In a wide window it meets the next one, else the edges of the play area.</summary>
sealed class TableCloth(float x, float far) : Component
{
    const float Seam = 3, Alone = 1090;

    float _lower, _step = 1044;
    int _side, _tables = 2;
    bool _isAlone = true;

    /// <param name="lower">How much farther down it hangs, behind what stands there.</param>
    /// <param name="side">The one on which it goes on to the window's edge.</param>
    /// <param name="isAlone">No other table joins it where it ends within the window.</param>
    /// <param name="step">From one of so many tables to the next.</param>
    internal void Hang(float lower, int side, bool isAlone = false, float step = 1044, int tables = 2)
    {
        (_lower, _side, _isAlone, _step, _tables) = (lower, side, isAlone, step, tables);
        Fit();
    }

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var beyond = WidePage.IsWide && _side != 0 ? MathF.Max(0, (Screen.Window.Width / WidePage.Scale - _tables * _step - Seam) / 2) : 0;
        Object.Get<Image>()!.Sprite = Sprites.Find(_lower > 0 ? "Shop/Table_Plain" : "Shop/Table");
        var high = ShopLayout.Top + 20 + _lower;
        // A leg stands where it ends within the window.
        var leg = Object.Children[0];
        leg.Size(leg.Rect.Size.X, high).At(_side > 0 ? Align.LowerLeft : Align.LowerRight, _side > 0 ? -22 : 22).Active = WidePage.IsWide && _isAlone;
        Object.Size((WidePage.IsWide ? _step + Seam : Alone / far) + beyond, high).At(Align.LowerCenter, x + _side * beyond / 2, -_lower);
    }
}

/// <summary>What stands in which shop.</summary>
static class ShopBodies
{
    [Template("UI/MarketMain/Normal")]
    static SceneObject Normal() => ShopLayout.Body(
        (MarketStatus.Chest, [UIDailyBenefit.Build(), UIChests.Build(), UIFirstPurchase.Build(), UIShopPack.Build(new UIShopPack()), UIShopBaskets.Build(), UIGemPacks.Build()]),
        (MarketStatus.GearBox, [UIShopGearBox.Build(), UIShopGearCoins.Build()]),
        (MarketStatus.Privilege, [UIVipShop.Build(), UIRemoveAd.Build(), UIMonthGem.Build(), UIRemoveAdsInterShop.Build()]));
}
