using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Counts during a fight how much each hero and his followers have done to the enemies.</summary>
public sealed class FightDeeds : MonoEntity
{
    const int Ours = 0;

    Event _evtBattleStart = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    readonly Dictionary<int, float> _damage = [];
    readonly List<int> _fallen = [];
    Event<AgentDieArgs> _eventAgentDie = null!;

    /// <summary>Everybody who was sent, who did most first.</summary>
    public IEnumerable<(int Hero, float Damage)> Ranking => _damage.OrderByDescending(static deed => deed.Value).Select(static deed => (deed.Key, deed.Value));

    /// <summary>Who fell, in this order.</summary>
    public IReadOnlyList<int> Fallen => _fallen;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtBattleStart, Begin);
        Hear(_eventDamageAfterHit, OnHit);
        Hear(_eventAgentDie, OnFall);
    }

    void Begin()
    {
        _damage.Clear();
        _fallen.Clear();
        foreach (var place in DataManager.Save.BattleLocation.GetAllSelect) _damage[place.HeroId] = 0;
    }

    void OnFall(AgentDieArgs fallen)
    {
        if (fallen.Agent.Identifier.TeamId == Ours && fallen.Agent.HasTag(Tagger.Hero)) _fallen.Add(fallen.Agent.Identifier.Id);
    }

    void OnHit(DamageAfterHit hit)
    {
        if (hit.Attacker == null || hit.Attacker.Identifier.TeamId != Ours || !hit.HitResult.Success) return;
        var attacker = hit.Attacker;
        var id = attacker.Identifier.Id;
        // Followers bear the number of their leader and their own together.
        foreach (var hero in _damage.Keys)
            if (hero == id || attacker.HasTag(Tagger.Troop) && hero + DataManager.Base.HeroBattle.Dictionary[hero].TroopId == id)
            {
                _damage[hero] += hit.HitResult.Damage;
                return;
            }
    }
}
