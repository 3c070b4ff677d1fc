namespace Brindlemoor.Game;

/// <summary>Beside a building's sheet the village is seen as ever: a tap on another building leads there, and any other tap closes the sheet.</summary>
sealed class BesideSheet : Component, IClickable
{
    internal static SceneObject Build() => Ui.Box("Beside", new Image { Color = Color.Clear }, new BesideSheet()).FillWindow();

    void IClickable.OnClick(Pointer pointer)
    {
        var sheet = Object.GetInParent<UIView>()!;
        var shown = ((IConstructionScreen)sheet).Construction;
        if (Taps.Shared.WorldAt(pointer.Position)?.GetInParent<BaseConstruction>() is { Press: { } other } tapped && tapped != shown) other.Click();
        // Not every building answers a tap.
        if (sheet.IsShow && ((IConstructionScreen)sheet).Construction == shown) sheet.HideAnimated();
    }
}
