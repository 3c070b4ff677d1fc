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
