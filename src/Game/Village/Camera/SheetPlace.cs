namespace Brindlemoor.Game;

/// <summary>Where the sheet of a building lies: on the right of a wide window, else at the foot of the picture. The rest of the picture is the building's.</summary>
static class SheetPlace
{
    /// <summary>How much larger it is on the right, and how far from the edge.</summary>
    internal const float Scale = 1.25f, Margin = 36;
    /// <summary>Every sheet hangs as high as the one that holds most, so that its cross is where the last one had it.</summary>
    internal static float Highest => IsAside ? 1190 : Upright;
    const float Upright = 1121;
    /// <summary>What an upright window has below the tallest; a sheet with a row less leaves room for the next task.</summary>
    internal const float Below = 62;
    /// <summary>Down to there reach the counters, and so high is above the sheet whoever leads the building; in the first village nobody does.</summary>
    const float Counters = 170, Leader = 104;

    static readonly RunStatic<Func<bool>?> Task = new();

    /// <summary>Asked whether a task that is done says so itself, in sight beside the sheet.</summary>
    internal static Func<bool>? AsksTask { set => Task.Value = value; }

    /// <summary>Nobody else has to say that a task is done.</summary>
    internal static bool IsTaskBeside => Task.Value?.Invoke() == true;

    internal static bool IsAside => WidePage.IsWide;

    /// <summary>What it leaves free, in units of the play area.</summary>
    internal static Rect Free
    {
        get
        {
            var (window, area) = (Screen.Window, Painter.Area);
            return IsAside
                ? Rect.Between(window.Min, new(window.Right - Margin - Scale * area.Width, area.Top - Counters))
                : Rect.Between(new(area.X, Below + Upright + (DataManager.Save.Map.Id == 0 ? 0 : Leader)), new(area.Right, area.Top - Counters));
        }
    }
}
