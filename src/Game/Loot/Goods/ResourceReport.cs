namespace Brindlemoor.Game;

/// <summary>One gain or spending: how much, how much is left, why and of what.</summary>
public readonly record struct ResourceEntry(LootType Type, double Value, double Remain, Location Source, string SourceId, string NameItem = "", string IdItem = "");

/// <summary>
/// Where sections tell what the player gains and spends. Analytics listens, when there is any; call with "?.", so that
/// otherwise nobody even writes an entry.
/// </summary>
public static class ResourceReport
{
    public static RunStatic<Action<ResourceEntry>?> OnEarn { get; } = new();
    public static RunStatic<Action<ResourceEntry>?> OnSpend { get; } = new();
}
