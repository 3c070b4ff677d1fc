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
    internal GridLayout _grid = null!;
    protected readonly List<SceneObject> PoolingObjects = [];
    protected const float Gap = 14;
    /// <summary>Free below the last row.</summary>
    internal const float Foot = 60;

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
        Spread();
    }

    /// <summary>In a wide window all cards are seen at once, and the fewer there are, the larger.</summary>
    internal void Spread()
    {
        if (WidePage.IsWide) FillPage();
        else FillTall();
        foreach (var card in PoolingObjects) Fit(card, _grid.Cell);
    }

    /// <summary>Where three rows nearly fit, all of them are seen at once.</summary>
    void FillTall()
    {
        const float usual = 440, least = 370, most = 660;
        var rows = (PoolingObjects.Count + 1) / 2;
        var height = (scroll.Object.Rect.Size.Y - Beside - Gap * rows) / Math.Max(1, rows);
        (_grid.FillsLastRow, _grid.Columns, _grid.Cell) = (true, 2, new(458, height >= least ? Math.Min(most, height) : usual));
        scroll.Content!.Object.Get<ColumnLayout>()!.Padding = new(0, 0, 0, height < least ? Foot : 0);
    }

    void FillPage()
    {
        const float most = 700, least = 286;
        var (columns, rows) = PoolingObjects.Count switch { <= 3 => (3, 1), 4 => (2, 2), <= 6 => (3, 2), <= 8 => (4, 2), <= 10 => (5, 2), <= 12 => (4, 3), _ => (5, 3) };
        var height = (scroll.Object.Rect.Size.Y - Beside - Gap * rows) / rows;
        (_grid.FillsLastRow, _grid.CentresLastRow, _grid.Columns, _grid.Cell) = (false, true, columns, new((UIIdleVillagers.Wide - Gap * (columns - 1)) / columns, Math.Clamp(height, least, most)));
        scroll.Content!.Object.Get<ColumnLayout>()!.Padding = new(0, 0, 0, height < least ? Foot : 0);
    }

    /// <summary>How much of the page's height other things take.</summary>
    protected abstract float Beside { get; }
    protected abstract void Fit(SceneObject card, Vector2 size);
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
    Event evtTimeState = null!;
    Event<int> _evtLevelUpHero = null!;
    internal UIIdleVillagers _idle = null!;
    internal UIMarkLegend _marks = null!;
    /// <summary>In the window's head: who looks at the amounts while people eat or sleep would wonder why nothing comes in.</summary>
    internal SceneObject _atWork = null!;
    /// <summary>When the page was opened somebody had no work. The row of such people neither comes nor goes later, or the workplaces below would slip away from under the finger.</summary>
    bool _wasAnybodyIdle;
    /// <summary>The workplace for which the page was opened, until somebody is sent anywhere.</summary>
    BaseConstruction? _cameFor;

    public override WorkerManagementStatus Status => WorkerManagementStatus.Picker;
    protected override IReadOnlyList<BaseConstruction> Constructions => soConstruction.Pick;

    protected override bool HasNoti => HasIdleWorker && CanInviteWorker;
    public bool CanInviteWorker => Constructions.Any(static building => !building.Save.Lock && building.FindAvailable() >= 0);
    public bool HasIdleWorker => worker.All.Any(static villager => villager.Save.Free);

    public override void Show()
    {
        _wasAnybodyIdle = HasIdleWorker;
        base.Show();
        _cameFor = null;
        Hear(EventID.WorkerInvite, () => _cameFor = null);
        foreach (var change in Changes) Hear(change, OnChange);
        Hear(_evtLevelUpHero, OnLevelUpHero);
        Hear(evtTimeState, OnHour);
        _idle.Object.Active = _wasAnybodyIdle;
        OnChange();
    }

    protected override float Beside =>
        (_wasAnybodyIdle ? UIIdleVillagers.Height + Gap : 0) + (HasLegend
            && UIMarkLegend.IsNeeded(PoolingObjects.Select(static card => card.Get<UIPickWorkerManagement>()!)) ? UIMarkLegend.Height + Gap : 0);

    /// <summary>Three rows need all the height of a wide window.</summary>
    bool HasLegend => !WidePage.IsWide || PoolingObjects.Count <= 10;

    protected override void Fit(SceneObject card, Vector2 size) => card.Get<UIPickWorkerManagement>()!.Fit(size, PoolingObjects.Max(static one => one.Get<UIPickWorkerManagement>()!.Places));

    public override void Hide()
    {
        base.Hide();
        _atWork.Active = false;
    }

    public void PointOut(BaseConstruction place)
    {
        _cameFor = place;
        Mark();
        if (PoolingObjects.Find(card => card.Get<UIPickWorkerManagement>()!.Construction == place) is { } found) scroll.ScrollTo(found.Rect);
    }

    /// <summary>One card stands out.</summary>
    void Mark()
    {
        var wanted = _cameFor != null ? _cameFor : _idle.Needing;
        foreach (var card in PoolingObjects)
            if (card.Get<UIPickWorkerManagement>() is { } row) row._glow.Active = row.Construction == wanted;
    }

    protected override SceneObject Spawn(BaseConstruction building)
    {
        var row = Pool.Shared.Spawn(WorkerRows.PickLine, container);
        row.Get<UIPickWorkerManagement>()!.Init(building);
        return row;
    }

    protected override void OnBuildDoneConstruction(int id)
    {
        base.OnBuildDoneConstruction(id);
        OnChange();
    }

    void OnChange()
    {
        SetDot();
        _idle.Show();
        _idle.ShowAhead(PoolingObjects.Count == 0);
        Mark();
        _marks.Show(HasLegend ? PoolingObjects.Select(static card => card.Get<UIPickWorkerManagement>()!) : []);
        _atWork.Active = PoolingObjects.Exists(static card => card.Get<UIPickWorkerManagement>() is { Construction: { Actors.Count: > 0 } place } && GoodsPace.IsAtRest(place));
    }

    /// <summary>All of them stand under the same sky.</summary>
    void OnHour()
    {
        foreach (var card in PoolingObjects) card.Get<UIPickWorkerManagement>()!.Enter();
        OnChange();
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

    protected override float Beside => About + Gap;
    /// <summary>How high it is what speaks for working at night and what against it.</summary>
    internal const float About = 96;

    protected override void Fit(SceneObject card, Vector2 size) => card.Get<UIOTWorkerInManagement>()!.Fit(size);

    public override bool CanShow() => DataManager.Live.Local.Mode != GameMode.Universe && DataManager.Save.Tutorial.Has(Lesson.FirstOvertime);

    public override void Show()
    {
        base.Show();
        _about.Text = Localisation.Get("OT/About", UIOTWorker.NightText(_soTimeModel), $"{100 * UIOTWorker.NightShare(_soTimeModel):0}");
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
