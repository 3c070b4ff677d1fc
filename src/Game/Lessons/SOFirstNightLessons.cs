using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>The first night: a hotter fire, what a day is, and work by night.</summary>
public sealed class SOFirstNightLessons : SOEntity
{
    /// <summary>Seconds in which one sees what the cold does, before anybody speaks of it.</summary>
    const float Breath = 1.2f;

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
        Lessons.RegisterInit(Midnight, ShowHour).RegisterComplete(WhatIsLeft, () => _cameraDoZoom.Zoom(MainCamera.StartSize));
        Lessons.RegisterInit(FirstOvertime, LeadToOvertime);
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

    void ShowHour()
    {
        _cameraDoMove.Move(Config.Tutorial_TemperaturePosition);
        if (!SOCameraFocusConstruction.IsIntro) _cameraDoZoom.Zoom(Config.Tutorial_ScheduleZoom, Config.Tutorial_EatDuration, ease: Ease.Linear);
        Later(Midnight, Config.Tutorial_ScheduleSeconds);
    }

    /// <summary>Where it helps most: with the fuel, if the fire would go out, else with what there is least of by morning.</summary>
    void LeadToOvertime()
    {
        var fuel = _buildings.GetOnly(ConstructionType.Furnace) is FurnaceConstruction fire && fire.Minutes() <= Config.Furnace_WarningMinutes
            ? fire.Supply(FurnaceType.Normal).Type : (MaterialType?)null;
        var workshop = _buildings.Ot.Where(static place => !place.Save.Lock).OrderBy(static place => place.Actors.Count == 0)
            .ThenByDescending(place => place.Entity.Product?.Type == fuel && fuel is not null).ThenBy(static place => place.Entity.Product?.Save.Value).FirstOrDefault();
        if (workshop != null) workshop.FocusTutorial();
        else Lessons.GiveUp(FirstOvertime, "nobody can work at night");
    }

    static void Stock(double wood) => TutorialManager.TopUp(new MaterialData { Type = MaterialType.Wood, Value = wood });
}
