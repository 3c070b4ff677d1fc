using Brindlemoor.Game;

partial class UINewCity
{
    const int Rows = 7;
    /// <summary>Where those stand in an upright window who have come along. There they hide nobody's house.</summary>
    static readonly Vector2[] People = [new(-452, 22), new(-326, 34), new(326, 34), new(452, 22)];

    internal const string Journey = "NextVillage";

    /// <summary>Those who come along, with their lanterns, until they find the next furnace.</summary>
    [Template("Ways/" + Journey)]
    static SceneObject OnTheRoad() => Ui.Box("Way").With(UILoadingNewUser.Story().Set<FigureGraphic>(static story => story.Animation = "Start"),
        Feast.Ribbon(Ui.Text(Localisation.Get("Road/To", Localisation.Get($"Name_Village/{Map.MapId}")), 66)).At(Align.UpperCenter, 0, -110));

    [Template("Views/UINewCity")]
    static SceneObject Build()
    {
        var view = new UINewCity { IsBack = false, Mask = MaskType.None };
        var name = Ui.Picture("Kit/Ribbon_Blue", "Name").Size(1000, 190).With(Ui.Text("", 104).Set<Label>(static text => text.MinSize = 60).Fill(70, 30, 70, 14).Keep(out view.nameMap));
        var about = Ui.Picture("Kit/Label", "About").With(Ui.Text("", 46).Set<Label>(static text => text.MinSize = 30).Fill(40, 8, 40, 8).Keep(out view._about));
        // It is as long as what lies on it.
        var gift = Ui.Row(30, Ui.Term("Road/Gift", 40).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).Room(270, 120),
            LootRow.Build(out view._uiReward, 0.86f, 16, look: LootIcons.NamedOnDark)).Named("Gift")
            .With(new Image { Sprite = Sprites.Find("Kit/Label"), TakesTaps = false })
            .Set<RowLayout>(static row => row.Padding = new Edges(36, 0, 24, 0));
        var enter = Ui.Button("Green_Large", "Road/Enter", view.OnContinue, 460).Keep(out view._continueBtn);
        var snow = Ui.Still("Kit/Bank");
        // They have come along, and stand on it before the village.
        SceneObject[] people = [.. People.Select(static (place, i) => Vignette.Villager(Kit.Visitor(i), i % 2 == 0 ? "Wave" : "Cheer", place.X < 0 ? -1.12f : 1.12f, 0))];
        return Kit.View(view,
            Ui.Box("Land", new Image { Color = Color.Clear }, new HushesSigns()).FillWindow(),
            Ui.Box("Clouds", view._clouds = new CanvasGroup()).FillWindow().With(Clouds("Below", -1).Keep(out view._botCloudEf), Clouds("Above", 1).Keep(out view._topCloudEf)),
            Ui.Box("Greeting", view._greeting = new CanvasGroup()).With(Ui.Box("Ground").FillWindow().With(snow), WidePage.Build(isWide =>
            {
                foreach (var (i, one) in people.Index()) one.At(Align.LowerCenter, People[i].X * (isWide ? 2 : 1), People[i].Y + (isWide ? 146 : 0));
                name.At(Align.UpperCenter, 0, isWide ? -40 : -36);
                about.At(Align.UpperCenter, 0, isWide ? -206 : -202).Size(860, 76);
                gift.At(Align.LowerCenter, isWide ? -250 : 0, isWide ? 14 : 196);
                enter.At(Align.LowerCenter, isWide ? 456 : 0, isWide ? 40 : 44);
                snow.Stretch(Align.LowerCenter, isWide ? 230 : 444);
            }, [.. people, about, name, gift, enter])));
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
