/*
 * Drives a text field with simulated taps, drags and keys and checks its text, selection,
 * callbacks and hold on the keyboard. xUnit builds the class anew for each case, so the field
 * starts out empty. The constructor puts it at (100, 100) with a size of 400 by 60: a tap at (200,
 * 130) hits it and one at (200, 900) misses. The tests tap it before they edit, since keys reach
 * it only from then on.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Text;

[Collection("Game")]
public sealed class InputFieldTests : Interface.Screen
{
    readonly InputField _field = new() { Placeholder = "Your name" };

    public InputFieldTests()
    {
        Root.Children.Add(Box(100, 100, 400, 60, _field));
        Frames();
    }

    static InputEvent Type(string text) => InputEvent.Type(text);
    static InputEvent Press(Key key, bool shift = false) => InputEvent.Press(key, shift);

    /// <summary>
    /// The events of a row run in order on an empty field. In the second row Left steps over "c",
    /// the first Backspace takes the whole joined family and the second takes "b", which leaves
    /// "ac".
    /// </summary>
    public static TheoryData<string, InputEvent[], string> Edits => new()
    {
        { "letters go where the caret is", [Type("Mirn"), Press(Key.Left), Type("re"), Press(Key.End), Type("!")], "Mirren!" },
        { "one key removes a whole character", [Type("ab👨‍👩‍👧c"), Press(Key.Left), Press(Key.Backspace), Press(Key.Backspace)], "ac" },
        { "a selection is replaced", [Type("Old Wim"), Press(Key.Home), Press(Key.Right, true), Press(Key.Right, true), Press(Key.Right, true), Type("New")], "New Wim" },
        { "what was cut can be pasted", [Type("ab"), Press(Key.SelectAll), Press(Key.Cut), Type("x"), Press(Key.Paste), Press(Key.Paste)], "xabab" },
        { "a single line stays one", [Type("a\nb\tc")], "a bc" },
        { "what is composed is no text yet", [Type("a"), InputEvent.Compose("ni"), InputEvent.Compose("nih"), Press(Key.Backspace), Type("你")], "a你" },
        { "an input method may give up", [Type("a"), InputEvent.Compose("n"), InputEvent.Compose(""), Press(Key.Backspace), Type("b")], "b" },
    };

    [Theory]
    [MemberData(nameof(Edits))]
    public void Typing_changes_the_text(string why, InputEvent[] events, string expected)
    {
        Tap(200, 130);
        Do(events);
        Assert.True(expected == _field.Text, $"{why}: {_field.Text}");
    }

    [Fact]
    public void The_limit_tears_no_character()
    {
        _field.MaxLength = 4;
        Tap(200, 130);
        // The thumb takes two UTF-16 units and only one is left after "abc", so it is dropped
        // whole; then "d" fills the last place.
        Do(Type("abc👍"), Type("de"));
        Assert.Equal("abcd", _field.Text);
    }

    [Fact]
    public void Keys_belong_to_the_field_from_the_tap_on_it_to_the_next_elsewhere()
    {
        var told = new List<string>();
        _field.Changed = text => told.Add($"changed {text}");
        _field.Submitted = text => told.Add($"submitted {text}");
        _field.Ended = text => told.Add($"ended {text}");

        // Before the tap the "x" goes nowhere, so the list below has no "changed x".
        Do(Type("x"));
        Assert.Null(Input.TextArea);
        Tap(200, 130);
        Assert.Equal(new Rect(100, 100, 400, 60), Input.TextArea);
        Do(Type("Wim"), Press(Key.Enter));
        Tap(200, 900);
        Do(Type("y"));

        Assert.Equal(["changed Wim", "submitted Wim", "ended Wim"], told);
        Assert.Null(Input.TextArea);
    }

    /// <summary>The window around an empty field closes at once; what was written is left first.</summary>
    [Theory]
    [InlineData("", true), InlineData("Wim", false)]
    public void The_back_key_goes_on_from_an_empty_field(string written, bool goesOn)
    {
        Tap(200, 130);
        if (written != "") Do(Type(written));
        Input.Push(Press(Key.Back));
        Frames(1);
        Assert.Equal(goesOn, Input.WasPressed(Key.Back));
        Assert.Null(Input.TextArea);
    }

    [Fact]
    public void A_finger_sets_the_caret_and_selects()
    {
        Tap(200, 130);
        Do(Type("Warden of the moor"));
        // Carets are measured from the field's left edge at 100; 7 and 9 enclose "of".
        var start = _field.Layout.Caret(7).At.X + 100;
        Drag(new Vector2(start, 130), new Vector2(_field.Layout.Caret(9).At.X + 100, 130));
        Assert.Equal("of", _field.Selected);

        // The tap drops the selection; otherwise the typed text would replace "of".
        Tap(start, 130);
        Do(Type("- "));
        Assert.Equal("Warden - of the moor", _field.Text);
    }

    [Fact]
    public void A_long_text_slides_so_that_its_end_can_be_tapped()
    {
        Tap(200, 130);
        Do(Type("A name that is much too long for the small field"));
        // The field ends at 500, so this is near its right edge. Had the text not slid left, "s"
        // would land in its middle.
        Tap(490, 130);
        Do(Type("s"));
        Assert.Equal("A name that is much too long for the small fields", _field.Text);
    }
}
