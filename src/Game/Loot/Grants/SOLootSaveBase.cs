namespace Brindlemoor.Game;

/// <summary>Knows how the player gets one kind of thing.</summary>
public abstract class SOLootSaveBase : SOEntity
{
    public abstract LootType Type { get; }

    /// <summary>Answers what was received.</summary>
    public abstract List<LootData> Loot(LootData loot, Location location, string source);
}

/// <summary>The same for the typed amount of that kind.</summary>
public abstract class SOLootSaveBase<T> : SOLootSaveBase where T : BaseLootData, new()
{
    public override LootType Type => new T().ToLootData().Type;

    /// <summary>Who else hears of it; only some kinds are news.</summary>
    protected virtual Event<EventLootData>? EvtLoot => null;

    public override List<LootData> Loot(LootData loot, Location location, string source)
    {
        if (loot.Data is not T data) throw new ArgumentException($"{loot.Type} \"{loot.Content}\" is no {typeof(T).Name}");
        var received = LootSuccess(data, location, source);
        if (received is null) return [loot];
        Tell(received, location, source);
        return received;
    }

    /// <summary>None means that the player got just what was given.</summary>
    protected abstract List<LootData>? LootSuccess(T data, Location location, string source);

    protected void Tell(List<LootData> received, Location location, string source) =>
        EvtLoot?.Raise(new EventLootData(received, location, source));

    /// <summary>Gives amounts that are of another kind by now.</summary>
    protected static List<LootData> Each<D>(SOLootSaveBase<D> kind, IEnumerable<D> amounts, Location location, string source) where D : BaseLootData, new() =>
        [.. amounts.SelectMany(amount => kind.Loot(amount.ToLootData(), location, source))];
}

/// <summary>Kinds that the player gets just as they are given.</summary>
public abstract class SOLootSaveStock<T> : SOLootSaveBase<T> where T : BaseLootData, new()
{
    protected sealed override List<LootData>? LootSuccess(T data, Location location, string source)
    {
        Keep(data, location, source);
        return null;
    }

    protected abstract void Keep(T data, Location location, string source);
}
