namespace Brindlemoor.Game.Battle;

/// <summary>
/// Whoever fights in a raid goes on from wave to wave with his wounds. He uses his skill when the player sends him, or a little later by
/// himself.
/// </summary>
sealed class RaidHero : Component
{
    /// <summary>Seconds for which a skill that is ready waits for the player's finger. They come off its next wait, so that nobody is slower for it.</summary>
    const float Patience = 2.5f;

    float _waited;
    bool _isSent;

    /// <summary>Fight seconds in one of the player's, if nobody looks on.</summary>
    public float? Speed { get; init; }

    Agent Hero => Object.Get<Agent>()!;
    ISkill? Skill => Hero.SkillCaster.GetSkillById(0);

    /// <summary>The player wants his skill. Whoever is busy uses it as soon as he can.</summary>
    public void Send() => _isSent = true;

    /// <summary>He waits for the next wave as he is.</summary>
    public void EndWave()
    {
        var hero = Hero;
        if (hero.IsDead) return;
        hero.AI = false;
        hero.SkillCaster.InterruptAllSkills();
        hero.SkillCaster.ResetAllSkills();
        hero.SkillCaster.SetLock(true);
        hero.StatusEngine.ClearAllStatus(false);
        hero.TaskRunner.Clear();
        hero.TargetFinder.Clear();
        hero.StateMachine.BackToDefaultState();
    }

    protected override void OnFixedStep()
    {
        if (Hero is not { IsDead: false, AI: true } || Skill is not { } skill) return;
        if (skill.CanCast)
        {
            // What is ignored his own head doesn't use.
            skill.Ignore = !_isSent && _waited < Patience * (Speed ?? Time.Scale);
            if (skill.Ignore) _waited += Time.FixedDelta;
        }
        else if (skill.IsCooldown)
        {
            if (_waited > 0) skill.FasterCooldown(_waited);
            (_waited, _isSent, skill.Ignore) = (0, false, true);
        }
    }
}
