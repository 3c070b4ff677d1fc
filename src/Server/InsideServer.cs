/*
 * Lets an HTTP client talk to a GameServer without a socket. SendAsync turns the message into a
 * Request, awaits the Reply and wraps its status and body in a response. The first message opens
 * the server, and disposing the handler closes it.
 */
using System.Net;
using System.Net.Http.Headers;

namespace Brindlemoor.Server;

/// <summary>Answers a web client from a server in the same process: nothing leaves it, and everything else is as on the web.</summary>
public sealed class InsideServer(Func<GameServer> open) : HttpMessageHandler
{
    readonly Lazy<GameServer> _server = new(open);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage message, CancellationToken cancel)
    {
        var request = new Request(message.Method.Method, message.RequestUri!.AbsolutePath)
        {
            Body = message.Content is null ? [] : await message.Content.ReadAsByteArrayAsync(cancel),
            Secret = Header(message, Request.SecretHeader),
            Password = Header(message, Request.PasswordHeader),
            Mark = Header(message, Request.MarkHeader),
            ApiKey = Header(message, Request.ApiKeyHeader),
        };
        // Cancelling ends only the wait: the server may still finish the question and keep its
        // effects.
        var reply = await _server.Value.Answer(request).WaitAsync(cancel);
        var content = new ByteArrayContent(reply.Body);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        return new HttpResponseMessage((HttpStatusCode)reply.Status) { Content = content, RequestMessage = message };
    }

    protected override void Dispose(bool disposing)
    {
        // Reading Value unasked would open a server just to close it.
        if (disposing && _server.IsValueCreated) _server.Value.Dispose();
        base.Dispose(disposing);
    }

    /// <summary>
    /// A missing header becomes "", the default in Request; several values are joined with nothing
    /// between them.
    /// </summary>
    static string Header(HttpRequestMessage message, string name) => message.Headers.TryGetValues(name, out var values) ? string.Concat(values) : "";
}
