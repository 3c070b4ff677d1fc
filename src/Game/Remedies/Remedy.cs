namespace Brindlemoor.Game;

/// <summary>A way out of a shortage, as its row shows it. Where nothing can be done but wait it leads nowhere.</summary>
/// <param name="Gain">What the player has of it.</param>
/// <param name="Wait">How soon that ends the shortage, if it does so before long.</param>
public sealed record Solution(string Icon, string Text, Action? Go, string Status = "", string Button = "Go", string Gain = "", TimeSpan? Wait = null)
{
    /// <summary>In place of a gain it tells what is missing for it.</summary>
    public bool IsShort { get; init; }
}

/// <summary>What can be done about a building: when that helps, what its row says, and where "Go" leads.</summary>
/// <param name="More">How much more it then makes in a minute.</param>
/// <param name="Takes">How long the builders need for that.</param>
sealed record Remedy(Predicate<BaseConstruction> Helps, Func<BaseConstruction, string> Text, Func<BaseConstruction, RequireData> Target, string Status = "", Func<BaseConstruction, string>? Gain = null,
    Func<BaseConstruction, double>? More = null, Func<BaseConstruction, TimeSpan>? Takes = null)
{
    const string Up = "ExtraIcon/Upgrade";

    /// <summary>Whether whoever is led there can do it at once. Without it he always can.</summary>
    public Predicate<BaseConstruction> IsReady { get; private init; } = static _ => true;

    public static readonly Remedy Build = new(static b => b.Save.Lock, static b => Get(b.Save.IsBuilding ? "Build/UnderWay" : "Build x", NameOf(b)), static b => new(RequireType.Build, b.Entity.Id), "CommonIcon/Working", static b => b.Save.IsBuilding ? "" : BuildText.Lack(b.NextPrice) ?? "") { IsReady = static b => CanBegin(b) };
    /// <summary>The same where nothing else has to be done before.</summary>
    public static readonly Remedy BuildNow = Build with
    {
        Helps = static b => b.Save is { Lock: true, IsBuilding: false } && UtilityHelper.IsBuild(b.Entity.Build.Build),
        More = static b => Assets.Get<SOWorker>().GetFree() is null ? 0 : MadeBy(b, 1), Takes = static b => b.Entity.Build.Time,
    };

    /// <summary>Somebody idle could work there.</summary>
    public static readonly Remedy Staff = new(static b => !b.Save.Lock && b.FindAvailable() >= 0 && Assets.Get<SOWorker>().GetFree() is not null,
        static b => Get("Remedy/Staff", NameOf(b)), static b => new(RequireType.AssignWorker, new AssignWorkerRequireData { Construction = b.Entity.Id, Worker = 1 }), "CommonIcon/Worker_On",
        More: static b => MadeBy(b, b.Actors.Count + 1) - MadeBy(b, b.Actors.Count));

    public static readonly Remedy Machine0 = Machine(0), Machine1 = Machine(1);
    /// <summary>The next level is the player's for the asking. He knows the house, and not each tool in it.</summary>
    public static readonly Remedy MachineNow = Machine0 with { Helps = static b => IsUnfinished(b, 0) && CanLevel(b, 0), Text = static b => Get("Upgrade x", NameOf(b)) };
    /// <summary>A home gets further beds with certain levels and tiers only: all that stands before the next one is told.</summary>
    public static readonly Remedy Bed = new(static b => !b.Save.Lock && NextRoom.Of(b) is not null && !NextRoom.IsFar(b), WayToBed,
        static b => WaitsForBed(b) ? new(RequireType.UpgradeTier, new UpgradeConstructionData { Construction = b.Entity.Id, Tier = b.Save.Tier + 1 })
            : new(RequireType.UpgradeMachine, new UpgradeMachineData { Construction = b.Entity.Id, Machine = NextRoom.Of(b)!.Value.Machine, Level = b.Save.Machines[NextRoom.Of(b)!.Value.Machine] }), Up, DelayOfBed)
        { IsReady = static b => WaitsForBed(b) ? CanBegin(b) : CanLevel(b, NextRoom.Of(b)!.Value.Machine) };
    /// <summary>The machine waits for the building.</summary>
    public static readonly Remedy Tier = new(static b => IsUnfinished(b, 0) && b.Save.WaitsForTier(0) && b.Save.Tier < b.Entity.Tier.Count,
        static b => Get("Upgrade x", NameOf(b)), static b => new(RequireType.UpgradeTier, new UpgradeConstructionData { Construction = b.Entity.Id, Tier = b.Save.Tier + 1 }), Up, GainWords.OfNextTier,
        GainWords.MoreWithNextTier, static b => b.UpgradeTier!.TimeRequire) { IsReady = static b => CanBegin(b) };

    public static readonly Remedy Warmer = new(static b => b.Save.Tier < b.Entity.Tier.Count, static b => Get("Remedy/Warmer", b.Save.Tier + 2), Tier.Target, Up, static b => Warmth.ShowTier(b.Save)) { IsReady = static b => CanBegin(b) };

    /// <summary>Whoever leads a building does more for it with each level.</summary>
    public static readonly Remedy Hero = new(static b => !b.Save.Lock && Features.IsBuilt(Feature.Heroes) && DataManager.Save.Tutorial.Has(Lesson.WimsPlace)
        && b is { Entity.Hero: >= 0, Data.Hero.HeroSave: { } hero } && !(hero.IsReachedStarCapacity && hero.IsReachedLevelCapacity),
        static b => Get("Remedy/Hero", Get($"Hero_Name/{b.Entity.Hero}")),
        static b => new(RequireType.UpgradeHero, new UpgradeHeroData { Hero = b.Entity.Hero }), "CommonIcon/LevelUpAnyHero", static b => b.Entity.Product is { } made ? Get("Remedy/More", made.Type.ToNameText()) : "") { IsReady = static b => HeroQuestions.Any(b.Data.Hero!) };

    public static readonly Remedy NoOvertime = new(static b => b.Ot is { Choose: true }, static b => Get("Turn Off Work Overtime", NameOf(b)), static b => new(RequireType.SelectOT, b.Entity.Id));
    /// <summary>It is being made, and there is nothing else to be done.</summary>
    public static readonly Remedy Wait = new(static b => !b.Save.Lock, static b => Get("Wait for production from x", NameOf(b)), static b => new(RequireType.Construction, b.Entity.Id)) { IsReady = static _ => false };
    public static readonly Remedy Beds = Machine0 with { Text = static _ => Get("Upgrade Medical Bed") };

    /// <summary>Where he would only find a pale button, it leads nowhere.</summary>
    public Solution For(BaseConstruction building) => new($"ConstructionIcon/{building.Entity.Type}", Text(building), IsReady(building) ? Way.To(Target(building)) : null, Status, Gain: Gain?.Invoke(building) ?? "") { IsShort = building.Save.Lock };

    static Remedy Machine(int index) => new(b => IsUnfinished(b, index), b => Get("Upgrade x", Get($"Name_Machine/{b.Entity.Type}_{index}")),
        b => new(RequireType.UpgradeMachine, new UpgradeMachineData { Construction = b.Entity.Id, Machine = index, Level = b.Save.Machines.GetValueOrDefault(index) }), Up, b => GainWords.OfNextLevel(b, index), b => GainWords.MoreWithNextLevel(b, index)) { IsReady = b => CanLevel(b, index) };

    /// <summary>It, or what it waits for, can be built now; before a tier its machine may need a level.</summary>
    static bool CanBegin(BaseConstruction building)
    {
        for (var step = 0; step < SOConstructionDirection.MostSteps && building.Barrier is { } need && SOConstruction.Instance!.Get(need.Construction) is { } first; step++) building = first;
        if (building is not { Barrier: null, Save: { IsBuilding: false, IsUpgrading: false } }) return false;
        return building.Save.Lock || building.Save.IsRequireLevel() ? !Assets.Get<SOConstructionProgress>().IsMaxProgress && building.NextPrice.All(static good => good.IsEnough() && !CanteenConstruction.IsMissed(good)) : CanLevel(building, 0);
    }

    /// <summary>Nobody is advised to pay with somebody's next meal.</summary>
    static bool CanLevel(BaseConstruction building, int machine) => !building.Save.WaitsForTier(machine) && building.UpgradeMachine?.GetConsume(machine)?.Data is MaterialData price && price.IsEnough() && !CanteenConstruction.IsMissed(price);

    static bool IsUnfinished(BaseConstruction b, int machine) =>
        !b.Save.Lock && b.Save.Machines.TryGetValue(machine, out var level) && b.Entity.Machine.TryGetValue(machine, out var levels) && level < levels.Count;

    /// <summary>What so many people make there in a minute.</summary>
    static double MadeBy(BaseConstruction b, int people) => (b.Data.GetProduct(people)?.Value ?? 0) * GoodsPace.Rounds(b);

    /// <summary>The next bed comes with the home's next tier, or its machine waits for that.</summary>
    static bool WaitsForBed(BaseConstruction home) => NextRoom.Of(home)!.Value is var room && (home.Save.WaitsForTier(room.Machine) || room.IsTier && home.Save.IsRequireLevel());

    /// <summary>What keeps the player from beginning it; nothing where he can.</summary>
    static string DelayOfBed(BaseConstruction home)
    {
        if (Bed.IsReady(home)) return "";
        if (home.Save.IsUpgrading) return Get("Build/UnderWay", Get("Tier/Name", home.Save.Tier + 2));
        if (!WaitsForBed(home)) return home.UpgradeMachine?.GetConsume(NextRoom.Of(home)!.Value.Machine)?.Data is MaterialData price ? BuildText.Lack([price]) ?? "" : "";
        return BuildText.Lack(home.NextPrice) ?? (Assets.Get<SOConstructionProgress>().IsMaxProgress ? Get("Sites/Wait") : "");
    }

    static string WayToBed(BaseConstruction home)
    {
        var (machine, level, tier, isTier) = NextRoom.Of(home)!.Value;
        return Get(tier > home.Save.Tier + 1 ? "Remedy/BedLater" : isTier ? "Remedy/BedOfTier" : NextRoom.NeedsTier(home) ? "Remedy/BedAndTier" : "Remedy/Bed", NameOf(home), Get($"Name_Machine/{home.Entity.Type}_{machine}"), level, tier + 1, tier - home.Save.Tier);
    }

    static string NameOf(BaseConstruction building) => BuildText.Name(building.Entity);
    static string Get(string key, params ReadOnlySpan<object?> arguments) => Localisation.Get(key, arguments);
}

/// <summary>Takes the player from a popup to where something can be done.</summary>
static class Way
{
    /// <summary>First closes what lies above the screens of buildings.</summary>
    public static Action To(RequireData target) => () =>
    {
        if (GameScene.Instance is not { } scene) return;
        scene.GetEngine<HideViewEngine>()?.HideUntil<UIUpgradeConstruction>();
        var way = Assets.Get<SODirectionManager>().Go(target);
        if ((way.Success ?? way.Fail) is not { } lead)
        {
            scene.View<UIToast>()?.ShowI2("Unqualified");
            return;
        }
        lead();
        // A plot has no use for the screen of another building.
        if (target.Type == RequireType.Build && scene.IsShow<UIBuildConstruction>()) scene.Hide<UIUpgradeConstruction>();
    };

    /// <summary>The player looks at this building already.</summary>
    public static bool IsAt(BaseConstruction building) =>
        GameScene.Instance is { } scene && scene.Views.Any(view => view != null && view.IsShow && view is IConstructionScreen screen && screen.Construction == building);
}
