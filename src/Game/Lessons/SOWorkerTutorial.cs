using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// The first cold as the villagers live it: they lie in the snow, the fire is lit, they warm up and smile. When the sun has set for the first time,
/// the plain fire is too weak for them.
/// </summary>
public sealed class SOWorkerTutorial : SOEntity
{
    /// <summary>Beds are behind windows, so they fell outside, on the road from there to the furnace: those from the west, and those from the east.</summary>
    static readonly Vector2 FromWest = new(0.35f, -0.95f), FromEast = new(-5.2f, -0.75f);
    const float Apart = 0.95f;

    /// <summary>So near is the fire when it burns for the first time.</summary>
    const float FireZoom = 13;
    const float Relief = 3;

    SOCameraDoMove _cameraDoMove = null!;
    SOCameraDoZoom _cameraDoZoom = null!;
    SOCameraFocusActor _focusActor = null!;
    SOWorker _data = null!;

    static TutorialManager Lessons => TutorialManager.Instance;
    static GameConfig Config => DataManager.Live.Config;
    static float Cold => DataManager.Base.Stat.Entities[StatType.Temperature].Emoji;

    public override void Enter()
    {
        base.Enter();
        Lessons.RegisterInit(ColdNight, Freeze).RegisterComplete(FirstFire, WarmUp).RegisterInit(WarmHands, Thaw).RegisterInit(BuildSawmill, () => ShowSmile(false));
        Lessons.RegisterInit(ColdEvening, Shiver).RegisterComplete(ColdEvening, () => _focusActor.Release(false, false)).RegisterComplete(HotterFire, Relieve);
        Lessons.Init(ColdNight);
    }

    /// <summary>One of those who are out at work is looked at.</summary>
    void Shiver()
    {
        Warm(Cold);
        if (AtWork(_data) is { } nearest) _focusActor.Focus(nearest.Object, SOLessons.LongEnough, false, false);
    }

    /// <summary>At the sawmill one sees people work.</summary>
    internal static WorkerActor? AtWork(SOWorker people) =>
        people.All.FirstOrDefault(static worker => worker.State.Type == StateType.Work && worker.GetWorkConstruction() is { Entity.Type: ConstructionType.WoodCutter }) ?? people.All.FirstOrDefault();

    void Relieve()
    {
        GetUp();
        ShowSmile(true);
        After(Relief, () => ShowSmile(false));
    }

    void Freeze()
    {
        foreach (var worker in _data.All)
        {
            if (worker.GetGeneratorConstruction() is { } home) worker.Place(OnTheWay(home.Positions[worker.Save.GeneratorPosition]));
            worker.Stat.SetStat(StatType.Temperature, Cold);
            DataManager.Save.Worker.AddExhaustedTemperature(worker.Save.Id);
        }
        Manager.UI?.ShowSuggest("101").ShowLock(LockType.Transparent);
        _cameraDoMove.Move(Config.Tutorial_TemperaturePosition, () => After(Config.Tutorial_TemperatureStartSeconds, () =>
        {
            Manager.UI?.HideSuggest();
            Lessons.Speak(ColdNight);
        }));
    }

    static Vector2 OnTheWay(WorkPosition bed)
    {
        var at = bed.Transform.Position.XY();
        return at + (at.X < 0 ? FromWest : FromEast) + new Vector2(Apart * bed.Save.Id, 0);
    }

    void WarmUp() => After(Config.Tutorial_DelayActiveFurnace, () =>
        Tweens.Value(Cold, 1, Config.Tutorial_TemperatureSeconds, Warm).OnComplete(() =>
        {
            GetUp();
            After(Config.Tutorial_TemperatureDelayEmoji, () => ShowSmile(true));
        }));

    /// <summary>For a while there is nothing but the fire, and people who get up.</summary>
    void Thaw()
    {
        Manager.UI?.ShowLock(LockType.Transparent);
        if (!SOCameraFocusConstruction.IsIntro) _cameraDoZoom.Zoom(FireZoom, 1);
        After(Config.Tutorial_DelayActiveFurnace, () => _cameraDoMove.Move(Config.Tutorial_TemperaturePosition, () => After(Config.Tutorial_TemperatureEndSeconds, () =>
        {
            GetUp();
            Lessons.Speak(WarmHands);
        }), 1));
    }

    void Warm(float warmth)
    {
        foreach (var worker in _data.All) worker.Stat.SetStat(StatType.Temperature, warmth);
    }

    void GetUp()
    {
        Warm(1);
        foreach (var worker in _data.All)
        {
            worker.Save.ExhaustedProcess.SetTime(0);
            DataManager.Save.Worker.RemoveExhaustedTemperature(worker.Save.Id);
            if (worker.State.Type == StateType.Exhausted) worker.State.Set(StateType.Idle);
        }
    }

    void ShowSmile(bool isShown)
    {
        foreach (var worker in _data.All) worker.UI.Smile(isShown);
    }

    static void After(float seconds, Action action) => new InvokeKey().Register(action, seconds);
}
