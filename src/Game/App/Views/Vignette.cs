namespace Brindlemoor.Game;

/// <summary>A framed look out into a winter's evening, for who or what a window is about.</summary>
static class Vignette
{
    /// <summary>From the lower edge of the picture to the feet of whoever stands in it.</summary>
    public const float Ground = 44;

    public static SceneObject Build(float width, float height, params ReadOnlySpan<SceneObject> items) => Build(width, height, height * 0.7f, 2 * Ground, items);

    /// <summary>The same as the ground of a heading: the land lies so low that no line of it runs through the words.</summary>
    public static SceneObject Heading(float width, float height) => Build(width, height, height * 0.2f, 20);

    /// <param name="hills">So high they stand behind the snow.</param>
    /// <param name="snow">So high that lies in the middle.</param>
    static SceneObject Build(float width, float height, float hills, float snow, params ReadOnlySpan<SceneObject> items) =>
        Ui.Picture("Kit/Well_Deep", "Vignette").Size(width, height).With(Ui.Box("View", new Mask()).Fill(10, 10, 10, 10).With(
            Still(Ui.Picture("Kit/Night")).Fill(), Still(Ui.Picture("Kit/Hills")).Stretch(Align.LowerCenter, hills),
            Still(Ui.Picture("Kit/Stage")).Size(width * 1.5f, Ground * 4).At(Align.LowerCenter, 0, snow - Ground * 4)).With(items), Still(Ui.Picture("Kit/Frame")).Fill());

    /// <summary>Somebody who stands there, so far from the middle.</summary>
    public static SceneObject Figure(FigureGraphic figure, float x)
    {
        (figure.TakesTaps, figure.IsRealTime) = (false, true);
        return new SceneObject("Figure").Size(10, 10).With(figure).At(Align.LowerCenter, x, Ground);
    }

    static SceneObject Still(SceneObject picture) => picture.Set<Image>(static image => image.TakesTaps = false);
}
