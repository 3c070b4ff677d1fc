namespace Brindlemoor.Game;

/// <summary>
/// A record written as a text in a table. '#' cuts the text; the first piece is cut again at ';', every further piece is one
/// whole field, so that records can hold others.
/// </summary>
public abstract class BaseCommonData
{
    /// <summary>The whole text, where the record came from one.</summary>
    public string? Content { get; set; }

    protected BaseCommonData() { }

    public virtual object Clone() => MemberwiseClone();

    /// <summary>Reads the record's own fields from that place on.</summary>
    public abstract void Set(string[] fields, int start);

    /// <summary>Reads a whole text. An empty one leaves everything as it is.</summary>
    protected void Parse(string? text, int start)
    {
        Content = text;
        if (string.IsNullOrEmpty(text)) return;
        if (!text.Contains('#'))
        {
            Set(SharedTexts.Split(text, ';'), start);
            return;
        }
        var pieces = text.Split('#');
        Set([.. SharedTexts.Split(pieces[0], ';'), .. pieces[1..]], start);
    }

    /// <summary>A field that the record can't do without.</summary>
    protected static string Field(string[] fields, int at) =>
        at < fields.Length ? fields[at] : throw new FormatException($"field {at + 1} is missing in \"{string.Join(';', fields)}\"");
}

/// <summary>A record without fields.</summary>
public sealed class CommonData : BaseCommonData
{
    public override void Set(string[] fields, int start) { }
}
