namespace Brindlemoor.Game.Battle;

/// <summary>Strikes a shape where the bullet is, when the layout asks for it: at its goal, at its end.</summary>
public abstract class BulletRaycast : MonoEntity
{
    internal Bullet2D _bullet2D = null!;

    protected override void OnCreated()
    {
        if (_bullet2D == null) _bullet2D = Get<Bullet2D>()!;
    }

    public abstract void OnRaycast();
}

/// <summary>A cone towards where the bullet was aimed.</summary>
public sealed class BulletConeRaycast : BulletRaycast
{
    internal AttackConeCast2D _coneCast2D = new();

    public override void OnRaycast()
    {
        if (_bullet2D.Owner is not { } owner) return;
        _coneCast2D.SetAttacker(owner);
        _coneCast2D.SetDamageDealer(_bullet2D.Damage);
        _coneCast2D.SetTargetNumber(_bullet2D.TargetNumber);
        _coneCast2D.OnSuccess = OnAttackSuccess;
        var here = Transform.Position;
        _coneCast2D.DealDamage(here, (_bullet2D.TargetPosition - here).Unit(), _bullet2D.TargetLayer);
    }

    void OnAttackSuccess(Agent target, Vector3 hitPoint, bool critical, bool lastHit) => _bullet2D.CreateImpactEffect(ElbowRoom.CenterOf(target));
}

/// <summary>A circle around the bullet. One that strikes a single enemy strikes whom it was aimed at, if he still stands there.</summary>
public sealed class BulletOverlapCircleRaycast : BulletRaycast
{
    internal float _radius;
    internal int _targetNumber = 10;
    internal Template? _hitEffect;
    AttackOverlapCircle? _overlapCircle;

    public override void OnRaycast()
    {
        if (_bullet2D.Owner is not { } owner) return;
        // All are looked at, also by one that strikes one.
        _overlapCircle ??= new AttackOverlapCircle(owner, _bullet2D.Damage, _targetNumber == 1 ? SkillTrees.Everybody : _targetNumber) { OnSuccess = OnAttackSuccess };
        _overlapCircle.SetAttacker(owner);
        if (_targetNumber == 1) _overlapCircle.DealDamageToOne(Transform.Position, _radius, _bullet2D.TargetLayer, _bullet2D.TargetTransform?.Object.Get<Agent>());
        else _overlapCircle.DealDamage(Transform.Position, _radius, _bullet2D.TargetLayer);
    }

    void OnAttackSuccess(Agent target, Vector3 hitPoint, bool critical, bool lastHit) => FightEffects.Show(_hitEffect, hitPoint);
}

/// <summary>Has no area and strikes nobody.</summary>
public sealed class BulletOverlapAreaRaycast : BulletRaycast
{
    public override void OnRaycast() { }
}
