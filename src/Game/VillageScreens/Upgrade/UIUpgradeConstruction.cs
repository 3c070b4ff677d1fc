/// <summary>
/// The screen on which the player improves a building. Each kind of building names a body, which holds everything on it; the
/// body is exchanged when the next building wants another one.
/// </summary>
public sealed class UIUpgradeConstruction : UIView<UIUpgradeConstruction>, IConstructionScreen
{
    /// <summary>Lessons that can begin when the player looks at the village again; of those that may, the first does.</summary>
    static readonly int[] _hideInitTutorial = [
        Lesson.WatchSawyer, Lesson.PotFills, Lesson.Tasks, Lesson.HeroesOpen, Lesson.StallsOpen, Lesson.BuyerWalks,
        Lesson.LunchInAsh, Lesson.LuckyBellows, Lesson.BalloonQueue, Lesson.Weathercock, Lesson.SeaPotatoes,
        Lesson.FishingWheel, Lesson.OldHexwoodStalls, Lesson.OldHexwoodWheelTalk, Lesson.StarWheel, Lesson.BalloonLands,
    ];

    SOCameraFocusConstruction focusConstruction = null!;
    BaseConstruction? _construction;
    SceneObject? _upgradeConstruction;
    string _resource = "";

    /// <summary>The building that it shows.</summary>
    public BaseConstruction Construction => _construction!;

    protected override UIUpgradeConstruction Main => this;

    public override void Show(object? data)
    {
        if (data is not BaseConstruction construction || construction == null) return;
        // Whoever goes on to another building leaves the former one first.
        if (IsShow) Exit();
        _construction = construction;
        var resource = construction.UpgradeTier is { } tier ? tier.Resource : "Normal";
        if (resource != _resource) Exchange(resource);
        base.Show(data);
    }

    public override void Hide()
    {
        if (!IsShow) return;
        base.Hide();
        focusConstruction.Release(BeginLessons);
    }

    void Exchange(string resource)
    {
        if (Templates.Find("UI/UpgradeConstruction/" + resource) is not { } template) return;
        ClearItem();
        IsInit = false;
        // The old body must not be found when the parts of the new one are collected.
        if (_upgradeConstruction != null)
        {
            _upgradeConstruction.SetParent(Object.Parent);
            Pool.Shared.Despawn(_upgradeConstruction);
        }
        _upgradeConstruction = Pool.Shared.Spawn(template, _content);
        _resource = resource;
    }

    /// <summary>A lesson that ended with this screen has taken the village away from the player. Unless the next one begins, he gets it back.</summary>
    static void BeginLessons()
    {
        var lessons = TutorialManager.Instance;
        foreach (var lesson in _hideInitTutorial) lessons.Init(lesson);
        if (lessons.Save.CurTut != 0) return;
        GestureManager.Instance.Enable(true);
        if (Manager.UI is { LockType: LockType.Transparent } overlay) overlay.HideLock();
    }

    [Template("Views/UIUpgradeConstruction")]
    static SceneObject Build() => Kit.Moving(Kit.View(new UIUpgradeConstruction { _isIncludeActive = true, _isEnterReloadData = true, Mask = MaskType.None }))
        .With(new UIHideViewWhenShowPopup());
}
