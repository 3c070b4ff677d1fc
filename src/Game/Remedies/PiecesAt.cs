namespace Brindlemoor.Game;

/// <summary>What a way to pieces promises for one hero: a fight always pays those of the same one, a chest often with luck only.</summary>
static class PiecesAt
{
    public static string Fights(HeroFragmentData lack) =>
        HeroSource.FightFor(lack.Hero) is { } fight ? Localisation.Get("Pieces/AtFight", NameOf(lack), $"{fight.MapId + 1}-{fight.Level + 1}") : "";

    /// <summary>The smallest chest that can hold some.</summary>
    public static string Chests(HeroFragmentData lack)
    {
        var chests = DataManager.Base.Chest.Dictionary.Values;
        if (chests.FirstOrDefault(chest => Holds(chest, piece => !piece.IsRandom && piece.Hero == lack.Hero)) is { } sure) return Localisation.Get("Pieces/InChest", TitleOf(sure), NameOf(lack));
        return chests.FirstOrDefault(chest => Holds(chest, piece => piece.IsRandom && piece.Rarity == lack.Rarity)) is { } maybe
            ? Localisation.Get("Pieces/MaybeInChest", TitleOf(maybe), NameOf(lack)) : "";
    }

    static bool Holds(ChestEntity chest, Predicate<HeroFragmentData> wanted) => chest.GuaranteedReward.Exists(loot => loot.Data is HeroFragmentData piece && wanted(piece));
    static string TitleOf(ChestEntity chest) => Localisation.Get($"{chest.Type}Chest");
    static string NameOf(HeroFragmentData lack) => Localisation.Get($"Hero_Name/{lack.Hero}");
}
