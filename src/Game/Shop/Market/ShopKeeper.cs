namespace Brindlemoor.Game;

/// <summary>She stands behind her table and says what is worth a look.</summary>
public sealed class ShopKeeper : MonoEntity
{
    internal Label _txtSays = null!;
    float _width;

    /// <summary>Beside her words there is so much room for something else.</summary>
    internal void MakeRoom(float beside)
    {
        var words = _txtSays.Object.Rect;
        var says = words.Object.Parent!.Rect;
        var more = beside - (says.Size.X - _width);
        (says.Size, says.AnchoredPosition) = (says.Size with { X = _width + beside }, says.AnchoredPosition + new Vector2(more / 2, 0));
        words.SizeDelta -= new Vector2(more, 0);
        words.AnchoredPosition -= new Vector2(more / 2, 0);
    }

    /// <param name="shelves">Those of her page.</param>
    public void Greet(IEnumerable<UIShopItem> shelves)
    {
        var gift = shelves.FirstOrDefault(static shelf => shelf.HasGift);
        var worth = shelves.Where(static shelf => shelf.Reason is not null).OrderByDescending(static shelf => shelf.HasGift).FirstOrDefault();
        // She speaks for what lies before her.
        _txtSays.Text = gift is not null && worth is not { HasGift: true } ? Localisation.Get(gift == shelves.First() ? "Market/Free" : "Market/FreeBeside")
            : worth?.Reason ?? Localisation.Get("Market/Welcome");
    }

    /// <summary>To be put behind a table: only what is above it is seen of her.</summary>
    /// <param name="x">Where she stands, from the table's middle.</param>
    /// <param name="hidden">How far below the table's top her feet are.</param>
    /// <param name="shown">What she holds up.</param>
    internal static SceneObject Build(float x, float wordsX, float width, float size = 3.4f, float hidden = 110, SceneObject? shown = null) => Ui.Box("Shopkeeper", new ShopKeeper()).Set<SceneObject>(stall =>
    {
        var keeper = stall.Get<ShopKeeper>()!;
        keeper._width = width;
        var seller = ShopLayout.Seller(new FigureGraphic("Show/Villager") { Skin = "1", Animation = "Wave" }, x, size, hidden);
        if (shown != null) seller.With(new SceneObject("Hand").Size(10, 10).With(new BoneFollower { Bone = "Hand" }).With(shown));
        stall.With(
            seller,
            Kit.Speech(width, 104, Ui.Text("", 38, ink: true).Keep(out keeper._txtSays), speaker: 60).At(Align.UpperCenter, wordsX, -4));
    });
}
