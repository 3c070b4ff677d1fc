/// <summary>Every piece of gear that the player owns, by a number of its own. Pieces of a kind that is no longer made are kept, but nobody sees them.</summary>
public sealed class GearCollectionSave : BaseDataSave
{
    /// <summary>The number of the next piece. It only grows, so that no number is used twice.</summary>
    public int CurrentIndex;
    public Dictionary<int, GearData> GearCollect = [];

    public override void Fix()
    {
        base.Fix();
        GearCollect ??= [];
        if (GearCollect.Count == 0 || CurrentIndex > GearCollect.Keys.Max()) return;
        CurrentIndex = GearCollect.Keys.Max() + 1;
        Dirty();
    }

    public void CollectGear(Location location, string locationId, IEnumerable<GearData> data)
    {
        foreach (var item in data) CollectGear(location, locationId, item);
    }

    public void CollectGear(Location location, string locationId, GearData item)
    {
        CollectGear(item);
        ResourceReport.OnEarn.Value?.Invoke(new ResourceEntry(LootType.Gear, item.Id, 1, location, locationId, $"{item.Rarity}-{item.Index}-{item.Tier}"));
    }

    /// <summary>Adds as many single pieces as the amount says.</summary>
    public void CollectGear(GearData data)
    {
        for (var i = 0; i < data.Value; i++)
        {
            var piece = data.Clone();
            piece.Value = 1;
            piece.Index = CurrentIndex++;
            GearCollect.Add(piece.Index, piece);
            Dirty();
        }
    }

    public void RemoveGear(GearData item)
    {
        if (GearCollect.Remove(item.Index)) Dirty();
    }

    public void UpdateGear(GearData data)
    {
        GearCollect[data.Index] = data;
        Dirty();
    }

    public List<GearData> GetGearDataByRole(HeroBattleRole role) => [.. GearCollect.Values.Where(g => Row(g)?.Role == role).Select(g => g.Clone())];
    public List<GearData> GetGearDataBySlot(GearSlot slot) => [.. GearCollect.Values.Where(g => Row(g)?.Slot == slot)];

    /// <summary>Pieces that can be fed to one another.</summary>
    public List<GearData> GetGearDataBySame(GearData data) =>
        [.. GearCollect.Values.Where(g => g.Rarity == data.Rarity && g.Tier == data.Tier && Row(g) is { } row && row.Slot == Row(data)?.Slot && row.Role == Row(data)?.Role)];

    static GearEntity? Row(GearData gear) => DataManager.Base.Gear.Gear.GetValueOrDefault(gear.Id);

    public List<GearData> GetGearDataByRarity(GearRarity rarity) => [.. GearCollect.Values.Where(g => g.Rarity == rarity)];
}
