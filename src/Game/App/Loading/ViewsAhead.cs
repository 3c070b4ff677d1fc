namespace Brindlemoor.Game;

/// <summary>
/// Makes the windows ready while a loading view covers the game anyway, one at a time: none of them then holds the village up
/// when it opens for the first time.
/// </summary>
sealed class ViewsAhead
{
    const string Folder = "Views/";

    readonly Queue<string> _left = new(Templates.Paths.Where(static path => path.StartsWith(Folder, StringComparison.Ordinal)));

    public void MakeNext()
    {
        // To know what a window is like, its template makes one.
        if (_left.TryDequeue(out var path)) Templates.Find<UIView>(path);
    }
}
