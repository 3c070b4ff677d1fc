/// <summary>Fragments that pay for skills of the side village.</summary>
public sealed class SkillFragmentSave : BaseDataSave, IUniverse, IFixUniverse
{
    public Dictionary<int, double> SkillFragment = [];

    public override void Fix()
    {
        base.Fix();
        SkillFragment ??= [];
        // Any entry at all ends the work here, so costs are searched only while the dictionary is
        // empty, as it is after Clear.
        if (SkillFragment.Count > 0) return;
        // Flattens skills into tracks, tracks into levels, and levels into what each one costs.
        var costs = DataManager.Base.Map.Data.SkillUniverse.SelectMany(skill => skill.Upgrade.Values).SelectMany(steps => steps).Select(step => step.Cost.Data);
        // Many levels may ask for the same fragment; TryAdd enters it once, with a balance of 0.
        foreach (var fragment in costs.OfType<SkillFragmentData>())
            if (SkillFragment.TryAdd(fragment.Id, 0)) Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        SkillFragment.Clear();
    }

    public void UniverseClear() => Clear();

    /// <summary>
    /// Throws for an id that Fix found in no cost.
    /// </summary>
    public double GetSkillFragment(int skillId) => SkillFragment[skillId];

    public void Collect(Location location, string source, SkillFragmentData data) => Collect(location, source, data.Id, data.Value);
    public void Collect(Location location, string source, int skillId, double amount) => Change(skillId, amount);
    public void Consume(Location location, string source, SkillFragmentData data) => Consume(location, source, data.Id, data.Value);
    public void Consume(Location location, string source, int skillId, double amount) => Change(skillId, -amount);

    /// <summary>
    /// Collect and Consume both end here, differing only in sign: 5 with -3 leaves 2. The balance
    /// changes before the event goes out, so listeners read the new one.
    /// </summary>
    void Change(int skillId, double amount)
    {
        SkillFragment[skillId] += amount;
        Dirty();
        this.PostEvent(EventID.SkillFragmentChange, skillId);
    }
}
