using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Does what lessons ask for and nothing else: reads each screen, and taps or holds what is pointed at.</summary>
sealed class LedPlayer
{
    const double Reading = 2, Aiming = 0.6, Holding = 1.2, Glance = 0.25, Done = 4, Freedom = 5;

    readonly GameRun _run;
    double _seen, _open;
    DateTime _ledSince, _lastLed;

    public LedPlayer(GameRun run)
    {
        _run = run;
        // He has read what becomes of his data.
        SOGDPRRequire.Accept();
        Log.Listen(line =>
        {
            if (line.Text.Contains("[TutorialManager]", StringComparison.Ordinal)) GivenUp.Add(line.Text);
        });
    }

    /// <summary>Hears of all that he does.</summary>
    public Action<string>? Did { get; set; }
    /// <summary>What he does wrong before he does what he should.</summary>
    public Action? Before { get; set; }
    /// <summary>Where he taps to read on; in the middle of the screen, unless he likes another place.</summary>
    public Func<Vector2?>? ReadsOnAt { get; set; }
    /// <summary>Lessons that ended without him.</summary>
    public List<string> GivenUp { get; } = [];

    /// <summary>Seconds since he began.</summary>
    public double Seconds { get; private set; }
    /// <summary>When each lesson began, by its number.</summary>
    public List<(double At, int Lesson)> Had { get; } = [];
    /// <summary>What he did.</summary>
    public List<string> Diary { get; } = [];
    /// <summary>The longest time in which he was led and never let go for some seconds, and the lesson with which it ended.</summary>
    public (double Seconds, int Until) LongestLead { get; private set; }

    /// <summary>Somebody leads him or shows him something new; before there are tasks there is nothing else to do.</summary>
    public static bool IsLed => IsTaught || TutorialManager.AreTaught && !Save.Has(Lesson.Tasks);
    static bool IsTaught => Save.CurTut != 0 || GameScene.Instance is { } scene && scene.IsShow<UIFeature>();

    static TutorialSave Save => DataManager.Save.Tutorial;
    static UITutorial? Overlay => Manager.UI;

    public bool Play(double seconds, Func<bool>? until = null)
    {
        var end = Seconds + seconds;
        while (Seconds < end)
        {
            if (until?.Invoke() == true) return true;
            Measure();
            if (Save.CurTut != 0 && (Had.Count == 0 || Had[^1].Lesson != Save.CurTut)) Had.Add((Seconds, Save.CurTut));
            Look();
            Pass(Glance);
        }
        return false;
    }

    void Measure()
    {
        if (!IsTaught) return;
        // Meanwhile somebody else may have played.
        var now = _run.UtcNow;
        if ((now - _lastLed).TotalSeconds > Freedom) _ledSince = now;
        _lastLed = now;
        var led = (now - _ledSince).TotalSeconds;
        if (led > LongestLead.Seconds) LongestLead = (led, Save.CurTut);
    }

    /// <summary>Where the hand points, or will if he hesitates.</summary>
    public static SceneObject? Pointed => Overlay?.GetEngine<UIHandTutorial>()?.Pointed
        ?? Scenes.FindAll<FigureGraphic>().Find(static finger => finger is { Name: "Finger", Object.IsActive: true } && Save.CurTut != 0)?.Object.Parent?.Parent;
    static bool IsTalking => Overlay is { IsTalking: true } || GameScene.Instance!.IsShow<UIFeature>();

    void Look()
    {
        var pointed = Pointed;
        _seen = IsTalking || pointed != null ? _seen + Glance : 0;
        if (IsTalking && _seen >= Reading) Do("reads on", () => _run.Tap(ReadsOnAt?.Invoke() ?? new Vector2(540, 300)));
        else if (GameScene.Instance!.IsShow<UICheckInternet>()) Do("plays offline", () => _run.Tap("Play Offline"));
        else if (Save.CurTut == 0 && !IsTalking && GameScene.Instance!.CountPopup > 0 && (_open += Glance) >= Done)
            Do($"closes {string.Join(' ', GameScene.Instance.Views.Where(static view => view is { IsShow: true, IsPopup: true })
                .Select(static view => view.GetType().Name))}",
                () => _run.Press(Key.Back));
        else if (SwapLesson.IsDragging && LocationManager.Instance is { IsReady: true } field && _seen >= Aiming)
            Do("carries a hero", () => _run.Drag(OnScreen(field.Players[0]), OnScreen(field.Players[2])));
        else if (!IsTalking && pointed != null && _seen >= Aiming && GameRun.PlaceOf(pointed) is { } place)
            Do($"taps {(pointed.GetInParent<BaseConstruction>() is { } building ? BuildText.Name(building.Entity) : pointed.Name)}",
                () => _run.Hold(place, pointed.GetInChildren<ButtonLongPressListener>() != null ? Holding : 0));
    }

    static Vector2 OnScreen(BaseLocation place) => Camera.Main!.WorldToScreen(WaitingField.Seen(place.HumanSpawnPoint.Position.XY()) + new Vector2(0, 0.6f));

    void Do(string what, Action act)
    {
        Diary.Add($"{Seconds,6:0.0} {DataManager.Save.TimeModel.Model} {Save.CurTut}.{Save.CurStep} {what}");
        Did?.Invoke(what);
        Before?.Invoke();
        act();
        _seen = _open = 0;
    }

    void Pass(double seconds)
    {
        _run.Run(seconds, 0.05);
        Seconds += seconds;
    }
}
