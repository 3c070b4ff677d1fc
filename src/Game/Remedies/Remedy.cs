namespace Brindlemoor.Game;

/// <summary>A way out of a shortage, as its row shows it.</summary>
/// <param name="Loot">Stands in the picture's place.</param>
/// <param name="Gain">What comes of it, in a line of its own.</param>
public sealed record Solution(string Icon, string Text, Action? Go, string Status = "", string Button = "Go", LootData? Loot = null, string Gain = "");

/// <summary>What can be done about a building of a kind: when that helps, what its row says, and where "Go" leads.</summary>
sealed record Remedy(ConstructionType Place, Predicate<BaseConstruction> Helps, Func<BaseConstruction, string> Text, Func<BaseConstruction, RequireData> Target, string? Icon = null)
{
    public static Remedy Build(ConstructionType place) => new(place, static b => b.Save.Lock, static b => OfPlot(b).Text, Way.Build);

    /// <summary>What the builders are at already only has to be waited for.</summary>
    public static Solution OfPlot(BaseConstruction plot) => new($"ConstructionIcon/{plot.Entity.Type}",
        Localisation.Get(plot.Save.IsBuilding ? "Missing/Begun" : "Build x", BuildText.Name(plot.Entity)), plot.Save.IsBuilding ? null : Way.To(Way.Build(plot)));

    /// <summary>All is there for its next tier, and people stay long enough to have something of it.</summary>
    public static Remedy Tier(ConstructionType place) => new(place,
        static b => b is { Save: { Lock: false, IsBuilding: false, IsUpgrading: false } save, Barrier: null, NextPrice.Count: > 0, UpgradeTier.StaysBehind: false }
            && save.IsRequireLevel() && b.NextPrice.IsEnough(),
        static b => Localisation.Get("Upgrade x", BuildText.Name(b.Entity)), Way.Tier);

    /// <summary>One of its machines has levels that can be had before the building's next tier.</summary>
    public static Remedy Machine(ConstructionType place, int machine, string? term = null) => new(place, b => !b.Save.Lock && IsUnfinished(b, machine) && !b.Save.WaitsForTier(machine),
        b => term is null
            ? Localisation.Get("Upgrade x", Localisation.Get("Machine/Of", Localisation.Get($"Name_Machine/{place}_{machine}"), BuildText.Name(b.Entity)))
            : Localisation.Get(term),
        b => Way.Machine(b, machine));

    /// <summary>Whoever leads it does more for it with each level.</summary>
    public static Remedy Hero(ConstructionType place, string term) => new(place, static b => b is { Save.Lock: false, Data.Hero: { HeroSave: { IsCollected: true } save } hero }
            && DataManager.Save.Tutorial.Has(Lesson.WimsPlace) && (!save.IsReachedLevelCapacity || HeroQuestions.StarUp(hero)),
        _ => Localisation.Get(term), Way.Hero, "CommonIcon/LevelUpAnyHero");

    /// <summary>The first building that it would help; none when there is no such.</summary>
    public Solution? Find() => SOConstruction.Instance?.Get(Place).Find(Helps) is not { } building ? null
        : building.Save.Lock ? OfPlot(building) : new(Icon ?? $"ConstructionIcon/{Place}", Text(building), Way.To(Target(building)));

    public static bool IsUnfinished(BaseConstruction building, int machine) =>
        building.Save.Machines.TryGetValue(machine, out var level) && building.Entity.Machine.TryGetValue(machine, out var levels) && level < levels.Count;
}

/// <summary>Takes the player from a popup to where something can be done.</summary>
static class Way
{
    public static RequireData Build(BaseConstruction building) => new(RequireType.Build, building.Entity.Id);
    public static RequireData Tier(BaseConstruction building) => new(RequireType.UpgradeTier, new UpgradeConstructionData { Construction = building.Entity.Id, Tier = building.Save.Tier + 1 });
    public static RequireData Machine(BaseConstruction building, int machine) => new(RequireType.UpgradeMachine, LevelOf(building, machine));
    public static RequireData Hero(BaseConstruction building) => new(RequireType.SelectHero, LevelOf(building, 0));
    public static RequireData Staff(BaseConstruction building) => new(RequireType.AssignWorker, new AssignWorkerRequireData { Construction = building.Entity.Id, Worker = 1 });
    public static RequireData Look(BaseConstruction building) => new(RequireType.Construction, building.Entity.Id);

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

    static UpgradeMachineData LevelOf(BaseConstruction building, int machine) =>
        new() { Construction = building.Entity.Id, Machine = machine, Level = building.Save.Machines.GetValueOrDefault(machine) };
}
