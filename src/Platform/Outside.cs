using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>One thing that the game told a service of the outside world.</summary>
public sealed record Told(string Service, string What, IReadOnlyList<(string Name, object? Value)> Details)
{
    public object? this[string name] => Details.FirstOrDefault(detail => detail.Name == name).Value;
}

/// <summary>
/// Services that a desktop doesn't have: counting what players do and where they come from, crash reports, a support desk,
/// reviews in a store, reminders while the game is closed. The game tells them all the same, and nobody listens but tests.
/// </summary>
public static class Outside
{
    public static RunStatic<Action<Told>?> Recorder { get; } = new();

    /// <summary>Who would have to gather first what he tells asks before.</summary>
    public static bool IsHeard => Recorder.Value is not null;

    public static void Tell(string service, string what, params ReadOnlySpan<(string Name, object? Value)> details)
    {
        if (Recorder.Value is { } recorder) recorder(new Told(service, what, details.ToArray()));
    }
}
