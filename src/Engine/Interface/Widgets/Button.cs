namespace Brindlemoor.Engine;

/// <summary>Does something when a finger that pressed it is lifted over it.</summary>
public class Button : Control, IClickable
{
    /// <summary>Seconds for which a button that means something else than before hears no finger: that one was on its way to what stood there.</summary>
    public const double Unread = 0.7;

    double _hearsFrom;

    /// <summary>What it does; more can be added.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Enter clicks it while it lies on top, as the main answer of a window.</summary>
    public bool IsDefault { get; set; }

    /// <summary>From now on a tap here means something else.</summary>
    public void Renew() => _hearsFrom = Time.RealNow + Unread;

    public virtual void OnClick(Pointer pointer)
    {
        if (Time.RealNow < _hearsFrom) return;
        if (IsInteractable) Tapped.Value.Raise(this);
        Click();
    }

    /// <summary>As if the player had tapped it.</summary>
    public void Click()
    {
        if (IsInteractable) Clicked?.Invoke();
    }

    internal static bool ClickDefault()
    {
        foreach (var button in Scenes.FindAll<Button>())
        {
            if (!button.IsDefault || !button.IsInteractable) continue;
            var rect = button.Object.Rect;
            for (var o = Taps.At(rect.ToWorld(rect.Rect.Center)); o is not null; o = o.Parent)
            {
                if (!ReferenceEquals(o, button.Object)) continue;
                button.Click();
                return true;
            }
        }
        return false;
    }
}
