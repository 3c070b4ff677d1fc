/*
 * Opens offers when buildings or machines get far enough. Each Init calls the base first, gives up
 * where IsNotOpen holds or the map doesn't fit, and otherwise hears the events that may lead to
 * CheckOpen(true). Where a class also looks at once and finds its condition met, it calls
 * CheckOpen(false) and hears nothing. The abstract classes hold this path; those derived from them
 * name the event, change IsEnough or hear more in Watch.
 */
namespace Brindlemoor.Game;

/// <summary>Opens when a building stands.</summary>
public sealed class SOPackageOpenBuildConstructionDone : SOPackageOpenCondition<BuildConstructionMapData>
{
    Event<int> evtBuildDoneConstruction = null!;

    public override RequireType RequireType => RequireType.BuildConstructionDone;

    public override void Init()
    {
        base.Init();
        if (IsNotOpen || Map < Require.Map) return;
        // A later map is enough by itself, and the building is then not looked up. With
        // Require.Map 2, map 1 has already returned, map 2 looks at Lock and map 3 goes straight
        // to CheckOpen.
        if (Map > Require.Map || !Saves.Construction.Dictionary[Require.Construction].Lock) CheckOpen(false);
        else Hear(evtBuildDoneConstruction, OnBuilt);
    }

    void OnBuilt(int construction)
    {
        if (construction == Require.Construction) CheckOpen(true);
    }
}

/// <summary>Opens when one of several buildings has a tier, as soon as something happens to it.</summary>
public abstract class SOPackageOpenAnyConstruction : SOPackageOpenCondition<UpgradeAnyConstructionInListData>
{
    protected abstract Event<int> Happening { get; }

    public override void Init()
    {
        base.Init();
        // A tier that was reached before doesn't open it here: with Tier 3 and a building at 4, it
        // waits for the next event of a listed building. On later maps nothing is heard.
        if (!IsNotOpen && Map == Require.Map) Hear(Happening, OnHappening);
    }

    void OnHappening(int construction)
    {
        // The list is asked first, so only listed buildings are looked up by key.
        if (Require.Constructions.Contains(construction) && Saves.Construction.Dictionary[construction].Tier >= Require.Tier) CheckOpen(true);
    }
}

/// <summary>Opens when the work on the next tier begins.</summary>
public sealed class SOPackageOpenUpgradeAnyConstructionInList : SOPackageOpenAnyConstruction
{
    Event<int> evtUpgradeConstruction = null!;

    public override RequireType RequireType => RequireType.UpgradeAnyConstructionInList;
    protected override Event<int> Happening => evtUpgradeConstruction;
}

/// <summary>Opens when the next tier is finished.</summary>
public sealed class SOPackageOpenUpgradeDoneAnyConstructionInList : SOPackageOpenAnyConstruction
{
    Event<int> evtUpgradeDoneConstruction = null!;

    public override RequireType RequireType => RequireType.UpgradeDoneAnyConstructionInList;
    protected override Event<int> Happening => evtUpgradeDoneConstruction;
}

/// <summary>Opens when a certain building reaches its next tier, on later maps at once.</summary>
public abstract class SOPackageOpenUpgradeConstructionDone<T> : SOPackageOpenCondition<T> where T : UpgradeConstructionMapData
{
    Event<int> evtUpgradeDoneConstruction = null!;

    /// <summary>None on other maps.</summary>
    protected ConstructionSave? Construction => Map == Require.Map ? Saves.Construction.Dictionary[Require.Construction] : null;
    /// <summary>
    /// False on other maps, where Construction is null, so it can be asked without looking at the
    /// map first.
    /// </summary>
    protected bool IsTier => Construction is { } construction && construction.Tier >= Require.Tier;
    protected virtual bool IsEnough => IsTier;

    public override void Init()
    {
        base.Init();
        if (IsNotOpen || Map < Require.Map) return;
        // IsEnough is asked only on the required map; a later one opens the offer even where an
        // override says false.
        if (Map > Require.Map || IsEnough) CheckOpen(false);
        else Watch();
    }

    protected virtual void Watch() => Hear(evtUpgradeDoneConstruction, OnUpgraded);

    protected void Look()
    {
        if (IsEnough) CheckOpen(true);
    }

    void OnUpgraded(int construction)
    {
        if (construction == Require.Construction) CheckOpen(true);
    }
}

/// <inheritdoc/>
public sealed class SOPackageOpenUpgradeConstructionDone : SOPackageOpenUpgradeConstructionDone<UpgradeConstructionMapData>
{
    public override RequireType RequireType => RequireType.UpgradeConstructionDone;
}

/// <summary>The same, also when the player closes a certain view.</summary>
public sealed class SoPackageOpenUpgradeConstructionDoneAfterHideView : SOPackageOpenUpgradeConstructionDone<UpgradeConstructionMapViewData>
{
    Event<UIView> evtHideView = null!;

    public override RequireType RequireType => RequireType.UpgradeConstructionDoneAfterHideView;
    /// <summary>
    /// Keeps Init from opening it on the required map when the tier is there already; closing the
    /// view does that. Later maps still open it at once.
    /// </summary>
    protected override bool IsEnough => false;

    protected override void Watch()
    {
        base.Watch();
        Hear(evtHideView, OnHideView);
    }

    void OnHideView(UIView view)
    {
        // Compares the exact class name without its namespace, so a renamed or derived view no
        // longer matches Require.View.
        if (IsTier && view.GetType().Name == Require.View) CheckOpen(true);
    }
}

/// <summary>The same, also when another offer was taken.</summary>
public sealed class SoPackageOpenUpgradeConstructionDoneAndBuyPackage : SOPackageOpenUpgradeConstructionDone<UpgradeConstructionMapPackageData>
{
    Event<PackageType> evtBuyPackage = null!;

    public override RequireType RequireType => RequireType.UpgradeConstructionDoneAndBuyPackage;
    /// <summary>
    /// The other offer must be used up: with a Limit of 2, one purchase leaves 1 and isn't enough,
    /// the second leaves 0. One that the table lacks has 0 turns as well, and so counts as used up.
    /// </summary>
    protected override bool IsEnough => IsTier && SOPackageBuy.Turn(Require.Package) <= 0;

    protected override void Watch()
    {
        base.Watch();
        // Look doesn't ask which offer was bought. It reads the turns, and SOPackageBuy.Buy counts
        // before it raises the event.
        Hear(evtBuyPackage, Look);
    }
}

/// <summary>Opens when a machine reaches a level.</summary>
public abstract class SOPackageOpenUpgradeMachine<T> : SOPackageOpenCondition<T> where T : UpgradeMachineMapData
{
    Event<UpgradeMachineData> _evtUpgradeMachineConstruction = null!;

    /// <summary>
    /// A machine without an entry counts as level 0, but a building without one throws.
    /// </summary>
    protected virtual bool IsEnough => Saves.Construction.Dictionary[Require.Construction].Machines.GetValueOrDefault(Require.Machine) >= Require.Level;

    public override void Init()
    {
        base.Init();
        // Later maps open nothing here, unlike with the buildings above.
        if (IsNotOpen || Map != Require.Map) return;
        if (IsEnough) CheckOpen(false);
        else Watch();
    }

    protected virtual void Watch() => Hear(_evtUpgradeMachineConstruction, OnUpgraded);

    protected void Look()
    {
        if (IsEnough) CheckOpen(true);
    }

    void OnUpgraded(UpgradeMachineData machine)
    {
        // The event only tells which machine it was; Look reads the level from the save.
        if (machine.Construction == Require.Construction && machine.Machine == Require.Machine) Look();
    }
}

/// <inheritdoc/>
public sealed class SOPackageOpenUpgradeMachine : SOPackageOpenUpgradeMachine<UpgradeMachineMapData>
{
    public override RequireType RequireType => RequireType.UpgradeMachineConstruction;
}

/// <summary>The same, after another offer was taken as often as it can be.</summary>
public sealed class SOPackageOpenUpgradeMachineAndBuyPackage : SOPackageOpenUpgradeMachine<UpgradeMachineMapPackageData>
{
    Event<PackageType> evtBuyAllPackage = null!;

    public override RequireType RequireType => RequireType.UpgradeMachineConstructionAndBuyPackage;
    protected override bool IsEnough => base.IsEnough && SOPackageBuy.Turn(Require.Package) <= 0;

    protected override void Watch()
    {
        base.Watch();
        // Level and purchase may come in either order, so both events lead to Look, which asks for
        // both.
        Hear(evtBuyAllPackage, Look);
    }
}
