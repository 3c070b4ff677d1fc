/*
 * Names the spots from which advertisements are asked for, and makes these names differ by theme
 * in one game mode. The Show methods for rewards and interstitials take such a placement, log its
 * Location and send it along with their events.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

#pragma warning disable IDE1006 // Whoever counts advertisements knows the places by these names.

/// <summary>The places in the game that ask for advertisements: R for those that earn something, I for those that come by themselves.</summary>
public static class AdLocation
{
    /// <summary>
    /// Each nameof makes the location text equal to the field's name, so renaming a field also
    /// changes what is logged and reported.
    /// </summary>
    public static readonly AdPlacement
        R_UnlockChest = new(nameof(R_UnlockChest)), R_Stranger = new(nameof(R_Stranger)), R_Gem = new(nameof(R_Gem)), I_Auto = new(nameof(I_Auto)),
        R_MagicOrb = new(nameof(R_MagicOrb)), R_SpecialEvent = new(nameof(R_SpecialEvent)), R_BazaarReset = new(nameof(R_BazaarReset)),
        R_ShopPuzzleBox = new(nameof(R_ShopPuzzleBox)), R_AdsElixir = new(nameof(R_AdsElixir)), R_ShopGearBox = new(nameof(R_ShopGearBox)),
        R_ClaimDailyRewardRussia = new(nameof(R_ClaimDailyRewardRussia)), R_MiningTool = new(nameof(R_MiningTool)), R_MoreBuffAdventure = new(nameof(R_MoreBuffAdventure)),
        R_SkipStageAdventure = new(nameof(R_SkipStageAdventure)), R_TicketBossRaid = new(nameof(R_TicketBossRaid)), R_AutomateAdsElixir = new(nameof(R_AutomateAdsElixir)),
        R_Offline = new(nameof(R_Offline)), R_Boost = new(nameof(R_Boost)), I_Chest = new(nameof(I_Chest)), I_Auto_Event = new(nameof(I_Auto_Event)), I_Minimize_App = new(nameof(I_Minimize_App));
}

/// <summary>Tells the side villages' advertisements apart.</summary>
public static class AdPlacementExtensions
{
    /// <summary>
    /// In Universe mode the theme is appended, so R_Gem with a theme that prints as 3 becomes
    /// "R_Gem3"; a second call would append it again.
    /// </summary>
    public static AdPlacement ToAdPlacement(this AdPlacement placement) =>
        DataManager.Live.Local.Mode == GameMode.Universe ? new($"{placement.Location}{DataManager.Save.Theme}") : placement;
}
