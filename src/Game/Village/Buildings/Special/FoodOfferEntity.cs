namespace Brindlemoor.Game;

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
