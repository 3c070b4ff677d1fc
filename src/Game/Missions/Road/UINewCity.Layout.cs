/*
 * Lays out the arrival in a new village: two banks of clouds that meet at the middle of the
 * screen, and over them snow, the village's name, its gifts and the button to go on. Build keeps
 * the moving parts in the view's fields. The snow doesn't play at once, so it has to be started.
 */
using Brindlemoor.Game;

partial class UINewCity
{
    /// <summary>
    /// At a rate of 14 and lives of up to 7 there are about 98 flakes at once, just under Most.
    /// </summary>
    static readonly Emitter Snow = new()
    {
        Pictures = ["Effect/Snow"], Rate = 14, Life = new(4, 7), Area = new(1080, 20), Direction = new(255, 285), Speed = new(120, 260), Sway = 30, Size = new(14, 34), Most = 100,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    const int Rows = 5, Across = 5;

    [Template("Views/UINewCity")]
    static SceneObject Build()
    {
        var view = new UINewCity { IsBack = false, Mask = MaskType.None };
        return Kit.View(view,
            Clouds("Above", 1).Keep(out view._topCloudEf), Clouds("Below", -1).Keep(out view._botCloudEf),
            new SceneObject("Snow").At(Align.UpperCenter).With(view.fxEnviroment = new ParticleGraphic { Emitter = Snow, PlaysAtOnce = false }),
            Ui.Picture("Kit/Ribbon_Blue", "Name").Size(860, 170).At(Align.MiddleCenter, 0, 260).With(Ui.Text("", 76).Fill(60, 26, 60, 10).Keep(out view.nameMap)),
            LootRow.Build(out view._uiReward, 1.2f, 24).At(Align.MiddleCenter, 0, 20),
            Ui.Button("Green_Large", "Road/Enter", view.OnContinue, 460).Keep(out view._continueBtn).At(Align.MiddleCenter, 0, -260));
    }

    /// <summary>A bank of clouds that covers its half of the screen, and a little more.</summary>
    static SceneObject Clouds(string name, int side)
    {
        var bank = Ui.Box(name);
        (bank.Rect.AnchorMin, bank.Rect.AnchorMax) = side > 0 ? (new Vector2(0, 0.5f), Vector2.One) : (Vector2.Zero, new Vector2(1, 0.5f));
        bank.With(Ui.Picture("Kit/White", "Sky").Set<Image>(static sky => sky.Color = Color.Hex("#C9DDF6")).Fill(-20, side > 0 ? 0 : -20, -20, side > 0 ? -20 : 0));
        for (var i = 0; i < Rows * Across; i++)
        {
            // The nearer ones lie lower, are whiter and hide the feet of those behind them.
            var (row, column) = (side > 0 ? Rows - 1 - i / Across : i / Across, i % Across);
            // The shade runs on across both banks: from 0.05 in the top row of the upper one to
            // 0.45 at the middle, then from 0.55 to 0.95 at the bottom.
            var color = Color.Lerp(Color.Hex("#B9D0EE"), Color.White, (Rows - side * (row + 0.5f)) / (2 * Rows));
            // Sizes take turns without chance: 420, 600, 540, 480, then again.
            var size = 420 + i * 7 % 4 * 60;
            // Counted from the middle of the screen outwards. Row 0 begins up to 200 beyond it, on
            // the other bank's side, so the banks overlap and no gap shows.
            bank.With(Ui.Picture("Effect/Puff").Size(size, size).Set<Image>(puff => (puff.Color, puff.TakesTaps) = (color, false))
                .At(side > 0 ? Align.LowerLeft : Align.UpperLeft, column * 260 - 180 + row % 2 * 120, side * (row * 230 - 200 + i * 5 % 3 * 30)));
        }
        return bank;
    }
}
