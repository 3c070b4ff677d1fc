namespace Brindlemoor.Game;

/// <summary>The heads of those who live here, for signs and lists that are about them.</summary>
public static class Faces
{
    const string Anybody = "CommonIcon/Worker_On";

    public static string Of(Actor? actor) => actor is WorkerActor { Face: var face } && Sprites.Has($"Head/{face}") ? $"Head/{face}" : Anybody;

    /// <summary>One of them stands for all: who has been here longest.</summary>
    public static string OfVillage() => Of(Assets.Get<SOWorker>().All.FirstOrDefault(static one => one.Save.Alive));
}
