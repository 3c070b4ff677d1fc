namespace Brindlemoor.Game;

/// <summary>Tells in which side villages its object belongs; in the main village it always does.</summary>
public sealed class RemoteMonoEntity : MonoEntity
{
    internal List<RemoteEventType> _remotes = [];
    /// <summary>The list names where it belongs, else where it doesn't.</summary>
    internal bool _isContain = true;

    public IReadOnlyList<RemoteEventType> Remotes => _remotes;
    public bool IsValid => DataManager.Live.Local.Event is var theme && (theme == RemoteEventType.None || _remotes.Contains(theme) == _isContain);
}

/// <summary>A configuration object that only some side villages have.</summary>
public abstract class SORemoteEntity : SOEntity
{
    /// <summary>Where it takes part; none means everywhere. "None" is the main village.</summary>
    [Authored] protected internal List<RemoteEventType> remotes = [];

    public IReadOnlyList<RemoteEventType> Remotes => remotes;
    public bool IsValid => remotes.Count == 0 || remotes.Contains(DataManager.Live.Local.Event);
}
