namespace Brindlemoor.Game;

/// <summary>
/// Rewards that are earned now and shown later. They survive the end of the game; whatever still waits when a scene starts is
/// granted without a show.
/// </summary>
public sealed class SOLootCache : SOEntity
{
    SOLootSaveFactory _soLootSaveFactory = null!;
    SOLootShow _soLootShow = null!;
    LootSave _save = null!;

    public bool IsLoot => _save.Data.Count > 0;

    public override void Init()
    {
        base.Init();
        _save = DataManager.Save.Loot;
    }

    public override void Enter()
    {
        base.Enter();
        Loot();
    }

    /// <summary>All that waits is granted with the reason given last.</summary>
    public void Cache(IEnumerable<LootData> loots, Location location, string source)
    {
        _save.SetLocation(location);
        _save.SetSource(source);
        Cache(loots);
    }

    public void Cache(LootData loot, Location location, string source) => Cache([loot], location, source);
    public void Cache(LootData loot) => Cache([loot]);

    public void Cache(IEnumerable<LootData> loots)
    {
        _save.Cache(loots);
        _save.Save();
    }

    public List<LootData> Loot() => Grant(Take());

    /// <summary>The same before the player's eyes.</summary>
    public List<LootData> LootEffect()
    {
        var waiting = Take();
        return waiting.Count == 0 ? [] : _soLootShow.Loot(waiting, _save.Location, _save.Source, isMask: true, grant: Grant);
    }

    /// <summary>Rewards leave the store before they are granted, so that none can come twice.</summary>
    List<LootData> Take()
    {
        if (!IsLoot) return [];
        _save.Merge();
        List<LootData> waiting = [.. _save.Data];
        _save.Data.Clear();
        _save.Dirty();
        return waiting;
    }

    /// <summary>One that can't be granted is set aside and keeps none of the others back.</summary>
    List<LootData> Grant(List<LootData> waiting)
    {
        var received = new List<LootData>();
        waiting.RemoveAll(loot =>
        {
            try
            {
                received.AddRange(_soLootSaveFactory.Loot(loot, _save.Location, _save.Source));
                return false;
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[SOLootCache] {loot.Type} \"{loot.Content}\" can't be granted");
                _save.Aside.Add(loot);
                return true;
            }
        });
        if (waiting.Count > 0 || received.Count > 0) _soLootSaveFactory.SaveDirty();
        return received;
    }
}
