namespace Brindlemoor.Game;

/// <summary>Somebody else for whom there is something in the bag: his face, and the piece. A tap leads to him.</summary>
public sealed class GearFriend : MonoEntity
{
    internal Image _face = null!, _piece = null!, _ground = null!;
    Hero? _hero;

    internal void Set(Hero? hero)
    {
        _hero = hero;
        Object.Active = hero is not null;
        if (hero is null) return;
        _face.Sprite = Sprites.Find($"Hero/{hero.HeroEntity!.Id}");
        var best = SOWardrobe.FindBetter(hero)[0];
        (_piece.Sprite, _ground.Sprite) = (Sprites.Find("Gear", $"{best.Id}"), Sprites.Find("Frame/" + UIGearLootItem.Ground(best.Rarity)));
    }

    internal static SceneObject Build(float size, Action<Hero> clicked)
    {
        var friend = new GearFriend();
        var (width, piece) = (size * 1.5f, size * 0.62f);
        return new SceneObject("Friend").Size(width, size).With(new Image { Color = Color.Clear }, new LayoutElement { PreferredWidth = width, PreferredHeight = size }, friend, new Button { Clicked = () => clicked(friend._hero!), Feedback = Feedback.Scale }).With(
            Ui.Picture("Hero/0", "Face").Set<Image>(static face => (face.KeepsAspect, face.TakesTaps) = (true, false)).Keep(out friend._face).Size(size, size).At(Align.MiddleLeft),
            Ui.Still("Frame/Common", "Piece").Keep(out friend._ground).Size(piece, piece).At(Align.LowerRight).With(
                Ui.Picture("Gear/0").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Keep(out friend._piece).Fill(11, 11, 11, 11),
                Ui.Still("Kit/Badge_Green", "Better").Size(40, 40).With(Ui.Still("Sign/Up").Fill(8, 9, 8, 8)).At(Align.UpperRight, 12, 12)));
    }
}
