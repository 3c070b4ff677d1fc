using System.Text.RegularExpressions;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Somebody who comes three times a day for ten minutes. He does what the game suggests: follows its hand, takes what it offers,
/// goes where a dot shines, fights while he wins, and tends the village in between. He writes down what he meets.
/// </summary>
sealed partial class Regular(string folder, int seed, TextWriter diary, string? pictures = null)
{
    const double VisitMinutes = 10, Frame = 0.05, Glance = 0.6;
    /// <summary>Minutes for the village, before he looks around.</summary>
    const double Round = 1.5;
    /// <summary>Taps in one window, and on one button in it.</summary>
    const int MostTaps = 30, MostSame = 6;
    /// <summary>Seconds from one scene to the next.</summary>
    const int LongestWay = 20;
    static readonly int[] Hours = [8, 13, 20];
    static readonly DateTime FirstDay = new(2030, 5, 6, 0, 0, 0, DateTimeKind.Utc);

    GameRun _run = null!;
    AttentivePlayer _villager = null!;
    DateTime _end;

    public Diary Diary { get; } = new(FirstDay, diary);

    static GameScene Scene => GameScene.Instance!;
    static DatasaveManager Save => DataManager.Save;
    bool IsOver => _run.UtcNow >= _end;

    public void Play(int days)
    {
        for (var day = 0; day < days; day++)
            foreach (var hour in Hours) Visit(FirstDay.AddDays(day).AddHours(hour));
    }

    void Visit(DateTime at)
    {
        using var run = _run = GameRun.Start(folder, at, seed, SceneNames.Normal, withLessons: true, isOnline: true);
        run.RunUntil(static () => GameScene.Instance is NormalScene);
        run.Run(4, Frame);
        _end = at.AddMinutes(VisitMinutes);
        Shot("a");
        Settle();
        Shot("b");
        Note("visit", $"dots: {string.Join(", ", Eyes.Buttons().Where(static seen => seen.HasDot).Select(static seen => seen.Name))}");
        var hasLost = false;
        while (!IsOver)
        {
            Settle();
            Tend(Round);
            FollowDots();
            if (!hasLost) hasLost = !Fight();
            MoveOn();
            GoHome();
        }
        Shot("c");
        foreach (var error in run.Errors) Note("ERROR", error);
        var tasks = Save.Mission;
        Note("leaves", $"village {Save.Map.Id}, {tasks.Process} of {tasks.List.Count} tasks, fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}, {Save.Worker.Alive.Count} people, {Save.HeroNormal.Dictionary.Values.Count(static hero => hero.IsCollected)} heroes, {Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value:0} gems");
    }

    void Shot(string part)
    {
        if (pictures != null) _run.Shot(Path.Combine(pictures, $"{Diary.DayOf(FirstDay, _run.UtcNow):00}-{_run.UtcNow.Hour:00}{part}.png"));
    }

    void Note(string kind, string what) => Diary.Write(_run.UtcNow, kind, what);

    void Pass(double seconds)
    {
        _run.Run(seconds, Frame);
        foreach (var window in Eyes.WindowNames) Diary.WriteOnce(_run.UtcNow, "new", window);
    }

    /// <summary>Looks after the village, and does what he is taught.</summary>
    void Tend(double minutes)
    {
        if (IsOver || Scene is not NormalScene) return;
        var at = _run.UtcNow;
        _villager = new(_run);
        try
        {
            // What covers his finger is looked at first.
            _villager.Play(Math.Min(minutes, (_end - _run.UtcNow).TotalMinutes), () => _villager.Complaints.Count > 0);
        }
        catch (InvalidOperationException covered)
        {
            _villager.Complaints.Add($"{covered.Message}");
        }
        foreach (var (when, what) in _villager.Done) Diary.Write(at.AddMinutes(when), "did", what);
        if (Scene is NormalScene { CountPopup: 0 } && !LedPlayer.IsLed)
            foreach (var complaint in _villager.Complaints) Note("covered", complaint);
    }

    /// <summary>What he likes to read on a button.</summary>
    [GeneratedRegex(@"^(Claim|Claim all|Take it|Take the gift|Free.*|Open|Level Up!?|Give a star|Enter the village|Continue|Next|Wear the best|Build|Go on|Play On|Good|Merge|Invite)$")]
    private static partial Regex Welcome();

    /// <summary>Takes what the open windows offer and closes them.</summary>
    /// <returns>What he took.</returns>
    List<string> Settle()
    {
        var taken = new List<string>();
        var times = new Dictionary<string, int>();
        for (var taps = 0; taps < MostTaps && !IsOver && !LedPlayer.IsLed && Scene.CountPopup > 0; taps++)
        {
            var window = Eyes.Windows;
            var seen = Eyes.Buttons().Where(seen => !seen.IsPale && times.GetValueOrDefault(window + seen.Called) < MostSame).ToArray();
            var chosen = Array.Find(seen, static seen => Welcome().IsMatch(seen.Text)) ?? Array.Find(seen, seen => seen.HasDot && !times.ContainsKey(window + seen.Called));
            if (chosen is null)
            {
                Diary.WriteOnce(_run.UtcNow, "sees", $"{window}: {string.Join(" | ", seen.Select(static other => other.Called).Distinct())}");
                _run.Press(Key.Back);
                Pass(Glance);
                if (Eyes.Windows == window) _run.Tap(new Vector2(540, 1700));
            }
            else
            {
                times[window + chosen.Called] = times.GetValueOrDefault(window + chosen.Called) + 1;
                taken.Add(chosen.Called);
                _run.Hold(chosen.At, chosen.Button.Object.Get<ButtonLongPressListener>() != null ? 1 : 0);
            }
            Pass(Glance);
        }
        return taken;
    }

    /// <summary>Looks behind each dot of the village's screen, one after the other.</summary>
    void FollowDots()
    {
        foreach (var name in Eyes.Buttons().Where(static seen => seen.HasDot).Select(static seen => seen.Name).ToArray())
        {
            if (IsOver || LedPlayer.IsLed || Scene is not NormalScene) return;
            if (Eyes.Buttons().Find(seen => seen.Name == name && seen.HasDot) is not { } dot) continue;
            _run.Tap(dot.At);
            Pass(Glance);
            var window = Eyes.Windows;
            var taken = Settle();
            Note("dot", $"{name} -> {window}: {string.Join(", ", taken)}");
            CloseAll();
            if (Scene is NormalScene && !LedPlayer.IsLed && Eyes.Buttons().Exists(seen => seen.Name == name && seen.HasDot)) Note("STILL", name);
        }
    }

    void CloseAll()
    {
        for (var i = 0; i < 8 && Scene.CountPopup > 0 && !LedPlayer.IsLed; i++)
        {
            _run.Press(Key.Back);
            Pass(Glance);
        }
    }

    bool TapOn(string name)
    {
        if (Eyes.Buttons().Find(seen => seen.Name == name || seen.Button.Name == name || seen.Text == name) is not { } seen) return false;
        _run.Tap(seen.At);
        Pass(Glance);
        return true;
    }

    /// <summary>Fights along the road while he wins and has tickets. False after a defeat: now somebody has to be raised first.</summary>
    bool Fight()
    {
        if (IsOver || LedPlayer.IsLed || Scene is not NormalScene || Save.BattleCollect.Ticket[BattleType.Campaign].Value < 1 || !TapOn("UIButtonBattleMode")) return true;
        if (!TapOn("Menu/CAMPAIGN") || !TapOn("Fight"))
        {
            CloseAll();
            return true;
        }
        for (var i = 0; i < LongestWay && Scene is not BattleScene; i++) Pass(1);
        var isWinning = true;
        while (!IsOver && Scene is BattleScene && isWinning)
        {
            if (LedPlayer.IsLed) Follow();
            else if (Scene.IsShow<UIBattleWin>()) GoOn();
            else if (Scene.IsShow<UIBattleLose>()) isWinning = false;
            else if (Scene.IsShow<UIMainPreBattle>()) Begin();
            else if (Scene.CountPopup > 0) Settle();
            Pass(1);
        }
        if (!isWinning) Note("lost", $"fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}");
        return isWinning;
    }

    void Begin()
    {
        TapOn("Best Team");
        Pass(0.6);
        if (!LedPlayer.IsLed) TapOn("Fight");
    }

    void GoOn()
    {
        if (Diary.WriteOnce(_run.UtcNow, "won", $"up to fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}")) Pass(2);
        if (Save.BattleCollect.Ticket[BattleType.Campaign].Value < 1 || !TapOn("Forward")) TapOn("Home");
    }

    void Follow() => new LedPlayer(_run) { Did = what => Note("did", $"is shown: {what}") }.Play(30, static () => !LedPlayer.IsLed);

    /// <summary>Wherever he is, the village is where he looks next.</summary>
    void GoHome()
    {
        Pass(Glance);
        if (Scene is NormalScene || LedPlayer.IsLed) return;
        Diary.WriteOnce(_run.UtcNow, "sees", $"{Scene.GetType().Name} {Eyes.Windows}: {string.Join(" | ", Eyes.Buttons().Select(static seen => seen.Called).Distinct())}");
        if (!TapOn("Home")) _run.Press(Key.Back);
        Pass(1);
    }

    /// <summary>Takes the road when it is open.</summary>
    void MoveOn()
    {
        if (IsOver || LedPlayer.IsLed || Scene is not NormalScene) return;
        if (TapOn("LastReward")) Settle();
        if (!TapOn("NextVillage")) return;
        Note("ROAD", $"leaves village {Save.Map.Id}: {string.Join(" | ", Eyes.Buttons().Select(static seen => seen.Called))}");
        TapOn("Yes");
        for (var i = 0; i < 60 && !IsOver && !Scene.IsShow<UINewCity>(); i++) Pass(1);
        Settle();
    }
}
