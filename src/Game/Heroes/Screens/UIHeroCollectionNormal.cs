using Brindlemoor.Game;

/// <summary>All heroes: who is there, who is near and who is a promise.</summary>
public sealed partial class UIHeroCollectionNormal : UIView, IMainWindow
{
    internal UIHeroCollectMainNavigation _navigation = null!;
    internal UIHeroCollectionDirection _direction = null!;

    public UIHeroCollectMainNavigation Navigation => _navigation;
    public UIHeroCollectionDirection Direction => _direction;

    protected override void Init()
    {
        base.Init();
        _navigation.Init();
    }

    /// <summary>The data may name a page; without one the heroes are shown.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        _navigation.Enter();
        _direction.SetActive(true);
        _navigation.SetStatus(data as HeroCollectMainStatus? ?? HeroCollectMainStatus.HeroNormal);
    }

    public override void Hide()
    {
        if (IsShow) HeroQuestions.Leave();
        _navigation.Exit();
        base.Hide();
    }
}
