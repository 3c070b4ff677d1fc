namespace Brindlemoor.Game;

/// <summary>A screen about one building.</summary>
public interface IConstructionScreen { BaseConstruction Construction { get; } }

/// <summary>What a sign is about; each kind has a shape and a colour of its own.</summary>
public enum SignKind
{
    /// <summary>The player can do something now.</summary>
    Offer,
    /// <summary>Something goes wrong.</summary>
    Trouble,
    /// <summary>Something has happened.</summary>
    News,
}

/// <summary>One thing that a building can want from the player. It watches what concerns it and tells the sign of each change.</summary>
public abstract class UINotificationConstruction : MonoEngine
{
    protected BaseConstruction construction = null!;

    public BaseConstruction Construction => construction;
    public bool IsNotification { get; private set; }
    public abstract string NameIcon { get; }
    public virtual SignKind Kind => SignKind.Offer;
    public virtual string Picture => "Bubble/" + NameIcon;
    /// <summary>Says beside the picture what it means.</summary>
    public virtual string Word => Localisation.Get("Bubble/" + NameIcon);
    /// <summary>Nobody has to do anything about it: plain words, no plate.</summary>
    public virtual bool IsOnlyTold => false;
    /// <summary>False where something else than the bubble tells the player.</summary>
    public virtual bool HasBubble => true;

    /// <summary>The building stands, and from now on may want something.</summary>
    public void Init(BaseConstruction construction)
    {
        this.construction = construction;
        Listen();
        Check();
    }

    protected abstract void Listen();
    protected abstract bool Wants();

    protected void Check()
    {
        var wants = Wants();
        if (wants == IsNotification) return;
        IsNotification = wants;
        if (construction.Ui is { } sign) sign.CheckBubble();
    }

    protected void CheckIfMine(int id)
    {
        if (id == construction.Save.Id) Check();
    }

    protected bool IsMine(InviteConstructionData invited) => invited.IdConstruction == construction.Save.Id;
}

/// <summary>It was finished or raised a moment ago, and the player hasn't looked at it since.</summary>
public sealed class UINotificationNewConstruction : UINotificationConstruction
{
    const float Seconds = 15;

    Event<int> evtUpgradeDoneConstruction = null!, evtBuildDoneConstruction = null!;
    Event _evtShowUIUpgradeConstruction = null!;
    readonly InvokeKey _end = new();

    public override string NameIcon => "New";
    public override SignKind Kind => SignKind.News;
    public override bool IsOnlyTold => true;
    public override string Word => Localisation.Get(construction.Save.Tier > 0 ? "Bubble/Better" : "Bubble/New");

    protected override void Listen()
    {
        Hear(evtUpgradeDoneConstruction, CheckIfMine);
        Hear(evtBuildDoneConstruction, CheckIfMine);
        Hear(_evtShowUIUpgradeConstruction, Check);
    }

    /// <summary>A screen that shows this building is open.</summary>
    bool IsLookedAt => GameScene.Instance is { } scene && scene.Views.Any(view => view != null && view.IsShow && view is IConstructionScreen screen && screen.Construction == construction);

    protected override bool Wants()
    {
        if (construction.Save.IsNew && IsLookedAt) construction.Save.SetNew(false);
        if (construction.Save.IsNew && !_end.IsRunning) _end.Register(Forget, Seconds);
        return construction.Save.IsNew;
    }

    void Forget()
    {
        construction.Save.SetNew(false);
        Check();
    }

    public override void Exit()
    {
        base.Exit();
        _end.UnRegister();
    }
}

/// <summary>Levels of a machine are to be had.</summary>
public abstract class UINotificationLevelsConstruction : UINotificationConstruction
{
    /// <summary>Levels that take no more than such a share of what lies in the store, and add so much to the work, are worth a call by themselves.</summary>
    protected const double Trifle = 0.1, Worthwhile = 0.25;

    public override string NameIcon => "NewWorker";

    protected string Promise(double gain) => Localisation.Get("Bubble/Cheap", $"{100 * gain:0}", construction.Entity.Product?.Type.ToNameText() ?? Localisation.Get("Name_Stat/Profit"));

    /// <summary>What a level adds to the work.</summary>
    protected double GainOf(MachineConstructionEntity level) =>
        level.Reward is { Type: StatType.Profit or StatType.TimeWork } more ? Math.Abs(UtilityHelper.Calculator(more, 1) / construction.Data.GetExtras(more.Type)) : 0;
}

/// <summary>All jobs are open, and much more of what is scarce could be made for a trifle of what lies in heaps.</summary>
public sealed class UINotificationCheapLevelsConstruction : UINotificationLevelsConstruction
{
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<int> evtUpgradeDoneConstruction = null!;
    /// <summary>What each machine takes until it is worth it.</summary>
    readonly List<MaterialData> _prices = [];

    public override string Word => Promise(Worthwhile);

    protected override void Listen()
    {
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(EventID.ConstructionNewWorkPosition, Reckon);
        Hear(evtUpgradeMachineConstruction, upgraded => OnChange(upgraded.Construction));
        Hear(evtUpgradeDoneConstruction, OnChange);
        Reckon();
    }

    protected override bool Wants()
    {
        if (construction.Entity.Product is not { } made) return false;
        foreach (var price in _prices)
            if (price.Value <= Trifle * price.Save.Value && made.Save.Value < price.Save.Value) return true;
        return false;
    }

    void OnChange(int id)
    {
        if (id == construction.Save.Id) Reckon();
    }

    void OnMaterialChange(MaterialType type)
    {
        // Goods change all the time, and a list's own search would need a closure.
        foreach (var price in _prices)
            if (type == price.Type || type == construction.Entity.Product!.Type)
            {
                Check();
                return;
            }
    }

    void Reckon()
    {
        _prices.Clear();
        if (construction.Entity.Product is not null && construction.Save.IsOpenAllPosition)
            foreach (var (machine, level) in construction.Save.Machines)
                if (!construction.Save.WaitsForTier(machine) && PriceOf(construction.Entity.Machine[machine], level, construction.UpgradeMachine?.GetConsume(machine)?.Data as MaterialData) is { } price) _prices.Add(price);
        Check();
    }

    /// <summary>None where the way there takes another good as well, or waits for a tier.</summary>
    MaterialData? PriceOf(List<MachineConstructionEntity> levels, int level, MaterialData? next)
    {
        if (next is null) return null;
        var (sum, gain) = (0.0, 0.0);
        for (var i = level; i < levels.Count && levels[i].Tier <= construction.Save.Tier && levels[i].Loot.Data is MaterialData good && good.Type == next.Type; i++)
        {
            (sum, gain) = (sum + good.Value * next.Value / levels[level].Loot.Value, gain + GainOf(levels[i]));
            if (gain >= Worthwhile) return new() { Type = next.Type, Value = sum };
        }
        return null;
    }
}

/// <summary>A machine's next step of ten levels opens places for more villagers.</summary>
public sealed class UINotificationNewWorkerConstruction : UINotificationLevelsConstruction
{
    const int Step = 10;

    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<int> evtUpgradeDoneConstruction = null!, evtBuildConstruction = null!, evtBuildDoneConstruction = null!;
    MaterialData? _price;
    bool _canPay, _isTrifle;
    /// <summary>Of all those levels.</summary>
    double _sum, _gain;

    /// <summary>A tap helps now: the next level can be paid, and somebody waits for work who finds none elsewhere, nor for less. More beds find him none.</summary>
    public override bool HasBubble => _isTrifle || OpensJob;
    public override string Word => OpensJob ? base.Word : Promise(_gain);

    internal bool OpensJob => _canPay && construction.Entity.Type != ConstructionType.Generator && Assets.Get<SOWorker>().GetFree() is not null
        && SOConstruction.Instance is { FreePlaces: 0 } buildings && NextJob.Cheapest(buildings)?.Place == construction;

    protected override void Listen()
    {
        foreach (var change in new[] { EventID.WorkerInvite, EventID.WorkerUnInvite, EventID.WorkerSpawn, EventID.WorkerDead, EventID.ConstructionNewWorkPosition }) Hear(change, OnPeople);
        Hear(evtBuildDoneConstruction, _ => OnPeople());
        Hear(evtBuildConstruction, _ => OnPeople());
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        Hear(evtUpgradeDoneConstruction, OnTier);
    }

    protected override bool Wants()
    {
        if (construction.Save.IsOpenAllPosition) return false;
        foreach (var (machine, level) in construction.Save.Machines)
        {
            var levels = construction.Entity.Machine[machine];
            var next = Math.Min(level / Step * Step + Step, levels.Count);
            foreach (var loot in levels[next - 1].Bonus)
            {
                if (loot.Data is not StatData { Type: StatType.Slot }) continue;
                _price = construction.Save.WaitsForTier(machine) ? null : construction.UpgradeMachine?.GetConsume(machine)?.Data as MaterialData;
                Reckon(levels, level, next);
                (_canPay, _isTrifle) = Affordable;
                // The first ten levels end before the second tier.
                return level != Step || construction.Save.Tier != 0;
            }
        }
        return false;
    }

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction != construction.Save.Id) return;
        var could = (_canPay, _isTrifle);
        Check();
        if ((_canPay, _isTrifle) != could) OnPeople();
    }

    (bool Next, bool All) Affordable => (_price?.IsEnough() == true, _price is { } price && _gain >= Worthwhile && _sum <= Trifle * price.Save.Value);

    /// <summary>What the levels up to the step cost and add. Those that cost different goods are no trifle.</summary>
    void Reckon(List<MachineConstructionEntity> levels, int level, int next)
    {
        (_sum, _gain) = (0, 0);
        if (_price is not { } price) return;
        for (var i = level; i < next; i++)
        {
            _sum += levels[i].Loot.Data is MaterialData good && good.Type == price.Type ? good.Value * price.Value / levels[level].Loot.Value : double.PositiveInfinity;
            _gain += GainOf(levels[i]);
        }
    }

    /// <summary>A new fire opens plots, where work costs less.</summary>
    void OnTier(int id)
    {
        CheckIfMine(id);
        OnPeople();
    }

    void OnMaterialChange(MaterialType type)
    {
        if (_price is not { } price || price.Type != type || Affordable == (_canPay, _isTrifle)) return;
        (_canPay, _isTrifle) = Affordable;
        OnPeople();
    }

    void OnPeople()
    {
        if (IsNotification && construction.Ui is { } sign) sign.CheckBubble();
    }
}

/// <summary>Somebody was sent here and is on his way.</summary>
public sealed class UINotificationComesConstruction : UINotificationConstruction
{
    const float Seconds = 8;

    readonly InvokeKey _end = new();
    WorkerActor? _who;

    public override string NameIcon => "Comes";
    public override SignKind Kind => SignKind.News;
    public override string Picture => "Bubble/AssignWorker";
    public override string Word => Localisation.Get("Bubble/Comes", Faces.NameOf(_who!.Save));

    internal void Tell(WorkerActor who)
    {
        _who = who;
        _end.UnRegister();
        _end.Register(Forget, Seconds);
        Check();
    }

    protected override void Listen() => Hear<InviteConstructionData>(EventID.WorkerUnInvite, _ => Check());

    protected override bool Wants() => _who != null && construction.Actors.Contains(_who!);

    void Forget()
    {
        _who = null;
        Check();
    }

    public override void Exit()
    {
        base.Exit();
        _end.UnRegister();
    }
}

/// <summary>There is a place to work, and somebody who has nothing to do; or nobody works here at all, and others could spare one.</summary>
public class UINotificationAssignWorkerConstruction : UINotificationConstruction
{
    SOWorker worker = null!;
    Event<int> evtBuildDoneConstruction = null!, evtLevelUpHero = null!;

    public override string NameIcon => "AssignWorker";
    /// <summary>Where all have work elsewhere nobody can simply be added.</summary>
    public override SignKind Kind => IsAnyFree ? SignKind.Offer : SignKind.News;
    public override string Word => IsAnyFree ? base.Word : Localisation.Get(construction.Actors.Count > 0 ? "Bubble/Understaffed" : "Bubble/Unstaffed");
    /// <summary>One place asks for whoever is free, and none while he waits for a workshop that opens in a moment. Where several are, every empty workshop does.</summary>
    public override bool HasBubble => !IsAnyFree || IsMostNeeded || DataManager.Save.Map.Id > 0 && worker.All.Count(static one => one.Save.Free) > 1 && NextJob.IsDeserted(construction);
    bool IsMostNeeded => SOConstruction.Instance?.MostNeeded == construction;
    bool IsAnyFree => worker.All.Any(static one => one.Save.Free);

    protected override void Listen()
    {
        Hear(evtBuildDoneConstruction, CheckIfMine);
        Hear(evtLevelUpHero, OnAnybody);
        // Who finds work somewhere is missing everywhere else.
        Hear(EventID.WorkerInvite, OnChange);
        Hear(EventID.WorkerUnInvite, OnChange);
        Hear(EventID.WorkerSpawn, OnChange);
        Hear(EventID.WorkerDead, OnChange);
        Hear(EventID.ConstructionNewWorkPosition, OnChange);
    }

    protected override bool Wants() => NextJob.HasRoom(construction) && (IsAnyFree
        // The first village's lessons say themselves who is missing where.
        || DataManager.Save.Map.Id > 0 && (IsMostNeeded || construction.Actors.Count == 0 && !NextJob.HasPlenty(construction)
            && SOConstruction.Instance is { } buildings && buildings.Pick.Any(static place => place.Actors.Count > 1)));

    internal void OnChange()
    {
        Check();
        if (IsNotification && construction.Ui is { } sign) sign.CheckBubble();
    }

    void OnAnybody(int _) => Check();
}

/// <summary>People wait for meals that nobody cooks.</summary>
public sealed class UINotificationNoCookConstruction : UINotificationAssignWorkerConstruction
{
    public override string NameIcon => "NoCook";
    public override SignKind Kind => SignKind.Trouble;
    public override string Picture => "Bubble/AssignWorker";
    public override string Word => Localisation.Get("Bubble/NoCook");
    public override bool HasBubble => true;

    protected override void Listen()
    {
        base.Listen();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    protected override bool Wants() => construction is CanteenConstruction { LacksCook: true } && construction.FindAvailable() >= 0;

    void OnMaterialChange(MaterialType type)
    {
        if (type == construction.Entity.Product!.Type) Check();
    }
}

/// <summary>Less is in store than one round of work takes, and somebody waits for it: who works has taken what he needs.</summary>
public class UINotificationNotEnoughResourceConstruction : UINotificationConstruction
{
    Event<WorkerWorkData> _eventWorkerWork = null!;
    List<MaterialData> _materialDataSupply = [];
    /// <summary>The good that the sign names.</summary>
    MaterialType? _told;

    public sealed override string NameIcon => "NotEnoughResource";
    public sealed override SignKind Kind => SignKind.Trouble;
    public sealed override string Picture => Missing is { } good ? "Material/" + good.Type.ToIcon() : base.Picture;
    public sealed override string Word => Missing is { } good ? Localisation.Get("Bubble/Missing", good.Type.ToNameText()) : base.Word;

    protected MaterialData? Missing => _materialDataSupply.Find(static need => !need.IsEnough());

    protected sealed override void Listen()
    {
        GetDataSupply();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<InviteConstructionData>(EventID.WorkerInvite, OnWorkers);
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnWorkers);
        Hear<ConstructionApplyStat>(EventID.ConstructionApplyStat, OnStat);
        Hear(_eventWorkerWork, OnWork);
    }

    protected override bool Wants() => Missing is not null && construction.Actors.Any(static actor => actor is WorkerActor { WorkState.CanWork: false });

    protected virtual bool Concerns(MaterialType type)
    {
        foreach (var need in _materialDataSupply)
            if (need.Type == type) return true;
        return false;
    }

    void GetDataSupply() => _materialDataSupply = construction.Data.GetSupply(construction.Actors.Count);

    void OnMaterialChange(MaterialType type)
    {
        if (Concerns(type)) Look();
    }

    void OnWorkers(InviteConstructionData invited)
    {
        if (IsMine(invited)) Reckon();
    }

    void OnWork(WorkerWorkData changed)
    {
        if (changed.IdConstruction == construction.Save.Id) Look();
    }

    /// <summary>Who makes more needs more.</summary>
    void OnStat(ConstructionApplyStat changed)
    {
        if (changed.ConstructionId == construction.Save.Id) Reckon();
    }

    void Reckon()
    {
        GetDataSupply();
        Look();
    }

    /// <summary>One good may come while another is still missing.</summary>
    void Look()
    {
        Check();
        if (Missing?.Type is var missing && missing == _told) return;
        _told = missing;
        if (IsNotification && construction.Ui is { } sign) sign.CheckBubble();
    }
}

/// <summary>The kitchen lacks nothing while there is a meal for everybody.</summary>
public sealed class UINotificationCanteenNotEnoughResourceConstruction : UINotificationNotEnoughResourceConstruction
{
    MaterialType Food => construction.Entity.Product!.Type;

    protected override bool Wants()
    {
        var missing = DataManager.Save.Worker.Dictionary.Count - DataManager.Save.MaterialProduct.GetMaterial(Food).Value;
        if (missing <= 0 || missing == 1 && construction.Actors is [{ State.Type: StateType.Work }, ..]) return false;
        // Nobody should have to wait for his supper first.
        return Missing is not null;
    }

    protected override bool Concerns(MaterialType type) => type == Food || base.Concerns(type);
}

/// <summary>Somebody who works here has collapsed.</summary>
public sealed class UINotificationSickWorkerConstruction : UINotificationConstruction
{
    Event<Actor> _evtChangeState = null!;

    public override string NameIcon => UIActor.Sick;
    public override string Word => Fallen.FirstOrDefault() is { } who ? Localisation.Get("Bubble/Faints", Faces.NameOf(who.Save)) : base.Word;
    public override SignKind Kind => SignKind.Trouble;

    protected override void Listen()
    {
        Hear(_evtChangeState, OnChangeState);
        Hear<InviteConstructionData>(EventID.WorkerInvite, OnInvite);
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnInvite);
    }

    protected override bool Wants() => Fallen.Any() && !SOFirstMorning.IsThawing;

    IEnumerable<WorkerActor> Fallen => construction.Actors.OfType<WorkerActor>().Where(static actor => actor.State.Type == StateType.Exhausted);

    void OnChangeState(Actor actor)
    {
        if (construction.Actors.Contains(actor)) Check();
    }

    void OnInvite(InviteConstructionData invited)
    {
        if (IsMine(invited)) Check();
    }
}

/// <summary>The next tier can be begun now.</summary>
public sealed class UINotificationUpgradeConstruction : UINotificationConstruction
{
    Event<int> evtUpgradeConstruction = null!, evtUpgradeDoneConstruction = null!, evtBuildDoneConstruction = null!;
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;

    public override string NameIcon => "Upgrade";

    protected override void Listen()
    {
        Hear(evtUpgradeConstruction, CheckIfMine);
        // Another building may have been what was missing.
        Hear(evtUpgradeDoneConstruction, OnOther);
        Hear(evtBuildDoneConstruction, OnOther);
        Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(varProgressConstruction, OnOther);
        Hear(varMaxProgressConstruction, OnOther);
    }

    protected override bool Wants()
    {
        var save = construction.Save;
        return !save.IsUpgrading && save.IsRequireLevel() && save.IsLimitTier() && construction.UpgradeTier is { IsOffered: true, StaysBehind: false } && !WouldStarve && !IsIdle && !IsTrifle;
    }

    /// <summary>Nobody is called to a fire that would soon go out, unless a task asks for it.</summary>
    bool WouldStarve => construction is FurnaceConstruction furnace && SOConstruction.Instance?.Asked != construction && FuelShortage.OfNext(furnace) is not null;

    /// <summary>Nor to make more of what already lies about in heaps, as in later villages. The screen still offers it.</summary>
    bool IsIdle => DataManager.Save.Map.Id > 0 && construction is BaseWorkingConstruction and not CanteenConstruction && SOConstruction.Instance?.Asked != construction
        && NextJob.HasPlenty(construction);

    /// <summary>Nor to spend half of the store on a cook who is a little quicker.</summary>
    bool IsTrifle => DataManager.Save.Map.Id > 0 && SOConstruction.Instance?.Asked != construction && construction.UpgradeTier!.Entity?.Bonus is { Data: StatData { Type: StatType.TimeWork } };

    void OnUpgradeMachine(UpgradeMachineData upgraded) => CheckIfMine(upgraded.Construction);
    void OnOther(int _) => Check();

    void OnMaterialChange(MaterialType type)
    {
        if (construction.UpgradeTier!.Entity is not { } next) return;
        foreach (var material in next.Material)
            if (type == material.Type)
            {
                Check();
                return;
            }
    }
}

/// <summary>The fire is out, or soon will be. The furnace shows that itself, and nothing else above it matters then.</summary>
public sealed class UINotificationWarningFurnaceConstruction : UINotificationConstruction
{
    Event<bool> _evtWarningFurnaceConstruction = null!;
    bool _warns;

    public override string NameIcon => "WarningFurnace";
    public override bool HasBubble => false;

    protected override void Listen()
    {
        Hear(_evtWarningFurnaceConstruction, OnWarning);
        Hear(EventID.FurnaceChangeState, OnChangeState);
    }

    protected override bool Wants() => _warns || DataManager.Save.Furnace.State == FurnaceType.Off;

    void OnWarning(bool warns)
    {
        _warns = warns;
        Check();
    }

    void OnChangeState() => Check();
}
