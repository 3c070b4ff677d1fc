namespace Brindlemoor.Game;

/// <summary>A goal as players read it: what to do, and a picture of what it is about, which can be a building.</summary>
public sealed record MissionGoal(string Title, string Picture = "", BaseConstruction? Building = null)
{
    const string Machine = "Upgrade";

    /// <summary>It is about a part of the building, which has a picture of its own.</summary>
    internal bool IsOfMachine => Picture.StartsWith(Machine, StringComparison.Ordinal);

    /// <param name="max">How much is asked, as it was worked out when the goal was first seen.</param>
    public static MissionGoal Of(RequireData goal, double max)
    {
        var type = goal.Type;
        return (type, goal.Data) switch
        {
            (RequireType.UpgradeTier, UpgradeConstructionData tier) => About(tier.Construction, type, NameOf(tier.Construction), max),
            (RequireType.Build, int id) when Row(id) is { } row && IsOnlyPlot(row) =>
                new(Localisation.Get("Mission/BuildNew", Localisation.Get($"Name_Construction/{row.Type}")), BuildingIcon(row.Type), SOConstruction.Instance?.Get(id)),
            (RequireType.Build or RequireType.AutomateConstruction, int id) => About(id, type, NameOf(id)),
            (RequireType.AssignWorker, AssignWorkerRequireData work) => About(work.Construction, type, NameOf(work.Construction), max),
            (RequireType.UpgradeMachine, UpgradeMachineData machine) => About(machine.Construction, type,
                Localisation.Get($"Name_Machine/{TypeOf(machine.Construction)}_{machine.Machine}"), NameOf(machine.Construction), max) with { Picture = $"{Machine}/{TypeOf(machine.Construction)}_{machine.Machine}" },
            (RequireType.Evolve, EvolveBaseDuringData evolve) => About(evolve.Construction, type, Localisation.Get($"Name_Construction/{TypeOf(evolve.Construction)}"), evolve.Value),
            (RequireType.MarketOpen, int id) => new(Text(type, NameOf(Row(id)?.Product)), BuildingIcon(ConstructionType.Market)),

            (RequireType.Loot or RequireType.Consume or RequireType.Accumulate, LootData loot) => OfGoods(type, loot, max),
            (RequireType.Serve, int count) => new(Localisation.Get(DataManager.Save.MissionNormal.IsRoadInSight ? "Mission/ServeFarewell" : "Mission/Serve", count), MealIcon),
            (RequireType.Worker, int count) => new(Text(type, count), Faces.OfVillage()),
            (RequireType.Sunrise, _) => new(Text(type, max), Faces.OfVillage()),
            (RequireType.SpeedIdle, double speed) => new(Text(type, speed.Show()), IconOf(MaterialType.YellowStar)),
            (RequireType.TotalUpgradeMachineConstruction, TotalUpgradeMachineData) => new(Text(type, "", max), IconOf(MaterialType.Cash)),

            (RequireType.UpgradeHero, UpgradeHeroData hero) =>
                new(Localisation.Get(WaitsForStar(hero) ? "Mission/UpgradeHeroStar" : $"Mission/{type}", Localisation.Get($"Hero_Name/{hero.Hero}"), max),
                    $"Hero/{hero.Hero}"),
            (RequireType.LevelUpAnyHero, int count) => new(Text(type, count), "CommonIcon/LevelUpAnyHero"),
            (RequireType.UpgradeLevelSomeHero, UpgradeSomeHeroData heroes) => new(Text(type, heroes.NumberHero, heroes.Level + 1), "CommonIcon/LevelUpAnyHero"),

            (RequireType.BuildOrUpgradeAnyConstruction, GameModeRequireData any) => new(Localisation.Get($"Mission/{type}{Suffix(any.Mode)}", any.Value), "CommonIcon/BuildOrUpgradeAnyConstruction"),
            (RequireType.UpgradeDoneAnyConstruction, int count) => new(Text(type, count), "CommonIcon/UpgradeDoneAnyConstruction"),
            (RequireType.CompleteWish, int count) => new(Text(type, count), "CommonIcon/CompleteWish"),
            (RequireType.WinBattle, int count) => new(Text(type, Asked(count, max).Show()), "CommonIcon/WinBattle"),
            (RequireType.StarUpAnyHero, int count) => new(Text(type, count), IconOf(MaterialType.RedStar)),
            (RequireType.KillBossBossRaid, int count) => new(Text(type, count), "BattleTicket/BossRaid"),
            (RequireType.Ads, int count) => new(Text(type, count.Show()), "Sign/Ad"),
            (RequireType.OpenChest, OpenChestData chest) => new(chest.Type == ChestType.None
                ? Localisation.Get("Mission/OpenChestAny") : Text(type, Localisation.Get($"{chest.Type}"), chest.Value),
                "CommonIcon/OpenChest"),
            (_, int count) => new(Text(type, count.Show())),
            _ => new(Text(type)),
        };
    }

    /// <summary>How long whoever is to win a fight has to wait for a ticket; 0 while he has one.</summary>
    public static int SecondsToTicket(RequireData goal) => goal.Type != RequireType.WinBattle || UIBattleResult.Ticket.IsEnough()
        ? 0 : Math.Max(1, (int)Math.Ceiling(DataManager.Save.BattleCollect.Cooldown.TotalSeconds));

    /// <summary>How far it is, with that time.</summary>
    public static string WithTicket(string text, int seconds) => seconds == 0 ? text : Localisation.Get("Mission/Ticket", text, TimeSpan.FromSeconds(seconds).Show());

    /// <summary>Before he can rise so far, he needs a new star.</summary>
    static bool WaitsForStar(UpgradeHeroData goal) =>
        DataManager.Save.Hero.TryGetHeroSave(goal.Hero, out var hero) && hero is { IsReachedStarCapacity: false } && goal.Level >= hero.LevelCapacity(0);

    /// <summary>The good that a goal counts; minutes of work were turned into an amount.</summary>
    public static MaterialData? GoodOf(LootData loot, double max) => loot.Data switch
    {
        MaterialData good => good,
        MaterialMinuteData minutes => new MaterialData { Type = minutes.Type, Value = max },
        _ => null,
    };

    /// <summary>The workshop to be built before anybody makes what is to be gathered or spent.</summary>
    public static BaseConstruction? MissingMaker(RequireData goal) =>
        goal is { Type: RequireType.Loot or RequireType.Consume, Data: LootData loot } && GoodOf(loot, 1) is { } good && !good.IsEnough() ? SOConstruction.Instance?.MissingMakerOf(good.Type) : null;

    /// <summary>Whoever has begun is held to what was asked then, as his bar is.</summary>
    static double Asked(double inTable, double max) => max > 0 ? max : inTable;

    /// <summary>Nobody builds another house in its place: then a number would only make him look for those before it.</summary>
    static bool IsOnlyPlot(ConstructionEntity building) => BuildText.WithNumber("", building).Length > 0 && SOConstruction.Instance is { } all
        && !all.All.Any(other => other.Entity.Type == building.Type && other.Entity.Id != building.Id && other is { Save.Lock: true, Barrier: null });

    static MissionGoal OfGoods(RequireType type, LootData loot, double max)
    {
        if (loot.Data is AutoHeroFragmentData) return new(Localisation.Get("Mission/EarnAutoFragmentHero", loot.Value), "CommonIcon/EarnFragmentHeroCard");
        if (GoodOf(loot, max) is not { } good) return new(Text(type));
        var key = type != RequireType.Consume ? $"Mission/{type}" : good.Type == MaterialType.OrangeElixir ? "Mission/ConsumeNoDirection"
            // What is built now stays behind, and somebody will live in it.
            : (int)good.Type < (int)MaterialType.Cash && DataManager.Save.MissionNormal.IsRoadNear ? "Mission/ConsumeFarewell" : "Mission/Consume";
        return new(Localisation.Get(key, Asked(good.Value, max).ShowCount(), NameOf(good)), IconOf(good.Type));
    }

    static MissionGoal About(int building, RequireType type, params ReadOnlySpan<object?> arguments) =>
        new(Text(type, arguments), BuildingIcon(TypeOf(building)), SOConstruction.Instance?.Get(building));

    static string Text(RequireType type, params ReadOnlySpan<object?> arguments) => Localisation.Get($"Mission/{type}", arguments);

    static ConstructionEntity? Row(int building) => DataManager.Base.Map.Data.Construction.GetValueOrDefault(building);
    static ConstructionType TypeOf(int building) => Row(building)?.Type ?? ConstructionType.None;
    static string NameOf(int building) => Row(building) is { } row ? BuildText.WithNumber(Localisation.Get($"Name_Construction/{row.Source}"), row) : "";
    static string NameOf(MaterialData? good) => good is null ? "" : good.Type == MaterialType.Gem ? "<sprite=0>" : Localisation.Get("Name_Material/" + good.Type.ToIcon());

    static string IconOf(MaterialType type) => "Material/" + type.ToIcon();
    static string BuildingIcon(ConstructionType type) => $"ConstructionIcon/{type}";
    static string MealIcon => SOConstruction.Instance?.GetOnly(ConstructionType.Canteen)?.Data.GetBaseProduct() is { } meal ? IconOf(meal.Type) : IconOf(MaterialType.Food);
    static string Suffix(GameMode mode) => mode switch { GameMode.Normal => "Main", GameMode.Universe => "Event", _ => "" };
}
