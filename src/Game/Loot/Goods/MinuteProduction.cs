namespace Brindlemoor.Game;

/// <summary>What a minute of the village's work is worth in one good.</summary>
static class MinuteProduction
{
    public static double Of(MaterialType type, double valueMul, bool max) => type switch
    {
        MaterialType.Hammer or MaterialType.OrangeElixir => Bonus(MaterialType.OrangeElixir, valueMul, max),
        MaterialType.Dollar when DataManager.Base.Map.Data.Market is not null => DataManager.Save.Market.GetCurrencyPerMin(),
        MaterialType.Dollar => Product(type, valueMul, max, isLock: true),
        MaterialType.Cash => Cash(valueMul, max),
        MaterialType.YellowStar => Assets.Get<Variable<double>>("idleSpeed").Value,
        _ when SOConstruction.Instance is { IsGone: true } => Assets.Get<SOVillageWork>().WorthOf(type, max) * valueMul,
        // A gift doesn't shrink while a storm rages.
        _ => Product(type, valueMul, max, isLock: false) * (type == MaterialType.Food || DataManager.Live.Local.Mode != GameMode.Normal ? 1 : SOConstruction.Instance?.CalmPace ?? 1),
    };

    /// <summary>Each theme earns its money in its own way.</summary>
    static double Cash(double valueMul, bool max) => DataManager.Live.Local.Event switch
    {
        RemoteEventType.Autumn => DataManager.Save.Market.GetCurrencyPerMin(),
        RemoteEventType.Forest or RemoteEventType.Dragon => Product(MaterialType.Cash, valueMul, max, isLock: true),
        RemoteEventType.Wish => MaterialFixData.Factor.Value?.Invoke(MaterialType.Cash) ?? 1,
        _ => Bonus(MaterialType.Cash, valueMul, max),
    };

    static double Bonus(MaterialType type, double valueMul, bool max) => SOConstruction.Instance?.GetProductBonus(type, 1, valueMul, max).Value ?? 0;

    /// <summary>A building that doesn't stand yet counts with what one villager would make there, unless it is left out.</summary>
    static double Product(MaterialType type, double valueMul, bool max, bool isLock)
    {
        var sum = 0.0;
        foreach (var construction in SOConstruction.Instance?.GetConstructionsProduce(type) ?? [])
        {
            if (construction.Save.Lock && isLock) continue;
            var product = construction.Save.Lock
                ? SOConstruction.Instance!.GetDefaultProduct(construction, 1, valueMul)
                : SOConstruction.Instance!.GetProduct(construction, 1, valueMul, max);
            sum += (product?.Value ?? 0) * WorkShare.InPlay(construction);
        }
        return sum;
    }
}
