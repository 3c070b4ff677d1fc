using System.Diagnostics;
using Brindlemoor.Server;

namespace Brindlemoor.Game;

/// <summary>What the game server costs: the player who has it inside, and those who share one.</summary>
static class ServerBench
{
    const int Starts = 7, Rounds = 6, Uploads = 12, Frames = 240, Clients = 64, Questions = 40;

    public static IEnumerable<Measured> Measure()
    {
        yield return new Measured("server: start with it inside to one without", InsideToWithout(), 1.1);
        yield return new Measured("server: frame that storing a grown save adds", AddedFrame(), 2);
        yield return new Measured("server: profile update to a health probe, 64 at once", UpdateToProbe(), 5);
        yield return new Measured("server: bytes to tell of gems when nobody records", UnheardBytes(), 0);
    }

    /// <summary>One after the other, so that other work on the machine hits both.</summary>
    static double InsideToWithout()
    {
        var (inside, without) = (new double[Starts], new double[Starts]);
        for (var i = 0; i < Starts; i++) (inside[i], without[i]) = (BootBench.SecondsOf(BootBench.OnlineProbe), BootBench.SecondsOf(BootBench.OfflineProbe));
        return DrawingBench.Median(inside) / DrawingBench.Median(without);
    }

    /// <summary>
    /// By how much it outlasts the longest frame that the village has anyway, as it writes all the time, on top of a usual one.
    /// The best round counts, as the machine has other work too.
    /// </summary>
    static double AddedFrame()
    {
        using var folder = new PassingFolder();
        var best = double.MaxValue;
        using var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder.Path, true);
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 2);
        SettledVillage.Settle(25, seconds => GameHost.Run(loop, seconds));
        Grow();
        while (!DataManager.Save.Login.IsAuth) Pass(loop);
        // None can be better than one that adds nothing.
        for (var round = 0; round < Uploads && best > 1; round++)
        {
            var usual = new double[Frames];
            for (var i = 0; i < Frames; i++) usual[i] = Pass(loop);
            var (longest, upload) = (0.0, (Task<bool>?)null);
            // The click that begins it is a frame too.
            for (var i = 0; i < Frames || !upload!.IsCompleted; i++) longest = Math.Max(longest, Pass(loop, () => upload ??= CloudManager.Instance.Upload(true)));
            if (!upload!.Result) throw new InvalidOperationException("The game wasn't stored.");
            best = Math.Min(best, 1 + Math.Max(0, longest - usual.Max()) / DrawingBench.Median(usual));
        }
        return best;
    }

    static double Pass(GameLoop loop, Action? with = null)
    {
        var seconds = DrawingBench.Seconds(() =>
        {
            with?.Invoke();
            loop.Frame(GameHost.OffscreenFrame);
        });
        // As with a screen, the rest of the frame belongs to other threads.
        Thread.Sleep(2);
        return seconds;
    }

    /// <summary>Mail and reports of years.</summary>
    static void Grow()
    {
        var save = DataManager.Save;
        save.MailReward.Cache([.. Enumerable.Range(1000, 400)
            .Select(id => new MailRewardItemSave { Id = id, Title = $"Mail {id}", Content = new string('x', 300), Attachment = "Loots#Material;Gem;5",
                CreatedAt = DateTimeManager.NowUtc })]);
        for (var i = 0; i < 20; i++) save.Arena.AddRevengeHistory(new ArenaBattleReportData { Id = i, Name = "Somebody", Team = new string('1', 100), Gear = new string('2', 400) });
        save.Resource.PutBack(Enumerable.Range(0, 1000).Select(i => new ResourceHistory { Name = $"Gem {i}", Place = "Village", CreatedAt = DateTimeManager.NowUtc }));
        save.Save();
    }

    /// <summary>What one of 64 waits for each, asked as a game asks.</summary>
    static double UpdateToProbe()
    {
        using var folder = new PassingFolder();
        var (update, probe) = (double.MaxValue, double.MaxValue);
        using var http = new HttpClient(new InsideServer(() => new GameServer(new ServerOptions(folder.Path)))) { BaseAddress = new Uri("http://inside") };
        Task<HttpResponseMessage> Ask(int client, string path, string body) => http.SendAsync(new HttpRequestMessage(HttpMethod.Post, Request.Root + path)
        {
            Headers = { { Request.SecretHeader, $"the secret of client {client}".PadRight(40, '.') } },
            Content = new StringContent(body),
        });
        Together(client => Ask(client, "/user/login/", $$"""{"Id":"client-{{client}}"}"""));
        for (var round = 0; round < Rounds; round++)
        {
            probe = Math.Min(probe, Together(_ => http.GetAsync(Request.Root + "/tool/health/1")));
            update = Math.Min(update, Together(client => Ask(client, "/user/update/", $$"""{"Id":"client-{{client}}","Name":"Ann","Avatar":{{round}},"Metadata":""}""")));
        }
        return update / probe;
    }

    static double Together(Func<int, Task<HttpResponseMessage>> ask)
    {
        var clock = Stopwatch.StartNew();
        Task.WaitAll([.. Enumerable.Range(0, Clients).Select(client => Task.Run(async () =>
        {
            for (var i = 0; i < Questions; i++)
                using (var reply = await ask(client)) reply.EnsureSuccessStatusCode();
        }))]);
        return clock.Elapsed.TotalSeconds;
    }

    /// <summary>By how much telling of a gain and a spending outweighs having them.</summary>
    static double UnheardBytes()
    {
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder.Path, false);
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 2);
        var (goods, gems) = (DataManager.Save.MaterialInventory, new MaterialData { Type = MaterialType.Gem, Value = 1 });
        var silent = Bytes(() => { goods.Increase(gems); goods.Subtract(gems); });
        return Bytes(() => { goods.Increase(Location.Mail, "Server", gems); goods.Subtract(Location.Mail, "Server", gems); }) - silent;

        static long Bytes(Action act)
        {
            // What is made once counts for neither.
            act();
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < Questions; i++) act();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
