/*
 * Gives the tests a GameServer inside their own process, with a temporary folder and a clock that
 * they can set. Home opens, restarts and closes the server; Player builds requests and hands them
 * straight to it, without a socket; Answer holds the status and the parsed JSON. A Player keeps
 * the Home and not the server, so it goes on working after a restart.
 */
using System.Text;
using System.Text.Json;

namespace Brindlemoor.Server.Tests;

/// <summary>A server with a clock of its own, in a folder that outlives it.</summary>
sealed class Home : IDisposable
{
    /// <summary>
    /// Field and property initializers run before the constructor's body, so the folder and the
    /// clock are there when Open is called.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;

    public Home() => Server = Open();

    public GameServer Server { get; private set; }
    public DateTime Now { get; set; } = new(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc);

    public void Restart()
    {
        // The old server must let go of the folder before the new one opens it. The clock keeps
        // its time.
        Server.Dispose();
        Server = Open();
    }

    /// <summary>A computer that has logged in.</summary>
    public async Task<Player> Join(string id)
    {
        var player = new Player(this, id);
        Assert.Equal(200, (await player.Post("/user/login/", new { Id = id })).Status);
        return player;
    }

    public void Dispose()
    {
        Server.Dispose();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// The lambda reads Now at each call, so setting Now moves the time of a server that is already
    /// running.
    /// </summary>
    GameServer Open() => new(new ServerOptions(_folder) { Clock = () => Now });
}

/// <summary>What the server said.</summary>
readonly record struct Answer(int Status, JsonElement Json)
{
    /// <summary>
    /// Numbers come as text too, but a missing key throws, as does an answer without a body.
    /// </summary>
    public string Text(string key) => Json.GetProperty(key).ToString();
    public double Number(string key) => Json.GetProperty(key).GetDouble();
}

/// <summary>A computer with its secret.</summary>
sealed class Player(Home home, string id)
{
    public string Id => id;
    public string Secret { get; init; } = $"the secret of {id}".PadRight(40, '.');

    public Task<Answer> Get(string path) => Ask("GET", path);
    public Task<Answer> Delete(string path) => Ask("DELETE", path, new { });
    public Task<Answer> Post(string path, object body, string mark = "", string password = "") => Ask("POST", path, body, mark, password);

    public Task<Answer> Store(string game, double point = 1, bool force = false) =>
        Post("/user/update/", new { Id = id, Name = id, AppVersion = "0.1.0", Metadata = game, Point = point, Force = force });

    public Task<Answer> SignIn(string name, string password) => Post("/user/link/", new { Provider = 2, ProviderId = name, UId = id }, password: password);

    async Task<Answer> Ask(string method, string path, object? body = null, string mark = "", string password = "")
    {
        var reply = await home.Server.Answer(new Request(method, Request.Root + path)
        {
            Secret = Secret, Mark = mark, Password = password, Body = body is null ? [] : JsonSerializer.SerializeToUtf8Bytes(body),
        });
        return new(reply.Status, reply.Body.Length == 0 ? default : JsonDocument.Parse(Encoding.UTF8.GetString(reply.Body)).RootElement);
    }
}
