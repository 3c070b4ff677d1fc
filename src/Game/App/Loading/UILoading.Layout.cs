partial class UILoading
{
    /// <summary>Above everything but what the loading itself has to say.</summary>
    protected const int Order = 2000;

    /// <summary>
    /// One description shared by every snowfall. The colours begin and end clear, so flakes fade in
    /// and out instead of popping.
    /// </summary>
    static readonly Emitter Snow = new()
    {
        Pictures = ["Effect/Snow"], Rate = 40, Life = new(4, 7), Area = new(2700, 1900), Direction = new(255, 285), Speed = new(60, 170), Sway = 30, Size = new(8, 26), Most = 275,
        Colors = new((0, Color.Clear), (0.15f, Color.White), (0.85f, Color.White), (1, Color.Clear)),
    };

    [Template("Views/UILoading")]
    static SceneObject Build() => Layout(new UILoading());

    /// <summary>Most loading views have a picture of their own name.</summary>
    protected static SceneObject Layout(UILoading view, string? sky = null)
    {
        (view.IsBack, view.Mask) = (false, MaskType.None);
        // Made ahead of the tree, because the view keeps the image inside it. That image is found
        // by the name "Fill"; without such a child the next line fails.
        var bar = Ui.Bar("Orange", 760);
        view.imgLoading = bar.Find("Fill")!.Get<Image>()!;
        (view.imgLoading.Fill, view.imgLoading.FillFrom) = (Fill.Line, Edge.Left);
        // The Keep calls fill the view's fields while the tree is being put together, so code that
        // uses those fields has to come later. Without a sky the picture follows the type of the
        // instance, not the class this stands in: a UILoading2025 gets "Loading/UILoading2025".
        var built = Kit.View(view,
            Land(sky ?? "Loading/" + view.GetType().Name),
            Ui.Box("Sky", new Image { Color = Color.Clear }, new Button { Clicked = view.SetupTips, Feedback = Feedback.None }),
            Ui.Box("Ways").Keep(out view._way),
            // Nothing else moves while the village is being made.
            Snowfall().Keep(out view._snow),
            Title().Keep(out view._sign),
            // In a wide window it grows downwards, away from whoever stands above it.
            Ui.Box("Loading", new LargeInWideWindow(), new WholeWindow { Fills = false }).Set<SceneObject>(static loading => loading.Rect.Pivot = new(0.5f, 440 / Painter.Height)).With(
                Ui.Picture("Kit/Panel_Dark", "Plate").Set<Image>(static plate => (plate.Color, plate.TakesTaps) = (Color.White.WithAlpha(0.85f), false)).At(Align.LowerCenter, 0, 250).Size(840, 130)
                    .With(Ui.Text("", 34).Keep(out view._loadingTipText).Set<Label>(tip => (tip.Wrap, tip.MinSize) = (true, 26)).Fill(30, 12, 30, 12)),
                bar.At(Align.LowerCenter, 0, 180)).Keep(out view.objLoading),
            Small().Keep(out view.txtVersion).At(Align.LowerLeft, 30, 24).Size(400, 34),
            Small().Keep(out view.txtId).At(Align.LowerRight, -30, 24).Size(560, 34));
        (view._canvas.OverridesOrder, view._canvas.Order) = (true, Order);
        // Behind it there is nothing to look at meanwhile.
        view._content.Get<Curtain>()!.Enabled = false;
        return built;
    }

    internal static SceneObject Snowfall() =>
        new SceneObject("Snow").At(Align.MiddleCenter).With(new ParticleGraphic { Emitter = Snow, IsRealTime = true }, new WholeWindow { Fills = false });

    /// <summary>For whoever looks for it.</summary>
    static SceneObject Small() => Ui.Text("", 17).Set<Label>(static text => text.Color = Color.White.WithAlpha(0.3f));

    /// <summary>The picture and the sign alone.</summary>
    internal static SceneObject[] Cover(string picture) => [Land("Loading/" + picture), Title()];

    /// <summary>
    /// In a window wider than twice Painter.Width, LargeInWideWindow scales by 1.4 on top of the
    /// 1.33 from Sign, together about 1.86.
    /// </summary>
    static SceneObject Title() => Sign().With(new LargeInWideWindow(), new WholeWindow { Fills = false }).At(Align.UpperCenter, 0, -190);

    /// <summary>
    /// The Image begins without a sprite: Poster looks for it on the same object, gives it the
    /// picture that suits the window, and sets size and scale. Without the Image beside it, Poster
    /// would fail.
    /// </summary>
    static SceneObject Land(string picture) => new SceneObject("Land").With(new Image { TakesTaps = false }, new Poster { Picture = picture },
        new WholeWindow { Fills = false }).At(Align.MiddleCenter);

    /// <summary>The sign of the game with its name on it.</summary>
    internal static SceneObject Sign()
    {
        // Goes into the size and not into the scale, because LargeInWideWindow sets the scale anew
        // and would wipe it out.
        const float large = 1.33f;
        return Ui.Picture("Kit/Logo", "Sign").Set<SceneObject>(static sign => sign.Rect.Size *= large);
    }
}

partial class UILoadingFirst
{
    [Template("Views/UILoadingFirst")]
    static SceneObject Build() => LayoutFirst(new UILoadingFirst());

    /// <summary>
    /// Adds the wait for a tap to the common layout. The views for the seasons come through here
    /// too, so a change shows in all of them.
    /// </summary>
    protected static SceneObject LayoutFirst(UILoadingFirst view)
    {
        // The clear box over the whole window and the green button both call Tap2Continue, so a
        // tap beside the button counts as well.
        var button = Ui.Box("Anywhere").Keep(out view.btnTap2Play).With(
            Ui.Box("Beside", new Image { Color = Color.Clear }, new Button { Clicked = view.Tap2Continue, Feedback = Feedback.None }).FillWindow(),
            Ui.Button("Green_Large", "Tap To Play", view.Tap2Continue, 420).Set<Button>(static play => play.IsDefault = true).At(Align.LowerCenter, 0, 190));
        // Inactive from the start, so no tap can go on until btnTap2Play is activated.
        button.Active = false;
        var built = Layout(view);
        // Joined on after Layout, so that it follows the clear Sky box, whose taps go to
        // SetupTips.
        view._content.With(button);
        return built;
    }
}

partial class UILoading2025
{
    /// <summary>
    /// Only the type of the new instance sets this view apart: Layout makes the picture's name from
    /// it, so renaming the class means renaming the picture.
    /// </summary>
    [Template("Views/UILoading2025")]
    static SceneObject Build() => LayoutFirst(new UILoading2025());
}

partial class UILoadingChristmas
{
    [Template("Views/UILoadingChristmas")]
    static SceneObject Build() => LayoutFirst(new UILoadingChristmas());
}

partial class UILoadingLunarNewYear
{
    /// <summary>
    /// GameLocal.LoadingList holds this type as well and shows it by its full name, so a namespace
    /// around the class would change the name that is asked for.
    /// </summary>
    [Template("Views/UILoadingLunarNewYear")]
    static SceneObject Build() => LayoutFirst(new UILoadingLunarNewYear());
}
