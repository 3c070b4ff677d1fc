namespace Brindlemoor.Game;

/// <summary>A slot of the moon shrine at which ghosts make crystals.</summary>
public sealed class MoonPriestessSlotEntity(DB_MoonPriestessSlot row, int id)
{
    public int Id { get; } = id;
    /// <summary>What one cycle makes without ghosts.</summary>
    public MoonPriestessSlotData BaseProductionSlotData { get; } = new(row.BaseProduction);
    /// <summary>Seconds of a cycle.</summary>
    public float TimeWork { get; } = row.TimeWork;
    /// <summary>The building that must stand before the slot opens.</summary>
    public RequireData RequireOpenSlotData { get; } = new(row.RequireConstruction);
    public float BonusProductionPerGhost { get; } = row.BonusProductionPerGhost;
    /// <summary>How likely a drawn crystal is of this slot, and how many it then is.</summary>
    public float Chance { get; } = row.Chance;
    public double Amount { get; } = row.Amount;

    public int GetRequireConstructionId() => (int)RequireOpenSlotData.Data!;
    public ConstructionType GetRequireConstructionType() => DataManager.Base.Map.Data.Construction[GetRequireConstructionId()].Type;
    public bool ReadyToUnlock() => !DataManager.Save.ConstructionUniverse.Dictionary[GetRequireConstructionId()].Lock;
}

/// <summary>A wish: crystals for rewards.</summary>
public sealed class MoonPriestessWishEntity(DB_MoonPriestessWish row, int id)
{
    public int Id { get; } = id;
    /// <summary>The slots whose crystals it may ask for.</summary>
    public int[] RequireCrystal { get; } = row.RequireCrystal;
    /// <summary>How many of them it asks for.</summary>
    public int NumberCrystal { get; } = row.NumberCrystal;
    /// <summary>For each crystal asked for, how many seconds of its slot's work.</summary>
    public float[] TimeProduct { get; } = row.TimeProduct;
    public List<LootData> Rewards { get; } = row.Reward.Loots();
    public bool IsRare { get; } = row.Rare == 1;
    public bool CanRefresh { get; } = row.Refresh == 1;
}

/// <summary>Which wishes come from so many fulfilled ones on.</summary>
public sealed class MoonPriestessWishGroupEntity(DB_MoonPriestessWishGroup row)
{
    public int[] DropGroupId { get; } = row.DropGroupId;
    public int[] Chance { get; } = row.Chance;
    public int WishValue { get; } = row.WishValue;
}

/// <summary>Wishes of which one is drawn.</summary>
public sealed class MoonPriestessWishDropGroupEntity(DB_MoonPriestessWishDropGroup row)
{
    public int[] GroupWish { get; } = row.GroupWish;
    public int[] ChanceWish { get; } = row.ChanceWish;
}

/// <summary>A stage in the number of ghosts.</summary>
public sealed class MoonPriestessGhostEntity(DB_MoonPriestessGhost row, int id)
{
    public int Id { get; } = id;
    /// <summary>How many one slot can hold.</summary>
    public int MaxSlot { get; } = row.MaxSlot;
    /// <summary>The price of the next ghost.</summary>
    public MaterialData Consume { get; } = new(row.Consume);
}

/// <summary>The moon shrine of a map.</summary>
public sealed class MoonPriestessEntity
{
    public List<MoonPriestessSlotEntity> Slot { get; } = [];
    public List<MoonPriestessWishEntity> Wish { get; } = [];
    public List<MoonPriestessWishGroupEntity> WishGroup { get; } = [];
    public List<MoonPriestessWishDropGroupEntity> WishDropGroup { get; } = [];
    public List<MoonPriestessGhostEntity> Ghost { get; } = [];

    public void AddMoonPriestessSlotConfig(DB_MoonPriestessSlot row) => Slot.Add(new(row, Slot.Count));
    public void AddMoonPriestessWishGroup(DB_MoonPriestessWishGroup row) => WishGroup.Add(new(row));
    public void AddMoonPriestessWishDropGroup(DB_MoonPriestessWishDropGroup row) => WishDropGroup.Add(new(row));
    public void AddWishEntity(DB_MoonPriestessWish row) => Wish.Add(new(row, Wish.Count));
    public void AddGhost(DB_MoonPriestessGhost row) => Ghost.Add(new(row, Ghost.Count));

    public MoonPriestessSlotEntity GetMoonPriestessSlotData(int index)
    {
        if (index >= Slot.Count) Log.Error($"Range index MoonPriestessSlotDatas{index}");
        return Slot[index];
    }

    /// <summary>The last group that the number of fulfilled wishes has reached, else the first.</summary>
    public MoonPriestessWishGroupEntity GetGroupEntityByWishCount()
    {
        var count = DataManager.Save.MoonPriestessWish.WishCount;
        return WishGroup.FindLast(group => group.WishValue <= count) ?? WishGroup[0];
    }

    public MoonPriestessWishDropGroupEntity GetDropGroupEntities()
    {
        var group = GetGroupEntityByWishCount();
        return WishDropGroup[group.DropGroupId[MathExtension.RandomIndexRate(group.Chance)]];
    }

    /// <summary>A wish drawn from what the player has reached.</summary>
    public MoonPriestessWishEntity GetWish()
    {
        var group = GetDropGroupEntities();
        return GetWish(group.GroupWish[MathExtension.RandomIndexRate(group.ChanceWish)]);
    }

    public MoonPriestessWishEntity GetWish(int index) => Wish[Math.Min(index, Wish.Count - 1)];
}
