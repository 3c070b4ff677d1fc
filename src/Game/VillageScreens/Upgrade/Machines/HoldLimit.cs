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

    double _read, _stock, _kept;
    bool _burnsOn;

    static FurnaceConstruction? Fire => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    /// <summary>Whoever takes with the first level what was put by means it.</summary>
    public void Begin(MaterialData? price)
    {
        (_read, _stock) = (price?.Value ?? 0, price?.Save.Value ?? 0);
        _kept = price is not null && Fire is { } fire ? fire.UnpaidPrice.Where(good => good.Type == price.Type).Sum(static good => good.Value) : 0;
        if (_stock - _read < _kept) _kept = 0;
        _burnsOn = price is not null && BurnsOn(price);
    }

    /// <summary>Nobody means to pay many times what he read on the button.</summary>
    public bool IsDearer(MaterialData next) => next.Value >= Dearer * _read && next.Value > Trifle * next.Save.Value;

    /// <summary>Why the next level had better wait for another press; nothing if it needn't.</summary>
    public string? Of(MaterialData next)
    {
        var left = next.Save.Value - next.Value;
        if (left < _kept) return Localisation.Get("Machine/Kept", BuildText.Unpaid(Fire!));
        if (_burnsOn && !BurnsOn(next)) return Localisation.Get("Machine/Burns");
        return left < (1 - Share) * _stock ? Localisation.Get("Machine/Half") : null;
    }

    /// <summary>The fire lasts until more is made, also without that.</summary>
    static bool BurnsOn(MaterialData price) => Fire is not { } fire || fire.Supply().Type != price.Type || double.IsInfinity(fire.MinutesToEnd(price.Value.ToDouble()));
}
