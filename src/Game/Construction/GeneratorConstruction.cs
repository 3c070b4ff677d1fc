/*
 * Links beds to villagers in both directions. Finishing the home or adding a slot sends
 * SOWorkerSpawn one request per bed, named by the home's Save.Id and the bed's id, and inviting or
 * removing an actor writes or clears the two shared keys that hold its home and sleeping place.
 */
namespace Brindlemoor.Game;

/// <summary>A home. Each of its beds brings somebody to the village.</summary>
public sealed class GeneratorConstruction : BaseConstruction
{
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
        // Without a bed the actor must not be marked as living here.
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
}
