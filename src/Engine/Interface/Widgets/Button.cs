namespace Brindlemoor.Engine;

/// <summary>Does something when a finger that pressed it is lifted over it.</summary>
public class Button : Control, IClickable
{
    /// <summary>What it does; more can be added.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Enter clicks it while it lies on top, as the main answer of a window.</summary>
    public bool IsDefault { get; set; }

    public virtual void OnClick(Pointer pointer)
    {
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
