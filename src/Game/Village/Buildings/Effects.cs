namespace Brindlemoor.Game;

/// <summary>Short effects about buildings. They return to the pool by themselves.</summary>
static class Effects
{
    static readonly Color Gold = Color.Hex("#FFC43D");

    static readonly Emitter Puff = new()
    {
        Pictures = ["Effect/Puff"], Burst = 10, Life = new(0.5f, 0.9f), Area = new(220, 60), Direction = new(20, 160), Speed = new(60, 150), Size = new(60, 110), Growth = 1.5f,
        Colors = new((0, Color.White), (1, Color.Clear)), Most = 10,
    };
    static readonly Emitter Stars = new()
    {
        Pictures = ["Effect/Star"], Burst = 8, Life = new(0.5f, 0.9f), Area = new(160, 40), Direction = new(60, 120), Speed = new(160, 320), Pull = new(0, -300),
        Size = new(22, 38), Spin = new(-200, 200),
        // They have to be seen on snow.
        Colors = new((0, Gold), (0.7f, Gold), (1, Gold.WithAlpha(0))), Most = 8,
    };

    /// <summary>Snow that a new building throws up, and a ring that runs out over the ground.</summary>
    static readonly Emitter Snowburst = Puff with { Burst = 22, Most = 22, Area = new(330, 90), Speed = new(110, 260), Size = new(80, 160), Life = new(0.6f, 1.1f) };
    static readonly Emitter Ring = new()
    {
        Pictures = ["Effect/Ring"], Burst = 1, Life = new(0.7f, 0.7f), Size = new(230, 230), Growth = 2.6f, Colors = new((0, Gold), (0.4f, Gold.WithAlpha(0.7f)), (1, Gold.WithAlpha(0))), Most = 1,
    };

    static readonly Vector3 Pressed = new(1.09f, 0.88f, 1), Low = new(1.16f, 0.35f, 1), Buried = new(0.9f, 0.01f, 1);

    /// <summary>A building was finished, a machine got better, a place to work opened.</summary>
    public static readonly Template
        Built = Short("Built", Ring, Snowburst, Stars with { Burst = 26, Most = 26, Area = new(280, 90), Speed = new(320, 680), Size = new(30, 64), Pull = new(0, -520), Life = new(0.7f, 1.15f) }),
        Improved = Short("Improved", Stars with { Burst = 14, Most = 14, Area = new(220, 60), Speed = new(220, 460), Size = new(30, 56) }),
        Breath = Short("Breath", Puff with { Burst = 4, Most = 4, Area = new(8, 4), Direction = new(60, 120), Speed = new(20, 46), Size = new(14, 24), Growth = 2.2f,
            Life = new(0.7f, 1.1f), Colors = new((0, Color.White.WithAlpha(0.8f)), (1, Color.White.WithAlpha(0))) }),
        Word = Short("Word", Puff with { Burst = 2, Most = 2, Area = new(5, 3), Direction = new(60, 120), Speed = new(12, 26), Size = new(8, 12), Growth = 2,
            Life = new(0.6f, 0.9f), Colors = new((0, Color.White.WithAlpha(0.45f)), (1, Color.White.WithAlpha(0))) }),
        Opened = Short("Opened", Stars with { Burst = 4, Area = new(30, 10) });

    /// <summary>A house doesn't build itself. At the furnace nobody stands before its fire.</summary>
    public static readonly Template Builders = Builds("Builders", new(-0.85f, -0.9f), new(1.6f, -0.7f)), FurnaceBuilders = Builds("FurnaceBuilders", new(-2.5f, -0.5f), new(2.8f, 0));

    static Template Builds(string name, Vector2 hammer, Vector2 saw) =>
        new($"Construction/{name}", () => new SceneObject(name).With(new Crew()).With(Builder("Hammer", hammer, -1), Builder("Saw", saw, 1)));

    static SceneObject Builder(string does, Vector2 at, int side) =>
        new("Builder") { Layer = Layers.Actor, Transform = { LocalPosition = at.At(0), LocalScale = new(side, 1, 1) }, Components = { new Figure("Worker/0") { Animation = does } } };

    /// <summary>Says that something can be built here; it turns green when that can be begun.</summary>
    public static readonly Template<LockReview> Price = new("Construction/Price", () =>
    {
        SceneObject Part(string picture, int order, float height, float size, Color color) => new(picture)
            { Transform = { LocalPosition = new(0, height, 0), LocalScale = new(size, size, 1) },
                Components = { new SpriteRenderer { Sprite = Sprites.Find(picture), Color = color, Order = order } } };
        var review = new LockReview { objNotice = Part("Kit/Bubble_Green", 2, 0.8f, 1.1f, Color.White).With(Part("Sign/Build", 3, 0.09f, 0.8f, Color.White)) };
        review._waits = new SceneObject("Waits").With(Part("Kit/Bubble", 0, 0.8f, 1.1f, Color.White), Part("Material/Wood", 1, 0.9f, 0.5f, Color.White).Keep(out review._lacks));
        return new SceneObject("Price")
        {
            Layer = Layers.Press,
            Components =
            {
                new SortingGroup { Glows = true }, review, new ScaleMotion { check = CheckType.Forever, start = new(0.95f, 0.95f, 1), duration = 0.8f },
                // Beside a bar it stands away from its plot, and a tap on it still means that.
                new SignBesideBars(), new BoxCollider { Offset = new(0, 0.85f), Size = new(1, 1.2f) },
            },
            Children = { review._waits, review.objNotice },
        };
    });

    /// <summary>Light on the ground behind what has just been finished: before it, it would hide it.</summary>
    public static readonly Template Glory = new("Effect/Glory", static () =>
    {
        var light = new SpriteRenderer { Sprite = Sprites.Find("Kit/Shine"), Size = new(13, 13), Color = Gold, Order = -198, IsBright = true };
        return new SceneObject("Glory") { Transform = { LocalPosition = new(0, 1, 0) } }.With(light, new Glow { _light = light },
            new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = Glow.Seconds });
    });

    /// <summary>Comes, turns slowly and goes.</summary>
    sealed class Glow : MonoEntity
    {
        internal const float Seconds = 3;
        const float Fade = 0.4f;

        internal SpriteRenderer _light = null!;

        protected override void OnEnabled()
        {
            base.OnEnabled();
            _light.Color = Gold.WithAlpha(0);
            _light.TweenAlpha(0.8f, Fade);
            _light.TweenAlpha(0, Fade).SetDelay(Seconds - Fade);
            Transform.TweenTurnBy(50, Seconds).SetEase(Ease.Linear);
        }
    }

    /// <summary>What stood there sinks into a cloud of snow, and only then the new one springs out of it.</summary>
    public static void Replace(SceneObject body, SceneObject old)
    {
        const float seconds = 0.28f;
        var gone = new SceneObject("Gone") { Transform = { LocalScale = old.Transform.LocalScale },
            Components = { new SortingGroup(), new SpriteRenderer { Sprite = old.Get<SpriteRenderer>()!.Sprite, Height = 0, Eaves = old.Get<SpriteRenderer>()!.Eaves },
                new AutoDestroyObject { _isEnableDestroy = true, _existTime = seconds } } };
        body.Parent!.With(gone);
        gone.Transform.TweenScale(old.Transform.LocalScale * Low, seconds).SetEase(Ease.InCubic);
        Spring(body, Buried, 0.75f, seconds);
    }

    /// <summary>It hops for joy.</summary>
    public static void Hop(SceneObject? body) => Spring(body, Pressed, 0.45f);

    /// <summary>It springs out of the ground.</summary>
    public static void Rise(SceneObject? body) => Spring(body, Low, 0.7f);

    static void Spring(SceneObject? body, Vector3 from, float seconds, float after = 0)
    {
        if (body is null) return;
        Tweens.Kill(body);
        body.Transform.LocalScale = from;
        body.Transform.TweenScale(Vector3.One, seconds).SetDelay(after).SetEase(Ease.OutBack);
    }

    /// <summary>No star flies over a name: it lies farther back than all of them, in world units.</summary>
    const float BehindNames = 1000;

    static Template Short(string name, params Emitter[] emitters) => new($"Effect/{name}", () => new SceneObject(name)
    {
        Transform = { LocalPosition = new(0, 0.6f, 0) },
        Components = { new SortingGroup { Glows = true, Aloft = -BehindNames }, new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = 1.2f } },
        Children = { emitters.Select(static emitter => new SceneObject("Grains") { Components = { new Particles { Emitter = emitter } } }) },
    });
}
