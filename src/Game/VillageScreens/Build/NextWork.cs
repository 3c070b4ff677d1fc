namespace Brindlemoor.Game;

/// <summary>What builders could do next, and what the village would have of it.</summary>
static class NextWork
{
    /// <summary>What a free builder could begin, and then what there is to save for. Of either what was offered before comes first.</summary>
    internal static IEnumerable<BaseConstruction> Of(SOConstruction buildings, BaseConstruction[] offered) => buildings.All.Where(IsOpen).Where(static place => !IsSkipping(place))
        .OrderByDescending(CanBegin).ThenByDescending(offered.Contains).ThenByDescending(static place => place.Entity.Type == ConstructionType.Furnace)
        .ThenByDescending(static place => place.Save.Lock);

    /// <summary>Houses have numbers, and nobody is sent to the eighth before the seventh.</summary>
    static bool IsSkipping(BaseConstruction place) => place.Save.Lock && SOConstruction.Instance!.Get(place.Entity.Type)
        .Exists(other => other.Entity.Id < place.Entity.Id && other.Save is { Lock: true, IsBuilding: false });

    /// <summary>Nothing else has to be done before.</summary>
    static bool IsOpen(BaseConstruction place) => place.Save is { IsBuilding: false, IsUpgrading: false } && place.Barrier is null && (place.Save.Lock || place.Save.IsRequireLevel());

    /// <summary>It can be paid, and with fuel that nobody misses.</summary>
    internal static bool CanBegin(BaseConstruction place) => IsOpen(place) && place.NextPrice is var price && price.IsEnough() && !Assets.Get<SOConstructionWarningFurnace>().IsWarning(price);

    /// <summary>Of all that it takes, what is farthest from being enough; nothing once all is there.</summary>
    internal static MaterialData? Scarcest(BaseConstruction work) => work.NextPrice.MinBy(static good => good.Save.Value / good.Value) is { } price && !price.IsEnough() ? price : null;

    /// <summary>What the village has of it: beds, what somebody makes there, warmth, or what a better workshop brings.</summary>
    internal static string Gain(BaseConstruction work) => !work.Save.Lock ? work is FurnaceConstruction ? Warmth.ShowTier(work.Save) : GainWords.OfNextTier(work) : work.Entity switch
    {
        { Type: ConstructionType.Generator, Build.StartSlot: var people } => Localisation.Get("Sites/Home", people),
        { Product: not null } when work.Data.GetProduct(1) is { } made =>
            $"+{GoodsPace.Show(GoodsPace.AtFullWork(work, made.Value * 60 / GoodsPace.Seconds(work)))} <sprite name=Material/{made.Type.ToIcon()}>{GoodsPace.Unit}",
        _ => "",
    };

    /// <summary>What it costs stands on the button, so one tap is enough; where something else has to be thought of, one is led there.</summary>
    internal static void Begin(BaseConstruction work)
    {
        if (DataManager.Save.Tutorial.CurTut != 0 || Assets.Get<SOConstructionProgress>().IsMaxProgress || !CanBegin(work)) Lead(work);
        else if (work.Save.Lock) UIBuildConstructionMain.Begin(work);
        else if (work.Save.IsLimitTier() && work.UpgradeTier is { IsOffered: true, StaysBehind: false }) UIUpgradeTier.Begin(work);
        else Lead(work);
    }

    static void Lead(BaseConstruction work) => Way.To(work.Save.Lock ? Way.Build(work) : Way.Tier(work))();
}
