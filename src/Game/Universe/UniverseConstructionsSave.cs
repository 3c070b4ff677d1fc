/// <summary>What a side village keeps of each of its buildings.</summary>
public abstract class UniverseConstructionsSave<T> : BaseDataSave, IUniverse, IFixUniverse where T : new()
{
    public Dictionary<int, T> Constructions = [];

    public override void Fix()
    {
        base.Fix();
        Constructions ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Constructions.Clear();
    }

    public void UniverseClear() => Clear();

    /// <summary>
    /// Gives back the record already kept for the id, or stores a new one. Only a new one marks the
    /// save as changed, so asking again costs no write.
    /// </summary>
    public T AddConstruction(int id)
    {
        if (Constructions.TryGetValue(id, out var known)) return known;
        Dirty();
        return Constructions[id] = new T();
    }
}
