namespace Brindlemoor.Game;

/// <summary>A scene that can be played: the ware that it praises is its key among the texts.</summary>
sealed record AdScene(string Ware, Action<PuppetShow> Play);

/// <summary>All that the village plays. Somebody wants something, it goes wrong, and there is a turn; each has one short line of at most six words.</summary>
static partial class AdScenes
{
    public static readonly AdScene[] All =
    [
        new("Mitten", Mitten), new("Soup", Soup), new("Bells", Bells), new("Umbrellas", Umbrellas), new("Rope", Rope),
        new("Stones", Stones), new("Maps", Maps), new("Light", Light), new("Hats", Hats), new("Pillows", Pillows),
        new("Gifts", Gifts), new("Music", Music), new("Receipts", Receipts), new("Fireworks", Fireworks), new("Air", Air),
    ];

    /// <summary>So many are still fresh in mind when all have been seen: in one day nobody sees the same again.</summary>
    const int Fresh = 10;

    /// <summary>One that wasn't seen yet. When all were, those come again that were seen longest ago.</summary>
    public static AdScene Draw(List<string> seen)
    {
        if (All.All(scene => seen.Contains(scene.Ware))) seen.RemoveRange(0, seen.Count - Fresh);
        AdScene[] left = [.. All.Where(scene => !seen.Contains(scene.Ware))];
        var next = left[RandomSource.Range(0, left.Length)];
        seen.Add(next.Ware);
        return next;
    }
}
