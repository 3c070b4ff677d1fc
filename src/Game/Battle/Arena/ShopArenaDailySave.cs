/// <summary>What the arena's shop has today.</summary>
public sealed class ShopArenaDailySave : BaseDataSave, INextDay
{
    public List<ShopArenaDailyItemSave> Collection = [];

    static List<ArenaShopDailyEntity> Rows => DataManager.Base.Arena.ShopDaily;

    public override void Fix()
    {
        base.Fix();
        Collection ??= [];
        if (Collection.Count == 0 && Collection.FillTo(Rows.Count, i => new ShopArenaDailyItemSave { Index = i, Turn = Rows[i].Limit })) Dirty();
    }

    /// <summary>New things, to be drawn when the player looks.</summary>
    public void NextDay()
    {
        foreach (var item in Collection.Where(item => item.Index < Rows.Count)) (item.Loot, item.Turn) = (null, Rows[item.Index].Limit);
        Dirty();
    }
}

/// <summary>One thing of the arena's shop.</summary>
public sealed class ShopArenaDailyItemSave
{
    /// <summary>Its row.</summary>
    public int Index;
    /// <summary>Purchases left today.</summary>
    public int Turn;
    /// <summary>Today's reward, once it is drawn.</summary>
    public LootData? Loot;
    public double Cost;

    public void Buy(int value)
    {
        Turn -= value;
        DataManager.Save.ShopArenaDaily.Dirty();
    }
}
