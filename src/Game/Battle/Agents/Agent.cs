using System.Collections.Concurrent;

namespace Brindlemoor.Game.Battle;

/// <summary>
/// One fighter: a hero, an enemy, somebody of a troop. What he is and does lies in his engines, components on his object and
/// below it. Each step runs each of them once, in the order of the template.
/// </summary>
public class Agent : MonoEntity
{
    /// <summary>
    /// Spares the reflection in KindOf after the first agent with a given engine class; null is
    /// remembered too, for classes without an engine interface.
    /// </summary>
    [OutlivesRuns("Classes don't change.")]
    static readonly ConcurrentDictionary<Type, Type?> KindsOf = new();

    /// <summary>
    /// Set by whoever builds the fighter, as AgentTemplates.Make does. An anchor left null falls
    /// back to his own Transform.
    /// </summary>
    internal float _width = 1, _height = 1;
    internal Transform? _head, _center, _bottom;
    internal Collider? _collider2D;
    /// <summary>
    /// Runs last in Initialize, when health and stats are already tied together.
    /// </summary>
    internal Action? _onInitialize;

    /// <summary>
    /// One for each engine property below; only a starting capacity, so the collections would still
    /// grow past it.
    /// </summary>
    const int Kinds = 13;

    readonly List<IEngine> _engines = new(Kinds);
    readonly Dictionary<Type, IEngine> _byKind = new(Kinds);
    List<IAttributeSetter> _attributeSetters = [];
    AgentStatBridge? _statBridge;

    /// <summary>The fight is on for him: his brain decides.</summary>
    public bool AI { get; set; }
    public bool IsDead { get; set; }
    /// <summary>Whom he follows.</summary>
    public Agent? Leader { get; internal set; }
    /// <summary>How long he has been in this fight.</summary>
    public float FightSeconds { get; private set; }

    public float Width => _width;
    public float Height => _height;
    public Transform HeadTransform => _head ?? Transform;
    public Transform CenterTransform => _center ?? Transform;
    public Transform BottomTransform => _bottom ?? Transform;
    /// <summary>What others aim at.</summary>
    public Vector3 CenterPosition => CenterTransform.Position;
    public Vector3 FrontPosition => Beside(0.5f);
    public Vector3 RearPosition => Beside(-0.5f);
    public Collider? Collider2D => _collider2D;

    public IIdentifier Identifier { get; private set; } = new NullIdentifier();
    public IHealth HealthEngine { get; private set; } = new NullHealth();
    public IStats StatEngine { get; private set; } = new NullStats();
    public IDamageCalculator DamageCalculator { get; private set; } = new NullDamageCalculator();
    public IStateMachine StateMachine { get; private set; } = new NullStateMachine();
    public IAnimation AnimationEngine { get; private set; } = new NullAnimation();
    public IMovement MovementEngine { get; private set; } = new NullMovement();
    public ITargetFinder TargetFinder { get; private set; } = new NullTargetFinder();
    public ITaskRunner TaskRunner { get; private set; } = new NullTaskRunner();
    public ISkillCaster SkillCaster { get; private set; } = new NullSkillCaster();
    public IStatus StatusEngine { get; private set; } = new NullStatus();
    public IBrain BrainEngine { get; private set; } = new NullBrain();
    public IGraphic GraphicEngine { get; private set; } = new NullGraphic();

    protected override void OnCreated()
    {
        base.OnCreated();
        // A collider set beforehand wins over the one found on the object.
        if (_collider2D == null) _collider2D = Get<Collider>();
        // Includes inactive objects, so skills that are switched off get their stats as well.
        _attributeSetters = GetAllInChildren<IAttributeSetter>(inactive: true);
        foreach (var engine in GetAllInChildren<IEngine>()) Register(engine);
        TakeEngines();
        foreach (var engine in _engines) engine.Init(this);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var engine in _engines) engine.OnEnter();
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        // Time counts only while AI is on, but the engines below run either way.
        if (AI) FightSeconds += Time.FixedDelta;
        foreach (var engine in _engines) engine.OnExecute();
    }

    protected override void OnDisabled()
    {
        foreach (var engine in _engines) engine.OnExit();
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        // Null if Initialize was never called.
        _statBridge?.Dispose();
        base.OnDestroyed();
    }

    /// <summary>Makes him ready for a fight, once his stats, side and skills are set.</summary>
    public void Initialize()
    {
        FightSeconds = 0;
        HealthEngine.Reset();
        StateMachine.BackToDefaultState();
        TargetFinder.Clear();
        TaskRunner.OnExit();
        SkillCaster.InterruptAllSkills();
        StatusEngine.ClearAllStatus(false);
        SetAttribute();
        // The old bridge must let go of its listeners first, or each new fight would leave another
        // pair on the stats.
        _statBridge?.Dispose();
        // Building it resets health again and copies maximum and current health from the stats, so
        // these must be set before Initialize.
        _statBridge = new AgentStatBridge(this);
        _onInitialize?.Invoke();
    }

    /// <summary>Hands the stats on to the skills.</summary>
    public void SetAttribute()
    {
        foreach (var setter in _attributeSetters) setter.SetAttributes(this);
    }

    /// <summary>His engine of that kind, or the one that stands in for it.</summary>
    public T GetEngine<T>() where T : class, IEngine =>
        _byKind.TryGetValue(typeof(T), out var engine) ? (T)engine : throw new InvalidOperationException($"Null Engine is not defined for type {typeof(T).Name}");

    /// <summary>
    /// Shifts along x by a share of the width, towards the side he faces: width 0.9, direction 1
    /// and share 0.5 give 0.45.
    /// </summary>
    Vector3 Beside(float share) => Transform.Position + new Vector3(MovementEngine.Direction * Width * share, 0, 0);

    void Register(IEngine engine)
    {
        // A component that implements only IEngine itself has no kind and is left out.
        if (KindOf(engine.GetType()) is not { } kind) return;
        // Engines that lose here never enter the list, so they get neither Init nor steps from the
        // agent.
        if (_byKind.TryAdd(kind, engine)) _engines.Add(engine);
        else Log.Warning($"[Agent] {Name} has more than one {kind.Name}; the first one counts.");
    }

    /// <summary>The interface under which an engine is known.</summary>
    static Type? KindOf(Type engine) => KindsOf.GetOrAdd(engine, static type =>
        Array.Find(type.GetInterfaces(), kind => kind != typeof(IEngine) && typeof(IEngine).IsAssignableFrom(kind)));

    void TakeEngines()
    {
        Identifier = Take(Identifier);
        HealthEngine = Take(HealthEngine);
        StatEngine = Take(StatEngine);
        DamageCalculator = Take(DamageCalculator);
        StateMachine = Take(StateMachine);
        AnimationEngine = Take(AnimationEngine);
        MovementEngine = Take(MovementEngine);
        TargetFinder = Take(TargetFinder);
        TaskRunner = Take(TaskRunner);
        SkillCaster = Take(SkillCaster);
        StatusEngine = Take(StatusEngine);
        BrainEngine = Take(BrainEngine);
        GraphicEngine = Take(GraphicEngine);
    }

    T Take<T>(T stand) where T : class, IEngine
    {
        if (_byKind.TryGetValue(typeof(T), out var own)) return (T)own;
        stand.Init(this);
        _byKind[typeof(T)] = stand;
        return stand;
    }
}
