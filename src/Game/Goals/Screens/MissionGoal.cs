namespace Brindlemoor.Game;

/// <summary>A goal as players read it: what to do, and a picture of what it is about, which can be a building.</summary>
public sealed record MissionGoal(string Title, string Picture = "", BaseConstruction? Building = null)
{
    /// <param name="max">How much is asked, as it was worked out when the goal was first seen.</param>
    public static MissionGoal Of(RequireData goal, double max)
    {
        var type = goal.Type;
        return (type, goal.Data) switch
        {
            (RequireType.UpgradeTier, UpgradeConstructionData tier) => About(tier.Construction, type, NameOf(tier.Construction), max),
            (RequireType.Build or RequireType.AutomateConstruction, int id) => About(id, type, NameOf(id)),
            (RequireType.AssignWorker, AssignWorkerRequireData work) => About(work.Construction, type, NameOf(work.Construction), max),
            (RequireType.UpgradeMachine, UpgradeMachineData machine) => About(machine.Construction, type,
                Localisation.Get($"Name_Machine/{TypeOf(machine.Construction)}_{machine.Machine}"), NameOf(machine.Construction), max),
            (RequireType.Evolve, EvolveBaseDuringData evolve) => About(evolve.Construction, type, Localisation.Get($"Name_Construction/{TypeOf(evolve.Construction)}"), evolve.Value),
            (RequireType.MarketOpen, int id) => new(Text(type, NameOf(Row(id)?.Product)), BuildingIcon(ConstructionType.Market)),

            (RequireType.Loot or RequireType.Consume or RequireType.Accumulate, LootData loot) => OfGoods(type, loot, max),
            (RequireType.Serve, int count) => new(Text(type, count), MealIcon),
            (RequireType.Worker, int count) => new(Text(type, count), Faces.OfVillage()),
            (RequireType.Sunrise, _) => new(Text(type, max), Faces.OfVillage()),
            (RequireType.SpeedIdle, double speed) => new(Text(type, speed.Show()), IconOf(MaterialType.YellowStar)),
            (RequireType.TotalUpgradeMachineConstruction, TotalUpgradeMachineData) => new(Text(type, "", max), IconOf(MaterialType.Cash)),

            (RequireType.UpgradeHero, UpgradeHeroData hero) => new(Localisation.Get(WaitsForStar(hero) ? "Mission/UpgradeHeroStar" : $"Mission/{type}", Localisation.Get($"Hero_Name/{hero.Hero}"), max), $"Hero/{hero.Hero}"),
            (RequireType.LevelUpAnyHero, int count) => new(Text(type, count), "CommonIcon/LevelUpAnyHero"),
            (RequireType.UpgradeLevelSomeHero, UpgradeSomeHeroData heroes) => new(Text(type, heroes.NumberHero, heroes.Level + 1), "CommonIcon/LevelUpAnyHero"),

            (RequireType.BuildOrUpgradeAnyConstruction, GameModeRequireData any) => new(Localisation.Get($"Mission/{type}{Suffix(any.Mode)}", any.Value), "CommonIcon/BuildOrUpgradeAnyConstruction"),
            (RequireType.UpgradeDoneAnyConstruction, int count) => new(Text(type, count), "CommonIcon/UpgradeDoneAnyConstruction"),
            (RequireType.CompleteWish, int count) => new(Text(type, count), "CommonIcon/CompleteWish"),
            (RequireType.WinBattle, int count) => new(Text(type, count.Show()), "CommonIcon/WinBattle"),
            (RequireType.StarUpAnyHero, int count) => new(Text(type, count), IconOf(MaterialType.RedStar)),
            (RequireType.KillBossBossRaid, int count) => new(Text(type, count), "BattleTicket/BossRaid"),
            (RequireType.Ads, int count) => new(Text(type, count.Show()), "Sign/Ad"),
            (RequireType.OpenChest, OpenChestData chest) => new(chest.Type == ChestType.None ? Localisation.Get("Mission/OpenChestAny") : Text(type, Localisation.Get($"{chest.Type}"), chest.Value), "CommonIcon/OpenChest"),
            (_, int count) => new(Text(type, count.Show())),
            _ => new(Text(type)),
        };
    }

    /// <summary>What the village has of it, in a few words; empty for what explains itself.</summary>
    public static string WhyOf(RequireData goal)
    {
        if (goal.Data is UpgradeConstructionData reached && OpenedBy(reached) is { } next) return Localisation.Get("Why/Opens", NameOf(next.Id));
        if (goal.Data is UpgradeConstructionData last && TypeOf(last.Construction) == ConstructionType.Furnace && DataManager.Save.MapNormal.Id + 1 is var village && village < UIMapProgressItem.Maps)
            return Localisation.Get("Why/LastFire", Localisation.Get($"Name_Village/{village}"));
        if (goal.Data is UpgradeMachineData machine) return WhyOf(machine);
        var (building, place) = (goal.Type, goal.Data) switch
        {
            (RequireType.Build, int id) => (id, ""),
            (_, UpgradeConstructionData tier) => (tier.Construction, $"{tier.Construction}/{tier.Tier}"),
            _ => (-1, ""),
        };
        // Whoever builds something wants to know its use. Each tier has its own reason, if somebody has told it.
        string[] told = [$"Why/{DataManager.Base.Map.Data.MapId}/{place}", $"Why/{goal.Type}/{TypeOf(building)}", $"Why/{goal.Type}"];
        return Array.Find(told, Localisation.Has) is { } why ? Localisation.Get(why) : "";
    }

    /// <summary>When the village's day lets it go on, in minutes after midnight; none while it can.</summary>
    public static long? HourOf(RequireData goal)
    {
        if (DataManager.Live.Local.Mode != GameMode.Normal) return null;
        return goal.Type switch
        {
            RequireType.Serve when DataManager.Save.TimeModel.Model is { State: not StateType.Eat } => Assets.Get<SOTimeModel>().Next(StateType.Eat),
            RequireType.Sunrise => Assets.Get<SOTimeModel>().Morning,
            RequireType.Loot when goal.Data is LootData { Data: MaterialData { Type: MaterialType.Meat } } && HuntTrees.Window() is null => HuntTrees.Next(),
            _ => null,
        };
    }

    /// <summary>How long whoever is to win a fight has to wait for a ticket; 0 while he has one.</summary>
    public static int SecondsToTicket(RequireData goal) => goal.Type != RequireType.WinBattle || UIBattleResult.Ticket.IsEnough() ? 0 : Math.Max(1, (int)Math.Ceiling(DataManager.Save.BattleCollect.Cooldown.TotalSeconds));

    /// <summary>How far it is, with that time.</summary>
    public static string WithTicket(string text, int seconds) => seconds == 0 ? text : Localisation.Get("Mission/Ticket", text, TimeSpan.FromSeconds(seconds).Show());

    /// <summary>All that the levels that are left bring, as the machine itself tells it.</summary>
    static string WhyOf(UpgradeMachineData goal)
    {
        if (SOConstruction.Instance?.Get(goal.Construction) is not { } building || building.Entity.Machine.GetValueOrDefault(goal.Machine) is not [{ Reward: { } gain }, ..] levels) return "";
        var start = building.Save.Machines.GetValueOrDefault(goal.Machine);
        if (start >= goal.Level) return "";
        var (room, share) = GainWords.Sum(building, levels, start, goal.Level);
        // What has been had of it since is part of what there is now.
        if (GainWords.Sum(building, levels, start, building.Save.Machines.GetValueOrDefault(goal.Machine)).Share is { } had) share /= gain.IsFaster() ? 1 + had : 1 - had;
        return GainWords.Of(building, room ?? gain, room is null ? share : null);
    }

    /// <summary>What can be built as soon as a building has reached a tier: a workshop before a home.</summary>
    static ConstructionEntity? OpenedBy(UpgradeConstructionData reached) => DataManager.Base.Map.Data.Construction.Values
        .Where(next => next.Build.Build is { } need && need.Construction == reached.Construction && need.Tier == reached.Tier)
        .MinBy(static next => next.Type == ConstructionType.Generator);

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

    static MissionGoal OfGoods(RequireType type, LootData loot, double max)
    {
        if (loot.Data is AutoHeroFragmentData) return new(Localisation.Get("Mission/EarnAutoFragmentHero", loot.Value), "CommonIcon/EarnFragmentHeroCard");
        if (GoodOf(loot, max) is not { } good) return new(Text(type));
        var key = type == RequireType.Consume && good.Type == MaterialType.OrangeElixir ? "Mission/ConsumeNoDirection" : $"Mission/{type}";
        return new(Localisation.Get(key, good.Value.ShowCount(), NameOf(good)), IconOf(good.Type));
    }

    static MissionGoal About(int building, RequireType type, params ReadOnlySpan<object?> arguments) => new(Text(type, arguments), BuildingIcon(TypeOf(building)), SOConstruction.Instance?.Get(building));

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
