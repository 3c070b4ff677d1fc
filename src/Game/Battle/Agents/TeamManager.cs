namespace Brindlemoor.Game.Battle;

/// <summary>The sides of one fight.</summary>
public sealed class TeamManager
{
    readonly OrderedDictionary<int, Team> _teams = [];

    public void AddTeam(Team team) => _teams[team.TeamId] = team;

    /// <summary>An unknown side is nobody's friend and nobody's foe.</summary>
    public Team GetTeam(int teamId) => _teams.TryGetValue(teamId, out var team) ? team : new Team(-1, 0);

    /// <summary>Tells every team of a new fighter on one side.</summary>
    public void AddAgent(int teamId, Agent agent)
    {
        if (!_teams.ContainsKey(teamId))
        {
            Log.Error($"Team does not exist {teamId}");
            return;
        }
        foreach (var team in _teams.Values)
        {
            if (team.IsEnemy(teamId)) team.AddEnemy(agent);
            else if (team.IsAlly(teamId)) team.AddAlly(agent);
        }
    }

    public void RemoveAgent(int teamId, Agent agent)
    {
        if (!_teams.ContainsKey(teamId))
        {
            Log.Warning($"Team does not exist {teamId}");
            return;
        }
        foreach (var team in _teams.Values)
        {
            if (team.IsEnemy(teamId)) team.RemoveEnemy(agent);
            else if (team.IsAlly(teamId)) team.RemoveAlly(agent);
            team.NullValidate();
        }
    }
}
