/*
 * Turns an agent into the player's hero by wiping his stats and building them again from saved
 * level and star, skill values, gear and skin. Subclasses hand SetStatHero to whatever sends the
 * fighter, and may run it again on one already standing. From Enter on, the place also listens for
 * the skill event and casts for its own hero.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>A place for one of the player's heroes, who comes as strong as he is now, with his outfit and his gear.</summary>
public abstract class HeroLocation : BaseLocation
{
    /// <summary>
    /// Followers in LocationPlayer are filled from this same list, so a stat added here must have a
    /// value for them too.
    /// </summary>
    protected static readonly string[] Grown = [Stat.MaxHp, Stat.Damage, Stat.MoveSpeed, Stat.AttackRange, Stat.AttackSpeed];

    /// <summary>What is seen of the place while nobody stands there.</summary>
    internal SpriteRenderer _background = null!;

    SOGearBattleStat _soGearBattleStat = null!;
    SOBattlePlayerStat _soBattlePlayerStat = null!;
    SOSkinHeroBonus _soSkinHeroBonus = null!;
    SOSkinHeroData _skinHero = null!;
    [Asset("evtActiveSkill")] Event<int> _eventActiveSkill = null!;

    public override int HumanTeamID => 0;
    public Agent? PlayerAgent => HumanAgent;

    protected static HeroesNormalSave Heroes => DataManager.Save.HeroNormal;

    public override void Enter()
    {
        base.Enter();
        Hear(_eventActiveSkill, ActiveSkill);
    }

    /// <summary>
    /// SetStatHero indexes both tables by id without checking, so a hero missing from either must
    /// be turned away before he is called.
    /// </summary>
    protected static bool CanFight(int hero) => DataManager.Base.HeroBattle.Dictionary.ContainsKey(hero) && Heroes.Dictionary.ContainsKey(hero);

    protected virtual void SetStatHero(Agent agent)
    {
        var id = agent.Identifier.Id;
        var stats = agent.StatEngine;
        // Without clearing both, a second run after an upgrade would stack gear and skin bonuses
        // on the old ones.
        stats.ClearModifiers();
        stats.Clear();
        if (_skinHero.GetAnimNameCurrentSkinHero(id, out var skin)) agent.AnimationEngine.SetSkin(skin);
        if (BaseGameScene.IsSeen && agent.AnimationEngine is SkeletalAnimation figure) WornGear.Show(figure.Skeleton, id);
        var save = Heroes.Dictionary[id];
        var hero = new PlayerStatData { HeroID = id, Level = save.Level, Star = save.Star };
        foreach (var stat in Grown) SetStat(agent, stat, _soBattlePlayerStat.GetStatUpgrade(stat, hero));
        SetStat(agent, Stat.SkillDamage, BattleStatUtils.GetHeroSkillStatValue(Stat.SkillDamage, id, 0));
        // The first time he has waited a while already.
        SetStat(agent, Stat.CoolDownSkill, BattleStatUtils.GetHeroSkillStatValue(Stat.CoolDownSkill, id, 0) - DataManager.Base.HeroBattle.Dictionary[id].SkillCooldownDelay);
        SetBaseStats(agent);
        _soGearBattleStat.AddStatModifierGear(agent, id);
        AddModifierSkinBonus(agent, id);
    }

    void AddModifierSkinBonus(Agent agent, int hero)
    {
        // Without a current skin, or a battle bonus for it, his stats stay as they are.
        if (!DataManager.Save.SkinHero.GetCurrentSkinHero(hero, out var worn) || !_soSkinHeroBonus.GetSkinBonusBattle(hero, worn, out var skin)) return;
        agent.StatEngine.AddModifier(skin.BonusBattle!.StatType, _soSkinHeroBonus.ApplyStatModifierBonus(skin.StatModifier!), skin);
    }

    /// <summary>The player sends him.</summary>
    protected virtual void ActiveSkill(int hero)
    {
        // The event carries only a hero id, so an empty place or one with another hero ignores it.
        if (HumanAgent is { } mine && mine.Identifier.Id == hero) mine.SkillCaster.CastSkillById(0);
    }
}
