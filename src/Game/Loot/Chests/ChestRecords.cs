/*
 * Holds loot that is read from text fields, beginning at a given start index. The chests carry a
 * type, an amount and, if the text has it, a list of fixed contents. The other two wrap an inner
 * LootData: one gives out a copy of it by chance, the other adds a priority and passes changes of
 * the amount on to it, then copies the result into its own Value.
 */
namespace Brindlemoor.Game;

/// <summary>Chests: with fixed contents, or with what the tables put into their type.</summary>
public sealed class ChestData : BaseLootData<ChestData>
{
    public ChestType Type { get; set; }
    public List<LootData>? Loot { get; set; }

    public ChestData() { }
    public ChestData(string? text, int start = 0) => Parse(text, start);

    protected override LootType Kind => LootType.Chest;

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<ChestType>(Field(fields, start));
        Value = Read.Double(Field(fields, start + 1));
        // The contents are optional: with start 1 and four fields, 4 - 1 = 3, so fields[3] is
        // read. With fewer fields Loot stays as it was.
        if (fields.Length - start >= 3) Loot = LootExtension.ReadList(fields[start + 2], '_');
    }

    /// <summary>
    /// A chest with fixed contents equals no other, not even itself. The amount isn't compared.
    /// </summary>
    public override bool Same(ChestData target) => target.Type == Type && target.Loot is null && Loot is null;
}

/// <summary>Chests of the side village that works by itself; they have a look of their own.</summary>
public sealed class ChestAutomateData : BaseLootData<ChestAutomateData>
{
    public ChestType Type { get; set; }
    public List<LootData>? Loot { get; set; }
    public string SkinChest { get; set; } = "";

    protected override LootType Kind => LootType.ChestAutomate;

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<ChestType>(Field(fields, start));
        SkinChest = Field(fields, start + 1);
        Value = Read.Double(Field(fields, start + 2));
        // The skin takes a field between type and amount, so the list comes one field later than
        // in ChestData.
        if (fields.Length - start >= 4) Loot = LootExtension.ReadList(fields[start + 3], '_');
    }

    public override bool Same(ChestAutomateData target) => target.Type == Type && target.Loot is null && Loot is null;
}

/// <summary>An entry that is given only with a chance.</summary>
public sealed class PossibleLootData : BaseLootData<PossibleLootData>
{
    public float Chance { get; set; }
    public LootData Data { get; set; } = new();

    public PossibleLootData() { }
    public PossibleLootData(string? text, int start = 0) => Parse(text, start);

    public override void Set(string[] fields, int start)
    {
        Chance = Read.Float(Field(fields, start));
        // All after the chance is an entry of its own, so its amount ends up in Data and not in
        // Value here.
        Data = new LootData(fields, start + 1);
    }

    /// <summary>
    /// Entries stay apart even when chance and loot are equal.
    /// </summary>
    public override bool Same(PossibleLootData target) => false;

    public override PossibleLootData Clone() => new() { Content = Content, Chance = Chance, Data = Data.Clone(), Value = Value };

    /// <summary>The entry when the chance hits, else none.</summary>
    public LootData? Roll() => MathExtension.RandomInRange(Chance) ? Data.Clone() : null;
}

/// <summary>An entry with its place among others. A text has the place in front: "3!Material;Gem;5".</summary>
public sealed class PriorityLootData : BaseLootData<PriorityLootData>
{
    /// <summary>
    /// -1 stands for no place given; GetPriority then asks the table for the place of the kind.
    /// </summary>
    public int Priority { get; set; } = -1;
    public LootData Data { get; set; } = new();

    public PriorityLootData() { }
    /// <summary>
    /// Keeps the given object itself, so later changes through this entry reach it too.
    /// </summary>
    public PriorityLootData(LootData data) => (Data, Value) = (data, data.Value);

    public PriorityLootData(string? text, int start = 0)
    {
        Content = text;
        if (string.IsNullOrEmpty(text)) return;
        // For "3!Material;Gem;5" and start 0 this is "3!Material", the mark is "3", and LootData
        // gets "Material;Gem;5". A part from '#' on is cut only for this search and still goes to
        // LootData.
        var first = text.Split('#')[0].Split(';')[start];
        var mark = first.Split('!')[0];
        Priority = Read.Int(mark);
        Data = new LootData(text.Replace(mark + "!", ""), start);
        Value = Data.Value;
    }

    public override void Set(string[] fields, int start)
    {
        var parts = Field(fields, start).Split('!');
        Priority = Read.Int(parts[0]);
        // Puts the field back without its mark, "3!Material" as "Material". The array keeps its
        // length, so start still fits. The field needs a '!', or nothing would be left of it.
        Data = new LootData([.. fields[..start], string.Concat(parts[1..]), .. fields[(start + 1)..]], start);
        Value = Data.Value;
    }

    public override bool Same(PriorityLootData target) => Data.Same(target.Data);
    public override void Increase(double value, bool isMin0 = false) => Change(() => Data.Increase(value, isMin0));
    public override void Subtract(double value, bool isMin0 = false) => Change(() => Data.Subtract(value, isMin0));
    public override void Multiply(double value) => Change(() => Data.Multiply(value));
    public override void SetValue(double value) => Change(() => Data.SetValue(value));
    public override bool IsEnough(double value) => Data.IsEnough(value);
    public override bool IsEnough() => Data.IsEnough();
    public override bool IsOwned() => Data.IsOwned();
    public override LootData ToLootData() => Data.Clone();
    public override PriorityLootData Clone() => new() { Content = Content, Priority = Priority, Data = Data.Clone(), Value = Value };
    public T? ToBaseData<T>() where T : BaseLootData => Data.ToBaseData<T>();
    /// <summary>The place given in the text, or that of the kind.</summary>
    public int GetPriority() => Priority != -1 ? Priority : DataManager.Base.RewardPriority.GetPriority(Data);

    /// <summary>
    /// Data holds the true amount and Value mirrors it: with 5 in Data, doubling makes that 10, and
    /// then Value becomes 10. Whoever changes Data directly has to set Value as well, as IsEnough
    /// asks Data alone.
    /// </summary>
    void Change(Action change)
    {
        change();
        Value = Data.Value;
    }
}
