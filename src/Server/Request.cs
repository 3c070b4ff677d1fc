namespace Brindlemoor.Server;

/// <summary>A question to the server, however it came: over a network or from the game around it.</summary>
public sealed record Request(string Method, string Path)
{
    /// <summary>What stands before every path.</summary>
    public const string Root = "/api/v1";
    /// <summary>Headers: what a computer proves itself with, the password of a sign-in, and a mark by which a repeated question is known.</summary>
    public const string SecretHeader = "x-account-secret", PasswordHeader = "x-account-password", MarkHeader = "x-request-mark", ApiKeyHeader = "x-api-key";

    public byte[] Body { get; init; } = [];
    public string Secret { get; init; } = "";
    public string Password { get; init; } = "";
    public string Mark { get; init; } = "";
    public string ApiKey { get; init; } = "";
    /// <summary>Whose questions are counted together; none for the game that carries the server inside.</summary>
    public string? From { get; init; }

    // Nobody prints a secret by accident: what is asked, but not by whom.
    public override string ToString() => $"{Method} {Path.Replace(Root, "").Split('/', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault()}";
}

/// <summary>The server's answer: a status as of the web, and a JSON text or nothing.</summary>
public sealed record Reply(int Status, byte[] Body)
{
    public Reply(int status) : this(status, []) { }
}

/// <summary>Ends a question with a status that says why.</summary>
sealed class Refusal(int status) : Exception($"refused with {status}")
{
    public const int NoSecret = 401, NotYours = 403, Unknown = 404, WrongMethod = 405, OtherGameIsNewer = 409, TooLarge = 413,
        OutOfCodes = 418, Expired = 419, Used = 420, OldVersion = 421, Unreadable = 422, TooMany = 429, Failed = 500, Unavailable = 503;

    public int Status { get; } = status;
}
