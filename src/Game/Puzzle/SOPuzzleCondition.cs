namespace Brindlemoor.Game;

/// <summary>
/// When the picture puzzle opens: for whoever has fought with several heroes and raised his furnace, as long as its time isn't
/// over, and for everybody further down the road.
/// </summary>
public sealed class SOPuzzleCondition : SOEntity
{
    const int LastMapThatAsks = 2, FurnaceTier = 2;

    Event<int> _evtUpgradeDoneConstruction = null!;
    Event _evtUnlockPuzzle = null!;

    static DatasaveManager Save => DataManager.Save;

    public override void Enter()
    {
        base.Enter();
        if (!IsUnlock()) Hear(_evtUpgradeDoneConstruction, OnUpgradeDone);
    }

    public bool IsUnlock() => Save.Map.Id > LastMapThatAsks || Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Puzzle)
        || Save.Tutorial.Has(Lesson.SwapHeroes) && Save.RemotePuzzleEvent.Data.Status != RemotePuzzleEventStatus.Finish
        && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { Save: { Lock: false, Tier: >= FurnaceTier } };

    void OnUpgradeDone(int id)
    {
        if (!IsUnlock()) return;
        StopHearing(_evtUpgradeDoneConstruction, OnUpgradeDone);
        _evtUnlockPuzzle.Raise();
    }
}
