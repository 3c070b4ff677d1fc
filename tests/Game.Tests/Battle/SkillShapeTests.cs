/*
 * Checks the skills in the data against what is said about them: the harm and healing they do, the
 * places shown on a hero's page and the words on the cards. The main test casts each shape below
 * FirstTroop in a fight of its own and sets the measured change of health beside the sum that
 * Strikes and Heals make from the shape. Add builds a complete fighter by hand, with round stats
 * that make this sum easy. DataManager.Init has to come before a shape is looked up.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Each skill does to a lone dummy what its text says.</summary>
[Collection("Game")]
public sealed class SkillShapeTests
{
    /// <summary>
    /// A full strike is worth 10 * 3 = 30. Health is far above what one skill takes, so nobody
    /// falls and the loss can be read off as a plain difference.
    /// </summary>
    const float Strength = 10, SkillDamage = 3, Worth = Strength * SkillDamage, Health = 10000;
    const int FirstTroop = 10000;

    /// <summary>Whether he is slim or as broad as a boss.</summary>
    [Theory]
    [InlineData(1), InlineData(1.4f)]
    public void A_skill_does_to_a_dummy_what_its_text_says(float width)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        // Both lists are filled for all shapes before they are compared, so one wrong skill does
        // not keep the others from being tried.
        var (promised, done) = (new List<string>(), new List<string>());
        foreach (var shape in DataManager.Base.SkillShape.Shapes.Values.Where(shape => shape.Id < FirstTroop))
        {
            var fight = TrialFight.Open();
            // Who strikes around himself has the dummy within reach.
            var caster = Add(fight, TrialFight.Ours, new(-1, 0), shape);
            var dummy = Add(fight, TrialFight.Theirs, new(0.2f, 0), null);
            dummy._width = width;
            fight.Begin();
            // The dummy must not act for himself, or his own blows would spoil what the caster
            // gains.
            dummy.AI = false;
            // At full health a heal would have no room to show; from 5000 it can be measured.
            caster.HealthEngine.CurrentHealth = Health / 2;
            game.Run(0.5, 0.05);
            caster.SkillCaster.ForceCastSkillById(0);
            // A skill still executing after these nine seconds gets ", and no end" added to its
            // line, which no promise contains, so it fails even if the numbers are right.
            game.Run(9, 0.05);

            var (lost, gained) = (Health - dummy.HealthEngine.CurrentHealth, caster.HealthEngine.CurrentHealth - Health / 2);
            done.Add($"{shape.Id}: {lost} lost, {gained} gained{(caster.SkillCaster.IsExecuting ? ", and no end" : "")}");
            // Three hits with a share of 0.5 promise 3 * 0.5 * 30 = 45 lost. For the healing, the
            // second field of a friend's text must be HealingByDamage and the fourth is the share:
            // 0.5 gives 15. The lines are compared as text, so the numbers must agree to the last
            // digit.
            promised.Add($"{shape.Id}: {Strikes(shape) * Worth} lost, {MathF.Round(Heals(shape) * Worth)} gained");
        }
        Assert.Equal(promised, done);
        Assert.Empty(game.Errors);
    }

    /// <summary>Of six who stand in three columns, the front ones first.</summary>
    [Theory]
    [InlineData(12, "0"), InlineData(1, "4"), InlineData(24, "3"), InlineData(26, "0 2 4"), InlineData(7, "0 1 2 3"), InlineData(8, "0 3 4")]
    [InlineData(13, "0 1 2 3 4 5"), InlineData(0, "0"), InlineData(11, "0 1 2 3 4 5"), InlineData(29, "0 3 4")]
    public void A_hero_s_page_shows_whom_his_skill_meets(int skill, string places)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        // Sorted first, because the order in which PlacesOf names the places does not matter here.
        Assert.Equal(places, string.Join(' ', UISkillSketch.PlacesOf(DataManager.Base.SkillShape.Get(skill)!).Order()));
    }

    [Fact]
    public void A_hard_hit_stops_somebody_for_a_moment_but_frees_nobody_from_a_trap()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var (trapper, striker, victim) = (Add(fight, TrialFight.Ours, new(-1, 0), null), Add(fight, TrialFight.Ours, new(-1, 1), null), Add(fight, TrialFight.Theirs, new(1, 0), null));
        // Two givers stun the same victim, for 2.5 s and for 0.12 s. The short stun comes second
        // and must not replace the long one.
        victim.StatusEngine.AddStatus(trapper, SkillStatuses.Find(46, "Stun;2.5"));
        victim.StatusEngine.AddStatus(striker, SkillStatuses.Find(12, "Stun;0.12"));
        // After 2.4 s the short stun is long over and the long one has 0.1 s left; at 2.6 s both
        // are gone.
        game.Run(2.4);
        Assert.True(victim.MovementEngine.Locked);
        game.Run(0.2);
        Assert.False(victim.MovementEngine.Locked);
    }

    /// <summary>Whoever stands with whom: one finds the skill that one needs.</summary>
    [Fact]
    public void No_two_heroes_have_the_same_words_on_their_cards()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        string[] calls = [.. DataManager.Base.HeroBattle.Dictionary.Keys.Select(SkillKinds.CallOf)];
        // Only words that occur more than once are left, so a failure names them.
        Assert.Empty(calls.GroupBy(static call => call).Where(static same => same.Count() > 1).Select(static same => same.Key));
        Assert.All(calls, static call => Assert.InRange(call.Split(' ').Length, 1, 3));
    }

    /// <summary>Who hits somebody besides casts it for his friends all the same.</summary>
    [Fact]
    public void A_skill_has_one_thing_for_which_it_is_cast()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        static string Word(int skill) => SkillKinds.WordOf(DataManager.Base.SkillShape.Get(skill)!);
        (int Skill, string Word)[] words =
        [
            (0, "Heal"), (2, "Stun"), (5, "Faster"), (7, "HitMany"), (10, "Push"), (12, "Hit"), (18, "Weaken"), (21, "Shield"), (23, "Silence"), (25, "Shield"),
            (33, "Heal"), (37, "Slow"), (40, "Pull"), (42, "Stronger"), (45, "Hit"), (48, "Freeze"),
        ];
        // Id and word are compared as a pair, so a failure tells which skill has which word.
        Assert.Equal(words, words.Select(static word => (word.Skill, Word(word.Skill))));
    }

    /// <summary>
    /// Counts in full strikes. A salvo's missiles count as one each, whatever its hits and share
    /// are: a Count of 3 gives 3, thus 90 lost.
    /// </summary>
    static float Strikes(SkillShape shape) => shape.Archetype switch
    {
        SkillArchetype.Gift => 0,
        SkillArchetype.Salvo => shape.Count,
        _ => shape.Hits * shape.Share,
    };

    /// <summary>How much of the skill's worth the caster gets himself when he is the only one who is hurt.</summary>
    static float Heals(SkillShape shape) =>
        shape.Friends.Select(text => text.Split(';')).Where(parts => parts[1] == nameof(HealingByDamage)).Sum(parts => Read.Float(parts[3]));

    /// <summary>
    /// Builds the fighter's whole tree, adds it to the scene, then gives him stats and speed and
    /// has him join the fight last. Without a shape he gets an empty object in place of a skill.
    /// The two sides start out facing one another.
    /// </summary>
    static Agent Add(TrialFight fight, int side, Vector2 at, SkillShape? shape)
    {
        var figure = new Figure("Hero/2");
        var hand = new SceneObject("Hand") { Transform = { LocalPosition = new(0.4f, 0.8f, 0) } };
        var center = new SceneObject("Center") { Transform = { LocalPosition = new(0, 0.8f, 0) } };
        var agent = new Agent { _center = center.Transform };
        var isOurs = side == TrialFight.Ours;
        Scenes.Active.Add(new SceneObject($"{side}")
        {
            Components =
            {
                agent, new CapsuleCollider { Size = new Vector2(0.8f, 1.6f), Offset = new(0, 0.8f) }, new Identifier { Tagger = new(isOurs ? "Hero" : "Enemy") },
                new Health(), new Stats(), new DamageCalculator(),
                new TargetFinder { _startQuery = typeof(NearestTargetQuery) }, new NearestTargetQuery(), new TaskRunner(), new Status(), new SkeletalAnimation { _figure = figure },
                new Movement { _initDirection = new Vector3(isOurs ? 1 : -1, 0, 0) },
                new StateMachine { _initStateType = typeof(AgentIdleState) }, new AgentIdleState(),
            },
            Children =
            {
                new SceneObject("Figure") { Components = { figure } }, hand, center,
                new SceneObject("Skills")
                {
                    Components = { new SkillCaster() },
                    Children = { shape is null ? new SceneObject() : SkillTrees.Skill(shape, new(figure, hand.Transform, isOurs)) },
                },
            },
        });
        // The limits are as wide as a float goes, so no value is cut. HpRegen scales healing, and
        // 1 leaves it as the shape promises.
        foreach (var (stat, value) in new[] { (Stat.MaxHp, Health), (Stat.Hp, Health), (Stat.Damage, Strength), (Stat.AttackRange, 1.3f), (Stat.SkillDamage, SkillDamage), (Stat.HpRegen, 1) })
            agent.StatEngine.AddStat(stat, value, float.MinValue, float.MaxValue);
        agent.MovementEngine.Speed = 2;
        fight.Join(agent, side, at);
        return agent;
    }
}
