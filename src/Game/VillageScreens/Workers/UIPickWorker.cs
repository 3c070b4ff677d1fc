namespace Brindlemoor.Game;

/// <summary>
/// The places to work in a building with who is there, and a button that lets somebody go. A tap on a free place sends somebody.
/// Each change in the village is seen there at once.
/// </summary>
[CallbackBase]
public abstract class UIPickWorker : MonoEngine<BaseConstruction>
{
    protected const int NoPlace = -1;
    const int TooWeak = -2, FewPlaces = 3;
    /// <summary>When there may be somebody to send, or nobody any more.</summary>
    static readonly EventID[] Changes = [EventID.WorkerInvite, EventID.WorkerUnInvite, EventID.WorkerSpawn, EventID.WorkerDead];

    SOWorker worker = null!;
    Event<WorkerWorkData> _eventWorkerWork = null!;
    Event<int> _evtLevelUpHero = null!;
    Event _evtRegisterSpawnWorker = null!;
    Event<Actor> _evtChangeState = null!;
    Event<bool> _evtAddWorkerClicked = null!, _evtRemoveWorkerClicked = null!;
    internal SceneObject content = null!;
    internal Image imgRemove = null!;
    /// <summary>On the button that lets somebody go: who that is.</summary>
    internal Image _leaver = null!;
    WorkerActor? _leaves;
    /// <summary>Heads for which there is room in their full size.</summary>
    internal int _most;
    internal float _size = 1;
    /// <summary>Where it isn't seen from the people and the places beside them.</summary>
    internal Label? numberWorkers;
    /// <summary>Where there is room: how many could be sent.</summary>
    internal Label? _txtFree;
    /// <summary>The plate on which that stands.</summary>
    internal SceneObject _free = null!;
    internal Template<UIActorPickWorker> slotTemplate = WorkerRows.Person;
    readonly List<UIActorPickWorker> _actors = [];
    /// <summary>Which place stands where, as long as the row is about the same building: whoever comes takes the one that was tapped.</summary>
    List<int> _order = [];
    BaseConstruction _construction = null!;

    public BaseConstruction Construction => _construction;
    public IReadOnlyList<UIActorPickWorker> Actors => _actors;
    /// <summary>The place that the next one would take; -1 when none is free, -2 when the leading hero is too weak for those that are.</summary>
    public int Add { get; private set; } = NoPlace;

    /// <summary>Somebody can be sent.</summary>
    protected bool CanAdd => Add >= 0 && worker.IsAnybodyFree;

    bool CanRemove => _construction.Actors.Count > 0;
    BaseWorkingConstruction? Workshop => _construction as BaseWorkingConstruction;

    public override void Init(BaseConstruction data)
    {
        _construction = data;
        ClearActor();
        _order.Clear();
        Enter();
        Hear(_eventWorkerWork, OnWorkerWork);
        Hear<InviteConstructionData>(EventID.WorkerInvite, OnInvite);
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnInvite);
        Hear<int>(EventID.ConstructionNewWorkPosition, OnConstruction);
        Hear<int>(EventID.ExhaustedStatusChange, OnConstruction);
        Hear(_evtChangeState, OnState);
        Hear(EventID.ChangeStatusActorPickWorker, OnAnybody);
        Hear(_evtLevelUpHero, OnLevelUpHero);
        foreach (var change in Changes) Hear(change, ShowFree);
        Hear(_evtRegisterSpawnWorker, ShowFree);
    }

    public override void Enter()
    {
        var places = Enumerable.Range(0, Math.Min(_construction.Positions.Count, _construction.Save.Positions.Count)).Where(place => !_construction.Save.Positions[place].Lock).ToList();
        foreach (var slot in _actors.FindAll(slot => !places.Contains(slot.Place)))
        {
            _actors.Remove(slot);
            Pool.Shared.Despawn(slot.Object);
        }
        foreach (var place in places)
        {
            // The same part stays at its place: a tap on it isn't lost when somebody sits down to eat meanwhile.
            if (_actors.Find(slot => slot.Place == place) is not { } slot) _actors.Add(slot = Pool.Shared.Spawn(slotTemplate, content).Get<UIActorPickWorker>()!);
            slot.Set(_construction, place);
        }
        SortActors();
        content.Transform.LocalScale = new(Vector2.One * _size * Math.Min(1, _most / Math.Max(1f, _actors.Count)), 1);
        Add = _construction.FindAvailable();
        ShowFree();
        imgRemove.IsGrey = !CanRemove;
        _leaves = Workshop?.NextToLeave;
        _leaver.Sprite = Sprites.Find(Faces.Of(_leaves));
        if (numberWorkers is { } number) number.Text = $"{_construction.Actors.Count} / {_actors.Count}";
    }

    public override void Exit()
    {
        base.Exit();
        ClearActor();
    }

    internal void AddTo(int place)
    {
        Add = place;
        AddWorker();
    }

    /// <summary>The player sends the fittest of those who are free.</summary>
    public virtual void AddWorker()
    {
        if (Add < 0)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Cant Add Actor");
            if (Add == TooWeak) ShowLeader();
            return;
        }
        var free = worker.GetFree();
        _evtAddWorkerClicked.Raise(free is not null);
        if (free is null)
        {
            if (!GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughVillager, _construction))) GameScene.Instance?.View<UIToast>()?.ShowI2("Waiting for people to come");
            return;
        }
        _construction.InviteActor(free, Add);
    }

    /// <summary>The player lets the one go who needs a rest most.</summary>
    public void RemoveWorker()
    {
        var canRemove = CanRemove;
        _evtRemoveWorkerClicked.Raise(canRemove);
        if (!canRemove)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Cant Remove Actor");
            return;
        }
        _order.Clear();
        // Who has been shown goes, also when somebody else has grown more tired meanwhile.
        if (_leaves != null && _construction.Actors.Contains(_leaves)) _construction.RemoveActor(_leaves!);
        else Workshop?.RemoveWorker();
    }

    /// <summary>A place waits for the hero who leads the building: on its screen the eye is drawn to him.</summary>
    internal static void ShowLeader()
    {
        if (GameScene.Instance is { } scene && scene.IsShow<UIUpgradeConstruction>()) scene.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()?.HighLightHero();
    }

    /// <summary>The first to which somebody can be sent. One sign for all is enough, and each takes a tap.</summary>
    protected UIActorPickWorker? FreePlace => _actors.Find(static place => place.State == PickerState.Unassigned);

    public void ClearActor()
    {
        foreach (var slot in _actors) Pool.Shared.Despawn(slot.Object);
        _actors.Clear();
    }

    /// <summary>While all have work a tap says where somebody could come from.</summary>
    protected virtual void ShowFree()
    {
        var spare = CanAdd || DataManager.Save.WorkerSpawn.IsComing ? null : NextJob.Spare(_construction)?.Tell("Workers/Spare");
        foreach (var place in _actors) place._plus.Get<Image>()!.IsGrey = !CanAdd && spare is null;
        if (_txtFree is not { } free) return;
        _free.Active = Add >= 0 && _actors.Count <= FewPlaces;
        free.Color = CanAdd ? PanelParts.Fine : DataManager.Save.WorkerSpawn.IsComing ? Color.White : PanelParts.Wanted;
        free.Text = CanAdd ? Localisation.Get("Workers/Free", worker.All.Count(static villager => villager.Save.Free))
            : spare ?? Localisation.Get(DataManager.Save.WorkerSpawn.IsComing ? "Workers/Coming" : "Workers/NoneFree");
    }

    /// <summary>At first those who work stand in front, then who can't, then the places that are free.</summary>
    void SortActors()
    {
        var sorted = _actors.OrderBy(slot => _order.IndexOf(slot.Place) is >= 0 and var place ? place : _order.Count).ThenBy(static slot => slot.State).ToList();
        _order = sorted.ConvertAll(static slot => slot.Place);
        _actors.Clear();
        _actors.AddRange(sorted);
        for (var i = 0; i < _actors.Count; i++) _actors[i].Object.SiblingIndex = i;
        foreach (var slot in _actors) slot.Invite(slot == FreePlace);
    }

    void OnWorkerWork(WorkerWorkData data)
    {
        if (data.IdConstruction == _construction.Entity.Id) Enter();
    }

    void OnInvite(InviteConstructionData invited)
    {
        if (invited.IdConstruction == _construction.Save.Id) Enter();
    }

    void OnConstruction(int id)
    {
        if (id == _construction.Save.Id) Enter();
    }

    void OnAnybody() => Enter();

    /// <summary>Whoever gets up again is shown so at once.</summary>
    void OnState(Actor actor)
    {
        if (actor.State.Type != StateType.Exhausted && _actors.Exists(place => place.State == PickerState.Exhausted && place.Who == actor)) Enter();
    }

    void OnLevelUpHero(int hero)
    {
        if (_construction.Data.Hero.HeroSave is not null && hero == _construction.Entity.Hero) Enter();
    }
}
