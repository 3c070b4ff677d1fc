/*
 * Counts the bytes that red dots allocate in a crowded village. Measure first settles and staffs
 * the village, collects the heroes and hangs a dot for each badge into the running scene. Then
 * Bytes takes the cost of single actions and Frame that of whole frames, both on the current
 * thread only.
 */
using System.Reflection;

namespace Brindlemoor.Game;

/// <summary>What all red dots together cost a village that works as hard as it can.</summary>
static class BadgesBench
{
    const int Villagers = 30, Frames = 600, Rounds = 6, Asked = 1000;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder.Path, false);
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 1);
        SettledVillage.Settle(Villagers, seconds => GameHost.Run(loop, seconds));
        SettledVillage.Staff();
        foreach (var hero in Assets.Get<SOHero>().Values) SOCollectHero.Instance!.Collect(hero.HeroData.HeroId, 1);
        var dots = new SceneObject("Dots");
        // Found by reflection, so a new public static badge in Badges is measured without being
        // listed here.
        var all = All();
        foreach (var (badge, about) in all) dots.With(new SceneObject("Dot").Badged(badge, about));
        GameScene.Instance!.PosPopup.With(dots);
        GameHost.Run(loop, 5);
        yield return new Measured("badges: bytes for all their questions", Bytes(() => Array.ForEach(all, static asked => asked.Badge.Question(asked.About))), 0);
        // Made an object once, outside the counted action, so that boxing doesn't add bytes to
        // each post.
        object good = MaterialType.YellowStar;
        yield return new Measured("badges: bytes when goods change", Bytes(() => Observer.Instance.Post(EventID.MaterialChange, good)), 0);
        yield return new Measured("badges: bytes in a frame of full production", Frame(loop), 0);
    }

    /// <summary>Each with what it asks about.</summary>
    static (Badge Badge, object? About)[] All() => [.. typeof(Badges).GetFields(BindingFlags.Public | BindingFlags.Static).Select(static field => field.GetValue(null)).OfType<Badge>()
        .Select(static badge => (badge, badge == Badges.WaitingOffers ? new UIPackageData(PackageType.All) : null as object))];

    /// <summary>Code is compiled in earnest on its way: the best round counts.</summary>
    static double Bytes(Action action)
    {
        // A double, so that the division below keeps fractions: 500 bytes in 1000 calls give 0.5,
        // which is over the limit of 0.
        var best = double.MaxValue;
        // The pause between rounds leaves time for compiling in the background, whose better code
        // later rounds can use.
        for (var round = 0; round < Rounds; round++, Thread.Sleep(150))
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < Asked; i++) action();
            best = Math.Min(best, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return best / Asked;
    }

    /// <summary>The usual frame: now and then a good is finished, which is written down.</summary>
    static double Frame(GameLoop loop) => DrawingBench.Median([.. Enumerable.Range(0, Frames).Select(_ =>
    {
        // The median is taken over these, so frames that allocate don't show as long as they are
        // fewer than half.
        var before = GC.GetAllocatedBytesForCurrentThread();
        loop.Frame(GameHost.OffscreenFrame);
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before);
    })]);
}
