using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The Hidden Garden: its friends, its first visit and its gifts.</summary>
[Collection("Game")]
public sealed class GardenTests : IDisposable
{
    static readonly int[] Visit = [Lesson.WarmSmell, Lesson.OldFriends, Lesson.TheyRest, Lesson.MeetAFriend, Lesson.WhatSheDoes];

    readonly TempFolder _folder = new();
    GameRun? _game;

    public void Dispose()
    {
        _game?.Dispose();
        _folder.Dispose();
    }

    static TutorialSave Had => DataManager.Save.Tutorial;
    static GardenConstruction Garden => (GardenConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Garden)!;

    /// <summary>The power goes in each of the lessons, as late as it can, and the village goes on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_visit_shows_four_friends_and_who_is_interrupted_goes_on(bool isCut)
    {
        Arrive();
        var player = Open();
        var (cut, awake) = (new HashSet<int>(), 0);
        while (!Had.Has(Lesson.FindFragments))
        {
            Assert.True(player.Play(60, Pause), string.Join('\n', player.Diary));
            if (!isCut || Had.CurTut == 0) continue;
            cut.Add(Had.CurTut);
            player.Play(1.5, static () => Had.CurTut == 0);
            _game!.Kill();
            player = Open();
        }
        Assert.Equal(4, awake);
        if (isCut) Assert.Empty(Visit.Except(cut));
        _game!.Run(2);
        Assert.Equal(0, Garden._hero.Count);
        Assert.Empty(player.GivenUp);
        Assert.Empty(_game.Errors);

        bool Pause()
        {
            awake = Math.Max(awake, Garden._hero.Count);
            return Had.Has(Lesson.FindFragments) || isCut && Had.CurTut != 0 && !cut.Contains(Had.CurTut);
        }
    }

    void Arrive()
    {
        using var game = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        game.Run(0.5);
        DataManager.Save.ChangeMap(2);
        DataManager.Save.MapNormal.OnCheckin();
        DataManager.Save.MapNormal.ReceiveRewardStartMap();
        Had.Know([.. LessonOrder.Rules.Keys]);
        Had.Complete.RemoveAll(lesson => Visit.Contains(lesson) || lesson == Lesson.FindFragments);
        DataManager.Save.UnlockFeature.UnlockData.Remove(FeatureUnlockType.HeroGarden);
        DataManager.Save.UnlockFeature.Dirty();
        game.Run(1);
    }

    LedPlayer Open()
    {
        _game = GameRun.Start(_folder.Path, scene: SceneNames.Normal, withLessons: true);
        _game.Run(0.5);
        return new LedPlayer(_game);
    }
}
