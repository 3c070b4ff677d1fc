using Brindlemoor.Game;

partial class UIResourceStatistic
{
    [Template("Views/UIResourceStatistic")]
    static SceneObject Build()
    {
        var view = new UIResourceStatistic { Mask = MaskType.Black, _navigation = new UIResourceStatisticNavigation() };
        var (overview, chain) = (new UIResourceStatisticTabView { _status = ResourceStatisticStatus.OverviewStatistic }, new UIProductionChain { _status = ResourceStatisticStatus.ProductionChain });
        return Kit.Popup(view, "Statistic/Title", 1044, 1420, Kit.Tabs(view._navigation,
            (overview, new UIResourceStatisticDirection { _status = overview.Status }, "Statistic/Overview", GoodsRows.Overview()),
            (chain, new UIResourceStatisticDirectionProductionChain { _status = chain.Status }, "Statistic/Chain", Ui.Box().With(
                Ui.Scroll(new SceneObject("None")).Keep(out chain.scroll).Fill(12, 16, 12, 30), Kit.Fade(), Ui.IconButton("Kit/Info", chain.ShowInfo).At(Align.UpperRight, -16, 76)))));
    }
}

partial class UIInfoProductionChain
{
    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build() => Kit.Popup(new UIInfoProductionChain(), "Statistic/Chain", 860, 620,
        Ui.Term("Statistic/ChainInfo", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(16, 16, 16, 16));
}

/// <summary>How the village's goods stand in the overview.</summary>
static class GoodsRows
{
    const float TileWidth = 306, TileHeight = 216, CardWidth = 467, CardHeight = 182;

    static readonly (PrimaryGoodsType Type, Func<UIPrimaryGoodsStatisticItem> Make)[] Tiles =
    [
        (PrimaryGoodsType.RawFood, static () => new UIRawFoodStatisticItem()), (PrimaryGoodsType.CookedFood, static () => new UICookedFoodStatisticItem()), (PrimaryGoodsType.Fuel, static () => new UIFuelStatisticItem()),
        (PrimaryGoodsType.Currency, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.BonusProduct, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.Dollar, static () => new UICurrencyStatisticItem()),
        (PrimaryGoodsType.SlotMachine, static () => new UISlotMachineStatisticItem()),
    ];

    /// <summary>What nobody can live without stands above, in tiles; below it a card for each good.</summary>
    public static SceneObject Overview()
    {
        var primary = new UIPrimaryGoodsStatistic { _itemsCatalogue = Tiles.ToDictionary(static tile => tile.Type, static tile => new Template<UIPrimaryGoodsStatisticItem>($"UI/Statistic/{tile.Type}", () => Tile(tile.Type, tile.Make()))) };
        var secondary = new UISecondaryGoodsStatistic { _item = new("UI/Statistic/Good", Card) };
        var tiles = new SceneObject("Primary").With(new GridLayout { Cell = new(TileWidth, TileHeight), Spacing = new(16, 16), Columns = 3, Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out primary._content);
        var cards = new SceneObject("All").With(new GridLayout { Cell = new(CardWidth, CardHeight), Spacing = new(16, 14), Columns = 2, Align = Align.UpperLeft }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        return Ui.Box("Goods", primary, secondary).With(Ui.Scroll(Ui.Column(16, tiles, cards.Keep(out secondary._content))).Keep(out secondary._trackingView).Fill(12, 16, 12, 30), Kit.Fade());
    }

    static SceneObject Tile(PrimaryGoodsType type, UIPrimaryGoodsStatisticItem tile)
    {
        tile._type = type;
        return Ui.Picture("Kit/Well", type.ToString()).Size(TileWidth, TileHeight).With(new Button { Clicked = tile.OnClick }).With(tile).With(
            Ui.Text("", 30, ink: true).Keep(out tile._txtName).At(Align.UpperCenter, 0, -12), Icon(104).Keep(out tile._goodsIcon).Keep(out tile.posHint).At(Align.MiddleCenter, 0, 4), Figure(tile).At(Align.LowerCenter, 0, 12));
    }

    static SceneObject Figure(UIPrimaryGoodsStatisticItem tile) => tile switch
    {
        UIPrimaryGoodsStatisticItem_Status status => Ui.Row(10, Icon(42).Keep(out status._statusIcon), Ui.Text("", 32, ink: true).Keep(out status._statusText)),
        UIPrimaryGoodsStatisticItem_Speed speed => Ui.Text("", 32, ink: true).Keep(out speed._speedText),
        _ => Ui.Box(),
    };

    /// <summary>A card that is read from its picture: how much there is of it, what a minute adds and takes, and in red for how long it lasts.</summary>
    static SceneObject Card()
    {
        const float picture = 132, left = picture + 30;
        var card = new UISecondaryGoodsStatisticItem { _enough = Sprites.Find("Kit/Well"), _short = Sprites.Find("Kit/Well_Short") };
        return Ui.Picture("Kit/Well", "Good").Size(CardWidth, CardHeight).With(card).With(new Button { Clicked = card.OnClick }).Set<Image>(ground => card._ground = ground).With(
            Icon(picture).Keep(out card._icon).Keep(out card.posHint).At(Align.MiddleLeft, 14),
            // What it is made of looks out from behind it.
            Icon(54).Keep(out card._source).Keep(out card.objSource).At(Align.LowerLeft, 8, 8),
            Line(32, left, 126, 10).Keep(out card._name), Line(46, left, 62, 54).Keep(out card.txtInstock),
            Ui.Row(14, Rate("#36854A").Keep(out card.txtIn), Rate("#C2303B").Keep(out card.txtOut)).At(Align.LowerLeft, left, 14),
            Ui.Box("Ends").Keep(out card._ends).With(Help(card), Ui.Picture("Kit/Badge", "When").Size(174, 46).With(Ui.Text("", 26).Set<Label>(static text => text.MinSize = 20).Keep(out card.txtNet).Fill(10, 3, 10, 2)).At(Align.MiddleRight, -8, 8)));
    }

    static SceneObject Help(UISecondaryGoodsStatisticItem card)
    {
        var go = Ui.Button("Blue_Small", "Go", card.OnClick, 98).Named("Help").At(Align.LowerRight, -4, 0);
        go.Transform.LocalScale = new(0.8f, 0.8f, 1);
        return go;
    }

    static SceneObject Line(float size, float left, float bottom, float top) =>
        Ui.Text("", size, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 26)).Fill(left, bottom, 14, top);

    static SceneObject Rate(string color) => Ui.Text("", 28, ink: true).Set<Label>(text => text.Color = Color.Hex(color));

    static SceneObject Icon(float size) => PanelParts.Icon("Material/Wood", size);
}
