namespace Brindlemoor.Game;

/// <summary>
/// Shows above a place of work how far the work is, or why there is none: the leading hero is too weak for this place, or
/// something is missing. Only what can be seen is there at all.
/// </summary>
public sealed class UIWorkPosition : MonoEntity
{
    /// <summary>Above a head, and beside what the villager says himself.</summary>
    static readonly Vector3 Bar = new(0, 1.95f, 0), Bubble = new(0.62f, 1.95f, 0), Asked = new(0, -0.9f, 0);

    SOVisibleManager visible = null!;
    SOCamera soCamera = null!;
    Variable<bool> varBoost = null!;
    Event<int> _evtLevelUpHero = null!;
    Event<WorkerWorkData> _eventWorkerWork = null!;
    Event<Actor> _evtChangeState = null!;
    WorldBar? _progress;
    SpriteRenderer? _bubble;
    HeadSign? _sign;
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

    public void Progress(double value, double time)
    {
        if (soCamera.State == ZoomState.Out || !visible.IsVisible(Transform.Position))
        {
            ClearProgress();
            return;
        }
        if (_progress == null) SpawnProgress();
        _progress!.Set(value / time);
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
        var place = _workPosition.Save.Id;
        var missing = Construction.LevelMissing(place);
        // The first place says what all of them wait for.
        var isFirst = missing is not null && (place == 0 || Construction.LevelMissing(place - 1) is null);
        Say(missing is null || isFirst ? null : Sprites.Find("CommonIcon/NotWorking"));
        if (isFirst) Ask(missing!.Value + 1);
        StopHearing(_evtLevelUpHero, OnLevelUpHero);
        if (missing is not null) Hear(_evtLevelUpHero, OnLevelUpHero);
    }

    void Ask(int level)
    {
        _sign = Pool.Shared.Spawn(HeadSign.Template, Object).Get<HeadSign>()!;
        _sign.Transform.LocalPosition = Asked;
        _sign.Set(SignKind.News, Sprites.Find("Hero", $"{Construction.Entity.Hero}"), Localisation.Get("Bubble/Place", Localisation.Get($"Hero_Name/{Construction.Entity.Hero}"), level));
    }

    public void ActorJoin()
    {
        ActorLeft();
        _actor = _workPosition.Actor as WorkerActor;
        if (_actor == null) return;
        _eventWorkerWork.AddListener(OnWorkerCanWork);
        _evtChangeState.AddListener(WorkerChangeState);
        SetCanWork();
    }

    public void ActorLeft()
    {
        ClearProgress();
        Say(null);
        _actor = null;
        _eventWorkerWork.RemoveListener(OnWorkerCanWork);
        _evtChangeState.RemoveListener(WorkerChangeState);
    }

    /// <summary>Draws the player's eye here.</summary>
    public void HighLight() => Pool.Shared.Spawn(Effects.Opened, Object);

    void SetCanWork() => Say(_actor != null && _actor.State.Type == StateType.Work && !_actor.WorkState.CanWork ? Missing : null);

    /// <summary>The good that he waits for. A cook with a meal for everybody is done.</summary>
    Sprite? Missing => Sprites.Find(Construction.Data.GetSupply(1).Find(static need => !need.IsEnough()) is { } good ? "Material/" + good.Type.ToIcon() : "Kit/Done");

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
        if (_sign != null) Pool.Shared.Despawn(_sign!.Object);
        _sign = null;
        if (picture is null)
        {
            if (_bubble != null) Pool.Shared.Despawn(_bubble!.Object);
            _bubble = null;
            return;
        }
        if (_bubble == null) _bubble = Pool.Shared.Spawn(UIActor.Bubble, Object).Get<SpriteRenderer>()!;
        _bubble!.Transform.LocalPosition = Bubble;
        _bubble.Object.Children[0].Get<SpriteRenderer>()!.Sprite = picture;
    }
}
