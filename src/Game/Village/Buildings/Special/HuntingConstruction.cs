namespace Brindlemoor.Game;

/// <summary>Employs the hunters. Whoever leaves it with prey on his back hands it over first.</summary>
public sealed class HuntingConstruction : BaseWorkingConstruction
{
    SOConstruction _registry = null!;

    /// <summary>A hunt takes half a day.</summary>
    public static double RoundSeconds => 12 * 60 * DataManager.Live.Config.Time_SecondsGameMinutesInGame;

    public override int InviteActor(Actor actor, int index)
    {
        var slot = base.InviteActor(actor, index);
        if (slot >= 0 && _registry.GetOnly(ConstructionType.HuntingGround) is HuntingGroundConstruction ground) actor.Shared.SetShared(SharedKey.GroundMonster, ground.Ground);
        return slot;
    }

    public override void RemoveActor(Actor actor)
    {
        var hunter = (WorkerActor)actor;
        if (DataManager.Save.Hunting.States.TryGetValue(hunter.Save.Id, out var state) && state == HuntingState.BringFood) HuntTrees.Deliver(hunter);
        base.RemoveActor(actor);
        DataManager.Save.Hunting.RemoveState(hunter.Save.Id);
        DataManager.Save.Hunting.RemoveAttack(hunter.Save.Id);
    }
}

/// <summary>A building with animals around it.</summary>
interface IHuntingPlace
{
    /// <summary>The ground on which they live.</summary>
    SceneObject Furnish();
}

/// <summary>Where the prey lives. It opens together with the lodge.</summary>
public sealed class HuntingGroundConstruction : BaseConstruction, IHuntingPlace
{
    SOConstruction manager = null!;
    Event<int> evtBuildDoneConstruction = null!;
    [Authored] internal GroundMonster ground = null!;
    BaseConstruction? _hunting;

    public GroundMonster Ground => ground;

    public override void Setup()
    {
        base.Setup();
        if (Save.Lock) return;
        ground.Init(this);
        ground.Enter();
    }

    public override void Enter()
    {
        base.Enter();
        if (!Save.Lock) return;
        _hunting = manager.GetOnly(ConstructionType.Hunting);
        if (_hunting != null && !_hunting.Save.Lock) Open();
        else Lasting.Hear(evtBuildDoneConstruction, OnBuilt);
    }

    /// <summary>There is nothing to raise here: who asks about the prey is led to those who hunt it.</summary>
    public override void Click()
    {
        if (manager.GetOnly(ConstructionType.Hunting) is { Press: { } lodge }) lodge.Click();
    }

    /// <summary>Kindle's boars come out of the wood beside the market.</summary>
    SceneObject IHuntingPlace.Furnish() => DataManager.Base.Map.Data.MapId == 0
        ? new SceneObject("Ground") { Transform = { LocalPosition = new(2.4f, -1.3f, 0) } }.With(ground = new GroundHunting { Corners = Clearing, Sides = (1.9f, 3) })
            .With(LandPiece.Build("Covert", null, new(0.175f, 0.35f)), LandPiece.Build("Bush1", null, new(2.6f, 0.7f)))
        : new SceneObject("Ground") { Transform = { LocalPosition = new(0.25f, -0.95f, 0) } }.With(ground = DataManager.Base.Map.Data.MapId == 2
            ? new GroundHunting { Corners = Herd, Stands = BeforeHerd } : new GroundHunting { Corners = Pasture, Stands = InPasture });

    /// <summary>Where the earth is open, with room beside them for those who hunt them.</summary>
    static readonly Vector2[] Clearing = [new(-0.6f, -0.5f), new(1.8f, -0.45f), new(0.7f, -1.1f), new(-3.6f, 0.5f), new(3.7f, 0.6f)];

    /// <summary>Two share the manger, and the others would rather be alone. None leans against the fence.</summary>
    static readonly Vector2[] Pasture = [new(0.1f, 2.95f), new(-0.8f, 0.6f), new(-3.45f, 2.9f), new(-1.75f, 2.55f), new(-3.7f, 1.4f)];

    /// <summary>Shepherds wait within the fence, each where he sees all of them.</summary>
    static readonly Vector2[] InPasture = [new(1.1f, 1.1f), new(-0.2f, 0.2f), new(-0.3f, 3.6f), new(-2.3f, 3.8f)];

    /// <summary>Around their hay, so far from each other that one tells whose antlers are whose; they would hide the hutch and its sign.</summary>
    static readonly Vector2[] Herd = [new(-3, 0.95f), new(-5.1f, 0.95f), new(-5.95f, 2.45f), new(-2.2f, 2.45f), new(2.9f, -0.2f)];

    /// <summary>On the open snow before them: right behind or before one of them somebody would have four more legs.</summary>
    static readonly Vector2[] BeforeHerd = [new(-1.4f, -1.9f), new(3, 0.5f), new(4.1f, -0.3f), new(5.2f, 0.6f)];

    void OnBuilt(int id)
    {
        if (_hunting == null || id != _hunting.Save.Id) return;
        Lasting.End(evtBuildDoneConstruction, OnBuilt);
        Open();
    }

    void Open()
    {
        Save.DoneBuild(false);
        Build!.ShowSetup();
        Setup();
    }
}

/// <summary>Nests of flying beasts. What they lose is worth a walk.</summary>
public sealed class FlyingDinosaurConstruction : BaseWorkingConstruction, IHuntingPlace
{
    /// <summary>In the first view each is seen whole or not at all: the card of tasks covers the rock.</summary>
    static readonly Vector2[] Nests = [new(-2, 1.2f), new(-1.1f, 1.3f), new(1.9f, -0.7f)];

    [Authored] GroundFlyingDinosaur ground = null!;

    public override void Setup()
    {
        base.Setup();
        if (Save.Lock) return;
        ground.Init(this);
        ground.Enter();
    }

    public override int InviteActor(Actor actor, int index)
    {
        var slot = base.InviteActor(actor, index);
        if (slot >= 0) actor.Shared.SetShared<GroundMonster>(SharedKey.GroundMonster, ground);
        return slot;
    }

    SceneObject IHuntingPlace.Furnish()
    {
        ground = new GroundFlyingDinosaur { SpawnTime = 6, _posSpawn = [.. Nests.Select(at => new SceneObject("Nest") { Transform = { LocalPosition = at.At(0) } }.Transform)] };
        return new SceneObject("Ground").With(ground).With([.. ground._posSpawn.Select(nest => nest.Object)]);
    }
}

/// <summary>Where dragons shed their scales. The higher its tier, the more of them come.</summary>
public sealed class DragonScaleHarvestingConstruction : BaseWorkingConstruction, IHuntingPlace
{
    static readonly int[] TierToNumberDragon = [1, 1, 2, 2, 3];
    static readonly Vector2[][] Lairs = [[new(0.4f, 1.4f)], [new(-1.4f, 1.3f), new(1.5f, 1.5f)], [new(-1.7f, 1.1f), new(0.2f, 1.9f), new(2, 1.2f)]];

    [Authored] GroundDragon _ground = null!;

    public int NumberDragon => TierToNumberDragon[Math.Min(Save.Tier, TierToNumberDragon.Length - 1)];

    public override void Enter()
    {
        base.Enter();
        ShowDragons();
    }

    public override void BuildSuccess()
    {
        base.BuildSuccess();
        Build!.ShowSetup();
        ShowDragons();
    }

    public override void UpgradeTierSuccess()
    {
        base.UpgradeTierSuccess();
        ShowDragons();
    }

    public override int InviteActor(Actor actor, int index)
    {
        var slot = base.InviteActor(actor, index);
        if (slot >= 0) actor.Shared.SetShared<GroundMonster>(SharedKey.GroundMonster, _ground);
        return slot;
    }

    SceneObject IHuntingPlace.Furnish()
    {
        _ground = new GroundDragon { _posSpawn = [.. Lairs.Select(lairs => lairs.Select(at => new SceneObject("Lair") { Transform = { LocalPosition = at.At(0) } }.Transform).ToArray())] };
        return new SceneObject("Ground").With(_ground).With([.. _ground._posSpawn.SelectMany(lairs => lairs).Select(lair => lair.Object)]);
    }

    void ShowDragons()
    {
        if (Save.Lock) return;
        _ground.Init(this);
        _ground.SetNumberDragon(NumberDragon);
    }
}
