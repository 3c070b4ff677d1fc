namespace Brindlemoor.Game;

/// <summary>The village at that place of the road, or a later one.</summary>
public sealed class FeatureConditionCheckMap : MonoEntity, IConditionFeature
{
    internal int _mapId;

    public void Init(Action callback) { }
    public bool ConditionDone() => DataManager.Save.Map.Id >= _mapId;
}

/// <summary>Always true: the button itself asks for heroes.</summary>
public sealed class FeatureConditionHaveHero : MonoEntity, IConditionFeature
{
    public void Init(Action callback) { }
    public bool ConditionDone() => true;
}

/// <summary>The seven days run.</summary>
public sealed class FeatureConditionCheckRush7Enable : MonoEntity, IConditionFeature
{
    public void Init(Action callback) { }
    public bool ConditionDone() => DataManager.Save.SevenDay.IsEnable;
}

/// <summary>A puzzle is there that isn't over.</summary>
public sealed class FeatureConditionPuzzleNotFinish : MonoEntity, IConditionFeature
{
    public void Init(Action callback) { }
    public bool ConditionDone() => DataManager.Save.RemotePuzzleEvent.Data is { } data && data.Status != RemotePuzzleEventStatus.Finish;
}

/// <summary>A lesson was had. Later villages don't ask.</summary>
public sealed class FeatureConditionCompleteTutorial : MonoEntity, IConditionFeature
{
    const int LastMapThatAsks = 1;

    internal int _tutorialId;

    public void Init(Action callback) => TutorialManager.Instance.RegisterComplete(_tutorialId, callback);
    public bool ConditionDone() => DataManager.Save.Map.Id > LastMapThatAsks || DataManager.Save.Tutorial.Has(_tutorialId);
}

/// <summary>Something about the only building of a kind. Beyond its village it is taken as given.</summary>
[CallbackBase]
public abstract class FeatureConditionBuilding : MonoEntity, IConditionFeature
{
    internal int _mapID;
    BaseConstruction? _building;
    Action? _callback;

    protected abstract ConstructionType Type { get; }
    /// <summary>The event that tells that it may have come true. Buttons prepare their conditions before these get their fields.</summary>
    protected abstract string Changed { get; }
    protected abstract bool IsMet(BaseConstruction building);

    public void Init(Action callback)
    {
        _building = SOConstruction.Instance?.GetOnly(Type);
        if (_building == null || ConditionDone()) return;
        _callback = callback;
        Lasting.Hear(Assets.Get<Event<int>>(Changed), OnChanged);
    }

    public bool ConditionDone() => DataManager.Save.Map.Id > _mapID || _building != null && IsMet(_building!);

    void OnChanged(int id)
    {
        if (_callback is not { } callback || id != _building!.Save.Id || !ConditionDone()) return;
        _callback = null;
        callback();
    }
}

/// <summary>The tower stands.</summary>
public sealed class FeatureConditionBuildTower : FeatureConditionBuilding
{
    protected override ConstructionType Type => ConstructionType.Tower;
    protected override string Changed => "evtBuildDoneConstruction";
    protected override bool IsMet(BaseConstruction building) => !building.Save.Lock;
}

/// <summary>The furnace was raised so far.</summary>
public sealed class FeatureConditionUpgradeTierFurnance : FeatureConditionBuilding
{
    internal int _level;

    protected override ConstructionType Type => ConstructionType.Furnace;
    protected override string Changed => "evtUpgradeDoneConstruction";
    protected override bool IsMet(BaseConstruction building) => !building.Save.Lock && building.Save.Tier >= _level;
}

/// <summary>The season's pass has opened. It calls a moment after the hour.</summary>
public sealed class FeatureConditionTimeBattlePass : MonoEntity, IConditionFeature
{
    static readonly TimeSpan Later = TimeSpan.FromSeconds(2);

    Calendar.Appointment? _opening;
    Action _callback = null!;

    public void Init(Action callback) => _callback = callback;

    public bool ConditionDone()
    {
        var season = DataManager.Save.RemoteBattlePass;
        if (season.LastTimeOpen == default) return false;
        _opening?.Cancel();
        if (!season.Coming) return true;
        _opening = Calendar.AtMoment(season.LastTimeOpen + Later, _callback);
        return false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _opening?.Cancel();
    }
}

/// <summary>The weekly contest has begun for this player.</summary>
public sealed class FeatureConditionUnlockWeekly : MonoEntity, IConditionFeature
{
    Action? _callback;

    public void Init(Action callback)
    {
        if (ConditionDone()) return;
        _callback = callback;
        Lasting.Hear(Assets.Get<Event>("evtWeeklyUnlock"), OnUnlock);
    }

    public bool ConditionDone() => DataManager.Save.Weekly.IsUnlock;

    void OnUnlock()
    {
        _callback?.Invoke();
        _callback = null;
    }
}

/// <summary>The puzzle may open: it asks for the furnace and for a lesson, and comes true with the later of them.</summary>
public sealed class FeatureConditionPuzzle : MonoEntity, IConditionFeature
{
    Action? _callback;

    public void Init(Action callback)
    {
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is null || ConditionDone()) return;
        _callback = callback;
        Lasting.Hear(Assets.Get<Event<int>>("evtUpgradeDoneConstruction"), _ => Check());
        TutorialManager.Instance.RegisterComplete(Lesson.SwapHeroes, Check);
    }

    public bool ConditionDone() => Assets.Get<SOPuzzleCondition>().IsUnlock();

    void Check()
    {
        if (_callback is not { } callback || !ConditionDone()) return;
        _callback = null;
        callback();
    }
}

/// <summary>The puzzle has opened.</summary>
public sealed class FeatureConditionUnlockPuzzle : MonoEntity, IConditionFeature
{
    Action? _callback;

    public void Init(Action callback)
    {
        if (ConditionDone()) return;
        _callback = callback;
        Lasting.Hear(Assets.Get<Event>("evtUnlockPuzzle"), OnUnlock);
    }

    public bool ConditionDone() => Assets.Get<SOPuzzleCondition>().IsUnlock();

    void OnUnlock()
    {
        _callback?.Invoke();
        _callback = null;
    }
}
