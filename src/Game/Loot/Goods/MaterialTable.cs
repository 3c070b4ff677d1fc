namespace Brindlemoor.Game;

/// <summary>What a material is made from and what it costs in gems.</summary>
public sealed class MaterialEntity(DB_Material row)
{
    public MaterialType Result { get; } = Read.Member<MaterialType>(row.Result);
    /// <summary>What one unit takes. The first entry of a dish is its raw food.</summary>
    public List<MaterialData> Source { get; } = row.Source.Materials();
    public double BuyWithGems { get; } = row.BuyWithGems;
}

/// <summary>Materials by map. What a map doesn't tell is as on map 0.</summary>
public sealed class MaterialTable : BaseDataBase
{
    readonly OrderedDictionary<int, OrderedDictionary<MaterialType, MaterialEntity>> _dictionary = [];

    public override void InitDatabase() => DB_Material.ForEachEntity(row =>
    {
        if (!_dictionary.TryGetValue(row.Map, out var materials)) _dictionary.Add(row.Map, materials = []);
        var material = new MaterialEntity(row);
        materials.Add(material.Result, material);
    });

    public MaterialEntity Get(MaterialType type) => Get(type, DataManager.Save.Map.Id);

    public MaterialEntity Get(MaterialType type, int map) =>
        _dictionary.TryGetValue(map, out var materials) && materials.TryGetValue(type, out var own) ? own : _dictionary[0][type];

    /// <summary>What it takes to make such an amount.</summary>
    public List<MaterialData> Convert(MaterialData? output)
    {
        if (output is null) return [];
        var source = Get(output.Type).Source;
        var parts = new List<MaterialData>(source.Count);
        foreach (var part in source) parts.Add(new() { Type = part.Type, Value = Math.Min(part.Value * output.Value, BaseLootData.Most) });
        return parts;
    }
}
