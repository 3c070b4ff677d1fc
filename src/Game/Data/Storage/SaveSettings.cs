using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>How saves are sealed.</summary>
public sealed class SaveSettings : ServiceSettingsSingleton<SaveSettings>
{
    /// <summary>Entries open only with the password that sealed them, so it never changes.</summary>
    public string Password { get; set; } = "";
}
