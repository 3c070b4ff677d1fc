/*
 * Turns one strike into several new bullets and, separately, reports touches with chosen layers.
 * The chain hooks the bullet's hit event on creation, searches a circle around whoever was struck
 * and launches at the living agents found there. BulletCollision works alone, through the collider
 * on its own object.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Whomever the bullet strikes sends new ones to those around him.</summary>
public sealed class BulletChainBehaviour : MonoEntity
{
    internal Bullet2D? _bullet2D;
    /// <summary>At most so many around him are looked at.</summary>
    internal int _numberTarget = 10;
    internal float _range = 1;
    internal Template? _bulletTemplate;
    Collider[] _hits = [];

    protected override void OnCreated()
    {
        if (_bullet2D == null) _bullet2D = Get<Bullet2D>();
        _hits = new Collider[_numberTarget];
        if (_bullet2D != null) _bullet2D.OnHitTarget += OnHitTarget;
    }

    void OnHitTarget(Bullet2D bullet, Agent target)
    {
        // The bullet deals its contact damage before raising this event, so a victim killed by
        // that blow passes nothing on.
        if (target.IsDead) return;
        var count = Physics.FindInCircle(target.Transform.Position.XY(), _range, _hits, bullet.TargetLayer);
        for (var i = 0; i < count; i++)
            if (_hits[i].Get<Agent>() is { IsDead: false } agent && agent != target) Launch(bullet, target, agent);
    }

    void Launch(Bullet2D source, Agent from, Agent to)
    {
        if (_bulletTemplate is null || _bulletTemplate.Spawn().Get<Bullet2D>() is not { } next) return;
        next.Object.Layer = source.Object.Layer;
        next.Transform.Position = from.CenterPosition with { Z = 0 };
        next.Transform.LookAt2D(Transform.Position - to.CenterPosition);
        next.Owner = source.Owner;
        next.TargetLayer = source.TargetLayer;
        (next.TargetTransform, next.TargetPosition) = (to.Transform, to.CenterPosition);
        next.Damage.CopyData(source.Damage);
        next.AddImmuneObject(from.Object);
        // Comes last: starting reads the position, owner, layer mask and aim set above.
        next.StartBullet();
    }
}

/// <summary>Tells when the bullet touches the ground or a wall.</summary>
public sealed class BulletCollision : MonoEntity
{
    internal int _triggerMask;
    internal Action? _onTrigger;

    protected override void OnStarted()
    {
        if (Get<Collider>() is not { } collider) return;
        collider.Notices |= _triggerMask;
        collider.Entered += OnContact;
    }

    void OnContact(Collider other)
    {
        // The shift is done before the mask: layer 3 gives 8, which a mask of 12 contains and a
        // mask of 4 does not.
        if ((1 << other.Object.Layer & _triggerMask) != 0) _onTrigger?.Invoke();
    }
}
