/// <summary>Features that were announced to the player.</summary>
public sealed class UnlockFeatureSave : BaseDataSave, IChangeMap
{
    public List<FeatureUnlockType> UnlockData = [];

    public override void Fix()
    {
        base.Fix();
        UnlockData ??= [];
        // Both begin with a new announcement since they were made anew.
        FixVersion(10, () => UnlockData.RemoveAll(f => f is FeatureUnlockType.Puzzle or FeatureUnlockType.BattlePass));
    }

    public void Unlock(FeatureUnlockType featureUnlockType)
    {
        if (UnlockData.Contains(featureUnlockType)) return;
        UnlockData.Add(featureUnlockType);
        Dirty();
        this.PostEvent(EventID.UnlockNewFeature, featureUnlockType);
    }

    public void ChangeMap(int from, int to)
    {
        for (var map = from; map < to; map++)
            foreach (var feature in Constant.FeatureMap.GetValueOrDefault(map, [])) Unlock(feature);
    }
}
