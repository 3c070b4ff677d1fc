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
    const int Remembered = 40;

    readonly TempFolder _folder = new();
    readonly Random _random;
    readonly Queue<string> _steps = [];
    readonly (int Weight, Func<string> Act)[] _acts;
    GameRun _run;
    Books _books = null!;

    public Monkey(int seed)
    {
        _random = new Random(seed);
        _acts =
        [
            (100, Tap), (20, TapSeveral), (20, TapAgain), (8, TapAnywhere), (8, Hold), (4, Drag), (4, Wheel), (16, Back), (2, Minimise), (1, Quit), (1, Kill),
        ];
        _run = Open(new DateTime(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc));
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
    }

    void Fail(string fault) => throw new InvalidOperationException($"{fault}\nafter\n  {string.Join("\n  ", _steps)}");

    string Quit() => Reopen("quits", _run.Dispose);

    /// <summary>In the middle of it all. What is there afterwards is the village as it was at one moment of the last seconds.</summary>
    string Kill()
    {
        const double longest = 3.5;
        var moments = new List<string>();
        void Remember() => moments.Add(Moment());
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
            if (!moments.Contains(Moment())) Fail("The power cut left a village that never was");
        }
        return Reopen("has a power cut", static () => { });
    }

    /// <summary>All that is to be kept. Whether an empty stock is written down or not says nothing.</summary>
    static string Moment() => EmptyStock().Replace(DataManager.Save.MetaData(), "").Replace(",", "");

    [GeneratedRegex(@"""\w+"":\{""Content"":null,""Value"":0\.0,""Type"":""\w+"",""Source"":0\.0\}")]
    private static partial Regex EmptyStock();

    string Reopen(string how, Action end)
    {
        var away = Away();
        end();
        _run = Open(_run.UtcNow + away);
        return $"{how} for {away.TotalMinutes:0.0} min";
    }

    GameRun Open(DateTime now)
    {
        var run = GameRun.Start(_folder.Path, now, _random.Next(), _random.Next(2) == 0 ? SceneNames.Splash : SceneNames.Normal);
        // Else the first loading view asks whether to wait for a network.
        App.IsOnline = true;
        run.RunUntil(static () => DataManager.HasSave && DataManager.HasBase);
        _books = new Books(run);
        return run;
    }

    /// <summary>Seconds, minutes or hours.</summary>
    TimeSpan Away() => TimeSpan.FromSeconds(Math.Pow(10, _random.NextDouble() * 5));

    /// <summary>Whatever is open can be closed, and then the village answers.</summary>
    void Settle()
    {
        Note("lets go");
        for (var (tries, calm) = (0, 0); calm < 3; tries++)
        {
            if (tries == 80) Fail($"The village doesn't come back into view. There is {string.Join(", ", Scenes.FindAll<UIView>().Where(static view => view.IsShow).Select(static view => view.GetType().Name))}");
            calm = IsInView ? calm + 1 : 0;
            if (calm == 0) Note(GetOn(tries));
            _run.Run(0.6, Frame);
        }
        if (GameLoop.Current.QuitAsked) Fail("Closing windows quits the game");
        var clock = (Time.Day, Time.Model!.Hour, Time.Model.Minute);
        _run.Run(3, Frame);
        if ((Time.Day, Time.Model.Hour, Time.Model.Minute) == clock) Fail("The village's clock stands still");
        if (DataManager.Save.Offline.IsReward) Fail("What the village made while nobody played still waits");
        Check();
    }

    static TimeModelSave Time => DataManager.Save.TimeModel;

    static bool IsInView => GameScene.Instance is NormalScene { CountPopup: 0 } && SOCameraFirstGame.Instance is { IsMotion: false };

    /// <summary>Whoever wants to be back in the village: Esc, a tap beside a window, and sometimes a button is the only way.</summary>
    string GetOn(int tries)
    {
        if (GameScene.Instance is NormalScene { CountPopup: > 0 } && tries % 3 == 0) return Back();
        if (Scenes.Active.Name == SceneNames.Splash || GameScene.Instance?.IsShow<UINewCity>() == true) return Tap();
        Touch(Beside);
        return "taps beside";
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
