namespace Brindlemoor.Game;

/// <summary>Groups what lets offers come and go. The openings come first, as the others read them.</summary>
public sealed class SOPackageManager : SOManager;

/// <summary>Opens offers. Each has a trigger of its own, which watches what the player does.</summary>
public sealed class SOPackageOpen : SOManager
{
    internal Event<PackageType> evtOpenPackage = null!;
    readonly OrderedDictionary<PackageType, SOPackageOpenCondition> _packs = [];

    /// <summary>The triggers of this village's offers, the last offer first.</summary>
    public IReadOnlyDictionary<PackageType, SOPackageOpenCondition> Packs => _packs;

    /// <summary>Opens the offer whatever its trigger says.</summary>
    public void Open(PackageType type)
    {
        _packs[type].Open();
        evtOpenPackage.Raise(type);
    }

    protected override void InitData()
    {
        _packs.Clear();
        // The table has the order: a save adds what is new in it at its own end.
        foreach (var (type, row) in DataManager.Base.Package.Dictionary.Reverse())
            if (type.IsBuilt() && DataManager.Save.Package.Dictionary.ContainsKey(type) && Make(row) is { } trigger) _packs.Add(type, trigger);
        Entities = [.. _packs.Values];
    }

    static SOPackageOpenCondition? Make(PackageEntity row)
    {
        if (PackageTriggers.Make(row.Require?.Type ?? RequireType.None) is { } trigger)
        {
            Assets.Fill(trigger);
            trigger.Init(row);
            return trigger;
        }
        Log.Error($"[SOPackageOpen] nothing opens {row.Type}");
        return null;
    }
}

/// <summary>Which trigger belongs to which requirement.</summary>
static class PackageTriggers
{
    public static SOPackageOpenCondition? Make(RequireType type) => type switch
    {
        RequireType.None => new SOPackageOpenNone(),
        RequireType.Start => new SOPackageOpenStart(),
        RequireType.CompleteTutorial => new SOPackageOpenCompleteTutorial(),
        RequireType.BuildConstructionDone => new SOPackageOpenBuildConstructionDone(),
        RequireType.MilestoneEvent => new SOPackageOpenMilestoneEvent(),
        RequireType.UpgradeAnyConstructionInList => new SOPackageOpenUpgradeAnyConstructionInList(),
        RequireType.UpgradeDoneAnyConstructionInList => new SOPackageOpenUpgradeDoneAnyConstructionInList(),
        RequireType.UpgradeConstructionDone => new SOPackageOpenUpgradeConstructionDone(),
        RequireType.UpgradeConstructionDoneAfterHideView => new SoPackageOpenUpgradeConstructionDoneAfterHideView(),
        RequireType.UpgradeConstructionDoneAndBuyPackage => new SoPackageOpenUpgradeConstructionDoneAndBuyPackage(),
        RequireType.UpgradeMachineConstruction => new SOPackageOpenUpgradeMachine(),
        RequireType.UpgradeMachineConstructionAndBuyPackage => new SOPackageOpenUpgradeMachineAndBuyPackage(),
        RequireType.WhenListener => new SOPackageOpenWhenListener(),
        RequireType.PuzzlePart => new SOPackageOpenPuzzlePart(),
        RequireType.AddOrRemoveWorker => new SOPackageOpenAddOrRemoveWorker(),
        RequireType.HeroNotOwnership => new SOPackageOpenHeroNotOwnership(),
        RequireType.EvolutionCrystalNotEnough => new SOPackageOpenEvolutionCrystalNotEnough(),
        RequireType.UpgradeHeroNotEnough => new SOPackageOpenUpgradeHeroNotEnough(),
        RequireType.UpgradeSkillNotEnough => new SOPackageOpenUpgradeSkillNotEnough(),
        _ => null,
    };
}
