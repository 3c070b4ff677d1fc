namespace Brindlemoor.Game.Battle;

/// <summary>How long a hero of the campaign waits for his skill, whoever casts it: a finger, his card, or nobody who looks.</summary>
static class SkillWaits
{
    /// <summary>So long the skill is on its way at least, and at most it is told.</summary>
    const float Extra = 1, Least = 1, Most = 999;

    public static float First(int hero) => BattleStatUtils.GetCoolDownSkillHero(hero) - DataManager.Base.HeroBattle.Dictionary[hero].SkillCooldownDelay;

    /// <summary>As his page promises it: raised skills are ready sooner.</summary>
    /// <param name="cooldown">That of his skill at its level.</param>
    public static float Next(Agent? hero, float cooldown) => Math.Clamp(Extra + cooldown + (hero?.StatEngine.GetModifiers(Stat.CoolDownSkill).Sum(static change => change.Value) ?? 0), Least, Most);

    /// <summary>Nothing else keeps him from it now.</summary>
    public static bool CanCast(Agent hero) => hero.SkillCaster is { Locked: false, IsBusy: false } caster && caster.GetSkillById(0) is { CanCast: true };
}
