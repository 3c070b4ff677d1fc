namespace Brindlemoor.Game.Battle;

/// <summary>The edge of the ground before those who fight. Only a wide window is so low that it needs one.</summary>
sealed class NearEdge : MonoEntity
{
    /// <summary>The middle of its picture: its edge is a little before the nearest feet.</summary>
    const float Middle = -3.95f, Overlap = 0.04f;

    internal static SceneObject Build(Sprite? strip, int order, int copies) => new SceneObject("Near").With(new NearEdge())
        .With([.. Enumerable.Range(-copies, 2 * copies + 1).Select(place => new SceneObject("Strip")
    {
        Transform = { LocalPosition = new(place * ((strip?.Size.X ?? 0) / Sprite.PixelsPerUnit - Overlap), Middle, 0) },
        Components = { new SpriteRenderer { Sprite = strip, Order = order } },
    })]);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit() => Transform.LocalScale = WidePage.IsWide ? Vector3.One : Vector3.Zero;
}

/// <summary>All that lies and stands behind those who fight. In a wide, low window it comes nearer, or the bar above would hide it.</summary>
sealed class FarEdge : MonoEntity
{
    /// <summary>How far up it stands: in an upright window clear of those who fight farthest back.</summary>
    const float Nearer = -1.35f, Farther = 0.5f;
    /// <summary>The middle of those who fight, as one sees them.</summary>
    const float Middle = -0.6f, WideMiddle = 1.75f;

    internal Transform _stage = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var (away, middle) = WidePage.IsWide ? (Nearer, WideMiddle) : (Farther, Middle);
        Transform.LocalPosition = new(0, away, 0);
        _stage.LocalPosition = new(0, middle - away, 0);
    }
}

/// <summary>Where one fights: the ground, weather and music of a land of the campaign, by its number.</summary>
public static class BattleLand
{
    /// <summary>The picture of a land goes on to both sides, further than any window shows.</summary>
    const int Copies = 2, Order = -200;
    /// <summary>The foot of what stands behind the field, and the middle of the rail before it.</summary>
    internal const float Foot = 5.9f, Rail = 6.89f;
    const float Overlap = 0.04f;

    sealed record Land(string Music, string Evening, params Emitter[] Weather)
    {
        /// <summary>Steam comes out of cracked pipes.</summary>
        public Vector2[] Leaks { get; init; } = [];
    }

    static readonly Gradient Passing = new((0, Color.Clear), (0.12f, Color.White), (0.88f, Color.White), (1, Color.Clear));

    static readonly Land[] All =
    [
        new("UnpaidPath", "#1E4A86", Emitters.Snow with { Size = new(7, 19), Most = 90 }),
        new("BailiffsBridge", "#2A2C8C", Emitters.SnowStorm with { Burst = 40, Rate = 11, Direction = new(177, 185), Speed = new(800, 1400), Size = new(5, 12), Sway = 6,
            Streak = 0.09f, Most = 50, Colors = new((0, Color.Hex("#FFFFFF60")), (1, Color.Hex("#FFFFFF60"))) }),
        new("TollgateWood", "#1C3C98", Emitters.Snow with { Size = new(7, 19), Most = 90 }),
        new("FrozenFiles", "#184C98", new Emitter { FillsView = true, Burst = 3, Rate = 0.3f, Life = new(7, 10), Direction = new(250, 290), Speed = new(50, 100),
            Sway = 46, Size = new(30, 46), Spin = new(-60, 60), Colors = Passing, Most = 4, Pictures = ["Material/Paper"] })
        {
            Leaks = [new(-5.3f, 8.1f), new(4.8f, 8.1f)],
        },
        new("IcicleRow", "#3830A8", new Emitter { FillsView = true, Burst = 24, Rate = 22, Life = new(0.7f, 1.5f), Size = new(8, 22),
            Colors = new((0, Color.Clear), (0.5f, Color.White), (1, Color.Clear)), Most = 36, Pictures = ["Effect/Spark"] }),
        new("OverduePass", "#3A34A0", Emitters.SnowStorm with { Sway = 30, Streak = 0.08f, Burst = 60, Rate = 16, Direction = new(214, 236), Speed = new(500, 1000),
            Size = new(7, 20), Growth = 1.8f, Colors = new((0, Color.Hex("#DDE6EC00")), (0.15f, Color.Hex("#D3DEE6")), (0.85f, Color.Hex("#D3DEE6")),
                (1, Color.Hex("#DDE6EC00"))),
            Most = 75 }),
        // what somebody dropped rolls past
        new("CountingHouse", "#5A2484", new Emitter { FillsView = true, Burst = 1, Rate = 0.12f, Life = new(9, 12), Direction = 180, Speed = new(120, 190),
            Size = new(30, 40), Spin = new(150, 210), Colors = Passing, Most = 2, Pictures = ["Effect/Coin"] },
            Emitters.Snow with { Size = new(7, 19), Most = 90 }),
        new("LandlordsStairs", "#1C2C9C", Emitters.Snow with { Burst = 40, Rate = 6, Direction = new(244, 256), Speed = new(240, 380), Life = new(4, 6), Most = 50 },
            Emitters.SnowStorm with { Burst = 70, Rate = 30, Direction = new(248, 254), Speed = new(900, 1300), Size = new(3, 5), Sway = 0, Streak = 0.06f,
                Colors = new((0, Color.Hex("#CFF3FFB0")), (1, Color.Hex("#CFF3FFB0"))), Most = 90 }),
    ];

    /// <summary>The land without anybody in it; (0, 0) is the middle of the field.</summary>
    public static SceneObject Build(int land)
    {
        var known = At(land);
        var (ground, rail) = (GroundOf(land), RailOf(land));
        var size = (ground?.Size ?? default) / Sprite.PixelsPerUnit;
        var stage = new SceneObject("Stage") { Components = { new SpriteRenderer { Sprite = StageOf(land), Order = Order + 1 } } };
        return new SceneObject("Land")
        {
            Children =
            {
                new SceneObject("Far").With(new FarEdge { _stage = stage.Transform }).With([stage, .. Enumerable.Range(-Copies, 2 * Copies + 1).Select(place => new SceneObject("Ground")
                {
                    // Every other one is mirrored, so that it goes on where its neighbour ends. They overlap by a hair.
                    Transform = { LocalPosition = new(place * (size.X - Overlap), 0, 0) },
                    Components = { new SpriteRenderer { Sprite = ground, FlipX = place % 2 != 0, Order = Order - Math.Abs(place) } },
                }), .. Enumerable.Range(-Copies, 2 * Copies + 1).Select(place => new SceneObject("Rail")
                {
                    Transform = { LocalPosition = new(place * (size.X - Overlap), Rail, 0) },
                    Components = { new SpriteRenderer { Sprite = rail, Order = Order + 5 } },
                }), Onlookers.Build(NumberOf(land), Foot, Order + 4),
                    .. known.Leaks.Select(leak => new SceneObject("Steam") { Transform = { LocalPosition = leak.At(0) },
                        Components = { new Particles { Emitter = Emitters.Smoke, Order = Order + 1 } } })]),
                NearEdge.Build(Sprites.Find($"BattleLand/Near{NumberOf(land)}"), Order + 1, Copies),
                known.Weather.Select(weather => new SceneObject("Weather") { Components = { new Particles { Emitter = weather, Order = Order + 6 } } }),
            },
        };
    }

    public static Sprite? GroundOf(int land) => Sprites.Find($"BattleLand/{NumberOf(land)}");
    public static Sprite? StageOf(int land) => Sprites.Find($"BattleLand/Stage{NumberOf(land)}");
    public static Sprite? RailOf(int land) => Sprites.Find($"BattleLand/Rail{NumberOf(land)}");

    /// <summary>The name of its piece of music.</summary>
    public static string Music(int land) => At(land).Music;

    /// <summary>The colour of the dark that falls on it. It is rich enough to tint snow, which would only get grey.</summary>
    public static Color Evening(int land) => Color.Hex(At(land).Evening);

    /// <summary>Who has won everything stays in the last.</summary>
    static int NumberOf(int land) => Math.Clamp(land, 0, All.Length - 1);
    static Land At(int land) => All[NumberOf(land)];
}
