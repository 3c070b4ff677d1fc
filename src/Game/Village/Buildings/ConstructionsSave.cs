/// <summary>The buildings of the map, each as its table row says.</summary>
public abstract class ConstructionsSave : BaseDataSave
{
    public Dictionary<int, ConstructionSave> Dictionary = [];
    /// <summary>Where the player was told that somebody is needed most, and how many worked there by then.</summary>
    public int NeededAt = -1, NeededBeside;

    public void SetNeeded(int construction, int beside)
    {
        if ((NeededAt, NeededBeside) == (construction, beside)) return;
        (NeededAt, NeededBeside) = (construction, beside);
        Dirty();
    }

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        var rows = DataManager.Base.Map.Data.Construction;
        foreach (var (id, row) in rows)
        {
            if (Dictionary.TryGetValue(id, out var known)) known.Fix(row);
            else Add(row);
        }
        foreach (var id in Dictionary.Keys.Where(id => !rows.ContainsKey(id)).ToArray())
        {
            Log.Warning($"[ConstructionsSave] the village has no construction {id}");
            Dictionary.Remove(id);
            Dirty();
        }
    }

    void Add(ConstructionEntity row)
    {
        var construction = new ConstructionSave(row);
        Dictionary.Add(row.Id, construction);
        Dirty();
        if (row.Type != ConstructionType.Generator || construction.Lock) return;
        // The first houses stand already, and the first villagers live there.
        for (var bed = 0; bed < row.Build.StartSlot; bed++) MoveIn(row.Id, bed);
    }

    /// <summary>Somebody new, unless the bed is taken.</summary>
    protected static void MoveIn(int house, int bed)
    {
        var people = DataManager.Save.Worker;
        if (people.Dictionary.Values.Any(other => other.GeneratorConstruction == house && other.GeneratorPosition == bed)) return;
        var villager = new WorkerSave { Id = people.NextId };
        villager.InviteGenerator(house, bed);
        people.Add(villager);
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
        (NeededAt, NeededBeside) = (-1, 0);
    }
}

/// <summary>Buildings of the main village. The map has changed already when they hear of it, so they stand as on the new one.</summary>
public sealed class ConstructionsNormalSave : ConstructionsSave, IChangeMap, IAgree
{
    /// <summary>
    /// Of houses and people one can make up for the loss of the other: where somebody lives or works there is a place, and where
    /// there are beds people live.
    /// </summary>
    public void Agree()
    {
        var people = DataManager.Save.WorkerNormal.Dictionary;
        foreach (var villager in people.Values)
        {
            Open(villager.GeneratorConstruction, villager.GeneratorPosition);
            Open(villager.WorkConstruction, villager.WorkPosition);
        }
        LeaveEmptyPlaces(people.Values);
        var homes = Dictionary.Values.Where(house => !house.Lock && DataManager.Base.Map.Data.Construction[house.Id].Type == ConstructionType.Generator).ToArray();
        foreach (var house in homes) MakeBeds(house);
        if (people.Count > 0) return;
        foreach (var house in homes)
            foreach (var bed in house.Positions.Where(bed => !bed.Lock)) MoveIn(house.Id, bed.Id);
        Log.Warning($"[ConstructionsSave] nobody lived in the village; now there are {people.Count}");
    }

    /// <summary>Whoever has paid for a bed has it, also where another level brought it when he did.</summary>
    static void MakeBeds(ConstructionSave house)
    {
        foreach (var bed in house.Positions.Take(house.Rooms).Where(static bed => bed.Lock))
        {
            bed.Unlock();
            MoveIn(house.Id, bed.Id);
        }
    }

    /// <summary>A place whose holder was lost is free for somebody else.</summary>
    void LeaveEmptyPlaces(IReadOnlyCollection<WorkerSave> people)
    {
        var taken = people.SelectMany(static one => new[] { (one.GeneratorConstruction, one.GeneratorPosition), (one.WorkConstruction, one.WorkPosition) }).ToHashSet();
        foreach (var building in Dictionary.Values)
            foreach (var place in building.Positions.Where(place => place.Join && !taken.Contains((building.Id, place.Id)))) place.SetJoin(false);
    }

    void Open(int id, int place)
    {
        if (Dictionary.GetValueOrDefault(id) is not { } building || place < 0 || place >= building.Positions.Count) return;
        if (building is { Lock: false } && !building.Positions[place].Lock) return;
        Log.Warning($"[ConstructionsSave] construction {id} has somebody at place {place}, so it stands");
        building.Lock = building.Positions[place].Lock = false;
        Dirty();
    }

    public void ChangeMap(int from, int to)
    {
        Clear();
        Fix();
    }
}

/// <summary>Buildings of the side village.</summary>
public sealed class ConstructionsUniverseSave : ConstructionsSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}
