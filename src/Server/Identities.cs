using System.Security.Cryptography;
using System.Text;

namespace Brindlemoor.Server;

/// <summary>A password as it is kept. To try one costs a good part of a second, on purpose.</summary>
sealed record PasswordHash(byte[] Salt, byte[] Hash)
{
    const int Rounds = 600_000, Bytes = 32;

    /// <summary>With the salt of a known password, or with a new one.</summary>
    public static PasswordHash Of(string password, byte[]? salt)
    {
        salt ??= RandomNumberGenerator.GetBytes(Bytes);
        return new(salt, Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Rounds, HashAlgorithmName.SHA256, Bytes));
    }
}

/// <summary>
/// Names with passwords, by which a player finds his account on another computer. A computer that signs in joins the account;
/// signing out gives it back its own.
/// </summary>
static class Identities
{
    /// <summary>As it is sent, which makes eight signs of six.</summary>
    const int ShortestPassword = 8;

    public static byte[]? SaltOf(Visit visit)
    {
        // Nobody without an account keeps the server calculating.
        _ = visit.Computer;
        return visit.Data.One("select salt from identities where provider = $0 and name = $1", row => row.Bytes(0), visit.Fields.Int("Provider"), NameOf(visit));
    }

    public static Reply Link(Visit visit, string password, PasswordHash tried)
    {
        var (provider, name) = (visit.Fields.Int("Provider"), NameOf(visit));
        visit.MustBeOwn(visit.Fields.Text("UId"));
        visit.Data.Run("update accounts set displayName = $1, photoUrl = $2 where id = $0", visit.Account, visit.Fields.Text("DisplayName"), visit.Fields.Text("PhotoUrl"));
        if (visit.Data.One("select account, hash from identities where provider = $0 and name = $1", row => (Account: row.Text(0), Hash: row.Bytes(1)), provider,
            name) is not { Account: not null } known)
        {
            if (password.Length < ShortestPassword) throw new Refusal(Refusal.Unreadable);
            // One name for each kind of sign-in.
            visit.Data.Run("delete from identities where provider = $0 and account = $1", provider, visit.Account);
            visit.Data.Run("insert into identities (provider, name, account, salt, hash) values ($0, $1, $2, $3, $4)", provider, name, visit.Account, tried.Salt, tried.Hash);
            return Json.Object(("Metadata", ""));
        }
        if (!CryptographicOperations.FixedTimeEquals(known.Hash, tried.Hash)) throw new Refusal(Refusal.NotYours);
        if (known.Account == visit.Account) return Json.Object(("Metadata", ""));
        visit.Data.Run("update computers set account = $1, saw = 0 where secret = $0", visit.Secret, known.Account);
        return Json.Object(("Metadata", visit.Again().Game()));
    }

    public static Reply Unlink(Visit visit)
    {
        visit.MustBeOwn(visit.Fields.Text("UId"));
        var computer = visit.Computer;
        if (computer.Account == computer.Own)
        {
            visit.Data.Run("delete from identities where provider = $0 and account = $1", visit.Fields.Int("Provider"), visit.Account);
            return Json.Object(("Metadata", ""));
        }
        visit.Data.Run("update computers set account = own, saw = 0 where secret = $0", visit.Secret);
        return Json.Object(("Metadata", visit.Again().Game()));
    }

    static string Game(this Visit visit) => Copies.Newest(visit).Game ?? "";

    static string NameOf(Visit visit) => visit.Fields.Text("ProviderId", 64) is { Length: > 0 } name ? name : throw new Refusal(Refusal.Unreadable);
}
