/*
 * Builds the pooled templates for missiles and other thrown things from a name that holds a
 * skill's number. Build reads the name, fetches the SkillShape and makes one Bullet2D with common
 * values; the helper for the archetype then overrides some of these and picks the movement and the
 * parts that strike. Object joins the bullet and its parts into one SceneObject, and Flying is
 * called on it where a flight is to be seen. Callbacks and adapters hold on to that same bullet,
 * so each has to be wired to the instance that ends up in the object.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Makes what skills throw: missiles, beasts that run from one to the next, and places where something happens.</summary>
static class SkillBullets
{
    const string Folder = "Battle/Bullet/";
    /// <summary>Far beyond every field: these end otherwise.</summary>
    const float Endless = 40;
    const float PlainSpeed = 14, PlainReach = 12, PlainWidth = 0.4f;
    /// <summary>A missile this small strikes one, a larger one everybody.</summary>
    const float SmallRadius = 0.7f;

    public static Template Find(string name) => Templates.Find(Folder + name)!;

    /// <summary>"12": of that skill, "12/2": its third one, "Plain/12": of the normal attack.</summary>
    [Template(Folder + "*")]
    static SceneObject? Build(string name)
    {
        // "12/2" gives id 12 and leaves "2" for the salvo; "Plain/12" takes the id from the second
        // part. A name without a number, or with one that has no shape, yields null.
        var parts = name.Split('/');
        var isPlain = parts[0] == "Plain";
        if (!int.TryParse(parts[isPlain ? 1 : 0], out var id) || DataManager.Base.SkillShape.Get(id) is not { } shape) return null;
        if (isPlain) return Plain(shape);
        var bullet = new Bullet2D { _damage = Damage(DamageSourceDeal.Skill), _maxDistance = Endless, _targetNumber = SkillTrees.Everybody, _destroyOnImpact = false };
        // In a salvo the index is taken off the speed: at Speed 12, "12/2" flies at 10. The
        // landing callbacks read the bullet's position when they run, not while the template is
        // built.
        SceneObject? made = shape.Archetype switch
        {
            SkillArchetype.Lance => Lance(bullet, shape),
            SkillArchetype.Boomerang => Boomerang(bullet, shape),
            SkillArchetype.Volley => Thrown(bullet, shape.Speed, shape.Arc, shape.Radius, () => SkillSights.Land(shape, bullet.Transform.Position)),
            // One after another, so that each is seen to land.
            SkillArchetype.Salvo => Thrown(bullet, shape.Speed - int.Parse(parts[1]), shape.Arc, shape.Radius, () => SkillSights.Land(shape, bullet.Transform.Position)),
            SkillArchetype.Beast => Beast(bullet, shape),
            _ => null,
        };
        // Chain, Patch and Pull got null above and are made here, because they must not pass
        // through the common Flying call in the last arm.
        return shape.Archetype switch
        {
            SkillArchetype.Chain => Chain(bullet, shape),
            SkillArchetype.Patch => Patch(bullet, shape, []),
            SkillArchetype.Pull => Patch(bullet, shape, [new BlackHoleTask { _pullSpeed = shape.Speed, _radius = shape.Radius, _targetNumber = SkillTrees.Everybody }]),
            _ => made?.Flying(bullet, shape),
        };
    }

    /// <summary>Lets an area strike as often as the shape says. Neither time is round, so that no strike is lost to a hair.</summary>
    public static AreaDamageTask Timed(AreaDamageTask area, SkillShape shape)
    {
        // With 3 hits and a period of 0.5 the area gets 0.49 and 1.51: three periods end at 1.47,
        // inside the duration, while a fourth would need 1.96. This holds only while Period is
        // greater than hair * (Hits + 2). With one hit or none the area keeps its own times.
        const float hair = 0.01f;
        if (shape.Hits > 1) (area._period, area._duration) = (shape.Period - hair, shape.Period * shape.Hits + hair);
        return area;
    }

    static SceneObject Plain(SkillShape shape)
    {
        var bullet = new Bullet2D { _damage = Damage(DamageSourceDeal.Normal), _maxDistance = PlainReach, _isReusable = true };
        // Only troops have a flight of their own; a leader's row tells that of his skill.
        if (shape is { Archetype: SkillArchetype.Arrow, Arc: > 0 }) return Thrown(bullet, shape.Speed, shape.Arc, shape.Width).Flying(bullet, shape, isPlain: true);
        // A row that isn't an arrow describes the leader's skill, so its Speed must not be used
        // for his normal shot.
        var speed = shape.Archetype == SkillArchetype.Arrow ? shape.Speed : PlainSpeed;
        (bullet._impactEffect, bullet._onHitTarget) = (SkillSights.PlainHit(shape), SkillSights.PlainSound(shape));
        return Object(bullet, new MoveStraightToTarget { _speed = speed }, new CircleCollider { Radius = PlainWidth / 2, IsFast = true }).Flying(bullet, shape, isPlain: true);
    }

    static SceneObject Lance(Bullet2D bullet, SkillShape shape)
    {
        // No callback destroys a lance, so its range replaces Endless as the limit of its flight.
        bullet._maxDistance = shape.Range;
        return Object(bullet, new MoveStraightDirection { _speed = shape.Speed }, Front(shape));
    }

    static SceneObject Boomerang(Bullet2D bullet, SkillShape shape) =>
        Object(bullet, new MoveBomerangToRange { _speed = shape.Speed, _range = shape.Range, _reachTargetMinDistance = 0.1f, _onReturnDone = bullet.Destroy }, Front(shape));

    /// <summary>Flies in an arc over all heads and strikes where it lands.</summary>
    static SceneObject Thrown(Bullet2D bullet, float speed, float arc, float radius, Action? landed = null)
    {
        // The bullet gets no collider and no targets of its own; the circle at the landing point
        // does the striking. A radius of 0.7 still strikes one, 0.71 everybody.
        bullet._targetNumber = 0;
        var strike = new BulletOverlapCircleRaycast { _bullet2D = bullet, _radius = radius, _targetNumber = radius <= SmallRadius ? 1 : SkillTrees.Everybody };
        // Delegates run in the order in which they are added: sight, strike, then Destroy, which
        // has to stay last because the others still use the bullet. A null landed adds nothing.
        return Object(bullet, new MoveCurveToTarget { _speed = speed, _arcHeight = arc, _onReachTarget = landed + strike.OnRaycast + bullet.Destroy }, strike);
    }

    static SceneObject Chain(Bullet2D bullet, SkillShape shape)
    {
        bullet._targetNumber = shape.Count;
        // One dealer serves the movement, the adapter and the object, with a Damage apart from the
        // bullet's.
        var dealer = new DamageDealer { _isInitializeDamage = false, Damage = Damage(DamageSourceDeal.Skill) };
        var adapter = new BulletDamageDealerAdapter { _bullet2D = bullet, _damageDealer = dealer };
        bullet._adapters = [adapter];
        return Object(bullet, new ChainLightningMovement { _chainAttackPeriod = shape.Period, _aoeRange = shape.Radius, _hitEffectTemplate = SkillSights.Of(shape),
            _damageDealer = dealer, _onComplete = bullet.Destroy },
            dealer, adapter);
    }

    static SceneObject Beast(Bullet2D bullet, SkillShape shape)
    {
        bullet._targetNumber = shape.Count;
        return Object(bullet, new MultiTargetMovement { _speed = shape.Speed, _reachTargetMinDistance = 0.3f, _onComplete = bullet.Destroy }, new CircleCollider { Radius = shape.Radius });
    }

    /// <summary>A place at which something happens after a while.</summary>
    static SceneObject Patch(Bullet2D bullet, SkillShape shape, Component[] meanwhile)
    {
        var runner = new TaskRunner();
        var executor = new TaskExecutor { _destroyAfterComplete = true };
        var dealer = new DamageDealer { _isInitializeDamage = false, Damage = Damage(DamageSourceDeal.Skill) };
        var area = Timed(new AreaDamageTask { _damageDealer = dealer, _bullet = bullet, _usingMaskOfBullet = true, _radius = shape.Radius, _targetNumber = SkillTrees.Everybody }, shape);
        var mask = new BulletTargetMaskAdapter { _bullet2D = bullet };
        bullet._adapters = [new TaskRunnerBulletAdapter { _bullet2D = bullet, _taskExecutor = executor }, mask];
        // Assigned before the += below, which would otherwise be overwritten.
        bullet._onStartBullet = executor.RunTask;
        area._onAttack = () => SkillSights.Play(shape, 1);
        var strike = SkillTrees.Step(area, dealer);
        if (shape.Aim != SkillAim.Follow)
        {
            // What happens everywhere is seen among the enemies.
            var isEverywhere = shape is { Archetype: SkillArchetype.Patch, Aim: SkillAim.Self };
            bullet._onStartBullet += () => SkillSights.Show(shape, ElbowRoom.PlaceOf(isEverywhere ? bullet.TargetPosition : bullet.Transform.Position), 1);
        }
        else
        {
            // Needs strike to exist already, as it moves that transform. The adapter is added so
            // that the bullet can supply the task too. The result of With and Flying is dropped,
            // so both must change strike itself.
            var follow = new SetPositionAtTarget { _transform = strike.Transform };
            bullet._adapters = [.. bullet._adapters, new SkillTaskBulletAdapter { _bullet2D = bullet, _skillTask = follow }];
            strike.With(follow).Flying(bullet, shape);
        }
        // The mask sits in the waiting step, beside the delay and before the strike. It is also
        // among the adapters, so Except keeps it from being added to the bullet's object a second
        // time.
        return Object(bullet, [runner, executor, .. bullet._adapters.Except([mask])])
            .With(SkillTrees.Step([new WaitForSecondsTask { _duration = shape.Delay }, .. meanwhile, mask]), strike);
    }

    /// <summary>As broad as the missile, and thin enough to pass everybody once.</summary>
    static BoxCollider Front(SkillShape shape) => new() { Size = new(0.5f, shape.Width) };

    /// <summary>
    /// Makes a new instance for each call, so a bullet and a dealer never share one.
    /// </summary>
    static Damage Damage(DamageSourceDeal deal) => new() { DamageSource = new() { DamageSourceDeal = deal, Method = MethodType.Range } };

    static SceneObject Object(Bullet2D bullet, params Component[] parts) => new SceneObject("Bullet") { Components = { bullet } }.With(parts);
}
