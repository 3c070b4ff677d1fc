namespace Brindlemoor.Game;

/// <summary>A player's picture in its frame, as everybody sees it.</summary>
public sealed class PlayerPicture : MonoEntity, IPortrait
{
    /// <summary>Of a picture and its frame, as they are drawn.</summary>
    const float Picture = 256, Frame = 304;

    internal Image _avatar = null!, _frame = null!;

    /// <summary>As wide as its frame.</summary>
    public static SceneObject Build(float size, out PlayerPicture picture)
    {
        picture = new PlayerPicture();
        var inner = size * Picture / Frame;
        return new SceneObject("Player").Size(size, size).With(picture).With(
            Ui.Picture(SpriteOf(0)).Keep(out picture._avatar).Size(inner, inner).At(Align.MiddleCenter),
            Ui.Picture("FrameAvatar/0").Keep(out picture._frame).Size(size, size).At(Align.MiddleCenter));
    }

    public void Set(int avatar, int frame)
    {
        if (Sprites.Find(SpriteOf(avatar)) is { } portrait) _avatar.Sprite = portrait;
        if (Sprites.Find($"FrameAvatar/{frame}") is { } rim) _frame.Sprite = rim;
    }

    /// <summary>Villagers, heroes and heroes in their outfits.</summary>
    public static string SpriteOf(int avatar)
    {
        if (avatar < SettingSave.GetHeroId(0)) return $"SkinVillageAvatar/{avatar}";
        if (avatar < SettingSave.GetSkinIndex(0, 0)) return $"Hero/{avatar - SettingSave.GetHeroId(0)}";
        var (hero, skin) = SettingSave.ExtractHeroAndSkin(avatar);
        return $"Hero/{hero}_{skin}";
    }
}
