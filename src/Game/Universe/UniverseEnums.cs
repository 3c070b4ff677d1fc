namespace Brindlemoor.Game;

/// <summary>The wheel of each side village.</summary>
public enum SlotMachineType
{
    Autumn = 0, Forge = 1, SkyIsland = 2, Sea = 3, Forest = 4, Wish = 5,
}

/// <summary>How often something can be taken.</summary>
public enum LimitedType
{
    Unlimited = 0, Daily = 1, Event = 2,
}
