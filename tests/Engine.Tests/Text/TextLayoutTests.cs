/*
 * Checks how a text layout breaks, balances, shrinks and cuts lines, and how it treats direction,
 * carets and marks. A test calls Set with a text, a style and the room, then reads the glyphs,
 * whose Character points back into ShownText, the text without its marks. Where a line has to end
 * at a certain place the width comes from Measure, not from a fixed number. Y falls from line to
 * line, on which Seen relies.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Text;

[Collection("Game")]
public sealed class TextLayoutTests
{
    static readonly TextStyle Wrapped = new() { Wrap = true, Align = TextAlign.Left, Vertical = TextVertical.Top };

    /// <summary>The characters as they are seen, line by line, each from left to right.</summary>
    static string[] Seen(TextLayout layout) =>
        [.. layout.Glyphs.GroupBy(g => g.At.Y).OrderByDescending(line => line.Key)
            .Select(line => string.Concat(line.OrderBy(g => g.At.X).Select(g => layout.ShownText[g.Character])).TrimEnd())];

    [Theory]
    [InlineData("Add Wood to the furnace", "Add Wood to", "Add Wood to")]
    [InlineData("A half-frozen man", "A half-fro", "A half-")]
    [InlineData("It is -12 outside", "It is -", "It is")]
    [InlineData("Walk 10\u00A0km north", "Walk 10", "Walk")]
    [InlineData("村人は食べ、眠ります", "村人は食べ", "村人は食")]
    [InlineData("村民吃「午餐」再工作", "村民吃「", "村民吃")]
    [InlineData("ジャガイモをもらった", "ジ", "ジャ")]
    [InlineData("마을 사람들은 일하고", "마을 사람", "마을")]
    [InlineData("หมู่บ้านทำสิ่งนี้", "หมู่บ้านทำสิ่", "หมู่บ้านทำ")]
    [InlineData("Unbelievable", "Unbel", "Unbel")]
    public void A_line_ends_where_its_language_allows(string text, string room, string expected)
    {
        var layout = new TextLayout();
        // The room fits a piece of the text, with one unit to spare. With room for "A half-fro"
        // the line still ends after the hyphen; "It is -" ends before the minus, which stays with
        // its number; "Unbelievable" is a single word and is torn where the room ends.
        var width = layout.Measure(room, Wrapped).X + 1;

        layout.Set(text, Wrapped, new Vector2(width, 500));

        // The lowest character index below the first line is where the second line begins.
        var second = layout.Glyphs.Where(g => g.At.Y < layout.Glyphs[0].At.Y).Min(g => g.Character);
        Assert.Equal(expected, layout.ShownText[..second].TrimEnd(' '));
    }

    [Theory]
    [InlineData("Heroes, first fights and honey", 1)]
    [InlineData("The furnace is out.\nWho brings some Wood for it tonight?", 1)]
    [InlineData("Nobody is frozen today, and all of them have eaten twice", 2)]
    public void Centred_lines_are_about_equally_long(string text, int breaks)
    {
        var lastWord = text[(text.LastIndexOf(' ') + 1)..];
        var layout = new TextLayout();
        // Only the last word has no room.
        var room = new Vector2(layout.Measure(text.Split('\n')[^1], Wrapped).X / breaks - 2, 500);
        // Left-aligned lines are filled one after the other, which leaves the last word alone; the
        // centred layout is compared with this.
        layout.Set(text, Wrapped, room);
        var lines = layout.LineCount;
        Assert.Equal(lastWord, Seen(layout)[^1]);

        layout.Set(text, Wrapped with { Align = TextAlign.Center }, room);

        Assert.Equal(lines, layout.LineCount);
        Assert.NotEqual(lastWord, Seen(layout)[^1]);
        Assert.True(layout.Extent.X <= room.X);
    }

    [Fact]
    public void A_title_in_two_lines_leaves_no_word_alone()
    {
        const string title = "Stone Pit: upgrade the Pickaxes to level 40";
        var layout = new TextLayout();
        var room = new Vector2(layout.Measure(title, Wrapped).X - 2, 500);

        // The room is 2 too narrow for one line. Filling the first line would leave "40" alone, so
        // a text that may shrink is balanced too, though left-aligned.
        layout.Set(title, Wrapped with { Overflow = TextOverflow.Shrink }, room);

        Assert.Equal(["Stone Pit: upgrade the", "Pickaxes to level 40"], Seen(layout));
    }

    [Fact]
    public void Arabic_runs_from_right_to_left_and_its_numbers_don_t()
    {
        var layout = new TextLayout();
        // Start means the right edge here, since the text begins in Arabic. Seen sorts by place,
        // so the Arabic letters come out reversed while "12" and "Wood" read as written.
        layout.Set("مستوى 12 Wood", Wrapped with { Align = TextAlign.Start }, new Vector2(1000, 100));

        Assert.Equal(["Wood 12 ىوتسم"], Seen(layout));
        // The line begins at the right edge.
        Assert.Equal(1000, layout.Caret(0).At.X, 1f);
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_and_is_cut_only_at_its_least_size()
    {
        var style = Wrapped with { Overflow = TextOverflow.Shrink, Size = 40, MinSize = 20 };
        var layout = new TextLayout();

        layout.Set("The furnace is out. Add Wood.", style, new Vector2(300, 70));
        Assert.InRange(layout.Size, 21, 39);
        Assert.False(layout.IsCut);
        Assert.True(layout.Extent is { X: <= 301, Y: <= 71 }, $"{layout.Extent}");

        // A word shrinks before it is torn.
        layout.Set("Upgrade", style, new Vector2(110, 200));
        Assert.Equal(1, layout.LineCount);

        // Even at 20 the text is too large for 90 by 30, so shrinking stops and the rest is cut.
        layout.Set("The furnace is out. Add Wood.", style, new Vector2(90, 30));
        Assert.Equal(20, layout.Size);
        Assert.True(layout.IsCut);
        Assert.True(layout.Extent.X <= 91, $"{layout.Extent}");
    }

    [Theory]
    [InlineData("Nobody is frozen today", TextAlign.Left)]
    [InlineData("لا أحد متجمد اليوم", TextAlign.Start)]
    public void What_doesn_t_fit_ends_in_three_points(string text, TextAlign align)
    {
        var layout = new TextLayout();
        layout.Set(text, new TextStyle { Align = align, Overflow = TextOverflow.Ellipsis }, new Vector2(200, 50));

        Assert.True(layout.IsCut);
        // The lower bound makes sure that words are kept before the points.
        Assert.InRange(layout.Extent.X, 120, 200.5f);
        var points = new TextLayout();
        // A layout of "…" alone gives the glyph id to look for. The points stand rightmost in
        // English and leftmost in Arabic, where a line ends on the left.
        points.Set("…", Wrapped, new Vector2(100, 50));
        var last = align == TextAlign.Left ? layout.Glyphs.MaxBy(g => g.At.X) : layout.Glyphs.MinBy(g => g.At.X);
        Assert.Equal(points.Glyphs[0].Id, last.Id);
    }

    [Theory]
    [InlineData("Frozen ﬁngers")]
    [InlineData("مستوى 12 Wood")]
    [InlineData("two\nlines")]
    public void A_point_and_its_caret_belong_together(string text)
    {
        var layout = new TextLayout();
        layout.Set(text, Wrapped, new Vector2(600, 200));
        for (var i = 0; i <= text.Length; i++)
        {
            var caret = layout.Caret(i).At;
            var found = layout.IndexAt(caret);
            // Where the direction changes two places share one caret.
            Assert.Equal(caret, layout.Caret(found).At);
        }
    }

    [Fact]
    public void Marks_change_letters_and_are_not_shown()
    {
        var layout = new TextLayout();
        // The first colour is never closed and holds to the end, except for the sprite, which has
        // its own. The "<" before " 3" opens no mark and stays as text.
        layout.Set("<b>Wood</b> <size=50%>12<color=#FF0102>/20 <sprite=0 color=#00FF00> < 3", Wrapped, new Vector2(900, 100));

        Assert.Equal("Wood 12/20 ∞ < 3", layout.ShownText);
        TextLook LookAt(char c) => layout.Glyphs.Find(g => layout.ShownText[g.Character] == c).Look;
        Assert.True(LookAt('W').Bold);
        Assert.False(LookAt('1').Bold);
        // Half of the style's size, which is 36 when none is set.
        Assert.Equal(18, layout.Glyphs.Find(g => layout.ShownText[g.Character] == '1').Size);
        Assert.Equal(Color.Hex("#FF0102"), LookAt('/').Color);
        Assert.Equal(Color.Hex("#00FF00"), LookAt('∞').Color);
        Assert.Equal(Color.Hex("#FF0102"), LookAt('3').Color);
    }
}
