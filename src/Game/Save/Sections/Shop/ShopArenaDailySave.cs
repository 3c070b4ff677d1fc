/// <summary>What the arena's shop has today.</summary>
public sealed partial class ShopArenaDailySave : BaseDataSave, INextDay
{
    public List<ShopArenaDailyItemSave> Collection = [];

    public void NextDay() { }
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
