namespace Brindlemoor.Game;

partial class GameScene
{
    static readonly Template<UIMask> Mask = new("UI/Mask", UIMask.Build);

    /// <summary>The interface of a scene. The given views belong to it from the beginning, below all that open later.</summary>
    internal static SceneObject Build(GameScene scene, params ReadOnlySpan<SceneObject> ground)
    {
        scene._content = Ui.Box("Content").With(Ui.Box("Normal").With(ground));
        scene._posPopup = Ui.Box("Popups");
        return Ui.Box(scene.GetType().Name, new Canvas(), scene, new FinalViewEngine(), new BackViewEngine(), new HideViewEngine(), new MaskViewEngine { _maskPrb = Mask })
            .With(scene._content, scene._posPopup);
    }
}
