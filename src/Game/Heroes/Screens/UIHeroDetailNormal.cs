using Brindlemoor.Game;

/// <summary>
/// One hero on a stage. What he can do and what he could wear are views of their own below him; they come and go while this
/// one stays.
/// </summary>
public sealed partial class UIHeroDetailNormal : UIView<Hero>
{
    readonly List<UIView> _views = [];
    Event<Hero> _evtSelectHero = null!;
    Event<int> _evtCollectHero = null!;
    Event<UIView> _evtHideView = null!;
    internal SceneObject _btnClose = null!;
    /// <summary>To his outfits and gear.</summary>
    internal SceneObject _ways = null!;
    SceneObject _feet = null!, _place = null!, _who = null!, _says = null!, _counters = null!, _jar = null!, _kind = null!;
    SceneObject[] _arrows = [];
    UISkinHero _figure = null!;
    UIHeroDetailBackGround _ground = null!;
    bool _isPointing, _isLeft;

    /// <summary>The building on whose sheet he was tapped. Whoever only leaves his page finds it open again.</summary>
    internal BaseConstruction? From { get; set; }
    /// <summary>Its next tier was being looked at.</summary>
    internal bool IsFromTier { get; set; }

    public UIHeroDetailNormal() => (_isUnique, _isIncludeActive, _isEnterReloadData, Mask) = (false, true, true, MaskType.Black);

    public Hero Hero { get; private set; } = null!;

    protected override Hero Main => Hero;
    /// <summary>Neither his outfits nor his gear are looked at.</summary>
    bool IsTold => _ways.Active;

    /// <summary>The data are the hero.</summary>
    public override void Show(object? data)
    {
        if (data is not Hero { HeroEntity: not null } hero)
        {
            if (IsShow) Hide();
            return;
        }
        (Hero, From, IsFromTier, _isLeft) = (hero, null, false, false);
        base.Show(data);
        Hear(_evtSelectHero, InitHero);
        Hear(_evtCollectHero, OnHeroCollected);
        Hear(_evtHideView, OnHideView);
        ShowView<UIHeroInfoDetailItemNormal>();
        TutorialManager.Instance.RegisterNext(Lesson.WimsPlace, 4, PointAtClose);
    }

    public override void Hide()
    {
        // Each of them says that it hides, and is then forgotten.
        foreach (var view in _views.ToArray()) view.Hide();
        base.Hide();
        if (_isPointing) Manager.UI?.Clear();
        _isPointing = false;
        var lessons = TutorialManager.Instance.Init(Lesson.SecondPlace);
        // The building from which the player came lies open already.
        if (GameScene.Instance!.IsShow<UIUpgradeConstruction>()) lessons.Next(Lesson.SecondPlace, 1);
        else if (_isLeft && From is { UpgradeTier: { } sheet } && lessons.Save.CurTut == 0)
        {
            sheet.Show();
            if (IsFromTier) GameScene.Instance.View<UIUpgradeConstruction>()?.GetEngine<UIUpgradeConstructionMain>()?.UpgradeTier(false);
        }
    }

    internal void Leave()
    {
        _isLeft = true;
        HideAnimated();
    }

    /// <summary>From outfits and gear the back key leads to the hero.</summary>
    public override void Back()
    {
        if (GameScene.Instance!.IsShow<UIHeroSkinNormal>() || GameScene.Instance.IsShow<UIHeroGear>()) ShowView<UIHeroInfoDetailItemNormal>();
        else Leave();
    }

    public void InitHero(Hero hero)
    {
        Hero = hero;
        Reload();
        Arrange();
    }

    /// <summary>Opens what is told about the hero in the place of what was told before.</summary>
    public V? ShowView<V>() where V : UIView
    {
        foreach (var other in _views.ToArray())
            if (other is not V) other.Hide();
        if (GameScene.Instance?.Show<V>(Hero) is not { } view) return null;
        _ways.Active = view is UIHeroInfoDetailItemNormal;
        ShowName(view is not UIHeroGear);
        if (!_views.Contains(view)) _views.Add(view);
        Arrange();
        return view;
    }

    /// <summary>Upright a high sheet would hide the lower edge of his name: there it is smaller.</summary>
    internal void ShowName(bool hasRoom)
    {
        const float small = 0.72f, up = 14;
        var isSmall = !hasRoom && !WidePage.IsWide;
        _ground._plate.Object.At(Align.MiddleCenter, 0, isSmall ? up : 0).Transform.LocalScale = new Vector3(isSmall ? small : 1);
    }

    /// <summary>He has something else on.</summary>
    internal void ShowChange() => _figure._rise.Play();

    void PointAtClose()
    {
        _isPointing = true;
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(_btnClose).ShowHand(_btnClose, new(0, -30, 0));
    }

    void OnHeroCollected(int hero)
    {
        if (hero == Hero.HeroEntity!.Id) InitHero(Hero);
    }

    void OnHideView(UIView view) => _views.Remove(view);
}

/// <summary>What is told about the hero on the stage, below him. It follows him when the player steps on to another.</summary>
[CallbackBase]
public abstract class UIHeroDetailView : UIView<Hero>, IViewComponent
{
    protected UIHeroDetailView() =>
        (_isUnique, _isIncludeActive, _isEnterReloadData, IsPopup, IsBack, Mask) = (false, true, true, false, false, MaskType.None);

    protected Event<Hero> _evtSelectHero = null!;
    [Asset("evtSelectHeroId")] Event<int> _evtShowHero = null!;

    protected Hero Hero { get; private set; } = null!;
    protected override Hero Main => Hero;

    public override void Show(object? data)
    {
        Hero = (Hero)data!;
        base.Show(data);
        Hear(_evtSelectHero, OnSelectHero);
        _evtShowHero.Raise(Hero.HeroEntity!.Id);
    }

    protected virtual void OnSelectHero(Hero hero)
    {
        Hero = hero;
        Reload();
        _evtShowHero.Raise(hero.HeroEntity!.Id);
    }
}

/// <summary>What the hero can do, and how he becomes better.</summary>
public sealed partial class UIHeroInfoDetailItemNormal : UIHeroDetailView;
