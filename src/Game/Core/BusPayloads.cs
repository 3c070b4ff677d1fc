namespace Brindlemoor.Game;

/// <summary>A villager and the building that takes or loses it.</summary>
public readonly record struct InviteConstructionData(int IdConstruction, int IdWorker);

/// <summary>A hero who comes to or leaves a place of the line-up.</summary>
public readonly record struct ChangeHeroLocationData(bool Add, int Location, int HeroId);

/// <summary>Whether something was taken or given.</summary>
public enum ChangeType
{
    Subtract = 0, Increase = 1,
}
