/*
 * Plays the movements of a small doll and checks poses, skins and the order in which a Skeleton
 * tells of its moments. The constructor registers the doll, puts a Figure of it into the scene and
 * writes what Started, Signalled and Completed report into one list. Tests then start animations
 * on Body and let time pass, mostly through Run with whole frames of the game, or through Advance
 * on the skeleton alone. NamingPainter stands in for a screen where it matters which pictures are
 * drawn.
 */
using System.Numerics;
using System.Text.Json;

namespace Brindlemoor.Engine.Tests.Figures;

[Collection("Game")]
public sealed class FigureTests : IDisposable
{
    readonly GameLoop _game = new();
    readonly List<string> _told = [];
    readonly Figure _figure;

    /// <summary>A body with a head 40 above it; pictures count y downward, the world upward.</summary>
    static readonly RigData Doll = new("Doll",
        [new("Body", null, 0, 0), new("Head", "Body", 0, -40)],
        [new("Face", "Head", "Glad"), new("Hat", "Head", "Hat")],
        [
            new("red", [new("Face", "Glad", "red glad"), new("Face", "Sad", "red sad"), new("Hat", "Hat", "red hat")]),
            new("blue", [new("Face", "Glad", "blue glad")]),
        ],
        [
            new("Bow", 1, [new("Body") { Turn = [new(0, 0, RigCurve.Linear), new(1, 90)], Move = [new(0, 0, 0, RigCurve.Linear), new(1, 0, 80)] }])
            {
                // The moments lie at the very start, the middle and the very end of the movement,
                // so that both edges of a pass are covered.
                Events = [new(0, "begin"), new(0.5f, "hit"), new(1, "end")],
            },
            new("Idle", 0.5f, []),
            new("Cry", 1, []) { Slots = [new("Face") { Attachments = [new(0, "Sad"), new(0.5f, null)] }] },
            new("Nod", 1, [new("Head") { Turn = [new(0, 30)] }]),
        ]) { Also = ["Puppet"] };

    public FigureTests()
    {
        Rigs.Add(Doll);
        _figure = new Figure("Doll");
        Scenes.Active.Add(new SceneObject("doll") { Components = { _figure } });
        // Without mixing a new animation takes over at once, which lets the tests expect exact
        // poses.
        Body.MixSeconds = 0;
        Body.Started += p => _told.Add($"start {p.Name}");
        Body.Signalled += (p, moment) => _told.Add($"{p.Name} {moment}");
        Body.Completed += p => _told.Add($"done {p.Name}");
    }

    public void Dispose() => _game.Dispose();

    Skeleton Body => _figure.Skeleton;

    void Run(double seconds)
    {
        // Goes in frames of 0.05 seconds. Rounding the count keeps a product such as 0.35 * 20
        // from costing or adding a frame.
        for (var i = 0; i < Math.Round(seconds * 20); i++) _game.Frame(0.05);
    }

    Vector2 Head()
    {
        // The bone's place within the skeleton is carried into the world by the figure; rounding
        // to three digits then allows comparing for equality.
        var at = Vector2.Transform(Body.BoneMatrix(Body.FindBone("Head")).Translation, _figure.ToWorld);
        return new Vector2(MathF.Round(at.X, 3), MathF.Round(at.Y, 3));
    }

    [Fact]
    public void A_figure_is_found_under_its_other_names() => Assert.Same(Rigs.Find("Doll"), Rigs.Find("Puppet"));

    [Fact]
    public void Figures_of_a_file_may_share_movements()
    {
        using var folder = new TempFolder();
        // The second rig has no movements of its own and borrows Bow through MovesLike. It is
        // looked up by its other name, so both ways of sharing are used at once.
        List<RigData> rigs = [Doll with { Name = "First", Also = [] }, Doll with { Name = "Second", Also = ["Other"], Animations = [], MovesLike = "First" }];
        File.WriteAllText(Path.Combine(folder.Path, "rigs.json"), JsonSerializer.Serialize(rigs, ArtFiles.Default.ListRigData));
        Sprites.Folder = folder.Path;
        Assert.True(Rigs.Find("Other").HasAnimation("Bow"));
    }

    [Fact]
    public void A_movement_turns_and_moves_bones_in_the_world()
    {
        // 40 units are 40 / 80 = 0.5 of the world. Bow moves the body down by 80 units, or 1, and
        // turns it by 90 degrees, so the head comes to lie 0.5 to the right at a height of -1.
        Assert.Equal(new Vector2(0, 0.5f), Head());
        Body.SetAnimation("Bow", false);
        Run(1);
        // The studio turns clockwise and counts downward.
        Assert.Equal(new Vector2(0.5f, -1), Head());
        Body.FlipX = true;
        Assert.Equal(new Vector2(-0.5f, -1), Head());
    }

    [Fact]
    public void Moments_are_told_in_order_also_off_screen_and_a_finished_one_stays()
    {
        // Far out of sight. Three seconds for a movement of one second also show that nothing is
        // told again after its end.
        _figure.Transform.Position = new Vector3(10000, 0, 0);
        Body.SetAnimation("Bow", false);
        Run(3);
        Assert.Equal(["start Bow", "Bow begin", "Bow hit", "Bow end", "done Bow"], _told);
        Assert.Equal("Bow", Body.CurrentAnimation);
        Assert.True(Body.Current!.IsComplete);
    }

    [Fact]
    public void A_loop_tells_of_each_turn_also_when_a_frame_is_longer()
    {
        Body.SetAnimation("Bow", true);
        // One step of 2.2 seconds over a movement of 1 second: two whole passes, each closed by
        // done, and the begin of a third.
        Body.Advance(2.2f);
        Assert.Equal(["start Bow", "Bow begin", "Bow hit", "Bow end", "done Bow", "Bow begin", "Bow hit", "Bow end", "done Bow", "Bow begin"], _told);
    }

    [Theory]
    [InlineData("Bow", false, true, 2)]
    [InlineData("Bow", false, false, 1)]
    [InlineData("Bow", true, true, 1)]
    [InlineData("Idle", true, false, 2)]
    [InlineData("", false, true, 1)]
    public void What_plays_already_starts_anew_only_when_forced_and_not_looping(string name, bool loop, bool force, int starts)
    {
        Body.SetAnimation("Bow", false);
        Run(0.1);
        // The counts include the first start of Bow. An empty name adds none, and another
        // animation adds one without being forced.
        Body.SetAnimation(name, loop, force);
        Assert.Equal(starts, _told.Count(t => t.StartsWith("start")));
    }

    [Fact]
    public void A_listener_may_replace_the_animation_or_destroy_the_figure()
    {
        Body.Signalled += (_, moment) =>
        {
            // Bow is replaced at 0.5 seconds, so its end and its completion are not told any more.
            // Idle then completes, and its listener destroys the figure while the skeleton is
            // still reporting.
            if (moment == "hit") Body.SetAnimation("Idle", false);
        };
        Body.Completed += _ => _figure.Object.Destroy();
        Body.SetAnimation("Bow", false);
        Run(2);
        Assert.Equal(["start Bow", "Bow begin", "Bow hit", "start Idle", "done Idle"], _told);
        Assert.True(_figure.IsDestroyed);
    }

    [Fact]
    public void A_queued_animation_waits_for_the_end_of_the_pass()
    {
        Body.SetAnimation("Idle", true);
        Run(0.1);
        Body.Queue(0, "Bow", false);
        // Idle lasts 0.5 seconds: after 0.1 + 0.35 = 0.45 it still plays, and the next frame of
        // 0.05 ends the pass.
        Run(0.35);
        Assert.Equal("Idle", Body.CurrentAnimation);
        Run(0.05);
        Assert.Equal("Bow", Body.CurrentAnimation);
    }

    [Fact]
    public void Time_can_run_at_another_pace_or_stand()
    {
        Body.SetAnimation("Bow", false);
        Body.TimeScale = 2;
        Run(0.25);
        Body.TimeScale = 0;
        Run(1);
        // Five frames at double pace make 0.25 * 2 = 0.5, and the second at a pace of zero adds
        // nothing.
        Assert.Equal(0.5f, Body.Current!.Time, 3);
    }

    [Fact]
    public void Poses_pass_over_into_each_other()
    {
        Body.SetAnimation("Bow", false);
        Run(1);
        Body.MixSeconds = 1;
        Body.SetAnimation("Idle", true);
        Run(0.5);
        // Halfway through the mix the body is 0.5 down and turned by 45 degrees, so the head is
        // 0.5 * cos 45° above it, at about -0.15.
        Assert.Equal(-0.5f + 0.5f * MathF.Cos(MathF.PI / 4), Head().Y, 2);
        Run(0.5);
        Assert.Equal(new Vector2(0, 0.5f), Head());
    }

    [Fact]
    public void A_higher_track_moves_only_its_own_bones()
    {
        Body.SetAnimation("Bow", false);
        // Nod turns the head by 30 on top of the body's 90, which makes 120 clockwise or -120 in
        // the world. The head keeps its place, as it turns about its own origin.
        Body.Play(1, "Nod", true, 0);
        Run(1);
        Assert.Equal(new Vector2(0.5f, -1), Head());
        var head = Body.BoneMatrix(Body.FindBone("Head"));
        Assert.Equal(-120, MathF.Atan2(head.M12, head.M11) * 180 / MathF.PI, 2);
    }

    [Fact]
    public void Skins_combine_and_slots_show_what_they_are_told()
    {
        using var painter = new NamingPainter();
        var doll = new Skeleton(new Rig(Doll, painter.Find)) { MixSeconds = 0 };
        string Seen() => painter.Seen(doll);

        Assert.Equal("red glad, red hat", Seen());
        doll.ShowAttachment("Face", "Sad");
        Assert.Equal("red sad, red hat", Seen());
        // The later skin wins where both have a picture, and the hat still comes from red. The
        // face is back at Glad, although red has the Sad that was shown before.
        doll.SetSkins("red", "blue");
        Assert.Equal("blue glad, red hat", Seen());
        // There is no such skin, and the combination before it stays in use.
        doll.SetSkin("green");
        Assert.Equal("blue glad, red hat", Seen());
        // Blue has no Sad, so the face falls back to the one of red. From 0.5 seconds on the
        // movement names no picture, and the face disappears.
        doll.SetAnimation("Cry", false);
        Assert.Equal("red sad, red hat", Seen());
        doll.Advance(0.5f);
        Assert.Equal("red hat", Seen());
        doll.SetAnimation("Idle", true);
        // Blue alone has no hat, so that slot stays empty, while the face emptied by Cry shows its
        // first picture again.
        doll.SetSkin("blue");
        Assert.Equal("blue glad", Seen());
    }

    /// <summary>Writes down which pictures are drawn.</summary>
    sealed class NamingPainter : Painter, IDisposable
    {
        readonly Dictionary<Texture, string> _names = [];
        readonly List<string> _seen = [];

        /// <summary>
        /// Every call makes a texture of its own, so the texture given to Add is enough to tell the
        /// name.
        /// </summary>
        public Sprite Find(string name)
        {
            var texture = new Texture(1, 1);
            _names[texture] = name;
            return new Sprite { Name = name, Texture = texture, Uv = new Vector4(0, 0, 1, 1), Size = new Vector2(10), Pivot = new Vector2(0.5f) };
        }

        public string Seen(Skeleton skeleton)
        {
            _seen.Clear();
            Transform = Matrix3x2.CreateTranslation(500, 500);
            skeleton.Draw(this, Color.White);
            return string.Join(", ", _seen);
        }

        public void Dispose()
        {
            foreach (var texture in _names.Keys) texture.Dispose();
        }

        public override void BeginLights(Color ambient) { }
        public override void EndLights() { }
        /// <summary>
        /// Nothing is drawn; the order of the calls is the order of the pictures in the text from
        /// Seen.
        /// </summary>
        protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine) => _seen.Add(_names[texture]);
    }

    [Fact]
    public void Missing_things_are_logged_once_and_nobody_waits_in_vain()
    {
        var lines = new List<string>();
        using var _ = Log.Listen(line => lines.Add(line.Text));
        // An unknown movement still starts and, unless replaced, completes, so whoever waits for
        // Completed goes on. The second call replaces the first, hence two starts and one done.
        for (var i = 0; i < 2; i++) Body.SetAnimation("Fly", false, true);
        Run(1);
        _figure.Load("Nobody");
        _figure.Load("Nobody");
        // Without a figure these calls must neither fail nor tell anything to the list.
        Body.SetAnimation("Idle", true);
        Body.SetSkin("red");
        Run(0.1);
        Assert.Equal(["start Fly", "start Fly", "done Fly"], _told);
        Assert.Single(lines, "[Rig] \"Doll\" has no movement \"Fly\".");
        Assert.Single(lines, "[Rigs] There is no figure \"Nobody\".");
    }

    [Fact]
    public void A_follower_stays_at_its_bone()
    {
        var bubble = new SceneObject { Components = { new BoneFollower { Bone = "Head", FollowsTurn = true } } };
        _figure.Object.Children.Add(bubble);
        _figure.Transform.Position = new Vector3(5, 0, 0);
        Body.SetAnimation("Bow", false);
        Run(1);
        // The head is at (0.5, -1) from the figure at x = 5, and the 90 degrees clockwise are -90
        // in the world.
        Assert.Equal((5.5f, -1f, -90f), (MathF.Round(bubble.Transform.Position.X, 3), MathF.Round(bubble.Transform.Position.Y, 3), MathF.Round(bubble.Transform.Angle, 2)));
    }

    [Fact]
    public void A_moving_figure_allocates_nothing()
    {
        // Loading anew leaves the constructor's listeners behind; the strings they build would
        // otherwise be counted.
        _figure.Load("Doll");
        Body.SetAnimation("Bow", true);
        _figure.Object.Components.Add(new AfterImage());
        // Lets lists and buffers grow to their size before the count begins.
        Run(2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // 100 frames of 0.01 are a whole pass of Bow, so its moments and the return to the start
        // are measured too.
        for (var i = 0; i < 100; i++)
        {
            _game.Frame(0.01);
            Body.BoneMatrix(0);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
