namespace Brindlemoor.Game;

/// <summary>What brings gear now to somebody for whom there is none: a box that waits, else the next battle.</summary>
readonly record struct GearWay(string Text, Action Go)
{
    /// <summary>None where neither can be reached.</summary>
    public static GearWay? Next => UIShopGearBoxItem.IsAnyFree ? new(Localisation.Get("Gear/ToBox"), UIShopGearBox.Open)
        : GearText.NextBattle is not null && Scenes.Active.Name == SceneNames.Normal && DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign)
            ? new(Localisation.Get("Gear/ToBattle", DataManager.Save.BattleMap.Map + 1, DataManager.Save.BattleMap.Level + 1), UISelectMap.Open)
            : null;
}
