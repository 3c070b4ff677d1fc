using Brindlemoor.Game;

/// <summary>Explains the marks on villagers and places to work: those that the present map knows.</summary>
public sealed class UISurvivorStatusDes : UIView
{
    const float Width = 860, Height = 1010, Line = 124;

    static readonly (PickerState State, string Icon)[] States =
    [
        (PickerState.Working, "Worker_On"), (PickerState.Unassigned, "Worker_Off"), (PickerState.Locked, "Worker_Lock"), (PickerState.CantWork, "StopWorking"), (PickerState.Exhausted, "Sick"),
        (PickerState.Hungry, "Hungry"), (PickerState.Rest, "Physical"),
    ];

    readonly Dictionary<PickerState, SceneObject> _statusDesDic = [];

    public static void Open() => GameScene.Instance?.Show<UISurvivorStatusDes>();

    [Template("Views/UISurvivorStatusDes")]
    static SceneObject Build()
    {
        var view = new UISurvivorStatusDes();
        var rows = Ui.Column(12);
        foreach (var (state, icon) in States)
            rows.With(view._statusDesDic[state] = Kit.Line(Ui.Picture("CommonIcon/" + icon), Ui.Term($"PickerState/{state}", 34, ink: true), Ui.Term($"PickerState/{state}Desc", 27, ink: true), height: Line).Size(Width - 72, Line));
        return Kit.Popup(view, "PickerState/Title", Width, Height, Ui.Scroll(rows).Fill());
    }

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var (state, row) in _statusDesDic) row.Active = DataManager.Base.Map.Data.ResidentsStatus.Contains(state);
    }
}
