namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class RoadTests
{
    /// <summary>From there nobody moves on, so its lamp burns while he is still there.</summary>
    [Fact]
    public void The_last_village_s_lamp_burns_when_all_is_done_there()
    {
        using var village = new Village(map: 3);
        (UIMapProgressItem Here, UIMapProgressItem Behind) Look()
        {
            GameScene.Instance!.ShowAgain<UIMapProgress>();
            village.Run.Run(2);
            var rows = Scenes.FindAll<UIMapProgressItem>().Where(static row => row.Object.IsActive).ToDictionary(static row => row.MapIndex);
            return (rows[3], rows[2]);
        }
        var (here, behind) = Look();
        Assert.NotEqual(behind._lamp.Sprite, here._lamp.Sprite);
        foreach (var task in Village.Save.Mission.List) task.Received();
        Village.Save.Mission.ForceFix();
        _ = Village.Save.Mission.Top;
        (here, behind) = Look();
        Assert.Equal((behind._lamp.Sprite, behind._txtHead.Text, true), (here._lamp.Sprite, here._txtHead.Text, here._objWay.Active));
        Village.Save.MapNormal.ReceivedRewardEndMap();
        (here, _) = Look();
        Assert.False(here._objWay.Active);
        Assert.Empty(village.Run.Errors);
    }
}
