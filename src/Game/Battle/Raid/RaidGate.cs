namespace Brindlemoor.Game.Battle;

/// <summary>The gate at the far side of a raid's field. It opens before the next wave comes, and shuts when everybody is out.</summary>
public sealed class RaidGate : MonoEntity
{
    const float Pause = 0.4f, Opening = 0.45f, Shutting = 0.8f, Rolled = 0.06f;
    /// <summary>The upper end of the bars above the ground, and how far from the gate everybody has his own size and light.</summary>
    const float High = 3.3f, Near = 2.2f, Small = 0.72f;
    static readonly Color Dark = Color.Hex("#3A3F78");

    internal SceneObject _bars = null!;
    internal BREnemyAgentTeamPlacement _enemies = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event _eventBossRaidNextWave = null!, _eventBossRaidNextMap = null!, _eventBossRaidRetry = null!;
    readonly InvokeKey _open = new();
    readonly List<Agent> _coming = [];
    bool _isOpen, _isPassed;

    /// <summary>Those who come stand within it, behind its beam. That has a group around it, as it mustn't lie over the counters.</summary>
    public static SceneObject Build(Vector2 at, BREnemyAgentTeamPlacement enemies, out Transform threshold)
    {
        var (gate, order, group) = (new RaidGate { _enemies = enemies }, new BossRaidMapOrderGate(), new SortingGroup());
        order._sortingGroup = group;
        var inside = new SceneObject("Threshold") { Transform = { LocalPosition = new(0, 0.25f, 0) } };
        threshold = inside.Transform;
        return new SceneObject("Gate") { Transform = { LocalPosition = at.At(0) } }.With(gate).With(inside, new SceneObject("Seen").With(new SeenWaiting()).With(
            new SceneObject("Posts") { Transform = { LocalPosition = new(0, 0.6f, 0) }, Components = { Picture("Gate") } },
            new SceneObject("Beam").With(new SortingGroup(), order).With(new SceneObject("Front").With(group).With(
                new SceneObject("Bars") { Transform = { LocalPosition = new(0, High, 0) }, Components = { Picture("Bars") } }.Keep(out gate._bars),
                new SceneObject("Lintel") { Components = { Picture("Lintel") } }))));
    }

    static SpriteRenderer Picture(string part) => new() { Sprite = Sprites.Find("Raid/" + part) };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtAgentSpawn, OnSpawn);
        Hear(_eventBossRaidNextWave, () => _open.Register(() => Move(true), Pause));
        Hear(_eventBossRaidNextMap, () => Move(true));
        Hear(_eventBossRaidRetry, () => Move(false));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_enemies.MoveToDefaultPosition) _isPassed = true;
        else if (_isOpen && _isPassed) Move(false);
        for (var i = _coming.Count - 1; i >= 0; i--)
            if (_coming[i] == null || Step(_coming[i])) _coming.RemoveAt(i);
    }

    void OnSpawn(AgentSpawnArgs? args)
    {
        if (args?.Agent is not { } agent || !agent.HasTag(Tagger.Enemy) || !_enemies.MoveToDefaultPosition) return;
        _coming.Add(agent);
    }

    void Move(bool isOpen)
    {
        _open.UnRegister();
        if (isOpen == _isOpen) return;
        (_isOpen, _isPassed) = (isOpen, false);
        FightSounds.Skill(isOpen ? "Clong" : "Hammer_Wood");
        Tweens.Kill(_bars.Transform);
        _bars.Transform.TweenScaleY(isOpen ? Rolled : 1, isOpen ? Opening : Shutting).SetEase(isOpen ? Ease.OutCubic : Ease.OutBounce);
    }

    /// <summary>He steps out of the dark; true when he is in the light.</summary>
    bool Step(Agent agent)
    {
        // Some stand right beside it.
        var share = _isOpen ? Math.Clamp(Vector3.Distance(Transform.Position, agent.Transform.Position) / Near, 0, 1) : 1;
        agent.GraphicEngine.SetTintColor(Color.Lerp(Dark, Color.White, share));
        if (agent.Object.Find("Glide") is { } body) body.Transform.LocalScale = new Vector3(float.Lerp(Small, 1, share));
        return share >= 1;
    }
}
