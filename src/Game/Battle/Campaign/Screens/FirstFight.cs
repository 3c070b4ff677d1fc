using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The fight that teaches the first skill: nobody but followers falls in it before the player has cast.</summary>
static class FirstFight
{
    const int SkillStep = 5;
    const int Ours = 0, Theirs = 1;

    public static void Begin()
    {
        var lessons = TutorialManager.Instance;
        if (lessons.Save.CurTut != Lesson.FirstBattle) return;
        Protect(Ours, true);
        Protect(Theirs, true);
        lessons.RegisterNext(Lesson.FirstBattle, SkillStep, static () =>
        {
            Protect(Theirs, false);
            Time.Scale = 1;
        });
    }

    static void Protect(int side, bool isSafe)
    {
        foreach (var agent in BaseGameScene.Instance?.TeamManager.GetTeam(side).Allies ?? [])
            if (agent != null && !agent.HasTag(Tagger.Troop)) agent.HealthEngine.DenyDeath = isSafe;
    }
}
