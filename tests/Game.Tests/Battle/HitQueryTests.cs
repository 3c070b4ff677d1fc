/*
 * Checks whom the hit queries strike, in which order and how often, with plain fighters set at
 * known places around an attacker at the origin. Enemy places a target, and Listening hooks a
 * query up to the shared lists _struck and _failed before DealDamage is called. Taken hands over
 * the struck and empties their list, so several shapes can be tried one after another in one test.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Who is struck by a shape, and how often.</summary>
[Collection("Game")]
public sealed class HitQueryTests : IDisposable
{
    /// <summary>
    /// Only bit 11 is set, which makes 2048.
    /// </summary>
    const int EnemyMask = 1 << 11;

    /// <summary>
    /// Field initialisers run from top to bottom, so the game is running before the fight opens,
    /// and both are there before the constructor adds the attacker.
    /// </summary>
    readonly GameRun _game = GameRun.Bare();
    readonly TrialFight _fight = TrialFight.Open();
    readonly Agent _attacker;
    readonly Damage _damage = new();
    readonly List<Agent> _struck = [], _failed = [];

    public HitQueryTests()
    {
        _attacker = PlainFighter.Add(_fight, TrialFight.Ours, default);
        _damage.DamageSource.Value = 1;
    }

    public void Dispose() => _game.Dispose();

    Agent Enemy(float x, float y = 0) => PlainFighter.Add(_fight, TrialFight.Theirs, new Vector2(x, y));

    /// <summary>
    /// Hands back the same query in its own type, so that the DealDamage of that shape can be
    /// called on the result.
    /// </summary>
    T Listening<T>(T query) where T : HitQuery
    {
        query.OnSuccess = (target, _, _, _) => _struck.Add(target);
        query.OnFailed = _failed.Add;
        return query;
    }

    [Fact]
    public void Each_shape_strikes_those_in_it_once_and_no_friend()
    {
        // They stand at (2, 0), (5, 0) and (2, 4). The lists expected below also fix the order of
        // the struck: the ray comes from the right and meets far before near.
        var (near, far, above) = (Enemy(2), Enemy(5), Enemy(2, 4));
        PlainFighter.Add(_fight, TrialFight.Ours, new Vector2(2, 0));

        Listening(new AttackOverlapArea(_attacker, _damage, 10)).DealDamage(new Vector3(3, 1, 0), new Vector3(0, -1, 0), EnemyMask);
        Assert.Equal([near], Taken());
        // Both places are 2 away from the centre and the radius is only 1.5, so it is the bodies,
        // 1.6 high, that reach into the circle.
        Listening(new AttackOverlapCircle(_attacker, _damage, 10)).DealDamage(new Vector3(2, 2, 0), 1.5f, EnemyMask);
        Assert.Equal([near, above], Taken());
        Listening(new AttackRaycast2D(_attacker, _damage, 10)).DealDamage(new Vector3(9, 0, 0), -Vector3.UnitX, 9, EnemyMask);
        Assert.Equal([far, near], Taken());
        Listening(new AttackCircleCast2D(_attacker, _damage, 10)).DealDamage(default, Vector3.UnitX, 3.5f, 9, EnemyMask);
        Assert.Equal([near, above, far], Taken());
    }

    [Fact]
    public void A_full_buffer_ends_the_search_and_the_invincible_are_told_apart()
    {
        Enemy(1);
        Enemy(1.5f).HealthEngine.Invincible = true;
        Enemy(2);
        // Three enemies are in reach, but the buffer holds 2: one is struck, the invincible one is
        // reported as failed, and the third appears in neither list.
        Listening(new AttackOverlapCircle(_attacker, _damage, 2)).DealDamage(default, 5, EnemyMask);
        Assert.Equal((1, 1), (_struck.Count, _failed.Count));
    }

    /// <summary>
    /// A ray number of 2 parts the angle into two steps of 45 and so gives three rays: 45, 0 and
    /// -45. In the second case, facing left with an offset of 20, each ray lies 10 lower.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 45, 0, -45)]
    [InlineData(-1, 20, 35, -10, -55)]
    public void A_cone_is_a_fan_of_rays_about_its_aim(int facing, float offset, float first, float second, float third)
    {
        _attacker.MovementEngine.SyncRotation(new Vector3(facing, 0, 0));
        var cone = Listening(new AttackConeCast2D { _angle = 90, _angleOffset = offset, _distance = 9, _rayNumber = 2 });
        cone.SetAttacker(_attacker);
        cone.SetDamageDealer(_damage);
        Agent[] onRays = [.. new[] { first, second, third }.Select(angle => AttackConeCast2D.GetVectorFromAngle(angle) * 6).Select(at => Enemy(at.X, at.Y))];
        // Stands halfway between two rays, in the first case at 22.5 degrees. At a distance of 8
        // that is about 3 from either ray, too far for a body 0.8 wide and 1.6 high, so he must be
        // missing from the struck.
        var between = AttackConeCast2D.GetVectorFromAngle((first + second) / 2) * 8;
        Enemy(between.X, between.Y);
        cone.DealDamage(default, Vector3.UnitX, EnemyMask);
        Assert.Equal(onRays, Taken());
    }

    [Fact]
    public void However_many_rays_of_a_cone_cross_somebody_he_is_struck_once()
    {
        Enemy(1);
        var cone = Listening(new AttackConeCast2D { _angle = 30, _distance = 3, _rayNumber = 12 });
        cone.SetAttacker(_attacker);
        cone.SetDamageDealer(_damage);
        cone.DealDamage(default, Vector3.UnitX, EnemyMask);
        Assert.Single(_struck);
        cone._rayNumber = 0;
        cone._angle = 0;
        cone.DealDamage(default, Vector3.UnitX, EnemyMask);
        // The list was not emptied, so 2 means one more hit: a cone with no angle and a ray number
        // of 0 still casts a ray, and a second call may strike the same enemy again.
        Assert.Equal(2, _struck.Count);
    }

    Agent[] Taken()
    {
        Agent[] taken = [.. _struck];
        _struck.Clear();
        return taken;
    }
}
