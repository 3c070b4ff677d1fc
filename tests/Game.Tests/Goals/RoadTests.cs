/*
 * Follows the player along the road from one village to the next: the map window with its markers
 * and lamps, the feast in the task list, the farewell window, the villagers who come along, and a
 * raid task for somebody who has won the last raid. Each test opens a village of its own and puts
 * the save straight into the state it needs. Where a window has to follow, the game runs on for a
 * moment before its fields are read.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class RoadTests
{
    [Theory]
    [InlineData(1280, 720, 608, 1080)]
    [InlineData(608, 1080, 1280, 720)]
    public void The_road_turns_with_the_window_but_not_under_the_feet_of_who_moves_on(int width, int height, int otherWidth, int otherHeight)
    {
        using var village = new Village(map: 1);
        static UIMapProgressItem At(int map) => Scenes.FindAll<UIMapProgressItem>().Single(row => row.Object.IsActive && row.MapIndex == map);
        // The vector has length 1, so its X or Y alone comes to 1 when the road runs straight
        // along that axis.
        static Vector3 Onward() => Vector3.Normalize(At(2).Transform.Position - At(1).Transform.Position);
        // The map opens in the other shape first, so the check below sees a road that has turned
        // and not one that was laid out that way from the start.
        Screen.Window = new PlayArea(otherWidth, otherHeight).Window;
        GameScene.Instance!.Show<UIMapProgress>();
        village.Run.Run(2);
        Screen.Window = new PlayArea(width, height).Window;
        village.Run.Run(0.5);
        Assert.Equal(1, width > height ? Onward().X : Onward().Y, 0.01);
        Assert.True(At(1)._objHere.Active);
        village.Run.Press(Key.Back);

        var isThere = false;
        GameScene.Instance.Show<UIMapProgress>((Action)(() => isThere = true));
        village.Run.Run(0.9);
        // The window turns 0.9 seconds after the walk was asked for. The callback must still come
        // within 10 seconds, and the marker must have passed from village 1 to village 2.
        Screen.Window = new PlayArea(otherWidth, otherHeight).Window;
        village.Run.RunUntil(() => isThere, 10);
        Assert.Equal((false, true), (At(1)._objHere.Active, At(2)._objHere.Active));
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>From there nobody moves on, so its lamp burns while he is still there.</summary>
    [Fact]
    public void The_last_village_s_lamp_burns_when_all_is_done_there()
    {
        using var village = new Village(map: 3);
        (UIMapProgressItem Here, UIMapProgressItem Behind) Look()
        {
            // Each look shows the window again and collects its rows anew, so that they reflect
            // what the test has changed in the save since the last look.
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
        // With the tasks done, the lamp here has the same sprite as the one in the village behind,
        // and the way on shows until the end reward is received.
        Assert.Equal((behind._lamp.Sprite, true), (here._lamp.Sprite, here._objWay.Active));
        Village.Save.MapNormal.ReceivedRewardEndMap();
        (here, _) = Look();
        Assert.False(here._objWay.Active);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_village_celebrates_when_all_is_done_there()
    {
        using var village = new Village(map: 2);
        Screen.Window = new PlayArea(1280, 720).Window;
        GameScene.Instance!.Show<UIMissionNormal>();
        var list = village.Run.Find<UIMissionNormal>()!;
        Assert.False(list._feast.Active);
        foreach (var task in Village.Save.Mission.List) task.Received();
        Village.Save.Mission.ForceFix();
        _ = Village.Save.Mission.Top;
        // The assertions below read the list found before this call, so they count on the view
        // being reused.
        GameScene.Instance.ShowAgain<UIMissionNormal>();
        village.Run.Run(1.5);
        Assert.True(list._feast.Active);
        list.GetMapReward();
        village.Run.Run(1);
        Assert.True(GameScene.Instance.IsShow<UILoot>());
        Assert.True(list._feast.Active && UIMissionNormal.IsRoadOpen);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Who_is_about_to_leave_sees_what_stays_and_what_comes_along_and_may_stay()
    {
        using var village = new LivingVillage(5);
        Village.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value = 70;
        Village.Save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value = 0;
        var hasLeft = false;
        var farewell = GameScene.Instance!.Show<UIFarewell>((Action)(() => hasLeft = true))!;
        village.Run.Run(0.5);
        var going = LivingVillage.Villagers.Count(static one => Faces.GoesAlong(one.Save));
        // The people shown are those who stay: of 10 villagers with 6 going along, the window
        // would say 4.
        Assert.Equal(($"{LivingVillage.Villagers.Count() - going}", "70"), (farewell._people._txtCount.Text, farewell._gems._txtCount.Text));
        Assert.False(farewell._elixir.Object.Active || farewell._boost.Object.Active);
        village.Run.Tap("No");
        village.Run.Run(0.5);
        Assert.False(hasLeft || farewell.IsShow);
        // A boost of 57.5 must read 57, without its fraction. The view from the first Show is read
        // again for it.
        Village.Save.BoostNormal.AddDuration(57.5);
        GameScene.Instance.Show<UIFarewell>((Action)(() => hasLeft = true));
        Assert.Equal((true, "57"), (farewell._boost.Object.Active, farewell._boost._txtCount.Text));
        village.Run.Tap("Yes");
        Assert.True(hasLeft);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Six_walk_along_to_the_next_village_and_nobody_else_is_met_there_again()
    {
        using var village = new Village();
        var people = Village.Save.Worker;
        for (var id = 0; id < 20; id++) people.Dictionary[id] = new WorkerSave { Id = id, Skin = id % 2 };
        string[] People(int map)
        {
            // NameOf is given no map, so the id has to be in the save before the names are read.
            Village.Save.MapNormal.Id = map;
            return [.. people.Dictionary.Values.Select(Faces.NameOf)];
        }
        var (before, after) = (People(0), People(1));
        Assert.Equal((20, 20), (before.Distinct().Count(), after.Distinct().Count()));
        // Intersect keeps the order of its first sequence, so the shared names line up with the
        // villagers whom GoesAlong picks. Anybody else who kept his name would make the list
        // longer and fail the test.
        Assert.Equal(people.Dictionary.Values.Where(Faces.GoesAlong).Select(one => before[one.Id]), before.Intersect(after));
        Assert.Equal(before[..6], after[..6]);
    }

    [Fact]
    public void Whoever_has_won_all_raids_can_still_do_what_a_task_asks()
    {
        using var village = new Village(map: 3);
        var missions = DataManager.Save.Mission;
        // The amount has to be above 1, as a sweep that counted for a single raid would otherwise
        // fill the task too.
        bool IsAsked(int index) => missions.Table!.Data[index].Mission is { Type: RequireType.KillBossBossRaid, Data: int and > 1 };
        while (!missions.Top.Any(IsAsked)) missions.Received(missions.Top[0]);
        var asked = missions.Top.First(IsAsked);
        // Map and MapSuccess both stand at the highest key, so there is no later raid left to win.
        var last = DataManager.Base.BossRaid.Dictionary.Keys.Max();
        (DataManager.Save.BossRaid.Map, DataManager.Save.BossRaid.MapSuccess) = (last, last);
        GameScene.Instance!.Show<UIBossRaidGameModeInfo>()!.OnSweep();
        Assert.Equal(missions.Table!.Data[asked].Mission.Data, (int)missions.List[asked].Process);
    }
}
