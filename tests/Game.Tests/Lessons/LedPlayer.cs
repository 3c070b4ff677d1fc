using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Does what lessons ask for and nothing else: reads each screen, and taps or holds what is pointed at.</summary>
sealed class LedPlayer(GameRun run)
{
    const double Reading = 2, Aiming = 0.6, Holding = 1.2, Glance = 0.25;

    double _seen;

    /// <summary>Seconds since he began.</summary>
    public double Seconds { get; private set; }
    /// <summary>When each lesson began, by its number.</summary>
    public List<(double At, int Lesson)> Had { get; } = [];
    /// <summary>What he did.</summary>
    public List<string> Diary { get; } = [];
    /// <summary>The longest time in which he was led without a pause.</summary>
    public double LongestLead { get; private set; }

    static TutorialSave Save => DataManager.Save.Tutorial;
    static UITutorial? Overlay => Manager.UI;

    public bool Play(double seconds, Func<bool>? until = null)
    {
        var (end, ledSince) = (Seconds + seconds, Seconds);
        while (Seconds < end)
        {
            if (until?.Invoke() == true) return true;
            if (Save.CurTut == 0) ledSince = Seconds;
            LongestLead = Math.Max(LongestLead, Seconds - ledSince);
            if (Save.CurTut != 0 && (Had.Count == 0 || Had[^1].Lesson != Save.CurTut)) Had.Add((Seconds, Save.CurTut));
            Look();
            Pass(Glance);
        }
        return false;
    }

    void Look()
    {
        _seen = Overlay is { IsTalking: true } || Overlay is { Target: not null } ? _seen + Glance : 0;
        if (Overlay is { IsTalking: true } && _seen >= Reading) Do("reads on", () => run.Tap(new Vector2(540, 300)));
        else if (Overlay is { IsTalking: false, Target: { } target } && _seen >= Aiming && GameRun.PlaceOf(target) is { } place)
            Do($"taps {target.Name}", () => run.Hold(place, target.GetInChildren<ButtonLongPressListener>() != null ? Holding : 0));
    }

    void Do(string what, Action act)
    {
        Diary.Add($"{Seconds,6:0.0} {DataManager.Save.TimeModel.Model} {Save.CurTut}.{Save.CurStep} {what}");
        act();
        Seconds += what == "" ? 0 : GameHost.OffscreenFrame * 2;
        _seen = 0;
    }

    void Pass(double seconds)
    {
        run.Run(seconds, 0.05);
        Seconds += seconds;
    }
}
