using Brindlemoor.Engine;
using SkiaSharp;

namespace Brindlemoor.Art;

/// <summary>Draws rigs as the game plays them, from the same data: strips of moments of each movement.</summary>
sealed class Poses
{
    readonly Dictionary<string, Cut> _sprites;
    const float Sharp = 2;

    Poses(IEnumerable<Drawing> drawings) =>
        _sprites = drawings.AsParallel().Select(d => Sheet.Trim(d.Name, d.Make(), Sharp)).ToDictionary(c => c.Name);

    /// <summary>The developer's command: strips of every rig whose name begins so, and all their skins side by side.</summary>
    public static void Draw(string folder, string name)
    {
        var rigs = Studio.Rigs.Where(r => r.Name.StartsWith(name, StringComparison.Ordinal)).ToList();
        var used = rigs.SelectMany(r => r.Skins).SelectMany(s => s.Attachments).Select(a => a.Sprite).ToHashSet();
        var poses = new Poses(Studio.Families.SelectMany(f => f.Drawings).Where(d => used.Contains(d.Name)));
        Proofs.Lettering();
        // figures that move alike need one strip
        foreach (var rig in rigs.DistinctBy(r => string.Join(" ", r.Animations.Select(a => a.Seconds))))
            foreach (var (part, movements) in rig.Animations.Chunk(10).Index())
                poses.Strips(Path.Combine(folder, $"{rig.Name.Replace('/', '-')}-{part}.png"), rig, movements);
        poses.Cast(Path.Combine(folder, name.Replace('/', '-') + "-all.png"), rigs);
    }

    static float Ease(RigCurve curve, float t) => curve switch { RigCurve.Step => 0, RigCurve.Smooth => t * t * (3 - 2 * t), _ => t };

    static T Sample<T>(List<T> keys, float time, Func<T, float> at, Func<T, RigCurve> curve, Func<T, T, float, T> mix)
    {
        int i = keys.FindLastIndex(k => at(k) <= time);
        if (i < 0) return keys[0];
        if (i == keys.Count - 1) return keys[i];
        float span = at(keys[i + 1]) - at(keys[i]);
        return mix(keys[i], keys[i + 1], Ease(curve(keys[i]), (time - at(keys[i])) / span));
    }

    static SKPoint Sample(List<RigKey2> keys, float time, SKPoint rest)
    {
        if (keys.Count == 0) return rest;
        var k = Sample(keys, time, q => q.Time, q => q.Curve, (a, b, t) => new(0, a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t));
        return new(k.X, k.Y);
    }

    /// <summary>One moment of a movement, around (0, 0) of the canvas.</summary>
    void Draw(SKCanvas canvas, RigData rig, string skin, RigAnimation? movement, float time)
    {
        var bones = new Dictionary<string, SKMatrix>();
        foreach (var b in rig.Bones)
        {
            var keys = movement?.Bones.Find(k => k.Bone == b.Name);
            float turn = b.Turn + (keys is { Turn.Count: > 0 } ? Sample(keys.Turn, time, q => q.Time, q => q.Curve, (x, y, t) => new(0, x.Value + (y.Value - x.Value) * t)).Value : 0);
            SKPoint move = keys == null ? default : Sample(keys.Move, time, default), scale = keys == null ? new(1, 1) : Sample(keys.Scale, time, new(1, 1));
            var own = SKMatrix.CreateTranslation(b.X + move.X, b.Y + move.Y).PreConcat(SKMatrix.CreateRotationDegrees(turn)).PreConcat(SKMatrix.CreateScale(b.ScaleX * scale.X, b.ScaleY * scale.Y));
            bones[b.Name] = b.Parent == null ? own : bones[b.Parent].PreConcat(own);
        }
        var worn = rig.Skins.Find(s => s.Name == skin) ?? throw new InvalidOperationException($"{rig.Name} has no skin {skin}.");
        foreach (var slot in rig.Slots)
        {
            var keys = movement?.Slots.Find(k => k.Slot == slot.Name);
            string? shown = keys is { Attachments.Count: > 0 } ? keys.Attachments.FindLast(k => k.Time <= time).Name : slot.Attachment;
            var a = worn.Attachments.Find(w => w.Slot == slot.Name && w.Name == shown);
            if (a == null) continue;
            var cut = _sprites[a.Sprite];
            canvas.Save();
            canvas.Concat(bones[slot.Bone].PreConcat(SKMatrix.CreateTranslation(a.X, a.Y)).PreConcat(SKMatrix.CreateRotationDegrees(a.Turn)).PreConcat(SKMatrix.CreateScale(a.ScaleX / Sharp, a.ScaleY / Sharp)));
            using var image = SKImage.FromBitmap(cut.Pixels);
            canvas.DrawImage(image, -cut.Pivot.X, -cut.Pivot.Y, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Restore();
        }
    }

    /// <summary>A row for each movement, eight moments each, with the skins of the rig taking turns.</summary>
    void Strips(string path, RigData rig, RigAnimation[] movements)
    {
        const int moments = 8;
        float room = 170;
        using var bmp = new SKBitmap((int)(room * moments), (int)((room + 16) * movements.Length));
        using var canvas = new SKCanvas(bmp);
        canvas.Clear(SKColor.Parse("#C4DAF1"));
        using var ink = new SKPaint { Color = SKColor.Parse(Pal.Ink), IsAntialias = true };
        using var font = new SKFont(Ui.Face, 13);
        for (int row = 0; row < movements.Length; row++)
        {
            var m = movements[row];
            float top = row * (room + 16);
            canvas.DrawText($"{m.Name} {m.Seconds} s {string.Join(" ", m.Events.Select(e => $"{e.Name}@{e.Time}"))}", 6, top + 13, SKTextAlign.Left, font, ink);
            for (int i = 0; i < moments; i++)
            {
                canvas.Save();
                canvas.Translate((i + 0.5f) * room, top + room + 4);
                Draw(canvas, rig, rig.Skins[row % rig.Skins.Count].Name, m, m.Seconds * i / moments);
                canvas.Restore();
            }
        }
        Sheet.Png(bmp, path);
    }

    /// <summary>Every skin of the rigs in one picture, standing.</summary>
    void Cast(string path, IEnumerable<RigData> rigs, int columns = 12, float room = 150)
    {
        var all = rigs.SelectMany(r => r.Skins.Select(s => (Rig: r, s.Name))).ToList();
        using var bmp = new SKBitmap((int)(room * columns), (int)((room + 18) * ((all.Count + columns - 1) / columns)));
        using var canvas = new SKCanvas(bmp);
        canvas.Clear(SKColor.Parse("#C4DAF1"));
        using var ink = new SKPaint { Color = SKColor.Parse(Pal.Ink), IsAntialias = true };
        using var font = new SKFont(Ui.Face, 13);
        for (int i = 0; i < all.Count; i++)
        {
            float x = i % columns * room, y = i / columns * (room + 18);
            canvas.DrawText($"{all[i].Rig.Name} {all[i].Name}", x + 6, y + 14, SKTextAlign.Left, font, ink);
            canvas.Save();
            canvas.Translate(x + room / 2, y + room + 6);
            Draw(canvas, all[i].Rig, all[i].Name, all[i].Rig.Animations.FirstOrDefault(a => a.Name == "Idle"), 0);
            canvas.Restore();
        }
        Sheet.Png(bmp, path);
    }
}
