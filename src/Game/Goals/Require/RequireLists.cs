/*
 * Holds requirement payloads that pack several values into one field, along with a player's new
 * name and a store product. Each Set reads from start onwards and cuts its fields with separators
 * of its own: commas for buildings and features, '_' between themes and ';' within one. The
 * milestone and granting records add to the collections they already have, so a second Set on the
 * same object merges, while the building list is replaced.
 */
namespace Brindlemoor.Game;

/// <summary>Any building of a list that is to reach a tier.</summary>
public sealed class UpgradeAnyConstructionInListData : BaseCommonData
{
    public int Map { get; set; }
    public List<int> Constructions { get; set; } = [];
    public int Tier { get; set; }

    public UpgradeAnyConstructionInListData() { }
    public UpgradeAnyConstructionInListData(string? text, int start = 0) => Parse(text, start);
    public UpgradeAnyConstructionInListData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        Map = Read.Int(Field(fields, start));
        // The ids share one field: 4,7,9 becomes three entries in that order, and duplicates stay.
        Constructions = [.. Field(fields, start + 1).Split(',').Select(Read.Int)];
        Tier = Read.Int(Field(fields, start + 2));
    }
}

/// <summary>A milestone that each event theme puts at a number of its own: "Autumn;300_Forge;450".</summary>
public sealed partial class MilestoneEventData : BaseCommonData
{
    /// <summary>What is asked where the text names no number.</summary>
    public const double Unnamed = 999;

    readonly Dictionary<RemoteEventType, int> _require = [];

    public MilestoneEventData() { }
    public MilestoneEventData(string? text, int start = 0) => Parse(text, start);
    public MilestoneEventData(string[] fields, int start) => Set(fields, start);

    /// <summary>
    /// A theme that the text leaves out gets 999, so callers receive a number for any theme and
    /// needn't check first.
    /// </summary>
    public double ValueOf(RemoteEventType theme) => _require.TryGetValue(theme, out var value) ? value : Unnamed;

    public override void Set(string[] fields, int start)
    {
        // The field must arrive with its ';' intact: Autumn;300_Forge;450 is cut at '_' into two
        // entries, which give Autumn 300 and Forge 450.
        foreach (var entry in Field(fields, start).Split('_'))
        {
            var parts = entry.Split(';');
            // The first number given for a theme wins; TryAdd skips a repeated theme where Add
            // would throw.
            _require.TryAdd(Read.Member<RemoteEventType>(parts[0]), Read.Int(Field(parts, 1)));
        }
    }
}

/// <summary>Features that the server locks and unlocks for one player. A feature named in both lists is locked.</summary>
public sealed class GrantingData : BaseCommonData
{
    public List<Granting> Lock { get; set; } = [];
    public List<Granting> Unlock { get; set; } = [];

    public GrantingData() { }
    public GrantingData(string? text, int start = 0) => Parse(text, start);
    public GrantingData(string[] fields, int start) => Set(fields, start);

    public string LockString => ToGrantingString(Lock);
    public string UnlockString => ToGrantingString(Unlock);
    public static string ToGrantingString(IEnumerable<Granting> granting) => string.Join(',', granting);

    public override void Set(string[] fields, int start)
    {
        // Locks are read first because the next loop checks against them. With A,B locked and B,C
        // unlocked, Lock holds A and B, and Unlock only C.
        foreach (var feature in Members(fields, start))
            if (!Lock.Contains(feature)) Lock.Add(feature);
        foreach (var feature in Members(fields, start + 1))
            if (!Lock.Contains(feature)) Unlock.Add(feature);
    }

    static IEnumerable<Granting> Members(string[] fields, int at)
    {
        // A missing field means no features, and names that aren't known are skipped, so one
        // unknown name doesn't spoil the rest of the list.
        if (at >= fields.Length) yield break;
        foreach (var name in fields[at].Split(','))
            if (Read.TryMember<Granting>(name, out var feature)) yield return feature;
    }
}

/// <summary>A new name for the player.</summary>
public sealed class RenameData : BaseCommonData
{
    public string NewName { get; set; } = "";

    public RenameData() { }
    public RenameData(string? text, int start = 0) => Parse(text, start);
    public RenameData(string[] fields, int start) => Set(fields, start);

    public override void Set(string[] fields, int start)
    {
        // Without the field the name stays as it was, which is empty on a new object.
        if (start < fields.Length) NewName = fields[start];
    }
}

/// <summary>A product of the store, by its short name.</summary>
public sealed class ProductData : BaseLootData<ProductData>
{
    public string Product { get; set; } = "";
    public string ProductId { get; set; } = "";
    public bool IsPurchased { get; set; }

    public ProductData() { }
    public ProductData(string? text, int start = 0) => Parse(text, start);
    public ProductData(string[] fields, int start) => Set(fields, start);

    protected override LootType Kind => LootType.Product;

    /// <summary>The store knows a product by the game's own name and the short one.</summary>
    public static string IdOf(string product) => $"{App.Identifier}.{product}";

    public override void Set(string[] fields, int start)
    {
        Product = Field(fields, start);
        // Derived only here: assigning Product later leaves the old id in place, and Same compares
        // the id.
        ProductId = IdOf(Product);
        // The flag may be left out, and IsPurchased then keeps its value. If the field is there,
        // it must read as true or false in any letter case; 1 or an empty text throws.
        if (start + 1 < fields.Length)
            IsPurchased = bool.TryParse(fields[start + 1], out var bought) ? bought : throw new FormatException($"\"{fields[start + 1]}\" is neither True nor False");
        Value = 1;
    }

    public override bool Same(ProductData target) => target.ProductId == ProductId && target.IsPurchased == IsPurchased;
}
