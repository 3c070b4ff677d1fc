namespace Brindlemoor.Game;

/// <summary>
/// Shows above a place of work how far the work is, or why there is none: the leading hero is too weak for this place, or
/// something is missing. Only what can be seen is there at all.
/// </summary>
public sealed class UIWorkPosition : MonoEntity
{
    /// <summary>So close above a head that nobody wonders whose work it is, and beside what the villager says himself.</summary>
    static readonly Vector3 Bar = new(0, 1.62f, 0), Bubble = new(0.62f, 1.95f, 0);
    /// <summary>Where nobody may stand yet: the pin's point is close to the ground, or it would hang in the air.</summary>
    static readonly Vector3 Empty = new(0, 1.3f, 0);

    /// <summary>Shorter pieces of work, as a good canteen cooks them, would make the bar flicker: it stays full.</summary>
    const double Shortest = 0.5;

    SOVisibleManager visible = null!;
    SOCamera soCamera = null!;
    Variable<bool> varBoost = null!;
    Event<int> _evtLevelUpHero = null!;
    Event<WorkerWorkData> _eventWorkerWork = null!;
    Event<Actor> _evtChangeState = null!;
    Event evtTimeChange = null!;
    WorldBar? _progress;
    SpriteRenderer? _bubble;
    SceneObject? _closed;
    WorkPosition _workPosition = null!;
    WorkerActor? _actor;

    BaseConstruction Construction => _workPosition.Construction;

    public void Init(WorkPosition position)
    {
        _workPosition = position;
        if (!position.Save.Lock) Unlock();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(varBoost, OnChangeBoost);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ActorLeft();
    }

    /// <summary>From near: else one sees people at work, and bars would lie over them and their houses. Over a head with a bar of its own it would lie on that.</summary>
    public void Progress(double value, double time)
    {
        if (!soCamera.IsNear || _actor != null && _actor.UI.HasBars || !visible.IsVisible(Transform.Position))
        {
            ClearProgress();
            return;
        }
        if (_progress == null) SpawnProgress();
        _progress!.Set(time < Shortest ? 1 : value / time);
    }

    void SpawnProgress()
    {
        _progress = Pool.Shared.Spawn(WorldBar.Template, Object).Get<WorldBar>()!;
        _progress.Transform.LocalPosition = Bar;
        OnChangeBoost(varBoost.Value);
    }

    /// <summary>Work that goes faster shows in another colour.</summary>
    void OnChangeBoost(bool isOn)
    {
        if (_progress != null) _progress.Show(isOn && Constant.CanX2Boost(Construction.Entity.Type) ? StatType.Hungry : StatType.Smile, "Stat/SpeedWork");
    }

    public void ClearProgress()
    {
        if (_progress != null) Pool.Shared.Despawn(_progress!.Object);
        _progress = null;
    }

    public void Unlock()
    {
        var missing = Construction.LevelMissing(_workPosition.Save.Id);
        // The building's sheet says whose level.
        if (missing is not null && _closed == null) Object.Children.Add(_closed = ClosedPlace.Of(Construction, Empty));
        if (_closed != null) _closed.Active = missing is not null;
        StopHearing(_evtLevelUpHero, OnLevelUpHero);
        if (missing is not null) Hear(_evtLevelUpHero, OnLevelUpHero);
    }

    public void ActorJoin()
    {
        ActorLeft();
        _actor = _workPosition.Actor as WorkerActor;
        if (_actor == null) return;
        _eventWorkerWork.AddListener(OnWorkerCanWork);
        _evtChangeState.AddListener(WorkerChangeState);
        // When one good has come it may be another that he waits for.
        evtTimeChange.AddListener(SetCanWork);
        SetCanWork();
    }

    public void ActorLeft()
    {
        ClearProgress();
        Say(null);
        _actor = null;
        _eventWorkerWork.RemoveListener(OnWorkerCanWork);
        _evtChangeState.RemoveListener(WorkerChangeState);
        evtTimeChange.RemoveListener(SetCanWork);
    }

    /// <summary>Draws the player's eye here.</summary>
    public void HighLight() => Pool.Shared.Spawn(Effects.Opened, Object);

    void SetCanWork() => Say(_actor != null && _actor.State.Type == StateType.Work && !_actor.WorkState.CanWork ? Missing : null);

    /// <summary>The good that he waits for, if any: a cook with a meal for everybody lacks nothing.</summary>
    Sprite? Missing => Construction.Data.GetSupply(1).Find(static need => !need.IsEnough()) is { } good ? Sprites.Find("Material/" + good.Type.ToIcon()) : null;

    void OnWorkerCanWork(WorkerWorkData data) => WorkerChangeState(data.WorkerActor);

    void WorkerChangeState(Actor actor)
    {
        if (actor == _actor) SetCanWork();
    }

    void OnLevelUpHero(int id)
    {
        if (id == Construction.Entity.Hero) Unlock();
    }

    void Say(Sprite? picture)
    {
        if (picture is null)
        {
            if (_bubble != null) Pool.Shared.Despawn(_bubble!.Object);
            _bubble = null;
            return;
        }
        if (_bubble == null) _bubble = Pool.Shared.Spawn(UIActor.Lack, Object).Get<SpriteRenderer>()!;
        _bubble!.Transform.LocalPosition = Bubble;
        _bubble.Object.Children[0].Get<SpriteRenderer>()!.Sprite = picture;
    }
}

/// <summary>A pin on a place that is still closed. Whoever taps it reads in the building's sheet what it waits for.</summary>
sealed class ClosedPlace(BaseConstruction building) : MonoEntity, IClickable
{
    SOSignsClearOfBars _signs = null!;

    internal static SceneObject Of(BaseConstruction building, Vector3 at) => new("Closed")
    {
        Layer = Layers.Press, Transform = { LocalPosition = at, LocalScale = new(0.8f) },
        Components = { new ClosedPlace(building), new BoxCollider { Size = new(1, 1) }, new SortingGroup { Glows = true },
            new SpriteRenderer { Sprite = Sprites.Find("Kit/Bubble_Purple") } },
        Children =
        {
            new SceneObject("Picture") { Transform = { LocalPosition = new(0, 0.09f, 0) },
                Components = { new SpriteRenderer { Sprite = Sprites.Find("CommonIcon/NotWorking"), Size = new(0.76f), Order = 1 } } },
        },
    };

    void IClickable.OnClick(Pointer pointer) => building.Click();

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Get<SortingGroup>()!.Color = _signs.Hushed > 0 ? Color.Clear : Color.White;
    }
}
