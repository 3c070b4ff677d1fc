/*
 * Checks the server's answers on accounts, sign-in, saved games, gift codes, mail and limits on
 * requests. Each test opens a Home of its own, joins players to it and reads the status and
 * content of what they get back. Time passes for the limits and the mail when a test moves
 * home.Now, and home.Restart shows what outlives a restart. Signing in puts a player on the
 * account that holds the name, so in many tests the player who asks and the account he asks about
 * are not the same.
 */
namespace Brindlemoor.Server.Tests;

public class AccountTests
{
    /// <summary>Every question that names somebody, asked by A about B.</summary>
    public static readonly TheoryData<string, string, string> AboutOthers = new()
    {
        { "POST", "/user/login/", "Id" }, { "POST", "/user/update/", "Id" }, { "GET", "/user/read/B", "" }, { "DELETE", "/user/delete/B", "" },
        { "POST", "/user/link/", "UId" }, { "POST", "/user/unlink/", "UId" },
        { "POST", "/user/update_granting/", "Id" }, { "POST", "/user/resource_history/", "UId" }, { "POST", "/gift-code/use", "UId" }, { "GET", "/mail/find-new/B", "" },
        { "DELETE", "/mail/delete-all/MAIL", "" },
        { "GET", "/elo/top/B", "" }, { "POST", "/elo/read-cache-daily-rank", "UId" }, { "GET", "/elo/end/B", "" }, { "POST", "/elo/read-history", "UiD" },
        { "GET", "/elo/read/B", "" }, { "DELETE", "/elo/received/B", "" },
        { "POST", "/elo/attack-target", "UId" }, { "GET", "/elo/find-target/B", "" }, { "POST", "/elo/update-team-attack", "UId" }, { "POST", "/elo/update", "UId" },
    };

    /// <summary>
    /// Each row is tried by four askers: A, two that call themselves B with a wrong or empty
    /// secret, and B himself.
    /// </summary>
    [Theory, MemberData(nameof(AboutOthers))]
    public async Task Nobody_speaks_for_another(string method, string path, string key)
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        await b.Store("B's game");
        // The number of a mail isn't known before the server gives it, so the row holds a
        // placeholder. This path names no account at all: the server has to find out from the mail
        // whose it is.
        path = path.Replace("MAIL", (await b.Get("/mail/find-new/B")).Json[0].GetProperty("Id").ToString());
        // One body serves all POST rows, and the key says which field names B. The spelling
        // differs from path to path, as with UId and UiD. Rows with an empty key are GET or DELETE
        // and send no body.
        Dictionary<string, object> body = new() { [key] = "B", ["Provider"] = 2, ["ProviderId"] = "name", ["Code"] = "WARMSOUP", ["Metadata"] = "A's game",
            ["Force"] = true, ["Power"] = 1, ["TargetID"] = "rival-1", ["TeamAttack"] = "x" };
        Task<Answer> Ask(Player player) => method switch { "GET" => player.Get(path), "DELETE" => player.Delete(path), _ => player.Post(path, body, password: "password") };

        Assert.Equal(403, (await Ask(a)).Status);
        // A wrong secret means the asker isn't known, hence 401; A above is known but has no right
        // to B, hence 403.
        Assert.Equal(401, (await Ask(new Player(home, "B") { Secret = "a secret that nobody knows, though it is long" })).Status);
        Assert.Equal(401, (await Ask(new Player(home, "B") { Secret = "" })).Status);
        // This has to come before B's own request, which in some rows overwrites or deletes the
        // game. B's success at the end shows that the others were refused for who they are and not
        // for a malformed question.
        Assert.Equal("B's game", (await b.Get("/user/read/B")).Text("Metadata"));
        Assert.Equal(200, (await Ask(b)).Status);
    }

    [Fact]
    public async Task A_game_is_never_written_over_a_newer_one_unasked()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        Assert.Equal(200, (await a.Store("first", 1)).Status);
        Assert.Equal(200, (await a.SignIn("Ingrid", "lamp-and-soup")).Status);

        // The name is found in lower case too, so it is the password that is refused here.
        Assert.Equal(403, (await b.SignIn("ingrid", "lamp-and-goat")).Status);
        Assert.Equal("first", (await b.SignIn("ingrid", "lamp-and-soup")).Text("Metadata"));
        // B still gives its own id but is now answered with account A, so what it stores from here
        // on goes there.
        Assert.Equal("A", (await b.Post("/user/login/", new { Id = "B" })).Text("Id"));
        // Its own game was there before: only the player can say which counts.
        Assert.Equal(409, (await b.Store("B's", 9)).Status);
        // Force settles the conflict although 2 is less than the 9 just refused. After that B's
        // next store needs no force.
        Assert.Equal(200, (await b.Store("second", 2, force: true)).Status);
        Assert.Equal(200, (await b.Store("third", 3)).Status);

        // A last stored 1, and B has brought the account to 3 since then.
        Assert.Equal(409, (await a.Store("old", 1)).Status);
        home.Restart();
        Assert.Equal(("third", 3.0), ((await a.Get("/user/read/A")).Text("Metadata"), (await a.Get("/user/read/A")).Number("Point")));
        // Force may also lower the number, here from 3 to 1. B's 4 is then refused though it is
        // higher, as A has written since B's last store: a higher number alone doesn't win.
        Assert.Equal(200, (await a.Store("chosen", 1, force: true)).Status);
        Assert.Equal(409, (await b.Store("fourth", 4)).Status);
    }

    [Fact]
    public async Task Signing_out_gives_a_computer_its_own_game_back()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        await a.Store("A's");
        await b.Store("B's");
        await a.SignIn("Ingrid", "lamp-and-soup");
        await b.SignIn("Ingrid", "lamp-and-soup");
        // UId is A, the account that B is on, and not B's own. The answer already carries the game
        // B had before it signed in.
        Assert.Equal("B's", (await b.Post("/user/unlink/", new { Provider = 2, UId = "A" })).Text("Metadata"));
        Assert.Equal("B", (await b.Post("/user/login/", new { Id = "B" })).Text("Id"));
        // With the sign-out B has also lost its right to read A.
        Assert.Equal(403, (await b.Get("/user/read/A")).Status);
        // The owner has his game, and the name is free again.
        Assert.Equal("", (await a.Post("/user/unlink/", new { Provider = 2, UId = "A" })).Text("Metadata"));
        // A different password is accepted because this sign-in takes the name anew instead of
        // being checked against the old password.
        Assert.Equal(200, (await b.SignIn("Ingrid", "another password")).Status);
    }

    [Fact]
    public async Task Passwords_can_t_be_tried_without_end()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        await a.SignIn("Ingrid", "lamp-and-soup");
        for (var i = 0; i < 5; i++) Assert.Equal(403, (await b.SignIn("Ingrid", "wrong " + i)).Status);
        // After five wrong tries even the right password gets 429, so the answer doesn't tell
        // whether it was right. Two minutes later the same try succeeds.
        Assert.Equal(429, (await b.SignIn("Ingrid", "lamp-and-soup")).Status);
        home.Now += TimeSpan.FromMinutes(2);
        Assert.Equal(200, (await b.SignIn("Ingrid", "lamp-and-soup")).Status);
    }

    [Fact]
    public async Task Nor_many_at_once()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        await a.SignIn("Ingrid", "lamp-and-soup");
        // All twenty are started without waiting for one another. Exactly five may be told that
        // they were wrong; a count taken only after each check would let more through.
        var answers = await Task.WhenAll(Enumerable.Range(0, 20).Select(i => b.SignIn("Ingrid", $"wrong guess {i}")));
        Assert.Equal(5, answers.Count(answer => answer.Status == 403));
    }

    [Fact]
    public async Task A_deleted_account_is_gone_and_its_guests_have_their_own_again()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        await a.Store("A's");
        await b.Store("B's");
        await a.SignIn("Ingrid", "lamp-and-soup");
        await b.SignIn("Ingrid", "lamp-and-soup");
        // The answer doesn't matter. The account is only meant to have been asked for its arena
        // data before it is deleted.
        await a.Get("/elo/read/A");
        Assert.Equal(200, (await a.Delete("/user/delete/A")).Status);
        // B never signed out. The end of account A alone has put it back on its own game.
        Assert.Equal("B's", (await b.Get("/user/read/B")).Text("Metadata"));
        // The id may join again after the deletion, but gets nothing of the old game.
        await home.Join("A");
        Assert.Equal("", (await a.Get("/user/read/A")).Text("Metadata"));
    }

    [Fact]
    public async Task Whoever_is_away_when_his_account_ends_comes_back_to_an_empty_one()
    {
        using var home = new Home();
        var (a, b, c) = (await home.Join("A"), await home.Join("B"), await home.Join("C"));
        await a.Store("A's");
        await a.SignIn("Ingrid", "lamp-and-soup");
        await c.SignIn("Oskar", "goat-and-soup");
        // B comes onto account A, then A leaves it for Oskar's account. So B, a guest, can delete
        // A while its first owner is elsewhere.
        await b.SignIn("Ingrid", "lamp-and-soup");
        await a.SignIn("Oskar", "goat-and-soup");
        Assert.Equal(200, (await b.Delete("/user/delete/A")).Status);

        // A goes back to an account that was deleted meanwhile. It must get an empty one under its
        // old id, not an error and not the old game.
        Assert.Equal(200, (await a.Post("/user/unlink/", new { Provider = 2, UId = "A" })).Status);
        Assert.Equal(("A", ""), ((await a.Get("/user/read/A")).Text("Id"), (await a.Get("/user/read/A")).Text("Metadata")));
    }

    [Fact]
    public async Task A_code_pays_once_and_a_lost_answer_comes_again()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        // Codes are told apart by case: the lower-case spelling isn't found.
        Assert.Equal(404, (await a.Get("/gift-code/read/warmsoup")).Status);
        Assert.Equal("WARMSOUP", (await a.Get("/gift-code/read/WARMSOUP")).Text("Name"));
        // The mark names one attempt. Sent again with the same mark, the request counts as a
        // repeat and not as a second use.
        Task<Answer> Use(Player player, string mark) => player.Post("/gift-code/use", new { UId = player.Id, Code = "WARMSOUP" }, mark);
        var paid = await Use(a, "one");
        Assert.StartsWith("Material;Gem;", paid.Text("Value"));
        home.Restart();
        // The repeat gets the first answer even after a restart, so the payment and its mark must
        // have been saved. A new mark gets 420, as does reading the code once it is used.
        Assert.Equal(paid.Text("Value"), (await Use(a, "one")).Text("Value"));
        Assert.Equal(420, (await Use(a, "two")).Status);
        Assert.Equal(420, (await a.Get("/gift-code/read/WARMSOUP")).Status);
        // B uses the same mark and the same code and is paid: both count for each player
        // separately.
        Assert.Equal(200, (await Use(b, "one")).Status);
    }

    [Fact]
    public async Task Mail_comes_when_it_is_due_and_never_again()
    {
        using var home = new Home();
        var a = await home.Join("A");
        async Task<int[]> Mails() => [.. (await a.Get("/mail/find-new/A")).Json.EnumerateArray().Select(mail => mail.GetProperty("Id").GetInt32())];
        var first = Assert.Single(await Mails());
        Assert.Equal(200, (await a.Delete($"/mail/delete-all/{first}")).Status);
        // Deleting a mail twice is no error, so a client that missed the first answer can simply
        // ask again.
        Assert.Equal(200, (await a.Delete($"/mail/delete-all/{first}")).Status);
        Assert.Empty(await Mails());
        home.Now += TimeSpan.FromDays(8);
        Assert.Single(await Mails());
    }

    [Fact]
    public async Task Two_servers_call_a_mail_the_same_but_never_give_two_one_number()
    {
        using var home = new Home();
        using var other = new Home();
        // Both homes have an account A with the same first mail, so only the server differs.
        // Letter says which mail it is on either, while Id must not be mistaken for one of the
        // other server.
        var (here, there) = ((await (await home.Join("A")).Get("/mail/find-new/A")).Json[0], (await (await other.Join("A")).Get("/mail/find-new/A")).Json[0]);
        Assert.Equal("welcome", here.GetProperty("Letter").GetString());
        Assert.Equal("welcome", there.GetProperty("Letter").GetString());
        Assert.NotEqual(here.GetProperty("Id").GetInt32(), there.GetProperty("Id").GetInt32());
    }

    [Fact]
    public async Task A_mail_of_an_account_that_was_left_doesn_t_bring_back_the_others()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        async Task<int[]> Mails(Player player) => [.. (await player.Get($"/mail/find-new/{player.Id}")).Json.EnumerateArray().Select(static mail => mail.GetProperty("Id").GetInt32())];
        int[] both = [.. await Mails(a), .. await Mails(b)];
        // The list holds one mail of each player. B's is deleted and A's passed over, yet the
        // answer is 200. In AboutOthers a list with nothing but another's mail gets 403.
        Assert.Equal(200, (await b.Delete($"/mail/delete-all/{string.Join(',', both)}")).Status);
        Assert.Equal((1, 0), ((await Mails(a)).Length, (await Mails(b)).Length));
    }

    [Fact]
    public async Task Only_the_lock_on_copies_is_the_player_s_to_turn()
    {
        using var home = new Home();
        var a = await home.Join("A");
        Assert.Equal("CloudSave", (await a.Post("/user/update_granting/", new { Id = "A", Lock = "CloudSave", UnLock = "" })).Text("Granting"));
        // One name the player may not unlock refuses the whole request. The login after it shows
        // that CloudSave wasn't unlocked on the way.
        Assert.Equal(403, (await a.Post("/user/update_granting/", new { Id = "A", Lock = "", UnLock = "CloudSave,Arena" })).Status);
        Assert.Equal("CloudSave", (await a.Post("/user/login/", new { Id = "A" })).Text("Granting"));
        Assert.Equal("", (await a.Post("/user/update_granting/", new { Id = "A", Lock = "", UnLock = "CloudSave" })).Text("Granting"));
    }

    [Fact]
    public async Task Nobody_keeps_the_server_calculating()
    {
        using var home = new Home();
        await home.Join("A");
        var statuses = new List<int>();
        for (var i = 0; i < 31; i++) statuses.Add((await home.Server.Answer(new Request("POST", Request.Root + "/user/link/") { From = "10.0.0.1", Secret = "nobody's" })).Status);
        // Counted from zero, these are the 30th and the 31st request: the last that is still
        // checked and the first that is turned away unchecked.
        Assert.Equal((401, 429), (statuses[29], statuses[30]));
    }

    [Fact]
    public async Task One_address_can_t_take_the_server_from_all_others()
    {
        using var home = new Home();
        async Task<int> Probe(string from) => (await home.Server.Answer(new Request("GET", Request.Root + "/tool/health/1") { From = from })).Status;
        for (var i = 0; i < 1200; i++) Assert.Equal(200, await Probe("10.0.0.1"));
        // The 1201st request of one address is refused while another address is still answered, so
        // the count is kept per address. After a minute the first may ask again.
        Assert.Equal((429, 200), (await Probe("10.0.0.1"), await Probe("10.0.0.2")));
        home.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(200, await Probe("10.0.0.1"));
    }
}
