using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What a side has left of the health with which it began: who is winning is seen at a glance.</summary>
public sealed class SideHealth : MonoEntity
{
    /// <summary>It is better read when it glides.</summary>
    const float Quick = 6;
    /// <summary>Whoever still stands has something left that one can see.</summary>
    const float Sliver = 0.04f;

    internal int _team;
    internal Image _fill = null!;
    /// <summary>Shown in its place until they fight, where there is such a thing.</summary>
    internal SceneObject? _before;
    /// <summary>Tells how many still fight. Followers can win when their leaders have fallen, and are told of only then.</summary>
    internal Label? _standing;
    /// <summary>Hears who is the greatest of them. Beside a boss nobody else counts.</summary>
    internal Action<Agent>? _greatest;
    (int Leaders, int Followers) _told;
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    readonly List<Agent> _fighters = [];
    float _most;

    /// <summary>Each side's bar shrinks towards its own edge of the screen.</summary>
    public static SceneObject Build(int team, float width, bool isSmall = false, SceneObject? before = null, Label? standing = null)
    {
        var side = new SideHealth { _team = team, _before = before, _standing = standing };
        var bar = Ui.Bar(team == 0 ? "Green" : "Red", width, isSmall).Keep(out ProgressBar track).With(side).Named(team == 0 ? "OurHealth" : "TheirHealth");
        (side._fill = track.Fill!).FillFrom = team == 0 ? Edge.Left : Edge.Right;
        return bar;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtBattleStart, Begin);
        Hear(_evtBattleRetry, () => Show(false));
        Hear(_evtBattleNextSuccess, () => Show(false));
        Hear(_evtAgentSpawn, OnAgentSpawn);
        Hear(_eventAgentDie, OnAgentDie);
        Show(false);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _fill.FillAmount = 1;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_most <= 0) return;
        // Whoever is given more health on the way has a longer bar, too.
        var (left, most, leaders) = (0f, 0f, 0);
        foreach (var fighter in _fighters)
        {
            if (fighter == null) continue;
            left += fighter.HealthEngine.CurrentHealth;
            most += fighter.HealthEngine.MaxHealth;
            if (!fighter.IsDead) leaders++;
        }
        var followers = _standing is null || leaders > 0 ? 0 : BaseGameScene.Instance?.TeamManager.GetTeam(_team).Allies.Count(static one => !one.IsDead) ?? 0;
        if (_standing is { } count && _told != (leaders, followers))
        {
            _told = (leaders, followers);
            count.Text = followers == 0 ? $"{leaders}" : Localisation.Get("Battle/Standing", leaders, followers);
        }
        _fill.FillAmount += ((left > 0 || followers > 0 ? Math.Max(Sliver, left / Math.Max(most, _most)) : 0) - _fill.FillAmount) * Math.Min(1, Quick * Time.Delta);
    }

    /// <summary>The next wave is counted from the moment it comes.</summary>
    void OnAgentSpawn(AgentSpawnArgs spawned)
    {
        var agent = spawned.Agent;
        if (agent != null && agent.Identifier.TeamId == _team && _fighters.Count > 0 && !agent.HasTag(Tagger.Troop) && BaseGameScene.Instance is BossRaidGameScene { IsUnderWay: true }) Begin();
    }

    /// <summary>Whoever a boss leaves behind has to fall too.</summary>
    void OnAgentDie(AgentDieArgs args)
    {
        if (_greatest is not null && FighterLooks.IsGiant(args.Agent) && _fighters.Contains(args.Agent)) Begin();
    }

    void Begin()
    {
        Show(true);
        if (BaseGameScene.Instance is not { } scene) return;
        var now = scene.TeamManager.GetTeam(_team).Allies.FindAll(static fighter => !fighter.HasTag(Tagger.Troop));
        if (_greatest is { } greatest && now.FindAll(static fighter => !fighter.IsDead).MaxBy(static fighter => (FighterLooks.IsGiant(fighter), fighter.HealthEngine.MaxHealth)) is { } first)
        {
            greatest(first);
            now.RemoveAll(fighter => FighterLooks.IsGiant(fighter) != FighterLooks.IsGiant(first));
        }
        // Those who go on to the next wave are counted with their fallen friends, and of the last who falls nothing is left.
        if (now.TrueForAll(_fighters.Contains)) return;
        _fighters.Clear();
        _fighters.AddRange(now);
        _most = _fighters.Sum(static fighter => fighter.HealthEngine.MaxHealth);
        _fill.FillAmount = 1;
    }

    void Show(bool isFight)
    {
        if (_standing is { } count) count.Object.Parent!.Transform.LocalScale = isFight ? Vector3.One : Vector3.Zero;
        if (_before is not { } before) return;
        (Transform.LocalScale, before.Transform.LocalScale) = isFight ? (Vector3.One, Vector3.Zero) : (Vector3.Zero, Vector3.One);
    }
}
