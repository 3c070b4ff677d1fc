namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Seconds in which whoever came himself can send somebody to work, before the village asks.</summary>
    const double Alone = 12;
    const string Where = "Workers/Where", Moving = "Workers/Move";

    SOWorker _people = null!;
    double _idleSince = double.PositiveInfinity;

    /// <summary>Somebody has nothing to do, or is needed more elsewhere. Where two workshops need him the player decides what there will be more of.</summary>
    Idea? Hire()
    {
        var isAnybodyFree = _people.IsAnybodyFree;
        var needed = isAnybodyFree ? NextJob.Free(_buildings) : null;
        var places = !DataManager.Save.Tutorial.Has(Lesson.Tasks) || isAnybodyFree && NextJob.Opening(_buildings) is not null ? [] : isAnybodyFree ? NextJob.FreePlaces(_buildings).Where(static place => place.Entity.Product is not null).OrderByDescending(NextJob.LacksStoker).ThenByDescending(place => place == needed && IsEmpty(place)).ThenByDescending(place => place == _buildings.Asked || IsShort(place)).ThenByDescending(place => place == needed).ToList() : Deserted();
        _idleSince = places.Count == 0 ? double.PositiveInfinity : Math.Min(_idleSince, Time.Now);
        if (Time.Now - _idleSince < Alone || places.Count == 0) return null;
        var (free, first) = (_people.All.Count(static villager => villager.Save.Free), places.Find(place => _plate.Active && place.Name == _idea?.About && (IsEmpty(place) || !IsEmpty(places[0]))) ?? places[0]);
        if (!isAnybodyFree) return Move(first);
        if (HasPassed(Where)) return null;
        var other = places.FindAll(place => place.Entity.Product!.Type != first.Entity.Product!.Type && IsShort(place)).MaxBy(IsNamed);
        var question = other is null ? "Workers/Send" : Where;
        return new(Localisation.Get(free > 1 ? question + "Many" : question, free, Localisation.Get(NameOf(first))), NameOf(first), other is null ? "Fire/Stay" : NameOf(other), Faces.Of(_people.GetFree()), () => Send(first))
        {
            What = Where, About = first.Name, Price = GainBy(first), NoPrice = other is null ? "" : GainBy(other), Otherwise = other is null ? null : () => Send(other),
        };
    }

    static bool IsEmpty(BaseConstruction place) => place.Actors.Count == 0;

    /// <summary>Workshops without anybody for whose goods others wait, or of whose goods there are none. In the first village lessons say who is missing where, but for those who make what the fire burns.</summary>
    List<BaseConstruction> Deserted() =>
        [.. NextJob.FreePlaces(_buildings).Where(place => place.Actors.Count == 0 && !HasPassed(MovingTo(place)) && place.Entity.Product is { Type: var good } && (NextJob.LacksStoker(place) || DataManager.Save.Map.Id > 0 && (IsShort(place) || IsLacking(good) || DataManager.Save.MaterialProduct.GetMaterial(good).Value < 1)))];

    /// <summary>Somebody works with it, and there is none.</summary>
    bool IsLacking(MaterialType good) => _buildings.Pick.Any(user => user.Actors.Count > 0 && user.Data.GetSupply(1).Exists(need => need.Type == good && !need.IsEnough()));

    /// <summary>Everybody has work: one comes from where he is missed least.</summary>
    static Idea? Move(BaseConstruction place) => Transfer.Find(place) is not { } move ? null :
        new(Localisation.Get("Workers/MoveTo", BuildText.Name(place.Entity), BuildText.Name(move.From.Entity)), Moving, "Fire/Stay", Faces.Of(move.Who), move.Go) { What = MovingTo(place), About = place.Name, Price = GainBy(place), IsUrgent = true };

    /// <summary>Whoever leaves one workshop empty may want another one to work.</summary>
    static string MovingTo(BaseConstruction place) => $"{Moving}{place.Save.Id}";

    /// <summary>Something could be eaten, built or bought if there was more of what he makes, or a task asks for it and nobody makes it. Nobody has to choose between heaps.</summary>
    bool IsShort(BaseConstruction place)
    {
        var good = place.Entity.Product!.Type;
        if (place.Actors.Count == 0 && UIButtonNextMission.MissingGoods().Contains(good)) return true;
        return good == MaterialType.Food ? !Solutions.HasMeals
            : !Solutions.IsPantryFull && DataManager.Base.Material.Get(MaterialType.Food).Source.Exists(part => part.Type == good)
            || _buildings.All.Any(wish => wish.Barrier is null && wish.NextPrice.Any(price => price.Type == good && !price.IsEnough()));
    }

    static string NameOf(BaseConstruction place) => $"Name_Construction/{place.Entity.Type}";

    void Send(BaseConstruction place)
    {
        if (_people.GetFree() is { } villager) UIConstruction.Send(villager, place);
    }

    /// <summary>What one more pair of hands makes there by day.</summary>
    static string GainBy(BaseConstruction place)
    {
        var made = place.Data.GetProduct(1)!;
        return $"+{GoodsPace.Show(made.Value * 60 / GoodsPace.Seconds(place))} <sprite name=Material/{made.Type.ToIcon()}>{GoodsPace.Unit}";
    }
}
