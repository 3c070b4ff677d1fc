namespace Brindlemoor.Game;

/// <summary>Knows which tab is open and changes it.</summary>
public interface IStatus<S>
{
    S Status { get; }
    void SetStatus(S status);
}

/// <summary>Switches between the pages of a screen.</summary>
public abstract class TabNavigation : TabPart;

/// <summary>
/// Finds the pages and buttons below it and keeps one of each on: those of the current status. A status enumeration has a
/// member None with value 0, which stands for no tab at all.
/// </summary>
public abstract class TabNavigation<TS, TV, TVd, TD> : TabNavigation, IStatus<TS>
    where TS : struct, Enum where TV : TabView<TS> where TVd : TabViewData<TV, TD>, new() where TD : TabDirection<TS>
{
    protected readonly OrderedDictionary<TS, TVd> _dictionary = [];
    TS _status;
    SceneObject? _objDirection;

    public virtual TS Status => _status;

    public virtual void SetStatus(TS status)
    {
        if (EqualityComparer<TS>.Default.Equals(status, _status)) return;
        HideTab();
        _status = status;
        ChangeStatus();
    }

    /// <summary>Shows the page of the status and lights its button up.</summary>
    protected virtual void ChangeStatus()
    {
        if (!_dictionary.TryGetValue(_status, out var tab)) return;
        tab.View.Init();
        tab.View.Enter();
        tab.Direction.Enter();
    }

    public bool Contains(TS status) => _dictionary.ContainsKey(status);
    public T? GetView<T>(TS status) where T : class => _dictionary[status].View as T;
    public T? GetDirection<T>(TS status) where T : class => _dictionary[status].Direction as T;

    protected override void InitSuccess()
    {
        base.InitSuccess();
        foreach (var page in GetAllInChildren<TV>(inactive: true)) Entry(page.Status).View = page;
        foreach (var button in GetAllInChildren<TD>(inactive: true))
        {
            button.Init();
            Entry(button.Status).Direction = button;
            _objDirection = button.Object.Parent;
        }
    }

    /// <summary>A single button would have nothing to choose from.</summary>
    public override void Enter()
    {
        base.Enter();
        if (_objDirection == null) return;
        var shown = 0;
        foreach (var tab in _dictionary.Values)
        {
            tab.Direction.CheckEnable();
            if (tab.Direction.Object.Active) shown++;
        }
        _objDirection!.Active = shown > 1;
    }

    public override void Exit()
    {
        base.Exit();
        HideTab();
        _status = default;
    }

    void HideTab()
    {
        if (!_dictionary.TryGetValue(_status, out var tab)) return;
        tab.View.Exit();
        tab.Direction.Exit();
    }

    TVd Entry(TS status)
    {
        if (!_dictionary.TryGetValue(status, out var tab)) _dictionary[status] = tab = new TVd();
        return tab;
    }
}

/// <summary>A page with its button.</summary>
public class TabViewData<V, D>
{
    public V View = default!;
    public D Direction = default!;
}
