namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Seconds in which whoever came himself can send somebody to work, before the village asks.</summary>
    const double Alone = 12;
    const string Where = "Workers/Where";

    SOWorker _people = null!;
    double _idleSince = double.PositiveInfinity;

    /// <summary>Somebody has nothing to do. Where two workshops need him the player decides what there will be more of.</summary>
    Idea? Hire()
    {
        var places = _people.IsAnybodyFree && DataManager.Save.Tutorial.Has(Lesson.Tasks) ? NextJob.FreePlaces(_buildings).Where(static place => place.Entity.Product is not null).OrderByDescending(place => place == _buildings.Asked || IsShort(place)).ToList() : [];
        _idleSince = places.Count == 0 ? double.PositiveInfinity : Math.Min(_idleSince, Time.Now);
        if (Time.Now - _idleSince < Alone || places.Count == 0) return null;
        var (free, first) = (_people.All.Count(static villager => villager.Save.Free), places.Find(place => place.Name == _idea?.About) ?? places[0]);
        if (HasPassed(Where)) return null;
        var other = places.Find(place => place.Entity.Product!.Type != first.Entity.Product!.Type && IsShort(place));
        var question = other is null ? "Workers/Send" : Where;
        return new(Localisation.Get(free > 1 ? question + "Many" : question, free, Localisation.Get(NameOf(first))), NameOf(first), other is null ? "Fire/Stay" : NameOf(other), "Sign/Person", () => Send(first))
        {
            What = Where, About = first.Name, Price = GainBy(first), NoPrice = other is null ? "" : GainBy(other), Otherwise = other is null ? null : () => Send(other),
        };
    }

    /// <summary>Something could be eaten, built or bought if there was more of what he makes. Nobody has to choose between heaps.</summary>
    bool IsShort(BaseConstruction place)
    {
        var good = place.Entity.Product!.Type;
        return good == MaterialType.Food ? !Solutions.HasMeals
            : !Solutions.IsPantryFull && DataManager.Base.Material.Get(MaterialType.Food).Source.Exists(part => part.Type == good)
            || _buildings.All.Any(wish => wish.Barrier is null && wish.NextPrice.Any(price => price.Type == good && !price.IsEnough()));
    }

    static string NameOf(BaseConstruction place) => $"Name_Construction/{place.Entity.Type}";

    void Send(BaseConstruction place)
    {
        if (_people.GetFree() is { } villager) place.InviteActor(villager, -1);
    }

    /// <summary>What one more pair of hands makes there by day.</summary>
    static string GainBy(BaseConstruction place)
    {
        var made = place.Data.GetProduct(1)!;
        return $"+{GoodsPace.Show(made.Value * 60 / GoodsPace.Seconds(place))} <sprite name=Material/{made.Type.ToIcon()}>{GoodsPace.Unit}";
    }
}
