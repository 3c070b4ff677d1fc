namespace Brindlemoor.Game;

/// <summary>Somebody from the road who has more than he can carry. He walks to the fire, waits there with his gift, and goes again.</summary>
public sealed class StrangerActor : Actor, IClickable
{
    const int Figures = 3, Stories = 5;
    /// <summary>What can be tapped of him, with the sign above his head.</summary>
    static readonly Vector2 Middle = new(0, 1.1f), Size = new(1.3f, 2.4f);
    static readonly Vector2 Head = new(0, 1.95f);

    internal static readonly Template<StrangerActor> Template = new("Actor/Stranger", () => new SceneObject("Stranger")
    {
        Layer = Layers.Press, Components = { new StrangerActor(), new Figure(), new BoxCollider { Offset = Middle, Size = Size } },
    });

    SOMap _map = null!;
    SOStrangerRewardNormal _reward = null!;
    Event<StrangerActor> _evtGoStranger = null!, _evtFreeStranger = null!, _evtNotFreeStranger = null!, _evtStrangerLeft = null!;
    Event<int> _evtStrangerRewardTick = null!;
    SpriteRenderer? _sign;
    bool _isTappable;
    int? _story;

    public override ActorType Type => ActorType.Stranger;
    /// <summary>Which of the strangers it is.</summary>
    public int Id { get; private set; }
    /// <summary>What he tells on this visit, however often one asks. His stories take turns, and go on where they ended yesterday.</summary>
    public int Story => _story ??= NextStory();
    /// <summary>He is on his way out: there is nothing to be had from him any more.</summary>
    public bool IsLeaving => State.Type == StateType.Leave;

    protected override void OnCreated()
    {
        base.OnCreated();
        var (go, leave) = (Go(), Away());
        State.Add(new BaseActivityTask(StateType.Go, _ => go));
        State.Add(new BaseActivityTask(StateType.Leave, _ => leave));
        Hear(_evtStrangerRewardTick, OnTick);
    }

    /// <summary>Comes along the road.</summary>
    public void Arrive()
    {
        _story = null;
        // After a fight the same one is here.
        Id = (int)(DataManager.Save.Stranger.LastTimeRespawn.Ticks / TimeSpan.TicksPerSecond % Figures);
        Load($"Stranger/{Id}");
        // nearer than the furnace: a tap on his sign is meant for him
        Transform.Position = _map.Data!.TranStart.Position.XY().At(-1);
        Init();
        Enter();
        State.Set(StateType.Go);
    }

    int NextStory()
    {
        // With the dots, another game forgets it.
        var entry = $"{Badge.Entries}Stranger.{Id}";
        var told = Preferences.Shared.GetInt(entry);
        Preferences.Shared.SetInt(entry, told + 1);
        return told % Stories;
    }

    public void Leave()
    {
        if (IsLeaving) return;
        State.Set(StateType.Leave);
        _reward.OnStrangerLeave();
    }

    public void Press()
    {
        if (_isTappable && !IsLeaving) GameScene.Instance?.Show<UIStranger>(this);
    }

    void IClickable.OnClick(Pointer pointer) => Press();

    BaseTask Go() => new SequenceTask(
        new DoTask(_ =>
        {
            _isTappable = true;
            _evtGoStranger.Raise(this);
        }),
        new MoveToPositionTask(static actor => ((StrangerActor)actor)._map.Data!.Guest),
        new DoTask(_ =>
        {
            ShowReward(true);
            _evtFreeStranger.Raise(this);
        }),
        new SequenceTask(new SetAnimationTask(false, "Wave", "Look", "Warm"), new SetAnimationTask(true, "Idle"), new WaitTask(1, 4)) { IsLoop = true });

    BaseTask Away() => new SequenceTask(
        new DoTask(_ =>
        {
            _isTappable = false;
            ShowReward(false);
            _evtNotFreeStranger.Raise(this);
        }),
        new MoveToPositionTask(_ => _map.Data!.TranEnd.Position.XY()),
        new DoTask(_ =>
        {
            _evtStrangerLeft.Raise(this);
            Pool.Shared.Despawn(Object);
        }));

    /// <summary>A bubble above him shows what he gives.</summary>
    void ShowReward(bool isShown)
    {
        if (!isShown)
        {
            if (_sign != null) Pool.Shared.Despawn(_sign!.Object);
            _sign = null;
            return;
        }
        if (_sign == null) _sign = Pool.Shared.Spawn(UIActor.Bubble, Object).Get<SpriteRenderer>()!;
        _sign.Transform.LocalPosition = Head.At(0);
        _sign.Object.Children[0].Get<SpriteRenderer>()!.Sprite = _reward.Shown;
    }

    void OnTick(int index)
    {
        if (_sign != null) ShowReward(true);
    }
}
