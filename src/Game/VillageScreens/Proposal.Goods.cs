namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Of what comes in, so much may be used up before nothing is saved any more.</summary>
    const double Nearly = 0.95;

    /// <summary>
    /// The fire or a workshop takes all that is made of a good for which a building waits: nobody sees that at a heap that only stays as it is. It is said
    /// once for each tier of the fire.
    /// </summary>
    Idea? MakeMore()
    {
        if (!DataManager.Save.Tutorial.Has(Lesson.MoreBeds) || _buildings.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction furnace) return null;
        // Where the task asks for a building, no other one matters now.
        var waiting = (_buildings.Asked != null ? [_buildings.Asked!] : _buildings.All).Where(static place => place is { Barrier: null, Save: { IsBuilding: false, IsUpgrading: false } }).SelectMany(static place => place.NextPrice, static (place, price) => (place, price));
        var (place, price) = waiting.Where(wish => !wish.price.IsEnough() && !WasTold(What(wish.price.Type)) && IsUsedUp(wish.price.Type)).OrderBy(static wish => wish.price.Value).FirstOrDefault();
        if (price is null) return null;
        var type = price.Type;
        var canSave = Fire.State == FurnaceType.Boost && !furnace.IsWanted && Assets.Get<SOConstructionTrackingConsumption>().GetConsumptions(type).MaxBy(static use => use.Value).Key == furnace;
        // The way to more of it tells what the day makes and the night takes.
        return new(Localisation.Get("Goods/AllUsed", type.ToNameText(), BuildText.Name(place.Entity)), "Get More", canSave ? "Fire/Calm" : "Fire/Stay", $"Material/{type.ToIcon()}", () =>
        {
            Pass(What(type));
            if (!GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { price.ToLootData() }) { For = place })) Lead(place);
        })
        {
            What = What(type), Otherwise = canSave ? () =>
            {
                Pass(What(type));
                Fire.Want(hotInTheCold: true);
            } : null,
        };

        string What(MaterialType good) => $"Goods/{good}{furnace.Save.Tier}";
    }

    static bool IsUsedUp(MaterialType good) => good != MaterialType.Food && Assets.Get<SOConstructionTrackingProduction>().GetProduction(good) is > 0 and var comes
        && Assets.Get<SOConstructionTrackingConsumption>().GetConsumption(good) >= Nearly * comes;
}
