namespace Brindlemoor.Game.Tests;

/// <summary>What a visit did to the village's goods: how much there was, came, was spent and is left. And where the player got what he can't make.</summary>
sealed class Ledger
{
    readonly Dictionary<MaterialType, double> _before = [], _ever = [], _spent = [];
    readonly Dictionary<string, double> _elixir = [], _fuel = [], _gems = [], _tickets = [], _uses = [];
    readonly int _map = DataManager.Save.Map.Id;
    Dictionary<MaterialType, double> _dearest = [];

    public Ledger()
    {
        foreach (var (type, good) in Goods.Materials) _before[type] = good.Value;
        foreach (var (type, good) in Goods.Accumulate) _ever[type] = good.Value;
        var sources = new Dictionary<string, Dictionary<string, double>> { [$"{MaterialType.YellowStar}"] = _elixir, [$"{MaterialType.Wood}"] = _fuel, [$"{MaterialType.Gem}"] = _gems };
        ResourceReport.OnEarn.Value += entry =>
        {
            if (entry.Type == LootType.TimeTicket) Add(_tickets, entry);
            else if (sources.TryGetValue(entry.NameItem, out var from)) Add(from, entry);
        };
        ResourceReport.OnSpend.Value += entry =>
        {
            if (entry.NameItem == $"{MaterialType.Gem}") Add(_uses, entry);
            if (entry.Type == LootType.Material && Enum.TryParse<MaterialType>(entry.NameItem, out var type)) _spent[type] = _spent.GetValueOrDefault(type) + entry.Value;
        };
    }

    static MaterialProductNormalSave Goods => DataManager.Save.MaterialProductNormal;

    /// <summary>How much elixir came from where; it makes heroes stronger.</summary>
    public string Elixir => Sources(_elixir);
    /// <summary>The same of the wood that nobody sawed in the village.</summary>
    public string Wood => Sources(_fuel);
    /// <summary>The same of gems, and for what they went.</summary>
    public string Gems => $"{Total(_gems)} from {Sources(_gems)}; {Total(_uses)} for {Sources(_uses)}";
    public string Tickets => $"{Total(_tickets)} from {Sources(_tickets)}";

    static void Add(Dictionary<string, double> to, ResourceEntry entry) => to[$"{entry.Source} {entry.SourceId}"] = to.GetValueOrDefault($"{entry.Source} {entry.SourceId}") + entry.Value;

    static string Total(Dictionary<string, double> all) => FormattableString.Invariant($"{all.Values.Sum():0}");

    static string Sources(Dictionary<string, double> all) => string.Join(", ", all.Where(static source => source.Value >= 1).Select(static source => $"{source.Key} {source.Value:0}"));

    /// <summary>Notes the dearest thing of each good that can be had now.</summary>
    public void LookAround()
    {
        if (GameScene.Instance is NormalScene)
            _dearest = AttentivePlayer.Offers.GroupBy(static cost => cost.Type)
                .ToDictionary(static costs => costs.Key, static costs => costs.Max(static cost => cost.Value));
    }

    /// <summary>None when the village was left.</summary>
    public IEnumerable<string> Lines()
    {
        if (DataManager.Save.Map.Id != _map) yield break;
        foreach (var type in Goods.Materials.Keys.Order())
        {
            double Of(Dictionary<MaterialType, double> all) => all.GetValueOrDefault(type);
            var (came, left) = (Goods.GetAccumulate(type).Value - Of(_ever), Goods.GetMaterial(type).Value);
            if (came < 1 && left < 1) continue;
            yield return FormattableString.Invariant($"{type}: {Of(_before):0} + {came:0} - {Of(_spent):0} for building - {Of(_before) + came - Of(_spent) - left:0} used up = {left:0}{(_dearest.TryGetValue(type, out var price) ? FormattableString.Invariant($", the dearest thing {price:0}") : "")}");
        }
    }
}
