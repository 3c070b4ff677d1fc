using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// Introduces the friends of the garden. Four of them wake for as long as people talk about them, and the player meets the
/// first. Each lesson leads to the next; who was interrupted goes on where he was.
/// </summary>
public sealed class SOGardenLessons : SOEntity
{
    /// <summary>Long enough to look at four people.</summary>
    const float LookSeconds = 4;

    /// <summary>No list lies below them now.</summary>
    static readonly Vector3 Lower = new(0, 2.2f, 0);

    static readonly int[] Chain = [WarmSmell, OldFriends, TheyRest, MeetAFriend, WhatSheDoes];

    SOConstruction _soConstruction = null!;
    readonly InvokeKey _look = new();
    bool _isShown;

    static TutorialManager Lessons => TutorialManager.Instance;
    GardenConstruction? Garden => _soConstruction.GetOnly(ConstructionType.Garden) as GardenConstruction;

    public override void Enter()
    {
        base.Enter();
        if (Garden == null) return;
        Lessons.RegisterInit(OldFriends, Look).RegisterInit(TheyRest, ShowFriends).RegisterComplete(OldFriends, ShowButtons).RegisterComplete(TheyRest, ShowButtons)
            .RegisterComplete(MeetAFriend, HideFriends);
        foreach (var lesson in Chain) Lessons.RegisterComplete(lesson, Finish);
        Finish();
        if (Array.Find(Chain, static lesson => !Lessons.Save.Has(lesson)) is > 0 and var next) GameScene.Instance?.AddActionTutorial(next, Priority.TutorialHeroGarden);
    }

    public override void Exit()
    {
        _look.UnRegister();
        _isShown = false;
        base.Exit();
    }

    void Look()
    {
        game.tutorial.Manager.UI?.ShowLock(LockType.Transparent);
        ShowFriends();
        _look.Register(static () => Lessons.Next(OldFriends, 1), LookSeconds);
    }

    void ShowFriends()
    {
        if (Garden is not { } garden) return;
        garden.Look(Lower);
        garden.PreviewHero();
        _isShown = true;
        SetButtons(false);
    }

    static void ShowButtons() => SetButtons(true);

    /// <summary>Nothing lies over the friends while the player looks at them.</summary>
    static void SetButtons(bool areSeen) => GameScene.Instance?.GetEngine<TransparentEngine>()?.SetTransparent(TransparentType.Normal, !areSeen);

    void HideFriends()
    {
        if (!_isShown || Garden is not { } garden) return;
        _isShown = false;
        garden.ReleaseFocus();
        garden.DisablePreviewHero();
    }

    /// <summary>
    /// After the last one, or when the player wants to hear no more. Where fragments are to be found besides is told in a side village,
    /// and there is none yet.
    /// </summary>
    void Finish()
    {
        if (!Lessons.Save.Has(WhatSheDoes) || Lessons.Save.Has(FindFragments)) return;
        HideFriends();
        Lessons.Save.Know(MeetAFriend, FindFragments);
    }
}
