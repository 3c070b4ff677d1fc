namespace Brindlemoor.Engine;

/// <summary>A label that shows the text of a key and reads it again when the language changes.</summary>
public sealed class LocalisedLabel : Label
{
    string _key = "";
    object?[] _arguments = [];

    public string Key
    {
        get => _key;
        set
        {
            _key = value;
            Read();
        }
    }

    /// <summary>What stands in place of "{0}", "{1}" and so on.</summary>
    public object?[] Arguments
    {
        get => _arguments;
        set
        {
            _arguments = value;
            Read();
        }
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Localisation.Changed.Value.AddListener(Read);
        Read();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Localisation.Changed.Value.RemoveListener(Read);
    }

    void Read()
    {
        if (IsLive && _key.Length > 0) Text = Localisation.Get(_key, _arguments);
    }
}
