namespace Brindlemoor.Game.Battle;

/// <summary>A hero's place in a raid.</summary>
public sealed class LocationPlayerBossRaid : HeroLocation
{
    /// <summary>Which of the formation's places it is.</summary>
    internal int _slot;

    /// <summary>-1 for nobody.</summary>
    public int HeroId { get; private set; } = -1;
    public bool IsEmpty => HeroId == -1;
    public bool ContainsAgent(int heroId) => !IsEmpty && HeroId == heroId;

    RaidHero? Hero => HumanAgent is { } agent && agent != null ? agent.Object.Get<RaidHero>() : null;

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

    /// <summary>Changes heroes with another place, which may be empty. Nobody can while one of them is still on his way.</summary>
    public bool Swap(LocationPlayerBossRaid other)
    {
        if (HumanAgent is null || !other.IsEmpty && other.HumanAgent is null) return false;
        (HeroId, other.HeroId) = (other.HeroId, HeroId);
        SwapFighters(other);
        foreach (var place in new[] { this, other })
        {
            place.ActiveLocationSprite(place.IsEmpty);
            if (!place.IsEmpty) DataManager.Save.BossRaid.SetSlotHero(place.HeroId, place._slot);
        }
        return true;
    }

    public override void StartBattle()
    {
        base.StartBattle();
        ActiveLocationSprite(false);
    }

    public override void EndBattle() => Hero?.EndWave();

    /// <summary>The last wave is beaten.</summary>
    public void Cheer() => base.EndBattle();

    protected override void SetStatHero(Agent agent)
    {
        base.SetStatHero(agent);
        // The first wait is a full one.
        SetStat(agent, Stat.FirstTimeCoolDown, 0);
        agent.Object.With(new RaidHero());
    }

    protected override void ActiveSkill(int hero)
    {
        base.ActiveSkill(hero);
        if (ContainsAgent(hero)) Hero?.Send();
    }
}
