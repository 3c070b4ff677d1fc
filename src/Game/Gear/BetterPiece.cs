namespace Brindlemoor.Game;

/// <summary>A piece of gear out of the bag that is better than what somebody wears.</summary>
public sealed class BetterPiece : MonoEntity
{
    Image _piece = null!, _ground = null!;

    /// <summary>Without one there is nothing to see.</summary>
    internal void Set(GearData? gear)
    {
        Object.Active = gear is not null;
        if (gear is null) return;
        (_piece.Sprite, _ground.Sprite) = (Sprites.Find("Gear", $"{gear.Id}"), Sprites.Find("Frame/" + UIGearLootItem.Ground(gear.Rarity)));
    }

    internal static SceneObject Build(float size, out BetterPiece better)
    {
        var made = better = new BetterPiece();
        return Ui.Still("Frame/Common", "Piece").Keep(out made._ground).Size(size, size).With(made).With(
            Ui.Picture("Gear/0").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Keep(out made._piece).Fill(11, 11, 11, 11),
            Ui.Still("Kit/Badge_Green", "Better").Size(40, 40).With(Ui.Still("Sign/Up").Fill(8, 9, 8, 8)).At(Align.UpperRight, 12, 12));
    }
}
