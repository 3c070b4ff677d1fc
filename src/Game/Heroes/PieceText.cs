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

    /// <summary>His trade with its sign.</summary>
    public static string Signed(int id) => $"<sprite name={UIHeroJob.SignOf(Hero.Own(id))}> {Trade(Hero.Own(id))}";

    /// <summary>What one has from him, and what can be said of his next star beyond the pieces that it takes.</summary>
    /// <param name="given">So many were found just now.</param>
    public static string Full(int id, double given) => $"{UINewHero.Brings(Hero.Own(id))}\n{Beyond(Hero.Own(id), given)}".TrimEnd();

    static string Beyond(Hero hero, double given)
    {
        var (row, save) = (hero.HeroEntity!, hero.HeroSave!);
        // He has just been welcomed himself.
        if (save.IsCollected && row.Craft == 0 && save.Fragment < given) return "";
        if (!save.IsCollected) return HeroQuestions.CanWake(hero) ? Localisation.Get("Reward/CanWake") : Localisation.Get("Hero/Wakes", More(row.Craft - save.Fragment));
        return StarLack.Of(row.Id) switch
        {
            null => Localisation.Get("MaxStarNotifi"),
            { Pieces: <= 0 } when !HeroQuestions.IsUseful(hero) => "",
            { IsNone: true } => Localisation.Get("Hero/DueStar"),
            { Pieces: <= 0 } lack => Localisation.Get("Hero/DueElixir", lack.TellGood()),
            _ => "",
        };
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
            { IsNone: true } or { Pieces: > 0 } => Localisation.Get("Reward/StarAt", $"{Math.Min(has, hero.StarUpEntity.FragmentRequirement)}/{hero.StarUpEntity.FragmentRequirement}"),
            { Good: var good } => Localisation.Get("Reward/StarTakes", good!.Type.ToNameText()),
        };
    }

    static string More(double pieces) => Math.Ceiling(pieces) is > 1 and var many ? Localisation.Get("Hero/LackPieces", many.Show()) : Localisation.Get("Hero/LackPiece");
}
