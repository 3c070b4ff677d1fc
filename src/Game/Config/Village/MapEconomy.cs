namespace Brindlemoor.Game;

/// <summary>What the furnace burns in a minute at one of its tiers.</summary>
public sealed class FurnaceSupplyEntity(DB_FurnaceSupply row)
{
    public MaterialData Material { get; } = new(row.Material);
}

/// <summary>One meal of the canteen.</summary>
public sealed class FoodOfferInstance
{
    public MealType MealType { get; init; }
    /// <summary>How much better than the plainest meal it fills.</summary>
    public float OfferHungryBonus { get; init; }
    /// <summary>The level that the cook must have, -1 for none.</summary>
    public int HeroLevelRequire { get; init; }
}

/// <summary>The meals of a map in the order of the menu.</summary>
public sealed class FoodOfferEntity
{
    public OrderedDictionary<MealType, FoodOfferInstance> Dictionary { get; } = [];

    public FoodOfferEntity(DB_FoodOffer row)
    {
        var bonuses = row.OfferHungryBonus;
        var levels = row.HeroLevelRequire;
        var meals = row.MealType.Members<MealType>();
        for (var i = 0; i < meals.Count; i++)
            Dictionary.Add(meals[i], new() { MealType = meals[i], OfferHungryBonus = bonuses[i], HeroLevelRequire = levels[i] });
    }
}

/// <summary>What makes a building likelier when a reward draws one.</summary>
public enum TriggerBonusType
{
    None = -1, HighestBuilding = 0,
}

/// <summary>How likely a reward pays the work of one building.</summary>
public sealed class MaterialMinuteMapEntity(DB_RewardMaterialMap row)
{
    public float Rate { get; } = row.Rate;
    public float BonusRate { get; } = row.BonusRate;
    public TriggerBonusType TriggerBonusType { get; } = Read.Member<TriggerBonusType>(row.TriggerBonus);
}

/// <summary>Something that strangers may bring.</summary>
public sealed class StrangerRewardConfigEntity : IWeightable
{
    public List<LootData> Reward { get; private init; } = [];
    public float Rate { get; set; }
    float IWeightable.Weight => Rate;

    public StrangerRewardConfigEntity() { }
    public StrangerRewardConfigEntity(DB_StrangerRewardConfig row) => (Reward, Rate) = (row.Reward.Loots(), row.Rate);

    /// <summary>For a draw that changes the odds. The rewards themselves are shared.</summary>
    public StrangerRewardConfigEntity Clone2Gacha() => new() { Reward = Reward, Rate = Rate };
}

/// <summary>One level of the elixir for watched advertisements.</summary>
public sealed class AutomateAdsElixirLevelEntity(DB_AutomateAdsElixir row)
{
    public LootData Reward { get; } = new(row.Reward);
    public int Require { get; } = row.Require;
}

/// <summary>The elixir that grows with watched advertisements.</summary>
public sealed class AutomateAdsElixirEntity(DB_AutomateAdsElixirCondition row)
{
    public RequireData Condition { get; } = new(row.Condition);
    public List<AutomateAdsElixirLevelEntity> Levels { get; } = [];

    public void AddLevel(DB_AutomateAdsElixir row) => Levels.Add(new(row));
}

/// <summary>One gift of the golden statue.</summary>
public sealed class GoldenBoostRewardEntity(DB_GoldenBoostNew row)
{
    public LootData Reward { get; } = new(row.Reward);
    /// <summary>What the gift costs; none when it is free.</summary>
    public RequireData? RequireReward { get; } = row.RequireReward.RequireOrNone();
    /// <summary>What opens it.</summary>
    public RequireData Require { get; } = new(row.Require);
}

/// <summary>The gifts of the golden statue in the order in which they are taken.</summary>
public sealed class GoldenBoostNewEntity
{
    public List<GoldenBoostRewardEntity> Rewards { get; } = [];

    public void AddReward(DB_GoldenBoostNew row) => Rewards.Add(new(row));
}
