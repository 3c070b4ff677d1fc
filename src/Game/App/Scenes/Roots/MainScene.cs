namespace Brindlemoor.Game;

/// <summary>The root of a village's interface.</summary>
public abstract class MainScene : GameScene
{
    protected GameConfig GameConfig { get; private set; } = null!;

    public override void Init()
    {
        base.Init();
        GameConfig = DataManager.Live.Config;
    }

    /// <summary>The camera shows the village before anything else does.</summary>
    protected static void CheckCamera() => SOCameraFirstGame.Instance?.RegisterPlay();
}

/// <summary>The root of a side village's interface.</summary>
public sealed class UniverseScene : MainScene
{
    public override void Enter()
    {
        base.Enter();
        CheckCamera();
        DataManager.Live.Local.SetSceneName("Universe");
        if (DataManager.Save.Offline.IsReward) AddViewAction<UIOfflineUniverse>(Priority.Reward);
    }
}

/// <summary>The root of the interface of the battles along the road.</summary>
public sealed class BattleScene : GameScene;
