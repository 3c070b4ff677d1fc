/*
 * Collects what the game tells outside services such as analytics, notifications and chat, and
 * checks it against what happened in a village. Listen puts a list behind Outside.Recorder and
 * then starts the village, so the list also holds what is told during the start. The tests then
 * change the save or raise the game's events and look through the list by service, name and value.
 * The last test stands apart: it logs into a console and checks its counters.
 */
using Brindlemoor.Harness;
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

/// <summary>What the game tells services that a desktop doesn't have.</summary>
[Collection("Game")]
public class OutsideTests
{
    /// <summary>
    /// The caller has to dispose the village. The list goes on growing while the village runs, so a
    /// test clears it where only later entries matter.
    /// </summary>
    static (Village Village, List<Told> Told) Listen()
    {
        var told = new List<Told>();
        // Before anything begins.
        Outside.Recorder.Value = told.Add;
        return (new Village(), told);
    }

    [Fact]
    public void A_day_s_events_say_what_the_player_did()
    {
        var (village, told) = Listen();
        using (village)
        {
            // The query runs anew at each use, so it also finds what was told after this line.
            IEnumerable<Told> Events(string name) => told.Where(one => one.Service == "Event" && one.What == name);
            Assert.Single(Events("start_game"));
            Assert.Equal("0.0", Assert.Single(Events("start_level"))["level"]);

            var save = Village.Save;
            save.MaterialInventory.Increase(Location.Mail, "Server", new MaterialData { Type = MaterialType.Gem, Value = 120 });
            save.MaterialInventory.Increase(Location.Purchase, "Shop", new MaterialData { Type = MaterialType.Gem, Value = 5 });
            save.MaterialProduct.Increase(Location.Mail, "Server", new MaterialData { Type = MaterialType.Wood, Value = 7 });
            // Three things came in, but only the gems from the mail count as earned: neither the
            // purchased gems nor the wood may add a second event.
            var earned = Assert.Single(Events("earn_resource"));
            Assert.Equal(("Gem", "100", "Mail", 120f), (earned["item_name"], earned["item_id"], earned["source"], earned["value"]));
            // The purchase of 5 came after the 120 from the mail, and still the last amount told
            // is 120.
            Assert.Equal("120", told.Last(one => one is { Service: "Property", What: "remaining_gem" })["Value"]);

            var placement = AdLocation.R_Offline.ToAdPlacement();
            told.Clear();
            this.PostEvent(EventID.GameShowAd, placement);
            Assert.Contains(told, one => one is { Service: "Property", What: "remaining_gem" });

            // The server can forbid it.
            save.Granting.Set("FirebaseTracking");
            told.Clear();
            this.PostEvent(EventID.GameShowAd, placement);
            Assets.Get<SOFirebaseTracking>().Enter();
            Assert.DoesNotContain(told, one => one.Service is "Property" or "Event");
            told.Clear();
            save.MaterialInventory.Subtract(Location.Mail, "Server", new MaterialData { Type = MaterialType.Gem, Value = 1 });
            // Stricter than the check before: a subtraction may now tell nothing to any service.
            Assert.Empty(told);
            Assert.Empty(village.Run.Errors);
        }
    }

    [Fact]
    public void Fights_of_the_campaign_are_told_and_raids_are_not_taken_for_them()
    {
        var (village, told) = Listen();
        using (village)
        {
            // Both scenes raise the same two events, so only the scene tells a campaign fight from
            // a raid. A raid taken for a fight would make a second start_battle and fail the
            // Single below.
            foreach (var scene in new[] { SceneNames.Battle, SceneNames.BossRaid })
            {
                MonoScene.Instance.Load(scene);
                village.Run.Run(0.5);
                Assets.Get<Event>("evtBattleStart").Raise();
                Assets.Get<Event<bool>>("evtBattleEnd").Raise(true);
            }
            Assert.Equal("0.0", Assert.Single(told, one => one.What == "start_battle")["level_battle"]);
            // The value comes as an object, so Equals compares the text, where == would compare
            // references.
            Assert.Contains(told, one => one.What == "end_battle" && "Win".Equals(one["result"]));
        }
    }

    [Fact]
    public void A_race_s_milestones_are_told_once_each()
    {
        var (village, told) = Listen();
        using (village)
        {
            var save = Village.Save;
            save.CityRace.StartRemain(CityRaceEventType.Piggy);
            save.CityRaceArena.Users = [new CityRaceArenaUserData { Name = "You", Rank = 4 }];
            Assets.Get<Event>("eventStartRemainCityRaceEvent").Raise();
            var milestones = DataManager.Base.CityRaceTable.CurrentMilestones;
            // The first step reaches milestones 0 and 1 together, the single point after it must
            // not tell them again, and the last step goes past all that are left. So the numbers
            // come in order, each once.
            save.CityRaceArena.Player!.IncreaseScore(milestones[1].Milestone);
            save.CityRaceArena.Player.IncreaseScore(1);
            save.CityRaceArena.Player.IncreaseScore(milestones[^1].Milestone);
            Assert.Equal(Enumerable.Range(0, milestones.Count).Cast<object>(), told.Where(one => one.What == "city_race_milestone").Select(one => one["milestone"]));
            save.CityRace.EndCityRace();
            var end = Assert.Single(told, one => one.What == "city_race_board");
            // Ranks in the save count from zero: the 4 set above is told as 5.
            Assert.Equal(("Piggy", 5), (end["id"], end["rank"]));
            Assert.Empty(village.Run.Errors);
        }
    }

    [Fact]
    public void A_reminder_after_eight_in_the_evening_is_for_tomorrow()
    {
        var (village, told) = Listen();
        using (village)
        {
            var daily = told.Last(one => one.Service == "Notification" && 0.Equals(one["Id"]));
            // At 21:00, a reminder set for 20:00 of the same day would give -1 and fail; for the
            // next day it gives 23.
            Assert.InRange(((DateTime)daily["FireTime"]! - DateTimeManager.Now).TotalHours, 0, 24);
            Assert.Equal("Daily", daily["Data"]);
        }
    }

    [Fact]
    public void An_error_on_a_tester_s_machine_is_reported_with_its_build()
    {
        var (village, told) = Listen();
        using (village)
        {
            // Listing this device makes it a tester's. That comes before Init and before the
            // error, which is then sent to the chat.
            Architecture.Instance.GetService<IDeviceService>()!.AddBlacklistDevice(DeviceManager.Id);
            DeviceConsole.Instance.Init();
            Log.Error("the mill stands still");
            var report = Assert.Single(told, static one => one.Service == "Chat");
            Assert.Equal("#qvo-error", report.What);
            // Name, version and build have to be those of the running game. Date and time are
            // checked by their shape only, and the message follows on a new line after three
            // backticks.
            Assert.Matches(
                @"^\*" + $"{App.Name} \\| {App.Version} \\| {Foundation.BuildInfo.Instance.BuildId} \\| " + @"\d\d/\d\d/\d{4}, \d\d:\d\d:\d\d \| .*\*\n```the mill stands still", (string)report["Text"]!);
        }
    }

    [Fact]
    public void A_console_folds_what_repeats_and_forgets_the_oldest()
    {
        using var game = GameRun.Bare();
        using var console = new StandardConsole();
        for (var i = 0; i < 3; i++) Log.Warning("again");
        Assert.Equal((1, 3, 3), (console.Entries.Count, console.Entries[0].Count, console.WarningCount));
        for (var i = 0; i < 1200; i++) Log.Info($"{i}");
        // The folded warning and 1200 different lines would be 1201 entries, so the oldest gives
        // way and 1200 stay. The warning count goes from 3 to 2 with it.
        Assert.Equal((1200, 2, 1200), (console.Entries.Count, console.WarningCount, console.InfoCount));
    }
}
