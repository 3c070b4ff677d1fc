namespace Brindlemoor.Game;

/// <summary>An animal that is hunted. It roams its ground until somebody attacks it, and others take its place when it falls.</summary>
public sealed class MonsterActor : Actor
{
    /// <summary>As large as its mother, some day.</summary>
    const float Young = 0.76f;

    readonly List<Actor> _actors = [];
    int _hp;

    public override ActorType Type => ActorType.Monster;
    public GroundMonster Ground { get; private set; } = null!;
    public MonsterEntity Entity { get; private set; } = null!;
    /// <summary>Its place among those of its ground.</summary>
    public int Index { get; private set; }
    /// <summary>Shows that it was hit, and never falls.</summary>
    public bool IsInvincible { get; set; }
    public bool IsExist => _hp > 0;
    /// <summary>It stands and there is room for one more hunter.</summary>
    public bool CanAttack => IsExist && _actors.Count < Entity.ActorMax;

    protected override void OnCreated()
    {
        base.OnCreated();
        Pathfinding.IsStraight = true;
        foreach (var state in MonsterTrees.States()) State.Add(state);
    }

    /// <summary>Appears on a ground.</summary>
    public void Set(GroundMonster ground, int id, int index)
    {
        (Ground, Entity, Index) = (ground, DataManager.Base.Monster.Dictionary[id], index);
        Movement.BaseSpeed = 0.9f;
        // boars are the darkest thing on Kindle's snow, and mustn't weigh more than its houses; Quarrel's reindeer stand within a fence
        var size = DataManager.Base.Map.Data.MapId switch { 0 => 0.58f, 1 => 0.61f, 2 => 0.56f, _ => 0.72f };
        // three of a size would be one brown heap
        if (DataManager.Base.Map.Data.MapId == 0) size *= 1.1f - index % 3 * 0.12f;
        // nobody hunts a boar with its young
        if (DataManager.Base.Map.Data.MapId > 1 && index % 4 == 2) size *= Young;
        Transform.LocalScale = new(size, size, 1);
        Load($"Monster/{id}");
        Init();
        Enter();
        _actors.Clear();
        _hp = 0;
        State.Set(StateType.Spawn);
    }

    /// <summary>People feed it, and nobody hunts it.</summary>
    internal bool IsFed => Ground is GroundHunting && HuntTrees.Custom.Here.IsFeeding;

    internal void SpawnComplete() => _hp = Entity.HpMax;

    /// <summary>Somebody's throw has met it.</summary>
    public void Hit()
    {
        if (!IsExist) return;
        if (!IsInvincible && --_hp == 0)
        {
            State.Set(StateType.Die);
            return;
        }
        if (!IsFed) Rig.Play(1, "Hit", false, 0.05f);
    }

    public void Register(Actor actor)
    {
        if (!_actors.Contains(actor)) _actors.Add(actor);
    }

    /// <summary>A hunter lets it be. When nobody is left it roams again.</summary>
    public void Remove(Actor actor)
    {
        if (_actors.Remove(actor) && IsExist && _actors.Count == 0) State.Set(StateType.Free);
    }

    internal static readonly Template<MonsterActor> Template = new("Actor/Monster", () => new SceneObject("Monster") { Layer = Layers.Actor, Components = { new MonsterActor(), new Figure() } });
}
