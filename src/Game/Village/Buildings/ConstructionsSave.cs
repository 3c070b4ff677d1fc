/// <summary>The buildings of the map, each as its table row says.</summary>
public abstract class ConstructionsSave : BaseDataSave
{
    public Dictionary<int, ConstructionSave> Dictionary = [];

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
        for (var bed = 0; bed < row.Build.StartSlot; bed++)
        {
            var villager = new WorkerSave { Id = DataManager.Save.Worker.Dictionary.Count };
            villager.InviteGenerator(row.Id, bed);
            DataManager.Save.Worker.Add(villager);
        }
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
    }
}

/// <summary>Buildings of the main village. The map has changed already when they hear of it, so they stand as on the new one.</summary>
public sealed class ConstructionsNormalSave : ConstructionsSave, IChangeMap
{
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
