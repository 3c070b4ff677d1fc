namespace Brindlemoor.Game;

/// <summary>
/// Lets one dot shine at a time on one side of the village: that of the first button with something to tell, and before it one whose
/// minutes count. Once it has gone out, the next one has its turn.
/// </summary>
sealed class OneDot(UIButtonItem[] buttons) : MonoEntity
{
    readonly (UIButtonItem Button, UIBadge Dot, Image Light)[] _dots =
        [.. from button in buttons let dot = button.Object.Get<UIBadge>() where dot is not null select (button, dot, dot.content!.Get<Image>()!)];

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (button, dot, _) in _dots)
        {
            button.EventShow += _ => Choose();
            dot.OnChange += _ => Choose();
        }
        Choose();
    }

    void Choose()
    {
        // What one look puts out would else wait behind what goes on for hours.
        var chosen = Find(static dot => dot.Kind.Stays || dot.Kind.Insists?.Invoke() == true) ?? Find(static dot => dot.Kind.LookedAt is not null) ?? Find(static _ => true);
        foreach (var (_, dot, light) in _dots) light.Enabled = dot == chosen;
    }

    UIBadge? Find(Predicate<UIBadge> isMeant)
    {
        foreach (var (button, dot, _) in _dots)
            if (button.IsShow != false && dot.IsNoti && isMeant(dot)) return dot;
        return null;
    }
}
