namespace Brindlemoor.Game;

/// <summary>Draws a good that the village can make, by the odds of the buildings that make it.</summary>
public sealed class SORandomConstructionProductUnlock : SOEntity
{
    static readonly RunStatic<SORandomConstructionProductUnlock?> Current = new();

    readonly List<MaterialType> _randomMaterials = [];
    readonly List<float> _randomMaterialRatio = [];
    IReadOnlyList<float> _randomMaterialRate = [];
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
        UpdateRate();
        Hear(evtBuildDoneConstruction, OnBuildDoneConstruction);
    }

    public MaterialType Random()
    {
        var drawn = MathExtension.RandomIndexRateArray(_randomMaterialRate);
        return drawn != -1 ? _randomMaterials[drawn] : FirstProduct();
    }

    public void OnBuildDoneConstruction(int id)
    {
        if (!Rows.TryGetValue(id, out var row)) return;
        AddRate(row);
        UpdateRate();
    }

    void AddRate(ConstructionEntity row)
    {
        if (row.Product is null) return;
        _randomMaterials.Add(row.Product.Type);
        _randomMaterialRatio.Add(row.RandomMaterialRatio);
    }

    void UpdateRate() => _randomMaterialRate = MathExtension.ToRateArray(_randomMaterialRatio);

    /// <summary>What the village will make first; wood where it never makes anything.</summary>
    static MaterialType FirstProduct() => Rows.Values.Select(row => row.Product).FirstOrDefault(product => product is not null)?.Type ?? MaterialType.Wood;
}
