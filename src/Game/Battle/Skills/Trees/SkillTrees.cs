namespace Brindlemoor.Game.Battle;

/// <summary>What the trees of a fighter's skills need to know of him.</summary>
/// <param name="Figure">His figure, which has the movements "Attack" and "Skill" with the moment "attack".</param>
/// <param name="Hand">Where his missiles leave him.</param>
/// <param name="IsOurs">His leaders are tagged as heroes and his enemies' leaders as enemies; otherwise the other way round.</param>
public sealed record SkillUser(Figure Figure, Transform Hand, bool IsOurs)
{
    public string Leader => IsOurs ? Tagger.Hero : Tagger.Enemy;
    public string EnemyLeader => IsOurs ? Tagger.Enemy : Tagger.Hero;
}

/// <summary>Makes skills of their shapes: each kind is a tree of tasks, read from left to right.</summary>
public static class SkillTrees
{
    /// <summary>Room for all of a field: with less an area fills up with those who only reach into it.</summary>
    internal const int Everybody = 80;
    /// <summary>Leaders who shoot or help have this tag besides.</summary>
    public const string BackTag = "Back";
    const float WholeField = 30;

    const string Moment = "attack", AttackMove = "Attack", SkillMove = "Skill";

    /// <summary>The skill under the number 0.</summary>
    public static SceneObject Skill(SkillShape shape, SkillUser user)
    {
        Skill skill = shape.Archetype == SkillArchetype.Dash
            ? new MultiSlashTask { _targetNumber = shape.Count } : new SkillMultiTask { _invokeCastingSkillManually = shape.Archetype != SkillArchetype.Gift };
        skill._id = 0;
        var made = Build("Skill", skill, shape, shape.OnHit, dealer => Steps(shape, user, dealer))
            .With(new SkillDamageAttributeSetter(), new SkillCooldownAttributeSetter());
        return user.IsOurs && BaseGameScene.IsSeen ? made.With(new SkillEffectCast { _skillId = shape.Id }) : made;
    }

    /// <summary>The normal attack under the number -1.</summary>
    public static SceneObject Attack(SkillShape shape, SkillUser user) =>
        Build("Attack", new SkillMultiTask { _id = -1, _priority = 1 }, null, [], dealer =>
        [
            Walk(shape.Plain == SkillArchetype.Blow),
            Step(shape.Plain == SkillArchetype.Blow
                ? new MeleeTask { _damageDealer = dealer, _animationName = AttackMove, _hitEffect = SkillSights.PlainHit(shape), _onHit = SkillSights.PlainSound(shape) }
                : Shoot(new RangeTask(), dealer, user, AttackMove, $"Plain/{shape.Id}")),
        ]).With(new AttackSpeedAttributeSetter());

    static SceneObject Build(string name, Skill skill, SkillShape? shape, string[] onHit, Func<DamageDealer, IEnumerable<SceneObject>> steps)
    {
        StatusDamageEffect[] effects = [.. onHit.Select(status => new StatusDamageEffect { _statusTemplate = SkillStatuses.Find(shape!.Id, status) })];
        var dealer = new DamageDealer { Damage = new() { DamageSource = new() { DamageSourceDeal = shape is null ? DamageSourceDeal.Normal : DamageSourceDeal.Skill }, DamageEffects = effects } };
        if (shape is { Share: not 1 }) dealer.Damage.DamageSource.AddModifier(new(shape.Share, StatModType.PercentMul, dealer));
        return new SceneObject(name) { Components = { skill, new TaskExecutor(), dealer }, Children = { steps(dealer) } }.With(effects);
    }

    static IEnumerable<SceneObject> Steps(SkillShape shape, SkillUser user, DamageDealer dealer) => shape.Archetype switch
    {
        SkillArchetype.Gift => [Move(user, Moment, () => SkillSights.Play(shape, 0)), .. Friends(shape, user), Move(user)],
        SkillArchetype.Dash => [.. Dash(shape, dealer), .. Friends(shape, user)],
        _ => [Walk(IsClose(shape.Archetype)), .. Blows(shape, user, dealer), .. Friends(shape, user)],
    };

    /// <summary>He is seen casting once he stands where he strikes from.</summary>
    static IEnumerable<SceneObject> Blows(SkillShape shape, SkillUser user, DamageDealer dealer)
    {
        SceneObject[] strikes = [.. Strikes(shape, user, dealer)];
        strikes.Select(static strike => strike.Get<SkillTask>()).OfType<SkillTask>().First()._invokeCastingSkill = true;
        return shape.IsBoss ? Announced(shape, user, strikes) : strikes;
    }

    /// <summary>
    /// A boss raises his weapon for two seconds, over a mark where it will land, and lowers it as slowly: that is the moment to hit
    /// back.
    /// </summary>
    static IEnumerable<SceneObject> Announced(SkillShape shape, SkillUser user, SceneObject[] strikes)
    {
        const float slow = 0.31f;
        var (mark, choice) = (new BossMark(shape), strikes.Select(strike => strike.Get<RangeMultiTargetTask>()).OfType<RangeMultiTargetTask>().FirstOrDefault());
        foreach (var strike in strikes)
            if (strike.Get<AnimationTask>() is { } task) task._onAttack += mark.Strike;
        var warning = new WaitForSecondsTask { _callBack = () =>
        {
            var boss = user.Figure.GetInParent<Agent>()!;
            mark.Raise(boss, choice != null ? choice.Choose(boss) : null);
        } };
        return
        [
            Step(warning, new SetAnimationTimeScale { _skeletonAnimation = user.Figure, _timeScale = slow }),
            .. strikes,
            Step(new SetAnimationTimeScale { _skeletonAnimation = user.Figure, _timeScale = 1 }),
        ];
    }

    static IEnumerable<SceneObject> Strikes(SkillShape shape, SkillUser user, DamageDealer dealer)
    {
        switch (shape.Archetype)
        {
            case SkillArchetype.Blow:
                return shape.Hits > 1 ? [Blow(dealer, AttackMove, shape), Blow(dealer, SkillMove, shape)] : [Blow(dealer, SkillMove, shape)];
            case SkillArchetype.Cuts:
                var place = new SceneObject("Place");
                var cuts = Area(shape, dealer);
                cuts._center = place.Transform;
                return
                [
                    Step(new SetAnimationTimeScale { _skeletonAnimation = user.Figure, _timeScale = 2 }),
                    Step(cuts, new SetPositionAtTarget { _transform = place.Transform },
                        new PlayAnimationTask { _skeletonAnimation = user.Figure, _animationName = AttackMove, _animationLoop = true, _waitingForComplete = false })
                        .With(place),
                    Step(new SetAnimationTimeScale { _skeletonAnimation = user.Figure, _timeScale = 1 }),
                ];
            case SkillArchetype.Box:
                return [Step(new AttackAreaTask { _damageDealer = dealer, _animationName = SkillMove, _areaSize = new(shape.Range, shape.Width),
                    _targetNumber = Everybody, _onAttack = Seen(shape, dealer) })];
            case SkillArchetype.Cone:
                return
                [
                    Step(new AttackConeTask
                    {
                        _damageDealer = dealer, _animationName = SkillMove, _aim = new() { _useTargetDirection = true }, _onAttack = Seen(shape, dealer),
                        _coneCast2D = new() { _angle = shape.Angle, _distance = shape.Range, _rayNumber = 12, _maxTargetNumber = Everybody },
                    }),
                ];
            case SkillArchetype.Burst:
                var burst = Area(shape, dealer);
                (burst._animationName, burst._animationEventName) = (SkillMove, Moment);
                if (shape.Aim == SkillAim.All) (burst._onAttack, burst._onHitTarget) = (() => SkillSights.Play(shape, 0), target => SkillSights.Show(shape, ElbowRoom.PlaceOf(target), 1));
                else burst._onAttack = Seen(shape, dealer);
                return [Step(burst)];
            default:
                return [Launch(shape, user, dealer)];
        }
    }

    /// <summary>The step that throws something, which then strikes by itself.</summary>
    static SceneObject Launch(SkillShape shape, SkillUser user, DamageDealer dealer)
    {
        var bullet = $"{shape.Id}";
        RangedTask task = shape switch
        {
            { Archetype: SkillArchetype.Salvo } => new RangeMultiBulletTask { _bulletTemplates = [.. Enumerable.Range(0, shape.Count).Select(i => SkillBullets.Find($"{bullet}/{i}"))] },
            { Archetype: SkillArchetype.Volley or SkillArchetype.Patch, Aim: SkillAim.Random or SkillAim.Leader or SkillAim.Back or SkillAim.All } => new RangeMultiTargetTask
            {
                _targetNumber = Math.Max(1, shape.Count), _usingTagFilter = shape.Aim is SkillAim.Leader or SkillAim.Back,
                _tags = shape.Aim == SkillAim.Back ? [BackTag, user.EnemyLeader, Tagger.Troop] : [user.EnemyLeader, Tagger.Troop],
            },
            _ => new RangeTask(),
        };
        Shoot(task, dealer, user, SkillMove, bullet);
        task._onAttack = () => SkillSights.Play(shape, 0);
        // What runs on the ground is aimed at feet.
        task._lookAtCenter = shape.Archetype is not (SkillArchetype.Lance or SkillArchetype.Boomerang);
        if (shape.Archetype is SkillArchetype.Lance or SkillArchetype.Pull) task._startFirePoint = null;
        if (shape.Archetype != SkillArchetype.Patch || shape.Aim == SkillAim.Self) return Step(task);
        task._lootAtTarget = false;
        task._spawnAtTarget = shape.Aim != SkillAim.Weakest;
        if (shape.Aim != SkillAim.Weakest) return Step(task);
        // Just before it leaves, the place from which it comes is put on the weakest one.
        var place = new SceneObject("Place");
        var finder = new SpawnEffectToLowestTargetOnAnimationEvent { _eventName = Moment, _targetEnemy = !user.IsOurs, _isSetParentOtherObject = true, _otherObjects = [place] };
        (task._startFirePoint, task._onEvent) = (place.Transform, finder.Spawn);
        return Step(task, finder).With(place);
    }

    static RangedTask Shoot(RangedTask task, DamageDealer dealer, SkillUser user, string animation, string bullet)
    {
        (task._damageDealer, task._animationName, task._animationEventName) = (dealer, animation, Moment);
        (task._startFirePoint, task._bulletTemplate) = (user.Hand, task is RangeMultiBulletTask ? null : SkillBullets.Find(bullet));
        return task;
    }

    static IEnumerable<SceneObject> Dash(SkillShape shape, DamageDealer dealer)
    {
        // A run strikes in passing, a single dash with a movement.
        yield return shape.Radius > 0 ? Around(shape, dealer) : Blow(dealer, shape.Period > 0 ? "" : AttackMove, shape);
        if (shape.Period > 0) yield return Step(new WaitForSecondsTask { _duration = shape.Period });
    }

    /// <summary>One step for each kind of receiver, with all that he gets.</summary>
    static IEnumerable<SceneObject> Friends(SkillShape shape, SkillUser user)
    {
        var sight = shape.Archetype == SkillArchetype.Gift ? SkillSights.Of(shape) : null;
        return shape.Friends.GroupBy(text => text[..text.IndexOf(';')], text => SkillStatuses.Find(shape.Id, text[(text.IndexOf(';') + 1)..])).Select(group => Step(group.Key switch
        {
            "Self" => new BuffTask { _selfBuff = true, _statuses = [.. group], _effBuff = sight },
            "All" => new BuffTask { _radius = WholeField, _statuses = [.. group], _effBuff = sight },
            "Leaders" => new BuffTask { _radius = WholeField, _usingTagFilter = true, _tag = user.Leader, _statuses = [.. group], _effBuff = sight },
            "Weakest" => new BuffLowerHealthTask { _targetNumber = shape.Archetype == SkillArchetype.Gift ? shape.Count : 1, _statuses = [.. group], _effBuff = sight },
            var other => throw new FormatException($"\"{other}\" is nobody who could be given something"),
        }));
    }

    /// <summary>Strikes about whom he has run to: behind somebody broad he stands too far away to reach him from where he is.</summary>
    static SceneObject Around(SkillShape shape, DamageDealer dealer)
    {
        var (place, area) = (new SceneObject("Place"), Area(shape, dealer));
        area._center = place.Transform;
        return Step(new SetPositionAtTarget { _transform = place.Transform }, area).With(place);
    }

    static AreaDamageTask Area(SkillShape shape, DamageDealer dealer) =>
        SkillBullets.Timed(new AreaDamageTask { _damageDealer = dealer, _radius = shape.Radius, _targetNumber = Everybody, _onAttack = Seen(shape, dealer) }, shape);

    static SceneObject Walk(bool isClose) => Step(new MoveToTargetTask { _movingAnimation = "Run", _isRequireOffsetY = isClose });
    static SceneObject Blow(DamageDealer dealer, string animation, SkillShape shape) =>
        Step(new MeleeTask { _damageDealer = dealer, _animationName = animation, _onAttack = Seen(shape, dealer) });

    /// <summary>Lets one see the strike of whoever deals it.</summary>
    static Action Seen(SkillShape shape, DamageDealer dealer) => () => SkillSights.Strike(shape, dealer.Damage.Agent!);

    /// <summary>Waits for a moment of the fighter's movement, or for its end.</summary>
    static SceneObject Move(SkillUser user, string moment = "", Action? then = null) =>
        Step(new PlayAnimationTask { _skeletonAnimation = user.Figure, _animationName = SkillMove, _animationEventName = moment, _onAnimationEventTrigger = then });

    static bool IsClose(SkillArchetype archetype) => archetype is SkillArchetype.Blow or SkillArchetype.Cuts or SkillArchetype.Box or SkillArchetype.Cone;

    internal static SceneObject Step(params Component[] tasks) => new SceneObject(tasks[0].GetType().Name).With(tasks);
}
