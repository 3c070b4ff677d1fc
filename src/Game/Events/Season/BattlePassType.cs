namespace Brindlemoor.Game;

/// <summary>Paid tracks of the season.</summary>
public enum BattlePassType
{
    None = -1, Premium = 0, Seriority = 1, Both = 2,
}
