/// <summary>Keeps all taps away while something moves that must not be disturbed. Who shows it hides it.</summary>
public sealed class UILock : UIView
{
    [Template("Views/UILock")]
    static SceneObject Build() => Kit.View(new UILock { IsBack = false, IsPopup = false, Mask = MaskType.None }, Ui.Box("Lock", new Image { Color = Color.Clear }).FillWindow());
}
