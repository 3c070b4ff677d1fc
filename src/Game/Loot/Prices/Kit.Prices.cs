namespace Brindlemoor.Game;

// Buttons that pay.
static partial class Kit
{
    /// <summary>A button that says what it costs and pays: it greys out when there is too little. What it does is set with the price.</summary>
    public static SceneObject Price(UIButtonMaterial button, float width = 260, string color = "Green")
    {
        var price = Price("Material/Gem", "", null, width, color).Keep(out button.txtValue);
        (button.imgButton, button.imgIcon, button.spInActive) = (price.Get<Image>(), price.Find("Icon")!.Get<Image>(), Sprites.Find("Kit/Button_Disabled"));
        return price.With(button);
    }
}
