using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>
/// Gives the lessons that begin by themselves, one at a time and while nothing else is open, and hands the village back
/// afterwards. A lesson that shows nothing to tap is over after a while, whatever it waits for.
/// </summary>
public sealed class SOLessons : SOEntity
{
    /// <summary>Seconds without anything to tap: looking on takes a while, darkness is a fault.</summary>
    const float Patience = 30, PatienceInTheDark = 3;
    /// <summary>What is only looked at has to be over before that patience is.</summary>
    internal const float LongestLook = Patience - 5;
    /// <summary>For looks that end with what is said, in seconds.</summary>
    internal const float LongEnough = 100;
    /// <summary>After a lesson the next one may follow, or a screen close by itself.</summary>
    const float Moment = 0.5f;
    /// <summary>Seconds since the last touch or window: whoever is on his way to something goes there first.</summary>
    const float Rest = 6;
    /// <summary>The same for what follows from the last lesson, or while the clock stands for it.</summary>
    const float ShortRest = 2.5f;
    /// <summary>Seconds for which the clock stands before even somebody who goes from one window to the next hears why.</summary>
    const float LongStand = 15;
    /// <summary>Seconds for which the mouse lies still: whoever moves it is about to click on something.</summary>
    const float Still = 0.6f;
    /// <summary>Seconds for which a lesson lets the player take a reward that lies before him.</summary>
    const float Claimable = 10;

    Event _evtCompleteEnterCamera = null!;
    Event<UIView> _evtHideView = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    readonly TickData _tick = new(Segment.Update, 0.25f);
    SOTimeTutorial _soTimeTutorial = null!;
    PriorityAction? _turn;
    string _hint = "";
    float _idle, _free, _stands;
    double _touched, _claimableAt;
    bool _wasLed, _hasCamera;
    /// <summary>Somebody was announced: whoever has closed his window for that waits for nothing else.</summary>
    bool _isAnnounced;

    static TutorialManager Lessons => TutorialManager.Instance;

    /// <summary>Before anybody asks what was had.</summary>
    public override void Init()
    {
        base.Init();
        if (TutorialManager.AreTaught) TakeBack();
    }

    public override void Enter()
    {
        base.Enter();
        if (!TutorialManager.AreTaught) return;
        _tick.Action = Look;
        _tick.Register();
        Hear(_evtCompleteEnterCamera, OnArrive);
        Hear(Input.FingerUp, OnTouch);
        Hear(_evtHideView, OnClosed);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        (_turn, _idle, _free, _stands, _touched, _claimableAt, _wasLed, _hasCamera, _isAnnounced, _hint) = (null, 0, 0, 0, 0, 0, false, false, false, "");
    }

    /// <summary>
    /// Lessons counted as had before they were given. Nobody has had those about features that aren't there, or about battles
    /// that were never announced.
    /// </summary>
    static void TakeBack()
    {
        var (save, had) = (DataManager.Save, DataManager.Save.Tutorial);
        var isBattleNews = had.Has(Lesson.FirstBattle) && save.BattleMap is { Map: 0, Level: 0 } && !save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign);
        if (had.Complete.RemoveAll(lesson => LessonOrder.Rules.TryGetValue(lesson, out var rule)
            && (!Features.IsBuilt(rule.Feature) || isBattleNews && rule.Feature == Feature.Campaign)) > 0) had.Dirty();
    }

    void OnTouch(Finger finger) => _touched = Time.Now;

    /// <summary>With its window goes what was shown there.</summary>
    static void OnClosed(UIView view)
    {
        if (view.IsPopup && Lessons.IsOffering) Lessons.Skip();
    }

    void OnArrive()
    {
        // Only now: in the middle of the game its road leads on from the list of tasks.
        GameScene.Instance?.AddActionTutorial(Lesson.ToTheCottage, Priority.Tutorial);
        Offer();
    }

    void Look()
    {
        if (Lessons.Save.CurTut != 0 || !LessonRoads.IsRewardWaiting) _claimableAt = Time.Now;
        if (Lessons.Save.CurTut != 0)
        {
            if (_hint.Length > 0) Manager.UI?.HideHint(_hint);
            (_wasLed, _isAnnounced, _free, _hint) = (true, false, 0, "");
            Guard();
            return;
        }
        _idle = 0;
        _stands = _soTimeTutorial.Waiting == 0 ? 0 : _stands + _tick.Delay;
        if (GameScene.Instance is { CountPopup: > 0 }) _touched = Time.Now;
        Notice();
        if (_wasLed && (_free += _tick.Delay) >= Moment) LetGo();
        if (_hasCamera && GameScene.Instance is { CountPopup: 0 }) GiveBackCamera();
        Offer();
        Hint();
    }

    static void Notice()
    {
        foreach (var (lessons, isDone, isEver) in LessonRoads.FoundOut)
            if (!Lessons.Save.Has(lessons[^1]) && (isEver || LessonOrder.Allows(lessons[0])) && isDone()) Lessons.FindOut(lessons);
    }

    /// <summary>While the clock stands and nobody leads, the screen says what it waits for: beside a building's sheet one sees it stand.</summary>
    void Hint()
    {
        if (GameScene.Instance is not { } scene || Manager.UI is not { } overlay) return;
        var key = _soTimeTutorial.Waiting != 0 && scene.TopPopup is UIUpgradeConstruction or UIBuildConstruction ? "Wait_Window" : _soTimeTutorial.Waiting == Lesson.MoreBeds ? "Wait_Cottage" : "";
        _isAnnounced = _soTimeTutorial.Waiting != 0 && (_isAnnounced || key == "Wait_Window");
        if (key == _hint) return;
        _hint = key;
        if (key.Length > 0) overlay.ShowSuggest(key);
        else overlay.HideSuggest();
    }

    /// <summary>Nobody stays before a locked screen.</summary>
    void Guard()
    {
        _idle = Manager.UI is null or { CanGoOn: true, IsEmpty: false } ? 0 : _idle + _tick.Delay;
        var patience = Manager.UI is { LockType: LockType.Black } ? PatienceInTheDark : Patience;
        if (_idle >= patience) Lessons.GiveUp(Lessons.Save.CurTut, "there is nothing to tap");
    }

    /// <summary>Nothing that a lesson held is held any longer. A screen that is still open may have the camera, and not every one gives it back.</summary>
    void LetGo()
    {
        _wasLed = false;
        if (GameScene.Instance is not { } scene) return;
        Manager.UI?.HideLock();
        GestureManager.Instance.Enable(true);
        scene.GoOn();
        _hasCamera = true;
    }

    void GiveBackCamera()
    {
        _hasCamera = false;
        _soCameraFingerDrag.Lock(false);
        _soCameraFingerZoom.Lock(false);
    }

    void Offer()
    {
        if (SOCameraFirstGame.Instance is not { IsMotion: false } || GameScene.Instance is not { } scene || scene.IsWaiting(_turn) || Find() == 0) return;
        PriorityAction turn = null!;
        turn = _turn = scene.AddAction(() =>
        {
            // Meanwhile something else may have begun it, or its hour may be over. Whoever is about to click would hit the speech, which waits for its next turn.
            if (!IsAiming && Find() is > 0 and var lesson) Lessons.Init(lesson);
            turn.Done();
        }, Priority.Tutorial);
    }

    static bool IsAiming => Input.Fingers.Count > 0 || Time.RealNow < Math.Max(Input.MovedAt, Taps.Shared.TouchedAt) + Still;

    int Find()
    {
        if (_soTimeTutorial.IsHurrying) return 0;
        // On the first day each step leads to the next; whoever walks free is about to click on something else.
        var isClicking = IsAiming || !_isAnnounced && _stands < LongStand && Time.Now < _touched + ShortRest;
        foreach (var lesson in LessonRoads.ByThemselves)
            if ((!isClicking || !Lessons.CanSkipAll || LessonRoads.Silent.Contains(lesson)) && Lessons.ConditionInit(lesson)) return lesson;
        if (Input.Fingers.Count > 0 || UIToastWorker.IsGreeting || UIToastWorker.IsLeaving) return 0;
        // Who was interrupted hears the rest before he goes anywhere else.
        var isBusy = isClicking || _soTimeTutorial.Waiting == 0 && Time.Now < _touched + Rest
            || !_isAnnounced && LessonRoads.IsRewardWaiting && Time.Now < _claimableAt + Claimable;
        foreach (var (lesson, isDue) in LessonRoads.InTime)
            if ((!isBusy || lesson == Lessons.Save.BrokenOff) && Lessons.ConditionInit(lesson) && isDue()) return lesson;
        return 0;
    }
}
