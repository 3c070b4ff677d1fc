/// <summary>Magic orbs that the piggy bank of the side village has put by.</summary>
public sealed class PiggyBankSave : BaseDataSave, IUniverse, IFixUniverse
{
    public MaterialData Data = new() { Type = MaterialType.MagicOrb };

    /// <summary>Its offer; none where the side village has no piggy bank.</summary>
    public PackageEntity? PackageEntity => DataManager.Base.Package.GetPiggyBank();
    public PackagesUniverseSave PackagesSave => DataManager.Save.PackageUniverse;
    public PackageSave? PackageSave => PackageEntity is { } offer ? PackagesSave.Dictionary.GetValueOrDefault(offer.Type) : null;
    public bool Purchased => PackageSave is { } save && save.Count >= PackageEntity!.Limit;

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

    /// <summary>Fills up to its brim, and no more once it was broken.</summary>
    public void Tracking(double value)
    {
        var target = DataManager.Live.Config.PiggyBank_MaxProgress;
        if (PackageEntity is null || Purchased || Data.Value >= target) return;
        Data.Increase(value);
        Data.Value = Math.Min(Data.Value, target);
        Dirty();
        this.PostEvent(EventID.PiggyBankChange, value);
    }
}
