namespace Brindlemoor.Game;

/// <summary>Keeps a sentence that announces a scene true: while scenes are skipped, its label has another.</summary>
sealed class AdWords(string withScene, string without) : MonoEntity
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GameChangeRemoveAd, Check);
        Check();
    }

    void Check() => Get<LocalisedLabel>()!.Key = DataManager.Save.Ad.IsShowReward ? withScene : without;
}
