/// <summary>Gains and spendings that the game server is still to hear of.</summary>
public sealed class ResourceSave : BaseDataSave
{
    const int MostWaiting = 1000;

    public List<ResourceHistory> Data = [];

    public override void Fix()
    {
        base.Fix();
        Data ??= [];
    }

    /// <summary>Hands over what waits, in the form in which it is sent.</summary>
    public List<ResourceHistoryRequestItem> ResourceHistoryRequest()
    {
        if (Data.Count == 0) return [];
        var request = Data.Select(h => new ResourceHistoryRequestItem(h.CreatedAt, h.Name, h.Type, h.LootType.ToString(), h.Value, h.PlaceType, h.Place, h.Status.ToString(), h.More)).ToList();
        Data.Clear();
        Dirty();
        return request;
    }

    /// <summary>They didn't arrive. Of a long time offline only the last are kept.</summary>
    public void PutBack(IEnumerable<ResourceHistory> unsent)
    {
        Data = [.. unsent.Concat(Data).TakeLast(MostWaiting)];
        Dirty();
    }
}

/// <summary>One gain or spending.</summary>
public sealed class ResourceHistory
{
    public DateTime CreatedAt;
    public string Name = "";
    public string Type = "";
    public LootType LootType = LootType.None;
    public double Value;
    public string PlaceType = "";
    public string Place = "";
    public ResourceHistoryStatus Status;
    public string More = "";
}

/// <summary>The same as the game server reads it.</summary>
public sealed record ResourceHistoryRequestItem(DateTime CreatedAt, string Name, string Type, string LootType, double Value, string PlaceType, string Place, string Status, string More);

/// <summary>Whether something was spent or gained.</summary>
public enum ResourceHistoryStatus
{
    Spend = 0, Earn = 1,
}
