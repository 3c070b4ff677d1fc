namespace Brindlemoor.Game.Tests;

/// <summary>Nobody is trapped by a lesson that is cut short in any of its steps.</summary>
[Collection("Game")]
public sealed class LessonCutTests
{
    [Theory]
    [MemberData(nameof(LessonTrap.Roads), true, MemberType = typeof(LessonTrap))]
    public void Who_is_torn_away_comes_through(string road, Mishap mishap) => LessonTrap.Spring(road, mishap);
}
