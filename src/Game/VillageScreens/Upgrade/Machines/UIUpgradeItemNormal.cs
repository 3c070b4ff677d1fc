/*
 * Guards the upgrade of a machine in the main village and finds a way on for a player who lacks
 * the material. Upgrade passes the tutorial's cap and the furnace's warning before the base goes
 * on; when the warning comes, AskAboutFurnace takes over and pays only after the player agrees.
 * HelpWithMaterial goes through possible reasons for the lack and stops at the first that fits.
 * The row with index 0 also leads the lessons on levels and beds.
 */
namespace Brindlemoor.Game;

/// <summary>A machine of the main village: it helps who lacks the price, and takes care that the furnace isn't starved by it.</summary>
public sealed partial class UIUpgradeItemNormal : UIUpgradeItemAutumn
{
    SOConstructionWarningFurnace _soWarningFurnace = null!;
    SOConstructionTrackingProduction _sOConstructionTrackingProduction = null!;
    Event<StatData> evtChangeTemperature = null!;
    readonly InvokeKey _talk = new();

    static TutorialManager Lessons => TutorialManager.Instance;
    static GameConfig Config => DataManager.Live.Config;

    /// <summary>
    /// The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
    /// </summary>
    protected override float Progress => _current.Fill / (float)_current.Progress;

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        Hear(evtChangeTemperature, OnChangeTemperature);
    }

    public override void SetUI()
    {
        base.SetUI();
        if (_index != 0) return;
        Lessons.RegisterNext(Lesson.FirstLevels, 1, PointAtButton);
        if (_construction.Entity.Type == ConstructionType.Generator) RegisterBeds();
    }

    protected override void Upgrade()
    {
        // Until the lesson on workers is done a machine stops at the tutorial's level: with 5 set,
        // a press at level 5 does nothing.
        if (!Lessons.Save.Has(Lesson.FirstWorkers) && _level >= Config.Tutorial_UpgradeMachineLevel) return;
        if (_soWarningFurnace.IsWarning([MaterialRequire!]))
        {
            AskAboutFurnace();
            return;
        }
        base.Upgrade();
        if (!Lessons.Save.Has(Lesson.FirstLevels)) TeachLevels();
    }

    protected override void HelpWithMaterial()
    {
        // The order matters: the lesson tops the price up at once, and a missing or deserted maker
        // comes before the hour, since waiting for work brings nothing without a maker.
        if (Lessons.Save.IsAt(Lesson.FirstLevels, 2))
        {
            TutorialManager.TopUp(MaterialRequire!);
            return;
        }
        if (DataManager.Live.Local.Mode == GameMode.Universe)
        {
            base.HelpWithMaterial();
            return;
        }
        // Whoever waited would wait for ever.
        if (MissingMaker is { } missing)
        {
            // A missing maker held back by a barrier leads to that tier, another one to its
            // building.
            Way.To(missing.Barrier is { } first ? new RequireData(RequireType.UpgradeTier, first) : Way.Build(missing))();
            return;
        }
        if (DesertedMaker is { } deserted)
        {
            Way.To(Way.Look(deserted))();
            return;
        }
        if (DataManager.Save.TimeModel.Model!.State != StateType.Work)
        {
            Say("Wait until working hour");
            GameScene.Instance?.View<UIMainFix>()?.HighLight(FixType.Time);
            return;
        }
        Say("Wait for villagers to produce resources");
        // A good without listed makers gives an empty list, so nothing lights up; locked makers
        // are passed over.
        foreach (var maker in _sOConstructionTrackingProduction.Production.GetValueOrDefault(MaterialRequire!.Type, []))
            if (!maker.Save.Lock) maker.HighLightWorkPosition();
    }

    /// <summary>The next level would be paid with somebody's next meal.</summary>
    internal override bool IsNeeded => MaterialRequire is { } price && CanteenConstruction.IsMissed(price);

    /// <summary>When the player agrees, the row may long belong to another machine, and the goods may be gone.</summary>
    void AskAboutFurnace()
    {
        var (construction, machine) = (_construction, _index);
        _btnUpgrade.Kill();
        GameScene.Instance?.Show<UIWarningFurnace>(() =>
        {
            // The price is asked anew: no price, one that isn't a material or one that can't be
            // paid ends here without a change.
            if (construction.UpgradeMachine!.GetConsume(machine)?.Data is not MaterialData price || !price.IsEnough()) return;
            Pay(construction, machine, price);
            WriteSaves();
        });
    }

    void TeachLevels()
    {
        TellLevels();
        if (_level < Config.Tutorial_UpgradeMachineLevel) return;
        _btnUpgrade.Kill();
        Lessons.Next(Lesson.FirstLevels, 2);
    }

    void TellLevels() => Manager.UI?.ShowSuggest("3_1", Config.Tutorial_UpgradeMachineLevel - _level);

    void PointAtButton()
    {
        TellLevels();
        Manager.UI?.PointAt(_btnUpgrade.Object);
    }

    /// <summary>Fenn counts the beds of the next cottage.</summary>
    void RegisterBeds()
    {
        Lessons.RegisterInit(Lesson.MoreBeds, () =>
        {
            Manager.UI?.ShowLock(LockType.Black).ShowRaycast(_objBonus).ShowEffClick(_objBonus);
            _talk.Register(static () => Lessons.Speak(Lesson.MoreBeds), Config.Tutorial_GeneratorConstructionDelayDialog);
        });
        // Comes after RegisterInit, as Init starts what was registered there.
        Lessons.Init(Lesson.MoreBeds);
    }

    void OnChangeTemperature(StatData stat)
    {
        if (stat.Type == StatType.Profit) ShowGains();
    }
}
