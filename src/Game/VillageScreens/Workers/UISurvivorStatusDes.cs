using Brindlemoor.Game;

/// <summary>Explains the marks on villagers and places to work: those that the present map knows.</summary>
public sealed class UISurvivorStatusDes : UIView
{
    const float Width = 1000, Frame = 84 + 24 + 36, Line = 150, Gap = 12, Scene = 280, Left = Scene + 32;

    /// <summary>What somebody who wears the sign does; nobody does at a place that is empty.</summary>
    static readonly (PickerState State, string Icon, string? Does)[] States =
    [
        (PickerState.Working, "", "Hammer"), (PickerState.Unassigned, "Worker_Off", null), (PickerState.Locked, "Worker_Lock", null), (PickerState.CantWork, "StopWorking", "Look"), (PickerState.Exhausted, "Sick", "Faint"),
        (PickerState.Hungry, "Hungry", "Huddle"), (PickerState.Rest, "Physical", "Tired"),
    ];

    readonly Dictionary<PickerState, SceneObject> _statusDesDic = [];

    public static void Open() => GameScene.Instance?.Show<UISurvivorStatusDes>();

    [Template("Views/UISurvivorStatusDes")]
    static SceneObject Build()
    {
        var view = new UISurvivorStatusDes();
        var rows = Ui.Column(Gap);
        foreach (var (i, (state, icon, does)) in States.Index())
            rows.With(view._statusDesDic[state] = Ui.Picture("Kit/Well", "Line").Size(Width - 72, Line).Room().With(
                Vignette.Outside("Work", Scene, Line - 16, does is null ? Sign(icon, 112).At(Align.MiddleCenter) : Wearer(i, icon, does)).At(Align.MiddleLeft, 8),
                Ui.Term($"PickerState/{state}", 38, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Bottom, 24)).Fill(Left, Line / 2, 20, 12),
                Ui.Term($"PickerState/{state}Desc", 30, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Top, 26)).Fill(Left, 12, 20, Line / 2 + 4)));
        return Kit.Popup(view, "PickerState/Title", Width, Frame, Ui.Scroll(rows).Fill());
    }

    static SceneObject Wearer(int who, string icon, string does)
    {
        var villager = Vignette.Villager(Kit.Visitor(who), does, -0.82f, icon == "" ? 0 : -62);
        villager.Rect.AnchoredPosition = villager.Rect.AnchoredPosition with { Y = 16 };
        return Ui.Box("Wearer").With(villager).With(icon == "" ? [] : [Sign(icon, 108).At(Align.MiddleRight, -20)]);
    }

    static SceneObject Sign(string icon, float size) => Ui.Still("CommonIcon/" + icon, "Sign").Size(size, size);

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var (state, row) in _statusDesDic) row.Active = DataManager.Base.Map.Data.ResidentsStatus.Contains(state);
        _content.Find("Window")!.Size(Width, Frame + _statusDesDic.Values.Count(static row => row.Active) * (Line + Gap) - Gap);
    }
}
