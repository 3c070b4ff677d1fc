namespace Brindlemoor.Game;

/// <summary>What villages list for advertisements and the boost that they earn.</summary>
static class AdParts
{
    public static SOEntity[] Compose() =>
    [
        SceneList.Of<SOBoostManager>(SceneList.Of<SOBoostClampDuration>(SceneList.Of<SOBoostConfigClampDuration>(), SceneList.Of<SOBoostRemoteClampDuration>()), SceneList.Of<SOBoostDuration>(), SceneList.Of<SOBoostReward>()),
        // The rules of the server come last: where they hold, they switch the others off.
        SceneList.Of<SOAdManager>(SceneList.Of<SOAdRemove>(), SceneList.Of<SOAdRemoveFirstReward>(), SceneList.Of<SOAdRemoveInterReward>(),
            SceneList.Of<SOAdAutoInter>(), SceneList.Of<SOAdAutoInterTier3>(), SceneList.Of<SOAdInterAutoOcean>()),
    ];
}

/// <summary>When advertisements come by themselves, and until when the player has none.</summary>
public sealed class SOAdManager : SOManager;
