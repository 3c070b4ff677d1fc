namespace Brindlemoor.Game;

/// <summary>What is missing for a hero's next star: wherever that is told, pieces and elixir count alike.</summary>
readonly record struct StarLack(double Pieces, MaterialData? Good)
{
    public bool IsNone => Pieces <= 0 && Good is null;

    public static StarLack Of(Hero hero) =>
        new(Math.Max(0, hero.StarUpEntity.FragmentRequirement - Math.Floor(hero.HeroSave!.Fragment)), hero.StarUpEntity.MaterialRequirement.Find(static good => !good.IsEnough()));

    /// <summary>None for who isn't there or has all his stars.</summary>
    public static StarLack? Of(int hero) =>
        DataManager.Save.HeroNormal.Dictionary.TryGetValue(hero, out var save) && save is { IsCollected: true, IsReachedStarCapacity: false } ? Of(Hero.Own(hero)) : null;

    public string Tell()
    {
        var pieces = Pieces > 1 ? Localisation.Get("Hero/LackPieces", Pieces) : Localisation.Get("Hero/LackPiece");
        if (Good is null) return pieces;
        return Pieces > 0 ? Localisation.Get("Hero/LackBoth", pieces, TellGood()) : TellGood();
    }

    public string TellGood() => Good is null ? "" : $"{Math.Ceiling(Good.Value - Good.Save.Value).Show()} {Good.Type.ToNameText()}";
}
