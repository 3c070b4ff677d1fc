namespace Brindlemoor.Game;

/// <summary>What became of a damaged save. It waits among the preferences until the player has been told.</summary>
public sealed class Recovery
{
    const string Entry = "Recovery";

    /// <summary>The moment to which the whole game went back. None when only single parts began anew.</summary>
    public DateTime BackTo;
    /// <summary>When the damaged save was last written, if that is known.</summary>
    public DateTime LastSaved;
    /// <summary>Where the damaged save was kept; empty when it had gone.</summary>
    public string File = "";

    /// <summary>Only settings began anew.</summary>
    public bool IsSettings;

    /// <summary>None when there is nothing to tell.</summary>
    public static Recovery? Untold => Preferences.Shared.Has(Entry) ? new JsonSerializer().Deserialize<Recovery>(Preferences.Shared.GetText(Entry)) : null;

    public void Tell() => Preferences.Shared.SetText(Entry, new JsonSerializer().Serialize(this));
    public static void Told() => Preferences.Shared.Delete(Entry);
}
