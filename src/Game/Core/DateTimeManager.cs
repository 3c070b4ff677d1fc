namespace Brindlemoor.Game;

/// <summary>The game's only clock. It is right also when the player turns the machine's.</summary>
public static class DateTimeManager
{
    public static DateTime NowUtc => Clock.UtcNow;
    public static DateTime Now => Clock.UtcNow.ToLocalTime();
}
