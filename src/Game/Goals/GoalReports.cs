namespace Brindlemoor.Game;

/// <summary>Which deeds a goal counts.</summary>
static class GoalReports
{
    /// <summary>Goals that name nothing more than a kind count every deed of it.</summary>
    public static bool IsMeant(RequireData goal, RequireType type, object? what) => goal.Type == type && (type, goal.Data) switch
    {
        // Only the campaign and the main village count, unless a list leaves out what it was done with.
        (RequireType.WinBattle, _) => what is null or BattleType.Campaign,
        (RequireType.LevelUpAnyHero, _) => what is null or GameMode.Normal,
        (RequireType.OpenPuzzleBox, OpenPuzzleBoxData asked) => what is PuzzleBoxData box && box.Id >= asked.Id,
        (_, OpenPuzzleBoxData asked) => asked.Id == -1 || what is PuzzleBoxData box && box.Id == asked.Id,
        (_, OpenChestData asked) => asked.Type == ChestType.None || what is ChestData chest && chest.Type == asked.Type || what is ChestAutomateData other && other.Type == asked.Type,
        (_, GameModeRequireData asked) => asked.Mode == GameMode.None || what is GameMode mode && mode == asked.Mode,
        (_, MissionEventRankData asked) => what is int rank && rank == asked.Rank,
        (_, UpgradeConstructionTypeData asked) => what is ConstructionType building && building == asked.TypeConstruction,
        (_, LootData asked) => IsSame(asked.Data, what),
        _ => true,
    };

    static bool IsSame(BaseLootData? asked, object? what) => (asked, what) switch
    {
        (MaterialData good, MaterialData done) => good.Type == done.Type,
        (MaterialMinuteData good, MaterialData done) => good.Type == done.Type,
        (BattleTicketData ticket, BattleTicketData done) => ticket.Type == done.Type,
        (MiningToolData tool, MiningToolData done) => tool.Type == done.Type,
        (TimeMachineData, TimeMachineData) or (AutoHeroFragmentData, AutoHeroFragmentData) => true,
        _ => false,
    };
}
