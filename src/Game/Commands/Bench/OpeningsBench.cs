using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>Whether the game stands still for a moment when a window opens for the first time.</summary>
static class OpeningsBench
{
    /// <summary>The program itself, in another process: only there every window is new.</summary>
    public const string Probe = "start-windows";
    const string Mark = "window ";
    const int Starts = 3, Frames = 12, Limit = 2, Usual = 60, Patience = 50;

    static readonly (string Name, Action<GameScene> Open)[] Windows =
    [
        ("building", _ => Click(ConstructionType.WoodCutter)),
        ("canteen", _ => Click(ConstructionType.Canteen)),
        ("furnace", _ => Click(ConstructionType.Furnace)),
        ("people", scene => scene.Show<UIWorkerManagement>()),
        ("ways out", _ => GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, MostWays()))),
        ("survivors", scene => scene.Show<UIVillagerSurvivorStatus>()),
        ("outfits", scene => scene.Show<UICollectSkinVillage>()),
        ("goods", scene => scene.Show<UIResourceStatistic>()),
        ("missions", scene => scene.Show<UIMissionNormal>()),
        ("road", scene => scene.Show<UIMapProgress>()),
        ("farewell", scene => scene.Show<UIFarewell>()),
        ("the fullest shop", _ => UIMarket.Open(MarketStatus.Chest)),
        ("the shop's second page", _ => UIMarket.Open(MarketStatus.Privilege)),
        ("offers", scene => scene.Show<UIPackage>(new UIPackageData(PackageType.All))),
        ("question", scene => scene.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Title Confirm Quit Game", "Des Confirm Quit Game", () => { }, null)),
        ("scene", static _ => AdScreen.Play(AdScenes.All[1], "Material/Gem", static () => { }, static () => { })),
        // The others fly or point.
        .. GalleryWidgets.Ways.Where(way => way.Name is not ("Flight" or "Shower" or "Hint" or "Chest hint")),
        // Each comes in another way.
        .. new[] { 1, 2, 5, 9, 11, 13, 15 }.Select(GalleryWidgets.Newcomer),
    ];

    public static IEnumerable<Measured> Measure()
    {
        // What else the machine does only ever adds: of each frame the best start counts, and a good one is enough.
        var best = new Dictionary<string, double[]>();
        for (var i = 0; i < Starts && (i == 0 || best.Values.Any(static frames => frames.Max() > Limit)); i++)
            foreach (var line in BootBench.Lines(Probe).Where(line => line.StartsWith(Mark, StringComparison.Ordinal)))
            {
                var parts = line[Mark.Length..].Split(';');
                var frames = parts[1..].Select(part => double.Parse(part, CultureInfo.InvariantCulture)).ToArray();
                best[parts[0]] = best.TryGetValue(parts[0], out var before) ? [.. before.Zip(frames, Math.Min)] : frames;
            }
        return best.Select(window => new Measured($"windows: longest first frame, {window.Key}", window.Value.Max(), Limit));
    }

    /// <summary>Opens one window after the other above a village and prints how long its frames are, as a ratio to the median of the village alone.</summary>
    public static void Print(GameLoop loop)
    {
        BootBench.Prepare(loop);
        Start.GetReady();
        BootBench.LetIn(loop);
        SettledVillage.Settle(0, seconds => BootBench.Pass(loop, seconds));
        foreach (var type in Assets.Get<SOPackageOpen>().Packs.Keys) Assets.Get<SOPackageOpen>().Open(type);
        GameHost.Run(loop, 1);
        var usual = DrawingBench.Median([.. Enumerable.Range(0, Usual).Select(_ => Frame(loop))]);
        foreach (var (name, open) in Windows)
        {
            var before = GameScene.Instance!.Views.Where(view => view.IsShow).ToHashSet();
            var frames = new double[Frames];
            frames[0] = DrawingBench.Seconds(() =>
            {
                open(GameScene.Instance);
                loop.Frame(GameHost.OffscreenFrame);
            });
            for (var i = 1; i < Frames; i++) frames[i] = Frame(loop);
            Console.WriteLine(Mark + name + ";" + string.Join(';', frames.Select(frame => (frame / usual).ToString("0.###", CultureInfo.InvariantCulture))));
            if (Scenes.Find<AdScreen>() is { } scene) scene.Object.Destroy();
            Close(loop, () => [.. GameScene.Instance.Views.Where(view => view.IsShow && !before.Contains(view))]);
        }
    }

    /// <summary>Until the village is alone again: some windows don't let themselves be closed while they open.</summary>
    static void Close(GameLoop loop, Func<UIView[]> open)
    {
        for (var i = 0; i < Patience; i++)
        {
            var views = open();
            foreach (var view in views) view.Hide();
            BootBench.Pass(loop, 0.2);
            if (views.Length > 0) continue;
            GameHost.Run(loop, 0.05);
            return;
        }
        throw new InvalidOperationException($"These don't close: {string.Join(", ", open().Select(view => view.Name))}.");
    }

    /// <summary>More of every good than anybody has.</summary>
    static List<LootData> MostWays() =>
        [.. SOConstruction.Instance!.All.Select(static building => building.Entity.Product).OfType<MaterialData>()
            .Select(static good => new MaterialData { Type = good.Type, Value = 1e30 }.ToLootData())];

    static void Click(ConstructionType type) => SOConstruction.Instance!.Get(type)[0].Press!.Click();
    static double Frame(GameLoop loop) => DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame));
}
