namespace Brindlemoor.Game;

/// <summary>Chooses a building itself, where the wish names none, and leads to its next tier or machine.</summary>
public abstract class SOChoosingDirection : SOConstructionDirection
{
    SODirectionRequireBuild _directionRequireBuild = null!;
    SODirectionRequireUpgradeTier _directionRequireUpgradeTier = null!;

    protected GoCallback ToTier(BaseConstruction? building) => building is { } found
        ? _directionRequireUpgradeTier.Go(new RequireData(RequireType.UpgradeTier, new UpgradeConstructionData { Construction = found.Entity.Id, Tier = found.Save.Tier + 1 })) : default;

    /// <summary>To whatever the player can build or raise next.</summary>
    protected GoCallback ToNext()
    {
        if (_construction.GetLockOrNotMaxTier() is not { } next)
            return new(Fail: static () => GameScene.Instance?.View<UIToast>()?.ShowI2("GoFailure_BuildOrUpgradeAnyConstruction"));
        return next.Save.Lock ? _directionRequireBuild.Go(new RequireData(RequireType.Build, next.Entity.Id)) : ToTier(next);
    }
}

public sealed class SODirectionRequireBuildOrUpgradeAnyConstruction : SOChoosingDirection
{
    /// <summary>Side villages that work by themselves: there buildings are renovated.</summary>
    static readonly RemoteEventType[] _remotes = [RemoteEventType.Forest, RemoteEventType.Dragon];

    public override RequireType Type => RequireType.BuildOrUpgradeAnyConstruction;

    public override GoCallback Go(RequireData require)
    {
        var here = DataManager.Live.Local;
        // From home no building leads to a side village.
        if (require.Data is GameModeRequireData { Mode: GameMode.Universe } && here.Mode == GameMode.Normal) return default;
        return _remotes.Contains(here.Event) ? new(static () => GameScene.Open("UIRenovate")) : ToNext();
    }
}

public sealed class SODirectionRequireUpgradeTierXTimes : SOChoosingDirection
{
    public override RequireType Type => RequireType.UpgradeDoneAnyConstruction;

    /// <summary>To one that can be paid, if there is any, and that costs least with the levels that come first: nobody has to buy more than the task asks for.</summary>
    public override GoCallback Go(RequireData require) => _construction.All.Where(CanRise)
        .OrderByDescending(static b => b.Save.IsRequireLevel() && b.UpgradeTier!.MaterialRequire.IsEnough()).ThenBy(NextJob.WorthOfNextTier).FirstOrDefault() is { } next
        ? ToTier(next) : ToNext();

    static bool CanRise(BaseConstruction building) =>
        building is { Save: { Lock: false, IsUpgrading: false } } && building.UpgradeTier != null && building.UpgradeTier!.Entity is { } tier && UtilityHelper.IsBuild(tier.Build);
}

public sealed class SODirectionRequireUpgradeConstructionAtMap : SOChoosingDirection
{
    public override RequireType Type => RequireType.UpgradeTierMap;
    public override GoCallback Go(RequireData require) => ToTier(_construction.Get(((UpgradeConstructionData)require.Data!).Construction));
}

public sealed class SODirectionRequireUpgradeTierTypeConstruction : SOChoosingDirection
{
    public override RequireType Type => RequireType.UpgradeTierTypeConstruction;
    public override GoCallback Go(RequireData require) => ToTier(_construction.GetOnly(((UpgradeConstructionTypeData)require.Data!).TypeConstruction));
}

/// <summary>To the first workshop of the main village that can still be raised; when all are complete, to the last.</summary>
public sealed class SODirectionRequireUpgradeTierConstructionMainVillage : SOChoosingDirection
{
    public override RequireType Type => RequireType.UpgradeTierConstructionMainVillage;

    public override GoCallback Go(RequireData require) =>
        ToTier(_construction.Ot.FirstOrDefault(static workshop => workshop.Save.Tier < workshop.Entity.Tier.Count) ?? _construction.Ot.LastOrDefault());
}

/// <summary>To the first machine that can still be raised.</summary>
public sealed class SODirectionRequireTotalLevelConstruction : SOConstructionDirection
{
    SODirectionRequireUpgradeMachine _soDirectionRequireUpgrade = null!;

    public override RequireType Type => RequireType.TotalUpgradeMachineConstruction;

    public override GoCallback Go(RequireData require) => _construction.All.FirstOrDefault(CanGrow) is { } next
        ? _soDirectionRequireUpgrade.Go(new RequireData(RequireType.UpgradeMachine, new UpgradeMachineData { Construction = next.Entity.Id })) : default;

    static bool CanGrow(BaseConstruction building) =>
        building.Entity.Product is not null && building.Entity.Machine.TryGetValue(0, out var levels) && building.Save.Machines.GetValueOrDefault(0) < levels.Count;
}
