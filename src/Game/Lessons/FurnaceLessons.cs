using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>What the furnace has to do with lessons: it is lit in the first one, and stoked up in the first cold night.</summary>
public sealed class FurnaceLessons : MonoEngine<BaseConstruction>
{
    const int Captain = 1, Stoker = 9;
    const float Breath = 2.5f;

    Event _evtTimeChange = null!;
    readonly InvokeKey _dialog = new();
    BaseConstruction _construction = null!;

    static TutorialManager Lessons => TutorialManager.Instance;

    /// <summary>While the player learns what to do without fuel, the fire waits for him.</summary>
    public static bool IsFireKept => Lessons.Save.CurTut == SaveWood;

    public override void Init(BaseConstruction data) => _construction = data;

    public override void Enter()
    {
        var config = DataManager.Live.Config;
        Lessons.RegisterInit(FirstFire, () => Ask("1_0", config.Tutorial_Wood)).RegisterInit(HotterFire, () => Ask("14_0", config.Tutorial_Wood2));
        Lessons.RegisterInit(ColdEvening, () => _dialog.Register(() => Say(Captain, "1401_0", Direction.Left), Breath))
            .RegisterNext(ColdEvening, 1, () => Say(Stoker, "1401_1", Direction.Right)).RegisterComplete(ColdEvening, () => Lessons.Init(HotterFire));
        if (Lessons.Save.Has(ColdEvening)) return;
        Hear(_evtTimeChange, CheckNight);
        CheckNight();
    }

    /// <summary>A tap on the furnace is what these lessons ask for.</summary>
    public void Click() => Lessons.Next(FirstFire, 1).Next(HotterFire, 1).Next(SaveWood, 1).Next(WhoIsCold, 4);

    void CheckNight()
    {
        if (!SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!) || GameScene.Instance is not { } scene || !Lessons.ConditionInit(ColdEvening)) return;
        StopHearing(_evtTimeChange, CheckNight);
        var lesson = scene.AddAction(() => Lessons.Init(ColdEvening), Priority.Tutorial);
        Lessons.RegisterComplete(HotterFire, lesson.Done);
    }

    void Ask(string key, double wood)
    {
        var goods = DataManager.Save.MaterialProduct;
        var stock = goods.GetMaterial(MaterialType.Wood);
        if (stock.Value < wood) goods.Increase(new MaterialData { Type = MaterialType.Wood, Value = wood - stock.Value });
        Manager.UI?.ShowSuggest(key);
        _construction.Focus();
    }

    static void Say(int hero, string key, Direction side) => Manager.UI?.ShowLock(LockType.Black).ShowDialog(hero, key, side).ShowNextStep();
}
