namespace Brindlemoor.Game;

/// <summary>Something that must be true before a feature is shown or opens.</summary>
public interface IConditionFeature
{
    /// <summary>A condition that can come true later calls back then.</summary>
    void Init(Action callback);
    bool ConditionDone();
}

/// <summary>A feature that the player has to earn.</summary>
public interface IUnlockFeature
{
    bool ConditionPreUnlock();
    bool ConditionUnlock();
    Priority Priority { get; }
}

/// <summary>
/// The button of a feature that opens in the course of the game: first hidden, then seen but closed, then announced, once.
/// </summary>
public class UIButtonUnlockFeature : UIButtonItem, IUnlockFeature
{
    /// <summary>Lies over the button while the feature is closed.</summary>
    internal SceneObject? _objComingSoon;
    /// <summary>They and all below them carry the conditions.</summary>
    internal SceneObject? _conditionPreUnlock, _conditionUnlock;
    List<IConditionFeature> _listConditionPreUnlock = [], _listConditionUnlock = [];
    PriorityAction? action;

    public bool IsUnlock { get; private set; }
    public virtual Priority Priority => Priority.Default;

    public virtual bool ConditionPreUnlock() => _listConditionPreUnlock.TrueForAll(static c => c.ConditionDone());
    public virtual bool ConditionUnlock() => _listConditionUnlock.TrueForAll(static c => c.ConditionDone());

    /// <summary>A condition of being seen may have come true.</summary>
    public void CheckPreUnlock()
    {
        if (ConditionPreUnlock()) Show(true);
    }

    /// <summary>A condition of being open may have come true. What isn't to be seen yet isn't announced; then it waits until no popup is open.</summary>
    public void CheckUnlock()
    {
        if (IsUnlock && IsNewFeature() || !ConditionPreUnlock() || !ConditionUnlock()) return;
        IsUnlock = true;
        action?.Remove();
        action = GameScene.Instance?.AddAction(Announce, Priority);
        ShowClosed(false);
    }

    /// <summary>The announcement itself.</summary>
    protected virtual void OnUnlock() { }
    /// <summary>Whether the announcement has been made.</summary>
    protected virtual bool IsNewFeature() => true;
    /// <summary>A feature that was open once stays open.</summary>
    protected virtual bool IgnoreConditionUnlock() => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        _listConditionPreUnlock = Collect(_conditionPreUnlock, CheckPreUnlock);
        _listConditionUnlock = Collect(_conditionUnlock, CheckUnlock);
    }

    protected override void OnShow()
    {
        if (!IgnoreConditionUnlock() && !ConditionPreUnlock())
        {
            Show(false);
            return;
        }
        IsUnlock = IgnoreConditionUnlock() || ConditionUnlock();
        ShowClosed(!IsUnlock);
    }

    void Announce()
    {
        action?.Done();
        OnUnlock();
    }

    void ShowClosed(bool isClosed)
    {
        if (_objComingSoon != null) _objComingSoon.Active = isClosed;
    }

    static List<IConditionFeature> Collect(SceneObject? holder, Action callback)
    {
        if (holder == null) return [];
        var conditions = holder.GetAllInChildren<IConditionFeature>();
        foreach (var condition in conditions) condition.Init(callback);
        return conditions;
    }
}
