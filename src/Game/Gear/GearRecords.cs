/*
 * Reads two kinds of loot from split text: gear itself, and the demands on gear that is fed to
 * another piece. Each Set fills its object from the fields that begin at start. Each Same compares
 * kinds and leaves Value, the amount, out.
 */
namespace Brindlemoor.Game;

/// <summary>Gear: one piece that a hero can wear, or any of a rarity (id -1).</summary>
public sealed partial class GearData : BaseLootData<GearData>
{
    /// <summary>Its place among the collected pieces.</summary>
    public int Index { get; set; }
    public int Id { get; set; }
    public int Tier { get; set; }
    public GearRarity Rarity { get; set; }

    public bool IsRandom => Id == -1;
    protected override LootType Kind => LootType.Gear;

    public override void Set(string[] fields, int start)
    {
        var count = fields.Length - start;
        Rarity = Read.Member<GearRarity>(Field(fields, start));
        if (count >= 2) Id = Read.Int(fields[start + 1]);
        // Id must be read before this, as it decides what the third field means: Epic, -1, 3 gives
        // Value 3, while Epic, 12, 2 gives Tier 2.
        if (count >= 3 && IsRandom) Value = Read.Double(fields[start + 2]);
        else if (count >= 3) Tier = Read.Int(fields[start + 2]);
        if (count >= 4) Value = Read.Double(fields[start + 3]);
    }

    /// <summary>
    /// Index is left out, so two collected pieces with different numbers can still be the same.
    /// </summary>
    public override bool Same(GearData target) => target.Id == Id && target.Rarity == Rarity && target.Tier == Tier;
}

/// <summary>What gear must be like to be fed to another piece.</summary>
public sealed class GearEvolveData : BaseLootData<GearEvolveData>
{
    public GearRarity Rarity { get; set; }
    public int Tier { get; set; }
    public List<TypeConditionEvolveGear> Conditions { get; set; } = [];

    public override void Set(string[] fields, int start)
    {
        Rarity = Read.Member<GearRarity>(Field(fields, start));
        Tier = Read.Int(Field(fields, start + 1));
        Value = Read.Double(Field(fields, start + 2));
        // Names are joined by a plus sign and match in any case; one that can't be parsed is
        // skipped without an error.
        foreach (var name in Field(fields, start + 3).Split('+'))
            if (Enum.TryParse<TypeConditionEvolveGear>(name, true, out var condition)) Conditions.Add(condition);
    }

    public override bool Same(GearEvolveData target) => target.Rarity == Rarity && target.Tier == Tier;
}
