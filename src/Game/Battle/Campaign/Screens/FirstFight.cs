using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The fight that teaches the first skill: nobody but followers falls in it before the player has cast.</summary>
static class FirstFight
{
    const int SkillStep = 5;
    const int Ours = 0, Theirs = 1;
    const float LeftBySkill = 0.3f;
    /// <summary>So much later does the enemy use his own: nobody is silenced before his first skill.</summary>
    const float Courtesy = 8;
    /// <summary>So much harder does he strike somebody who heals, until that is needed: one sees then what it is good for.</summary>
    const float Need = 5;

    public static void Begin()
    {
        var lessons = TutorialManager.Instance;
        if (lessons.Save.CurTut != Lesson.FirstBattle) return;
        Protect(Ours, true);
        Protect(Theirs, true);
        Each(Theirs, static enemy =>
        {
            // The stat tells how much of the first wait has gone by.
            if (enemy.StatEngine.HasStat(Stat.FirstTimeCoolDown)) Change(enemy, Stat.FirstTimeCoolDown, -Courtesy, StatModType.Flat, nameof(Courtesy));
            if (IsHealerSent) Change(enemy, Stat.Damage, Need, StatModType.PercentMul, nameof(Need));
        });
        lessons.RegisterNext(Lesson.FirstBattle, SkillStep, static () =>
        {
            Protect(Theirs, false);
            Each(Theirs, static enemy =>
            {
                enemy.StatEngine.RemoveModifiersFromSource(nameof(Need));
                // The first skill of all decides the fight: a few more blows, and it is won.
                enemy.HealthEngine.CurrentHealth = Math.Min(enemy.HealthEngine.CurrentHealth, enemy.HealthEngine.MaxHealth * LeftBySkill);
            });
            Time.Scale = 1;
        });
    }

    static bool IsHealerSent => DataManager.Save.BattleLocation.GetAllSelect.Exists(static place =>
        DataManager.Base.SkillShape.Get(DataManager.Base.HeroBattle.Dictionary[place.HeroId].SkillId) is { Archetype: SkillArchetype.Gift });

    static void Change(Agent agent, string stat, float value, StatModType type, string source) => agent.StatEngine.AddModifier(stat, new StatModifier(value, type, source), source);

    static void Protect(int side, bool isSafe) => Each(side, agent =>
    {
        if (!agent.HasTag(Tagger.Troop)) agent.HealthEngine.DenyDeath = isSafe;
    });

    static void Each(int side, Action<Agent> change)
    {
        foreach (var agent in BaseGameScene.Instance?.TeamManager.GetTeam(side).Allies ?? [])
            if (agent != null) change(agent);
    }
}
