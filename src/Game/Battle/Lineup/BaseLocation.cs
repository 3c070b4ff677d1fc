namespace Brindlemoor.Game.Battle;

/// <summary>
/// One place of a formation, for all ways of fighting: its leader and those who follow him. Who comes is made a fighter here,
/// from the numbers that each way takes from its rows or saves.
/// </summary>
public abstract class BaseLocation : MonoEntity
{
    const string FactionBuff = "Faction_Buff";

    internal Transform _humanSpawnPoint = null!;
    /// <summary>One for each follower that there can be.</summary>
    internal Transform[] _troopSpawnPoints = [];

    protected Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    readonly List<Agent> _troopAgents = [];
    /// <summary>Changes with whom the place wants; who was on his way for another wish doesn't arrive.</summary>
    int _wish;
    int _troopsComing, _troopsWanted;

    public Transform HumanSpawnPoint => _humanSpawnPoint;
    public IReadOnlyList<Agent> TroopAgents => _troopAgents;
    public Agent? HumanAgent { get; private set; }
    /// <summary>The side, which has its own layer.</summary>
    public abstract int HumanTeamID { get; }

    protected static TeamManager TeamManager => BaseGameScene.Instance!.TeamManager;

    public virtual void Init() { }
    public virtual void Enter() { }
    public virtual void Exit() { }

    /// <summary>Puts everybody back as they were before the fight.</summary>
    public abstract void ReBuild();

    public virtual void StartBattle()
    {
        foreach (var agent in Everybody())
        {
            agent.SetAttribute();
            agent.BrainEngine.SetLock(false);
            agent.SkillCaster.SetLock(false);
            agent.HealthEngine.Invincible = false;
            agent.AI = true;
        }
    }

    /// <summary>Who still stands has won, and shows it. Whom the last blows struck down goes on until he has fallen.</summary>
    public virtual void EndBattle()
    {
        foreach (var agent in Everybody())
        {
            if (agent.IsDead) continue;
            agent.StateMachine.ChangeState<AgentEndState>();
            agent.AI = false;
        }
    }

    /// <summary>Empties the place at once.</summary>
    protected void Clear()
    {
        _wish++;
        _troopsComing = _troopsWanted = 0;
        if (HumanAgent is { } leader) Remove(leader);
        HumanAgent = null;
        foreach (var troop in _troopAgents) Remove(troop);
        _troopAgents.Clear();
    }

    /// <summary>Sends for the leader; the call makes him a fighter when he is there.</summary>
    protected void Send(string template, int id, string tag, int level, Action<Agent> prepare)
    {
        // He has so many parts that they are made in one turn and come to life in the next.
        SceneObject? made = null;
        Await(() => (made = Make(template)) != null);
        Await(() => made != null && Arrive(made, _humanSpawnPoint, agent =>
        {
            MakeFighter(agent, id, tag, prepare);
            HumanAgent = agent;
            foreach (var troop in _troopAgents) troop.Leader = agent;
            _evtAgentSpawn.Raise(Tell(agent, level));
        }));
    }

    /// <summary>What others hear of a leader who has come.</summary>
    protected virtual AgentSpawnArgs Tell(Agent agent, int level) => new(agent) { Level = level };

    /// <summary>Sends for followers, or sends them away, until there are so many. Those beyond <paramref name="own"/> come with a sign.</summary>
    protected void MatchTroops(int count, int own, string template, int id, Action<Agent> prepare)
    {
        _troopsWanted = Math.Min(count, _troopSpawnPoints.Length);
        while (_troopAgents.Count > _troopsWanted)
        {
            Remove(_troopAgents[^1]);
            _troopAgents.RemoveAt(_troopAgents.Count - 1);
        }
        for (var i = _troopAgents.Count + _troopsComing; i < _troopsWanted; i++)
        {
            var (at, isBonus) = (_troopSpawnPoints[i], i >= own);
            _troopsComing++;
            Await(() => Make(template) is { } made && Arrive(made, at, agent =>
            {
                _troopsComing--;
                if (_troopAgents.Count >= _troopsWanted)
                {
                    agent.Object.Destroy();
                    return;
                }
                MakeFighter(agent, id, Tagger.Troop, prepare);
                agent.Leader = HumanAgent;
                _troopAgents.Add(agent);
                if (isBonus) ShowBonus(at.Position);
                _evtAgentSpawn.Raise(new AgentSpawnArgs(agent));
            }));
        }
    }

    protected virtual void ShowBonus(Vector3 at) { }

    /// <summary>Those of two places change with each other.</summary>
    protected void SwapFighters(BaseLocation other)
    {
        (HumanAgent, other.HumanAgent) = (other.HumanAgent, HumanAgent);
        (_troopsWanted, other._troopsWanted) = (other._troopsWanted, _troopsWanted);
        Agent[] theirs = [.. other._troopAgents];
        other._troopAgents.Clear();
        other._troopAgents.AddRange(_troopAgents);
        _troopAgents.Clear();
        _troopAgents.AddRange(theirs);
        Arrange();
        other.Arrange();
    }

    /// <summary>Puts everybody where he belongs.</summary>
    protected void Arrange()
    {
        if (HumanAgent is { } leader) leader.Transform.Position = _humanSpawnPoint.Position;
        foreach (var (troop, at) in _troopAgents.Zip(_troopSpawnPoints)) troop.Transform.Position = at.Position;
    }

    /// <summary>A stat with what the line-up gives besides.</summary>
    protected static void SetStat(Agent agent, string stat, float value, float bonus = 0) =>
        agent.StatEngine.AddStat(stat, BattleStatUtils.ClampStat((1 + bonus) * value, stat), stat == Stat.CoolDownSkill ? 1 : float.MinValue);

    protected static void SetBaseStats(Agent agent)
    {
        foreach (var (stat, value) in Constant.BaseStat) SetStat(agent, stat, value);
    }

    /// <summary>Full health, as much as he can have now.</summary>
    protected static void Heal(Agent agent)
    {
        var most = agent.StatEngine.GetValue(Stat.MaxHp);
        agent.HealthEngine.MaxHealth = most;
        agent.HealthEngine.CurrentHealth = most;
    }

    protected static void AddFactionBuff(Agent agent, string stat, float share)
    {
        if (share != 0) agent.StatEngine.AddModifier(stat, new StatModifier(1 + share, StatModType.PercentMul, FactionBuff), FactionBuff);
    }

    /// <summary>The leader first.</summary>
    IEnumerable<Agent> Everybody()
    {
        if (HumanAgent is { } leader && leader != null) yield return leader;
        foreach (var troop in _troopAgents)
            if (troop != null) yield return troop;
    }

    /// <summary>Takes a turn for this place, unless it wants somebody else by then.</summary>
    void Await(Func<bool> turn)
    {
        var wish = _wish;
        BaseGameScene.Instance!.Arrivals.Add(() => wish == _wish && this != null && turn());
    }

    static SceneObject? Make(string template)
    {
        if (Templates.Find(template) is { } found) return found.Build();
        Log.Error($"Can load prefab agent {template}");
        return null;
    }

    bool Arrive(SceneObject made, Transform at, Action<Agent> arrive)
    {
        Scenes.Active.Add(made);
        made.Layer = TeamManager.GetTeam(HumanTeamID).Layer;
        made.Transform.Position = at.Position;
        arrive(made.Get<Agent>()!);
        return true;
    }

    void MakeFighter(Agent agent, int id, string tag, Action<Agent> prepare)
    {
        agent.Identifier.SetId(id);
        agent.Identifier.Tagger!.AddTag(tag);
        agent.Identifier.SetTeam(TeamManager.GetTeam(HumanTeamID));
        prepare(agent);
        Ready(agent);
        ElbowRoom.Settle(agent);
        TeamManager.AddAgent(HumanTeamID, agent);
    }

    /// <summary>Health and pace follow the stats that he has now. He waits for the fight.</summary>
    protected static void Ready(Agent agent)
    {
        SetStat(agent, Stat.Hp, agent.StatEngine.GetValue(Stat.MaxHp));
        agent.MovementEngine.Speed = agent.StatEngine.GetValue(Stat.MoveSpeed);
        agent.Initialize();
        agent.SkillCaster.SetLock(true);
        agent.AI = false;
    }

    void Remove(Agent agent)
    {
        if (agent == null) return;
        agent.AI = false;
        TeamManager.RemoveAgent(HumanTeamID, agent);
        agent.Object.Destroy();
    }
}
