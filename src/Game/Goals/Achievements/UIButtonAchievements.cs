/*
 * Opens the collections at their event page when tapped, and announces the feature. Build makes
 * the button with its red dot; OnStarted asks the manager whether collections are enabled, and
 * OnDestroyed ends the announcement.
 */
namespace Brindlemoor.Game;

/// <summary>Leads to the collections, once there are any.</summary>
public sealed class UIButtonAchievements : UIButtonItem
{
    SOAchievementsManager _soAchievementsManager = null!;
    Event _evtAchievementsUnlock = null!;
    readonly Announcement _announcement;

    public UIButtonAchievements() => _announcement = new(this, "ACHIEVEMENTS", FeatureUnlockType.achievement);

    public static UIButtonItem Build()
    {
        var button = new UIButtonAchievements();
        Kit.Side(button, "FeatureUnlockIcon/ACHIEVEMENTS", "Menu/ACHIEVEMENTS").Object.Badged(Badges.Achievements);
        return button;
    }

    public override void OnClick() => GameScene.Instance?.Show<UIAchievements>(AchievementsStatus.Event);

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(_soAchievementsManager.Enable);
        // Already unlocked, the announcement is queued at once; otherwise the unlock event queues
        // it later, while the button lives on hidden.
        if (_soAchievementsManager.Enable) _announcement.Queue();
        else Lasting.Hear(_evtAchievementsUnlock, () => _announcement.Queue());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _announcement.End();
    }
}
