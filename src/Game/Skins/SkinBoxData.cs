namespace Brindlemoor.Game;

/// <summary>
/// Boxes of outfits: with fixed contents, or drawing one group by its rate and one outfit of it. Which outfits a drawing box
/// holds stands in the tables of outfits, so it is looked up when first needed.
/// </summary>
public sealed partial class SkinBoxData : BaseLootData<SkinBoxData>
{
    public SkinBoxType Type { get; set; }
    public int IdBox { get; set; } = -1;
    /// <summary>The groups as written: how likely, and which kind of outfit.</summary>
    public List<(float Rate, LootType Kind)> Rules { get; set; } = [];
    /// <summary>The contents of a box with fixed ones.</summary>
    public List<LootData> Fixed { get; set; } = [];

    public SkinBoxData() { }
    public SkinBoxData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.SkinBox;

    public override void Set(string[] fields, int start)
    {
        try
        {
            Type = Read.Member<SkinBoxType>(Field(fields, start));
            if (Type == SkinBoxType.Normal)
            {
                Value = Read.Double(Field(fields, start + 1));
                Fixed = LootExtension.ReadList(Field(fields, start + 2), '_');
            }
            else if (Type == SkinBoxType.Gacha)
            {
                IdBox = Read.Int(Field(fields, start + 1));
                Value = Read.Double(Field(fields, start + 2));
                foreach (var rule in fields[(start + 3)..])
                {
                    var parts = rule.Split('_');
                    Rules.Add((Read.Float(parts[0]), Read.Member<LootType>(Field(parts, 1))));
                }
            }
        }
        catch (FormatException error)
        {
            Log.Error($"[SkinBoxData] Set: {error.Message}: {Content ?? string.Join(';', fields)}");
        }
    }

    public override bool Same(SkinBoxData target) =>
        target.Type == Type && target.IdBox == IdBox && target.Rules.SequenceEqual(Rules)
        && target.Fixed.Count == Fixed.Count && target.Fixed.Zip(Fixed).All(p => p.First.Same(p.Second));
}
