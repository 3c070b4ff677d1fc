/// <summary>Boxes of gear that can still be opened today.</summary>
public sealed partial class GearBoxesSave : BaseDataSave, INextDay
{
    public Dictionary<GearBoxRarity, int> Box = [];

    public void OpenBox(GearBoxRarity rarity)
    {
        if (Box.GetValueOrDefault(rarity) <= 0) return;
        Box[rarity]--;
        Dirty();
    }

    public override void Fix()
    {
        base.Fix();
        Box ??= [];
    }

    public void NextDay() { }
}
