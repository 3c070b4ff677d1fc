using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>The whole picture, as the player sees it.</summary>
public static class Screen
{
    static readonly Action<Painter> Lights = Light.DrawAll;
    static readonly RunStatic<Rect> Shown = new(() => Painter.Area);
    static readonly RunStatic<Event> Changed = new(() => new Event());
    static readonly RunStatic<Action<Painter>?> Beside = new();
    static readonly RunStatic<bool> Held = new();

    /// <summary>All that the player's window shows, in units of the play area, which lies in it whole.</summary>
    public static Rect Window
    {
        get => Shown.Value;
        set
        {
            if (value == Shown.Value) return;
            Shown.Value = value;
            WindowChanged.Raise();
        }
    }

    public static Event WindowChanged => Changed.Value;

    /// <summary>Draws what the window has beside a world that keeps to the play area.</summary>
    public static Action<Painter>? Surroundings
    {
        get => Beside.Value;
        set => Beside.Value = value;
    }

    /// <summary>The window keeps its last picture, as there is nothing to see yet.</summary>
    public static bool IsHeld
    {
        get => Held.Value;
        set => Held.Value = value;
    }

    /// <summary>Where the world can be seen.</summary>
    public static Rect World => Camera.Main is { FillsWindow: true } ? Window : Painter.Area;

    /// <summary>Draws the world as the main camera sees it, the light on it, the labels and the interface.</summary>
    public static void Draw(Painter painter)
    {
        var seen = Camera.Main is { FillsWindow: true } ? painter.Window : Painter.Area;
        painter.Restore(Matrix3x2.Identity, painter.Window);
        if (seen != painter.Window) Surroundings?.Invoke(painter);
        painter.Fill(seen, Camera.Main?.Background ?? Color.Black);
        DrawList.Shared.Draw(painter, Camera.MainView, seen, Lights);
    }

    /// <summary>Puts what a player would see now into a PNG file; no window is needed. The play area gets that many pixels.</summary>
    public static void Save(string path, int width = (int)Painter.Width)
    {
        using var painter = new SkiaPainter(width, Window);
        Draw(painter);
        painter.Save(path);
    }
}
