namespace Brindlemoor.Game;

/// <summary>What helps against each shortage. What is of no use at this moment isn't listed.</summary>
static class Solutions
{
    static readonly Remedy[]
        Hunger =
        [
            Remedy.Build(ConstructionType.Canteen), Remedy.Build(ConstructionType.Hunting), Remedy.Build(ConstructionType.GrowPotato),
            Remedy.Machine(ConstructionType.Canteen, 1), Remedy.Machine(ConstructionType.Hunting, 0), Remedy.Machine(ConstructionType.Hunting, 1),
            Remedy.Machine(ConstructionType.GrowPotato, 0), Remedy.Machine(ConstructionType.GrowPotato, 1),
            Remedy.Tier(ConstructionType.Hunting), Remedy.Tier(ConstructionType.GrowPotato), Remedy.Tier(ConstructionType.Canteen), Remedy.Hero(ConstructionType.Canteen, "Upgrade Kitchen Hero"),
        ],
        Sickness = [Remedy.Build(ConstructionType.Hospital), Remedy.Machine(ConstructionType.Hospital, 0, "Upgrade Medical Bed"), Remedy.Hero(ConstructionType.Hospital, "Upgrade Healing Tent Hero")],
        Beds = [Remedy.Machine(ConstructionType.Generator, 0), Remedy.Machine(ConstructionType.Generator, 1)];

    static readonly Remedy Plot = Remedy.Build(ConstructionType.Generator) with { Helps = static home => home.Save.Lock && home.Barrier is null };

    public static List<Solution> For(DataGetMore lack) => lack.TypeGetMore switch
    {
        TypeGetMore.NotEnoughVillager => [.. ForPeople(lack.Data as BaseConstruction)],
        TypeGetMore.NotBuildConstruction => [.. new[] { ToMaker, ToWork, ToMachine, ToLeader }.SelectMany(way => GetMore.MissingTo(lack).Select(way)).OfType<Solution>()],
        TypeGetMore.NotEnoughGem => [.. ForGems(), .. ShopWays.Gems(lack)],
        TypeGetMore.NotEnoughElixir => [.. ToFights(GetMore.MissingTo(lack))],
        TypeGetMore.NotEnoughHeroFragment => [.. ToPieces(lack.Data as HeroFragmentData)],
        TypeGetMore.NotEnoughTimeTicket => [.. ShopWays.Offers(GetMore.MissingTo(lack))],
        _ => [],
    };

    public static List<Solution> ForHunger() => Of(Hunger);
    public static List<Solution> ForSickness() => Of(Sickness);

    public static List<Solution> ForRest() => ForRestWith(null);

    /// <summary>People sleep better in better beds, and more when they don't work at night. That comes last: it costs goods, and whoever is too tired for it sleeps anyway.</summary>
    /// <param name="toNights">Leads to all who work at night; else one goes to a single place where somebody is tired.</param>
    public static List<Solution> ForRestWith(Action? toNights)
    {
        var ways = Of(Beds);
        // Where nobody is tired it would help nobody.
        var isAnybodyTired = SOConstruction.Instance?.Ot.Any(HasTired) == true;
        if (SOConstruction.Instance?.Ot.LastOrDefault(place => place.Ot is { Choose: true } && (!isAnybodyTired || HasTired(place))) is { } busy)
            ways.Add(new($"ConstructionIcon/{busy.Entity.Type}", Localisation.Get("Turn Off Work Overtime"), toNights ?? Way.To(new RequireData(RequireType.SelectOT, busy.Save.Id)),
                // The next page says what nights bring, and the player weighs both.
                Gain: Localisation.Get("Missing/NightLess", $"{100 * UIOTWorker.NightShare(Assets.Get<SOTimeModel>()):0}")));
        return ways;
    }

    static bool HasTired(BaseConstruction place) =>
        place.Actors.OfType<WorkerActor>().Any(static villager => villager.Save.GetStat(StatType.Physical) <= DataManager.Base.Stat.Entities[StatType.Physical].Emoji);

    /// <summary>Where no other fire helps, it says why the cold will pass. A better furnace helps against the next one, too.</summary>
    public static List<Solution> ForCold()
    {
        var furnace = SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;
        var (state, isMild) = (DataManager.Save.Furnace.State, furnace?.IsEnough(FurnaceType.Normal) == true);
        var (term, fire) = state == FurnaceType.Off ? ("Turn On The Fire", 0) : isMild ? ("Cold/Mild", -1) : state == FurnaceType.Boost ? ("Cold/Hot", -1) : ("Turn On Extra Heat", 1);
        List<Solution> ways = [new("ConstructionIcon/Furnace", Localisation.Get(term), fire < 0 ? null : Way.To(new RequireData(RequireType.Furnace, fire)),
            Gain: fire == 1 && furnace is not null ? OfHotFire(furnace) : "")];
        if (state != FurnaceType.Off && !isMild && furnace is { Save.Lock: false } && furnace.Save.Tier < furnace.Entity.Tier.Count)
            ways.Add(new("ConstructionIcon/Furnace", Localisation.Get("Upgrade x", BuildText.Name(furnace.Entity)), Way.To(Way.Tier(furnace)), "ExtraIcon/Upgrade",
                Gain: Localisation.Get("Cold/Lasting", Warmth.ShowTier(furnace.Save))));
        return ways;
    }

    static string OfHotFire(FurnaceConstruction furnace)
    {
        var burnt = furnace.BurntInAMinute(FurnaceType.Boost);
        return Localisation.Get("Cold/Hotter", Warmth.Work(FurnaceConstruction.ProfitAt(furnace.WarmthAt(FurnaceType.Boost))), $"<sprite name=Material/{burnt.Type.ToIcon()}> {burnt.Value.Show()}");
    }

    /// <summary>In the villagers' window one sees already who could change places.</summary>
    static bool IsAtSheet => GameScene.Instance?.IsShow<UIWorkerManagement>() == false;

    static Transfer? SpareFor(BaseConstruction place) => NextJob.HasRoom(place) ? NextJob.Spare(place) : null;

    /// <summary>Somebody who has a job is offered for this one, or a choice of them.</summary>
    internal static bool CanMove(BaseConstruction? place) => place is not null && (IsAtSheet || SpareFor(place) is not null);

    /// <summary>Somebody can come from another job at once; newcomers need a bed first.</summary>
    static IEnumerable<Solution> ForPeople(BaseConstruction? place)
    {
        // Whoever asked on the building's sheet goes on there.
        if (place is not null && SpareFor(place) is { } spare) yield return OfTransfer(spare, spare.Text, IsAtSheet ? place.Click : null);
        if (place is not null && IsAtSheet)
            yield return new($"ConstructionIcon/{place.Entity.Type}", Localisation.Get("Missing/Move"), () => ToWorkplaces(place));
        // Whoever came now would soon stay behind.
        if (DataManager.Save.MissionNormal.IsRoadNear) yield break;
        var home = NextRoom.NearestHome;
        Solution?[] beds = [Plot.Find(), home is null ? null : OfBed(home)];
        // A few levels cost less than a new house, another tier more.
        if (home is not null && !NextRoom.NeedsTier(home)) Array.Reverse(beds);
        foreach (var bed in beds.OfType<Solution>()) yield return bed;
    }

    static Solution OfBed(BaseConstruction home)
    {
        var (machine, level, tier) = NextRoom.Of(home)!.Value;
        return new("Stat/Slot", Localisation.Get("Missing/NewBed", BuildText.Name(home.Entity)), Way.To(NextRoom.WayTo(home)), Gain: tier > home.Save.Tier
            ? Localisation.Get("Missing/BedTier", tier + 1, level)
            : Localisation.Get("Missing/Bed", Localisation.Get($"Name_Machine/{home.Entity.Type}_{machine}"), level));
    }

    static Solution OfTransfer(Transfer spare, string text, Action? then = null) => new(Faces.Of(spare.Who), text, () =>
    {
        GameScene.Instance?.Hide<UIGetMore>();
        spare.Send();
        then?.Invoke();
    }, Button: "Workers/Idle/Send");

    /// <summary>One tired workshop is seldom alone: there all of them are switched.</summary>
    internal static void ToOvertime() => ToWorkplaces()?.GetEngine<UIConstructionWorkerManagement>()?.SetStatus(WorkerManagementStatus.OT);

    /// <summary>Whatever lies above that window goes, and it opens where it isn't.</summary>
    static UIWorkerManagement? ToWorkplaces(BaseConstruction? place = null)
    {
        if (GameScene.Instance is not { } scene) return null;
        scene.GetEngine<HideViewEngine>()?.HideUntil<UIWorkerManagement>();
        if (!scene.IsShow<UIWorkerManagement>()) scene.Show<UIWorkerManagement>(place);
        return scene.View<UIWorkerManagement>();
    }

    /// <summary>Those who make a good that doesn't come by itself.</summary>
    internal static List<BaseConstruction> MakersOf(LootData loot) =>
        loot.Data is MaterialData good && !DataManager.Base.Map.Data.Infinity.Contains(good.Type) ? SOConstruction.Instance?.GetConstructionsProduce(good.Type) ?? [] : [];

    static Solution? ToMaker(LootData loot) =>
        MakersOf(loot) is [{ Save.Lock: true } plot, ..] ? Remedy.OfPlot(plot) : null;

    /// <summary>To a workshop with room: nobody's skill and no skipped time helps there as much as a pair of hands.</summary>
    static Solution? ToWork(LootData loot)
    {
        var makers = MakersOf(loot);
        if (makers.Find(NextJob.HasRoom) is not { } place) return null;
        var (good, spare) = (place.Entity.Product!.Type.ToNameText(), NextJob.Spare(place));
        if (makers.Exists(static maker => maker.Actors.Count > 0)) return ToOthers(place, good, spare);
        return spare is not null ? OfTransfer(spare, Localisation.Get("Missing/NobodyBut", good, spare.Text)) : ToPlace(place, Localisation.Get("Missing/Nobody", good));
    }

    /// <summary>Where some work already, whoever makes what is short himself stays there.</summary>
    static Solution? ToOthers(BaseConstruction place, string good, Transfer? spare)
    {
        string Name(WorkerActor who) => Localisation.Get("Missing/Helper", Faces.NameOf(who.Save), good);
        if (spare?.From.Entity.Product is { Type: var plenty } && !NextJob.IsShort(spare.From))
            return OfTransfer(spare, Name(spare.Who)) with { Gain = Localisation.Get("Fire/Store", plenty.ToNameText()) };
        return Assets.Get<SOWorker>().GetFree() is { } free ? ToPlace(place, Name(free)) : null;
    }

    static Solution ToPlace(BaseConstruction place, string text) => new($"ConstructionIcon/{place.Entity.Type}", text,
        Assets.Get<SOWorker>().IsAnybodyFree ? Way.To(Way.Staff(place)) : () => ToWorkplaces(place), Button: NextJob.HelpAt(place));

    /// <summary>To a machine whose next level costs next to nothing: who is short of logs seldom thinks of the saw.</summary>
    internal static Solution? ToMachine(LootData loot)
    {
        const double trifle = 0.1;
        foreach (var maker in MakersOf(loot))
            if (maker is { Save: { Lock: false } save, UpgradeMachine: { } machines })
                foreach (var machine in save.Machines.Keys)
                    if (Remedy.IsUnfinished(maker, machine) && !save.WaitsForTier(machine) && machines.GetConsume(machine)?.Data is MaterialData price && price.Value <= trifle * price.Save.Value)
                        return new($"ConstructionIcon/{maker.Entity.Type}",
                            Localisation.Get("Upgrade x", Localisation.Get($"Name_Machine/{maker.Entity.Type}_{machine}")),
                            Way.To(Way.Machine(maker, machine)), "ExtraIcon/Upgrade");
        return null;
    }

    /// <summary>To whoever leads the workshop, as long as he can become better.</summary>
    static Solution? ToLeader(LootData loot) => MakersOf(loot).Find(static maker => !maker.Save.Lock) is { Data.Hero: { HeroSave: { } save, HeroEntity: { } hero } } maker
        && !(save.IsReachedStarCapacity && save.IsReachedLevelCapacity)
        ? new($"ConstructionIcon/{maker.Entity.Type}",
            Localisation.Get("Upgrade Hero Get More", Localisation.Get($"Hero_Name/{hero.Id}"), maker.Entity.Product!.Type.ToNameText()), Way.To(Way.Hero(maker)),
            Loot: new HeroFragmentData { Hero = hero.Id, Rarity = hero.Rarity, Value = 1 }.ToLootData()) : null;

    static List<Solution> Of(Remedy[] remedies) => [.. remedies.Select(static remedy => remedy.Find()).OfType<Solution>()];

    /// <summary>Tasks pay gems: on the first map always, later while one of the next rewards has some.</summary>
    static List<Solution> ForGems()
    {
        if (Scenes.Active.Name != SceneNames.Normal || !Templates.Has("Views/UIMissionNormal") || !(DataManager.Save.Map.Id == 0 || HasGemsAhead())) return [];
        return [new("GetMore/Task", Localisation.Get("Complete Tasks"), static () =>
        {
            GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIMissionNormal>();
            GameScene.Instance.Show<UIMissionNormal>();
        })];
    }

    static bool HasGemsAhead()
    {
        var save = DataManager.Save.MissionNormal;
        var isAllTaken = save.IsFinishAllMissions && !DataManager.Save.MapNormal.Reward;
        return !isAllTaken && DataManager.Base.Map.Data.MissionMilestone[save.CurrentMilestone].Reward.Exists(IsGem)
            || save.Table is { } table && save.Top.Exists(index => table.Data[index].Reward.Exists(IsGem));
    }

    static bool IsGem(LootData loot) => loot.Data is MaterialData { Type: MaterialType.Gem };

    static IEnumerable<Solution> ToFights(List<LootData> missing)
    {
        var (fight, goods) = (Localisation.Get("Battle"), string.Join(", ", missing.Select(static loot => loot.Data).OfType<MaterialData>().Select(static good => good.Type.ToNameText())));
        if (Features.IsBuilt(Feature.Campaign)) yield return new("GetMore/Battle", goods == "" ? fight : Localisation.Get("Missing/Fight", fight, goods), Fight);
    }

    /// <summary>Whoever lacks pieces of one hero wants to know which way brings his.</summary>
    static IEnumerable<Solution> ToPieces(HeroFragmentData? lack)
    {
        foreach (var way in ToFights([])) yield return lack is null ? way : way with { Gain = PiecesAt.Fights(lack) };
        foreach (var way in ShopWays.Chests()) yield return lack is null ? way : way with { Gain = PiecesAt.Chests(lack) };
    }

    static void Fight()
    {
        if (GameScene.Instance is not { } scene) return;
        // Whoever prepares for a fight needs no way to fights.
        if (scene.IsShow<UIMainPreBattle>())
        {
            scene.GetEngine<HideViewEngine>()?.HideUntil<UIMainPreBattle>();
            scene.View<UIMainPreBattle>()!.HighLight();
            return;
        }
        scene.Hide<UIGetMore>();
        scene.Show<UIGameMode>()?.OnHighlight(GameModeStatus.Battle);
    }
}
