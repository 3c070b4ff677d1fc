namespace Brindlemoor.Game.Tests;

/// <summary>What a player can have now: whether there is anything to choose, and something to come back for.</summary>
static class Wishes
{
    /// <summary>So many times what lies there is no wish for the next visit.</summary>
    const double Far = 20;

    public static string Tell()
    {
        var works = AttentivePlayer.Works().Select(static work => (Name: $"{BuildText.Name(work.Building.Entity)} {work.Building.Save.Tier + 1}", work.Price)).ToArray();
        var next = works.Select(static work => (work.Name, Times: Missing(work.Price))).Where(static work => work.Times is > 1 and < Far).OrderBy(static work => work.Times);
        return $"{Paid([.. works.Select(static work => work.Price)])} buildings and {Paid([.. AttentivePlayer.Runs])} runs of levels, {DataManager.Save.TimeTicket.Data.Value} tickets; next {string.Join(", ", next.Select(static work => FormattableString.Invariant($"{work.Name} ({work.Times:0.0} times what is there)")))}";
    }

    /// <summary>How many can be paid one after the other, the cheapest first.</summary>
    static string Paid(IReadOnlyList<MaterialData>[] prices)
    {
        var (spent, paid) = (new Dictionary<MaterialType, double>(), 0);
        foreach (var price in prices.OrderBy(Missing))
        {
            if (price.Any(cost => spent.GetValueOrDefault(cost.Type) + cost.Value > Has(cost.Type))) continue;
            foreach (var cost in price) spent[cost.Type] = spent.GetValueOrDefault(cost.Type) + cost.Value;
            paid++;
        }
        return $"{paid} of {prices.Length}";
    }

    static double Missing(IReadOnlyList<MaterialData> price) => price.Select(static cost => cost.Value / Math.Max(1e-9, Has(cost.Type))).DefaultIfEmpty().Max();

    static double Has(MaterialType type) => DataManager.Save.MaterialProduct.GetMaterial(type).Value;
}
