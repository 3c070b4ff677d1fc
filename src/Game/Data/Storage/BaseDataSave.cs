namespace Brindlemoor.Game;

/// <summary>What the save manager needs of a section.</summary>
public interface IDataSave
{
    string Key { get; set; }
    int Version { get; }

    void ForceFix();
    void Fix();
    void FixVersion(int value, Action? action = null);
    void Save();
    void StackSave(float stack = 0.2f);
    void Clear();
    void Dirty();
    void SaveDirty();
}

/// <summary>
/// A section of the player's saved state. Whatever changes it marks it changed at once. Writing waits for the end of the
/// frame and then takes all changed sections together, so that goods and their price can't be torn apart.
/// </summary>
public abstract class BaseDataSave : IDataSave
{
    public string key = "";
    /// <summary>The last repair step that was applied.</summary>
    public int version;

    bool _isDirty, _isAsked;
    float _stack;
    double _quietUntil;

    public string Key { get => key; set => key = value; }
    public int Version => version;

    /// <summary>Changed since it was last written.</summary>
    internal bool IsDirty => _isDirty;

    /// <summary>Before a restart: drops what belongs to the running scene.</summary>
    public virtual void ForceFix() { }

    /// <summary>After loading: fills what is missing and runs repair steps that are new.</summary>
    public virtual void Fix() { }

    /// <summary>Runs a repair step once in the life of a save.</summary>
    public void FixVersion(int value, Action? action = null)
    {
        if (version >= value) return;
        version = value;
        action?.Invoke();
        Dirty();
    }

    public virtual void Clear() => Dirty();

    public void Dirty() => _isDirty = true;

    public void SaveDirty()
    {
        if (_isDirty) Save();
    }

    /// <summary>Writes at the end of this frame.</summary>
    public virtual void Save() => _isDirty = _isAsked = true;

    /// <summary>Writes now when the section has been quiet for so many seconds, else as soon as they have passed.</summary>
    public void StackSave(float stack = 0.2f)
    {
        Dirty();
        _stack = stack;
        if (Time.RealNow >= _quietUntil) Save();
    }

    /// <summary>Whether somebody waits for the section to be written.</summary>
    internal bool IsDue => _isAsked || _isDirty && _stack > 0 && Time.RealNow >= _quietUntil;

    internal void Written()
    {
        _isDirty = _isAsked = false;
        _quietUntil = Time.RealNow + _stack;
        _stack = 0;
    }

    /// <summary>Still changed, but no reason to write by itself: it would fail again in every frame.</summary>
    internal void Failed()
    {
        _isAsked = false;
        _stack = 0;
    }
}
