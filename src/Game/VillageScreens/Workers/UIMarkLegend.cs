/*
 * Explains head marks in a row with one entry per known mark, each naming its wearers. Build
 * creates the entries and must run before Show, which refills and hides them by the same index as
 * Marks.
 */
namespace Brindlemoor.Game;

/// <summary>Says what the marks on the heads above mean, and who wears them. The hourglass is explained by the counters.</summary>
public sealed class UIMarkLegend : MonoEntity
{
    internal const float Height = 46;

    /// <summary>
    /// Mark is both the icon's name and the key compared with an actor's mark; State only picks the
    /// translated word.
    /// </summary>
    static readonly (string Mark, PickerState State)[] Marks =
        [("Physical", PickerState.Rest), ("Hungry", PickerState.Hungry), ("Sick", PickerState.Exhausted)];

    const int Most = 3;

    SceneObject[] _words = [];
    Label[] _who = [];

    public static SceneObject Build(out UIMarkLegend legend)
    {
        // The array must exist first, as each Keep below writes its label into it.
        var made = legend = new() { _who = new Label[Marks.Length] };
        made._words = [.. Marks.Select((mark, i) => Ui.Row(8, PanelParts.Icon("CommonIcon/" + mark.Mark, 40), Ui.Text("", 30, ink: true).Keep(out made._who[i])))];
        return new SceneObject("Marks").Size(WorkerRows.Width, Height).With(new LayoutElement { PreferredHeight = Height }, made).With(Ui.Row(34, made._words).At(Align.MiddleCenter));
    }

    internal static bool IsNeeded(IEnumerable<UIPickWorkerManagement> places) => places.SelectMany(static place => place.Actors)
        .Any(static actor => Array.Exists(Marks, known => known.Mark == actor.Mark));

    public void Show(IEnumerable<UIPickWorkerManagement> places)
    {
        // Names come from the labels' text, so the actors must be filled in beforehand. A mark
        // nobody wears yields an empty group.
        var worn = places.SelectMany(static place => place.Actors).ToLookup(static actor => actor.Mark, static actor => actor._txtName.Text);
        foreach (var (i, (mark, state)) in Marks.Index())
        {
            string[] names = [.. worn[mark]];
            _words[i].Active = names.Length > 0;
            // Five wearers A to E give "A, B, C +2"; three give no suffix.
            _who[i].Text = $"{Localisation.Get($"PickerState/{state}")}: {string.Join(", ", names.Take(Most))}{(names.Length > Most ? $" +{names.Length - Most}" : "")}";
        }
        Object.Active = Array.Exists(_words, static word => word.Active);
    }
}
