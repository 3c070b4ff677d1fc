namespace Brindlemoor.Game;

/// <summary>A villager and the building that takes or loses it.</summary>
public readonly record struct InviteConstructionData(int IdConstruction, int IdWorker);

/// <summary>A hero who comes to or leaves a place of the line-up.</summary>
public readonly record struct ChangeHeroLocationData(bool Add, int Location, int HeroId);

/// <summary>Something done that feeds contests: the kind, and a number or what it was done with.</summary>
public readonly record struct MissionStackEventData(MissionStackType MissionStackType, object Data);

/// <summary>A task of the season that is complete.</summary>
public readonly record struct BattlePassMissionData(int Index, BattlePassTaskType Type);

/// <summary>Crystals of the moon shrine that come or go.</summary>
public readonly record struct MoonPriestessChangeData(MoonPriestessSlotData Data, ChangeType Type);

/// <summary>Whether something was taken or given.</summary>
public enum ChangeType
{
    Subtract = 0, Increase = 1,
}
