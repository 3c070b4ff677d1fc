/*
 * Lets the player rearrange the heroes on the raid's places by dragging, between fights only: a
 * retry or the next map begins it, and the start of a battle stops it. The base class is told here
 * which place holds an agent, how he is put back and how two places change heroes.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>The raid's formation.</summary>
public sealed class DragAndDropHeroBossRaid : DragAndDropHero<LocationPlayerBossRaid>
{
    internal BRPlayerAgentTeamPlacement _placement = null!;

    [Asset("evtBattleStart")] Event _evtBeginStage = null!;
    [Asset("eventBossRaidRetry")] Event _evtBossRaidRetry = null!;
    Event _eventBossRaidNextMap = null!;
    Event<int> _eventUnselectHero = null!;

    protected override IEnumerable<LocationPlayerBossRaid> Places => _placement.AgentLocations;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBossRaidRetry, Begin);
        Hear(_eventBossRaidNextMap, Begin);
        Hear(_evtBeginStage, Stop);
    }

    protected override bool IsAt(LocationPlayerBossRaid place, Agent agent) => ReferenceEquals(place.HumanAgent, agent);

    protected override void PutBack(LocationPlayerBossRaid place)
    {
        if (place.HumanAgent is { } hero && hero != null) hero.Transform.Position = place.HumanSpawnPoint.Position;
    }

    /// <summary>He goes home, as with a tap on his card.</summary>
    protected override void Tapped(LocationPlayerBossRaid place) => _eventUnselectHero.Raise(place.HeroId);

    /// <summary>
    /// False, with nothing changed, while a hero of either place is still on his way.
    /// </summary>
    protected override bool Swap(LocationPlayerBossRaid from, LocationPlayerBossRaid to) => from.Swap(to);
}
