/// <summary>Magic orbs that the piggy bank of the side village has put by.</summary>
public sealed partial class PiggyBankSave : BaseDataSave, IUniverse, IFixUniverse
{
    public MaterialData Data = new() { Type = MaterialType.MagicOrb };

    public override void Fix()
    {
        base.Fix();
        Data ??= new MaterialData { Type = MaterialType.MagicOrb };
    }

    public override void Clear()
    {
        base.Clear();
        Data.Value = 0;
    }

    public void UniverseClear() => Clear();

    public void Tracking(MaterialData earn)
    {
        if (earn.Type == Data.Type) Tracking(earn.Value);
    }

    public void Tracking(double value) { }
}
