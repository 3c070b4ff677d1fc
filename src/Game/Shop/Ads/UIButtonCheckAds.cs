namespace Brindlemoor.Game;

/// <summary>Has a button say whether a scene comes first, or that there is none just now.</summary>
public sealed class UIButtonCheckAds : MonoEntity
{
    internal SceneObject[] objAds = [], objFree = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GameChangeRemoveAd, Check);
        Check();
    }

    void Check()
    {
        var isScene = DataManager.Save.Ad.IsShowReward;
        foreach (var part in objAds) part.Active = isScene;
        foreach (var part in objFree) part.Active = !isScene;
    }
}
