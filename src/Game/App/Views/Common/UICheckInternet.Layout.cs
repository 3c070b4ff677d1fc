partial class UICheckInternet
{
    [Template("Views/UICheckInternet")]
    static SceneObject Build()
    {
        var view = new UICheckInternet { Mask = MaskType.Black };
        // The popup grows with the picture: 788 + 72 = 860 wide and 144 + 500 + 112 = 756 high.
        const float width = 788, scene = 500;
        // Try Again leaves this window open beneath the waiting one, so after five seconds without
        // a network the player can choose again.
        return Kit.Popup(view, "No Connection", width + 72, 144 + scene + 112,
            Vignette.Build(width, scene, Vignette.Villager("1.3", "Wave", -2, -190),
                Ui.Still("Land/Bonfire").Set<Image>(static fire => fire.KeepsAspect = true).Size(220, 220).At(Align.LowerCenter, 60, 18),
                Vignette.Villager("0.6", "Warm", 2, 270),
                Kit.Speech(680, 130, Ui.Term("Des No Connection", 40, ink: true), 150).At(Align.UpperCenter, 0, -26)).At(Align.UpperCenter),
            Ui.Button("Blue", "Try Again", view.Reconnect, 300).At(Align.LowerLeft, 20),
            Ui.Button("Green", "Play Offline", view.HideAnimated, 300).At(Align.LowerRight, -20));
    }
}
