namespace Brindlemoor.Engine.Tests.Drawing;

static class TestWindow
{
    /// <summary>None on a machine without a graphics driver, where there is nothing to test.</summary>
    public static GameWindow? Open(int width = 540, int height = 960)
    {
        try
        {
            return new GameWindow("Test", (width, height));
        }
        catch (NoScreenException)
        {
            return null;
        }
    }
}
