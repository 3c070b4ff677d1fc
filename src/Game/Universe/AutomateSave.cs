/// <summary>Buildings of the side village that work by themselves.</summary>
public sealed class AutomateSave : UniverseConstructionsSave<AutomateConstructionSave>;

/// <summary>One such building.</summary>
public sealed class AutomateConstructionSave
{
    /// <summary>
    /// By work position, so a place holds one actor at most.
    /// </summary>
    public Dictionary<int, AutomateActorSave> Actors = [];
    public bool IsAutomate;
    /// <summary>Seconds into the running piece of work.</summary>
    public double Progress;

    /// <summary>
    /// Gives back whoever already has the place, with his looks unchanged; only a free place gets a
    /// new actor, whose skin is drawn once and then kept.
    /// </summary>
    public AutomateActorSave AddActor(int construction, int position)
    {
        if (Actors.TryGetValue(position, out var known)) return known;
        Dirty();
        return Actors[position] = new AutomateActorSave { Skin = MathExtension.Random(0, 1), WorkConstruction = construction, WorkPosition = position };
    }

    public void Automate()
    {
        if (IsAutomate) return;
        IsAutomate = true;
        Dirty();
    }

    public void Claim()
    {
        // Starts again from zero instead of taking off the length of one piece, so seconds beyond
        // it aren't carried over.
        Progress = 0;
        Dirty();
    }

    /// <summary>
    /// A building has no save of its own: it marks the save that holds all of them, as its actors
    /// do too.
    /// </summary>
    public void Dirty() => DataManager.Save.Automate.Dirty();
}

/// <summary>Who works there.</summary>
public sealed class AutomateActorSave
{
    public int Skin = -1;
    public string Clothes = "0";
    public int WorkConstruction = -1;
    public int WorkPosition = -1;

    public void SetClothes(string value)
    {
        if (Clothes == value) return;
        Clothes = value;
        Dirty();
    }

    public void Dirty() => DataManager.Save.Automate.Dirty();
}
