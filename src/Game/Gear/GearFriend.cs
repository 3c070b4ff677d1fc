namespace Brindlemoor.Game;

/// <summary>Somebody else for whom there is something in the bag: his face, and the piece. A tap leads to him.</summary>
public sealed class GearFriend : MonoEntity
{
    Image _face = null!;
    BetterPiece _piece = null!;
    Hero? _hero;
    Action<Hero> _clicked = null!;

    internal void Set(Hero? hero)
    {
        _hero = hero;
        Object.Active = hero is not null;
        if (hero is null) return;
        _face.Sprite = Sprites.Find($"Hero/{hero.HeroEntity!.Id}");
        _piece.Set(SOWardrobe.FindBetter(hero)[0]);
    }

    /// <summary>Whoever was tapped with two fingers at once has made room after the first.</summary>
    void Go()
    {
        if (_hero is { } hero) _clicked(hero);
    }

    internal static SceneObject Build(float size, Action<Hero> clicked)
    {
        var friend = new GearFriend { _clicked = clicked };
        var (width, piece) = (size * 1.5f, size * 0.62f);
        return new SceneObject("Friend").Size(width, size).With(new Image { Color = Color.Clear }, new LayoutElement { PreferredWidth = width, PreferredHeight = size },
            friend, new Button { Clicked = friend.Go, Feedback = Feedback.Scale }).With(
            Ui.Picture("Hero/0", "Face").Set<Image>(static face => (face.KeepsAspect, face.TakesTaps) = (true, false)).Keep(out friend._face).Size(size, size).At(Align.MiddleLeft),
            BetterPiece.Build(piece, out friend._piece).At(Align.LowerRight));
    }
}
