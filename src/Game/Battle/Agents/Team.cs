namespace Brindlemoor.Game.Battle;

/// <summary>One side of a fight as it sees the field: who stands with it, who against it, and on which layers they are.</summary>
public sealed class Team(int teamId, int layer)
{
    readonly List<Agent> _allies = [], _enemies = [];
    readonly Dictionary<int, Agent> _allyDictionary = [], _enemyDictionary = [];
    readonly HashSet<int> _allyTeams = [], _enemyTeams = [];

    public int TeamId { get; } = teamId;
    public int Layer { get; } = layer;
    public int AllyLayerMask { get; private set; }
    public int EnemyLayerMask { get; private set; }
    public List<Agent> Allies => _allies;
    public List<Agent> Enemies => _enemies;
    /// <summary>By their row; of several with the same one the first.</summary>
    public IReadOnlyDictionary<int, Agent> AllyDictionary => _allyDictionary;
    public IReadOnlyDictionary<int, Agent> EnemyDictionary => _enemyDictionary;

    /// <summary>A team is its own ally only when it is told so.</summary>
    public void AddAllyTeam(Team team)
    {
        if (_allyTeams.Add(team.TeamId)) AllyLayerMask |= 1 << team.Layer;
    }

    public void AddEnemyTeam(Team team)
    {
        if (_enemyTeams.Add(team.TeamId)) EnemyLayerMask |= 1 << team.Layer;
    }

    public bool IsAlly(int teamId) => _allyTeams.Contains(teamId);
    public bool IsEnemy(int teamId) => _enemyTeams.Contains(teamId);
    public bool IsNeutral(int teamId) => !IsAlly(teamId) && !IsEnemy(teamId);

    public Agent? GetAlly(int id) => _allyDictionary.GetValueOrDefault(id);
    public Agent? GetEnemy(int id) => _enemyDictionary.GetValueOrDefault(id);

    public void AddAlly(Agent agent) => Add(agent, _allies, _allyDictionary);
    public void AddEnemy(Agent agent) => Add(agent, _enemies, _enemyDictionary);
    public void RemoveAlly(Agent agent) => Remove(agent, _allies, _allyDictionary);
    public void RemoveEnemy(Agent agent) => Remove(agent, _enemies, _enemyDictionary);

    /// <summary>Forgets those who have been destroyed.</summary>
    public void NullValidate()
    {
        _allies.RemoveAll(static agent => agent == null);
        _enemies.RemoveAll(static agent => agent == null);
    }

    static void Add(Agent agent, List<Agent> list, Dictionary<int, Agent> byId)
    {
        list.Add(agent);
        byId.TryAdd(agent.Identifier.Id, agent);
    }

    static void Remove(Agent agent, List<Agent> list, Dictionary<int, Agent> byId)
    {
        list.Remove(agent);
        var id = agent.Identifier.Id;
        if (!byId.TryGetValue(id, out var known) || !ReferenceEquals(known, agent)) return;
        // Another one with the same row takes the place.
        if (list.Find(other => other != null && other.Identifier.Id == id) is { } next) byId[id] = next;
        else byId.Remove(id);
    }
}
