/*
 * Keeps the player's stock of each material and tells the rest of the game when it changes. The
 * overloads with a location or a list all end in the virtual Increase or Subtract for one item, so
 * a subclass overrides only those two to add its own tracking. These change the amounts, mark the
 * save as dirty, post MaterialChange and then report to Goals. The subclasses differ in what else
 * they track and when they are emptied.
 */
using System.Collections.Frozen;

/// <summary>Goods: how much there is of each, and how much was ever gained.</summary>
public abstract class MaterialCollectSave : BaseDataSave
{
    /// <summary>As the bus carries them, many times a second.</summary>
    [OutlivesRuns("A number in a box doesn't change.")]
    static readonly FrozenDictionary<MaterialType, object> Kinds = Enum.GetValues<MaterialType>().ToFrozenDictionary(static kind => kind, static kind => (object)kind);

    /// <summary>
    /// Spending lowers this one only; Accumulate keeps growing until Clear.
    /// </summary>
    public Dictionary<MaterialType, MaterialData> Materials = [];
    public Dictionary<MaterialType, MaterialData> Accumulate = [];

    /// <summary>
    /// Gives the held object itself, not a copy, and adds an empty one for a kind not met before.
    /// </summary>
    public MaterialData GetMaterial(MaterialType type) => Of(Materials, type);
    public MaterialData GetAccumulate(MaterialType type) => Of(Accumulate, type);

    public override void Fix()
    {
        base.Fix();
        Materials ??= [];
        Accumulate ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Materials.Clear();
        Accumulate.Clear();
    }

    public virtual void Increase(MaterialData item)
    {
        // Both amounts change before the event goes out, so listeners already read the new stock.
        GetMaterial(item.Type).Increase(item.Value, true);
        GetAccumulate(item.Type).Increase(item.Value, true);
        Dirty();
        this.PostEvent(EventID.MaterialChange, Kinds[item.Type]);
        Goals.Done(RequireType.Loot, item, item.Value);
        Goals.Done(RequireType.Accumulate, item);
    }

    public void Increase(IEnumerable<MaterialData> items)
    {
        foreach (var item in items) Increase(item);
    }

    public void Increase(Location location, string source, MaterialData item)
    {
        Increase(item);
        // Entry runs after the increase, so it tells what is left including the gain: 10 held and
        // 5 gained give a Value of 5 and a Remain of 15. With no listener it isn't built at all.
        ResourceReport.OnEarn.Value?.Invoke(Entry(location, source, item));
    }

    public void Increase(Location location, string source, IEnumerable<MaterialData> items)
    {
        foreach (var item in items) Increase(location, source, item);
    }

    /// <summary>
    /// Accumulate stays as it is, because spending doesn't undo what was once gained.
    /// </summary>
    public virtual void Subtract(MaterialData item)
    {
        GetMaterial(item.Type).Subtract(item.Value, true);
        Dirty();
        this.PostEvent(EventID.MaterialChange, Kinds[item.Type]);
        // Only gems count for this mission.
        if (item.Type == MaterialType.Gem) this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.SpendGem, item));
        Goals.Done(RequireType.Consume, item, item.Value);
    }

    public void Subtract(IEnumerable<MaterialData> items)
    {
        foreach (var item in items) Subtract(item);
    }

    public void Subtract(Location location, string source, MaterialData item)
    {
        Subtract(item);
        // As with gains, the remainder is read after the change: 5 spent of 15 are reported with
        // 10 left.
        ResourceReport.OnSpend.Value?.Invoke(Entry(location, source, item));
    }

    public void Subtract(Location location, string source, IEnumerable<MaterialData> items)
    {
        foreach (var item in items) Subtract(location, source, item);
    }

    ResourceEntry Entry(Location location, string source, MaterialData item) =>
        new(LootType.Material, item.Value, GetMaterial(item.Type).Value, location, source, item.Type.ToString(), ((int)item.Type).ToString());

    static MaterialData Of(Dictionary<MaterialType, MaterialData> goods, MaterialType type)
    {
        // The new entry goes into the dictionary at once, so later changes to the returned object
        // are part of the save.
        if (!goods.TryGetValue(type, out var held)) goods[type] = held = new MaterialData { Type = type };
        return held;
    }
}

/// <summary>Currencies, which the player takes everywhere.</summary>
public sealed class MaterialInventorySave : MaterialCollectSave
{
    public override void Increase(MaterialData item)
    {
        base.Increase(item);
        // A red star counts double here: 5 gems trigger 5, 5 red stars trigger 10. Other kinds
        // trigger nothing.
        if (item.Type == MaterialType.Gem) DataManager.Save.Cloud.Trigger(item.Value);
        else if (item.Type == MaterialType.RedStar) DataManager.Save.Cloud.Trigger(item.Value * 2);
    }
}

/// <summary>Goods that stay in their village.</summary>
public abstract class MaterialProductSave : MaterialCollectSave;

/// <summary>Goods of the main village; each map begins with none.</summary>
public sealed class MaterialProductNormalSave : MaterialProductSave, IChangeMap
{
    public void ChangeMap(int from, int to)
    {
        // Empties Accumulate as well as the stock, whichever maps are left and entered.
        Clear();
        Fix();
    }
}

/// <summary>Goods of the side village. What is earned and spent there counts for milestones and the piggy bank.</summary>
public sealed class MaterialProductUniverseSave : MaterialProductSave, IUniverse, IFixUniverse
{
    public override void Increase(MaterialData item)
    {
        // The stock is raised first, so both trackers run with the gain already counted.
        base.Increase(item);
        DataManager.Save.CurrencyMilestone.Tracking(item);
        DataManager.Save.BaseDuring.Tracking(item);
    }

    public override void Subtract(MaterialData item)
    {
        // Comes before the base call, so the piggy bank is told while the stock still holds what
        // is about to be spent.
        DataManager.Save.PiggyBank.Tracking(item);
        base.Subtract(item);
    }

    public void UniverseClear() => Clear();
}
