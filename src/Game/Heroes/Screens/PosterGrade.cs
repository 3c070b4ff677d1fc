namespace Brindlemoor.Game;

/// <summary>What a newcomer's poster is made of. The seldomer one meets his kind, the larger he is on it and the more light there is.</summary>
/// <param name="Name">The last part of the name of its frame.</param>
/// <param name="Ground">The picture behind him.</param>
/// <param name="Near">How much nearer one is to him.</param>
/// <param name="Air">In which light the land of his folk lies.</param>
sealed record PosterGrade(string Name, string Ground, float Near, Color Air, Color Light, Color Bright, Color Deep, Color Dark, Color Spark, Color Paper)
{
    static readonly PosterGrade Common = new("Common", "Place/Fair", 1, Color.White, Color.White, Color.White, Color.Hex("#3D619C"), Color.Hex("#1B2E66"), Color.Hex("#FFFAE0"), Color.Hex("#CFE7FF")),
        Epic = new("Epic", "Place/Beams", 1, Color.Hex("#CDB2FF"), Color.Hex("#F0DCFF"), Color.Hex("#9A62F0"), Color.Hex("#45259C"), Color.Hex("#200E52"), Color.Hex("#F6D9FF"), Color.Hex("#E9D8FF")),
        Legend = new("Legend", "Place/Beams", 1.05f, Color.Hex("#FFCF7A"), Color.Hex("#FFF3A6"), Color.Hex("#FFB21E"), Color.Hex("#9C2A30"), Color.Hex("#47101E"), Color.Hex("#FFFBD0"), Color.Hex("#FFE6A6"));

    /// <summary>He stands in the village as it is, and its colours stay.</summary>
    public bool IsQuiet => this == Common;

    /// <summary>By day a light doesn't outshine what is behind it.</summary>
    public Color Shine => Spark.WithAlpha(IsQuiet ? 0.45f : 1);

    /// <summary>Where his folk lives. Who belongs to none stands before the mountain.</summary>
    public static string LandOf(int hero) => $"Place/Folk_{DataManager.Base.HeroBattle.Dictionary.GetValueOrDefault(hero)?.Faction ?? HeroBattleFaction.Mountain}";

    public static PosterGrade Of(Rarity rarity) => rarity switch { Rarity.Common => Common, Rarity.Legend => Legend, _ => Epic };
}
