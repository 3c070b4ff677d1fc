namespace Brindlemoor.Server;

/// <summary>Where a server keeps its data and what it goes by.</summary>
public sealed record ServerOptions(string Folder)
{
    /// <summary>What it has to give: people of the ladder, mails, codes.</summary>
    public string Rows { get; init; } = Path.Combine(AppContext.BaseDirectory, "content", "server");
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;
    /// <summary>Whoever asks must know it; empty lets everybody ask.</summary>
    public string ApiKey { get; init; } = "";
    /// <summary>From one address.</summary>
    public int RequestsPerMinute { get; init; } = 1200;
    /// <summary>Logins and sign-ins from one address.</summary>
    public int AccountsPerHour { get; init; } = 30;
}

/// <summary>
/// The game's own server: accounts, games that travel, mails, gift codes and the arena's ladder. It opens no socket; whoever
/// carries it hands it questions and passes its answers on.
/// </summary>
public sealed class GameServer : IDisposable
{
    const int SmallBody = 1 << 16, LargeBody = 3 * Copies.MostLetters;
    static readonly TimeSpan AnswersKept = TimeSpan.FromDays(30);

    delegate Reply Handler(Visit visit);
    readonly record struct Operation(string Method, Handler Answer, int MostBytes = SmallBody);

    /// <summary>By path. Those that end with a stroke take an argument or nothing.</summary>
    static readonly IReadOnlyDictionary<string, Operation> Operations = new Dictionary<string, Operation>
    {
        ["/tool/health/"] = new("GET", static visit => Json.Object(("Settled", visit.Data.Any("select 1 from ladder")))),
        ["/tool/log/"] = new("POST", Accounts.Message),
        [LoginPath] = new("POST", Accounts.Login),
        ["/user/update/"] = new("POST", Accounts.Update, LargeBody),
        ["/user/read/"] = new("GET", Copies.Read),
        ["/user/delete/"] = new("DELETE", Accounts.Delete),
        [LinkPath] = new("POST", static _ => throw new InvalidOperationException("A password comes first.")),
        ["/user/unlink/"] = new("POST", Identities.Unlink),
        ["/user/update_granting/"] = new("POST", Accounts.Grant),
        ["/user/resource_history/"] = new("POST", Accounts.History, 16 * SmallBody),
        ["/gift-code/read/"] = new("GET", GiftCodes.Read),
        ["/gift-code/use"] = new("POST", GiftCodes.Use),
        ["/mail/find-new/"] = new("GET", Mails.FindNew),
        ["/mail/delete-all/"] = new("DELETE", Mails.Delete),
        ["/elo/get-final-season"] = new("GET", Ladder.Season),
        ["/elo/top/"] = new("GET", Ladder.Top),
        ["/elo/read-cache-daily-rank"] = new("POST", Ladder.Days),
        ["/elo/end/"] = new("GET", Ladder.End),
        ["/elo/read-history"] = new("POST", Ladder.Reports),
        ["/elo/read/"] = new("GET", Ladder.Read),
        ["/elo/received/"] = new("DELETE", Ladder.Received),
        ["/elo/attack-target"] = new("POST", Ladder.Attack),
        ["/elo/find-target/"] = new("GET", Ladder.FindTargets),
        ["/elo/update-team-attack"] = new("POST", Ladder.UpdateAttackers),
        ["/elo/update"] = new("POST", Ladder.UpdateDefenders),
    };

    const string LoginPath = "/user/login/", LinkPath = "/user/link/";

    readonly ServerOptions _options;
    readonly Store _store;
    readonly Rows _rows;
    readonly Limits _limits;
    /// <summary>Trying passwords takes a core each.</summary>
    readonly SemaphoreSlim _hashing = new(2);

    public GameServer(ServerOptions options)
    {
        _options = options;
        _store = new Store(Path.Combine(options.Folder, "server.db"));
        _rows = new Rows(options.Rows);
        _limits = new Limits(options);
    }

    /// <summary>Longer questions needn't be read to their end.</summary>
    public static int MostBytes => LargeBody;

    /// <summary>Always ends in an answer. A change that was answered with success is on the disk.</summary>
    public async Task<Reply> Answer(Request request)
    {
        try
        {
            var (path, argument, operation) = Find(request);
            _limits.Count(request.From, path == LinkPath || path == LoginPath && request.Secret.Length > 0);
            if (_options.ApiKey.Length > 0 && request.ApiKey != _options.ApiKey) throw new Refusal(Refusal.NoSecret);
            if (request.Body.Length > operation.MostBytes) throw new Refusal(Refusal.TooLarge);
            if (path == LinkPath) return await Link(request);
            return await Run(request, argument, operation.Answer);
        }
        catch (Refusal refusal)
        {
            return new Reply(refusal.Status);
        }
        catch (Exception error)
        {
            // What was asked and by whom stays out of the log.
            Console.Error.WriteLine($"[Server] {request}: {error.GetType().Name} {error.StackTrace}");
            return new Reply(Refusal.Failed);
        }
    }

    public void Dispose()
    {
        _store.Dispose();
        _hashing.Dispose();
    }

    static (string Path, string Argument, Operation Operation) Find(Request request)
    {
        if (!request.Path.StartsWith(Request.Root, StringComparison.Ordinal)) throw new Refusal(Refusal.Unknown);
        var (path, argument) = (request.Path[Request.Root.Length..], "");
        if (!Operations.TryGetValue(path, out var operation))
        {
            var end = path.LastIndexOf('/') + 1;
            (path, argument) = (path[..end], Uri.UnescapeDataString(path[end..]));
            if (!Operations.TryGetValue(path, out operation)) throw new Refusal(Refusal.Unknown);
        }
        return operation.Method == request.Method ? (path, argument, operation) : throw new Refusal(Refusal.WrongMethod);
    }

    /// <summary>A question that comes again with its mark gets the answer that it had, and changes nothing twice.</summary>
    Task<Reply> Run(Request request, string argument, Handler answer) => Ask(request, argument, visit =>
    {
        if (request.Mark.Length == 0 || !visit.HasSecret) return answer(visit);
        if (visit.Data.One("select status, body from answers where secret = $0 and mark = $1", row => new Reply(row.Int(0), row.Bytes(1)), visit.Secret, request.Mark) is { } known) return known;
        var reply = answer(visit);
        visit.Data.Run("insert into answers (secret, mark, status, body, at) values ($0, $1, $2, $3, $4)", visit.Secret, request.Mark, reply.Status, reply.Body, visit.Now);
        visit.Data.Run("delete from answers where at < $0", visit.Now - AnswersKept);
        return reply;
    });

    /// <summary>A long question is read here, while the store answers others.</summary>
    Task<T> Ask<T>(Request request, string argument, Func<Visit, T> answer)
    {
        var question = new Question(request, argument);
        return _store.Run(database => answer(new Visit(database, question, _options.Clock(), _rows)));
    }

    /// <summary>The slow part of a sign-in happens beside the store, which others need meanwhile.</summary>
    async Task<Reply> Link(Request request)
    {
        var (salt, name) = await Ask(request, "", static visit => (Identities.SaltOf(visit), $"{visit.Fields.Int("Provider")} {visit.Fields.Text("ProviderId").ToUpperInvariant()}"));
        _limits.Try(name);
        await _hashing.WaitAsync();
        PasswordHash tried;
        try
        {
            tried = await Task.Run(() => PasswordHash.Of(request.Password, salt));
        }
        finally
        {
            _hashing.Release();
        }
        var reply = await Run(request, "", visit => Identities.Link(visit, request.Password, tried));
        _limits.WasRight(name);
        return reply;
    }
}
