namespace Brindlemoor.Game;

/// <summary>The pages of the window of all villagers.</summary>
public enum WorkerManagementStatus { None = -1, Attributes = 0, Picker = 1, OT = 2 }

/// <summary>A page of that window.</summary>
[CallbackBase]
public abstract class UIWorkerManagerTab : MonoEntity
{
    internal SceneObject content = null!;
    internal TabItem TabItem = null!;

    /// <summary>It listens until <see cref="Hide"/>.</summary>
    protected sealed override Hearing Ears { get; } = new();

    public abstract WorkerManagementStatus Status { get; }
    /// <summary>Whether this village has the page at all.</summary>
    public virtual bool CanShow() => true;
    /// <summary>Whether something on the page waits for the player.</summary>
    protected virtual bool HasNoti => false;

    public virtual void Show() => content.Active = true;

    public virtual void Hide()
    {
        Ears.End();
        content.Active = false;
    }

    public void SetDot() => TabItem.SetNotifi(HasNoti);
}

/// <summary>A page with a row for each building that matters to it.</summary>
[CallbackBase]
public abstract class UIWorkplacesTab : UIWorkerManagerTab
{
    protected SOConstruction soConstruction = null!;
    Event<int> evtBuildDoneConstruction = null!;
    internal SceneObject container = null!;
    internal ScrollView scroll = null!;
    /// <summary>Fits the rows to their number and to the window.</summary>
    internal Action _shape = null!;
    protected readonly List<SceneObject> PoolingObjects = [];

    protected abstract IReadOnlyList<BaseConstruction> Constructions { get; }

    public override void Show()
    {
        base.Show();
        UpdateUI();
        Hear(evtBuildDoneConstruction, OnBuildDoneConstruction);
        scroll.VerticalPosition = 1;
    }

    public override void Hide()
    {
        base.Hide();
        Clear();
    }

    public void UpdateUI()
    {
        Clear();
        foreach (var building in Constructions)
            if (!building.Save.Lock) PoolingObjects.Add(Spawn(building));
        _shape();
    }

    protected abstract SceneObject Spawn(BaseConstruction building);

    protected virtual void OnBuildDoneConstruction(int id) => UpdateUI();

    void Clear()
    {
        foreach (var row in PoolingObjects)
        {
            row.Get<IEntity<BaseConstruction>>()?.Exit();
            Pool.Shared.Despawn(row);
        }
        PoolingObjects.Clear();
        scroll.Stop();
    }
}

/// <summary>Who works where. Its button has a dot while somebody idle could be put to work.</summary>
public sealed class UIPickWorkerTab : UIWorkplacesTab
{
    static readonly EventID[] Changes = 
        [EventID.WorkerInvite, EventID.WorkerDead, EventID.WorkerSpawn, EventID.WorkerUnInvite, EventID.ConstructionNewWorkPosition, EventID.ChangeStatusActorPickWorker];

    SOWorker worker = null!;
    Event<int> _evtLevelUpHero = null!;
    /// <summary>Free below the last row.</summary>
    internal const float Foot = 60;

    internal UIIdleVillagers _idle = null!;
    internal UIMarkLegend _marks = null!;
    /// <summary>When the page was opened: their row neither comes nor goes later, or the workplaces below would slip away from under the finger.</summary>
    bool _isAnybodyIdle;

    public override WorkerManagementStatus Status => WorkerManagementStatus.Picker;
    protected override IReadOnlyList<BaseConstruction> Constructions => soConstruction.Pick;

    protected override bool HasNoti => HasIdleWorker && CanInviteWorker;
    public bool CanInviteWorker => Constructions.Any(static building => !building.Save.Lock && building.FindAvailable() >= 0);
    public bool HasIdleWorker => worker.All.Any(static villager => villager.Save.Free);

    public override void Show()
    {
        _isAnybodyIdle = HasIdleWorker;
        base.Show();
        foreach (var change in Changes) Hear(change, OnChange);
        Hear(_evtLevelUpHero, OnLevelUpHero);
        _idle.Object.Active = _isAnybodyIdle;
        OnChange();
    }

    /// <summary>In a wide window all workplaces are seen at once, and the fewer there are, the larger. So are people where few have room.</summary>
    internal void Spread(GridLayout grid)
    {
        const float beside = 52, largest = 1.2f;
        var cards = PoolingObjects.ConvertAll(static card => card.Get<UIPickWorkerManagement>()!);
        if (WidePage.IsWide) FillPage(grid, cards);
        else (grid.CentresLastRow, grid.Columns, grid.Cell) = (false, 2, new(458, 440));
        foreach (var card in cards)
        {
            var crew = Math.Clamp(card.Actors.Count, 2, 4);
            card.Fit(crew, MathF.Min(largest, MathF.Min(grid.Cell.X / (crew * WorkerRows.Step + beside), UIPickWorkerManagement.SizeIn(grid.Cell.Y))), grid.Cell);
        }
    }

    void FillPage(GridLayout grid, List<UIPickWorkerManagement> cards)
    {
        const float gap = 14, most = 700, least = 304;
        var (columns, rows) = cards.Count switch { <= 4 => (Math.Max(3, cards.Count), 1), <= 8 => (4, 2), <= 10 => (5, 2), _ => (5, 3) };
        var room = scroll.Object.Rect.Size.Y - (_isAnybodyIdle ? UIIdleVillagers.Height + gap : 0) - (UIMarkLegend.IsNeeded(cards) ? UIMarkLegend.Height + gap : 0);
        var height = (room - gap * rows) / rows;
        (grid.CentresLastRow, grid.Columns, grid.Cell) = (true, columns, new((UIIdleVillagers.Wide - gap * (columns - 1)) / columns, Math.Clamp(height, least, most)));
        scroll.Content!.Object.Get<ColumnLayout>()!.Padding = new(0, 0, 0, height < least ? Foot : 0);
    }

    public void PointOut(BaseConstruction place)
    {
        foreach (var card in PoolingObjects)
        {
            if (card.Get<UIPickWorkerManagement>() is not { } row || row.Construction != place) continue;
            row._glow.Active = true;
            scroll.ScrollTo(card.Rect);
        }
    }

    protected override SceneObject Spawn(BaseConstruction building)
    {
        var row = Pool.Shared.Spawn(WorkerRows.PickLine, container);
        row.Get<UIPickWorkerManagement>()!.Init(building);
        return row;
    }

    protected override void OnBuildDoneConstruction(int id)
    {
        // The lesson's hand points at a row that must stay.
        if (TutorialManager.Instance.Save.IsAt(Lesson.HayMakers, 2)) return;
        base.OnBuildDoneConstruction(id);
        OnChange();
    }

    void OnChange()
    {
        SetDot();
        _idle.Show();
        _marks.Show(PoolingObjects.Select(static card => card.Get<UIPickWorkerManagement>()!));
    }

    void OnLevelUpHero(int hero) => OnChange();
}

/// <summary>Who works through the night. Side villages have no nights to speak of.</summary>
public sealed class UIOTWorkerTab : UIWorkplacesTab
{
    SOTimeModel _soTimeModel = null!;
    internal Label _about = null!;

    public override WorkerManagementStatus Status => WorkerManagementStatus.OT;
    protected override IReadOnlyList<BaseConstruction> Constructions => soConstruction.Ot;

    public override bool CanShow() => DataManager.Live.Local.Mode != GameMode.Universe && DataManager.Save.Tutorial.Has(Lesson.FirstOvertime);

    public override void Show()
    {
        base.Show();
        _about.Text = Localisation.Get("OT/About", UIOTWorker.NightText(_soTimeModel));
    }

    protected override SceneObject Spawn(BaseConstruction building)
    {
        var row = Pool.Shared.Spawn(WorkerRows.NightLine, container);
        row.Get<UIOTWorkerInManagement>()!.SetConstruction(building);
        return row;
    }
}

/// <summary>The button of a page.</summary>
public sealed class TabItem : MonoEntity
{
    internal Label title = null!;
    internal SceneObject backgound = null!, notifi = null!;

    public bool IsNotifi => notifi.Active;

    public void Active(bool active) => backgound.Active = active;
    public void SetNotifi(bool isNotifi) => notifi.Active = isNotifi;
}
