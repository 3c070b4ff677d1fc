namespace Brindlemoor.Game.Tests;

/// <summary>Nobody is trapped by a lesson, whatever he does or whatever befalls him in any of its steps.</summary>
[Collection("Game")]
public sealed class LessonTrapTests
{
    public static IEnumerable<object[]> Roads => LessonRoad.All.SelectMany(static road => Enum.GetValues<Mishap>().Select(mishap => new object[] { road.Name, mishap }));

    [Theory]
    [MemberData(nameof(Roads))]
    public void Who_is_taught_comes_through(string road, Mishap mishap)
    {
        using var trap = new LessonTrap(LessonRoad.All.Single(one => one.Name == road), mishap);
        Assert.Equal("", trap.Try());
    }
}
