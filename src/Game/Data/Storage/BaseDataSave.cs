namespace Brindlemoor.Game;

/// <summary>What the save manager needs of a section.</summary>
public interface IDataSave
{
    string Key { get; set; }
    int Version { get; }

    void ForceFix();
    void Fix();
    void FixVersion(int value, Action? action = null);
    void Clear();
    void Dirty();
    void Save();
    void SaveDirty();
    void StackSave(float stack = 0.2f);
}

/// <summary>
/// A section of the player's saved state. Whatever changes it marks it with <see cref="Dirty"/>, and marked means stored. All
/// changed sections are written together, at the end of a frame, so that goods and their price can't be torn apart.
/// </summary>
public abstract class BaseDataSave : IDataSave
{
    public string key = "";
    /// <summary>The last repair step that was applied.</summary>
    public int version;

    /// <summary>
    /// How long a change waits for others, so that a busy village doesn't write in every frame. With the longest frame after it
    /// that makes 0.2.
    /// </summary>
    const double MarkedSeconds = 0.15;

    bool _isDirty;
    double _dueAt = double.PositiveInfinity;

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

    /// <summary>
    /// Says that the section changed: it is stored within 0.2 seconds, together with all others that changed. Whatever changes
    /// a section calls this, and nobody has to do more.
    /// </summary>
    public void Dirty()
    {
        _isDirty = true;
        _dueAt = Math.Min(_dueAt, Time.RealNow + MarkedSeconds);
    }

    /// <summary>
    /// Stores at the end of this frame. Only for what mustn't be lost even with the power: what was paid or given, and whatever
    /// comes before a restart.
    /// </summary>
    public virtual void Save() => (_isDirty, _dueAt) = (true, double.NegativeInfinity);

    /// <summary>The same if anything has changed.</summary>
    public void SaveDirty()
    {
        if (_isDirty) Save();
    }

    /// <summary>The same as <see cref="Dirty"/>, however long the caller would wait.</summary>
    public void StackSave(float stack = 0.2f) => Dirty();

    /// <summary>Whether it is time to store the section.</summary>
    internal bool IsDue => Time.RealNow >= _dueAt;

    internal void Written()
    {
        _isDirty = false;
        _dueAt = double.PositiveInfinity;
    }

    /// <summary>Still changed, but no reason to write by itself: it would fail again in every frame.</summary>
    internal void Failed() => _dueAt = double.PositiveInfinity;
}
