namespace Brindlemoor.Game.Battle;

/// <summary>Lets the conditions of the raid's map act on the player's heroes.</summary>
public sealed class BossRaidBuffManager : MonoEntity
{
    readonly List<BRBaseBuffEntity> _buffEntities = [];

    /// <summary>Those of the map that is played now, instead of all before.</summary>
    public void InitMapBuff()
    {
        ClearBuff();
        foreach (var index in DataManager.Base.BossRaid.GetBuffMap()) ApplyBuff(index);
    }

    public void Exit() => ClearBuff();

    void ApplyBuff(int buffIndex)
    {
        if (DataManager.Base.BossRaid.GetBuffEntity(buffIndex) is not { } row || Make(row.BuffPurpose) is not { } buff) return;
        buff.BuffEntity = row;
        Object.Children.Add(new SceneObject($"{row.BuffPurpose}") { Components = { buff } });
        _buffEntities.Add(buff);
    }

    void ClearBuff()
    {
        foreach (var buff in _buffEntities)
        {
            buff.RemoveBuff();
            buff.Object.Destroy();
        }
        _buffEntities.Clear();
    }

    /// <summary>Other kinds have no effect in a raid.</summary>
    static BRBaseBuffEntity? Make(BuffPurpose purpose) => purpose switch
    {
        BuffPurpose.BuffStat => new BRBuffStatEntity(),
        BuffPurpose.RegenHealthPerSecond => new BRRegenHealthPerSecondEntity(),
        BuffPurpose.SubtractHealth => new BRSubtractHealthEntity(),
        _ => null,
    };
}

/// <summary>One condition of a raid, as long as its map is played. Whether it helps or harms follows from its value.</summary>
public abstract class BRBaseBuffEntity : MonoEntity
{
    public BossRaidBuffEntity BuffEntity { get; internal set; } = null!;

    public virtual void RemoveBuff() { }

    /// <summary>The heroes on the field whom it is about.</summary>
    protected IEnumerable<Agent> Heroes => BaseGameScene.Instance is { } scene ? scene.TeamManager.GetTeam(0).Allies.Where(Concerns) : [];

    protected bool Concerns(Agent agent) =>
        agent != null && agent.HasTag(Tagger.Hero) && DataManager.Base.HeroBattle.GetHeroById(agent.Identifier.Id)?.Faction == BuffEntity.Faction;
}

/// <summary>Changes a stat of whoever comes.</summary>
public sealed class BRBuffStatEntity : BRBaseBuffEntity
{
    const string Source = "Raid_Buff";

    Event<AgentSpawnArgs> _evtAgentSpawn = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtAgentSpawn, OnSpawn);
    }

    public override void RemoveBuff()
    {
        foreach (var hero in Heroes) hero.StatEngine.RemoveModifiersFromSource(Source);
    }

    void OnSpawn(AgentSpawnArgs? args)
    {
        if (args?.Agent is not { } hero || !Concerns(hero)) return;
        var stat = BuffEntity.BuffData.StatType;
        hero.StatEngine.AddModifier(stat, new StatModifier(BuffEntity.BuffData.Value, BuffEntity.StatModType, Source), Source);
        if (stat == Stat.MaxHp && hero.StatEngine.GetValue(stat) is var most) hero.HealthEngine.ForceSetHealth(most, most);
    }
}

/// <summary>Gives health back in each second of a fight.</summary>
public sealed class BRRegenHealthPerSecondEntity : BRBaseBuffEntity
{
    const string Folder = "Battle/RaidRecovery/";
    /// <summary>Longer than any raid.</summary>
    const float Always = 3600;

    Event _evtBattleStart = null!;
    Event<bool> _evtBattleEnd = null!;
    readonly List<(Agent Hero, StatusBase Status)> _regenHealthStatus = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, ApplyBuff);
        Hear(_evtBattleEnd, _ => RemoveBuff());
    }

    public override void RemoveBuff()
    {
        foreach (var (hero, status) in _regenHealthStatus)
            if (hero != null && status != null) hero.StatusEngine.ClearStatus(status, true);
        _regenHealthStatus.Clear();
    }

    void ApplyBuff()
    {
        RemoveBuff();
        var template = Templates.Find(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{Folder}{BuffEntity.BuffData.Value}"));
        // Who has a shield as strong as his health needs no more.
        foreach (var hero in Heroes.Where(static hero => !hero.StatusEngine.HasStatus<HealthShield>()))
            if (hero.StatusEngine.AddStatus(hero, template, forced: true) is { } status) _regenHealthStatus.Add((hero, status));
    }

    [Template(Folder + "*")]
    static SceneObject Recovery(string share) =>
        new("Recovery") { Components = { new HealingByHp { Duration = new Stat(Always) }.SetHealthPercentage(Read.Float(share)).SetOnce(false) } };
}

/// <summary>Takes a part of their health before the first wave.</summary>
public sealed class BRSubtractHealthEntity : BRBaseBuffEntity
{
    Event _evtBattleStart = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, ApplyBuff);
    }

    void ApplyBuff()
    {
        if (DataManager.Save.BossRaid.Wave > 0) return;
        foreach (var hero in Heroes) hero.HealthEngine.Damage(hero.HealthEngine.CurrentHealth * BuffEntity.BuffData.Value, DamageType.Raw);
    }
}
