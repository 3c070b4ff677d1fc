/*
 * Checks what a label sends to its painter, how it sizes itself and writes itself out, and how
 * glyph pages are reused. The label tests make a GameLoop first, since AddLabel puts the label
 * into the active scene. Where drawing matters they draw into a Recorder, which keeps the colour
 * and first corner of the quads in drawing order. The page test goes to the glyph pages directly
 * and compares real pixels.
 */
using System.Numerics;
using Brindlemoor.Engine.Tests.Drawing;

namespace Brindlemoor.Engine.Tests.Text;

[Collection("Game")]
public sealed class LabelTests
{
    /// <summary>Remembers what is drawn.</summary>
    sealed class Recorder : Painter
    {
        /// <summary>
        /// Room for 1024 quads is taken up front, so that the recorder doesn't allocate while
        /// allocations are counted.
        /// </summary>
        public readonly List<(Color Color, Vector2 Corner)> Quads = new(1024);
        protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine) => Quads.Add((color, new Vector2(corners[0].X, corners[0].Y)));
        public override void BeginLights(Color ambient) { }
        public override void EndLights() { }
    }

    static Label AddLabel(Action<Label> set)
    {
        var canvas = new SceneObject("Canvas");
        canvas.Rect.SizeDelta = Vector2.Zero;
        canvas.Components.Add(new Canvas());
        var label = new Label();
        set(label);
        canvas.Children.Add(new SceneObject("Label") { Components = { label } });
        Scenes.Active.Add(canvas);
        return label;
    }

    [Fact]
    public void All_rims_lie_below_all_letters()
    {
        using var game = new GameLoop();
        var label = AddLabel(l => (l.Text, l.Outline, l.OutlineColor) = ("Wood", 3, Color.Black));
        var recorder = new Recorder { Transform = Matrix3x2.CreateTranslation(500, 500) };

        label.Draw(recorder);

        // Four rims come first, then four letters; a rim drawn after its neighbour's letter could
        // cover part of it.
        Assert.Equal([.. Enumerable.Repeat(Color.Black, 4), .. Enumerable.Repeat(Color.White, 4)], recorder.Quads.Select(q => q.Color));
    }

    [Fact]
    public void What_lay_on_a_page_before_never_shines_through_beside_a_letter()
    {
        using var game = new GameLoop();
        using var painter = new SkiaPainter((int)Painter.Width);
        var pages = GlyphPages.Shared;
        Glyph Letter(float size) => pages.Get(Fonts.Main!, 40, size, 0, 0, false);
        var old = Letter(200).Page!;
        // White everywhere stands for what earlier glyphs left behind.
        old.Update(0, 0, old.Width, old.Height, [.. Enumerable.Repeat(byte.MaxValue, old.Width * old.Height * 4)]);
        // Each new size needs a glyph of its own, so the pages fill until there is one more than
        // MostPages. After the new picture and frame the next glyph takes over the first page.
        for (var size = 201f; pages.Count <= GlyphPages.MostPages; size += 0.25f) Letter(size);
        pages.BeginPicture();
        pages.BeginFrame();

        // What opens or closes stretches its letters.
        var letter = Letter(40);
        painter.Quad(letter.Page!, new Rect(100, 100, letter.Pixels.Width * 7, letter.Pixels.Height * 7), letter.Uv, Color.White);

        Assert.Same(old, letter.Page);
        // Both points lie one pixel inside the quad's edges, where smoothing at seven times the
        // size could pull in neighbours from the page. They must look like the bare ground at (50,
        // 50).
        Assert.All([101f, 99 + letter.Pixels.Width * 7], x => TestArt.Same(painter.At(50, 50), painter.At(x, 101)));
    }

    [Fact]
    public void A_steady_label_and_an_equal_text_allocate_nothing()
    {
        using var game = new GameLoop();
        var label = AddLabel(l => (l.Text, l.Outline) = ("Frozen: 12", 3));
        // Concat builds a new string at run time, so the label meets equal text in another object.
        var (recorder, equal) = (new Recorder(), string.Concat("Frozen: ", 12));
        void Draw()
        {
            recorder.Quads.Clear();
            label.Text = equal;
            label.Draw(recorder);
        }
        // The first draws may fill caches and grow lists; what comes after them is counted.
        for (var i = 0; i < 50; i++) Draw();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Draw();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_moving_label_glides_and_one_at_rest_lies_on_whole_pixels()
    {
        using var game = new GameLoop();
        var label = AddLabel(l => l.Text = "l");
        var recorder = new Recorder();
        float DrawAt(float y)
        {
            recorder.Quads.Clear();
            recorder.Transform = Matrix3x2.CreateTranslation(500, y);
            label.Draw(recorder);
            return recorder.Quads[0].Corner.Y;
        }

        var start = DrawAt(510);
        Assert.Equal(start, MathF.Round(start), 0.01f);
        Assert.Equal(start + 0.4f, DrawAt(510.4f), 0.01f);
        Assert.Equal(start + 0.8f, DrawAt(510.8f), 0.01f);
        // The same place twice in a row counts as rest, so the letter leaves its fraction and
        // snaps to a whole pixel.
        var end = DrawAt(510.8f);
        Assert.Equal(end, MathF.Round(end), 0.01f);
    }

    [Fact]
    public void A_row_is_as_wide_as_its_text()
    {
        using var game = new GameLoop();
        var label = AddLabel(l => l.Text = "Go");
        label.Object.Components.Add(new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        // The fitter does its work during a frame, so one runs before each reading.
        game.Frame(0.01);
        var small = label.Rect.Size;

        label.Text = "Go and fetch Wood";
        game.Frame(0.01);

        Assert.True(label.Rect.Size.X > small.X * 3, $"{small} became {label.Rect.Size}");
        Assert.Equal(small.Y, label.Rect.Size.Y);
    }

    [Fact]
    public void A_text_writes_itself_letter_by_letter_and_no_letter_moves()
    {
        using var game = new GameLoop();
        var label = AddLabel(l => l.Text = "<b>Go</b> ดี");
        var recorder = new Recorder { Transform = Matrix3x2.CreateTranslation(500, 500) };
        label.Draw(recorder);
        // The finished text gives the places to compare with: at every step the quads drawn must
        // be its first ones.
        var all = recorder.Quads.Select(q => q.Corner).ToList();

        var steps = new List<int>();
        Scheduler.Shared.Start(label.WriteOut(0.1f));
        for (var i = 0; i < 60; i++)
        {
            recorder.Quads.Clear();
            label.Draw(recorder);
            Assert.Equal(all.Take(recorder.Quads.Count), recorder.Quads.Select(q => q.Corner));
            // A count is noted when it changes. The space draws no quad, so it adds no entry.
            if (steps is [] || steps[^1] != recorder.Quads.Count) steps.Add(recorder.Quads.Count);
            game.Frame(0.02);
        }

        // The Thai mark comes with its letter.
        Assert.Equal([0, 1, 2, 4], steps);
    }
}
