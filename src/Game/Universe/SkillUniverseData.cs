namespace Brindlemoor.Game;

/// <summary>What a skill of a side village improves, for which goods, and by how much.</summary>
public sealed class SkillUniverseData : BaseLootData<SkillUniverseData>
{
    public SkillUniverseType Type { get; set; }
    /// <summary>The goods it is about; empty for skills that are about none.</summary>
    public List<MaterialType> Data { get; set; } = [];

    /// <summary>From so many goods on they are no longer named one by one.</summary>
    const int Many = 7;

    public SkillUniverseData() { }
    public SkillUniverseData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.SkillUniverse;

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<SkillUniverseType>(Field(fields, start));
        Value = Read.Int(fields[^1]);
        if (Type is SkillUniverseType.Quantity or SkillUniverseType.Price or SkillUniverseType.Profit)
            Data = [.. fields[(start + 1)..^1].Select(Read.Member<MaterialType>)];
    }

    /// <summary>What the skill does when it is worth so much.</summary>
    public string GetDesc(string value)
    {
        var key = $"Desc_SkillUniverse/{Type}";
        return Type switch
        {
            SkillUniverseType.Quantity or SkillUniverseType.Price or SkillUniverseType.Profit => Localisation.Get(key, Goods(), value),
            SkillUniverseType.SellTurn => Localisation.Get(key, DataManager.Save.Market.Dictionary.Count, value),
            _ => Localisation.Get(key, value),
        };
    }

    string Goods() => Data.Count < Many ? string.Join(", ", Data.Select(static good => good.ToNameText())) : Localisation.Get("All productions");

    public override bool Same(SkillUniverseData target) => target.Type == Type && Data.All(target.Data.Contains);
}
