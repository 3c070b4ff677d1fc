namespace Brindlemoor.Game;

// The ways to goals.
static partial class Constant
{
    /// <summary>Whether the way to a goal closes the open window.</summary>
    public static bool IsHideCurrentView(RequireType type) => type is not (RequireType.UpgradeHero or RequireType.SpeedIdle
        or RequireType.MilestoneEvent or RequireType.Login or RequireType.Ads);
}
