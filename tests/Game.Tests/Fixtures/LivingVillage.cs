using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A village on the road where everything is built and so many people live, who have no work yet.</summary>
sealed class LivingVillage : IDisposable
{
    /// <summary>As many people or more expect a storm.</summary>
    const int Crowd = 14;

    readonly TempFolder _folder = new();
    GameRun _run;

    public LivingVillage(int villagers, int map = 0)
    {
        _run = Open();
        if (map > 0) MoveOn(map);
        SettledVillage.Settle(villagers, seconds => _run.Run(seconds, 0.05));
        if (villagers < Crowd) ClearTheSky();
        TakeRewards();
    }

    public GameRun Run => _run;
    public static DatasaveManager Save => DataManager.Save;
    public static SOConstruction Buildings => SOConstruction.Instance!;
    public static IReadOnlyList<WorkerActor> Villagers => Assets.Get<SOWorker>().All;

    public static T Get<T>(ConstructionType type) where T : BaseConstruction => (T)Buildings.GetOnly(type)!;

    /// <summary>Lets the clock go on to a time of day.</summary>
    public void RunTo(int hour, int minute = 0) =>
        _run.RunUntil(() => Save.TimeModel.Model is { } now && now.Hour == hour && now.Minute >= minute, 1000);

    /// <summary>The power goes, and the player comes back.</summary>
    public void Restart()
    {
        _run.Kill();
        _run = Open();
    }

    public void Dispose()
    {
        _run.Dispose();
        _folder.Dispose();
    }

    GameRun Open()
    {
        var run = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        run.Run(0.5);
        return run;
    }

    /// <summary>All beds are taken at once, which would bring the first storm. It comes tomorrow.</summary>
    static void ClearTheSky()
    {
        var storms = Assets.Get<SOTemperatureSnowStorm>();
        storms.Exit();
        Save.Temperature.CloseSnowStorm(24 * 3600);
        storms.Enter();
    }

    /// <summary>Much of what the tasks ask for stands already, and more comes with every meal. A reward that waits would keep the village from asking anything else.</summary>
    static void TakeRewards()
    {
        var tasks = Save.MissionNormal;
        while (tasks.Top.FindIndex(index => tasks.List[index].State == MissionState.Complete || ComesWithTime(index)) is >= 0 and var place) tasks.Received(tasks.Top[place]);
        tasks.IsHaveAutoClaimReward = false;
        Save.Loot.Clear();
    }

    /// <summary>The road is still long, and he hasn't been shown his tasks: no reward calls him, and no farewell.</summary>
    public static void ForgetTasks()
    {
        Save.MissionNormal.Clear();
        Save.MissionNormal.Fix();
        Save.Tutorial.Complete.Remove(Lesson.FirstTask);
    }

    static bool ComesWithTime(int task) =>
        Save.MissionNormal.Table!.Data[task].Mission.Type is RequireType.Serve or RequireType.Sunrise or RequireType.Loot or RequireType.Consume or RequireType.Accumulate;

    void MoveOn(int map)
    {
        Save.ChangeMap(map);
        // He arrived long ago and has been welcomed.
        Save.MapNormal.OnCheckin();
        Save.MapNormal.ReceiveRewardStartMap();
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
        _run.Run(0.5);
    }
}
