/*
 * Checks the event schedules in the defaults file of the remote config. Check loads the file,
 * takes the list of events out of each value named in All and hands it to CheckOrder, which looks
 * for overlaps, for events without rows in the tables and for a schedule that ends too soon. If
 * the file itself can't be parsed, nothing else is checked.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlemoor.Game;

/// <summary>Looks through the schedules that ship with the game.</summary>
static class RemoteSchedules
{
    // A schedule that ends sooner would leave players of this version without events.
    static readonly DateTime LongEnough = new(2030, 1, 1);

    static DatabaseManager Base => DataManager.Base;

    /// <summary>
    /// Universe maps are numbered by theme times 100, so an event whose Type has the number 3 needs
    /// map 300.
    /// </summary>
    static readonly (string Key, string List, Func<JsonNode, bool> HasRows)[] All =
    [
        (RemoteConfigKey.ab_remote_universe, "Events", entry => Base.Map.UniverseMaps.ContainsKey((int)Type<RemoteEventType>(entry) * 100)),
        (RemoteConfigKey.ab_remote_battle_pass_event_new, "Events", entry => Base.BattlePass.Dictionary.ContainsKey((int)entry["Id"]!)),
        (RemoteConfigKey.ab_remote_puzzle_event_new, "Events", entry => Base.Puzzle.Collect.ContainsKey((int)entry["Id"]!)),
        (RemoteConfigKey.ab_remote_special_event, "SpecialEvents", entry => Base.SpecialEventPackage.Dictionary.ContainsKey(Type<RemoteSpecialEventType>(entry))),
    ];

    public static void Check()
    {
        var service = new RemoteConfigService();
        try
        {
            service.Load(File.ReadAllText(RemoteConfigService.DefaultsFile));
        }
        catch (JsonException error)
        {
            // JsonException counts lines from 0, hence the + 1; an unknown line becomes 0.
            Report(error.Message, (int)(error.LineNumber ?? -1) + 1);
            return;
        }
        foreach (var (key, list, hasRows) in All)
        {
            // Caught inside the loop, so that a schedule of the wrong shape is reported and the
            // others still get their turn.
            try
            {
                CheckOrder(key, JsonNode.Parse(service.GetValue(key).String)![list]!.AsArray(), hasRows);
            }
            catch (Exception error) when (error is FormatException or InvalidOperationException or NullReferenceException or JsonException)
            {
                Report($"{key}: {error.Message}");
            }
        }
    }

    static void CheckOrder(string key, JsonArray events, Func<JsonNode, bool> hasRows)
    {
        // The earliest date lets the first event begin at any time, and makes an empty list fail
        // the test after the loop.
        var end = DateTime.MinValue;
        foreach (var entry in events)
        {
            var start = (DateTime)entry!["Start"]!;
            if (start < end) Report($"{key}: the event of {start:d} begins before the one before it ends");
            if (!hasRows(entry)) Report($"{key}: the event of {start:d} has no rows");
            // Both are hours, and Ready may be missing. With a Duration of 48 and a Ready of 24
            // the next event may begin 72 hours after this start, not sooner.
            end = start.AddHours((int)entry["Duration"]! + ((int?)entry["Ready"] ?? 0));
        }
        if (end < LongEnough) Report($"{key}: nothing comes after {end:d}");
    }

    static void Report(string problem, int line = 0) => TableDatabase.Report([new("remote-config.json", line, "", problem)]);

    static T Type<T>(JsonNode entry) where T : struct, Enum => Read.Member<T>((string)entry["Type"]!);
}
