/*
 * Runs single skill tasks on plain fighters and reads the result from their health, locks and
 * positions. The constructor opens a fight with one caster at the origin, and the tests add
 * friends and enemies around him. Run wraps a task in a TaskExecutor below the caster and steps
 * the game until it is over; tests that must act in the middle of a step build the executor
 * themselves. MultiSlashTask is a skill of its own, so it needs Init with the caster before Cast.
 * Fighters begin with 100 health and Dealer's blows take 10, so the health left tells the number
 * of blows.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What single tasks of skills do, where it isn't plain from what a whole skill does.</summary>
[Collection("Game")]
public sealed class SkillTaskTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();
    readonly TrialFight _fight;
    readonly Agent _caster;

    /// <summary>
    /// The game run is a field initializer and so exists before the fight is opened here. xUnit
    /// makes a new instance for each test case, so no case meets the fighters of another.
    /// </summary>
    public SkillTaskTests()
    {
        BaseGameScene.IsSeen = false;
        _fight = TrialFight.Open();
        _caster = PlainFighter.Add(_fight, TrialFight.Ours, default);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>Runs a step of that task below the caster, with others beside it, until it is over.</summary>
    float Run(Brindlemoor.Game.Battle.Task task, params Component[] beside)
    {
        // A child of the executor's object is one step, and the components on that child run
        // together, so what stands beside the task shares its step.
        var executor = new TaskExecutor { TaskRunner = _caster.TaskRunner };
        _caster.Object.Children.Add(new SceneObject { Components = { executor }, Children = { new SceneObject { Components = { task } }.With(beside) } });
        executor.RunTask();
        var steps = 0;
        // Gives up after 500 steps, which is 10 s, so a task that never ends comes back as 10
        // instead of hanging the test.
        for (; executor.IsRunning && steps < 500; steps++) _game.Run(0.02, 0.02);
        return steps * 0.02f;
    }

    static DamageDealer Dealer(float damage = 10)
    {
        // With the flag off the dealer keeps the damage that is set on the next line.
        var dealer = new DamageDealer { _isInitializeDamage = false };
        dealer.Damage.DamageSource.Value = damage;
        return dealer;
    }

    /// <summary>Whom it was meant for falls while the fighter raises his arm, and he turns to the next one.</summary>
    [Theory]
    [InlineData(1.5f, 90), InlineData(8, 100)]
    public void A_blow_that_was_meant_for_somebody_else_lands_on_nobody_far_away(float far, float left)
    {
        var (first, next) = (PlainFighter.Add(_fight, TrialFight.Theirs, new(1, 0)), PlainFighter.Add(_fight, TrialFight.Theirs, new(far, 0)));
        _caster.TargetFinder.SetAgentTarget(first);
        // The target changes inside the swing, before the harm is done. The blow goes to the
        // target of that moment if he is near enough: at 1.5 the next one drops to 90, at 8 nobody
        // is hurt. The first keeps his 100 either way.
        Run(new MeleeTask { _damageDealer = Dealer(), _onAttack = () => _caster.TargetFinder.SetAgentTarget(next) });
        Assert.Equal((100f, left), (first.HealthEngine.CurrentHealth, next.HealthEngine.CurrentHealth));
    }

    [Fact]
    public void An_area_strikes_by_the_clock_all_whose_feet_are_inside()
    {
        var (inside, edge) = (PlainFighter.Add(_fight, TrialFight.Theirs, new(1, 0)), PlainFighter.Add(_fight, TrialFight.Theirs, new(2.2f, 0)));
        // Strikes fall at 0.29, 0.58 and 0.87 s; a fourth at 1.16 s would come after the end. That
        // makes 100 - 3 * 10 = 70. The other enemy stands at 2.2, just outside the radius of 2.
        var seconds = Run(new AreaDamageTask { _damageDealer = Dealer(), _radius = 2, _duration = 1.01f, _period = 0.29f });
        Assert.Equal((70f, 100f), (inside.HealthEngine.CurrentHealth, edge.HealthEngine.CurrentHealth));
        Assert.Equal(1.05f, seconds, 0.05f);
    }

    /// <summary>Leaders before troops, the worst off first, and nobody who is well.</summary>
    [Theory]
    [InlineData(1, "Hero:40 Hero:20 Troop:5", "1"), InlineData(2, "Hero:40 Hero:20 Hero:100 Troop:5", "1 0"), InlineData(2, "Hero:100 Troop:50 Troop:100", "1"), InlineData(1, "Hero:30 Hero:30", "1")]
    public void Help_goes_to_the_most_wounded(int number, string friends, string helped)
    {
        var blocks = new Template("Block", () => new SceneObject { Components = { new ShieldBlockHit { Duration = new Stat(9) } } });
        Agent[] all =
        [
            .. friends.Split(' ').Select(text => text.Split(':')).Select((parts, i) =>
            {
                // The friends stand in a column, and the first part of the text becomes a tag that
                // tells leaders from troops.
                var agent = PlainFighter.Add(_fight, TrialFight.Ours, new(-3, i));
                agent.Identifier.Tagger!.AddTag(parts[0]);
                agent.HealthEngine.CurrentHealth = float.Parse(parts[1]);
                return agent;
            }),
        ];
        var order = new List<int>();
        // Notes the place of each friend in the list as he gets the status, so the order of help
        // is checked too. In the second case 20 comes before 40, and the troop with 5 goes without
        // because both helps are spent on heroes. Of two equals the later one is helped.
        foreach (var agent in all) ((Status)agent.StatusEngine).OnStatusAdded += (who, _, _) => order.Add(Array.IndexOf(all, who));
        Run(new BuffLowerHealthTask { _targetNumber = number, _statuses = [blocks] });
        Assert.Equal(helped, string.Join(' ', order));
    }

    [Fact]
    public void A_pull_ends_for_those_whom_nobody_else_holds()
    {
        var (pulled, stunned) = (PlainFighter.Add(_fight, TrialFight.Theirs, new(3, 0)), PlainFighter.Add(_fight, TrialFight.Theirs, new(-3, 0)));
        // The test itself is the second holder here, and the end of the pull must not undo its
        // hold.
        stunned.SkillCaster.Hold(this);
        // The waiting task sets the length of the step, and the pull beside it ends when the step
        // does. At speed 2, half a second has to bring him from 3 to 2 at least.
        Run(new WaitForSecondsTask { _duration = 0.5f }, new BlackHoleTask { _radius = 4, _pullSpeed = 2, _targetMask = _caster.Identifier.Team!.EnemyLayerMask });
        Assert.Equal((false, true), (pulled.SkillCaster.Locked, stunned.SkillCaster.Locked));
        Assert.InRange(pulled.Transform.Position.X, -1, 2);
    }

    [Fact]
    public void Statuses_are_taken_back_when_their_giver_falls_before_the_step_is_over()
    {
        var friend = PlainFighter.Add(_fight, TrialFight.Ours, new(-1, 0));
        var buff = new BuffTask { _radius = 3, _statuses = [new Template("Block", () => new SceneObject { Components = { new ShieldBlockHit { Duration = new Stat(9) } } })] };
        var executor = new TaskExecutor { TaskRunner = _caster.TaskRunner };
        _caster.Object.Children.Add(new SceneObject { Components = { executor }, Children = { new SceneObject { Components = { new WaitForSecondsTask { _duration = 5 }, buff } } } });
        executor.RunTask();
        // The status is there as soon as the task starts, before any step of the game.
        Assert.Equal(1, friend.HealthEngine.GetShieldBlockHit());
        // More than his 100 health, so the giver falls. The step would last 5 s and the status 9
        // s, so after 0.1 s only his fall can have taken it back.
        _caster.HealthEngine.Damage(1000, DamageType.Physical);
        _game.Run(0.1);
        Assert.Equal(0, friend.HealthEngine.GetShieldBlockHit());
    }

    [Fact]
    public void A_shape_strikes_whoever_touches_it_whenever_it_is_asked()
    {
        var (near, far) = (PlainFighter.Add(_fight, TrialFight.Theirs, new(1.5f, 0)), PlainFighter.Add(_fight, TrialFight.Theirs, new(4, 0)));
        var trigger = new TriggerDamage { _agent = _caster, _damageDealer = Dealer() };
        // The near enemy stands at 1.5, outside the radius of 1.3, but his body reaches into the
        // circle; unlike the area above, this goes by touch and not by the feet.
        _caster.Object.Children.Add(new SceneObject { Components = { new CircleCollider { Radius = 1.3f }, trigger } });
        trigger.Damage();
        // No step lies between the two calls, yet both count: 100 - 2 * 10 = 80.
        trigger.Damage();
        Assert.Equal((80f, 100f), (near.HealthEngine.CurrentHealth, far.HealthEngine.CurrentHealth));
    }

    /// <summary>The list may run dry before the number is reached.</summary>
    [Theory]
    [InlineData(3, 2), InlineData(1, 1), InlineData(0, 0)]
    public void A_run_strikes_one_enemy_after_another(int number, int struck)
    {
        // The nearer enemy is second in the list, so the check after 0.12 s shows that the run
        // begins with the nearest and not with the first added.
        Agent[] enemies = [PlainFighter.Add(_fight, TrialFight.Theirs, new(4, 0)), PlainFighter.Add(_fight, TrialFight.Theirs, new(2, 0))];
        var skill = new MultiSlashTask { _id = 0, _targetNumber = number };
        _caster.Object.Children.Add(new SceneObject { Components = { skill, new TaskExecutor() },
            Children = { new SceneObject { Components = { new MeleeTask { _animationName = "", _damageDealer = Dealer() } } } } });
        skill.Init(_caster);
        skill.Cast();
        _game.Run(0.12, 0.02);
        Assert.Equal(number > 0, enemies[1].HealthEngine.CurrentHealth < 100);
        _game.Run(1);
        // The skill must end by itself in all three cases: with 3 asked for and two there, with 1,
        // and with 0, where nobody is struck.
        Assert.Equal((struck, false), (enemies.Count(enemy => enemy.HealthEngine.CurrentHealth < 100), skill.IsExecuting));
    }

    /// <summary>Whoever looks for the nearest enemy meanwhile.</summary>
    [Fact]
    public void A_run_through_a_crowd_strikes_each_once()
    {
        Agent[] enemies = [.. Enumerable.Range(0, 6).Select(i => PlainFighter.Add(_fight, TrialFight.Theirs, new(2 + 0.3f * i, 0)))];
        var skill = new MultiSlashTask { _id = 0, _targetNumber = enemies.Length };
        _caster.Object.Children.Add(new SceneObject { Components = { skill, new TaskExecutor() },
            Children = { new SceneObject { Components = { new MeleeTask { _animationName = "", _damageDealer = Dealer() } } } } });
        skill.Init(_caster);
        skill.Cast();
        for (var i = 0; i < 100; i++)
        {
            // An extra Execute in each step, besides what the game runs, must not make the run
            // lose or repeat an enemy.
            skill.Execute();
            _game.Run(0.02, 0.02);
        }
        // Exactly 90 means one blow: 100 would be an enemy left out, 80 one struck twice.
        Assert.All(enemies, enemy => Assert.Equal(90, enemy.HealthEngine.CurrentHealth));
    }

    /// <summary>Also where his way leads straight up.</summary>
    [Fact]
    public void Whoever_walks_to_his_enemy_looks_at_him()
    {
        var enemy = PlainFighter.Add(_fight, TrialFight.Theirs, new(1, 4));
        _caster.TargetFinder.SetAgentTarget(enemy);
        _caster.AI = true;
        // The brain is locked so that it makes no choices of its own and the task alone moves him.
        _caster.BrainEngine.SetLock(true);
        var away = 0;
        var executor = new TaskExecutor { TaskRunner = _caster.TaskRunner };
        _caster.Object.Children.Add(new SceneObject { Components = { executor }, Children = { new SceneObject { Components = { new MoveToTargetTask { _isRequireOffsetY = true } } } } });
        executor.RunTask();
        for (var i = 0; i < 200 && executor.IsRunning; i++)
        {
            _game.Run(0.02, 0.02);
            // The enemy stands to the right, so a negative direction means looking away from him,
            // even for one step.
            if (_caster.MovementEngine.Direction < 0) away++;
        }
        Assert.Equal((false, 0), (executor.IsRunning, away));
    }
}
