namespace Brindlemoor.Game;

/// <summary>Draws a good that the village can make, by the odds of the buildings that make it.</summary>
public sealed class SORandomConstructionProductUnlock : SOEntity
{
    static readonly RunStatic<SORandomConstructionProductUnlock?> Current = new();

    readonly List<MaterialType> _randomMaterials = [];
    readonly List<float> _randomMaterialRatio = [];
    /// <summary>What was drawn last: two baskets of the same are no surprise.</summary>
    MaterialType? _last;
    Event<int> evtBuildDoneConstruction = null!;

    /// <summary>For those who know no scene.</summary>
    public static SORandomConstructionProductUnlock? Instance => Current.Value;

    static OrderedDictionary<int, ConstructionEntity> Rows => DataManager.Base.Map.Data.Construction;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        _randomMaterials.Clear();
        _randomMaterialRatio.Clear();
        foreach (var (id, construction) in DataManager.Save.Construction.Dictionary)
            if (!construction.Lock && Rows.TryGetValue(id, out var row)) AddRate(row);
        Hear(evtBuildDoneConstruction, OnBuildDoneConstruction);
    }

    /// <summary>What lies in store for a long time is drawn less often: a gift is to help. But it doesn't do what a mission asks of the village.</summary>
    public MaterialType Random()
    {
        var drawn = MathExtension.RandomIndexRate([.. _randomMaterials.Zip(_randomMaterialRatio,
            (good, ratio) => good == _last || DataManager.Save.Mission.IsAsked(good) ? 0 : ratio / (1 + MinutesInStore(good)))]);
        _last = drawn != -1 ? _randomMaterials[drawn] : FirstProduct();
        return _last.Value;
    }

    public void OnBuildDoneConstruction(int id)
    {
        if (Rows.TryGetValue(id, out var row)) AddRate(row);
    }

    static float MinutesInStore(MaterialType good)
    {
        var made = new MaterialMinuteData { Type = good, Value = 1 }.ToMaterialData(max: true).Value;
        return made > 0 ? (float)(DataManager.Save.MaterialCollect(good).GetMaterial(good).Value / made) : 0;
    }

    void AddRate(ConstructionEntity row)
    {
        if (row.Product is null) return;
        _randomMaterials.Add(row.Product.Type);
        _randomMaterialRatio.Add(row.RandomMaterialRatio);
    }

    /// <summary>What the village will make first; wood where it never makes anything.</summary>
    static MaterialType FirstProduct() => Rows.Values.Select(row => row.Product).FirstOrDefault(product => product is not null)?.Type ?? MaterialType.Wood;
}
