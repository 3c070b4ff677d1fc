/*
 * Opens the hero collection from the village once a hero whose job is not Garden has been
 * collected; until then a tap brings only a toast. Appear shows the button and then checks the
 * unlocking, at the start and again whenever something it depends on changes. The announcement is
 * queued on unlocking, found on a tap and ended with the button.
 */
namespace Brindlemoor.Game;

/// <summary>Leads to the heroes. It appears in the village where the first of them waits, and opens when he has come.</summary>
public sealed class UIButtonHeroNormal : UIButtonUnlockFeature
{
    const int FirstMap = 1;

    SOHero _heroes = null!;
    Event<int> _evtCollectHero = null!;
    readonly Announcement _announcement;

    public UIButtonHeroNormal() => _announcement = new(this, "HEROES", FeatureUnlockType.Heroes);

    public override void OnClick()
    {
        if (IsUnlock)
        {
            _announcement.Find();
            GameScene.Instance?.Show<UIHeroCollectionNormal>();
            // UIHeroCard.OnClick passes 3 for the same lesson, so the two numbers must stay in
            // step.
            TutorialManager.Instance.Next(Lesson.MeetAFriend, 1);
        }
        else GameScene.Instance?.View<UIToast>()?.ShowI2("NewFeature/Unlock the first Hero");
    }

    /// <summary>
    /// On map 0 a collected hero who is no gardener takes the place of the map, but HeroesOpen must
    /// be in the save either way.
    /// </summary>
    public override bool ConditionPreUnlock() =>
        Features.IsBuilt(Feature.Heroes) && (DataManager.Save.MapNormal.Id >= FirstMap || ConditionUnlock()) && TutorialManager.Instance.Save.Has(Lesson.HeroesOpen);

    /// <summary>Whoever has met the first hero wants to see him again, and pieces of others soon follow.</summary>
    public override bool ConditionUnlock() => _heroes.CollectedHeroes.Any(id => _heroes.Get(id)!.HeroEntity!.Job != Job.Garden);

    protected override void OnStarted()
    {
        base.OnStarted();
        // ConditionPreUnlock asks for this lesson, so its end has to call Appear again.
        TutorialManager.Instance.RegisterComplete(Lesson.HeroesOpen, Appear).RegisterInit(Lesson.MeetAFriend, () => game.tutorial.Manager.UI?.PointAt(Object));
        Appear();
        Lasting.Hear(_evtCollectHero, Appear);
    }

    /// <summary>
    /// True once the save lists Heroes; IgnoreConditionUnlock then no longer depends on who is
    /// collected.
    /// </summary>
    protected override bool IsNewFeature() => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Heroes);
    protected override bool IgnoreConditionUnlock() => Features.IsBuilt(Feature.Heroes) && IsNewFeature();
    protected override void OnUnlock() => _announcement.Queue();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _announcement.End();
    }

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
        // The button keeps the same lock that is hung on its object below.
        var button = new UIButtonHeroNormal { _objComingSoon = Ui.Still("Sign/Lock").Size(48, 48).At(Align.UpperRight, 4, 4) };
        Kit.Side(button, "FeatureUnlockIcon/HEROES", "Menu/HEROES").Object.With(button._objComingSoon).Badged(Badges.Heroes);
        return button;
    }
}
