using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The first two villages as somebody lives them who does what he is shown, and as somebody who doesn't.</summary>
[Collection("Game")]
public sealed class LessonTests : IDisposable
{
    static readonly int[] FirstDay = [Lesson.ColdNight, Lesson.FirstFire, Lesson.WarmHands, Lesson.BuildSawmill, Lesson.FirstLevels, Lesson.FirstWorkers, Lesson.WatchSawyer, Lesson.HungryEyes,
        Lesson.BuildCanteen, Lesson.FirstCook, Lesson.PotFills, Lesson.HotMeals, Lesson.FirstMeal, Lesson.FoodIsGone, Lesson.BuildLodge, Lesson.FirstHunter, Lesson.Tasks, Lesson.FirstTask, Lesson.MoreBeds];
    static readonly int[] FirstNight = [Lesson.ColdEvening, Lesson.HotterFire, Lesson.SupperTime, Lesson.ThePeople, Lesson.ThreeNeeds, Lesson.WhoLacksWhat, Lesson.RedFirst, Lesson.Midnight, Lesson.TheClock,
        Lesson.WhatIsLeft, Lesson.NightShift, Lesson.FirstOvertime, Lesson.WarmMorning, Lesson.SaveWood];

    readonly TempFolder _folder = new();
    GameRun _game = null!;
    int _spent;
    LedPlayer _player = null!;

    public LessonTests() => Open();

    static TutorialSave Had => DataManager.Save.Tutorial;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_newcomer_is_led_through_the_first_day_and_night()
    {
        Assert.True(_player.Play(300, () => Had.Has(Lesson.MoreBeds)), Diary());
        Assert.Equal(FirstDay, _player.Had.Select(static had => had.Lesson).Where(FirstDay.Contains));
        Assert.InRange(_player.Had.Find(static had => had.Lesson == Lesson.FirstWorkers).At, 0, 60);
        Assert.InRange(_player.LongestLead, 0, 90);
        Assert.True(_player.Play(900, () => Had.Has(Lesson.SaveWood)), Diary());
        Assert.Equal(FirstNight, _player.Had.Select(static had => had.Lesson).Where(FirstNight.Contains));
        Assert.Empty(_player.GivenUp);
        Assert.Empty(_game.Errors);
    }

    /// <summary>The power goes in each lesson, a little later each time.</summary>
    [Fact]
    public void Who_is_cut_off_in_any_lesson_goes_on_there()
    {
        var cut = new HashSet<int>();
        for (var i = 0; !Had.Has(Lesson.SaveWood); i++)
        {
            Assert.True(i < 120, Diary());
            if (!_player.Play(300, () => Had.CurTut != 0 && !cut.Contains(Had.CurTut))) break;
            cut.Add(Had.CurTut);
            _player.Play(i % 4, static () => Had.CurTut == 0);
            _game.Kill();
            Open();
        }
        Assert.True(Had.Has(Lesson.SaveWood), Diary());
        Assert.Empty(_player.GivenUp);
    }

    /// <summary>Taps beside the hand, the back key, empty stores.</summary>
    [Fact]
    public void Who_does_anything_but_what_he_is_shown_gets_no_further_and_no_less_far()
    {
        _player.Before = () =>
        {
            _game.Press(Key.Back);
            foreach (var at in new Vector2[] { new(60, 60), new(1000, 1000), new(540, 1850) })
                if (Manager.UI is { IsTalking: false }) _game.Tap(at);
            if (Had.CurTut == _spent) return;
            _spent = Had.CurTut;
            foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 0;
        };
        Assert.True(_player.Play(1500, () => Had.Has(Lesson.SaveWood)), Diary());
        Assert.Empty(_player.GivenUp);
        Assert.Empty(_game.Errors);
    }

    void Open()
    {
        _game = GameRun.Start(_folder.Path, scene: SceneNames.Normal, withLessons: true);
        _game.Run(0.5);
        _player = new(_game);
    }

    string Diary() => string.Join('\n', _player.Diary.TakeLast(12).Append($"lesson {Had.CurTut}.{Had.CurStep}, after {string.Join(' ', Had.Complete.TakeLast(4))}, {DataManager.Save.TimeModel.Model}, {GameScene.Instance!.CountPopup} windows").Concat(_player.GivenUp));
}
