namespace Brindlemoor.Game;

/// <summary>
/// After dark it is carried along, and set down where people stand about; one in three has one, every second on his way to supper,
/// and whoever goes far from the fire. Who comes from far away carries it by day, too.
/// </summary>
sealed class Lantern : BaseLight
{
    const int Bearers = 3, BearersInQueue = 2;
    /// <summary>From the fire, where it lights nobody's way.</summary>
    const float Far = 12.5f;
    /// <summary>In the hand, when he looks left. A little lower than he stands, so that it hangs before him; for one who shows us his back as much higher.</summary>
    static readonly Vector2 Foot = new(-0.42f, -0.02f);
    /// <summary>So high it hangs; while he stands about, it stands beside him.</summary>
    const float Hung = 0.3f;
    const float Dusk = 0.1f;

    SOLightFree manager = null!;
    SceneObject _lamp = null!, _glow = null!;
    WorkerActor _bearer = null!;
    float _night;

    protected override SOLightTime Manager => manager;

    internal static SceneObject Build()
    {
        var lantern = new Lantern();
        return new SceneObject("Lantern") { Components = { lantern } }.With(new SceneObject("Lamp") { Active = false }.Keep(out lantern._lamp).With(new SortingGroup()).With(
            new SceneObject("Glass") { Transform = { LocalPosition = new(0, 0.42f, 0) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Yard/Lantern"), IsBright = true } } },
            new SceneObject("Glow") { Transform = { LocalPosition = new(0, 0.36f, 0) },
                Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = new(2.1f), Order = -1, IsBright = true,
                    Color = Color.Hex("#FFB84CE0") } } }.Keep(out lantern._glow),
            SpotLight2D.Halo(0.8f, new(0, 0.36f)), SpotLight2D.Build(0.34f, Vector2.Zero, 0.75f)));
    }

    public override void Set(float percent) => _night = percent;

    protected override void OnStarted()
    {
        base.OnStarted();
        _bearer = GetInParent<WorkerActor>()!;
    }

    protected override void OnFrame()
    {
        _glow.Active = _bearer.IsNew;
        var (isCarried, isBeside) = (_bearer.Rig.CurrentAnimation is "Walk" or "Run",
            _bearer.State.Type is StateType.Free or StateType.Eat && Pastime.IsStanding(_bearer.Rig.CurrentAnimation));
        var bearers = _bearer.State.Type == StateType.Eat ? BearersInQueue : Bearers;
        _lamp.Active = _bearer.IsNew ? isCarried
            : _night > Dusk && (isCarried || isBeside) && (_bearer.Save.Id % bearers == 0 || _bearer.Transform.Position.XY().Length() > Far);
        if (_lamp.Active) _lamp.Transform.LocalPosition = new(_bearer.Movement.Direction == Direction.Left ? Foot.X : -Foot.X,
            isCarried ? _bearer.Movement.IsAway ? -Foot.Y : Foot.Y : Foot.Y - Hung, 0);
    }
}
