namespace Brindlemoor.Game;

/// <summary>Keeps stored lists as long as the tables they follow.</summary>
static class SaveLists
{
    /// <summary>Adds new items until there are so many; true when any were missing.</summary>
    public static bool FillTo<T>(this List<T> list, int count) where T : new() => list.FillTo(count, _ => new T());

    public static bool FillTo<T>(this List<T> list, int count, Func<int, T> make)
    {
        if (list.Count >= count) return false;
        while (list.Count < count) list.Add(make(list.Count));
        return true;
    }
}
