namespace Brindlemoor.Game;

/// <summary>Says why the game can't be played, in place of a village without houses.</summary>
static class FatalScreen
{
    const int MostFaults = 5;
    static readonly RunStatic<string> Reason = new(() => "");
    static readonly RunStatic<string> Why = new(() => "Des Fatal");

    /// <summary>Nothing is wrong with the game itself: its saves are open elsewhere, or can't be reached.</summary>
    public static void ShowLocked(string reason)
    {
        Why.Value = "Fatal/Locked";
        Show([reason]);
    }

    public static void Show(IReadOnlyList<string> faults)
    {
        Reason.Value = string.Join("\n", faults.Take(MostFaults)) + (faults.Count > MostFaults ? "\n..." : "");
        Scenes.Load("Fatal");
    }

    [Scene("Fatal")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Camera") { Components = { new Camera { Background = Color.Hex("#23264A") } } },
        Ui.Box("Interface", new Canvas()).With(Ui.Window("Fatal", 940, 900, color: "Red").At(Align.MiddleCenter).With(
            Ui.Term(Why.Value, 36, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperCenter, 0, -120).Size(840, 220),
            Ui.Picture("Kit/Well").At(Align.UpperCenter, 0, -360).Size(840, 360).With(
                Ui.Text(Reason.Value, 28, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 16)).Fill(24, 20, 24, 20)),
            Ui.Button("Red", "Close Game", GameLoop.Current.AskToQuit, 320).At(Align.LowerCenter, 0, 40))),
    ];
}
