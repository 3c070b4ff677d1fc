using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Short words for layouts. Each makes one ordinary object or places one, and hands it on, so that a screen reads from the
/// outside inwards:
/// <code>
/// Ui.Window("Confirm/Title", 800, 460, view.Hide).With(
///     Ui.Text("", 38).Keep(out view._txtMessage).At(Align.UpperCenter, 0, -120).Size(700, 180),
///     Ui.Button("Green", "Common/Yes", view.Accept).At(Align.LowerCenter, 0, 40))
/// </code>
/// Texts are keys of the localisation, except in <see cref="Text"/>.
/// </summary>
public static class Ui
{
    /// <summary>Letters on light panels; those on dark ones and on buttons are white with a rim.</summary>
    public static readonly Color Ink = Color.Hex("#3B3F72");

    /// <summary>An empty rectangle as large as its parent, to hold others.</summary>
    public static SceneObject Box(string name = "", params Component[] components) => new SceneObject(name).Fill().With(components);

    /// <summary>A picture in its own size; nine-slices take any other.</summary>
    public static SceneObject Picture(string sprite, string name = "")
    {
        var picture = Sprites.Find(sprite);
        return new SceneObject(name.Length > 0 ? name : sprite[(sprite.LastIndexOf('/') + 1)..])
        {
            Rect = { Size = picture?.Size ?? new Vector2(100) },
            Components = { new Image { Sprite = picture } },
        };
    }

    /// <summary>A picture that is only looked at: a tap goes to what it lies on.</summary>
    public static SceneObject Still(string sprite, string name = "") => Picture(sprite, name).Set<Image>(static picture => picture.TakesTaps = false);

    /// <summary>A text that code sets: white with a rim, or in ink for light panels.</summary>
    public static SceneObject Text(string text, float size = 36, bool ink = false) => Letters(new Label { Text = text }, "Text", size, ink);

    /// <summary>A text of the localisation, which follows the chosen language.</summary>
    public static SceneObject Term(string key, float size = 36, bool ink = false) => Letters(new LocalisedLabel { Key = key }, "Term", size, ink);

    /// <summary>
    /// A button of the kit with a term on it. Colours: Green, Yellow, Red, Blue, Purple, each also with "_Small" or "_Large".
    /// </summary>
    public static SceneObject Button(string color, string term, Action? clicked = null, float width = 260)
    {
        var label = Term(term, SizeOf(color) switch { "_Small" => 30, "_Large" => 46, _ => 38 }).Fill(16, 14, 16, 6);
        label.Set<Label>(l => (l.MinSize, l.Wrap) = (20, true));
        return Button(color, label, clicked, width);
    }

    /// <summary>A button with anything on it, which goes down with it when it is pressed.</summary>
    public static SceneObject Button(string color, SceneObject content, Action? clicked = null, float width = 260)
    {
        var button = Picture("Kit/Button_" + color, "Button").With(content).With(new Button
        {
            Clicked = clicked,
            Feedback = Feedback.Sprite,
            PressedSprite = Sprites.Find($"Kit/Button_{color}_Pressed"),
            DisabledSprite = Sprites.Find("Kit/Button_Disabled" + SizeOf(color)),
            Content = content.Rect,
        });
        return button.Size(width, button.Rect.Size.Y);
    }

    /// <summary>Gives a button of the kit another colour.</summary>
    public static void Repaint(this SceneObject button, string color)
    {
        button.Get<Image>()!.Sprite = Sprites.Find("Kit/Button_" + color);
        button.Get<Button>()!.PressedSprite = Sprites.Find($"Kit/Button_{color}_Pressed");
    }

    /// <summary>A picture that can be tapped, such as "Kit/Close".</summary>
    public static SceneObject IconButton(string sprite, Action? clicked = null) => Picture(sprite).With(new Button { Clicked = clicked });

    /// <summary>A light panel with a coloured head, its title and, if it can be closed, a cross. What it holds lies below the head.</summary>
    public static SceneObject Window(string term, float width, float height, Action? close = null, string color = "Blue")
    {
        var window = Picture("Kit/Window", "Window").Size(width, height).With(Land(), Head(color).With(Term(term, 46).Fill(80, 8, 80, 4).Named("Title")));
        return close is null ? window : window.With(IconButton("Kit/Close", close).At(Align.UpperRight, 10, 10));
    }

    /// <summary>The coloured head of a window, on whose corners snow has settled.</summary>
    public static SceneObject Head(string color = "Blue") =>
        Picture("Kit/Head_" + color, "Head").Stretch(Align.UpperCenter, 84).With(Drift(Align.UpperLeft), Drift(Align.UpperRight));

    static SceneObject Land()
    {
        var land = Picture("Kit/Land").Set<Image>(static hills => hills.TakesTaps = false).Stretch(Align.LowerCenter, 180, 19);
        land.Rect.AnchoredPosition = new Vector2(0, 25);
        return land;
    }

    /// <summary>Snow on a corner of a panel.</summary>
    public static SceneObject Drift(Align corner)
    {
        var isLeft = corner == Align.UpperLeft;
        return Picture(isLeft ? "Kit/Drift_Left" : "Kit/Drift_Right").Set<Image>(static snow => snow.TakesTaps = false).At(corner, isLeft ? -13 : 13, 19);
    }

    /// <summary>Things side by side, as wide as they ask for.</summary>
    public static SceneObject Row(float spacing, params SceneObject[] items) =>
        new SceneObject("Row").With(new RowLayout { Spacing = spacing, Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(items);

    /// <summary>Things one below the other.</summary>
    public static SceneObject Column(float spacing, params SceneObject[] items) =>
        new SceneObject("Column").With(new ColumnLayout { Spacing = spacing, Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(items);

    /// <summary>A window onto something higher than itself, which keeps its width and is moved by finger and wheel.</summary>
    public static SceneObject Scroll(SceneObject content)
    {
        content.Stretch(Align.UpperCenter, content.Rect.Size.Y);
        if (content.Get<SizeFitter>() is { } fitter) fitter.Width = Fit.Free;
        // The ground of the window itself takes the finger where the content has gaps.
        return Box("Scroll", new Image { Color = Color.Clear }, new Mask(), new ScrollView { Content = content.Rect }).With(content);
    }

    /// <summary>A long list that makes only the rows in sight; see <see cref="ListView"/>.</summary>
    public static SceneObject List(Template row, float spacing = 0) =>
        Scroll(new SceneObject("Content")).With(new ListView { Row = row, Spacing = spacing });

    /// <summary>A panel with pages, of which one shows, and their names above it.</summary>
    public static SceneObject Tabs(params ReadOnlySpan<(string Term, SceneObject Page)> pages)
    {
        var tabs = new Tabs();
        var heads = Row(6);
        var panel = Picture("Kit/Panel");
        foreach (var (term, page) in pages)
        {
            heads.With(Picture("Kit/Tab").Size(210, 84).With(Term(term, 34).Fill(14, 12, 14, 8))
                .With(new Toggle { Feedback = Feedback.None, OnSprite = Sprites.Find("Kit/Tab_On"), OffSprite = Sprites.Find("Kit/Tab") }).Keep(out Toggle head));
            tabs.Heads.Add(head);
            tabs.Pages.Add(page);
            panel.With(page);
        }
        // The chosen head covers the rim of the panel.
        return Box("Tabs", tabs).With(panel.Fill(top: 78), heads.At(Align.UpperLeft, 36));
    }

    /// <summary>A bar that fills from the left. Colours as for buttons, and Orange.</summary>
    public static SceneObject Bar(string color, float width, bool small = false)
    {
        var size = small ? "_Small" : "";
        var fill = Picture($"Kit/Bar_{color}{size}", "Fill").Fill();
        return Picture("Kit/Bar" + size).With(fill).With(new ProgressBar { Fill = fill.Get<Image>() }).Size(width, small ? 26 : 44);
    }

    /// <summary>A bar with a knob to drag.</summary>
    public static SceneObject Slider(float width, float min, float max, Action<float>? changed = null)
    {
        var fill = Picture("Kit/Bar_Blue", "Fill").Fill();
        var knob = Picture("Kit/Knob");
        // The knob stays within the bar's ends.
        var way = new SceneObject("Way").Fill(32, 0, 32, 0).With(knob);
        return Picture("Kit/Bar", "Slider").Size(width, 44).With(fill, way)
            .With(new Slider { Min = min, Max = max, Value = min, Changed = changed, Fill = fill.Get<Image>(), Knob = knob.Rect });
    }

    /// <summary>A line to type into.</summary>
    public static SceneObject Input(float width, string hint = "", Action<string>? submitted = null) =>
        Picture("Kit/Input").Size(width, 72)
            .With(new SceneObject("Field") { Components = { new InputField { Size = 36, Color = Ink, Placeholder = hint, Submitted = submitted } } }.Fill(22, 6, 22, 6));

    /// <summary>A switch whose knob slides.</summary>
    public static SceneObject Switch(bool on, Action<bool>? changed = null)
    {
        var knob = Picture("Kit/Knob");
        return Toggle("Switch", on, changed).With(knob).Set<Toggle>(t => t.Knob = knob.Rect);
    }

    /// <summary>A box to tick.</summary>
    public static SceneObject Check(bool on, Action<bool>? changed = null) => Toggle("Check", on, changed);

    static SceneObject Toggle(string look, bool on, Action<bool>? changed) => Picture($"Kit/{look}_On", look).With(new Toggle
    {
        IsOn = on,
        Changed = changed,
        OnSprite = Sprites.Find($"Kit/{look}_On"),
        OffSprite = Sprites.Find($"Kit/{look}_Off"),
    });

    /// <summary>Puts the object's own corner, edge or middle on that of its parent, so far to the right and up. A text lines up with that side.</summary>
    public static SceneObject At(this SceneObject o, Align place, float x = 0, float y = 0)
    {
        if (o.Get<Label>() is { } label) label.Align = ((int)place % 3) switch { 0 => TextAlign.Left, 1 => TextAlign.Center, _ => TextAlign.Right };
        var share = new Vector2((int)place % 3, 2 - (int)place / 3) / 2;
        (o.Rect.Anchor, o.Rect.Pivot, o.Rect.AnchoredPosition) = (share, share, new Vector2(x, y));
        return o;
    }

    public static SceneObject Size(this SceneObject o, float width, float height)
    {
        o.Rect.Size = new Vector2(width, height);
        return o;
    }

    /// <summary>The room that it takes in a row or a column.</summary>
    public static SceneObject Room(this SceneObject o, float width, float height) => o.With(new LayoutElement { PreferredWidth = width, PreferredHeight = height });
    public static SceneObject Room(this SceneObject o, float size) => o.Room(size, size);
    /// <summary>As large as it is now.</summary>
    public static SceneObject Room(this SceneObject o) => o.Room(o.Rect.Size.X, o.Rect.Size.Y);

    /// <summary>As large as the parent, less the given edges.</summary>
    public static SceneObject Fill(this SceneObject o, float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        o.Rect.Fill(left, bottom, right, top);
        return o;
    }

    /// <summary>As large as the whole window, for what covers a view's ground or darkens all behind it.</summary>
    public static SceneObject FillWindow(this SceneObject o) => o.With(new WholeWindow());

    /// <summary>Along a whole edge of the parent, so thick: at the left or right a column, elsewhere a strip.</summary>
    public static SceneObject Stretch(this SceneObject o, Align edge, float thickness, float inset = 0)
    {
        o.At(edge);
        var upright = edge is Align.MiddleLeft or Align.MiddleRight;
        var along = upright ? Vector2.UnitY : Vector2.UnitX;
        (o.Rect.AnchorMin, o.Rect.AnchorMax) = (o.Rect.AnchorMin * (Vector2.One - along), o.Rect.AnchorMax * (Vector2.One - along) + along);
        o.Rect.SizeDelta = upright ? new Vector2(thickness, -2 * inset) : new Vector2(-2 * inset, thickness);
        return o;
    }

    public static SceneObject With(this SceneObject o, params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children) o.Children.Add(child);
        return o;
    }

    public static SceneObject With(this SceneObject o, params ReadOnlySpan<Component> components)
    {
        foreach (var component in components) o.Components.Add(component);
        return o;
    }

    public static SceneObject Named(this SceneObject o, string name)
    {
        o.Name = name;
        return o;
    }

    /// <summary>Hands out the first T of the object or below it, for the field that needs it.</summary>
    public static SceneObject Keep<T>(this SceneObject o, out T part) where T : class
    {
        part = typeof(T) == typeof(SceneObject) ? (T)(object)o : typeof(T) == typeof(RectTransform) ? (T)(object)o.Rect
            : o.GetInChildren<T>(inactive: true) ?? throw new InvalidOperationException($"\"{o.Name}\" has no {typeof(T).Name}.");
        return o;
    }

    /// <summary>Changes the first T of the object or below it.</summary>
    public static SceneObject Set<T>(this SceneObject o, Action<T> change) where T : class
    {
        o.Keep(out T part);
        change(part);
        return o;
    }

    static string SizeOf(string color) => color.IndexOf('_') is var cut and >= 0 ? color[cut..] : "";

    static SceneObject Letters(Label label, string name, float size, bool ink)
    {
        (label.Size, label.Color) = (size, ink ? Ink : Color.White);
        if (!ink) (label.Outline, label.Drop) = (size / 10, size / 16);
        return new SceneObject(name) { Rect = { Size = new Vector2(300, size * 1.3f) }, Components = { label } };
    }
}
