namespace Brindlemoor.Game;

/// <summary>Keeps the animals of one place alive: whatever falls is replaced after a while.</summary>
public class GroundMonster : MonoEntity
{
    readonly List<MonsterActor> _monsters = [];

    /// <summary>Seconds until another one comes.</summary>
    public float SpawnTime { get; init; } = 20;
    public BaseConstruction Construction { get; private set; } = null!;
    public IReadOnlyList<MonsterActor> Monsters => _monsters;

    public void Init(BaseConstruction construction) => Construction = construction;

    /// <summary>The village is open: the first ones appear, the others follow.</summary>
    public virtual void Enter() { }

    /// <summary>Each keeps to a corner of its own, so that one sees them all.</summary>
    public Vector2[] Corners { get; init; } = [new(-1.9f, -0.5f), new(1.95f, -0.3f), new(0.05f, -1.15f), new(-3.6f, 0.5f), new(3.7f, 0.6f)];

    /// <summary>Somewhere in the corner of one of them.</summary>
    public virtual Vector2 RandomPosition(int index) => Transform.Position.XY() + Corners[index % Corners.Length] + RandomSource.InCircle() * new Vector2(0.4f, 0.2f);

    /// <summary>How far from its middle the first hunters stand, to the left and to the right.</summary>
    public (float Left, float Right) Sides { get; init; } = (3.8f, 3.8f);

    /// <summary>Where its first hunters stand, if there is no room at its sides.</summary>
    public Vector2[] Stands { get; init; } = [];

    /// <summary>Where a hunter stands: on both sides in turn, each farther up than the one before, so that no animal hides him and he hides nobody.</summary>
    public Vector2 Stand(int place)
    {
        if (place < Stands.Length) return Transform.Position.XY() + Stands[place];
        var row = place / 2;
        return Transform.Position.XY() + new Vector2(place % 2 == 0 ? -Sides.Left - 0.3f * row : Sides.Right + 0.3f * row, -0.9f + 0.75f * row);
    }

    public virtual MonsterActor Spawn(int id, int index)
    {
        var monster = Pool.Shared.Spawn(MonsterActor.Template, Object).Get<MonsterActor>()!;
        monster.Place(RandomPosition(index));
        monster.Set(this, id, index);
        _monsters.Add(monster);
        return monster;
    }

    /// <summary>Not before the building itself shows.</summary>
    public void Spawn(int id, int index, float delay) => new InvokeKey().Register(() => Spawn(id, index), MathF.Max(delay, 0.1f));
    public void Remove(MonsterActor monster) => _monsters.Remove(monster);
    public void Respawn(MonsterActor monster) => Spawn(monster.Entity.Id, monster.Index, SpawnTime);

    /// <summary>One that can be hunted; none while all have fallen or are surrounded.</summary>
    public MonsterActor? GetCanAttack()
    {
        var first = _monsters.RandomIndex();
        for (var i = 0; i < _monsters.Count; i++)
        {
            var monster = _monsters[(first + i) % _monsters.Count];
            if (monster != null && monster.CanAttack) return monster;
        }
        return null;
    }
}

/// <summary>The prey of the hunting ground: the more hunters there is room for, the more of it.</summary>
public sealed class GroundHunting : GroundMonster
{
    public override void Enter()
    {
        var (id, build) = (DataManager.Base.Map.Data.GroundHunting!.Monster, Construction.Entity.Build);
        var capacity = DataManager.Base.Monster.Dictionary[id].Capacity;
        if (capacity <= 0) return;
        for (var index = 0; index < build.Slot / capacity; index++)
        {
            var isThere = (index + 1) * capacity <= build.StartSlot;
            Spawn(id, index, isThere ? 0 : (index + 1 - (float)build.StartSlot / capacity) * SpawnTime);
        }
    }
}

/// <summary>Flying beasts that circle above their nests, one after the other.</summary>
public sealed class GroundFlyingDinosaur : GroundMonster
{
    const int Dinosaur = 1;

    internal Transform[] _posSpawn = [];

    public override void Enter()
    {
        for (var i = 0; i < _posSpawn.Length; i++) Spawn(Dinosaur, i, SpawnTime * i);
    }

    /// <summary>Above its own nest.</summary>
    public override Vector2 RandomPosition(int index) => _posSpawn[index].Position.XY() + RandomSource.InCircle() * new Vector2(0.3f, 0.15f);
}

/// <summary>Dragons that let people gather what they shed. Nobody can harm them, and once they are there they stay.</summary>
public sealed class GroundDragon : GroundMonster
{
    const int Dragon = 3;

    /// <summary>Where one, two or three of them lie.</summary>
    internal Transform[][] _posSpawn = [];

    public void SetNumberDragon(int count)
    {
        for (var i = Monsters.Count; i < count; i++) Spawn(Dragon, i).IsInvincible = true;
        for (var i = 0; i < count; i++) Monsters[i].Place(_posSpawn[count - 1][i].Position.XY());
    }
}
