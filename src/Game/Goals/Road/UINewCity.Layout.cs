using Brindlemoor.Game;

partial class UINewCity
{
    const int Rows = 7;

    [Template("Views/UINewCity")]
    static SceneObject Build()
    {
        var view = new UINewCity { IsBack = false, Mask = MaskType.None };
        var name = Ui.Picture("Kit/Ribbon_Blue", "Name").Size(1000, 190).With(Ui.Text("", 104).Set<Label>(static text => text.MinSize = 60).Fill(70, 30, 70, 14).Keep(out view.nameMap));
        var about = Ui.Picture("Kit/Label", "About").With(Ui.Text("", 46).Set<Label>(static text => text.MinSize = 30).Fill(40, 8, 40, 8).Keep(out view._about));
        var gift = new SceneObject("Gift").Size(640, 230)
            .With(Ui.Term("Road/Gift", 42, ink: true).At(Align.UpperCenter).Size(640, 50), LootRow.Build(out view._uiReward, 1.05f, 20).At(Align.LowerCenter));
        var enter = Ui.Button("Green_Large", "Road/Enter", view.OnContinue, 460).Keep(out view._continueBtn);
        return Kit.View(view,
            Ui.Box("Land", new Image { Color = Color.Clear }, new HushesSigns()).FillWindow(),
            Ui.Box("Clouds", view._clouds = new CanvasGroup()).FillWindow().With(Clouds("Below", -1).Keep(out view._botCloudEf), Clouds("Above", 1).Keep(out view._topCloudEf)),
            WidePage.Build(isWide =>
            {
                name.At(Align.UpperCenter, 0, isWide ? -40 : -150);
                about.At(Align.UpperCenter, 0, isWide ? -218 : -332).Size(860, 76);
                gift.At(Align.LowerCenter, isWide ? -250 : 0, isWide ? 26 : 210);
                enter.At(Align.LowerCenter, isWide ? 236 : 0, isWide ? 46 : 50);
            }, Feast.Crowd(), name, about, gift, enter).With(view._greeting = new CanvasGroup()));
    }

    /// <summary>A bank of clouds that covers its half of the screen, and a little more. Each row hangs over the one below it.</summary>
    static SceneObject Clouds(string name, int side)
    {
        var bank = Ui.Box(name);
        (bank.Rect.AnchorMin, bank.Rect.AnchorMax) = side > 0 ? (new Vector2(0, 0.5f), Vector2.One) : (Vector2.Zero, new Vector2(1, 0.5f));
        return bank.With(Ui.Picture("Kit/White", "Sky").Set<Image>(static sky => (sky.Color, sky.TakesTaps) = (Color.Hex("#E2EEFB"), false)).Fill(-20, side > 0 ? -20 : 0, -20, side > 0 ? 0 : -20))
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
                Object.With(Ui.Still("Kit/Cloud")
                    .At(Align.LowerLeft, column * Along - 200 + row % 2 * Along / 2, row * Up - 120 + (row + column * 2) % 3 * 24));
        }
    }
}
