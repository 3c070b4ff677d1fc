namespace Brindlemoor.Game;

/// <summary>Leads to the heroes. It appears in the village where the first of them waits, and opens when he has come.</summary>
public sealed class UIButtonHeroNormal : UIButtonUnlockFeature
{
    const int FirstMap = 1;

    SOHero _heroes = null!;
    Event<int> _evtCollectHero = null!;

    public override void OnClick()
    {
        if (IsUnlock) GameScene.Instance?.Show<UIHeroCollectionNormal>();
        else GameScene.Instance?.View<UIToast>()?.ShowI2("NewFeature/Unlock the first Hero");
    }

    public override bool ConditionPreUnlock() =>
        Features.IsBuilt(Feature.Heroes) && (DataManager.Save.MapNormal.Id >= FirstMap || ConditionUnlock()) && TutorialManager.Instance.Save.Has(Lesson.HeroesOpen);

    public override bool ConditionUnlock() => _heroes.CollectedHeroes.Any(id => _heroes.Get(id)!.HeroEntity!.Job != Job.Garden);

    protected override void OnStarted()
    {
        base.OnStarted();
        TutorialManager.Instance.RegisterComplete(Lesson.HeroesOpen, Appear);
        Appear();
        Lasting.Hear(_evtCollectHero, Appear);
    }

    protected override bool IsNewFeature() => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Heroes);
    protected override bool IgnoreConditionUnlock() => Features.IsBuilt(Feature.Heroes) && IsNewFeature();
    protected override void OnUnlock() => DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Heroes);

    void Appear()
    {
        Show();
        if (IsShow == true) CheckUnlock();
    }
}

static class HeroButtons
{
    public static UIButtonItem Normal()
    {
        var button = new UIButtonHeroNormal { _objComingSoon = Ui.Picture("Sign/Lock").Size(48, 48).Set<Image>(static image => image.TakesTaps = false).At(Align.UpperRight, 4, 4) };
        Kit.Side(button, "FeatureUnlockIcon/HEROES", "Menu/HEROES").Object.With(button._objComingSoon).Badged(Badges.Heroes);
        return button;
    }
}
