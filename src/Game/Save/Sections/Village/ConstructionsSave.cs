/// <summary>The buildings of the map, each as its table row says.</summary>
public abstract partial class ConstructionsSave : BaseDataSave
{
    public Dictionary<int, ConstructionSave> Dictionary = [];

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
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
