namespace Brindlemoor.Game;

/// <summary>The root of a village's interface.</summary>
public abstract class MainScene : GameScene
{
    readonly TickData _look = new(Segment.RealtimeUpdate, 30);
    PriorityAction? _welcome;

    protected GameConfig GameConfig { get; private set; } = null!;

    public override void Init()
    {
        base.Init();
        GameConfig = DataManager.Live.Config;
        DataManager.Live.Local.SetFirstLoading(false);
    }

    public override void Exit()
    {
        base.Exit();
        _look.UnRegister();
    }

    /// <summary>Shows what the village made alone: now, and whenever the machine has slept with the game open.</summary>
    protected void Welcome<V>() where V : UIView
    {
        _look.Action = () =>
        {
            if (DataManager.Save.Offline.IsReward && !IsWaiting(_welcome)) _welcome = AddViewAction<V>(Priority.Reward);
        };
        _look.Action();
        _look.Register();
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
        Welcome<UIOfflineUniverse>();
    }
}

/// <summary>Where there are fights. Their numbers, arrows and names lie above the fighters, but never on a window.</summary>
public abstract class FightScene : GameScene
{
    const int AboveFight = 50;

    public override void Init()
    {
        base.Init();
        Object.Get<Canvas>()!.Order = AboveFight;
    }
}

/// <summary>The root of the raids' interface.</summary>
public sealed class BossRaidScene : FightScene
{
    public override void Enter()
    {
        base.Enter();
        Show<UIBossRaidMainBattle>()?.SetActiveSetting(false);
        Show<UIBossRaidMain>();
    }
}

/// <summary>The root of the interface of the battles along the road.</summary>
public sealed class BattleScene : FightScene;
