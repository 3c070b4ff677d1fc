namespace Brindlemoor.Game;

/// <summary>A way to one more place to work.</summary>
/// <param name="Place">Where somebody will work.</param>
/// <param name="First">Where the player begins: there, or at the furnace that opens the plot.</param>
/// <param name="Worth">All that it takes, in gems.</param>
/// <param name="IsReady">Levels that can all be paid now: they need nobody to build.</param>
sealed record NextJob(BaseConstruction Place, BaseConstruction First, double Worth, bool IsReady = false)
{
    /// <summary>So shortly before a workshop opens somebody can wait for it.</summary>
    static readonly TimeSpan Soon = TimeSpan.FromSeconds(90);
    /// <summary>Meals for each villager.</summary>
    const int FullPantry = 10;
    /// <summary>Prices that lie in a store of plenty, and minutes for which it lasts.</summary>
    const int Many = 10, Hour = 60;

    /// <summary>
    /// What can be had at once, then the cheapest one, be it a new workshop, the fire that opens one, or levels of an old one.
    /// What is being built already costs nothing.
    /// </summary>
    public static NextJob? Cheapest(SOConstruction buildings) =>
        buildings.Pick.Where(static place => !HasCooksEnough(place)).Select(Of).OfType<NextJob>().MinBy(static way => (!way.IsReady, way.Worth));

    /// <summary>There isn't a meal for everybody, nor what one could cook.</summary>
    static bool IsHungry => UIMaterialFood.IsTooLittle(MaterialType.Food, DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value);

    /// <summary>Enough to cook for everybody for days.</summary>
    static bool IsPantryFull => DataManager.Base.Material.Get(MaterialType.Food).Source.TrueForAll(static part => part.Save.Value >= part.Value * FullPantry * DataManager.Save.Worker.Alive.Count);

    /// <summary>Without a cook no meat becomes a meal; but somebody has to bring it first.</summary>
    static bool LacksCook(BaseConstruction place) =>
        place is CanteenConstruction { LacksCook: true } kitchen && (kitchen.HasWorkForMore || SOConstruction.Instance!.GetRawFoodConstruction().Exists(static maker => maker.Actors.Count > 0));

    /// <summary>Nobody makes what the fire burns, and it goes out within the hour. A lesson that sends people elsewhere only gives way when it is about to.</summary>
    public static bool LacksStoker(BaseConstruction place) => place is { Save.Lock: false, Entity.Product.Type: var good }
        && SOConstruction.Instance!.GetOnly(ConstructionType.Furnace) is FurnaceConstruction { Save.Lock: false } fire
        && fire.Supply(FurnaceType.Normal).Type == good && Assets.Get<SOConstructionTrackingProduction>().IsUnstaffed(good)
        && fire.Minutes(FurnaceType.Normal) <= (DataManager.Save.Tutorial.CurTut == 0 ? Hour : DataManager.Live.Config.Furnace_WarningMinutes);

    /// <summary>Nobody makes anything there, though all that it takes lies ready, and what was made before doesn't lie about in heaps.</summary>
    internal static bool IsDeserted(BaseConstruction place) => place.Actors.Count == 0 && place.Data.GetSupply(1).IsEnough() && !HasPlenty(place);

    /// <summary>Nobody works there, and a task asks for what is made, or something could be built or raised if there was more of it.</summary>
    internal static bool IsAwaited(BaseConstruction place)
    {
        if (place.Actors.Count > 0 || place.Entity.Product is not { Type: var good }) return false;
        return (DataManager.Save.Mission.IsAsked(good) || IsShort(place)) && IsDeserted(place);
    }

    /// <summary>Something could be built or raised if there was more of what is made there.</summary>
    internal static bool IsShort(BaseConstruction place)
    {
        if (place.Entity.Product is not { Type: var good }) return false;
        foreach (var wish in SOConstruction.Instance!.All)
            if (Lacks(wish, good)) return true;
        return false;
    }

    /// <summary>Asked of each building for each empty workshop, every second: lists of all prices would take their memory.</summary>
    /// <param name="times">So many times the price should lie there.</param>
    static bool Lacks(BaseConstruction wish, MaterialType good, double times = 1)
    {
        if (wish.Barrier is null)
            foreach (var price in wish.NextPrice)
                if (price.Type == good && !price.Save.IsEnough(times * price.Value)) return true;
        if (wish is not { Save: { Lock: false } save, UpgradeMachine: { } machines }) return false;
        foreach (var machine in save.Machines.Keys)
            if (!save.WaitsForTier(machine) && machines.Lacks(machine, good, times)) return true;
        return false;
    }

    /// <summary>Of what is made there lies so much that no price takes more than a small part of it, and others can work with it for an hour. A task that wants it gathered wants more.</summary>
    internal static bool HasPlenty(BaseConstruction place)
    {
        if (place is CanteenConstruction) return !IsHungry && !LacksCook(place);
        if (place.Entity.Product is not { Type: var good }) return false;
        var store = DataManager.Save.MaterialProduct.GetMaterial(good).Value;
        if (store <= 0 || DataManager.Save.Mission.IsAsked(good)) return false;
        foreach (var wish in SOConstruction.Instance!.All)
            if (Lacks(wish, good, Many)) return false;
        return Assets.Get<SOConstructionTrackingConsumption>().GetConsumption(good) * Hour <= store;
    }

    /// <summary>Nothing is more urgent than the work there.</summary>
    public static bool IsNeeded(BaseConstruction place, SOConstruction buildings) => LacksStoker(place) || !IsHungry || LacksCook(place) || buildings.GetRawFoodConstruction().Contains(place);

    /// <summary>
    /// Of the places that are free already: above all a kitchen in which nobody cooks, and where nobody makes what the fire burns. Then where a task
    /// asks for somebody, where food comes from while it is low, where nobody works, and where a good is made that tasks or upgrades lack. Advice that is another one at each look helps nobody, so a place stays named until somebody was sent there or it is missed no longer.
    /// </summary>
    public static BaseConstruction? Free(SOConstruction buildings) => Wanted(buildings) is { } place ? SourceOf(place, buildings) : null;

    /// <summary>Whoever came there would only wait while nobody makes what is needed for the work: that place comes first.</summary>
    static BaseConstruction SourceOf(BaseConstruction place, SOConstruction buildings)
    {
        foreach (var part in place.Data.GetSupply(1))
            if (!part.IsEnough() && buildings.GetConstructionsProduce(part.Type) is var makers && makers.TrueForAll(static maker => maker.Actors.Count == 0)
                && makers.Find(IsFree) is { } maker) return SourceOf(maker, buildings);
        return place;
    }

    static BaseConstruction? Wanted(SOConstruction buildings)
    {
        if (Opening(buildings) is not null) return null;
        var named = DataManager.Save.Construction;
        // Where others can do the work he is still of more use than without any, but for a kitchen with nothing to cook.
        if (FreePlaces(buildings).FirstOrDefault() is not { } first) return buildings.Pick.FirstOrDefault(static place => HasRoom(place) && place is not CanteenConstruction { HasWorkForMore: false });
        if (buildings.Get(named.NeededAt) is { } place && place != first && IsFree(place) && place.Actors.Count == named.NeededBeside && !IsMoreUrgent(first, place, buildings)) return place;
        named.SetNeeded(first.Save.Id, first.Actors.Count);
        return first;
    }

    /// <summary>Food is missed until the pantry is full again: it runs low before each meal.</summary>
    static bool IsMoreUrgent(BaseConstruction place, BaseConstruction than, SOConstruction buildings)
    {
        if (LacksCook(place) != LacksCook(than)) return LacksCook(place);
        if (LacksStoker(place) != LacksStoker(than)) return LacksStoker(place);
        if (place == buildings.Asked && place.Actors.Count == 0 || IsNeeded(place, buildings) && !IsNeeded(than, buildings)) return true;
        if (!IsPantryFull && buildings.GetRawFoodConstruction().Contains(than)) return false;
        if (IsDeserted(place) != IsDeserted(than)) return IsDeserted(place);
        var lacking = UIButtonNextMission.MissingGoods();
        if (IsLacking(place) != IsLacking(than)) return IsLacking(place);
        if (IsAwaited(place) != IsAwaited(than)) return IsAwaited(place);
        return IsShort(place) != IsShort(than) ? IsShort(place) : HasPlenty(than) && !HasPlenty(place);

        bool IsLacking(BaseConstruction maker) => maker.Entity.Product is { Type: var good } && lacking.Contains(good);
    }

    /// <summary>Where the player begins who looks for work for somebody.</summary>
    public static BaseConstruction? Begin(SOConstruction buildings) => Opening(buildings) ?? Free(buildings) ?? Cheapest(buildings)?.First;

    /// <summary>Somebody could work there.</summary>
    public static bool HasRoom(BaseConstruction building) => !building.Save.Lock && building.FindAvailable() >= 0;

    /// <summary>Somebody without work could go there at once.</summary>
    public static bool CanStaff(BaseConstruction place) => HasRoom(place) && Assets.Get<SOWorker>().IsAnybodyFree;

    /// <summary>What the button is called that brings somebody there: while all have work he has to come from elsewhere.</summary>
    public static string HelpAt(BaseConstruction place) => CanStaff(place) ? "Workers/Idle/Send" : HasRoom(place) ? "Workers/Idle/Move" : "Go";

    /// <summary>False when nobody can.</summary>
    public static bool Staff(BaseConstruction place) => HasRoom(place) && Assets.Get<SOWorker>().GetFree() is { } free && UIConstruction.Send(free, place);

    /// <summary>
    /// Who is missed least where he works now, when nobody is free. Cooks stay. One of several goes before somebody who works alone; and nobody leaves his workshop
    /// empty for one that isn't, unless there is plenty of what he makes, nor when he is the only one who brings food or feeds the fire.
    /// </summary>
    public static Transfer? Spare(BaseConstruction to)
    {
        if (SOConstruction.Instance is not { } buildings || Assets.Get<SOWorker>().IsAnybodyFree) return null;
        var from = ByNeed(buildings, place => place != to && place is not CanteenConstruction && (place.Actors.Count > 1 || place.Actors.Count > 0 && !IsVital(place, buildings) && HasPlenty(place))).LastOrDefault()
            ?? (to.Actors.Count > 0 ? null : ByNeed(buildings, place => place != to && place.Actors.Count > 0 && !IsVital(place, buildings)).LastOrDefault());
        return from is BaseWorkingConstruction { NextToLeave: { } one } workshop ? new(one, workshop, to) : null;
    }

    /// <summary>While all have work: where too little is made of what houses or upgrades lack, though somebody elsewhere makes what nothing lacks.</summary>
    public static BaseConstruction? Understaffed(SOConstruction buildings) =>
        ByNeed(buildings, static place => place.Actors.Count > 0 && IsFree(place) && IsShort(place)).FirstOrDefault() is { } place && Spare(place) is { From: var from } && !IsShort(from) ? place : null;

    static bool IsVital(BaseConstruction place, SOConstruction buildings) => place is CanteenConstruction || buildings.GetRawFoodConstruction().Contains(place)
        || buildings.GetOnly(ConstructionType.Furnace) is FurnaceConstruction fire && fire.Supply(FurnaceType.Normal).Type == place.Entity.Product?.Type;

    /// <summary>He would be of use there, too: where enough is cooked for everybody, or all that there is, nobody else is needed.</summary>
    public static bool IsFree(BaseConstruction building) => HasRoom(building) && !WorkShare.FeedsAll(building) && !HasCooksEnough(building);

    /// <summary>Another cook would find nothing to cook.</summary>
    static bool HasCooksEnough(BaseConstruction place) => place is CanteenConstruction { Actors.Count: > 0, HasWorkForMore: false };

    /// <summary>All where he would be of use, in that order.</summary>
    public static IEnumerable<BaseConstruction> FreePlaces(SOConstruction buildings) => ByNeed(buildings, IsFree);

    /// <summary>
    /// The workshop for which the first village keeps its last one without work: it opens in a moment, a lesson sends him there, and he is needed nowhere more.
    /// Later he begins where there is room, as a tap on the new one brings somebody from where several work.
    /// </summary>
    public static BaseConstruction? Opening(SOConstruction buildings) =>
        DataManager.Save.Map.Id == 0 && buildings.Pick.Any(Opens) && Assets.Get<SOWorker>().All.Count(static villager => villager.Save.Free) == 1
            && ByNeed(buildings, static place => Opens(place) || IsFree(place)).First() is var first && Opens(first) ? first : null;

    static bool Opens(BaseConstruction place) => place.Save.IsInBuild && place.Save.Remaining < Soon;

    static IEnumerable<BaseConstruction> ByNeed(SOConstruction buildings, Func<BaseConstruction, bool> isOpen)
    {
        var lacking = UIButtonNextMission.MissingGoods();
        return buildings.Pick.Where(isOpen).OrderByDescending(LacksCook).ThenByDescending(LacksStoker)
            .ThenByDescending(building => building == buildings.Asked && building.Actors.Count == 0).ThenByDescending(building => IsNeeded(building, buildings))
            .ThenByDescending(IsDeserted)
            .ThenBy(building => building.Entity.Product is { } product && lacking.IndexOf(product.Type) is >= 0 and var place ? place : lacking.Count)
            .ThenByDescending(Opens).ThenByDescending(IsAwaited).ThenByDescending(IsShort).ThenBy(HasPlenty).ThenBy(Supply).ThenBy(static building => building.Actors.Count);
    }

    /// <summary>How long one would work for what lies there, in powers of ten: small differences are no reason to go.</summary>
    static int Supply(BaseConstruction maker) =>
        maker.Data.GetBaseProduct() is { Value: > 0 } made ? (int)Math.Log10(1 + made.Save.Value / made.Value) : 0;

    static NextJob? Of(BaseConstruction place)
    {
        if (!place.Save.Lock) return OfLevels(place);
        if (place.Save.IsBuilding) return new(place, place, 0);
        var price = WorthOf(place.Entity.Build.Material);
        if (UtilityHelper.IsBuild(place.Entity.Build.Build)) return new(place, place, price);
        return SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } furnace && place.Entity.Build.Build is { } need
            && need.Construction == furnace.Entity.Id && need.Tier == furnace.Save.Tier + 1 && WorthOfTiers(furnace, need.Tier) is { } fire ? new(place, furnace, price + fire) : null;
    }

    static NextJob? OfLevels(BaseConstruction place)
    {
        if (NextRoom.Of(place) is not { } room || WorthOfTiers(place, room.Tier) is not { } tiers) return null;
        var levels = place.Entity.Machine[room.Machine];
        var price = levels.Take(place.Save.Machines[room.Machine]..room.Level).Select(static level => level.Loot.Data).OfType<MaterialData>().ToArray();
        return new(place, place, tiers + WorthOf(price), room.Tier <= place.Save.Tier && IsInStore(price));
    }

    /// <summary>What it takes to raise a building so far; none while another has to be built before.</summary>
    static double? WorthOfTiers(BaseConstruction building, int tier)
    {
        var steps = building.Entity.Tier.Take(building.Save.Tier..tier).ToArray();
        if (!Array.TrueForAll(steps, static step => UtilityHelper.IsBuild(step.Build))) return null;
        return WorthOf(steps.Skip(building.Save.IsUpgrading ? 1 : 0).SelectMany(static step => step.Material));
    }

    /// <summary>What a building's next tier takes, with the levels that have to come first.</summary>
    internal static double WorthOfNextTier(BaseConstruction building) => WorthOf(building.NextPrice.Concat(building.Entity.Machine.GetValueOrDefault(0, [])
        .Take(building.Entity.Tier[building.Save.Tier].Level).Skip(building.Save.Machines.GetValueOrDefault(0)).Select(static level => level.Loot.Data).OfType<MaterialData>()));

    static bool IsInStore(IEnumerable<MaterialData> price) =>
        price.GroupBy(static cost => cost.Type).All(static costs => costs.Sum(static cost => cost.Value) <= costs.First().Save.Value);

    static double WorthOf(IEnumerable<MaterialData> price) => price.Sum(static cost => cost.Value * DataManager.Base.Material.Get(cost.Type).BuyWithGems);
}

/// <summary>Somebody could leave one workshop for another.</summary>
sealed record Transfer(WorkerActor Who, BaseWorkingConstruction From, BaseConstruction To)
{
    public string Text => Tell("Missing/Spare");

    public string Tell(string term) => Localisation.Get(term, Faces.NameOf(Who.Save), BuildText.Name(From.Entity));

    /// <summary>Nobody leaves his work for a place that was taken meanwhile.</summary>
    public void Send()
    {
        if (!NextJob.HasRoom(To) || !From.Actors.Contains(Who)) return;
        From.RemoveActor(Who);
        UIConstruction.Send(Who, To);
    }
}
