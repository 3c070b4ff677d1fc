using System.Globalization;
using System.Text;

namespace Brindlemoor.Engine;

/// <summary>How a stretch of a text differs from the label's own style.</summary>
readonly record struct TextLook
{
    /// <summary>Letter size in units; 0 keeps the label's.</summary>
    public float Size { get; init; }
    /// <summary>Multiplied into the letter size.</summary>
    public float Share { get; init; }
    /// <summary>How far the letters are lifted, as a share of the label's size.</summary>
    public float Rise { get; init; }
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public Color? Color { get; init; }
    /// <summary>Name of the picture that stands in place of the character.</summary>
    public string? Sprite { get; init; }

    public static readonly TextLook Plain = new() { Share = 1 };
}

/// <summary>
/// Reads the marks in a text: b, i, sup, sub, size, color, br and sprite. Closing marks may be missing; what isn't a
/// mark is shown as it stands.
/// </summary>
sealed class Markup
{
    /// <summary>Stands in the text where a picture is.</summary>
    public const char PictureMark = '\uFFFC';

    readonly StringBuilder _text = new();
    readonly List<(int Start, TextLook Look)> _looks = [(0, TextLook.Plain)];
    readonly List<(string Name, Func<TextLook, TextLook> Change)> _open = [];

    /// <summary>The text without marks, and from which character on which look holds.</summary>
    public static (string Text, (int Start, TextLook Look)[] Looks) Read(string source)
    {
        if (!source.Contains('<')) return (source, Plain);
        var markup = new Markup();
        markup.ReadAll(source);
        return (markup._text.ToString(), [.. markup._looks]);
    }

    public static readonly (int, TextLook)[] Plain = [(0, TextLook.Plain)];

    void ReadAll(string source)
    {
        for (var i = 0; i < source.Length; i++)
        {
            var end = source[i] == '<' ? source.IndexOf('>', i) : -1;
            if (end > 0 && Apply(source[(i + 1)..end])) i = end;
            else _text.Append(source[i]);
        }
    }

    bool Apply(string mark)
    {
        if (mark.StartsWith('/')) return Close(mark[1..]);
        var nameEnd = mark.AsSpan().IndexOfAny('=', ' ');
        var name = nameEnd < 0 ? mark : mark[..nameEnd];
        var value = nameEnd >= 0 && mark[nameEnd] == '=' ? Unquote(mark[(nameEnd + 1)..].Split(' ')[0]) : "";
        switch (name)
        {
            case "b": return Open(name, look => look with { Bold = true });
            case "i": return Open(name, look => look with { Italic = true });
            case "sup": return Open(name, look => look with { Share = look.Share * 0.48f, Rise = look.Rise + 0.4f * look.Share });
            case "sub": return Open(name, look => look with { Share = look.Share * 0.6f, Rise = look.Rise - 0.12f * look.Share });
            case "size" when Size(value) is { } change: return Open(name, change);
            case "color" when TryColor(value, out var color): return Open(name, look => look with { Color = color });
            case "br": _text.Append('\n'); return true;
            case "sprite": return AddSprite(mark, value);
            default: return false;
        }
    }

    bool Open(string name, Func<TextLook, TextLook> change)
    {
        _open.Add((name, change));
        Update();
        return true;
    }

    bool Close(string name)
    {
        var at = _open.FindLastIndex(o => o.Name == name);
        if (at < 0) return name is "b" or "i" or "sup" or "sub" or "size" or "color";
        _open.RemoveAt(at);
        Update();
        return true;
    }

    void Update()
    {
        var look = TextLook.Plain;
        foreach (var (_, change) in _open) look = change(look);
        Begin(look);
    }

    void Begin(TextLook look)
    {
        if (_looks[^1].Start == _text.Length) _looks.RemoveAt(_looks.Count - 1);
        _looks.Add((_text.Length, look));
    }

    /// <summary>A picture by name, or by number: number 0 is the sign of what never ends, which the letters have.</summary>
    bool AddSprite(string mark, string value)
    {
        string? name = value, tint = null;
        foreach (var part in mark.Split(' ').Skip(1))
        {
            if (part.StartsWith("name=")) name = Unquote(part[5..]);
            else if (part.StartsWith("color=")) tint = Unquote(part[6..]);
        }
        if (name.Length == 0) return false;
        var before = _looks[^1].Look;
        Color? color = TryColor(tint ?? "", out var own) ? own : null;
        Begin(name == "0" ? before with { Color = color ?? before.Color } : before with { Sprite = name, Color = color });
        _text.Append(name == "0" ? '∞' : PictureMark);
        Begin(before);
        return true;
    }

    static Func<TextLook, TextLook>? Size(string value)
    {
        var number = value.TrimEnd('%');
        if (!float.TryParse(number, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var size) || size <= 0) return null;
        if (number.Length < value.Length) return look => look with { Share = look.Share * size / 100 };
        return look => look with { Size = size };
    }

    static bool TryColor(string value, out Color color) => Color.TryHex(value, out color) || Color.TryHex("#" + value, out color);

    static string Unquote(string value) => value.Trim('"', '\'');
}
