namespace Brindlemoor.Game;

/// <summary>A hero's figure on a screen, in any outfit. Who isn't there yet stands in the dark.</summary>
public sealed class UIHero : MonoEntity
{
    static readonly Color InActive = new(0.4f, 0.4f, 0.4f);

    internal FigureGraphic _figure = null!;

    public FigureGraphic Figure => _figure;
    public int Id { get; private set; }
    /// <summary>How high above his feet he speaks: a little above his neck.</summary>
    public float Mouth => 1.2f * _figure.Skeleton.BoneMatrix(_figure.Skeleton.FindBone("Head")).Translation.Y;

    /// <summary>Puts another hero here, in his own clothes.</summary>
    public void Load(int heroId)
    {
        Id = heroId;
        var scale = _figure.Skeleton.Scale;
        _figure.Load($"Stage/{heroId}");
        _figure.Skeleton.Scale = scale;
        _figure.Animation = "Idle";
    }

    /// <summary>The same as he goes to fights: in the outfit that he has on, and with his gear.</summary>
    public void LoadDressed(int heroId)
    {
        Load(heroId);
        if (Assets.Get<SOSkinHeroData>().GetAnimNameCurrentSkinHero(heroId, out var outfit)) SetSkin(outfit);
        WornGear.Show(_figure.Skeleton, heroId);
    }

    /// <summary>Lets him do it, as large as there is room above his feet and from side to side.</summary>
    /// <param name="below">Whoever would reach further below his feet steps back.</param>
    public void Fit(string does, float largest, float high, float wide, bool isCentred = true, float below = float.PositiveInfinity)
    {
        var area = _figure.Skeleton.AreaIn(does);
        var scale = MathF.Min(MathF.Min(largest, wide / area.Width), MathF.Min(high / area.Top, (high + below) / area.Height));
        _figure.Skeleton.Scale = new Vector2(scale);
        Object.Rect.AnchoredPosition = new(isCentred ? -(area.X + area.Width / 2) * scale : 0, float.IsFinite(below) ? MathF.Max(0, -area.Y * scale - below) : Object.Rect.AnchoredPosition.Y);
        // Whoever is still glad of something goes on by himself.
        if (_figure.Skeleton.Current is not { IsLoop: false, IsComplete: false }) _figure.Animation = does;
    }

    public void SetSkin(string key) => _figure.Skin = key;
    public void SetActive(bool active) => _figure.Color = active ? Color.White : InActive;
    public void SetLock(bool locked) => SetActive(!locked);

    /// <summary>The object's place is where he stands; he is so many times as large as in the village.</summary>
    internal static SceneObject Build(out UIHero hero, float scale)
    {
        var figure = new FigureGraphic("Stage/0") { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(scale);
        hero = new UIHero { _figure = figure };
        return new SceneObject("Figure").Size(10, 10).With(figure, hero);
    }
}
