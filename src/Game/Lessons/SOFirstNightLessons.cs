using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>The first night and the morning after: a hotter fire, what a day is, work by night, and a fire that may rest.</summary>
public sealed class SOFirstNightLessons : SOEntity
{
    const float Breath = 0.5f;

    SOConstruction _buildings = null!;
    SOCameraDoMove _cameraDoMove = null!;
    SOCameraDoZoom _cameraDoZoom = null!;
    readonly InvokeKey _wait = new();

    static TutorialManager Lessons => TutorialManager.Instance;
    static GameConfig Config => DataManager.Live.Config;

    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id != 0) return;
        Lessons.RegisterInit(FirstFire, () => Stock(Config.Tutorial_Wood)).RegisterInit(HotterFire, () => Stock(Config.Tutorial_Wood2));
        Lessons.RegisterInit(ColdEvening, () => Later(ColdEvening, Breath));
        Lessons.RegisterInit(Midnight, ShowSleepers);
        Lessons.RegisterInit(FirstOvertime, LeadToOvertime);
        Lessons.RegisterInit(WarmMorning, Stoke).RegisterInit(SaveWood, Stoke).RegisterComplete(SaveWood, TurnDown);
    }

    public override void Exit()
    {
        base.Exit();
        _wait.UnRegister();
    }

    void Later(int lesson, float seconds)
    {
        Manager.UI?.ShowLock(LockType.Transparent);
        _wait.Register(() => Lessons.Speak(lesson), seconds);
    }

    void ShowSleepers()
    {
        _cameraDoMove.Move(Config.Tutorial_TemperaturePosition);
        if (!SOCameraFocusConstruction.IsIntro) _cameraDoZoom.Zoom(Config.Tutorial_ScheduleZoom, Config.Tutorial_EatDuration, ease: Ease.Linear);
        Later(Midnight, Config.Tutorial_ScheduleSeconds);
    }

    void LeadToOvertime()
    {
        // The sleepers have been seen. What follows keeps the zoom, and from there the village would stay small.
        _cameraDoZoom.Zoom(MainCamera.StartSize);
        if (_buildings.Ot.FirstOrDefault(static place => !place.Save.Lock) is { } workshop) workshop.FocusTutorial();
        else Lessons.GiveUp(FirstOvertime, "nobody can work at night");
    }

    /// <summary>Gusta says that she did it, whichever fire the player had.</summary>
    static void Stoke() => DataManager.Save.Furnace.SetState(FurnaceType.Boost);

    /// <summary>Who skips the lesson isn't left with her fire.</summary>
    static void TurnDown()
    {
        if (DataManager.Save.Furnace.State == FurnaceType.Boost) DataManager.Save.Furnace.TurnDown();
    }

    static void Stock(double wood) => TutorialManager.TopUp(new MaterialData { Type = MaterialType.Wood, Value = wood });
}
