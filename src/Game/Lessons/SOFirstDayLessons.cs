using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>The first day of all, where the player looks on: the first wood, the first hunger, the first meal.</summary>
public sealed class SOFirstDayLessons : SOEntity
{
    /// <summary>Seconds after which nobody looks on any longer, whatever holds the villagers up.</summary>
    const float Longest = SOLessons.LongestLook;

    SOConstruction _buildings = null!;
    SOCameraFocusActor _focusActor = null!;
    SOCameraDoMove _cameraDoMove = null!;
    SOCameraDoZoom _cameraDoZoom = null!;
    readonly TickData _tick = new(Segment.Update, 0.25f);
    readonly InvokeKey _wait = new();
    float _worked, _watched;
    /// <summary>How much wood there was before the first log was sawn.</summary>
    double _wood;

    static TutorialManager Lessons => TutorialManager.Instance;
    static GameConfig Config => DataManager.Live.Config;

    BaseConstruction? Sawmill => _buildings.GetOnly(ConstructionType.WoodCutter);
    CanteenConstruction? Canteen => _buildings.GetOnly(ConstructionType.Canteen) as CanteenConstruction;
    IEnumerable<WorkerActor> Villagers => _buildings.Get(ConstructionType.Generator).SelectMany(static home => home.Actors).OfType<WorkerActor>();

    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id != 0) return;
        Lessons.RegisterComplete(WarmHands, () => Later(() => Lessons.Init(BuildSawmill), Config.Tutorial_WoodStartSeconds));
        Lessons.RegisterInit(WatchSawyer, WatchSawing);
        Lessons.RegisterInit(HungryEyes, ShowHungry).RegisterComplete(HungryEyes, () => _focusActor.Release(false, false));
        Lessons.RegisterComplete(CanteenRises, StockLarder).RegisterInit(PotFills, FillPot);
        Lessons.RegisterInit(FirstMeal, ShowMeal).RegisterComplete(FirstMeal, TellEnd);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        _wait.UnRegister();
    }

    void Later(Action action, float seconds)
    {
        Manager.UI?.ShowLock(LockType.Transparent);
        _wait.Register(action, seconds);
    }

    /// <summary>The camera goes with whoever came last, until there was something to see.</summary>
    void Follow(int lesson, BaseConstruction? building, Func<bool> isSeen)
    {
        if (building == null || building.Actors.LastOrDefault() is not { } newcomer)
        {
            Lessons.GiveUp(lesson, "nobody works there");
            return;
        }
        Manager.UI?.ShowSuggest($"{lesson}_0").ShowLock(LockType.Transparent);
        _focusActor.Focus(newcomer.Object, SOLessons.LongEnough, false, false);
        Lessons.RegisterComplete(lesson, () => _focusActor.Release(false, false));
        Watch(lesson, isSeen);
    }

    void Watch(int lesson, Func<bool> isSeen)
    {
        _tick.UnRegister();
        (_worked, _watched) = (0, 0);
        _tick.Action = () =>
        {
            _watched += _tick.Delay;
            if (Lessons.Save.CurTut == lesson && _watched < Longest && !isSeen()) return;
            _tick.UnRegister();
            Lessons.Next(lesson, 1);
        };
        _tick.Register();
    }

    static double Wood => DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value;

    void WatchSawing()
    {
        _wood = Wood;
        Follow(WatchSawyer, Sawmill, HasSawn);
    }

    /// <summary>There was time to see it, and the village has got the wood.</summary>
    bool HasSawn()
    {
        // The one with whom the camera goes: another may have been at the saw for long before he arrives.
        if (Sawmill?.Actors.LastOrDefault()?.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition) is { IsRunning: true }) _worked += _tick.Delay;
        return _worked >= Config.Tutorial_WoodCutterSeconds && Wood > _wood;
    }

    void ShowHungry()
    {
        var hungry = DataManager.Base.Stat.Entities[StatType.Hungry].Emoji;
        foreach (var worker in Villagers) worker.Save.SetStat(StatType.Hungry, hungry);
        // At the fire no tree hides anybody.
        if (Villagers.OrderByDescending(static worker => worker.Save.Free).ThenBy(AwayFromFire).FirstOrDefault() is { } somebody)
            _focusActor.Focus(somebody.Object, SOLessons.LongEnough, false, false);
        Later(() => Lessons.Speak(HungryEyes), Config.Tutorial_HungrySeconds);
    }

    float AwayFromFire(WorkerActor worker) => _buildings.GetOnly(ConstructionType.Furnace) is { } fire ? Vector2.Distance(worker.Position, fire.Transform.Position.XY()) : 0;

    /// <summary>The cook finds what he needs for the first pot, and before he comes the player sees that it is there.</summary>
    void StockLarder()
    {
        foreach (var good in FirstPot) DataManager.Save.MaterialProduct.Increase(good);
    }

    List<MaterialData> FirstPot => Canteen is { } canteen && Config.Tutorial_Food - DataManager.Save.MaterialProduct.GetMaterial(canteen.Food).Value is > 0 and var missing
        ? canteen.Data.GetSupply(missing) : [];

    void FillPot()
    {
        TutorialManager.TopUp([.. FirstPot]);
        Follow(PotFills, Canteen, IsPotFull);
    }

    bool IsPotFull() => Canteen is not { } canteen || DataManager.Save.MaterialProduct.GetMaterial(canteen.Food).Value >= Config.Tutorial_Food;

    void ShowMeal()
    {
        Manager.UI?.ShowLock(LockType.Transparent).ShowSuggest("10_0");
        _cameraDoMove.Move(Config.Tutorial_EatPosition);
        if (!SOCameraFocusConstruction.IsIntro) _cameraDoZoom.Zoom(Config.Tutorial_EatZoom, Config.Tutorial_EatDuration);
        Watch(FirstMeal, static () => DataManager.Save.Canteen.Eated.Count > 0);
    }

    void TellEnd()
    {
        Manager.UI?.ShowSuggest("10_1");
        Later(() =>
        {
            Manager.UI?.HideSuggest();
            Lessons.Init(FoodIsGone);
        }, Config.Tutorial_EndEatSeconds);
    }
}
