namespace Brindlemoor.Game;

/// <summary>The heads and names of those who live here, for signs and lists that are about them.</summary>
public static class Faces
{
    const string Anybody = "CommonIcon/Worker_On";
    /// <summary>Far from the names of his neighbours.</summary>
    const int OthersBefore = 29;
    /// <summary>Who stays in one village isn't met again in the next.</summary>
    const int OthersBehind = 25;
    /// <summary>So many men, and as many women.</summary>
    const int Walkers = 3;
    internal const int Walking = 2 * Walkers;

    public static string Of(Actor? actor) => actor is WorkerActor { Face: var face } && Sprites.Has($"Head/{face}") ? $"Head/{face}" : Anybody;

    /// <summary>By night everybody has his eyes shut but who works on.</summary>
    public static string InBed(Actor? actor) => DataManager.Save.TimeModel.Model!.State == StateType.Sleep && actor?.State.Type != StateType.Work ? Asleep(actor) : Of(actor);

    public static string Asleep(Actor? actor) => actor is WorkerActor { Face: var face } && Sprites.Has($"Asleep/{face}") ? $"Asleep/{face}" : Of(actor);

    /// <summary>
    /// The first men and women of a village walk on to the next one with the player: there they have the same faces, and so the same names. Whoever takes the
    /// place of one who is gone is called otherwise.
    /// </summary>
    public static string NameOf(WorkerSave villager)
    {
        var names = Localisation.Get(villager.Skin == (int)Gender.Female ? "Villager/Women" : "Villager/Men").Split(", ");
        var order = OrderOf(villager);
        return names[GoesAlong(villager) ? order : Walkers + (order + OthersBefore * villager.Before + OthersBehind * DataManager.Save.Map.Id) % (names.Length - Walkers)];
    }

    /// <summary>He comes along to the next village.</summary>
    public static bool GoesAlong(WorkerSave villager) => villager.Before == 0 && OrderOf(villager) < Walkers;

    /// <summary>How many of his kind were there before him, as for his face.</summary>
    static int OrderOf(WorkerSave villager) => DataManager.Save.Worker.Dictionary.Values.Count(other => other.Id < villager.Id && other.Skin == villager.Skin);

    /// <summary>The first of them by name. A single one who is left has a name, too.</summary>
    public static string NamesOf(List<WorkerActor> villagers)
    {
        const int most = 2;
        var named = villagers.Count == most + 1 ? villagers.Count : most;
        return $"{string.Join(", ", villagers.Take(named).Select(static one => NameOf(one.Save)))}{(villagers.Count > named ? $" +{villagers.Count - named}" : "")}";
    }

    /// <summary>One of them stands for all: who has been here longest.</summary>
    public static string OfVillage() => Of(Eldest);

    public static string NameOf(WorkerActor? villager) => villager is null ? Localisation.Get("Villager/Somebody") : NameOf(villager.Save);

    static WorkerActor? Eldest => Assets.Get<SOWorker>().All.FirstOrDefault(static one => one.Save.Alive);
}
