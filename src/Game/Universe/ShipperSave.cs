/// <summary>Crews that carry goods away.</summary>
public sealed class ShipperSave : UniverseConstructionsSave<ShipperConstructionSave>;

/// <summary>The crew of one building.</summary>
public sealed class ShipperConstructionSave
{
    public Dictionary<int, ShipperActorSave> Actors = [];

    public ShipperActorSave AddActor(int construction, int position)
    {
        if (Actors.TryGetValue(position, out var known)) return known;
        Dirty();
        return Actors[position] = new ShipperActorSave { Skin = MathExtension.Random(0, 1), WorkConstruction = construction, WorkPosition = position };
    }

    public void Dirty() => DataManager.Save.Shipper.Dirty();
}

/// <summary>One of the crew.</summary>
public sealed class ShipperActorSave
{
    public int Skin = -1;
    public string Clothes = "0";
    public int WorkConstruction = -1;
    public int WorkPosition = -1;
    /// <summary>The first walk keeps step with the building's own work.</summary>
    public bool FirstTake = true;

    public void SetFirstTake(bool value)
    {
        if (FirstTake == value) return;
        FirstTake = value;
        Dirty();
    }

    public void Dirty() => DataManager.Save.Shipper.Dirty();
}
