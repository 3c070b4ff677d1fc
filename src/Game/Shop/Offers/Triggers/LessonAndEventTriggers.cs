/*
 * Decides when an offer may open, for four kinds of requirement. Init leaves alone an offer that
 * is open or cancelled. A condition that already holds opens it silently with CheckOpen(false),
 * while one met during play comes through an event and opens it with a popup. The puzzle trigger
 * hears no event and judges the time once, in Init.
 */
namespace Brindlemoor.Game;

/// <summary>Opens after a lesson.</summary>
public sealed class SOPackageOpenCompleteTutorial : SOPackageOpenCondition<int>
{
    Event<int> _evtCompleteTutorial = null!;

    public override RequireType RequireType => RequireType.CompleteTutorial;

    public override void Init()
    {
        base.Init();
        if (IsNotOpen) return;
        if (Saves.Tutorial.Has(Require)) CheckOpen(false);
        else Hear(_evtCompleteTutorial, OnComplete);
    }

    void OnComplete(int lesson)
    {
        if (lesson == Require) CheckOpen(true);
    }
}

/// <summary>Opens at a milestone of the side village.</summary>
public sealed class SOPackageOpenMilestoneEvent : SOPackageOpenCondition<MilestoneEventData>
{
    Event _evtCurrencyMilestoneChange = null!;

    public override RequireType RequireType => RequireType.MilestoneEvent;
    bool IsReached => Require.ValueOf(Saves.RemoteEvent.Data.Type) <= Saves.CurrencyMilestone.Current;

    public override void Init()
    {
        base.Init();
        if (IsNotOpen) return;
        if (IsReached) CheckOpen(false);
        else Hear(_evtCurrencyMilestoneChange, OnChange);
    }

    void OnChange()
    {
        if (IsReached) CheckOpen(true);
    }
}

/// <summary>Opens when something is told, by the name of the event.</summary>
public sealed class SOPackageOpenWhenListener : SOPackageOpenCondition<string>
{
    public override RequireType RequireType => RequireType.WhenListener;

    public override void Init()
    {
        base.Init();
        // Nothing is looked up here, so an event raised before Init doesn't open the offer.
        if (!IsNotOpen) Hear(Assets.Get<Event>(Require), () => CheckOpen(true));
    }
}

/// <summary>Opens for a part of the time of a picture puzzle, and ends with that part.</summary>
public sealed class SOPackageOpenPuzzlePart : SOPackageOpenCondition<Vector2>
{
    SOPackageActive _soPackageActive = null!;

    public override RequireType RequireType => RequireType.PuzzlePart;

    public override void Init()
    {
        base.Init();
        if (IsNotOpen || !Saves.RemotePuzzleEvent.IsEnable) return;
        var seconds = Saves.RemotePuzzleEvent.Data.Duration * 3600.0;
        // Time is what remains: of 48 hours, 172800 seconds, 43200 left give 0.75 passed. With
        // Require (0.5, 1) the offer then gets 0.25 * 172800 = 43200 seconds.
        var passed = 1 - Saves.RemotePuzzleEvent.Data.Time.TotalSeconds / seconds;
        if (passed < Require.X || passed > Require.Y) return;
        var left = (int)Math.Min(int.MaxValue, Math.Round((Require.Y - passed) * seconds));
        if (left <= 0) return;
        // Must come before CheckOpen, because Open hands Entity.Time to the save. The check above
        // also keeps out -1, which Open reads as the remote event's time.
        Entity.Time = left;
        CheckOpen(false);
    }

    /// <summary>A royal puzzle brings the first part's offer again.</summary>
    public void CheckOpenPackRoyal()
    {
        if (_soPackageActive.Active.Contains(PackageType.PuzzlePart1)) return;
        Init(DataManager.Base.Package.Dictionary[PackageType.PuzzlePart1]);
        // CheckOpen does nothing for a save that is open or cancelled, so this follows Init(row),
        // which picks the save, and precedes the opening.
        Save.Clear();
        CheckOpen(false);
    }
}
