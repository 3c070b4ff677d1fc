namespace Brindlemoor.Game;

/// <summary>What a hero is good at in the village.</summary>
public enum Job
{
    None = -1, Chef = 0, Miner = 1, Farmer = 2, Blacksmith = 3, Hunter = 4, Furnace = 5, Doctor = 6, GlobalProfit = 7,
    GlobalSpeed = 8, Garden = 9, Fighting = 10,
}
