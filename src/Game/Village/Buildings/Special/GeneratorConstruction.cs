namespace Brindlemoor.Game;

/// <summary>A home. Each of its beds brings somebody to the village.</summary>
public sealed class GeneratorConstruction : BaseConstruction
{
    /// <summary>The houses that stand when the first village begins: men live in one, women in the other.</summary>
    const int FirstMen = 0, FirstWomen = 4;
    const int Haymoor = 1, Quarrel = 2;
    /// <summary>Haymoor's shapes: nobody sees two alike beside each other.</summary>
    static readonly int[] Farms = [0, 3, 1, 2, 2, 0, 3, 4];

    /// <summary>Places around the little fire, from its middle.</summary>
    static readonly Vector2[] Circle = [new(-1.15f, 0.1f), new(1.15f, 0.15f), new(-0.65f, 0.85f), new(0.7f, 0.9f)];

    SOWorkerSkin _soWorkerSkin = null!;
    SOMap _map = null!;
    /// <summary>The looks by tier, for each shape that a home can have.</summary>
    internal Tier[][] _shapes = [];

    /// <summary>How many homes the village had before this one.</summary>
    internal int Number { get; private set; }

    /// <summary>Which of the village's own shapes it has.</summary>
    internal int Shape { get; private set; }

    static bool IsEastern(ConstructionEntity home) => home.Build.Position.X > 0;

    static bool IsVeryBeginning => DataManager.Save is { Map: { Id: 0 } and MapNormalSave, TimeModel: { Day: 0, Model.State: StateType.None } };

    /// <summary>Neighbours live in houses of different shapes.</summary>
    public override void Init(int id)
    {
        var homes = DataManager.Base.Map.Data.GetConstructions(ConstructionType.Generator).ToList();
        Number = homes.FindIndex(home => home.Id == id);
        // Every other house is of the kind that only this village has. In Quarrel nobody builds as they do across the stream, and each bank takes turns for itself.
        Shape = DataManager.Base.Map.Data.MapId switch
        {
            _ when _shapes.Length == 0 => 0,
            0 => Number % _shapes.Length,
            Haymoor => Farms[Number % Farms.Length],
            Quarrel => (IsEastern(homes[Number]) ? 1 : 0) + homes.Take(Number).Count(home => IsEastern(home) == IsEastern(homes[Number])) % 2 * 2,
            _ => Number % 2 == 1 ? 1 + Number / 2 % (_shapes.Length - 1) : 0,
        };
        if (_shapes.Length > 0) UpgradeTier!._tiers = _shapes[Shape];
        if (Lock != null && ConstructionLayout.Picture($"Construction/Home{Shape}/Ghost") is { } plan) Lock!.objFrame.Get<SpriteRenderer>()!.Sprite = plan;
        base.Init(id);
    }

    public override void Enter()
    {
        base.Enter();
        if (!IsVeryBeginning) return;
        if (Save.Id == FirstMen) Settle(Gender.Male);
        if (Save.Id == FirstWomen) Settle(Gender.Female);
    }

    public override void BuildSuccess()
    {
        base.BuildSuccess();
        SOWorkerSpawn.Instance?.Spawn(Save.Positions.Where(static bed => !bed.Lock).Select(bed => new SpawnRequest(Save.Id, bed.Id)).ToArray());
    }

    public override void AddSlot(int index)
    {
        base.AddSlot(index);
        SOWorkerSpawn.Instance?.Spawn([new(Save.Id, index)]);
    }

    public override int InviteActor(Actor actor, int index)
    {
        var bed = base.InviteActor(actor, index);
        if (bed < 0) return -1;
        actor.Shared.SetShared(SharedKey.GeneratorConstruction, this);
        actor.Shared.SetShared(SharedKey.SleepPosition, Positions[bed]);
        ((WorkerActor)actor).Save.InviteGenerator(Save.Id, bed);
        return bed;
    }

    public override void RemoveActor(Actor actor)
    {
        base.RemoveActor(actor);
        actor.Shared.Removed(SharedKey.GeneratorConstruction);
        actor.Shared.Removed(SharedKey.SleepPosition);
    }

    /// <summary>Whoever opens the game for the first time finds its people around the only fire there is.</summary>
    void Settle(Gender gender)
    {
        foreach (var worker in Actors.OfType<WorkerActor>())
        {
            if (worker.Save.Skin != (int)gender)
            {
                // Asked first: what he wears as yet would count as a fashion.
                worker.Save.SetClothes(_soWorkerSkin.AnimNewWorker((int)gender));
                worker.Save.SetSkin((int)gender);
            }
            if (_map.Data!.Campfire == null) continue;
            var fire = _map.Data.Campfire.Position.XY();
            worker.Place(fire + Circle[worker.Save.Id % Circle.Length]);
            worker.Movement.LookAt(fire);
        }
    }
}
