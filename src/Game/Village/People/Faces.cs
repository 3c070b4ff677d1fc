namespace Brindlemoor.Game;

/// <summary>The heads and names of those who live here, for signs and lists that are about them.</summary>
public static class Faces
{
    const string Anybody = "CommonIcon/Worker_On";
    /// <summary>Far from the names of his neighbours.</summary>
    const int OthersBefore = 29;
    /// <summary>Who stays in one village isn't met again in the next.</summary>
    const int OthersBehind = 25;

    public static string Of(Actor? actor) => actor is WorkerActor { Face: var face } && Sprites.Has($"Head/{face}") ? $"Head/{face}" : Anybody;

    /// <summary>By night everybody has his eyes shut but who works on.</summary>
    public static string InBed(Actor? actor) => DataManager.Save.TimeModel.Model!.State == StateType.Sleep && actor?.State.Type != StateType.Work ? Asleep(actor) : Of(actor);

    public static string Asleep(Actor? actor) => actor is WorkerActor { Face: var face } && Sprites.Has($"Asleep/{face}") ? $"Asleep/{face}" : Of(actor);

    /// <summary>Whoever takes the place of one who is gone is called otherwise.</summary>
    public static string NameOf(WorkerSave villager)
    {
        var names = Localisation.Get(villager.Skin == (int)Gender.Female ? "Villager/Women" : "Villager/Men").Split(", ");
        return names[(villager.Id + OthersBefore * villager.Before + OthersBehind * DataManager.Save.Map.Id) % names.Length];
    }

    /// <summary>The first of them by name. A single one who is left has a name, too.</summary>
    public static string NamesOf(List<WorkerActor> villagers)
    {
        const int most = 2;
        var named = villagers.Count == most + 1 ? villagers.Count : most;
        return $"{string.Join(", ", villagers.Take(named).Select(static one => NameOf(one.Save)))}{(villagers.Count > named ? $" +{villagers.Count - named}" : "")}";
    }

    /// <summary>One of them stands for all: who has been here longest.</summary>
    public static string OfVillage() => Of(Eldest);

    public static string NameOfVillage() => Eldest is { } eldest ? NameOf(eldest.Save) : Localisation.Get("Villager/Somebody");

    static WorkerActor? Eldest => Assets.Get<SOWorker>().All.FirstOrDefault(static one => one.Save.Alive);
}
