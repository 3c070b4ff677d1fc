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

    /// <summary>With what the village has from him, and all that his next star takes.</summary>
    /// <param name="given">So many were found just now.</param>
    public static string Full(int id, double given)
    {
        var hero = Hero.Own(id);
        var (row, save) = (hero.HeroEntity!, hero.HeroSave!);
        var use = UINewHero.InVillage(hero) is { } gain ? gain.What : hero.Fighter is { } fighter ? UINewHero.Against(fighter).What : "";
        // Whoever has just met him wonders where the first piece went.
        var next = save.IsCollected && row.Craft == 0 && save.Fragment < given ? Localisation.Get(given > 1 ? "Hero/JoinedWithMore" : "Hero/Joined", Localisation.Get($"Hero_Name/{id}"))
            : !save.IsCollected ? Localisation.Get("Hero/Wakes", More(row.Craft - save.Fragment))
            : StarLack.Of(id) is not { } lack ? Localisation.Get("MaxStarNotifi")
            : lack.IsNone ? Localisation.Get("Hero/DueStar")
            // How many pieces are missing stands above it.
            : lack.Good is null ? Localisation.Get("Hero/DuePieces") : Localisation.Get("Hero/DueElixir", lack.TellGood());
        return $"{Trade(hero)}: {use}\n{next}";
    }

    static string Trade(Hero hero) => Localisation.Get(hero.HeroEntity!.Job == Job.Garden ? "Name_Job/Garden" : UIHeroJob.NameOf(hero.HeroEntity.Job, hero.HeroEntity.Id));

    static string Next(Hero hero)
    {
        var has = Math.Max(0, Math.Floor(hero.HeroSave!.Fragment));
        if (!hero.HeroSave.IsCollected) return Localisation.Get("Reward/WakesAt", $"{has}/{hero.HeroEntity!.Craft}");
        return StarLack.Of(hero.HeroEntity!.Id) switch
        {
            null => "",
            { IsNone: true } => Localisation.Get("Reward/StarReady"),
            { Pieces: > 0 } => Localisation.Get("Reward/StarAt", $"{has}/{hero.StarUpEntity.FragmentRequirement}"),
            { Good: var good } => Localisation.Get("Reward/StarTakes", good!.Type.ToNameText()),
        };
    }

    static string More(double pieces) => Math.Ceiling(pieces) is > 1 and var many ? Localisation.Get("Hero/LackPieces", many.Show()) : Localisation.Get("Hero/LackPiece");
}
