namespace Brindlemoor.Game;

/// <summary>Says in a word what the marks on the heads above mean, as long as somebody wears one. The hourglass is explained by the counters.</summary>
public sealed class UIMarkLegend : MonoEntity
{
    internal const float Height = 46;

    static readonly (string Mark, PickerState State)[] Marks =
        [("Physical", PickerState.Rest), ("Hungry", PickerState.Hungry), ("Sick", PickerState.Exhausted)];

    SceneObject[] _words = [];

    public static SceneObject Build(out UIMarkLegend legend)
    {
        var made = legend = new() { _words = [.. Marks.Select(static mark => Ui.Row(8, PanelParts.Icon("CommonIcon/" + mark.Mark, 40), Ui.Term($"PickerState/{mark.State}", 28, ink: true)))] };
        return new SceneObject("Marks").Size(WorkerRows.Width, Height).With(new LayoutElement { PreferredHeight = Height }, made).With(Ui.Row(34, made._words).At(Align.MiddleCenter));
    }

    static IEnumerable<string> Worn(IEnumerable<UIPickWorkerManagement> places) => places.SelectMany(static place => place.Actors).Select(static actor => actor.Mark);

    internal static bool IsNeeded(IEnumerable<UIPickWorkerManagement> places) => Worn(places).Any(static mark => Array.Exists(Marks, known => known.Mark == mark));

    public void Show(IEnumerable<UIPickWorkerManagement> places)
    {
        var worn = Worn(places).ToHashSet();
        for (var i = 0; i < Marks.Length; i++) _words[i].Active = worn.Contains(Marks[i].Mark);
        Object.Active = Array.Exists(_words, static word => word.Active);
    }
}
