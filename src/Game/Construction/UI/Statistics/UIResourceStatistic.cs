/*
 * Fills the popup with a row for each primary good that has rates and for each product, then
 * refreshes them on a tick. Show clears before it builds, so showing twice doesn't double the
 * rows, and Hide clears again to stop the tick and give the rows back to the pool.
 */
using Brindlemoor.Game;

/// <summary>How the village fares: whether food and fuel will last, and what it makes and uses of each good in a minute.</summary>
public sealed partial class UIResourceStatistic : UIView
{
    SOConstructionTrackingProduction _production = null!;
    internal SceneObject _primary = null!, _chain = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    readonly List<IStatisticRow> _rows = [];

    public override void Show(object? data)
    {
        base.Show(data);
        Clear();
        foreach (var type in DataManager.Base.Map.Data.PrimaryGoods)
            if (UIPrimaryGoodsStatisticItem.Rates(type)) Add<UIPrimaryGoodsStatisticItem>(PrimaryGoods, _primary).Set(type);
        foreach (var type in _production.Production.Keys) Add<UIProductionChainItem>(Good, _chain).Set(type);
        _tick.Action = Refresh;
        _tick.Register();
        // Fills the new rows at once instead of leaving them to the first tick.
        Refresh();
    }

    public override void Hide()
    {
        base.Hide();
        Clear();
    }

    void Refresh()
    {
        foreach (var row in _rows) row.Refresh();
    }

    T Add<T>(Template template, SceneObject parent) where T : MonoEntity, IStatisticRow
    {
        var row = Pool.Shared.Spawn(template, parent).Get<T>()!;
        _rows.Add(row);
        return row;
    }

    void Clear()
    {
        // Stops the tick first, so Refresh can't reach rows that are back in the pool.
        _tick.UnRegister();
        foreach (var row in _rows) Pool.Shared.Despawn(((MonoEntity)row).Object);
        _rows.Clear();
    }
}
