namespace Brindlemoor.Engine;

/// <summary>The whole picture, as the player sees it.</summary>
public static class Screen
{
    static readonly Action<Painter> Lights = Light.DrawAll;

    /// <summary>Draws the world as the main camera sees it, the light on it, the labels and the interface.</summary>
    public static void Draw(Painter painter)
    {
        painter.Fill(new Rect(0, 0, Painter.Width, Painter.Height), Camera.Main?.Background ?? Color.Black);
        DrawList.Shared.Draw(painter, Camera.MainView, Lights);
    }

    /// <summary>Puts what a player would see now into a PNG file; no window is needed.</summary>
    public static void Save(string path, int width = (int)Painter.Width)
    {
        using var painter = new SkiaPainter(width);
        Draw(painter);
        painter.Save(path);
    }
}
