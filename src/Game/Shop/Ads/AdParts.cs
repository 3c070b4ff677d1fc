namespace Brindlemoor.Game;

/// <summary>What villages list for advertisements and the boost that they earn.</summary>
static class AdParts
{
    public static SOEntity[] Compose() =>
    [
        SceneList.Of<SOBoostManager>(SceneList.Of<SOBoostClampDuration>(SceneList.Of<SOBoostConfigClampDuration>(), SceneList.Of<SOBoostRemoteClampDuration>()),
            SceneList.Of<SOBoostDuration>(), SceneList.Of<SOBoostReward>()),
        // The rules of the server come last: where they hold, they switch the others off.
        SceneList.Of<SOAdManager>([.. Quiet(), SceneList.Of<SOAdAutoInter>(), SceneList.Of<SOAdAutoInterTier3>(), SceneList.Of<SOAdInterAutoOcean>()]),
    ];

    /// <summary>Days without scenes, and what comes on top of them. The shop is open between fights too.</summary>
    public static SOEntity[] Quiet() => [SceneList.Of<SOAdRemove>(), SceneList.Of<SOAdRemoveFirstReward>(), SceneList.Of<SOAdRemoveInterReward>()];
}

/// <summary>When advertisements come by themselves, and until when the player has none.</summary>
public sealed class SOAdManager : SOManager;
