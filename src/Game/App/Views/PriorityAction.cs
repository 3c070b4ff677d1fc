namespace Brindlemoor.Game;

/// <summary>Who comes first among all that want the player's whole attention. Higher runs earlier.</summary>
public enum Priority
{
    Tutorial = -1, Default = 0, Package = 1, Feature = 3, GoldenBoost = 4, Reward = 6, NewBattlePassUnlock = 8, DailyRewardTutGarden = 9,
    InfoEvent = 10, FeatureInfoEvent = 11, EndEvent = 12, DailyReward = 13, TutorialHeroGardenEnd = 14, TutorialHeroGarden = 15,
    FeatureHeroGarden = 16, TutorialPuzzle = 17, FeaturePuzzle = 18, NewPuzzle = 19, NewBattlePass = 20, AfterCamera = 98, Camera = 99,
    NextMap = 100, Recovery = 101,
}

/// <summary>
/// Something that waits until no popup is open. It keeps all others waiting until somebody says that it is done.
/// </summary>
public sealed class PriorityAction(Priority priority, Action action)
{
    /// <summary>The view whose next hiding ends the action; none while it hasn't run.</summary>
    internal Type? _hides;

    public Priority Priority { get; } = priority;
    public Action Action { get; set; } = action;

    public void Done() => GameScene.Instance?.Done(this);
    public void Remove() => GameScene.Instance?.RemoveAction(this);
}
