namespace Brindlemoor.Game;

partial class Proposal
{
    SOConstructionProgress _builders = null!;

    /// <summary>While people eat and sleep nothing new comes in, but builders go on. What they could begin may stand anywhere in the village; what a task asks for has its button already.</summary>
    Idea? BuildOn()
    {
        if (_builders.IsMaxProgress || !DataManager.Save.Tutorial.Has(Lesson.MoreBeds)) return null;
        var work = _buildings.All.Where(place => place != _buildings.Asked && !HasPassed(place.Name) && CanBegin(place))
            .OrderByDescending(static place => place.Entity.Type == ConstructionType.Furnace).ThenByDescending(static place => place.Save.Lock).FirstOrDefault();
        return work == null ? null : new(Localisation.Get(work.Save.Lock ? "Builders/Build" : "Builders/Raise", BuildText.Name(work.Entity)), "Builders/Show", "Fire/Stay", "CommonIcon/Working", () =>
        {
            Pass(work.Name);
            Way.To(work.Save.Lock ? Remedy.Build.Target(work) : Remedy.Tier.Target(work))();
        });
    }

    static bool CanBegin(BaseConstruction place) => place.Save is { IsBuilding: false, IsUpgrading: false } && place.Barrier is null && (place.Save.Lock || place.Save.IsRequireLevel())
        && (place.Save.Lock ? place.Build!.MaterialRequire : place.UpgradeTier!.MaterialRequire).IsEnough();
}
