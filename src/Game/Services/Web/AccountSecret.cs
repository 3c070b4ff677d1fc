using System.Security.Cryptography;

namespace Brindlemoor.Game;

/// <summary>
/// What this computer proves itself with to the game server. It lies beside the saves and not in them, so that no copy of a
/// game carries it along, and is never shown.
/// </summary>
static class AccountSecret
{
    const int Bytes = 32;
    const string FileName = "account-secret";

    static readonly RunStatic<string?> Known = new();

    /// <summary>None while it can't be read, as when another program holds the file. With a new one the account would be somebody else's for good.</summary>
    public static string? Value => Known.Value ??= Read();

    /// <summary>From now on it is another computer to the server.</summary>
    public static void Renew() => Known.Value = Make();

    static string? Read()
    {
        var file = Path.Combine(App.DataFolder, FileName);
        try
        {
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: 2 * Bytes } kept) return kept;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[AccountSecret] it can't be read: {error.Message}");
            return null;
        }
        return Make();
    }

    static string Make()
    {
        var file = Path.Combine(App.DataFolder, FileName);
        var made = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(Bytes));
        try
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            // Nobody else on this machine may read it.
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var writer = new StreamWriter(file + ".new", options)) writer.Write(made);
            File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[AccountSecret] it can't be kept: {error.Message}");
        }
        return made;
    }
}
