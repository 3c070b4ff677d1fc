namespace Brindlemoor.Game;

/// <summary>Which reports of spent and opened things a goal counts.</summary>
static class GoalReports
{
    /// <summary>Any chest, or the kind that was opened.</summary>
    public static bool IsChest(object? goal, LootData opened) =>
        goal is OpenChestData asked && (asked.Type == ChestType.None || opened.Data is ChestData chest && chest.Type == asked.Type || opened.Data is ChestAutomateData other && other.Type == asked.Type);

    /// <summary>Any puzzle box, or the one that was opened.</summary>
    public static bool IsBox(object? goal, LootData opened) =>
        goal is OpenPuzzleBoxData asked && (asked.Id == -1 || opened.Data is PuzzleBoxData box && box.Id == asked.Id);

    public static bool IsMaterial(object? goal, LootData done) =>
        goal is LootData { Data: MaterialData asked } && done.Data is MaterialData material && material.Type == asked.Type;

    public static bool IsTicket(object? goal, LootData done) =>
        goal is LootData { Data: BattleTicketData asked } && done.Data is BattleTicketData ticket && ticket.Type == asked.Type;

    public static bool IsMode(object? goal, GameModeRequireData done) =>
        goal is GameModeRequireData asked && (asked.Mode == GameMode.None || asked.Mode == done.Mode);

    public static bool IsRank(object? goal, MissionEventRankData done) => goal is MissionEventRankData asked && asked.Rank == done.Rank;
}
