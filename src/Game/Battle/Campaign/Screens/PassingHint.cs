namespace Brindlemoor.Game;

/// <summary>A hand with a line that shows the player something for a moment. What another one shows meanwhile stays.</summary>
/// <param name="line">The name of its text.</param>
sealed class PassingHint(string line)
{
    const float Seconds = 3.5f;

    readonly InvokeKey _end = new();

    public PassingHint(int lesson) : this($"Do_{lesson}_1") { }

    public bool IsShown => _end.IsRunning;

    public void Show(SceneObject target)
    {
        Manager.UI?.ShowSuggest(line).ShowHand(target, default);
        _end.Register(Clear, Seconds, Segment.RealtimeUpdate);
    }

    public void End()
    {
        if (!IsShown) return;
        _end.UnRegister();
        Clear();
    }

    void Clear()
    {
        if (Manager.UI is { } overlay && overlay.IsSaid(line)) overlay.Clear();
    }
}
