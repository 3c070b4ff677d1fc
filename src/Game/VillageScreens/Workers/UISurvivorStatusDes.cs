using Brindlemoor.Game;

/// <summary>Explains the marks on villagers and places to work, each as it is seen there: those that the present map knows.</summary>
public sealed class UISurvivorStatusDes : UIView
{
    const float Column = 462, Gap = 14, Edge = 8, Scene = 362, High = Scene + 142;
    /// <summary>How much larger people are than in the village, and the pictures of the places where they are seen.</summary>
    const float Near = 1.9f, Place = 1.18f;
    /// <summary>The same below a sign, which needs room and is what it is all about.</summary>
    const float Signed = 1.52f, Large = 1.45f;
    /// <summary>From the lower edge of a picture to the feet, and from there to the head of who stands or lies there.</summary>
    const float Feet = 16, Standing = 112, Sunk = 114;

    readonly Dictionary<PickerState, SceneObject> _statusDesDic = [];

    public static void Open() => GameScene.Instance?.Show<UISurvivorStatusDes>();

    [Template("Views/UISurvivorStatusDes")]
    static SceneObject Build()
    {
        var view = new UISurvivorStatusDes();
        view.Explain(PickerState.Working, "Stage/Woods", -60, Act("Woodpile", 130, 60), Act("Block", 74), Somebody(0, "BoCui", -64),
            Progress().At(Align.LowerCenter, -64, Feet + Near * Standing + 26));
        view.Explain(PickerState.Unassigned, "Kit/Sky_Work", -40, Act("Cauldron", 96), WorkerRows.Vacant(out _).Size(184, 257).At(Align.LowerCenter, -96, Feet - 8));
        view.Explain(PickerState.Locked, "Stage/Joinery", -20, Ui.Still("CommonIcon/Worker_Lock").Size(240, 240).At(Align.LowerCenter, 40, Feet));
        view.Explain(PickerState.CantWork, "Stage/Joinery", -250, Act("Missing", 94), Somebody(1, "Stuck", -104, near: Signed), Sign("Material/Wood", Standing, -104));
        view.Explain(PickerState.Exhausted, "Kit/Sky_Eat", 60, Act("Sacks", -92, 14), Act("Spilt", 132, 44), Somebody(3, "Slump", -4, near: Signed),
            Act("Dizzy", -52, 146), Sign($"Emoji/{UIActor.Sick}", Sunk, -52));
        view.Explain(PickerState.Hungry, "Stage/Kitchen", -342, Somebody(4, "Starve", -84, near: Signed), Sign($"Emoji/{StatType.Hungry}", Standing, -84));
        view.Explain(PickerState.Rest, "Stage/Kitchen_Night", 250,
            Ui.Still("Kit/Bed").Size(210, 190).At(Align.LowerCenter, 98, Feet), Ui.Still("Kit/Blanket").Size(222, 112).At(Align.LowerCenter, 98, Feet - 12),
            Somebody(5, "Doze", -112, near: Signed), Sign($"Emoji/{StatType.Physical}", Standing, -112));
        var shelves = new ShelfLayout { Column = Column, Spacing = Gap, Align = Align.UpperCenter };
        var popup = Kit.Popup(view, "PickerState/Title", 2 * Column + Gap + 72, 0, Ui.Box("Cards", shelves, new SizeFitter { Height = Fit.Preferred })
            .Stretch(Align.UpperCenter, 100).With([.. view._statusDesDic.Values]));
        view._content.Find("Window")!.With(new AroundShelves(shelves, 72, 144, upright: 2));
        return popup;
    }

    /// <param name="place">Where he is seen, and how far that picture lies aside.</param>
    void Explain(PickerState state, string place, float aside, params ReadOnlySpan<SceneObject> seen) => _statusDesDic[state] = Ui.Picture("Kit/Well", $"{state}").Size(Column, High).Room().With(
        Vignette.Framed(Column - 2 * Edge, Scene,
            [Ui.Still(place, "Place").At(Align.LowerCenter, aside).Set<SceneObject>(static land => land.Transform.LocalScale = new(Place, Place, 1)), .. seen])
            .At(Align.UpperCenter, 0, -Edge),
        Ui.Term($"PickerState/{state}", 44, ink: true).Set<Label>(static text => text.MinSize = 28).At(Align.UpperCenter, 0, -Scene - 10).Size(Column - 36, 52),
        Ui.Term($"PickerState/{state}Desc", 33, ink: true).Set<Label>(static text => (text.Vertical, text.Wrap, text.MinSize) = (TextVertical.Top, true, 26))
            .At(Align.UpperCenter, 0, -Scene - 58).Size(Column - 36, 78));

    static SceneObject Somebody(int who, string does, float x, float y = Feet, float near = Near) => Vignette.Villager(Kit.Visitor(who), does, -near, 0).At(Align.LowerCenter, x, y);

    /// <summary>What he has to do with.</summary>
    static SceneObject Act(string thing, float x, float higher = 0) => Ui.Still($"Act/{thing}").At(Align.LowerCenter, x, Feet - 16 + higher);

    /// <summary>The words stand below the picture.</summary>
    static SceneObject Sign(string picture, float height, float x = 0) =>
        HeadSign.Explained(picture).Set<SceneObject>(static sign => sign.Transform.LocalScale = new(Large, Large, 1)).At(Align.LowerCenter, x, Feet + Signed * height);

    /// <summary>Above whoever works it says how far he is.</summary>
    static SceneObject Progress() => Ui.Picture("Kit/Bar_World").Size(156, 40).With(Ui.Picture("ProgressBar/Bar_Smile").Size(92, 26).At(Align.MiddleLeft, 7));

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var (state, row) in _statusDesDic) row.Active = DataManager.Base.Map.Data.ResidentsStatus.Contains(state);
    }
}
