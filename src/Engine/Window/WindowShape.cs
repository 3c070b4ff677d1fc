namespace Brindlemoor.Engine;

/// <summary>How large the window is, in points, when it doesn't fill the screen; and whether it does, with or without the desk's own bars.</summary>
internal readonly record struct WindowShape(int Width, int Height, bool IsMaximised = false, bool IsFullScreen = false)
{
    public const int LeastWidth = 270, LeastHeight = 480;
    const string WidthEntry = "Window/Width", HeightEntry = "Window/Height", MaximisedEntry = "Window/Maximised", FullScreenEntry = "Window/FullScreen";

    /// <summary>As the player left it, as far as this screen has room. The first time it is wide, with a margin of the desk around it.</summary>
    public static WindowShape Opening(int freeWidth, int freeHeight)
    {
        var (kept, height) = (Preferences.Shared, freeHeight * 9 / 10);
        return new(Math.Max(LeastWidth, Math.Min(freeWidth, kept.GetInt(WidthEntry, Math.Min(freeWidth * 9 / 10, height * 16 / 9)))),
            Math.Max(LeastHeight, Math.Min(freeHeight, kept.GetInt(HeightEntry, height))), kept.GetInt(MaximisedEntry) != 0, kept.GetInt(FullScreenEntry) != 0);
    }

    /// <summary>A window that fills the screen keeps the size to which it goes back.</summary>
    public void Remember()
    {
        Preferences.Shared.SetInt(MaximisedEntry, IsMaximised ? 1 : 0);
        Preferences.Shared.SetInt(FullScreenEntry, IsFullScreen ? 1 : 0);
        if (IsMaximised || IsFullScreen) return;
        Preferences.Shared.SetInt(WidthEntry, Width);
        Preferences.Shared.SetInt(HeightEntry, Height);
    }
}
