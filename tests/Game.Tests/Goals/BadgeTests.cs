namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class BadgeTests
{
    static bool IsLit(Badge kind)
    {
        var badge = Scenes.FindAll<UIBadge>().First(badge => badge.Object.IsActive && badge.Kind == kind);
        Assert.Equal(badge.HasNoti(), badge.content!.Active);
        return badge.IsNoti;
    }

    [Fact]
    public void A_dot_lights_up_when_something_waits_and_goes_out_once_it_was_taken()
    {
        using var village = new Village();
        Assert.True(IsLit(Badges.Missions));
        var next = village.Run.Find<UIMissionItemNext>()!;
        while (next.MissionSave.State == MissionState.Complete) next.Claim();
        Assert.False(IsLit(Badges.Missions));
    }
}
