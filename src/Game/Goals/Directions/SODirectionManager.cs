namespace Brindlemoor.Game;

/// <summary>
/// What a "Go" button can do: lead the player, or say why not. Whoever asked runs one of them when its own screen has made
/// room. Nothing at all means that there is nowhere to go.
/// </summary>
public readonly record struct GoCallback(Action? Success = null, Action? Fail = null);

/// <summary>Leads to where one kind of requirement is met.</summary>
public interface IRequireDirection
{
    RequireType Type { get; }
    /// <summary>Looks for the place and changes nothing yet.</summary>
    GoCallback Go(RequireData require);
    bool CanGo(RequireData require);
}

/// <summary>One way among those that the scene knows.</summary>
public abstract class SOBaseDirection : SOEntity, IRequireDirection
{
    public abstract RequireType Type { get; }
    public abstract GoCallback Go(RequireData require);
    public virtual bool CanGo(RequireData require) => true;
}

/// <summary>Stands for all requirements that nothing leads to.</summary>
public sealed class SODirectionRequireNull : SOBaseDirection
{
    public override RequireType Type => RequireType.None;
    public override GoCallback Go(RequireData require) => default;
}

/// <summary>Knows the way for each kind of requirement.</summary>
public sealed class SODirectionFactory : SOManager
{
    readonly Dictionary<RequireType, IRequireDirection> _requires = [];

    public IReadOnlyCollection<RequireType> Keys => _requires.Keys;

    public override void Init()
    {
        base.Init();
        _requires.Clear();
        foreach (var way in GetTypes<IRequireDirection>().Concat(Ways.All)) _requires.Add(way.Type, way);
    }

    public IRequireDirection GetRequire(RequireType type) => _requires.TryGetValue(type, out var way) ? way : new SODirectionRequireNull();
}

/// <summary>Answers every "Go" button of the game.</summary>
public sealed class SODirectionManager : SOManager
{
    SODirectionFactory _factory = null!;

    public SODirectionFactory Factory => _factory;

    public GoCallback Go(RequireData require) => _factory.GetRequire(require.Type).Go(require);

    /// <summary>Whether the button is worth showing.</summary>
    public bool CanGo(RequireData require) => _factory.Keys.Contains(require.Type) && _factory.GetRequire(require.Type).CanGo(require);
}

static class Directions
{
    /// <summary>The manager with all ways, as scenes list it.</summary>
    public static SODirectionManager Compose() => SceneList.Of<SODirectionManager>(SceneList.Of<SODirectionFactory>(
        SceneList.Of<SODirectionRequireBuild>(), SceneList.Of<SODirectionRequireUpgradeTier>(), SceneList.Of<SODirectionRequireUpgradeMachine>(),
        SceneList.Of<SODirectionRequireWorker>(), SceneList.Of<SODirectionRequireSelectHero>(), SceneList.Of<SODirectionRequireServe>(),
        SceneList.Of<SODirectionRequireLoot>(), SceneList.Of<SODirectionRequireConsume>(), SceneList.Of<SODirectionRequireAssignWorker>(),
        SceneList.Of<SODirectionRequireFurnace>(), SceneList.Of<SODirectionRequireConstruction>(), SceneList.Of<SODirectionRequireConstructionOT>(),
        SceneList.Of<SODirectionRequireConstructionGetMore>(), SceneList.Of<SODirectionRequireSlotMachine>(), SceneList.Of<SODirectionRequireLastConstructionProduct>(),
        SceneList.Of<SODirectionRequireAutomateConstruction>(), SceneList.Of<SODirectionRequireBuildOrUpgradeAnyConstruction>(),
        SceneList.Of<SODirectionRequireTotalLevelConstruction>(), SceneList.Of<SODirectionRequireUpgradeTierConstructionMainVillage>(),
        SceneList.Of<SODirectionRequireUpgradeTierTypeConstruction>(), SceneList.Of<SODirectionRequireUpgradeConstructionAtMap>(),
        SceneList.Of<SODirectionRequireUpgradeTierXTimes>()));
}
