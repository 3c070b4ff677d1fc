namespace Brindlemoor.Game;

/// <summary>Shows something of a hero, and shows it anew when he rises.</summary>
[CallbackBase]
public abstract class UIHeroPart : MonoEngine<Hero>
{
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtCollectHero = null!;

    protected Hero Hero { get; private set; } = null!;
    protected HeroEntity Row => Hero.HeroEntity!;
    protected HeroSave Save => Hero.HeroSave!;
    /// <summary>He has risen while nobody saw this.</summary>
    bool _isOld;

    public override void Init(Hero hero)
    {
        Hero = hero;
        _isOld = false;
        Render();
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_evtLevelUpHero, OnChange);
        Hear(_evtStarUpHero, OnChange);
        Hear(_evtCollectHero, OnCome);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isOld) Render();
        _isOld = false;
    }

    protected abstract void Render();
    protected virtual void OnRise() => Render();

    /// <summary>What has just grown springs up, green for a moment.</summary>
    protected static void Spring(Label grown, Color usual)
    {
        var springing = grown.Get<Springing>();
        if (springing == null) springing = grown.Object.AddComponent<Springing>();
        springing.Begin(grown, usual);
    }

    void OnCome(int hero)
    {
        if (hero == Row.Id) Render();
    }

    void OnChange(int hero)
    {
        if (hero != Row.Id) return;
        // What hides itself has its own reasons, which a level may change.
        if (Object.Parent is { IsActive: false }) _isOld = true;
        else OnRise();
    }
}

/// <summary>Comes and goes with each level of a held button, so it begins anew rather than once more.</summary>
sealed class Springing : MonoEntity
{
    const float Seconds = 0.7f, Larger = 0.07f;
    static readonly Color Better = Color.Hex("#2FB344");
    Label _grown = null!;
    Color _usual;
    double? _since;

    public void Begin(Label grown, Color usual) => (_grown, _usual, _since) = (grown, usual, Time.RealNow);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_since is not { } since) return;
        var left = MathF.Max(0, 1 - (float)(Time.RealNow - since) / Seconds);
        Transform.LocalScale = new Vector3(1 + Larger * left);
        _grown.Color = Color.Lerp(_usual, Better, left);
        if (left == 0) _since = null;
    }
}

/// <summary>The same where it matters what the hero wears, or what the player looks at to see how it would suit him.</summary>
[CallbackBase]
public abstract class UIHeroSkinPart : UIHeroPart
{
    protected SOSkinHeroData _skinHero = null!;
    [Asset("evtSetSkin")] Event<int> _evtPreviewSkin = null!;

    protected int Skin { get; private set; }

    public override void Init(Hero hero)
    {
        Skin = _skinHero.GetCurrentSkinID(hero.HeroEntity!.Id, out var worn) ? worn : 0;
        base.Init(hero);
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_evtPreviewSkin, OnPreview);
    }

    void OnPreview(int skin)
    {
        Skin = skin;
        Render();
    }
}
