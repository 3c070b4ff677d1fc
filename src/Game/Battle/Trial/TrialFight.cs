namespace Brindlemoor.Game.Battle;

/// <summary>A fight that nobody plays: two sides on an empty field until one of them has fallen. Tests, measures and pictures use it.</summary>
public sealed class TrialFight : BaseGameScene
{
    /// <summary>The sides, ours to the left.</summary>
    public const int Ours = 0, Theirs = 1;
    /// <summary>The fields.</summary>
    public const string Plain = "Trial", Campaign = "TrialCampaign";

    readonly Event<AgentDieArgs> _eventAgentDie = null!;
    readonly Event<bool> _evtBattleEnd = null!;
    internal Collider _field = null!;

    readonly List<Agent> _agents = [];
    int _steps;

    public bool IsOn { get; private set; }
    /// <summary>Whether our side stands; none as long as both do.</summary>
    public bool? HasWon { get; private set; }
    /// <summary>How long it has lasted, in its own time.</summary>
    public float Seconds => _steps * Time.FixedDelta;
    /// <summary>When the first leader fell; 0 as long as all stand.</summary>
    public float FirstFall { get; private set; }
    /// <summary>So many leaders of ours have fallen.</summary>
    public int Fallen { get; private set; }
    /// <summary>What heroes of the campaign can do together, by which the word over their line-up goes.</summary>
    public float Weight { get; internal set; }
    /// <summary>Everybody who came, the fallen included.</summary>
    public IReadOnlyList<Agent> Agents => _agents;

    /// <summary>An empty field as wide as the camera sees.</summary>
    [Scene(Plain)]
    static IEnumerable<SceneObject> Build() => Build(new BoxCollider { Size = new Vector2(2 * 12 * Camera.Aspect, 16) });

    /// <summary>That of the campaign, without its land.</summary>
    [Scene(Campaign)]
    static IEnumerable<SceneObject> BuildCampaign() => Build(BattleField.Edge());

    static SceneObject[] Build(BoxCollider field) =>
        [new SceneObject("Camera") { Components = { new Camera() } }, new SceneObject("Fight") { Components = { new TrialFight { _field = field }, field } }];

    /// <summary>Opens an empty field; whatever stood or flew on the last one is gone. Not from within a frame.</summary>
    public static TrialFight Open(string field = Plain)
    {
        Scenes.Load(field);
        GameLoop.Current.Frame(0);
        return (TrialFight)Instance!;
    }

    /// <summary>Puts a fighter onto the field. His stats are set already.</summary>
    public void Join(Agent agent, int side, Vector2 at)
    {
        var team = TeamManager.GetTeam(side);
        agent.Identifier.SetTeam(team);
        agent.Object.Layer = team.Layer;
        agent.Transform.Position = at.At(0);
        agent.MovementEngine.MovementBound?.SetCollider2D(_field);
        agent.Initialize();
        TeamManager.AddAgent(side, agent);
        _agents.Add(agent);
    }

    /// <summary>How strong the leaders of a side are, as their cards count it.</summary>
    public float Power(int side) => _agents.Where(agent => agent.Identifier.TeamId == side && !agent.HasTag(Tagger.Troop)).Sum(PowerOf);
    internal static float PowerOf(Agent leader) => leader.StatEngine.GetValue(Stat.Damage) * BattleStatUtils.DamageWorth + leader.StatEngine.GetValue(Stat.MaxHp);

    /// <summary>Everybody who stands fights, also after a fight that they have won.</summary>
    public void Begin()
    {
        (IsOn, HasWon) = (true, null);
        foreach (var agent in _agents)
        {
            if (agent.IsDead) continue;
            agent.SetAttribute();
            agent.BrainEngine.SetLock(false);
            agent.SkillCaster.SetLock(false);
            agent.AI = true;
        }
    }

    protected override void OnFixedStep()
    {
        if (IsOn) _steps++;
    }

    protected override void OnInit()
    {
        AddSides(new Team(Ours, Layers.Player), new Team(Theirs, Layers.Enemy));
        Hear(_eventAgentDie, OnAgentDie);
    }

    protected override void OnEnter() { }
    protected override void OnExit() { }
    protected override void OnRebuild() { }
    protected override void OnWin() => End(true);
    protected override void OnLose() => End(false);

    void OnAgentDie(AgentDieArgs args)
    {
        TeamManager.RemoveAgent(args.Agent.Identifier.TeamId, args.Agent);
        if (!IsOn) return;
        if (!args.Agent.HasTag(Tagger.Troop))
        {
            if (FirstFall == 0) FirstFall = Seconds;
            if (args.Agent.Identifier.TeamId == Ours) Fallen++;
        }
        var ours = TeamManager.GetTeam(Ours);
        if (ours.Enemies.Count == 0) OnWin();
        else if (ours.Allies.Count == 0) OnLose();
    }

    void End(bool won)
    {
        IsOn = false;
        HasWon = won;
        _evtBattleEnd.Raise(won);
    }
}
