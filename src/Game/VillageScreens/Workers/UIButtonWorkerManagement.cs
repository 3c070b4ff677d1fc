/*
 * Opens the villagers' window, moves two lessons on and queues the announcement of outfits when
 * its time has come. OnStarted registers the lessons' pointers and either queues the announcement
 * at once or waits for the view of new outfits to close. OnDestroyed ends the announcement.
 */
namespace Brindlemoor.Game;

/// <summary>Leads to the villagers, and announces once that the player can dress them.</summary>
public sealed class UIButtonWorkerManagement : UIButtonItem
{
    /// <summary>From the fourth village on everybody may.</summary>
    const int LastMapWithout = 2;

    static readonly int[] Lessons = [Lesson.ThePeople, Lesson.PeopleAgain];

    Event<UIView> _evtHideView = null!;
    readonly Announcement _announcement;

    /// <summary>
    /// Made here because it needs the button itself, which a field's initialiser can't name.
    /// </summary>
    public UIButtonWorkerManagement() => _announcement = new(this, "VILLAGER", FeatureUnlockType.Villager);

    public static UIButtonItem Build()
    {
        var button = new UIButtonWorkerManagement();
        Kit.Side(button, "FeatureUnlockIcon/VILLAGER", "Workers/Title").Object.Badged(Badges.Villagers).Badged(Badges.Fainted);
        return button;
    }

    public override void OnClick()
    {
        GameScene.Instance?.Show<UIWorkerManagement>();
        var lessons = TutorialManager.Instance;
        // One tap serves both lessons.
        foreach (var lesson in Lessons) lessons.Next(lesson, 1);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var lesson in Lessons) TutorialManager.Instance.RegisterInit(lesson, Raycast);
        // If the window is open already when the lesson begins, nobody needs to tap, and the step
        // is passed at once.
        TutorialManager.Instance.RegisterInit(Lesson.PeopleAgain, static () =>
        {
            if (GameScene.Instance is { } scene && scene.IsShow<UIWorkerManagement>()) TutorialManager.Instance.Next(Lesson.PeopleAgain, 1);
        });
        if (DataManager.Live.Local.Mode != GameMode.Normal || _announcement.IsKnown) return;
        // An outfit owned or a map number of 3 or more is enough; with 2 and no outfit it waits
        // for OnHideView.
        if (DataManager.Save.SkinVillager.HasSkin || DataManager.Save.MapNormal.Id > LastMapWithout) _announcement.Queue();
        else Hear(_evtHideView, OnHideView);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _announcement.End();
    }

    void Raycast() => Manager.UI?.PointAt(Object);

    /// <summary>The first outfits have been looked at.</summary>
    void OnHideView(UIView view)
    {
        // The event tells of any view that closes, so the others are passed over.
        if (view is UINewSkinVillager) _announcement.Queue();
    }
}
