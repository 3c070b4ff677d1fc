/*
 * Sets the game against a server whose answers get damaged, and against one that stays silent. In
 * the first test Mangler takes the place of the network: it picks the honest answer for a path,
 * spoils the body, and may lose the answer or change its status. Hundreds of rounds send many
 * requests at once and run frames until all have ended; the id, the gems and the error list must
 * come through unharmed. The second test looks only at the message the player gets.
 */
using System.Net;
using System.Text;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever a server answers, the game goes on and loses nothing.</summary>
[Collection("Game")]
public class ReplyTests
{
    const int Rounds = 700;

    /// <summary>
    /// Values that are valid JSON but of the wrong kind or size, such as 1e999, which no double can
    /// hold, or half of a surrogate pair.
    /// </summary>
    static readonly string[] Nonsense = ["null", "-1", "1e308", "1e999", "99999999999999", "\"\"", "\"x\"", "[]", "{}", "true", "\"2;0;4\"", "\"CloudSave,Arena,,x\"", "[[1]]", "\"\\ud800\""];

    /// <summary>Answers as an honest server would, and then something happens to it on the way.</summary>
    sealed class Mangler(int seed) : HttpMessageHandler
    {
        const string Player = """{"UId":"A","Name":"Ann","Power":900.5,"Avatar":1,"Frame":0,"Team":"2;0;4;0","Point":1016,"Rank":3,"Percent":2.5,"Gear":"","Pool":0,"Medal":0,"TeamAttack":""}""";
        const string Profile = """{"Id":"A","Name":"Ann","Avatar":1,"Frame":0,"AppVersion":"0.1.0","DisplayName":"","PhotoUrl":"","GoogleId":"","AppleId":"","FacebookId":"","Granting":"","Point":0,"Ban":0,"BalanceCurrency":"","CurrentLevel":0}""";

        /// <summary>
        /// One seeded generator decides everything that goes wrong. The order in which requests
        /// arrive still decides which of them is hit.
        /// </summary>
        readonly Random _random = new(seed);
        public int Answered;

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            // Requests can come from several threads, and neither Random nor the counter bears
            // that without a lock.
            lock (_random)
            {
                Answered++;
                var body = Mangled(Honest(request.RequestUri!.AbsolutePath));
                // One answer in 25 is lost. It has been counted by then, as a server would have
                // done its work already.
                if (_random.Next(25) == 0) throw new HttpRequestException("The line is dead.");
                // One answer in five gets another status, whatever its body is, so a good body can
                // come with a 500 and a broken one with a 200.
                var status = _random.Next(5) == 0 ? new[] { 204, 301, 400, 401, 403, 404, 409, 418, 429, 500, 503 }[_random.Next(11)] : 200;
                return Task.FromResult(new HttpResponseMessage((HttpStatusCode)status) { Content = new ByteArrayContent(body) });
            }
        }

        /// <summary>
        /// Takes the path without its first part: "/api/v1/user/read/A" is looked up as
        /// "/user/read/A". The order matters, since the general "/user/" would otherwise catch the
        /// special paths above it. A path that isn't listed gets an empty object.
        /// </summary>
        static string Honest(string path) => path["/api/v1".Length..] switch
        {
            var at when at.StartsWith("/user/read/") => """{"Id":"A","Point":5,"Metadata":"{}","UpdatedAt":"2030-05-08T10:00:00Z"}""",
            "/user/link/" or "/user/unlink/" => """{"Metadata":""}""",
            "/user/update_granting/" => """{"Granting":""}""",
            var at when at.StartsWith("/user/") => Profile,
            var at when at.StartsWith("/gift-code/") => """{"Name":"WARMSOUP","Value":"Material;Gem;1"}""",
            var at when at.StartsWith("/mail/find") =>
                """[{"Id":5,"Title":"Hello","Content":"You","Attachment":"Loots#Material;Gem;1","Source":"Server","Data":"","CreatedAt":"2030-05-08T10:00:00Z","Read":false,"Claimed":false,"ForceDelete":false}]""",
            var at when at.StartsWith("/elo/top") || at.StartsWith("/elo/find-target") => $"[{Player},{Player}]",
            "/elo/get-final-season" => """{"SeasonIndex":4,"StartAt":"2030-05-06T00:00:00Z","EndAt":"2030-05-12T23:59:59Z"}""",
            "/elo/read-history" => """[{"Id":1,"Target":"B","Point":-5,"Actively":false,"Avatar":1,"Frame":0,"Team":"","Name":"B","Gear":"","Power":5}]""",
            "/elo/read-cache-daily-rank" => """[{"Id":1,"UId":"A","Rank":3,"Medal":0}]""",
            "/elo/attack-target" => """{"Point":1016,"Rank":1,"Percent":2.5,"Offset":16,"TargetName":"B","TargetPoint":1000,"Avatar":1,"NewRank":0,"AppsflyerId":"","MatchId":1}""",
            var at when at.StartsWith("/elo/end") || at.StartsWith("/elo/read/") => Player,
            _ => "{}",
        };

        /// <summary>
        /// Six of the eight draws damage the text. The seventh does so only once in 60 times and
        /// otherwise falls to the default with the eighth, so about a quarter of the bodies stay
        /// whole.
        /// </summary>
        byte[] Mangled(string text)
        {
            switch (_random.Next(8))
            {
                // The cut falls anywhere from nothing at all to one character short of the whole.
                case 0: return Encoding.UTF8.GetBytes(text[.._random.Next(text.Length)]);
                case 1: return Encoding.UTF8.GetBytes(text + text);
                case 2: return [];
                case 3: return Encoding.UTF8.GetBytes("<html>Please log in to the hotel's network</html>");
                case 4:
                    // A value becomes another.
                    var colon = text.IndexOf(':', _random.Next(text.Length));
                    // From {"Name":"WARMSOUP","Value":...} it can make {"Name":-1,"Value":...}.
                    // The colons within a time count too, and then the quotes no longer match. If
                    // no colon follows the chosen place, the text stays as it is.
                    var end = colon < 0 ? -1 : text.IndexOfAny([',', '}'], colon);
                    return Encoding.UTF8.GetBytes(end < 0 ? text : text[..(colon + 1)] + Nonsense[_random.Next(Nonsense.Length)] + text[end..]);
                case 5:
                    var noise = new byte[_random.Next(300)];
                    _random.NextBytes(noise);
                    return noise;
                // 17 MiB of zeros, in about one of 480 answers, as it costs time and memory.
                case 6 when _random.Next(60) == 0: return new byte[17 << 20];
                default: return Encoding.UTF8.GetBytes(text);
            }
        }
    }

    [Fact]
    public void Broken_answers_never_break_the_game_nor_take_anything()
    {
        var mangler = new Mangler(3);
        // Has to stand before the village starts. Every way to the server becomes this one
        // mangler, so its counter sees all requests.
        WebRequestService.Between.Value = _ => mangler;
        using var village = new Village(isOnline: true);
        var save = Village.Save;
        save.Login.Id = "A";
        save.Login.SetName("Ingrid");
        var gems = Computer.Gems;
        var arena = Assets.Get<SOArenaPlayerData>();
        village.Run.Run(1);
        for (var round = 0; round < Rounds; round++)
        {
            // Set anew in each round, so that the attack has its target whatever the round before
            // left behind.
            save.Arena.SetMissingTarget(new() { UId = "B" });
            arena.SetTarget(new() { UId = "B" });
            Task[] asked =
            [
                Assets.Get<SOAPIUserUpdateInfo>().UpdateInfoUser(1, "Ingrid"), Assets.Get<SOAPIUserUpdateGranting>().UpdateGranting(new GrantingData { Unlock = [Granting.CloudSave] }, false),
                CloudManager.Instance.Read(), Assets.Get<SOAPIArenaGetSeason>().GetSeason(), Assets.Get<SOAPIArenaGetTop>().GetTopFifty(), Assets.Get<SOAPIArenaGetTopEndDaily>().GetTopEndDaily(0),
                Assets.Get<SOAPIArenaGetTopEndSeason>().GetTopEndSeason(), Assets.Get<SOAPIArenaReadBattleReport>().ReadHistory(0), Assets.Get<SOAPIArenaReadInformation>().ReadInformation(),
                Assets.Get<SOAPIFindTargetArena>().FindTarget(), Assets.Get<SOAPIAttackTargetArena>().AttackTargetAndGetPoint(true), Assets.Get<SOAPIArenaReceiveData>().ReceiveDataEndSeason(),
                new MessageRequest("hello").Send(), new ApiRequest<ListResponse<MailRewardItemSave>>(WebRequestMethod.Get, "/mail/find-new/A").Send(),
            ];
            APIManager.Instance.Login();
            // The limit keeps a request that hangs from holding up the test for good; the next
            // line then reports it as not completed.
            for (var frames = 0; frames < 2000 && !Array.TrueForAll(asked, task => task.IsCompleted); frames++) village.Run.Frame();
            // Broken answers have to be dealt with inside the calls: an exception that reaches the
            // task counts as a failure.
            Assert.All(asked, task => Assert.True(task.IsCompletedSuccessfully, task.Exception?.ToString()));
            Assert.NotEqual("", save.Login.Id);
        }
        // 700 rounds of 14 calls make 9,800, and a login comes with each round. A count above
        // 10,000 shows that the calls did go out and didn't end early.
        Assert.True(mangler.Answered > 10_000, $"{mangler.Answered}");
        // The last login is answered on another thread.
        village.Run.RunUntil(static () => !GameScene.Instance!.IsShow<UIWaiting>());
        Assert.Equal(gems, Computer.Gems);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_server_that_is_silent_is_called_so()
    {
        // Nothing is said here about being online, unlike in the test above, and saving the name
        // needs an answer.
        using var village = new Village();
        GameScene.Instance!.Show<UISettingRename>();
        village.Run.Run(0.6);
        Input.Push(InputEvent.Type("kin"));
        village.Run.Run(0.1);
        village.Run.Tap("Save");
        village.Run.Run(0.2);
        Assert.Equal("The server does not answer", village.Run.Find<UIToastItem>()?.txtContent.Text);
    }
}
