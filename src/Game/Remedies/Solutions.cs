namespace Brindlemoor.Game;

/// <summary>What helps against each shortage, the best first. What is of no use at this moment isn't listed.</summary>
static class Solutions
{
    /// <summary>The row of the elixir jar.</summary>
    public const string JarIcon = "Shop/Jar";

    const string FightIcon = "GetMore/Battle";
    /// <summary>So many fights ahead a prize is worth naming.</summary>
    const int NearFights = 3;

    /// <summary>Who reads of more ways takes none.</summary>
    const int MostWays = 3;

    /// <summary>The share of a wait that may be left for it to be worth its price.</summary>
    const double Sooner = 0.9;

    /// <summary>Meals for each villager that can be cooked from what lies in store.</summary>
    const int FullPantry = 10;

    static readonly (ConstructionType Building, Remedy Remedy)[]
        Food =
        [
            (ConstructionType.Canteen, Remedy.Build), (ConstructionType.Hunting, Remedy.Build), (ConstructionType.GrowPotato, Remedy.Build),
            (ConstructionType.Canteen, Remedy.Staff), (ConstructionType.Hunting, Remedy.Staff), (ConstructionType.GrowPotato, Remedy.Staff),
            (ConstructionType.Hunting, Remedy.Machine0), (ConstructionType.Hunting, Remedy.Machine1), (ConstructionType.Canteen, Remedy.Machine1),
            (ConstructionType.GrowPotato, Remedy.Machine0), (ConstructionType.GrowPotato, Remedy.Machine1), (ConstructionType.Canteen, Remedy.Hero),
        ],
        Sickness = [(ConstructionType.Hospital, Remedy.Build), (ConstructionType.Hospital, Remedy.Beds), (ConstructionType.Hospital, Remedy.Hero)],
        Homes = [(ConstructionType.Generator, Remedy.BuildNow)];

    /// <summary>Screens of other parts of the game from which such things come. Each shows up when it is there.</summary>
    static readonly (string Icon, string Text, string View)[]
        Elixir = [(FightIcon, "Battle", "UIGameMode"), ("GetMore/Chest", "Open Chest In Shop", "UIMarket")],
        HeroFragments =
        [
            (FightIcon, "Win Hero Pieces", "UIGameMode"), ("GetMore/Chest", "Hero/PerhapsInChests", "UIMarket"),
            ("GetMore/Task", "Hero/Get more complete battle pass", "UIBattlePass"),
        ];

    public static List<Solution> For(DataGetMore lack) => lack switch
    {
        { TypeGetMore: TypeGetMore.NotEnoughVillager } => [.. lack.For == null ? [] : Move(lack.For), .. Coming(), .. Of(Homes), .. Beds()],
        { TypeGetMore: TypeGetMore.NotBuildConstruction, Data: IEnumerable<LootData> price } => [.. FromTasks(price), .. FromStranger(price), .. WithShop(lack, ForGoods(price))],
        { TypeGetMore: TypeGetMore.NotEnoughGem } => [.. ShopWays.Gems(lack), .. ForGems()],
        { TypeGetMore: TypeGetMore.NotEnoughElixir } => [.. FromJar(lack), .. WithShop(lack, WithPrize(lack, OfScreens(Elixir)))],
        { TypeGetMore: TypeGetMore.NotEnoughHeroFragment, Data: HeroFragmentData { IsRandom: false } part } when Features.IsBuilt(Feature.Campaign) && DataManager.Save.HeroNormal.Dictionary[part.Hero].Entity.Craft > 0 =>
            OfHero(lack, part.Hero),
        { TypeGetMore: TypeGetMore.NotEnoughHeroFragment } => WithShop(lack, WithPrize(lack, OfScreens(HeroFragments))),
        { TypeGetMore: TypeGetMore.NotEnoughTimeTicket } => WithShop(lack, []),
        _ => [],
    };

    /// <summary>The place where he is to be met comes first.</summary>
    static List<Solution> OfHero(DataGetMore lack, int hero)
    {
        var first = OfScreens([HeroSource.FightFor(hero) is null ? HeroFragments[1] : HeroFragments[0]]).ConvertAll(way => way with { Text = HeroSource.Of(hero).Where });
        return [.. first, .. WithShop(lack, OfScreens(HeroFragments)).Where(way => way.Icon != FightIcon && !first.Exists(one => one.Icon == way.Icon))];
    }

    /// <summary>What neighbours have brought helps at once; a skip of time costs gems, so it comes last.</summary>
    static List<Solution> WithShop(DataGetMore lack, List<Solution> ways) =>
        GetMore.MissingTo(lack) is var missing && SOTimeMachineLessons.Gift(missing) is { } gift ? [gift, .. ShopWays.Offers(missing), .. ways] : [.. ShopWays.Offers(missing), .. ways, .. ShopWays.TimeMachine(missing)];

    /// <summary>
    /// Nobody is sent to the fields while the pantry is full, nor to a kitchen that has nothing to cook, and who is hungry shortly before a meal needs
    /// nothing but that. Where all have work already, somebody is worth more where food comes from. Better tools are for a village that never has enough.
    /// </summary>
    public static List<Solution> ForHunger()
    {
        if (SOConstruction.Instance is not { } buildings || buildings.GetOnly(ConstructionType.Canteen) is not CanteenConstruction kitchen) return [];
        if (HasMeals) return [NextMeal];
        var (isBuilt, fields) = (!kitchen.Save.Lock, buildings.GetRawFoodConstruction());
        var canCook = isBuilt && kitchen.HasWorkForMore;
        var ways = Of(Array.FindAll(Food, Helps));
        if (isBuilt && Assets.Get<SOWorker>().GetFree() is null && NextJob.FreePlaces(buildings).FirstOrDefault(place => place == kitchen || fields.Contains(place)) is { } place) ways.InsertRange(0, Move(place));
        return ways.Count > 0 ? ways : [canCook ? NextMeal : ToSee(fields.FirstOrDefault(), new("ConstructionIcon/Hunting", Localisation.Get("Next hunt", new TimeModel(HuntTrees.Next())), null))];

        bool Helps((ConstructionType Building, Remedy Remedy) way) => way.Remedy == Remedy.Build ? way.Building == ConstructionType.Canteen || !IsPantryFull
            : way.Building == ConstructionType.Canteen ? canCook && !WorkShare.FeedsAll(kitchen) : !IsPantryFull && (way.Remedy == Remedy.Staff || !ComesIn(kitchen.Supply));
    }

    /// <summary>There is enough, or will be: people only have to sit down.</summary>
    static Solution NextMeal => new("ConstructionIcon/Canteen", DataManager.Save.TimeModel.Model is { State: StateType.Eat } ? Localisation.Get("Meal/Now") : Localisation.Get("Next meal", new TimeModel(Assets.Get<SOTimeModel>().Next(StateType.Eat))), null);

    /// <summary>Today only time helps. Whoever wants more of it tomorrow is shown where he can have that.</summary>
    static Solution ToSee(BaseConstruction? place, Solution wait) =>
        place is not null && !Way.IsAt(place) && new[] { Remedy.Machine0, Remedy.Tier }.Any(remedy => remedy.Helps(place) && remedy.IsReady(place)) ? wait with { Go = Way.To(Remedy.Wait.Target(place)), Button = "Builders/Show" } : wait;

    /// <summary>As much of it as is used up, by and by.</summary>
    static bool ComesIn(MaterialType good) => Assets.Get<SOConstructionTrackingProduction>().GetProduction(good) is > 0 and var made && made >= Assets.Get<SOConstructionTrackingConsumption>().GetConsumption(good);

    /// <summary>For everybody, ready to be served: also for whoever is still on the way here.</summary>
    public static bool HasMeals => DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value >= Math.Max(1, DataManager.Save.Worker.Dictionary.Count);

    public static bool IsPantryFull => DataManager.Base.Material.Get(MaterialType.Food).Source.TrueForAll(static part => part.Save.Value >= part.Value * FullPantry * DataManager.Save.Worker.Alive.Count);

    public static List<Solution> ForSickness() => Of(Sickness);

    /// <summary>He has hardly any rest left. Who is only sleepy is well again by lunch.</summary>
    static bool IsWorn(WorkerSave villager) => villager.GetStat(StatType.Physical) <= DataManager.Base.Stat.Entities[StatType.Physical].Emoji;

    /// <summary>Where tired people are to work tonight, too; of one of them only his own workplace.</summary>
    internal static IEnumerable<BaseConstruction> TiredAtNight(WorkerActor? who = null) => SOConstruction.Instance!.Ot.Where(place => Remedy.NoOvertime.Helps(place) && (who == null || who.GetWorkConstruction() == place) && place.Actors.OfType<WorkerActor>().Any(static one => one.Stat.IsTired));

    /// <summary>People sleep better in better homes, and when they sleep at all.</summary>
    public static List<Solution> ForRest(WorkerActor? who = null)
    {
        if (SOConstruction.Instance is not { } buildings) return [];
        List<Solution> ways = [];
        // It costs nothing and helps in the next night, most where people are most tired.
        if (TiredAtNight(who).MinBy(static place => place.Actors.OfType<WorkerActor>().Average(static worker => worker.Save.GetStat(StatType.Physical))) is { } busy) ways.Add(Remedy.NoOvertime.For(busy) with { Go = ToOvertime });
        // A better bed is for whoever sleeps in it.
        var homes = buildings.Get(ConstructionType.Generator).FindAll(home => DataManager.Save.Worker.Exist.Any(villager => villager.GeneratorConstruction == home.Save.Id && IsWorn(villager) && (who == null || who.Save == villager)));
        AddFirst(ways, homes, Remedy.Machine0);
        AddFirst(ways, homes, Remedy.Machine1);
        AddFirst(ways, homes, Remedy.Tier);
        return ways;
    }

    /// <summary>The fire, or before it what it burns when there is none left. Where it can't burn any warmer only a better furnace helps.</summary>
    public static List<Solution> ForCold()
    {
        var state = DataManager.Save.Furnace.State;
        var isOff = state == FurnaceType.Off;
        var fire = new Solution("ConstructionIcon/Furnace", Localisation.Get(isOff ? "Turn On The Fire" : "Turn On Extra Heat"), Way.To(new RequireData(RequireType.Furnace, isOff ? 0 : 1)));
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction { Save.Lock: false } furnace) return [fire];
        if (DataManager.Save.Tutorial.CurTut == 0 && state == FurnaceType.Boost)
            return [Remedy.Warmer.Helps(furnace) ? Remedy.Warmer.For(furnace) : new(fire.Icon, Localisation.Get("Remedy/Wait"), null)];
        var fuel = furnace.Supply(isOff ? FurnaceType.Normal : FurnaceType.Boost);
        if (fuel.IsEnough()) return [fire];
        var ways = ForGoods([fuel.ToLootData()]);
        return DataManager.Save.Tutorial.CurTut == 0 ? [.. ways, fire with { Go = null }] : [fire, .. ways];
    }

    /// <summary>Whoever makes the missing goods, and what he lacks himself.</summary>
    static List<Solution> ForGoods(IEnumerable<LootData> price)
    {
        var (ways, seen) = (new List<Solution>(), new HashSet<MaterialType>());
        foreach (var loot in price)
            if (!loot.IsEnough() && loot.Data is MaterialData good) AddFor(good.Type, ways, seen, good);
        return [.. ways.DistinctBy(static way => (way.Icon, way.Text)).OrderBy(static way => way.Go is null).ThenBy(static way => way.Wait ?? TimeSpan.MaxValue).Take(MostWays)];
    }

    /// <param name="missing">How much of it; nothing where it is only a part of what is missing.</param>
    static void AddFor(MaterialType good, List<Solution> ways, HashSet<MaterialType> seen, MaterialData? missing = null)
    {
        if (SOConstruction.Instance is not { } buildings || !seen.Add(good) || DataManager.Base.Map.Data.Infinity.Contains(good)) return;
        var makers = buildings.GetConstructionsProduce(good);
        var count = ways.Count;
        foreach (var maker in makers) Add(Remedy.Staff, maker);
        // Better tools are of no use where nobody works.
        if (Assets.Get<SOWorker>().GetFree() is null && makers.Find(static maker => !maker.Save.Lock && maker.Actors.Count == 0 && maker.FindAvailable() >= 0) is { } empty) ways.AddRange(Move(empty).Select(way => InTime(way, Remedy.Staff, empty)));
        foreach (var maker in makers)
        {
            if (maker.Save.Lock) continue;
            foreach (var part in maker.Data.GetSupply(1))
                if (!part.IsEnough()) AddFor(part.Type, ways, seen);
        }
        // One more workshop at a time.
        if (makers.Find(Remedy.BuildNow.Helps) is { } plot)
        {
            Add(Remedy.BuildNow, plot);
            // Until it can be paid, it is an aim.
            foreach (var cost in plot.NextPrice)
                if (!cost.IsEnough()) AddFor(cost.Type, ways, seen);
        }
        else if (makers.TrueForAll(Remedy.Build.Helps)) AddFirst(ways, makers, Remedy.Build);
        var isWay = ways.Count > count;
        foreach (var maker in makers)
            if (!isWay || maker.Actors.Count > 0) Add(Remedy.MachineNow, maker);
        // Who has none of it can't pay with it.
        foreach (var maker in makers)
            if (maker.UpgradeTier?.MaterialRequire.Any(price => price.Type == good && !price.IsEnough()) != true) Add(Remedy.Tier, maker);
        AddFirst(ways, makers, Remedy.Hero);
        if (ways.Count > count) return;
        foreach (var maker in makers) Add(Remedy.Wait, maker);

        void Add(Remedy remedy, BaseConstruction maker)
        {
            // What can only be waited or saved for has no button.
            if (!remedy.Helps(maker) || !remedy.IsReady(maker) && remedy != Remedy.Wait && remedy != Remedy.BuildNow) return;
            var way = InTime(remedy.For(maker), remedy, maker);
            // Nobody is sent to pay for what comes about as soon without it.
            if (missing is null || !(way.Wait > Sooner * Arrival.Of(missing))) ways.Add(way);
        }

        Solution InTime(Solution way, Remedy remedy, BaseConstruction maker) =>
            missing is not null && way.Go is not null && remedy.More?.Invoke(maker) is > 0 and var more && GoodsPace.IsByTheMinute(maker) && maker.Data.GetSupply(1).IsEnough()
                && Arrival.Of(missing, maker, more, remedy.Takes?.Invoke(maker) ?? default) is { } wait ? way with { Wait = wait, Gain = Localisation.Get("Remedy/EnoughIn", wait.Show()) } : way;
    }

    /// <summary>Before the lamp's first drop nobody knows what jar is meant.</summary>
    public static bool KnowsJar => TutorialManager.Instance.Save.Has(Lesson.LampSweats);

    /// <summary>What has dripped into the jar is the player's own.</summary>
    static IEnumerable<Solution> FromJar(DataGetMore lack)
    {
        var drops = Math.Floor(DataManager.Save.IdleElixir.CachedProduction);
        if (Scenes.Active.Name != SceneNames.Normal || drops < 1 || !KnowsJar || !GetMore.MissingTo(lack).Exists(static loot => loot.Data is MaterialData { Type: MaterialType.YellowStar })) return [];
        return [new(JarIcon, Localisation.Get("Remedy/Jar", drops.Show()), static () => Leave("UIIdleElixir"))];
    }

    /// <summary>Whoever needs something now may have earned it already.</summary>
    static IEnumerable<Solution> FromTasks(IEnumerable<LootData> price)
    {
        var tasks = DataManager.Save.MissionNormal;
        if (Scenes.Active.Name != SceneNames.Normal || tasks.Table is not { } table || !Templates.Has("Views/UIMissionNormal")) return [];
        return Among(tasks.Top.Where(index => tasks.List[index].State == MissionState.Complete).SelectMany(index => table.Data[index].Reward.InGoods()), price) is not { } earned ? [] : [new("GetMore/Task", Localisation.Get("Remedy/Claim", earned.Value.Show(), earned.Type.ToNameText()), ToTasks)];
    }

    /// <summary>Somebody stands at the fire with just that.</summary>
    static IEnumerable<Solution> FromStranger(IEnumerable<LootData> price)
    {
        if (Scenes.FindAll<StrangerActor>().Find(static stranger => stranger.Object.IsActive && !stranger.IsLeaving) is not { } guest) return [];
        return Among(Assets.Get<SOStrangerRewardNormal>().GetRewards(), price) is not { } gift ? [] : [new($"Material/{gift.Type.ToIcon()}", Localisation.Get("Remedy/Stranger", gift.Value.Show(), gift.Type.ToNameText()), () =>
        {
            GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIStranger>();
            guest.Press();
        })];
    }

    /// <summary>The first gift of a good that is missing.</summary>
    static MaterialData? Among(IEnumerable<LootData> gifts, IEnumerable<LootData> price) => gifts.Select(static loot => loot.Data).OfType<MaterialData>()
        .FirstOrDefault(gift => price.Any(loot => !loot.IsEnough() && loot.Data is MaterialData good && good.Type == gift.Type));

    /// <summary>One tired workshop is seldom alone: there all of them are switched.</summary>
    internal static void ToOvertime()
    {
        if (GameScene.Instance is not { } scene) return;
        scene.GetEngine<HideViewEngine>()?.HideUntil<UIWorkerManagement>();
        if (!scene.IsShow<UIWorkerManagement>()) scene.Show<UIWorkerManagement>();
        scene.View<UIWorkerManagement>()?.GetEngine<UIConstructionWorkerManagement>()?.SetStatus(WorkerManagementStatus.OT);
    }

    static void ToTasks()
    {
        GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIMissionNormal>();
        GameScene.Instance.Show<UIMissionNormal>();
    }

    /// <summary>Tasks pay gems: on the first map always, later while one of the next rewards has some.</summary>
    static List<Solution> ForGems()
    {
        if (Scenes.Active.Name != SceneNames.Normal || !Templates.Has("Views/UIMissionNormal") || !(DataManager.Save.Map.Id == 0 || HasGemsAhead())) return [];
        return [new("GetMore/Task", Localisation.Get("Complete Tasks"), ToTasks)];
    }

    static bool HasGemsAhead()
    {
        var save = DataManager.Save.MissionNormal;
        var isAllTaken = save.IsFinishAllMissions && !DataManager.Save.MapNormal.Reward;
        return !isAllTaken && DataManager.Base.Map.Data.MissionMilestone[save.CurrentMilestone].Reward.Exists(IsGem)
            || save.Table is { } table && save.Top.Exists(index => table.Data[index].Reward.Exists(IsGem));
    }

    static bool IsGem(LootData loot) => loot.Data is MaterialData { Type: MaterialType.Gem };

    /// <summary>Whoever is on the way comes without anybody's doing.</summary>
    static Solution[] Coming() => DataManager.Save.WorkerSpawn is { IsComing: true, CurrentTime: var left } ? [new("CommonIcon/Worker_On", $"{Localisation.Get("A new villager arrives in")} {TimeSpan.FromSeconds(left).Show()}", null)] : [];

    /// <summary>The home that lacks least for its next bed. If that has to wait, its row says for what.</summary>
    static IEnumerable<Solution> Beds() => (SOConstruction.Instance?.Get(ConstructionType.Generator) ?? []).FindAll(Remedy.Bed.Helps)
        .OrderByDescending(Remedy.Bed.IsReady.Invoke).ThenBy(NextRoom.NeedsTier).ThenBy(NextRoom.LevelsTo).Take(1).Select(static home => Remedy.Bed.For(home) with { IsShort = !home.Save.IsUpgrading });

    /// <summary>Hands that are missing in one place may be busy in another, where they are missed less.</summary>
    static Solution[] Move(BaseConstruction lacking) => GameScene.Instance is not { } scene || Transfer.Find(lacking) is not { } move ? [] :
    [
        new(Faces.Of(move.Who), Localisation.Get("Remedy/Move", Faces.NameOf(move.Who.Save), BuildText.Name(move.From.Entity), BuildText.Name(lacking.Entity), 100 / move.From.Actors.Count), () =>
        {
            scene.Hide<UIGetMore>();
            scene.Hide<UIVillagerSurvivorStatus>();
            move.Go();
        }, Button: "Workers/Idle/Send"),
    ];

    static List<Solution> Of((ConstructionType Building, Remedy Remedy)[] rules)
    {
        if (SOConstruction.Instance is not { } buildings) return [];
        List<Solution> ways = [];
        foreach (var (type, remedy) in rules) AddFirst(ways, buildings.Get(type), remedy);
        // What has to wait comes last.
        return [.. ways.OrderBy(static way => way.Go is null)];
    }

    static void AddFirst(List<Solution> ways, IEnumerable<BaseConstruction> buildings, Remedy remedy)
    {
        // A house that is still to come is worth a word; nobody reads of a level that he can't have.
        var all = buildings.Where(remedy.Helps.Invoke).ToArray();
        if ((Array.Find(all, remedy.IsReady) ?? all.FirstOrDefault(static building => building.Save.Lock)) is { } best) ways.Add(remedy.For(best));
    }

    /// <summary>Who is sent to fight reads what the next prize of that kind is. For one hero's pieces nobody is sent to fights that bring others.</summary>
    static List<Solution> WithPrize(DataGetMore lack, List<Solution> ways) =>
        NextPrize(lack) is { } prize ? ways.ConvertAll(way => way.Icon == FightIcon ? way with { Text = prize } : way)
            : lack.Data is HeroFragmentData { IsRandom: false } ? ways.FindAll(static way => way.Icon != FightIcon) : ways;

    static string? NextPrize(DataGetMore lack)
    {
        if (!Features.IsBuilt(Feature.Campaign) || DataManager.Base.BattleMap is not { IsComingSoon: false } fights) return null;
        var missing = GetMore.MissingTo(lack);
        // A star takes elixir, too.
        if (lack.Data is HeroFragmentData { IsRandom: false } part && StarLack.Of(part.Hero)?.Good is { } elixir) missing.Add(elixir.ToLootData());
        foreach (var fight in fights.Map.List.Skip(fights.Level.Level).Take(NearFights))
            if (fight.Rewards.Find(prize => missing.Exists(prize.Same)) is { } prize) return Tell(fight, prize);
        // Pieces of one hero are worth a longer way: elsewhere they come by chance.
        return lack.Data is HeroFragmentData { IsRandom: false } sought && HeroSource.FightFor(sought.Hero) is { } far ? Tell(far, far.Rewards.First(prize => prize.Data is HeroFragmentData card && card.Hero == sought.Hero)) : null;

        static string Tell(BattleLevelEntity fight, LootData prize) =>
            Localisation.Get("Remedy/Fight", fight.MapId + 1, fight.Level + 1, prize.Data is MaterialData good ? $"{good.Value.Show()} {good.Type.ToNameText()}" : Localisation.Get("Hero/Pieces", prize.Value.Show()));
    }

    static List<Solution> OfScreens((string Icon, string Text, string View)[] screens) =>
        [.. screens.Where(static screen => Templates.Has("Views/" + screen.View)).Select(static screen => new Solution(screen.Icon, Localisation.Get(screen.Text), () => Leave(screen.View)))];

    static void Leave(string view)
    {
        GameScene.Instance?.Hide<UIGetMore>();
        // Whoever prepares for a fight needs no way to fights.
        if (view == "UIGameMode" && GameScene.Instance is { } scene && scene.IsShow<UIMainPreBattle>())
        {
            scene.GetEngine<HideViewEngine>()?.HideUntil<UIMainPreBattle>();
            scene.View<UIMainPreBattle>()!.HighLight();
            return;
        }
        GameScene.Open(view);
    }
}
