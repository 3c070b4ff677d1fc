/*
 * Adds shown goods and a guided lesson to two kinds of upgrade row, which both lean on
 * UIUpgradeItemNormalBase and run its version of each step first. SetIndex picks the goods from
 * the construction, UpdateUI writes the multiplier beside them, and SetUI registers what the
 * tutorial calls later. Upgrade lets the base act, then raises an event in the forge's row or
 * moves the gem lesson on in the sky island's.
 */
namespace Brindlemoor.Game;

/// <summary>A machine of the volcano: its levels multiply the goods, and what falls off besides.</summary>
public sealed class UIUpgradeItemForge : UIUpgradeItemNormalBase
{
    Event _evtUpgradeForge = null!;
    internal UIMaterialItem _primaryProduct = null!, _bonusProduct = null!;
    readonly InvokeKey _closing = new();

    static TutorialManager Lessons => TutorialManager.Instance;

    protected override string LevelText => $"Lv {_level}/{_entity.Count}";

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        ShowProduct(_primaryProduct, _construction.Data.GetProduct(1));
        ShowProduct(_bonusProduct, _construction.Data.GetProductBonus(1));
    }

    public override void SetUI()
    {
        base.SetUI();
        // Either earlier lesson can lead into this one, so both completions share Begin.
        Lessons.RegisterInit(Lesson.MadeOnTheSide, Point).RegisterComplete(Lesson.FirstDriftwood, Begin).RegisterComplete(Lesson.BackToTheYard, Begin);
    }

    /// <summary>The player taps what falls off besides.</summary>
    internal void OnClickBonus()
    {
        if (Lessons.Save.CurTut != Lesson.MadeOnTheSide) return;
        Lessons.RegisterComplete(Lesson.MadeOnTheSide, () =>
        {
            Manager.UI?.ShowLock(LockType.Transparent);
            // The lock stays until this delayed call clears it and hides the screen. The call
            // holds no row, and its null checks let it run when either is gone.
            _closing.Register(static () =>
            {
                Manager.UI?.Clear();
                GameScene.Instance?.Hide<UIUpgradeConstruction>();
            }, DataManager.Live.Config.Tutorial_ShowCash);
        });
        Lessons.Next(Lesson.MadeOnTheSide, 1);
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        var factor = $"x{_construction.Data.GetStat(StatType.Forge).Show()}";
        _primaryProduct.SetValue(factor);
        _bonusProduct.SetValue(factor);
    }

    protected override void Upgrade()
    {
        base.Upgrade();
        // UIUpgradeItemAutumn hears an event of this name and works out its gains anew, so it is
        // raised only after the base has run.
        _evtUpgradeForge.Raise();
    }

    static void ShowProduct(UIMaterialItem item, MaterialData? product)
    {
        item.Object.Active = product is not null;
        if (product is not null) item.Set(product);
    }

    static void Begin() => Lessons.Init(Lesson.MadeOnTheSide);
    void Point() => Manager.UI?.ShowLock(LockType.Black).ShowSuggest("40006_0").ShowRaycast(_bonusProduct.Object).ShowHand(_bonusProduct.Object, new(0, -30, 0));
}

/// <summary>A machine of the island in the sky: its levels multiply what falls off besides.</summary>
public sealed class UIUpgradeItemSkyIsland : UIUpgradeItemNormalBase
{
    const int Step = 10;

    internal ProgressBar imgProgress = null!;
    internal UIMaterialItem _bonusProduct = null!;

    static TutorialManager Lessons => TutorialManager.Instance;
    static int LevelsToLearn => DataManager.Live.Config.Tutorial_UpgradeGemstone;

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        var bonus = _construction.Data.GetProductBonus(1);
        _bonusProduct.Object.Active = bonus is not null;
        if (bonus is not null) _bonusProduct.Set(bonus);
    }

    public override void SetUI()
    {
        base.SetUI();
        Lessons.RegisterInit(Lesson.GemLevels, PointAtButton);
        if (_construction.Entity.Type == ConstructionType.GemStoneMining) Lessons.RegisterComplete(Lesson.FirstGems, PointAtRow);
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        _bonusProduct.SetValue(Barrier ?? $"x{_construction.Data.GetStat(StatType.SkyIsland).Show()}");
        // Counts within each ten levels: level 17 gives 7 / 10 = 0.7 and level 20 starts again at
        // 0. The last level is set to 1, or a machine that ends on a multiple of ten would show an
        // empty bar.
        imgProgress.Value = IsMax ? 1 : _level % Step / (float)Step;
    }

    protected override void Upgrade()
    {
        base.Upgrade();
        if (Lessons.Save.Has(Lesson.GemLevels)) return;
        TellLevels();
        if (_level < LevelsToLearn) return;
        // The held button is stopped before the lesson goes on, as a hold brings level after
        // level.
        _btnUpgrade.Kill();
        Lessons.Next(Lesson.GemLevels, 1);
    }

    /// <summary>
    /// Tells what is left: with 5 to learn and level 3 it passes 2, and 0 at the level that ends
    /// the lesson.
    /// </summary>
    void TellLevels() => Manager.UI?.ShowSuggest("3_1", LevelsToLearn - _level);

    void PointAtButton()
    {
        TellLevels();
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(_btnUpgrade.Object).ShowHand(_btnUpgrade.Object, new(0, -30, 0));
    }

    void PointAtRow()
    {
        if (Manager.UI is not { } overlay) return;
        overlay.ShowRaycast(Object).ShowEffClick(_bonusProduct.Object);
        overlay.ShowEffClick(_btnUpgrade.Object);
    }
}
