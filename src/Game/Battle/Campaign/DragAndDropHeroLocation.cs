namespace Brindlemoor.Game.Battle;

/// <summary>The campaign's formation. A hero is carried by himself or by one of his followers.</summary>
public sealed class DragAndDropHeroLocation : DragAndDropHero<LocationPlayerBattle>
{
    internal LocationManager _locationManager = null!;

    Event _evtBattleNextSuccess = null!, _evtBattleRetry = null!, _evtBattleStart = null!;

    protected override IEnumerable<LocationPlayerBattle> Places => _locationManager.Players;
    /// <summary>Who is on his way has no place to be carried from.</summary>
    protected override bool IsReady => _locationManager.IsReady;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleNextSuccess, Begin);
        Hear(_evtBattleRetry, Begin);
        Hear(_evtBattleStart, Stop);
    }

    protected override bool Takes(Finger finger) => base.Takes(finger) || SwapLesson.IsDragging;
    protected override bool IsAt(LocationPlayerBattle place, Agent agent) => place.IsDragDrop(agent);
    protected override void Lift(LocationPlayerBattle place) => place.DragHero();
    protected override void Drop(LocationPlayerBattle place) => place.DropHero();
    protected override void PutBack(LocationPlayerBattle place) => place.ResetPositionHero();

    /// <summary>He goes home, as with a tap on his card.</summary>
    protected override void Tapped(LocationPlayerBattle place)
    {
        if (!SwapLesson.IsDragging) place.UnselectHero();
    }

    protected override bool Swap(LocationPlayerBattle from, LocationPlayerBattle to)
    {
        from.Swap(to);
        TutorialManager.Instance.Next(Lesson.SwapHeroes, 1);
        return true;
    }
}
