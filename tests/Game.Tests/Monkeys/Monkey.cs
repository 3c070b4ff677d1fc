using System.Globalization;
using System.Text.RegularExpressions;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// A hand that taps whatever it finds, several things at once and while windows open and close, and quits when it likes. Now and
/// then somebody with open eyes takes over, so that the village grows and there is more to tap. Whatever it did, the books are
/// right, the village comes back into view and goes on.
/// </summary>
sealed partial class Monkey : IDisposable
{
    const double Frame = 0.05;
    const int Remembered = 40, WelcomeSeconds = 35, DotSeconds = 11;

    readonly TempFolder _folder = new();
    readonly Random _random;
    readonly Queue<string> _steps = [];
    readonly (int Weight, Func<string> Act)[] _acts;
    readonly int _seed;
    readonly bool _isGrown;
    GameRun _run;
    TimeSpan _played;
    DateTime _opened;
    Books _books = null!;

    /// <summary>How long it has played, absences not counted.</summary>
    public TimeSpan Played => _played + (_run.UtcNow - _opened);

    /// <param name="village">The saves of somebody who has come further, which stay as they are. Fights and raids are open there.</param>
    public Monkey(int seed, string? village = null)
    {
        if (village is not null) SavedVillage.Copy(village, _folder.Path);
        _isGrown = village is not null;
        (_seed, _random) = (seed, new Random(seed));
        _acts =
        [
            (100, Tap), (20, TapSeveral), (20, TapAgain), (8, TapAnywhere), (8, Hold), (4, Drag), (4, Wheel), (5, Reshape), (16, Back), (2, Watch), (2, Minimise), (1, Quit), (1, Kill),
        ];
        _run = Open(new DateTime(2030, _isGrown ? 6 : 5, 8, 10, 0, 0, DateTimeKind.Utc));
    }

    public void Dispose()
    {
        _run.Dispose();
        _folder.Dispose();
    }

    /// <summary>So many bouts of so many taps; after each the village has to be well.</summary>
    public void Play(int bouts, int taps, double minutes)
    {
        for (var bout = 0; bout < bouts; bout++)
        {
            for (var tap = 0; tap < taps; tap++) Step();
            Settle();
            Grow(minutes);
        }
    }

    /// <summary>Nothing but power cuts, so many.</summary>
    public void Suffer(int cuts)
    {
        for (; cuts > 0; cuts--)
        {
            Note(Kill());
            Check();
        }
    }

    void Step()
    {
        var choice = _random.Next(_acts.Sum(static act => act.Weight));
        var act = _acts.First(act => (choice -= act.Weight) < 0).Act;
        Note(act());
        // Mostly the next tap comes while the last one still has its effect.
        if (Scenes.Active.Name == SceneNames.Splash || _random.Next(5) == 0) _run.Run(_random.NextDouble() * 3, Frame);
        else for (var frames = _random.Next(8); frames > 0; frames--) _run.Frame();
        if (GameLoop.Current.QuitAsked) Reopen("quits", _run.Dispose);
        Check();
    }

    void Note(string step)
    {
        _steps.Enqueue($"{_run.UtcNow.ToString("d HH:mm:ss.ff", CultureInfo.InvariantCulture)} {step}");
        if (_steps.Count > Remembered) _steps.Dequeue();
    }

    void Check()
    {
        _run.Frame();
        if (_run.Errors.Count > 0) Fail(string.Join("\n", _run.Errors));
        if (!_books.IsCurrent) _books = new Books(_run);
        if (_books.Audit() is { } fault) Fail(fault);
        LookForTheHidden();
    }

    /// <summary>Whoever isn't seen lies behind the window of his house, and whoever lies there is seen nowhere else.</summary>
    void LookForTheHidden()
    {
        if (GameScene.Instance is not NormalScene) return;
        var sleepers = Scenes.FindAll<Sleeper>().Where(static sleeper => sleeper.Who.Exists()).Select(static sleeper => sleeper.Who!).ToHashSet();
        foreach (var worker in Scenes.FindAll<WorkerActor>())
            if (worker.Get<Figure>() is { } figure && figure.IsHidden != sleepers.Contains(figure)) Fail($"Villager {worker.Save.Id} is {(figure.IsHidden ? "nowhere" : "in two places")}");
    }

    void Fail(string fault) => throw new InvalidOperationException($"{fault}\nwith seed {_seed} after\n  {string.Join("\n  ", _steps)}");

    string Quit() => Reopen("quits", _run.Dispose);

    /// <summary>In the middle of it all. What is there afterwards is the village as it was at one moment of the last seconds.</summary>
    string Kill()
    {
        const double longest = 3.5;
        var moments = new List<string>();
        void Remember() => moments.Add(DataManager.Save.MetaData());
        GameLoop.Current.FrameEnded += Remember;
        for (var end = _run.UtcNow.AddSeconds(longest); _run.UtcNow < end && !GameLoop.Current.QuitAsked;)
        {
            Note(_random.Next(4) == 0 ? TapAnywhere() : Tap());
            _run.Run(_random.NextDouble() * 0.5, Frame);
        }
        if (GameLoop.Current.QuitAsked) return Quit();
        _run.Kill();
        using (GameRun.Bare(_folder.Path, _run.UtcNow))
        {
            new DataliveManager().Init();
            new DatasaveManager().Init();
            var found = Kept(DataManager.Save.MetaData());
            // Mostly it is one of the last.
            if (moments.FindLastIndex(moment => Kept(moment) == found) < 0) Fail($"The power cut left a village that never was: {Difference(moments.ConvertAll(Kept), found)}");
        }
        return Reopen("has a power cut", static () => { });
    }

    /// <summary>Where it begins to differ from the moment that is like it for longest.</summary>
    static string Difference(List<string> moments, string found)
    {
        const int before = 120, length = 200;
        int Same(string moment) => moment.Zip(found).TakeWhile(static pair => pair.First == pair.Second).Count();
        var nearest = moments.MaxBy(Same)!;
        var from = Math.Max(0, Same(nearest) - before);
        return $"{found.Substring(from, Math.Min(length, found.Length - from))} instead of {nearest.Substring(from, Math.Min(length, nearest.Length - from))}";
    }

    /// <summary>All that is to be kept. Whether an empty stock is written down or not says nothing.</summary>
    static string Kept(string moment) => EmptyStock().Replace(moment, "").Replace(",", "");

    [GeneratedRegex(@"""\w+"":\{""Content"":null,""Value"":0\.0,""Type"":""\w+"",""Source"":0\.0\}")]
    private static partial Regex EmptyStock();

    string Reopen(string how, Action end)
    {
        var away = Away();
        _played += _run.UtcNow - _opened;
        end();
        _run = Open(_run.UtcNow + away);
        return $"{how} for {away.TotalMinutes:0.0} min";
    }

    GameRun Open(DateTime now)
    {
        _opened = now;
        var run = GameRun.Start(_folder.Path, now, _random.Next(), FirstScene());
        // Else the first loading view asks whether to wait for a network.
        App.IsOnline = true;
        run.RunUntil(static () => DataManager.HasSave && DataManager.HasBase);
        _books = new Books(run);
        return run;
    }

    string FirstScene() => _random.Next(_isGrown ? 6 : 2) switch { 0 => SceneNames.Splash, 2 or 3 => SceneNames.Battle, 4 => SceneNames.BossRaid, _ => SceneNames.Normal };

    /// <summary>Seconds, minutes or hours.</summary>
    TimeSpan Away() => TimeSpan.FromSeconds(Math.Pow(10, _random.NextDouble() * 5));

    /// <summary>Out of a fight he often taps "No" first, and then the camera has to fly home.</summary>
    const int Patience = 200;

    /// <summary>Whatever is open can be closed, and then the village answers.</summary>
    void Settle()
    {
        Note("lets go");
        // Who has open eyes knows his way in the upright window.
        Screen.Window = Shapes[0].Window;
        for (var (tries, calm) = (0, 0); calm < 3; tries++)
        {
            if (tries == Patience)
                Fail($"The village doesn't come back into view. There is {string.Join(", ",
                    Scenes.FindAll<UIView>().Where(static view => view.IsShow).Select(static view => view.GetType().Name))}");
            calm = IsInView ? calm + 1 : 0;
            if (calm == 0) Note(GetOn(tries));
            _run.Run(0.6, Frame);
        }
        if (GameLoop.Current.QuitAsked) Fail("Closing windows quits the game");
        var clock = (Time.Day, Time.Model!.Hour, Time.Model.Minute);
        _run.Run(3, Frame);
        if ((Time.Day, Time.Model.Hour, Time.Model.Minute) == clock) Fail("The village's clock stands still");
        // It is looked for twice a minute, and waits while something else is open.
        if (DataManager.Save.Offline.IsReward) _run.Run(WelcomeSeconds, Frame);
        if (DataManager.Save.Offline.IsReward && GameScene.Instance is { CountPopup: 0, IsChoosing: false }) Fail("What the village made while nobody played still waits");
        Check();
        // Some dots are asked for only now and then, and what they ask goes on changing.
        for (var seconds = 0; Forgotten() is { Count: > 0 } wrong && IsInView; seconds++)
        {
            if (seconds == DotSeconds) Fail($"The village shows what isn't so: {string.Join("; ", wrong)}");
            _run.Run(1, Frame);
        }
    }

    /// <summary>What doesn't follow what it shows, and what was taken from the player and never given back.</summary>
    static List<string> Forgotten()
    {
        List<string> wrong = [.. Scenes.FindAll<UINoti>().Where(static dot => dot is { IsActiveAndEnabled: true, IsEnable: true } && dot.IsNoti != dot.HasNoti())
            .Select(static dot => $"the dot of {NameOf(dot.Object.Parent ?? dot.Object)}")];
        foreach (var good in Scenes.FindAll<UIMaterial>().Where(static good => good.IsActiveAndEnabled))
        {
            var shown = good.TxtValue.Text;
            good.Set();
            if (good.TxtValue.Text != shown) wrong.Add($"{shown} of {good.Type} instead of {good.TxtValue.Text}");
        }
        if (Engine.Time.Scale != 1) wrong.Add($"time goes by {Engine.Time.Scale} times as fast");
        if (Taps.Shared.WorldLayers == 0) wrong.Add("nothing in the village can be tapped");
        var camera = Assets.Get<SOCamera>().Camera;
        if (camera != null && (!camera!.Drag.Enabled || !camera.Pinch.Enabled)) wrong.Add("the camera stays where it is");
        wrong.AddRange(GameScene.Instance!.PosPopup.Children.Where(static left => left.IsActive && left.Get<UIView>() == null).Select(static left => $"{left.Name} still flies"));
        return wrong;
    }

    static TimeModelSave Time => DataManager.Save.TimeModel;

    static bool IsInView => GameScene.Instance is NormalScene { CountPopup: 0 } && SOCameraFirstGame.Instance is { IsMotion: false } && Scenes.Find<AdScreen>() is null;

    /// <summary>Whoever wants to be back in the village: Esc, a tap beside a window, and sometimes a button is the only way.</summary>
    string GetOn(int tries)
    {
        // Twice, as a tap beside one window may open the next; but the way home out of a fight leads through a window.
        if (GameScene.Instance is { CountPopup: > 0 } && tries % 3 < (WayHome() is null ? 2 : 1)) return Back();
        if (GameScene.Instance is { } fight and not NormalScene && fight.IsShow<UIConfirm>())
        {
            var answer = Tap();
            // It may have asked whether to quit.
            if (GameLoop.Current.QuitAsked) Reopen("quits", _run.Dispose);
            return answer;
        }
        if (WayHome() is { } way)
        {
            Touch(way);
            return "looks for the way home";
        }
        if (Scenes.Active.Name == SceneNames.Splash || GameScene.Instance?.IsShow<UINewCity>() == true) return Tap();
        Touch(Beside);
        return "taps beside";
    }

    /// <summary>Out of a fight one goes through its pause.</summary>
    static Vector2? WayHome()
    {
        if (GameScene.Instance is NormalScene && Scenes.Find<AdScreen>() is null) return null;
        foreach (var name in (ReadOnlySpan<string>)["CloseAd", "Leave", "Home", "Pause"])
            if (Scenes.FindAll<Button>().Find(button => button.Name == name && button.Object.IsActive && PlaceOf(button.Object) is not null) is { } button) return PlaceOf(button.Object);
        return null;
    }

    /// <summary>Somebody plays on, whom everything answers, at the latest when he tries again.</summary>
    void Grow(double minutes)
    {
        var player = new AttentivePlayer(_run);
        for (var interrupted = 0; player.Minutes < minutes;)
        {
            try
            {
                player.Play(minutes - player.Minutes);
            }
            catch (InvalidOperationException covered)
            {
                // A fire that goes out opens its window.
                if (++interrupted == 5) Fail(covered.Message);
                Settle();
            }
        }
        Note($"plays with open eyes: {string.Join(", ", player.Done.Select(static act => act.What))}");
        if (player.Complaints.GroupBy(static complaint => complaint[complaint.IndexOf(' ')..]).FirstOrDefault(static same => same.Count() > 1) is { } again) Fail(string.Join("\n", again));
        Check();
    }
}
