namespace Brindlemoor.Economy;

/// <summary>The gear of a simulated player, without its designs: how good the pieces are that his five fighters wear.</summary>
sealed class Wardrobe
{
    /// <summary>Places of five fighters, and how many spare pieces make a better one: three alike, and not all are.</summary>
    const int Places = 20, ForBetter = 6;

    /// <summary>A piece fits one trade only, and whoever has just joined the five wears nothing yet.</summary>
    const double Fitting = 0.5;

    /// <summary>How often each piece was improved, the tiers of all rarities counted one after the other.</summary>
    readonly List<int> _pieces = [];

    /// <summary>What a fighter's gear adds, in hundredths of four common pieces.</summary>
    public int Worn => (int)(100 * Fitting * _pieces.Take(Places).Sum(Gears.Strength) / Gears.Strength(0) / Places);

    public void Open(string box, Random random)
    {
        var step = Gears.Tiers * (box switch { "Rare" => 1, "Epic" => 2, _ => 0 });
        _pieces.AddRange([step, step]);
        if (random.NextDouble() < 0.3) _pieces.Add(step + Gears.Tiers);
        Merge();
    }

    void Merge()
    {
        _pieces.Sort(static (one, other) => other - one);
        while (_pieces.Skip(Places).GroupBy(static step => step).FirstOrDefault(static alike => alike.Count() >= ForBetter) is { Key: var step })
        {
            for (var used = 0; used < ForBetter; used++) _pieces.RemoveAt(_pieces.LastIndexOf(step));
            _pieces.Add(step + 1);
            _pieces.Sort(static (one, other) => other - one);
        }
    }
}
