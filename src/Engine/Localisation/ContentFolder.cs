namespace Brindlemoor.Engine;

/// <summary>The folder of texts, fonts and music that lies beside the program.</summary>
public static class ContentFolder
{
    public static string Path(string part) => System.IO.Path.Combine(AppContext.BaseDirectory, "content", part);
}
