/*
 * Bullets are put together here from a Bullet2D, a movement and a collider, and shot along the x
 * axis at enemies whose places are known. Shoot sets owner, target and damage and starts the
 * flight, the test then lets time pass, and the health of the enemies tells who was struck.
 * Bullet2D limits distance and touches, the movement decides the path and calls back on arrival or
 * return, and extra behaviours strike an area or send further bullets. Whatever a test wants to
 * differ must be set before Shoot.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What flies: where it goes, whom it touches, how often and when it ends.</summary>
[Collection("Game")]
public sealed class BulletTests : IDisposable
{
    /// <summary>
    /// A field initialiser runs before the constructor's body, so the game is there when the fight
    /// is opened in it.
    /// </summary>
    readonly GameRun _game = GameRun.Bare();
    readonly TrialFight _fight;
    readonly Agent _shooter;

    public BulletTests()
    {
        // A static switch that outlives a single test, so it is set before each fight is opened.
        BaseGameScene.IsSeen = false;
        _fight = TrialFight.Open();
        _shooter = PlainFighter.Add(_fight, TrialFight.Ours, new(-5, 0));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// One enemy for each x, all at height 0 and in the order given, so enemies[i] stands at the
    /// i-th number.
    /// </summary>
    Agent[] Enemies(params float[] at) => [.. at.Select(x => PlainFighter.Add(_fight, TrialFight.Theirs, new(x, 0)))];

    /// <summary>Lets a bullet go from (-4, 0) to the right.</summary>
    T Shoot<T>(Bullet2D bullet, T movement, params Component[] more) where T : BulletMovement
    {
        // Further components go onto the object before it enters the scene, so they are there when
        // the bullet starts.
        var made = new SceneObject("Bullet") { Layer = 10, Components = { bullet, movement, new CircleCollider { Radius = 0.3f, IsFast = true } } }.With(more);
        Scenes.Active.Add(made);
        made.Transform.Position = new(-4, 0, 0);
        (bullet.Owner, bullet.TargetLayer, bullet.TargetPosition) = (_shooter, _shooter.Identifier.Team!.EnemyLayerMask, new(6, 0, 0));
        bullet.Damage.DamageSource.Value = 10;
        // Comes last, because the path is worked out from position and target at this moment: a
        // test can read its end point straight after Shoot.
        bullet.StartBullet();
        return movement;
    }

    /// <summary>
    /// Everybody begins with 100 health. Someone struck twice counts once, so this is a number of
    /// enemies and not of hits.
    /// </summary>
    static int Struck(Agent[] agents) => agents.Count(agent => agent.HealthEngine.CurrentHealth < 100);

    /// <summary>Who is immune uses up a touch as well. A fast one passes nobody between two steps.</summary>
    [Theory]
    [InlineData(3, false, false, 3), InlineData(9, false, false, 4), InlineData(9, true, false, 1), InlineData(1, false, true, 0), InlineData(2, false, true, 1)]
    public void A_bullet_touches_so_many(int number, bool endsAtFirst, bool firstIsImmune, int struck)
    {
        // All four stand in the line of fire, between 3 and 7.5 units from the start and well
        // within the bullet's 20. With one touch and an immune first enemy nobody is hurt; with
        // two, only the second enemy is.
        var enemies = Enemies(-1, 0.5f, 2, 3.5f);
        var bullet = new Bullet2D { _maxDistance = 20, _targetNumber = number, _destroyOnImpact = endsAtFirst };
        // Before the shot, as the first enemy is reached almost at once.
        if (firstIsImmune) bullet.AddImmuneObject(enemies[0].Object);
        Shoot(bullet, new MoveStraightDirection { _speed = 60 });
        // At speed 60 the 20 units are used up after a third of a second, so even a bullet with
        // touches left has ended by then.
        _game.Run(0.5);
        Assert.Equal(struck, Struck(enemies));
        Assert.False(bullet.IsExist);
    }

    [Fact]
    public void The_end_of_the_fight_takes_away_what_still_flies()
    {
        var bullet = new Bullet2D { _maxDistance = 100 };
        // So slow, and with so far to go, that only the event can end it. No time is run either,
        // so it must vanish while the event is being raised.
        Shoot(bullet, new MoveStraightDirection { _speed = 0.1f });
        Assets.Get<Event<bool>>("evtBattleEnd").Raise(true);
        Assert.False(bullet.IsExist);
    }

    [Theory]
    [InlineData(DirectionCurve.Left, 2), InlineData(DirectionCurve.Right, -2), InlineData(DirectionCurve.None, 0)]
    public void A_bent_boomerang_flies_its_range_and_comes_back(DirectionCurve side, float aside)
    {
        var returned = 0;
        var flight = Shoot(new Bullet2D { _maxDistance = 100, _targetNumber = 0 },
            new MoveBomerangeCurveToRange { _speed = 1, _range = 6, _rangeCurve = 2, _directionCurve = side, _isReturn = true, _onReturnDone = () => returned++ });
        // From -4 a range of 6 ends at 2, whatever the target at 6 says. The bend lies halfway, at
        // -1, and _rangeCurve moves it 2 to the side: up for Left, down for Right.
        Assert.Equal((new Vector3(2, 0, 0), new Vector3(-1, aside, 0)), (flight._posEnd, flight._posMidCurve));
        // There and back is 12 units, yet he is home within 2.5 seconds at _speed 1, so that speed
        // isn't in units per second.
        _game.Run(1.5);
        Assert.Equal(0, returned);
        _game.Run(1);
        Assert.Equal((1, -4f), (returned, MathF.Round(flight.Transform.Position.X, 1)));
    }

    [Fact]
    public void An_arc_is_highest_halfway_and_ends_on_its_target()
    {
        var target = Enemies(0)[0];
        var (highest, landed) = (0f, new List<Vector3>());
        var bullet = new Bullet2D { _maxDistance = 100, _targetNumber = 0, TargetTransform = target.Transform };
        var flight = new MoveCurveToTarget { _speed = 4, _arcHeight = 0.5f };
        // Assigned afterwards, because the callback reads the very flight it belongs to.
        flight._onReachTarget = () => landed.Add(flight.Transform.Position);
        Shoot(bullet, flight);
        // Four units at speed 4 take about a second; 80 steps of 0.02 leave some to spare and
        // catch the peak closely.
        for (var i = 0; i < 80; i++)
        {
            _game.Run(0.02, 0.02);
            highest = Math.Max(highest, flight.Transform.Position.Y);
        }
        // The height is a share of the distance: 4 units times 0.5 gives 2.
        Assert.Equal(2, highest, 0.01f);
        // One entry only, so the callback came once, and exactly at the target's place.
        Assert.Equal([target.Transform.Position], landed);
    }

    /// <summary>Among neighbours too; whoever has gone leaves it to who is nearest.</summary>
    [Theory]
    [InlineData(1, 0, 1), InlineData(2, 0, 2), InlineData(2, 5, 1)]
    public void One_that_strikes_a_single_enemy_strikes_whom_it_is_meant_for(int meant, float steps, int struck)
    {
        // So close together that the strike's radius of 0.6 covers several of them. The bullet
        // itself has no touches, so any wound comes from the strike.
        var enemies = Enemies(-0.4f, 0, 0.2f);
        var bullet = new Bullet2D { _maxDistance = 100, _targetNumber = 0, TargetTransform = enemies[meant].Transform };
        var strike = new BulletOverlapCircleRaycast { _bullet2D = bullet, _radius = 0.6f, _targetNumber = 1 };
        // The order matters: the strike comes first, while the bullet still exists, and then the
        // bullet is destroyed.
        Shoot(bullet, new MoveCurveToTarget { _speed = 8, _onReachTarget = (Action)strike.OnRaycast + bullet.Destroy }, strike);
        // He moves after the shot. In the last case he goes from 0.2 to 5.2, and the enemy at 0 is
        // now nearest to the spot that was aimed at.
        enemies[meant].Transform.Position += new Vector3(steps, 0, 0);
        _game.Run(1);
        Assert.Equal([enemies[struck]], enemies.Where(enemy => enemy.HealthEngine.CurrentHealth < 100));
    }

    /// <summary>From whom its owner fights to those around him, one after another.</summary>
    [Fact]
    public void Something_leaps_from_enemy_to_enemy()
    {
        var enemies = Enemies(0, 1, 2, 3, 9);
        // The leap begins with the owner's own target, so this has to be known before the shot.
        _shooter.TargetFinder.SetAgentTarget(enemies[0]);
        var (dealer, ended) = (new DamageDealer { _isInitializeDamage = false }, false);
        dealer.Damage.DamageSource.Value = 10;
        Shoot(new Bullet2D { _maxDistance = 100, _targetNumber = 3 },
            new ChainLightningMovement { _damageDealer = dealer, _aoeRange = 4, _chainAttackPeriod = 0.3f, _onComplete = () => ended = true });
        // The first is struck at the start and the others 0.3 seconds apart. At 0.35 there are
        // two, at 0.95 three, and the limit of three ends it although a fourth stands in reach.
        Assert.Equal(1, Struck(enemies));
        _game.Run(0.35);
        Assert.Equal((2, false), (Struck(enemies), ended));
        _game.Run(0.6);
        Assert.Equal((3, true), (Struck(enemies), ended));
    }

    [Fact]
    public void Somebody_who_is_struck_sends_new_ones_to_those_around_him()
    {
        var enemies = Enemies(-1, 0.5f, 2, 9);
        // From the first enemy at -1 the others are 1.5, 3 and 10 units away, so a range of 4
        // takes in two of them.
        var chain = new BulletChainBehaviour
        {
            _range = 4,
            _bulletTemplate = new Template("Next",
                () => new SceneObject { Components = { new Bullet2D { _maxDistance = 20, _targetNumber = 2 }, new MoveStraightDirection { _speed = 20 },
                    new CircleCollider { Radius = 0.2f, IsFast = true } } }),
        };
        // Out of the way of the first one.
        enemies[2].Transform.Position = new(-1, 3, 0);
        Shoot(new Bullet2D { _maxDistance = 20 }, new MoveStraightDirection { _speed = 20 }, chain);
        _game.Run(1);
        // The first enemy and his two neighbours. The one at 9 stands in the line of fire as well,
        // so his full health shows that no bullet flew on to him.
        Assert.Equal(3, Struck(enemies));
        Assert.Equal(100, enemies[3].HealthEngine.CurrentHealth);
    }
}
