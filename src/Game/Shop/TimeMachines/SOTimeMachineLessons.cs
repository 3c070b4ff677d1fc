/*
 * Leads the player through the first time machine as a chain of lessons. Introduce registers the
 * handlers and starts the first lesson; when that completes, Bring flies a gift to the shelf and
 * grants it, and the next completion makes PointAtIt show the machine. Enter separately prepares
 * the hint in the machine's own window.
 */
using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>The first time that one can help against a shortage, a time machine comes for nothing, and a hand shows how to use it.</summary>
public sealed class SOTimeMachineLessons : SOEntity
{
    /// <summary>The smallest machine.</summary>
    const int Smallest = 0;
    /// <summary>
    /// Serves both as the rest before the flight and as its length, so the gift lands after about a
    /// second.
    /// </summary>
    const float Moment = 0.5f;

    Event<UIView> _evtShowView = null!;
    UITimeMachine _shelf = null!;

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Enter()
    {
        base.Enter();
        // Whoever has had the lesson needs no listener.
        if (!Lessons.Save.Has(Lesson.UseTimeMachine)) Hear(_evtShowView, OnShow);
    }

    static void OnShow(UIView view)
    {
        if (view is UIInfoTimeMachine machine) Lessons.RegisterInit(Lesson.UseTimeMachine, () => Manager.UI?.PointAt(machine._use));
    }

    internal void Introduce(UITimeMachine shelf)
    {
        _shelf = shelf;
        // The handlers are registered before Init, so that they are there when the lesson starts.
        Lessons.RegisterComplete(Lesson.SkipTheWait, Bring).RegisterComplete(Lesson.FreeTimeMachine, PointAtIt).Init(Lesson.SkipTheWait);
    }

    /// <summary>It flies to its place, and is the player's there.</summary>
    void Bring()
    {
        Lessons.Init(Lesson.FreeTimeMachine);
        var (gift, place) = (Ui.Still($"TimeMachine/{Smallest}", "Gift").Size(260, 260), _shelf.Items[Smallest]._icon.Object);
        _shelf.Object.GetInParent<UIView>()!._content.With(gift.At(Align.MiddleCenter));
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(gift);
        Tweens.Wait(Moment).SetOwner(gift).OnComplete(() =>
        {
            // Shrinks the gift to the width at which the icon is seen: an icon 130 wide at scale 1
            // makes 130 / 260, a scale of 0.5.
            gift.Transform.TweenScale(place.Rect.Size.X * place.Transform.LocalScale.X / gift.Rect.Size.X, Moment);
            gift.Transform.TweenPosition(place.Transform.Position, Moment).OnComplete(() =>
            {
                gift.Destroy();
                // Granted on landing and before the lesson moves on, because the next step points
                // at a machine that the player must own.
                SOLootSaveFactory.Instance!.Loot([new TimeMachineData { Id = Smallest, Value = 1 }.ToLootData()], Location.Free, "tutorial get more", true);
                Lessons.Next(Lesson.FreeTimeMachine, 1);
            });
        });
    }

    void PointAtIt()
    {
        var machine = _shelf.Items[Smallest];
        Lessons.RegisterInit(Lesson.PickTimeMachine, () => Manager.UI?.PointAt(machine.Object, button: machine._owned)).Init(Lesson.PickTimeMachine);
    }
}
