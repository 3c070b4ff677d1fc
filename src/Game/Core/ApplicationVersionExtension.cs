namespace Brindlemoor.Game;

/// <summary>Compares versions such as 1.10.2.</summary>
public static class ApplicationVersionExtension
{
    /// <summary>The parts as numbers; one that is no number counts as 0.</summary>
    public static List<int> ToAppVersion(this string content) => [.. content.Split('.').Select(part => int.TryParse(part, out var number) ? number : 0)];

    /// <summary>0 for equal texts, -1 when the first is older, else 1.</summary>
    public static int AppVersionCompare(string me, string target)
    {
        if (me == target) return 0;
        foreach (var (mine, other) in me.ToAppVersion().Zip(target.ToAppVersion()))
            if (mine != other) return mine < other ? -1 : 1;
        return 1;
    }
}
