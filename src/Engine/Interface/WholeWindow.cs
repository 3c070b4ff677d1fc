namespace Brindlemoor.Engine;

/// <summary>
/// What lies at and below its object is seen and tapped beside the play area too: the dark behind a popup, the clouds between two
/// villages, something that flies in from the land.
/// </summary>
public sealed class WholeWindow : Component
{
    /// <summary>The rectangle is as large as the window. Its parent is then as large as the play area.</summary>
    public bool Fills { get; init; } = true;
    /// <summary>It reaches at most so far beyond the play area, so that what stands at its edges keeps in sight of the middle.</summary>
    public float Farthest { get; init; } = float.PositiveInfinity;

    protected internal override bool NeedsRect => true;

    protected internal override void OnEnabled()
    {
        Object.Rect.Whole = this;
        Canvas.ContentChanged(Object.Rect);
        if (!Fills) return;
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(Object.Rect.Whole, this)) Object.Rect.Whole = null;
        Canvas.ContentChanged(Object.Rect);
    }

    void Fit()
    {
        var (window, area) = (Screen.Window, Painter.Area);
        Object.Rect.Fill(Math.Max(window.X, -Farthest), Math.Max(window.Y, -Farthest), Math.Max(area.Right - window.Right, -Farthest), Math.Max(area.Top - window.Top, -Farthest));
    }
}
