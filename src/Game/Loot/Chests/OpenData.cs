/// <summary>Marks the views that open chests and boxes: the reward goes on when they close.</summary>
public interface IOpenView;

/// <summary>A chest and all that the player was given.</summary>
/// <param name="IsOfFeast">The list that follows celebrates all of it, so only what is special has a card.</param>
public sealed record ChestOpenData(ChestData Chest, List<LootData> Loot, bool IsOfFeast = false);

public sealed record ChestOpenAutomateData(ChestAutomateData Chest, List<LootData> Loot);

/// <param name="IsAmongOthers">Other boxes came with it, and one list tells of all.</param>
public sealed record GearBoxOpenData(GearBoxData Box, List<LootData> Loot, bool IsAmongOthers = false);

public sealed record SkinBoxOpenData(SkinBoxData Box, List<LootData> Loot);

/// <summary>A box of the picture puzzle and its fragments.</summary>
public sealed record PuzzleBoxOpenData(PuzzleBoxData Box, List<LootData> Loot);
