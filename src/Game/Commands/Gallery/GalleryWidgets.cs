/*
 * Builds the gallery pages that show plain widgets, and holds the frame the other pages share. A
 * scene method puts its content together from the small builders below and passes it to Page,
 * which adds the ground, a canvas, a window and the arrows of Turner. Turner walks through Pages
 * by name, so scenes and list have to agree. The components at the end give the samples behaviour:
 * a numbered list row, a basket for dropped things and a button that stays pressed.
 */
namespace Brindlemoor.Game;

/// <summary>Every widget in every state, a page each, on a snowy ground.</summary>
static partial class GalleryWidgets
{
    [Scene("Gallery.Buttons")]
    static IEnumerable<SceneObject> Buttons() => Page("Buttons",
        Ui.Column(30,
            Ui.Row(20, [.. Colors.Select(c => Ui.Button(c, "Gallery/Build", width: 170))]),
            Ui.Row(20, Ui.Button("Green_Small", "Gallery/Small", width: 160), Ui.Button("Blue", "Gallery/More"), Ui.Button("Yellow_Large", "Gallery/Large", width: 320)),
            Ui.Row(20, Off(Ui.Button("Green", "Gallery/Off")), Off(Ui.IconButton("Kit/Info")), Ui.IconButton("Kit/Info"), Ui.IconButton("Kit/Back"), Ui.IconButton("Kit/Close")),
            Ui.Row(20, Pressed(Ui.Button("Green", "Gallery/Build")), Ui.Button("Purple", Ui.Picture("Sign/Gift").At(Align.MiddleCenter, 0, 4), width: 110)),
            Ui.Column(10, CountingButton())));

    [Scene("Gallery.Controls")]
    static IEnumerable<SceneObject> Controls()
    {
        // The bar is kept in a variable so that the slider can write to it. Both are set to 0.6 by
        // hand, since the slider passes its value on only through its callback.
        var bar = Ui.Bar("Green", 600).Set<ProgressBar>(b => b.Value = 0.6f).Keep(out ProgressBar progress);
        return Page("Controls",
            Ui.Column(36,
                Setting("Gallery/Music", Ui.Switch(true)),
                Setting("Gallery/Sound", Ui.Switch(false)),
                Setting("Gallery/Hints", Ui.Check(true)),
                Ui.Slider(600, 0, 1, value => progress.Value = value).Set<Slider>(s => s.Value = 0.6f),
                bar,
                Ui.Row(14, [.. Colors.Select((c, i) => Gauge(c, (i + 1) / 5f))]),
                Ui.Row(30, Ring(0.2f), Ring(0.5f), Ring(0.85f))));
    }

    [Scene("Gallery.Lists")]
    static IEnumerable<SceneObject> Lists()
    {
        // The list gets a template rather than finished rows, and GalleryRow.OnUpdateItem puts in
        // the number of the entry.
        var list = Ui.List(new Template("Gallery/Row", GalleryRow.Build), 12).Set<ListView>(l => l.Build(500));
        // The heights run 100, 140, 60 and start over. Twelve of them with their gaps make 1420,
        // far more than the tab area of 470, so there is something to scroll.
        var things = Ui.Scroll(Ui.Column(20, [.. Enumerable.Range(1, 12).Select(i => Ui.Picture("Kit/Well").Size(760, 60 + i % 3 * 40))]));
        return Page("Lists",
            Ui.Picture("Kit/Well_Deep").With(list.Fill(12, 12, 12, 12)).At(Align.UpperCenter, 0, -20).Size(860, 700),
            Ui.Tabs(("Gallery/Pictures", things.Fill(24, 24, 24, 24)), ("Gallery/Texts", Ui.Text("Another page", 50, ink: true))).At(Align.UpperCenter, 0, -750).Size(860, 470));
    }

    /// <summary>
    /// Ten icons in seven columns make two rows, so the fitted well should come to 7 x 90 + 6 x 14
    /// + 2 x 20 = 754 in width. The hidden picture between two visible ones shows how a row treats
    /// an inactive child.
    /// </summary>
    [Scene("Gallery.Layout")]
    static IEnumerable<SceneObject> Layout() => Page("Layout",
        Ui.Column(24,
            [.. Enum.GetValues<Align>().Take(3).Select(align => Ui.Picture("Kit/Well").Size(840, 110).Room().With(new RowLayout { Align = align, Spacing = 8, Padding = 12 })
                .With([.. Icons.Take(4).Select(Icon)])),
            Ui.Picture("Kit/Well").With(new GridLayout { Cell = new(90, 90), Spacing = new(14, 14), Padding = 20, Columns = 7 },
                new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With([.. Icons.Select(Icon)]),
            Bubble("Short."), Bubble("A longer line wraps, and the bubble around it grows with it, as high as it has to be."),
            Ui.Row(20, Ui.Picture("Kit/Well").Size(100, 100), Hidden(Ui.Picture("Kit/Well").Size(100, 100)), Ui.Picture("Kit/Well_On").Size(100, 100))]));

    [Scene("Gallery.Pictures")]
    static IEnumerable<SceneObject> Pictures()
    {
        // Sets the three fill values together; at 0.65 the cut is plain to see whatever the shape
        // or the starting edge.
        SceneObject Filled(Fill fill, Edge from) => Ui.Picture("Material/Wood").Set<Image>(i => (i.Fill, i.FillFrom, i.FillAmount) = (fill, from, 0.65f));
        SceneObject Look(Effect effect) => Ui.Picture("Material/Wood").Set<Image>(i => i.Effect = effect);
        return Page("Pictures",
            Ui.Column(30,
                Ui.Row(16, Ui.Picture("Material/Wood"), Look(Effect.Greyed), Look(Effect.None with { Shine = 0.5f }), Look(Effect.None with { Flash = Color.White, FlashAmount = 0.6f })),
                Ui.Row(16, [.. Enum.GetValues<Fill>().Select(fill => Filled(fill, Edge.Bottom))]),
                Ui.Row(16, [.. Enum.GetValues<Edge>().Select(edge => Filled(Fill.Circle, edge))]),
                Ui.Row(30, Ui.Picture("Kit/Panel").Size(200, 160), Ui.Picture("Kit/Card_Epic").Size(150, 200), Ui.Picture("Kit/Panel_Dark").Size(260, 110)),
                Faded(), Masked()));
    }

    [Scene("Gallery.Cards")]
    static IEnumerable<SceneObject> Cards()
    {
        // The names in Rarities become part of the picture names, so a new one needs its own
        // "Kit/Card_" picture.
        var carousel = Ui.Box("Cards", new Image { Color = Color.Clear }, new Mask(), new Carousel()).With([.. Rarities.Select(Card)]);
        var basket = Ui.Picture("Kit/Well_Deep", "Basket").With(new Basket()).At(Align.LowerCenter, 200, 60).Size(260, 200);
        return Page("Cards", carousel.At(Align.UpperCenter, 0, -40).Size(860, 560),
            Ui.IconButton("Kit/Arrow_Left", () => carousel.Get<Carousel>()!.Previous()).At(Align.UpperLeft, 60, -290),
            Ui.IconButton("Kit/Arrow_Right", () => carousel.Get<Carousel>()!.Next()).At(Align.UpperRight, -60, -290),
            basket, Ui.Picture("Material/Wood").With(new DragItem()).At(Align.LowerCenter, -220, 100));
    }

    /// <summary>
    /// The three Shrinking wells hold the same sentence in falling widths, so the steps of the text
    /// size can be compared.
    /// </summary>
    [Scene("Gallery.Texts")]
    static IEnumerable<SceneObject> Texts() => Page("Texts",
        Ui.Column(30,
            Ui.Text("White with a rim", 54), Ui.Text("Ink on paper", 54, ink: true),
            Ui.Text("<b>Wood</b> <sprite name=Material/Wood> <color=#2C7A45>1.2k</color>/900 · 10<sup>6</sup>", 42, ink: true),
            Ui.Text("Добрый вечер · Καλησπέρα · Chào buổi tối", 34, ink: true), Ui.Text("สวัสดีตอนเย็น · مساء الخير · こんばんは · 안녕하세요 · 晚上好", 34, ink: true),
            Ui.Input(700, "What is your village called?"),
            Shrinking(700), Shrinking(420), Shrinking(200)));

    [Scene("Gallery.Figures")]
    static IEnumerable<SceneObject> Figures()
    {
        // Twelve moves fill three rows of four. The index also picks the look: even ones use
        // "Worker/0", odd ones "Worker/1", and the skin is the index itself.
        string[] moves = ["Idle", "Walk", "Run", "Carry", "Chop", "Mine", "Cook", "Eat", "Sleep", "Shiver", "Cheer", "Wave"];
        return Page("Figures", new SceneObject("Figures").With(new GridLayout { Cell = new(210, 280), Spacing = new(10, 10), Columns = 4, Align = Align.MiddleCenter })
            .With([.. moves.Select((move, i) => Ui.Picture("Kit/Well").With(
                new SceneObject("Figure") { Components = { new FigureGraphic($"Worker/{i % 2}") { Skin = $"{i}", Animation = move } } }.At(Align.LowerCenter, 0, 70),
                Ui.Text(move, 28, ink: true).At(Align.LowerCenter, 0, 8)))]).Fill());
    }

    /// <summary>
    /// The order is the order of paging. A page whose name is not listed gets index -1 from Turner
    /// and would show "0/15".
    /// </summary>
    static readonly string[] Pages = ["Buttons", "Controls", "Lists", "Layout", "Pictures", "Cards", "Texts", "Figures", "Views", "Motions", "Helpers", "Hits", "Rewards", "Prices", "Reveals"];
    /// <summary>
    /// Controls divides by five to spread the gauges from 0.2 to 1, so the length of this list and
    /// that divisor belong together.
    /// </summary>
    static readonly string[] Colors = ["Green", "Yellow", "Red", "Blue", "Purple"];
    static readonly string[] Rarities = ["None", "Common", "Rare", "Epic", "Legend"];
    /// <summary>
    /// Layout takes the first four for its rows and the whole list for its grid, while Flow takes
    /// eight.
    /// </summary>
    static readonly string[] Icons = ["Sign/Gift", "Sign/Star", "Sign/Heart", "Sign/Crown", "Sign/Sword", "Sign/Shield", "Sign/Fire", "Sign/Snow", "Sign/Map", "Sign/Bell"];

    /// <summary>
    /// The window is 960 by 1400, and the insets leave 920 by 1270 for the content. Closing it
    /// loads the scene "Gallery".
    /// </summary>
    static IEnumerable<SceneObject> Page(string name, params SceneObject[] content)
    {
        var window = Ui.Window("Gallery/" + name, 960, 1400, () => Scenes.Load("Gallery")).At(Align.MiddleCenter);
        return [Ground(), Ui.Box("Interface", new Canvas()).With(window.With(Ui.Box("Content").Fill(20, 30, 20, 100).With(content)), Turner(name))];
    }

    /// <summary>Leads to the pages before and after.</summary>
    static SceneObject Turner(string name)
    {
        var page = Array.IndexOf(Pages, name);
        // The length is added before the remainder, because in C# the remainder of a negative
        // number is negative. From the first of 15 pages a step back gives (0 - 1 + 15) % 15 = 14,
        // the last one; from there a step forward gives 30 % 15 = 0.
        void Turn(int by) => Scenes.Load("Gallery." + Pages[(page + by + Pages.Length) % Pages.Length]);
        return Ui.Row(60, Ui.IconButton("Kit/Arrow_Left", () => Turn(-1)), Ui.Text($"{page + 1}/{Pages.Length}", 44), Ui.IconButton("Kit/Arrow_Right", () => Turn(1))).At(Align.LowerCenter, 0, 120);
    }

    /// <summary>
    /// The text starts at 44 and may go down to 12. The insets take 24 off the width, so a well of
    /// 200 leaves it 176.
    /// </summary>
    static SceneObject Shrinking(float width) => Ui.Picture("Kit/Well").Size(width, 80).With(Ui.Text("Shrinks until it fits", 44, ink: true).Fill(12, 6, 12, 6).Set<Label>(l => l.MinSize = 12));

    /// <summary>
    /// The ground is only the background colour of the camera, so there is no object behind the
    /// page.
    /// </summary>
    static SceneObject Ground() => new("Camera") { Components = { new Camera { Background = Color.Hex("#DCEBFA") } } };

    static SceneObject Icon(string name) => Ui.Picture(name).Set<Image>(i => i.Color = Ui.Ink);
    static SceneObject Off(SceneObject button) => button.Set<Button>(b => b.Interactable = false);
    static SceneObject Pressed(SceneObject button) => button.With(new HeldDown());
    /// <summary>
    /// Returns the same object switched off, so it still takes its place among the children of the
    /// row.
    /// </summary>
    static SceneObject Hidden(SceneObject o) => o.Set<SceneObject>(hidden => hidden.Active = false);

    static SceneObject CountingButton()
    {
        // The counter lives in the closure of the button. It is raised before it is written, so
        // the first tap shows 1, and a newly built page starts at 0 again.
        var taps = 0;
        var text = Ui.Text("0", 60);
        return Ui.Column(10, text, Ui.Button("Green_Large", "Gallery/Hello", () => text.Get<Label>()!.Text = $"{++taps}", 300));
    }

    static SceneObject Setting(string term, SceneObject control) =>
        Ui.Picture("Kit/Well").Room(760, 96)
            .With(Ui.Term(term, 38, ink: true).At(Align.MiddleLeft, 30), control.At(Align.MiddleRight, -24));

    static SceneObject Gauge(string color, float share) => Ui.Bar(color, 150, small: true).Set<ProgressBar>(b => b.SetValue(share, true));

    static SceneObject Ring(float share)
    {
        // The ring fills clockwise or not as Image decides, from the top. The format "0%"
        // multiplies by 100, so a share of 0.85 reads 85%.
        var fill = Ui.Picture("Kit/Ring_Fill").Set<Image>(i => (i.Fill, i.FillFrom, i.FillAmount, i.Color) = (Fill.Circle, Edge.Top, share, Color.Hex("#7BD35A")));
        return Ui.Picture("Kit/Ring").With(fill, Ui.Text($"{share:0%}", 30));
    }

    /// <summary>
    /// The limit of 520 is on the text and not on the plate: a long line wraps there, and the
    /// fitted plate follows the text with its padding.
    /// </summary>
    static SceneObject Bubble(string text) => Ui.Picture("Kit/Speech")
        .With(new ColumnLayout { Padding = new(36, 24) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
        .With(Ui.Text(text, 32, ink: true).With(new LayoutElement { MaxWidth = 520 }).Set<Label>(l => l.Wrap = true));

    static SceneObject Faded() => Ui.Row(10, Ui.Button("Red", "Gallery/Sell"), Ui.Button("Blue", "Gallery/Cancel")).With(new CanvasGroup { Alpha = 0.45f });

    /// <summary>
    /// The glow is 300 high and the box asks for only 90, so the mask has something to cut off.
    /// </summary>
    static SceneObject Masked() => new SceneObject("Masked").With(new Mask(), new Image { Color = Ui.Ink }, new LayoutElement { PreferredWidth = 400, PreferredHeight = 90 })
        .With(Ui.Picture("Kit/Glow").Size(300, 300), Ui.Text("Only inside", 70));

    static SceneObject Card(string rarity) => Ui.Picture("Kit/Card_" + rarity).Size(360, 520)
        .With(Ui.Text(rarity, 46).At(Align.LowerCenter, 0, 30), Ui.Picture("Kit/Shine"), Ui.Picture("Material/Wood"));
}

/// <summary>A row that tells which entry it shows.</summary>
sealed class GalleryRow : Component, IListRow
{
    internal Label _txtNumber = null!;
    /// <summary>
    /// Stays -1 until the list has assigned an entry.
    /// </summary>
    int _index = -1;

    public static SceneObject Build()
    {
        // The row is created before its label, because Keep writes the label straight into the
        // field of this instance.
        var row = new GalleryRow();
        return Ui.Picture("Kit/Well").Stretch(Align.UpperCenter, 96).With(row)
            .With(Ui.Text("", 34, ink: true).Keep(out row._txtNumber).At(Align.MiddleLeft, 30), Ui.Button("Green_Small", "Gallery/Upgrade", width: 190).At(Align.MiddleRight, -16));
    }

    public int GetIndex() => _index;

    /// <summary>
    /// The list counts from zero and the text from one, so index 0 reads "Entry 1". The index is
    /// stored as well, so that GetIndex agrees with what is shown.
    /// </summary>
    public void OnUpdateItem(int index)
    {
        _index = index;
        _txtNumber.Text = $"Entry {index + 1}";
    }
}

/// <summary>Takes what is dropped on it.</summary>
sealed class Basket : Component, IDropTarget
{
    /// <summary>
    /// The dropped object becomes a child of the basket's object and from then on belongs to it.
    /// </summary>
    public void OnDrop(Pointer pointer, SceneObject dropped) => dropped.SetParent(Object);
}

/// <summary>Keeps a button pressed, to look at.</summary>
sealed class HeldDown : Component
{
    /// <summary>
    /// Presses without a pointer once the component starts, and nothing in it lets go again. It has
    /// to sit on the same object as the Button.
    /// </summary>
    protected override void OnStarted() => Get<Button>()!.OnPress(null!);
}
