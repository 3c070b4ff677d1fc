/*
 * Places colliders in the active scene and checks three things about them: which points and shapes
 * they meet, what the searches of Physics return, and which contacts are reported while the game
 * loop runs. Place puts a collider on a named object, and the tests tell results apart by that
 * name. Searches write into the shared buffers _found and _hits and return a count; entries past
 * the count may be left from an earlier search. Contact events come out of _game.Frame, so a test
 * subscribes and moves things first and then runs a frame.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Collisions;

/// <summary>
/// The scene is static and shared, so classes of this collection must not run at the same time;
/// xUnit runs them one after another.
/// </summary>
[Collection("Game")]
public sealed class ColliderTests : IDisposable
{
    readonly GameLoop _game = new();
    readonly Collider[] _found = new Collider[8];
    readonly Hit[] _hits = new Hit[2];

    public void Dispose() => _game.Dispose();

    static T Place<T>(string name, float x, float y, T collider, int layer = 0) where T : Collider
    {
        var o = new SceneObject(name) { Layer = layer, Components = { collider } };
        o.Transform.Position = new Vector3(x, y, 0);
        Scenes.Active.Add(o);
        return collider;
    }

    string Found(int count) => string.Join(' ', _found.Take(count).Select(c => c.Name));

    /// <summary>
    /// Half sizes decide the cases below: the box reaches 1 by 0.5, and the capsule has round ends
    /// of radius 0.5 around (0, 1) and (0, -1). The point (0.4, 1.4) is 0.57 from that centre and
    /// so outside, though a box of the same size would hold it.
    /// </summary>
    static Collider Shape(string kind) => kind switch
    {
        "box" => new BoxCollider { Size = new Vector2(2, 1) },
        "circle" => new CircleCollider { Radius = 1 },
        _ => new CapsuleCollider { Size = new Vector2(1, 3) },
    };

    [Theory]
    [InlineData("box", 0.9f, 0.4f, true)]
    [InlineData("box", 0.4f, 0.9f, false)]
    [InlineData("circle", 0.7f, 0.7f, true)]
    [InlineData("circle", 0.8f, 0.8f, false)]
    [InlineData("capsule", 0, 1.4f, true)]
    [InlineData("capsule", 0.4f, 1.4f, false)]
    public void A_shape_contains_what_lies_in_it(string kind, float x, float y, bool inside)
    {
        var shape = Place(kind, 10, 5, Shape(kind));
        Assert.Equal(inside, shape.Contains(new Vector2(10 + x, 5 + y)));
        Assert.Equal(inside, Physics.FindAt(new Vector2(10 + x, 5 + y)) == shape);
        // Turned and mirrored with its object.
        shape.Transform.LocalEuler = new Vector3(0, 180, 90);
        Assert.Equal(inside, shape.Contains(Vector2.Transform(new Vector2(x, y), shape.Transform.Matrix)));
    }

    [Theory]
    [InlineData("box", "circle", 1.9f, 2.1f)]
    [InlineData("circle", "circle", 1.9f, 2.1f)]
    [InlineData("capsule", "box", 1.4f, 1.6f)]
    public void Shapes_touch_up_to_their_edges(string first, string second, float near, float far)
    {
        // Box and circle each reach 1 sideways, so they part at 2; the capsule reaches 0.5, so it
        // parts from the box at 1.5. Both directions are asked because the answer must not depend
        // on who asks.
        var (a, b) = (Place("a", 0, 0, Shape(first)), Place("b", near, 0, Shape(second)));
        Assert.True(a.Touches(b) && b.Touches(a));
        b.Transform.Position = new Vector3(far, 0, 0);
        Assert.False(a.Touches(b) || b.Touches(a));
    }

    [Fact]
    public void Small_things_inside_large_ones_touch()
    {
        var large = Place("large", 0, 0, new BoxCollider { Size = new Vector2(10, 10) });
        // No edges cross here, so a test of outlines alone would miss the contact.
        Assert.True(large.Touches(Place("small", 1, 1, new CircleCollider { Radius = 0.1f })));
    }

    [Fact]
    public void Areas_are_searched_in_stable_order_by_layer_and_place_of_now()
    {
        for (var i = 0; i < 4; i++) Place($"{i}", i, 0, new CircleCollider { Radius = 0.1f }, layer: i % 2 == 0 ? 10 : 11);
        // The corners are given the wrong way round on purpose; the search must accept them in
        // either order.
        Assert.Equal("0 1 2 3", Found(Physics.FindInBox(new Vector2(5, 1), new Vector2(-1, -1), _found)));
        // The circle spans x from -0.5 to 2.5 and so meets 0, 1 and 2. The mask then drops 1,
        // which lies in layer 11, and on the next line a buffer of two cuts off 2.
        Assert.Equal("0 2", Found(Physics.FindInCircle(new Vector2(1, 0), 1.5f, _found, Layers.Mask(10))));
        Assert.Equal("0 1", Found(Physics.FindInCircle(new Vector2(1, 0), 1.5f, _found.AsSpan(0, 2))));
        // No frame runs between these changes and the search, so the search has to read the
        // present place and state of the objects.
        Scenes.FindObject("0")!.Transform.Position = new Vector3(50, 0, 0);
        Scenes.FindObject("1")!.Active = false;
        Assert.Equal("2 3", Found(Physics.FindInBox(new Vector2(-1, -1), new Vector2(5, 1), _found)));
    }

    [Fact]
    public void Rays_meet_the_nearest_first()
    {
        Place("far", 9, 0, new CircleCollider { Radius = 1 });
        Place("near", 3, 0, new BoxCollider());
        Place("middle", 6, 0.2f, new CapsuleCollider { Size = new Vector2(1, 2) });
        Place("aside", 4, 3, new CircleCollider { Radius = 1 });
        // The direction has length 5, yet distances come in world units: the box at 3 is met at
        // 2.5, the capsule at 5.5. The circle at 9 is on the ray too, but _hits has room for two,
        // so the farthest is dropped although it was placed first.
        Assert.Equal(2, Physics.FindAlong(Vector2.Zero, new Vector2(5, 0), 20, _hits));
        Assert.Equal(("near", new Vector2(2.5f, 0), 2.5f), (_hits[0].Collider.Name, _hits[0].Point, _hits[0].Distance));
        Assert.Equal(("middle", 5.5f), (_hits[1].Collider.Name, _hits[1].Distance));
        Assert.Equal(0, Physics.FindAlong(Vector2.Zero, new Vector2(1, 0), 2.4f, _hits));
        // A thick ray meets what it only brushes, on the side where it does.
        Assert.Equal(1, Physics.FindAlong(new Vector2(4, 10), new Vector2(0, -1), 6, 0.5f, _hits));
        // The ray's radius 0.5 and the circle's radius 1 meet when their centres are 1.5 apart, at
        // y 4.5 after 5.5 of travel. Point is where the surfaces touch, not the ray's centre.
        Assert.Equal(("aside", 5.5f, new Vector2(4, 4)), (_hits[0].Collider.Name, _hits[0].Distance, _hits[0].Point));
    }

    [Fact]
    public void Who_listens_is_told_who_comes_stays_and_goes()
    {
        var told = new List<string>();
        var area = Place("area", 0, 0, new CircleCollider { Radius = 2, Notices = Layers.Mask(11) });
        area.Entered += c => told.Add($"+{c.Name}");
        area.Stayed += c => told.Add($"={c.Name}");
        area.Exited += c => told.Add($"-{c.Name}");
        Place("friend", 0, 0, new CircleCollider(), layer: 10);
        var enemy = Place("enemy", 1, 0, new CircleCollider(), layer: 11);
        // The first frame reports the coming, the second the staying, and the frame after the move
        // the going. The friend's layer is not in Notices, so it appears in none of them.
        _game.Frame(0.02);
        _game.Frame(0.02);
        enemy.Transform.Position = new Vector3(9, 0, 0);
        _game.Frame(0.02);
        Assert.Equal(["+enemy", "=enemy", "-enemy"], told);
    }

    [Theory]
    [InlineData(true, "first,second")]
    [InlineData(false, "")]
    public void A_fast_one_meets_what_lay_on_its_way(bool fast, string expected)
    {
        var met = new List<string>();
        // Placed in the opposite order to the arrow's way, so the expected result proves sorting
        // by distance travelled.
        Place("second", 4, 0, new CircleCollider());
        Place("first", 2, 0, new CircleCollider());
        var arrow = Place("arrow", 0, 0, new CircleCollider { Radius = 0.1f, IsFast = fast });
        arrow.Entered += c => met.Add(c.Name);
        // Where it appeared before it was shot is no part of its way.
        arrow.Transform.Position = new Vector3(0.5f, 0, 0);
        _game.Frame(0.02);
        // One step carries the arrow past both circles. Unless IsFast is set, the place where it
        // ends is all that counts, and there it touches nothing.
        arrow.Transform.Position = new Vector3(8, 0, 0);
        _game.Frame(0.02);
        Assert.Equal(expected, string.Join(',', met));
    }

    [Fact]
    public void A_contact_may_return_the_arrow_to_the_pool_and_shoot_it_again()
    {
        var template = new Template("", () => new SceneObject("arrow") { Components = { new CircleCollider() } });
        var hits = 0;
        void Shoot()
        {
            var arrow = Pool.Shared.Spawn(template);
            // Subscribes on the first shot alone. The second shot is expected to get the same
            // object back with its listener still attached; a fresh object would have none, and
            // hits would stay at 1.
            if (hits == 0) arrow.Get<Collider>()!.Entered += _ =>
            {
                hits++;
                Pool.Shared.Despawn(arrow);
                Shoot();
            };
        }
        Place("one", 0, 0, new CircleCollider());
        Place("other", 0, 0, new CircleCollider());
        Shoot();
        _game.Frame(0.02);
        // The arrow overlaps both circles, but once the first contact has sent it back to the
        // pool, the second must not be told in the same step.
        Assert.Equal(1, hits);
        _game.Frame(0.02);
        Assert.Equal(2, hits);
    }

    [Fact]
    public void Searching_and_stepping_allocate_nothing()
    {
        for (var i = 0; i < 50; i++) Place("c", i % 10, i / 10, Shape(i % 2 == 0 ? "circle" : "box")).Stayed += _ => { };
        // Two frames bring the entering and the first staying contacts, so buffers have grown to
        // size before the bytes are counted.
        _game.Frame(0.02);
        _game.Frame(0.02);
        var before = GC.GetAllocatedBytesForCurrentThread();
        _game.Frame(0.02);
        Physics.FindInBox(Vector2.Zero, new Vector2(5, 5), _found);
        Physics.FindAlong(Vector2.Zero, Vector2.One, 9, 1, _hits);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
