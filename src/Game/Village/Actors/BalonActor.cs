namespace Brindlemoor.Game;

/// <summary>A patched balloon with gifts in its basket. It drifts along the edge of the land and waits to be tapped.</summary>
public sealed class BalonActor : Actor, IClickable
{
    const float LeaveSeconds = 2.4f, Top = 5.7f;

    internal static readonly Template<BalonActor> Template = new("Actor/Balloon", static () => new SceneObject("Balloon")
    {
        Layer = Layers.Press,
        Components = { new BalonActor(), new SortingGroup { Aloft = 4 }, new Figure("Balon") { Floats = true }, new BoxCollider { Offset = new(0, 4.1f), Size = new(1.9f, 5) } },
        Children =
        {
            new SceneObject("Offer") { Transform = { LocalPosition = new(0, Top, 0), LocalScale = new(0.8f) },
                Components = { new SpriteRenderer { Sprite = Sprites.Find("Kit/Bubble_Green"), Order = 1, IsBright = true } }, Children =
            {
                new SceneObject("Picture") { Transform = { LocalPosition = new(0, 0.09f, 0), LocalScale = new(0.8f) }, Components = { new SpriteRenderer { Order = 2, IsBright = true } } },
            } },
            new SceneObject("Light") { Components = { new Light { Color = Color.Hex("#FFC98A12") }, new BalonLight2D() } }, SpotLight2D.Aura(new(5.6f), new(0, 3.8f), "#FFB45890"),
            new SceneObject("Lantern") { Components = { new SpriteRenderer { Order = 1, IsBright = true }, new Lamplight(), new BoneFollower { Bone = "Body", FollowsTurn = true } } },
        },
    });

    SOBalon _balloons = null!;
    SOMap _map = null!;
    /// <summary>It shows what hangs there, as long as there is something.</summary>
    SceneObject? _sign;
    Event<StrangerActor> _evtGoStranger = null!, _evtNotFreeStranger = null!;
    bool _isOtherHere;

    public override ActorType Type => ActorType.Balon;

    protected override void OnCreated()
    {
        base.OnCreated();
        Dress(Get<Figure>()!.Skeleton);
        var lit = $"Balloon/Shine{DataManager.Base.Map.Data.MapId}";
        Object.Find("Lantern")!.Get<SpriteRenderer>()!.Sprite = Sprites.Find(Sprites.Has(lit) ? lit : "Balloon/Shine0");
        // where water shines, too, it is not to be as bright as the fire
        if (DataManager.Base.Map.Data.MapId == 3)
            foreach (var light in new[] { "Aura", "Lantern" }.Select(name => Object.Find(name)!.Get<Lamplight>()!)) light._color = light._color.WithAlpha(light._color.A / 2);
        Pathfinding.IsStraight = true;
        Movement.BaseSpeed = 0.7f;
        var drift = new SequenceTask(new MoveToPositionTask(_ => OpenSky()) { AnimRun = "Walk" }, new SetAnimationTask(true, "Idle"), new WaitTask(14, 26)) { IsLoop = true };
        State.Add(new BaseActivityTask(StateType.Work, _ => drift));
        Hear(_evtGoStranger, _ => _isOtherHere = true);
        Hear(_evtNotFreeStranger, _ => _isOtherHere = false);
    }

    public override void Enter()
    {
        base.Enter();
        State.Set(StateType.Work);
        _sign = Object.Find("Offer")!;
        // Nobody should feel tricked who has tapped for a gift.
        _sign.Children[0].Get<SpriteRenderer>()!.Sprite = Sprites.Find(DataManager.Save.Ad.IsShowReward ? "Sign/Ad" : "Sign/Gift");
    }

    /// <summary>Of two who give something only one calls.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (_sign != null) _sign.Active = !_isOtherHere;
    }

    /// <summary>Each village has mended it with its own cloth.</summary>
    internal static void Dress(Skeleton balloon)
    {
        var village = DataManager.Base.Map.Data.MapId.ToString();
        if (balloon.Rig.HasSkin(village)) balloon.SetSkin(village);
    }

    /// <summary>From one open place above the snow to another.</summary>
    Vector2 OpenSky()
    {
        var skies = _map.Data!.Skies;
        return skies[skies.RandomIndex()];
    }

    /// <summary>The basket is empty: it rises and is gone.</summary>
    public void Leave()
    {
        State.Exit();
        if (_sign != null) _sign.Active = false;
        _sign = null;
        Rig.SetAnimation("Leave", false, force: true);
        new InvokeKey().Register(() => Pool.Shared.Despawn(Object), LeaveSeconds);
    }

    void IClickable.OnClick(Pointer pointer) => Open();

    /// <summary>Beside a building's sheet, which then closes, it can be tapped as well.</summary>
    internal void Open()
    {
        if (_balloons.Contains(this) && GameScene.Instance is { } scene && (scene.CountPopup == 0 || scene.TopPopup is IConstructionScreen)) scene.Show<UIDailyRewardRussia>();
    }
}

/// <summary>The balloon's flame. It pulses, and reaches farther at night.</summary>
public sealed class BalonLight2D : BaseLight
{
    SOLightSpot manager = null!;
    internal float _size = 0.5f;
    float _phase;

    protected override SOLightTime Manager => manager;

    public override void Set(float percent)
    {
        (Light2D.InnerRadius, Light2D.OuterRadius) = (_size, (percent + 1) * _size * 3);
        // its flame shines where the sun laid its shadow
        Transform.Parent!.Object.Get<Figure>()!.Skeleton.Tint("Shadow", Color.White.WithAlpha(MathF.Max(0, 1 - 4 * percent)));
    }

    /// <summary>From dark to bright in a second, and back.</summary>
    protected override void OnFrame()
    {
        _phase = (_phase + Time.Delta) % 2;
        Light2D.Intensity = 0.01f + 0.99f * (_phase < 1 ? _phase : 2 - _phase);
    }
}
