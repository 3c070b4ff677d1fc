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

    public static void Begin()
    {
        var lessons = TutorialManager.Instance;
        if (lessons.Save.CurTut != Lesson.FirstBattle) return;
        Protect(Ours, true);
        Protect(Theirs, true);
        foreach (var agent in BaseGameScene.Instance?.TeamManager.GetTeam(Theirs).Allies ?? [])
            if (agent.StatEngine.HasStat(Stat.FirstTimeCoolDown)) agent.StatEngine.AddModifier(Stat.FirstTimeCoolDown, new StatModifier(Courtesy, StatModType.Flat, nameof(FirstFight)), nameof(FirstFight));
        lessons.RegisterNext(Lesson.FirstBattle, SkillStep, static () =>
        {
            Protect(Theirs, false);
            Weaken();
            Time.Scale = 1;
        });
    }

    /// <summary>The first skill of all decides the fight: a few more blows, and it is won.</summary>
    static void Weaken()
    {
        foreach (var agent in BaseGameScene.Instance?.TeamManager.GetTeam(Theirs).Allies ?? [])
            if (agent != null) agent.HealthEngine.CurrentHealth = Math.Min(agent.HealthEngine.CurrentHealth, agent.HealthEngine.MaxHealth * LeftBySkill);
    }

    static void Protect(int side, bool isSafe)
    {
        foreach (var agent in BaseGameScene.Instance?.TeamManager.GetTeam(side).Allies ?? [])
            if (agent != null && !agent.HasTag(Tagger.Troop)) agent.HealthEngine.DenyDeath = isSafe;
    }
}
