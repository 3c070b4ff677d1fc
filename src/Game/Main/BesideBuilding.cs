namespace Brindlemoor.Game;

/// <summary>
/// Once a reward waits, the next task stands beside an open building, too: the player takes what he has earned and is led on, with no way back
/// to the village in between.
/// </summary>
sealed class BesideBuilding(CanvasGroup group, Canvas canvas, UIButtonNextMission task) : MonoEntity
{
    const int AboveSheets = 1;
    /// <summary>Between the sheet and the card the village is seen.</summary>
    const float Gap = 8;

    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    readonly CanvasGroup _ahead = new();
    readonly TickData _tick = new(Segment.Update, 0.25f);
    /// <summary>Since the player looks at buildings a reward has waited.</summary>
    bool _isEarned;

    protected override void OnStarted()
    {
        base.OnStarted();
        SheetPlace.AsksTask = IsCalling;
        task._ahead.With(_ahead);
        Lasting.Hear(_evtShowView, _ => Look());
        Lasting.Hear(_evtHideView, _ => Look());
        // A sheet grows and shrinks, but nothing comes or goes under a finger.
        _tick.Action = () =>
        {
            if (Input.Fingers.Count == 0) Look();
        };
        _tick.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
        SheetPlace.AsksTask = null;
    }

    void Look()
    {
        var top = GameScene.Instance?.TopPopup;
        _isEarned = top != null && (_isEarned || DataManager.Save.MissionNormal.IsRewardCalling);
        var isBeside = _isEarned && top is IConstructionScreen && HasRoom(top);
        (group.IgnoresParents, canvas.OverridesOrder, canvas.Order) = (isBeside, isBeside, isBeside ? AboveSheets : 0);
        task.IsBeside = isBeside;
        // An upright window has room for the task alone.
        var isWhole = !isBeside || WidePage.IsWide;
        (_ahead.Alpha, _ahead.BlocksTaps) = (isWhole ? 1 : 0, isWhole);
    }

    bool IsCalling() => DataManager.Save.MissionNormal.IsRewardCalling && GameScene.Instance?.TopPopup is IConstructionScreen and UIView open && HasRoom(open);

    /// <summary>The sheet and the card stand apart.</summary>
    bool HasRoom(UIView building)
    {
        if (LessonRoom.WindowOf(building) is not { } window) return false;
        var (sheet, card) = (LessonRoom.Seen(window), LessonRoom.Seen(task.Object));
        return card.Right + Gap < sheet.X || card.Top + Gap < sheet.Y;
    }
}
