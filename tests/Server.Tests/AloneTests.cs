/*
 * Runs the built server host as a separate process and questions it over HTTP or a bare socket.
 * Alone starts the process, learns its address from the first line it prints, and kills it when
 * disposed. The kill test starts it again and again on one folder while Write keeps storing rising
 * numbers, then compares what the new process knows with what the old one had confirmed. The other
 * test sends malformed requests, then more good ones than the rate allows.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Http.Json;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;

namespace Brindlemoor.Server.Tests;

/// <summary>The server as a program of its own, asked through a socket.</summary>
public class AloneTests
{
    const int Kills = 6, Clients = 8;

    sealed class Alone : IDisposable
    {
        readonly Process _process;

        public Alone(string folder, string rate = "1000000")
        {
            // Port 0 lets the system pick a free one, so the real address is known only from the
            // redirected output.
            _process = Process.Start(new ProcessStartInfo("dotnet",
                [Path.Combine(AppContext.BaseDirectory, "Brindlemoor.ServerHost.dll"), "--urls", "http://127.0.0.1:0", "--folder", folder, "--rate",
                    rate]) { RedirectStandardOutput = true })!;
            // Waits until the server prints its first line; null means that its output ended
            // without one.
            var line = _process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server didn't start.");
            Address = new Uri(line.Split(' ').First(word => word.StartsWith("http", StringComparison.Ordinal)).TrimEnd(','));
            Client = new HttpClient { BaseAddress = Address };
        }

        public Uri Address { get; }
        public HttpClient Client { get; }

        public Task<HttpResponseMessage> Post(string path, string secret, object body)
        {
            var message = new HttpRequestMessage(HttpMethod.Post, Request.Root + path) { Content = new ByteArrayContent(JsonSerializer.SerializeToUtf8Bytes(body)) };
            message.Headers.Add(Request.SecretHeader, secret);
            return Client.SendAsync(message);
        }

        /// <summary>As if the power went.</summary>
        public void Dispose()
        {
            // Kill gives the server no chance to finish its work, and the wait keeps the next
            // process from opening the folder too early. The kill test gets here twice a round, by
            // hand and at the end of the using block.
            _process.Kill();
            _process.WaitForExit();
            Client.Dispose();
        }
    }

    static string SecretOf(int client) => $"the secret of {client}".PadRight(40, '.');

    [Fact]
    public async Task A_kill_at_any_moment_loses_nothing_that_was_answered()
    {
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        // The last point confirmed for each client. Each Write task touches its own place only,
        // and the test reads them after all tasks have ended, so no lock is needed.
        var answered = new int[Clients];
        for (var round = 0; round <= Kills; round++)
        {
            using var server = new Alone(folder);
            for (var client = 0; client < Clients; client++)
            {
                using var reply = await server.Post("/user/login/", SecretOf(client), new { Id = $"client-{client}" });
                // The round stands on both sides only so that a failure shows it.
                Assert.Equal((HttpStatusCode.OK, round), (reply.StatusCode, round));
                var login = await reply.Content.ReadFromJsonAsync<JsonElement>();
                // The kill may come after a write was stored but before its answer arrived. With
                // 41 confirmed the server may say 41 or 42, but not 43, as a client waits for each
                // answer before it sends the next.
                Assert.InRange(login.GetProperty("Point").GetDouble(), answered[client], answered[client] + 1);
                answered[client] = (int)login.GetProperty("Point").GetDouble();
            }
            if (round == Kills) break;
            var clients = Enumerable.Range(0, Clients).Select(client => Task.Run(() => Write(server, client, answered))).ToArray();
            // From 100 ms in the first round to 285 ms in the sixth, so the kills fall at
            // different moments.
            await Task.Delay(100 + 37 * round);
            // The kill must come before the wait, as the writers stop only when their connection
            // breaks.
            server.Dispose();
            await Task.WhenAll(clients);
        }
        Assert.All(answered, count => Assert.True(count > Kills));
        Directory.Delete(folder, true);
    }

    static async Task Write(Alone server, int client, int[] answered)
    {
        try
        {
            while (true)
            {
                var next = answered[client] + 1;
                using var reply = await server.Post("/user/update/", SecretOf(client), new { Id = $"client-{client}", Metadata = $"game {next}", Point = (double)next });
                // Any other status leaves the number as it was, and the same one is sent again.
                if (reply.StatusCode == HttpStatusCode.OK) answered[client] = next;
            }
        }
        catch (Exception error) when (error is HttpRequestException or IOException or ObjectDisposedException or OperationCanceledException)
        {
            // The power went.
        }
    }

    [Fact]
    public async Task Callers_who_speak_no_web_are_turned_away()
    {
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        using (var server = new Alone(folder, rate: "5"))
        {
            foreach (var said in new[] { "hello\r\n\r\n", "GET\r\n\r\n", "POST /api/v1/user/login/ HTTP/1.1\r\nHost: x\r\nContent-Length: -5\r\n\r\n",
                $"GET /{new string('a', 40_000)} HTTP/1.1\r\nHost: x\r\n\r\n", "POST /api/v1/user/update/ HTTP/1.1\r\nHost: x\r\nContent-Length: 99999999999\r\n\r\n" })
            {
                using var socket = new TcpClient(server.Address.Host, server.Address.Port);
                await socket.GetStream().WriteAsync(Encoding.ASCII.GetBytes(said));
                Assert.Matches("^HTTP/1.1 4", await new StreamReader(socket.GetStream()).ReadLineAsync());
            }
            var statuses = new List<HttpStatusCode>();
            for (var i = 0; i < 8; i++) statuses.Add((await server.Client.GetAsync(Request.Root + "/tool/health/1")).StatusCode);
            Assert.Equal((HttpStatusCode.OK, HttpStatusCode.TooManyRequests), (statuses[0], statuses[^1]));
        }
        Directory.Delete(folder, true);
    }
}
