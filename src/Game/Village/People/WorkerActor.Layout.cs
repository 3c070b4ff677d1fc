/*
 * Composes the villager's object, with the UIActor and Figure that OnCreated and Turn fetch from
 * it.
 */
namespace Brindlemoor.Game;

partial class WorkerActor
{
    internal static readonly Template<WorkerActor> Template = new("Actor/Worker",
        () => new SceneObject("Worker") { Layer = Layers.Actor, Components = { new WorkerActor(), new Figure(), new UIActor() }, Children = { Lantern.Build() } });
}
