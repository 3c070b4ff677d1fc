/*
 * Lays out the signs of the village in one column on a snow-coloured ground, using the same plate
 * builder, UIBubbleConstruction.Plate, for each entry of a table.
 */
namespace Brindlemoor.Game;

/// <summary>All signs that can stand above a building or a head, side by side: each has to say at first sight what it means.</summary>
static class GallerySigns
{
    /// <summary>
    /// Kind picks the plate, so one picture can appear as an offer and as trouble, as
    /// "Bubble/AssignWorker" does. The troubles of UIActor are appended by name, so a new one shows
    /// up by itself and needs an "Emoji/" picture and a "Trouble/" term.
    /// </summary>
    static readonly IReadOnlyList<(SignKind Kind, string Picture, string Word)> Signs =
    [
        (SignKind.Offer, "Bubble/Upgrade", "Bubble/Upgrade"), (SignKind.Offer, "Bubble/AssignWorker", "Bubble/AssignWorker"),
        (SignKind.Trouble, "Bubble/AssignWorker", "Bubble/NoCook"), (SignKind.Offer, "Bubble/NewWorker", "Bubble/NewWorker"),
        (SignKind.Trouble, "Material/Wood", "Bubble/NotEnoughResource"), (SignKind.Trouble, "Bubble/Sick", "Bubble/Sick"), (SignKind.Trouble, "Furnace/Off", "Fire/None"),
        (SignKind.News, "Bubble/New", "Bubble/New"), (SignKind.News, "Bubble/New", "Bubble/Better"),
        .. UIActor.Troubles.Select(static trouble => (SignKind.Trouble, $"Emoji/{trouble}", $"Trouble/{trouble}")),
    ];

    /// <summary>
    /// Pages does not list this scene, so the arrows of the other pages do not lead to it.
    /// </summary>
    [Scene("Gallery.Signs")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Camera") { Components = { new Camera { Size = 12 } } },
        Ui.Box("Interface", new Canvas()).With(Ui.Box("Snow", new Image { Color = Color.Hex("#C4DAF1") }).FillWindow(), Ui.Column(40,
        [
            .. Signs.Select(static sign => UIBubbleConstruction.Plate($"Kit/Sign_{sign.Kind}",
                Ui.Picture(sign.Picture).Set<Image>(static icon => icon.KeepsAspect = true).Size(56, 56), Ui.Term(sign.Word, 39))),
        ]).At(Align.MiddleCenter)),
    ];
}
