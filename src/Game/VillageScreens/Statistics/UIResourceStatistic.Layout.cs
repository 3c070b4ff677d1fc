using Brindlemoor.Game;

partial class UIResourceStatistic
{
    [Template("Views/UIResourceStatistic")]
    static SceneObject Build()
    {
        var view = new UIResourceStatistic { Mask = MaskType.Black, _navigation = new UIResourceStatisticNavigation() };
        var (overview, chain) = (new UIResourceStatisticTabView { _status = ResourceStatisticStatus.OverviewStatistic }, new UIProductionChain { _status = ResourceStatisticStatus.ProductionChain });
        return Kit.Popup(view, "Statistic/Title", 1060, 1400, Kit.Tabs(view._navigation,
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
    const float Width = 950, TileWidth = 306, TileHeight = 210, Stock = 360, Net = 500, Rates = 770;

    static readonly (PrimaryGoodsType Type, Func<UIPrimaryGoodsStatisticItem> Make)[] Tiles =
    [
        (PrimaryGoodsType.RawFood, static () => new UIRawFoodStatisticItem()), (PrimaryGoodsType.CookedFood, static () => new UICookedFoodStatisticItem()), (PrimaryGoodsType.Fuel, static () => new UIFuelStatisticItem()),
        (PrimaryGoodsType.Currency, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.BonusProduct, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.Dollar, static () => new UICurrencyStatisticItem()),
        (PrimaryGoodsType.SlotMachine, static () => new UISlotMachineStatisticItem()),
    ];

    /// <summary>What nobody can live without stands above, in tiles; below it a line for each good.</summary>
    public static SceneObject Overview()
    {
        var primary = new UIPrimaryGoodsStatistic { _itemsCatalogue = Tiles.ToDictionary(static tile => tile.Type, static tile => new Template<UIPrimaryGoodsStatisticItem>($"UI/Statistic/{tile.Type}", () => Tile(tile.Type, tile.Make()))) };
        var secondary = new UISecondaryGoodsStatistic { _item = new("UI/Statistic/Good", Line) };
        var tiles = new SceneObject("Primary").With(new GridLayout { Cell = new(TileWidth, TileHeight), Spacing = new(16, 16), Columns = 3, Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out primary._content);
        return Ui.Box("Goods", primary, secondary).With(Ui.Scroll(Ui.Column(20, tiles, Ui.Column(10, Titles(), Ui.Column(10).Named("All").Keep(out secondary._content)))).Keep(out secondary._trackingView).Fill(12, 16, 12, 30), Kit.Fade());
    }

    static SceneObject Tile(PrimaryGoodsType type, UIPrimaryGoodsStatisticItem tile)
    {
        tile._type = type;
        return Ui.Picture("Kit/Well", type.ToString()).Size(TileWidth, TileHeight).With(new Button { Clicked = tile.OnClick }).With(tile).With(
            Ui.Text("", 32, ink: true).Keep(out tile._txtName).At(Align.UpperCenter, 0, -14), Icon(92).Keep(out tile._goodsIcon).Keep(out tile.posHint).At(Align.MiddleCenter, 0, 4), Figure(tile).At(Align.LowerCenter, 0, 12));
    }

    static SceneObject Figure(UIPrimaryGoodsStatisticItem tile) => tile switch
    {
        UIPrimaryGoodsStatisticItem_Status status => Ui.Row(10, Icon(40).Keep(out status._statusIcon), Ui.Text("", 30, ink: true).Keep(out status._statusText)),
        UIPrimaryGoodsStatisticItem_Speed speed => Ui.Text("", 32, ink: true).Keep(out speed._speedText),
        _ => Ui.Box(),
    };

    static SceneObject Line()
    {
        var row = new UISecondaryGoodsStatisticItem();
        return Ui.Picture("Kit/Well", "Good").Size(Width, 104).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = 104 }).With(row).With(new Button { Clicked = row.OnClick }).With(
            Icon(84).Keep(out row._icon).Keep(out row.posHint).At(Align.MiddleLeft, 14), Cell(32, 112, 236).Keep(out row._name),
            // What it is made of looks out from behind it.
            Icon(44).Keep(out row._source).Keep(out row.objSource).At(Align.LowerLeft, 70, 8),
            Cell(38, Stock, 130).Keep(out row.txtInstock), PanelParts.Icon("Sign/Up", 40).Keep(out row._trend).At(Align.MiddleLeft, Net), Cell(34, Net + 48, 210).Keep(out row.txtNet),
            Small(20).Keep(out row.txtIn), Small(-18).Keep(out row.txtOut));
    }

    static SceneObject Titles() => Ui.Box("Titles").Size(Width, 40).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = 40 }).With(
        Title("Statistic/Stock", Stock, 130), Title("Statistic/Net", Net, 250), Title("Statistic/Rates", Rates, 170));

    static SceneObject Small(float y) => Cell(28, Rates, 160).Set<Label>(static text => text.Color = PanelParts.Soft).Size(160, 38).At(Align.MiddleLeft, Rates, y);

    static SceneObject Title(string term, float x, float width) =>
        Ui.Term(term, 28, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 20)).Size(width, 40).At(Align.MiddleLeft, x);

    static SceneObject Icon(float size) => PanelParts.Icon("Material/Wood", size);

    static SceneObject Cell(float size, float x, float width) =>
        Ui.Text("", size, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 20)).Size(width, 60).At(Align.MiddleLeft, x);
}
