namespace Brindlemoor.Game;

/// <summary>
/// Whoever comes to a new village finds it by night, whatever its clock says. When he lights the fire, the warmth has the dark to itself for a while,
/// and after it the sun comes up.
/// </summary>
public sealed class SOFirstMorning : Asset
{
    /// <summary>In the village's minutes.</summary>
    const float Night = 4.1f * 60;
    const float Dark = 2.2f, Sunrise = 5;
    /// <summary>World units a second.</summary>
    public const float Speed = 11;

    Tween? _sunrise;
    bool _isAwaited;

    /// <summary>What is left of the night, from 1 to 0.</summary>
    public float Left { get; private set; }

    /// <summary>The sun hasn't begun to rise.</summary>
    public bool IsNight => Left == 1;

    /// <summary>Whom the first fire gets up again needs nothing else.</summary>
    public static bool IsThawing => TutorialManager.AreTaught && DataManager.Save is { Map.Id: 0, Tutorial: var had } && !had.Has(Lesson.WarmHands);

    /// <summary>The hour in whose light one sees the village.</summary>
    public float Seen(float minute) => float.Lerp(minute, Night, Left);

    public void Enter()
    {
        _isAwaited = DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save is { Furnace.IsLivedIn: false } save
            && (save.Map.Id > 0 || !save.Tutorial.Has(Lesson.FirstFire));
        Left = _isAwaited ? 1 : 0;
    }

    public void Exit()
    {
        _sunrise?.Kill();
        Left = 0;
    }

    /// <param name="light">Shows the village in the light of the hour.</param>
    public void Begin(Action light)
    {
        if (!_isAwaited) return;
        _isAwaited = false;
        _sunrise = Tweens.Value(1, 0, Sunrise, left =>
        {
            Left = left;
            light();
        }).SetDelay(Dark).SetEase(Ease.InOutSine);
    }

    /// <summary>Seconds until the first warmth has come so far.</summary>
    public float Until(Vector2 place) => IsNight ? place.Length() / Speed : 0;
}

/// <summary>Somebody has left his lantern beside the cold furnace. When the fire burns, its warmth rolls over the snow.</summary>
public sealed class FirstWarmth : FurnaceFollower
{
    const float Far = 30, Flat = 0.68f;

    static readonly Emitter Embers = new()
    {
        Pictures = ["Effect/Ember", "Effect/Glow"], Burst = 90, Life = new(1.2f, 3), Area = new(120, 80), Direction = new(10, 170), Speed = new(140, 760),
        Pull = new(0, -110), Sway = 16, Size = new(9, 24), Growth = 0.3f, Most = 90,
        Colors = new((0, Color.White), (0.3f, Color.Hex("#FFE373")), (0.7f, Color.Hex("#FF8F2B")), (1, Color.Clear)),
    };

    /// <summary>Each tier brings a breath of spring: petals fly up where snow was.</summary>
    static readonly Emitter Spring = new()
    {
        Pictures = ["Place/Petal"], Burst = 46, Life = new(1.6f, 3), Area = new(620, 320), Direction = new(60, 120), Speed = new(60, 190),
        Pull = new(0, -46), Sway = 26, Size = new(16, 32), Most = 46,
        Colors = new((0, Color.Hex("#FF8CC4")), (0.7f, Color.Hex("#FFB4D8")), (1, Color.Hex("#FFB4D800"))),
    };

    SceneObject _lantern = null!;
    Particles _spring = null!;
    SpriteRenderer _flood = null!, _rim = null!;
    Particles _embers = null!;

    internal static SceneObject Build()
    {
        var warmth = new FirstWarmth
        {
            _flood = Light("Effect/Glow"), _rim = Light("Effect/Wave"), _embers = new() { Emitter = Embers, PlaysAtOnce = false, Glows = true },
            _spring = new() { Emitter = Spring, PlaysAtOnce = false, Glows = true },
            _lantern = new("Lantern") { Transform = { LocalPosition = new(-1.75f, -1.15f, 0), LocalScale = new(1.5f, 1.5f, 1) },
                Components = { new SpriteRenderer { Sprite = Sprites.Find("Intro/Lantern"), IsBright = true } } },
        };
        warmth._lantern.With(SpotLight2D.Build(1.5f, Vector2.Zero, 0.9f), SpotLight2D.Aura(new(5.6f, 3), Vector2.Zero, "#FFB850D0"),
            SpotLight2D.Halo(1.3f, Vector2.Zero),
            // all around the furnace, which everybody looks at, but so pale that the snow on it stays white
            SpotLight2D.Aura(new(11, 6), new(1.2f, 0.6f), "#FFC4A458"));
        return new SceneObject("First warmth") { Components = { warmth },
            Children = { warmth._lantern, new SceneObject("Flood") { Components = { warmth._flood } }, new SceneObject("Rim") { Components = { warmth._rim } },
                new SceneObject("Embers") { Transform = { LocalPosition = new(0, 0.8f, 0) }, Components = { warmth._embers } },
                new SceneObject("Spring") { Components = { warmth._spring } } } };
    }

    static SpriteRenderer Light(string picture) => new() { Sprite = Sprites.Find(picture), Order = -1, IsBright = true, IsApart = true, Color = Color.Clear };

    protected override void Set(FurnaceType state)
    {
        _lantern.Active = !DataManager.Save.Furnace.IsLivedIn;
        if (state == FurnaceType.Off || !FirstMorning.IsNight) return;
        Sound.Play("First_Fire");
        _embers.Play();
        Tweens.Value(0, 1, Far / SOFirstMorning.Speed, share => Roll(share, Far)).SetOwner(this);
    }

    /// <summary>The furnace has grown, and its warmth comes so far.</summary>
    internal void Spread(float far)
    {
        const float seconds = 1.8f;
        _spring.Play();
        Tweens.Value(0, 1, seconds, share => Roll(share, far)).SetEase(Ease.OutSine).SetOwner(this);
    }

    void Roll(float share, float far)
    {
        var wide = 2 * far * share;
        _flood.Size = new(wide * 1.5f, wide * 1.5f * Flat);
        _rim.Size = new(wide, wide * Flat);
        // gold over blue snow would be grey: it cools to rose on the way
        _flood.Color = Color.Lerp(Color.Hex("#FFC068"), Color.Hex("#F070B8"), share).WithAlpha(0.95f * (1 - share) * (1 - share));
        _rim.Color = Color.White.WithAlpha(MathF.Min(0.8f, 1.4f * (1 - share)));
    }
}
