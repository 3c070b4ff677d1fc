/*
 * Runs two parts of the villager window: the pages behind its tabs and the counts of villagers by
 * what they do. Init picks the tabs that may be shown, Enter opens the first page and starts the
 * counts, and Exit hides the page and stops listening. The counts are taken anew from the list of
 * workers at each event, so no running total can drift.
 */
namespace Brindlemoor.Game;

/// <summary>The pages of the window with their buttons. It always opens on the workplaces.</summary>
public sealed class UIConstructionWorkerManagement : MonoEntity, IEntity<UIWorkerManagement>
{
    internal SceneObject tabSelector = null!;
    internal UIWorkerManagerTab[] _workerManagerTabs = [];
    /// <summary>
    /// The tabs that could be shown when Init ran; switching pages looks at these alone.
    /// </summary>
    UIWorkerManagerTab[] _tabs = [];
    WorkerManagementStatus _status = WorkerManagementStatus.None;

    public void Init(UIWorkerManagement data)
    {
        _tabs = [.. _workerManagerTabs.Where(static tab => tab.CanShow())];
        foreach (var tab in _workerManagerTabs) tab.TabItem.Object.Active = _tabs.Contains(tab);
        tabSelector.Active = _tabs.Length > 1;
    }

    public void Enter()
    {
        // Exit leaves the last status standing, and SetStatus returns early on an equal one.
        // Without this line a window closed on the workplaces would reopen with that page still
        // hidden.
        _status = WorkerManagementStatus.None;
        SetStatus(WorkerManagementStatus.Picker);
    }

    public void Exit()
    {
        foreach (var tab in _tabs)
            if (tab.Status == _status) tab.Hide();
    }

    public void SetStatus(WorkerManagementStatus status)
    {
        if (status == _status) return;
        // Must come before the new status is stored, because Exit finds the page to hide by the
        // old one.
        Exit();
        _status = status;
        foreach (var tab in _tabs)
        {
            tab.TabItem.Active(tab.Status == status);
            if (tab.Status == status) tab.Show();
        }
    }
}

/// <summary>What a villager is doing, as the window counts it.</summary>
public enum SurvivorsStatusType { None = -1, Working = 0, CantWork = 1, Unassigned = 2 }

/// <summary>Counts the villagers who work, who can't, and who have nothing to do.</summary>
public sealed class UISurvivorsStatus : MonoEntity, IEntity<UIWorkerManagement>
{
    /// <summary>
    /// Enter and Exit walk the same list, so an event added here is both heard and let go.
    /// </summary>
    static readonly EventID[] Changes =
        [EventID.ConstructionNewWorkPosition, EventID.ExhaustedStatusChange, EventID.WorkerDead, EventID.WorkerSpawn, EventID.WorkerInvite, EventID.WorkerUnInvite];

    SOWorker worker = null!;
    Event<WorkerWorkData> _eventWorkerWork = null!;
    internal Dictionary<SurvivorsStatusType, Label> _items = [];

    public void Init(UIWorkerManagement data) { }

    public void Enter()
    {
        UpdateUI(null);
        foreach (var change in Changes) this.Listener(change, UpdateUI);
        _eventWorkerWork.AddListener(OnWork);
    }

    public void Exit()
    {
        foreach (var change in Changes) this.UnListener(change, UpdateUI);
        _eventWorkerWork.RemoveListener(OnWork);
    }

    /// <summary>
    /// The order decides: an exhausted villager counts as unable to work even without a workplace,
    /// and one with a workplace counts as working only after the check that he can work there.
    /// </summary>
    static SurvivorsStatusType StatusOf(WorkerActor villager) => villager switch
    {
        { State.Type: StateType.Exhausted } or { Save.Work: true, WorkState.CanWork: false } => SurvivorsStatusType.CantWork,
        { Save.Work: true } => SurvivorsStatusType.Working,
        _ => SurvivorsStatusType.Unassigned,
    };

    void UpdateUI(object? data)
    {
        foreach (var (status, number) in _items) number.Text = $"{worker.All.Count(villager => StatusOf(villager) == status)}";
    }

    void OnWork(WorkerWorkData data) => UpdateUI(null);
}
