using System.Globalization;
using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// A text in a rectangle of the interface. Its letters have the graphic's colour. Setting what is set already costs nothing.
/// </summary>
public class Label : Graphic, ILayoutElement
{
    readonly TextLayout _layout = new();
    readonly TextPicture _picture = new();
    TextLayout? _measured;
    TextStyle _style = new();
    string _text = "";

    public Label() => TakesTaps = false;

    public virtual string Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            _text = value ?? "";
            TextChanged();
        }
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            if (_style == value) return;
            _style = value;
            TextChanged();
        }
    }

    public float Size { get => _style.Size; set => Style = _style with { Size = value }; }
    /// <summary>The letters shrink down to this size where the text is too large.</summary>
    public float MinSize { get => _style.MinSize; set => Style = _style with { MinSize = value, Overflow = TextOverflow.Shrink }; }
    public TextAlign Align { get => _style.Align; set => Style = _style with { Align = value }; }
    public TextVertical Vertical { get => _style.Vertical; set => Style = _style with { Vertical = value }; }
    public TextOverflow Overflow { get => _style.Overflow; set => Style = _style with { Overflow = value }; }
    public bool Wrap { get => _style.Wrap; set => Style = _style with { Wrap = value }; }
    public bool Bold { get => _style.Bold; set => Style = _style with { Bold = value }; }
    public float LineSpacing { get => _style.LineSpacing; set => Style = _style with { LineSpacing = value }; }
    /// <summary>Reads marks such as &lt;b&gt;. Off for what players write.</summary>
    public bool Marks { get => _style.Marks; set => Style = _style with { Marks = value }; }

    /// <summary>Width of the rim around the letters, in units.</summary>
    public float Outline { get; set; }
    public Color OutlineColor { get; set; } = new TextPaint().OutlineColor;
    /// <summary>How far the rim reaches down once more, as if the letters were thick.</summary>
    public float Drop { get; set; }

    /// <summary>Only so many characters are shown; the others keep their places. For texts that write themselves.</summary>
    public int ShownCharacters { get; set; } = int.MaxValue;

    /// <summary>Lets the text write itself, one letter after another; for a task of the scheduler.</summary>
    public IEnumerator<Wait> WriteOut(float secondsALetter)
    {
        var text = Layout.ShownText;
        for (ShownCharacters = 0; ShownCharacters < text.Length; ShownCharacters += StringInfo.GetNextTextElementLength(text, ShownCharacters))
            yield return Wait.For(secondsALetter);
        ShownCharacters = int.MaxValue;
    }

    /// <summary>The text as it is set into the rectangle now.</summary>
    public TextLayout Layout
    {
        get
        {
            _layout.Set(_text, _style, Rect.Size);
            return _layout;
        }
    }

    /// <summary>The size that the text would take in lines of at most that width.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity) => (_measured ??= new TextLayout()).Measure(_text, _style, width);

    LayoutSize ILayoutElement.Measure(Axis axis) => axis == Axis.Horizontal
        ? new LayoutSize(0, MathF.Ceiling(Measure().X))
        : new LayoutSize(0, MathF.Ceiling(Measure(_style.Wrap ? Rect.Size.X : float.PositiveInfinity).Y));

    protected internal override void Draw(Painter painter) => DrawText(painter, Vector2.Zero, Color);

    private protected void DrawText(Painter painter, Vector2 moved, Color color) =>
        _picture.Draw(painter, Layout, Rect.Rect.Min + moved, new TextPaint { Color = color, Outline = Outline, OutlineColor = OutlineColor, Drop = Drop }, ShownCharacters);

    /// <summary>A text may be larger than its rectangle.</summary>
    protected override Rect Reach
    {
        get
        {
            var (rect, size) = (Rect.Rect, Layout.Extent);
            var more = Vector2.Max(Vector2.Zero, size - rect.Size) + new Vector2(Outline + Drop + _style.Size * 0.3f);
            return new Rect(rect.X - more.X, rect.Y - more.Y, rect.Width + more.X * 2, rect.Height + more.Y * 2);
        }
    }

    void TextChanged()
    {
        if (!IsCreated) return;
        Rect.LayoutChanged();
        ReachChanged();
    }
}
