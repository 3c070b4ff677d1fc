namespace Brindlemoor.Game;

/// <summary>The way from the villagers to their outfits: open once they are announced, and always after the fourth village.</summary>
public sealed class UIVillageWorkerPanel : MonoEngine<UIWorkerManagement>
{
    const int LastMapWithout = 3;

    public override void Init(UIWorkerManagement data) { }

    public override void Enter() => Object.Active = DataManager.Live.Local.Mode == GameMode.Normal
        && (DataManager.Save.MapNormal.Id > LastMapWithout || DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Villager));

    public static void ShowSkinVillager()
    {
        GameScene.Instance?.Hide<UIWorkerManagement>();
        GameScene.Instance?.Show<UICollectSkinVillage>();
    }
}
