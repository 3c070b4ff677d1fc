/// <summary>Keeps queued popups waiting while something scripted runs; nothing of it is seen.</summary>
public sealed class UIPopupFake : UIView
{
    [Template("Views/UIPopupFake")]
    static SceneObject Build() => Kit.View(new UIPopupFake { IsBack = false, Mask = MaskType.None });
}
