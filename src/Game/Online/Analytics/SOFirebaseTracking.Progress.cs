/*
 * Turns progress in the village, fights and events into analytics entries and keeps the user
 * properties up to date. HearProgress and HearModes subscribe during Init; their handlers read the
 * save when the event fires and end in LogEvent. LogEvent calls UpdateUserProperties before it
 * sends, so the properties describe the same moment as the entry. The clock _since starts in
 * Enter, starts again with each battle, and gives the length of battles and adventures.
 */
using System.Globalization;
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

// How far the player is: in the village, in fights, in events.
partial class SOFirebaseTracking
{
    const string Nowhere = "none";

    /// <summary>
    /// Finds the furnace row in the normal map's table, whatever mode is played, then its save by
    /// id. Null when the table has no such row or the save has no entry for it.
    /// </summary>
    static ConstructionSave? Furnace => DataManager.Base.Map.DataNormal.Construction.Values.FirstOrDefault(row => row.Type == ConstructionType.Furnace) is { } row
        ? Save.ConstructionNormal.Dictionary.GetValueOrDefault(row.Id) : null;

    void HearProgress()
    {
        Hear(_evtUpgradeDoneConstruction, id =>
        {
            // Only the furnace's tier counts as a level here, so other buildings pass silently. In
            // another mode StartLevel would tell the theme's milestone instead.
            if (Local.Mode == GameMode.Normal && Furnace?.Id == id) StartLevel();
        });
        Hear(_evtCurrencyMilestoneChange, StartLevel);
        Hear<int>(EventID.MissionComplete, index =>
        {
            // An index outside the mission list gives null, and nothing is told.
            if (DataManager.Base.Map.Data.Mission?.Data.ElementAtOrDefault(index) is { } mission)
                LogEvent("complete_mission", ("pool", mission.Pool), ("order", mission.Order), ("location", Local.Location));
        });
        Hear<int>(EventID.BattlePassLevelChange, _ => BattlePass());
        Hear(_evtChangeRemoteBattlePassEventStatus, status =>
        {
            if (status == RemoteBattlePassEventStatus.Go) BattlePass();
        });
    }

    void HearModes()
    {
        // Raids begin and end with the same words, but aren't the campaign's.
        if (Scenes.Active.Name == SceneNames.Battle) HearBattles();
        Hear(_evtExitAdventure, () => LogEvent("play_adventure", ("adventure_time", Seconds(_since))));
        // The season's last second is worked out from its start: from the 1st at 00:00:00 to the
        // 7th at 23:59:59.
        Hear(_evtEndArenaRanking, rank => LogEvent("end_arena", ("rank", rank), ("win", Save.Arena.Win), ("lose", Save.Arena.Lose),
            ("start_date", Text(Save.Arena.StartTime)), ("end_date", Text(Save.Arena.StartTime.AddDays(7).AddSeconds(-1)))));
        Hear(_evtClaimRemoteEvent, () =>
        {
            var end = Save.RemoteEvent.End;
            // Rank counts from 0, so a stored 0 is told as place 1.
            LogEvent("leader_board_result", ("event_name", $"{end.Type}"), ("event_board", end.Rank + 1), ("last_milestone", end.Milestone), ("event_season", end.Season));
        });
    }

    void HearBattles()
    {
        string Level() => Two(Save.BattleMap.Map, Save.BattleMap.Level);
        Hear(_evtBattleStart, () =>
        {
            // Without this the battle's length would count from the moment the scene was entered.
            _since = Time.Now;
            LogEvent("start_battle", ("level_battle", Level()));
        });
        Hear(_evtBattleEnd, isWon => LogEvent("end_battle", ("level_battle", Level()), ("result", isWon ? "Win" : "Lose"), ("time_period", Seconds(_since))));
    }

    /// <summary>
    /// Map 2 with a furnace of tier 5 gives "2.5". Outside normal mode, or while no furnace is
    /// saved, theme and currency milestone take their place.
    /// </summary>
    void StartLevel() =>
        LogEvent("start_level",
            ("level", Local.Mode == GameMode.Normal && Furnace is { } furnace
                ? Two(Save.MapNormal.Id, furnace.Tier) : Two((int)Save.Theme, Save.CurrencyMilestone.Current)),
            ("location", Local.Location));
    void BattlePass() => LogEvent("battle_pass_level", ("level", Save.BattlePassMilestone.CurrentLevel - 1));

    /// <summary>Who it is, once a scene.</summary>
    static void SetIdentity()
    {
        Service?.SetUserId(AdvertisingIdManager.AdvertisingId);
        Outside.Tell("Crash", "User", ("Id", DeviceManager.Id), ("MapId", Save.Map.Id));
        SetUserProperty("player_id", DeviceManager.Id);
        SetUserProperty("notification", Architecture.Instance.GetService<ILocalNotificationService>() is { IsPermissionGranted: true } ? "Yes" : "No");
    }

    /// <summary>What goes along with every event and every advertisement.</summary>
    static void UpdateUserProperties()
    {
        // Without a furnace the property isn't sent at all, unlike those below that fall back to
        // Nowhere.
        if (Furnace is { } furnace) SetUserProperty("level", Two(Save.MapNormal.Id, furnace.Tier));
        var side = Save.MapUniverse;
        SetUserProperty("level_event", side.Checkin ? Two((int)Save.Theme, Save.CurrencyMilestone.Current) : Nowhere);
        // Whole dates are compared and the check-in day is day 1: in at 23:50, ten minutes past
        // midnight is already day 2.
        SetUserProperty("event_day", side.Checkin ? Text((DateTimeManager.NowUtc.Date - side.TimeCheckin.Date).Days + 1) : Nowhere);
        SetUserProperty("event_season", side.Checkin ? Text(Save.RemoteEvent.Data.Season) : Nowhere);
        SetUserProperty("online_time", Text((int)MathF.Round(Save.Time.OnlineTime)));
        SetUserProperty("iaa_count", Text(Save.Ad.Dictionary[AdType.Reward].ProductCount));
        SetUserProperty("remaining_gem", MathExtension.ToFloat(Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value).ToString(CultureInfo.InvariantCulture));
        SetUserProperty("level_battle", Two(Save.BattleMap.Map, Save.BattleMap.Level));
        SetUserProperty("battle_pass", Save.BattlePassMilestone.IsEnable ? Text(Save.BattlePassMilestone.CurrentLevel - 1) : Nowhere);
        SetUserProperty("ads_pack", Save.Ad.TimeRemainRemoveAd > TimeSpan.Zero ? "Yes" : "No");
    }

    static void SetUserProperty(string name, string value)
    {
        if (!IsForbidden) Service?.SetUserProperty(name, value);
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// The player's own culture could bring another calendar or other separators.
    /// </summary>
    static string Text(DateTime moment) => moment.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
