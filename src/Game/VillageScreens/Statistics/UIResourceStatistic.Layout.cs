using Brindlemoor.Game;

partial class UIResourceStatistic
{
    [Template("Views/UIResourceStatistic")]
    static SceneObject Build()
    {
        var view = new UIResourceStatistic { Mask = MaskType.Black, _navigation = new UIResourceStatisticNavigation() };
        var (overview, chain) = (new UIResourceStatisticTabView { _status = ResourceStatisticStatus.OverviewStatistic }, new UIProductionChain { _status = ResourceStatisticStatus.ProductionChain });
        var pages = Kit.Tabs(view._navigation,
            (overview, new UIResourceStatisticDirection { _status = overview.Status }, "Statistic/Overview", GoodsRows.Overview()),
            (chain, new UIResourceStatisticDirectionProductionChain { _status = chain.Status }, "Statistic/Chain", Ui.Picture("Kit/Panel", "Recipes").Fill().With(
                Ui.Scroll(new SceneObject("None")).Keep(out chain.scroll).Fill(26, 20, 26, 32), Kit.Fade(), Ui.IconButton("Kit/Info", chain.ShowInfo).At(Align.UpperRight, -16, 76))));
        // The goods stand in the village's pantry.
        pages.Children[0].Set<Image>(static panel => panel.Sprite = Sprites.Find("Kit/Pantry"));
        pages.With(new WhenWide(isWide => pages.Children[1].At(isWide ? Align.UpperCenter : Align.UpperLeft, isWide ? 0 : 36)));
        pages.With(Tickets().Keep(out view._tickets));
        return Kit.Popup(view, "Statistic/Title", Upright.X, Upright.Y, pages).SizedWhenWide(1950, 1200);
    }

    static readonly Vector2 Upright = new(1044, 1590);

    /// <summary>They are no goods and lie on no shelf, but here one looks for all that one has.</summary>
    static SceneObject Tickets()
    {
        var tickets = new UIStockedTickets();
        return Ui.Picture("Kit/Recipe", "Tickets").Size(330, 70).With(tickets, new Button { Clicked = tickets.Explain, Feedback = Feedback.Scale }).With(
            PanelParts.Icon("TimeTicket/0", 58).At(Align.MiddleLeft, 12), Ui.Text("", 30, ink: true).Set<Label>(static text => text.MinSize = 20).Keep(out tickets._text).Fill(78, 8, 12, 8))
            .At(Align.UpperRight, -20, 2);
    }
}

/// <summary>How the village's goods stand in the overview.</summary>
static class GoodsRows
{
    const float TileWidth = 292, TileHeight = 100, TilePicture = 52, TileWay = 46, CardWidth = 306, CardHeight = 384, Close = 326, Thick = 76, Below = 134;

    static readonly (PrimaryGoodsType Type, Func<UIPrimaryGoodsStatisticItem> Make)[] Tiles =
    [
        (PrimaryGoodsType.RawFood, static () => new UIRawFoodStatisticItem()), (PrimaryGoodsType.CookedFood, static () => new UICookedFoodStatisticItem()),
        (PrimaryGoodsType.Fuel, static () => new UIFuelStatisticItem()),
        (PrimaryGoodsType.Currency, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.BonusProduct, static () => new UICurrencyStatisticItem()),
        (PrimaryGoodsType.Dollar, static () => new UICurrencyStatisticItem()),
        (PrimaryGoodsType.SlotMachine, static () => new UISlotMachineStatisticItem()),
    ];

    /// <summary>What nobody can live without hangs above, on notes; below it each good stands on a shelf.</summary>
    public static SceneObject Overview()
    {
        var primary = new UIPrimaryGoodsStatistic { _itemsCatalogue = Tiles.ToDictionary(static tile => tile.Type,
            static tile => new Template<UIPrimaryGoodsStatisticItem>($"UI/Statistic/{tile.Type}", () => Tile(tile.Type, tile.Make()))) };
        var secondary = new UISecondaryGoodsStatistic { _item = new("UI/Statistic/Good", Card) };
        var tiles = new SceneObject("Primary").With(new GridLayout { Cell = new(TileWidth, TileHeight), Spacing = new(14, 14), Columns = 3, Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out primary._content);
        var cards = new SceneObject("All").With(new LayoutElement());
        // Where a single good stands, the others are still empty.
        secondary._free = [Free(), Free()];
        secondary._coming = [.. Enumerable.Range(0, 6).Select(static _ => Coming())];
        secondary._signs = [.. secondary._coming.Select(static _ => Sign())];
        var shelves = Ui.Column(26, tiles, cards.With([.. secondary._signs.Select(static sign => sign.Tag)]).With(secondary._free)
            .With([.. secondary._coming.Select(static shape => shape.Object)]).Keep(out secondary._content));
        var scroll = Ui.Scroll(shelves).Keep(out secondary._trackingView);
        var lights = Ui.Box("Lights", new Mask()).Stretch(Align.UpperCenter, 110, 20).Set<SceneObject>(static wall => wall.Rect.AnchoredPosition = new(0, -20)).With(String(-700), String(700));
        static SceneObject String(float x) => Ui.Still("Kit/Lights").Size(1400, 65).At(Align.UpperCenter, x, 4);
        var goods = Ui.Box("Goods", primary, secondary).With(Ui.Still("Kit/Cabin", "Wall").Fill(16, 16, 16, 16), lights, scroll, Dusk());
        return goods.With(new WhenWide(isWide =>
        {
            // In a wide window the notes hang beside the shelves.
            lights.Active = isWide;
            tiles.SetParent(isWide ? goods : shelves, keepWorld: false);
            tiles.SiblingIndex = isWide ? lights.SiblingIndex + 1 : 0;
            shelves.Set<ColumnLayout>(column => column.Padding = new(0, isWide ? 0 : 12, 0, 0));
            tiles.Set<GridLayout>(grid => (grid.Columns, grid.Spacing) = (isWide ? 1 : 3, new(14, isWide ? 56 : 14)));
            if (isWide) tiles.At(Align.MiddleLeft, 40);
            scroll.Fill(isWide ? TileWidth + 52 : 26, 32, 26, 32);
            secondary.Shelve();
        }));
    }

    /// <summary>From a shelf's place to the upper edge of its board.</summary>
    internal const float Board = Below + Thick;

    /// <summary>How large a good is, and those behind it.</summary>
    internal const float Good = 148, Behind = 124;

    static Image Coming()
    {
        var shape = Icon(Good).Named("Coming").Get<Image>()!;
        (shape.Color, shape.TakesTaps) = (Color.Hex("#4A2A1C78"), false);
        return shape;
    }

    /// <summary>How wide the tag of a good is that is still to come, and how far its upper edge is above the shelf's place.</summary>
    internal const float Tag = CardWidth - 16, UnderBoard = 32 + TagHeight;
    const float TagHeight = 118;

    static (SceneObject, Label, Label) Sign()
    {
        var name = Ui.Text("", 32, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (26, PanelParts.Soft));
        var place = Ui.Text("", 30, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (26, PanelParts.Soft))
            .With(new LayoutElement { MaxWidth = Tag - 70 });
        // What can't be had yet stays behind what stands there.
        var tag = Ui.Still("Kit/Tag", "Sign").Set<Image>(static paper => paper.Color = Color.White.WithAlpha(0.45f)).Size(Tag, TagHeight).With(name.Fill(12, 52, 12, 22),
            Ui.Row(8, PanelParts.Icon("Sign/Lock", 28).Set<Image>(static closed => closed.Color = PanelParts.Soft), place).At(Align.LowerCenter, 0, 16));
        return (tag, name.Get<Label>()!, place.Get<Label>()!);
    }

    static SceneObject Free() => Ui.Still("Kit/Shelf", "Free").Stretch(Align.UpperCenter, Thick, -1);

    /// <summary>On how many shelves so many goods stand, how many there are at least, down to the floor, how large one is, and how near the goods are. Where the list goes on, enough of the next shelf is seen to know it.</summary>
    public static (int Shelves, int Least, Vector2 Size, float Near) Share(int goods)
    {
        var (size, rows, most) = WidePage.IsWide ? (new Vector2(1500, 440), 2, 6) : (new(3 * CardWidth, goods > 9 ? Close : CardHeight), 3, 3);
        return (Math.Min(goods, Math.Max(rows, (goods + most - 1) / most)), rows, size, WidePage.IsWide && goods <= 10 ? 1.16f : 1);
    }

    /// <summary>Upright, many goods stand in three columns, and the last shelf isn't full. Elsewhere all shelves are.</summary>
    public static int Columns(int goods) => !WidePage.IsWide && goods > 6 ? 3 : 0;

    /// <summary>It gets dark in the pantry where the list goes on.</summary>
    public static SceneObject Dusk() => Ui.Picture("Kit/Fade_Panel").With(new GoesOn())
        .Set<Image>(static dark => (dark.TakesTaps, dark.Color) = (false, Color.Hex("#94562F"))).Stretch(Align.LowerCenter, 60, 22)
        .Set<SceneObject>(static dark => dark.Rect.AnchoredPosition = new(0, 30));

    static SceneObject Tile(PrimaryGoodsType type, UIPrimaryGoodsStatisticItem tile)
    {
        tile._type = type;
        SceneObject Line(out Label text, float size, float up) => Ui.Text("", size, ink: true).Keep(out text)
            .Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 20)).At(Align.MiddleLeft, TilePicture + 26, up).Size(Words(hasWay: false), 40);
        var picture = Icon(TilePicture).At(Align.MiddleLeft, 14);
        var note = Ui.Picture("Kit/Recipe", type.ToString()).Size(TileWidth, TileHeight).Keep(out tile.posHint).With(new Button { Clicked = tile.OnClick }).With(tile)
            .With(picture, Line(out tile._txtName, 27, 24));
        switch (tile)
        {
            case UIPrimaryGoodsStatisticItem_Status status:
                status._statusIcon = picture.Get<Image>()!;
                note.With(Line(out status._statusText, 31, -18), Ui.IconButton("Kit/Badge_Green", status.Help).Named("Help").Size(TileWay, TileWay)
                    .Keep(out status._go).At(Align.LowerRight, -12, 9).With(PanelParts.Icon("Sign/Right", 24).At(Align.MiddleCenter)));
                break;
            case UIPrimaryGoodsStatisticItem_Speed speed:
                tile._goodsIcon = picture.Get<Image>();
                note.With(Line(out speed._speedText, 31, -18));
                break;
        }
        return note;
    }

    /// <summary>How wide a note's second line is, also beside the way out of a shortage.</summary>
    internal static float Words(bool hasWay) => TileWidth - TilePicture - 40 - (hasWay ? TileWay + 6 : 0);

    /// <summary>A good on its shelf with how much there is of it. On the tag below stands what a minute brings and takes.</summary>
    static SceneObject Card()
    {
        var card = new UISecondaryGoodsStatisticItem { _enough = Sprites.Find("Kit/Shelf"), _short = Sprites.Find("Kit/Shelf_Short") };
        SceneObject Another(float aside) => Icon(Behind).Set<Image>(more => card._more = [more, .. card._more]).At(Align.LowerCenter, aside, Below + Thick - 8);
        return Ui.Box("Good", new Image { Color = Color.Clear }, card, new Button { Clicked = card.OnClick }).Size(CardWidth, CardHeight).With(
            Ui.Picture("Kit/Tag").Keep(out card._tag).Stretch(Align.LowerCenter, TagHeight, 8)
                .Set<SceneObject>(static tag => tag.Rect.AnchoredPosition = new(0, 32)).With(
                Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 26).Keep(out card._name).Fill(12, 52, 12, 22),
                Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 22).Keep(out card.txtNet).Fill(12, 12, 12, 62)),
            Plank().Set<Image>(ground => card._ground = ground),
            Another(-186), Another(186), Another(-124), Another(124), Another(-62), Another(62),
            Icon(Good).Keep(out card._icon).Keep(out card.posHint).At(Align.LowerCenter, 0, Below + Thick - 14),
            Ui.Text("", 44).Set<Label>(static text => text.MinSize = 30).Keep(out card.txtInstock).At(Align.LowerCenter, 0, Below + 13).Size(CardWidth - 20, 52));
    }

    static SceneObject Plank()
    {
        var board = Ui.Picture("Kit/Shelf", "Board").Stretch(Align.LowerCenter, Thick, -1);
        board.Rect.AnchoredPosition = new(0, Below);
        return board;
    }

    static SceneObject Icon(float size) => PanelParts.Icon("Material/Wood", size);
}
