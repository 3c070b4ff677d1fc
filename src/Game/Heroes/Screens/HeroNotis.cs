/*
 * Tells whether a notice is due by putting a yes-or-no question to heroes. UINotiHero holds the
 * question and looks again when heroes are collected or raised, or when pieces or stars change;
 * HeroQuestions supplies the questions, with Any as the default.
 */
namespace Brindlemoor.Game;

/// <summary>Says that there is something to do for a hero: for one who is given, or for any of those who are there.</summary>
public sealed class UINotiHero : UINoti, IEntity<Hero>
{
    internal Predicate<Hero> _question = HeroQuestions.Any;
    SOHero _heroes = null!;
    Event<int> _evtCollectHero = null!, _evtLevelUpHero = null!, _evtStarUpHero = null!;
    Hero? _hero;

    public override bool HasNoti()
    {
        // Once Init has given a hero, only he is asked; until then one yes among the collected is
        // enough, and with none collected the answer is no.
        if (_hero is not null) return _question(_hero);
        foreach (var id in _heroes.CollectedHeroes)
            if (_question(_heroes.Get(id)!)) return true;
        return false;
    }

    public void Init(Hero hero)
    {
        _hero = hero;
        UpdateNoti();
    }

    public void Enter() { }
    public void Exit() { }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtCollectHero, UpdateNoti);
        Hear(_evtLevelUpHero, UpdateNoti);
        Hear(_evtStarUpHero, UpdateNoti);
        Hear(EventID.ChangeHeroFragment, UpdateNoti);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type is MaterialType.YellowStar or MaterialType.RedStar) UpdateNoti();
    }
}

/// <summary>What can be done for a hero now.</summary>
static class HeroQuestions
{
    /// <summary>
    /// Without a save the pattern fails and the answer is false, before IsLevelUpgradable is asked.
    /// </summary>
    public static bool LevelUp(Hero hero) => hero.HeroSave is { IsCollected: true, IsReachedLevelCapacity: false } && hero.IsLevelUpgradable();
    public static bool StarUp(Hero hero) => hero.HeroSave is { IsCollected: true, IsReachedStarCapacity: false } && hero.IsStarUpgradable();
    public static bool Any(Hero hero) => LevelUp(hero) || StarUp(hero);
    /// <summary>
    /// HeroEntity must be set, as its job is read first.
    /// </summary>
    public static bool AnyAtWork(Hero hero) => hero.HeroEntity!.Job != Job.Garden && Any(hero);
}
