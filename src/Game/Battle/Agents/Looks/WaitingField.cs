namespace Brindlemoor.Game.Battle;

/// <summary>
/// Until they fight, a wide window shows both sides from nearer and lets them face each other across its whole width. Only the
/// pictures do: everybody stands where he does in any window, so that the same fight goes the same way.
/// </summary>
static class WaitingField
{
    /// <summary>Half the height that is seen, and where its middle lies, so that all stand between the bars.</summary>
    public const float Size = 7, Middle = 2.3f;
    /// <summary>How much of the width the outermost leave between them, and where they stand on the road.</summary>
    const float Share = 0.64f, Outermost = 4.9f, Widest = 2;
    /// <summary>Their rows stand nearer to one another, as seen from this one.</summary>
    const float Depth = 0.62f, Row = 3.55f;
    /// <summary>Each row stands farther out than the one before it, or those behind would be hidden. It begins that far from the middle of the field.</summary>
    const float Slant = 0.27f, Beside = 2;
    /// <summary>Whoever stands there stays where he is, so that there is room between both sides.</summary>
    const float Unmoved = -1.2f;

    static float Wide => Math.Clamp(Size * Screen.Window.Width / Screen.Window.Height * Share / Outermost, 1, Widest);

    /// <summary>Where one sees who stands there.</summary>
    public static Vector2 Seen(Vector2 place) => !WidePage.IsWide ? place
        : new(place.X * Wide + StepOut(place.Y) * Math.Clamp(place.X / Beside, -1, 1), place.Y * Depth + Row * (1 - Depth));

    /// <summary>Where he stands who is seen there.</summary>
    public static Vector2 Real(Vector2 seen)
    {
        if (!WidePage.IsWide) return seen;
        var y = (seen.Y - Row * (1 - Depth)) / Depth;
        var (away, far) = (StepOut(y), Math.Abs(seen.X));
        var x = far > Beside * Wide + away ? (far - away) / Wide : far / (Wide + away / Beside);
        return new(MathF.CopySign(x, seen.X), y);
    }

    static float StepOut(float y) => Slant * Wide * (y - Unmoved);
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
