using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>Lessons about the furnace begin in the cold, however warm it is. When they are over, the warmth is back.</summary>
public sealed class SOTemperatureTutorial : SOTemperatureShare
{
    /// <summary>So far below the temperature at which the village freezes.</summary>
    const double FirstFrost = 1, SecondFrost = 5;

    readonly InvokeKey _thaw = new();

    SOTemperatureTime _night = null!;

    static TutorialManager Lessons => TutorialManager.Instance;

    /// <summary>How much warmer it gets when the lesson is over, though the night that was spared the player comes then.</summary>
    public double Relief => Share == 0 ? 0 : SOTemperatureTime.At(DataManager.Save.TimeModel.Model!.TotalMinutes) - _night.Share - Share;

    /// <summary>The evening whose cold comes with a lesson is as cold as that.</summary>
    public double? Tonight => Share == 0 && TutorialManager.AreTaught && SOTemperatureTime.IsSpared ? Config.Temperature_Ice - SecondFrost : null;

    public override void Enter()
    {
        base.Enter();
        if (!Lessons.Save.Has(FirstFire)) Freeze(FirstFrost);
        Lessons.RegisterComplete(FirstFire, () => _thaw.Register(Thaw, Config.Tutorial_DelayActiveFurnace));
        Lessons.RegisterInit(ColdEvening, () => Freeze(SecondFrost)).RegisterInit(HotterFire, () => Freeze(SecondFrost)).RegisterComplete(HotterFire, Thaw);
    }

    /// <summary>Only what is missing now: the cold that has come by itself since is not added to it.</summary>
    void Freeze(double below) => Set(Math.Min(0, Share + Config.Temperature_Ice - below - _data.GetStat(StatType.Temperature)));

    void Thaw() => Set(0);
}
