namespace Brindlemoor.Game;

/// <summary>A hand with a line that shows the player something for a moment. What another one shows meanwhile stays.</summary>
sealed class PassingHint(int lesson)
{
    const float Seconds = 3.5f;

    readonly string _line = $"Do_{lesson}_1";
    readonly InvokeKey _end = new();

    public bool IsShown => _end.IsRunning;

    public void Show(SceneObject target)
    {
        Manager.UI?.ShowSuggest(_line).ShowHand(target, default);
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
        if (Manager.UI is { } overlay && overlay.IsSaid(_line)) overlay.Clear();
    }
}
