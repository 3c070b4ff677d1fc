namespace Brindlemoor.Game;

/// <summary>Something that has an amount and can be told apart from other amounts.</summary>
public interface ILootData
{
    BaseLootData Clone();
    bool Same(ILootData target);
}

/// <summary>An amount: a reward, a price or a stock.</summary>
public abstract class BaseLootData : BaseCommonData, ILootData
{
    /// <summary>Amounts stop here, far below what a number can't hold.</summary>
    public const double Most = MathExtension.MostAmount;

    public double Value { get; set; }

    public abstract override BaseLootData Clone();
    public abstract bool Same(ILootData target);

    /// <summary>Adds; a negative value is taken away.</summary>
    public virtual void Increase(double value, bool isMin0 = false)
    {
        if (value < 0) Subtract(-value, isMin0);
        else Value = Math.Min(Value + value, Most);
    }

    public virtual void Subtract(double value, bool isMin0 = false)
    {
        Value -= value;
        if (isMin0 && Value < 0) Value = 0;
    }

    public virtual void Multiply(double value)
    {
        if (value != 1) Value = Math.Min(Value * value, Most);
    }

    /// <summary>Whether this amount covers the value.</summary>
    public virtual bool IsEnough(double value) => value <= Value;

    /// <summary>The amount as an entry of a loot list.</summary>
    public virtual LootData ToLootData() => new(Kind, Clone());

    /// <summary>Whether the player has as much.</summary>
    public abstract bool IsEnough();
    /// <summary>Whether the player has this already, where one can have it only once.</summary>
    public abstract bool IsOwned();
    public virtual void SetValue(double value) => Value = value;

    /// <summary>What the amount is of, among all kinds.</summary>
    protected virtual LootType Kind => LootType.None;
}

/// <summary>Base of the typed amounts; T is the record itself.</summary>
public abstract class BaseLootData<T> : BaseLootData where T : BaseLootData<T>
{
    public override T Clone() => (T)MemberwiseClone();
    /// <summary>Many kinds have nothing to tell but the amount.</summary>
    public override void Set(string[] fields, int start) => Value = Read.Double(Field(fields, start));
    public override bool Same(ILootData target) => target is T other && Same(other);
    public virtual bool Same(T target) => true;
    public override bool IsEnough() => true;
    public override bool IsOwned() => false;

    /// <summary>Split into single units, one for each unit begun.</summary>
    public virtual List<T> Extract()
    {
        var units = new List<T>();
        for (var i = 0; i < Value; i++)
        {
            var unit = Clone();
            unit.SetValue(1);
            units.Add(unit);
        }
        return units;
    }

    /// <summary>For amounts that are never split.</summary>
    protected List<T> Whole() => [Clone()];
}

/// <summary>So much of one type of thing, written "type;amount".</summary>
public abstract class TypedLootData<T, TType> : BaseLootData<T> where T : TypedLootData<T, TType> where TType : struct, Enum
{
    public TType Type { get; set; }

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<TType>(Field(fields, start));
        base.Set(fields, start + 1);
    }

    public override bool Same(T target) => EqualityComparer<TType>.Default.Equals(target.Type, Type);
}

/// <summary>So much of what has a number, written "number;amount".</summary>
public abstract class NumberedLootData<T> : BaseLootData<T> where T : NumberedLootData<T>
{
    public int Id { get; set; }

    public override void Set(string[] fields, int start)
    {
        Id = Read.Int(Field(fields, start));
        base.Set(fields, start + 1);
    }

    public override bool Same(T target) => target.Id == Id;
}
