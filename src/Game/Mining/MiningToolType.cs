namespace Brindlemoor.Game;

/// <summary>Tools of the mine.</summary>
public enum MiningToolType
{
    Pickaxe = 0, Drill = 1, Bomb = 2,
}
