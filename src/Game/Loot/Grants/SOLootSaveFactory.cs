namespace Brindlemoor.Game;

/// <summary>Something that the player was given: what, why and from whom.</summary>
public sealed record EventLootData(IReadOnlyList<LootData> Result, Location Location, string Source);

/// <summary>An opened box of the picture puzzle and what was in it.</summary>
public sealed record EventLootPuzzleBoxData(PuzzleBoxData PuzzleBox, IReadOnlyList<PuzzleFragmentData> Fragments);

/// <summary>
/// Gives the player what every reward of the game consists of, without showing it. Each kind has an object of its own that
/// knows where it goes. What they change is written at the end of the frame, all together.
/// </summary>
public sealed partial class SOLootSaveFactory : SOManager
{
    static readonly RunStatic<SOLootSaveFactory?> Current = new();

    readonly Dictionary<LootType, SOLootSaveBase> _dicLoot = [];

    /// <summary>For those who know no scene; none between scenes.</summary>
    public static SOLootSaveFactory? Instance => Current.Value;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    protected override void InitData()
    {
        base.InitData();
        _dicLoot.Clear();
        foreach (var kind in GetTypes<SOLootSaveBase>()) _dicLoot.Add(kind.Type, kind);
    }

    /// <summary>
    /// Answers what was received: the contents of chests, the heroes whom chance chose. Whoever doesn't write the save himself
    /// afterwards has it written.
    /// </summary>
    public List<LootData> Loot(IEnumerable<LootData> loots, Location location, string source, bool isDirty)
    {
        var received = new List<LootData>();
        foreach (var loot in loots.ToArray()) received.AddRange(Loot(loot, location, source));
        if (isDirty) SaveDirty();
        return received;
    }

    /// <summary>Kinds that features apply by themselves give nothing here.</summary>
    public List<LootData> Loot(LootData loot, Location location, string source) =>
        _dicLoot.TryGetValue(loot.Type, out var kind) ? kind.Loot(loot, location, source) : [];

    public void SaveDirty() => DataManager.Save.SaveDirty();
}

/// <summary>Groups what rewards need in a scene.</summary>
public sealed class SOLootManager : SOManager;
