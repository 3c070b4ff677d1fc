namespace Brindlemoor.Game;

/// <summary>What a careful hand would leave in the store. A finger that holds a button sees too late what all those levels have taken.</summary>
sealed class HoldLimit
{
    /// <summary>A price that has grown so many times since a hold began ends it.</summary>
    internal const double Dearer = 3;
    /// <summary>No hold takes more of what lay there when it began.</summary>
    const double Share = 0.5;
    /// <summary>What takes less of the store than this is cheap, however much cheaper it was before.</summary>
    const double Trifle = 0.1;
    /// <summary>What takes so long to make up for its price isn't bought by the dozen.</summary>
    static readonly TimeSpan Long = TimeSpan.FromHours(6);

    double _read, _stock, _kept;
    /// <summary>So many levels lead to something worth more than half the store.</summary>
    int _aim;
    bool _burnsOn;
    /// <summary>Whoever has read why he should spare it, and holds again, wants to spend it.</summary>
    MaterialType? _told;

    static FurnaceConstruction? Fire => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    /// <summary>Whoever has next to nothing besides what was put by means to take that. While the next fire is built nobody saves for the one after it.</summary>
    public void Begin(MaterialData? price, IEnumerable<MachineConstructionEntity> levels, int? toTier)
    {
        (_read, _stock) = (price?.Value ?? 0, price?.Save.Value ?? 0);
        _kept = price is not null && Fire is { Save.IsUpgrading: false } fire ? fire.NextPrice.Where(good => good.Type == price.Type).Sum(static good => good.Value) : 0;
        if (_stock - 2 * _read < _kept) _kept = 0;
        _burnsOn = price is not null && BurnsOn(price);
        _aim = price is null ? 0 : FindAim(price, levels, toTier);
    }

    /// <summary>How many levels bring a bed, a job or the next tier; none if what lies there doesn't pay them all.</summary>
    static int FindAim(MaterialData price, IEnumerable<MachineConstructionEntity> levels, int? toTier)
    {
        var (count, cost, dearness) = (0, 0.0, 0.0);
        foreach (var level in levels)
        {
            if (level.Loot.Data is not MaterialData { Type: var good } || good != price.Type) return 0;
            if (count++ == 0) dearness = price.Value / level.Loot.Value;
            cost += level.Loot.Value * dearness;
            if (cost > price.Save.Value) return 0;
            if (level.HasRoom || count == toTier) return count;
        }
        return 0;
    }

    /// <summary>Nobody means to pay many times what he read on the button.</summary>
    public bool IsDearer(MaterialData next) => next.Value >= Dearer * _read && next.Value > Trifle * next.Save.Value;

    internal static bool IsSlow(TimeSpan paysBack) => paysBack > Long;

    /// <summary>Why the next level had better wait for another press; nothing if it needn't. What he holds for may take more than half.</summary>
    public string? Of(MaterialData next, int levels, TimeSpan paysBack)
    {
        if (next.Type == _told || WhyWait(next, levels, paysBack) is not { } why) return null;
        _told = next.Type;
        return why;
    }

    string? WhyWait(MaterialData next, int levels, TimeSpan paysBack)
    {
        var left = next.Save.Value - next.Value;
        if (left < _kept) return Localisation.Get("Machine/Kept", next.Type.ToNameText(), BuildText.Name(Fire!.Entity), Fire.Save.Tier + 2);
        if (_burnsOn && !BurnsOn(next)) return Localisation.Get("Machine/Burns", next.Type.ToNameText());
        if (levels >= _aim && IsSlow(paysBack)) return Localisation.Get("Machine/Slow", GoodsPace.Last(paysBack));
        return levels >= _aim && left < (1 - Share) * _stock ? Localisation.Get("Machine/Half", next.Type.ToNameText()) : null;
    }

    /// <summary>The fire lasts until more is made, also without that.</summary>
    static bool BurnsOn(MaterialData price) => Fire is not { } fire || fire.Supply().Type != price.Type || double.IsInfinity(fire.MinutesToEnd(price.Value.ToDouble()));
}
