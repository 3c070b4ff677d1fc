namespace Brindlemoor.Engine;

/// <summary>
/// Something that can be destroyed while others still hold it. A destroyed one equals null by ==, so that a stale
/// reference reads as missing; through an interface ask <see cref="Existence.Exists"/>.
/// </summary>
public abstract class EngineObject
{
    /// <summary>True once destruction has taken effect; the object can still be read until the end of the frame.</summary>
    public bool IsDestroyed { get; private protected set; }

    public abstract string Name { get; set; }

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.IsDestroyed;
        if (b is null) return a.IsDestroyed;
        return false;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
    public override string ToString() => Name;
}

/// <summary>Tells whether a reference still leads to something alive, whatever type it is held under.</summary>
public static class Existence
{
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this object? thing) =>
        thing is EngineObject engine ? !engine.IsDestroyed : thing is not null;
}
