/// <summary>Marks the views that open chests and boxes: the reward goes on when they close.</summary>
public interface IOpenView;

/// <summary>A chest and all that the player was given.</summary>
public sealed record ChestOpenData(ChestData Chest, List<LootData> Loot);

public sealed record ChestOpenAutomateData(ChestAutomateData Chest, List<LootData> Loot);

public sealed record GearBoxOpenData(GearBoxData Box, List<LootData> Loot);

public sealed record SkinBoxOpenData(SkinBoxData Box, List<LootData> Loot);

/// <summary>A box of the picture puzzle and its fragments.</summary>
public sealed record PuzzleBoxOpenData(PuzzleBoxData Box, List<LootData> Loot);
