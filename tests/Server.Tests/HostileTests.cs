/*
 * Puts 12,000 requests to the server, most of them spoiled, and checks that it answers each with
 * an expected status and leaves player B as he was. Question picks an honest request of player A
 * and may spoil its body, path, method, mark, password or secret. The test sends them in batches,
 * each request twice at once, and compares StateOf for B before, after, and once more after a
 * restart.
 */
using System.Text;
using System.Text.Json;

namespace Brindlemoor.Server.Tests;

/// <summary>Thousands of questions that no honest game asks: broken, huge, doubled, about others.</summary>
public class HostileTests
{
    const int Questions = 12_000, Together = 24;

    static readonly (string Method, string Path, Dictionary<string, object?> Body)[] Honest =
    [
        ("GET", "/tool/health/1", []),
        ("POST", "/user/login/", new() { ["Id"] = "A", ["Avatar"] = 3, ["AppVersion"] = "0.1.0", ["Currency"] = "gem;5", ["Level"] = 1 }),
        ("POST", "/user/update/", new() { ["Id"] = "A", ["Avatar"] = 3, ["Name"] = "Ann", ["Metadata"] = "", ["Point"] = 5.5, ["Force"] = true }),
        ("GET", "/user/read/A", []), ("DELETE", "/user/delete/A", []),
        ("POST", "/user/link/", new() { ["Provider"] = 2, ["ProviderId"] = "Ann", ["UId"] = "A" }), ("POST", "/user/unlink/", new() { ["Provider"] = 2, ["UId"] = "A" }),
        ("POST", "/user/update_granting/", new() { ["Id"] = "A", ["Lock"] = "CloudSave", ["UnLock"] = "" }),
        ("POST", "/user/resource_history/", new() { ["UId"] = "A", ["History"] = new[] { new { Name = "Gem", Value = 5.0 } } }), ("POST", "/tool/log/", new() { ["Message"] = "hello" }),
        ("GET", "/gift-code/read/WARMSOUP", []), ("POST", "/gift-code/use", new() { ["UId"] = "A", ["Code"] = "WARMSOUP" }),
        ("GET", "/mail/find-new/A", []), ("DELETE", "/mail/delete-all/1,2", []),
        ("GET", "/elo/get-final-season", []), ("GET", "/elo/top/A", []), ("POST", "/elo/read-cache-daily-rank", new() { ["UId"] = "A", ["Start"] = 1 }), ("GET", "/elo/end/A", []),
        ("POST", "/elo/read-history", new() { ["UiD"] = "A", ["Start"] = 1 }), ("GET", "/elo/read/A", []), ("DELETE", "/elo/received/A", []),
        ("POST", "/elo/attack-target", new() { ["UId"] = "A", ["TargetID"] = "person-1", ["IsWin"] = true }), ("GET", "/elo/find-target/A", []),
        ("POST", "/elo/update-team-attack", new() { ["UId"] = "A", ["TeamAttack"] = "2;0;4;0" }),
        ("POST", "/elo/update", new() { ["UId"] = "A", ["Name"] = "Ann", ["Power"] = 5.0, ["Team"] = "2;0;4;0" }),
    ];

    /// <summary>
    /// These serve as JSON values and, as text, for the end of a path. "B" is the one that aims at
    /// the watched player.
    /// </summary>
    static readonly object?[] Nonsense =
    [
        null, "", -1, int.MaxValue, 1e308, -1e308, 4.5, true, "'; drop table accounts; --", "\" or 1=1 --", "../../etc/passwd", "%00", "\0", "\uFEFF", "B",
        new string('x', 300), new string('❄', 70_000),
        new object[] { 1, "x" }, new { x = new { x = 1 } }, "2;0;4", "NaN", "$0", "{0}",
    ];

    static readonly string[] BrokenBodies =
        ["", "null", "[]", "{", "{\"Id\":}", "{\"Id\":\"A\",}", "{\"Id\":\"A\"", "\"A\"", "{\"Id\":\"\\ud800\"}", "{\"Point\":1e999}", "{\"Avatar\":99999999999}",
            "{\"Id\":\"A\",\"Id\":\"B\"}", new string('[', 5000), "{\"History\":[1,null,\"x\"]}"];

    [Fact]
    public async Task Nothing_breaks_the_server_or_the_games_of_others()
    {
        using var home = new Home();
        var honest = await home.Join("B");
        // B gets a stored game, a linked name and a place on the ladder, so that there is
        // something to lose.
        await honest.Store("B's game", 7);
        await honest.SignIn("Bea", "lamp-and-soup");
        await honest.Post("/elo/update", new { UId = "B", Name = "B", Power = 900.0, Team = "2;0;4;0" });
        var before = await StateOf(honest);
        // The fixed seed gives the same questions in each run, though those sent together may
        // still be handled in another order.
        var random = new Random(4);
        var statuses = new Dictionary<int, int>();
        for (var done = 0; done < Questions; done += Together)
        {
            // Without ToArray, Concat would run the query twice and draw new random requests where
            // the same ones should come again.
            var asked = Enumerable.Range(0, Together / 2).Select(_ => Question(random)).ToArray();
            // Each comes twice at once.
            foreach (var reply in await Task.WhenAll(asked.Concat(asked).Select(request => home.Server.Answer(request))))
            {
                statuses[reply.Status] = statuses.GetValueOrDefault(reply.Status) + 1;
                // A body that isn't JSON throws here and fails the test.
                if (reply.Body.Length > 0) JsonDocument.Parse(reply.Body).Dispose();
            }
        }
        // Whatever is left after Except is a status nobody expected, such as 500, and a failure
        // names it.
        Assert.Empty(statuses.Keys.Except([200, 401, 403, 404, 405, 409, 413, 420, 422, 429]));
        Assert.Equal(before, await StateOf(honest));
        // The second comparison asks a server that knows only what the folder held.
        home.Restart();
        Assert.Equal(before, await StateOf(honest));
    }

    static async Task<(string, double, string, int)> StateOf(Player player)
    {
        // Logging in is part of each look, so it must itself leave these four values alone.
        var profile = await player.Post("/user/login/", new { player.Id });
        return ((await player.Get($"/user/read/{player.Id}")).Text("Metadata"), profile.Number("Point"), profile.Text("GoogleId"),
            (await player.Get($"/mail/find-new/{player.Id}")).Json.GetArrayLength());
    }

    static Request Question(Random random)
    {
        var (method, path, body) = Honest[random.Next(Honest.Length)];
        byte[] bytes = method == "GET" ? [] : JsonSerializer.SerializeToUtf8Bytes(body);
        // Each case comes once in seven. If its condition fails, no other case steps in and the
        // body and path stay honest.
        switch (random.Next(7))
        {
            case 0 when body.Count > 0:
                // Works on a copy, as the dictionaries in Honest are shared by all later
                // questions.
                var other = new Dictionary<string, object?>(body) { [body.Keys.ElementAt(random.Next(body.Count))] = Nonsense[random.Next(Nonsense.Length)] };
                bytes = JsonSerializer.SerializeToUtf8Bytes(other);
                break;
            case 1: bytes = Encoding.UTF8.GetBytes(BrokenBodies[random.Next(BrokenBodies.Length)]); break;
            case 2: random.NextBytes(bytes = new byte[random.Next(200)]); break;
            // Cuts the JSON off anywhere, from nothing left to one byte short.
            case 3 when bytes.Length > 1: bytes = bytes[..random.Next(bytes.Length)]; break;
            // Keeps the path up to its last slash: "/user/read/A" with "B" becomes "/user/read/B",
            // and "/gift-code/use" loses its "use".
            case 4: path = path[..(path.LastIndexOf('/') + 1)] + Nonsense[random.Next(Nonsense.Length)]; break;
            // Asks about B while the secret is still one of those below, none of which is B's.
            // Each capital A changes, so WARMSOUP becomes WBRMSOUP; one time in four the slashes
            // are doubled.
            case 5: path = path.Replace("A", "B").Replace("/", random.Next(4) == 0 ? "//" : "/"); break;
            // 13 MiB, about once in 140 questions, as building it each time would be slow.
            case 6 when random.Next(20) == 0: bytes = new byte[13 << 20]; break;
        }
        // Two secrets in five are A's right one, so many questions get past that check. The
        // password differs from the one B signed in with, and only 50 marks exist, so different
        // questions often share one.
        return new Request(random.Next(30) == 0 ? "PATCH" : method, Request.Root + path)
        {
            Body = bytes, Password = random.Next(3) == 0 ? "lamp-and-goat" : "", Mark = random.Next(4) == 0 ? random.Next(50).ToString() : "",
            Secret = random.Next(5) switch { 0 => "", 1 => "short", 2 => new string('z', 5000), _ => "the secret of A".PadRight(40, '.') },
        };
    }
}
