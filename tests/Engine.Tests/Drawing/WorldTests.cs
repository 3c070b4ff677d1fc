/*
 * Draws small scenes with SkiaPainter and judges sorting, light, shadow, camera and particles
 * mostly by the colour at single places of the world. A test adds objects to Scenes.Active, and
 * Seen then has Screen draw them and reads one pixel. The GameLoop of each test is disposed at its
 * end. Comparisons of brightness take a first look before the light or object in question is added
 * or changed, so the order of the steps matters.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Drawing;

[Collection("Game")]
public sealed class WorldTests : IDisposable
{
    readonly GameLoop _loop = new();
    /// <summary>
    /// At 270 pixels for 1080 units one pixel covers 4 units, or 0.05 of the world, so places to
    /// look at should keep some distance from edges.
    /// </summary>
    readonly SkiaPainter _painter = new(270);
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    public void Dispose() => _loop.Dispose();

    /// <summary>A plain square, 2 world units wide, whose pivot is the middle of its lower edge.</summary>
    static SceneObject Square(Color color, float x = 0, float y = 0, int order = 0)
    {
        var texture = new Texture(1, 1);
        texture.Update(0, 0, 1, 1, [255, 255, 255, 255]);
        // 80 units make one world unit, so 160 units are the 2 of the summary. With the pivot at
        // the lower edge, a square at y = 1 covers 1 to 3.
        var sprite = new Sprite { Name = "Square", Texture = texture, Uv = new Vector4(0, 0, 1, 1), Size = new Vector2(160), Pivot = new Vector2(0.5f, 0) };
        return new SceneObject(color.ToString())
        {
            Transform = { LocalPosition = new Vector3(x, y, 0) },
            Components = { new SpriteRenderer { Sprite = sprite, Color = color, Order = order } },
        };
    }

    /// <summary>The colour that the player sees at a place of the world, with the camera at its start.</summary>
    Color Seen(float x, float y)
    {
        // The painter is kept from look to look, so without this the previous picture would remain
        // wherever nothing is drawn now.
        _painter.Fill(new Rect(0, 0, Painter.Width, Painter.Height), Color.Black);
        Screen.Draw(_painter);
        // The world's origin lies in the middle of the screen, which thus shows x from -6.75 to
        // 6.75 and y from -12 to 12.
        return _painter.At(540 + x * 80, 960 + y * 80);
    }

    [Fact]
    public void Who_stands_lower_stands_in_front_unless_the_order_says_otherwise()
    {
        // Red covers 0 to 2 and green -1 to 1, so both lie under the place at 0.5. At -1.2 red
        // still reaches up to 0.8 and now has the lower pivot; an Order of -1 then puts it behind
        // all the same.
        var red = Scenes.Active.Add(Square(Red));
        Scenes.Active.Add(Square(Green, 0, -1));
        TestArt.Same(Green, Seen(0, 0.5f));
        red.Transform.LocalPosition = new Vector3(0, -1.2f, 0);
        TestArt.Same(Red, Seen(0, 0.5f));
        red.Get<SpriteRenderer>()!.Order = -1;
        TestArt.Same(Green, Seen(0, 0.5f));
    }

    [Fact]
    public void A_group_stands_as_one_wherever_its_parts_are()
    {
        var hat = Square(Red, 0, 1.5f);
        Scenes.Active.Add(new SceneObject("Villager") { Components = { new SortingGroup() }, Children = { hat, Square(Blue) } });
        // At 2.2 the hat (1.5 to 3.5) and this square (0.5 to 2.5) overlap. The group counts with
        // its own place at 0, which is lower than 0.5, and so brings the hat to the front.
        Scenes.Active.Add(Square(Green, 0, 0.5f));
        // The hat's own pivot is the highest of all, yet it belongs to the one in front.
        TestArt.Same(Red, Seen(0, 2.2f));
        hat.SetParent(null);
        TestArt.Same(Green, Seen(0, 2.2f));
        // The freed hat, the group with the blue square in it and the green square make three
        // entries.
        Assert.Equal(3, DrawList.Shared.Count);
    }

    [Fact]
    public void What_lies_apart_is_covered_by_those_who_stand_behind_its_group()
    {
        var glow = new SceneObject("Glow") { Transform = { LocalPosition = new Vector3(0, 1, 0) },
            Components = { new SpriteRenderer { Sprite = Square(Red).Get<SpriteRenderer>()!.Sprite, Color = Red, Order = -1, IsApart = true } } };
        var tree = Scenes.Active.Add(new SceneObject("Tree") { Components = { new SortingGroup() }, Children = { glow } });
        TestArt.Same(Red, Seen(0, 1.5f));
        // The tree stands at 0, lower than this square at 1, so its group would be in front. The
        // glow is apart and is sorted by its own order of -1, hence behind.
        Scenes.Active.Add(Square(Green, 0, 1));
        TestArt.Same(Green, Seen(0, 1.5f));
        tree.Active = false;
        Assert.Equal(1, DrawList.Shared.Count);
    }

    [Fact]
    public void Groups_may_come_go_and_stand_in_groups()
    {
        // The part ends up at 0.5 + 0.5 = 1 and shares the place at 1.5 with the green square,
        // which covers 0 to 2. Without groups its order of 5 puts it in front.
        var part = Square(Red, 0, 0.5f, order: 5);
        var inner = new SceneObject("Inner") { Transform = { LocalPosition = new Vector3(0, 0.5f, 0) }, Children = { part } };
        var outer = Scenes.Active.Add(new SceneObject("Outer") { Children = { inner, Square(Green) } });
        TestArt.Same(Red, Seen(0, 1.5f));
        // Inside the inner group the order of 5 no longer counts against the green square. The
        // group at 0.5 is compared with the square at 0, and the lower one wins.
        var innerGroup = inner.AddComponent<SortingGroup>();
        TestArt.Same(Green, Seen(0, 1.5f));
        var outerGroup = outer.AddComponent<SortingGroup>();
        Assert.Equal(1, DrawList.Shared.Count);
        // Without the inner group the part is sorted directly within the outer one, where its
        // order of 5 counts again.
        innerGroup.Enabled = false;
        TestArt.Same(Red, Seen(0, 1.5f));
        outerGroup.Enabled = false;
        Assert.Equal(2, DrawList.Shared.Count);
        outer.Active = false;
        Assert.Equal(0, DrawList.Shared.Count);
        TestArt.Same(Color.Black, Seen(0, 1.5f));
    }

    [Fact]
    public void Night_falls_on_the_world_but_not_on_what_glows_or_was_lifted_above_the_interface()
    {
        // A global light of 0.5 halves red, which is neither glowing nor lifted; the other two
        // must keep their full colour.
        Scenes.Active.Add(new SceneObject("Moon") { Components = { new Light { IsGlobal = true, Color = new Color(0.5f, 0.5f, 0.5f) } } });
        Scenes.Active.Add(Square(Red, -2, order: -1));
        Scenes.Active.Add(Square(Green, 2)).Get<SpriteRenderer>()!.Glows = true;
        Scenes.Active.Add(Square(Blue, 0, 0, order: 301));
        TestArt.Same(new Color(0.5f, 0, 0), Seen(-2, 1));
        TestArt.Same(Green, Seen(2, 1));
        TestArt.Same(Blue, Seen(0, 1));
    }

    [Fact]
    public void A_lamp_lights_the_ground_and_the_near_side_of_what_stands_beside_it_but_never_a_roof_far_above_it()
    {
        Scenes.Active.Add(new SceneObject("Moon") { Components = { new Light { IsGlobal = true, Color = new Color(0.2f, 0.2f, 0.2f) } } });
        // Scaled, the ground covers x from -6 to 6 and y from -3 to 5. The wall after it stands at
        // 1, as the lamp will, and reaches up to 7.
        Scenes.Active.Add(Square(Color.White, 0, -3, order: -1)).Transform.LocalScale = new Vector3(6, 4, 1);
        Scenes.Active.Add(Square(Red, 2.5f, 1)).Transform.LocalScale = new Vector3(1, 3, 1);
        // Above the lamp in the picture, but it stands far behind it.
        Scenes.Active.Add(Square(Green, -2, 4));
        var pane = Scenes.Active.Add(Square(Blue, -4, 4)).Get<SpriteRenderer>()!;
        pane.IsBright = true;
        // Taken before the lamp is there, as the measure for what it adds.
        var dark = (Ground: Seen(0, 1).G, Wall: Seen(2, 6).R, Far: Seen(-2, 5).G);
        Scenes.Active.Add(new SceneObject("Lamp") { Transform = { LocalPosition = new Vector3(0, 1, 0) }, Components = { new Light { OuterRadius = 3 } } });
        Assert.True(Seen(0, 1).G > dark.Ground + 0.5f);
        Assert.InRange(Seen(0, 1 + 2.9f).G, dark.Ground - 0.01f, dark.Ground + 0.1f);
        // The height of 6 is 5 above the lamp, beyond its radius, yet the wall is lit there
        // because it stands level with the lamp. The side at 1.7 is nearer than the one at 3.3 and
        // must be brighter.
        Assert.True(Seen(1.7f, 6).R > Seen(3.3f, 6).R + 0.05f);
        Assert.True(Seen(1.7f, 6).R > dark.Wall + 0.05f);
        Assert.Equal(dark.Far, Seen(-2, 5).G);
        TestArt.Same(Blue, Seen(-4, 5));
    }

    [Theory]
    [InlineData(170, true), InlineData(60, false)]
    public void Firelight_lies_on_painted_edges_that_look_towards_it_and_leaves_ink_dark(byte grey, bool isLit)
    {
        const int side = 64;
        Scenes.Active.Add(new SceneObject("Moon") { Components = { new Light { IsGlobal = true, Color = new Color(0.2f, 0.2f, 0.3f) } } });
        Scenes.Active.Add(new SceneObject("Fire") { Components = { new Light { OuterRadius = 8 } } });
        var house = Scenes.Active.Add(Square(Color.White, 3));
        var sprite = house.Get<SpriteRenderer>()!.Sprite!;
        // a quarter of the picture smaller than that on all sides
        var texture = new Texture(side, side);
        // The grey fills the middle half of the texture in both directions, 32 * 32 = 1024 pixels.
        // On the house, which covers 2 to 4, that is x from 2.5 to 3.5, so the looks at 2.56 and
        // 3.44 fall just inside its left and right edges.
        texture.Update(side / 4, side / 4, side / 2, side / 2, [.. Enumerable.Repeat<byte[]>([grey, grey, grey, 255], side * side / 4).SelectMany(static pixel => pixel)]);
        house.Get<SpriteRenderer>()!.Sprite = new Sprite { Name = "House", Texture = texture, Uv = sprite.Uv, Size = sprite.Size, Pivot = sprite.Pivot };
        var (near, middle, far) = (Seen(2.56f, 1), Seen(3, 1), Seen(3.44f, 1));
        // The fire burns at x = 0, to the left. The near edge of the lighter grey must be brighter
        // than its middle and more red than blue, while the dark grey must fail at least one of
        // these.
        Assert.Equal(isLit, near.R > middle.R + 0.1f && near.R > near.B + 0.1f);
        Assert.True(far.R < middle.R + 0.05f);
    }

    [Fact]
    public void People_throw_shadows_away_from_the_sun_by_day_and_from_the_nearest_lamp_by_night()
    {
        using var folder = new TempFolder();
        TestArt.WriteSheet(folder.Path);
        // Set before the figure is made, because its plain skin takes Material/Wood from this
        // folder.
        Sprites.Folder = folder.Path;
        Rigs.Add(new RigData("Walker", [new("Root", null, 0, 0)], [new("Shadow", "Root", null), new("Body", "Root", "Body")], [new("plain", [new("Body", "Body", "Material/Wood")])], []));
        Scenes.Active.Add(Square(Color.White, 0, -4, order: -1)).Transform.LocalScale = new Vector3(6, 5, 1);
        var sky = new Light { IsGlobal = true, OuterRadius = 60 };
        Scenes.Active.Add(new SceneObject("Sky") { Components = { sky } });
        // The ground without the figure, to the right and a little below for the shadow of the
        // sun, and to the left where none may fall.
        var empty = (Right: Seen(2.6f, -0.4f).G, Left: Seen(-1.9f, 0).G);
        Scenes.Active.Add(new SceneObject("Walker") { Transform = { LocalScale = new Vector3(8, 8, 1) }, Components = { new Figure("Walker") } });
        Assert.True(Seen(2.6f, -0.4f).G < empty.Right - 0.1f);
        Assert.Equal(empty.Left, Seen(-1.9f, 0).G, 0.02f);

        sky.Color = new Color(0.2f, 0.2f, 0.3f);
        var lamp = Scenes.Active.Add(new SceneObject("Lamp") { Transform = { LocalPosition = new Vector3(1.5f, 0, 0) }, Components = { new Light { OuterRadius = 6 } } });
        // The lamp stands to the right, so the place on the left lies in the figure's shadow; with
        // the lamp moved over to the left it must be clearly brighter.
        var shaded = Seen(-1.4f, 0).G;
        lamp.Transform.LocalPosition = new Vector3(-1.5f, 0, 0);
        Assert.True(Seen(-1.4f, 0).G > shaded + 0.2f);
    }

    [Fact]
    public void What_stands_throws_a_longer_shadow_the_lower_the_sun_is()
    {
        Scenes.Active.Add(Square(Color.White, 0, -4, order: -1)).Transform.LocalScale = new Vector3(6, 5, 1);
        var sky = new Light { IsGlobal = true, OuterRadius = 60, Sunfall = new(0.5f, -0.3f) };
        Scenes.Active.Add(new SceneObject("Sky") { Components = { sky } });
        var house = Square(Red, 0, 1);
        house.Get<SpriteRenderer>()!.Height = 0;
        Scenes.Active.Add(house);
        // The results fit a shadow that shifts by Sunfall for each unit of height. The house is 2
        // high, so at first its shadow ends 0.6 below its foot at 1 and misses (2, 0.2). With (2,
        // -0.8) it reaches down to -0.6 and covers that place.
        var (under, far) = (Seen(0.5f, 0.7f).R, Seen(2, 0.2f).R);
        sky.Sunfall = new(2, -0.8f);
        Assert.True(Seen(2, 0.2f).R < far - 0.2f);

        // With Height at 3 the sun is unchanged, but this place is as bright again as before the
        // sun sank.
        house.Get<SpriteRenderer>()!.Height = 3;
        Assert.Equal(far, Seen(2, 0.2f).R, 0.02f);
        house.Active = false;
        Assert.True(Seen(0.5f, 0.7f).R > under + 0.2f);
    }

    [Fact]
    public void The_low_sun_lies_on_its_side_of_the_land()
    {
        Scenes.Active.Add(Square(Color.White, 0, 0, order: -1)).Transform.LocalScale = new Vector3(12, 6, 1);
        var sky = new Light { IsGlobal = true, Color = new Color(0.4f, 0.4f, 0.8f) };
        Scenes.Active.Add(new SceneObject("Sky") { Components = { sky } });
        var night = Seen(0, 1);
        // The light comes from x = -30, so the looks at -3 and 3 are 27 and 33 away. Both must
        // gain red, the nearer one more.
        sky.LowSun = (new(-30, 0), 39, new Color(1, 0.5f, 0.2f, 0.8f));
        Assert.True(Seen(-3, 1).R > Seen(3, 1).R + 0.05f);
        Assert.True(Seen(3, 1).R > night.R);
        sky.LowSun = default;
        TestArt.Same(night, Seen(0, 1));
    }

    [Fact]
    public void The_evening_sun_warms_one_side_of_a_house_and_leaves_the_other_blue()
    {
        Scenes.Active.Add(Square(Color.White));
        var sky = new Light { IsGlobal = true, Color = new Color(0.7f, 0.75f, 0.95f) };
        Scenes.Active.Add(new SceneObject("Sky") { Components = { sky } });
        // Red less blue: above zero is warm, below is bluish. The sky alone gives about 0.7 - 0.95
        // = -0.25.
        float Warmth(float x) => Seen(x, 1).R - Seen(x, 1).B;
        Assert.Equal(Warmth(-0.9f), Warmth(0.9f), 0.15f);
        sky.LowSun = (new(-20, 0), 48, new Color(1, 0.8f, 0.7f, 0.9f));
        Assert.True(Warmth(-0.9f) > 0.2f);
        Assert.True(Warmth(0.9f) < -0.1f);

        // far from it the evening has come
        sky.LowSun = sky.LowSun with { At = new(-46, 0) };
        Assert.True(Warmth(-0.9f) < 0);
    }

    [Fact]
    public void Whoever_is_drawn_on_a_picture_stays_bright_at_night_also_where_something_shines_on_it()
    {
        Scenes.Active.Add(new SceneObject("Moon") { Components = { new Light { IsGlobal = true, Color = new Color(0.2f, 0.2f, 0.2f) } } });
        var anglers = Scenes.Active.Add(Square(Color.White));
        var still = Seen(0, 1);
        anglers.Get<SpriteRenderer>()!.HasFace = true;
        var seen = Seen(0, 1);
        Assert.True(seen.G > still.G + 0.05f);
        // Standing in a group must not change how bright the picture is.
        anglers.With(new SortingGroup());
        TestArt.Same(seen, Seen(0, 1));
    }

    [Fact]
    public void The_camera_leads_from_world_to_screen_and_back()
    {
        var camera = new Camera { Size = 6 };
        Scenes.Active.Add(new SceneObject("Camera") { Transform = { LocalPosition = new Vector3(10, 5, -9) }, Components = { camera } });
        Assert.Same(camera, Camera.Main);
        // Size is half the height seen: 5 + 6 = 11 is the upper edge at 1920. Half the width is 6
        // * 1080 / 1920 = 3.375, so the area ends at x = 13.375; a rectangle from 13 is seen, one
        // from 14 is not.
        Assert.Equal(new Vector2(540, 960), camera.WorldToScreen(new Vector2(10, 5)));
        Assert.Equal(new Vector2(540, 1920), camera.WorldToScreen(new Vector2(10, 11)));
        Assert.Equal(new Vector2(10, 11), camera.ScreenToWorld(new Vector2(540, 1920)));
        Assert.Equal(new Vector2(1, 0.5f), camera.WorldToViewport(new Vector2(10 + 6 * Camera.Aspect, 5)));
        Assert.Equal(new Rect(10 - 3.375f, -1, 6.75f, 12), camera.VisibleArea);
        Assert.True(camera.Sees(new Rect(13, 0, 2, 2)));
        Assert.False(camera.Sees(new Rect(14, 0, 2, 2)));
        camera.Enabled = false;
        Assert.Null(Camera.Main);
    }

    [Fact]
    public void One_thing_that_fails_to_draw_is_reported_once_and_leaves_the_others_alone()
    {
        var lines = new List<LogLine>();
        using var heard = Log.Listen(lines.Add);
        // The order of -1 draws it before the red square, so what it leaves behind in the painter
        // could spoil that one.
        Scenes.Active.Add(new SceneObject("Broken") { Components = { new Broken { Order = -1 } } });
        Scenes.Active.Add(Square(Red));
        TestArt.Same(Red, Seen(0, 1));
        TestArt.Same(Red, Seen(0, 1));
        Assert.Contains("Broken", Assert.Single(lines).Text);
    }

    [Fact]
    public void Particles_come_live_their_time_and_end()
    {
        var puff = new Particles { Emitter = new Emitter { Burst = 3, Rate = 10, Lasts = 0.5f, Life = 1, Speed = 80, StaysBehind = true } };
        var o = Scenes.Active.Add(new SceneObject("Puff") { Components = { puff } });
        // New particles come for 0.5 seconds and live for 1, which makes 1.5 in all. After 0.7
        // seconds there are the 3 of the burst and up to 0.5 * 10 = 5 more, none of them old
        // enough to go.
        Assert.Equal((3, 1.5f), (puff.Count, puff.Duration));
        GameHost.Run(_loop, 0.7);
        Assert.InRange(puff.Count, 7, 8);
        var before = puff.Bounds.Center;
        // StaysBehind leaves living particles where they are, so their bounds may move by no more
        // than a frame's flight, although the object jumps 100 away.
        o.Transform.Position = new Vector3(100, 0, 0);
        GameHost.Run(_loop, 1 / 60.0);
        Assert.InRange(Vector2.Distance(before, puff.Bounds.Center), 0, 0.2f);
        GameHost.Run(_loop, 1);
        Assert.False(puff.IsPlaying);
        puff.Play();
        puff.Clear();
        Assert.Equal(0, puff.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Smoke_is_seen_only_with_what_it_rises_from(bool hasSource)
    {
        var smoke = new Particles { Emitter = new Emitter { Burst = 1, Life = 9, Speed = 160, Size = 200, HasSource = hasSource } };
        var chimney = Scenes.Active.Add(new SceneObject("Chimney") { Components = { smoke } });
        GameHost.Run(_loop, 1);
        Assert.InRange(Seen(0, 2).R, 0.5f, 1);
        // The smoke has risen 160 / 80 = 2 in a second and moves along with its object. The
        // chimney is now below the lower edge at -12, while the smoke at -10.6 is still on the
        // screen, so HasSource alone decides whether it is seen.
        chimney.Transform.Position = new Vector3(0, -12.6f, 0);
        Assert.Equal(hasSource, Seen(0, -10.6f).R < 0.1f);
    }

    /// <summary>
    /// Throws halfway through drawing, with a clear tint and an empty clip still set. Unless the
    /// painter is put back in order, whatever is drawn next stays invisible.
    /// </summary>
    sealed class Broken : WorldGraphic
    {
        /// <summary>
        /// Larger than the screen on all sides, so that it counts as in sight and is drawn.
        /// </summary>
        protected override Rect Reach => new(-100, -100, 200, 200);

        protected override void Draw(Painter painter)
        {
            painter.Tint = Color.Clear;
            painter.BeginClip(default);
            throw new InvalidOperationException("meant");
        }
    }
}
