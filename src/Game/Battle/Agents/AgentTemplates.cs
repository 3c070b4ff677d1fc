namespace Brindlemoor.Game.Battle;

/// <summary>
/// Makes everybody who fights, for all ways of fighting: heroes, the people of the Court and their troops. What one can do
/// comes from the table of skills, what he looks like from his figure; who spawns him sets his stats.
/// </summary>
static class AgentTemplates
{
    /// <summary>What sizes and manners go with a place in the fight. Lengths are units of the world.</summary>
    sealed record Build(float Scale, float Height, float Width)
    {
        public static readonly Build Leader = new(1.3f, 2.4f, 0.9f), Boss = new(1.5f, 3.9f, 1.4f), Troop = new(0.64f, 1.2f, 0.5f), Copy = new(0.54f, 1.2f, 0.5f);
    }

    [Template("Battle/Hero/Hero_*")]
    static SceneObject? Hero(string id)
    {
        var made = Hero(id, isOurs: true, BrainTables.OneBattle);
        if (BaseGameScene.IsSeen && made?.Get<Agent>() is { } agent && made.GetInChildren<Figure>(inactive: true) is { } figure)
            made.Find("Body")!.With(BattleLevel.Build(agent, figure), BattleUpgrade.Build(agent, figure));
        return made;
    }

    /// <summary>A hero of the road, who goes on from one fight to the next.</summary>
    [Template("Adventure/Hero/Hero_*")]
    static SceneObject? Traveller(string id) => Hero(id, isOurs: true, BrainTables.Lasting);

    /// <summary>A hero of a rival, who stands on the other side.</summary>
    [Template("Arena/Enemy/Enemy_*")]
    static SceneObject? Rival(string id) => Hero(id, isOurs: false, BrainTables.OneBattle);

    [Template("Battle/Enemy/Enemy_*"), Template("Adventure/Enemy/Enemy_*")]
    static SceneObject? Enemy(string id) =>
        int.TryParse(id, out var enemy) && DataManager.Base.EnemyBattle.GetEnemyById(enemy) is { } row
            ? Leader($"Enemy/{enemy}", DataManager.Base.SkillShape.Get(enemy)!, row.Role, isOurs: false, BrainTables.OneBattle)
            : null;

    /// <summary>Who follows whom is written in the leader's row.</summary>
    [Template("Battle/Troop/TroopHero/Troop_Hero_*")]
    static SceneObject? HeroTroop(string hero) => FindHero(hero) is { } row ? Troop(row.TroopId, isOurs: true) : null;

    [Template("Arena/Troop/TroopEnemy/Troop_Enemy_*")]
    static SceneObject? RivalTroop(string hero) => FindHero(hero) is { } row ? Troop(row.TroopId, isOurs: false) : null;

    /// <summary>Whoever serves the Court brings small copies of himself.</summary>
    [Template("Battle/Troop/TroopEnemy/Troop_Enemy_*")]
    static SceneObject? EnemyTroop(string id) =>
        int.TryParse(id, out var enemy) && DataManager.Base.EnemyBattle.GetEnemyById(enemy) is { } row ? Troop(row.TroopId, isOurs: false, $"Enemy/{enemy}", Build.Copy) : null;

    static HeroBattleEntity? FindHero(string id) => int.TryParse(id, out var hero) ? DataManager.Base.HeroBattle.GetHeroById(hero) : null;

    static SceneObject? Hero(string id, bool isOurs, BrainTransition[] brain) =>
        FindHero(id) is { } row ? Leader($"Hero/{id}", DataManager.Base.SkillShape.Get(row.SkillId)!, row.Role, isOurs, brain) : null;

    static SceneObject Leader(string rig, SkillShape shape, HeroBattleRole role, bool isOurs, BrainTransition[] brain)
    {
        var made = Make(rig, shape.IsBoss ? Build.Boss : Build.Leader, shape, isOurs, brain, out var parts);
        var skill = SkillTrees.Skill(shape, new SkillUser(parts.Figure, parts.Hand, isOurs));
        // Who plays a hero says when.
        skill.Get<ISkill>()!.Ignore = isOurs;
        parts.Skills.Children.Add(skill);
        if (role == HeroBattleRole.Support || shape.Plain == SkillArchetype.Arrow) made.Get<Identifier>()!.Tagger.AddTag(SkillTrees.BackTag);
        if (!BaseGameScene.IsSeen) return made;
        FighterLooks.Lead(parts, isOurs);
        if (!isOurs && FighterThreat.Of(parts.Agent, shape) is { } threat) parts.Body.With(threat);
        if (BossEntrance.Of(shape.Id, parts.Agent) is { } entrance) made.With(entrance, new BossAftermath { _boss = parts.Agent });
        return made;
    }

    static SceneObject Troop(int id, bool isOurs, string? rig = null, Build? build = null)
    {
        rig ??= $"Troop/{id}";
        var made = Make(rig, build ?? Build.Troop, DataManager.Base.SkillShape.Get(id)!, isOurs, BrainTables.OneBattle, out var parts);
        if (BaseGameScene.IsSeen) FighterLooks.Follow(parts, rig, isOurs);
        return made;
    }

    /// <summary>A fighter with his normal attack. His parts act in the order in which they stand here.</summary>
    static SceneObject Make(string rig, Build build, SkillShape shape, bool isOurs, BrainTransition[] brain, out FighterParts parts)
    {
        var figure = new Figure(rig) { IsHidden = !BaseGameScene.IsSeen };
        var (center, head, hand) = (Anchor("Center", 0, build.Height / 2), Anchor("Head", 0, build.Height), Anchor("Hand", build.Width / 2, build.Height / 2));
        var agent = new Agent { _width = build.Width, _height = build.Height, _center = center.Transform, _head = head.Transform };
        var (health, hits, graphic) = (new Health(), new DamageCalculator(), new SkeletalGraphic { _skeletonAnimation = figure });
        var skills = new SceneObject("Skills") { Components = { new SkillCaster() }, Children = { SkillTrees.Attack(shape, new SkillUser(figure, hand.Transform, isOurs)) } };
        // Figures are drawn looking left.
        var body = new SceneObject("Body") { Children = { new SceneObject("Figure") { Transform = { LocalScale = new(-build.Scale, build.Scale, 1) }, Components = { figure } } } };
        parts = new FighterParts(agent, health, hits, graphic, figure, hand.Transform, skills, body);
        return new SceneObject(rig.Replace('/', '_'))
        {
            Components =
            {
                agent, new CapsuleCollider { Size = new(build.Width, build.Height), Offset = new(0, build.Height / 2) },
                new Identifier(), new Stats(), health, hits, new SkeletalAnimation { _figure = figure }, graphic,
                new AvoidanceMovement { _isAvoidObstacle = true, _avoidObjectsScanDistance = build.Width * 1.7f, _bound = true, _initDirection = isOurs ? Vector3.UnitX : -Vector3.UnitX },
                new TargetFinder { _startQuery = typeof(NearestTargetQuery) }, new NearestTargetQuery(),
                new Brain { _globalTransitions = brain, _localTransitions = BrainTables.Local },
                new StateMachine { _initStateType = typeof(AgentIdleState) },
                new AgentIdleState(), new AgentPursuitState(), new AgentCastSkillState(), new AgentDieState(), new AgentEndState { _animationName = "Cheer" },
            },
            Children =
            {
                skills,
                new SceneObject("Tasks") { Components = { new TaskRunner() } },
                new SceneObject("Statuses") { Components = { new Status() } },
                center, head, hand, new SceneObject("Glide") { Components = { new StepGlide() }, Children = { body } },
            },
        };
    }

    /// <summary>A fixed place on him. Bones move with the picture, and a fight doesn't ask pictures.</summary>
    static SceneObject Anchor(string name, float x, float y) => new(name) { Transform = { LocalPosition = new(x, y, 0) } };
}

/// <summary>What others hang their own parts on while a fighter is built.</summary>
sealed record FighterParts(Agent Agent, Health Health, DamageCalculator Hits, SkeletalGraphic Graphic, Figure Figure, Transform Hand, SceneObject Skills, SceneObject Body);
