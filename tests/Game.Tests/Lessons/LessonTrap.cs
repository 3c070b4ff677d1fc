/*
 * Plays a whole road of lessons in a running game while one mishap strikes along the way, and
 * gathers whatever went wrong as text. Spring builds the trap and expects an empty report from
 * Try, which opens the game on the road's folder and plays in quarter seconds until the road is
 * over. Tricks done by tap, key or empty stores are handed to the player as Trick; a power cut and
 * a call away happen in Try's own loop, between two slices of play. A restart replaces both run
 * and player, so Tell must collect their records first.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What somebody does, or what befalls him, in each step of each lesson before he does what he is shown.</summary>
public enum Mishap { None, PowerCut, CalledAway, WindowClosed, TapsElsewhere, BackKey, StoresEmptied, Skipped }

/// <summary>Takes somebody along a road of lessons, and plays him the same trick at every step.</summary>
sealed class LessonTrap(LessonRoad road, Mishap mishap) : IDisposable
{
    /// <summary>
    /// Both are seconds of play. Longest shrinks by 0.25 a round, so a road gets 4800 rounds at
    /// most.
    /// </summary>
    const double Longest = 1200, Idle = 3;
    static readonly Vector2[] Elsewhere = [new(60, 60), new(1000, 1000), new(540, 1850)];

    readonly TempFolder _folder = new();
    /// <summary>
    /// Kept across restarts: a step resumed after a power cut isn't cut again, or he would never
    /// get past it.
    /// </summary>
    readonly HashSet<(int Lesson, int Step)> _tricked = [];
    readonly HashSet<int> _shown = [];
    GameRun _run = null!;
    LedPlayer _player = null!;
    double _free;

    /// <summary>Each road with each trick: those that tear him away, or all others.</summary>
    public static IEnumerable<object[]> Roads(bool isTornAway) =>
        from road in LessonRoad.All
        from mishap in Enum.GetValues<Mishap>()
        where (mishap is Mishap.PowerCut or Mishap.CalledAway) == isTornAway
        select new object[] { road.Name, mishap };

    public static void Spring(string road, Mishap mishap)
    {
        using var trap = new LessonTrap(LessonRoad.All.Single(one => one.Name == road), mishap);
        Assert.Equal("", trap.Try());
    }

    static TutorialSave Had => DataManager.Save.Tutorial;
    bool IsOver => road.Lessons.All(Had.Has) && Had.CurTut == 0;

    /// <summary>What went wrong; nothing when he came through and is free.</summary>
    public string Try()
    {
        road.Begin(_folder.Path);
        Open();
        var wrong = new List<string>();
        for (var left = Longest; left > 0 && !IsOver; left -= 0.25)
        {
            _player.Play(0.25);
            if (mishap == Mishap.PowerCut && IsNew()) Restart(wrong);
            if (mishap == Mishap.CalledAway && IsNew()) Leave();
            // A running lesson, an open popup or a missing scene sets the count back to 0. Only
            // twelve free rounds in a row (12 × 0.25 = 3) bring the road's invitation.
            _free = Had.CurTut == 0 && GameScene.Instance is { CountPopup: 0 } ? _free + 0.25 : 0;
            if (_free < Idle) continue;
            _free = 0;
            road.Invite?.Invoke();
        }
        if (!IsOver)
            wrong.Add($"he never had {string.Join(' ',
                road.Lessons.Where(static lesson => !Had.Has(lesson)))}: at {Had.CurTut}.{Had.CurStep}, {DataManager.Save.TimeModel.Model}\n{string.Join('\n',
                    _player.Diary.TakeLast(8))}");
        // Must come before the next check, because it adds the lessons that the player recorded to
        // _shown.
        Tell(wrong);
        if (mishap == Mishap.None && road.Lessons.Except(_shown).ToArray() is { Length: > 0 } unseen) wrong.Add($"he never saw {string.Join(' ', unseen)}");
        _player.Play(2);
        if (Had.CurTut == 0 && Manager.UI is { LockType: not LockType.None }) wrong.Add("the screen stays locked");
        return string.Join('\n', wrong);
    }

    public void Dispose()
    {
        _run.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// Asking uses the answer up: Add is true only the first time a pair of lesson and step comes
    /// by. The mishap is therefore tested before it wherever it is called.
    /// </summary>
    bool IsNew() => Had.CurTut != 0 && _tricked.Add((Had.CurTut, Had.CurStep));

    void Open()
    {
        _run = GameRun.Start(_folder.Path, scene: SceneNames.Normal, withLessons: true);
        _run.Run(0.5);
        App.IsOnline = true;
        // A lesson already under way in the save may have begun before the listener below was
        // added, so it is counted here.
        if (Had.CurTut != 0) _shown.Add(Had.CurTut);
        Assets.Get<Event<int>>("evtStartTutorial").AddListener(lesson => _shown.Add(lesson));
        _player = new(_run) { Before = Trick };
    }

    void Restart(List<string> wrong)
    {
        Tell(wrong);
        _run.Kill();
        Open();
    }

    /// <summary>For so long that the village has something to tell when he comes back.</summary>
    void Leave()
    {
        _run.Pause(true);
        _run.UtcNow += TimeSpan.FromHours(3);
        _run.Pause(false);
    }

    void Tell(List<string> wrong)
    {
        _shown.UnionWith(_player.Had.Select(static had => had.Lesson));
        wrong.AddRange(_player.GivenUp);
        wrong.AddRange(_run.Errors);
    }

    void Trick()
    {
        // The back key, the taps elsewhere and Skip act on every call, the closed window and the
        // emptied stores once a step.
        switch (mishap)
        {
            case Mishap.BackKey:
                _run.Press(Key.Back);
                break;
            case Mishap.TapsElsewhere:
                // Asked anew before each tap, since the tap before it may have set somebody
                // talking.
                foreach (var at in Elsewhere)
                    if (Manager.UI is { IsTalking: false }) _run.Tap(at);
                break;
            case Mishap.WindowClosed when IsNew():
                // Copied to an array first, because a tap can change the scene during the loop; a
                // button that is gone or has no place by then is passed over.
                foreach (var button in Scenes.FindAll<Button>().Where(static button => button is { Name: "Close", Object.IsActive: true }).ToArray())
                    if (button != null && GameRun.PlaceOf(button.Object) is { } cross) _run.Tap(cross);
                break;
            case Mishap.StoresEmptied when IsNew():
                foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 0;
                break;
            case Mishap.Skipped when Scenes.FindAll<Button>().Find(static button => button is { Name: "Skip", Object.IsActive: true }) is { } skip && GameRun.PlaceOf(skip.Object) is { } place:
                _run.Tap(place);
                break;
        }
    }
}
