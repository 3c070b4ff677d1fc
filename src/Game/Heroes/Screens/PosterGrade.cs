namespace Brindlemoor.Game;

/// <summary>What a newcomer's poster is made of. The seldomer one meets his kind, the larger he is on it and the more light there is.</summary>
/// <param name="Name">The last part of the name of its frame.</param>
/// <param name="Near">How much nearer one is to him.</param>
/// <param name="Haze">What lies over his place, so that one looks at him.</param>
/// <param name="Rank">How many it takes to stand up to him.</param>
/// <param name="Blow">How large what he does is.</param>
/// <param name="Pause">How much longer one wonders who comes.</param>
sealed record PosterGrade(string Name, float Near, Color Light, Color Deep, Color Dark, Color Spark, Color Paper, Color Haze, int Rank, float Blow, float Pause)
{
    static readonly PosterGrade Common = new("Common", 1, Color.White, Color.Hex("#3D619C"), Color.Hex("#1B2E66"), Color.Hex("#FFFAE0"), Color.Hex("#CFE7FF"), Color.Hex("#FFFAE0"), 1, 800, 0),
        Epic = new("Epic", 1, Color.Hex("#F0DCFF"), Color.Hex("#45259C"), Color.Hex("#200E52"), Color.Hex("#F6D9FF"), Color.Hex("#E9D8FF"), Color.Hex("#45259C"), 2, 1150, 0.12f),
        Legend = new("Legend", 1.05f, Color.Hex("#FFF3A6"), Color.Hex("#9C2A30"), Color.Hex("#47101E"), Color.Hex("#FFFBD0"), Color.Hex("#FFE6A6"), Color.Hex("#FFF3C8"), 3, 1400, 0.3f);

    /// <summary>Where he works, as it stands behind him.</summary>
    public static string PlaceOf(int hero) => $"Poster/{hero}";

    public static PosterGrade Of(Rarity rarity) => rarity switch { Rarity.Common => Common, Rarity.Legend => Legend, _ => Epic };
}
