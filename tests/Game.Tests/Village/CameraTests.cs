/*
 * Drives the village's camera with simulated fingers and with visits to buildings, and checks what
 * is then in view and who holds the camera. A test starts its own village, may set the window's
 * shape, and as a rule lets four seconds pass before it acts. Time runs again after a tap or a
 * focus, because the view glides and needs frames to arrive. World places become screen places
 * through the camera as it stands, so they are asked for again after it moves. A focus takes
 * dragging from the player until he is given the camera back.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class CameraTests
{
    /// <summary>
    /// Asked for anew at each use, because a camera kept from one test would belong to a village
    /// that is gone.
    /// </summary>
    static MainCamera Eye => Assets.Get<SOCamera>().Camera!;

    [Theory]
    [InlineData(8), InlineData(14), InlineData(99)]
    public void However_the_player_drags_he_never_sees_the_end_of_the_land(float zoom)
    {
        using var village = new Village();
        village.Run.Run(4);
        // A zoom of 99 stands for as far out as allowed: the smaller of it and the upper clamp is
        // taken, so the case holds when the configuration changes.
        Eye.Pinch.Place(Math.Min(zoom, DataManager.Live.Config.Camera_ZoomClamp.Y));
        var land = Scenes.FindObject("Ground")!.Get<SpriteRenderer>()!.Bounds;
        foreach (var way in new Vector2[] { new(1, 0), new(0, 1), new(-1, 0), new(0, -1), new(1, 1), new(-1, -1) })
        {
            // Each drag covers 800 units, for (1, 0) from x 140 to 940. Twelve in a row are meant
            // to run into the border, which is where the view could show too much.
            for (var i = 0; i < 12; i++) village.Run.Drag(new Vector2(540, 960) - way * 400, new Vector2(540, 960) + way * 400);
            var seen = Eye.Camera.VisibleArea;
            // Two opposite corners inside the land are enough, since both areas are upright
            // rectangles.
            Assert.True(land.Contains(seen.Min) && land.Contains(seen.Max), $"{way}: {seen} of {land}");
        }
    }

    [Theory, InlineData(10), InlineData(99)]
    public void In_an_upright_window_he_can_drag_the_deer_and_the_cabin_into_view_as_a_whole(float zoom)
    {
        using var village = new Village();
        Screen.Window = new PlayArea(720, 1280).Window;
        village.Run.Run(4);
        Eye.Pinch.Place(Math.Min(zoom, DataManager.Live.Config.Camera_ZoomClamp.Y));
        // Room for rounding: a view that stops exactly at the edge of a picture may miss it by a
        // hair.
        const float rounded = 0.01f;
        foreach (var (sight, way) in new[] { ("Deer", -1), ("Cabin", 1) })
        {
            // The view goes against the finger. For the deer, way is -1, the finger runs from 940
            // to 140 and the view travels right; for the cabin it is the other way round.
            for (var i = 0; i < 12; i++) village.Run.Drag(new Vector2(540 - way * 400, 960), new Vector2(540 + way * 400, 960));
            var (seen, drawn) = (Eye.Camera.VisibleArea, Scenes.FindObject("Land")!.Find(sight)!.Get<SpriteRenderer>()!.Bounds);
            Assert.True(seen.X <= drawn.X + rounded && seen.Right >= drawn.Right - rounded, $"{sight} at {drawn} in {seen}");
        }
    }

    [Fact]
    public void Beside_the_interface_a_wide_window_has_land_to_drag_buildings_to_tap_and_the_dark_of_popups()
    {
        using var village = new Village();
        Screen.Window = new PlayArea(1920, 1080).Window;
        village.Run.Run(4);
        var start = Eye.Transform.Position.X;
        // Begins and ends beside the interface, at x 1500 and 1300, to show that the land there
        // answers to a finger. Dragging left must raise the camera's x.
        village.Run.Drag(new Vector2(1500, 300), new Vector2(1300, 300));
        Assert.True(Eye.Transform.Position.X > start + 1);
        village.Run.Run(2);
        // Picks an open building that stands outside the interface's area yet inside the window,
        // so the tap can only succeed if the land beside the interface takes taps.
        var aside = SOConstruction.Instance!.All.First(static building => !building.Save.Lock && !Painter.Area.Contains(PlaceOf(building)) && Screen.Window.Contains(PlaceOf(building)));
        village.Run.Tap(PlaceOf(aside));
        village.Run.Run(1);
        var screen = GameScene.Instance!.View<UIUpgradeConstruction>();
        Assert.Same(aside, screen!.Construction);
        screen.Hide();
        GameScene.Instance.Show<UIClock>();
        village.Run.Run(1);
        // An x below zero lies left of the interface, where a wide window still shows the darkness
        // behind a popup; a tap there has to close the clock.
        village.Run.Tap(new Vector2(-900, 1000));
        Assert.False(GameScene.Instance.IsShow<UIClock>());
    }

    [Fact]
    public void A_sheet_that_closes_when_the_village_has_been_left_moves_no_view()
    {
        using var village = new LivingVillage(2);
        App.IsOnline = true;
        MonoScene.Instance.Leave(SceneNames.Battle);
        village.Run.RunUntil(static () => Scenes.Active.Name == SceneNames.Battle);
        // Called by hand while the battle is the active scene, as a sheet that closes late would
        // do; the test asks only that no error is recorded.
        Assets.Get<SOCameraClamp>().Reach(null);
        village.Run.Run(1);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>
    /// Holds only for the moment: once the camera moves or zooms, the same building has another
    /// place on the screen.
    /// </summary>
    static Vector2 PlaceOf(BaseConstruction building) => Eye.Camera.WorldToScreen(building.Transform.Position.XY());

    [Fact]
    public void A_finger_that_was_on_its_way_opens_no_house_that_slides_below_it()
    {
        using var village = new LivingVillage(2);
        village.Run.Run(4);
        // Ordered from left to right, so that the first two are neighbours and a visit to one sets
        // the other sliding across the screen.
        var houses = SOConstruction.Instance!.All.Where(static house => house is { Save.Lock: false, UpgradeTier: not null, Press: not null })
            .OrderBy(static house => house.Transform.Position.X).ToArray();
        houses[0].Visit();
        village.Run.Run(0.1);
        // Falls 0.1 seconds into the visit, while the view is still gliding. It has to open
        // nothing, although a house is under the finger.
        village.Run.Tap(PlaceOf(houses[1]));
        village.Run.Run(2);
        Assert.False(GameScene.Instance!.IsShow<UIUpgradeConstruction>());
        // The same tap with the view at rest and the place worked out afresh; this proves that the
        // house can be opened and that only the movement stood in the way.
        village.Run.Tap(PlaceOf(houses[1]));
        village.Run.Run(1);
        Assert.Same(houses[1], GameScene.Instance.Get<UIUpgradeConstruction>()?.Construction);
    }

    /// <summary>The highest house of a village lies at the edge of the land, where the view ends.</summary>
    [Fact]
    public void A_house_that_the_game_shows_is_seen_whole_below_the_counters()
    {
        using var village = new LivingVillage(2);
        Screen.Window = new PlayArea(1280, 800).Window;
        village.Run.Run(4);
        var highest = SOConstruction.Instance!.All.MaxBy(static house => house.Transform.Position.Y)!;
        // Sets the size of a focused view beforehand, so that the visit is judged at close range,
        // where a tall house has the least room.
        Eye.Camera.Size = DataManager.Live.Config.Camera_ZoomFocusConstruction;
        highest.Visit();
        village.Run.Run(2.5);
        // Only the height is looked at, so the x of 0 does not matter. The roof has to end between
        // the middle of the window and the upper edge of the free space.
        Assert.InRange(Eye.Camera.WorldToScreen(new(0, highest.Extent.Top)).Y, Screen.Window.Center.Y, SheetPlace.Free.Top);
    }

    [Fact]
    public void Beside_a_sheet_a_tap_leads_to_the_next_building_and_any_other_closes_it()
    {
        using var village = new LivingVillage(2);
        Screen.Window = new PlayArea(1280, 800).Window;
        village.Run.Run(4);
        var (kitchen, home) = (SOConstruction.Instance!.GetOnly(ConstructionType.Canteen)!, SOConstruction.Instance.GetConstructionById(0)!);
        kitchen.Press!.Click();
        village.Run.Run(1.5);
        // The kitchen's sheet is still open here; one tap on the home has to exchange the building
        // without closing first.
        village.Run.Tap(PlaceOf(home));
        village.Run.Run(1.5);
        Assert.Same(home, GameScene.Instance!.View<UIUpgradeConstruction>()!.Construction);
        // The home is now the building on the sheet, so a tap on it leads to no other and closes
        // the sheet.
        village.Run.Tap(PlaceOf(home));
        village.Run.Run(1);
        Assert.False(GameScene.Instance.IsShow<UIUpgradeConstruction>());
    }

    /// <summary>Who goes through his village taps the cross without looking, and then the next house.</summary>
    [Fact]
    public void Every_buildings_sheet_has_its_cross_at_the_same_place()
    {
        using var village = new LivingVillage(2, 1);
        Screen.Window = new PlayArea(1280, 800).Window;
        village.Run.Run(4);
        var crosses = new List<Vector2>();
        // Takes open places and also locked ones that already offer to be built, because those
        // show a sheet with a cross as well.
        foreach (var place in SOConstruction.Instance!.All.Where(static place => place.Press != null && (!place.Save.Lock || place.Lock is { CanShowBuild: true })))
        {
            place.Press!.Click();
            village.Run.Run(1.5);
            // A place whose click brings up no construction screen is passed over; the count at
            // the end makes sure that enough were measured.
            if (GameScene.Instance!.Views.FirstOrDefault(static view => view is IConstructionScreen && view.IsShow) is not { } sheet) continue;
            crosses.Add(LessonRoom.Seen(sheet.Content.Find("Close")!).Center);
            sheet.Hide();
            village.Run.Run(1.5);
        }
        Assert.True(crosses.Count > 8);
        // The 2f is a tolerance in screen units: a cross may lie up to two units from the first
        // one.
        Assert.All(crosses, cross => Assert.Equal(0, Vector2.Distance(crosses[0], cross), 2f));
    }

    /// <summary>Half a star over its edge looked like a fault of the sheet.</summary>
    [Theory, InlineData(720, 1280), InlineData(1920, 1080)]
    public void The_sawmills_sheet_cuts_nothing_off_the_great_fires_star(int width, int height)
    {
        using var village = new LivingVillage(2);
        Screen.Window = new PlayArea(width, height).Window;
        village.Run.Run(4);
        SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!.Press!.Click();
        village.Run.Run(2);
        var (fire, free) = (SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.Extent, SheetPlace.Free);
        // The star is taken as half as wide as the fire and reaching from its middle to its top. A
        // fire 8 wide gives 2 to either side of the centre.
        var star = fire.Width / 4;
        var (low, high) = (Eye.Camera.WorldToScreen(new(fire.Center.X - star, fire.Center.Y)), Eye.Camera.WorldToScreen(new(fire.Center.X + star, fire.Top)));
        // Wholly outside the free space, to its right, to its left or below it. That is as good as
        // wholly inside; what fails is a star cut by an edge.
        var isHidden = low.X >= free.Right || high.X <= free.X || high.Y <= free.Y;
        Assert.True(isHidden || low.X >= free.X && high.X <= free.Right && low.Y >= free.Y, $"the star is seen from {low} to {high}, and {free} is free");
    }

    [Theory]
    [InlineData(0, 1920, 1080), InlineData(1, 1280, 800), InlineData(1, 720, 1280), InlineData(2, 720, 1280)]
    public void The_outermost_houses_are_seen_whole_beside_their_sheet(int map, int width, int height)
    {
        using var village = new LivingVillage(2, map);
        Screen.Window = new PlayArea(width, height).Window;
        village.Run.Run(4);
        var houses = SOConstruction.Instance!.All.Where(static house => house is { Save.Lock: false, UpgradeTier: not null, Press: not null }).ToArray();
        // A set, because one house may be outermost in two directions and needs only one visit.
        HashSet<BaseConstruction> outermost = [houses.MinBy(static house => house.Transform.Position.X)!, houses.MaxBy(static house => house.Transform.Position.X)!,
            houses.MinBy(static house => house.Transform.Position.Y)!, houses.MaxBy(static house => house.Transform.Position.Y)!, SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!];
        foreach (var house in outermost)
        {
            house.Press!.Click();
            village.Run.Run(2);
            var (low, high) = (Eye.Camera.WorldToScreen(house.Extent.Min), Eye.Camera.WorldToScreen(house.Extent.Max));
            var sheet = LessonRoom.Seen(GameScene.Instance!.View<UIUpgradeConstruction>()!.Content.Find("Sheet")!);
            // The sheet may stand beside the house or below it, depending on the window's shape,
            // so it is enough that the house ends left of the sheet or begins above it.
            Assert.True(low.X > Screen.Window.X && high.Y < Screen.Window.Top && (high.X < sheet.X || low.Y > sheet.Top), $"{house.Name} from {low} to {high}, and the sheet at {sheet}");
        }
    }

    [Theory]
    [InlineData(720, 1280), InlineData(1280, 720), InlineData(2560, 1080)]
    public void However_far_the_player_drags_houses_fill_the_view_and_not_the_woods(int width, int height)
    {
        using var village = new Village(map: 1);
        Screen.Window = new PlayArea(width, height).Window;
        village.Run.Run(4);
        // Measured at the zoom the game starts with, as the border for dragging may differ with
        // how much is seen.
        Eye.Pinch.Place(MainCamera.StartSize);
        var houses = SOConstruction.Instance!.All.Select(static house => house.Transform.Position.XY()).ToArray();
        foreach (var way in new Vector2[] { new(1, 0), new(0, 1), new(-1, 0), new(0, -1) })
        {
            for (var i = 0; i < 12; i++) village.Run.Drag(new Vector2(540, 960) - way * 400, new Vector2(540, 960) + way * 400);
            var middle = Eye.Camera.VisibleArea.Center;
            // A negative product means a house lies further on in the direction the view has gone.
            // Dragging right by (1, 0) moves the view left; with its middle at x -4, a house at -6
            // gives -2 and passes.
            Assert.Contains(houses, house => Vector2.Dot(house - middle, way) < 0);
        }
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void From_as_far_as_one_can_go_every_house_is_seen_and_little_else(int map)
    {
        using var village = new Village(map: map);
        Screen.Window = new PlayArea(1280, 800).Window;
        village.Run.Run(4);
        Eye.Pinch.Place(DataManager.Live.Config.Camera_ZoomClamp.Y);
        village.Run.Run(1);
        var (seen, houses) = (Eye.Camera.VisibleArea, SOConstruction.Instance!.All.Select(static house => house.Transform.Position.XY()).ToArray());
        Assert.All(houses, house => Assert.True(seen.Contains(house), $"{house} in {seen}"));
        // Keeps the widest view from being too wide: if it is 20 high, the houses must spread over
        // more than 14 of that.
        Assert.True(houses.Max(static house => house.Y) - houses.Min(static house => house.Y) > 0.7f * seen.Height);
    }

    /// <summary>Wherever he looked before.</summary>
    [Theory, InlineData(0, -1), InlineData(0, 1), InlineData(1, -1), InlineData(1, 1), InlineData(2, 1)]
    public void From_as_far_as_one_can_go_no_house_hides_behind_the_counters(int map, int way)
    {
        using var village = new LivingVillage(2, map);
        Screen.Window = new PlayArea(1280, 800).Window;
        village.Run.Run(4);
        Eye.Pinch.Place(DataManager.Live.Config.Camera_ZoomClamp.Y);
        // Pulls the view to its upper or lower end first, with a finger at x 1500, beside the
        // interface. The zoom is already at its widest, so the end reached is the one for that
        // size.
        for (var i = 0; i < 3; i++) village.Run.Drag(new Vector2(1500, 960 - way * 400), new Vector2(1500, 960 + way * 400));
        village.Run.Run(1);
        Assert.All(SOConstruction.Instance!.All.Where(static house => house.Ui != null), house =>
        {
            var door = house.Transform.Position.XY();
            // The door has to be above the window's lower edge and the roof, Ui.Roof higher than
            // the door, below the counters.
            Assert.True(Eye.Camera.WorldToScreen(door).Y > Screen.Window.Y && Eye.Camera.WorldToScreen(door + new Vector2(0, house.Ui!.Roof)).Y < SheetPlace.Free.Top,
                $"{house.Name} from {Eye.Transform.Position}");
        });
    }

    [Fact]
    public void A_new_way_takes_the_place_of_the_old_one_and_the_player_waits_until_he_is_given_the_camera()
    {
        using var village = new Village();
        village.Run.Run(4);
        var (move, arrived) = (Assets.Get<SOCameraDoMove>(), new List<int>());
        move.Move(new(5, 0, 0), () => arrived.Add(1));
        village.Run.Run(0.1);
        // Comes while the first move is still under way. The first callback must then never run,
        // or whoever waited for it would act with the camera elsewhere.
        move.Move(new(-5, 0, 0), () => arrived.Add(2));
        village.Run.Run(3);
        Assert.Equal([2], arrived);
        Assert.Equal(-5, Eye.Transform.Position.X, 3);
        // Arriving does not free the camera; dragging stays off until Release is called.
        Assert.False(Eye.Drag.Enabled);
        Assets.Get<SOCameraFocusConstruction>().Release();
        village.Run.Run(0.5);
        Assert.True(Eye.Drag.Enabled && Eye.Pinch.Enabled);
    }

    [Fact]
    public void Who_closes_a_far_buildings_screen_at_once_can_look_elsewhere_at_once()
    {
        using var village = new Village(map: 1);
        village.Run.Run(4);
        // Starts far to the left, so that the way to the rightmost open building is long and still
        // unfinished 0.1 seconds later.
        Eye.Drag.Place(new(-8, 0, 0));
        village.Run.Frame();
        var far = SOConstruction.Instance!.All.Where(static building => !building.Save.Lock).MaxBy(static building => building.Transform.Position.X)!;
        far.Focus();
        village.Run.Run(0.1);
        Assets.Get<SOCameraFocusConstruction>().Release();
        village.Run.Run(0.3);
        var place = Eye.Transform.Position.X;
        village.Run.Drag(new Vector2(400, 960), new Vector2(800, 960));
        // The finger went right, so a lower x shows that the drag was obeyed and no leftover of
        // the focus pulled the view on.
        Assert.True(Eye.Transform.Position.X < place);
    }

    [Fact]
    public void When_a_buildings_screen_is_closed_the_view_stays_there_and_is_wider()
    {
        using var village = new Village(map: 1);
        village.Run.Run(4);
        Eye.Drag.Place(new(-8, 0, 0));
        village.Run.Frame();
        var far = SOConstruction.Instance!.All.Where(static building => !building.Save.Lock).MaxBy(static building => building.Transform.Position.X)!;
        far.Focus();
        village.Run.Run(3);
        var there = Eye.Transform.Position.X;
        // From -8 to beyond 0: the focus did travel, without which staying there would prove
        // nothing.
        Assert.True(there > 0);
        Assets.Get<SOCameraFocusConstruction>().Release();
        village.Run.Run(3);
        // Here 2f is a tolerance of two world units, since the view may shift a little as it
        // widens; a whole number in this place would count decimals.
        Assert.Equal(there, Eye.Transform.Position.X, 2f);
        Assert.True(Eye.Camera.Size >= DataManager.Live.Config.Camera_ZoomReleaseConstruction);
    }

    [Fact]
    public void What_the_game_shows_stays_in_view()
    {
        using var village = new Village(map: 1);
        village.Run.Run(4);
        var (start, far) = (Eye.Transform.Position.X, SOConstruction.Instance!.All.MaxBy(static building => building.Transform.Position.X)!);
        far.Visit();
        village.Run.Run(3);
        var there = Eye.Transform.Position.X;
        Assert.True(there > start + 1);
        // A long idle time, in which nothing may draw the view back to where it began.
        village.Run.Run(15);
        Assert.Equal(there, Eye.Transform.Position.X, 2);
    }

    [Fact]
    public void Who_disappears_is_followed_no_further()
    {
        using var village = new Village();
        village.Run.Run(4);
        var (focus, somebody, other) = (Assets.Get<SOCameraFocusActor>(), Scenes.Active.Add(new("Somebody")), Scenes.Active.Add(new("Other")));
        (somebody.Transform.Position, other.Transform.Position) = (new(3, 1, 0), new(-3, 1, 0));
        focus.Focus(somebody, 100, cache: false, cdt: true);
        village.Run.Run(0.5);
        Assert.Equal(3, Eye.Transform.Position.X, 3);
        // The focus was asked to last far longer than this, so only the loss of its object can end
        // it and give dragging back.
        somebody.Destroy();
        village.Run.Run(0.5);
        Assert.True(Eye.Drag.Enabled);
        // Nobody is followed for a while after that.
        focus.Focus(other, 100, false, false);
        // The request for the other one is ignored during the pause, so the camera is still at x
        // 3, where the first one stood.
        village.Run.Run(0.5);
        Assert.Equal(3, Eye.Transform.Position.X, 3);
        // Lets the configured pause run out; the very same call is then obeyed and the camera goes
        // to -3.
        village.Run.Run(DataManager.Live.Config.Camera_CDTimeFocus);
        focus.Focus(other, 100, false, false);
        village.Run.Run(0.5);
        Assert.Equal(-3, Eye.Transform.Position.X, 3);
    }
}
