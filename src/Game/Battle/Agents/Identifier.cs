namespace Brindlemoor.Game.Battle;

/// <summary>Who an agent is and on whose side he fights.</summary>
public interface IIdentifier : IEngine
{
    int Id { get; }
    int TeamId { get; }
    Tagger? Tagger { get; }
    Team? Team { get; }

    void SetId(int id);
    void SetTeam(Team team);
}

/// <inheritdoc cref="IIdentifier"/>
public sealed class Identifier : BaseEngine, IIdentifier
{
    /// <summary>The row of the hero, enemy or troop; -1 until it is set.</summary>
    public int Id { get; private set; } = -1;
    public int TeamId { get; private set; }
    public Tagger Tagger { get; internal init; } = new();
    public Team? Team { get; private set; }
    Tagger? IIdentifier.Tagger => Tagger;

    public void SetId(int id) => Id = id;

    public void SetTeam(Team team)
    {
        Team = team;
        TeamId = team.TeamId;
    }
}

public sealed class NullIdentifier : NullEngine, IIdentifier
{
    public int Id => 0;
    public int TeamId => -1;
    public Tagger? Tagger => null;
    public Team? Team => null;

    public void SetId(int id) { }
    public void SetTeam(Team team) { }
}
