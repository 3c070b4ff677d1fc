namespace Brindlemoor.Game;

/// <summary>Who somebody is, what he is good for and what his pieces bring next: the same words wherever pieces of him are found.</summary>
static class PieceText
{
    /// <summary>Two short lines.</summary>
    public static string Short(int id)
    {
        var hero = Hero.Own(id);
        return $"{Trade(hero)}\n{Next(hero)}";
    }

    static string Trade(Hero hero) => Localisation.Get(hero.HeroEntity!.Job == Job.Garden ? "Name_Job/Garden" : UIHeroJob.NameOf(hero.HeroEntity.Job, hero.HeroEntity.Id));

    static string Next(Hero hero)
    {
        var has = Math.Max(0, Math.Floor(hero.HeroSave!.Fragment));
        if (!hero.HeroSave.IsCollected) return HeroQuestions.CanWake(hero) ? Localisation.Get("Reward/CanWake") : Localisation.Get("Reward/WakesAt", $"{has}/{hero.HeroEntity!.Craft}");
        return StarLack.Of(hero.HeroEntity!.Id) switch
        {
            null => "",
            { IsNone: true } when HeroQuestions.IsUseful(hero) => Localisation.Get("Reward/StarReady"),
            // Five golden stars look like all there are.
            { IsNone: true } or { Pieces: > 0 } => Localisation.Get(hero.HeroSave.Star + 1 == UIHeroStars.Milestone ? "Reward/PinkStarAt" : "Reward/StarAt",
                $"{Math.Min(has, hero.StarUpEntity.FragmentRequirement)}/{hero.StarUpEntity.FragmentRequirement}"),
            { Good: var good } => Localisation.Get("Reward/StarTakes", good!.Type.ToNameText()),
        };
    }
}
