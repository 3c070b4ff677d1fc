using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Counts during a fight how much each hero and his followers have done to the enemies.</summary>
public sealed class FightDeeds : MonoEntity
{
    const int Ours = 0, Theirs = 1;
    /// <summary>After so many seconds of the fight everybody's skill has been ready.</summary>
    const double Ready = 13;

    Event _evtBattleStart = null!;
    Event<bool> _evtBattleEnd = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    readonly Dictionary<int, float> _damage = [];
    readonly List<int> _fallen = [];
    readonly List<(Agent Leader, int Id)> _court = [];
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<int> _evtActiveSkill = null!;
    /// <summary>Who has used his skill.</summary>
    readonly HashSet<int> _cast = [];
    double _begun;

    /// <summary>Everybody who was sent, who did most first.</summary>
    public IEnumerable<(int Hero, float Damage)> Ranking => _damage.OrderByDescending(static deed => deed.Value).Select(static deed => (deed.Key, deed.Value));

    /// <summary>Each enemy who led, and the share of his health that was left at the end.</summary>
    public IReadOnlyList<(int Enemy, float Health)> Court { get; private set; } = [];

    /// <summary>How many had their skill ready and never used it.</summary>
    public int Idle { get; private set; }

    /// <summary>Who fell, in this order.</summary>
    public IReadOnlyList<int> Fallen => _fallen;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtBattleStart, Begin);
        Hear(_evtBattleEnd, _ => Judge());
        Hear(_eventDamageAfterHit, OnHit);
        Hear(_eventAgentDie, OnFall);
        Hear(_evtActiveSkill, hero => _cast.Add(hero));
    }

    void Judge()
    {
        Idle += _damage.Keys.Except(_fallen).Count(IsIdle);
        var left = BaseGameScene.Instance?.TeamManager.GetTeam(Theirs).Allies ?? [];
        Court = [.. _court.Select(enemy => (enemy.Id, left.Contains(enemy.Leader) ? enemy.Leader.HealthEngine.CurrentHealth / enemy.Leader.HealthEngine.MaxHealth : 0))];
    }

    void Begin()
    {
        _damage.Clear();
        _fallen.Clear();
        _court.Clear();
        _cast.Clear();
        (_begun, Idle) = (Time.FixedNow, 0);
        _court.AddRange((BaseGameScene.Instance?.TeamManager.GetTeam(Theirs).Allies ?? []).Where(static agent => !agent.HasTag(Tagger.Troop)).Select(static agent => (agent, agent.Identifier.Id)));
        foreach (var place in DataManager.Save.BattleLocation.GetAllSelect) _damage[place.HeroId] = 0;
    }

    void OnFall(AgentDieArgs fallen)
    {
        if (fallen.Agent.Identifier.TeamId != Ours || !fallen.Agent.HasTag(Tagger.Hero)) return;
        var hero = fallen.Agent.Identifier.Id;
        _fallen.Add(hero);
        if (IsIdle(hero)) Idle++;
    }

    bool IsIdle(int hero) => !_cast.Contains(hero) && Time.FixedNow - _begun > Ready;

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
