namespace Brindlemoor.Game;

/// <summary>Leads to a building of the village.</summary>
public abstract class SOConstructionDirection : SOBaseDirection
{
    /// <summary>No building waits for more others than this, one after the other.</summary>
    internal const int MostSteps = 30;

    protected SOConstruction _construction = null!;

    /// <summary>The building, if the player can tap it.</summary>
    protected BaseConstruction? Find(int id) => Tappable(_construction.Get(id));

    protected BaseConstruction? Find(ConstructionType type) => Tappable(_construction.GetOnly(type));

    protected static int IdIn(RequireData require) => require.Data as int? ?? -1;

    /// <summary>Makes room for the screen of a building and opens it.</summary>
    protected static void Visit(BaseConstruction building)
    {
        if (GameScene.Instance is not { } scene) return;
        HideUntil<UIUpgradeConstruction>();
        // A plot has no use for the screen of another building.
        if (building.Save.Lock) scene.Hide<UIUpgradeConstruction>();
        building.Press!.Click();
        if (building.Save.Lock) ShowPlot(scene, building);
    }

    static void ShowPlot(GameScene scene, BaseConstruction plot)
    {
        // A plot whose time has not come answers no tap. What it waits for stands in the popup.
        if (scene.View<UIBuildConstruction>() is not { IsShow: true } view || view.Construction != plot) plot.Build!.Show();
        plot.Focus();
        scene.View<UIBuildConstruction>()?.GetEngine<UIBuildConstructionMain>()?.HighLight();
    }

    /// <summary>Closes what lies above the view and then acts; see there for what the check does.</summary>
    protected static void HideUntil<V>(int check = -1, Action? then = null) where V : UIView => GameScene.Instance?.GetEngine<HideViewEngine>()?.HideUntil<V>(check, then);

    static BaseConstruction? Tappable(BaseConstruction? found) => found is { } building && building.Press != null ? building : null;
}

/// <summary>To a plot, which tells what has to come before it. Also where a wish for something else ends that isn't built yet.</summary>
public sealed class SODirectionRequireBuild : SOConstructionDirection
{
    public override RequireType Type => RequireType.Build;

    public override GoCallback Go(RequireData require) => Find(IdIn(require)) is { } plot ? new(() => Lead(plot)) : default;

    void Lead(BaseConstruction plot)
    {
        if (!plot.Save.IsBuilding || !DataManager.Base.Hero.IsAutoHero()) Visit(plot);
    }
}

/// <summary>To something about a building that stands; as long as it doesn't, to its plot.</summary>
public abstract class SOBuiltDirection : SOConstructionDirection
{
    SODirectionRequireBuild _directionRequireBuild = null!;

    public override GoCallback Go(RequireData require) => Go(TargetOf(require), require);

    protected abstract int TargetOf(RequireData require);

    /// <summary>The building's screen is open: now the player's eye is drawn to what he came for.</summary>
    protected abstract void Show(UIUpgradeConstruction view, RequireData require);

    protected virtual void Lead(BaseConstruction building, RequireData require)
    {
        Visit(building);
        if (GameScene.Instance is { } scene && scene.IsShow<UIUpgradeConstruction>()) Show(scene.View<UIUpgradeConstruction>()!, require);
    }

    GoCallback Go(int id, RequireData require)
    {
        if (Find(id) is not { Save.Lock: false } building) return _directionRequireBuild.Go(new RequireData(RequireType.Build, id));
        return new(() => Lead(building, require));
    }
}

/// <summary>To a machine.</summary>
public sealed class SODirectionRequireUpgradeMachine : SOBuiltDirection
{
    public override RequireType Type => RequireType.UpgradeMachine;

    protected override int TargetOf(RequireData require) => ((UpgradeMachineData)require.Data!).Construction;

    protected override void Show(UIUpgradeConstruction view, RequireData require) => HighLight(view, ((UpgradeMachineData)require.Data!).Machine);

    internal static void HighLight(UIUpgradeConstruction view, int machine)
    {
        if (view.GetEngine<UIUpgradeConstructionMain>() is { } main && machine < main.Items.Count) main.Items[machine].HighLight();
    }
}

/// <summary>To the button that raises a building.</summary>
public sealed class SODirectionRequireUpgradeTier : SOBuiltDirection
{
    public override RequireType Type => RequireType.UpgradeTier;
    protected override int TargetOf(RequireData require) => ((UpgradeConstructionData)require.Data!).Construction;

    protected override void Show(UIUpgradeConstruction view, RequireData require)
    {
        if (view.GetEngine<UIButtonUpgradeConstruction>() is { } button) button.HighLight();
        else view.GetEngine<UIUpgradeConstructionMain>()?.UpgradeTier(true);
    }
}

/// <summary>To the workshop of something that has to be made: more of it comes from better machines.</summary>
public abstract class SOMakerDirection : SOBuiltDirection
{
    public override bool CanGo(RequireData require) => TargetOf(require) >= 0;
    protected override int TargetOf(RequireData require) => MakerOf(require)?.Entity.Id ?? -1;
    protected abstract BaseConstruction? MakerOf(RequireData require);

    /// <summary>Where nobody works, a better machine makes nothing either.</summary>
    protected override void Show(UIUpgradeConstruction view, RequireData require)
    {
        if (MakerOf(require) is { } maker && !maker.Save.Positions.Exists(static place => place.Join) && maker.FindAvailable() >= 0) view.GetEngine<UIUpgradeConstructionMain>()?.HighLightAssign();
        else SODirectionRequireUpgradeMachine.HighLight(view, 0);
    }
}

/// <summary>To the kitchen.</summary>
public sealed class SODirectionRequireServe : SOMakerDirection
{
    public override RequireType Type => RequireType.Serve;
    protected override BaseConstruction? MakerOf(RequireData require) => _construction.GetOnly(ConstructionType.Canteen);
}

/// <summary>To where a good is made, or, for what nobody makes, to where it can be had.</summary>
public sealed class SODirectionRequireLoot : SOMakerDirection
{
    public override RequireType Type => RequireType.Loot;

    public override GoCallback Go(RequireData require) => MakerOf(require) is null ? Ways.ToHave(require) : base.Go(require);
    public override bool CanGo(RequireData require) => Go(require).Success is not null;

    protected override BaseConstruction? MakerOf(RequireData require) => require.Data is LootData loot && MissionGoal.GoodOf(loot, 1) is { } good
        ? good.Type == MaterialType.Cash
            ? _construction.All.LastOrDefault(static building => building.Entity.Product is not null && !building.Save.Lock)
            : _construction.GetConstructionProduce(good.Type) : null;
}

/// <summary>To where something is spent: goods go into the machines and buildings that cost them.</summary>
public sealed class SODirectionRequireConsume : SOChoosingDirection
{
    public override RequireType Type => RequireType.Consume;
    public override bool CanGo(RequireData require) => Go(require).Success is not null;

    public override GoCallback Go(RequireData require)
    {
        if (require.Data is not LootData loot || MissionGoal.GoodOf(loot, 1) is not { } good || (int)good.Type >= (int)MaterialType.Cash) return Ways.ToSpend(require);
        // What nobody makes yet can't be spent either.
        var way = MissionGoal.MissingMaker(require) is { } maker ? Way.Build(maker) : WayToSpend(good);
        return way is not null ? Assets.Get<SODirectionManager>().Go(way) : ToNext();
    }

    /// <summary>
    /// What can be paid now takes all that has to be spent and little more, where there isn't plenty of what it brings. Of the rest the player saves for the
    /// cheapest. Where nothing costs it somebody may work with it.
    /// </summary>
    RequireData? WayToSpend(MaterialData good)
    {
        var sales = _construction.All.SelectMany(Sales).Where(sale => sale.Price.Any(IsIt)).ToArray();
        if (sales.Length > 0) return sales.MaxBy(Rank).Way;
        return _construction.Pick.FirstOrDefault(place => !place.Save.Lock && place.Data.GetSupply(1).Exists(IsIt)) is { } user ? new(RequireType.Construction, user.Entity.Id) : null;

        bool IsIt(MaterialData price) => price.Type == good.Type;

        (bool, bool, bool, double) Rank((BaseConstruction Place, RequireData Way, IReadOnlyList<MaterialData> Price) sale)
        {
            var (canPay, value) = (sale.Price.All(static price => price.IsEnough()), sale.Price.First(IsIt).Value);
            return canPay ? (true, !NextJob.HasPlenty(sale.Place), value >= good.Value, value >= good.Value ? -value : value) : (false, false, false, -value);
        }
    }

    /// <summary>All that the player could buy at a building if he had the goods.</summary>
    static IEnumerable<(BaseConstruction Place, RequireData Way, IReadOnlyList<MaterialData> Price)> Sales(BaseConstruction building)
    {
        var save = building.Save;
        if (building.Press == null || save.IsBuilding) yield break;
        if (building.Barrier is null && !save.IsUpgrading && (save.Lock || save.IsRequireLevel())) yield return (building, save.Lock ? Way.Build(building) : Way.Tier(building), building.NextPrice);
        if (save.Lock || building.UpgradeMachine is not { } machines) yield break;
        foreach (var machine in save.Machines.Keys)
            if (!save.WaitsForTier(machine) && machines.GetConsume(machine)?.Data is MaterialData price)
                yield return (building, new(RequireType.UpgradeMachine, new UpgradeMachineData { Construction = building.Entity.Id, Machine = machine }), [price]);
    }
}

/// <summary>To the places to work.</summary>
public sealed class SODirectionRequireAssignWorker : SOBuiltDirection
{
    public override RequireType Type => RequireType.AssignWorker;
    protected override int TargetOf(RequireData require) => ((AssignWorkerRequireData)require.Data!).Construction;

    /// <summary>Where all places are taken, a level brings the next one.</summary>
    protected override void Show(UIUpgradeConstruction view, RequireData require)
    {
        if (view.Construction.FindAvailable() < 0 && NextRoom.Of(view.Construction) is { } room) SODirectionRequireUpgradeMachine.HighLight(view, room.Machine);
        else view.GetEngine<UIUpgradeConstructionMain>()?.HighLightAssign();
    }
}

/// <summary>To who leads a building.</summary>
public sealed class SODirectionRequireSelectHero : SOBuiltDirection
{
    public override RequireType Type => RequireType.SelectHero;
    protected override int TargetOf(RequireData require) => ((UpgradeMachineData)require.Data!).Construction;
    protected override void Show(UIUpgradeConstruction view, RequireData require) => view.GetEngine<UIUpgradeConstructionMain>()?.HighLightHero();
}

/// <summary>To one of the furnace's fires: the plain one or the hot one. Before them stands the choice of none.</summary>
public sealed class SODirectionRequireFurnace : SOConstructionDirection
{
    SODirectionRequireBuild _directionRequireBuild = null!;

    public override RequireType Type => RequireType.Furnace;

    public override GoCallback Go(RequireData require)
    {
        if (Find(ConstructionType.Furnace) is not { } furnace) return default;
        if (furnace.Save.Lock) return _directionRequireBuild.Go(new RequireData(RequireType.Build, furnace.Entity.Id));
        return new(() =>
        {
            Visit(furnace);
            if (GameScene.Instance?.View<UIUpgradeConstruction>() is { } view) SODirectionRequireUpgradeMachine.HighLight(view, 1 + IdIn(require));
        });
    }
}

/// <summary>To the screen of a building, whatever it shows.</summary>
public sealed class SODirectionRequireConstruction : SOConstructionDirection
{
    /// <summary>They have screens of their own, which open above the others.</summary>
    static readonly ConstructionType[] _ignoreHideUntil = [ConstructionType.SlotMachine, ConstructionType.BaseDuring, ConstructionType.MoonPriestess];

    public override RequireType Type => RequireType.Construction;

    public override GoCallback Go(RequireData require) => Find(IdIn(require)) is { } building ? new(() => Lead(building)) : default;

    static void Lead(BaseConstruction building)
    {
        var click = building.Press!.Click;
        if (building.Save.Lock) HideUntil<UIBuildConstruction>(0, click);
        else if (_ignoreHideUntil.Contains(building.Entity.Type)) click();
        else HideUntil<UIUpgradeConstruction>(0, click);
    }
}

/// <summary>To the switch for work at night.</summary>
public sealed class SODirectionRequireConstructionOT : SOConstructionDirection
{
    public override RequireType Type => RequireType.SelectOT;

    public override GoCallback Go(RequireData require) => Find(IdIn(require)) is { } building ? new(() => Visit(building)) : default;
}

/// <summary>To where more of a good can be made, even while the building takes no taps.</summary>
public sealed class SODirectionRequireConstructionGetMore : SOConstructionDirection
{
    public override RequireType Type => RequireType.ConstructionGetMore;

    public override GoCallback Go(RequireData require) => Find(IdIn(require)) is not { } building ? default : new(() =>
    {
        if (building.Save.Lock) HideUntil<UIBuildConstruction>();
        else HideUntil<UIUpgradeConstruction>();
        building.ShowGetMore();
    });
}

/// <summary>To the wheel of a side village.</summary>
public sealed class SODirectionRequireSlotMachine : SOConstructionDirection
{
    public override RequireType Type => RequireType.Slotmachine;
    public override GoCallback Go(RequireData require) => Find(ConstructionType.SlotMachine) is { } wheel ? new(wheel.Press!.Click) : default;
}

/// <summary>To the building that was opened last of those that make something.</summary>
public sealed class SODirectionRequireLastConstructionProduct : SOConstructionDirection
{
    public override RequireType Type => RequireType.Accumulate;

    public override GoCallback Go(RequireData require) =>
        _construction.All.LastOrDefault(static building => building.Entity.Product is not null && !building.Save.Lock) is { } last && last.Press != null ? new(() => Visit(last)) : default;
}

/// <summary>To what a building needs to work by itself.</summary>
public sealed class SODirectionRequireAutomateConstruction : SOConstructionDirection
{
    public override RequireType Type => RequireType.AutomateConstruction;
    public override GoCallback Go(RequireData require) => Find(IdIn(require)) is { } building ? new(() => GameScene.Instance?.Show("UIInfoAutomate", building)) : default;
}

/// <summary>To the house that can be built now, or to what brings the nearest bed. Once there are enough, people come by themselves.</summary>
public sealed class SODirectionRequireWorker : SOConstructionDirection
{
    public override RequireType Type => RequireType.Worker;

    static readonly GoCallback Wait = new(Fail: static () => GameScene.Instance?.View<UIToast>()?.ShowI2("Waiting for people to come"));

    public override GoCallback Go(RequireData require)
    {
        var homes = _construction.Get(ConstructionType.Generator);
        if (homes.Sum(static home => home.Save.Lock ? 0 : home.Save.Rooms) >= IdIn(require)) return Wait;
        var near = homes.Where(NextRoom.IsNear).OrderBy(NextRoom.NeedsTier).ThenBy(NextRoom.LevelsTo).FirstOrDefault();
        // Who has to save up does so for a house: it brings more people than a bed.
        var home = homes.Find(static home => home.Save.Lock && NextWork.CanBegin(home)) ?? (near is not null && NextRoom.IsPaid(near) ? near : null)
            ?? homes.Find(static home => home.Save is { Lock: true, IsBuilding: false } && home.Barrier is null) ?? near;
        if (home is not null) return Assets.Get<SODirectionManager>().Go(home.Save.Lock ? Way.Build(home) : NextRoom.WayTo(home));
        // Where all homes wait for another building, that one brings the bed.
        return homes.Select(static home => home.Barrier).OfType<UpgradeConstructionData>().MinBy(static first => first.Tier) is { } first
            ? Assets.Get<SODirectionManager>().Go(new(RequireType.UpgradeTier, first)) : Wait;
    }
}
