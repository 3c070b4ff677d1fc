/*
 * Builds a fighter from code alone, with one melee skill and round numbers for his stats, so that
 * tests of fighting need not depend on the heroes and enemies in the game data. Add puts the
 * object together, enters it into the active scene, gives it its stats and speed, and only then
 * lets it join the fight.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game.Tests;

/// <summary>Somebody who walks to his enemy and hits him, and can do nothing else.</summary>
static class PlainFighter
{
    /// <summary>
    /// A test may bring its own movement, whose bounds and direction are overwritten here, and
    /// further states, which are added to the usual five.
    /// </summary>
    public static Agent Add(TrialFight fight, int side, Vector2 at, float health = 100, float damage = 10, Movement? movement = null, params State[] states)
    {
        var figure = new Figure(side == TrialFight.Ours ? "Hero/2" : "Enemy/4002");
        // One dealer is used twice below: as a component of the attack and as the one that the
        // melee task strikes with.
        var dealer = new DamageDealer();
        var agent = new Agent();
        movement ??= new Movement();
        (movement._bound, movement._initDirection) = (true, new Vector3(side == TrialFight.Ours ? 1 : -1, 0, 0));
        var made = new SceneObject($"{side}")
        {
            Components =
            {
                agent, new CapsuleCollider { Size = new Vector2(0.8f, 1.6f) }, new Identifier(), new Health(), new Stats(), new DamageCalculator(),
                new TargetFinder { _startQuery = typeof(NearestTargetQuery) }, new NearestTargetQuery(),
                new Brain { _globalTransitions = BrainTables.OneBattle, _localTransitions = BrainTables.Local },
                new TaskRunner(), new Status(), new SkeletalAnimation { _figure = figure }, movement,
                new StateMachine { _initStateType = typeof(AgentIdleState) },
                new AgentIdleState(), new AgentPursuitState(), new AgentCastSkillState(), new AgentDieState(), new AgentEndState(),
            },
            Children =
            {
                new SceneObject("Figure") { Components = { figure } },
                new SceneObject("Skills")
                {
                    Components = { new SkillCaster() },
                    Children = { new SceneObject("Attack") { Components = { new SkillMultiTask { _cooldown = 1 }, new TaskExecutor(), dealer, new MeleeTask { _damageDealer = dealer } } } },
                },
            },
        };
        Scenes.Active.Add(made.With([.. states]));
        // Hp starts equal to MaxHp, so he is unhurt. The limits are the widest that a float has,
        // so tests can set values freely.
        foreach (var (stat, value) in new[] { (Stat.MaxHp, health), (Stat.Hp, health), (Stat.Damage, damage), (Stat.AttackRange, 1.2f) })
            agent.StatEngine.AddStat(stat, value, float.MinValue, float.MaxValue);
        agent.MovementEngine.Speed = 2;
        fight.Join(agent, side, at);
        return agent;
    }
}
