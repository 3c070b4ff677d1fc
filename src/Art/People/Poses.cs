/*
 * Renders animated rigs to PNG sheets by posing the engine's skeleton and pinning drawn sprites to
 * its bones. The public Draw picks the rigs and has the constructor draw their sprites once, into
 * a dictionary that later steps only read. Strips and Cast then lay out a sheet each and pass
 * callbacks for cell and label to the grid, which moves the canvas origin into each cell before
 * calling back. There a new skeleton is advanced to the wanted time and its slots are painted in
 * order.
 */
using System.Numerics;
using Brindlemoor.Engine;
using SkiaSharp;

namespace Brindlemoor.Art;

/// <summary>Draws figures as the game plays them, by the game's own bones: strips of moments of each movement.</summary>
sealed class Poses
{
    /// <summary>
    /// Sprites are drawn at this many times their size, and whoever places one divides by it again;
    /// both must change together.
    /// </summary>
    const float Sharp = 2;
    readonly Dictionary<string, Cut> _sprites;
    readonly string? _place;

    /// <summary>
    /// Names are the keys, so two drawings of the same name would throw here.
    /// </summary>
    Poses(IEnumerable<Drawing> drawings, string? place) =>
        (_place, _sprites) = (place, drawings.AsParallel().Select(d => (d with { Scale = Sharp }).Draw()).ToDictionary(c => c.Name));

    /// <summary>
    /// The developer's command: strips of every rig whose name begins so, and all their skins side by side. With the name of a
    /// picture, that bench or bed stands under them.
    /// </summary>
    public static void Draw(string folder, string name, string? place = null)
    {
        var rigs = Studio.Rigs.Where(r => r.Name.StartsWith(name, StringComparison.Ordinal)).ToList();
        // Just these names get drawn, so whatever a cell looks up later, the place too, must be in
        // this set.
        var used = rigs.SelectMany(r => r.Skins).SelectMany(s => s.Attachments).Select(a => a.Sprite).ToHashSet();
        if (place != null) used.Add(place);
        var poses = new Poses(Studio.Families.SelectMany(f => f.Drawings).Where(d => used.Contains(d.Name)), place);
        Proofs.Lettering();
        // figures that move alike need one strip
        foreach (var rig in rigs.DistinctBy(r => string.Join(" ", r.Animations.Select(a => a.Seconds))))
            foreach (var (part, movements) in rig.Animations.Chunk(10).Index())
                poses.Strips(Path.Combine(folder, $"{rig.Name.Replace('/', '-')}-{part}.png"), rig, movements);
        // Gets the full list, with the rigs whose strips were skipped as alike.
        poses.Cast(Path.Combine(folder, name.Replace('/', '-') + "-all.png"), rigs);
    }

    /// <summary>From the game's space (y up) into the picture's (y down).</summary>
    static SKMatrix Down(Matrix3x2 m) => new(m.M11, -m.M21, m.M31, -m.M12, m.M22, -m.M32, 0, 0, 1);

    /// <summary>One moment of a movement, around (0, 0) of the canvas.</summary>
    void Draw(SKCanvas canvas, RigData rig, string skin, RigAnimation? movement, float time)
    {
        if (_place != null) Draw(canvas, _sprites[_place], SKMatrix.CreateScale(1 / Sharp, 1 / Sharp));
        var skeleton = new Skeleton(new Rig(rig, _ => null));
        if (movement != null) skeleton.SetAnimation(movement.Name, true, clear: true);
        skeleton.Advance(time);
        // The chosen skin comes after "default", so FindLast below prefers its attachment and
        // falls back to the shared one.
        var worn = rig.Skins.Where(s => s.Name == "default").Concat(rig.Skins.Where(s => s.Name == skin)).SelectMany(s => s.Attachments).ToList();
        foreach (var slot in rig.Slots)
        {
            var keys = movement?.Slots.Find(k => k.Slot == slot.Name);
            // The last key at or before this time wins. A tool thrown at half of a 2 s movement
            // has a null key at 1 s, so from column 4 on nothing matches and the slot is skipped.
            string? shown = keys is { Attachments.Count: > 0 } ? keys.Attachments.FindLast(k => k.Time <= time).Name : slot.Attachment;
            if (worn.FindLast(w => w.Slot == slot.Name && w.Name == shown) is not { } a) continue;
            // PreConcat acts on the sprite first: it is scaled, turned and shifted within the
            // bone, and then the bone carries it. Another order would swing the offset around or
            // stretch it.
            Draw(canvas, _sprites[a.Sprite], Down(skeleton.BoneMatrix(skeleton.FindBone(slot.Bone))).PreConcat(SKMatrix.CreateTranslation(a.X, a.Y))
                .PreConcat(SKMatrix.CreateRotationDegrees(a.Turn)).PreConcat(SKMatrix.CreateScale(a.ScaleX / Sharp, a.ScaleY / Sharp)));
        }
    }

    static void Draw(SKCanvas canvas, Cut cut, SKMatrix place)
    {
        canvas.Save();
        canvas.Concat(place);
        using var image = SKImage.FromBitmap(cut.Pixels);
        // The pivot lands on the origin, so turns and scales work around it.
        canvas.DrawImage(image, -cut.Pivot.X, -cut.Pivot.Y, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }

    /// <summary>Space that a figure needs, by its largest part.</summary>
    float Room(RigData rig) => rig.Bones[0].ScaleX * Math.Max(170, 1.6f / Sharp * rig.Skins[0].Attachments.Max(a => Math.Max(_sprites[a.Sprite].Pixels.Width, _sprites[a.Sprite].Pixels.Height)));

    /// <summary>
    /// "default" is worn beneath every skin, so it counts as a look just when the rig has no other.
    /// </summary>
    static List<string> Looks(RigData rig) => [.. rig.Skins.Select(s => s.Name).Where(n => n != "default").DefaultIfEmpty("default")];

    /// <summary>A row for each movement, eight moments each, with the skins of the rig taking turns.</summary>
    void Strips(string path, RigData rig, RigAnimation[] movements)
    {
        const int moments = 8;
        float room = Room(rig);
        var looks = Looks(rig);
        // Moments are eighths, so 2 s gives steps of 0.25 s and ends at 1.75 s; the end itself,
        // which in a loop repeats the start, is left out.
        Draw(path, moments, movements.Length, room, (canvas, column, row) => Draw(canvas, rig, looks[row % looks.Count], movements[row], movements[row].Seconds * column / moments),
            (column, row) => column > 0 ? "" : $"{movements[row].Name} {movements[row].Seconds:0.##} s {string.Join(" ", movements[row].Events.Select(e => $"{e.Name}@{e.Time:0.##}"))}");
    }

    /// <summary>Every look of the rigs in one picture, standing.</summary>
    void Cast(string path, IReadOnlyList<RigData> rigs)
    {
        var all = rigs.SelectMany(r => Looks(r).Select(look => (Rig: r, Look: look))).ToList();
        float room = rigs.Max(Room);
        int columns = Math.Min(all.Count, (int)(1800 / room));
        // Rounds the rows up: 23 looks in 10 columns make (23 + 9) / 10 = 3, and the callbacks
        // leave the spare cells empty.
        Draw(path, columns, (all.Count + columns - 1) / columns, room,
            (canvas, column, row) => { if (row * columns + column < all.Count)
                Draw(canvas, all[row * columns + column].Rig, all[row * columns + column].Look,
                    all[row * columns + column].Rig.Animations.Find(a => a.Name == "Idle"), 0); },
            (column, row) => row * columns + column < all.Count ? $"{all[row * columns + column].Rig.Name} {all[row * columns + column].Look}" : "");
    }

    static void Draw(string path, int columns, int rows, float room, Action<SKCanvas, int, int> cell, Func<int, int, string> label)
    {
        using var bmp = new SKBitmap((int)(room * columns), (int)((room + 20) * rows));
        using var canvas = new SKCanvas(bmp);
        canvas.Clear(SKColor.Parse("#C4DAF1"));
        using var ink = new SKPaint { Color = SKColor.Parse(Pal.Ink), IsAntialias = true };
        using var font = new SKFont(Ui.Face, 13);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                canvas.DrawText(label(column, row), column * room + 6, row * (room + 20) + 14, SKTextAlign.Left, font, ink);
                canvas.Save();
                // The origin is the middle of the cell, 14 above its lower edge; the extra 20 of
                // height make room for the label.
                canvas.Translate((column + 0.5f) * room, (row + 1) * (room + 20) - 14);
                cell(canvas, column, row);
                canvas.Restore();
            }
        Sheet.Png(bmp, path);
    }
}
