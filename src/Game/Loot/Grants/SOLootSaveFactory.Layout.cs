namespace Brindlemoor.Game;

partial class SOLootSaveFactory
{
    /// <summary>The factory with all kinds, for the list of a scene.</summary>
    internal static SOLootSaveFactory Compose() => SceneList.Of<SOLootSaveFactory>(
        SceneList.Of<SOLootSaveMaterial>(), SceneList.Of<SOLootSaveMaterialFix>(), SceneList.Of<SOLootSaveMaterialMinute>(),
        SceneList.Of<SOLootSaveRandomMaterialMinute>(), SceneList.Of<SOLootSaveStat>(), SceneList.Of<SOLootSaveTimeMachine>(),
        SceneList.Of<SOLootSaveTimeTicket>(), SceneList.Of<SOLootSaveBattleTicket>(), SceneList.Of<SOLootSaveMining>(),
        SceneList.Of<SOLootSaveBattlePassPoint>(), SceneList.Of<SOLootSaveSoarToNewHeight>(), SceneList.Of<SOLootSaveCityRacePoint>(),
        SceneList.Of<SOLootSaveReduceCostSM>(), SceneList.Of<SOLootSaveHeroFragment>(), SceneList.Of<SOLootSaveAutoHeroFragment>(),
        SceneList.Of<SOLootSaveConstructionFragment>(), SceneList.Of<SOLootSaveSkillFragment>(), SceneList.Of<SOLootSaveRandomSkillFragment>(),
        SceneList.Of<SOLootSaveGear>(), SceneList.Of<SOLootSaveGearRandom>(), SceneList.Of<SOLootSaveSkinHero>(),
        SceneList.Of<SOLootSaveSkinVillager>(), SceneList.Of<SOLootSaveFrameAvatar>(), SceneList.Of<SOLootSaveChest>(),
        SceneList.Of<SOLootSaveGearBox>(), SceneList.Of<SOLootSaveSkinBox>(), SceneList.Of<SOLootSaveChestAutomate>(),
        SceneList.Of<SOLootSavePuzzlePice>(), SceneList.Of<SOLootSavePuzzleFragment>(), SceneList.Of<SOLootSavePuzzleFragmentRandom>(),
        SceneList.Of<SOLootSavePuzzleBox>(), SceneList.Of<SOLootSaveMoonPriestess>(), SceneList.Of<SOLootSaveMoonPriestessMixed>(),
        SceneList.Of<SOLootSaveMoonPriestessRandom>(), SceneList.Of<SOLootSaveMoonPriestessGhost>(),
        SceneList.Of<SOConditionGacha>(SceneList.Of<SOConditionConstruction>(), SceneList.Of<SOConditionUpgradeMachineConstruction>()));
}
