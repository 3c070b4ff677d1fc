namespace Brindlemoor.Game;

/// <summary>The row on the upgrade screen. Lessons lead here, and so does everything that wants more hands at work.</summary>
public sealed class UIPickWorkerUpgrade : UIPickWorker
{
    const int HayFirst = 41, HaySecond = 42;
    /// <summary>Lessons that end when a building is full, with the step that does it.</summary>
    static readonly (int Lesson, int Step)[] WhenFull = [(4, 1), (8, 2), (12, 2)];
    /// <summary>The first lessons of side villages.</summary>
    static readonly int[] _tutorialRaycast = [10001, 20001, 20002, 30001, 40001, 40002, 50001, 60001];

    internal UIHighLightFx? _highLightFx;
    readonly InvokeKey _lookAt = new();

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        Lessons.RegisterComplete(401, StartFirst).RegisterComplete(3, StartFirst);
        Lessons.RegisterInit(4, () => Ask("4_0")).RegisterNext(8, 1, () => Ask("8_0")).RegisterNext(12, 1, () => Ask("12_0"));
        Lessons.RegisterNext(HayFirst, 1, ShowLedPlace).RegisterNext(HaySecond, 1, ShowNewPlace).RegisterNext(HaySecond, 2, Raycast);
        foreach (var lesson in _tutorialRaycast) Lessons.RegisterNext(lesson, 1, Raycast);
    }

    public override void Enter()
    {
        base.Enter();
        ClearHighLight();
        if (Add != -1) return;
        foreach (var (lesson, step) in WhenFull) Lessons.Next(lesson, step);
    }

    public override void Exit()
    {
        base.Exit();
        ClearHighLight();
        _lookAt.UnRegister();
    }

    public override void AddWorker()
    {
        Lessons.Next(HaySecond, 3);
        foreach (var lesson in _tutorialRaycast) Lessons.Next(lesson, 2);
        base.AddWorker();
    }

    /// <summary>Draws the player's eye to the row.</summary>
    public void HighLight() => _highLightFx?.HighLight();

    public void ClearHighLight() => _highLightFx?.Clear();

    static void StartFirst() => Lessons.Init(4);

    void Ask(string key)
    {
        Manager.UI?.ShowSuggest(key);
        Raycast();
    }

    /// <summary>The second place waits for the hero: a tap on it says so.</summary>
    void ShowLedPlace()
    {
        Manager.UI?.ShowSuggest("41_1");
        if (Actors.Count < 2)
        {
            Lessons.Next(HayFirst, 2);
            return;
        }
        var place = Actors[1].Object;
        var button = place.Get<Button>()!;
        button.Clicked += Answer;
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(place).ShowHand(place, default).Transform.LocalScale = new(0.5f);

        void Answer()
        {
            button.Clicked -= Answer;
            Lessons.Next(HayFirst, 2);
        }
    }

    void ShowNewPlace()
    {
        if (Actors.Count < 2) return;
        var place = Actors[1].Object;
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(place).ShowEffClick(place).Transform.LocalScale = new(0.5f);
        _lookAt.Register(() => Lessons.Next(HaySecond, 2), DataManager.Live.Config.Tutorial_WorkerAssigned);
    }
}
