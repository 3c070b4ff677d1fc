using System.Globalization;
using System.Numerics;
using System.Text;

namespace Brindlemoor.Engine;

/// <summary>
/// A text that the player types, also with an input method that composes characters. It is edited from the tap on it until
/// something else is tapped.
/// </summary>
public sealed class InputField : Label, IFocusable, IPressable, IDraggable
{
    const double BlinkSeconds = 1;
    const float CaretWidth = 3;
    const char Dot = '•';

    readonly List<Rect> _covered = [];
    string _value = "", _composing = "", _placeholder = "";
    int _caret, _anchor;
    float _scroll;
    double _editedAt;

    public InputField()
    {
        TakesTaps = true;
        Style = new TextStyle { Align = TextAlign.Start, Marks = false };
    }

    /// <summary>What was typed, or set.</summary>
    public override string Text
    {
        get => _value;
        set => Replace(0, _value.Length, value, typed: false);
    }

    /// <summary>Shown faintly while nothing is typed.</summary>
    public string Placeholder
    {
        get => _placeholder;
        set
        {
            _placeholder = value;
            Show();
        }
    }

    /// <summary>Most characters that can be typed, in 16-bit units.</summary>
    public int MaxLength { get; set; } = int.MaxValue;
    /// <summary>Enter begins a new line instead of handing the text in.</summary>
    public bool Multiline { get; set; }
    /// <summary>Shows dots in place of what is typed, and copies nothing.</summary>
    public bool IsSecret { get; set; }
    /// <summary>Which characters can be typed; all by default.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>Told the text whenever it has become another one.</summary>
    public Action<string>? Changed { get; set; }
    /// <summary>Told the text when Enter hands it in.</summary>
    public Action<string>? Submitted { get; set; }
    /// <summary>Told the text when editing ends, however it does.</summary>
    public Action<string>? Ended { get; set; }

    public Color SelectionColor { get; set; } = Color.Hex("#FFB84A80");
    public bool IsEdited { get; private set; }
    public string Selected => _value[SelectionStart..SelectionEnd];

    int SelectionStart => Math.Min(_caret, _anchor);
    int SelectionEnd => Math.Max(_caret, _anchor);
    bool ShowsPlaceholder => _value.Length + _composing.Length == 0;

    /// <summary>Begins or ends editing without a tap.</summary>
    public void Edit(bool edit = true)
    {
        if (edit) Taps.Shared.Focus = this;
        else if (IsEdited) Taps.Shared.Focus = null;
    }

    public void SelectAll() => Select(0, _value.Length);

    protected internal override void OnDisabled()
    {
        Edit(false);
        base.OnDisabled();
    }

    void IFocusable.OnFocusChanged(bool focused)
    {
        IsEdited = focused;
        Input.TextArea = focused ? Rect.Rect.Through(Transform.Matrix) : null;
        Compose("");
        Select(_value.Length, _value.Length);
        if (!focused) Ended?.Invoke(_value);
    }

    bool IFocusable.OnInput(in InputEvent input)
    {
        _editedAt = Time.RealNow;
        switch (input.Kind)
        {
            case InputKind.Text:
                Compose("");
                Replace(SelectionStart, SelectionEnd, input.Text);
                return true;
            case InputKind.Compose:
                if (_caret != _anchor) Replace(SelectionStart, SelectionEnd, "");
                Compose(input.Text);
                return true;
            case InputKind.Key:
                // What is being composed belongs to the input method, and so do the keys.
                return _composing.Length > 0 || Press(input.Key, input.Shift);
            default: return false;
        }
    }

    bool Press(Key key, bool shift)
    {
        switch (key)
        {
            case Key.Left: Move(Before(_caret), shift); break;
            case Key.Right: Move(After(_caret), shift); break;
            case Key.Up when Multiline: Move(Below(-1), shift); break;
            case Key.Down when Multiline: Move(Below(1), shift); break;
            case Key.Home or Key.Up: Move(0, shift); break;
            case Key.End or Key.Down: Move(_value.Length, shift); break;
            case Key.SelectAll: SelectAll(); break;
            case Key.Backspace: Delete(Before(_caret)); break;
            case Key.Delete: Delete(After(_caret)); break;
            case Key.Copy: Copy(); break;
            case Key.Cut: Copy(); Replace(SelectionStart, SelectionEnd, ""); break;
            case Key.Paste: Replace(SelectionStart, SelectionEnd, Clipboard.Text); break;
            case Key.Enter when Multiline: Replace(SelectionStart, SelectionEnd, "\n"); break;
            case Key.Enter: Submitted?.Invoke(_value); break;
            case Key.Back:
                Edit(false);
                // Where nothing was written there is nothing to leave: the key means the window around it.
                return _value.Length > 0;
            default: return false;
        }
        return true;
    }

    void Copy()
    {
        if (_caret != _anchor && !IsSecret) Clipboard.Text = Selected;
    }

    void Delete(int to)
    {
        if (_caret != _anchor) Replace(SelectionStart, SelectionEnd, "");
        else Replace(Math.Min(_caret, to), Math.Max(_caret, to), "");
    }

    void Replace(int from, int to, string with, bool typed = true)
    {
        if (typed) with = Allowed(with, MaxLength - (_value.Length - (to - from)));
        var next = string.Concat(_value.AsSpan(0, from), with, _value.AsSpan(to));
        var changed = next != _value;
        _value = next;
        _caret = _anchor = from + with.Length;
        Show();
        if (changed) Changed?.Invoke(_value);
    }

    /// <summary>What of a typed or pasted text may enter, and has room; no character is torn.</summary>
    string Allowed(string text, int room)
    {
        var allowed = new StringBuilder();
        foreach (var c in text.Replace("\r", ""))
        {
            var put = c == '\n' && !Multiline ? ' ' : c;
            if ((put == '\n' || !char.IsControl(put)) && (Accepts?.Invoke(put) ?? true)) allowed.Append(put);
        }
        var whole = allowed.ToString();
        var length = 0;
        while (length < whole.Length && length + StringInfo.GetNextTextElementLength(whole, length) is var next && next <= room) length = next;
        return whole[..length];
    }

    void Compose(string text)
    {
        _composing = text;
        Show();
    }

    void Show()
    {
        var shown = _value.Insert(_caret, _composing);
        base.Text = ShowsPlaceholder ? _placeholder : IsSecret ? new string(Dot, shown.Length) : shown;
        if (IsCreated) KeepCaretInside();
    }

    void Select(int anchor, int caret)
    {
        (_anchor, _caret) = (anchor, caret);
        _editedAt = Time.RealNow;
        KeepCaretInside();
    }

    void Move(int to, bool selects) => Select(selects ? _anchor : to, to);

    int After(int at) => at < _value.Length ? at + StringInfo.GetNextTextElementLength(_value, at) : at;

    int Before(int at)
    {
        var before = 0;
        for (var next = After(0); next < at; next = After(next)) before = next;
        return before;
    }

    int Below(int lines)
    {
        var (at, height) = Layout.Caret(_caret);
        return Layout.IndexAt(at - new Vector2(0, lines * height * Style.LineSpacing));
    }

    /// <summary>A text that is longer than the field slides, so that the caret can always be seen.</summary>
    void KeepCaretInside()
    {
        if (!IsCreated) return;
        var width = Rect.Size.X;
        var (x, longest) = (CaretPlace.At.X, Layout.Extent.X);
        _scroll = longest <= width || !IsEdited ? 0 : Math.Clamp(_scroll, x - width + CaretWidth, x);
    }

    (Vector2 At, float Height) CaretPlace => ShowsPlaceholder ? Layout.Caret(0) : Layout.Caret(_caret + _composing.Length);

    int IndexAt(Vector2 point) => ShowsPlaceholder ? 0 : Math.Min(_value.Length, Layout.IndexAt(Transform.ToLocal(point) - Rect.Rect.Min + new Vector2(_scroll, 0)));

    void IPressable.OnPress(Pointer pointer)
    {
        var at = IndexAt(pointer.Position);
        Select(at, at);
    }

    void IPressable.OnRelease(Pointer pointer) { }

    /// <summary>Across the text selects; up and down belongs to the list that the field may stand in.</summary>
    bool IDraggable.WantsDrag(Vector2 way) => IsEdited && MathF.Abs(way.X) > MathF.Abs(way.Y);
    void IDraggable.OnDragStart(Pointer pointer) => Select(IndexAt(pointer.Finger.StartPosition), IndexAt(pointer.Position));
    void IDraggable.OnDrag(Pointer pointer) => Select(_anchor, IndexAt(pointer.Position));
    void IDraggable.OnDragEnd(Pointer pointer) { }

    protected internal override void Draw(Painter painter)
    {
        var area = Rect.Rect;
        // Rims and the highest marks reach a little out of the field.
        painter.BeginClip(new Rect(area.X - Outline - CaretWidth, area.Y - Size * 0.3f, area.Width + 2 * (Outline + CaretWidth), area.Height + Size * 0.6f));
        var moved = new Vector2(-_scroll, 0);
        if (IsEdited && _caret != _anchor) Cover(painter, SelectionStart, SelectionEnd, moved, 1);
        DrawText(painter, moved, ShowsPlaceholder ? Color with { A = Color.A * 0.5f } : Color);
        if (_composing.Length > 0) Cover(painter, _caret, _caret + _composing.Length, moved, 0.06f);
        if (IsEdited && (Time.RealNow - _editedAt) % BlinkSeconds < BlinkSeconds / 2)
        {
            var (at, height) = CaretPlace;
            at += area.Min + moved;
            painter.Fill(new Rect(at.X - CaretWidth / 2, at.Y - height * 0.4f, CaretWidth, height * 0.8f), Color);
        }
        painter.EndClip();
    }

    /// <summary>Lays colour behind characters, or a line below them, by its share of their height.</summary>
    void Cover(Painter painter, int from, int to, Vector2 moved, float share)
    {
        _covered.Clear();
        Layout.Cover(from, to, _covered);
        foreach (var box in _covered)
            painter.Fill(new Rect(box.X + Rect.Rect.X + moved.X, box.Y + Rect.Rect.Y + box.Height * (share < 1 ? 0.1f : 0), box.Width, box.Height * share), share < 1 ? Color : SelectionColor);
    }
}
