namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>Of what comes in, so much may be used up before nothing is saved any more.</summary>
    const double Nearly = 0.95;

    /// <summary>
    /// The fire or a workshop takes all that is made of a good for which the player waits: nobody sees that at a heap that only stays as it is. It is said
    /// once for each tier of the fire.
    /// </summary>
    Idea? MakeMore()
    {
        if (!DataManager.Save.Tutorial.Has(Lesson.MoreBeds) || _buildings.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction furnace) return null;
        var (made, used) = (Assets.Get<SOConstructionTrackingProduction>(), Assets.Get<SOConstructionTrackingConsumption>());
        var maker = _buildings.All.FirstOrDefault(place => place is { Save.Lock: false, Entity.Product.Type: not MaterialType.Food and var good } && !WasTold(good) && made.GetProduction(good) is > 0 and var comes && used.GetConsumption(good) >= Nearly * comes && IsShort(place));
        if (maker == null) return null;
        var (type, taker) = (maker.Entity.Product!.Type, used.GetConsumptions(maker.Entity.Product.Type).MaxBy(static use => use.Value).Key);
        var canSave = taker == furnace && Fire.State == FurnaceType.Boost && !furnace.IsWanted;
        // The way to more of it tells what the day leaves.
        var news = GoodsPace.AtWork(type) > 0 ? Localisation.Get("Goods/UsedByNight", type.ToNameText()) : Localisation.Get("Goods/AllUsed", BuildText.Name(taker.Entity), type.ToNameText());
        return new(news, "Storm/Fetch", canSave ? "Fire/Calm" : "Fire/Stay", $"Material/{type.ToIcon()}", () =>
        {
            Pass(What(type));
            var wish = _buildings.All.SelectMany(static place => place.Barrier is null ? place.NextPrice : []).Where(price => price.Type == type && !price.IsEnough()).MinBy(static price => price.Value);
            if (wish is null || !GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { wish.ToLootData() }))) maker.Press?.Click();
        })
        {
            What = What(type), Otherwise = canSave ? () =>
            {
                Pass(What(type));
                Fire.Want(hotInTheCold: true);
            } : null,
        };

        string What(MaterialType good) => $"Goods/{good}{furnace.Save.Tier}";
        bool WasTold(MaterialType good) => Passed.Value.ContainsKey(What(good));
    }
}
