namespace Brindlemoor.Game;

partial class Proposal
{
    /// <summary>For fewer levels nobody is called, nor while the player raises something himself.</summary>
    const int FewLevels = 3;
    const double Quiet = 60;

    SOConstructionProgress _builders = null!;
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Variable<int> varProgressConstruction = null!;
    double _raisedAt;
    int _busy;
    /// <summary>Whoever was shown what can be begun isn't called again before another builder gets free.</summary>
    bool _isShown;

    /// <summary>It takes what the task's building still lacks.</summary>
    bool DelaysTask(BaseConstruction place) => _buildings.Asked != null && _buildings.Asked != place && _buildings.Asked!.NextPrice.Any(wish => !wish.IsEnough() && place.NextPrice.Any(price => price.Type == wish.Type));

    /// <summary>While people eat and sleep nothing new comes in, but builders go on. What they could begin may stand anywhere in the village; what a task asks for has its button already.</summary>
    Idea? BuildOn()
    {
        if (_isShown || Tasks.IsRoadNear || _builders.IsMaxProgress || !DataManager.Save.Tutorial.Has(Lesson.MoreBeds)) return null;
        var work = First(_buildings.All.Where(place => place != _buildings.Asked && !HasPassed(place.Name) && CanBegin(place) && !DelaysTask(place) && FuelWords.WorkAfter(place) is null), _idea?.About);
        return work == null ? null : new(Localisation.Get(work.Save.Lock ? "Builders/Build" : "Builders/Raise", BuildText.Name(work.Entity)), "Builders/Show", "Fire/Stay", "CommonIcon/Working", () =>
        {
            Pass(work.Name);
            _isShown = true;
            Lead(work);
        }) { About = work.Name };
    }

    static MissionsNormalSave Tasks => DataManager.Save.MissionNormal;

    /// <summary>Who is about to leave saves and builds for others, and hears it while there is time to spend what he has.</summary>
    static Idea? WalkOn() => Tasks.IsFinishAllMissions || !Tasks.IsRoadInSight || WasTold("Road/Soon") ? null : new(Localisation.Get("Road/Soon"), "Builders/Show", "Fire/Stay", "FeatureUnlockIcon/TASK", static () =>
    {
        Pass("Road/Soon");
        GameScene.Instance?.Show<UIMissionNormal>();
    }) { What = "Road/Soon" };

    void Count(int busy)
    {
        if (busy < _busy) _isShown = false;
        _busy = busy;
    }

    /// <summary>What a free builder could begin next, and then what there is to save for. Of either what was offered before comes first.</summary>
    internal static IEnumerable<BaseConstruction> NextWork(SOConstruction buildings, BaseConstruction[] offered) =>
        InOrder(buildings.All.Where(IsOpen)).OrderByDescending(CanBegin).ThenByDescending(offered.Contains);

    /// <summary>What the village has of a new building: beds, or what somebody makes there.</summary>
    internal static string NewFrom(BaseConstruction plot) => plot.Entity switch
    {
        { Type: ConstructionType.Generator, Build.StartSlot: var people } => Localisation.Get("Sites/Home", people),
        { Product: not null } => GainBy(plot),
        _ => "",
    };

    /// <summary>Of all that it takes, what is farthest from being enough; nothing once all is there.</summary>
    internal static MaterialData? Scarcest(BaseConstruction work) => work.NextPrice.MinBy(static good => good.Save.Value / good.Value) is { } price && !price.IsEnough() ? price : null;

    /// <summary>The same of anything that builders do.</summary>
    internal static string NextGain(BaseConstruction work) => work.Save.Lock ? NewFrom(work) : work is FurnaceConstruction ? Warmth.ShowTier(work.Save) : GainWords.OfNextTier(work);

    internal static void Lead(BaseConstruction work) => Way.To(work.Save.Lock ? Remedy.Build.Target(work) : Remedy.Tier.Target(work))();

    static BaseConstruction? First(IEnumerable<BaseConstruction> work, string? about = null) => InOrder(work, about).FirstOrDefault();

    static IEnumerable<BaseConstruction> InOrder(IEnumerable<BaseConstruction> work, string? about = null) => work.Where(static place => !IsSkipping(place))
        .OrderByDescending(place => place.Name == about).ThenByDescending(static place => place.Entity.Type == ConstructionType.Furnace).ThenByDescending(static place => place.Save.Lock);

    /// <summary>When no builder is needed either, there are levels to be had. In an evening and in a night it is said once.</summary>
    Idea? Improve()
    {
        if (Tasks.IsRoadNear || !DataManager.Save.Tutorial.Has(Lesson.MoreBeds) || Time.Now - _raisedAt < Quiet) return null;
        var (place, levels) = _buildings.All.Select(static place => (place, LevelsInStore(place))).MaxBy(found => (found.Item2 >= FewLevels && found.place.Name == _idea?.About, found.Item2));
        return levels < FewLevels ? null : new(Localisation.Get("Builders/Levels", BuildText.Name(place.Entity), levels), "Builders/Show", "Fire/Stay", "Sign/Up", () =>
        {
            Pass(WhatLevels);
            Way.To(Remedy.MachineNow.Target(place))();
        }) { What = WhatLevels, About = place.Name };
    }

    static string WhatLevels => $"Builders/Levels{DataManager.Save.TimeModel.Model!.State}";

    /// <summary>How many levels of the first machine the player could take now, with fuel that nobody misses.</summary>
    static int LevelsInStore(BaseConstruction place)
    {
        if (!Remedy.MachineNow.Helps(place)) return 0;
        var left = place.UpgradeMachine?.GetConsume(0)?.Data is MaterialData next ? Assets.Get<SOConstructionWarningFurnace>().Spare(next.Type) : 0;
        return place.Entity.Machine[0].Skip(place.Save.Machines[0]).TakeWhile(level => level.Tier <= place.Save.Tier && level.Loot.Data is MaterialData price && !CanteenConstruction.IsMissed(price) && (left -= price.Value) >= 0).Count();
    }

    /// <summary>Houses have numbers, and nobody is sent to the eighth before the seventh.</summary>
    static bool IsSkipping(BaseConstruction place) => place.Save.Lock && SOConstruction.Instance!.Get(place.Entity.Type).Exists(other => other.Entity.Id < place.Entity.Id && other.Save is { Lock: true, IsBuilding: false });

    /// <summary>Nothing else has to be done before.</summary>
    static bool IsOpen(BaseConstruction place) => place.Save is { IsBuilding: false, IsUpgrading: false } && place.Barrier is null && (place.Save.Lock || place.Save.IsRequireLevel());

    /// <summary>It can be paid, and with fuel that nobody misses.</summary>
    internal static bool CanBegin(BaseConstruction place) => IsOpen(place)
        && place.NextPrice is var price && price.IsEnough() && !price.Any(CanteenConstruction.IsMissed)
        && (place is FurnaceConstruction || Assets.Get<SOConstructionWarningFurnace>() is var fire && fire.TakesFromFire(price) is null && !fire.EndsHotAfter(price));
}
