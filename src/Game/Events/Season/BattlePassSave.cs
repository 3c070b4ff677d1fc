/// <summary>Points towards the next level of the season.</summary>
public sealed class BattlePassSave : BaseDataSave, IBattlePass
{
    public BattlePassPointData Point = new();
    /// <summary>The season is still to be announced.</summary>
    public bool IsShowNewBattlePass;

    public override void Fix()
    {
        base.Fix();
        Point ??= new BattlePassPointData();
        FixVersion(1, () =>
        {
            // The packages are a save of their own, so that one is marked, and only if an entry
            // was really removed.
            if (DataManager.Save.PackageNormal.Dictionary.Remove(PackageType.BattlePassSpin)) DataManager.Save.PackageNormal.Dirty();
        });
    }

    public override void Clear()
    {
        base.Clear();
        Point.Value = 0;
    }

    public void BattlePassClear() => Clear();

    public void BattlePassInit()
    {
        IsShowNewBattlePass = true;
        Dirty();
    }

    public void ShowNew()
    {
        if (!IsShowNewBattlePass) return;
        IsShowNewBattlePass = false;
        Dirty();
    }

    public void IncreasePoint(Location location, string locationId, BattlePassPointData item)
    {
        IncreasePoint(item);
        // Comes after the increase, so the balance reported is what remains once whole levels were
        // taken off.
        ResourceReport.OnEarn.Value?.Invoke(new ResourceEntry(LootType.BattlePassPoint, item.Value, Point.Value, location, locationId));
    }

    /// <summary>Whole levels go over to the rewards; the rest stays.</summary>
    public void IncreasePoint(BattlePassPointData point)
    {
        Point.Increase(point.Value, true);
        double perLevel = DataManager.Live.Config.BattlePass_MaxExpLevel;
        // With 100 points per level, a total of 330 gives 3 levels, and the remainder below leaves
        // 30. The cap keeps a huge total within the range of int before the cast.
        var levels = (int)Math.Min(Math.Floor(Point.Value / perLevel), int.MaxValue);
        // LevelUp posts its own event before the remainder is taken and before the event for
        // points.
        if (levels >= 1) DataManager.Save.BattlePassMilestone.LevelUp(levels);
        Point.Value %= perLevel;
        Dirty();
        this.PostEvent(EventID.BattlePassPointChange, point.Value);
    }
}
