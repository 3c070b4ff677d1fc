namespace Brindlemoor.Game;

/// <summary>Watches for something that can be missing again and again. The offer comes back, but not before some time has passed.</summary>
public abstract class SOPackageOpenConditionWithCooldownTrigger<T> : SOPackageOpenCondition<T>
{
    /// <summary>Whether it may open now. One that had its time before begins anew.</summary>
    protected bool CanOpen(bool canOpen)
    {
        if (!canOpen || Save.IsCancel || Save.TriggerTimeSpan > TimeSpan.Zero) return false;
        if (!Save.IsOpen) return true;
        if (Entity.Cooldown < 1) return false;
        Save.Clear();
        return true;
    }

    /// <summary>It goes on watching.</summary>
    protected override void OpenSuccess()
    {
        if (Entity.Cooldown > 0) Save.Trigger(Entity.Cooldown);
    }
}

/// <summary>Opens when the player moves people about and nobody is free.</summary>
public sealed class SOPackageOpenAddOrRemoveWorker : SOPackageOpenConditionWithCooldownTrigger<int>
{
    Event<bool> _evtAddWorkerClicked = null!, _evtRemoveWorkerClicked = null!;

    public override RequireType RequireType => RequireType.AddOrRemoveWorker;

    public override void Init()
    {
        base.Init();
        Hear(_evtAddWorkerClicked, isAdded => Look(!isAdded));
        Hear(_evtRemoveWorkerClicked, Look);
    }

    void Look(bool isBusy)
    {
        if (isBusy && CanOpen(Saves.Worker.Exist.Count >= Require)) CheckOpen(true);
    }
}

/// <summary>Opens at the building of a hero whom the player hasn't met.</summary>
public sealed class SOPackageOpenHeroNotOwnership : SOPackageOpenConditionWithCooldownTrigger<int>
{
    Event _evtShowUIUpgradeConstruction = null!;

    public override RequireType RequireType => RequireType.HeroNotOwnership;

    public override void Init()
    {
        base.Init();
        Hear(_evtShowUIUpgradeConstruction, OnShow);
    }

    protected override UIPackageData GetShowPackage() => base.GetShowPackage() with { Show = PackageType.AllHero };

    void OnShow()
    {
        if (!Saves.Tutorial.Has(Lesson.WimsPlace) || GameScene.Instance?.View<UIUpgradeConstruction>(false) is not { IsShow: true } view) return;
        if (view.Construction.Entity.Hero == Require && CanOpen(Saves.Hero.Dictionary.TryGetValue(Require, out var hero) && !hero.IsCollected)) CheckOpen(true);
    }
}

/// <summary>Opens when the player leaves a view in which he lacked something.</summary>
public abstract class SOPackageOpenShortage : SOPackageOpenConditionWithCooldownTrigger<CommonData>
{
    Event<UIView> _evtHideView = null!;

    public override void Init()
    {
        base.Init();
        Hear(_evtHideView, view =>
        {
            if (IsShort(view) && CanOpen(true)) CheckOpen(true);
        });
    }

    /// <summary>For who asks while the view is still open.</summary>
    public bool CheckGetMore(UIView view)
    {
        if (!IsShort(view) || !CanOpen(true)) return false;
        CheckOpen(false);
        return true;
    }

    protected abstract bool IsShort(UIView view);
}

/// <summary>The next step of an evolution takes more crystals.</summary>
public sealed class SOPackageOpenEvolutionCrystalNotEnough : SOPackageOpenShortage
{
    public override RequireType RequireType => RequireType.EvolutionCrystalNotEnough;

    protected override bool IsShort(UIView view) => view.GetType().Name == "UIBaseDuring" && Saves.BaseDuring.Reset > 0
        && (DataManager.Base.Map.Data.BaseDuring?.EvolveList ?? []).Exists(IsShort);

    static bool IsShort(List<EvolveTierConstructionEntity> steps)
    {
        var id = steps[0].ConstructionId;
        return !Saves.Construction.Dictionary[id].Lock && Saves.BaseDuring.Dictionary.TryGetValue(id, out var item)
            && item.EvolveProgress < steps.Count && !steps[item.EvolveProgress].OpenConsume.IsEnough();
    }
}

/// <summary>A hero could learn, if there were elixir.</summary>
public sealed class SOPackageOpenUpgradeHeroNotEnough : SOPackageOpenShortage
{
    SOLevelUpHero _soLevelUpHero = null!;

    public override RequireType RequireType => RequireType.UpgradeHeroNotEnough;

    /// <summary>Elixir helps nobody who has reached his highest level.</summary>
    protected override bool IsShort(UIView view) => view is UIHeroDetailNormal { Hero: { HeroSave.IsCollected: true } hero }
        && _soLevelUpHero.CanLevelUp(hero.HeroEntity!.Id) == SOLevelUpHero.TooDear;
}

/// <summary>A skill of the side village takes more lessons.</summary>
public sealed class SOPackageOpenUpgradeSkillNotEnough : SOPackageOpenShortage
{
    public override RequireType RequireType => RequireType.UpgradeSkillNotEnough;

    protected override bool IsShort(UIView view) => view.GetType().Name == "UISkillUniverse" && DataManager.Base.Map.Data.SkillUniverse.Exists(IsShort);

    static bool IsShort(SkillUniverseEntity skill) => Saves.SkillUniverse.Data.TryGetValue(skill.Id, out var save)
        && skill.Upgrade.Values.Where((levels, track) => track < save.Pool.Count && save.Pool[track] + 1 < levels.Count && !levels[save.Pool[track] + 1].Cost.IsEnough()).Any();
}
