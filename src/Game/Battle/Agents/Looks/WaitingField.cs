namespace Brindlemoor.Game.Battle;

/// <summary>
/// Until they fight, a wide window shows both sides from nearer and lets them face each other across its whole width. Only the
/// pictures do: everybody stands where he does in any window, so that the same fight goes the same way.
/// </summary>
static class WaitingField
{
    /// <summary>Half the height that is seen, and where its middle lies, so that all stand between the bars.</summary>
    public const float Size = 7, Middle = 1.45f;
    /// <summary>How much of the width the outermost leave between them, and where they stand on the road.</summary>
    const float Share = 0.68f, Outermost = 4.9f, Widest = 2.1f;
    /// <summary>Their rows stand nearer to one another, as seen from this one.</summary>
    const float Depth = 0.7f, Row = 3.3f;

    static Vector2 Scale => new(Math.Clamp(Size * Screen.Window.Width / Screen.Window.Height * Share / Outermost, 1, Widest), Depth);

    /// <summary>Where one sees who stands there.</summary>
    public static Vector2 Seen(Vector2 place) => WidePage.IsWide ? place * Scale + new Vector2(0, Row * (1 - Depth)) : place;

    /// <summary>Where he stands who is seen there.</summary>
    public static Vector2 Real(Vector2 seen) => WidePage.IsWide ? (seen - new Vector2(0, Row * (1 - Depth))) / Scale : seen;
}

/// <summary>Shows its object where those are seen who wait at its parent's place.</summary>
sealed class SeenWaiting : MonoEntity
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var place = Transform.Parent!.Position.XY();
        Transform.LocalPosition = (WaitingField.Seen(place) - place).At(0);
    }
}
