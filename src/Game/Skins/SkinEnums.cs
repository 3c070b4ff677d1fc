namespace Brindlemoor.Game;

/// <summary>A box with one fixed group of outfits, or one that draws.</summary>
public enum SkinBoxType
{
    Normal = 0, Gacha = 1,
}

/// <summary>Where an outfit comes from.</summary>
public enum SkinRequireType
{
    None = -1, PuzzleEvent = 0, BattlePassEvent = 1, UniverseName = 2,
}
