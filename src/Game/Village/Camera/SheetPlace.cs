namespace Brindlemoor.Game;

/// <summary>Where the sheet of a building lies: on the right of a wide window, else at the foot of the picture. The rest of the picture is the building's.</summary>
static class SheetPlace
{
    /// <summary>How much larger it is on the right, and how far from the edge.</summary>
    internal const float Scale = 1.25f, Margin = 36;
    /// <summary>There every sheet hangs as high as the one that holds most, so that its cross is where the last one had it.</summary>
    internal const float Tallest = 1190;
    /// <summary>Down to there reach the counters, and up to there the sheet with whoever leads the building.</summary>
    const float Counters = 170, Sheet = 1135;

    internal static bool IsAside => WidePage.IsWide;

    /// <summary>What it leaves free, in units of the play area.</summary>
    internal static Rect Free
    {
        get
        {
            var (window, area) = (Screen.Window, Painter.Area);
            return IsAside ? Rect.Between(window.Min, new(window.Right - Margin - Scale * area.Width, area.Top - Counters)) : Rect.Between(new(area.X, Sheet), new(area.Right, area.Top - Counters));
        }
    }
}
