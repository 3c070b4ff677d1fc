namespace Brindlemoor.Game;

/// <summary>One of the Cold Court, as large as a house: whoever spoils the newcomer's trade. What is made of cold comes out of the moon, and there is less to it than one thinks. Beasts come running, and run away.</summary>
sealed class GreatRival
{
    float Away => _set.Side + 500;
    const float Tall = 1090, Far = 0.1f, Horizon = 250, Foot = 70, FleeSeconds = 0.7f;
    /// <summary>How long it suffers, and from when on it is gone.</summary>
    internal const float Suffers = 0.35f, Ends = Suffers + 1.1f;
    /// <summary>How large whoever was in there is, and when one sees him.</summary>
    const float Inside = 0.3f, Shows = 0.45f;
    static readonly Color Unlit = Color.Hex("#1C2568"), Frost = Color.Hex("#BDEBFF"), Ice = Color.Hex("#A6DCFF");

    static readonly Emitter Snow = new()
    {
        Pictures = ["Effect/Smoke", "Place/Clump"], Burst = 70, Life = new(0.6f, 1.3f), Area = new(620, 900), Direction = new(0, 360), Speed = new(200, 1200),
        Pull = new(0, -1500), Size = new(50, 170), Spin = new(-300, 300),
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)), Most = 80,
    };

    /// <summary>Who meets a beast.</summary>
    const int Hunted = 25;

    /// <summary>It was hungry, and isn't made of cold.</summary>
    internal bool IsBeast { get; }
    readonly RevealSet _set;
    readonly SceneObject _place;
    readonly FigureGraphic _figure;
    readonly float _x;

    /// <param name="x">Where it comes to stand.</param>
    public GreatRival(RevealSet set, float x)
    {
        (_set, _x, IsBeast) = (set, x, set.Hero == Hunted);
        _figure = new FigureGraphic($"Rival/{set.Hero}") { TakesTaps = false, IsRealTime = true, Animation = IsBeast ? "Run" : "Walk" };
        _figure.Skeleton.Scale = new Vector2(Tall / _figure.Skeleton.Height);
        _figure.Skeleton.FlipX = true;
        _place = RevealSet.Point("Rival").With(_figure);
        set.Behind.Children.Add(_place);
        Near(0);
        Tint(0);
    }

    /// <summary>How much of its way it has come.</summary>
    public void Near(float way)
    {
        if (IsBeast) _place.Rect.AnchoredPosition = new(float.Lerp(_x - Away, _x, MathF.Sqrt(way)), Foot);
        else (_place.Rect.AnchoredPosition, _place.Transform.LocalScale) = (new(_x * way, float.Lerp(Horizon, Foot, way)), new Vector3(float.Lerp(Far, 1, way)));
    }

    /// <summary>From the shape before the moon to its own colours.</summary>
    public void Tint(float light) =>
        (_figure.Color, _figure.Effect) = (IsBeast ? Color.White : Color.Lerp(Color.White, Ice, light), Effect.None with { Flash = Color.Lerp(Unlit, Frost, light),
            FlashAmount = 1 - light * (IsBeast ? 1 : 0.88f) });

    /// <summary>It isn't here to talk.</summary>
    public void Threaten()
    {
        _figure.Skeleton.Play(0, "Attack", false, 0.1f);
        _figure.Skeleton.Queue(0, "Idle", true);
    }

    public void Hide() => _place.Active = false;

    public void Suffer()
    {
        Tint(1);
        _figure.Skeleton.Play(0, "Hit", true, 0.1f);
        _figure.Skeleton.Play(1, "Gasp", true, 0);
    }

    public void Leave()
    {
        if (IsBeast)
        {
            _figure.Skeleton.FlipX = false;
            _figure.Animation = "Run";
            _place.Rect.TweenAnchoredX(_x - Away, FleeSeconds).SetEase(Ease.InQuad).SetRealTime();
            Sound.Play("Squeal");
            return;
        }
        _place.Active = false;
        _set.ThrowFar(Snow, 560, _x);
        _figure.Skeleton.Play(0, "Idle", true, 0);
        _figure.Skeleton.Scale *= Inside;
        (_figure.Color, _figure.Effect) = (Color.White, Effect.None);
        _place.Rect.AnchoredPosition = new(_x - 130, 0);
        Tweens.Sequence(_set.Land).InsertCall(Shows, () =>
            {
                _place.Active = true;
                _place.Transform.TweenShake(new(9, 2), 1, 14).SetRealTime();
                Sound.Play("Chirp");
            })
            .SetRealTime();
        Sound.Play("Ice");
        Sound.Play("Stone");
    }
}
