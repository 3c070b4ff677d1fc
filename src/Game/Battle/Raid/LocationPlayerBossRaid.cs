namespace Brindlemoor.Game.Battle;

/// <summary>A hero's place in a raid. Who stands there goes on from wave to wave with his wounds, and uses his skill by himself.</summary>
public sealed class LocationPlayerBossRaid : HeroLocation
{
    /// <summary>Which of the formation's places it is.</summary>
    internal int _slot;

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
        HeroId = CanFight(heroId) ? heroId : -1;
        ActiveLocationSprite(IsEmpty);
        if (!IsEmpty) Send($"Adventure/Hero/Hero_{heroId}", heroId, Tagger.Hero, Heroes.Dictionary[heroId].Level, SetStatHero);
    }

    public override void ReBuild() => Place(HeroId);

    public override void StartBattle()
    {
        base.StartBattle();
        ActiveLocationSprite(false);
    }

    /// <summary>He waits for the next wave as he is.</summary>
    public override void EndBattle()
    {
        if (HumanAgent is not { IsDead: false } hero) return;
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
        // There are no cards: his own head decides, after a full wait.
        SetStat(agent, Stat.FirstTimeCoolDown, 0);
        agent.SkillCaster.GetSkillById(0)!.Ignore = false;
    }
}
