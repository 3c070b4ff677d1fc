namespace Brindlemoor.Game;

/// <summary>Hosts the parts of the upgrade screen that only want to know the building.</summary>
public sealed class UIUpgradeConstructionBaseConstruction : MonoEntity<UIUpgradeConstruction, BaseConstruction>
{
    UIUpgradeConstruction _main = null!;

    public UIUpgradeConstructionBaseConstruction() => _isIncludeActive = true;

    public override BaseConstruction Main => _main.Construction;

    public override void Init(UIUpgradeConstruction data)
    {
        _main = data;
        base.Init(data);
    }
}
