namespace Brindlemoor.Game;

/// <summary>How a button of the village looks in its place: its picture, its name and the colour of its ground.</summary>
public delegate UIButtonItem ButtonFace(UIButtonItem button, string picture, string term, string color = "Blue");

/// <summary>
/// What all screens of the game share, so that they look and move like one. Everything smaller stands in <see cref="Ui"/>.
/// UIConfirm.Layout.cs shows how a view is written with it.
/// </summary>
public static partial class Kit
{
    /// <summary>
    /// A view with what it shows. All views begin hidden; their flags stand in the initialiser of the component.
    /// </summary>
    public static SceneObject View(UIView view, params ReadOnlySpan<SceneObject> items)
    {
        view._canvas = new Canvas();
        view._content = Ui.Box("Content", new Curtain()).With(items);
        view._content.Active = false;
        return Ui.Box(view.GetType().Name, view._canvas, view).With(view._content);
    }

    /// <summary>
    /// A window in the middle of the screen that springs up and drops away, with a title and, if the player may close it, a
    /// cross. What it holds lies below the head.
    /// </summary>
    public static SceneObject Popup(UIView view, string title, float width, float height, params ReadOnlySpan<SceneObject> items)
    {
        var window = Ui.Window(title, width, height, view.IsBack ? view.HideAnimated : null).With(Ui.Box("Inside").Fill(36, 36, 36, 84 + 24).With(items));
        return Moving(View(view, Visited(window.At(Align.MiddleCenter).With(new WholeWindow { Fills = false }, new LargeWhenWide(), new StepsBack { _view = view }), title)));
    }

    /// <summary>Gives a popup another size in a wide window.</summary>
    public static SceneObject SizedWhenWide(this SceneObject popup, float width, float height)
    {
        var window = popup.Get<UIView>()!._content.Find("Window")!;
        var upright = window.Rect.Size;
        window.With(new WhenWide(isWide => window.Rect.Size = isWide ? new(width, height) : upright));
        return popup;
    }

    /// <summary>A part that grows with its window, where that is so much wider in a wide one.</summary>
    public static SceneObject Widens(this SceneObject part, float more)
    {
        var upright = part.Rect.Size.X;
        return part.With(new WhenWide(isWide =>
        {
            part.Rect.Size = part.Rect.Size with { X = isWide ? upright + more : upright };
            if (part.Get<LayoutElement>() is { } room) room.PreferredWidth = part.Rect.Size.X;
        }));
    }

    /// <summary>The counters above a page.</summary>
    internal const float AbovePage = 190;

    /// <summary>A page that covers the screen below the counters, for what the player looks at for longer.</summary>
    public static SceneObject Page(UIView view, string title, params ReadOnlySpan<SceneObject> items)
    {
        var window = Ui.Window(title, 0, 0, view.HideAnimated).Fill(16, 40, 16, AbovePage).With(new StepsBack { _view = view, _isPage = true });
        return Moving(View(view, window.With(Ui.Box("Inside").Fill(24, 24, 24, 84 + 16).With(items))));
    }

    /// <summary>The same for what has room for more side by side in a wide window.</summary>
    public static SceneObject WidePage(UIView view, string title, float width, params ReadOnlySpan<SceneObject> items)
    {
        var page = Page(view, title, items);
        view._content.Find("Window")!.With(new WholeWindow { Fills = false }, new WideWhenWide(width));
        return page;
    }

    /// <summary>A villager looks over the window's edge, always the same at the same window, unless somebody is in it.</summary>
    static SceneObject Visited(SceneObject window, string title)
    {
        if (window.GetInChildren<FigureGraphic>(inactive: true) != null || window.GetInChildren<IPortrait>(inactive: true) is not null) return window;
        var face = Face(title.Sum(static letter => letter), 140).At(Align.UpperLeft, 66, 118);
        window.With(face).With(new Onlooker(face));
        // The window's head covers him up to the chin.
        face.SiblingIndex = 0;
        return window;
    }

    static SceneObject Face(int who, float size) =>
        Ui.Picture("Head/" + Visitor(who), "Villager").Set<Image>(static head => (head.KeepsAspect, head.TakesTaps) = (true, false)).Size(size, size);

    /// <summary>Lets the content of a view spring up when it opens and drop away when it closes.</summary>
    public static SceneObject Moving(SceneObject view)
    {
        view.Keep(out UIView owner);
        var content = owner._content;
        var group = new CanvasGroup();
        owner._disableAnimation = new GUIDisableAnimation { _rectContent = content.Rect, _canvasGroup = group, isDoBlurAnimation = true, timeDoAnimationBlur = 0.15f };
        content.With(group, owner._disableAnimation, new GUIEnableAnimation { _rectContent = content.Rect, _initCallBack = static () => Sound.Play("Popup_Open") });
        return view;
    }

    /// <summary>
    /// Pages on one panel with their buttons above it. The navigation finds both below itself; the screen that owns it calls
    /// its Init, Enter, SetStatus and Exit.
    /// </summary>
    public static SceneObject Tabs(TabNavigation navigation, params ReadOnlySpan<(TabView View, TabDirection Button, string Term, SceneObject Page)> tabs)
    {
        var panel = Ui.Picture("Kit/Panel");
        var heads = Ui.Row(6);
        foreach (var (view, button, term, page) in tabs)
        {
            var holder = Ui.Box(term, view).With(page);
            holder.Active = false;
            panel.With(holder);
            heads.With(TabHead(button, term));
        }
        // The chosen head covers the rim of the panel.
        return Ui.Box("Tabs", navigation).With(panel.Fill(top: 78), heads.At(Align.UpperLeft, 36));
    }

    static SceneObject TabHead(TabDirection button, string term)
    {
        var on = Ui.Picture("Kit/Tab_On").Set<Image>(image => image.TakesTaps = false).Fill();
        on.Active = false;
        button._objActives = [on];
        return Ui.Picture("Kit/Tab", term).Size(220, 84).With(button, new Button { Clicked = button.OnClick, Feedback = Feedback.None })
            .With(on, Ui.Term(term, 34).Set<Label>(label => label.MinSize = 18).Fill(14, 12, 14, 8));
    }

    /// <summary>A picture on a ground of its own, as large as the square allows.</summary>
    public static SceneObject Framed(SceneObject picture, float size)
    {
        picture.Set<Image>(image => image.KeepsAspect = true);
        return Ui.Picture("Kit/Well_Deep", "Frame").Size(size, size).With(picture.Fill(10, 10, 10, 10));
    }

    /// <summary>A reward in the light that turns behind it.</summary>
    public static SceneObject Shining(string picture, float size) => new SceneObject("Reward").Size(size, size).With(
        Ui.Still("Kit/Shine").Size(size * 1.6f, size * 1.6f).With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter), Ui.Picture(picture).Size(size, size).At(Align.MiddleCenter));

    /// <summary>An icon with an amount, as prices and gains are written. The label is for <see cref="Ui.Keep"/>.</summary>
    public static SceneObject Amount(string icon, string amount, float size = 40, bool ink = false) =>
        Ui.Row(6, Ui.Picture(icon, "Icon").Set<Image>(image => image.KeepsAspect = true).Room(size * 1.4f), Ui.Text(amount, size, ink)).Named("Amount");

    /// <summary>A button that says what it costs. Texts and pictures in it are the price's.</summary>
    public static SceneObject Price(string icon, string amount, Action? clicked = null, float width = 260, string color = "Green") =>
        Ui.Button(color, Amount(icon, amount).At(Align.MiddleCenter, 0, 5), clicked, width);

    /// <summary>A winter's night over the hills, out of which rewards shine. It fills the window and takes the taps.</summary>
    public static SceneObject Night(params Component[] parts) => Ui.Picture("Kit/Night").With(parts).FillWindow().With(
        Ui.Still("Kit/Hills").Stretch(Align.LowerCenter, 420),
        new SceneObject("Snow").Size(10, 10).With(new ParticleGraphic { Emitter = Flakes }).At(Align.UpperCenter));

    /// <summary>A button at the side of the village: a picture with its name below. UIMainGame.Layout.cs lists them.</summary>
    public static UIButtonItem Side(UIButtonItem button, string icon, string term, string color = "Blue")
    {
        new SceneObject(button.GetType().Name).Size(button._size.X, button._size.Y).With(button).With(
            Ui.Button(color, Ui.Picture(icon, "Icon").Set<Image>(image => image.KeepsAspect = true).Size(74, 74).At(Align.MiddleCenter, 0, 5), button.OnClick, 104).At(Align.UpperCenter),
            Ui.Term(term, 26).Set<Label>(static label => label.MinSize = 22).At(Align.LowerCenter).Size(178, 34));
        return button;
    }

    /// <summary>For how long its face is still there, on its lower edge. The sign makes room.</summary>
    public static SceneObject TimeLeft(SceneObject face, out Label left)
    {
        face.Find("Icon")!.Size(58, 58).At(Align.MiddleCenter, 0, 21);
        return TimePlate(112, out left).At(Align.LowerCenter, 0, 1);
    }

    /// <summary>Where a button says how long something lasts.</summary>
    public static SceneObject TimePlate(float width, out Label left) =>
        Ui.Picture("Kit/Label", "Time").Size(width, 36).With(Ui.Text("", 26).Set<Label>(static text => text.MinSize = 16).Keep(out left).Fill(6, 0, 6, 0));

    /// <summary>Makes of such a button a look at the village's square: what it is about, somebody busy with it, and before them a board with its name.</summary>
    /// <param name="picture">Stands there in its own colours.</param>
    public static void Tile(UIButtonItem button, string? picture, int who, string does)
    {
        const float near = 1.36f, width = 272, middle = 66;
        var tile = button.Object.With(new Image { Color = Color.Clear }, new Button { Clicked = button.OnClick, Feedback = Feedback.Scale });
        var (sign, name) = (tile.Children[0], tile.Children[1]);
        var about = $"Drawer/{button.GetType().Name}";
        var tells = Localisation.Has(about);
        var plate = tells ? 96 : 72;
        var foot = plate + 14;
        // Each stands somewhere else on it.
        var land = Ui.Picture("Kit/Well_Deep", "Land").Fill().With(
            Ui.Box("View", new Mask()).Fill(10, 10, 10, 10)
                .With(new SceneObject("Place").Size(10, 336).At(Align.LowerCenter, who % 4 * 100 - 150, 58).With(Vignette.Square(10, 336))),
            Ui.Still("Kit/Frame").Fill());
        var scene = new SceneObject("Scene").Size(10, 10).At(Align.LowerCenter).With(
            Ui.Still("Kit/Disc", "Shadow").Set<Image>(static shadow => shadow.Color = Color.Hex("#5B7FC0").WithAlpha(0.34f)).Size(160, 34).At(Align.LowerCenter, 8 - middle, foot - 8),
            Vignette.Villager(Visitor(who), does, 1.3f, middle).At(Align.LowerCenter, middle, foot));
        var ground = Ui.Still(tells ? "Shop/Board" : "Shop/Board_Low", "Plate").Size(width, plate).At(Align.LowerCenter);
        tile.With(land, scene, ground);
        (land.SiblingIndex, scene.SiblingIndex, ground.SiblingIndex) = (0, 1, 3);
        sign.At(Align.LowerCenter, -middle, foot - 16);
        sign.Transform.LocalScale = new(near, near, 1);
        sign.Set<Image>(static ground => ground.Color = Color.Clear);
        foreach (var part in sign.Children)
            if (part.Name is "Icon" or "Elixir") part.Size(100, 100);
        if (picture is not null) sign.Find("Icon")!.Set<Image>(icon => icon.Sprite = Sprites.Find(picture));
        name.Size(width - 48, 50).At(Align.LowerCenter, 0, tells ? 40 : 12).Set<Label>(static name => (name.Size, name.MinSize, name.Align) = (38, 24, TextAlign.Center));
        if (tells) tile.With(Ui.Term(about, 28).Set<Label>(static text => text.MinSize = 26).Size(width - 20, 36).At(Align.LowerCenter, 0, 13));
        foreach (var news in tile.GetAllInChildren<UIBadge>(inactive: true)) news.content!.At(Align.LowerCenter, width / 2 - 8, plate - 20);
        // A finger that slips from one part to the next has still tapped the tile.
        foreach (var part in tile.GetAllInChildren<Graphic>(inactive: true)) part.TakesTaps = part.Object == tile;
    }

    /// <summary>Lets a list on paper go out softly at its lower edge, where it goes on.</summary>
    public static SceneObject Fade() => Ui.Picture("Kit/Fade_Panel").With(new GoesOn()).Set<Image>(static paper => paper.TakesTaps = false)
        .Stretch(Align.LowerCenter, 70, 8).Set<SceneObject>(static fade => fade.Rect.AnchoredPosition = new(0, 12));

    /// <summary>Soft light behind something, or on the ground below it.</summary>
    public static SceneObject Glow(string color, float wide, float high) => Ui.Still("Effect/Glow", "Light").Set<Image>(light => light.Color = Color.Hex(color)).Size(wide, high);

    /// <summary>Says that something waits, at the upper right corner of what it belongs to: a mere dot, as several would shout the screen down.</summary>
    public static SceneObject Badge() => Ui.Picture("Kit/Badge").Size(32, 32).At(Align.UpperRight, 4, 6);

    /// <summary>The same with a text, for what is wrong or how many there are.</summary>
    public static SceneObject Badge(string text) => Ui.Picture("Kit/Badge").Size(44, 44).With(Ui.Text(text, 26).Fill(4, 3, 4, 2)).At(Align.UpperRight, 12, 12);

    /// <summary>What somebody says who stands below its left end.</summary>
    public static SceneObject Speech(float width, float height, SceneObject words, float speaker = 130) => Ui.Still("Kit/Speech", "Says").Size(width, height).With(
        words.Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(28, 16, 28, 12), Tail(0, Align.LowerLeft, speaker, 4));

    /// <summary>The tail hangs on the side towards the speaker, turned about the point where it meets the speech.</summary>
    public static SceneObject Tail(float turn, Align side, float x, float y = -10)
    {
        var tail = Ui.Picture("Kit/Speech_Tail").At(side, x, y);
        (tail.Rect.Pivot, tail.Rect.LocalAngle) = (new Vector2(0.5f, 1), turn);
        return tail;
    }

    /// <summary>One of those villagers who look in at windows.</summary>
    internal static string Visitor(int who) => Visitors[who % Visitors.Count];

    static readonly IReadOnlyList<string> Visitors = ["0", "1", "0.1", "1.1", "0.2", "1.2", "0.3", "1.3"];

    internal static readonly Emitter Flakes = new()
    {
        Pictures = ["Effect/Snow"], Rate = 6, Life = new(9, 12), Area = new(1200, 20), Direction = new(262, 278), Speed = new(110, 210), Sway = 30, Size = new(6, 18), Most = 60,
        Colors = new((0, Color.White.WithAlpha(0.5f)), (1, Color.White.WithAlpha(0))),
    };
}
