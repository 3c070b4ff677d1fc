namespace Brindlemoor.Game;

/// <summary>What the screens of buildings are put together from, so that a good, a stat and a building look alike on all of them.</summary>
static class PanelParts
{
    /// <summary>At night, when overtime pays less.</summary>
    static readonly Color Night = Color.Hex("#8E5BE0");
    /// <summary>Who or what is missing, on a picture.</summary>
    public static readonly Color Wanted = Color.Hex("#FFE98A"), Fine = Color.Hex("#C8F58A"), Alarming = Color.Hex("#FFA790");
    /// <summary>What is read second.</summary>
    public static readonly Color Soft = Color.Hex("#5F6AA0"), Better = Color.Hex("#36854A"), Worse = Color.Hex("#C9612A");

    /// <summary>The good that a building makes lies in the middle of a heap, or beside its number where what it is made of needs the room.</summary>
    internal static void Place(UIMaterialItem made, bool isInHeap)
    {
        foreach (var more in made._more) more.Object.Active = isInHeap;
        var (icon, number) = (made.imgIcon!.Object, made.txtValue!.Object);
        if (isInHeap) icon.At(Align.LowerLeft, 65, 46).Size(106, 106);
        else icon.At(Align.UpperLeft, 206, -4).Size(94, 94);
        number.Size(isInHeap ? 300 : 200, 92);
        made.txtName!.Object.At(isInHeap ? Align.LowerLeft : Align.UpperLeft, 0, isInHeap ? 0 : -90);
    }

    /// <summary>What a building makes lies there in a heap, under the largest number on its sheet.</summary>
    public static readonly Template Made = new("UI/Construction/Made", static () =>
    {
        const float width = 320, small = 90;
        var made = new UIMaterialItem { type = LootType.Material };
        SceneObject Another(float x) => Icon("Material/Wood", small).Set<Image>(more => made._more = [.. made._more, more]).At(Align.LowerLeft, x, 56);
        return OnStage(made, "Material", Ui.Box().Size(width, 262).Room()
            .With(Another(0), Another(136), Icon("Material/Wood", 118).Set<Image>(icon => made.imgIcon = icon),
            Ui.Text("", 88).Set<Label>(text => ((made.txtValue = text).Align, text.MinSize) = (TextAlign.Start, 50)).At(Align.UpperLeft, 0, -6).Size(width, 92),
            Ui.Text("", 38).Set<Label>(text => ((made.txtName = text).Align, text.MinSize) = (TextAlign.Start, 20)).Size(width - 26, 46)));
    });
    /// <summary>What it takes for that is smaller, and smaller still beside the canteen's menu.</summary>
    public static readonly Template Part = new("UI/Construction/Part", static () => PartWithin(230)), PartBesideMenu = new("UI/Construction/PartBesideMenu", static () => PartWithin(174));

    static SceneObject PartWithin(float width)
    {
        var part = new UIMaterialItem { type = LootType.Material };
        return OnStage(part, "Material",
            Ui.Row(6, Icon("Material/Wood", 62).Set<Image>(icon => part.imgIcon = icon),
                Ui.Text("", 38).Set<Label>(text => (part.txtValue = text).MinSize = 26).With(new LayoutElement { MaxWidth = width })));
    }

    public static readonly Template Stat = new("UI/Construction/Stat", static () => StatOnStage(new()));
    /// <summary>Of a time, what happens until then is said first.</summary>
    public static readonly Template Until = new("UI/Construction/Until", static () =>
    {
        var until = StatOnStage(new());
        until.Get<UIStatItem>()!.txtName!.Object.SiblingIndex = 0;
        return until;
    });
    /// <summary>White, before the place where people are at work.</summary>
    static SceneObject OnStage(UILootItem item, string atlas, SceneObject figure)
    {
        (item.rsIcon, item.negativeValueColor) = (atlas, Color.Hex("#DDBBFF"));
        return figure.Named("Figure").With(item, new LootItemHint(), new Button { Feedback = Feedback.None });
    }

    public static SceneObject StatOnStage(UIStatItem item)
    {
        item.type = LootType.Stat;
        return OnStage(item, "Stat", Ui.Row(12, Icon("Stat/TimeWork", 76).Set<Image>(icon => item.imgIcon = icon),
            Lines(Ui.Text("", 52).Set<Label>(text => item.txtValue = text),
                Ui.Text("", 30).Set<Label>(text => ((item.txtName = text).Wrap, text.Align) = (true, TextAlign.Start)).With(new LayoutElement { MaxWidth = 340 }))));
    }

    /// <summary>A head, and at its lower corner what he makes.</summary>
    public static readonly Template Worker = new("UI/Construction/Worker", static () =>
    {
        const float near = 1.32f;
        var home = new UIHomeBed();
        var bed = WorkerRows.Bed(out home._sleeper);
        home._snores = bed.Find("Snores")!;
        bed.Transform.LocalScale = new(near, near, 1);
        return new SceneObject("Bed").Size(UIHomeBed.Wide, UIHomeBed.High).Room().With(home)
            .With(new SceneObject("Place").Size(UIHomeBed.Wide, UIHomeBed.High).Keep(out home._place).At(Align.LowerCenter).With(
            bed.At(Align.LowerCenter, 0, 10),
            new SceneObject("Owner").Size(104, 104).Keep(out home._owner).At(Align.LowerCenter, 0, 104).With(
                Icon("CommonIcon/Worker_On", 104).Keep(out home._face).At(Align.MiddleCenter),
                Icon("Material/Wood", 56).Keep(out home._work).At(Align.LowerRight, 18, -26))));
    });

    public static SceneObject Figure(UILootItem item, string atlas, float size = 56) => Figure(item, atlas, size, Ui.Text("", size * 0.64f, ink: true).Set<Label>(text => item.txtValue = text));

    /// <summary>The same with a word below it that says what it is.</summary>
    public static SceneObject Told(UILootItem item, string atlas, float size = 72, float letters = 44) =>
        Figure(item, atlas, size, Lines(Ui.Text("", letters, ink: true).Set<Label>(text => item.txtValue = text),
            Ui.Text("", 28, ink: true).Set<Label>(text => (text.Color, item.txtName) = (Soft, text))));

    static SceneObject Figure(UILootItem item, string atlas, float size, SceneObject figure)
    {
        (item.rsIcon, item.positiveValueColor, item.negativeValueColor) = (atlas, Ui.Ink, Night);
        return Ui.Row(10, Icon("Material/Wood", size).Set<Image>(icon => item.imgIcon = icon), figure).Named("Figure").With(item, new LootItemHint(), new Button { Feedback = Feedback.None });
    }

    /// <summary>Lines that begin below one another.</summary>
    public static SceneObject Lines(params SceneObject[] lines) => Ui.Column(-6, lines).Set<ColumnLayout>(static column => column.Align = Align.UpperLeft);

    public static SceneObject Icon(string picture, float size) =>
        Ui.Picture(picture, "Icon").Size(size, size).Set<Image>(static image => image.KeepsAspect = true).Room(size);

    /// <summary>How much there is of a price that can't be paid yet.</summary>
    public static SceneObject Saved(float width, float height, out ProgressBar bar, out Image good, out Label price)
    {
        var fill = Ui.Picture("Kit/Round", "Fill").Set<Image>(static part => (part.Color, part.TakesTaps) = (Color.Hex("#FFDF8A"), false)).Fill(5, 5, 5, 5);
        bar = new ProgressBar { Fill = fill.Get<Image>() };
        return Ui.Still("Kit/Input", "Price").Size(width, height).With(bar)
            .With(fill, Ui.Row(6, Icon("Material/Wood", height - 4).Keep(out good),
                Ui.Text("", height * 0.72f, ink: true).Set<Label>(static text => text.MinSize = 22).With(new LayoutElement { MaxWidth = width - height - 24 })
                    .Keep(out price)).At(Align.MiddleCenter));
    }

    /// <summary>A word that says what a figure is, and stays behind it.</summary>
    public static SceneObject Caption(string term, float size = 26) => Ui.Term(term, size, ink: true).Set<Label>(static text => text.Color = Soft);

    /// <summary>The picture of a kind of building, which explains it.</summary>
    public static SceneObject Building(out UIIconConstruction icon, float size)
    {
        var made = icon = new UIIconConstruction();
        return Ui.Picture("Kit/Well_Deep", "Building").Size(size, size).Room().With(icon, new Button { Feedback = Feedback.Scale })
            .With(Ui.Picture("ConstructionIcon/WoodCutter", "Icon").Set<Image>(static image => image.KeepsAspect = true).Fill(10, 10, 10, 10).Set<Image>(image => made._imgIcon = image));
    }

    /// <summary>A few words on a green label, which say why something stands out.</summary>
    public static SceneObject Mark(SceneObject words) =>
        Ui.Picture("Kit/Badge_Green", "Mark").With(new RowLayout { Padding = new Edges(18, 3, 18, 5), Align = Align.MiddleCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(words);

    /// <summary>A strip of paper as wide as the screen's column.</summary>
    public static SceneObject Strip(string name, float height, string ground = "Kit/Well") =>
        Ui.Picture(ground, name).Size(980, height).With(new LayoutElement { PreferredHeight = height, MinHeight = height, FlexibleWidth = 1 });

    /// <summary>Draws the eye to an object by a pulse.</summary>
    public static UIHighLightFx Pulsing(SceneObject target)
    {
        var motion = new ScaleMotion { enable = false, start = new(0.94f, 0.94f, 1), duration = 0.18f, count = 3 };
        var effect = new UIHighLightFx { _posEff = target, _motion = motion };
        target.With(motion, effect);
        return effect;
    }

    /// <summary>In a wide window a sheet is larger and stands beside its building.</summary>
    public static Component[] BesideWhenWide(SceneObject sheet) =>
    [
        new WholeWindow { Fills = false }, new ShapedByWindow(_ =>
        {
            const float scale = SheetPlace.Scale, margin = SheetPlace.Margin;
            var isAside = SheetPlace.IsAside;
            sheet.Transform.LocalScale = isAside ? new(scale, scale, 1) : Vector3.One;
            sheet.Rect.AnchoredPosition = isAside ? new((Screen.Window.Width - Painter.Area.Width * scale) / 2 - margin, margin) : new(0, SheetPlace.Below);
        }),
    ];
}
