namespace Brindlemoor.Game;

partial class GameScene
{
    static readonly Template<UIMask> Mask = new("UI/Mask", UIMask.Build);

    /// <summary>The interface of a scene. The given views belong to it from the beginning, below all that open later.</summary>
    internal static SceneObject Build(GameScene scene, params ReadOnlySpan<SceneObject> ground)
    {
        var layers = new TransparentEngine { _canvasGroup = new CanvasGroup(), _cgNormal = new CanvasGroup(), _cgPopup = new CanvasGroup() };
        scene._content = Ui.Box("Content").With(Ui.Box("Normal", layers._cgNormal).With(ground));
        scene._posPopup = Ui.Box("Popups", layers._cgPopup);
        return Ui.Box(scene.GetType().Name, new Canvas(), layers._canvasGroup, scene, new FinalViewEngine(), new BackViewEngine(), new HideViewEngine(), new MaskViewEngine { _maskPrb = Mask }, layers)
            .With(scene._content, scene._posPopup);
    }
}
