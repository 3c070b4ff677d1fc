/*
 * Builds the popup of the village's books with its two tabs, the overview of goods and the
 * production chain. Build makes the view and the tabs, and Kit.Tabs joins each tab to its
 * direction, title and content. GoodsRows supplies the overview's content as one template per kind
 * of good. Keep hands the created elements to the fields of the components that later fill them.
 */
using Brindlemoor.Game;

partial class UIResourceStatistic
{
    [Template("Views/UIResourceStatistic")]
    static SceneObject Build()
    {
        var view = new UIResourceStatistic { _navigation = new UIResourceStatisticNavigation() };
        // The tabs have to exist before the call below, which reads their Status for the
        // directions and stores the scroll view in chain.scroll.
        var (overview, chain) = (new UIResourceStatisticTabView { _status = ResourceStatisticStatus.OverviewStatistic }, new UIProductionChain { _status = ResourceStatisticStatus.ProductionChain });
        return Kit.Popup(view, "Statistic/Title", 1060, 1180, Kit.Tabs(view._navigation,
            (overview, new UIResourceStatisticDirection { _status = overview.Status }, "Statistic/Overview", GoodsRows.Overview()),
            (chain, new UIResourceStatisticDirectionProductionChain { _status = chain.Status }, "Statistic/Chain", Ui.Scroll(new SceneObject("None")).Keep(out chain.scroll).Fill(12, 16, 12, 30))));
    }
}

/// <summary>How the village's goods stand in the overview.</summary>
static class GoodsRows
{
    const float Width = 940, Height = 150;

    public static SceneObject Overview()
    {
        // The type is the key, so listing one twice in Rows would throw here. Make runs inside the
        // template's function, which gives each built row a component of its own.
        var goods = new UIPrimaryGoodsStatistic { _itemsCatalogue = Rows.ToDictionary(static row => row.Type, static row => new Template<UIPrimaryGoodsStatisticItem>($"UI/Statistic/{row.Type}", () => Build(row.Type, row.Make()))) };
        return Ui.Box("Goods", goods).With(Ui.Column(16).Keep(out goods._content).At(Align.UpperCenter, 0, -40));
    }

    static readonly (PrimaryGoodsType Type, Func<UIPrimaryGoodsStatisticItem> Make)[] Rows =
    [
        (PrimaryGoodsType.RawFood, static () => new UIRawFoodStatisticItem()), (PrimaryGoodsType.CookedFood, static () => new UICookedFoodStatisticItem()), (PrimaryGoodsType.Fuel, static () => new UIFuelStatisticItem()),
        (PrimaryGoodsType.Currency, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.BonusProduct, static () => new UICurrencyStatisticItem()), (PrimaryGoodsType.Dollar, static () => new UICurrencyStatisticItem()),
        (PrimaryGoodsType.SlotMachine, static () => new UISlotMachineStatisticItem()),
    ];

    static SceneObject Build(PrimaryGoodsType type, UIPrimaryGoodsStatisticItem row)
    {
        // Currency, BonusProduct and Dollar share one class, so the type has to be set on the
        // component to tell them apart.
        row._type = type;
        // Height also sets the icon's frame (150 - 28 = 122) and where the name starts (150 + 14 =
        // 164), so both follow when it changes.
        return Ui.Picture("Kit/Well", type.ToString()).Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }, new Button { Clicked = row.OnClick, Feedback = Feedback.Tint }).With(row).With(
            Kit.Framed(Ui.Picture("Material/Wood", "Icon").Keep(out row._goodsIcon), Height - 28).At(Align.MiddleLeft, 14).Keep(out row.posHint),
            Ui.Text("", 40, ink: true).Keep(out row._txtName).At(Align.MiddleLeft, Height + 14).Size(400, 60),
            Figure(row).At(Align.MiddleRight, -24));
    }

    /// <summary>
    /// The component's base class decides the right side: a text with an icon, a single figure, or
    /// an empty box for the rest.
    /// </summary>
    static SceneObject Figure(UIPrimaryGoodsStatisticItem row) => row switch
    {
        UIPrimaryGoodsStatisticItem_Status status => Ui.Row(16, Ui.Text("", 36, ink: true).Keep(out status._statusText), WorkerRows.Icon("GoodsStatus/Good", 84).Keep(out status._statusIcon)),
        UIPrimaryGoodsStatisticItem_Speed speed => Ui.Text("", 40, ink: true).Keep(out speed._speedText).Size(300, 60),
        _ => Ui.Box(),
    };
}
