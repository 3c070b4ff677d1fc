using Brindlemoor.Platform;
using Brindlemoor.Server;

namespace Brindlemoor.Game;

/// <summary>Which game server is asked. Without an address the game carries one inside, and nothing leaves the machine.</summary>
public sealed class GameServerSettings : ServiceSettingsSingleton<GameServerSettings>
{
    /// <summary>As "http://192.168.0.2:5050".</summary>
    public string Address { get; set; } = "";
    public bool IsNamed => Address.Length > 0;
    /// <summary>Asked in place of the first where that can't be reached from the region "RU".</summary>
    public string RegionalAddress { get; set; } = "";
    /// <summary>Of two letters.</summary>
    public string Region { get; set; } = "";
    public string ApiKey { get; set; } = "";
}

/// <summary>Questions to servers.</summary>
public interface IWebRequestService : IService
{
    /// <summary>Always ends in a response, whatever happens on the way.</summary>
    Task<T> Send<T>(WebRequest<T> request) where T : WebResponse, new();
}

/// <summary>Asks on other threads; only the end of it comes back to the game's own. Names, secrets and saves never reach the log.</summary>
sealed class WebRequestService : Service, IWebRequestService
{
    static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(30);
    const int LongestReply = 16 << 20;

    static readonly RunStatic<HttpClient?> Client = new();
    static readonly RunStatic<Counter> Asked = new(static () => new Counter());

    /// <summary>Plays the network in tests.</summary>
    internal static RunStatic<Func<HttpMessageHandler, HttpMessageHandler>?> Between { get; } = new();
    /// <summary>Questions that are still on their way.</summary>
    internal static int Open => Volatile.Read(ref Asked.Value.Open);

    public async Task<T> Send<T>(WebRequest<T> request) where T : WebResponse, new()
    {
        var response = new T();
        if (!App.IsOnline || AccountSecret.Value is not { } secret) return response;
        var client = Client.Value ??= Connect();
        var counter = Asked.Value;
        Interlocked.Increment(ref counter.Open);
        await Task.Run(async () =>
        {
            try
            {
                await Ask(client, request, secret, response);
            }
            catch (Exception error)
            {
                response.SetResponseCode(0);
                Log.Warning($"[WebRequestService] {typeof(T).Name}: {error.GetType().Name}");
            }
            Interlocked.Decrement(ref counter.Open);
        });
        return response;
    }

    sealed class Counter
    {
        public int Open;
    }

    static async Task Ask<T>(HttpClient client, WebRequest<T> request, string secret, T response) where T : WebResponse, new()
    {
        using var message = new HttpRequestMessage(new HttpMethod(request.Method.ToString().ToUpperInvariant()), request.Url);
        if (request.Method != WebRequestMethod.Get)
        {
            message.Content = new ByteArrayContent(request.Body);
            message.Content.Headers.TryAddWithoutValidation("Content-Type", "application/json");
        }
        Add(Request.ApiKeyHeader, request.ApiKey);
        Add(Request.SecretHeader, secret);
        Add(Request.MarkHeader, request.Mark);
        Add(Request.PasswordHeader, Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(request.Password)));
        using var patience = new CancellationTokenSource(request.Timeout > 0 ? TimeSpan.FromSeconds(request.Timeout) : UsualPatience);
        using var reply = await client.SendAsync(message, patience.Token);
        var body = await reply.Content.ReadAsByteArrayAsync(patience.Token);
        response.Set((long)reply.StatusCode, body);
        if (!reply.IsSuccessStatusCode) Log.Info($"[WebRequestService] {typeof(T).Name}: {response.ResponseCode}");

        void Add(string header, string value)
        {
            if (value.Length > 0) message.Headers.TryAddWithoutValidation(header, value);
        }
    }

    static HttpClient Connect()
    {
        var folder = App.DataFolder;
        HttpMessageHandler way = GameServerSettings.Instance.IsNamed
            ? new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(10), AllowAutoRedirect = false }
            : new InsideServer(() => new GameServer(new ServerOptions(folder) { Clock = static () => Clock.UtcNow }));
        return new HttpClient(Between.Value?.Invoke(way) ?? way) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LongestReply };
    }
}
