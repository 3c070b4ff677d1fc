using Brindlemoor.Game;

partial class UINewCity
{
    static readonly Emitter Snow = new()
    {
        Pictures = ["Effect/Snow"], Rate = 14, Life = new(4, 7), Area = new(1080, 20), Direction = new(255, 285), Speed = new(120, 260), Sway = 30, Size = new(14, 34), Most = 100,
        Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    const int Rows = 7;

    [Template("Views/UINewCity")]
    static SceneObject Build()
    {
        var view = new UINewCity { IsBack = false, Mask = MaskType.None };
        var picture = new SceneObject("Sight").Size(984, 642).With(
            Ui.Row(36, [.. Kit.Villagers(4, 170)]).At(Align.MiddleCenter, 0, 368),
            Ui.Picture("Kit/Window", "Frame").Fill().With(Ui.Picture("MapVisual/0", "Village").Keep(out view._picture).Fill(22, 22, 22, 22)));
        var words = new SceneObject("Words").Size(900, 0).With(
            Ui.Picture("Kit/Panel", "Paper").Size(900, 560).At(Align.MiddleCenter, 0, -227),
            Ui.Picture("Kit/Ribbon_Blue", "Name").Size(900, 176).At(Align.MiddleCenter, 0, 8).With(Ui.Text("", 76).Fill(60, 26, 60, 10).Keep(out view.nameMap)),
            Ui.Text("", 42, ink: true).Set<Label>(static text => text.MinSize = 28).Keep(out view._about).At(Align.MiddleCenter, 0, -112).Size(860, 56),
            Ui.Term("Road/Along", 32, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (24, PanelParts.Soft)).At(Align.MiddleCenter, 0, -162).Size(860, 44),
            Ui.Term("Road/Gift", 36, ink: true).At(Align.MiddleCenter, 0, -236).Size(700, 50), LootRow.Build(out view._uiReward, 1.2f, 24, look: LootIcons.Named).At(Align.MiddleCenter, 0, -378),
            Ui.Button("Green_Large", "Road/Enter", view.OnContinue, 460).Keep(out view._continueBtn).At(Align.MiddleCenter, 0, -606));
        return Kit.View(view,
            // Below the clouds: it snows on the village, not on them.
            new SceneObject("Snow").At(Align.UpperCenter).With(view.fxEnviroment = new ParticleGraphic { Emitter = Snow, PlaysAtOnce = false }),
            Ui.Box("Clouds", view._clouds = new CanvasGroup()).FillWindow().With(Clouds("Below", -1).Keep(out view._botCloudEf), Clouds("Above", 1).Keep(out view._topCloudEf)),
            WidePage.Build(isWide =>
            {
                picture.At(Align.MiddleCenter, isWide ? -470 : 0, isWide ? -30 : 306).Transform.LocalScale = new Vector3(isWide ? 1.17f : 1);
                words.At(Align.MiddleCenter, isWide ? 600 : 0, isWide ? 250 : -90);
            }, picture, words).Keep(out view._greeting));
    }

    /// <summary>A bank of clouds that covers its half of the screen, and a little more. Each row hangs over the one below it.</summary>
    static SceneObject Clouds(string name, int side)
    {
        var bank = Ui.Box(name);
        (bank.Rect.AnchorMin, bank.Rect.AnchorMax) = side > 0 ? (new Vector2(0, 0.5f), Vector2.One) : (Vector2.Zero, new Vector2(1, 0.5f));
        return bank.With(Ui.Picture("Kit/White", "Sky").Set<Image>(static sky => sky.Color = Color.Hex("#E2EEFB")).Fill(-20, side > 0 ? -20 : 0, -20, side > 0 ? 0 : -20))
            .With([.. Enumerable.Range(0, Rows).Select(static row => Ui.Box("Row", new CloudRow(row)))]);
    }

    /// <summary>Goes on to the edge of the window, also when that is made wider.</summary>
    sealed class CloudRow(int row) : Component
    {
        const float Up = 165, Along = 290;

        protected override void OnEnabled()
        {
            Hear(Screen.WindowChanged, Fit);
            Fit();
        }

        void Fit()
        {
            for (var column = Object.Children.Count; column < (int)(Screen.Window.Width / Along) + 2; column++)
                Object.With(Ui.Picture("Kit/Cloud").Set<Image>(static cloud => cloud.TakesTaps = false)
                    .At(Align.LowerLeft, column * Along - 200 + row % 2 * Along / 2, row * Up - 120 + (row + column * 2) % 3 * 24));
        }
    }
}
