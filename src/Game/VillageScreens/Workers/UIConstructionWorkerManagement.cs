namespace Brindlemoor.Game;

/// <summary>The pages of the window with their buttons. It always opens on the workplaces.</summary>
public sealed class UIConstructionWorkerManagement : MonoEngine<UIWorkerManagement>
{
    SOSatisfactionWorkerManager _needs = null!;
    internal SceneObject tabSelector = null!;
    internal UIWorkerManagerTab[] _workerManagerTabs = [];
    /// <summary>Puts the counts where the tabs leave room.</summary>
    internal Action _arrange = null!;
    UIWorkerManagerTab[] _tabs = [];
    readonly TickData _tick = new(Segment.Update, 5);
    WorkerManagementStatus _status = WorkerManagementStatus.None;

    public override void Init(UIWorkerManagement data)
    {
        var lessons = TutorialManager.Instance;
        lessons.RegisterInit(Lesson.ThreeNeeds, ShowNeeds).RegisterNext(Lesson.ThreeNeeds, 1, LeaveTheRest);
        lessons.RegisterInit(Lesson.WhoLacksWhat, () =>
        {
            ShowNeeds();
            lessons.Next(Lesson.WhoLacksWhat, 1);
        });
        lessons.RegisterComplete(Lesson.WhoLacksWhat, () =>
        {
            tabSelector.Active = true;
            _arrange();
        });
    }

    public override void Enter()
    {
        ChoosePages();
        _status = WorkerManagementStatus.None;
        SetStatus(WorkerManagementStatus.Picker);
        _tick.Action = SetDots;
        _tick.Action();
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        Leave();
    }

    public void SetStatus(WorkerManagementStatus status)
    {
        if (status == _status) return;
        Leave();
        _status = status;
        foreach (var tab in _tabs)
        {
            tab.TabItem.Active(tab.Status == status);
            if (tab.Status == status) tab.Show();
        }
    }

    /// <summary>None while the player doesn't know that page.</summary>
    internal Action? WayTo(WorkerManagementStatus page) => tabSelector.Active && _tabs.Any(tab => tab.Status == page) ? () => SetStatus(page) : null;

    /// <summary>Brings a workplace into sight and lets it glow.</summary>
    public void PointOut(BaseConstruction place)
    {
        SetStatus(WorkerManagementStatus.Picker);
        foreach (var tab in _tabs.OfType<UIPickWorkerTab>()) tab.PointOut(place);
    }

    /// <summary>Until the player has heard of needs, there is only the page of work.</summary>
    void ChoosePages()
    {
        _tabs = [.. _workerManagerTabs.Where(static tab => tab.CanShow())];
        foreach (var tab in _workerManagerTabs) tab.TabItem.Object.Active = _tabs.Contains(tab);
        tabSelector.Active = _tabs.Length > 1 && DataManager.Save.Tutorial.Has(Lesson.WhoLacksWhat);
        _arrange();
    }

    /// <summary>Nobody is told about needs while he looks at jobs.</summary>
    void ShowNeeds()
    {
        if (GameScene.Instance is { } scene && scene.IsShow<UIWorkerManagement>()) SetStatus(WorkerManagementStatus.Attributes);
    }

    /// <summary>What to do for whoever lacks something is no news while nobody does, and this page says it when it is true.</summary>
    void LeaveTheRest()
    {
        if (!_needs.CheckWarning()) TutorialManager.Instance.Skip();
    }

    void Leave()
    {
        foreach (var tab in _tabs)
            if (tab.Status == _status) tab.Hide();
    }

    void SetDots()
    {
        foreach (var tab in _tabs) tab.SetDot();
    }
}

/// <summary>What a villager is doing, as the window counts it.</summary>
public enum SurvivorsStatusType { None = -1, Working = 0, CantWork = 1, Unassigned = 2 }

/// <summary>Counts the villagers who work, who can't, and who have nothing to do.</summary>
public sealed class UISurvivorsStatus : MonoEngine<UIWorkerManagement>
{
    static readonly EventID[] Changes =
        [EventID.ConstructionNewWorkPosition, EventID.ExhaustedStatusChange, EventID.WorkerDead, EventID.WorkerSpawn, EventID.WorkerInvite, EventID.WorkerUnInvite];

    SOWorker worker = null!;
    Event<WorkerWorkData> _eventWorkerWork = null!;
    internal Dictionary<SurvivorsStatusType, Label> _items = [];
    internal Dictionary<SurvivorsStatusType, LocalisedLabel> _words = [];

    public override void Enter()
    {
        UpdateUI();
        foreach (var change in Changes) Hear(change, UpdateUI);
        Hear(_eventWorkerWork, OnWork);
    }

    internal static SurvivorsStatusType StatusOf(WorkerActor villager) => villager switch
    {
        { State.Type: StateType.Exhausted } => SurvivorsStatusType.CantWork,
        { Save.Work: true, WorkState.CanWork: false } => SurvivorsStatusType.CantWork,
        { Save.Work: true } => SurvivorsStatusType.Working,
        _ => SurvivorsStatusType.Unassigned,
    };

    internal static string ReasonOf(WorkerActor villager)
    {
        var (reason, good) = CauseOf(villager);
        return Localisation.Get("CantWork/" + reason, villager.GetWorkConstruction() is { } building ? BuildText.Name(building.Entity) : Localisation.Get("Unassigned"), good);
    }

    static (string Reason, string Good) CauseOf(WorkerActor villager)
    {
        if (villager.State.Type == StateType.Exhausted) return ("Fainted", "");
        return villager.GetWorkConstruction()?.Data.GetSupply(1).Find(static material => !material.IsEnough()) is { } missing ? ("Missing", missing.Type.ToNameText())
            : IsBeforeWork ? ("Later", $"{new TimeModel(Assets.Get<SOTimeModel>().Next(StateType.Work) % SOTimeModel.MinutesOfDay)}")
            : IsToCook && DataManager.Save.TimeModel.Model is { State: StateType.Work } ? ("Soon", "") : ("Fed", "");
    }

    /// <summary>Breakfast is cooked when people get up.</summary>
    static bool IsBeforeWork => DataManager.Save.TimeModel.Model is { State: StateType.Sleep } && IsToCook;
    static bool IsToCook => DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value < DataManager.Save.Worker.Alive.Count;

    /// <summary>The same in a word or two, for who stands there.</summary>
    internal static string Complaint(WorkerActor villager) => CauseOf(villager) is var (reason, good) ? Localisation.Get("CantWork/Short/" + reason, good) : "";

    void UpdateUI()
    {
        // Nobody has to wonder who is in trouble where cooks only wait for the next meal. Beside somebody who is, they have a job like all others.
        var isAnybodyHeldUp = worker.All.Any(IsHeldUp);
        foreach (var (status, number) in _items)
            number.Text = $"{worker.All.Count(villager => (isAnybodyHeldUp && IsOnBreak(villager) ? SurvivorsStatusType.Working : StatusOf(villager)) == status)}";
        _words[SurvivorsStatusType.CantWork].Key = worker.All.Any(IsOnBreak) && !isAnybodyHeldUp ? "CantWork/Pause" : "CantWork";
    }

    /// <summary>Whoever has cooked for all lacks nothing.</summary>
    internal static bool IsPausing(WorkerActor villager) => CauseOf(villager).Reason is "Fed" or "Later" or "Soon";

    internal static bool IsOnBreak(WorkerActor villager) => StatusOf(villager) == SurvivorsStatusType.CantWork && IsPausing(villager);

    internal static bool IsHeldUp(WorkerActor villager) => StatusOf(villager) == SurvivorsStatusType.CantWork && !IsPausing(villager);

    void OnWork(WorkerWorkData data) => UpdateUI();
}
