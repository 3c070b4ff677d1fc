using System.Security.Cryptography;
using System.Text;

namespace Brindlemoor.Server;

/// <summary>The computer that asks.</summary>
/// <param name="Own">The account with which it began.</param>
/// <param name="Account">The account that it plays: its own, or one that it has joined.</param>
/// <param name="Saw">The number of the newest copy that it wrote or took.</param>
sealed record Computer(byte[] Secret, string Own, string Account, long Saw);

/// <summary>A question with the slow part of reading it done, which needs no table.</summary>
sealed class Question(Request request, string argument)
{
    /// <summary>Shorter ones could be guessed.</summary>
    const int ShortestSecret = 32;

    /// <summary>What it says; none if nobody can read that.</summary>
    public Fields? Fields { get; } = Fields.Read(request.Body);
    /// <summary>It is long and random, so one quick hash hides it.</summary>
    public byte[] Secret { get; } = SHA256.HashData(Encoding.UTF8.GetBytes(request.Secret));
    public bool HasSecret => request.Secret.Length >= ShortestSecret;
    public string Argument => argument;
}

/// <summary>One question with all that its answer needs.</summary>
/// <param name="question">What was asked, read already.</param>
sealed class Visit(Database database, Question question, DateTime now, Rows rows)
{
    Computer? _computer;

    public Database Data => database;
    public Rows Rows => rows;
    public DateTime Now => now;
    /// <summary>What the path names after its operation.</summary>
    public string Argument => question.Argument;
    public Fields Fields => question.Fields ?? throw new Refusal(Refusal.Unreadable);
    public byte[] Secret => question.Secret;
    public bool HasSecret => question.HasSecret;

    /// <summary>Who asks. Without a secret that the server knows nobody is answered.</summary>
    public Computer Computer => _computer ??= Find() ?? throw new Refusal(Refusal.NoSecret);
    public string Account => Computer.Account;

    public Computer? Find() => HasSecret
        ? database.One("select own, account, saw from computers where secret = $0", row => new Computer(Secret, row.Text(0), row.Text(1), row.Long(2)), Secret)
        : null;

    /// <summary>After the computer has changed accounts.</summary>
    public Visit Again()
    {
        _computer = null;
        return this;
    }

    /// <summary>An id is no right: it stands in everybody's ladder.</summary>
    public void MustBeOwn(string id)
    {
        if (id != Computer.Account && id != Computer.Own) throw new Refusal(Refusal.NotYours);
    }
}
