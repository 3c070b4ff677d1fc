namespace Brindlemoor.Game;

/// <summary>What heroes do at their buildings.</summary>
static class HeroTrees
{
    /// <summary>From whoever works to what he works at.</summary>
    const float Work = 0.8f;
    /// <summary>Heroes are broad, and one with a hat would carry whoever stands right behind him on his head.</summary>
    static readonly Vector2 Grand = new(1.3f, 2.2f), Common = new(0.9f, 1.3f);

    /// <summary>Villagers walk on, but two heroes stay where they are: rather near any villager than before the other hero.</summary>
    const float Lasting = 0.1f;
    /// <summary>Rather near to others than where something hides him, and still rather there than in somebody.</summary>
    const float HalfSeen = 0.01f;

    public static BaseTask[] States()
    {
        var (idle, carry, tend, stay) = (Idle(), Carry(), Tend(), Stay());
        return
        [
            new BaseActivityTask(StateType.Idle, actor => ((HeroActor)actor).Construction is GardenConstruction ? stay : idle),
            new BaseActivityTask(StateType.Work, actor => IsNurse(actor) ? carry : tend),
        ];
    }

    /// <summary>Looks after the building from all sides.</summary>
    static BaseTask Idle() => new SequenceTask(
        new MoveToPositionTask(Lookout),
        new WaitTask(3, 9)) { IsLoop = true };

    /// <summary>A spot at the building where he hides nobody and nothing hides him; where there is none, the one with most room.</summary>
    static Vector2 Lookout(Actor actor)
    {
        var (hero, ground) = ((HeroActor)actor, Assets.Get<SOPathGrid>());
        var spots = hero.Construction.Random;
        if (spots.Count == 0) return actor.Position;
        var (first, best, most) = (MathExtension.Random(0, spots.Count - 1), -1, 0f);
        for (var i = 0; i < spots.Count; i++)
        {
            var spot = (first + i) % spots.Count;
            var at = spots[spot].Position.XY();
            var room = RoomAt(at, hero) * (ground.IsGood(at) ? 1 : ground.IsFirm(at) ? HalfSeen : HalfSeen * HalfSeen);
            if (room > most) (best, most) = (spot, room);
            if (most >= 1) break;
        }
        return hero.Lookout = spots[best < 0 ? first : best].Position.XY();
    }

    /// <summary>How far the nearest one is, where 1 is far enough. Other heroes of the building may still be on their way.</summary>
    static float RoomAt(Vector2 spot, HeroActor hero)
    {
        var (room, villagers) = (float.MaxValue, Assets.Get<SOWorker>().All);
        for (var i = 0; i < villagers.Count; i++) room = MathF.Min(room, Apart(villagers[i].Position));
        // Whoever has time may come there any moment.
        foreach (var company in Assets.Get<SOMap>().Data!.Companies)
            foreach (var place in company.Spots) room = MathF.Min(room, Apart(place.Position));
        // Who works there may only be out for a meal, and his work lies left of him.
        var places = hero.Construction.Positions;
        for (var i = 0; i < places.Count; i++)
            if (places[i] is CraftPosition { Save.Lock: false } bench)
                room = MathF.Min(room, MathF.Min(Apart(bench.TranWork.Position.XY()), Apart(bench.TranWork.Position.XY() - Vector2.UnitX * Work)));
        if (hero.Construction is CanteenConstruction { WaitLine: var line })
            for (var i = 0; i < WaitLine.Queue; i++) room = MathF.Min(room, Apart(line.Point(i)));
        // Nobody stands on what others sit on.
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Canteen) is CanteenConstruction { tables: var tables })
            foreach (var table in tables)
                if (table.Object.Active)
                    foreach (var seat in table.eatSeats) room = MathF.Min(room, Apart(seat.Transform.Position.XY()));
        foreach (var child in hero.Object.Parent!.Children)
            if (child.Get<HeroActor>() is { } other && other != hero && Apart(other.Lookout, Grand) is var apart) room = MathF.Min(room, apart < 1 ? apart * Lasting : apart);
        return room;

        float Apart(Vector2 other, Vector2? size = null)
        {
            var apart = Vector2.Abs(other - spot) / (size ?? Common);
            return MathF.Max(apart.X, apart.Y);
        }
    }

    /// <summary>Friends of the garden keep to their places. Now and then one of them greets, but for those who are only there to be seen.</summary>
    static BaseTask Stay() => new SequenceTask(
        new SetAnimationTask(true, "Idle"), new WaitTask(3, 8),
        new BaseConditionTask(static actor => MathExtension.Random(0f, 1) < Liveliness(actor),
            new SequenceTask(new SetAnimationTask(true, "Wave", "Look", "Cheer"), new WaitTask(1.5f, 2.5f)))) { IsLoop = true };

    /// <summary>Fetches somebody who lies in the snow.</summary>
    static BaseTask Carry() => new SequenceTask(new MoveToPositionTask(static actor => Patient(actor).Position) { AnimMove = "Run", Hurry = static _ => 1 }, new CarryingTask());

    static BaseTask Tend() => new SequenceTask(new MoveToPositionTask(Bedside), new CuredTask());

    /// <summary>Before the house: the beds are behind its wall.</summary>
    static Vector2 Bedside(Actor actor)
    {
        const float before = -1.45f, beside = 0.5f;
        var (bed, house) = (Places.Work(actor), ((HeroActor)actor).Construction.Transform.Position);
        return new(bed.X - beside, MathF.Min(bed.Y - 0.1f, house.Y + before));
    }

    static float Liveliness(Actor actor) => actor.Shared.ContainsKey(SharedKey.Float) ? actor.Shared.GetShared<float>(SharedKey.Float) : 0.6f;
    static bool IsNurse(Actor actor) => ((HeroActor)actor).Construction is HospitalConstruction hospital && actor == hospital.Nurse;
    static WorkerActor Patient(Actor actor) => actor.Shared.GetShared<WorkerActor>(SharedKey.TargetActor)!;
}
