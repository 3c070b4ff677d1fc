namespace Brindlemoor.Game;

/// <summary>Where people stand or sit together who have time for each other, around something that all of them like to look at.</summary>
public sealed class Company : MonoEntity
{
    /// <summary>How much farther, in units of the world, somebody goes for it: most of all to one who is alone, and a little to the furnace, even if nobody is there.</summary>
    const float Sociable = 9, Kind = 13, Cosy = 4;

    /// <summary>Whoever is so near to his place has arrived.</summary>
    const float There = 0.1f;
    /// <summary>So many stand there for each one who turns his back on us.</summary>
    const int Faces = 3;
    /// <summary>From so far somebody is greeted.</summary>
    const float Call = 5;

    internal Spot[] _spots = [];

    public IReadOnlyList<Spot> Spots => _spots;
    public Vector2 Position => Transform.Position.XY();
    /// <summary>Where everybody has come to get warm.</summary>
    public bool IsAtFurnace => Position == Vector2.Zero;

    internal static SceneObject Build(string name, Vector2 middle, IEnumerable<Vector2> places)
    {
        var company = new Company();
        company._spots = [.. places.Select(place => new Spot(company))];
        return new SceneObject(name) { Transform = { LocalPosition = middle.At(0) } }.With(company)
            .With([.. places.Zip(company._spots, (place, spot) => new SceneObject("Place") { Transform = { LocalPosition = (place - middle).At(0) } }.With(spot))]);
    }

    public float Appeal(WorkerActor to) => OthersThan(to) switch { 0 => IsAtFurnace ? Cosy : 0, 1 => Kind, _ => Sociable };

    /// <summary>How many others are there or on their way.</summary>
    public int OthersThan(WorkerActor one)
    {
        var others = 0;
        foreach (var spot in _spots)
            if (spot.Guest is { } guest && guest != one) others++;
        return others;
    }

    /// <summary>
    /// A place that nobody has taken and that isn't hidden by a house; seats are always seen. Where only one could be seen, nobody
    /// meets anybody.
    /// </summary>
    public Spot? Room(SOPathGrid? ground)
    {
        var (free, seen) = ((Spot?)null, 0);
        foreach (var spot in _spots)
        {
            if (ground?.IsGood(spot.Position) == false) continue;
            seen++;
            if (free is null && spot.Guest is null) free = spot;
        }
        return seen > 1 ? free : null;
    }

    /// <summary>Who is about to join them, so near that they see him.</summary>
    public WorkerActor? Newcomer()
    {
        foreach (var spot in _spots)
            if (spot.Guest is { Rig.CurrentAnimation: "Walk" or "Run" } guest && Vector2.Distance(guest.Position, Position) < Call) return guest;
        return null;
    }

    /// <summary>Whether he may turn his back on us. Only who stands before what all look at does, and at most every third of those who are there.</summary>
    public bool LetsTurn(WorkerActor one)
    {
        var (all, turned, mayTurn) = (0, 0, false);
        foreach (var spot in _spots)
        {
            if (spot.Guest is not { } guest || Vector2.Distance(guest.Position, spot.Position) > There) continue;
            all++;
            if (mayTurn || !MoveEngine.IsUp(Position - spot.Position)) continue;
            turned++;
            mayTurn = guest == one;
        }
        return mayTurn && all >= Faces * turned;
    }

    /// <summary>Who of those who are there has the word; one after the other, as it comes.</summary>
    public WorkerActor? SpeakerAt(uint turn)
    {
        for (var i = 0u; i < _spots.Length; i++)
            if (_spots[(turn + i) % _spots.Length].Guest is { } guest && guest.Rig.CurrentAnimation is not ("Walk" or "Run")) return guest;
        return null;
    }
}

/// <summary>A place for one in a company.</summary>
public sealed class Spot(Company company) : MonoEntity
{
    /// <summary>From so far one sits down, or takes the last step.</summary>
    internal const float Reach = 1.2f;

    WorkerActor? _last;

    public Company Company => company;
    public Vector2 Position => Transform.Position.XY();

    /// <summary>Who is there or on his way, unless he has something else to do by now.</summary>
    public WorkerActor? Guest => _last != null && _last!.State.Type is StateType.Free or StateType.Eat && Of(_last) == this ? _last : null;

    public static Spot? Of(WorkerActor worker) => worker.Shared.GetShared<Spot>(SharedKey.SpawnTransform) is { } spot && spot._last == worker ? spot : null;

    public void Take(WorkerActor worker)
    {
        _last = worker;
        worker.Shared.SetShared(SharedKey.SpawnTransform, this);
    }
}
