namespace Brindlemoor.Game;

/// <summary>
/// The snowy evening in which scenes are played. Land and players are one picture, which fills any window and comes nearer
/// the wider that is. Its units are the village's pixels, from between the players' feet.
/// </summary>
sealed class ShowStage : Component
{
    const float Upright = 1080, Wide = 3400, Endless = 6000, Length = 800;

    static float Wideness => Math.Clamp((Screen.Window.Width - Upright) / (Wide - Upright), 0, 1);

    /// <summary>How much larger than in the village everybody is seen.</summary>
    public static float Near => float.Lerp(2.25f, 4.3f, Wideness);
    /// <summary>How far the window shows to each side.</summary>
    public static float Edge => Screen.Window.Width / 2 / Near;

    /// <summary>Where a place of the stage is, from the middle of the window.</summary>
    public static Vector2 Seen(Vector2 place) => place * Near + new Vector2(0, float.Lerp(-380, -690, Wideness));

    public static SceneObject Build(SceneObject players)
    {
        var stage = new SceneObject("Stage").Size(10, 10).At(Align.MiddleCenter).With(new ShowStage()).With(Piece("Sky", 0, 350).Size(Endless, 420));
        var sky = new Dice(7);
        for (var i = 0; i < 90; i++) stage.With(Piece("Star", sky.Range(-600, 600), sky.Range(270, 640), sky.Range(0.4f, 1)));
        stage.With(Piece("Moon", 186, 318), new SceneObject("Field").With(new Image { Color = Color.Hex("#DADDF5") }).Size(Endless, 2000).At(Align.MiddleCenter, 0, -960));
        for (var i = -1; i <= 1; i++) stage.With(Piece("Hills", i * Length, 140));
        stage.With(Piece("Pool", 0, 0).Size(640, 150));
        foreach (var (x, y) in new[] { (-330, -62), (190, -140), (-150, -244), (-560, -40), (560, -56) }) stage.With(Piece("Bank", x, y));
        return Ui.Box("Evening", new Image { Color = Color.Hex("#252A66") }).With(stage.With(players.At(Align.MiddleCenter)));
    }

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit() => (Object.Rect.AnchoredPosition, Object.Rect.LocalScale) = (Seen(default), new(Near, Near, 1));

    static SceneObject Piece(string picture, float x, float y, float size = 1)
    {
        var piece = Ui.Picture($"Show/{picture}").At(Align.MiddleCenter, x, y);
        piece.Rect.LocalScale = new(size, size, 1);
        return piece;
    }
}
