namespace Brindlemoor.Engine;

/// <summary>Fades or locks everything below its object at once.</summary>
public sealed class CanvasGroup : Component, IFaded
{
    bool _interactable = true;

    public float Alpha { get; set; } = 1;
    /// <summary>When off, taps go through to what lies behind.</summary>
    public bool BlocksTaps { get; set; } = true;
    /// <summary>When off, buttons below look and act as if they were switched off.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value) return;
            _interactable = value;
            RefreshControls();
        }
    }

    /// <summary>Groups further up have no say here.</summary>
    public bool IgnoresParents { get; set; }

    protected internal override bool NeedsRect => true;

    protected internal override void OnEnabled()
    {
        Object.Rect.Opacity = this;
        Canvas.ContentChanged(Object.Rect);
        if (!_interactable) RefreshControls();
    }

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(Object.Rect.Opacity, this)) Object.Rect.Opacity = null;
        Canvas.ContentChanged(Object.Rect);
        if (!_interactable) RefreshControls();
    }

    void RefreshControls()
    {
        if (!IsCreated) return;
        foreach (var control in GetAllInChildren<Control>()) control.Refresh();
    }

    /// <summary>Whether all groups from this rectangle upwards let widgets act.</summary>
    internal static bool Allows(RectTransform? at)
    {
        for (; at is not null; at = at.Parent as RectTransform)
        {
            if (at.Opacity is not { } group) continue;
            if (!group.Interactable) return false;
            if (group.IgnoresParents) return true;
        }
        return true;
    }

    /// <summary>What the groups above a canvas of its own make of it.</summary>
    internal static (float Alpha, bool BlocksTaps) Above(RectTransform? at)
    {
        var (alpha, blocks) = (1f, true);
        for (; at is not null; at = at.Parent as RectTransform)
        {
            if (at.Curtain is { IsDown: true }) alpha = 0;
            if (at.Opacity is not { } group) continue;
            alpha *= group.Alpha;
            blocks &= group.BlocksTaps;
            if (group.IgnoresParents) break;
        }
        return (alpha, blocks);
    }
}

/// <summary>Shows what lies below its object only inside the object's rectangle.</summary>
public sealed class Mask : Component
{
    /// <summary>How far inside the rectangle the edge lies; less than 0: outside.</summary>
    public Edges Padding { get; set; }

    internal Rect Area
    {
        get
        {
            var rect = Object.Rect.Rect;
            return new Rect(rect.X + Padding.Left, rect.Y + Padding.Bottom, Math.Max(0, rect.Width - Padding.Left - Padding.Right), Math.Max(0, rect.Height - Padding.Top - Padding.Bottom));
        }
    }

    protected internal override bool NeedsRect => true;
    protected internal override void OnEnabled() => Canvas.ContentChanged(Object.Rect);
    protected internal override void OnDisabled() => Canvas.ContentChanged(Object.Rect);
}
