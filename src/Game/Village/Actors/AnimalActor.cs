/*
 * Keeps a hen walking between random places of her coop, with a pause or a peck at each. Set ties
 * her to a coop and starts the free loop; Register and Remove then switch between the working and
 * the free one.
 */
namespace Brindlemoor.Game;

/// <summary>A hen. She walks about her yard, and when somebody looks after the coop there is something to peck.</summary>
public sealed class AnimalActor : Actor
{
    internal static readonly Template<AnimalActor> Template = new("Actor/Hen", () =>
        new SceneObject("Hen") { Layer = Layers.Actor, Transform = { LocalScale = new(0.5f, 0.5f, 1) }, Components = { new AnimalActor(), new Figure("Animal/Hen") } });

    public override ActorType Type => ActorType.Animal;
    internal ChickenCopPosition Cop { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        Pathfinding.IsStraight = true;
        Movement.BaseSpeed = 0.6f;
        // Built once for each hen and handed out again at every change of state.
        var (free, work) = (Live(new WaitTask(1, 5)), Live(new SetAnimationTask(false, "Eat"), new SetAnimationTask(false, "Eat")));
        State.Add(new BaseActivityTask(StateType.Free, _ => free));
        State.Add(new BaseActivityTask(StateType.Work, _ => work));
    }

    internal void Set(ChickenCopPosition cop)
    {
        // The coop comes first, since the tasks that the state starts ask it for a place.
        Cop = cop;
        Enter();
        State.Set(StateType.Free);
    }

    /// <summary>Somebody comes to work.</summary>
    public void Register() => State.Set(StateType.Work);
    public void Remove() => State.Set(StateType.Free);

    /// <summary>
    /// The place is asked for through a function, so the loop can be built before Cop is set.
    /// </summary>
    static SequenceTask Live(params BaseTask[] tasks) => new([new MoveToPositionTask(static actor => ((AnimalActor)actor).Cop.RandomPosition()) { AnimRun = "Walk" }, .. tasks]) { IsLoop = true };
}
