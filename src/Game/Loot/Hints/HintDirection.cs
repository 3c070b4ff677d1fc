namespace Brindlemoor.Game;

/// <summary>Where the button of a hint leads, if anywhere: to the building that the thing comes from.</summary>
static class HintDirection
{
    /// <summary>Goods have a workshop; hammers and what is made on the side come from elsewhere.</summary>
    public static Action? To(MaterialType type)
    {
        if (SOConstruction.Instance is not { } buildings) return null;
        return To(buildings.GetConstructionProduce(type) ?? (type == MaterialType.Hammer ? buildings.GetOnly(ConstructionType.SlotMachine) : buildings.GetConstructionProduceBonus(type)));
    }

    /// <summary>Lessons lead the player themselves, and nobody can go to what isn't built, or where he is.</summary>
    public static Action? To(BaseConstruction? construction) =>
        construction is { Save.Lock: false } building && DataManager.Save.Tutorial.CurTut == 0 && !Way.IsAt(building) ? Way.To(new RequireData(RequireType.Construction, building.Entity.Id)) : null;
}
