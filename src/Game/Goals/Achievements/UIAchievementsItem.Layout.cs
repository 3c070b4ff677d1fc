namespace Brindlemoor.Game;

partial class UIAchievementsItem
{
    const float Width = 936, FaceSize = 90, Gap = 12, NameHeight = 54;
    const float Sign = 118;
    const int Columns = 5, NamedColumns = 4, Few = 3;
    /// <summary>The words about whoever is missing need so many places of the last row.</summary>
    const int Words = 3;
    /// <summary>A folk is a strip in an upright window, and one of three cards side by side in a wide one.</summary>
    static readonly Vector2 Strip = new(Width, 852), Card = new(624, 1046);

    /// <summary>A large one that is missing has a lock besides.</summary>
    static readonly Color Locked = Color.White.WithAlpha(0.75f);

    /// <summary>Like the words about whoever comes next.</summary>
    static readonly Color Wanted = Color.Hex("#FFC93C");

    internal static readonly Template<UIAchievementsItem> Prefab = new("UI/Achievements/Collection", Build);

    bool IsFolk => Entity is AchievementsHeroEntity;
    bool IsCard => WidePage.IsWide && IsFolk;
    float Inside => IsCard ? Card.X - 48 : WidePage.IsWide ? 2 * Width - 30 : Width - 48;

    internal static SceneObject Folks()
    {
        var grid = new GridLayout { Spacing = new(16, 16), Align = Align.UpperCenter };
        return new SceneObject("Folks").With(grid, new SizeFitter { Height = Fit.Preferred }, new WhenWide(isWide => (grid.Columns, grid.Cell) = isWide ? (3, Card) : (1, Strip)));
    }

    static SceneObject Build()
    {
        var item = new UIAchievementsItem();
        var (head, words, grid) = (item._head = new LayoutElement(), item._words = new LayoutElement { PreferredHeight = 48 },
            new GridLayout { Spacing = new(Gap, Gap), Align = Align.UpperLeft });
        return Ui.Column(10,
            Ui.Box("Head").With(head).With(
                Ui.Picture("HeroBattleFaction/Sea", "Folk").Size(64, 64).Keep(out item._folk).At(Align.UpperLeft, 0, -14),
                Ui.Text("", 42, ink: true).Keep(out item._txtName).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 28)).At(Align.UpperLeft, 80, -18).Size(360, 56),
                Ui.Bar("Blue", 250).Keep(out item._progress).With(Ui.Text("", 30).Keep(out item._txtProgress).Fill(0, 4)),
                LootRow.Build(out item._reward, 0.66f).Keep(out item._pays).At(Align.MiddleRight, 8), Ui.Still("Kit/Check_On").Size(60, 60).Keep(out item._claimed).At(Align.MiddleRight, -10)),
            new SceneObject("Faces").Keep(out item._faces).With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }),
            Ui.Box("Next").With(words).Keep(out item._next).With(
                Ui.Still("Kit/Well_Gift", "Wanted").Keep(out item._wanted).Fill().With(
                    Ui.Picture("Hero/0", "Face").Set<Image>(static face => (face.KeepsAspect, face.TakesTaps) = (true, false)).Keep(out item._face).At(Align.MiddleLeft, 16),
                    PanelParts.Icon("CommonIcon/WinBattle", Sign).Set<Image>(static sign => sign.TakesTaps = false).Keep(out item._sign).At(Align.MiddleRight, -28)),
                Ui.Text("", 32, ink: true).Keep(out item._txtNext).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Left))))
            .Named("Collection").Set<ColumnLayout>(static column => column.Padding = new Edges(24, 16))
            .With(new WhenWide(_ => item.Shape()))
            .With(item, new Image { Sprite = Sprites.Find("Kit/Well") }, new Button { Clicked = item.OnClick, Feedback = Feedback.Scale })
            .With(Kit.Badge().With(new LayoutElement { Ignored = true }).Keep(out item._new).At(Align.UpperLeft, 8, -8));
    }

    /// <summary>On a card the bar has a line of its own.</summary>
    void Shape()
    {
        _head.PreferredWidth = _words.PreferredWidth = Inside;
        (_head.PreferredHeight, _words.PreferredHeight) = IsCard ? (150, 376) : (92, IsFolk ? 112 : 48);
        _wanted.Active = IsFolk;
        SizeFaces();
        var face = IsCard ? 300 : _words.Ignored ? 130 : 96;
        _face.Object.Size(face, face);
        _txtNext.Size = IsCard ? 38 : IsFolk ? 46 : 34;
        _pays.Transform.LocalScale = Vector3.One * (IsCard ? 0.9f : 0.7f);
        // Where he is stands there as a picture, if the words leave room for it.
        _sign.Object.Active = IsFolk && !IsCard && _next.Rect.Size.X > 600;
        _txtNext.Object.Fill(IsFolk ? face + 36 : 0, 0, _sign.Object.Active ? Sign + 40 : IsFolk ? 8 : 0, 0);
        var bar = _progress.Object;
        bar.At(IsCard ? Align.LowerLeft : Align.MiddleRight, IsCard ? 0 : -136, IsCard ? 14 : 0).Size(IsCard ? Inside - 130 : WidePage.IsWide ? 700 : 250, bar.Rect.Size.Y);
    }

    /// <summary>They are as wide as the head above: the fewer, the larger. A collection that has the page for itself fills it.</summary>
    void SizeFaces()
    {
        var columns = IsCard ? Columns : _isAlone ? NamedColumns : (_shown.Count > Columns ? Columns : Few) * (WidePage.IsWide ? 2 : 1);
        var side = (Inside + Gap) / columns - Gap;
        StandBeside(columns, side);
        _faces.Set<GridLayout>(grid => (grid.Columns, grid.Cell) = (columns, new(side, _isAlone ? Math.Min(side + NameHeight, WidePage.IsWide ? 412 : 330) : side)));
    }

    /// <summary>Where the last row leaves room, the words stand there, and the faces have theirs.</summary>
    void StandBeside(int columns, float side)
    {
        var free = (columns - _shown.Count % columns) % columns;
        _words.Ignored = IsFolk && !IsCard && free >= Words;
        if (_words.Ignored) _next.At(Align.LowerRight, -24, 24).Size(free * (side + Gap) - Gap, side);
    }

    /// <param name="name">Stands below the picture, where there is room for names.</param>
    /// <param name="mark">Shows of whom the line below speaks.</param>
    static SceneObject Face(string picture, string name, out Image image, out SceneObject mark, out SceneObject news, out SceneObject? sign)
    {
        var face = Ui.Still("Kit/Well_Deep", "Face").Size(FaceSize, FaceSize).With(
            Ui.Picture(picture).Set<Image>(static face => (face.KeepsAspect, face.TakesTaps) = (true, false)).Keep(out image).Fill(5, name.Length > 0 ? NameHeight : 5, 5, 5),
            Ui.Still("Kit/Frame").Set<Image>(static frame => frame.Color = Wanted).Keep(out mark).Fill(-6, -6, -6, -6), Ui.Still("Kit/Badge_Green", "New").Size(64, 32).Keep(out news).At(Align.UpperRight, 6, 10).With(Ui.Term("New", 24).Fill(4, 2, 4, 4)));
        sign = null;
        return name.Length == 0
            ? face : face.With(sign = Ui.Still("Kit/Badge_Blue", "Lock").Size(64, 64).With(Ui.Picture("Sign/Lock").Size(38, 38).At(Align.MiddleCenter, 0, 1))
                .At(Align.UpperRight, -14, -14),
                Ui.Text(name, 34, ink: true).Set<Label>(static text => text.MinSize = 22).Stretch(Align.LowerCenter, NameHeight, 10));
    }
}
