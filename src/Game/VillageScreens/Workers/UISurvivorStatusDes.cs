using Brindlemoor.Game;

/// <summary>Explains the marks on villagers and places to work, each as it is seen there: those that the present map knows.</summary>
public sealed class UISurvivorStatusDes : UIView
{
    const float Column = 830, High = 262, Gap = 14, Scene = 350, Left = Scene + 34;
    /// <summary>From the lower edge of a picture to the feet, and to the head of who stands, sits or lies there.</summary>
    const float Feet = 22, Standing = 136, Sitting = 126, Lying = 98;

    readonly Dictionary<PickerState, SceneObject> _statusDesDic = [];

    public static void Open() => GameScene.Instance?.Show<UISurvivorStatusDes>();

    [Template("Views/UISurvivorStatusDes")]
    static SceneObject Build()
    {
        var view = new UISurvivorStatusDes();
        view.Explain(PickerState.Working, Somebody(0, "Hammer"));
        view.Explain(PickerState.Unassigned, WorkerRows.Vacant(out _).At(Align.LowerCenter, 0, Feet));
        view.Explain(PickerState.Locked, Ui.Still("CommonIcon/Worker_Lock").Size(130, 130).At(Align.LowerCenter, 0, Feet));
        view.Explain(PickerState.CantWork, Somebody(1, "Look"), Ui.Still("Kit/Speech", "Lacks").Size(92, 88)
            .With(PanelParts.Icon("Material/Wood", 62).At(Align.MiddleCenter, 0, 3)).At(Align.LowerCenter, 84, Standing - 14));
        view.Explain(PickerState.Exhausted, Somebody(3, "Faint"), Sign(UIActor.Sick, Lying));
        view.Explain(PickerState.Hungry, Somebody(4, "Huddle"), Sign(nameof(StatType.Hungry), Sitting));
        view.Explain(PickerState.Rest, Somebody(5, "Tired"), Sign(nameof(StatType.Physical), Standing));
        var shelves = new ShelfLayout { Column = Column, Spacing = Gap, Align = Align.UpperCenter };
        var popup = Kit.Popup(view, "PickerState/Title", Column + 72, 0, Ui.Box("Cards", shelves, new SizeFitter { Height = Fit.Preferred })
            .Stretch(Align.UpperCenter, 100).With([.. view._statusDesDic.Values]));
        view._content.Find("Window")!.With(new AroundShelves(shelves, 72, 144));
        return popup;
    }

    void Explain(PickerState state, params ReadOnlySpan<SceneObject> seen) => _statusDesDic[state] = Ui.Picture("Kit/Well", $"{state}").Size(Column, High).Room().With(
        Vignette.Outside("Work", Scene, High - 16, seen).At(Align.MiddleLeft, 8),
        Ui.Term($"PickerState/{state}", 46, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Bottom, 28))
            .Fill(Left, High / 2 + 12, 20, 20),
        Ui.Term($"PickerState/{state}Desc", 36, ink: true)
            .Set<Label>(static text => (text.Align, text.Vertical, text.Wrap, text.MinSize) = (TextAlign.Start, TextVertical.Top, true, 28))
            .Fill(Left, 16, 20, High / 2 - 6));

    static SceneObject Somebody(int who, string does) => Vignette.Villager(Kit.Visitor(who), does, -0.92f, 0).At(Align.LowerCenter, 0, Feet);

    static SceneObject Sign(string trouble, float height) => HeadSign.Explained(trouble, 0.92f).At(Align.LowerCenter, 0, height);

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var (state, row) in _statusDesDic) row.Active = DataManager.Base.Map.Data.ResidentsStatus.Contains(state);
    }
}
