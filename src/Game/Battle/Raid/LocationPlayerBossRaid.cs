namespace Brindlemoor.Game.Battle;

/// <summary>A hero's place in a raid. Who stands there goes on from wave to wave with his wounds, and uses his skill when the player sends him, or a little later by himself.</summary>
public sealed class LocationPlayerBossRaid : HeroLocation
{
    /// <summary>Seconds for which a skill that is ready waits for the player's finger. They come off its next wait, so that nobody is slower for it.</summary>
    const float Patience = 2.5f;

    float _waited;
    bool _isSent;
    /// <summary>How long his skill still had to wait when the last wave was over.</summary>
    float? _left;

    /// <summary>Which of the formation's places it is.</summary>
    internal int _slot;

    ISkill? Skill => HumanAgent?.SkillCaster.GetSkillById(0);

    /// <summary>-1 for nobody.</summary>
    public int HeroId { get; private set; } = -1;
    public bool IsEmpty => HeroId == -1;
    public bool ContainsAgent(int heroId) => !IsEmpty && HeroId == heroId;

    protected override AgentSpawnArgs Tell(Agent agent, int level) => new(agent, HeroId) { Level = level, Slot = _slot };

    public void ActiveLocationSprite(bool isActive) => _background.Enabled = isActive;

    /// <summary>Sends for a hero, or empties the place.</summary>
    public void Place(int heroId)
    {
        Clear();
        (_waited, _isSent, _left) = (0, false, null);
        HeroId = CanFight(heroId) ? heroId : -1;
        ActiveLocationSprite(IsEmpty);
        if (!IsEmpty) Send($"Adventure/Hero/Hero_{heroId}", heroId, Tagger.Hero, Heroes.Dictionary[heroId].Level, SetStatHero);
    }

    public override void ReBuild() => Place(HeroId);

    public override void StartBattle()
    {
        base.StartBattle();
        if (_left is { } left && Skill is { } skill) skill.FasterCooldown(skill.Cooldown - left);
        ActiveLocationSprite(false);
    }

    /// <summary>He waits for the next wave as he is.</summary>
    public override void EndBattle()
    {
        if (HumanAgent is not { IsDead: false } hero) return;
        if (Skill is { } skill) _left = skill.CanCast ? 0 : skill.RemainingCooldownTime;
        hero.AI = false;
        hero.SkillCaster.InterruptAllSkills();
        hero.SkillCaster.SetLock(true);
        hero.StatusEngine.ClearAllStatus(false);
        hero.TaskRunner.Clear();
        hero.TargetFinder.Clear();
        hero.StateMachine.BackToDefaultState();
    }

    protected override void SetStatHero(Agent agent)
    {
        base.SetStatHero(agent);
        // The first wait is a full one.
        SetStat(agent, Stat.FirstTimeCoolDown, 0);
    }

    /// <summary>Whoever is busy goes as soon as he can.</summary>
    protected override void ActiveSkill(int hero)
    {
        base.ActiveSkill(hero);
        _isSent |= ContainsAgent(hero);
    }

    protected override void OnFixedStep()
    {
        if (HumanAgent is not { IsDead: false, AI: true } || Skill is not { } skill) return;
        if (skill.CanCast)
        {
            // What is ignored his own head doesn't use.
            skill.Ignore = !_isSent && _waited < Patience * Time.Scale;
            if (skill.Ignore) _waited += Time.FixedDelta;
        }
        else if (skill.IsCooldown)
        {
            if (_waited > 0) skill.FasterCooldown(_waited);
            (_waited, _isSent) = (0, false);
        }
    }
}
