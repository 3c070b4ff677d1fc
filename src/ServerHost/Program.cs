// The game's server by itself, for several computers of one home:
//
//     dotnet run --project src/ServerHost -- [--urls http://0.0.0.0:5050] [--folder FOLDER] [--key API_KEY] [--rate REQUESTS]
//
// Without an address it listens to this machine only. The rate is that of one caller, in a minute.

using Brindlemoor.Server;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Logging;

const string Home = "http://127.0.0.1:5050";

// The arguments are parsed here and not handed to the builder, so only the keys looked up below
// have an effect: urls, folder, key and rate.
var asked = new ConfigurationBuilder().AddCommandLine(args).Build();
var builder = WebApplication.CreateSlimBuilder();
builder.Logging.SetMinimumLevel(LogLevel.Warning);
builder.WebHost.UseUrls(asked["urls"] ?? Home);
builder.WebHost.ConfigureKestrel(static kestrel =>
{
    kestrel.AddServerHeader = false;
    kestrel.Limits.MaxRequestBodySize = GameServer.MostBytes;
    // 16 << 10 is 16384 bytes, allowed once for the request line and once more for all headers
    // together.
    kestrel.Limits.MaxRequestLineSize = kestrel.Limits.MaxRequestHeadersTotalSize = 16 << 10;
    kestrel.Limits.MaxConcurrentConnections = 1000;
    kestrel.Limits.RequestHeadersTimeout = TimeSpan.FromSeconds(10);
    // A body may crawl for five seconds; if it then stays under 1000 bytes a second, reading it
    // throws, and the handler below turns that into a status.
    kestrel.Limits.MinRequestBodyDataRate = new MinDataRate(1000, TimeSpan.FromSeconds(5));
});

var folder = Path.GetFullPath(asked["folder"] ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Brindlemoor-server"));
var options = new ServerOptions(folder) { ApiKey = asked["key"] ?? "" };
// One number sets two limits: with 600, that is 600 requests a minute and 600 new accounts an
// hour. Without a readable number the defaults of ServerOptions stay.
if (int.TryParse(asked["rate"], out var rate)) options = options with { RequestsPerMinute = rate, AccountsPerHour = rate };
// Run at the end blocks until the host has stopped, so the server is disposed only after that.
using var server = new GameServer(options);
var app = builder.Build();
app.Run(async context =>
{
    var question = context.Request;
    using var body = new MemoryStream();
    try
    {
        await question.Body.CopyToAsync(body, context.RequestAborted);
    }
    catch (Microsoft.AspNetCore.Http.BadHttpRequestException error)
    {
        // Too long, or too slow.
        context.Response.StatusCode = error.StatusCode;
        return;
    }
    // RawTarget is the path as it was sent, still escaped: "/a%20b?x=1" arrives as "/a%20b". A
    // missing header becomes an empty string, not null.
    var reply = await server.Answer(new Request(question.Method, context.Features.Get<IHttpRequestFeature>()!.RawTarget.Split('?')[0])
    {
        Body = body.ToArray(),
        Secret = question.Headers[Request.SecretHeader].ToString(),
        Password = question.Headers[Request.PasswordHeader].ToString(),
        Mark = question.Headers[Request.MarkHeader].ToString(),
        ApiKey = question.Headers[Request.ApiKeyHeader].ToString(),
        From = context.Connection.RemoteIpAddress?.ToString() ?? "",
    });
    context.Response.StatusCode = reply.Status;
    context.Response.ContentType = "application/json";
    context.Response.ContentLength = reply.Body.Length;
    await context.Response.Body.WriteAsync(reply.Body, context.RequestAborted);
});
// Registered before Run, but called once listening has begun, when Urls holds the addresses really
// bound.
app.Lifetime.ApplicationStarted.Register(() => Console.WriteLine($"The server listens on {string.Join(", ", app.Urls)} and keeps its data in {folder}."));
app.Run();
