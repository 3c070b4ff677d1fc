namespace Brindlemoor.Game;

/// <summary>Rules that are part of the game rather than of its tuning.</summary>
public static partial class Constant
{
    public static int GetBattleTicketMaximum(BattleType type) => type switch
    {
        BattleType.Campaign => 10,
        BattleType.BossRaid => 2,
        BattleType.Arena => 5,
        _ => 1,
    };
}
