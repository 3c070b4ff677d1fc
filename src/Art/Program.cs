using System.Diagnostics;
using System.Globalization;
using Brindlemoor.Art;
using SkiaSharp;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string dir = args.FirstOrDefault() ?? "out";
if (args.Length > 1) Ui.Face = SKTypeface.FromFile(args[1]);
Directory.CreateDirectory(dir);

(string Kind, int Columns, (string Name, Pic Pic)[] Pics)[] kinds =
[
    ("buildings", 5, [.. new[] { 1, 2 }.SelectMany(t => Buildings.All.Select(b => ($"{b.Name}/Lv{t}", b.Make(t))))]),
    ("workshops", 8, [.. new[] { 1, 2, 3 }.SelectMany(t => Buildings.Shops.Select(k => ($"{k.Name}/Lv{t}", Buildings.Make(k, t))))]),
    ("villagers", 8, [.. Folk.Village.Select(v => (v.Name, Folk.Make(v.Look))), .. Folk.Poses.Select(p => (p.Name, Folk.Make(Folk.Village[0].Look with { Tool = p.Name switch { "Eat" => Tool.Ladle, "Sleep" or "Cold" or "Tired" => Tool.None, _ => Tool.Axe } }, p.Pose))), ("Yeti", Monsters.Yeti()), ("Yeti_Attack", Monsters.Yeti(110, -30, -8))]),
    ("walk", 8, [.. Enumerable.Range(0, 8).Select(i => ($"Walk {i}/8", Folk.Make(Folk.Village[3].Look, Folk.Walk(i / 8.0)))), .. Enumerable.Range(0, 8).Select(i => ($"Walk {i}/8", Folk.Make(Folk.Village[4].Look, Folk.Walk(i / 8.0))))]),
    ("effects", 8, [.. Effects.All.Select(e => (e.Name, e.Make()))]),
    ("materials", 6, [.. Icons.All.Select(i => (i.Name, i.Make()))]),
    ("heroes", 8, [.. Heroes.All.Select(h => (h.Name, Heroes.Portrait(h.Look, h.Rarity))), .. Heroes.Sample(37).Select(h => (h.Name, Heroes.Portrait(h.Look, h.Rarity)))]),
];
foreach (var (kind, columns, pics) in kinds)
{
    var time = Stopwatch.StartNew();
    var cuts = pics.AsParallel().AsOrdered().Select(p => Sheet.Trim(p.Name, p.Pic)).ToArray();
    time.Stop();
    Sheet.Contact(Path.Combine(dir, kind + ".png"), cuts, columns);
    var near = (from i in Enumerable.Range(0, cuts.Length) from j in Enumerable.Range(i + 1, cuts.Length - i - 1) select (D: Sheet.Apart(cuts[i], cuts[j]), A: cuts[i].Name, B: cuts[j].Name)).OrderBy(x => x.D).Take(6);
    Console.WriteLine($"{kind}: {cuts.Length} in {time.ElapsedMilliseconds} ms; most alike: {string.Join(", ", near.Select(x => $"{x.A}~{x.B} {x.D:0.0}"))}");
}
foreach (bool night in new[] { false, true })
{
    const float scale = 720 / 1080f;
    using var screen = Sheet.Draw(Scene.Village().Svg(), 720, 1280, scale);
    using var canvas = new SKCanvas(screen);
    if (night) Sheet.Over(canvas, Scene.Lights(), scale, SKBlendMode.Multiply);
    Sheet.Over(canvas, Scene.Interface(), scale);
    Sheet.Png(screen, Path.Combine(dir, night ? "screen-night.png" : "screen.png"));
}
using (var strip = new SKBitmap(1440, 4 * 300))
{
    using var canvas = new SKCanvas(strip);
    using var paint = new SKPaint();
    for (int i = 0; i < 4; i++)
    {
        var (_, cover, ground) = Pal.Themes[i];
        var row = new Pic(1440, 300).Fill(G.Rect(0, 0, 1440, 300), ground).Add(Scene.Pine(1), 70, 240).Add(Buildings.Canteen(2), 270, 210, scale: 0.9).Add(Buildings.Make(Buildings.Shops[5], 2), 560, 210, scale: 0.9)
            .Add(Buildings.WoodCutter(2), 850, 200, scale: 0.9).Add(Buildings.Make(Buildings.Shops[4], 3), 1160, 210, scale: 0.9).Add(Folk.Make(Folk.Village[3].Look), 1350, 250);
        using var image = SKImage.FromBitmap(Sheet.Draw(Pal.InTheme(row.Svg(), cover), 1440, 300));
        canvas.DrawImage(image, 0, i * 300, SKSamplingOptions.Default, paint);
    }
    Sheet.Png(strip, Path.Combine(dir, "themes.png"));
}
Sheet.Png(Sheet.Draw(Scene.Battle().Svg(), 1080, 760), Path.Combine(dir, "battle.png"));
foreach (var (name, voices) in Sounds.All) Sounds.Wav(Path.Combine(dir, name + ".wav"), Sounds.Render(voices));
